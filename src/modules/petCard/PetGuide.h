// The card pages' share in the pet line of the tutorial.
#pragma once

#include "modules/guide/GuideView.h"

#include <algorithm>

namespace modules::petCard {

using guide::GuideView;
using Step = guide::GuideStepConst;

inline bool atPetStep(int32_t step) {
    return guide::GuideData::secGuideStep == step;
}

// The player has done what one of these steps asks: its highlight goes, and the server is asked for the next.
inline void finishPetStep(std::initializer_list<int32_t> steps, std::string_view guideName) {
    if (std::ranges::none_of(steps, atPetStep)) return;
    GuideView::hide(guideName);
    guide::GuideData::advancePetLine();
}

} // namespace modules::petCard
