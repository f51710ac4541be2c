// Remembers which tiles of the ground are there, and lets go of those that have been out of view for a while.
#pragma once

#include "engine/Vector2.h"
#include "platform/core/Clock.h"
#include "platform/display/Picture.h"

namespace engine {

class SceneCookies final : public platform::Object {
public:
    static int TIME(); // seconds that a tile stays out of view

    // Forgets all tiles and starts the count of seconds.
    void initilize();
    // The tiles that are in view now. Gives those that were not known until now: they are to be read.
    std::vector<Cell> look(const std::vector<Cell>& inView);
    // Tiles out of view begin to count down, those that came back stop.
    void handler();
    // The picture of a known tile, which leaves its layer when the tile is let go.
    void setPicture(Cell tile, platform::Ref<platform::Picture> picture);

    // No tile is let go until the next initilize().
    void stop();

private:
    struct Tile {
        Cell place;
        bool inView;
        int left; // seconds; 0: it is not counted
        platform::Ref<platform::Picture> picture;
    };
    void tick();

    std::vector<Tile> tiles_;
    platform::Clock::Timer timer_ = 0;
};

} // namespace engine
