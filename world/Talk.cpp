/*
 * Leads a player's tasks from offer to completion and builds the dialogs in which NPCs offer them.
 * The state is player.tasks, from task id to status and count: accepting adds an entry, progress()
 * raises its count, handing in marks it complete, which can open the next task of the chain, and
 * giving up erases it. Tasks that are merely open are worked out from the tables when needed and
 * not stored. The handlers registered in the constructor keep `this`, so a Talk must live as long
 * as the server and the scene may call them.
 */
#include "world/Talk.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "net/messages/SmallActionMessages.h"
#include "platform/core/Numbers.h"
#include "platform/utils/StringUtils.h"
#include "world/Registrar.h"

namespace world {

using config::TaskVo;
using net::NpcChatReceiveVo;
using net::Protocol;
using net::TaskInfoReceive;
using State = net::TaskInfoReceiveVo;
using Small = net::PlayerSmallActionType;
using Action = net::MsgLoginActionVo;

// Kinds of options, as their labels name them.
enum Kind { handIn = 2, inProgress = 3, accept = 4 };

static const config::Table<TaskVo>& allTasks() {
    return config::Pools::staticData().taskInfo;
}

// The text of a task's progress holds how often something has to be done: "…$0$/$5$".
static int32_t target(const TaskVo& task) {
    // For "…$0$/$5$" the parts 0 to 3 are "…", "0", "/" and "5", so the target is 5. A text
    // without such numbers, or with a target below 1, counts as 1.
    const auto parts = platform::StringUtils::split(task.taskProcess, "$");
    return parts.size() > 3 ? std::max(platform::toInt(platform::parseNumber(parts[3])), 1) : 1;
}

// A task follows the one before it in its chain.
static bool open(const Player& player, const TaskVo& task) {
    // An entry of any status closes the task, so one that is taken or complete isn't offered
    // again.
    if (player.tasks.contains(task.id) || task.taskLevel > player.role->level) return false;
    const auto before = player.tasks.find(task.id - 1);
    // Task 3002 needs 3001 complete. A task whose predecessor has no row in the table starts a
    // chain and needs only the level.
    return !allTasks().find(task.id - 1) ||
           (before != player.tasks.end() && before->second.status == State::COMPLETE_TASK_STATUS);
}

// Requests name a task by its chain and its step there.
static int32_t taskOf(const net::Checked<int32_t>& params) {
    // Chain 3, step 2 is task 3002. The sum is unsigned because the numbers come from the client:
    // large ones wrap around instead of overflowing a signed type.
    return static_cast<int32_t>(uint32_t(params[0]) * 1000 + uint32_t(params[1]));
}

static void tellTask(Player& player, int32_t action, int32_t id, int32_t status = 0, int32_t count = 0) {
    player.guest->send<TaskInfoReceive>(Protocol::MSG_TASK, [&](auto& vo) {
        vo.action = action;
        // With id 0 the message has an action and no task, as the end of the list needs.
        if (!id) return;
        const auto task = platform::make<State>();
        task->id = id;
        task->status = status;
        task->process1 = count;
        vo.tasks.push_back(task);
    });
}

static void tellOpenTasks(Player& player) {
    for (const auto& [id, task] : allTasks())
        if (open(player, *task))
            tellTask(player, TaskInfoReceive::STATES, id, State::CAN_RECEIVE_TASK_STATUS);
}

Talk::Talk(GameServer& server, Scene& scene) : server_(server), scene_(scene) {
    server.reply<net::NpcChatSendVo>(Protocol::MSG_NPCDIALOG,
                                     [this](Player& player, const auto& said) { onDialog(player, said); });
    server.smallActions[Small::MSG_SMALL_ACTION_ACCPET_TASK] = [this](Player& player, const auto& params) {
        setTask(player, taskOf(params), State::RECEIVED_TASK_STATUS);
    };
    server.smallActions[Small::MSG_SMALL_ACTION_COMMIT_TASK] = [this](Player& player, const auto& params) {
        // The completion has to be stored first, since open() looks for it when it decides on the
        // next task.
        setTask(player, taskOf(params), State::COMPLETE_TASK_STATUS);
        tellOpenTasks(player);
    };
    server.smallActions[Small::MSG_SMALL_ACTION_GIVEUPTASK] = [](Player& player, const auto& params) {
        const int32_t id = taskOf(params);
        // Without its entry the task can be open again. Erasing an id that he doesn't have changes
        // nothing, and the client is still told.
        player.tasks.erase(id);
        tellTask(player, TaskInfoReceive::REMOVED, id);
    };
    server.loginActions[Action::MSG_LOGIN_ACTION_QUERYMISSIONLIST] = [](Player& player) {
        // Taken and complete tasks go first, then the open ones. No task is sent twice, because
        // open() refuses those that have an entry.
        for (const auto& [id, task] : player.tasks)
            tellTask(player, TaskInfoReceive::STATES, id, task.status, task.count);
        tellOpenTasks(player);
        tellTask(player, TaskInfoReceive::LIST_END, 0);
        GameServer::tellLoginAction(player, {.action = Action::MSG_LOGIN_ACTION_QUERYMISSIONLIST});
    };
    scene.done = [this](Player& player, const Figure& figure) { progress(player, figure.type); };

    // Everybody hears every line, whatever the channel.
    server.reply<net::ChatSendVo>(Protocol::MSG_CHAT_EXTEND, [this](Player&, const auto& said) {
        for (const auto& player : server_.players())
            if (player->guest)
                player->guest->send<net::ChatReceiveVo>(
                    Protocol::MSG_CHAT_EXTEND, [&](auto& vo) { static_cast<net::ChatLine&>(vo) = said; });
    });
}

Talk::Dialog Talk::dialogOf(const Player& player, const Figure& npc) const {
    // A dialog of his own belongs to this one figure and hides the tables' texts and tasks; the
    // tables go by type.
    const auto own = dialogs.find(npc.id);
    if (own != dialogs.end()) return own->second;
    Dialog dialog;
    if (const auto* const row = config::Pools::staticData().npcInfo.find(npc.type))
        dialog.texts = {row->role};
    for (const auto& [id, task] : allTasks()) {
        const auto state = player.tasks.find(id);
        // 0 means no option. With a target of 5, a count of 3 gives "[13]" and a count of 5 gives
        // "[12]" at the NPC who takes the task back; other NPCs don't list a taken task.
        int kind = 0;
        if (state != player.tasks.end() && state->second.status == State::RECEIVED_TASK_STATUS)
            kind = task->taskCommitNpcId != npc.type     ? 0
                   : state->second.count < target(*task) ? inProgress
                                                         : handIn;
        else if (task->taskNpcId == npc.type && open(player, *task))
            kind = accept;
        if (kind) dialog.options.push_back({id, "[1" + std::to_string(kind) + "]" + task->taskName});
    }
    return dialog;
}

void Talk::onDialog(Player& player, const net::NpcChatSendVo& said) {
    if (said.action == net::NpcChatSendVo::SELECTED_ITEM_NPC_ACTION) {
        if (allTasks().find(said.param1))
            GameServer::tellSmallAction(player, Small::MSG_SMALL_ACTION_OPENTASKDIALOG, {said.param1});
        return;
    }
    const Figure* const npc = scene_.find(said.param1);
    if (!npc) return;
    // Comes before the dialog is built, so that a talk which reaches the target already shows the
    // task as ready to hand in. It also counts talks with the registrar, who answers in his own
    // way.
    progress(player, npc->type);
    if (npc->type == Registrar::NPC) return Registrar::receive(player);
    const auto tell = [&](int32_t action, int32_t param, const std::string& text) {
        player.guest->send<NpcChatReceiveVo>(Protocol::MSG_NPCDIALOG, [&](auto& vo) {
            vo.action = action;
            vo.param1 = param;
            vo.text = text;
        });
    };
    const Dialog dialog = dialogOf(player, *npc);
    for (const std::string& text : dialog.texts) tell(NpcChatReceiveVo::MSGDIALOG_TEXT, 0, text);
    for (const Option& option : dialog.options)
        tell(NpcChatReceiveVo::MSGDIALOG_LINK, option.id, option.label);
    tell(NpcChatReceiveVo::MSGDIALOG_SHOW, 0, "");
}

void Talk::setTask(Player& player, int32_t id, int32_t status, int32_t count) {
    // Replaces the whole entry. Callers that leave out the count set it back to 0.
    player.tasks[id] = {status, count};
    tellTask(player, TaskInfoReceive::STATES, id, status, count);
}

void Talk::progress(Player& player, int32_t type) {
    // Goes over a copy, as setTask writes to player.tasks; each task advances by at most one per
    // call.
    for (const auto& [id, state] : std::map(player.tasks)) {
        const TaskVo* const task = allTasks().find(id);
        if (!task || state.status != State::RECEIVED_TASK_STATUS || state.count >= target(*task)) continue;
        // Where to go and what is there: "map*x*y*action*type".
        const std::string& path = task->taskProcessPath;
        // "12*30*40*1*77" ends in "77" and matches type 77 but not 7. Without a '*' rfind gives
        // npos, which plus 1 is 0, so the whole text is compared.
        if (path.substr(path.rfind('*') + 1) == std::to_string(type))
            setTask(player, id, state.status, state.count + 1);
    }
}

} // namespace world
