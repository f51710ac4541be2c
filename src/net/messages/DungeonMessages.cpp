/*
 * Fixes the wire format of the dungeon messages and turns the answers into events. Stories, sweeps
 * and award cards go through handlers that choose the event by the action, and an update both
 * delivers its records and asks for a refresh, in that order. The simple dungeon has one format
 * for request and answer and passes all its actions on under a single event.
 */
#include "net/messages/DungeonMessages.h"

#include "config/events/ChallengeEventLists.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"

namespace net {

using config::ChallengeEventLists;

namespace {

// Serves both directions, so a change alters the request and the answer together. The list is
// always part of the format, even for a request that has no records to send.
void simpleFb(Wire& w, int32_t& action, int32_t& result, std::vector<Ref<config::SimpleFbVo>>& records) {
    w.i8(action);
    w.i8(result);
    w.list<int16_t>(records, [&](config::SimpleFbVo& record) {
        w.i16(record.id);
        w.i16(record.time);
        w.i32s(record.passNum, record.nowPassNum);
    });
}

} // namespace

void StoryFbReceiveVo::layout(Wire& w) {
    w.u16(action);
    // The count comes right after the action, but the stories only after the five numbers of the
    // header.
    const auto count = w.count<uint16_t>(storyFbs);
    w.u32s(id, param1, param2, param3, param4);
    w.entries(storyFbs, count, [&](StoryFbVo& story) {
        w.u32s(story.id, story.normalCount, story.normalDate, story.hardCount, story.hardDate, story.state,
               story.param1, story.param2);
    });
}

void SweepReceiveVo::layout(Wire& w) {
    w.u16(action);
    const auto count = w.count<uint16_t>(sweepVos);
    w.u16(id);
    w.u16(mode);
    w.u32s(param1, param2, param3);
    w.entries(sweepVos, count, [&](SweepVo& run) {
        w.u32s(run.money, run.exp, run.type1);
        w.u16(run.num1);
        w.u16(run.kidnap1);
        w.u32s(run.randomMoney, run.randomExp);
    });
}

void StoryScoreSendVo::layout(Wire& w) {
    w.u16(action);
    // The two gaps stand where the answer has its count and its star, which keeps fbType and
    // fbMode at the same offsets in both.
    w.skip(2);
    w.u16(fbType);
    w.u16(fbMode);
    w.skip(2);
    w.u16(index);
}

void StoryScoreReceiveVo::layout(Wire& w) {
    w.u16(action);
    // Other actions end here, and the members below keep their defaults: 0 and an empty list. A
    // listener has to look at the action before it uses them.
    if (action != STORY_SCORE_AWARD) return;
    const auto count = w.count<uint16_t>(awardVec);
    w.u16(type);
    w.u16(mode);
    w.u16(star);
    w.skip(2);
    w.u32s(money, exp);
    w.skip(4);
    w.entries(awardVec, count, [&](StoryScoreCardVo& card) {
        w.u32(card.itemType);
        w.u16(card.count);
        w.u16(card.isBind);
        w.u16(card.index);
        w.u16(card.awardType);
    });
}

void SimpleFbSendVo::layout(Wire& w) {
    simpleFb(w, action, result, params);
}

void SimpleFbReceVo::layout(Wire& w) {
    simpleFb(w, action, result, infos);
}

void dungeonMessages(Tables& t) {
    // Action 1 raises the data event, 2 the refresh, and 3 both. The data event goes first so that
    // the refresh finds the new records delivered.
    t.game.answer<StoryFbReceiveVo>(Protocol::MSG_STORYFB, [](StoryFbReceiveVo& vo) {
        if (vo.action == StoryFbReceiveVo::MSG_STORYFB_INFO ||
            vo.action == StoryFbReceiveVo::MSG_STORYFB_UPDATE)
            raise(ChallengeEventLists::CHALLENGE_STORY_COMMAND_INFO, Ref<StoryFbReceiveVo>(&vo));
        if (vo.action == StoryFbReceiveVo::MSG_STORYFB_REFRESH ||
            vo.action == StoryFbReceiveVo::MSG_STORYFB_UPDATE)
            raise(ChallengeEventLists::CHALLENGE_STORY_COMMAND_REFRESH);
    });
    t.game.answer<SweepReceiveVo>(Protocol::MSG_STORY_SWEEP, [](SweepReceiveVo& vo) {
        if (vo.action == SweepReceiveVo::MSG_SWEEP_INFO || vo.action == SweepReceiveVo::MSG_SWEEP_UPDATE)
            raise(ChallengeEventLists::CHALLENGE_SWEEP_COMMAND_INFO, Ref<SweepReceiveVo>(&vo));
        // The refresh says what caused it: 1 when the runs are complete, 2 when an update has
        // brought a further one.
        if (vo.action == SweepReceiveVo::MSG_SWEEP_REFRESH || vo.action == SweepReceiveVo::MSG_SWEEP_UPDATE)
            raise(ChallengeEventLists::CHALLENGE_SWEEP_COMMAND_REFRESH,
                  vo.action == SweepReceiveVo::MSG_SWEEP_REFRESH ? 1 : 2);
    });
    t.game.request<StoryScoreSendVo>(Protocol::STORY_PASS_AWARD);
    t.game.answer<StoryScoreReceiveVo>(Protocol::STORY_PASS_AWARD, [](StoryScoreReceiveVo& vo) {
        if (vo.action == StoryScoreReceiveVo::STORY_SCORE_AWARD ||
            vo.action == StoryScoreReceiveVo::STORY_SCORE_AWARD_SUCCESS ||
            vo.action == StoryScoreReceiveVo::STORY_SCORE_AWARD_FAIL)
            raise(ChallengeEventLists::MSG_STORY_SCORE_DATA, Ref<StoryScoreReceiveVo>(&vo));
    });
    t.game.request<SimpleFbSendVo>(Protocol::SIMPLE_FB);
    // No choice by action here: the listener has to tell the list, a cleared wave and the monster
    // counts apart.
    t.game.answer<SimpleFbReceVo>(Protocol::SIMPLE_FB, config::UiEvent::SIMPLE_FB_MSG);
}

} // namespace net
