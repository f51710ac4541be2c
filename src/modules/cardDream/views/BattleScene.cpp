/*
 * Plays what happens between and around the two cards: the shot of an attack, the numbers of a hit
 * and the names of skills. It works from the places of the cards that it was given when built. An
 * attack reports its arrival through a callback, while numbers and skill names run on their own
 * and remove themselves, so the replay does not wait for them. Positions are partly random so that
 * repeated hits do not cover each other, and numbers are kept within the width of the screen.
 */
#include "modules/cardDream/views/BattleScene.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "modules/scene/fight/Hart.h"
#include "net/messages/CombatMessages.h"
#include "platform/core/Random.h"

namespace modules::cardDream {

using Hit = net::PlayerCombatReceiveVo;
using platform::randomBelow;
using platform::randomUnit;

namespace {

// A distance of `base` and a random part of `range`, which may be negative.
struct Scatter {
    double base, range;
    // With a base of 10 and a range of -20 the result lies between 10 and -10.
    double roll() const { return base + range * randomUnit(); }
};
struct Across {
    double share; // of the card's width, from its left edge
    Scatter scatter;
};
// Where the number of a kind of hit appears. It lies above the hero's card and below the opponent's.
struct HitPlace {
    // Battle reads a step's effect by the names in Step, while this table uses those in Hit, so
    // the codes of both must agree.
    int32_t effect;
    Side target;
    Across small, large;
    Scatter away;
};
// clang-format off
constexpr HitPlace hitPlaces[] = {
    {Hit::NOMAL_ATTACK,  PLAYER, {0, {40, 60}},   {0.5, {-60, 30}}, {20, 20}},
    {Hit::NOMAL_ATTACK,  BOSS,   {0, {10, -20}},  {0, {20, 40}},    {30, 20}},
    {Hit::HP_RETURN,     PLAYER, {0.5, {0, 60}},  {0.5, {0, 80}},   {30, 20}},
    {Hit::HP_RETURN,     BOSS,   {0, {90, 40}},   {0, {100, 40}},   {30, 20}},
    {Hit::DOUBLE_ATTACK, PLAYER, {0, {0, 60}},    {0, {30, 60}},    {20, 20}},
    {Hit::DOUBLE_ATTACK, BOSS,   {0, {-60, -40}}, {0, {0, -60}},    {20, 20}},
    {Hit::MISS_ATTACK,   PLAYER, {0, {30, 60}},   {0.5, {0, 30}},   {20, 20}},
    {Hit::MISS_ATTACK,   BOSS,   {0, {-30, -40}}, {0, {30, -60}},   {20, 20}},
    {Hit::REBOUND_HURT,  PLAYER, {0, {100, 40}},  {0.5, {0, 30}},   {30, 40}},
    {Hit::REBOUND_HURT,  BOSS,   {0, {20, 40}},   {0, {20, 60}},    {30, 40}},
    {Hit::TOXIC_HURT,    PLAYER, {0, {100, 60}},  {0.5, {-80, 60}}, {50, 20}},
    {Hit::TOXIC_HURT,    BOSS,   {0, {40, 20}},   {0, {40, 60}},    {50, 20}},
};
// clang-format on

// None for a kind of step that shows no number.
std::optional<Point> hitPosition(int32_t effect, Side target, const Area& card) {
    for (const HitPlace& row : hitPlaces) {
        if (row.effect != effect || row.target != target) continue;
        const Across across = byStyle(row.small, row.large);
        // A normal attack on the hero in the small style lands 40 to 100 to the right of the
        // card's left edge and 20 to 40 above its top.
        const double x = card.x + across.share * card.width + across.scatter.roll();
        return Point{x, target == PLAYER ? card.y - row.away.roll() : card.bottom() + row.away.roll()};
    }
    return std::nullopt;
}

// A callback that takes a finished piece off the screen.
template <class Piece>
Done removal(Piece& piece) {
    // Holds the piece by plain reference and makes a Ref only when it runs, so the callback does
    // not itself keep the piece alive.
    return {&piece, [&piece] {
                Ref<Piece> finished(&piece);
                drop(finished);
            }};
}

Area numberRoom() {
    constexpr double margin = 5;
    return stageArea().inset(margin, 0);
}

// The nearest left edge to the wanted one with which so wide a number does not leave the screen.
double onScreen(double left, double width) {
    // In a room from 5 to 475, a number 100 wide that wants to start at 400 starts at 375. If it
    // is wider than the room, the left edge wins and the right end sticks out.
    return std::max(std::min(left, numberRoom().right() - width), numberRoom().x);
}

// A floating number that removes itself. That of a heavy hit grows to twice its size first.
class BattleHart final : public UiPage {
public:
    BattleHart(int32_t kind, int32_t value, bool heavy)
        : number_(make<scene::Hart>(kind, value, 100 + randomBelow(50), false)), heavy_(heavy) {}

    void construct() override {
        UiPage::construct();
        addChild(number_);
        // A heavy number grows when its own animation is complete and is removed after that; any
        // other is removed straight away.
        number_->complete = heavy_ ? Done(this, &BattleHart::grow) : removal(*this);
    }

private:
    void grow() {
        // Twice the size, or less if the number would then be wider than the screen allows.
        const double width = number_->width(), scale = std::min(2.0, numberRoom().width / width);
        // Grows around its middle: a number 60 wide whose left edge is at 170 moves to 140 when
        // doubled, and the middle stays at 200. Screen positions are needed for the limit, so x()
        // is added here and taken off again below.
        const double left = x() + number_->x() - (scale - 1) * width / 2;
        const auto tween = startTween(*number_, 0.4, removal(*this), Transitions::EASE_OUT_ELASTIC);
        tween->scaleTo(scale);
        tween->animate("x", onScreen(left, scale * width) - x());
    }

    Ref<scene::Hart> number_;
    bool heavy_;
};

// Two crossed copies of a picture around the origin.
class Bullet final : public UiPage {
public:
    void construct() override {
        UiPage::construct();
        addBlade(0);
        // The second blade is turned by 150 to 210 degrees, so each bullet looks a little
        // different.
        addBlade(150 + 60 * randomUnit());
    }

private:
    void addBlade(double degrees) {
        constexpr int32_t picture = 10003;
        const auto blade = add<UiPage>();
        blade->setRotation(degrees);
        setScale(*blade, byStyle(0.5, 1.0));
        const auto image = blade->add<Image>();
        // The size is known only once the picture has loaded, so centring waits until then. It is
        // set before the address, so that the end of loading is not missed.
        image->completeFun = [shown = image.get()] {
            shown->moveTo(-shown->width() / 2, -shown->height() / 2);
        };
        image->setUrl(imageUrl("loadImage/" + std::to_string(picture)));
    }
};

} // namespace

// The flash plays at the attacker's card first, and the bullet leaves from the same point when it
// ends.
void BattleScene::attack(Side side, Done arrived) {
    const Area& card = cards_[side];
    const double inset = byStyle(30, 60);
    EffectPlay flash{.id = 9000008, .rate = 2, .offset = {-262, -213}, .position = {}};
    if (side == PLAYER) {
        flash.position = {card.right() - byStyle(70, 100), card.y + inset};
        flash.scale = byStyle(0.5, 1.0);
    } else {
        flash.position = {card.x + byStyle(60, 100), card.bottom() - inset};
        flash.scale = -0.5;
        flash.rotation = -15;
    }
    playEffect(*this, flash, {this, [this, from = flash.position, side, arrived] {
                                  shoot(from, cards_[opponentOf(side)], arrived);
                              }});
}

void BattleScene::shoot(Point from, const Area& target, Done arrived) {
    constexpr double spin = 30; // degrees in each frame
    Bullet* const bullet = add<Bullet>().get();
    bullet->moveTo(from.x, from.y);
    const Done landed(this, [remove = removal(*bullet), arrived] {
        // The bullet goes before the callback runs, so the hit is shown without it.
        remove();
        arrived();
    });
    const auto flight = startTween(*bullet, flightSeconds(), landed);
    flight->moveTo(target.x + target.width / 2, target.y + target.height / 2);
    // At 30 degrees a frame the bullet turns once in 12 frames.
    flight->setOnUpdate({bullet, [bullet] { bullet->setRotation(bullet->rotation() + spin); }});
}

void BattleScene::hpUpdate(Side target, const Step& step) {
    constexpr double heavyShift = 50; // room to grow
    // Widened before abs(), since the lowest 32-bit value has no positive counterpart, and then
    // limited to what the number can show.
    const auto value = int32_t(std::min<int64_t>(std::abs(int64_t{step.healthChange()}), INT32_MAX));
    const auto position = hitPosition(step.effect, target, cards_[target]);
    // A change of 0 shows nothing, except for a miss, which is shown without any loss of health.
    if (!position || (value == 0 && step.effect != Hit::MISS_ATTACK)) return;
    const bool heavy = step.param == 1;
    const auto mark = add<BattleHart>(step.effect, value, heavy);
    mark->setName("hitNumber");
    const auto strip = scene::Hart::compose(step.effect, value);
    // The mark's x need not be the left edge of its digits: leap is the distance between them, by
    // default half the width to the left.
    const double leap = strip.shift.value_or(-std::ceil(strip.width / 2)); // from the mark to the left
    const double x = position->x - (heavy && target == BOSS ? heavyShift : 0);
    // The limit applies to the digits, not to the mark. In a room that ends at 475, a mark at 460
    // with digits 60 wide has its left edge at 430; that is moved to 415, and the mark to 445.
    mark->moveTo(onScreen(x + leap, strip.width) - leap, position->y);
}

void BattleScene::showSkill(Side side, int32_t skillId) {
    constexpr double endScale = 1.2, startScale = 0.01;
    const auto* const skill = config::Pools::staticData().skillCfg.find(skillId);
    // A step without a skill, or with one that the tables do not know, shows no name.
    if (skillId == 0 || !skill) return;
    const Area& card = cards_[side];
    const auto skillFloat = add<UiPage>();
    skillFloat->add<MarkupLabel>(skill->skillName, colours::white, byStyle(38, 42))
        ->setFilters(UiUtils::stroke());
    setScale(*skillFloat, startScale);
    const Point from =
        side == PLAYER ? Point{card.right() - 80, card.y + 30} : Point{card.x, card.bottom() - 50};
    const int dx = randomBelow(30), dy = randomBelow(30);
    // The name drifts towards the other card: 60 to 89 right and 50 to 79 up for the hero, 90 to
    // 119 left and 30 to 59 down for the opponent.
    const Point to = from + (side == PLAYER ? Point{60.0 + dx, -50.0 - dy} : Point{-90.0 - dx, 30.0 + dy});
    skillFloat->moveTo(from.x, from.y);
    const auto spring = startTween(*skillFloat, 0.8, removal(*skillFloat), Transitions::EASE_OUT_ELASTIC);
    spring->moveTo(to.x, to.y);
    spring->animate("scaleX", endScale);
    spring->animate("scaleY", endScale);
}

} // namespace modules::cardDream
