// What players do with the items that they carry.

#include "net/messages/ChatMessages.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/LoginMessages.h"
#include "world/Feature.h"
#include "world/Server.h"
#include "world/features/Skills.h"

namespace world {

using config::ItemVo;
using net::ItemSendVo;

namespace {

constexpr int32_t peach = 600'001, armour = 120'010, helmet = 130'010;
constexpr int32_t sexChangePill = 500'113;
constexpr int32_t notForSale = 0x20;              // a bit of a row's `monopoly`
constexpr int32_t weapons[] = {141'010, 142'010}; // by sex

// Answers an action that names one of the player's items, in its list or in its first parameter.
void answerAboutItem(World& world, int32_t action, void (*handler)(Player&, ItemVo&, const ItemSendVo&)) {
    // Looks only among the player's own items. A request that names none of them gets no answer,
    // so handlers can rely on an item that exists.
    world.answer<ItemSendVo>(
        Protocol::OPERATE_ITEMS, action, [handler](Player& player, const ItemSendVo& request) {
            // An id of 0 in the list counts as none, and param1 is used instead.
            const bool listed = !request.itemChildSendVos.empty() && request.itemChildSendVos[0].id;
            if (const auto item = findItem(player, listed ? request.itemChildSendVos[0].id : request.param1))
                handler(player, *item, request);
        });
}

void use(Player& player, ItemVo& item, const ItemSendVo& request) {
    // A param1 other than 0 is the place to wear the item at; 0 means to use it up.
    if (request.param1) return equip(player, item, request.param1);
    // Holds the client's number within the stack: 0 uses 1, and 99 from a stack of 5 uses 5.
    const int32_t amount = std::clamp(request.itemChildSendVos[0].amont, 1, item.amount);
    // The handler has to remove what it uses, as changeSex does; nothing is taken away here.
    if (const auto* const handler = player.world.findItemUse(item.type))
        return (*handler)(player, item, amount);
    showHint(player, "此物品不能直接使用");
}

void sell(Player& player, ItemVo& item, const ItemSendVo& request) {
    const int32_t amount = std::clamp(request.param3, 1, item.amount);
    const auto* const row = tables().itemCfg.find(item.type);
    // Items without a row, with the bit set or with stones in them stay in the bag, and the player
    // gets no message.
    if (!row || (row->monopoly & notForSale) || item.isHasStone()) return;
    // Widened before multiplying: 50,000 coins for each of 99,999 items is 4,999,950,000, more
    // than 32 bits hold. The price comes from the table, not from the request.
    give(player, Money::coins, int64_t(row->price_out) * amount);
    removeItem(player, item, amount);
}

// The new sex holds from the next login on, so the player is sent away.
void changeSex(Player& player, ItemVo& pill, int32_t) {
    removeItem(player, pill, 1);
    // Any value other than 0 turns into 0, so the result is always 0 or 1.
    player.role->sex = player.role->sex == 0 ? 1 : 0;
    swapActiveSkills(player);
    // A player without a connection has no guest, and there is nobody to send away.
    if (player.guest) player.guest->kick(net::KickPlayerReceVo::KICK_REASON_RESEX);
}

void drop(Player& player, ItemVo& item, const ItemSendVo&) {
    // The whole stack goes, whatever amount the request names.
    removeItem(player, item, item.amount);
}

// The item may be another player's.
void sendDetails(Player& player, const ItemSendVo& request) {
    const bool listed = !request.itemChildSendVos.empty() && request.itemChildSendVos[0].id;
    // param2 names the owner. If no such player is found, the item is looked for among the asking
    // player's own.
    const Player* const owner = findPlayer(player.world, request.param2);
    const auto item =
        findItem(owner ? *owner : player, listed ? request.itemChildSendVos[0].id : request.param1);
    // Unlike the actions on one's own items, a failed look-up is answered here with a hint.
    if (!item) return hint(player, net::GameHintType::ITEM_DETAIL_FAIL);
    player.send<net::ItemDetailReceive>(Protocol::MSG_ITEMINFO, [&](auto& vo) { vo.record = item; });
}

void sendAllItems(Player& player) {
    player.send<net::OperateItemReceiveVo>(Protocol::OPERATE_ITEMS, [&](auto& vo) {
        vo.action = net::ItemOperateReceive::ADD;
        vo.items.assign(player.items.begin(), player.items.end());
    });
    // Sent after the list, with the same action number as the request that asked for it.
    sendLoginAction(player, {.action = Login::MSG_LOGIN_ACTION_QUERYITEMLIST});
}

void wear(Player& player, int32_t type) {
    // Nothing is put on when giveItem hands back no item.
    if (const auto item = giveItem(player, type)) equip(player, *item);
}

} // namespace

// Registers the answers first, then the belongings of new roles and the options of scripts.
void addBag(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYITEMLIST, sendAllItems);
    answerAboutItem(world, ItemSendVo::USE, use);
    answerAboutItem(world, ItemSendVo::SALE_ITEM, sell);
    answerAboutItem(world, ItemSendVo::DROP_ITEM, drop);
    // Not through answerAboutItem, which would drop requests for other players' items.
    world.answer<ItemSendVo>(Protocol::OPERATE_ITEMS, ItemSendVo::GETINFO, sendDetails);
    world.answer<ItemSendVo>(Protocol::OPERATE_ITEMS, ItemSendVo::UNEQUIP,
                             [](Player& player, const ItemSendVo& request) {
                                 const auto worn = wornItem(player, request.param1);
                                 // What is taken off goes back to the bag, so there must be room
                                 // for one item of its type first. An empty place is ignored.
                                 if (worn && checkRoom(player, {{worn->type, 1}}))
                                     unequip(player, request.param1);
                             });
    world.itemUse(sexChangePill, changeSex);

    world.newcomer([](Player& player) { giveItem(player, peach, 5); });
    // The newcomer's listener has run before, so the veteran ends up with 5 + 45 = 50 of the first
    // item.
    world.veteran([](Player& player) {
        giveItem(player, peach, 45);
        // The comparison gives index 0 or 1, so an unexpected sex can't reach past the two
        // weapons.
        for (const int32_t type : {weapons[player.role->sex != 0], armour, helmet}) wear(player, type);
    });
    world.heroOption("item", [](Player& player, const Word& value) {
        const Params numbers = numbersOf(value);
        // A missing amount reads as 0 and becomes 1, so item=600001 gives one and item=600001,5
        // gives five.
        giveItem(player, numbers[0], std::max(numbers[1], 1));
    });
    world.heroOption("bound", [](Player& player, const Word& type) {
        const auto item = giveItem(player, int32_t(type.number()));
        // Set after the item was given, so sendItem has to send the record once more with the
        // change.
        item->isBind = 1;
        sendItem(player, item);
    });
    world.heroOption("wear", [](Player& player, const Word& type) { wear(player, int32_t(type.number())); });
    world.heroOption("bag", [](Player& player, const Word& value) {
        if (value.text != "empty") throw platform::script::Failure("a bag can only be made empty");
        // Loops over a copy, because removing a full stack changes player.items. Items that are
        // worn have another position and stay.
        for (const auto& item : std::vector(player.items))
            if (item->position == IN_BAG) removeItem(player, *item, item->amount);
    });
}

} // namespace world
