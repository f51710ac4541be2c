/*
 * Checks the messages of guild leagues, city wars, tournaments and rankings, requests as well as
 * answers. Many answers share a pattern: a head with a count, then records of fixed size whose
 * names are padded with zeros to 16 or 32 bytes. Filler words hold their own offset, so most
 * expected numbers say where a field lies. After brings its one event stays in raised and the
 * listening goes on, so a following arrive adds entry 1. Certain marks in place of a name are
 * turned into the words that players see.
 */
#include "net/messages/ContestMessages.h"

#include "MessageTest.h"
#include "config/events/ActivityEventList.h"
#include "config/events/RankEvent.h"
#include "config/events/UiEvent.h"
#include "config/events/UnityEventLists.h"
#include "config/events/WarEventLists.h"
#include "config/events/WarfareEventList.h"
#include "net/messages/RankMessages.h"

namespace net {
namespace {

using config::RankEvent;
using config::UiEvent;
using config::UnityEventLists;
using config::WarfareEventList;
using testing::ElementsAre;

TEST_F(MessageTest, ContestRequests) {
    // Nothing is set here, so the leading 01 is the action that the object starts with.
    sends(LeagueSignInfoSendVo(), "01 00*15");
    sends(LeagueProcessSendVo(LeagueProcessSendVo::ACTION_REQ_SCHEDULE), "0300 00*18");
    sends(WarfareInfoSendVo(WarfareInfoSendVo::REQ_ACTIVITEINFO), "0200 00*48");
    // One class asks for the pairings and for the ranking.
    const auto page = [](uint32_t protocol) {
        // The object carries its protocol, and that alone decides which layout it writes.
        WarfareGroupSendVo vo(protocol);
        vo.action = WarfareGroupSendVo::REQUEST_LIST;
        vo.page = 3;
        vo.pageCount = 8;
        return vo;
    };
    // The page lies at offset 52 in this layout and at 12 in the next, though both come from the
    // same fields.
    sends(page(Protocol::MSG_WARFARE_GROUP), "0100 00*50 0300 0800");
    sends(page(Protocol::MSG_WARFARE_RANK), "0100 00*10 0300 0800");
    sent.clear();
    // Protocol 0 belongs to neither layout, and the request is dropped without a frame.
    WarfareGroupSendVo nowhere = page(0);
    SendActionManager::getInstance().sendMsgVo(nowhere);
    EXPECT_TRUE(sent.empty());
    // The type of board and the 10 are full words behind the action, and the unset parameters
    // still go out as 12 zeros.
    sends(with<WarRankSendVo>([](auto& vo) {
              vo.action = 1;
              vo.param1 = WarRankReceiveVo::RANKTYPE_ALL;
              vo.param2 = 10;
          }),
          "0100 0000 03000000 0A000000 00*12");
}

TEST_F(MessageTest, LeagueAnswers) {
    // Two names of 32 bytes each: 3 letters with 29 zeros and 4 with 28.
    const auto names = " 'Red' 00*29 'Blue' 00*28";
    brings<LeagueSignInfoReceVo>(
        Protocol::MSG_UNITY_LEAGUE_SIGNINFO, std::string("03 01 C8 02 @28 0500 0600 @36") + names,
        UnityEventLists::MSG_UNITY_LEAGUE_SIGNINFO_COMMAND, [](auto& vo) {
            const LeagueSignInfoVo& guild = *vo.vos.at(0);
            const uint32_t fields[] = {vo.cAction,  vo.cNum,     vo.cMaxSynCount, vo.cRegSynCount,
                                       vo.nEndTime, guild.idSyn, guild.nRank,     guild.sMemberCount,
                                       guild.sGroup};
            // The counts are signed bytes: C8 is -56, which reads as 4294967240 once it is widened
            // to an unsigned word. Members and group are half words at 28 and 30.
            EXPECT_THAT(fields, ElementsAre(3, 1, 4294967240, 2, 8, 16, 24, 5, 6));
            EXPECT_EQ(guild.szSynName + guild.szLeaderName, "RedBlue");
        });
    // The id once meant an error of the server; now it always brings matches.
    brings<LeagueProcessReceVo>(
        Protocol::MSG_SERVER_ERROR, std::string("0200 01 07 @28 04 02 0300 @40") + names,
        UnityEventLists::MSG_UNITY_LEAGUE_PROCESS_COMMAND, [](auto& vo) {
            // at throws when the count was not read as 1, where plain indexing would go past the
            // end.
            const LeagueProcessVo& match = *vo.vos.at(0);
            const uint32_t fields[] = {vo.sAction,      vo.cVoteWinCount, vo.nGameEndTime,
                                       match.idViceSyn, match.cResult,    match.cTurns,
                                       match.sGroup,    match.nDate,      match.nParam};
            // Result and turns are single bytes, 4 and 2, and the group is the half word 3 after
            // them; date and parameter follow at 32 and 36.
            EXPECT_THAT(fields, ElementsAre(2, 7, 8, 24, 4, 2, 3, 32, 36));
            EXPECT_EQ(match.szMasterSynName + match.szViceSynName, "RedBlue");
        });
    // A count below 0 is more than any message has.
    listen({UnityEventLists::MSG_UNITY_LEAGUE_PROCESS_COMMAND});
    // The count is 80, which is -128 as a signed byte. Reading has to fail although 100 more bytes
    // are there.
    EXPECT_ANY_THROW(arrive(Protocol::MSG_UNITY_LEAGUE_PROCESS, "0200 80 00 00*100"));
    // listen emptied the list before, so this shows that no half-read answer was told.
    EXPECT_TRUE(raised.empty());
}

TEST_F(MessageTest, WarAnswers) {
    // The second half word is the number of cells. A cell has six words from offset 24 on, then
    // two names of 32 bytes.
    brings<CityWarReceiveVo>(Protocol::MSG_CONTEST, "0100 0100 @48 'Ann' 00*29 'Guild' 00*27",
                             UiEvent::MSG_CITY_WAR_RECEIVE, [](auto& vo) {
                                 const int32_t fields[] = {vo.action, vo.cityWarStatus, vo.param5,
                                                           vo.cells[0].unityId, vo.cells[0].param6};
                                 EXPECT_THAT(fields, ElementsAre(1, 4, 20, 24, 44));
                                 EXPECT_EQ(vo.cells[0].userName + vo.cells[0].unityName, "AnnGuild");
                             });
    // FFFF makes the number of cells -1, and this is no error here: the event is raised with a
    // blank cell.
    arrive(Protocol::MSG_CONTEST, "0300 FFFF @24");
    EXPECT_EQ(told<CityWarReceiveVo>(1)->cells[0].unityId, 0); // handlers ask for it all the same

    // Two boards of the same shape, in two layouts.
    const auto board = [](auto& vo) {
        // The same check serves both layouts, so numbers that were swapped between them would fail
        // in one of the two.
        const CliqueDamageVo& player = vo.othersDamage[0];
        const uint32_t fields[] = {vo.joinAmount, vo.damage, vo.totalBossHp, static_cast<uint32_t>(player.id),
                                   player.damage};
        EXPECT_THAT(fields, ElementsAre(2, 3, 4, 5, 6));
        EXPECT_EQ(player.name, "Ann");
    };
    // This layout has the totals as 2, 3, 4, then the count, and in each row the damage before the
    // id. Names take 16 bytes.
    brings<CliqueListReceVo>(Protocol::MSG_CLIQUE_RANK,
                             "02000000 03000000 04000000 01000000 06000000 05000000 'Ann' 00*13",
                             UiEvent::CLIQUE_INFO_LIST, board);
    // Here the count comes first as a half word, the totals follow in reverse, the id stands
    // before the damage and names take 32 bytes.
    brings<CityWarFbRece>(Protocol::MSG_CITY_WAR_FB,
                          "0000 0100 04000000 03000000 02000000 05000000 06000000 'Ann' 00*29",
                          UiEvent::CLIQUE_INFO_LIST, board);

    // FF tests that the four single bytes are unsigned: it must come out as 255.
    const std::string row = " 07000000 0200 0300 04000000 05000000 FF 00 00 03 00*12 'Ann' 00*29";
    brings<WarRankReceiveVo>(Protocol::MSG_WAR_RANK, "0200 0200 @24" + row + row,
                             config::WarEventLists::WAR_COMMAND_RANK, [](auto& vo) {
                                 // Both rows have the same bytes, so the id 1 cannot come from the
                                 // message: it is the row's place in the list, counted from 0.
                                 const WarRankVo& player = *vo.rankVos.at(1);
                                 const uint32_t fields[] = {vo.param1,           vo.param4,
                                                            player.id,           player.nUserID,
                                                            player.sBeKillCount, player.nScore,
                                                            player.cFirstBlood,  player.cDestroyTower};
                                 EXPECT_THAT(fields, ElementsAre(4, 16, 1, 7, 3, 5, 255, 3));
                                 EXPECT_EQ(player.szName, "Ann");
                             });
    // The action is 1 here and 2 above. Such an answer is read without an error but raises no
    // event.
    arrive(Protocol::MSG_WAR_RANK, "0100 0100 @24" + row); // not what the board asked for
    EXPECT_EQ(raised.size(), 1u);
}

TEST_F(MessageTest, TournamentAnswers) {
    // EA03 is 1002. Behind the filler come the level that is needed, one more number, the last
    // rank and the count of rows, all half words.
    const std::string info = "EA03 0000 @44 0100 0200 0300 0100 07000000 0400 0500 00*8 ";
    brings<WarfareInfoReceVo>(Protocol::MSG_WARFARE_INFO, info + "'Ann' 00*29",
                              WarfareEventList::WARFARE_INFO_COMMAND, [](auto& vo) {
                                  const uint32_t fields[] = {
                                      vo.sAction,      vo.nSignUpEndTime, vo.nVoteEndTime, vo.nFightEndTime,
                                      vo.nSignUpType,  vo.sVoteLev,       vo.sNeedLev,     vo.sLastRank,
                                      vo.vos[0].sRank, vo.vos[0].sUserGem};
                                  // The level for voting is the lower half of the filler word at
                                  // 40, so it also reads 40.
                                  EXPECT_THAT(fields, ElementsAre(1002, 8, 16, 24, 36, 40, 1, 3, 4, 5));
                                  EXPECT_EQ(vo.vos[0].szUserName, "Ann");
                              });
    arrive(Protocol::MSG_WARFARE_INFO, info + "'#*#' 00*29");
    // Here #*# in place of the winner's name becomes a word that tells players there is none yet.
    EXPECT_EQ(told<WarfareInfoReceVo>(1)->vos[0].szUserName, "暂无");

    // The head has the own points and the name voted for, then pages and total, and last the
    // number of players. A player's record ends with two names, the guild's in just 16 bytes,
    // which the callers append.
    const std::string group = "E903 0000 0200 0300 'Bo' 00*30 0400 0100 @52 0100 0800 0900 0100 "
                              "07000000 FFFFFFFF 0500 0000 0600 0700 03000000 000000F0 00*12 'Ann' 00*29 ";
    brings<WarfareGroupReceVo>(
        Protocol::MSG_WARFARE_GROUP, group + "'Guild' 00*11", WarfareEventList::MSG_GROUP_RECE, [](auto& vo) {
            const WarfarePlayerVo& player = *vo.players.at(0);
            const int32_t fields[] = {vo.myPoint,    vo.fightCount,    vo.voteStatus,
                                      vo.pageCount,  vo.totalCount,    player.warId,
                                      player.userId, player.voteCount, player.fightResult};
            // Votes are the second half word of their pair, so 0600 0700 gives 7.
            EXPECT_THAT(fields, ElementsAre(3, 4, 1, 8, 9, 7, -1, 7, 3));
            // The bytes 000000F0 set the highest bit of the word, so the score must be read as
            // signed.
            EXPECT_LT(player.score, 0);
            EXPECT_EQ(vo.myVoteName + player.name + player.unityName, "BoAnnGuild");
        });
    arrive(Protocol::MSG_WARFARE_GROUP, group + "'#*#' 00*13");
    // The same mark gives another word for a missing guild than for a missing winner.
    EXPECT_EQ(told<WarfareGroupReceVo>(1)->players.at(0)->unityName, "无");

    // The ranking fills the same player type from a shorter record: points are the half word at
    // 26, and score and parameter are the words at 28 and 32.
    brings<WarfareRankReceVo>(Protocol::MSG_WARFARE_RANK,
                              "E903 0000 @12 0200 0800 0900 0100 07000000 0500 0600 @40 'Ann' 00*29 00*16",
                              WarfareEventList::MSG_RANK_RECE, [](auto& vo) {
                                  const WarfarePlayerVo& player = *vo.players.at(0);
                                  const int32_t fields[] = {vo.page,      vo.totalCount, player.userId,
                                                            player.point, player.score,  player.param1};
                                  EXPECT_THAT(fields, ElementsAre(2, 9, 7, 6, 28, 32));
                                  // A guild field of zeros stays empty; just the mark is replaced
                                  // by a word.
                                  EXPECT_EQ(player.unityName, "");
                              });
}

TEST_F(MessageTest, Rankings) {
    // Action and page are half words. The first parameter was not set and still takes its four
    // zeros, which keeps the 9 at offset 8.
    sends(with<RankSendVo>([](auto& vo) {
              vo.action = RankReceive::RANK_LEVEL;
              vo.page = 3;
              vo.param2 = 9;
          }),
          "0200 0300 00*4 09000000");
    // Unlike above, the type is a full word: RANK_UNITY is 23, written as 17000000.
    sends(with<RankExtendSendVo>([](auto& vo) {
              vo.action = 1;
              vo.type = RankReceive::RANK_UNITY;
              vo.rank = 4;
          }),
          "0100 0000 17000000 04000000 00*4");
    sends(RankActivitySendVo(), "0100 0000");
    sends(RankActivityDetailSendVo(7), "0100 0000 07000000");

    // 0F27 is 9999, a type above what one byte could hold. The entry's words run from 16 to 24,
    // then come its id and a name of 16 bytes.
    const std::string list = "0200 0100 0100 0F27 @28 FFFFFFFF 'Ann' 00*13 ";
    brings<RankReceiveVo>(Protocol::MSG_TOPLIST, list + "'Guild' 00*11 @72", RankEvent::GET_RANK_INFO,
                          [](auto& vo) {
                              const config::RankVo& entry = *vo.rankArr[0];
                              const int32_t fields[] = {vo.action,   vo.page,     vo.type, entry.level,
                                                        entry.prop1, entry.prop2, entry.id};
                              EXPECT_THAT(fields, ElementsAre(2, 1, 9999, 16, 20, 24, -1));
                              EXPECT_EQ(vo.param1, 8u);
                              // The guild's name ends at 64, so the filler up to 72 gives the two
                              // extra words 64 and 68.
                              EXPECT_EQ(entry.exData2, 68u);
                              EXPECT_EQ(entry.playerName + entry.propName, "AnnGuild");
                          });
    arrive(Protocol::MSG_TOPLIST, list + "'<NotSyn!>' 00*7 @72");
    // Rankings use a mark of their own for players without a guild, and it becomes a phrase that
    // says so.
    EXPECT_EQ(told<RankReceiveVo>(1)->rankArr[0]->propName, "未加入帮派");

    brings<RankExtendReceiveVo>(
        Protocol::MSG_RANKEXTEND, "0100 FFFF @12 02000000 @24", RankEvent::GET_RANK_EXTEND, [](auto& vo) {
            const uint32_t fields[] = {vo.result, vo.type, vo.rank, vo.params[0], vo.params[1], vo.params[2]};
            // The result FFFF is -1, widened to 4294967295. The count at offset 12 is 2, so just
            // the words at 16 and 20 are parameters, and the third can still be read as 0.
            EXPECT_THAT(fields, ElementsAre(4294967295, 4, 8, 16, 20, 0));
        });
    // The head takes 8 bytes, and the end time is the third word of the first cell, at 16.
    brings<RankActivityReceVo>(Protocol::MSG_QUERY_RANK_ACTIVITY, "0200 0000 01000000 @20",
                               config::ActivityEventList::MSG_RANK_ACTIVITY,
                               [](auto& vo) { EXPECT_EQ(vo.cell.at(0).endTime, 16); });
    brings<RankActivityDetailReceVo>(Protocol::MSG_QUERY_RANK_ACTIVITY_DETAIL,
                                     "0200 0000 @16 'Ann' 00*29 'Bo' 00*30 00*256",
                                     config::ActivityEventList::MSG_RANK_ACTIVITY_DETAIL, [](auto& vo) {
                                         EXPECT_EQ(vo.endTimeSecond, 12);
                                         // The list has ten places of 32 bytes whether they are
                                         // used or not: 64 bytes for the two names and 256 zeros
                                         // for the other eight make 320.
                                         EXPECT_EQ(vo.cell.size(), 10u);
                                         EXPECT_EQ(vo.cell[0] + vo.cell[1] + vo.cell[9], "AnnBo");
                                     });
}

} // namespace
} // namespace net
