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

// `league` serves both as the activity's id and as the key under which all fighters share one
// battlefield. `week` is in seconds.
constexpr int32_t city = 1003, activityMap = 1881, battlefield = 1980, league = 1002, week = 7 * 86'400;
constexpr int32_t stake = 10, honourPerKill = 10;
// The values run from 1 to 4 and go to the client as cResult, so their order must not change.
enum MatchResult : uint32_t { undecided = 1, redWon, blueWon, bye };
constexpr uint32_t kinds = 9, kindsOffered = 6, startsADay = 2, leagueSize = 8;

// Kept once per world: defineContestSkill fills it, and castContestSkill looks up the rule by
// skill id.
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
// `kind` is 0 while nothing runs, `end` is in server seconds, and `starts` counts today's starts
// by kind. Read it through activityOf, which is what notices that the time is up.
struct OwnActivity {
    uint32_t kind = 0;
    int32_t end = 0;
    std::map<uint32_t, uint32_t> starts;
};
struct OwnActivities {
    std::map<int32_t, OwnActivity> byGuild;
};
// The strongest guild is red, and all others are blue.
struct League {
    int32_t red = 120, blue = 150; // points
    // Starts as a red victory so that sendMatches has a result for last week before any league has
    // been fought.
    uint32_t lastResult = redWon;
};
// `bets` are for the coming matches; endLeague moves them to `lastBets`, from which it pays the
// winners and sendMatches marks last week's choices.
struct Fighter {
    std::set<uint32_t> bets = {}, lastBets = {}; // guild ids
    uint32_t guessed = 0;                        // bets that were right
    uint32_t kills = 0, falls = 0;               // in this league
};

OwnActivity& activityOf(Player& player) {
    // The entry belongs to the guild, so all its members see the same activity. No timer ends it:
    // the first access at or after `end` sets `kind` back to 0.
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
        // The counts go out with the full information alone; other actions carry just the state.
        // Kinds 7 to 9 are listed with a maximum of 0, as they are not offered.
        for (uint32_t kind = 1; action == Info::REQUEST_ACTIVITY_INFO && kind <= kinds; ++kind) {
            const auto amount = vo.amounts.emplace_back(make<config::UnityActivityAmountVo>());
            amount->useAmount = own.starts[kind];
            amount->maxAmount = kind <= kindsOffered ? startsADay : 0;
        }
    });
}

// Everybody who has fought is paid, and goes home soon. The guild's other members hear of it, too.
void finishOwnActivity(Dungeon& run) {
    constexpr int32_t award = 100, secondsLeft = 10;
    Player& first = *run.party().front();
    OwnActivity& own = activityOf(first);
    // Moving the shared end to ten seconds from now closes the activity for the whole guild,
    // because activityOf clears the kind once that moment has passed.
    own.end = serverTime(first.world) + secondsLeft;
    run.setCountdown(secondsLeft);
    for (Player* const member : run.party()) {
        guild::addContribution(*member, award);
        showHint(*member, "山贼已全部击退");
        sendSmallAction(*member, Small::MSG_UNITY_ACTIVITY_INFO, {0, own.end});
    }
    if (const guild::Guild* const home = guild::guildOf(first))
        for (Player* const member : guild::membersOf(first.world, *home))
            sendActivities(*member, Info::REQUEST_ACTIVITY_INFO);
}

void onActivity(Player& player, const net::UnityActivityInfoSendVo& request) {
    constexpr int32_t seconds = 600, raider = 13701;
    OwnActivity& own = activityOf(player);
    const auto action = uint32_t(request.action), kind = uint32_t(request.activityType);
    if (action == Info::LEAVE_ACTIVITY) return leaveContest(player);
    if (action == Info::JION_ACTIVITY) {
        if (!own.kind) return showHint(player, "该活动已结束");
        // The time is what remains of the guild's activity, not a full term: someone who joins 200
        // seconds after the start of a 600-second activity gets 400.
        openDungeon({&player}, {.map = activityMap,
                                .sharedBy = player.role->unityId,
                                .seconds = own.end - serverTime(player.world),
                                .waves = {{{raider, 4}}, {{raider, 6}}, {{raider, 8}}},
                                .cleared = finishOwnActivity});
    }
    if (action == Info::START_ACTIVITY) {
        // The subtraction is unsigned, so kind 0 wraps to a huge number and is refused along with
        // 7 and above. This test stands before the lookup in `starts`, which would otherwise gain
        // an entry for whatever number a client sends.
        if (own.kind || kind - 1 >= kindsOffered || own.starts[kind] >= startsADay ||
            player.role->unityJob < guild::Job::SUB_LEADER)
            return sendActivities(player, action, 1);
        ++own.starts[own.kind = kind];
        own.end = serverTime(player.world) + seconds;
        // The guild is dereferenced without a test, so a rank of SUB_LEADER or higher must imply
        // membership of a guild.
        for (Player* const member : guild::membersOf(player.world, *guild::guildOf(player)))
            sendActivities(*member, action);
        return;
    }
    sendActivities(player, action);
}

// The strongest guilds.
std::vector<const guild::Guild*> rivals(Player& player) {
    // The order of the ranking is kept, since callers pick guilds by index: 0 is red, 1 its
    // opponent, 2 and 3 the second pair, and 4 has the bye.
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
                // Neighbours in the ranking share a group: ranks 1 and 2 get 2, ranks 3 and 4 get
                // 3, and so on up to 5 for ranks 7 and 8.
                entry->sGroup = 2 + i / 2;
            }
        });
}

// The coming two matches, last week's, and a bye.
void sendMatches(Player& player, bool ownOnly) {
    const uint32_t lastResult = player.world.state<League>().lastResult;
    // `red` and `blue` are indexes into rivals(), and equal ones mark a bye. The second pair's
    // past result is fixed at blueWon, which must agree with endLeague, where guild 3 is paid as
    // the winner.
    const struct {
        size_t red, blue;
        uint32_t result;
    } matches[] = {{0, 1, undecided}, {2, 3, undecided}, {0, 1, lastResult}, {2, 3, blueWon}, {4, 4, bye}};
    // The bye needs a fifth guild: with fewer, at() throws std::out_of_range.
    const auto all = rivals(player);
    const auto* const own = guild::guildOf(player);
    const Fighter& fighter = player.state<Fighter>();
    // The matches that are being fought are still open.
    const int32_t next =
        nextActivityStart(player.world, league) - week * isActivityRunning(player.world, league);
    player.send<Process>(Protocol::MSG_UNITY_LEAGUE_PROCESS, [&](Process& vo) {
        vo.sAction = ownOnly ? Process::SYNC_SCHEDULE : Process::SYNC_RECORD;
        vo.cVoteWinCount = fighter.guessed;
        vo.nGameStartTime = uint32_t(next - week);
        vo.nGameEndTime = uint32_t(next);
        for (const auto& match : matches) {
            // The schedule holds just the matches of the player's own guild, so a player without a
            // guild gets an empty one.
            if (ownOnly && all.at(match.red) != own && all.at(match.blue) != own) continue;
            const bool isOpen = match.result == undecided;
            const auto entry = vo.vos.emplace_back(make<net::LeagueProcessVo>());
            entry->idMasterSyn = uint32_t(all.at(match.red)->id);
            entry->szMasterSynName = all[match.red]->name;
            if (match.blue != match.red) {
                entry->idViceSyn = uint32_t(all.at(match.blue)->id);
                entry->szViceSynName = all[match.blue]->name;
            }
            entry->cResult = match.result;
            entry->cTurns = isOpen ? 2 : 1;
            entry->sGroup = entry->cTurns;
            entry->nDate = uint32_t(isOpen ? next : next - week);
            // nParam tells the client which side the player backed. If he backed both, the second
            // guild stays, as it is tested last.
            for (const uint32_t side : {entry->idMasterSyn, entry->idViceSyn})
                if ((isOpen ? fighter.bets : fighter.lastBets).contains(side)) entry->nParam = side;
        }
    });
}

void bet(Player& player, const Params& params) {
    auto& bets = player.state<Fighter>().bets;
    // The test for an earlier bet comes first, so a second one on the same guild is refused before
    // any ingots are taken. The bet is recorded after the payment has succeeded.
    if (bets.contains(uint32_t(params[0])) || !pay(player, Money::ingots, stake))
        return sendScript(player, Small::MSG_UNITY_LEAGUE_VOTE, {}, 1);
    bets.insert(uint32_t(params[0]));
    sendMatches(player, false);
}

// The battle in which a player is; null elsewhere.
const Dungeon* battleOf(Player& player) {
    const Dungeon* const run = dungeonOf(player);
    return run && run->plan().map == battlefield ? run : nullptr;
}

void endLeague(World& world) {
    League& state = world.state<League>();
    // A draw goes to blue. The assignment below also puts both scores back to their starting
    // values, so after 160 to 150 red is noted as winner and the next league begins at 120 to 150.
    const bool red = state.red > state.blue;
    state = {.lastResult = red ? redWon : blueWon};
    for (const auto& player : world.game->players()) {
        if (battleOf(*player)) leaveContest(*player);
        showHint(*player, red ? "帮派联赛结束，红军获胜" : "帮派联赛结束，蓝军获胜");
        Fighter& fighter = player->state<Fighter>();
        // The right side is built in full before it is assigned, so `guessed` survives while kills
        // and falls return to zero and `bets` is left empty for the next league.
        fighter = {.lastBets = std::move(fighter.bets), .guessed = fighter.guessed};
        if (fighter.lastBets.empty()) continue;
        const auto all = rivals(*player);
        // The winner of the first match depends on the score, while the second is won by guild 3.
        // A right bet returns twice the stake, so 20 ingots for 10, and two right ones bring 40.
        for (const guild::Guild* const winner : {all.at(red ? 0 : 1), all.at(3)}) {
            if (!fighter.lastBets.contains(uint32_t(winner->id))) continue;
            ++fighter.guessed;
            give(*player, Money::ingots, 2 * stake);
            showHint(*player, "猜中" + winner->name + "获胜");
        }
    }
}

bool isRed(Player& player) {
    return guild::guildOf(player) == rivals(player).at(0);
}

void sendScores(const Dungeon& battle) {
    for (Player* const player : battle.party()) {
        const League& state = player->world.state<League>();
        const auto honour = int32_t(player->state<Fighter>().kills) * honourPerKill;
        sendActivityTime(*player, league);
        sendSmallAction(*player, Small::MSG_ACTIVITY_CAMP, {league, state.red, state.blue});
        sendSmallAction(*player, Small::MSG_ACTIVITY_INTEGRAL, {league, honour});
    }
}

void enterBattle(Player& player) {
    constexpr int32_t soldier = 13702;
    // One soldier wave is spawned again whenever it is beaten, so clearing the field does not
    // finish the battle. Those still in it when the league ends are taken out by endLeague.
    openDungeon({&player}, {.map = battlefield,
                            .sharedBy = league,
                            .seconds = activitySecondsLeft(player.world, league),
                            .waves = {{{soldier, 5}}},
                            .cleared = [](Dungeon& battle) { battle.spawn(battle.plan().waves.front()); }});
}

void onEnterMap(Player& player) {
    if (const Dungeon* const battle = battleOf(player)) sendScores(*battle);
    const Dungeon* const run = dungeonOf(player);
    if (run && run->plan().map == activityMap)
        sendSmallAction(player, Small::MSG_UNITY_ACTIVITY_INFO, {0, activityOf(player).end});
}

void countKill(Player& player) {
    constexpr int32_t points = 20;
    // Reached both from the world's kill event and from countFall. Outside the battlefield it does
    // nothing, so ordinary kills earn no points. A kill on it brings 20 points to the side and 10
    // honour to the player, and the new score goes to everyone in the battle.
    const Dungeon* const battle = battleOf(player);
    if (!battle) return;
    League& state = player.world.state<League>();
    (isRed(player) ? state.red : state.blue) += points;
    ++player.state<Fighter>().kills;
    give(player, Money::honour, honourPerKill);
    sendScores(*battle);
}

// Those who are on the field, the best first.
void sendWarRanks(Player& player, const net::WarRankSendVo& request) {
    using Ranks = net::WarRankReceiveVo;
    const Dungeon* const battle = battleOf(player);
    if (!battle) return;
    // A copy is sorted, so the battle's own party keeps its order. Fighters with equal kills stay
    // in party order.
    std::vector<Player*> fighters = battle->party();
    std::ranges::stable_sort(fighters, std::greater(),
                             [](Player* one) { return one->state<Fighter>().kills; });
    player.send<Ranks>(Protocol::MSG_WAR_RANK, [&](Ranks& vo) {
        vo.action = Ranks::WAR_ACTION_RANK;
        vo.param1 = request.param1;
        for (Player* const one : fighters) {
            const uint32_t side = isRed(*one) ? Ranks::RANKTYPE_RED : Ranks::RANKTYPE_BLUE;
            // Both sides are counted before the filters, so the totals cover fighters who are not
            // listed. For the same reason a full list skips the rest with `continue` instead of
            // ending the loop.
            ++(side == Ranks::RANKTYPE_RED ? vo.param3 : vo.param4);
            if (request.param1 != Ranks::RANKTYPE_ALL && request.param1 != side) continue;
            if (vo.rankVos.size() == request.param2) continue;
            const auto row = vo.rankVos.emplace_back(make<net::WarRankVo>());
            row->szName = one->role->name;
            row->sKillCount = one->state<Fighter>().kills;
            row->sBeKillCount = one->state<Fighter>().falls;
            row->unDamage = row->sKillCount * 4'000;
            row->nScore = row->sKillCount * honourPerKill;
        }
    });
}

} // namespace

// Creates a zero count on first use. The reference points into a map, so counts added later for
// other skills do not invalidate it.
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
    // False means that the skill is none of these and the caller may handle it. A refused or
    // unpaid cast still returns true.
    if (!row || !rules.contains(skillId)) return false;
    SkillCount& count = skillCount(player, skillId);
    if (!rules.at(skillId).usable(player)) return true;
    // Free uses go first. After them the price is useMp, paid in gift money or ingots; a row whose
    // price is 0 cannot be cast once they are gone.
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

void countFall(Player& player, Player* rival) {
    if (!battleOf(player)) return;
    // The fall counts whoever caused it, but the rival scores just when he is on the other side.
    // Two guilds that are both blue gain nothing from each other.
    ++player.state<Fighter>().falls;
    if (rival && isRed(player) != isRed(*rival)) countKill(*rival);
}

void addContests(World& world) {
    world.answer<net::UnityActivityInfoSendVo>(Protocol::MSG_UNITY_ACTIVITY_INFO, onActivity);
    // The counts are the guild's, so this clears them for all its members.
    world.onNewDay([](Player& player) { activityOf(player).starts.clear(); });
    world.answer<net::LeagueSignInfoSendVo>(Protocol::MSG_UNITY_LEAGUE_SIGNINFO, sendSignUps);
    world.answer<net::LeagueProcessSendVo>(
        Protocol::MSG_UNITY_LEAGUE_PROCESS, [](Player& player, const auto& request) {
            sendMatches(player, request.sAction == net::LeagueProcessSendVo::ACTION_REQ_SCHEDULE);
        });
    world.script(Small::MSG_UNITY_LEAGUE_VOTE, bet);
    defineActivity(world, league, {.ended = [&world] { endLeague(world); }, .join = enterBattle});
    world.answer<net::WarRankSendVo>(Protocol::MSG_WAR_RANK, sendWarRanks);
    world.onEnterMap(onEnterMap);
    world.onKill([](Player& player, const Figure&) { countKill(player); });
}

} // namespace world
