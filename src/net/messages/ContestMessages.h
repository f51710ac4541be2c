// Contests: the guilds' league and their war for the city, damage done to a boss, the martial tournament and
// the score of the battlefield.
#pragma once

#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

// The guilds that have signed up for the league. They come in several messages.
struct LeagueSignInfo {
    uint32_t cAction = 0;
    uint32_t cNum = 0;         // guilds in this message
    uint32_t cMaxSynCount = 0; // guilds that the league admits
    uint32_t cRegSynCount = 0; // and has
    uint32_t nStartTime = 0, nEndTime = 0;
    uint32_t nParam = 0;
};
struct LeagueSignInfoSendVo : SendVo, LeagueSignInfo {
    static constexpr uint32_t ACTION_REQUEST_INFO = 1;

    LeagueSignInfoSendVo() : SendVo(Protocol::MSG_UNITY_LEAGUE_SIGNINFO) { cAction = ACTION_REQUEST_INFO; }
    void layout(Wire& w) override;
};
struct LeagueSignInfoVo : platform::Object {
    uint32_t idSyn = 0; // the guild
    uint32_t nWarScore = 0;
    uint32_t nRank = 0; // 0 for none
    uint32_t sMemberCount = 0;
    uint32_t sGroup = 0; // as of a match
    uint32_t nParam = 0;
    std::string szSynName, szLeaderName;
};
struct LeagueSignInfoReceVo : ReceiveVo, LeagueSignInfo {
    static constexpr uint32_t BEGIN = 2;
    static constexpr uint32_t MOVING = 3; // brings guilds
    static constexpr uint32_t END = 4;

    std::vector<platform::Ref<LeagueSignInfoVo>> vos;

    void layout(Wire& w) override;
};

// The league's matches: those that were played, or all.
struct LeagueProcess {
    uint32_t sAction = 0;
    uint32_t cNum = 0;                             // matches in this message
    uint32_t cVoteWinCount = 0;                    // bets that the hero has won
    uint32_t nGameStartTime = 0, nGameEndTime = 0; // first and last day of the league
    uint32_t nParam1 = 0, nParam2 = 0;
};
struct LeagueProcessSendVo : SendVo, LeagueProcess {
    static constexpr uint32_t ACTION_REQ_RECORD = 1;
    static constexpr uint32_t ACTION_REQ_SCHEDULE = 3;

    explicit LeagueProcessSendVo(uint32_t action = 0) : SendVo(Protocol::MSG_UNITY_LEAGUE_PROCESS) {
        sAction = action;
    }
    void layout(Wire& w) override;
};
struct LeagueProcessVo : platform::Object {
    uint32_t idMasterSyn = 0, idViceSyn = 0; // the red guild and the blue one
    uint32_t cResult = 0;                    // 1 not yet played, 2 red has won, 3 blue has, 4 a bye
    uint32_t cTurns = 0;                     // the round
    uint32_t sGroup = 0;                     // 1 qualifying, 2 to 4 the ranked groups, 5 knocked out
    uint32_t nDate = 0;
    uint32_t nParam = 0; // the guild that the hero bet on, 0 for none
    std::string szMasterSynName, szViceSynName;
};
struct LeagueProcessReceVo : ReceiveVo, LeagueProcess {
    static constexpr uint32_t SYNC_RECORD = 2;
    static constexpr uint32_t SYNC_SCHEDULE = 4;

    std::vector<platform::Ref<LeagueProcessVo>> vos;

    void layout(Wire& w) override;
};

// A guild of the city war. The name "#*#" stands for none.
struct CityWarCellReceVo {
    int32_t unityId = 0;
    int32_t param2 = 0, param3 = 0, param4 = 0, param5 = 0, param6 = 0;
    std::string userName, unityName;
};
struct CityWarReceiveVo : ReceiveVo {
    // 1: the state of the city. param2: the days of the war, param3: its hour as HHMMSS, param4 and 5: the
    // city's dungeon; the guild that holds the city.
    // 2: the state has changed.
    // 3 and 4: a guild is seizing the city. param3: for how many seconds.
    int32_t action = 0;
    int32_t cityWarStatus = 0;
    int32_t param2 = 0, param3 = 0, param4 = 0, param5 = 0;
    Checked<CityWarCellReceVo> cells;

    void layout(Wire& w) override;
};

// Who has done how much damage to a boss.
struct CliqueDamageVo {
    int32_t id = 0;
    std::string name;
    uint32_t damage = 0;
};
struct CliqueListReceVo : ReceiveVo {
    uint32_t joinAmount = 0; // players
    int32_t leaveTime = 0;   // never told
    uint32_t damage = 0;     // the hero's
    uint32_t totalBossHp = 0;
    Checked<CliqueDamageVo> othersDamage; // by rank

    void layout(Wire& w) override;
};
// The same of the city's dungeon.
struct CityWarFbRece : CliqueListReceVo {
    void layout(Wire& w) override;
};

// The tournament's times, and where the hero stands in it.
struct WarfareInfo {
    uint32_t sAction = 0, sResult = 0;
    uint32_t nSignUpBegTime = 0, nSignUpEndTime = 0;
    uint32_t nVoteBegTime = 0, nVoteEndTime = 0;
    uint32_t nFightBegTime = 0, nFightEndTime = 0;
    uint32_t nParam1 = 0, nParam2 = 0;
    uint32_t nSignUpType = 0;            // 1: the hero has signed up
    uint32_t sVoteLev = 0, sNeedLev = 0; // levels for voting and for signing up
    uint32_t sCurRank = 0, sLastRank = 0;

protected:
    void payload(Wire& w);
};
struct WarfareInfoSendVo : SendVo, WarfareInfo {
    static constexpr uint32_t REQ_ACTIVITETIME = 1;
    static constexpr uint32_t REQ_ACTIVITEINFO = 2;

    explicit WarfareInfoSendVo(uint32_t action = 0) : SendVo(Protocol::MSG_WARFARE_INFO) { sAction = action; }
    void layout(Wire& w) override { payload(w); }
};
struct WarfareInfoVo {
    uint32_t nId = 0;
    uint32_t sRank = 0;
    uint32_t sUserGem = 0; // gift money won
    uint32_t nParam1 = 0, nParam2 = 0;
    std::string szUserName;
};
struct WarfareInfoReceVo : ReceiveVo, WarfareInfo {
    static constexpr uint32_t ACT_ACTIVITETIME = 1001;
    static constexpr uint32_t ACT_ACTIVITEINFO = 1002;

    Checked<WarfareInfoVo> vos; // the last tournament's first, second and third

    void layout(Wire& w) override;
};

// Asks for a page of the pairings or of the ranking: `protocol` says which, and has to be set.
struct WarfareGroupSendVo : SendVo {
    static constexpr int32_t REQUEST_LIST = 1;
    static constexpr int32_t REQUEST_TARGETLIST = 2; // the hero's own pairing

    explicit WarfareGroupSendVo(uint32_t protocol = 0) : SendVo(protocol) {}
    int32_t action = 0;
    int32_t page = 0; // from 1
    int32_t pageCount = 0;

    void layout(Wire& w) override;
};
struct WarfarePlayerVo : platform::Object {
    int32_t index = 0; // place in the whole ranking; the handler notes it here
    int32_t warId = 0; // the pairing
    int32_t userId = 0;
    int32_t level = 0;
    int32_t point = 0, score = 0, damage = 0;
    int32_t voteBySelf = 0, voteCount = 0;
    int32_t fightResult = 0; // of the pairing: 1 not decided, 2 the first has won, 3 a draw, 4 the second
    int32_t param1 = 0, param2 = 0; // of the ranking, param1 is the damage
    std::string name, unityName;
};
struct WarfareGroupReceVo : ReceiveVo {
    static constexpr int32_t WARFARE_GROUP_LIST = 1001;
    static constexpr int32_t WARFARE_GROUP_TARGET = 1002;

    int32_t action = 0, result = 0;
    int32_t myRank = 0, myPoint = 0;
    std::string myVoteName; // whom the hero has voted for
    int32_t fightCount = 0; // the round
    int32_t voteStatus = 0; // 1 while votes are taken
    int32_t param1 = 0, param2 = 0;
    int32_t page = 0, pageCount = 0;
    int32_t totalCount = 0;                              // pairings in all
    std::vector<platform::Ref<WarfarePlayerVo>> players; // two for each pairing

    void layout(Wire& w) override;
};
struct WarfareRankReceVo : ReceiveVo {
    static constexpr int32_t WARFARE_RANK_LIST = 1001;

    int32_t action = 0, result = 0;
    int32_t param1 = 0, param2 = 0;
    int32_t page = 0, pageCount = 0;
    int32_t totalCount = 0; // players in all
    std::vector<platform::Ref<WarfarePlayerVo>> players;

    void layout(Wire& w) override;
};

// The battlefield's score.
struct WarRank {
    uint32_t action = 0;
    uint32_t sNum = 0;
    uint32_t param1 = 0; // which side
    uint32_t param2 = 0;
    uint32_t param3 = 0, param4 = 0; // players of the red and of the blue legion
    uint32_t param5 = 0;

protected:
    void payload(Wire& w);
};
struct WarRankSendVo : SendVo, WarRank {
    WarRankSendVo() : SendVo(Protocol::MSG_WAR_RANK) {}
    void layout(Wire& w) override { payload(w); }
};
struct WarRankVo : platform::Object {
    uint32_t id = 0; // place in the message
    uint32_t nUserID = 0;
    std::string szName;
    uint32_t sKillCount = 0, sBeKillCount = 0;
    uint32_t unDamage = 0, nScore = 0;
    uint32_t cFirstBlood = 0, cKillSmallBoss = 0, cKillBigBoss = 0, cDestroyTower = 0;
    uint32_t sContinueKill = 0, sFaction = 0;
    uint32_t nParam1 = 0, nParam2 = 0;
};
struct WarRankReceiveVo : ReceiveVo, WarRank {
    static constexpr uint32_t WAR_ACTION_RANK = 2;
    static constexpr uint32_t RANKTYPE_RED = 1;
    static constexpr uint32_t RANKTYPE_BLUE = 2;
    static constexpr uint32_t RANKTYPE_ALL = 3;

    std::vector<platform::Ref<WarRankVo>> rankVos;

    void layout(Wire& w) override;
};

} // namespace net
