#include "modules/task/views/TaskFollowList.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "embedded/Embedded.h"
#include "modules/guide/GuidePage.h"
#include "modules/guide/GuideView.h"
#include "modules/task/TaskLabels.h"
#include "modules/task/TaskLogic.h"
#include "stores/TaskCommonData.h"
#include "widgets/Announce.h"

namespace modules::task {

using guide::GuideData;
using guide::GuideView;
using Step = guide::GuideStepConst;
using Tasks = stores::TaskCommonData;

namespace {

Layout listLayout() {
    return {"taskDetails", "followList"};
}

} // namespace

// One task in a line. Pressing it follows the task.
class TaskFollowBtn final : public UiButton {
public:
    explicit TaskFollowBtn(double width)
        : UiButton(skin("TaskFollowBtnNormal"), skin("TaskFollowBtnDown"), nullptr, {}, colours::white, 0,
                   embedded::skinGrid("TaskFollowBtnNormal")),
          rowWidth_(width) {}

    void construct() override {
        UiButton::construct();
        line_ = add<MarkupLabel>(" ", colours::white, listLayout().fontSize());
        lineHeight_ = line_->height();
        setName("trackedTask");
    }

    int32_t id() const { return shown_.first; }
    double getWidth() const override { return rowWidth_; }

    // At most so high, if the text allows it. Returns the height.
    double fitInto(double height) {
        constexpr double inset = 5, leastInset = 2;
        const double own =
            std::clamp(height, listLayout().fontSize() + 2 * leastInset, lineHeight_ + 2 * inset);
        setSize(rowWidth_, own);
        line_->moveTo(inset, std::floor((own - lineHeight_) / 2));
        return own;
    }

    // Whether it shows another task than before, or the same in another state.
    bool showData(int32_t id) {
        const config::TaskVo* const task = config::TaskConfig::getTaskVo(id);
        line_->setHtmlText(task ? TaskLabels::trackerLine(*task) : "");
        const std::pair shown(id, task ? task->taskStatus : 0u);
        return std::exchange(shown_, shown) != shown;
    }

    // Follows the task after some seconds, unless the player does so first.
    void startTime() {
        constexpr int64_t waitMs = 5000;
        clear();
        timer_ = platform::clock().after(waitMs, this, [this] { isInterrupted() ? startTime() : follow(); });
    }

    void clear() { platform::clock().cancel(timer_); }

private:
    void mouseDownHandler() override {
        UiButton::mouseDownHandler();
        follow();
    }

    void follow() {
        clear();
        GuideView::hide(TaskFollowList::GUIDENAME);
        TaskLogic::doTaskProcessPath(id());
    }

    double rowWidth_, lineHeight_ = 0;
    std::pair<int32_t, uint32_t> shown_; // the task and its state
    platform::Clock::Timer timer_ = 0;
    Ref<MarkupLabel> line_;
};

TaskFollowList::TaskFollowList(double width) : width_(width) {}
TaskFollowList::~TaskFollowList() = default;

void TaskFollowList::construct() {
    UiPage::construct();
    setTouchable(false);
    GuideManager::execute.on(this, &TaskFollowList::executeGuide);
}

void TaskFollowList::setData(const std::vector<int32_t>& ids) {
    while (rows_.size() < ids.size())
        rows_.push_back(add<TaskFollowBtn>(width_ - 2 * listLayout().number("paddingX")));
    shown_ = ids.size();
    bool isNew = false; // the first row; a new count alone does not call him from what he is doing
    for (size_t i = 0; i < rows_.size(); ++i) {
        rows_[i]->setVisible(i < shown_);
        const bool changed = rows_[i]->showData(i < shown_ ? ids[i] : 0);
        if (changed) rows_[i]->clear();
        if (i == 0) isNew = changed;
    }
    placeRows();
    if (isNew)
        pointAtFirstRow();
    else if (GuideData::mainGuideStep == Step::GUIDE_TASK_TWO && shown_ != 0)
        rows_.front()->startTime(); // who has stopped his first hunt after a kill is led on, too
}

void TaskFollowList::setRoom(double height) {
    room_ = height;
    placeRows();
}

void TaskFollowList::placeRows() {
    const Layout layout = listLayout();
    const double margin = layout.number("paddingY");
    double top = margin;
    for (size_t i = 0; i < shown_; ++i) {
        rows_[i]->moveTo(layout.number("paddingX"), top);
        top += rows_[i]->fitInto(std::floor((room_ - 2 * margin) / double(shown_)));
    }
    placeCartPointer();
}

double TaskFollowList::getHeight() const {
    return shown_ == 0 ? 0 : Area(rows_[shown_ - 1]).bottom() + listLayout().number("paddingY");
}

void TaskFollowList::setCartPointerVisible(bool visible) {
    if (guidePage_) guidePage_->setVisible(visible);
}

void TaskFollowList::executeGuide(GuideActionVo action) {
    if (action.id == Step::GUIDE_CAR)
        return action.param1 == Step::CAR_SHOW ? showCartPointer() : drop(guidePage_);
    pointAtFirstRow();
    if (GuideData::mainGuideStep != Step::GUIDE_TASK_TWO_FINISH) return;
    GuideView::hide(GUIDENAME);
    for (const auto& row : rows_) row->clear();
}

void TaskFollowList::pointAtFirstRow() {
    if (GuideData::mainGuideStep != Step::GUIDE_TASK_TWO || shown_ == 0) return;
    net::raise(UiEvent::SHOW_TASKFLOOWLIST);
    GuideView::show(*rows_.front(), "点击自动寻路", GUIDENAME, GuideView::LEFT);
    net::raise(UiEvent::CLOSE_ALL_WINDOW);
    rows_.front()->startTime();
}

void TaskFollowList::showCartPointer() {
    if (!cartRow()) return;
    net::raise(UiEvent::SHOW_TASKFLOOWLIST);
    if (guidePage_) return;
    guidePage_ = add<guide::GuidePage>();
    guidePage_->setText("点击追踪镖车", GuideView::LEFT);
    guidePage_->showLine();
    placeCartPointer();
}

// The task of a cart that is still on its way, or null.
Ref<TaskFollowBtn> TaskFollowList::cartRow() const {
    for (const auto& row : rows_)
        if (const config::TaskVo* const task = config::TaskConfig::getTaskVo(row->id());
            task && Tasks::chainOf(task->id) == Tasks::TASK_UNITY_CAR &&
            task->taskStatus == config::TaskVo::PROCESS_STATUS)
            return row;
    return nullptr;
}

// The pointer stays on the cart's task when other rows come and go, and ends when the cart has arrived.
void TaskFollowList::placeCartPointer() {
    if (!guidePage_) return;
    const auto row = cartRow();
    if (!row) return drop(guidePage_);
    guidePage_->setFrame(Area(row));
    addChild(guidePage_);
}

} // namespace modules::task
