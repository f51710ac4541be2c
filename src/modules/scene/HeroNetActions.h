// What the hero tells the game server: where he, his pet and his cart go, whom he strikes, what he picks up.
//
// The server walks the hero two cells for each message. It must stand where he stands before he tells the
// next step: when he went another way than it thinks, a corrective step is sent first.
#pragma once

#include "engine/Vector2.h"

#include <optional>
#include <vector>

namespace config {
struct PickItemVo;
}

namespace modules::scene {

using engine::Cell;

struct HeroNetActions {
    HeroNetActions() = delete;

    // A step (PlayerWalk::WALK) to the next cell and perhaps one more, or a jump (JUMP) to a cell.
    static void move(int32_t action, Cell next, std::optional<Cell> after = {});
    // Where the server will have the hero; none after a change of maps.
    static void setLastRoad(std::optional<Cell> cell);

    static void petMove(Cell cell, int32_t id); // also of the cart

    // An action of net::PlayerCombatVo. Not while the hero is kept from fighting.
    static void attack(int32_t action, int32_t targetId);
    static void gather(int32_t targetId);
    static void pick(const config::PickItemVo& drop);

    static void doTransportorRoad(int32_t action, std::vector<int32_t> params);
};

} // namespace modules::scene
