/*
 * Defines how rankings, details about one place and ranking activities travel, and ties them to
 * requests and events. Most layouts belong to one direction; the extended query has a payload that
 * its request and answer share. Calls on the Wire must keep their order, as it is the order of the
 * fields in the message.
 */
#include "net/messages/RankMessages.h"

#include "config/events/ActivityEventList.h"
#include "config/events/RankEvent.h"
#include "net/MessageTable.h"

namespace net {

using config::ActivityEventList;
using config::RankEvent;

void RankSendVo::layout(Wire& w) {
    w.i16(action);
    w.i16(page);
    // These two bytes stand where the answer has its count of entries; without them param1 would
    // be written too early.
    w.skip(2); // entries could follow
    w.i16(param1);
    w.u32(param2);
}

void RankReceiveVo::layout(Wire& w) {
    w.u16(action);
    w.u16(page);
    // The type and two figures stand between the count and the entries, so the count is kept until
    // w.entries needs it.
    const auto count = w.count<uint16_t>(rankArr);
    w.u16(type);
    w.u32s(param1, param2);
    w.entries(rankArr, count, [&](config::RankVo& entry) {
        w.u32s(entry.level, entry.prop1, entry.prop2, entry.id);
        w.text(entry.playerName, 16);
        w.text(entry.propName, 16);
        w.u32s(entry.exData1, entry.exData2);
    });
}

// Called by the layout of both the request and the answer, so a change here alters both directions
// at once.
void RankExtend::payload(Wire& w) {
    w.i16(action);
    w.i16(result);
    w.u32s(type, rank);
    w.list<uint32_t>(params, [&](uint32_t& param) { w.u32(param); });
}

void RankActivitySendVo::layout(Wire& w) {
    w.i16(action);
    w.i16(result);
}

void RankActivityReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.list<int32_t>(cell, [&](RankActivityReveCellVo& activity) {
        w.u32s(activity.activityType, activity.startTime, activity.endTime);
    });
}

void RankActivityDetailSendVo::layout(Wire& w) {
    w.i16(action);
    w.i16(result);
    w.i32(activityType);
}

void RankActivityDetailReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.u32s(activityType, beginTimeSecond, endTimeSecond);
    // No count precedes the names, unlike the list of activities above: the message has ten
    // places.
    w.entries(cell, 10, [&](std::string& name) { w.text(name, 32); });
}

void rankMessages(Tables& t) {
    t.game.request<RankSendVo>(Protocol::MSG_TOPLIST);
    t.game.answer<RankReceiveVo>(Protocol::MSG_TOPLIST, [](RankReceiveVo& vo) {
        // The marker in propName is replaced before the event is raised, so listeners find text
        // that can be shown.
        for (const auto& entry : vo.rankArr)
            if (entry->propName == "<NotSyn!>") entry->propName = "未加入帮派";
        // The whole message is passed on, since page, type and the two figures are needed to make
        // sense of the entries.
        raise(RankEvent::GET_RANK_INFO, Ref<RankReceiveVo>(&vo));
    });
    t.game.request<RankExtendSendVo>(Protocol::MSG_RANKEXTEND);
    t.game.answer<RankExtendReceiveVo>(Protocol::MSG_RANKEXTEND, RankEvent::GET_RANK_EXTEND);
    t.game.request<RankActivitySendVo>(Protocol::MSG_QUERY_RANK_ACTIVITY);
    t.game.answer<RankActivityReceVo>(Protocol::MSG_QUERY_RANK_ACTIVITY,
                                      ActivityEventList::MSG_RANK_ACTIVITY);
    t.game.request<RankActivityDetailSendVo>(Protocol::MSG_QUERY_RANK_ACTIVITY_DETAIL);
    t.game.answer<RankActivityDetailReceVo>(Protocol::MSG_QUERY_RANK_ACTIVITY_DETAIL,
                                            ActivityEventList::MSG_RANK_ACTIVITY_DETAIL);
}

} // namespace net
