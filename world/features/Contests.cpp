// The skills that are bought with ingots, the guild's activities and its league.

#include "world/features/Contests.h"

#include "config/FeatureRecords.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/ContestMessages.h"
#include "net/messages/GuildServiceMessages.h"
#include "world/Feature.h"
#include "world/features/Activities.h"
#include "world/features/Dungeons.h"
#include "world/features/Guild.h"

namespace world {

namespace {

using Info = net::UnityActivityInfoReceVo;
using Process = net::LeagueProcessReceVo;
using SignUps = net::LeagueSignInfoReceVo;

constexpr int32_t city = 1003, activityMap = 1881, battlefield = 1980, league = 1002, week = 7 * 86'400;
constexpr uint32_t kinds = 9, kindsOffered = 6, startsADay = 2, leagueSize = 8;

struct Skills {
    struct Rule {
        std::function<bool(Player&)> usable;
        World::Handler effect;
    };
    std::map<int32_t, Rule> rules;
};
struct Counts {
    std::map<int32_t, SkillCount> bySkill;
};
struct OwnActivity {
    uint32_t kind = 0;
    int32_t end = 0;
    std::map<uint32_t, uint32_t> starts;
};
struct OwnActivities {
    std::map<int32_t, OwnActivity> byGuild;
};
struct Fighter {
    std::set<uint32_t> bets; // guild ids
    uint32_t kills = 0;
};

OwnActivity& activityOf(Player& player) {
    OwnActivity& own = player.world.state<OwnActivities>().byGuild[player.role->unityId];
    if (own.end <= serverTime(player.world)) own.kind = 0;
    return own;
}

void sendActivities(Player& player, uint32_t action, uint32_t result = 0) {
    OwnActivity& own = activityOf(player);
    player.send<Info>(Protocol::MSG_UNITY_ACTIVITY_INFO, [&](Info& vo) {
        vo.action = action;
        vo.result = result;
        vo.activityType = own.kind;
        vo.endSecond = uint32_t(own.end);
        for (uint32_t kind = 1; action == Info::REQUEST_ACTIVITY_INFO && kind <= kinds; ++kind) {
            const auto amount = vo.amounts.emplace_back(make<config::UnityActivityAmountVo>());
            amount->useAmount = own.starts[kind];
            amount->maxAmount = kind <= kindsOffered ? startsADay : 0;
        }
    });
}

// Everybody who has fought is paid, and goes home soon.
void finishOwnActivity(Dungeon& run) {
    constexpr int32_t award = 100, secondsLeft = 10;
    OwnActivity& own = activityOf(*run.party().front());
    own.end = serverTime(run.party().front()->world) + secondsLeft;
    run.setCountdown(secondsLeft);
    for (Player* const member : run.party()) {
        guild::addContribution(*member, award);
        showHint(*member, "山贼已全部击退");
        sendSmallAction(*member, Small::MSG_UNITY_ACTIVITY_INFO, {0, own.end});
    }
}

void onActivity(Player& player, const net::UnityActivityInfoSendVo& request) {
    constexpr int32_t seconds = 600, raider = 13701;
    OwnActivity& own = activityOf(player);
    const auto action = uint32_t(request.action), kind = uint32_t(request.activityType);
    if (action == Info::LEAVE_ACTIVITY) return leaveContest(player);
    if (action == Info::JION_ACTIVITY) {
        if (own.kind)
            openDungeon({&player}, {.map = activityMap,
                                    .sharedBy = player.role->unityId,
                                    .seconds = own.end - serverTime(player.world),
                                    .waves = {{{raider, 4}}, {{raider, 6}}, {{raider, 8}}},
                                    .cleared = finishOwnActivity});
        return sendActivities(player, action, !own.kind);
    }
    if (action == Info::START_ACTIVITY) {
        if (own.kind || kind - 1 >= kindsOffered || own.starts[kind] >= startsADay ||
            player.role->unityJob < guild::Job::SUB_LEADER)
            return sendActivities(player, action, 1);
        ++own.starts[own.kind = kind];
        own.end = serverTime(player.world) + seconds;
        for (Player* const member : guild::membersOf(player.world, *guild::guildOf(player)))
            sendActivities(*member, action);
        return;
    }
    sendActivities(player, action);
}

// The strongest guilds.
std::vector<const guild::Guild*> rivals(Player& player) {
    std::vector<const guild::Guild*> all;
    for (const auto& entry : guild::ranking(player))
        if (all.size() < leagueSize) all.push_back(guild::findGuild(player.world, int32_t(entry->id)));
    return all;
}

void sendSignUps(Player& player, const net::LeagueSignInfoSendVo&) {
    auto all = guild::ranking(player);
    all.resize(leagueSize);
    for (const uint32_t action : {SignUps::BEGIN, SignUps::MOVING, SignUps::END})
        player.send<SignUps>(Protocol::MSG_UNITY_LEAGUE_SIGNINFO, [&](SignUps& vo) {
            constexpr int32_t length = 3600;
            const int32_t next = nextActivityStart(player.world, league);
            vo.cAction = action;
            vo.nStartTime = uint32_t(next - week);
            vo.nEndTime = uint32_t(next + length);
            for (uint32_t i = 0; action == SignUps::MOVING && i < all.size(); ++i) {
                const auto entry = vo.vos.emplace_back(make<net::LeagueSignInfoVo>());
                entry->idSyn = all[i]->id;
                entry->szSynName = all[i]->unityName;
                entry->nRank = i + 1;
                entry->nWarScore = all[i]->power;
                entry->sMemberCount = all[i]->num;
                entry->sGroup = 2 + i / 2;
            }
        });
}

// Two open matches, two decided ones and a bye.
void sendMatches(Player& player, bool ownOnly) {
    constexpr struct {
        size_t red, blue;
        uint32_t result;
        int32_t weeks;
    } matches[] = {{0, 1, 1, 0}, {2, 3, 1, 0}, {0, 4, 2, -1}, {5, 1, 3, -1}, {2, 2, 4, -1}};
    const auto all = rivals(player);
    const auto* const own = guild::guildOf(player);
    const int32_t next = nextActivityStart(player.world, league);
    player.send<Process>(Protocol::MSG_UNITY_LEAGUE_PROCESS, [&](Process& vo) {
        vo.sAction = ownOnly ? Process::SYNC_SCHEDULE : Process::SYNC_RECORD;
        vo.nGameStartTime = uint32_t(next - week);
        vo.nGameEndTime = uint32_t(next);
        for (const auto& match : matches) {
            if (ownOnly && all.at(match.red) != own && all.at(match.blue) != own) continue;
            const auto entry = vo.vos.emplace_back(make<net::LeagueProcessVo>());
            entry->idMasterSyn = uint32_t(all.at(match.red)->id);
            entry->szMasterSynName = all[match.red]->name;
            if (match.blue != match.red) {
                entry->idViceSyn = uint32_t(all.at(match.blue)->id);
                entry->szViceSynName = all[match.blue]->name;
            }
            entry->cResult = match.result;
            entry->cTurns = match.weeks < 0 ? 1 : 2;
            entry->sGroup = entry->cTurns;
            entry->nDate = uint32_t(next + match.weeks * week);
            for (const uint32_t side : {entry->idMasterSyn, entry->idViceSyn})
                if (match.weeks == 0 && player.state<Fighter>().bets.contains(side)) entry->nParam = side;
        }
    });
}

void bet(Player& player, const Params& params) {
    constexpr int32_t stake = 10;
    auto& bets = player.state<Fighter>().bets;
    if (bets.contains(uint32_t(params[0])) || !pay(player, Money::ingots, stake))
        return sendScript(player, Small::MSG_UNITY_LEAGUE_VOTE, {}, 1);
    bets.insert(uint32_t(params[0]));
    sendMatches(player, false);
}

constexpr int32_t redStart = 120, blueScore = 150, scorePerKill = 20;

void sendScores(const Dungeon& run) {
    int32_t kills = 0;
    for (Player* const player : run.party()) kills += int32_t(player->state<Fighter>().kills);
    for (Player* const player : run.party()) {
        const auto score = int32_t(player->state<Fighter>().kills) * scorePerKill;
        sendActivityTime(*player, league);
        sendSmallAction(*player, Small::MSG_ACTIVITY_CAMP,
                        {league, redStart + kills * scorePerKill, blueScore});
        sendSmallAction(*player, Small::MSG_ACTIVITY_INTEGRAL, {league, score});
    }
}

void enterBattle(Player& player) {
    constexpr int32_t soldier = 13702;
    player.state<Fighter>().kills = 0;
    openDungeon({&player}, {.map = battlefield,
                            .sharedBy = league,
                            .seconds = activitySecondsLeft(player.world, league),
                            .waves = {{{soldier, 5}}}});
}

void onEnterMap(Player& player) {
    const Dungeon* const run = dungeonOf(player);
    if (run && run->plan().map == battlefield) sendScores(*run);
    if (run && run->plan().map == activityMap)
        sendSmallAction(player, Small::MSG_UNITY_ACTIVITY_INFO, {0, activityOf(player).end});
}

void onKill(Player& player, const Figure&) {
    const Dungeon* const run = dungeonOf(player);
    if (!run || run->plan().map != battlefield) return;
    ++player.state<Fighter>().kills;
    sendScores(*run);
}

// The hero fights for the red legion; the others are members of a rival guild.
void sendWarRanks(Player& player, const net::WarRankSendVo& request) {
    using Ranks = net::WarRankReceiveVo;
    const auto all = rivals(player);
    const bool first = all.at(0) == guild::guildOf(player);
    std::vector<Player*> fighters = guild::membersOf(player.world, *all.at(first ? 1 : 0));
    fighters.insert(fighters.begin(), &player);
    player.send<Ranks>(Protocol::MSG_WAR_RANK, [&](Ranks& vo) {
        vo.action = Ranks::WAR_ACTION_RANK;
        vo.param1 = request.param1;
        for (uint32_t i = 0; i < fighters.size() && i < request.param2; ++i) {
            const uint32_t side = i % 2 == 0 ? Ranks::RANKTYPE_RED : Ranks::RANKTYPE_BLUE;
            ++(side == Ranks::RANKTYPE_RED ? vo.param3 : vo.param4);
            if (request.param1 != Ranks::RANKTYPE_ALL && request.param1 != side) continue;
            const auto row = vo.rankVos.emplace_back(make<net::WarRankVo>());
            row->szName = fighters[i]->role->name;
            row->sKillCount = i == 0 ? player.state<Fighter>().kills : 10 - i;
            row->sBeKillCount = i;
            row->unDamage = row->sKillCount * 4'000;
            row->nScore = row->sKillCount * scorePerKill;
        }
    });
}

} // namespace

SkillCount& skillCount(Player& player, int32_t skillId) {
    return player.state<Counts>().bySkill[skillId];
}

void defineContestSkill(World& world, int32_t skillId, std::function<bool(Player&)> usable,
                        World::Handler effect) {
    world.state<Skills>().rules[skillId] = {std::move(usable), std::move(effect)};
}

bool castContestSkill(Player& player, int32_t skillId) {
    const auto& rules = player.world.state<Skills>().rules;
    const auto* const row = tables().skillCfg.find(skillId);
    if (!row || !rules.contains(skillId)) return false;
    SkillCount& count = skillCount(player, skillId);
    if (!rules.at(skillId).usable(player)) return true;
    if (count.freeUses > 0)
        --count.freeUses;
    else if (row->useMp > 0 && payGiftOrIngots(player, int64_t(row->useMp)))
        ++count.paidUses;
    else
        return true;
    player.send<net::CDReceiveVo>(Protocol::MSG_COOLDOWN, [&](auto& vo) {
        vo.id = player.id();
        vo.cdId = skillId;
        vo.privateCdTime = row->cdTime;
    });
    rules.at(skillId).effect(player);
    return true;
}

void leaveContest(Player& player) {
    if (!leaveDungeon(player)) travel(player, city);
}

void addContests(World& world) {
    world.answer<net::UnityActivityInfoSendVo>(Protocol::MSG_UNITY_ACTIVITY_INFO, onActivity);
    world.onNewDay([](Player& player) { activityOf(player).starts.clear(); });
    world.answer<net::LeagueSignInfoSendVo>(Protocol::MSG_UNITY_LEAGUE_SIGNINFO, sendSignUps);
    world.answer<net::LeagueProcessSendVo>(
        Protocol::MSG_UNITY_LEAGUE_PROCESS, [](Player& player, const auto& request) {
            sendMatches(player, request.sAction == net::LeagueProcessSendVo::ACTION_REQ_SCHEDULE);
        });
    world.script(Small::MSG_UNITY_LEAGUE_VOTE, bet);
    defineActivity(world, league, {.join = enterBattle});
    world.answer<net::WarRankSendVo>(Protocol::MSG_WAR_RANK, sendWarRanks);
    world.onEnterMap(onEnterMap);
    world.onKill(onKill);
}

} // namespace world
