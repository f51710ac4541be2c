// The story dungeons: entries, stages with their score cards, sweeps and the meditation.

#include "net/messages/DungeonMessages.h"
#include "world/Feature.h"
#include "world/features/Dungeons.h"
#include "world/features/Guide.h"
#include "world/features/Tasks.h"
#include "world/features/Theater.h"

namespace world {

namespace {

using Card = net::StoryScoreCardVo;
using Score = net::StoryScoreReceiveVo;
using Stage = config::StoryStaticVo;
using Sweeps = net::SweepReceiveVo;

// Lets a single player fight story stages for entries, repeat cleared ones as timed sweeps and
// collect a meditation income from them. enterStage opens a dungeon whose end calls score, which
// records stars, pays and deals cards for claimCard to turn into one more prize. The stars open
// the second mode, permit sweeps and determine the meditation's income. Progress, entries and the
// running sweep are shared through Story, the daily counters through StoryToday. Entries change
// only through changeEntries, which also runs the timer that gives them back.
enum Script : int32_t {
    meditate = 1008,
    startSweep,
    stopSweep,
    sweepOnce,
    speedUp,
    clearCoolDown,
    enter = 1024,
    buy = 1032
};
constexpr int32_t meditationData = 11010, sweepData = 11011, badge = 0;
// The two modes are used as numbers in three ways: as the client's mode, as index mode - 1 into
// the stars, and as bits in the state that sendStory builds. Other values would break the last
// two. Stage 7 is played on map 2107.
constexpr int32_t nightmare = 1, sweetDream = 2, city = 1003, firstMap = 2100; // plus the stage's id
// entryReturns is in seconds, as is meditationPause below; after() takes milliseconds, hence the
// factor of 1000 in changeEntries.
constexpr int32_t mostEntries = 20, entryReturns = 1800, entriesBought = 5, entriesPrice = 50;
constexpr int32_t meditations = 10, meditationPause = 300, coolDownToken = 610004;
constexpr int32_t whetstone = 640001, peach = 600001, iron = 620001;

// One order of `ordered` runs, of which `done` are paid. start and end are server times in
// seconds. The default value stands for no sweep, so assigning {} ends one.
struct Sweep {
    const Stage* stage = nullptr; // null while none runs
    int32_t mode = 0, start = 0, end = 0, done = 0, ordered = 0;
};

struct Story {
    // Index 0 holds the nightmare's stars and index 1 the sweet dream's; 0 means not cleared in
    // that mode.
    std::map<int32_t, std::array<uint32_t, 2>> stars; // by stage and mode
    // nextEntry is the time at which an entry comes back. 0 means that no timer is pending.
    int32_t entries = mostEntries, nextEntry = 0;
    // The server time at which the pause ends. A time in the past, or 0, means no pause.
    int32_t meditationEnd = 0;
    Sweep sweep;
    std::vector<Ref<Card>> cards; // until one is claimed
};

struct StoryToday {
    int32_t purchases = 0, meditated = 0;
};

int32_t now(Player& player) {
    return serverTime(player.world);
}

void refuse(Player& player, Script script) {
    sendScript(player, script, {}, 1);
}

// Any mode other than nightmare reads the hard column, so the mode has to be checked before.
int32_t coinsOf(const Stage& stage, int32_t mode) {
    return int32_t(mode == nightmare ? stage.normalMoney : stage.hardMoney);
}

int32_t expOf(const Stage& stage, int32_t mode) {
    return int32_t(mode == nightmare ? stage.normalExp : stage.hardExp);
}

// The mode can come straight from a request, so it is checked before it becomes an index into the
// two stars. Looking with contains() keeps the query from creating a record, which would open the
// sweet dream.
bool hasCleared(Player& player, int32_t stage, int32_t mode) {
    const auto& stars = player.state<Story>().stars;
    return (mode == nightmare || mode == sweetDream) && stars.contains(stage) &&
           stars.at(stage)[size_t(mode - 1)] > 0;
}

// Entries

void sendStory(Player& player) {
    const Story& story = player.state<Story>();
    setBadge(player, badge, story.entries);
    player.send<net::StoryFbReceiveVo>(Protocol::MSG_STORYFB, [&](auto& vo) {
        vo.action = net::StoryFbReceiveVo::MSG_STORYFB_UPDATE;
        vo.param1 = mostEntries;
        vo.param2 = uint32_t(story.entries);
        vo.param3 = uint32_t(player.today<StoryToday>().purchases);
        vo.param4 = uint32_t(story.nextEntry);
        for (const auto& [id, stars] : story.stars) {
            const auto& record = vo.storyFbs.emplace_back(make<net::StoryFbVo>());
            record->id = uint32_t(id);
            // 1 with only the nightmare cleared, 3 with both.
            record->state = (stars[0] ? nightmare : 0) | (stars[1] ? sweetDream : 0);
            record->param1 = stars[0];
            record->param2 = stars[1];
        }
    });
}

// Every gain or loss of entries passes here, so that the limits hold, the timer runs and the
// client hears of it. The sum is clamped: 18 and 5 bought make 20.
void changeEntries(Player& player, int32_t change) {
    Story& story = player.state<Story>();
    story.entries = std::clamp(story.entries + change, 0, mostEntries);
    // nextEntry doubles as the mark of a pending timer, so there is one at a time however many
    // entries are spent.
    if (story.entries < mostEntries && story.nextEntry == 0) {
        story.nextEntry = now(player) + entryReturns;
        after(player, entryReturns * 1000, [](Player& later) {
            // Cleared before the call below, which can then start the next timer. From 17 entries
            // this gives 18, 19 and 20 at half-hour steps and then stops.
            later.state<Story>().nextEntry = 0;
            changeEntries(later, 1);
        });
    }
    sendStory(player);
}

void buyEntries(Player& player, const Params&) {
    const auto* const vip = config::VipConfig::getVipStaticVo(vipLevel(player));
    int32_t& purchases = player.today<StoryToday>().purchases;
    // Paying is the last condition, so that a refusal for any other reason costs nothing.
    if (!vip || purchases >= vip->storybuytimes || player.state<Story>().entries == mostEntries ||
        !payGiftOrIngots(player, entriesPrice))
        return refuse(player, buy);
    ++purchases;
    changeEntries(player, entriesBought);
    sendSmallAction(player, Small::SYN_STORY_TIMES, {mostEntries, player.state<Story>().entries, purchases});
}

// Stages

Ref<Card> card(int32_t index, int32_t kind, int32_t typeOrAmount, int32_t count = 1) {
    const auto made = make<Card>();
    made->index = index;
    made->awardType = kind;
    // For coins and experience this field holds the amount, for an item its type; claimCard reads
    // it the same way.
    made->itemType = typeOrAmount;
    made->count = count;
    return made;
}

void score(Dungeon& run, const Stage& stage, int32_t mode) {
    constexpr int32_t secondsForAStar = 90, secondsToLeave = 60;
    Player& player = *run.party().front();
    Story& story = player.state<Story>();
    // Up to 89 seconds earn three stars, 90 to 179 two, and anything longer one.
    const int32_t stars = std::max(3 - run.secondsPlayed() / secondsForAStar, 1);
    const int32_t coins = coinsOf(stage, mode), exp = expOf(stage, mode);
    // Creates the stage's record on the first clear. That record is what enterStage asks for
    // before it opens the sweet dream.
    uint32_t& best = story.stars[int32_t(stage.id)][size_t(mode - 1)];
    best = std::max(best, uint32_t(stars));
    // Replaces cards that were left unclaimed. The sweet dream, as mode 2, doubles the whetstones
    // to 4 and the iron to 2.
    story.cards = {card(1, Card::COINS, coins), card(2, Card::EXP, exp / 2),
                   card(3, Card::ITEM, whetstone, 2 * mode), card(4, Card::ITEM, peach, 3),
                   card(5, Card::ITEM, iron, mode)};
    // The stage's own reward is paid at once and does not depend on a card being claimed.
    give(player, Money::coins, coins);
    giveExp(player, exp);
    countDeed(player, Deed::story, int32_t(stage.mapid));
    sendStory(player);
    run.setCountdown(secondsToLeave);
    player.send<Score>(Protocol::STORY_PASS_AWARD, [&](Score& vo) {
        vo.action = Score::STORY_SCORE_AWARD;
        vo.type = int32_t(stage.id);
        vo.mode = mode;
        vo.star = stars;
        vo.money = coins;
        vo.exp = exp;
        vo.awardVec = story.cards;
    });
}

void claimCard(Player& player, const net::StoryScoreSendVo& request) {
    // The cards are taken away before the index is checked, so one deal allows one claim. A second
    // request finds none and fails, and a wrong index forfeits them.
    const auto cards = std::exchange(player.state<Story>().cards, {});
    // The client counts cards from 1.
    const bool dealt = request.index >= 1 && request.index <= std::ssize(cards);
    if (dealt) {
        const Card& won = *cards[size_t(request.index - 1)];
        if (won.awardType == Card::COINS) give(player, Money::coins, won.itemType);
        if (won.awardType == Card::EXP) giveExp(player, won.itemType);
        if (won.awardType == Card::ITEM) giveItem(player, won.itemType, won.count);
    }
    player.send<Score>(Protocol::STORY_PASS_AWARD, [&](Score& vo) {
        vo.action = dealt ? Score::STORY_SCORE_AWARD_SUCCESS : Score::STORY_SCORE_AWARD_FAIL;
    });
}

// The monsters that a stage's row names: the first as the rank and file, the last as their chief.
std::vector<Wave> wavesOf(const Stage& stage) {
    // Sorted by position, so the first and last entries are the first and last names in the text.
    // If two titles match at the same place, the one met first stays.
    std::map<size_t, int32_t> named; // by their place in the text
    for (const auto& [type, monster] : tables().monsterInfo)
        if (const size_t at = stage.foeInfo.find(monster->title); at != std::string::npos)
            named.emplace(at, type);
    if (named.empty()) return {};
    // With a single name both are the same monster. The result is a wave of three common ones,
    // then one of two with the chief.
    const int32_t common = named.begin()->second, chief = named.rbegin()->second;
    return {{{common, 3}}, {{common, 2}, {chief, 1}}};
}

// The tutorial's hero is greeted by a cut-scene.
void greet(Dungeon& run) {
    constexpr int32_t firstStep = 33, lastStep = 37, plot = 10111;
    Player& player = *run.party().front();
    if (guideSteps(player).main >= firstStep && guideSteps(player).main <= lastStep) playPlot(player, plot);
}

void enterStage(Player& player, const Params& params) {
    const int32_t id = params[0], mode = params[1];
    const Stage* const stage = tables().storyFbCfg.find(id);
    // The sweet dream needs an earlier clear of the stage; any other mode is refused.
    const bool modeOpen =
        mode == nightmare || (mode == sweetDream && player.state<Story>().stars.contains(id));
    if (!stage || !modeOpen || player.state<Story>().entries == 0 ||
        int32_t(player.role->level) < stage->limitLevel)
        return refuse(player, enter);
    // With limitLevel 20 the nightmare has level 20 and 600 seconds, the sweet dream level 25 and
    // 300. The callback keeps a pointer to the stage's row, which therefore has to outlive the
    // run.
    const DungeonPlan plan{.map = firstMap + id,
                           .seconds = mode == nightmare ? 600 : 300,
                           .level = stage->limitLevel + 5 * (mode - 1),
                           .waves = wavesOf(*stage),
                           .begun = greet,
                           .cleared = [stage, mode](Dungeon& run) { score(run, *stage, mode); }};
    openDungeon({&player}, plan);
    // The entry is spent on opening, whatever comes of the run.
    changeEntries(player, -1);
}

// Sweeps

void sendSweep(Player& player) {
    const Sweep& sweep = player.state<Story>().sweep;
    // The end goes before the start. A stage of 0 stands for no sweep.
    setTempData(player, sweepData,
                {sweep.end, sweep.start, sweep.done, sweep.ordered,
                 sweep.stage ? int32_t(sweep.stage->id) : 0, sweep.mode});
}

// Pays one run, counts it and returns its record for the client. A sweep has to be set, since its
// stage is read unchecked.
Ref<net::SweepVo> playRun(Player& player) {
    Sweep& sweep = player.state<Story>().sweep;
    const auto run = make<net::SweepVo>();
    run->money = uint32_t(coinsOf(*sweep.stage, sweep.mode));
    run->exp = uint32_t(expOf(*sweep.stage, sweep.mode));
    // Odd runs add a fifth of the coins, even ones two whetstones: at 1000 coins, runs 1 and 3 pay
    // 1200 and runs 2 and 4 pay 1000 with the stones.
    if (++sweep.done % 2 == 0) {
        run->type1 = whetstone;
        run->num1 = 2;
        giveItem(player, whetstone, 2);
    } else {
        run->randomMoney = int32_t(run->money / 5);
    }
    give(player, Money::coins, run->money + run->randomMoney);
    giveExp(player, run->exp);
    // Entries are taken as runs are paid, not when they are ordered, so a cancelled sweep costs
    // none for its remaining runs.
    changeEntries(player, -1);
    return run;
}

void sendRuns(Player& player, uint32_t action, std::vector<Ref<net::SweepVo>> runs = {}) {
    player.send<Sweeps>(Protocol::MSG_STORY_SWEEP, [&](Sweeps& vo) {
        vo.action = action;
        vo.sweepVos = std::move(runs);
    });
}

void orderSweep(Player& player, const Params& params) {
    const int32_t id = params[0], mode = params[1], runs = params[2];
    Story& story = player.state<Story>();
    // hasCleared also vets the stage and the mode from the request, so the row below can be read.
    if (!hasCleared(player, id, mode) || runs < 1 || runs > story.entries || player.role->mapId != city)
        return refuse(player, startSweep);
    const Stage* const stage = tables().storyFbCfg.find(id);
    story.sweep = {stage, mode, now(player), now(player) + runs * int32_t(stage->time), 0, runs};
    sendSweep(player);
}

void finishDueRuns(Player& player, const Params&) {
    constexpr int32_t clockTolerance = 3;
    Sweep& sweep = player.state<Story>().sweep;
    if (!sweep.stage) return refuse(player, sweepOnce);
    // A run is due when its own share of time is over, and playRun advances `done`. With 60
    // seconds a run and one paid, the second is due 120 seconds after the start and is paid from
    // 117 on.
    while (sweep.done < sweep.ordered &&
           sweep.start + (sweep.done + 1) * int32_t(sweep.stage->time) <= now(player) + clockTolerance)
        sendRuns(player, Sweeps::MSG_SWEEP_UPDATE, {playRun(player)});
    if (sweep.done == sweep.ordered) sweep = {};
}

void finishAllRuns(Player& player, const Params&) {
    Sweep& sweep = player.state<Story>().sweep;
    if (!sweep.stage || !payToSkipWait(player, sweep.end - now(player))) return refuse(player, speedUp);
    std::vector<Ref<net::SweepVo>> runs;
    while (sweep.done < sweep.ordered) runs.push_back(playRun(player));
    // The page is sent while the sweep still exists, with an end that leaves no waiting time.
    // Resetting it first would send zeros instead.
    sweep.end = now(player);
    sendSweep(player);
    sendRuns(player, Sweeps::MSG_SWEEP_INFO, std::move(runs));
    sendRuns(player, Sweeps::MSG_SWEEP_REFRESH);
    sweep = {};
}

void cancelSweep(Player& player, const Params&) {
    // The exchange clears the sweep and tells in one step whether there was one. Runs already paid
    // stay paid.
    if (!std::exchange(player.state<Story>().sweep, {}).stage) return refuse(player, stopSweep);
    sendSweep(player);
}

// Meditation

void sendMeditation(Player& player) {
    const platform::LocalDate date = serverDate(player.world);
    // The date as one number. The month counts from 0, so year 2024, month 0, day 5 gives
    // 20240105.
    const int32_t stamp = date.year * 10'000 + (date.month + 1) * 100 + date.day;
    setTempData(player, meditationData,
                {player.state<Story>().meditationEnd, stamp, player.today<StoryToday>().meditated});
}

void collect(Player& player, const Params&) {
    Story& story = player.state<Story>();
    int32_t& meditated = player.today<StoryToday>().meditated;
    // Needs at least one recorded stage and a collection left today. The pause may still have one
    // second to run, which allows for a client clock slightly ahead.
    if (story.stars.empty() || meditated >= meditations || story.meditationEnd > now(player) + 1)
        return refuse(player, meditate);
    int64_t coins = 0, exp = 0;
    // A stage cleared in both modes pays for each of them.
    for (const auto& [id, stage] : tables().storyFbCfg)
        for (const int32_t mode : {nightmare, sweetDream})
            if (hasCleared(player, id, mode)) coins += coinsOf(*stage, mode), exp += expOf(*stage, mode);
    const auto* const vip = config::VipConfig::getVipStaticVo(vipLevel(player));
    // A levyincome of 20 turns 1000 coins into 1200. Without a VIP row it stays at 100 percent.
    const int64_t percent = 100 + (vip ? vip->levyincome : 0);
    give(player, Money::coins, coins * percent / 100);
    giveExp(player, exp * percent / 100);
    ++meditated;
    if (vipLevel(player) < config::VipConfig::getNoneCdVipLevel(config::VipConfig::CDTYPE_storynocd))
        story.meditationEnd = now(player) + meditationPause;
    sendMeditation(player);
}

void endPause(Player& player, const Params&) {
    int32_t& end = player.state<Story>().meditationEnd;
    // Without a running pause nothing is taken. Otherwise a token is tried first, and the
    // remaining wait is paid for only if there is none.
    if (end <= now(player) || !(takeItems(player, coolDownToken) || payToSkipWait(player, end - now(player))))
        return refuse(player, clearCoolDown);
    end = 0;
    sendMeditation(player);
}

// The first stages are cleared as nightmares, and the first half of them as sweet dreams too.
void clearStages(Player& player, int32_t count) {
    // For a count of 10, stages 1 to 10 get three nightmare stars, and stages 1 to 5 get 3, 2, 1,
    // 3 and 2 as sweet dreams. Existing stars are overwritten.
    for (const auto& [id, stage] : tables().storyFbCfg)
        if (id <= count)
            player.state<Story>().stars[id] = {3, 2 * id <= count ? uint32_t(3 - (id - 1) % 3) : 0};
}

} // namespace

void addStoryDungeons(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYSTORYFBINFO, [](Player& player) {
        sendStory(player);
        sendRuns(player, Sweeps::MSG_SWEEP_INFO);
        if (player.state<Story>().sweep.stage) sendSweep(player);
    });
    // A reconnection closes the client's windows, and the runs are only paid while its sweep page asks.
    world.onEnterMap([](Player& player) {
        constexpr int32_t mainCity = 1003;
        if (player.state<Story>().sweep.stage && player.role->mapId == mainCity) sendSweep(player);
    });
    world.smallAction(Small::ASK_STORY_INFO, [](Player& player, const Params&) { sendStory(player); });
    world.script(enter, enterStage);
    world.script(buy, buyEntries);
    world.answer<net::StoryScoreSendVo>(Protocol::STORY_PASS_AWARD, claimCard);
    world.script(startSweep, orderSweep);
    world.script(sweepOnce, finishDueRuns);
    world.script(speedUp, finishAllRuns);
    world.script(stopSweep, cancelSweep);
    world.script(meditate, collect);
    world.script(clearCoolDown, endPause);

    world.veteran([](Player& player) {
        clearStages(player, 10);
        giveItem(player, coolDownToken, 2);
    });
    world.heroOption("stages",
                     [](Player& player, const Word& count) { clearStages(player, int32_t(count.number())); });
    // Goes through changeEntries as a difference, so the limits and the timer apply: 5 wanted with
    // 20 there is a change of -15.
    world.heroOption("entries", [](Player& player, const Word& count) {
        changeEntries(player, int32_t(count.number()) - player.state<Story>().entries);
    });
}

} // namespace world
