// The tasks of the static table: NPCs offer them, deeds advance them, and handing them in pays their rewards.

#include "world/features/Tasks.h"

#include "net/messages/ChatMessages.h"
#include "platform/utils/StringUtils.h"
#include "stores/CityWarCustomData.h"
#include "world/Feature.h"
#include "world/features/Dialogs.h"
#include "world/features/Guild.h"

#include <cmath>
#include <set>

namespace world {

using config::TaskVo;
using net::TaskInfoReceive;
using Status = net::TaskInfoReceiveVo;

namespace {

// Tracks each player's tasks from acceptance to reward and tells the client of each step. A task
// is in progress while it has a count, handed in while it is in the done set, and open otherwise.
// accept starts it, countDeed raises the count, and handIn moves it to the done set, makes the
// next one available and pays. An id is chain * 1000 + step, and most rules on order follow from
// that. Listeners hear of accepting, handing in, giving up and the daily reset, but not of mere
// counts.
enum Type { sideTask = 1, dayTask = 2, targetTask = 4 };
constexpr int32_t stepsPerChain = 1000, firstTask = 1001;

// An id should be in only one of the two containers; startTask, handIn and setChain keep it so,
// and taskState lets the count win. `asked` is reset at each login until the client requests its
// list.
struct Tasks {
    std::map<int32_t, int32_t> counts; // of the tasks in progress, by id
    std::set<int32_t> done;
    bool asked = false;
};

struct Listeners {
    std::vector<std::function<void(Player&, int32_t)>> changed;
};

int32_t chainOf(int32_t id) {
    return id / stepsPerChain;
}

// Requests name a task by its chain and its step there.
const TaskVo* taskOf(const Params& params) {
    // The numbers come from the client. Unsigned arithmetic lets huge ones wrap instead of
    // overflowing, and the result is then simply looked up. Chain 1 and step 4 give 1004.
    return tables().taskInfo.find(int32_t(uint32_t(params[0]) * stepsPerChain + uint32_t(params[1])));
}

// A missing field reads as 0, which the callers use as "no count", "no kind" or "anything".
double field(std::string_view text, std::string_view separator, size_t index) {
    const auto fields = platform::StringUtils::split(text, separator);
    return index < fields.size() ? platform::parseNumber(fields[index]) : 0;
}

// How often something has to be done stands in the progress text, "…$0$/$5$". An errand has no count.
int32_t target(const TaskVo& task) {
    // Splitting that text at "$" puts 0 at index 1, the slash at 2 and the 5 at index 3.
    return platform::toInt(field(task.taskProcess, "$", 3));
}

// An errand has a target of 0, so it is finished as soon as it is accepted. A task that is not in
// progress is not finished.
bool isFinished(Player& player, const TaskVo& task) {
    const auto& counts = player.state<Tasks>().counts;
    return counts.contains(task.id) && counts.at(task.id) >= target(task);
}

bool isOfSiege(const TaskVo& task) {
    return std::ranges::count(stores::CityWarCustomData::TASKS, task.id) > 0;
}

// It can be done once a day.
bool isOfDay(const TaskVo& task) {
    return task.taskType == dayTask || isOfSiege(task);
}

// A task follows the one before it in its chain.
bool isNext(Player& player, const TaskVo& task) {
    // Target tasks are left out because handIn starts them itself. Step 1 of a chain, such as
    // 1001, has no predecessor to wait for.
    return (task.taskType <= dayTask || isOfSiege(task)) && taskState(player, task.id) == TaskState::open &&
           (task.id % stepsPerChain == 1 || taskState(player, task.id - 1) == TaskState::handedIn);
}

bool isAcceptable(Player& player, const TaskVo& task) {
    return isNext(player, task) && task.taskLevel <= player.role->level;
}

// An id of 0 sends the action without a task, as the end of the list needs.
void sendTask(Player& player, int32_t action, int32_t id, int32_t status = 0, int32_t count = 0) {
    player.send<TaskInfoReceive>(Protocol::MSG_TASK, [&](auto& vo) {
        vo.action = action;
        if (!id) return;
        const auto task = make<Status>();
        task->id = id;
        task->status = status;
        task->process1 = count;
        vo.tasks.push_back(task);
    });
}

// Tells the client that a task is next, also when its level is not reached yet.
void offer(Player& player, int32_t id) {
    // Unknown ids are passed over, so callers may ask for id + 1 at the end of a chain.
    if (const TaskVo* const task = tables().taskInfo.find(id); task && isNext(player, *task))
        sendTask(player, TaskInfoReceive::STATES, id, Status::CAN_RECEIVE_TASK_STATUS);
}

// Writing the count is also what puts a task in progress, so every count reaches the client by
// this way.
void setCount(Player& player, int32_t id, int32_t count) {
    player.state<Tasks>().counts[id] = count;
    sendTask(player, TaskInfoReceive::STATES, id, Status::RECEIVED_TASK_STATUS, count);
}

// The client finds the first task of each chain by itself.
void sendList(Player& player) {
    // setCount only rewrites keys that exist, so the map can be walked meanwhile.
    for (const auto& [id, count] : player.state<Tasks>().counts) setCount(player, id, count);
    // Successors already accepted or handed in are dropped by isNext.
    for (const int32_t id : player.state<Tasks>().done) offer(player, id + 1);
    sendTask(player, TaskInfoReceive::LIST_END, 0);
    sendLoginAction(player, {.action = Login::MSG_LOGIN_ACTION_QUERYMISSIONLIST});
}

void tellListeners(Player& player, int32_t id) {
    for (const auto& listener : player.world.state<Listeners>().changed) listener(player, id);
}

// The day mask has a bit for each chain whose task was done today.
void markDay(Player& player, int32_t chain, bool done) {
    constexpr int32_t bits = 32;
    const uint32_t word = chain < bits ? Attribute::DAY_MASK_LOW : Attribute::DAY_MASK_HI;
    // Chain 5 is bit 5 of the low word, chain 35 is bit 3 of the high one. The shift is done in 64
    // bits so that bit 31 does not turn the value negative.
    const int64_t bit = int64_t(1) << chain % bits, mask = attribute(player, word);
    setAttribute(player, word, done ? mask | bit : mask & ~bit);
    // The client looks at the mask when its high word arrives.
    if (chain < bits) setAttribute(player, Attribute::DAY_MASK_HI, attribute(player, Attribute::DAY_MASK_HI));
}

// "amount*kind", or "f1*a*b*c*kind" for an amount that grows with the level.
void payReward(Player& player, const std::string& reward) {
    enum Kind { exp = 1, coins, contribution, gift };
    const auto at = [&](size_t index) { return field(reward, "*", index); };
    const bool byLevel = reward.starts_with("f1");
    const double level = player.role->level;
    // "500*2" pays 500 coins. "f1*2*100*0.5*1" at level 10 pays (10 * 10 * 2 + 100) * 0.5 = 150
    // experience. An empty text has kind 0 and pays nothing.
    const int32_t amount =
        platform::toInt(byLevel ? std::ceil((level * level * at(1) + at(2)) * at(3)) : at(0));
    const int32_t kind = platform::toInt(at(byLevel ? 4 : 1));
    if (kind == exp) giveExp(player, amount);
    if (kind == coins) give(player, Money::coins, amount);
    if (kind == contribution) guild::addContribution(player, amount);
    if (kind == gift) give(player, Money::gift, amount);
}

void accept(Player& player, const Params& params) {
    const TaskVo* const task = taskOf(params);
    if (!task || !isAcceptable(player, *task)) return;
    startTask(player, task->id);
    tellListeners(player, task->id);
}

// A request for a task that is unfinished or unknown is ignored without an answer.
void handIn(Player& player, const Params& params) {
    const TaskVo* const task = taskOf(params);
    if (!task || !isFinished(player, *task)) return;
    const int32_t id = task->id;
    Tasks& tasks = player.state<Tasks>();
    // The count goes before anything is paid, so a repeated request fails isFinished and cannot
    // pay twice.
    tasks.counts.erase(id);
    tasks.done.insert(id);
    sendTask(player, TaskInfoReceive::STATES, id, Status::COMPLETE_TASK_STATUS);

    // The chain has to be busy again before a new level makes the client look for idle ones.
    if (task->taskType == dayTask) {
        markDay(player, chainOf(id), true);
    } else if (task->taskType == sideTask && !tables().taskInfo.find(id + 1)) {
        // Reached when a side chain has no further step. If 3005 is the last, the whole chain is
        // opened again from 3001.
        const int32_t first = chainOf(id) * stepsPerChain + 1;
        setChain(player, first, TaskState::open); // a side chain can be played again
    } else if (task->taskType == targetTask) {
        // The next target begins without being accepted. startTask ignores the id if there is
        // none.
        startTask(player, id + 1);
    } else {
        offer(player, id + 1);
    }
    for (const std::string& reward : {task->taskPrize1, task->taskPrize2}) payReward(player, reward);
    for (const std::string& item : {task->taskPrizeItem1, task->taskPrizeItem2, task->taskPrizeItem3})
        if (!item.empty()) givePrizes(player, item);
    tellListeners(player, id);
}

// Only a task in progress can be given up. Its count is lost, and it is offered afresh if isNext
// allows.
void giveUp(Player& player, const Params& params) {
    const TaskVo* const task = taskOf(params);
    if (!task || taskState(player, task->id) != TaskState::accepted) return;
    removeTask(player, task->id);
    offer(player, task->id);
    tellListeners(player, task->id);
}

// Puts yesterday's daily and siege tasks back to open. erase() reports whether the task was handed
// in, so others are left alone. Only those of the daily type have a bit in the day mask to clear.
void beginDay(Player& player) {
    for (const auto& [id, task] : tables().taskInfo)
        if (isOfDay(*task) && player.state<Tasks>().done.erase(id)) {
            if (task->taskType == dayTask) markDay(player, chainOf(id), false);
            offer(player, id);
            tellListeners(player, id);
        }
}

void addTaskChoices(Player& player, const Figure& npc, Dialog& dialog) {
    // Counted before the choices are built, so a task that asks for this talk can already be
    // handed in during it.
    countDeed(player, Deed::talk, npc.type);
    for (const auto& [id, task] : tables().taskInfo) {
        const auto open = [id = id](Player& chooser) {
            sendSmallAction(chooser, Small::MSG_SMALL_ACTION_OPENTASKDIALOG, {id});
        };
        const auto remind = [words = task->taskUnFinishDes](Player& chooser) { say(chooser, words); };
        // If only the hero's level is lacking, the NPC's text is replaced by one that names the
        // level.
        if (task->taskNpcId == npc.type && isAcceptable(player, *task))
            addChoice(dialog, {Choice::accept, task->taskName, open});
        else if (task->taskNpcId == npc.type && isNext(player, *task))
            dialog.texts = {"等你到了" + std::to_string(task->taskLevel) + "级再来，我有事相托。"};
        // Checked apart from the offer above, because the NPC who takes a task back can differ
        // from the one who gives it.
        if (task->taskCommitNpcId != npc.type || taskState(player, id) != TaskState::accepted) continue;
        if (isFinished(player, *task))
            addChoice(dialog, {Choice::handIn, task->taskName, open});
        else
            addChoice(dialog, {Choice::inProgress, task->taskName, remind});
    }
}

// task=1004 makes it the next of its chain; task=1004,2 has it accepted, with that count.
void setTaskOption(Player& player, const Word& value) {
    const Params numbers = numbersOf(value);
    // Opening the chain first removes its other progress and marks the earlier steps as handed in.
    setChain(player, numbers[0], TaskState::open);
    if (numbers.size() > 1) setCount(player, numbers[0], numbers[1]);
}

} // namespace

TaskState taskState(Player& player, int32_t id) {
    const Tasks& tasks = player.state<Tasks>();
    if (tasks.counts.contains(id)) return TaskState::accepted;
    return tasks.done.contains(id) ? TaskState::handedIn : TaskState::open;
}

bool isReadyToHandIn(Player& player, int32_t id) {
    const TaskVo* const task = tables().taskInfo.find(id);
    return task && isFinished(player, *task);
}

// Raises by one each task in progress that wants this deed. A wanted parameter of 0 accepts any,
// and a count that has reached its target stays there.
void countDeed(Player& player, Deed deed, int32_t parameter) {
    for (const auto& [id, count] : player.state<Tasks>().counts) {
        // Read without a check, so ids in the counts have to exist in the table.
        const TaskVo& task = *tables().taskInfo.find(id);
        // The path is "map*x*y*kind*parameter".
        const double kind = field(task.taskProcessPath, "*", 3), wanted = field(task.taskProcessPath, "*", 4);
        if (count < target(task) && kind == int(deed) && (wanted == 0 || wanted == parameter))
            setCount(player, id, count + 1);
    }
}

// Starts from 0 even if the task was handed in before. Unknown ids are ignored, and no level or
// order is checked; accept does that.
void startTask(Player& player, int32_t id) {
    if (!tables().taskInfo.find(id)) return;
    player.state<Tasks>().done.erase(id);
    setCount(player, id, 0);
}

// Only fills the count. The player still has to hand the task in to be paid.
void finishTask(Player& player, int32_t id) {
    if (taskState(player, id) == TaskState::accepted)
        setCount(player, id, target(*tables().taskInfo.find(id)));
}

void removeTask(Player& player, int32_t id) {
    if (player.state<Tasks>().counts.erase(id)) sendTask(player, TaskInfoReceive::REMOVED, id);
}

// Brings a whole chain into line with one step and pays nothing. With 1004 open, 1001 to 1003
// become handed in and 1004 and later ones open; with 1004 handed in, it joins the earlier ones
// and 1005 is offered.
void setChain(Player& player, int32_t id, TaskState state) {
    Tasks& tasks = player.state<Tasks>();
    for (const auto& [other, task] : tables().taskInfo) {
        if (chainOf(other) != chainOf(id)) continue;
        removeTask(player, other);
        if (other < id || (other == id && state == TaskState::handedIn))
            tasks.done.insert(other);
        else
            tasks.done.erase(other);
    }
    if (state == TaskState::accepted) return startTask(player, id);
    offer(player, state == TaskState::open ? id : id + 1);
}

bool hasAskedForTasks(Player& player) {
    return player.state<Tasks>().asked;
}

void onTaskChange(World& world, std::function<void(Player&, int32_t)> listener) {
    world.state<Listeners>().changed.push_back(std::move(listener));
}

void addTasks(World& world) {
    // The client enters the map right after this request. The list sets the hero walking, so it has to arrive
    // after the NPCs.
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYMISSIONLIST, [](Player& player) {
        player.state<Tasks>().asked = true;
        after(player, 0, sendList);
    });
    world.onLogin([](Player& player) { player.state<Tasks>().asked = false; });
    world.smallAction(Small::MSG_SMALL_ACTION_ACCPET_TASK, accept);
    world.smallAction(Small::MSG_SMALL_ACTION_COMMIT_TASK, handIn);
    world.smallAction(Small::MSG_SMALL_ACTION_GIVEUPTASK, giveUp);
    // Gathered objects arrive as kills too, and are told apart here.
    world.onKill([](Player& player, const Figure& figure) {
        countDeed(player, figure.gathered ? Deed::gather : Deed::kill, figure.type);
    });
    world.onTalk(addTaskChoices);
    world.onNewDay(beginDay);
    world.heroOption("task", setTaskOption);
    world.newcomer([](Player& player) { startTask(player, firstTask); });
    world.veteran([](Player& player) {
        constexpr int32_t bones = 2001, firstTarget = 50001;
        // Puts the task in progress with one deed already counted.
        setCount(player, bones, 1);
        startTask(player, firstTarget);
    });
}

} // namespace world
