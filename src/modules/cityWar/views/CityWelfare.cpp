/*
 * Builds two pages for the city: a list of tasks and a dungeon page with one button. The task page
 * gives its list bare task ids, and each cell looks up its task record by id and combines it with
 * the flag that CityWarCustomData holds for that id. Clicks go to CityWarLogic, and the cells
 * redraw when TaskUpdateLinkManager::refresh names their task. The dungeon page takes its caption
 * from fbState in the same store, and follows CityWarManager::refresh.
 */
#include "modules/cityWar/views/CityWelfare.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/cityWar/CityWarLogic.h"
#include "modules/task/TaskLogic.h"
#include "stores/CityWarCustomData.h"
#include "widgets/ItemLooks.h"
#include "widgets/LinkManagers.h"
#include "widgets/PrizeItems.h"
#include "widgets/Sections.h"
#include "widgets/Throttle.h"

namespace modules::cityWar {

using config::TaskConfig;
using config::TaskVo;
using War = stores::CityWarCustomData;

namespace {

constexpr uint32_t dungeonText = 13;
constexpr int32_t dungeonCoolDown = 3000;

double lineHeight() {
    return Section::textSize() + Section::gap();
}

class CityTaskCell final : public ListCell {
public:
    // The height is the sum of what construct lays out: a button row, two text lines, the item
    // icons and four gaps. A new row in construct needs its height added here too.
    explicit CityTaskCell(double width)
        : ListCell(width, Section::buttonRow() + 2 * lineHeight() + itemIconSize() + 4 * Section::gap(),
                   "SubBg8") {}

    void construct() override {
        ListCell::construct();
        Area rest = area().inset(Section::gap());
        Area head = rest.cutTop(Section::buttonRow());
        name_ = add<UiLabel>(" ", colours::title, Section::textSize());
        button_ = add<YellowButton>("　接受　", Section::textSize());
        progress_ = add<MarkupLabel>("", colours::white, Section::textSize());
        prize_ = add<MarkupLabel>("", colours::white, Section::textSize());
        items_ = add<PrizeItems>();
        place(button_).right(head).centreY(head);
        // The name is fitted into what the button leaves, so the button's width is taken off the
        // head before the name is placed.
        head.cutRight(button_->width(), Section::gap());
        place(name_).left(head).centreY(head).within(head);
        const Area progress = rest.cutTop(lineHeight() + Section::gap());
        place(progress_).left(progress).top(progress).within(progress);
        addDivider(*this, progress);
        place(prize_).left(rest).top(rest, 2).within(rest);

        button_->onClick(this, [this] { CityWarLogic::handleTask(id_); });
        // The signal reaches every cell in the list, so each one ignores the ids of other tasks.
        TaskUpdateLinkManager::refresh.on(this, [this](int32_t id) {
            if (id == id_) refresh();
        });
    }

private:
    void show(uint32_t id) override {
        id_ = int32_t(id);
        const TaskVo& task = *TaskConfig::getTaskVo(id_);
        name_->setText(task.taskName);
        // Starts from the default caption, because refresh leaves the label alone for a status it
        // does not know and the caption of the task shown before would stay.
        button_->setLabel("　接受　");
        items_->showData(task::TaskLogic::prizeItems(task));
        // Placed after showData, so that the right and bottom alignment go by the prizes just set.
        place(items_).right(area(), Section::gap()).bottom(area(), Section::gap());
        refresh();
    }

    // A task that was handed in keeps its caption until its flag arrives.
    void refresh() {
        const TaskVo& task = *TaskConfig::getTaskVo(id_);
        // The stored flag outranks the task's own status: once it is not 0, the task counts as
        // done even if its status still says finished.
        const bool done = War::getInstance().getStateById(id_) != 0;
        const bool finished = !done && task.taskStatus == TaskVo::FINISH_STATUS;
        progress_->setHtmlText(finished ? task.taskProcessFinish : task.getProcessStr());
        prize_->setHtmlText(task::TaskLogic::changePrizeStr(task.taskPrize1, task.taskPrize2));
        button_->setEnabled(!done);
        if (done)
            button_->setLabel("　已完　");
        else if (finished)
            button_->setLabel("　提交　");
        else if (task.taskStatus == TaskVo::PROCESS_STATUS)
            button_->setLabel("　进行　");
        else if (task.taskStatus == TaskVo::INIT_STATUS)
            button_->setLabel("　接受　");
    }

    int32_t id_ = 0;
    Ref<UiLabel> name_, progress_, prize_;
    Ref<UiButton> button_;
    Ref<PrizeItems> items_;
};

} // namespace

void CityTask::construct() {
    UiPage::construct();
    // Ids without a task record are dropped here. CityTaskCell relies on this, since it
    // dereferences getTaskVo without a check.
    Ids ids;
    for (const int32_t id : War::TASKS)
        if (TaskConfig::getTaskVo(id)) ids->push_back(id);
    const auto list = addPlainList(*this, area(), cells<CityTaskCell>(area().width), 5);
    list->setName("cityTasks");
    list->setData(ids);
}

void CityFbPage::construct() {
    LivePage::construct();
    Area rest = area();
    // The foot is cut off first, so the section text gets only the room above the button.
    const Area foot = rest.cutBottom(Section::buttonRow(), Section::gap());
    addSectionText(*this, rest, config::TextConfig::getTextById(dungeonText));
    place(add<UiLabel>("副本状态：", colours::title, Section::textSize())).left(foot).centreY(foot);
    button_ = add<RedButton>("开启副本", Section::textSize());
    place(button_).right(foot).centreY(foot);

    resumeThrottle(CityWarLogic::DUNGEON_COOL_DOWN, dungeonCoolDown);
    button_->onClick(this, [] { CityWarLogic::useDungeon(); });
    follow(CityWarManager::refresh);
}

void CityFbPage::refresh() {
    // Indexed directly by fbState, which must therefore lie between 0 and 3: state 2 gives 进入副本,
    // and state 0 a blank caption. A further state needs its own entry.
    constexpr std::string_view captions[] = {"", "副本结束", "进入副本", "开启副本"};
    button_->setLabel(captions[War::getInstance().fbState]);
}

} // namespace modules::cityWar
