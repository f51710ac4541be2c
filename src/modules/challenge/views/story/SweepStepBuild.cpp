/*
 * Follows a running sweep: it counts down to the end, asks the server to complete runs as their
 * time passes, and lists the awards. The state lives in StoryFbRoles and StoryCommon; signals from
 * StoryFbManage and ticks of the shared countdown change it and redraw the page. These paths meet
 * in closeIfDone, which starts the closing once the time is up, the runs are counted and the
 * awards are shown. SweepPage, the base of the ready page too, supplies the two panels and the
 * titled fields.
 */
#include "modules/challenge/views/story/SweepStepBuild.h"

#include "config/StaticRecords.h"
#include "config/TimeHelpers.h"
#include "config/events/ChallengeEventLists.h"
#include "modules/challenge/StoryFbLogic.h"
#include "modules/challenge/StoryFbManage.h"
#include "modules/challenge/StoryFbNetAction.h"
#include "modules/challenge/views/Parts.h"
#include "stores/ChallengeLinks.h"
#include "stores/StoryCommon.h"
#include "stores/StoryFbRoles.h"
#include "widgets/Formats.h"
#include "widgets/Panels.h"

namespace modules::challenge {

using config::TimerTaskUtil;
using std::to_string;
using stores::StoryCommon;

namespace {

constexpr int32_t BATCH = 1, ONE_RUN = 2; // kinds of StoryFbManage::updateSweep
constexpr int32_t closeSeconds = 10, revealInterval = 300;
constexpr double fieldInset = 5, linePadding = 6;

Layout sweepLayout() {
    return Layout("challenge", "storyFb")["sweep"];
}

stores::StoryFbRoles& story() {
    return stores::CustomPools::storyFbRoles();
}

config::TimeVo& countdown() {
    return *StoryCommon::getInstance().sweepTimeVo;
}

Price speedUpPrice() {
    return Price::toSkipWait(countdown().time);
}

void closeWindow() {
    net::raise(config::ChallengeEventLists::CHALLENGE_STORY_SWEEP_CLOSE_STEP);
}

// The award of one run, by its index.
class SweepItemCell final : public ListCell {
public:
    using ListCell::ListCell;

    void construct() override {
        ListCell::construct();
        Area rest = area();
        const Area bar = rest.cutTop(fontSize() + 2 * linePadding, fieldInset);
        place(add<Background>("TitleBg")).fill(bar);
        title_ = add<UiLabel>(" ", colours::title, fontSize());
        award_ = add<Paragraph>(rest.width - 2 * fieldInset, "", colours::white, fontSize(16));
        place(title_).centre(bar);
        place(award_).left(rest, fieldInset).top(rest);
        addLineAbove(*this, rest.cutBottom(0));
    }

private:
    void show(uint32_t index) override {
        // The ids count from 0, so id 0 is titled as run 1. A run without a stored award shows
        // zeros.
        const net::SweepVo* const run = story().getSweepAwardById(int32_t(index));
        title_->setText("第" + to_string(index + 1) + "次扫荡");
        award_->setHtmlText("<font color='#ffeb65'>战斗奖励：</font>" +
                            (run ? StoryFbLogic::getAwardTxt(*run) : "  经验值+0  铜币+0  奖励道具x0"));
    }

    Ref<UiLabel> title_;
    Ref<Paragraph> award_;
};

} // namespace

void SweepPage::construct() {
    UiPage::construct();
    gap_ = sweepLayout().gap();
    right_ = area().inset(gap_);
    left_ = right_.cutLeft(std::floor(right_.width * sweepLayout().number("scale")), gap_);
    // Pointers let left_ and right_ themselves shrink to the inside of their panels. Derived pages
    // cut their parts from what remains, so they must call this first.
    for (Area* const panel : {&left_, &right_}) {
        place(add<Background>("SubBg3")).fill(*panel);
        *panel = panel->inset(gap_);
    }
}

// Returns the room within the frame.
Area SweepPage::addFrame(std::string title, Area area) {
    place(add<UiLabel>(std::move(title), colours::title, fontSize())).left(area).top(area);
    area.cutTop(fontSize() + 2 * fieldInset);
    return addPanel(*this, area, "SubBg7").inset(fieldInset);
}

Ref<UiVScrollTextArea> SweepPage::addField(std::string title, const Area& area) {
    return addScrollText(*this, addFrame(std::move(title), area), 16);
}

Ref<MarkupLabel> SweepPage::addField(std::string title, int32_t lines) {
    // Four of the five insets are used by addFrame, two below the title and two inside the panel.
    // With a title size of 18 and a text size of 16, two lines need 18 + 25 + 2 * 22 = 87.
    const double height = fontSize() + 5 * fieldInset + lines * (fontSize(16) + linePadding);
    const Area frame = addFrame(std::move(title), left_.cutTop(height, gap_));
    const auto text = add<MarkupLabel>("", colours::white, fontSize(16));
    place(text).left(frame).top(frame).within(frame);
    return text;
}

void SweepStepBuild::construct() {
    SweepPage::construct();
    StoryCommon::getInstance().ifSweeping = true;
    const auto faster = add<YellowButton>(" 加　　速 ", fontSize());
    const auto halt = add<RedButton>(" 停止扫荡 ", fontSize());
    spread({faster, halt}, left_.cutBottom(faster->height(), gap_));
    // These calls take their strips off left_, so their order is the order from top to bottom, and
    // the field for the foes, which fills the rest, comes last.
    time_ = addField("预算时间：", 1);
    runs_ = addField("扫荡通关：", 1);
    total_ = addField("累计奖励：", 2);
    foes_ = addField("敌人信息：", left_);
    const Area rows = right_.cutTop(std::floor(right_.height * sweepLayout().number("listScale")), gap_);
    list_ = add<ScrollList>(rows, cells<SweepItemCell>(rows.width, sweepLayout().number("rowHeight")));
    list_->itemSelected = list_->isSelectFirst = false;
    chat_ = add<chat::ChatPane>(right_);
    closeTicker_ = add<Ticker>(stores::SysTimeType::CLOSE_SWEEP_TIME);
    time_->setName("sweepTime");
    runs_->setName("sweepRuns");
    list_->setName("sweepList");

    faster->onClick(this, &SweepStepBuild::accelerate);
    halt->onClick(this, &SweepStepBuild::stop);
    countdown().updateFun = {this, &SweepStepBuild::tick};
    StoryFbManage::updateStoryFbStatic.on(this, &SweepStepBuild::updateStoryFbStatic);
    StoryFbManage::updateSweep.on(this, &SweepStepBuild::updateSweep);
    // Runs after the ticker and the fields are built, since it can get as far as closeIfDone.
    updateStoryFbStatic();
    // Awards may have come before the page. The store's count includes them.
    allShown_ = story().sweepAwardIds.size() > 0;
    showRuns();
    if (story().AccelerateIds.size() > 0) updateSweep(BATCH);
}

// The countdown runs on without the page, since other features are refused while it does.
void SweepStepBuild::dispose(bool flag) {
    // A second call must not reset the flag and the awards, which a later page may be using.
    if (disposed()) return;
    StoryCommon::getInstance().ifSweeping = false;
    story().removeAllSweep();
    SweepPage::dispose(flag);
}

void SweepStepBuild::updateStoryFbStatic() {
    const config::StoryStaticVo* const stage = story().curStoryStaticVo;
    foes_->setText(stage ? stage->foeInfo : "");
    if (!stage) return time_->setHtmlText(clockText(0));
    countdown().time = int32_t(config::UtcUtil::getSeconds(story().countdownTime));
    // Just a new end time resets lastSeconds_, so a repeated update does not count runs twice.
    // With 3 runs of 300 seconds left and 905 seconds on the clock, it starts at 900.
    if (std::exchange(endTime_, story().countdownTime) != story().countdownTime) {
        // A clock that lags must not make the start of a run look like its end.
        const int64_t runsLeft = int64_t(story().sweepTotal) - story().sweepCount;
        lastSeconds_ = int32_t(std::min<int64_t>(countdown().time, runsLeft * stage->time));
    }
    TimerTaskUtil::getInstance().addTask(stores::SysTimeType::STORY_SWEEP_TIME,
                                         StoryCommon::getInstance().sweepTimeVo);
    time_->setHtmlText(clockText(countdown().time));
    showTotals();
}

// Ticks may be left out, so the runs are counted between two of them.
void SweepStepBuild::tick() {
    const config::StoryStaticVo* const stage = story().curStoryStaticVo;
    if (!stage || endTime_ == 0) return;
    const int32_t seconds = countdown().time;
    time_->setHtmlText(clockText(seconds));
    // asked_ counts the runs already asked for. It is raised to the store's count, so that runs
    // counted there are not asked for again.
    asked_ = std::max(asked_, story().sweepCount);
    int32_t due = StoryFbLogic::runsEnded(lastSeconds_, seconds, int32_t(stage->time));
    // At zero with no request outstanding, at least one run is asked for, so a sweep with runs
    // left does not get stuck. While asked_ is ahead of sweepCount, an answer is still awaited.
    if (seconds == 0 && stage->time > 0 && asked_ == story().sweepCount) due = std::max(due, 1);
    // Can just fall here, so a clock corrected to more seconds does not make the same stretch
    // count again.
    lastSeconds_ = std::min(lastSeconds_, seconds);
    // With 4 of 5 runs asked for and 3 due, one request goes out.
    for (; due > 0 && asked_ < story().sweepTotal; --due, ++asked_) StoryFbNetAction::completeSweepFbOnce();
    closeIfDone();
}

void SweepStepBuild::updateSweep(int32_t kind) {
    if (story().sweepCount == story().sweepTotal) {
        StoryCommon::getInstance().endSweep();
        time_->setHtmlText(clockText(0));
    }
    if (kind == BATCH) {
        // Holds back the closing until revealOne has emptied the queue. The old timer is cancelled
        // so that two batches do not reveal at double speed.
        allShown_ = false;
        platform::clock().cancel(revealTimer_);
        revealTimer_ = platform::clock().every(revealInterval, this, [this] { revealOne(); });
    } else if (kind == ONE_RUN) {
        allShown_ = true;
        ++story().sweepCount;
        showRuns();
    }
}

void SweepStepBuild::revealOne() {
    std::vector<int32_t>& pending = *story().AccelerateIds;
    if (pending.empty()) return platform::clock().cancel(revealTimer_);
    story().sweepAwardIds->push_back(pending.front());
    pending.erase(pending.begin());
    // Set before showRuns, which can end in closeIfDone. Three waiting ids take three calls, and a
    // fourth finds nothing and stops the timer.
    allShown_ = pending.empty();
    showRuns();
}

void SweepStepBuild::showRuns() {
    list_->setData(*story().sweepAwardIds);
    list_->toBottom();
    if (story().curStoryStaticVo) showTotals();
}

void SweepStepBuild::showTotals() {
    const StoryFbLogic::Reward sum = StoryFbLogic::getMoneyExp();
    total_->setHtmlText("经验 +" + to_string(sum.exp) + "\n铜币 +" + to_string(sum.money));
    if (story().sweepTotal > 0) runs_->setHtmlText(outOf(story().sweepCount, story().sweepTotal));
    closeIfDone();
}

void SweepStepBuild::closeIfDone() {
    // closing_ lets the countdown to closing start once, though ticks and redraws keep coming
    // here.
    if (closing_ || !allShown_ || countdown().time > 0 || story().sweepCount < story().sweepTotal) return;
    closing_ = true;
    const auto announce = [](int32_t left) {
        // Hints run from 9 to 1; the start at 10 and the end at 0 are silent.
        if (left > 0 && left < closeSeconds) hint(to_string(left) + "秒后面板关闭");
    };
    closeTicker_->start(closeSeconds, announce, closeWindow);
}

void SweepStepBuild::accelerate() {
    if (closing_) return;
    ask(this, "是否使用" + speedUpPrice().text() + "加速扫荡？", [this] {
        // Tested again, because time runs on while the question is open: the page may be closing
        // by then, and the price is worked out afresh from the seconds left.
        if (closing_ || !affords(speedUpPrice())) return;
        story().AccelerateIds->clear();
        StoryFbNetAction::quickSweepStoryFb();
    });
}

void SweepStepBuild::stop() {
    if (closing_) return;
    ask(this, "是否确定停止扫荡？", StoryFbNetAction::cannelSweepStoryFb);
}

} // namespace modules::challenge
