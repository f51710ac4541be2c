/*
 * Applies the server's task messages to the static task rows and the shared TaskCommonData lists,
 * and sets the hero in motion for a task. A message enters at processTask, which updates status,
 * count and lists and then tells TaskLinks. Accepted or reached tasks may go straight on to
 * doTaskProcessPath, which picks the path text for the current status and then walks, opens a page
 * or asks the server. The status must therefore be set before the path is followed. The remaining
 * functions turn rewards and descriptions into text and choose the tasks to track.
 */
#include "modules/task/TaskLogic.h"

#include "config/CommonData.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "config/events/ChallengeEventLists.h"
#include "config/events/TaskEventList.h"
#include "config/events/UiEvent.h"
#include "engine/GameScene.h"
#include "modules/guide/GuideData.h"
#include "modules/openSystem/ChallengeTab.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/Seek.h"
#include "modules/scene/roles/Npc.h"
#include "modules/scene/roles/Transporter.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/SmallActionType.h"
#include "platform/core/Log.h"
#include "platform/core/Numbers.h"
#include "platform/utils/StringUtils.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/PuzzleData.h"
#include "stores/Queries.h"
#include "stores/StoryCommon.h"
#include "stores/TaskCommonData.h"
#include "stores/UnityCustonRoles.h"
#include "widgets/Texts.h"
#include "widgets/TreeStructManager.h"

#include <cmath>

namespace modules::task {

using config::ChallengeEventLists;
using config::CommonData;
using config::Pools;
using config::TaskConfig;
using config::TaskEventList;
using config::TaskVo;
using guide::GuideData;
using guide::GuideStepConst;
using openSystem::ChallengeTab;
using platform::parseNumber;
using platform::StringUtils;
using scene::SceneLogic;
using Tasks = stores::TaskCommonData;
using Message = net::TaskInfoReceiveVo;
using Action = net::PlayerSmallActionType;

namespace {

// The tutorial leads the player through these tasks by itself.
constexpr int32_t trackingLesson = 1002, skillLesson = 1009, jumpLesson = 1016;

int32_t integer(std::string_view text) {
    return platform::toInt(parseNumber(text));
}

// A path text: "map*x*y*kind*parameter", and for a story dungeon "*step*mode". The kinds below STORY walk,
// and are the action on arrival; the others open a page.
class Path {
public:
    // The numbers stand in the task texts, so the order is fixed: STORY is 5, STRENGTHEN 6, and so
    // on up to DICE_BOARD at 13. New pages belong at the end.
    enum Kind { STORY = 5, STRENGTHEN, COINS_TREE, MALL, DIVINE, MOUNT, PET_GROW, RANKING, DICE_BOARD };
    // Positions in the split text. In "12*30*40*1*205" the map is 12, the spot 30, 40, the kind 1
    // and the parameter 205.
    enum Field { MAP, X, Y, KIND, PARAMETER, STEP, MODE };

    explicit Path(std::string_view text) : fields_(StringUtils::split(text, "*")) {}
    bool has(Field field) const { return size_t(field) < fields_.size(); }
    // A missing field reads as 0, so callers ask has() where absence matters.
    int32_t operator[](Field field) const { return has(field) ? integer(fields_[field]) : 0; }

private:
    std::vector<std::string> fields_;
};

// Writes the count into a progress text "x$count$y$target$z", and says whether the target is reached.
bool setCount(std::string& progress, int32_t count) {
    // For a count of 12, "Wolves$0$/$10$" splits so that part 1 is the count and part 3 the
    // target. The text becomes "Wolves$10$/$10$", as the count is capped at the target, and the
    // result is true.
    constexpr size_t countPart = 1, targetPart = 3;
    std::vector<std::string> parts = StringUtils::split(progress, "$");
    // A text without "$" has nothing to count, so the task is reached at once.
    if (parts.size() == 1) return true;
    const int32_t target = parts.size() > targetPart ? integer(parts[targetPart]) : 0;
    parts[countPart] = std::to_string(std::min(count, target));
    progress = parts.front();
    for (size_t i = 1; i < parts.size(); ++i) progress += "$" + parts[i];
    return target > 0 && count >= target;
}

// Whether the hero sets off by himself for a task whose target is still open.
bool continuesAlone(const TaskVo& task, int32_t count) {
    constexpr int32_t collectable = 1;
    const Path path(task.taskProcessPath);
    // Too short to lead anywhere, or the longer form of a story dungeon, which the player has to
    // start himself.
    if (!path.has(Path::PARAMETER) || path.has(Path::STEP)) return false;
    const auto* const monster = Pools::staticData().monsterInfo.find(path[Path::PARAMETER]);
    // For things to collect, the hero goes on after each count, except while the guide is at the
    // jump lesson.
    if (monster && monster->profession == collectable)
        return task.id != jumpLesson || GuideData::mainGuideStep != GuideStepConst::GUIDE_TASK_JUMP;
    // Other targets set him off just once, when the task is new and its count is still 0.
    return count == 0 && Tasks::chainOf(task.id) != Tasks::TASK_PUZZLE &&
           task.taskType != Tasks::TASK_PAGE_DAY && task.id != trackingLesson && task.id != skillLesson;
}

void progress(TaskVo& task, int32_t count) {
    const int32_t chain = Tasks::chainOf(task.id);
    Tasks& tasks = Tasks::getInstance();
    // Must run before addTaskId below, because absence from the list is what marks the task as
    // newly accepted. While the login list is still coming in, no effect is played.
    if (count == 0 && CommonData::isTaskComplete && chain != Tasks::TASK_PUZZLE &&
        chain != Tasks::TASK_UNITY_CAR && !tasks.isProcessListHasId(task.id))
        net::raise(TaskEventList::SHOW_EFFECT, ACCEPT_EFFECT);

    const bool reached = setCount(task.taskProcess, count);
    // Set before doTaskProcessPath, which chooses the path by this status.
    task.taskStatus = reached ? TaskVo::FINISH_STATUS : TaskVo::PROCESS_STATUS;
    const bool follows =
        reached ? chain != Tasks::TASK_PUZZLE && task.id != trackingLesson : continuesAlone(task, count);
    if (follows && !task.taskProcess.empty()) TaskLogic::doTaskProcessPath(task.id);
    tasks.addTaskId(task.id);
    tasks.removeAccTaskId(task.id);
}

void changeStatus(TaskVo& task, const Message& message) {
    Tasks& tasks = Tasks::getInstance();
    switch (message.status) {
    case Message::CAN_RECEIVE_TASK_STATUS:
        // The result is ignored: a task not yet accepted stays in INIT_STATUS whatever its count
        // says.
        setCount(task.taskProcess, message.process1);
        task.taskStatus = TaskVo::INIT_STATUS;
        if (tasks.isProcessListHasId(task.id)) tasks.removeTaskId(task.id);
        return tasks.addAccTaskId(task.id);
    case Message::RECEIVED_TASK_STATUS:
        return progress(task, message.process1);
    case Message::COMPLETE_TASK_STATUS:
        task.taskStatus = TaskVo::COMMITED_STATUS;
        // The task leaves the list of those in progress; its successor comes from another message
        // or from the store.
        tasks.removeTaskId(task.id);
        if (CommonData::isTaskComplete) net::raise(TaskEventList::SHOW_EFFECT, HAND_IN_EFFECT);
        return;
    case Message::FAIL_TASK_STATUS:
        task.taskStatus = TaskVo::FAIL_STATUS;
        return;
    default:
        return;
    }
}

// Says whether the hero sets off. The path is taken by value because it may be replaced by the one
// to the entrance.
bool walk(const TaskVo& task, Path path) {
    net::raise(ChallengeEventLists::CLOSE_CHALLENGE_WINDOW);
    // A dungeon cannot be walked into; the second path leads to its entrance.
    if (SceneLogic::isInNormalScene() && SceneLogic::isInFbScene(path[Path::MAP]))
        path = Path(task.taskPrizeItem6);
    // Checked again, since the replacement may be empty or too short.
    if (!path.has(Path::PARAMETER)) return false;
    // From inside a dungeon, only spots on that same map can be reached.
    if (SceneLogic::isInFbScene() && path[Path::MAP] != Pools::scene->mapResRealId()) return false;
    return scene::Seek::moveTo(path[Path::MAP], {path[Path::X], path[Path::Y]}, path[Path::KIND],
                               path[Path::PARAMETER]) != scene::Seek::NO_ROAD;
}

void openPage(const Path& path) {
    using widgets::TreeStructManager;
    const int32_t parameter = path[Path::PARAMETER];
    switch (path[Path::KIND]) {
    case Path::STORY:
        // Steps count from 1 in the text and from 0 in the event, so step 3 is sent as 2. A path
        // without a step opens the first.
        return net::raise(ChallengeEventLists::OPEN_PAGE_TO_INDEX, int32_t(ChallengeTab::STORY), parameter,
                          path.has(Path::STEP) ? path[Path::STEP] - 1 : 0, path[Path::MODE]);
    case Path::STRENGTHEN:
        return TreeStructManager::gotoElement("Strengthen");
    case Path::COINS_TREE:
        return net::raise(config::UiEvent::COINS_TREE_SHOW);
    case Path::MALL:
        return net::raise(config::UiEvent::STORE_SHOW);
    case Path::DIVINE:
        return TreeStructManager::gotoElement("PetDivinePage");
    case Path::MOUNT:
        return TreeStructManager::gotoElement("HostBuild");
    case Path::PET_GROW:
        return TreeStructManager::gotoElement("PetGrowPage");
    case Path::RANKING:
        return net::raise(ChallengeEventLists::OPEN_PAGE_TO_INDEX, int32_t(ChallengeTab::RANKING), parameter);
    case Path::DICE_BOARD:
        return net::raise(ChallengeEventLists::OPEN_PAGE_TO_INDEX, int32_t(ChallengeTab::DICE_BOARD),
                          parameter);
    default:
        return;
    }
}

std::string_view pathText(const TaskVo& task) {
    if (task.taskStatus == TaskVo::INIT_STATUS) return task.taskUnFinishPath;
    if (task.taskStatus == TaskVo::PROCESS_STATUS) return task.taskProcessPath;
    // Committed and failed tasks have no path; the empty text then fails the has() test in
    // doTaskProcessPath.
    return task.taskStatus == TaskVo::FINISH_STATUS ? task.taskFinishPath : std::string_view();
}

// The result of a reward formula, rounded up. A formula without a sensible result gives nothing.
int64_t amountOf(double value) {
    // Keeps the cast within int64_t, whose largest value is about 9.2e18. A NaN fails the
    // comparison as well and gives 0. Otherwise 10.2 becomes 11.
    constexpr double limit = 1e18;
    return std::abs(value) < limit ? int64_t(std::ceil(value)) : 0;
}

} // namespace

void TaskLogic::processTask(const Message& message) {
    TaskVo* const task = TaskConfig::getTaskVo(message.id);
    // The server may name a task that the table lacks; it is logged and dropped.
    if (!task) return platform::logInfo(std::to_string(message.id) + "号任务没有");
    if (message.action == net::TaskInfoReceive::STATES) {
        changeStatus(*task, message);
    } else if (message.action == net::TaskInfoReceive::REMOVED) {
        Tasks::getInstance().removeTaskId(task->id);
        task->resetStatus();
    }
    // A task has ended when it was handed in or removed. Listeners are told after the row and the
    // lists have changed, so they read the new state.
    const bool ended = message.action == net::TaskInfoReceive::STATES
                           ? message.status == Message::COMPLETE_TASK_STATUS
                           : message.action == net::TaskInfoReceive::REMOVED;
    TaskLinks::changed(*task, ended);
}

void TaskLogic::doTaskProcessPath(int32_t id, bool direct) {
    // From this level on, the tasks of the login list do not set the hero in motion.
    constexpr int32_t independentLevel = 30;
    const TaskVo* const task = TaskConfig::getTaskVo(id);
    // While a dungeon is being swept, the hero is not sent anywhere.
    if (!task || stores::StoryCommon::getInstance().ifSweeping) return;
    const int32_t chain = Tasks::chainOf(id);
    const bool acceptable = task->taskStatus == TaskVo::INIT_STATUS;
    const bool finished = task->taskStatus == TaskVo::FINISH_STATUS;
    const bool needsNoNpc =
        task->taskType == Tasks::TASK_PAGE_DAY || task->taskType == Tasks::TASK_PAGE_TARGET;

    // The task window must not hide the hero who sets off from there.
    const auto show = [direct] {
        if (direct) net::raise(config::UiEvent::CLOSE_ALL_WINDOW);
    };
    // The cart moves, so its task is followed through the transporter and not by a fixed path.
    if (chain == Tasks::TASK_UNITY_CAR && task->taskStatus == TaskVo::PROCESS_STATUS) {
        show();
        return scene::Transporter::follow();
    }
    // Daily and target tasks are accepted and handed in by request alone. Without direct, as when
    // progress() calls, they go on to the path below.
    if (direct && needsNoNpc && (acceptable || finished)) return sendDayTaskToServer(*task);
    // Too low a level for the task opens the assistant, which takes the place of a walk to the
    // giver.
    if (acceptable && stores::heroLevel() < task->taskLevel)
        return net::raise(TaskEventList::TASK_GUIDE_SHOW);
    if (finished && chain == Tasks::TASK_PUZZLE)
        return net::raise(ChallengeEventLists::OPEN_PAGE_TO_INDEX, int32_t(ChallengeTab::DICE_BOARD));

    const Path path(pathText(*task));
    if (!path.has(Path::PARAMETER)) return;
    // Tested before both the page and the walk, so that login neither opens windows nor moves the
    // hero.
    if (!CommonData::isTaskComplete && stores::heroLevel() >= independentLevel) return;
    if (path[Path::KIND] >= Path::STORY) return openPage(path);
    // The windows close only if a road was found; otherwise the player stays where he clicked.
    if (walk(*task, path)) show();
}

void TaskLogic::sendDayTaskToServer(const TaskVo& task) {
    const int32_t chain = Tasks::chainOf(task.id), step = Tasks::stepOf(task.id);
    if (task.taskStatus == TaskVo::INIT_STATUS) {
        net::smallAction(Action::MSG_SMALL_ACTION_ACCPET_TASK, {chain, step});
        // Accepting a task is what this guide step waits for.
        if (GuideData::mainGuideStep == GuideStepConst::GUIDE_TASK_NINE) GuideData::advance();
    } else if (task.taskStatus == TaskVo::FINISH_STATUS) {
        // A task in any other status sends nothing.
        net::smallAction(Action::MSG_SMALL_ACTION_COMMIT_TASK, {chain, step, 0});
    }
}

std::optional<Reward> TaskLogic::calc(std::string_view reward) {
    constexpr size_t levelFields = 5, guildFields = 3;
    const std::vector<std::string> fields = StringUtils::split(reward, "*");
    // The shortest form is "500*2", an amount of 500 and kind 2. Fewer fields are no reward.
    if (fields.size() < 2) return std::nullopt;
    if (!reward.starts_with('f')) return Reward{amountOf(parseNumber(fields[0])), integer(fields[1])};
    const int32_t kind = integer(fields.back());
    if (fields[0] == "f1" && fields.size() == levelFields) {
        const double level = stores::heroLevel();
        // At level 10, "f1*2*50*1.5*1" gives (100 * 2 + 50) * 1.5 = 375 of kind 1.
        const double base = level * level * parseNumber(fields[1]) + parseNumber(fields[2]);
        return Reward{amountOf(base * parseNumber(fields[3])), kind};
    }
    if (fields[0] == "f2" && fields.size() == guildFields) {
        const auto& guild = stores::UnityCustonRoles::unityInfo;
        // In a guild of level 4, "f2*100*3" gives 400 of kind 3; without a guild the amount is 0.
        return Reward{(guild ? int64_t(guild->unityLevel) : 0) * integer(fields[1]), kind};
    }
    return std::nullopt;
}

std::string TaskLogic::changePrizeStr(std::string_view first, std::string_view second) {
    static constexpr std::string_view openings[] = {
        "<font color='#ff0000'>经验：", "<font color='#ffff00'>铜币：", "<font color='#ffffff'>帮贡：",
        "<font color='#00ff00'>礼金："};
    std::string markup;
    for (const std::string_view text : {first, second}) {
        const auto reward = calc(text);
        // Kinds count from 1 and the table from 0, so kind 2 takes the second opening. A kind
        // outside the table is left out of the text.
        if (!reward || reward->kind < 1 || reward->kind > std::ssize(openings)) continue;
        markup += std::string(openings[reward->kind - 1]) + std::to_string(reward->amount) + "    </font>";
    }
    return markup;
}

std::vector<std::string> TaskLogic::prizeItems(const TaskVo& task) {
    // Empty slots are removed and the order is kept. Despite its name, taskPrizeItem6 does not
    // belong here: walk reads it as a path.
    std::vector<std::string> items = {task.taskPrizeItem1, task.taskPrizeItem2, task.taskPrizeItem3};
    std::erase(items, "");
    return items;
}

std::string TaskLogic::changeTaskDes(std::string_view text) {
    constexpr std::string_view heroNameCode = "501", digits = "0123456789";
    std::string result;
    for (;;) {
        // Replaces each code between a pair of "@". For a hero called Li, "Hello @x501y@!" becomes
        // "Hello ", his name in green and "!".
        const size_t open = text.find('@');
        const size_t close = open == text.npos ? open : text.find('@', open + 1);
        // A single "@" without a partner is kept as plain text, and this is the way out of the
        // loop.
        if (close == text.npos) return result.append(text);
        std::string_view code = text.substr(open, close - open);
        // Skips to the first digit; with no digit at all the code becomes empty, which the min
        // keeps in range.
        code.remove_prefix(std::min(code.find_first_of(digits), code.size()));
        code = code.substr(0, code.find_first_not_of(digits));
        result += text.substr(0, open);
        // Any other code, or a missing hero, simply drops out of the text.
        if (code == heroNameCode && stores::hero())
            result += widgets::inColour(widgets::colours::green, stores::hero()->name);
        text.remove_prefix(close + 1);
    }
}

std::vector<int32_t> TaskLogic::trackedTasks() {
    const Tasks& tasks = Tasks::getInstance();
    std::vector<int32_t> ids = tasks.getCurTaskList(Tasks::TASK_PAGE_MAIN);
    // With no main task in progress, the first one that can be accepted takes its place, so the
    // story's next step stays in view.
    if (const auto next = tasks.getAccTaskList(Tasks::TASK_PAGE_MAIN); ids.empty() && !next.empty())
        ids = {next.front()};
    // Daily and target tasks are not tracked. The result may be empty, and the panel then hides
    // its background.
    for (const int32_t type : {Tasks::TASK_PAGE_SEC, Tasks::TASK_PAGE_OTHER})
        std::ranges::copy(tasks.getCurTaskList(type), std::back_inserter(ids));
    return ids;
}

void GiveUpTaskLogic::filter(int32_t id) {
    // Only asks the server. The lists and the task's status change when its message reaches
    // processTask.
    net::smallAction(Action::MSG_SMALL_ACTION_GIVEUPTASK, {Tasks::chainOf(id), Tasks::stepOf(id)});
}

} // namespace modules::task
