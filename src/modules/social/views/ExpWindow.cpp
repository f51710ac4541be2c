/*
 * Shows how much experience the bottle holds, in a small window beside the bar that opened it.
 * construct lays out the texts once, and the signal updateBottleExp renews the amount. standBeside
 * has to follow the opening, because it places the window and starts the watch for touches
 * outside.
 */
#include "modules/social/views/ExpWindow.h"

#include "stores/MentorPools.h"
#include "ui/Input.h"

namespace modules::social {

void ExpWindow::construct() {
    constexpr double widthShare = 2.0 / 7, margin = 10;
    IUiWindow::construct();
    const double width = std::floor(stageArea().width * widthShare);
    const auto ground = add<Background>("SubBg3");
    const auto title = add<UiLabel>("传功瓶", colours::yellow, fontSize(20));
    store_ = add<MarkupLabel>("", colours::white, fontSize(12));
    const auto rules = add<Paragraph>(width - 2 * margin,
                                      "说明:<br>1.师傅（有未出师的徒弟的玩家）每天有2次传功机会。<br>"
                                      "2.玩家每天只能接受一次传功,且只能在传功瓶储量为空时接受传功。<br>"
                                      "3.有传功瓶状态下打怪、完成任务等获得经验的方式均将获得2倍经验奖励。",
                                      paleYellow, smallFont());
    // Fills the label before the column is laid out, so that its height counts.
    updateBottleExp();
    const Area content = placeColumn({title, store_, rules}, gap()).at(margin, margin);
    place(ground).size(width, content.bottom() + margin);
    place(title).centreX(ground);
    ExpBottleManager::updateBottleExp.on(this, &ExpWindow::updateBottleExp);
}

void ExpWindow::standBeside(const DisplayObject& bar) {
    constexpr double distance = 5;
    // Off the stage there is nothing to listen on.
    if (!stage()) return;
    bar_ = bar.boundsIn(*parent());
    // Stays within the left edge: a bar at 100 and a width of 400 would give -305, so 0 is used.
    moveTo(std::max(0.0, std::floor(bar_.x - width() - distance)),
           std::max(0.0, std::floor(bar_.y - (height() - bar_.height) / 2)));
    stage()->on(Input::press(), this, &ExpWindow::onStageTouch);
}

void ExpWindow::updateBottleExp() {
    const auto& mentor = CustomPools::mentorPools();
    store_->setHtmlText(captioned("经验储量：", outOf(mentor.curBottleExp, mentor.maxBottleExp)));
}

// A touch on the bar is left to the bar, which closes the window itself.
void ExpWindow::onStageTouch(platform::PointerEvent& event) {
    // Without a parent the touch can't be converted to the coordinates of bar_.
    if (!parent()) return;
    const Point at = event.in(*parent());
    if (!bounds().contains(at) && !bar_.contains(at)) close();
}

} // namespace modules::social
