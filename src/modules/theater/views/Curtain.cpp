/*
 * Draws two bars that slide into and out of the stage, and a button that asks for a skip. How far
 * the bars reach is not stored: slide() reads it back from the top bar's position, and setDepth()
 * places both bars from one depth. start() and end() are the two directions of that slide, and
 * each passes its callback on to the slide's end.
 */
#include "modules/theater/views/Curtain.h"

#include "config/events/ScriptEvent.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "ui/UiUtils.h"

namespace modules::theater {

static constexpr double barHeight = 50;

void Curtain::construct() {
    constexpr uint32_t barColour = 0x000001;
    constexpr double margin = 10;
    UiPage::construct();
    setName("curtain");
    graphics().beginFill(0, 0);
    graphics().drawRect(0, 0, getWidth(), getHeight());
    addChild(top_ = UiUtils::getShapeRect(getWidth(), barHeight, barColour));
    addChild(bottom_ = UiUtils::getShapeRect(getWidth(), barHeight, barColour));
    setDepth(0);

    skip_ = add<YellowButton>("跳过剧情", fontSize(18));
    place(skip_).right(area(), margin).top(area(), margin);
    skip_->setVisible(false);
    skip_->onClick(this, [] { net::raise(config::ScriptEvent::MSG_SCRIPT_SKIP); });
}

void Curtain::start(Callback<> done) {
    slide(barHeight, {this, [this, done] {
                          skip_->setVisible(skippable_);
                          done();
                      }});
}

void Curtain::end(Callback<> done) {
    skip_->setVisible(false);
    slide(0, std::move(done));
}

void Curtain::slide(double depth, Callback<> done) {
    constexpr double seconds = 2;
    const auto tween = make<platform::Tween>(this, seconds);
    tween->animate([this] { return top_->y() + barHeight; }, [this](double now) { setDepth(now); }, depth);
    tween->setOnComplete(std::move(done));
    platform::juggler().add(tween);
}

// How far each bar reaches into the stage.
void Curtain::setDepth(double depth) {
    // At depth 0 the top bar lies at -50 and the bottom one at the stage's height, both just
    // outside; at 50 they stand at 0 and at height - 50.
    top_->setY(depth - barHeight);
    bottom_->setY(getHeight() - depth);
}

} // namespace modules::theater
