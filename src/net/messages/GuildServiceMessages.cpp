/*
 * Lays out the guild messages field by field and registers them with the game's table. Each layout
 * hands its fields to a Wire in the order of the bytes, so reordering calls changes the format.
 * The action comes first wherever it decides how much follows, and a count comes before the
 * entries it measures. The registration at the end ties message types to protocol numbers, and
 * answers go on as events.
 */
#include "net/messages/GuildServiceMessages.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/events/UiEvent.h"
#include "config/events/UnityActionEvent.h"
#include "net/MessageTable.h"

#include <algorithm>

namespace net {

using config::ItemVo;
using config::UnityActionEvent;

// A request for the stock ends after the action byte. Giving and adding carry items, and only
// giving carries members too.
void UnityDepotSendVo::layout(Wire& w) {
    w.u8(action);
    if (action != UNITY_DEPOT_GIVE && action != UNITY_DEPOT_ADDTOSTOCK) return;
    // What is handed out takes four places at least.
    while (action == UNITY_DEPOT_GIVE && items.size() < 4) {
        // The blanks are added to the message's own list before its count is taken, so they are
        // counted and stay there afterwards. With one kind of item chosen, three blanks follow;
        // with five, none. Adding to the stock is not padded.
        items.push_back(platform::make<ItemVo>());
        items.back()->type = 0;
    }
    w.skip(1);
    w.list<int16_t>(items, [&](ItemVo& item) { w.u32s(item.type, item.amount); });
    // This count takes 32 bits, while that of the items above takes 16.
    if (action == UNITY_DEPOT_GIVE) w.list<uint32_t>(userIds, [&](int32_t& id) { w.u32(id); });
}

void UnityDepotReceiveVo::layout(Wire& w) {
    w.u8(action);
    w.u8(result);
    // The codes here are those of the answer: 2 means added to the stock, whereas in the request 2
    // means give and 3 means add. Any other action ends after the result.
    if (action != UNITY_DEPOT_STOCK && action != UNITY_DEPOT_ADDTOSTOCK) return;
    w.list<uint16_t>(items, [&](ItemVo& item) {
        w.u32s(item.type, item.amount);
        // The binding is not part of the record, so each item from the depot is marked as bound
        // here.
        item.isBind = 1;
    });
}

void UnityDepotMemberSendVo::layout(Wire& w) {
    w.u8(action);
    w.skip(1);
    w.i16(pageNum);
    w.skip(4);
    w.u32(count);
}

void UnityDepotMemberReceVo::layout(Wire& w) {
    w.u8(action);
    w.u8(result);
    w.u16(pageNum);
    w.u32(totalCount);
    // The count is taken apart from the entries so that curCount keeps it; totalCount covers all
    // pages.
    curCount = static_cast<int32_t>(w.count<uint32_t>(members));
    w.entries(members, static_cast<uint32_t>(curCount), [&](config::UnityDepotMemberVo& member) {
        w.u32s(member.id, member.job, member.proffer, member.atk);
        w.text(member.name, 16);
    });
}

void UnityStoreSendVo::layout(Wire& w) {
    // Wire takes its fields by reference, so even this fixed number needs a variable. It goes out
    // twice, before and after the parameters.
    int16_t one = 1;
    w.u8(action);
    if (action == UNITY_STORE_ITEMLIST) return;
    w.skip(1);
    w.i16(one);
    w.u32s(param1, param2, param3, itemType);
    w.skip(4);
    w.i16(one);
}

void UnityStoreReceVo::layout(Wire& w) {
    w.u8(action);
    w.u8(result);
    // The parameters stand between the count and the entries, so the two steps are separate and
    // the count must be kept until then.
    const auto count = w.count<uint16_t>(items);
    w.u32s(param1, param2, param3);
    w.entries(items, count, [&](config::UnityStoreItemVo& item) {
        w.u32s(item.id, item.price);
        w.u16(item.count);
        w.u16(item.limitLevel);
        w.u32(item.good);
    });
}

void UnityMeritSendVo::layout(Wire& w) {
    w.u8(action);
    w.u8(result);
    w.i16(sNum);
    w.u32(param1);
    // The skill's fields also go out when sNum is 0, with whatever they hold, which is zeros
    // unless set. Only an sNum of 2 or more leaves them out.
    if (sNum <= 1) w.u32s(type, level, unNeedProff, unNeedGood);
}

void UnityMeritReceiveVo::layout(Wire& w) {
    w.u8(action);
    w.u8(result);
    // As in the shop's answer, another field separates the count from the entries.
    const auto count = w.count<uint16_t>(unityMeritVos);
    w.u32(param1);
    w.entries(unityMeritVos, count, [&](UnityMeritVo& merit) {
        w.u32s(merit.type, merit.level, merit.unNeedProff, merit.unNeedGood);
    });
}

// startTime is not on the wire, so reading leaves it as it was.
void UnityHelpVo::layout(Wire& w) {
    w.u32s(idUser, nLev, nLookface, carId, type, nParam1, nParam2);
    w.list<uint8_t>(strArray, [&](std::string& text) { w.counted(text); });
}

// Looks the row up by mapId on each call, so mapId must be filled first.
config::UnityLandStaticVo* UnityLandVo::getStaticVo() const {
    return config::Pools::staticData().unityLandCfg.find(mapId);
}

std::string UnityLandVo::getMapName() const {
    const auto* map = config::Pools::staticData().mapConfig.find(mapId);
    // A map without a row gives an empty name, so callers need no null check here, unlike with
    // getStaticVo.
    return map ? map->name : "";
}

void UnityLandReceVo::layout(Wire& w) {
    w.list<int32_t>(lands, [&](UnityLandVo& land) {
        w.i32s(land.mapId, land.unityId);
        w.text(land.unityName, 16);
        w.i32s(land.unityLevel, land.landLife);
    });
}

void UnityActivityInfoSendVo::layout(Wire& w) {
    w.i16(action);
    w.i16(result);
    w.i32(activityType);
    w.skip(4);
}

void UnityActivityInfoReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.u32s(activityType, endSecond);
    // Answers to the other actions end with the time and bring no amounts.
    if (action != REQUEST_ACTIVITY_INFO) return;
    // There is no count on the wire: nine entries are expected, each of two 16-bit numbers.
    w.entries(amounts, 9, [&](config::UnityActivityAmountVo& amount) {
        w.u16(amount.useAmount);
        w.u16(amount.maxAmount);
    });
}

// Where a request and its answer share a protocol number, each direction has its own registration.
// The depot's stock uses two numbers, and help and lands have answers only.
void guildServiceMessages(Tables& t) {
    t.game.request<UnityDepotSendVo>(Protocol::MSG_UNITY_DEPOT_REQUEST);
    t.game.answer<UnityDepotReceiveVo>(Protocol::MSG_UNITY_DEPOT_RECE, UnityActionEvent::MSG_DEPOT);
    t.game.request<UnityDepotMemberSendVo>(Protocol::MSG_UNITY_DEPOT_MEMBER);
    t.game.answer<UnityDepotMemberReceVo>(Protocol::MSG_UNITY_DEPOT_MEMBER,
                                          UnityActionEvent::MSG_DEPOT_MEMBER);
    t.game.request<UnityStoreSendVo>(Protocol::MSG_UNITY_STORE);
    t.game.answer<UnityStoreReceVo>(Protocol::MSG_UNITY_STORE, UnityActionEvent::MSG_STORE_DATA);
    t.game.request<UnityMeritSendVo>(Protocol::MSG_UINTY_MERIT);
    t.game.answer<UnityMeritReceiveVo>(Protocol::MSG_UINTY_MERIT, UnityActionEvent::UNITY_MERIT_COMMAND);
    t.game.answer<UnityHelpVo>(Protocol::MSG_UNITY_HELP, UnityActionEvent::UNITY_HELP_COMMAND);
    t.game.answer<UnityLandReceVo>(Protocol::MSG_UNITY_LAND, config::UiEvent::MSG_UNITY_LAND);
    t.game.request<UnityActivityInfoSendVo>(Protocol::MSG_UNITY_ACTIVITY_INFO);
    t.game.answer<UnityActivityInfoReceVo>(
        Protocol::MSG_UNITY_ACTIVITY_INFO, [](UnityActivityInfoReceVo& vo) {
            // Entries with a maximum of 0 are not counted: nine entries of which three have a
            // maximum above 0 give 3. The number is stored before the event is raised, so that
            // listeners already find the new one.
            UnityActivityCount::type =
                static_cast<int32_t>(std::count_if(vo.amounts.begin(), vo.amounts.end(),
                                                   [](const auto& amount) { return amount->maxAmount > 0; }));
            raise(UnityActionEvent::MSG_UNITY_ACTIVITY_INFO, Ref<UnityActivityInfoReceVo>(&vo));
        });
}

} // namespace net
