/*
 * Shows the tracked tasks in a panel that a handle slides out of view and back. All that moves
 * lies in slider_, while the handle is a child of the panel itself and so stays within reach.
 * TaskLogic supplies the task ids, and the background is fitted to the list after each change of
 * data or room. The field isShow_ tells where the slider is or is heading, and setShown must run
 * before the slider is moved.
 */
#include "modules/task/TaskFollowPage.h"

#include "modules/task/TaskLogic.h"
#include "modules/task/views/TaskFollowList.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "widgets/BadgeButtons.h"
#include "widgets/Switches.h"

namespace modules::task {

namespace {

class TaskFollowPage final : public TaskFollowPanel {
public:
    void construct() override {
        UiPage::construct();
        slider_ = add<UiPage>();
        background_ = slider_->add<Background>("TaskFollowBg");
        const auto details = slider_->add<TaskDetailBtn>();
        const auto label =
            slider_->add<UiLabel>("点击查看", colours::title, Layout("taskDetails", "taskPage").fontSize());
        const Area bar(0, 0, skin("TaskDetailBtnNormal")->width(), skin("TaskDetailBtnNormal")->height());
        list_ = slider_->add<TaskFollowList>(bar.width);
        // Made before the layout below, which measures the handle.
        addHandle();

        setName("taskPanel");
        details->setName("taskButton");
        details->setNumId(stores::MsgInfoItems::INFO_TASK);
        setTouchable(false);
        slider_->setTouchable(false);
        Area title = bar; // between the arrow and the badge
        title.cutLeft(handle_->width());
        // With a bar 200 wide and a handle of 40, the badge gets 60 and the caption keeps 100.
        title.cutRight(bar.width * 0.3);
        place(label).centre(title).within(title.inset(-2, 0)); // a label's sides are blank
        // The list starts below the taller of the two: a bar of 40 and a handle of 52 put it at
        // 52.
        list_->moveTo(0, bar.bottom() + std::max(handle_->height() - bar.height, 0.0));
        background_->setWidth(bar.width);

        details->onClick(this, [] { net::raise(UiEvent::MSG_TASK_DETAILS_DISPLAY); });
        refresh();
    }

    void refresh() override {
        list_->setData(TaskLogic::trackedTasks());
        fitBackground();
    }

    void setRoom(double height) override {
        // The room is counted from the panel's top, so the part above the list is taken off.
        list_->setRoom(height - list_->y());
        fitBackground();
    }

    double getWidth() const override { return background_->width(); }
    double getHeight() const override { return Area(list_).bottom(); }

    void showAtOnce() override {
        if (isShow_) return;
        // Stops a running slide first; otherwise its tween would go on changing the x set below.
        setShown(true);
        slider_->setX(0);
        addHandle(); // a new one shows the first state again
    }

private:
    void fitBackground() {
        background_->setHeight(getHeight());
        // With no tasks to list, no empty frame remains.
        background_->setVisible(list_->getHeight() > 0);
    }

    void addHandle() {
        // The first call, from construct, has no handle to drop yet.
        drop(handle_);
        handle_ = add<CurrentTask>();
        handle_->setName("taskHandle");
        // Both clicks do the same, as slide decides the direction from isShow_ and not from the
        // handle's state.
        for (const std::string_view clicked : {CurrentTask::FIRST_CLICKED, CurrentTask::LAST_CLICKED})
            handle_->on(clicked, this, [this](Event&) { slide(); });
    }

    void setShown(bool shown) {
        isShow_ = shown;
        // A click in mid-slide would otherwise leave two tweens pulling at the same x.
        platform::juggler().removeTweens(slider_.get());
        list_->setCartPointerVisible(shown);
    }

    void slide() {
        constexpr double hiddenX = -280, seconds = 0.75;
        setShown(!isShow_);
        const auto tween = make<platform::Tween>(slider_.get(), seconds, "easeInOutBack");
        // Starts from wherever the slider is, so a slide can be turned round halfway.
        tween->animate("x", isShow_ ? 0 : hiddenX);
        platform::juggler().add(tween);
    }

    bool isShow_ = true;
    Ref<UiPage> slider_;
    Ref<Background> background_;
    Ref<TaskFollowList> list_;
    Ref<CurrentTask> handle_;
};

} // namespace

Ref<UiPage> makeTaskFollowPage() {
    return make<TaskFollowPage>();
}

} // namespace modules::task
