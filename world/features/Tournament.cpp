// The martial tournament. It runs as a timed activity: sign-up, vote, three rounds and the prizes. Each
// player who has signed up fights made-up rivals.

#include "net/messages/ChatMessages.h"
#include "net/messages/ContestMessages.h"
#include "world/Feature.h"
#include "world/Lists.h"
#include "world/features/Activities.h"
#include "world/features/Dungeons.h"

namespace world {

namespace {

using net::WarfareGroupSendVo;
using net::WarfareInfoReceVo;
using net::WarfareInfoSendVo;
using Record = Ref<net::WarfarePlayerVo>;

constexpr int32_t tournament = 1600, arena = 1800, rivalFace = 2, rivalSex = 1;
constexpr int32_t levelToSignUp = 30, levelToVote = 20, ingotsForVote = 10, secondsToEnter = 30,
                  fightSeconds = 120;
constexpr uint32_t giftsByRank[] = {1000, 600, 300};
constexpr int32_t rivalCount = 30, firstRival = 1'320'001;

enum Status : int32_t { none = 0, signUp = 2, vote, grouping, fights, prizes };
enum Outcome : int32_t { win = 1, draw, loss };

struct Phase {
    Status status;
    int32_t round, seconds;
};
constexpr Phase phases[] = {{signUp, 0, 1800}, {vote, 0, 900},    {grouping, 1, 60},
                            {fights, 1, 180},  {grouping, 2, 60}, {fights, 2, 180},
                            {grouping, 3, 60}, {fights, 3, 180},  {prizes, 3, 180}};
constexpr size_t votePhase = 1, firstRound = 2, prizePhase = 8;

int32_t secondsBefore(size_t phase) {
    int32_t seconds = 0;
    for (size_t i = 0; i < phase; ++i) seconds += phases[i].seconds;
    return seconds;
}

struct Tournament {
    std::optional<size_t> phase;      // that was announced last
    std::map<int32_t, int32_t> votes; // by player
};

struct Entrant {
    bool signedUp = false, called = false, fighting = false;
    int32_t points = 0, lastRank = 0;
    std::string backed = "无";
};

// The phases are counted back from the activity's end. Outside of it, this is the start of the next one.
int32_t startTime(World& world) {
    if (!isActivityRunning(world, tournament)) return nextActivityStart(world, tournament);
    return serverTime(world) + activitySecondsLeft(world, tournament) - secondsBefore(std::size(phases));
}

Phase currentPhase(World& world) {
    const auto index = world.state<Tournament>().phase;
    return index ? phases[*index] : Phase{none, 0, 0};
}

// The rivals

Record rival(int32_t index) {
    constexpr const char* firstHalves[] = {"剑啸", "月下", "醉卧", "踏雪", "笑傲", "风起"};
    constexpr const char* secondHalves[] = {"九天", "独酌", "江南", "无痕", "长安"};
    constexpr const char* guilds[] = {"凌霄阁", "听雨楼", "#*#", "花果山"};
    const auto record = make<net::WarfarePlayerVo>();
    record->userId = firstRival + index;
    record->name = std::string(firstHalves[index % 6]) + secondHalves[index % 5];
    record->unityName = guilds[index % 4];
    record->level = 88 - index * 9 / 4;
    record->score = record->level * record->level * 12;
    record->point = rivalCount - index;
    record->param1 = 512'300 - 14'861 * index; // the damage
    return record;
}

// A player's opponents grow stronger from round to round; that of the last is his equal.
Record opponentOf(const Player& player, int32_t round) {
    constexpr int32_t rounds = 3;
    int32_t equal = 0;
    while (equal < rivalCount - rounds && rival(equal)->level > player.role->level) ++equal;
    return rival(equal + rounds - round);
}

// Puts a player into the place of a rival.
void replace(net::WarfarePlayerVo& record, const Player& player) {
    record.userId = player.id();
    record.name = player.role->name;
    record.unityName = player.role->unityName.empty() ? "#*#" : player.role->unityName;
    record.level = player.role->level;
    record.score = int32_t(player.role->score);
}

// Two records for each pairing. The pairings of a player's own list begin with him; in the list of all he
// stands beside his opponent.
std::vector<Record> pairings(Player& player, bool own) {
    const Entrant& entrant = player.state<Entrant>();
    const Phase phase = currentPhase(player.world);
    const int32_t round = std::max(phase.round, 1), opponent = opponentOf(player, round)->userId;
    std::vector<Record> records;
    for (int32_t pairing = 0; pairing < (own ? round : rivalCount / 2); ++pairing) {
        const Record first = rival(pairing),
                     second = own ? opponentOf(player, pairing + 1) : rival(rivalCount - 1 - pairing);
        const bool isHis =
            own || (entrant.signedUp && (first->userId == opponent || second->userId == opponent));
        if (isHis) {
            const Record& place = !own && first->userId == opponent ? second : first;
            replace(*place, player);
            place->point = entrant.points;
        }
        constexpr int32_t undecided = 1, firstWon = 2;
        for (const Record& record : {first, second}) {
            record->warId = pairing + 1;
            record->voteCount = player.world.state<Tournament>().votes[record->userId];
            record->fightResult = !isHis && phase.status >= fights ? firstWon + pairing % 3 : undecided;
            records.push_back(record);
        }
    }
    return records;
}

int32_t rankOf(Player& player) {
    const Entrant& entrant = player.state<Entrant>();
    return entrant.signedUp ? std::max(rivalCount + 1 - entrant.points, 1) : 0;
}

// Lists

template <class Reply>
void fillPage(Reply& reply, const WarfareGroupSendVo& request, const std::vector<Record>& records) {
    reply.page = request.page;
    reply.pageCount = request.pageCount;
    for (const Record& record : pageOf(records, std::max(request.page, 1), request.pageCount))
        reply.players.push_back(record);
}

void sendPairings(Player& player, const WarfareGroupSendVo& request) {
    using Reply = net::WarfareGroupReceVo;
    const bool own = request.action == WarfareGroupSendVo::REQUEST_TARGETLIST;
    const auto records = pairings(player, own);
    const Phase phase = currentPhase(player.world);
    player.send<Reply>(Protocol::MSG_WARFARE_GROUP, [&](Reply& vo) {
        vo.action = own ? Reply::WARFARE_GROUP_TARGET : Reply::WARFARE_GROUP_LIST;
        vo.myPoint = player.state<Entrant>().points;
        vo.myRank = rankOf(player);
        vo.myVoteName = player.state<Entrant>().backed;
        vo.fightCount = phase.round;
        vo.voteStatus = phase.status == vote && player.state<Entrant>().backed == Entrant().backed;
        vo.totalCount = int32_t(records.size() / 2);
        fillPage(vo, request, records);
    });
}

std::vector<Record> lastRanking(World& world) {
    std::vector<Record> records;
    for (int32_t i = 0; i < rivalCount; ++i) records.push_back(rival(i));
    for (const auto& player : world.game->players()) {
        const int32_t rank = player->state<Entrant>().lastRank;
        if (rank >= 1 && rank <= rivalCount) replace(*records[rank - 1], *player);
    }
    return records;
}

void sendRanking(Player& player, const WarfareGroupSendVo& request) {
    const auto records = lastRanking(player.world);
    player.send<net::WarfareRankReceVo>(Protocol::MSG_WARFARE_RANK, [&](auto& vo) {
        vo.action = net::WarfareRankReceVo::WARFARE_RANK_LIST;
        vo.totalCount = rivalCount;
        fillPage(vo, request, records);
    });
}

void sendInfo(Player& player, uint32_t action = WarfareInfoReceVo::ACT_ACTIVITEINFO) {
    const auto start = uint32_t(startTime(player.world));
    player.send<WarfareInfoReceVo>(Protocol::MSG_WARFARE_INFO, [&](WarfareInfoReceVo& vo) {
        vo.sAction = action;
        vo.nSignUpBegTime = start;
        vo.nSignUpEndTime = vo.nVoteBegTime = start + uint32_t(secondsBefore(votePhase));
        vo.nVoteEndTime = vo.nFightBegTime = start + uint32_t(secondsBefore(firstRound));
        vo.nFightEndTime = start + uint32_t(secondsBefore(prizePhase));
        vo.nSignUpType = player.state<Entrant>().signedUp;
        vo.sVoteLev = levelToVote;
        vo.sNeedLev = levelToSignUp;
        vo.sCurRank = uint32_t(rankOf(player));
        vo.sLastRank = uint32_t(player.state<Entrant>().lastRank);
        const auto winners = lastRanking(player.world);
        for (const uint32_t gift : giftsByRank) {
            const auto place = uint32_t(vo.vos.size());
            const Record& winner = winners[place];
            vo.vos.push_back({.nId = uint32_t(winner->userId),
                              .sRank = place + 1,
                              .sUserGem = gift,
                              .szUserName = winner->name});
        }
    });
}

// Phases

void sendStatus(Player& player) {
    const auto index = player.world.state<Tournament>().phase;
    if (!index) return;
    const int32_t left = startTime(player.world) + secondsBefore(*index + 1) - serverTime(player.world);
    sendSmallAction(player, Small::MSG_WARFARE_STATUS, {phases[*index].status, left, phases[*index].round});
}

// Asks a player who has signed up into his fight, until it is too late.
void callToFight(Player& player) {
    const auto index = player.world.state<Tournament>().phase;
    if (!index || !player.state<Entrant>().called) return;
    const int32_t begin = startTime(player.world) + secondsBefore(*index);
    const int32_t left = begin + secondsToEnter - serverTime(player.world);
    if (left > 0)
        sendSmallAction(player, Small::MSG_WARFARE_REMINDENTER, {phases[*index].round, left, player.id()});
}

void followPhases(World& world) {
    if (!isActivityRunning(world, tournament)) return;
    size_t index = 0;
    while (index < prizePhase && serverTime(world) >= startTime(world) + secondsBefore(index + 1)) ++index;
    if (std::exchange(world.state<Tournament>().phase, index) == index) return;
    for (const auto& player : world.game->players()) {
        sendInfo(*player);
        sendStatus(*player);
        Entrant& entrant = player->state<Entrant>();
        entrant.called = entrant.signedUp && phases[index].status == fights;
        callToFight(*player);
    }
}

// The player who won the last tournament; 0 if a rival did.
int32_t championOf(World& world) {
    const int32_t winner = lastRanking(world).front()->userId;
    return winner < firstRival ? winner : 0;
}

void sendChampion(Player& player) {
    hint(player, net::GameHintType::WARFARE_KINGID_UPDATE, {championOf(player.world)});
}

// The champion's statue in the city bears his name.
void nameStatue(World& world) {
    constexpr int32_t statueId = 398;
    const Figure* const statue = world.scene->find(statueId);
    if (!statue) return;
    Figure named = *statue;
    named.name = lastRanking(world).front()->name;
    world.scene->remove(statueId);
    world.scene->add(std::move(named));
}

void finish(World& world) {
    world.state<Tournament>() = {};
    for (const auto& player : world.game->players()) {
        const int32_t rank = rankOf(*player);
        player->state<Entrant>() = {.lastRank = rank};
        if (rank >= 1 && rank <= std::ssize(giftsByRank)) give(*player, Money::gift, giftsByRank[rank - 1]);
    }
    nameStatue(world);
    for (const auto& player : world.game->players()) {
        sendInfo(*player);
        sendChampion(*player);
    }
}

// "tournament 3" begins the phase with that index now.
void jumpToPhase(World& world, const std::string& arguments) {
    const size_t index = std::min(size_t(std::atoi(arguments.c_str())), prizePhase);
    startActivity(world, tournament, secondsBefore(std::size(phases)) - secondsBefore(index));
    followPhases(world);
}

// Requests

void signIn(Player& player, const Params&) {
    const bool inTime = currentPhase(player.world).status <= signUp;
    const bool allowed = player.role->level >= levelToSignUp && inTime;
    if (allowed) player.state<Entrant>().signedUp = true;
    if (!inTime) showHint(player, "报名已经结束");
    sendInfo(player);
    sendScript(player, Small::MSG_WARFARE_SIGNIN, {}, !allowed);
}

void takeVote(Player& player, const Params& params) {
    Entrant& voter = player.state<Entrant>();
    const auto index = int32_t(uint32_t(params[0]) - firstRival);
    const bool isRival = index >= 0 && index < rivalCount;
    const bool allowed = currentPhase(player.world).status == vote && player.role->level >= levelToVote &&
                         (isRival || params[0] == player.id()) && voter.backed == Entrant().backed &&
                         pay(player, Money::ingots, ingotsForVote);
    if (allowed) {
        ++player.world.state<Tournament>().votes[params[0]];
        voter.backed = isRival ? rival(index)->name : player.role->name;
    }
    sendScript(player, Small::MSG_WARFARE_VOTE, {}, !allowed);
}

Record opponentOfRound(const Player& player) {
    return opponentOf(player, currentPhase(player.world).round);
}

void endFight(Player& player, Outcome outcome) {
    Entrant& entrant = player.state<Entrant>();
    if (!std::exchange(entrant.fighting, false)) return;
    const int32_t points = outcome == win ? 10 : outcome == draw ? 5 : 1, gift = 5 * points;
    entrant.points += points;
    setAttribute(player, Attribute::HP, player.role->maxHp);
    give(player, Money::gift, gift);
    hint(player, net::GameHintType::WARFARE_RESULT_DATA, {outcome, 0, rivalFace, points, gift},
         opponentOfRound(player)->name);
}

void beginFight(Player& player, Dungeon& fight) {
    const Record rival = opponentOfRound(player);
    const int32_t opponent = fight.spawn(Figure{.name = rival->name,
                                                .level = rival->level,
                                                .maxHp = 200 * rival->level,
                                                .face = rivalFace,
                                                .sex = rivalSex});
    player.state<Entrant>().fighting = true;
    sendSmallAction(player, Small::MSG_WARFARE_COOLDOWN, {player.id(), opponent});
}

void enter(Player& player, const Params&) {
    DungeonPlan plan{.map = arena, .seconds = fightSeconds};
    plan.begun = [&player](Dungeon& fight) { beginFight(player, fight); };
    plan.cleared = [&player](Dungeon&) { endFight(player, win); };
    plan.timedOut = [&player](Dungeon&) { endFight(player, draw); };
    const bool called = std::exchange(player.state<Entrant>().called, false);
    if (called) openDungeon({&player}, plan);
    sendScript(player, Small::MSG_WARFARE_ENTER, {}, !called);
}

void ready(Player& player, const Params&) {
    Dungeon* const fight = dungeonOf(player);
    if (!fight || fight->plan().map != arena) return;
    fight->setCountdown(fightSeconds);
    sendSmallAction(player, Small::MSG_ACTIVITY_TIME, {tournament, fightSeconds});
    strikeUntilDecided(
        player, [](Player& entrant) { return entrant.state<Entrant>().fighting; },
        [](Player& entrant) { endFight(entrant, loss); });
}

} // namespace

void addTournament(World& world) {
    defineActivity(world, tournament, {.ended = [&world] { finish(world); }});
    world.onFurnish([&world] {
        nameStatue(world);
        every(world, 1000, [&world] { followPhases(world); });
    });
    world.onEnterMap(sendStatus);
    world.onLogin([](Player& player) {
        callToFight(player);
        if (championOf(player.world) != 0) sendChampion(player);
    });
    world.veteran([](Player& player) { player.state<Entrant>().lastRank = 4; });
    world.addServerCommand("tournament", [&world](const std::string& words) { jumpToPhase(world, words); });

    world.answer<WarfareInfoSendVo>(
        Protocol::MSG_WARFARE_INFO, [](Player& player, const WarfareInfoSendVo& request) {
            const bool timesOnly = request.sAction == WarfareInfoSendVo::REQ_ACTIVITETIME;
            sendInfo(player,
                     timesOnly ? WarfareInfoReceVo::ACT_ACTIVITETIME : WarfareInfoReceVo::ACT_ACTIVITEINFO);
        });
    world.answer<WarfareGroupSendVo>(Protocol::MSG_WARFARE_GROUP, sendPairings);
    world.answer<WarfareGroupSendVo>(Protocol::MSG_WARFARE_RANK, sendRanking);
    world.script(Small::MSG_WARFARE_SIGNIN, signIn);
    world.script(Small::MSG_WARFARE_VOTE, takeVote);
    world.script(Small::MSG_WARFARE_ENTER, enter);
    world.script(Small::MSG_WARFARE_GIVEUP,
                 [](Player& player, const Params&) { player.state<Entrant>().called = false; });
    world.script(Small::MSG_WARFARE_LEAVE, [](Player& player, const Params&) { leaveDungeon(player); });
    world.smallAction(Small::MSG_WARFARE_READY, ready);
}

} // namespace world
