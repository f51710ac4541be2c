/*
 * Counts touches and records what each one brought up, then turns both into weights for choosing
 * the next object. The calls work in turn: touched() sets last_, and the following see() credits
 * it with whatever was not on the screen before, then clears it. The sets hold pointers into
 * memories_, which stay valid because a map's nodes do not move and nothing here erases them.
 */
#include "app/script/Curiosity.h"

#include "platform/text/TextField.h"

namespace app {

void Curiosity::see(const std::vector<Touchable>& touchables) {
    std::set<Memory*> now;
    for (const Touchable& touchable : touchables) {
        Memory* const memory = &memories_[touchable.key];
        now.insert(memory);
        if (last_ && !onScreen_.contains(memory)) last_->broughtUp.insert(memory);
    }
    onScreen_ = std::move(now);
    last_ = nullptr;
}

void Curiosity::touched(const Touchable& touchable) {
    last_ = &memories_[touchable.key];
    ++last_->touches;
    ++familyTouches_[touchable.family];
}

// Looks two touches ahead, as from a button to a window's tabs and on to their pages.
int Curiosity::untouchedBehind(const Memory& start) {
    std::set<const Memory*> untouched;
    for (const Memory* next : start.broughtUp) {
        if (!next->touches) untouched.insert(next);
        for (const Memory* further : next->broughtUp)
            if (!further->touches) untouched.insert(further);
    }
    return int(untouched.size());
}

std::vector<double> Curiosity::weights(const std::vector<Touchable>& touchables) {
    constexpr double closing = 0.05, typing = 0.3, leading = 0.15, least = 0.01, touchesThatHalveAFamily = 5;
    std::map<std::string_view, int> familySizes;
    for (const Touchable& touchable : touchables) ++familySizes[touchable.family];

    std::vector<double> weights;
    for (const Touchable& touchable : touchables) {
        const Memory& memory = memories_[touchable.key];
        const double wear = 1 + memory.touches;
        const double familyWear = 1 + familyTouches_[touchable.family] / touchesThatHalveAFamily;
        const double novelty = 1 / (wear * wear);
        const double promise = leading * std::sqrt(untouchedBehind(memory)) / wear;
        // For an object alone in its family that has brought up nothing, this gives 0.01 + 1 =
        // 1.01 before the first touch. After it, wear is 2 and familyWear 1.2, so 0.01 + 0.25 /
        // 1.2 is about 0.22. Dividing by the family's size keeps a long list from outweighing a
        // single button.
        const double weight = (least + (novelty + promise) / familyWear) / familySizes[touchable.family];
        const auto* const field = dynamic_cast<platform::TextField*>(touchable.object.get());
        const bool takesText = field && field->editable(); // there is always another text to try
        weights.push_back(touchable.closes ? closing : weight + (takesText ? typing / std::sqrt(wear) : 0));
    }
    return weights;
}

} // namespace app
