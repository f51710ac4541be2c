// The tasks of the static table: NPCs offer them, and kills and talks advance them.

#include "net/messages/ChatMessages.h"
#include "platform/utils/StringUtils.h"
#include "world/Feature.h"

namespace world {

using config::TaskVo;
using net::TaskInfoReceive;
using Status = net::TaskInfoReceiveVo;

namespace {

struct Progress {
    int32_t status, count;
};
struct Tasks {
    std::map<int32_t, Progress> accepted; // by id, the finished ones too
};

// Kinds of dialog options, as their labels name them.
enum Kind { none = 0, handIn = 2, inProgress = 3, accept = 4 };

// The text of a task's progress holds how often something has to be done: "…$0$/$5$".
int32_t target(const TaskVo& task) {
    const auto parts = platform::StringUtils::split(task.taskProcess, "$");
    return parts.size() > 3 ? std::max(platform::toInt(platform::parseNumber(parts[3])), 1) : 1;
}

// A task follows the one before it in its chain.
bool available(Player& player, const TaskVo& task) {
    const auto& accepted = player.state<Tasks>().accepted;
    if (accepted.contains(task.id) || task.taskLevel > player.role->level) return false;
    const auto before = accepted.find(task.id - 1);
    return !tables().taskInfo.find(task.id - 1) ||
           (before != accepted.end() && before->second.status == Status::COMPLETE_TASK_STATUS);
}

// Requests name a task by its chain and its step there.
int32_t taskOf(const Params& params) {
    return static_cast<int32_t>(uint32_t(params[0]) * 1000 + uint32_t(params[1]));
}

void sendTask(Player& player, int32_t action, int32_t id, Progress progress = {}) {
    player.send<TaskInfoReceive>(Protocol::MSG_TASK, [&](auto& vo) {
        vo.action = action;
        if (!id) return;
        const auto task = make<Status>();
        task->id = id;
        task->status = progress.status;
        task->process1 = progress.count;
        vo.tasks.push_back(task);
    });
}

void sendAvailable(Player& player) {
    for (const auto& [id, task] : tables().taskInfo)
        if (available(player, *task))
            sendTask(player, TaskInfoReceive::STATES, id, {Status::CAN_RECEIVE_TASK_STATUS, 0});
}

void sendAll(Player& player) {
    for (const auto& [id, progress] : player.state<Tasks>().accepted)
        sendTask(player, TaskInfoReceive::STATES, id, progress);
    sendAvailable(player);
    sendTask(player, TaskInfoReceive::LIST_END, 0);
    sendLoginAction(player, {.action = Login::MSG_LOGIN_ACTION_QUERYMISSIONLIST});
}

void setTask(Player& player, int32_t id, Progress progress) {
    player.state<Tasks>().accepted[id] = progress;
    sendTask(player, TaskInfoReceive::STATES, id, progress);
}

// The player has talked to, killed or gathered this figure.
void advance(Player& player, const Figure& figure) {
    for (const auto& [id, progress] : player.state<Tasks>().accepted) {
        const TaskVo* const task = tables().taskInfo.find(id);
        if (!task || progress.status != Status::RECEIVED_TASK_STATUS || progress.count >= target(*task))
            continue;
        // Where to go and what is there: "map*x*y*action*type".
        const std::string& path = task->taskProcessPath;
        if (path.substr(path.rfind('*') + 1) == std::to_string(figure.type))
            setTask(player, id, {progress.status, progress.count + 1});
    }
}

Kind optionFor(Player& player, const TaskVo& task, const Figure& npc) {
    const auto& accepted = player.state<Tasks>().accepted;
    const auto found = accepted.find(task.id);
    if (found == accepted.end() || found->second.status != Status::RECEIVED_TASK_STATUS)
        return task.taskNpcId == npc.type && available(player, task) ? accept : none;
    if (task.taskCommitNpcId != npc.type) return none;
    return found->second.count < target(task) ? inProgress : handIn;
}

void offer(Player& player, const Figure& npc, Dialog& dialog) {
    advance(player, npc);
    for (const auto& [id, task] : tables().taskInfo) {
        const auto open = [id = id](Player& chooser) {
            sendSmallAction(chooser, Small::MSG_SMALL_ACTION_OPENTASKDIALOG, {id});
        };
        if (const Kind kind = optionFor(player, *task, npc))
            dialog.options.push_back({id, "[1" + std::to_string(kind) + "]" + task->taskName, open});
    }
}

} // namespace

void addTasks(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYMISSIONLIST, sendAll);
    world.smallAction(Small::MSG_SMALL_ACTION_ACCPET_TASK, [](Player& player, const Params& params) {
        setTask(player, taskOf(params), {Status::RECEIVED_TASK_STATUS, 0});
    });
    world.smallAction(Small::MSG_SMALL_ACTION_COMMIT_TASK, [](Player& player, const Params& params) {
        setTask(player, taskOf(params), {Status::COMPLETE_TASK_STATUS, 0});
        sendAvailable(player);
    });
    world.smallAction(Small::MSG_SMALL_ACTION_GIVEUPTASK, [](Player& player, const Params& params) {
        player.state<Tasks>().accepted.erase(taskOf(params));
        sendTask(player, TaskInfoReceive::REMOVED, taskOf(params));
    });
    world.onKill(advance);
    world.onTalk(offer);
}

} // namespace world
