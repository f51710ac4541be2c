// What a hero learns from a kill.

#include "world/Feature.h"
#include "world/features/Buffs.h"

namespace world {

void addHunting(World& world) {
    world.onKill([](Player& player, const Figure& figure) {
        if (figure.gathered) return;
        const int64_t exp = 2 * int64_t(figure.level) * figure.level;
        giveExp(player, hasBuff(player, DOUBLE_EXP) ? 2 * exp : exp);
    });
}

} // namespace world
