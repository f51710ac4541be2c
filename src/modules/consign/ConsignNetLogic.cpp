#include "modules/consign/ConsignNetLogic.h"

#include "config/events/ConsignEvent.h"
#include "modules/consign/ConsignLogic.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "net/messages/ItemMessages.h"
#include "stores/ConsignData.h"
#include "stores/ConsignItems.h"
#include "stores/Hero.h"
#include "widgets/Ask.h"

namespace modules::consign {

using config::ConsignEvent;
using config::StallItemVo;
using net::StallReceiveVo;
using net::StallSend;
using stores::ConsignItems;
using widgets::hint;

// Requests

static constexpr int32_t itemGoods = 1;

static net::StallSendVo request(int32_t action, int32_t ownerId) {
    net::StallSendVo vo;
    vo.action = action;
    vo.ownerID = ownerId;
    vo.item = platform::make<StallItemVo>();
    vo.item->goodsType = itemGoods;
    vo.item->stallType = StallItemVo::SELL;
    return vo;
}

void ConsignNetLogic::askBuyData(int32_t page) {
    constexpr int32_t useNum = 2;
    const stores::BuyData& filter = stores::buyData();
    auto vo = request(StallSend::SEARCH_LIST, page);
    vo.param1 = useNum;
    vo.param2 = net::ConsignRows::buyRows;
    vo.item->minLev = filter.minLev;
    vo.item->maxLev = filter.maxLev;
    vo.item->minColor = filter.minColor;
    vo.item->maxColor = filter.maxColor;
    vo.item->minType = filter.minType;
    vo.item->maxType = filter.maxType;
    vo.item->type = filter.type;
    vo.item->maxItemType = filter.maxItemType;
    net::send(vo);
}

void ConsignNetLogic::askSellData() {
    auto vo = request(StallSend::QUERY_BOOTH_INFO, stores::heroId());
    vo.param1 = stores::consignData().sellRows;
    net::send(vo);
}

void ConsignNetLogic::resell(int32_t id, int32_t price) {
    auto vo = request(StallSend::RESELL, id);
    vo.param1 = price;
    net::send(vo);
}

void ConsignNetLogic::buyItem(int32_t sellerId, int32_t id, int32_t count) {
    auto vo = request(StallSend::BUY_GOODS, sellerId);
    vo.item->type = itemGoods;
    vo.item->id = id;
    vo.item->count = count;
    net::send(vo);
}

void ConsignNetLogic::delItem(int32_t id) {
    auto vo = request(StallSend::DEL_GOODS, stores::heroId());
    vo.item->id = id;
    net::send(vo);
}

bool ConsignNetLogic::addItem(int32_t bagItemId, int32_t totalPrice, int32_t count) {
    auto vo = request(StallSend::ADD_GOODS, 0);
    vo.item->id = bagItemId;
    vo.item->price = totalPrice;
    vo.item->count = count;
    vo.item->moneyType = net::MoneyType::CASH_TYPE;
    return net::send(vo, net::once);
}

// Answers

namespace {

ConsignItems& offers() {
    return stores::CustomPools::consignItems();
}

void onOwnOfferChanged(std::string_view message) {
    hint(message);
    ConsignNetLogic::askSellData();
}

void onBought(const StallReceiveVo& answer) {
    hint("交易成功，请查收你的交易邮件");
    if (answer.msg.empty()) return;
    const StallItemVo& rest = *answer.msg[0];
    if (rest.count > 0) {
        if (StallItemVo* const offer = offers().getItem(rest.id)) offer->count = rest.count;
    } else {
        offers().removeItemById(rest.id);
        if (offers().curTotalAmount > 0) --offers().curTotalAmount;
        // The later offers have moved up, so the next page has changed.
        if (stores::buyData().curPage < ConsignLogic::pageCount())
            ConsignNetLogic::askBuyData(stores::buyData().curPage + 1);
    }
    net::raise(ConsignEvent::CONSIGN_REFRESH);
}

// `ownerID` echoes the upper class bound of the request, and `result` counts the matches.
void onSearchPage(const StallReceiveVo& answer) {
    int32_t kind = ConsignItems::ALL;
    for (int32_t i = 0; i < ConsignItems::SELL; ++i)
        if (ConsignItems::CLASSES[size_t(i)].max == answer.ownerID) kind = i;
    offers().addSearchPage(kind, answer.msg, answer.result);
    if (stores::buyData().ifSearch && answer.param1 == 1 && answer.msg.empty())
        return hint("没有找到符合条件的物品");
    net::raise(ConsignEvent::CONSIGN_REFRESH);
}

void onOwnPage(const StallReceiveVo& answer) {
    const int32_t pages = answer.param2, page = answer.param3;
    if (page <= 1) offers().clearSellList(); // a server may count no pages for no offers
    offers().sellTotal = pages;
    for (const auto& offer : answer.msg) offers().addItemByType(ConsignItems::SELL, offer);
    if (page >= pages) net::raise(ConsignEvent::CONSIGN_REFRESH);
}

} // namespace

void consignCommond(const StallReceiveVo& answer) {
    constexpr int32_t failure = 2;
    const bool failed = answer.result == failure;
    switch (answer.action) {
    case StallSend::ADD_GOODS:
        if (failed) return hint("物品上架失败");
        onOwnOfferChanged("物品上架成功");
        return net::raise(ConsignEvent::DO_SELL_SUCCESS);
    case StallSend::DEL_GOODS:
        return failed ? hint("物品下架失败") : onOwnOfferChanged("物品下架成功");
    case StallSend::RESELL:
        return failed ? hint("重新上架失败") : onOwnOfferChanged("重新上架成功");
    case StallSend::BUY_GOODS:
        return failed ? hint("找不到该物品，购买失败") : onBought(answer);
    case StallSend::SEARCH_LIST:
        return onSearchPage(answer);
    case StallSend::QUERY_BOOTH_INFO:
        return failed ? hint("查询失败") : onOwnPage(answer);
    }
}

} // namespace modules::consign
