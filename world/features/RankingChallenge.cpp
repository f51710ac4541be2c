// The ranking challenge: a ladder of sample rivals, duels against their likenesses, and the logs.

#include "net/messages/ChatMessages.h"
#include "net/messages/RodeoMessages.h"
#include "world/Feature.h"
#include "world/features/Dungeons.h"
#include "world/features/Tasks.h"

namespace world {

namespace {

using Entry = net::RodeoVo;
using Fight = net::RodeoLogVo;
using Log = net::RodeoLogRecVo;

// Each code names a request registered in addRankingChallenge. Refusals go back through sendScript
// under the same code with a 1, while success is answered by fresh counters or the ladder itself.
enum Script : int32_t { askLadder = 1014, attack = 1015, buy = 1017, clearCoolDown = 1018, claim = 1019 };
constexpr int32_t counterData = 10001, badge = 2, arena = 2999, firstRival = 9'000'001;
constexpr int32_t attacksADay = 15, attackPrice = 10, pause = 180, duelSeconds = 60;
constexpr uint32_t won = 1, lost = 2;

constexpr const char* rivals[] = {"北冥子", "慕容雪", "萧无涯", "白子衿", "凌云志",
                                  "沈碧落", "燕归来", "苏晚晴", "石破云", "花解语"};

// After renumber, the entry at index i has rank i + 1. settle and sendLadder turn ranks straight
// into iterators, so any change to the order of places must be followed by renumber.
struct Ladder {
    std::vector<Ref<Entry>> places; // the first is rank 1
    std::vector<Ref<Fight>> fights; // the latest last
};
struct Duellist {
    int32_t startRank = 0; // 0: the last
    int32_t coolDownEnd = 0;
    // Doubles as the mark that a duel is still open: decide takes it out, and without it does
    // nothing.
    Ref<Entry> opponent; // while a duel is undecided
    bool started = false;
};
struct DuelsToday {
    int32_t made = 0, bought = 0;
    bool claimed = false;
};

// Ranks are rewritten from the positions. maxRank keeps the best rank, which is the smallest
// number, and 0 means none yet: an entry that goes from 5 to 3 and then to 7 keeps 3.
void renumber(Ladder& ladder) {
    uint32_t rank = 0;
    for (const auto& entry : ladder.places) {
        entry->rank = ++rank;
        if (entry->maxRank == 0 || rank < entry->maxRank) entry->maxRank = rank;
    }
}

// The winner of an attack upwards takes the loser's place, and those from there on move down.
void settle(Ladder& ladder, Entry& attacker, const Entry& defender, uint32_t result) {
    const auto& fight = ladder.fights.emplace_back(make<Fight>());
    fight->idUser = attacker.id;
    fight->idTarget = defender.id;
    fight->szName = attacker.szName;
    fight->szTargetName = defender.szName;
    fight->nResult = result;
    // The old rank must be read before the rotation and the new one after renumber, since both
    // come from the same field.
    fight->sOldRank = attacker.rank;
    // Only the attacker's streak changes; a defender neither gains nor loses one.
    attacker.streak = result == won ? attacker.streak + 1 : 0;
    // If rank 5 beats rank 2, A B C D E becomes A E B C D. Beating someone lower down moves
    // nobody. Only the handles move, so both references stay good.
    if (const auto first = ladder.places.begin(); result == won && defender.rank < attacker.rank)
        std::rotate(first + defender.rank - 1, first + attacker.rank - 1, first + attacker.rank);
    renumber(ladder);
    fight->sNewRank = attacker.rank;
}

// The first call fills the ladder with the rivals. Nothing takes entries out again, so an empty
// list means it has not been filled.
Ladder& ladderOf(World& world) {
    Ladder& ladder = world.state<Ladder>();
    if (!ladder.places.empty()) return ladder;
    // One face for each rival, read by the same index, so a new rival needs a face here too.
    constexpr uint32_t faces[] = {2010, 2, 2008, 2009, 2007, 2, 2003, 2009, 2006, 2};
    for (uint32_t i = 0; i < std::size(rivals); ++i) {
        const auto& rival = ladder.places.emplace_back(make<Entry>());
        rival->id = firstRival + i;
        rival->szName = rivals[i];
        // Levels fall from 66 for the first rival to 30 for the tenth.
        rival->level = 66 - 4 * i;
        rival->sex = i % 2;
        rival->lookface = faces[i];
    }
    renumber(ladder);
    // The second beats the first twice over, which restores the starting order but leaves two
    // fights that won rank 1, so the log of kings is not empty.
    for (int takeover = 0; takeover < 2; ++takeover)
        settle(ladder, *ladder.places[1], *ladder.places[0], won);
    return ladder;
}

Ref<Entry> findEntry(World& world, int32_t id) {
    for (const auto& entry : ladderOf(world).places)
        if (int32_t(entry->id) == id) return entry;
    return nullptr;
}

// Puts the player on the ladder the first time he is needed, and copies his name, level and looks
// from his role on every call. The reference stays valid because the ladder holds the entry too.
Entry& entryOf(Player& player) {
    Ref<Entry> own = findEntry(player.world, player.id());
    if (!own) {
        auto& places = ladderOf(player.world).places;
        // Counts from 1: a start rank of 4 inserts before the fourth entry and moves that one down
        // to 5. Zero or a rank beyond the ladder puts him last.
        const int32_t rank = player.state<Duellist>().startRank;
        own = *places.insert(
            rank > 0 && rank <= std::ssize(places) ? places.begin() + rank - 1 : places.end(), make<Entry>());
        own->id = uint32_t(player.id());
        renumber(ladderOf(player.world));
    }
    own->szName = player.role->name;
    own->level = uint32_t(player.role->level);
    own->sex = uint32_t(player.role->sex);
    own->lookface = uint32_t(player.role->face);
    return *own;
}

// May fall below zero, as the "duels" option sets any number made: 20 made and none bought gives
// -5. Callers therefore test for <= 0.
int32_t attacksLeft(Player& player) {
    return attacksADay + player.today<DuelsToday>().bought - player.today<DuelsToday>().made;
}

int32_t secondsOfPause(Player& player) {
    return std::max(player.state<Duellist>().coolDownEnd - serverTime(player.world), 0);
}

void sendCounters(Player& player) {
    const DuelsToday& today = player.today<DuelsToday>();
    setBadge(player, badge, attacksLeft(player));
    setTempData(player, counterData,
                {0, player.state<Duellist>().coolDownEnd, today.claimed, 0, today.made, today.bought});
}

// The player and those just above him, or the top of the ladder.
void sendLadder(Player& player, const Params& params) {
    // This comes first because it may add the player, which changes the size of the ladder used
    // below.
    const int64_t rank = entryOf(player).rank;
    const auto& places = ladderOf(player.world).places;
    // With 5 rows asked for, rank 8 gets ranks 4 to 8 and rank 3 gets 1 to 5. The clamp keeps the
    // range inside the ladder.
    const int64_t count = std::clamp<int64_t>(params[0], 1, std::ssize(places)), end = std::max(rank, count);
    sendCounters(player);
    player.send<net::RodeoReceiveVo>(Protocol::MSG_RODEO, [&](auto& vo) {
        vo.action = net::RodeoReceiveVo::MSG_RODEO_INFO;
        vo.rodeos.assign(places.begin() + end - count, places.begin() + end);
    });
}

void sendLogs(Player& player, const net::RodeoLogSendVo& request) {
    const auto& fights = ladderOf(player.world).fights;
    // Walks back from the latest fight and stops once enough are found. Each log goes out as a
    // message of its own, told apart by its action.
    const auto send = [&](uint32_t action, size_t most, auto belongs) {
        player.send<Log>(Protocol::MSG_RODEO_LOG, [&](Log& vo) {
            vo.action = action;
            for (auto fight = fights.rbegin(); fight != fights.rend() && vo.rodeoLogs.size() < most; ++fight)
                if (belongs(**fight)) vo.rodeoLogs.push_back(*fight);
        });
    };
    const auto id = uint32_t(player.id());
    // The old rank must be above 1, or each attack made by the reigning first would count as a new
    // takeover.
    send(Log::KING_LOG, request.param1,
         [](const Fight& fight) { return fight.sNewRank == 1 && fight.sOldRank > 1; });
    send(Log::SELF_LOG, request.param2,
         [id](const Fight& fight) { return fight.idUser == id || fight.idTarget == id; });
}

// Duels

void decide(Player& player, uint32_t result) {
    constexpr int64_t coinsALevel = 300, expALevel = 1200;
    // Taking the opponent out first lets a duel be decided only once, though a cleared dungeon, a
    // timeout and a lost fight can all lead here. The local handle keeps the entry for the lines
    // below.
    const Ref<Entry> opponent = std::exchange(player.state<Duellist>().opponent, nullptr);
    if (!opponent) return;
    Entry& own = entryOf(player);
    settle(ladderOf(player.world), own, *opponent, result);
    // The pause follows a win as well as a loss, unless the VIP level is high enough to be spared
    // it.
    if (vipLevel(player) < config::VipConfig::getNoneCdVipLevel(config::VipConfig::CDTYPE_arinanocd))
        player.state<Duellist>().coolDownEnd = serverTime(player.world) + pause;
    setAttribute(player, Attribute::HP, player.role->maxHp);
    sendCounters(player);
    hint(player, net::GameHintType::RODEO_RESLUT_DATA,
         {int32_t(result), int32_t(opponent->lookface), int32_t(own.lookface)}, own.szName, opponent->szName);
    // At level 40 a win brings 12,000 coins and 48,000 experience, a loss half of each.
    const int64_t divisor = result == won ? 1 : 2;
    give(player, Money::coins, own.level * coinsALevel / divisor);
    giveExp(player, own.level * expALevel / divisor);
    countDeed(player, Deed::ranking);
}

void strikeBack(Player& player) {
    strikeUntilDecided(
        player, [](Player& duellist) { return duellist.state<Duellist>().opponent != nullptr; },
        [](Player& duellist) { decide(duellist, lost); });
}

bool beginDuel(Player& player, int32_t opponentId) {
    const Ref<Entry> opponent = findEntry(player.world, opponentId);
    // A last second of pause is let pass. The opponent must already be on the ladder, so a player
    // who has never been entered there can't be challenged.
    if (!opponent || opponentId == player.id() || attacksLeft(player) <= 0 || secondsOfPause(player) > 1)
        return false;
    // Holds its own handle to the opponent, so it does not depend on the Duellist state, which is
    // set only after openDungeon.
    const auto meet = [opponent](Dungeon& run) {
        const auto level = int32_t(opponent->level);
        run.spawn(Figure{.name = opponent->szName,
                         .level = level,
                         .maxHp = 200 * level,
                         .face = int32_t(opponent->lookface),
                         .sex = int32_t(opponent->sex)});
    };
    // Leaving clears the opponent without settling: no log, reward or pause, but the attack stays
    // spent. As the opponent is set after this call, a departure handled during it can't wipe the
    // new one.
    openDungeon({&player},
                {.map = arena,
                 .seconds = duelSeconds,
                 .begun = meet,
                 .cleared = [&player](Dungeon&) { decide(player, won); },
                 .timedOut = [&player](Dungeon&) { decide(player, lost); },
                 .left = [](Dungeon&, Player& gone) { gone.state<Duellist>().opponent = nullptr; }});
    player.state<Duellist>().opponent = opponent;
    // Lets the next start-up action set off strikeBack, once for this duel.
    player.state<Duellist>().started = false;
    ++player.today<DuelsToday>().made;
    sendCounters(player);
    return true;
}

void buyAttack(Player& player, const Params&) {
    const auto* const vip = config::VipConfig::getVipStaticVo(vipLevel(player));
    int32_t& bought = player.today<DuelsToday>().bought;
    // Payment stands last, so nothing is charged when the day's limit for the VIP level is
    // reached.
    if (!vip || bought >= vip->arinacanbuytimes || !payGiftOrIngots(player, attackPrice))
        return sendScript(player, buy, {}, 1);
    ++bought;
    sendCounters(player);
}

void endPause(Player& player, const Params& params) {
    constexpr int32_t alsoAttack = 2;
    // The price depends on the seconds still to wait; with none left the request is refused and
    // nothing is paid.
    if (secondsOfPause(player) == 0 || !payToSkipWait(player, secondsOfPause(player)))
        return sendScript(player, clearCoolDown, {}, 1);
    // Must be cleared before beginDuel, which checks the pause itself.
    player.state<Duellist>().coolDownEnd = 0;
    sendCounters(player);
    if (params[0] == alsoAttack) beginDuel(player, params[1]);
}

void claimAward(Player& player, const Params&) {
    constexpr int64_t firstPrize = 100'000;
    // Marks the award as claimed in the same step as the test, so a second claim that day is
    // refused.
    if (std::exchange(player.today<DuelsToday>().claimed, true)) return sendScript(player, claim, {}, 1);
    // The prize is divided by the rank: 100,000 for the first, 25,000 for the fourth. entryOf
    // gives a rank of at least 1, so there is no division by zero.
    give(player, Money::coins, firstPrize / entryOf(player).rank);
    sendCounters(player);
}

} // namespace

void addRankingChallenge(World& world) {
    world.script(askLadder, sendLadder);
    world.script(attack, [](Player& player, const Params& params) {
        if (!beginDuel(player, params[0])) sendScript(player, attack, {}, 1);
    });
    world.script(buy, buyAttack);
    world.script(clearCoolDown, endPause);
    world.script(claim, claimAward);
    world.answer<net::RodeoLogSendVo>(Protocol::MSG_RODEO_LOG, sendLogs);
    world.smallAction(Small::MSG_ACTION_STARTUP, 1, [](Player& player, const Params&) {
        if (!std::exchange(player.state<Duellist>().started, true)) strikeBack(player);
    });

    world.newcomer([](Player& player) { setBadge(player, badge, attacksADay); });
    // Takes effect only when entryOf first adds him; once he has an entry, the start rank is no
    // longer read.
    world.veteran([](Player& player) { player.state<Duellist>().startRank = 4; });
    world.heroOption("rank", [](Player& player, const Word& rank) {
        player.state<Duellist>().startRank = int32_t(rank.number());
    });
    world.heroOption("duels", [](Player& player, const Word& made) {
        player.today<DuelsToday>().made = int32_t(made.number());
    });
}

} // namespace world
