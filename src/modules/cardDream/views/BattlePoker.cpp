/*
 * Shows a side's fighting card on a square picture and plays its animations. The face hangs in a
 * pivot at the centre of the square, so turning or growing the pivot leaves the page itself in
 * place. The animations are built from two helpers, flash() for a coloured overlay and jolt() for
 * a move out and back, and each reports its end through the callback it was given.
 */
#include "modules/cardDream/views/BattlePoker.h"

#include "modules/petCard/CardIcon.h"

namespace modules::cardDream {

using petCard::CardIcon;

namespace {

constexpr int32_t pictureOf[] = {10001, 10002};
constexpr double joltSeconds = 0.1, faintAlpha = 0.1;

double scaleOf(Side side) {
    return side == PLAYER ? byStyle(0.65, 0.9) : byStyle(0.5, 0.75);
}

Area cornerOf(Side side, const Area& frame) {
    // The square is sized by the scaled card height plus a margin. The hero's stands at the bottom
    // left of the frame and the opponent's at the top right.
    const double size = std::floor(CardIcon::CARD_HEIGHT * scaleOf(side)) + byStyle(40, 80);
    return side == PLAYER ? Area(frame.x, frame.bottom() - size, size, size)
                          : Area(frame.right() - size, frame.y, size, size);
}

} // namespace

BattlePoker::BattlePoker(Side side, const Area& frame, const net::PokerFightVo& card, Done entered)
    : UiPage(cornerOf(side, frame)), side_(side), card_(card), entered_(std::move(entered)) {}

// Defined here because the header only declares CardIcon, and destroying its Ref needs the full
// type.
BattlePoker::~BattlePoker() = default;

void BattlePoker::construct() {
    UiPage::construct();
    // Stays hidden until addPicture() reports back and enter() shows it.
    setVisible(false);
    setTouchChildren(false);
    picture_ = addPicture(*this, pictureOf[side_], {this, &BattlePoker::enter});
    pivot_ = add<UiPage>();
    pivot_->moveTo(halved(area().width), halved(area().height));
    face_ = pivot_->add<CardIcon>(scaleOf(side_));
    face_->moveTo(-halved(face_->width()), -halved(face_->height()));
    showCard(card_);
}

void BattlePoker::enter() {
    setVisible(true);
    // Without a bitmap only the placing is skipped; the fade still runs, and with it the call of
    // entered_.
    if (picture_->bitmap()) place(picture_).fill(area());
    // The pivot's scale multiplies that of the face, so the card starts 0.5 above its final scale:
    // at 0.65 the pivot starts at 1.15 / 0.65, about 1.77, and shrinks to 1.
    const double large = (scaleOf(side_) + 0.5) / scaleOf(side_);
    setScale(*pivot_, large);
    const auto shrink = startTween(*pivot_, 0.4, {}, Transitions::EASE_IN_OUT_BACK);
    shrink->animate("scaleX", 1);
    shrink->animate("scaleY", 1);
    picture_->setAlpha(0);
    const auto fade = startTween(*picture_, 0.5, entered_);
    fade->fadeTo(1);
    fade->setDelay(0.2);
}

void BattlePoker::showCard(const net::PokerFightVo& card) {
    card_ = card;
    face_->setType(int32_t(card.type));
    face_->setStar(int32_t(card.star));
}

void BattlePoker::flash(uint32_t colour, double peak, double riseSeconds, double fallSeconds, Done done) {
    const auto overlay = UiUtils::getSpriteRect(face_->width(), face_->height(), colour);
    pivot_->addChild(overlay);
    overlay->moveTo(face_->x(), face_->y());
    overlay->setAlpha(faintAlpha);
    const Done remove(this, [overlay, done] {
        overlay->removeFromParent();
        done();
    });
    const Done fall(this, [=] { startTween(*overlay, fallSeconds, remove)->fadeTo(faintAlpha); });
    // With a fall time of 0 the overlay is removed as soon as it reaches its peak.
    startTween(*overlay, riseSeconds, fallSeconds > 0 ? fall : remove)->fadeTo(peak);
}

void BattlePoker::jolt(Point shift, double degrees, std::string_view transition, Done done) {
    const auto move = [this, transition](Point to, double rotation, Done moved) {
        const auto tween = startTween(*pivot_, joltSeconds, std::move(moved), transition);
        // Targets are counted from the centre of the square, so the second move, with no shift,
        // brings the pivot back exactly.
        tween->moveTo(halved(area().width) + to.x, halved(area().height) + to.y);
        tween->animate("rotation", rotation);
    };
    move(shift, degrees, {this, [move, done] { move({}, 0, done); }});
}

void BattlePoker::replace(Done done) {
    flash(colours::white, 0.7, 0.2, 0.1, std::move(done));
}

void BattlePoker::shake(Done done) {
    // The hero's card moves up and tilts one way, the opponent's moves down and tilts the other.
    const double sign = side_ == PLAYER ? -1 : 1;
    jolt({-20, 20 * sign}, 15 * sign, Transitions::EASE_IN_BACK, std::move(done));
}

void BattlePoker::hurt(Done done) {
    const double push = side_ == PLAYER ? -12 : 12;
    // Waits for both the flash and the jolt. Each takes 0.1 seconds out and 0.1 back, so they end
    // together.
    const Done half = afterAll(2, std::move(done));
    // The push goes away from the other card: down and left for the hero, up and right for the
    // opponent.
    flash(colours::red, 0.7, joltSeconds, joltSeconds, half);
    jolt({push, -push}, 0, Transitions::EASE_OUT_BACK, half);
}

void BattlePoker::buff(Done done) {
    const Point position =
        side_ == PLAYER ? byStyle<Point>({70, 40}, {110, 70}) : byStyle<Point>({40, 10}, {80, 30});
    playEffect(
        *this,
        {.id = 9000009, .rate = 2, .offset = {-15, -15}, .position = position, .scale = byStyle(0.5, 0.7)},
        std::move(done));
}

void BattlePoker::dead(Done done) {
    constexpr uint32_t shade = 0x333333;
    flash(shade, 0.5, 0.2, 0, std::move(done));
}

} // namespace modules::cardDream
