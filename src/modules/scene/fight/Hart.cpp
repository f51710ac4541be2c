/*
 * Shows a blow or a healing as a strip of pictures cut from one shared sheet. The constructor
 * composes the strip once, and its width serves both to centre it and to size it. Nothing is seen
 * until the sheet has loaded; onLoadComplete then starts the tween, draw paints the strip, and end
 * tells the owner and, if the number passes, removes it.
 */
#include "modules/scene/fight/Hart.h"

#include "net/messages/CombatMessages.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "platform/display/Painter.h"

#include <cmath>

namespace modules::scene {

using engine::NumberSheet;

Hart::Strip Hart::compose(int32_t kind, int32_t value) {
    using Kind = net::PlayerCombatReceiveVo;
    constexpr int right = 30, left = -100;
    Strip strip;
    const auto number = [&](const NumberSheet::Glyph& sign, const NumberSheet::Digits& digits, int shift) {
        strip.glyphs.push_back(sign);
        // A negative value is shown as 0, since its minus sign would point outside the ten digits.
        for (const char digit : std::to_string(std::max(value, 0)))
            strip.glyphs.push_back(digits.digits[size_t(digit - '0')]);
        strip.shift = shift;
    };
    // The mark comes before the sign and the digits: a DOUBLE_ATTACK of 250 gives Crit, minus, 2,
    // 5, 0.
    const auto marked = [&](const NumberSheet::Glyph& mark, int shift) {
        strip.glyphs.push_back(mark);
        number(NumberSheet::damage.sub, NumberSheet::damage, shift);
    };
    switch (kind) {
    case Kind::MISS_ATTACK:
        // A miss has neither digits nor a shift, so its value is ignored.
        strip.glyphs.push_back(NumberSheet::Dodge);
        break;
    case Kind::DOUBLE_ATTACK:
        marked(NumberSheet::Crit, right);
        break;
    case Kind::REBOUND_HURT:
        marked(NumberSheet::Rebound, left);
        break;
    case Kind::TOXIC_HURT:
        marked(NumberSheet::Toxic, left);
        break;
    case Kind::MP_ATTACK:
        number(NumberSheet::mana.sub, NumberSheet::mana, right);
        break;
    case Kind::MP_RETURN:
        number(NumberSheet::mana.add, NumberSheet::mana, left);
        break;
    case Kind::HP_RETURN:
        number(NumberSheet::healing.add, NumberSheet::healing, left);
        break;
    default: // also kinds that the servers may learn yet
        number(NumberSheet::damage.sub, NumberSheet::damage, right);
    }
    for (const auto& glyph : strip.glyphs) strip.width += glyph.width;
    return strip;
}

Hart::Hart(int32_t kind, int32_t value, int offset, bool passes)
    : ImageUnit(NumberSheet::ID, "effect"), strip_(compose(kind, value)), offset_(offset), passes_(passes) {
    setTouchable(false);
}

// From a dot at the middle of the body to full size above the head.
void Hart::onLoadComplete(const std::string& url) {
    ImageUnit::onLoadComplete(url);
    // Half the width to the left centres it: a strip 120 wide starts at x -60, and without a shift
    // it also ends there.
    place(-std::ceil(strip_.width / 2), -50);
    setWidth(1);
    setHeight(1);
    const auto rise = platform::make<platform::Tween>(this, 0.8, platform::Transitions::EASE_OUT_ELASTIC);
    // Up is negative, so an offset of -40 brings it to rest at -190 instead of -150.
    rise->animate("y", -150 + offset_);
    if (strip_.shift) rise->animate("x", *strip_.shift);
    rise->animate("width", strip_.width);
    rise->animate("height", HEIGHT);
    rise->setOnComplete({this, &Hart::end});
    platform::juggler().add(rise);
}

void Hart::end() {
    // The callback may let go of the last other reference, so this one keeps the object alive
    // until the end of the method.
    const platform::Ref<Hart> self(this);
    complete();
    if (!passes_) return;
    removeFromParent();
    dispose();
}

void Hart::draw(platform::Painter& painter) {
    if (!bitmap()) return;
    double x = 0;
    for (const auto& [left, top, width, height] : strip_.glyphs) {
        painter.image(*bitmap(), {double(left), double(top), double(width), double(height)},
                      {x, 0, double(width), double(height)});
        x += width;
    }
}

void Hart::dispose(bool flag) {
    if (disposed()) return;
    // A tween still running would go on changing a disposed picture. Clearing the callback
    // releases whatever it holds.
    platform::juggler().removeTweens(this);
    complete = nullptr;
    ImageUnit::dispose(flag);
}

} // namespace modules::scene
