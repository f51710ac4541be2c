/*
 * Fixes the wire format of the contest messages and binds each to its protocol id in the game
 * table. A layout is a sequence of calls on the Wire, and their order and widths are the format;
 * one layout can serve reading and writing alike, as the test of reading() in the battlefield's
 * answer shows. Where a list's count stands in the middle of a header, it is taken there and kept
 * until the entries at the end. Some answers go straight to an event, while others pass through a
 * handler that tidies names or picks by action before it raises one.
 */
#include "net/messages/ContestMessages.h"

#include "config/TextHelpers.h"
#include "config/events/UiEvent.h"
#include "config/events/UnityEventLists.h"
#include "config/events/WarEventLists.h"
#include "config/events/WarfareEventList.h"
#include "net/MessageTable.h"

namespace net {

using config::StringUtil;
using config::UiEvent;
using config::UnityEventLists;
using config::WarfareEventList;

namespace {

// Changes the records themselves, since each Ref leads to the shared player even though the vector
// is const. Handlers have to call it before they raise their event, so that listeners find the
// names already replaced.
void nameGuilds(const std::vector<Ref<WarfarePlayerVo>>& players) {
    for (const auto& player : players) player->unityName = StringUtil::nullChangeString(player->unityName);
}

} // namespace

// A request carries no guilds, so cNum goes out as an ordinary field, 0 unless somebody sets it.
// The widths match the header of the answer: four single bytes, then three 32-bit numbers.
void LeagueSignInfoSendVo::layout(Wire& w) {
    w.u8(cAction);
    w.u8(cNum);
    w.u8(cMaxSynCount);
    w.u8(cRegSynCount);
    w.i32s(nStartTime, nEndTime, nParam);
}

void LeagueSignInfoReceVo::layout(Wire& w) {
    w.i8(cAction);
    // The count stands second in the header but the guilds come after all of it, so cNum holds it
    // until entries() runs. Moving this line would shift the fields behind it.
    cNum = static_cast<uint32_t>(w.count<int8_t>(vos));
    w.i8(cMaxSynCount);
    w.i8(cRegSynCount);
    w.u32s(nStartTime, nEndTime, nParam);
    // By these widths a guild takes 84 bytes: 20 of numbers and two names of 32.
    w.entries(vos, cNum, [&](LeagueSignInfoVo& guild) {
        w.i32s(guild.idSyn, guild.nWarScore, guild.nRank);
        w.i16(guild.sMemberCount);
        w.i16(guild.sGroup);
        w.i32(guild.nParam);
        w.text(guild.szSynName, 32);
        w.text(guild.szLeaderName, 32);
    });
}

void LeagueProcessSendVo::layout(Wire& w) {
    w.i16(sAction);
    w.u8(cNum);
    w.u8(cVoteWinCount);
    w.i32s(nGameStartTime, nGameEndTime, nParam1, nParam2);
}

// The action takes 16 bits here and one byte in the sign-up message, so the two headers can't
// share a routine although both go on with a one-byte count.
void LeagueProcessReceVo::layout(Wire& w) {
    w.i16(sAction);
    cNum = static_cast<uint32_t>(w.count<int8_t>(vos));
    w.i8(cVoteWinCount);
    w.i32s(nGameStartTime, nGameEndTime, nParam1, nParam2);
    w.entries(vos, cNum, [&](LeagueProcessVo& match) {
        w.i32s(match.idMasterSyn, match.idViceSyn);
        w.i8(match.cResult);
        w.i8(match.cTurns);
        w.i16(match.sGroup);
        w.i32s(match.nDate, match.nParam);
        w.text(match.szMasterSynName, 32);
        w.text(match.szViceSynName, 32);
    });
}

void CityWarReceiveVo::layout(Wire& w) {
    w.i16(action);
    // The message has no member for the count, so a local carries it past the five numbers to the
    // entries.
    const auto count = w.count<int16_t>(cells);
    w.u32s(cityWarStatus, param2, param3, param4, param5);
    w.entries(cells, count, [&](CityWarCellReceVo& cell) {
        w.u32s(cell.unityId, cell.param2, cell.param3, cell.param4, cell.param5, cell.param6);
        w.text(cell.userName, 32);
        w.text(cell.unityName, 32);
    });
}

void CliqueListReceVo::layout(Wire& w) {
    w.u32s(joinAmount, damage, totalBossHp);
    // Here the count stands directly before its entries, so list() can deal with both at once.
    // Damage comes before the id, and the name is 16 wide; the dungeon's version differs in both.
    w.list<int32_t>(othersDamage, [&](CliqueDamageVo& player) {
        w.u32s(player.damage, player.id);
        w.text(player.name, 16);
    });
}

// Fills the members inherited from CliqueListReceVo from another format: the count comes before
// the totals, the totals run in reverse order, an entry starts with the id, and its name is 32
// wide. Both messages raise the same event, so a listener can work with the base type alone.
void CityWarFbRece::layout(Wire& w) {
    w.skip(2);
    const auto count = w.count<uint16_t>(othersDamage);
    w.u32s(totalBossHp, damage, joinAmount);
    w.entries(othersDamage, count, [&](CliqueDamageVo& player) {
        w.u32s(player.id, player.damage);
        w.text(player.name, 32);
    });
}

// Request and answer share this header, so a change here moves the fields of both. The answer adds
// its winners behind it.
void WarfareInfo::payload(Wire& w) {
    w.u16(sAction);
    w.u16(sResult);
    w.u32s(nSignUpBegTime, nSignUpEndTime, nVoteBegTime, nVoteEndTime, nFightBegTime, nFightEndTime);
    // sVoteLev takes 32 bits, while sNeedLev right after it takes 16.
    w.u32s(nParam1, nParam2, nSignUpType, sVoteLev);
    w.u16(sNeedLev);
    w.u16(sCurRank);
    w.u16(sLastRank);
}

void WarfareInfoReceVo::layout(Wire& w) {
    payload(w);
    w.list<uint16_t>(vos, [&](WarfareInfoVo& winner) {
        w.u32(winner.nId);
        w.u16(winner.sRank);
        w.u16(winner.sUserGem);
        w.u32s(winner.nParam1, winner.nParam2);
        w.text(winner.szUserName, 32);
    });
}

void WarfareGroupSendVo::layout(Wire& w) {
    w.u16(action);
    // The gap covers what the matching answer has between action and page. For the ranking that is
    // result and two parameters, 2 + 8 = 10; for the pairings it is result, rank, points, a name
    // of 32, round, vote status and two parameters, 2 + 2 + 2 + 32 + 2 + 2 + 8 = 50. If such a
    // field is added to an answer's header, this number has to follow.
    w.skip(protocol == Protocol::MSG_WARFARE_RANK ? 10 : 50);
    w.u16(page);
    w.u16(pageCount);
}

void WarfareGroupReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.u16(myRank);
    w.u16(myPoint);
    w.text(myVoteName, 32);
    w.u16(fightCount);
    w.u16(voteStatus);
    w.u32s(param1, param2);
    w.u16(page);
    w.u16(pageCount);
    w.u16(totalCount);
    w.list<uint16_t>(players, [&](WarfarePlayerVo& player) {
        w.u32s(player.warId, player.userId);
        w.u16(player.level);
        w.u16(player.voteBySelf);
        w.u16(player.point);
        w.u16(player.voteCount);
        w.u32s(player.fightResult, player.score, player.damage, player.param1, player.param2);
        w.text(player.name, 32);
        w.text(player.unityName, 16);
    });
}

void WarfareRankReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.u32s(param1, param2);
    w.u16(page);
    w.u16(pageCount);
    w.u16(totalCount);
    // A ranking entry is shorter than one of the pairings, though both fill a WarfarePlayerVo:
    // warId, damage, the votes and fightResult aren't in it and keep their 0.
    w.list<uint16_t>(players, [&](WarfarePlayerVo& player) {
        w.u32(player.userId);
        w.u16(player.level);
        w.u16(player.point);
        w.u32s(player.score, player.param1, player.param2);
        w.text(player.name, 32);
        w.text(player.unityName, 16);
    });
}

void WarRank::payload(Wire& w) {
    w.u16(action);
    w.u16(sNum);
    w.u32s(param1, param2, param3, param4, param5);
}

void WarRankReceiveVo::layout(Wire& w) {
    // payload() treats sNum as a plain field, so when writing it has to be set from the list
    // first, or the header could announce a different number of rows than follows. When reading,
    // payload() fills it in.
    if (!w.reading()) sNum = static_cast<uint32_t>(rankVos.size());
    payload(w);
    w.entries(rankVos, sNum, [&](WarRankVo& row, int64_t place) {
        // The place isn't in the message; it comes from the position that entries() passes along.
        row.id = static_cast<uint32_t>(place);
        w.u32(row.nUserID);
        w.u16(row.sKillCount);
        w.u16(row.sBeKillCount);
        w.u32s(row.unDamage, row.nScore);
        w.u8(row.cFirstBlood);
        w.u8(row.cKillSmallBoss);
        w.u8(row.cKillBigBoss);
        w.u8(row.cDestroyTower);
        w.u16(row.sContinueKill);
        w.u16(row.sFaction);
        w.u32s(row.nParam1, row.nParam2);
        w.text(row.szName, 32);
    });
}

void contestMessages(Tables& t) {
    t.game.request<LeagueSignInfoSendVo>(Protocol::MSG_UNITY_LEAGUE_SIGNINFO);
    t.game.answer<LeagueSignInfoReceVo>(Protocol::MSG_UNITY_LEAGUE_SIGNINFO,
                                        UnityEventLists::MSG_UNITY_LEAGUE_SIGNINFO_COMMAND);
    t.game.request<LeagueProcessSendVo>(Protocol::MSG_UNITY_LEAGUE_PROCESS);
    t.game.answer<LeagueProcessReceVo>(Protocol::MSG_UNITY_LEAGUE_PROCESS,
                                       UnityEventLists::MSG_UNITY_LEAGUE_PROCESS_COMMAND);
    t.game.answer<CityWarReceiveVo>(Protocol::MSG_CONTEST, UiEvent::MSG_CITY_WAR_RECEIVE);
    t.game.answer<CliqueListReceVo>(Protocol::MSG_CLIQUE_RANK, UiEvent::CLIQUE_INFO_LIST);
    t.game.answer<CityWarFbRece>(Protocol::MSG_CITY_WAR_FB, UiEvent::CLIQUE_INFO_LIST);

    t.game.request<WarfareInfoSendVo>(Protocol::MSG_WARFARE_INFO);
    t.game.answer<WarfareInfoReceVo>(Protocol::MSG_WARFARE_INFO, [](WarfareInfoReceVo& vo) {
        // The names are replaced before the event is raised, with a text that means "none yet" for
        // a place without a winner.
        for (WarfareInfoVo& winner : vo.vos)
            winner.szUserName = StringUtil::nullChangeString(winner.szUserName, "暂无");
        raise(WarfareEventList::WARFARE_INFO_COMMAND, Ref<WarfareInfoReceVo>(&vo));
    });
    t.game.request<WarfareGroupSendVo>(Protocol::MSG_WARFARE_GROUP);
    t.game.answer<WarfareGroupReceVo>(Protocol::MSG_WARFARE_GROUP, [](WarfareGroupReceVo& vo) {
        vo.myVoteName = StringUtil::nullChangeString(vo.myVoteName);
        nameGuilds(vo.players);
        raise(WarfareEventList::MSG_GROUP_RECE, Ref<WarfareGroupReceVo>(&vo));
    });
    // The same request type is bound to two ids. Its layout looks at `protocol` to choose the gap,
    // so that member has to agree with the id it is sent under.
    t.game.request<WarfareGroupSendVo>(Protocol::MSG_WARFARE_RANK);
    t.game.answer<WarfareRankReceVo>(Protocol::MSG_WARFARE_RANK, [](WarfareRankReceVo& vo) {
        nameGuilds(vo.players);
        raise(WarfareEventList::MSG_RANK_RECE, Ref<WarfareRankReceVo>(&vo));
    });
    t.game.request<WarRankSendVo>(Protocol::MSG_WAR_RANK);
    t.game.answer<WarRankReceiveVo>(Protocol::MSG_WAR_RANK, [](WarRankReceiveVo& vo) {
        // Other actions raise no event, so their contents go unnoticed here.
        if (vo.action == WarRankReceiveVo::WAR_ACTION_RANK)
            raise(config::WarEventLists::WAR_COMMAND_RANK, Ref<WarRankReceiveVo>(&vo));
    });
}

} // namespace net
