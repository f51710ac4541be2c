/*
 * Lists the tasks of the page types from main to target, with the chosen one in a pane beside
 * them. showTaskData gathers the ids from TaskCommonData, refills the list and hands one id to the
 * pane; cells and pane look the record up by id and keep no pointer to it. A selection in the list
 * reaches the pane through the change handler, which also stores the id as the remembered choice.
 */
#include "modules/task/views/TaskDetails.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/task/TaskLabels.h"
#include "modules/task/TaskLogic.h"
#include "stores/TaskCommonData.h"
#include "widgets/TextAreas.h"

namespace modules::task {

using config::TaskConfig;
using config::TaskVo;
using Tasks = stores::TaskCommonData;

namespace {

constexpr double margin = 5, cellPadding = 24;

class TaskDetailsListItem final : public ListCell {
public:
    explicit TaskDetailsListItem(double width)
        : ListCell(width, titleSize() + cellPadding, "SubBg7", "SubBg8") {}

    void construct() override {
        ListCell::construct();
        title_ =
            add<MarkupLabel>(" ", Layout("taskDetails", "list").colour("itemNameFontColor"), titleSize());
        place(title_).left(area(), 2 * margin).centreY(area()).within(area().inset(margin, 0));
    }

private:
    static double titleSize() { return Layout("taskDetails", "list").fontSize("itemNameFontSize"); }

    // A cell may have shown another task before, so a missing record must write an empty title, or
    // the old name would stay.
    void show(uint32_t id) override {
        const TaskVo* const task = TaskConfig::getTaskVo(int32_t(id));
        title_->setHtmlText(task ? TaskLabels::listTitle(*task) : "");
    }

    Ref<MarkupLabel> title_;
};

} // namespace

class TaskDetailInfoPages final : public UiPage {
public:
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        const Layout layout("taskDetails", "info");
        const double padding = layout.number("padding");
        path_ = add<YellowButton>("寻　路", layout.fontSize("pathLabelSize"));
        giveUp_ = add<YellowButton>("放　弃", layout.fontSize("giveUpLabelSize"));

        Area rest = area().inset(margin, 0);
        rest.cutTop(layout.number("topPadding"));
        const Area buttons = rest.cutBottom(path_->height() + margin, padding);
        placeRow({path_, giveUp_}, padding).right(buttons).top(buttons);
        // Both shares are of the whole pane's height, not of what is left: 0.3 of a pane 401 high
        // gives floor(120.3) = 120. The rewards take the remainder.
        target_ = addText(rest.cutTop(std::floor(getHeight() * layout.number("frame1Height")), padding));
        progress_ = addText(rest.cutTop(std::floor(getHeight() * layout.number("frame2Height")), padding));
        reward_ = addText(rest);

        path_->onClick(this, [this] { TaskLogic::doTaskProcessPath(id_, true); });
        giveUp_->onClick(this, [this] {
            // The id is copied when the question is asked, so a change of selection before the
            // answer cannot redirect the request to another task.
            ask(this, {.text = "你确定要放弃该任务？", .buttons = YES_NO},
                [id = id_] { GiveUpTaskLogic::filter(id); });
        });
    }

    // An unknown id empties the pane.
    void showData(int32_t id) {
        id_ = id;
        const TaskVo* const task = TaskConfig::getTaskVo(id);
        path_->setEnabled(task);
        giveUp_->setEnabled(task && Tasks::getInstance().isProcessListHasId(id));
        target_->setText(task ? TaskLogic::changeTaskDes(task->taskDes) : "");
        progress_->setText(task ? task->getProcessStr() : "");
        // Stands before the early return, so that an unknown id leaves no items of the previous
        // task behind.
        reward_->clearPrizes();
        reward_->setText(task ? TaskLogic::changePrizeStr(task->taskPrize1, task->taskPrize2) : "");
        if (!task) return;
        reward_->setPrizes(TaskLogic::prizeItems(*task));
        path_->setLabel(TaskLabels::pathButton(*task));
        // Once a task is accepted, the button sends the hero off.
        path_->subject = [about = uint32_t(id) * 10 + uint32_t(task->taskStatus)] { return about; };
    }

private:
    Ref<UiVScrollTextArea> addText(const Area& frame) {
        const Area inside = frame.inset(2 * margin);
        constexpr uint32_t size = 18;
        place(add<Background>("SubBg7")).fill(frame);
        const auto text = add<UiVScrollTextArea>(inside.width, inside.height, size, true);
        text->moveTo(inside.x, inside.y);
        return text;
    }

    int32_t id_ = 0;
    Ref<UiVScrollTextArea> target_, progress_, reward_;
    Ref<UiButton> path_, giveUp_;
};

TaskDetails::TaskDetails() : NormalWindow("任务") {}
TaskDetails::~TaskDetails() = default;

void TaskDetails::construct() {
    NormalWindow::construct();
    Area rest = area().inset(margin);
    const Area left =
        rest.cutLeft(std::floor(rest.width * Layout("taskDetails", "list").number("width")), margin);
    const Area rows = left.inset(margin);
    place(add<Background>("Frame1")).fill(left);
    place(add<Background>("Frame1")).fill(rest);
    list_ = add<ScrollList>(rows, cells<TaskDetailsListItem>(rows.width), uint32_t(margin));
    list_->setName("taskList");
    pane_ = add<TaskDetailInfoPages>(rest);

    list_->on(events::CHANGE, this, [this](Event&) {
        Tasks::getInstance().curSelectedTaskIndex = list_->selectedData;
        pane_->showData(list_->selectedData);
    });
    // Comes last because it fills list_ and pane_, which must both exist by then.
    showTaskData();
}

// Any change can add, remove or re-title a row. The list reuses its cells, so it is simply filled again.
void TaskDetails::showTaskData() {
    const Tasks& tasks = Tasks::getInstance();
    std::vector<int32_t> ids;
    for (int32_t type = Tasks::TASK_PAGE_MAIN; type <= Tasks::TASK_PAGE_TARGET; ++type)
        std::ranges::copy(tasks.getAllTaskList(type), std::back_inserter(ids));
    // Filling the list selects a row, which overwrites the remembered task.
    const auto remembered = std::ranges::find(ids, tasks.curSelectedTaskIndex);
    // With ids 101, 205 and 309 and 205 remembered, the row is 1. A remembered task that is no
    // longer listed falls back to row 0.
    const auto row = remembered == ids.end() ? 0 : int32_t(remembered - ids.begin());
    list_->setData(Ids(ids));
    if (!ids.empty()) list_->setSelectIndex(row);
    // Called directly so that the pane is also refreshed when the same task stays selected with a
    // new status, and emptied when no task is left.
    pane_->showData(ids.empty() ? 0 : ids[size_t(row)]);
}

} // namespace modules::task
