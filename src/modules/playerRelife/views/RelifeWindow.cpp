/*
 * Counts down while the hero is dead and sends one of three kinds of revive request: free, by item
 * or by ingots. The player may press the button early, or endCountdown() decides when the time is
 * up. Whether he lives is read from RelifeCommon, so the window can close without a request if he
 * was revived meanwhile. Advice on getting stronger arrives separately through updateStrongInfo().
 */
#include "modules/playerRelife/views/RelifeWindow.h"

#include "modules/autoPlay/AutoLogic.h"
#include "modules/playerRelife/RelifeCommon.h"
#include "modules/playerRelife/RelifeNetLogic.h"
#include "modules/playerRelife/views/StrongsLinkPage.h"

namespace modules::playerRelife {

namespace {

constexpr int32_t countdownSeconds = 15;
constexpr int32_t firstTappableSecond = 13; // a tap that was meant for the fight must not pay

// A free function, because the sizes are needed for the base class before the window itself
// exists.
int32_t windowSize(std::string_view side) {
    return toInt(Layout("relife").number(side));
}

bool isAlive() {
    return RelifeCommon::getInstance().isLife;
}

// What an automatic revive would be paid with; empty when none is due.
std::optional<Payment> automaticPayment() {
    return autoPlay::AutoLogic::ifCanRelive() ? RelifeMath::payment() : std::nullopt;
}

std::string killerText(const config::DeadVo* death) {
    return "你被" + inColour(colours::red, RelifeMath::getKiller(death)) + "杀死了";
}

std::string outlookText(const config::DeadVo* death) {
    // Promises a revival in place if an automatic payment is possible at this moment or the hero
    // escorts a cart.
    if (automaticPayment() || RelifeMath::isSpecialRelife()) return "倒计时结束后将原地复活";
    return "倒计时结束后将回" + inColour(colours::white, RelifeMath::getRelifeAddress(death)) + "复活";
}

} // namespace

RelifeWindow::RelifeWindow()
    : TitleWindow(windowSize("windowWidth"), windowSize("windowHeight"), make<Background>("TitleBgRed"),
                  skin("SubBg20")),
      secondsLeft_(countdownSeconds) {
    penetrateabled = true;
}

RelifeWindow::~RelifeWindow() = default;

void RelifeWindow::construct() {
    TitleWindow::construct();
    setName("reviveWindow");
    const Layout layout("relife", "view");
    const double gap = layout.gap();
    const auto line = [&](std::string markup, const std::string& style) {
        return add<MarkupLabel>(std::move(markup), layout.colour(style + "Color"),
                                layout.fontSize(style + "Size"));
    };
    const config::DeadVo* const death = RelifeCommon::getInstance().deadVo.get();
    const auto killer = line(killerText(death), "murder");
    const auto advice = line("建议你通过以下方式提升实力：", "suggest");
    outlook_ = line(outlookText(death), "js");
    button_ = add<YellowButton>("", 30);
    button_->setName("reviveButton");
    // Gives the button its label and state before it is laid out.
    showCountdown();

    // Killer and advice are cut from the top; outlook, button and line from the bottom, lowest
    // first. The links get the room left between them.
    Area rest = addTitleBar().inset(gap);
    place(killer).centre(rest.cutTop(killer->height(), gap));
    place(advice).centre(rest.cutTop(advice->height()));
    place(outlook_).centre(rest.cutBottom(outlook_->height(), gap));
    place(button_).centre(rest.cutBottom(button_->height(), gap));
    place(add<Background>(LineHorizontal)).fill(rest.cutBottom(2));
    links_ = add<StrongsLinkPage>(rest);
    place(Ref<DisplayObject>(this)).centre(stageArea());
    dimStage();

    button_->onClick(this, &RelifeWindow::onButton);
    countdown_ = platform::clock().every(1000, this, [this] { onSecond(); });
}

// Returns the room below it.
Area RelifeWindow::addTitleBar() {
    Area rest = area();
    const Area bar = rest.cutTop(2 * fontSize());
    setTitleBgSize(bar.width, bar.height);
    setTitle("死亡复活");
    moveTitle(halved(bar.width - title().width()), title().y());
    place(add<Background>("Frame1")).fill(area());
    return rest;
}

void RelifeWindow::updateStrongInfo() {
    // Nothing happens until the first advice has arrived.
    if (const auto& flags = RelifeCommon::getInstance().strongVo) links_->setBtnStates(*flags);
}

void RelifeWindow::showCountdown() {
    // From 15 down to 14 the button is locked; it opens at 13, about two seconds after the start.
    button_->setEnabled(secondsLeft_ <= firstTappableSecond);
    button_->setLabel(secondsLeft_ > 0 ? "立即复活（" + std::to_string(secondsLeft_) + "秒）" : "确定");
    // The label changes its length with the seconds, so the button is centred anew.
    place(button_).centreX(area());
}

void RelifeWindow::onSecond() {
    // Taken from the clock, not from the number of ticks, so a late tick does not prolong the
    // wait. After 2300 ms, 15 - 2 = 13 are left; after 20 seconds the result is held at 0.
    secondsLeft_ =
        int32_t(std::max<int64_t>(countdownSeconds - (platform::clock().now() - opened_) / 1000, 0));
    showCountdown();
    // Must come last, since endCountdown() may close the window.
    if (secondsLeft_ == 0) endCountdown();
}

// Tried in order: already alive, escorting a cart, automatic payment, free revival at the revive
// point. The timer is cancelled first so that none of this runs twice. Only the last case leaves
// the window open, to tell where he went.
void RelifeWindow::endCountdown() {
    platform::clock().cancel(countdown_);
    if (isAlive()) return close();
    if (RelifeMath::isSpecialRelife()) return reviveAndClose(Payment::nothing);
    if (const auto payment = automaticPayment(); payment && !RelifeMath::isFreshman()) {
        // Uses up one of the automatic revivals; a press on the button does not.
        autoPlay::AutoLogic::ReliveNumMinus();
        return reviveAndClose(*payment);
    }
    outlook_->setHtmlText("已回到复活点复活");
    RelifeNetLogic::relife(Payment::nothing);
}

void RelifeWindow::onButton() {
    if (isAlive()) return close();
    // The free request has already gone out by now. Until the answer marks the hero alive, a press
    // does nothing; after that it closes the window.
    if (secondsLeft_ == 0) return;
    const auto payment = RelifeMath::isFreshman() ? Payment::nothing : RelifeMath::payment();
    // The window stays open, so the countdown still leads to a revival.
    if (!payment) return hint("元宝不足");
    reviveAndClose(*payment);
}

// Does not wait for the answer: isLife stays false until onRevived() or a new hero state sets it.
void RelifeWindow::reviveAndClose(Payment payment) {
    RelifeNetLogic::relife(payment);
    close();
}

} // namespace modules::playerRelife
