#include "modules/detailBox/BoxActions.h"

#include "config/StaticRecords.h"
#include "config/events/BagEventList.h"
#include "modules/bag/BagNetAction.h"
#include "modules/bag/BatchSellLogic.h"
#include "modules/equip/EquipData.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "stores/BagCustomItems.h"
#include "stores/ConsignData.h"
#include "stores/ItemHelpers.h"
#include "stores/NpcShopCustomItems.h"
#include "stores/PearlData.h"
#include "stores/Queries.h"
#include "stores/UnityCustonRoles.h"
#include "stores/UnityLinkManage.h"
#include "widgets/Formats.h"
#include "widgets/InputNumberRender.h"
#include "widgets/ItemIcon.h"
#include "widgets/SuspendedBox.h"
#include "widgets/TreeStructManager.h"
#include "widgets/View.h"

namespace modules::detailBox {

namespace BagNetAction = bag::BagNetAction;
namespace OpenSystemLogic = openSystem::OpenSystemLogic;
using config::BagEventList;
using config::ItemVo;
using net::raise;
using stores::CustomPools;
using stores::ItemSortUtil;
using stores::UnityLinkManage;
using Request = SuspendeBoxVo;
using Source = SuspendeBoxType;
using Then = BoxButton::Then;

namespace {

// Number pads and questions outlive the box. They keep only the item's key, and look it up again.

// "5个[回城符]", with the number in red.
std::string counted(uint32_t amount, int32_t itemType) {
    return inColour(colours::red, amount) + "个[" + escapeMarkup(itemName(itemType)) + "]";
}

// Selling.

// Tells the player if not.
bool maySell(const ItemVo& item) {
    if (bag::BatchSellLogic::isCanSell(item.type, item.id)) return true;
    hint("此物品不可出售");
    return false;
}

// While the sale list or the market's form is open, the item goes there. Returns whether one was open.
bool divertSale(const Ref<ItemVo>& item) {
    if (bag::batchSellData().ifBatchSell) {
        if (maySell(*item)) raise(BagEventList::BAG_TO_BATCH, item);
        return true;
    }
    if (!stores::consignData().ifConsign) return false;
    raise(BagEventList::BAG_TO_CONSIGN, item);
    return true;
}

Then sellOne(const Request& request) {
    if (!divertSale(request.itemVo) && maySell(*request.itemVo)) BagNetAction::saleItem(request.itemVo->id);
    return Then::hideBox;
}

// The detail box stays behind the question, and is still there when the player declines.
void confirmSale(int32_t itemId) {
    const auto answered = [itemId](CloseEvent& answer) {
        if (answer.buttonType != Alert::OK) return;
        if (stores::ownItem(itemId)) BagNetAction::saleItem(itemId);
        hideSuspendedBox();
    };
    if (const auto question = Alert::show("提示", "确认出售此装备？", OK_CANCEL, {nullptr, answered}))
        widgets::swallowPresses(*question);
}

Then sellEquipment(const Request& request) {
    if (divertSale(request.itemVo) || !maySell(*request.itemVo)) return Then::hideBox;
    confirmSale(request.itemVo->id);
    return Then::keepBox;
}

// Using and wearing.

Then use(const Request& request) {
    BagNetAction::useItem(request.itemVo->id);
    return Then::hideBox;
}

Then usePack(const Request& request) {
    return divertSale(request.itemVo) ? Then::hideBox : use(request);
}

Then refillPacks(const Request&) {
    raise(BagEventList::QUICK_BUY_HPMP);
    return Then::hideBox;
}

void confirmBatchUse(int32_t itemId, uint32_t amount) {
    const ItemVo* const item = stores::ownItem(itemId);
    if (!item) return;
    ask(nullptr, "你确定要批量使用" + counted(amount, item->type), [itemId, amount] {
        if (const ItemVo* const left = stores::ownItem(itemId))
            BagNetAction::operateItemPackage(itemId, std::min(int32_t(amount), left->amount));
    });
}

Then useMany(const Request& request) {
    const auto stack = uint32_t(request.itemVo->amount);
    askNumber(nullptr, {.title = "请输入使用数量", .max = stack, .defaultNum = stack},
              [itemId = request.itemVo->id](uint32_t amount) { confirmBatchUse(itemId, amount); });
    return Then::hideBox;
}

Then takeOff(const Request& request) {
    BagNetAction::unEquipItem(request.itemVo->position);
    return Then::hideBox;
}

// Buying from an NPC.

// The price of so many of the open shop's goods; none when it does not sell them.
std::optional<Price> shopPrice(int32_t itemType, uint32_t amount) {
    const auto* const goods = CustomPools::npcShopCustomItems().getNpcShopItemByType(itemType);
    if (!goods) return std::nullopt;
    return Price::of(goods->moneyType, goods->buyPrice).times(amount);
}

void confirmPurchase(int32_t itemType, uint32_t amount) {
    const auto shown = shopPrice(itemType, amount);
    if (!shown) return;
    ask(nullptr, "你确定要购买" + counted(amount, itemType) + "消耗" + shown->text(), [=] {
        if (CustomPools::bagCustomItems().isFull()) return hint("您的背包已满！");
        const auto price = shopPrice(itemType, amount);
        if (!price) return;
        // The shop was restocked at another price while the question was up.
        if (price->text() != shown->text()) return confirmPurchase(itemType, amount);
        if (affords(*price)) BagNetAction::buyItem(itemType, int32_t(amount));
    });
}

Then buy(const Request& request) {
    constexpr uint32_t mostInOneRequest = INT16_MAX;
    const auto* const row = request.itemVo->itemStaticVo();
    const uint32_t stack = row && row->amount_limit > 0 ? uint32_t(row->amount_limit) : mostInOneRequest;
    askNumber(nullptr, {.title = "请输入购买数量", .max = std::min(stack, mostInOneRequest)},
              [itemType = request.itemVo->type](uint32_t amount) { confirmPurchase(itemType, amount); });
    return Then::hideBox;
}

// The forge.

void tellClosed(const std::string& feature, int32_t openingLevel) {
    hint(feature + std::to_string(openingLevel) + "级之后开放");
}

void strengthenJewelry(const Ref<ItemVo>& item) {
    if (!OpenSystemLogic::isOpenJewelry()) return tellClosed("饰品强化", OpenSystemLogic::OPEN_JEWELRY_LEVEL);
    raise(BagEventList::CLOSE_SELL_BATCH); // what is for sale is missing from the bag, and so in the forge
    TreeStructManager::gotoElement("JewelryStrongPage");
    equip::EquipLinkManager::addSuspendItem(item, Source::JEWELRY_QH);
}

// The item's record may have changed since the box was opened.
void raiseWithLatest(const framework::Event<ItemVo>& event, int32_t itemId) {
    if (const Ref<ItemVo> item{stores::ownItem(itemId)}) raise(event, item);
}

void strengthenEquipment(int32_t itemId) {
    if (!OpenSystemLogic::isOpenStrengthen()) return tellClosed("装备强化", OpenSystemLogic::STRENGTHENLEVEL);
    raise(BagEventList::BAG_COLSE);
    raise(UiEvent::EQUIP_SHOW_WINDOW);
    raiseWithLatest(UiEvent::EQUIP_ADD, itemId);
}

Then strengthen(const Request& request) {
    if (ItemSortUtil::isItemJewelry(request.itemVo->type))
        strengthenJewelry(request.itemVo);
    else
        strengthenEquipment(request.itemVo->id);
    return Then::hideBox;
}

Then putIntoForge(const Request& request) {
    raiseWithLatest(UiEvent::EQUIP_ADD, request.itemVo->id);
    return Then::hideBox;
}

Then putGemOrEquipmentIntoForge(const Request& request) {
    if (ItemSortUtil::isEquip(request.itemVo->type)) return putIntoForge(request);
    if (ItemSortUtil::isStone(request.itemVo->type))
        raiseWithLatest(UiEvent::EQUIP_STONE_ADD, request.itemVo->id);
    return Then::hideBox;
}

Then chooseJewelry(const Request& request) {
    equip::EquipLinkManager::addSuspendItem(request.itemVo, request.type);
    return Then::hideBox;
}

// Other features.

Then choosePearl(const Request& request) {
    stores::PearlLinkManager::suspendPearItem(*request.itemVo, int32_t(request.type));
    return Then::hideBox;
}

Then insertIntoChat(const Request& request) {
    raise(UiEvent::CHAT_INSERT_ITEM, request.itemVo->id);
    return Then::hideBox;
}

// Tells the player if not.
bool isDepotFree() {
    if (!CustomPools::unityCustomRoles().depot.depotOperating) return true;
    hint("仓库操作中，请先关闭存入界面");
    return false;
}

Then shareOut(const Request& request) {
    if (isDepotFree()) UnityLinkManage::depotDoGiveList(request.itemVo->type);
    return Then::hideBox;
}

Then undoShareOut(const Request& request) {
    if (isDepotFree()) UnityLinkManage::depotUndoGiveList(request.itemVo->type);
    return Then::hideBox;
}

Then deposit(const Request& request) {
    UnityLinkManage::addToStock(request.itemVo->id, request.itemVo->type);
    return Then::hideBox;
}

// Conditions.

bool isEquipment(const Request& request) {
    return ItemSortUtil::isEquip(request.itemVo->type);
}

bool isPack(const Request& request) {
    return ItemSortUtil::isPack(request.itemVo->type);
}

bool isUsableInBatches(const Request& request) {
    const auto* const row = request.itemVo->itemStaticVo();
    return row && row->useSort == stores::ItemSortType::USER_SORT_NUM_USE && request.itemVo->amount > 1;
}

bool isSoldOut(const Request& request) {
    return !request.isSell;
}

bool isEnabledIcon(const Request& request) {
    const auto widget = request.display.lock();
    const auto* const icon = dynamic_cast<const ItemIcon*>(widget.get());
    return icon && icon->enabled();
}

constexpr bool (*always)(const Request&) = nullptr;

// The first row that fits holds.
constexpr struct ButtonRow {
    uint32_t source;
    bool (*applies)(const Request&);
    BoxButton buttons[3];
} buttonRows[] = {
    {Source::BAG, isEquipment, {{"出售", sellEquipment}, {"强化", strengthen}, {"装备", use}}},
    {Source::BAG, isPack, {{"使用", usePack}, {"补充", refillPacks}}},
    {Source::BAG, isUsableInBatches, {{"出售", sellOne}, {"批量使用", useMany}}},
    {Source::BAG, always, {{"出售", sellOne}, {"使用", use}}},
    {Source::ROLE_EQUIP, always, {{"强化", strengthen}, {"卸下", takeOff}}},
    {Source::CHAT, always, {{"发送至聊天栏", insertIntoChat}}},
    {Source::NPC_SHOP, isSoldOut, {{"购买", buy, false}}},
    {Source::NPC_SHOP, always, {{"购买", buy}}},
    {Source::EQUIP_STRONG, isEnabledIcon, {{"使用", putGemOrEquipmentIntoForge}}},
    {Source::EQUIP_HC, isEnabledIcon, {{"使用", putIntoForge}}},
    {Source::JEWELRY_QH, isEnabledIcon, {{"使用", chooseJewelry}}},
    {Source::JEWELRY_CZ, isEnabledIcon, {{"使用", chooseJewelry}}},
    {Source::JEWELRY_FJ, isEnabledIcon, {{"使用", chooseJewelry}}},
    {Source::PEARL_LL, isEnabledIcon, {{"使用", choosePearl}}},
    {Source::PEARL_XQ, isEnabledIcon, {{"使用", choosePearl}}},
    {Source::UNITY_STOCK, always, {{"分配", shareOut}}},
    {Source::UNITY_STOCK_OPERA, always, {{"取消", undoShareOut}}},
    {Source::UNITY_DEPOTPUTIN, always, {{"存入", deposit}}},
};

} // namespace

void BoxButton::press(const Request& request) const {
    if (action(request) == Then::hideBox) hideSuspendedBox();
}

std::vector<BoxButton> buttonsFor(const Request& request) {
    if (!request.itemVo) return {};
    for (const ButtonRow& row : buttonRows) {
        if (row.source != request.type || (row.applies && !row.applies(request))) continue;
        return {std::begin(row.buttons), std::ranges::find(row.buttons, "", &BoxButton::label)};
    }
    return {};
}

} // namespace modules::detailBox
