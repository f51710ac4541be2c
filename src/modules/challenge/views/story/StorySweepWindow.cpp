/*
 * Holds one of two pages: one where the number of runs is chosen, and SweepStepBuild, which
 * follows the runs. The ready page reads the current stage from the StoryFbRoles store; its start
 * button fills the counters there, sends the request and raises the event that asks for the
 * running page. Both pages share that store, so the counters must be set before the second page is
 * built.
 */
#include "modules/challenge/views/story/StorySweepWindow.h"

#include "config/StaticRecords.h"
#include "config/events/ChallengeEventLists.h"
#include "modules/challenge/StoryFbManage.h"
#include "modules/challenge/StoryFbNetAction.h"
#include "modules/challenge/views/Parts.h"
#include "modules/challenge/views/story/SweepStepBuild.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/roles/Hero.h"
#include "stores/StoryFbRoles.h"
#include "widgets/InputLabels.h"

namespace modules::challenge {

using Events = config::ChallengeEventLists;
using stores::CustomPools;

namespace {

// The choice of the number of runs.
class SweepReadyBuild final : public Live<SweepPage> {
public:
    using Live::Live;

    void construct() override {
        Live::construct();
        const auto start = add<YellowButton>("  开始扫荡  ", fontSize());
        const auto back = add<BlueButton2>("    返回    ", fontSize());
        place(start).centre(left_.cutBottom(start->height(), gap_));
        place(back).right(right_).top(right_.cutBottom(back->height(), gap_));

        budget_ = addField("预算时间：", 1);
        // Stays at 1 or more, so that the starting value 1 fits even when canTimes() gives 0.
        const auto most = uint32_t(std::max(CustomPools::storyFbRoles().canTimes(), 1));
        count_ =
            add<InputLabel>(left_.width, "扫荡次数：", NumberStyle{.size = 18}, NumberQuestion{.max = most});
        count_->setName("sweepCount");
        count_->setValue(1);
        place(count_).left(left_).top(left_.cutTop(count_->height(), gap_));
        foes_ = addField("敌人信息：", left_);
        const Area scene = right_.cutTop(std::floor(right_.height * 0.6), gap_);
        picture_ = add<FittedImage>(scene.centred(scene.height * storyPictureAspect, scene.height));
        description_ = addField("扫荡说明：", right_);

        // Hooked up after the fields are built and the value is set, because refresh writes to
        // those fields.
        count_->setNumFun = {this, [this](uint32_t) { refresh(); }};
        start->onClick(this, &SweepReadyBuild::start);
        back->onClick(this, [] { net::raise(Events::CHALLENGE_STORY_SWEEP_CLOSE_READY); });
        follow(StoryFbManage::updateStoryFbStatic);
    }

private:
    void refresh() override {
        const config::StoryStaticVo* const stage = CustomPools::storyFbRoles().curStoryStaticVo;
        foes_->setText(stage ? stage->foeInfo : "");
        description_->setText(stage ? stage->fbInfo : "");
        picture_->show(stage ? storyPicture(stage->icon) : "");
        if (!stage) return budget_->setHtmlText("");
        // The multiplication is done in 64 bits. A stage of 300 seconds and 4 runs give 1200
        // seconds.
        budget_->setHtmlText(clockText(int64_t(stage->time) * count_->value()) + "(每关时间" +
                             std::to_string(stage->time / 60 % 60) + "分钟)");
        // A stage without a time cannot be budgeted, so the window is closed, but through the
        // clock, because refresh is still at work on this page.
        if (stage->time == 0)
            platform::clock().soon(this, [] { net::raise(Events::CLOSE_STORY_SWEEP_WINDOW); });
    }

    void start() {
        if (auto* const hero = scene::SceneController::currentHero()) hero->stopMove();
        stores::StoryFbRoles& story = CustomPools::storyFbRoles();
        // The running page reads these while it is built, so they are reset before the request and
        // the event. With 3 runs chosen it starts at 0 of 3.
        story.sweepCount = 0;
        story.sweepTotal = count_->value();
        story.countdownTime = 0; // until the server names the new end
        if (const config::StoryStaticVo* const stage = story.curStoryStaticVo) {
            story.removeAllSweep();
            StoryFbNetAction::requsetSweepStoryFb(int32_t(stage->id), story.sweepMode,
                                                  int32_t(count_->value()));
        }
        net::raise(Events::CHALLENGE_STORY_SWEEP_OPEN_WINDOW, StorySweepWindow::RUNNING);
    }

    Ref<MarkupLabel> budget_;
    Ref<UiVScrollTextArea> foes_, description_;
    Ref<InputLabel> count_;
    Ref<FittedImage> picture_;
};

} // namespace

void StorySweepWindow::construct() {
    IUiWindow::construct();
    addChild(UiUtils::getSpriteRect(stageArea().width, stageArea().height)); // nothing shows at the edges
    for (const char* const key : {"MainBg", "WindowsBg"}) place(add<Background>(key)).fill(stageArea());
}

void StorySweepWindow::setType(int32_t type) {
    // Asking for the type already shown keeps the page with its state. A value other than READY
    // and RUNNING builds no page.
    if (std::exchange(type_, type) == type) return;
    drop(page_);
    if (type == READY) page_ = add<SweepReadyBuild>(stageArea());
    if (type == RUNNING) page_ = add<SweepStepBuild>(stageArea());
}

void StorySweepWindow::showChat(const stores::ChatOutputVo& line) {
    // The cast gives null for the ready page and when there is no page, and the line is then
    // dropped.
    if (auto* const running = dynamic_cast<SweepStepBuild*>(page_.get())) running->showChat(line);
}

} // namespace modules::challenge
