/*
 * Checks the messages of story dungeons, sweeps, the arena, treasure hunts, rooms and world
 * bosses. Requests are compared with bytes, and answers are decoded and followed to the events
 * they raise. The action in a message's head decides whether it is told at all, and for stories
 * and sweeps also which events are raised, so several tests count events as well as fields.
 * Numbers equal to a byte offset come from @N filler. Room messages differ from the others in that
 * they keep static state, which later answers either leave alone or clear.
 */
#include "MessageTest.h"
#include "config/events/ChallengeEventLists.h"
#include "config/events/MultipPlayerEvent.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "net/Hint.h"
#include "net/messages/DungeonMessages.h"
#include "net/messages/RodeoMessages.h"
#include "net/messages/RoomMessages.h"

namespace net {
namespace {

using config::ChallengeEventLists;
using config::PlayerActionEvents;
using config::UiEvent;
using testing::ElementsAre;

TEST_F(MessageTest, ChallengeRequests) {
    // All six fields take 16 bits, and the fifth stays 0 between the second and third arguments.
    sends(StoryScoreSendVo(7, 2, 5), "0200 0000 0700 0200 0000 0500");
    // Action and result are single bytes, followed by a 16-bit count. An entry takes 12 bytes: id
    // and time with two bytes each, then the two pass numbers with four.
    sends(SimpleFbSendVo(1), "01 00 0000");
    sends(with<SimpleFbSendVo>([](auto& vo) {
              vo.action = 3;
              vo.params.push_back(platform::make<config::SimpleFbVo>());
              vo.params[0]->id = 1;
              vo.params[0]->passNum = 4;
          }),
          "03 00 0100 0100 0000 04000000 00000000");
    // A log request made without arguments asks with the defaults 3 and 10.
    sends(RodeoLogSendVo(), "0100 0000 03000000 0A000000 00*8");
    // Without params this request ends after its count, 8 bytes in all.
    sends(PuzzleSendVo(PuzzleActionType::REQUEST_DICE), "0300 00*6");
    // Without params, four zero places are still written: 2 bytes of action, 2 of padding, 4 of
    // count and 16 of params make 24. The message is then as long as one with four params.
    sends(MultiplayerSendVo(MultiplayerActionType::QUIT_ROOM), "0300 00*22");
    sends(MultiplayerSendVo(MultiplayerActionType::GET_ROOM_LIST, {2, 3, 1, 8}),
          "0900 0000 04000000 02000000 03000000 01000000 08000000");
    // Page and count are 16-bit values at bytes 8 and 10, and the entry's id and time follow.
    sends(with<BossTimeSendVo>([](auto& vo) {
              vo.page = 2;
              vo.vec.push_back(platform::make<config::BossTimeVo>());
              vo.vec[0]->id = 7;
          }),
          "0100 00*6 0200 0100 07000000 00*4");
}

TEST_F(MessageTest, DungeonAnswers) {
    // The word at byte 4 is passed over, so the first param lies at 8. A story takes 32 bytes from
    // byte 24 on, with its state at 44.
    brings<StoryFbReceiveVo>(Protocol::MSG_STORYFB, "0100 0100 @56",
                             ChallengeEventLists::CHALLENGE_STORY_COMMAND_INFO, [](auto& vo) {
                                 const StoryFbVo& story = *vo.storyFbs.at(0);
                                 const uint32_t fields[] = {vo.param1,    vo.param2,   vo.param3,
                                                            vo.param4,    story.id,    story.state,
                                                            story.param1, story.param2};
                                 EXPECT_THAT(fields, ElementsAre(8, 12, 16, 20, 24, 44, 48, 52));
                             });
    // The reward's number is a 16-bit value at byte 32. The random amounts at 36 and 40 are
    // signed, so FFFFFFFF reads as -1.
    brings<SweepReceiveVo>(Protocol::MSG_STORY_SWEEP, "0100 0100 0000 0000 @32 0500 0600 FFFFFFFF 07000000",
                           ChallengeEventLists::CHALLENGE_SWEEP_COMMAND_INFO, [](auto& vo) {
                               const SweepVo& run = *vo.sweepVos.at(0);
                               const uint32_t fields[] = {vo.param3, run.money, run.exp, run.type1, run.num1};
                               EXPECT_THAT(fields, ElementsAre(16, 20, 24, 28, 5));
                               EXPECT_EQ(run.randomMoney, -1);
                               EXPECT_EQ(run.randomExp, 7);
                           });
    // The head consists of 16-bit values, of which the last, 9, is not checked. Money and
    // experience follow at bytes 12 and 16, and the first card starts at 24.
    brings<StoryScoreReceiveVo>(
        Protocol::STORY_PASS_AWARD, "0100 0100 0700 0200 0300 0900 @28 0500 0100 0400 0300",
        ChallengeEventLists::MSG_STORY_SCORE_DATA, [](auto& vo) {
            const StoryScoreCardVo& card = *vo.awardVec.at(0);
            const int32_t fields[] = {vo.type,       vo.mode,    vo.star,     vo.money,   vo.exp,
                                      card.itemType, card.count, card.isBind, card.index, card.awardType};
            EXPECT_THAT(fields, ElementsAre(7, 2, 3, 12, 16, 24, 5, 1, 4, 3));
        });
    // Action 4 is told although nothing follows it, so the reader must not expect the fields of
    // action 1.
    brings<StoryScoreReceiveVo>(Protocol::STORY_PASS_AWARD, "0400", ChallengeEventLists::MSG_STORY_SCORE_DATA,
                                [](auto& vo) { EXPECT_EQ(vo.action, 4); });
    // Action 2 raises nothing; the one event counted here belongs to the answer before it.
    arrive(Protocol::STORY_PASS_AWARD, "0200");
    EXPECT_EQ(raised.size(), 1u);
    // Time is a signed 16-bit value, so FFFF is -1. Asking for an entry beyond the list gives a
    // null pointer.
    brings<SimpleFbReceVo>(Protocol::SIMPLE_FB, "02 01 0100 0700 FFFF 08000000 09000000",
                           UiEvent::SIMPLE_FB_MSG, [](auto& vo) {
                               const config::SimpleFbVo& dungeon = *vo.infos[0];
                               const int32_t fields[] = {vo.result, dungeon.id, dungeon.time, dungeon.passNum,
                                                         dungeon.nowPassNum};
                               EXPECT_THAT(fields, ElementsAre(1, 7, -1, 8, 9));
                               EXPECT_FALSE(vo.infos[1]);
                           });
}

// Action 1 brings data, 2 has them shown, 3 does both.
TEST_F(MessageTest, StoriesAndSweepsAreShownOnceTheyAreKnown) {
    using Names = ChallengeEventLists;
    listen({Names::CHALLENGE_STORY_COMMAND_INFO, Names::CHALLENGE_STORY_COMMAND_REFRESH,
            Names::CHALLENGE_SWEEP_COMMAND_INFO, Names::CHALLENGE_SWEEP_COMMAND_REFRESH});
    // Clears the earlier events first, so the names returned belong to this one message and stand
    // in the order in which they were raised.
    const auto events = [&](uint16_t id, std::string_view payload) {
        raised.clear();
        arrive(id, payload);
        std::vector<std::string> names;
        for (const Raised& one : raised) names.push_back(one.event);
        return names;
    };
    EXPECT_THAT(events(Protocol::MSG_STORYFB, "0200 0100 @56"),
                ElementsAre(Names::CHALLENGE_STORY_COMMAND_REFRESH.name));
    EXPECT_THAT(
        events(Protocol::MSG_STORYFB, "0300 0000 @24"),
        ElementsAre(Names::CHALLENGE_STORY_COMMAND_INFO.name, Names::CHALLENGE_STORY_COMMAND_REFRESH.name));
    // An action outside 1 to 3 raises neither event.
    EXPECT_THAT(events(Protocol::MSG_STORYFB, "0400 0000 @24"), ElementsAre());
    EXPECT_THAT(events(Protocol::MSG_STORY_SWEEP, "0200 0000 @20"),
                ElementsAre(Names::CHALLENGE_SWEEP_COMMAND_REFRESH.name));
    // The refresh of a sweep carries a number that depends on the action: 1 after action 2, and 2
    // after action 3, where the data came with the same message.
    EXPECT_EQ(raised[0].values.at(0).integer(), 1);
    EXPECT_THAT(
        events(Protocol::MSG_STORY_SWEEP, "0300 0000 @20"),
        ElementsAre(Names::CHALLENGE_SWEEP_COMMAND_INFO.name, Names::CHALLENGE_SWEEP_COMMAND_REFRESH.name));
    EXPECT_EQ(raised[1].values.at(0).integer(), 2);
}

TEST_F(MessageTest, ArenaAndTreasureHuntAnswers) {
    // A player takes 52 bytes: a 32-bit id, four 16-bit values, the streak, the look and a 32-byte
    // name. Two equal players in a row show that the reader stops exactly at the end of the first.
    const std::string player = " 0A000000 0100 1E00 0200 0300 04000000 05000000 'Ann' 00*29";
    brings<RodeoReceiveVo>(Protocol::MSG_RODEO, "0200 0200 @28" + player + player,
                           ChallengeEventLists::CHALLENGE_RODEO_COMMAND_INFO, [](auto& vo) {
                               const RodeoVo& entry = *vo.rodeos.at(1);
                               const uint32_t fields[] = {vo.param4,    entry.id,      entry.maxRank,
                                                          entry.level,  entry.sex,     entry.rank,
                                                          entry.streak, entry.lookface};
                               EXPECT_THAT(fields, ElementsAre(24, 10, 1, 30, 2, 3, 4, 5));
                               EXPECT_EQ(entry.szName, "Ann");
                           });
    // The same layout under action 1 raises nothing, so the count stays at 1.
    arrive(Protocol::MSG_RODEO, "0100 0100 @28" + player);
    EXPECT_EQ(raised.size(), 1u);

    // A fight takes 92 bytes, with 4 unread bytes before the names and 8 behind them. If these
    // were not passed over, the second fight would be read from the wrong place.
    const std::string fight = " 07000000 08000000 0200 0300 01000000 00*4 'Ann' 00*29 'Bo' 00*30 00*8";
    brings<RodeoLogRecVo>(Protocol::MSG_RODEO_LOG, "0300 0200 @20" + fight + fight,
                          ChallengeEventLists::CHALLENGE_RODEO_COMMAND_LOG, [](auto& vo) {
                              // The bytes hold no separate id. The second fight's id of 1 matches
                              // its place in the list, counted from 0.
                              const RodeoLogVo& entry = *vo.rodeoLogs.at(1);
                              const uint32_t fields[] = {entry.id,       entry.idUser,   entry.idTarget,
                                                         entry.sNewRank, entry.sOldRank, entry.nResult};
                              EXPECT_THAT(fields, ElementsAre(1, 7, 8, 2, 3, 1));
                              EXPECT_EQ(entry.szName + entry.szTargetName, "AnnBo");
                          });
    // Action 4 raises nothing, even with a complete fight in the message.
    arrive(Protocol::MSG_RODEO_LOG, "0400 0100 @20" + fight);
    EXPECT_EQ(raised.size(), 1u);

    brings<PuzzleReceiveVo>(Protocol::PUZZLE_ACTION, "0400 0000 02000000 05000000 06000000",
                            PlayerActionEvents::PUZZLE_ACTION,
                            [](auto& vo) { EXPECT_THAT(vo.params, ElementsAre(5, 6)); });
    // The text fills 192 bytes. The position is signed, so FFFFFFFF reads as -1.
    brings<PuzzleLogReceiveVo>(Protocol::PUZZLE_LOG, "0200 0100 07000000 FFFFFFFF 09000000 'won' 00*189",
                               PlayerActionEvents::PUZZLE_LOG, [](auto& vo) {
                                   const config::PuzzleLogVo& entry = *vo.logVec.at(0);
                                   EXPECT_EQ(entry.id, 7);
                                   EXPECT_EQ(entry.posid, -1);
                                   EXPECT_EQ(entry.time, 9u);
                                   EXPECT_EQ(entry.info, "won");
                               });
}

TEST_F(MessageTest, RoomAndBossAnswers) {
    // This message has no 16-bit action in front. The room count stands at byte 28, the first room
    // at 32, and the leader's name takes 16 bytes instead of 32.
    brings<MultipPlayerRoomListReceiveVo>(
        Protocol::MSG_MULTIP_PLAYEER_ROOM_LIST, "@28 01000000 @44 'Ann' 00*13",
        config::MultipPlayerEvent::ROOM_LIST_RECEIVE, [](auto& vo) {
            const MultipPlayerRoomListInfoVo& room = *vo.list.at(0);
            const uint32_t fields[] = {vo.mapMode,  vo.enterMax,     vo.pageNum,   vo.totlePage,
                                       room.roomId, room.currentNum, room.totalNum};
            EXPECT_THAT(fields, ElementsAre(4, 12, 20, 24, 32, 36, 40));
            EXPECT_EQ(room.loaderName, "Ann");
        });
    // Status and sex are single bytes, and sex is signed, so FF reads as -1.
    brings<BossDetailReceiveVo>(Protocol::BOSS_DETAIL, "0100 05 FF 07000000 'Ann' 00*29 'Bo' 00*30",
                                PlayerActionEvents::WORLD_BOSS_DETAIL, [](auto& vo) {
                                    const int32_t fields[] = {vo.action, vo.status, vo.sex, vo.id};
                                    EXPECT_THAT(fields, ElementsAre(1, 5, -1, 7));
                                    EXPECT_EQ(vo.name + vo.firstKillName, "AnnBo");
                                });
    // Page and count share the word at byte 8, and the first boss follows at 12 with id and time,
    // as in the request.
    brings<BossTimeReceiveVo>(Protocol::BOSS_UPDATE_TIME, "0100 0000 03000000 0200 0100 @20",
                              PlayerActionEvents::WORLD_BOSS_UPDATE_TIME, [](auto& vo) {
                                  EXPECT_EQ(vo.aliveBossNum, 3);
                                  EXPECT_EQ(vo.page, 2);
                                  EXPECT_EQ(vo.vec.at(0)->id, 12);
                                  EXPECT_EQ(vo.vec[0]->time, 16u);
                              });
}

TEST_F(MessageTest, TheHerosRoom) {
    std::vector<std::string> hints;
    // The hook collects hints in a local list, so it has to be removed before the test ends.
    showHint = {nullptr, [&](std::string_view hint) { hints.emplace_back(hint); }};
    // Puts the hero into room 9 with two players of 64 bytes each. The first has id -1 and the
    // leader's name; the second consists of zeros.
    const auto enter = [&] {
        arrive(Protocol::MSG_MULTIP_PLAYER_ROOM_INFO, "09000000 00*8 03000000 'Ann' 00*13 02000000 FFFFFFFF "
                                                      "01000000 @52 'Ann' 00*13 'Town' 00*28 00*64");
    };
    listen({UiEvent::MULTIP_PLAYER_ROOM_INFO_SHOW, UiEvent::MULTIP_PLAYER_REMOVE_PLAYER});
    enter();
    EXPECT_EQ(raised.size(), 1u);
    EXPECT_EQ(MultiplayerRoom::roomInfoId, 9u);
    EXPECT_EQ(MultiplayerRoom::roomMaxPlayerNum, 3u);
    EXPECT_EQ(MultiplayerRoom::roomLeaderName, "Ann");
    // Ids are kept signed and in the order of the message. A player made of zeros still counts and
    // is not taken for an empty place.
    EXPECT_THAT(*MultiplayerRoom::roomInfoPlayerIds, ElementsAre(-1, 0));
    // Players are found by their place in the message and not by their id, which is -1 for the
    // leader.
    const MultipPlayerRoomInfoVo& leader = *MultiplayerRoom::roomInfoPlayerData.at(0);
    const uint32_t fields[] = {leader.isReady, leader.level, leader.lookFace};
    EXPECT_THAT(fields, ElementsAre(1, 44, 48));
    EXPECT_EQ(leader.userName + leader.mapName, "AnnTown");

    // A refusal, a code that nobody knows, a new room and a player who is ready: all stay.
    for (const auto* answer : {"0400 0700", "0300 0C00", "0100 0000 00*8", "0500 0000"})
        arrive(Protocol::MSG_MULTIP_PLAYER, answer);
    // The four answers give one hint between them. The room's id and the number of events show
    // that none of them removed the hero.
    EXPECT_THAT(hints, ElementsAre("房间内玩家已满"));
    EXPECT_EQ(MultiplayerRoom::roomInfoId, 9u);
    EXPECT_EQ(raised.size(), 1u);
    // Who is removed, leaves or goes into the dungeon is no longer in the room.
    for (const auto* answer : {"0400 0000", "0300 0000", "0700 0000"}) {
        // The room has to be filled again each time, since the answer before has cleared it.
        enter();
        arrive(Protocol::MSG_MULTIP_PLAYER, answer);
        EXPECT_EQ(MultiplayerRoom::roomInfoId, 0u) << answer;
    }
    // One event came from the first entry, three from the entries in the loop and just one from a
    // removal. It follows the loop's first entry, so the answer 0400 0000 raised it; the other two
    // clear the room without an event.
    EXPECT_EQ(raised.size(), 5u);
    EXPECT_EQ(raised[2].event, UiEvent::MULTIP_PLAYER_REMOVE_PLAYER.name);
    showHint = nullptr;
}

} // namespace
} // namespace net
