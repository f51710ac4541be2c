/*
 * Builds two bars of the story page: the entries left with their recovery, and the meditation
 * reward with its cool-down. Each one's construct lays out the labels, creates a Ticker and names
 * the signals to follow; refresh then reads the stores again and restarts that Ticker, whose
 * callback writes the countdown. The buttons ask the player before anything is spent, check with
 * StoryFbLogic and leave the change itself to a request through StoryFbNetAction.
 */
#include "modules/challenge/views/story/StoryBars.h"

#include "config/TimeHelpers.h"
#include "modules/challenge/StoryFbLogic.h"
#include "modules/challenge/StoryFbManage.h"
#include "modules/challenge/StoryFbNetAction.h"
#include "stores/BagLinks.h"
#include "stores/ChallengeLinks.h"
#include "stores/StoryFbRoles.h"
#include "widgets/Formats.h"
#include "widgets/NewDay.h"

namespace modules::challenge {

using std::to_string;
using stores::CustomPools;

namespace {

struct EntryProgressBar final : SkinProgressBar {
    EntryProgressBar(double width, double height) : SkinProgressBar("AwardSlider", width, height) {}
};

} // namespace

double EnterTimeBar::usualHeight() {
    return ListHeader::usualHeight() + 4;
}

void EnterTimeBar::construct() {
    LivePage::construct();
    constexpr double gap = 6, groove = 3;
    const Layout layout = Layout("challenge", "storyFb")["left"];
    const auto caption = add<UiLabel>("进入次数：", layout.colour("infoColor"), layout.fontSize("infoSize"));
    const auto more = add<GreenButton>("  增 加  ", fontSize());
    Area rest = area();
    place(caption).centre(rest.cutLeft(caption->width()));
    place(more).centre(rest.cutRight(more->width(), gap));
    // The fill lies inside the track by the groove on each side, so a track 24 high holds a bar of
    // 18.
    const Area track = rest.centred(rest.width, layout.number("barHeight")), fill = track.inset(groove);
    place(add<Background>("SliderSubBg")).fill(track);
    bar_ = add<EntryProgressBar>(fill.width, fill.height);
    bar_->setName("storyEntries");
    bar_->setTitleFormat(layout.fontSize("infoSize"), colours::white, platform::TextAlign::center);
    bar_->moveTo(fill.x, fill.y);
    recovery_ = add<Ticker>(stores::SysTimeType::STORY_ENTER_DELAY);

    more->onClick(this, &EnterTimeBar::askToAdd);
    follow(StoryFbManage::updateSweep, StoryFbManage::updateStoryFb);
}

// Nothing is drawn here directly. The bar and its title are written by the ticker's callback,
// which receives the seconds left until the next entry.
void EnterTimeBar::refresh() {
    const auto due = uint32_t(CustomPools::storyFbRoles().nextRecoverTime);
    recovery_->start(int32_t(config::UtcUtil::getSeconds(due)), [this](int32_t left) { showEntries(left); });
}

void EnterTimeBar::showEntries(int32_t untilNext) {
    const stores::StoryFbRoles& story = CustomPools::storyFbRoles();
    // A total of 0 would mean dividing by zero, so the bar is then empty and its title blank. The
    // cast keeps the fraction: 3 of 5 gives 0.6, where whole numbers would give 0.
    bar_->setProgress(story.totalTimes > 0 ? double(story.canTimes()) / story.totalTimes : 0);
    std::string title = outOf(story.canTimes(), story.totalTimes);
    // The countdown is added only while entries are missing and a recovery time is known; at 5 of
    // 5 the title is just the count.
    if (story.canTimes() < story.totalTimes && story.nextRecoverTime > 0)
        title += "(" + shortClockText(untilNext) + ")";
    bar_->setTitle(story.totalTimes > 0 ? title : "");
}

void EnterTimeBar::askToAdd() {
    ask(this,
        "确认花费" + inColour(colours::yellow, "50元宝") + "增加" + inColour(colours::yellow, "5次") +
            "岚渊梦次数？",
        [] {
            // Checked when the player confirms and not when the question opens, so the state at
            // that moment decides.
            if (StoryFbLogic::ifCanAdd()) StoryFbNetAction::addStoryTimes();
        });
}

// Two rows of text, each with its padding: a font size of 18 gives 2 * (18 + 9) = 54. construct
// splits the height evenly between them.
double BottomInfo::usualHeight() {
    constexpr double rowPadding = 9;
    return 2 * (Layout("challenge", "storyFb")["bottom"].fontSize() + rowPadding);
}

void BottomInfo::construct() {
    LivePage::construct();
    const Layout layout = Layout("challenge", "storyFb")["bottom"];
    const uint32_t captionColour = layout.colour("labelColor");
    Area lower = area();
    const Area upper = lower.cutTop(lower.height / 2);
    const auto label = [&](std::string text, uint32_t colour, const Area& row, double x) {
        const auto made = add<UiLabel>(std::move(text), colour, layout.fontSize());
        place(made).centreY(row).left(row, x);
        return made;
    };
    // Places the caption and starts an empty white label at its right edge. Only that second label
    // is returned, for refresh to fill in.
    const auto value = [&](std::string caption, const Area& row, double x) {
        return label("", colours::white, row, Area(label(std::move(caption), captionColour, row, x)).right());
    };
    label("通关越多梦境", layout.colour("desColor"), upper, 0);
    // From here on, positions are chained from the right edge of the text before, so a longer text
    // or font pushes the rewards towards the counters.
    const Area advice = label("冥想奖励越多", layout.colour("desColor"), lower, 0);
    const Area rewards = label("冥想奖励：", colours::title, area(), advice.right() + layout.gap());
    coins_ = value("铜币：", upper, rewards.right());
    exp_ = value("经验：", lower, rewards.right());

    const auto button = add<YellowButton>("  冥 想  ", fontSize());
    place(button).right(area(), layout.fontSize()).centreY(area());
    // The counters start eight font sizes to the left of the button: with the button at 500 and a
    // size of 18, at 356. Caption and value together have to fit into that space.
    const double countersX = button->x() - 8 * layout.fontSize();
    left_ = value("剩余次数：", upper, countersX);
    coolDown_ = value("冷却：", lower, countersX);
    bubble_ = add<TipsNumber>();
    bubble_->moveTo(Area(button).right(), button->y() + 2);
    ticker_ = add<Ticker>(stores::SysTimeType::STORY_LEVY_TIME);
    coins_->setName("meditationCoins");
    left_->setName("meditationsLeft");
    coolDown_->setName("meditationCoolDown");

    button->onClick(this, &BottomInfo::meditate);
    follow(StoryFbManage::updateLevy, StoryFbManage::updateStoryFb,
           stores::RoleLinkManager::updateMoney); // the VIP level raises the reward
    // A new day asks the server for the meditation data again instead of resetting the counts
    // here.
    onNewDay(this, StoryFbNetAction::requestLevyDataStroyFb);
}

void BottomInfo::refresh() {
    // meditate takes the remaining wait from this ticker, so it must be restarted whenever the
    // cool-down changes.
    ticker_->start(StoryFbLogic::getTotalSecond(),
                   [this](int32_t seconds) { coolDown_->setText(shortClockText(seconds)); });
    const StoryFbLogic::Reward reward = StoryFbLogic::getMeditationData();
    coins_->setText(to_string(reward.money));
    exp_->setText(to_string(reward.exp));
    left_->setText(to_string(StoryFbLogic::meditationsLeft()));
    bubble_->setNum(uint32_t(StoryFbLogic::meditationsLeft()));
}

// The refusals come first, so no price is offered to a player who may not meditate. Once the
// cool-down is over the request goes out at once; before that, the player is asked to pay for
// skipping the wait, and confirming clears the cool-down without meditating.
void BottomInfo::meditate() {
    if (CustomPools::storyFbRoles().isUnEnterStory()) return hint("至少通过一关岚渊梦才能冥想");
    if (!StoryFbLogic::ifCanMeditation()) return;
    if (ticker_->secondsLeft() <= 0) return StoryFbNetAction::requsetLevyStoryFb();
    // The question counts started minutes and the check whole ones; the server decides.
    const Price price = Price::toSkipWait(ticker_->secondsLeft());
    ask(this, {.text = "确定消耗一个如梦令或" + price.text() + "清除冷却时间？", .title = "提 示"}, [this] {
        // The seconds are read again because time has passed while the question was open. The
        // division drops the started minute: at 150 seconds the check gets 2, where the question
        // counted 3.
        if (StoryFbLogic::ifCanClearTime(ticker_->secondsLeft() / 60)) StoryFbNetAction::requestClearLevyCD();
    });
}

} // namespace modules::challenge
