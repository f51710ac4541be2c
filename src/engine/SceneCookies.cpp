/*
 * Keeps a list of ground tiles and lets them go after a countdown. look() marks which are in view,
 * handler() starts or clears the countdowns by those marks, and tick() lowers them once a second.
 */
#include "engine/SceneCookies.h"

#include "config/Config.h"

namespace engine {

int SceneCookies::TIME() {
    return config::Config::os == "ios" ? 10 : 20;
}

void SceneCookies::initilize() {
    stop();
    tiles_.clear();
    timer_ = platform::clock().every(1000, this, [this] { tick(); });
}

void SceneCookies::stop() {
    platform::clock().cancel(timer_);
    for (Tile& tile : tiles_) tile.left = 0;
}

std::vector<Cell> SceneCookies::look(const std::vector<Cell>& inView) {
    for (Tile& tile : tiles_) tile.inView = false;
    std::vector<Cell> fresh;
    for (const Cell& place : inView) {
        const auto known = std::ranges::find(tiles_, place, &Tile::place);
        if (known != tiles_.end()) {
            known->inView = true;
        } else {
            // Entered at once, so a cell listed twice in inView is found the second time and given
            // out only once.
            tiles_.push_back({place, true, 0, nullptr});
            fresh.push_back(place);
        }
    }
    return fresh;
}

void SceneCookies::handler() {
    for (Tile& tile : tiles_) {
        // A countdown under way is left alone, so repeated calls do not prolong it.
        if (tile.inView)
            tile.left = 0;
        else if (tile.left == 0)
            tile.left = TIME();
    }
}

void SceneCookies::setPicture(Cell place, platform::Ref<platform::Picture> picture) {
    const auto tile = std::ranges::find(tiles_, place, &Tile::place);
    if (tile != tiles_.end()) tile->picture = std::move(picture);
}

void SceneCookies::tick() {
    std::erase_if(tiles_, [](Tile& tile) {
        // From 20 a tile goes at the twentieth tick. One back in view at that moment stays, its
        // count now 0.
        if (tile.left == 0 || --tile.left > 0 || tile.inView) return false;
        if (tile.picture) tile.picture->removeFromParent();
        return true;
    });
}

} // namespace engine
