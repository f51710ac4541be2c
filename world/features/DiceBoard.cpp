// The treasure hunt: a die moves the player over a board whose cells give rewards and tasks.

#include "net/messages/RodeoMessages.h"
#include "world/Feature.h"
#include "world/Lists.h"
#include "world/features/Tasks.h"

namespace world {

namespace {

using config::PullzeVo;
using Action = net::PuzzleActionType;

// Moves a player over the board by dice and pays for the cells he reaches. roll() spends a roll,
// plans the path on a copy of his Hunt, stores it and sends it to the client. The token's real
// position and the awards follow in finishWalk(), which the next state request or the next roll
// calls first. Rolls come back with time, but are only counted when refilledHunt() is called, so
// it has to run before they are read.
constexpr size_t badge = 1;
constexpr const char* adviceGiven = "得仙人指点，获得<font color='#00ff00'>500经验</font>";
constexpr int32_t openingLevel = 20, refillSeconds = 1800, firstRolls = 10;
constexpr int32_t boardTask = 63001, quickFinishScript = 1310, quickFinishPrice = 10;
enum CellKind { chest = 1, fight, riddle, treasure };

// A previous cell of 0 matches no link, so the first step may go any way. The path is filled by
// roll() and emptied by finishWalk().
struct Hunt {
    int32_t cell = 1, previous = 0;
    std::vector<int32_t> path; // that the token still walks
    int32_t rolls = firstRolls, nextRefill = 0;
    int32_t loadedDie = 0; // for scripts: the number that it always shows
    std::vector<Ref<config::PuzzleLogVo>> log;
};

Hunt& refilledHunt(Player& player) {
    Hunt& hunt = player.state<Hunt>();
    const auto* const vip = config::VipConfig::getVipStaticVo(vipLevel(player));
    const int32_t cap = vip ? vip->puzzle_count : firstRolls, now = serverTime(player.world);
    // Credits a roll for each interval that has passed. With 5 rolls, a cap of 10, nextRefill 1000
    // and now 4700, the refills at 1000, 2800 and 4600 make 8 rolls, and the next is due at 6400.
    for (; hunt.nextRefill > 0 && hunt.nextRefill <= now && hunt.rolls < cap;
         hunt.nextRefill += refillSeconds)
        ++hunt.rolls;
    // While the stock is full the wait starts anew at each call, so no time is saved up. A roll
    // spent from a full stock is due back 1800 seconds later.
    if (hunt.nextRefill == 0 || hunt.rolls >= cap) hunt.nextRefill = now + refillSeconds;
    setBadge(player, badge, hunt.rolls);
    return hunt;
}

bool hasTask(Player& player) {
    return taskState(player, boardTask) == TaskState::accepted;
}

void reply(Player& player, int32_t action, const std::vector<int32_t>& params = {}, int32_t result = 0) {
    player.send<net::PuzzleReceiveVo>(Protocol::PUZZLE_ACTION, [&](auto& vo) {
        vo.action = action;
        vo.result = result;
        vo.params.assign(params.begin(), params.end());
    });
}

void sendLog(Player& player, int32_t kind, const std::vector<Ref<config::PuzzleLogVo>>& entries) {
    player.send<net::PuzzleLogReceiveVo>(Protocol::PUZZLE_LOG, [&](auto& vo) {
        vo.action = kind;
        vo.logVec = entries;
    });
}

void addToLog(Player& player, const std::string& text) {
    constexpr size_t longest = 30;
    Hunt& hunt = player.state<Hunt>();
    const auto entry = make<config::PuzzleLogVo>();
    entry->posid = hunt.cell;
    entry->time = uint32_t(serverTime(player.world));
    entry->info = text;
    // Drops the oldest entry at the limit, so the log holds the latest 30. Only the new entry is
    // sent here; the whole log goes out on request.
    if (hunt.log.size() == longest) hunt.log.erase(hunt.log.begin());
    hunt.log.push_back(entry);
    sendLog(player, net::PuzzleLogType::GET_ONE_PUZZLE_LOG, {entry});
}

// Any neighbour but the one from which the player came.
int32_t nextCell(const Hunt& hunt) {
    const PullzeVo& cell = *tables().pullzeCfg.find(hunt.cell);
    std::vector<int32_t> ways;
    // A link of 0 is an unused slot. The board has to leave a way other than back from every cell,
    // as the choice below needs at least one.
    for (const int32_t link : {cell.link_id1, cell.link_id2, cell.link_id3, cell.link_id4})
        if (link != 0 && link != hunt.previous) ways.push_back(link);
    // A loaded die takes the first way instead of a random one, so a script walks the same route
    // each time.
    return hunt.loadedDie ? ways.front() : anyOf(ways);
}

// A treasure is also taken in passing.
void enterCell(Player& player, bool lands) {
    // Treasure is tested first and without `lands`. On a path of three cells, a treasure on the
    // first still pays, while a chest there gives nothing.
    const int32_t kind = tables().pullzeCfg.find(player.state<Hunt>().cell)->icon;
    if (kind == treasure) {
        give(player, Money::gift, 20);
        addToLog(player, "寻得天宫至宝，获得<font color='#ff8a00'>20礼金</font>");
    } else if (lands && kind == chest) {
        give(player, Money::coins, 2000);
        addToLog(player, "打开宝箱，获得<font color='#ffff00'>2000铜币</font>");
    } else if (lands && kind == riddle) {
        giveExp(player, 500);
        addToLog(player, adviceGiven);
    } else if (lands) {
        // Landing on any kind not tested above starts the task, not just on a fight. The task then
        // blocks further rolls while it is accepted.
        startTask(player, boardTask);
        addToLog(player, "妖物拦路，接到<font color='#00fff0'>天宫任务</font>");
    }
}

// The client asks for the state when its token has walked the path. Only then are the cells' awards given.
void finishWalk(Player& player) {
    Hunt& hunt = player.state<Hunt>();
    // Empties the stored path before any award is given, so a second call finds nothing to pay
    // for.
    const auto path = std::exchange(hunt.path, {});
    for (size_t i = 0; i < path.size(); ++i) {
        // The cell moves on and the old one becomes the previous: from 5 to 6 leaves cell 6,
        // previous 5. This comes before enterCell(), which reads the cell for the award and the
        // log.
        hunt.previous = std::exchange(hunt.cell, path[i]);
        enterCell(player, i + 1 == path.size());
    }
}

void sendState(Player& player, const net::PuzzleSendVo&) {
    finishWalk(player);
    const Hunt& hunt = refilledHunt(player);
    reply(player, Action::GET_PUZZLE_INFO,
          {player.role->level >= openingLevel, hunt.cell, hunt.previous, hunt.nextRefill, hunt.rolls,
           hasTask(player) ? boardTask : 0});
}

void roll(Player& player, const net::PuzzleSendVo&) {
    // Settles the last walk even if the client never asked for the state. A task started by that
    // landing then counts in the refusal below.
    finishWalk(player);
    Hunt& hunt = refilledHunt(player);
    const bool refused = player.role->level < openingLevel || hunt.rolls == 0 || hasTask(player);
    reply(player, Action::REQUEST_DICE, {}, refused);
    if (refused) return;
    setBadge(player, badge, --hunt.rolls);
    // The copy walks ahead, while the player's own cell and previous stay where they are until
    // finishWalk().
    Hunt ahead = hunt;
    for (int32_t left = hunt.loadedDie ? hunt.loadedDie : 1 + platform::randomBelow(6); left > 0; --left) {
        // nextCell() is evaluated first, with the old cell and previous; only then does the cell
        // change and the old one become the previous.
        ahead.previous = std::exchange(ahead.cell, nextCell(ahead));
        hunt.path.push_back(ahead.cell);
    }
    reply(player, Action::START_DICE, hunt.path);
    reply(player, Action::END_DICE);
}

void quickFinish(Player& player, const Params&) {
    // The price is only asked for when there is a task to finish.
    const bool paid = hasTask(player) && payGiftOrIngots(player, quickFinishPrice);
    if (paid) finishTask(player, boardTask);
    sendScript(player, quickFinishScript, {}, !paid);
}

} // namespace

void addDiceBoard(World& world) {
    world.answer<net::PuzzleSendVo>(Protocol::PUZZLE_ACTION, Action::SEARCH_PUZZLE_INFO, sendState);
    world.answer<net::PuzzleSendVo>(Protocol::PUZZLE_ACTION, Action::REQUEST_DICE, roll);
    world.answer<net::PuzzleSendVo>(
        Protocol::PUZZLE_ACTION, Action::SEARCH_PUZZLE_LOG, [](Player& player, const auto&) {
            sendLog(player, net::PuzzleLogType::GET_ALL_PUZZLE_LOG, player.state<Hunt>().log);
        });
    world.script(quickFinishScript, quickFinish);
    world.newcomer([](Player& player) { setBadge(player, badge, firstRolls); });
    world.veteran([](Player& player) { addToLog(player, adviceGiven); }); // on the first cell
    // dice=ROLLS,NUMBER
    world.heroOption("dice", [](Player& player, const Word& value) {
        // "3,6" gives 3 rolls and a die that shows 6; "3,0" makes the die random again. Both
        // numbers are needed.
        setBadge(player, badge, player.state<Hunt>().rolls = numbersOf(value)[0]);
        player.state<Hunt>().loadedDie = numbersOf(value)[1];
    });
}

} // namespace world
