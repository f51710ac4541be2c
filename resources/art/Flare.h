// Reads what Debian's package flare-game installs: figures, ground tiles and hand-made maps.
// Art by Clint Bellanger and others, CC-BY-SA 3.0.
#pragma once

#include "art/Canvas.h"

#include <map>
#include <string>

namespace art {

// Files are named relative to their mod, as "images/icons/icons.png". Empty only without the package.
std::filesystem::path flareFile(const std::string& name);
bool flareInstalled(); // in a version that this program knows
// Acts as if the package were not there.
void ignoreFlare();

// One picture of a figure and the place of its feet in it.
struct Sprite {
    Rect part;
    double feetX = 0, feetY = 0;
};

// An animated figure, effect or layer of clothes. Directions: 0 west, then clockwise.
class Animation {
public:
    explicit Animation(const std::string& name); // "enemies/goblin"
    int frames(const std::string& action) const;
    // Draws a frame with the feet at a point.
    void draw(Canvas& canvas, const std::string& action, int frame, int direction, double x, double y,
              double scale = 1) const;
    explicit operator bool() const { return !actions_.empty(); }
    // The picture with all frames, for colouring it.
    Canvas& sheet() { return sheet_; }

private:
    Canvas sheet_;
    std::map<std::string, std::map<std::pair<int, int>, Sprite>> actions_;
};

// Pictures of ground and of what stands on it.
class Tileset {
public:
    explicit Tileset(const std::string& name); // "grassland"
    // With the middle of the tile's ground at a point.
    void draw(Canvas& canvas, int tile, double x, double y) const;
    void dropShadows() {
        if (sheet_) sheet_.dropShadow();
    }

private:
    Canvas sheet_;
    std::map<int, Sprite> tiles_;
};

} // namespace art
