/*
 * Turns a task's status, type and chain into the texts that the player sees. The functions only
 * read the task and the hero, so a caller must ask again after a task message or a new level. The
 * button captions follow the branches of TaskLogic::doTaskProcessPath and have to change along
 * with them.
 */
#include "modules/task/TaskLabels.h"

#include "config/StaticRecords.h"
#include "stores/Hero.h"
#include "stores/TaskCommonData.h"
#include "widgets/Formats.h"
#include "widgets/Texts.h"

namespace modules::task::TaskLabels {

using config::TaskVo;
using widgets::inColour;
using Tasks = stores::TaskCommonData;
namespace colours = widgets::colours;

namespace {

bool needsHigherLevel(const TaskVo& task) {
    // Without a hero no level counts as too low.
    return stores::hero() && task.taskLevel > stores::hero()->level;
}

std::string statusTag(const TaskVo& task) {
    constexpr uint32_t blue = 0x00b0f0;
    if (task.taskStatus == TaskVo::FINISH_STATUS) return inColour(colours::green, "[完成]");
    if (task.taskStatus == TaskVo::PROCESS_STATUS) return inColour(blue, "[已接]");
    if (task.taskStatus != TaskVo::INIT_STATUS) return "";
    if (needsHigherLevel(task))
        return inColour(colours::red, "[" + std::to_string(task.taskLevel) + "级可接]");
    return inColour(colours::yellow, "[可接]");
}

} // namespace

std::string trackerLine(const TaskVo& task) {
    if (task.taskStatus == TaskVo::FINISH_STATUS) return task.taskProcessFinish;
    // A task under way shows its count, such as the text that TaskLogic's setCount writes.
    if (task.taskStatus != TaskVo::INIT_STATUS) return task.getProcessStr();
    if (needsHigherLevel(task))
        return "[" + inColour(colours::red, task.taskLevel) + "级可接]" + task.taskName;
    return inColour(colours::green, "[可接]") + task.taskName;
}

std::string listTitle(const TaskVo& task) {
    static constexpr std::string_view kinds[] = {"[主线] ", "[支线] ", "[日常] ", "[其他] ", "[目标] "};
    // The type is the index: 2 gives the daily tag. A type outside the table gets no tag.
    const bool known = task.taskType >= 0 && task.taskType < std::ssize(kinds);
    return (known ? inColour(colours::white, kinds[task.taskType]) : "") + task.taskName + statusTag(task);
}

std::string_view pathButton(const TaskVo& task) {
    const bool cart = Tasks::chainOf(task.id) == Tasks::TASK_UNITY_CAR;
    const bool direct = task.taskType == Tasks::TASK_PAGE_DAY || task.taskType == Tasks::TASK_PAGE_TARGET;
    // The cart comes first, as its escort is followed and not walked to.
    if (cart && task.taskStatus == TaskVo::PROCESS_STATUS) return "跟　随";
    if ((cart || direct) && task.taskStatus == TaskVo::FINISH_STATUS) return "提　交";
    // A daily task reads accept, then find the way, then submit; an unaccepted cart task still
    // needs the way to its giver.
    return direct && task.taskStatus == TaskVo::INIT_STATUS ? "接　受" : "寻　路";
}

} // namespace modules::task::TaskLabels
