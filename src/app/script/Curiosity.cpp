#include "app/script/Curiosity.h"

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
    constexpr double closing = 0.05, leading = 0.1, least = 0.005;
    std::map<std::string_view, int> groupSizes;
    for (const Touchable& touchable : touchables) ++groupSizes[touchable.group];

    std::vector<double> weights;
    for (const Touchable& touchable : touchables) {
        const Memory& memory = memories_[touchable.key];
        const double wear = 1 + memory.touches;
        const double novelty = 1 / (wear * wear) / std::sqrt(groupSizes[touchable.group]);
        const double promise = leading * std::sqrt(untouchedBehind(memory)) / wear;
        weights.push_back(touchable.closes ? closing : least + novelty + promise);
    }
    return weights;
}

} // namespace app
