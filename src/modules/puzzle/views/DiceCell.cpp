/*
 * Shows the die on its base, or a note in place of both, and plays a throw. For a throw the still
 * face is hidden, a spinning effect rises and bounces back through two chained tweens, and then
 * the face returns with its number. The caller's function runs last. There is room for one effect
 * in spinning_, so a throw must end before the next begins.
 */
#include "modules/puzzle/views/DiceCell.h"

#include "config/LiteHandler.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "platform/core/Random.h"
#include "widgets/Effects.h"

namespace modules::puzzle {

using platform::Transitions;

void DiceCell::construct() {
    constexpr int32_t faceWidth = 60, faceHeight = 74;
    UiPage::construct();
    setName("die");
    graphics().beginFill(0, 0); // the whole area takes taps
    graphics().drawRect(0, 0, getWidth(), getHeight());
    base_ = add<Image>();
    // Placed on completion, since the position depends on the picture's size.
    base_->completeFun = [this] { place(base_).centreX(area()).bottom(area()); };
    base_->setUrl(imageUrl("uiDny/DiceBg" + UiConfig::getStyle()));
    face_ = add<ImageBtnIcon>(faceWidth, faceHeight);
    place(face_).centreX(area()).bottom(area(), 2 * Layout("puzzle").gap());
    note_ = add<UiLabel>("任务进行中。。。", colours::yellow, fontSize(15));
    note_->setFilters(UiUtils::stroke());
    place(note_).centre(area());
    showFace(1);
    showTaskNote(false);
}

void DiceCell::showFace(int32_t number) {
    constexpr int32_t faces = 6;
    face_->setUrl(imageUrl("uiIcon/PuzzleDice" + std::to_string(std::clamp(number, 1, faces))));
}

// Passing false during a throw would bring the face back beside the spinning effect. PuzzlePage
// avoids this by not refreshing a busy board.
void DiceCell::showTaskNote(bool flag) {
    base_->setVisible(!flag);
    face_->setVisible(!flag);
    note_->setVisible(flag);
}

void DiceCell::show(int32_t number, std::function<void()> landed) {
    constexpr int32_t spinningDie = 200002, rate = 3, heightSpread = 30;
    face_->setVisible(false);
    // The number is set while the face is hidden, so its picture can load during the flight.
    showFace(number);
    const Area rest = Area(face_).centred(0, 0);
    const auto effect =
        add<BaseEffect>(config::LiteHandler::effectInstead(spinningDie), Point{}, rate, -1, 0, 0);
    effect->play();
    spinning_ = effect;
    spinning_->moveTo(rest.x, rest.y);
    // The random part, below 30, makes throws differ in height. A smaller y is higher, hence the
    // subtraction below.
    const double height = Layout("puzzle").number("throwHeight") + platform::randomBelow(heightSpread);
    fly(rest.y - height, Transitions::EASE_OUT, [=, this] {
        fly(rest.y, Transitions::EASE_OUT_BOUNCE, [=, this] {
            drop(spinning_);
            face_->setVisible(true);
            landed();
        });
    });
}

void DiceCell::fly(double toY, std::string_view easing, std::function<void()> then) {
    const auto tween =
        make<platform::Tween>(spinning_.get(), Layout("puzzle").number("throwSeconds"), easing);
    tween->animate("y", toY);
    tween->setOnComplete({this, std::move(then)});
    platform::juggler().add(tween);
}

} // namespace modules::puzzle
