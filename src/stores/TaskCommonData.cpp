/*
 * Keeps two id lists, the tasks in progress and the acceptable ones, and works out the second from
 * the static task table, the hero's level and the mask of finished day tasks. refresh() does that
 * work for both public refresh methods, and passes its changes through addAccTaskId and
 * removeAccTaskId, which filter the ids and update the badge. Statuses and counts are not held
 * here but in the records of config::TaskConfig.
 */
#include "stores/TaskCommonData.h"

#include "config/CommonData.h"
#include "config/Pools.h"
#include "config/StaticLookups.h"
#include "config/events/TaskEventList.h"
#include "config/events/UnityEventLists.h"
#include "net/MessageTable.h"
#include "stores/Hero.h"
#include "stores/IdLists.h"
#include "stores/MsgInfoItems.h"

#include <algorithm>
#include <set>

namespace stores {

using config::TaskVo;
using Tasks = TaskCommonData;

namespace {

constexpr size_t dayTasksAtOnce = 4;
constexpr int32_t firstCityWarChain = 56, lastCityWarChain = 59;

// The row as it was loaded: good for everything but the status.
const TaskVo* rowOf(int32_t id) {
    return config::Pools::staticData().taskInfo.find(id);
}

bool hasType(int32_t id, int32_t type) {
    return rowOf(id) && rowOf(id)->taskType == type;
}

std::vector<int32_t> ofType(std::vector<int32_t> ids, int32_t type) {
    std::erase_if(ids, [type](int32_t id) { return !hasType(id, type); });
    return ids;
}

void sortByLevel(std::vector<int32_t>& ids) {
    // Tasks of equal level are ordered by id. Each id must have a row, because rowOf is
    // dereferenced unchecked; both callers pass only ids found in the table.
    std::ranges::sort(ids, {}, [](int32_t id) { return std::pair(rowOf(id)->taskLevel, id); });
}

bool isWithinLevel(const TaskVo& task) {
    return hero() && task.taskLevel <= hero()->level;
}

bool isDoneToday(int32_t id) {
    // The mask is kept by chain and means nothing for other types of task, hence the type test.
    return hasType(id, Tasks::TASK_PAGE_DAY) && Tasks::isDayMask(Tasks::chainOf(id));
}

bool isActivityChain(int32_t chain) {
    return chain == Tasks::TASK_UNITY_CAR || chain == Tasks::TASK_PUZZLE ||
           (chain >= firstCityWarChain && chain <= lastCityWarChain);
}

bool isFinishedEscort(int32_t id) {
    if (Tasks::chainOf(id) != Tasks::TASK_UNITY_CAR) return false;
    // Needs the live record, since the row from rowOf does not have the current status.
    const TaskVo* const task = config::TaskConfig::getTaskVo(id);
    return task && task->taskStatus == TaskVo::FINISH_STATUS;
}

// A task that is offered again may still have the status and the count of yesterday, or of the last role.
void startAfresh(TaskVo& task) {
    task.resetStatus();
    std::string& text = task.taskProcess; // "x$count$y$target$z"
    // Resets only the count: "x$3$y$5$z" becomes "x$0$y$5$z". Text with fewer than two '$' is left
    // as it is; with none, first + 1 wraps to 0 and the second search fails as well.
    const size_t first = text.find('$'), second = text.find('$', first + 1);
    if (second != text.npos) text.replace(first + 1, second - first - 1, "0");
}

void setBadge(int32_t count) {
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_TASK, count);
}

} // namespace

std::vector<int32_t> TaskCommonData::getCurTaskList(int32_t type) const {
    return ofType(*inProgress_, type);
}

bool TaskCommonData::isProcessListHasId(int32_t id) const {
    return contains(inProgress_, id);
}

void TaskCommonData::addTaskId(int32_t id) {
    appendOnce(inProgress_, id);
    // Raised even if the id was already in the list.
    if (chainOf(id) == TASK_UNITY_CAR) net::raise(config::UnityEventLists::SHOW_UNITYCAR_ICON);
}

void TaskCommonData::removeTaskId(int32_t id) {
    removeFirst(inProgress_, id);
    if (chainOf(id) == TASK_UNITY_CAR) net::raise(config::UnityEventLists::REMOVE_UNITYCAR_ICON);
}

std::vector<int32_t> TaskCommonData::getAccTaskList(int32_t type) const {
    return ofType(*acceptable_, type);
}

bool TaskCommonData::isAccListHasId(int32_t id) const {
    return contains(acceptable_, id);
}

void TaskCommonData::addAccTaskId(int32_t id) {
    if (!rowOf(id) || isActivityChain(chainOf(id)) || hasType(id, TASK_PAGE_TARGET)) return;
    if (hasType(id, TASK_PAGE_DAY) && !contains(getCurFourDayTask(), id)) return;
    // The badge is set only when the list has really grown, so adding an id twice changes nothing.
    if (appendOnce(acceptable_, id)) setBadge(acceptable_.size());
}

void TaskCommonData::removeAccTaskId(int32_t id) {
    if (removeFirst(acceptable_, id)) setBadge(acceptable_.size());
}

std::vector<int32_t> TaskCommonData::getAllTaskList(int32_t type) const {
    std::vector<int32_t> ids = getCurTaskList(type);
    std::ranges::copy(getAccTaskList(type), std::back_inserter(ids));
    sortByLevel(ids);
    return ids;
}

std::vector<int32_t> TaskCommonData::getCurFourDayTask() const {
    std::vector<int32_t> ids;
    for (const auto& [id, task] : config::Pools::staticData().taskInfo)
        if (task->taskType == TASK_PAGE_DAY && isWithinLevel(*task)) ids.push_back(id);
    sortByLevel(ids);
    // The list ascends, so the highest levels are at its end: of six tasks the first two are
    // dropped.
    if (ids.size() > dayTasksAtOnce) ids.erase(ids.begin(), ids.end() - dayTasksAtOnce);
    return ids;
}

bool TaskCommonData::isDayMask(int32_t chain) {
    // Joins the halves into 64 bits, so chain 33 is bit 1 of dayMaskHi. A chain outside 0 to 63
    // counts as not done, and is turned away before the shift, which would be undefined for it.
    const uint64_t mask = uint64_t(dayMaskHi) << 32 | dayMaskLow;
    return chain >= 0 && chain < 64 && (mask >> chain & 1);
}

void TaskCommonData::refreshAccListByLevel() {
    refresh(false);
}

void TaskCommonData::refreshDayMask() {
    if (config::CommonData::isTaskComplete) refresh(true);
}

void TaskCommonData::refresh(bool announceDropped) {
    std::set<int32_t> busyChains;
    for (const int32_t id : inProgress_) busyChains.insert(chainOf(id));
    // Loops over a copy, because removeAccTaskId changes the list.
    for (const int32_t id : std::vector(*acceptable_)) {
        // Comes before the test, so the chain of a dropped task is busy too and is not offered
        // again in this pass.
        busyChains.insert(chainOf(id));
        if (!isDoneToday(id)) continue;
        removeAccTaskId(id);
        if (announceDropped) net::raise(config::TaskEventList::TASK_INFO_REFRESH, id);
    }
    for (const auto& [id, task] : config::Pools::staticData().taskInfo)
        if (stepOf(id) == 1 && !busyChains.contains(chainOf(id)) && isWithinLevel(*task) &&
            !isDoneToday(id)) {
            // The record is reset before the task is offered. addAccTaskId may still refuse it,
            // for example a day task outside the current four.
            startAfresh(*config::TaskConfig::getTaskVo(id));
            addAccTaskId(id);
        }
}

int32_t TaskCommonData::firstInProgress(int32_t chain) const {
    // 0 can stand for none because steps count from 1, so no task has the id 0.
    const auto found = std::ranges::find(*inProgress_, chain, chainOf);
    return found == inProgress_->end() ? 0 : *found;
}

std::vector<int32_t> TaskCommonData::finishedCarTasks() const {
    std::vector<int32_t> tasks;
    std::ranges::copy_if(*inProgress_, std::back_inserter(tasks), isFinishedEscort);
    return tasks;
}

void TaskCommonData::dispose() {
    taskMaskLow = taskMaskHi = dayMaskLow = dayMaskHi = dayMask2Low = dayMask2Hi = 0;
    inProgress_ = {};
    acceptable_ = {};
    // The statuses lie in the config records, so emptying the lists would not reset them.
    config::TaskConfig::resetStatuses();
}

} // namespace stores
