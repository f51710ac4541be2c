// The two steps of the tutorial: its main line and its line about pets.

#include "world/Feature.h"

namespace world {

namespace {

constexpr int32_t guideData = 9999; // the kind of temporary data
constexpr int32_t mainFinished = 49, petFinished = 13;

// guide=22, guide=22,5 with the pet step, or guide=done
void setSteps(Player& player, const Word& value) {
    const Params steps = value.text == "done" ? Params{mainFinished} : numbersOf(value);
    setTempData(player, guideData, {steps[0], steps.size() > 1 ? steps[1] : petFinished});
}

} // namespace

void addGuide(World& world) {
    world.heroOption("guide", setSteps);
    world.veteran([](Player& player) { setTempData(player, guideData, {mainFinished, petFinished}); });
}

} // namespace world
