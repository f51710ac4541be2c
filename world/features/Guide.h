// The tutorial, for features that take part in it.
#pragma once

#include "world/World.h"

namespace world {

struct GuideSteps {
    int32_t main = 0, pet = 0;
};
GuideSteps guideSteps(Player& player);

// The listener runs when a line reaches a step, before the client hears of it. This is the place to give what
// the step presents, such as a pet card.
void onMainStep(World& world, int32_t step, World::Handler listener);
void onPetStep(World& world, int32_t step, World::Handler listener);

} // namespace world
