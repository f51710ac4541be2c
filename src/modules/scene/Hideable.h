// Decides which figures are drawn on a crowded map, by the settings of SetupData. The queries are for a
// figure that comes into view; the other functions update all figures when the player changes a setting.
#pragma once

#include <cstdint>

namespace modules::scene {

struct Hideable {
    Hideable() = delete;

    // True if the figure is drawn.
    static bool
    getHideablePlayer(int32_t id);          // by "hide other players" alone; also numbers and effects on him
    static bool getHideablePet(int32_t id); // players, pets and towers of guilds
    static bool getHideableMonster(int32_t id);

    // True: hides. The hero and his own pet stay.
    static void hideMount(bool hide);
    static void hideMonster(bool hide);
    static void hidePlayer(bool hide); // with their pets
    static void hidePet(bool hide);    // friendly players with their pets, and towers of the own guild
    static void hideEffect(bool hide); // effects of the map; its gates stay

    static bool isOwnPet(int32_t id); // the hero's
    static bool isHideTower(int32_t monsterType) { return monsterType >= 9118 && monsterType <= 9123; }
};

} // namespace modules::scene
