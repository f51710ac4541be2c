#include "modules/consign/ConsignLogic.h"

#include "config/CommonData.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/events/ConsignEvent.h"
#include "modules/bag/BatchSellLogic.h"
#include "modules/consign/ConsignNetLogic.h"
#include "net/MessageTable.h"
#include "stores/BagLinks.h"
#include "stores/ConsignData.h"
#include "stores/ConsignItems.h"
#include "widgets/Ask.h"
#include "widgets/ItemLooks.h"

namespace modules::consign {

using stores::ConsignItems;
using widgets::hint;

void ConsignLogic::changeBuyType(int32_t category) {
    stores::BuyData& filter = stores::buyData();
    if (!filter.ifSearch && category >= 0 && category < ConsignItems::SELL) {
        const auto& classes = ConsignItems::CLASSES[size_t(category)];
        filter.minType = std::max(classes.min, stores::ConsignData::LOWEST_CLASS);
        filter.maxType = classes.max;
    }
    ConsignNetLogic::askBuyData(1);
    ConsignNetLogic::askBuyData(2);
}

int32_t ConsignLogic::pageCount() {
    const int32_t rows = net::ConsignRows::buyRows;
    const auto total = int32_t(stores::CustomPools::consignItems().curTotalAmount);
    return rows > 0 ? std::max((total + rows - 1) / rows, 1) : 1;
}

int64_t ConsignLogic::timeLeft(const config::StallItemVo& offer) {
    // The client's copy of the clock may lag behind, or not be set yet.
    const int64_t age =
        std::max<int64_t>(config::CommonData::systemDate - int64_t(offer.startTime) * 1000, 0);
    return stores::ConsignData::TIME_OUT_CONSIGN - age;
}

std::vector<int32_t> ConsignLogic::suggestions(std::string_view text) {
    constexpr size_t most = 9;
    std::vector<int32_t> types;
    if (text.empty()) return types;
    for (const auto& [type, row] : config::Pools::staticData().itemCfg) {
        if (row->classify > 0 && row->name.find(text) != std::string::npos) types.push_back(type);
        if (types.size() == most) break;
    }
    return types;
}

static int32_t typeNamed(std::string_view name, const std::vector<int32_t>& suggested) {
    for (auto type = suggested.rbegin(); type != suggested.rend(); ++type)
        if (widgets::itemName(*type) == name) return *type;
    for (const auto& [type, row] : config::Pools::staticData().itemCfg)
        if (row->name == name) return type;
    return 0;
}

void ConsignLogic::searchByName(std::string_view name, const std::vector<int32_t>& suggested) {
    if (name.empty()) return hint("请输入物品名字");
    const int32_t type = suggested.empty() ? 0 : typeNamed(name, suggested);
    if (type == 0) return hint("未找到相关物品");
    searchTypes(type, type);
}

void ConsignLogic::searchTypes(int32_t first, int32_t last) {
    stores::BuyData& filter = stores::buyData();
    filter.type = first;
    filter.maxItemType = last;
    filter.ifSearch = true;
    filter.minLev = 1;
    net::raise(config::ConsignEvent::BUY_SEARCH);
}

bool ConsignLogic::sellFilter(const config::ItemVo& item) {
    return item.isBind != 1 && bag::BatchSellLogic::isCanSell(item.type, 0);
}

// The lowest price of one piece of the item in the pane; 0 when it has none.
static int64_t lowestUnitPrice() {
    const auto& item = stores::consignData().item;
    const auto* const row = item ? item->itemStaticVo() : nullptr;
    return row && row->price_out > 1 ? row->price_out : 0;
}

void DoSellLogic::bagToConsign(const config::ItemVo* item) {
    stores::consignData().item = item ? item->clone() : nullptr;
    stores::BagLinkManager::updateBag();
}

int64_t DoSellLogic::lowestTotal(int64_t count) {
    constexpr int64_t lowestOfAll = 2;
    return lowestUnitPrice() > 0 ? lowestUnitPrice() * count : lowestOfAll;
}

void DoSellLogic::sell(int64_t total, int64_t count) {
    if (total == 0) return hint("请输入价格");
    if (count == 0) return hint("请输入数量");
    if (total > HIGHEST_TOTAL) return hint("商品总价不能超过10万元宝");
    const auto& item = stores::consignData().item;
    if (!item) return hint("请先放入物品");
    if (lowestUnitPrice() * count > total)
        return hint("该物品单价最少不能低于" + std::to_string(lowestUnitPrice()) + "元宝");
    if (ConsignNetLogic::addItem(item->id, int32_t(total), int32_t(count)))
        stores::consignData().offeredId = item->id;
}

} // namespace modules::consign
