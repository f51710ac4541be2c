/*
 * Keeps the items of a player and carries out his wishes about them. Requests arrive through the
 * handlers set up in attach; onItem picks the item and passes it to a helper, which changes the
 * player's list or an item's position and then reports the change to his client. Worn and carried
 * items share one list and differ only in their position.
 */
#include "world/Bag.h"

#include "net/messages/ItemMessages.h"
#include "net/messages/PetMessages.h"

namespace world {

using config::ItemVo;
using net::ItemSendVo;
using net::Protocol;
using Reply = net::ItemOperateReceive;
using Action = net::MsgLoginActionVo;

// Uses player.guest unchecked, so a caller that may have a player without a guest must test for it
// first, as give does.
static void tell(Player& player, int32_t action, const std::vector<Ref<ItemVo>>& items) {
    player.guest->send<net::OperateItemReceiveVo>(Protocol::OPERATE_ITEMS, [&](auto& vo) {
        vo.action = action;
        vo.items.assign(items.begin(), items.end());
    });
}

static void tellPlace(Player& player, int32_t action, const ItemVo& item, int32_t slot) {
    player.guest->send<net::OperateItemReceiveVo>(Protocol::OPERATE_ITEMS, [&](auto& vo) {
        vo.action = action;
        vo.param1 = item.id;
        // The slot travels multiplied by 1000: slot 4 is sent as 4000.
        vo.param3 = slot * 1000;
    });
}

static Ref<ItemVo> find(const Player& player, auto condition) {
    const auto found = std::find_if(player.items.begin(), player.items.end(), condition);
    return found == player.items.end() ? nullptr : *found;
}

static void takeOff(Player& player, int32_t slot) {
    const auto worn = find(player, [&](const auto& item) { return item->position == slot; });
    // IN_BAG is no slot: without this test the first item lying in the bag would be reported as
    // taken off.
    if (!worn || slot == Bag::IN_BAG) return;
    worn->position = Bag::IN_BAG;
    tellPlace(player, Reply::UNEQUIP, *worn, slot);
}

static void putOn(Player& player, ItemVo& item, int32_t slot) {
    // The slot is emptied first so that two items never share it after the change.
    takeOff(player, slot);
    item.position = slot;
    tellPlace(player, Reply::EQUIP, item, slot);
}

// Takes at least 1 and at most what is there, which requires an amount of 1 or more in the item.
// Of 5, a wish for 0 takes 1 and reports the new number 4; a wish for 9 takes all 5 and drops the
// item from the list.
static void useUp(Player& player, const Ref<ItemVo>& item, int32_t amount) {
    item->amount -= std::clamp(amount, 1, item->amount);
    tell(player, item->amount ? Reply::SYNCNUM : Reply::DROP, {item});
    if (item->amount == 0) std::erase(player.items, item);
}

static void onItem(Player& player, const ItemSendVo& wish) {
    // The item is named by the first child if that has an id other than 0, otherwise by param1.
    const bool named = !wish.itemChildSendVos.empty() && wish.itemChildSendVos[0].id;
    const int32_t id = named ? wish.itemChildSendVos[0].id : wish.param1;
    const auto item = find(player, [&](const auto& i) { return i->id == id; });
    // These wishes need no carried item: param1 is a type when buying and a slot when taking off,
    // and the id may be a pet's. They must therefore be handled before the test for a missing
    // item.
    switch (wish.action) {
    case ItemSendVo::BUY_ITEM:
        return Bag::give(player, wish.param1, std::max(wish.param3, 1));
    case ItemSendVo::UNEQUIP:
        return takeOff(player, wish.param1);
    case ItemSendVo::ANIMALINFO:
        for (const auto& pet : player.pets)
            if (pet->id == id)
                player.guest->send<net::PetDetailRece>(Protocol::MSG_PET_INFO_ALL,
                                                       [&](auto& vo) { vo.record = pet; });
        return;
    default:
        break;
    }
    if (!item) return;
    switch (wish.action) {
    // A param1 other than 0 is the slot to wear the item in. With 0, the item was found through
    // the first child, provided no item has the id 0, so that child exists.
    case ItemSendVo::USE:
        return wish.param1 ? putOn(player, *item, wish.param1)
                           : useUp(player, item, wish.itemChildSendVos[0].amont);
    case ItemSendVo::SALE_ITEM:
        return useUp(player, item, wish.param3);
    case ItemSendVo::DROP_ITEM:
        return useUp(player, item, item->amount);
    case ItemSendVo::GETINFO:
        return player.guest->send<net::ItemDetailReceive>(Protocol::MSG_ITEMINFO,
                                                          [&](auto& vo) { vo.record = item; });
    default:
        return;
    }
}

void Bag::attach(GameServer& server) {
    server.reply<ItemSendVo>(Protocol::OPERATE_ITEMS, onItem);
    server.loginActions[Action::MSG_LOGIN_ACTION_QUERYITEMLIST] = [](Player& player) {
        tell(player, Reply::ADD, player.items);
        GameServer::tellLoginAction(player, {.action = Action::MSG_LOGIN_ACTION_QUERYITEMLIST});
    };
    server.loginActions[Action::MSG_LOGIN_ACTION_QUERYEUDEMONLIST] = [](Player& player) {
        player.guest->send<net::PetEudemonAction>(Protocol::MSG_PET_EUDEMON,
                                                  [&](auto& vo) { vo.pets = player.pets; });
    };
}

void Bag::give(Player& player, int32_t type, int32_t amount, int32_t position) {
    // Shared by all players, so two items made here do not get the same id; the first is 1000001.
    static int32_t lastId = 1'000'000;
    const auto item = platform::make<ItemVo>();
    item->id = ++lastId;
    item->type = type;
    item->amount = amount;
    item->maxAmount = 99;
    item->position = position;
    item->ownerid = static_cast<uint32_t>(player.role->id);
    player.items.push_back(item);
    // Before he has entered his map he asks for the whole list.
    if (player.guest && player.inScene) tell(player, Reply::ADD, {item});
}

} // namespace world
