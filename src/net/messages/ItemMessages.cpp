/*
 * Lays out the messages about items, the forge, limited goods and NPC shops, and registers them.
 * Small helpers describe the parts that item records share, and the action read at the head of an
 * operation decides how long each record is. Once an operation is read, its handler picks the
 * event by the same action, so a new action needs a case in both places. The other answers go
 * straight to an event, except that of the limited goods, which first checks for a refusal.
 */
#include "net/messages/ItemMessages.h"

#include "config/Pools.h"
#include "config/events/BagEventList.h"
#include "config/events/EquipEventList.h"
#include "config/events/RoleEventList.h"
#include "config/events/StoreEvent.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"
#include "net/Ranges.h"

namespace net {

using config::BagEventList;
using config::ItemVo;
using config::UiEvent;
using Reply = ItemOperateReceive;

namespace {

// The parts that all item records share.
void itemHead(Wire& w, ItemVo& item) {
    w.u32s(item.id, item.type, item.amount, item.maxAmount);
    // Done in the shared head, so that short records, full records and details all get their
    // amount through asCount.
    item.amount = asCount(item.amount);
}
void itemStones(Wire& w, ItemVo& item) {
    // There are six places for stones and no count on the wire.
    w.entries(item.stones, 6, [&](int32_t& stone) { w.u32(stone); });
}
// Kept apart from the stones because the order differs: the full record has the attributes first,
// the details have the stones first.
void itemAttributes(Wire& w, ItemVo& item) {
    w.packed(item.baseAttType, item.baseAttValue, 1'000'000);
    w.packed(item.baseAttType1, item.baseAttValue1, 1'000'000);
}

// The shorter records are beginnings of the full one.
void itemRecord(Wire& w, ItemVo& item, int32_t action) {
    itemHead(w, item);
    w.u8(item.position);
    // These two records end with the position, so the later fields of the item keep their earlier
    // values.
    if (action == Reply::DROPEQUIP || action == Reply::SYNCHRO_UNLOCK) return;
    // A change of amount has 15 bytes of filler after the position; they must be passed over to
    // reach the end of the record.
    if (action == Reply::SYNCNUM) return w.skip(15);
    w.u8(item.isBind);
    w.u16(item.color);
    w.u32(item.price);
    if (action == Reply::DROP) return;
    w.u16(item.level);
    w.skip(2);
    w.u32s(item.score, item.lifeTime);
    itemAttributes(w, item);
    itemStones(w, item);
    w.u32s(item.equipEffect1, item.equipEffect2, item.dwJewelryStrengthInfo, item.dwJewelryStrengthCount);
}

// Actions without a case here raise nothing.
void tellOperation(OperateItemReceiveVo& vo) {
    switch (vo.action) {
    case Reply::ADD:
        for (const auto& item : vo.items) {
            // The record of an added item does not name its owner, so the hero is entered before
            // listeners see it, or 0 while there are no roles.
            item->ownerid = config::Pools::roles ? config::Pools::roles->heroid : 0;
            // Raised once for each item, so three added items give three events; the cases below
            // raise one.
            raise(BagEventList::OPRATE_ITEM_ADD, item);
        }
        break;
    case Reply::DROP:
    case Reply::SYNCNUM:
    case Reply::SYNCHRO_UNLOCK:
        raise(BagEventList::OPRATE_ITEM_DO, Ref<OperateItemReceiveVo>(&vo));
        break;
    case Reply::DROPEQUIP:
        // The layout reads one record for this action whatever count was sent, so the first item
        // is there.
        raise(config::RoleEventList::ROLE_DROP_EQUIP, vo.items[0]);
        break;
    case Reply::EQUIP:
    case Reply::UNEQUIP:
        // Listeners expect the position in param2, but it arrives in param3 multiplied by 1000:
        // 7000 gives 7. The division drops any remainder and must come before the event.
        vo.param2 = vo.param3 / 1000;
        raise(BagEventList::OPRATE_ITEM_EQUIP, Ref<OperateItemReceiveVo>(&vo));
        break;
    }
}

} // namespace

void ItemSendVo::layout(Wire& w) {
    w.i16(action);
    // The count goes ahead of the parameters, the elements after them. Each element takes 28
    // bytes: id, 4 of filler, amount and 16 of filler.
    const auto count = w.count<int16_t>(itemChildSendVos);
    w.u32s(param1, param2);
    w.i16(param3);
    w.i16(param4);
    w.entries(itemChildSendVos, count, [&](ItemChildSendVo& item) {
        w.u32(item.id);
        w.skip(4);
        w.u32(item.amont);
        w.skip(16);
    });
    // Without elements, four bytes of filler still follow the parameters.
    if (count == 0) w.skip(4);
}

void OperateItemReceiveVo::layout(Wire& w) {
    w.u16(action);
    int64_t count = w.count<uint16_t>(items);
    w.u32s(param1, param2);
    w.u16(param3);
    w.u16(param4);
    switch (action) {
    case Reply::EQUIP:
    case Reply::UNEQUIP:
        // A second number follows the head and replaces the param1 read above. No item records are
        // read for these two actions.
        w.u32(param1);
        return;
    case Reply::DROP:
    case Reply::DROPEQUIP:
    case Reply::SYNCNUM:
    case Reply::SYNCHRO_UNLOCK:
        count = 1;
        break; // whatever was counted
    case Reply::ADD:
        break;
    default:
        return;
    }
    // The action goes along because it sets where each record ends.
    w.entries(items, count, [&](ItemVo& item) { itemRecord(w, item, action); });
}

// Holds much the same fields as the full record but in another order and with other fillers, so
// itemRecord cannot serve here. The owner comes from the wire.
void ItemDetailReceive::layout(Wire& w) {
    ItemVo& item = *record;
    itemHead(w, item);
    w.u16(item.level);
    w.u16(item.timeType);
    w.u32(item.lifeTime);
    w.u16(item.quality);
    w.skip(2);
    w.u8(item.isBind);
    w.u8(item.position);
    w.u16(item.color);
    itemStones(w, item);
    itemAttributes(w, item);
    w.skip(4);
    w.u32s(item.equipEffect1, item.equipEffect2);
    w.skip(4);
    w.u32s(item.dwJewelryStrengthInfo, item.dwJewelryStrengthCount);
    w.skip(24);
    w.u32s(item.ownerid, item.score);
}

// Request and answer both use this, so a change here alters both directions.
void BuildEquip::payload(Wire& w) {
    w.u32s(action, eId);
    const auto count = w.count<uint32_t>(items);
    w.u32(param);
    w.entries(items, count, [&](BuildEquipItem& item) { w.u32s(item.id, item.amount); });
}

void StoreLimitSendVo::layout(Wire& w) {
    w.i16(action);
    // Three lengths are possible: 32 bytes for a purchase, 8 for asking about the limits, and just
    // the 2 of the action for anything else.
    const bool buys = action == StoreActionType::BUY_SHOP || action == StoreActionType::BUY_SHOP_MONEY_SCORE;
    if (!buys && action != StoreActionType::GET_LIMIT_INFO) return;
    w.skip(6);
    if (!buys) return;
    // One kind of goods is bought per request; num says how many of it.
    uint32_t entries = 1;
    w.skip(4);
    w.u32s(entries, id, num, type);
    w.skip(4);
}

void StoreLimitReceiveVo::layout(Wire& w) {
    w.i16(action);
    w.i16(error);
    // Both action and error must be read before this test. A refusal ends here, without goods.
    if (askedTooOften()) return;
    w.skip(8);
    w.list<int32_t>(items, [&](config::StoreSellVo& item) {
        // The flag takes 16 bits on the wire, so it passes through a local. It starts from isBuy,
        // and only a value of exactly 1 sets isBuy again.
        int16_t bought = item.isBuy;
        w.i32s(item.id, item.num);
        w.i16(item.type);
        w.i16(bought);
        item.isBuy = bought == 1;
    });
}

void NpcShopReceiveVo::layout(Wire& w) {
    w.u32s(action, npcId, npcType);
    w.text(npcName, 32);
    w.list<uint32_t>(items, [&](config::NpcShopItemVo& item) {
        w.u32s(item.type, item.labelType, item.moneyType);
        w.u16(item.leftAmount);
        w.u16(item.isBind);
        w.u32s(item.buyPrice, item.money2Type, item.buyPrice2);
    });
}

void itemMessages(Tables& t) {
    t.game.request<ItemSendVo>(Protocol::OPERATE_ITEMS);
    // Takes a handler instead of an event, since the event depends on the action.
    t.game.answer<OperateItemReceiveVo>(Protocol::OPERATE_ITEMS, tellOperation);
    t.game.answer<ItemDetailReceive>(Protocol::MSG_ITEMINFO, BagEventList::MSG_EQUIP_DETAILS);
    t.game.request<BuildEquipSendVo>(Protocol::MSG_EQUIP);
    t.game.answer<BuildEquipReceiveVo>(Protocol::MSG_EQUIP, config::EquipEventList::MSG_EQUIP_BUILD);
    t.game.request<StoreLimitSendVo>(Protocol::MSG_GET_LIMIT_DATA);
    t.game.answer<StoreLimitReceiveVo>(Protocol::MSG_GET_LIMIT_DATA, [](StoreLimitReceiveVo& vo) {
        // A refusal has no goods to show, so its event goes out without the message.
        if (vo.askedTooOften())
            raise(UiEvent::STORE_LIMIT_SHOW);
        else
            raise(config::StoreEvent::STORE_LIMIT_INFO, Ref<StoreLimitReceiveVo>(&vo));
    });
    t.game.answer<NpcShopReceiveVo>(Protocol::RAND_NPC_SHOP, UiEvent::MSG_NPC_SHOP_ITEMS);
}

} // namespace net
