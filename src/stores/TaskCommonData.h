// The hero's tasks: those in progress, those that he can accept, and the rule that decides which are offered.
// The store keeps ids; config::TaskConfig::getTaskVo gives the record with its status.
#pragma once

#include "net/messages/CharacterMessages.h"
#include "platform/core/Signal.h"
#include "platform/data/Ids.h"
#include "stores/Store.h"

namespace stores {

class TaskCommonData : public net::TaskMasks, public Store {
public:
    // The `taskType` of a task.
    enum Type : int32_t { TASK_PAGE_MAIN, TASK_PAGE_SEC, TASK_PAGE_DAY, TASK_PAGE_OTHER, TASK_PAGE_TARGET };
    // The chains of the guild's escort cart and of the treasure hunt.
    static constexpr int32_t TASK_UNITY_CAR = 60, TASK_PUZZLE = 63;

    // A task id is its chain * 1000 + its step, counted from 1.
    static constexpr int32_t chainOf(int32_t id) { return id / 1000; }
    static constexpr int32_t stepOf(int32_t id) { return id % 1000; }

    static TaskCommonData& getInstance() { return theStore<TaskCommonData>(); }

    int32_t curSelectedTaskIndex = 0; // the task selected in the task window; survives a logout
    // The server's task list is complete, and the acceptable tasks have been worked out.
    platform::Signal<> listCompleted;

    // Tasks in progress, in order of arrival.
    const platform::Ids& getCurAllTaskList() const { return inProgress_; }
    std::vector<int32_t> getCurTaskList(int32_t type) const;
    bool isProcessListHasId(int32_t id) const;
    // For an escort task these two also raise the event that shows or removes the cart icon.
    void addTaskId(int32_t id);
    void removeTaskId(int32_t id);

    // Acceptable tasks, in order of arrival. The task badge follows their number.
    const platform::Ids& getAccAllTaskList() const { return acceptable_; }
    std::vector<int32_t> getAccTaskList(int32_t type) const;
    bool isAccListHasId(int32_t id) const;
    // Ignores target tasks, day tasks other than the current four, and the chains that activities hand out.
    void addAccTaskId(int32_t id);
    void removeAccTaskId(int32_t id);

    std::vector<int32_t> getAllTaskList(int32_t type) const; // both lists, by ascending level
    // The four day tasks of the highest level that the hero has reached, by ascending level.
    std::vector<int32_t> getCurFourDayTask() const;
    static bool isDayMask(int32_t chain); // whether the chain's day task was done today

    // Drops the day tasks that are done, and offers the first step of every idle chain that the hero's level
    // allows.
    void refreshAccListByLevel();
    // The same after the day mask changed, with TASK_INFO_REFRESH for each dropped task. Does nothing before
    // the task list has arrived.
    void refreshDayMask();

    bool isHasTheTask(int32_t chain) const { return firstInProgress(chain) != 0; }
    int32_t getPuzzleTaskId() const { return firstInProgress(TASK_PUZZLE); } // 0 for none
    std::vector<int32_t> finishedCarTasks() const; // those in progress whose cart has arrived
    bool isCarTaskFinish() const { return !finishedCarTasks().empty(); }

    void dispose() override;

private:
    int32_t firstInProgress(int32_t chain) const;
    void refresh(bool announceDropped);

    platform::Ids inProgress_, acceptable_;
};

} // namespace stores
