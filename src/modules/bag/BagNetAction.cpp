/*
 * Turns what the player does with items into requests to the server. Using an item passes through
 * checks first: a sex change asks for confirmation, unsuitable items are refused with a hint,
 * equipment goes to its slot, and EatFilterLogic may step in before the plain request is sent. The
 * other operations send at once. The bag itself is not changed here.
 */
#include "modules/bag/BagNetAction.h"

#include "config/StaticLookups.h"
#include "modules/skill/EatFilterLogic.h"
#include "net/Requests.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/BagCustomItems.h"
#include "stores/Hero.h"
#include "stores/ItemHelpers.h"
#include "stores/NpcShopCustomItems.h"
#include "widgets/Ask.h"
#include "widgets/ItemLooks.h"

namespace modules::bag {

using config::ItemVo;
using net::ItemSendVo;
using stores::CustomPools;
using stores::ItemSortType;
using widgets::hint;

namespace {

constexpr int32_t sexChangeItem = 500113;

// Parameters that an operation does not name are sent as 0. Their meaning depends on the action,
// so param1 is a slot when equipping but an item's id when selling.
struct Operation {
    int32_t param1 = 0, param2 = 0, param3 = 0;
    std::vector<net::ItemChildSendVo> items = {};
};

void send(int32_t action, Operation operation) {
    ItemSendVo request(action);
    request.param1 = operation.param1;
    request.param2 = operation.param2;
    request.param3 = operation.param3;
    request.itemChildSendVos = std::move(operation.items);
    net::send(request);
}

// Why the hero cannot use an item; empty if he can.
std::string_view refusal(const ItemVo& item, const config::ItemStaticVo& row, const config::PlayerVo& hero) {
    if (row.req_userlevel > int32_t(hero.level)) return "等级不够";
    // The row counts from 1 and the hero from 0: 1 asks for sex 0, 2 for sex 1, and 0 suits
    // everyone.
    if (row.req_sex != 0 && row.req_sex - 1 != int32_t(hero.sex)) return "性别不符";
    if (stores::ItemUtil::isTimeOut(item)) return "物品已过期";
    return {};
}

// Refuses an item that the hero cannot use, and puts equipment on. Returns whether it did either.
bool filterEquipment(int32_t itemId) {
    const ItemVo* const item = CustomPools::bagCustomItems().getItemVoById(itemId);
    const auto* const row = item ? item->itemStaticVo() : nullptr;
    const auto* const hero = stores::hero();
    // False means "not handled", so for an item without a row the caller goes on and the server
    // decides.
    if (!row || !hero) return false;
    if (const auto reason = refusal(*item, *row, *hero); !reason.empty()) {
        hint(reason);
        return true;
    }
    // Tested after the refusal, so that equipment has to meet the same demands as other items.
    if (ItemSortType::groupOf(row->sort) != ItemSortType::EQUIP_ITEMSORT) return false;
    BagNetAction::userEquipItem(itemId, stores::ItemSortUtil::getEquipPos(item->type));
    return true;
}

void stepUseItem(int32_t itemId) {
    // The order matters: the second filter only sees items that are neither refused nor equipment.
    if (filterEquipment(itemId) || skill::EatFilterLogic::filter(itemId)) return;
    send(ItemSendVo::USE, {.items = {{itemId}}});
}

void askSexChange(int32_t itemId) {
    const std::string name = widgets::inItemColour(sexChangeItem, widgets::itemName(sexChangeItem));
    const std::string text =
        "是否确认使用[" + name + "]改变性别？确认改变性别后，角色会强制离线，重新登陆后新性别生效!";
    // Only the id is kept while the question is open, since the item may be gone by the time of
    // the answer. Marriage is checked at that point too, and stepUseItem looks the item up again.
    widgets::ask(nullptr, {.text = text, .title = "提 示"}, [itemId] {
        if (const auto* const hero = stores::hero(); hero && hero->mateId > 0)
            return hint("结婚状态，不能改变性别");
        stepUseItem(itemId);
    });
}

} // namespace

void BagNetAction::useItem(int32_t itemId) {
    const ItemVo* const item = CustomPools::bagCustomItems().getItemVoById(itemId);
    if (item && item->type == sexChangeItem && item->itemStaticVo()) return askSexChange(itemId);
    stepUseItem(itemId);
}

void BagNetAction::operateItemPackage(int32_t itemId, int32_t amount) {
    // Goes straight to the server without the checks of useItem, as it carries an amount.
    send(ItemSendVo::USE, {.items = {{itemId, amount}}});
}

void BagNetAction::userEquipItem(int32_t itemId, int32_t slot) {
    send(ItemSendVo::USE, {.param1 = slot, .items = {{itemId}}});
}

void BagNetAction::unEquipItem(int32_t slot) {
    // The slot alone names the item, and the list holds one blank entry.
    send(ItemSendVo::UNEQUIP, {.param1 = slot, .items = {net::ItemChildSendVo()}});
}

void BagNetAction::dropItem(int32_t itemId) {
    send(ItemSendVo::DROP_ITEM, {.items = {{itemId}}});
}

void BagNetAction::saleItem(int32_t itemId, int32_t amount) {
    send(ItemSendVo::SALE_ITEM, {.param1 = itemId, .param3 = amount});
}

void BagNetAction::buyItem(int32_t itemType, int32_t count) {
    // The shop is not passed in: the purchase goes to the NPC whose id the shop's store holds at
    // this moment.
    const int32_t npc = CustomPools::npcShopCustomItems().npcId;
    send(ItemSendVo::BUY_ITEM, {.param1 = itemType, .param2 = npc, .param3 = count});
}

void BagNetAction::buyHpMpBag(int32_t hp, int32_t mp) {
    // Until a pack is filled.
    if (net::beginWaitingOrHint({net::Protocol::OPERATE_ITEMS, ItemSendVo::BUYHPMPBAG}))
        send(ItemSendVo::BUYHPMPBAG, {.param1 = hp, .param2 = mp});
}

void BagNetAction::requestDrugSingle() {
    net::smallAction(net::PlayerSmallActionType::MSG_REQUEST_DRUG_SINGLE);
}

} // namespace modules::bag
