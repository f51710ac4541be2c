#include "art/Flare.h"

#include <fstream>
#include <sstream>

namespace art {

namespace fs = std::filesystem;

static fs::path mods = "/usr/share/games/flare/mods";

void ignoreFlare() {
    mods.clear();
}

fs::path flareFile(const std::string& name) {
    if (!flareInstalled()) return {};
    for (const char* mod : {"fantasycore", "empyrean_campaign"})
        if (fs::exists(mods / mod / name)) return mods / mod / name;
    throw std::runtime_error("the package flare-game has no " + name);
}

bool flareInstalled() {
    // From version 1.15 on, its figures have other names and sizes.
    return fs::exists(mods / "fantasycore/animations/enemies/wyvern_adult.txt");
}

Animation::Animation(const std::string& name) {
    std::ifstream file(flareFile("animations/" + name + ".txt"));
    std::string line, action;
    while (std::getline(file, line)) {
        const auto equals = line.find('=');
        if (line.starts_with("image="))
            sheet_ = Canvas::load(flareFile(line.substr(6)));
        else if (line.starts_with("["))
            action = line.substr(1, line.find(']') - 1);
        else if (line.starts_with("frame=")) {
            std::istringstream numbers(line.substr(equals + 1));
            int n[8] = {};
            char comma;
            for (int& value : n) numbers >> value >> comma;
            actions_[action][{n[0], n[1]}] = {
                {double(n[2]), double(n[3]), double(n[4]), double(n[5])}, double(n[6]), double(n[7])};
        }
    }
    if (!sheet_) actions_.clear();
}

int Animation::frames(const std::string& action) const {
    const auto found = actions_.find(action);
    return found == actions_.end() ? 0 : found->second.rbegin()->first.first + 1;
}

void Animation::draw(Canvas& canvas, const std::string& action, int frame, int direction, double x, double y,
                     double scale) const {
    const auto found = actions_.find(action);
    if (found == actions_.end()) return;
    const auto sprite = found->second.find({frame, direction});
    if (sprite == found->second.end()) return;
    const Sprite& s = sprite->second;
    if (!s.part.empty()) canvas.put(sheet_, s.part, x - s.feetX * scale, y - s.feetY * scale, scale);
}

Tileset::Tileset(const std::string& name) {
    std::ifstream file(flareFile("tilesetdefs/tileset_" + name + ".txt"));
    for (std::string line; std::getline(file, line);) {
        if (line.starts_with("img=")) sheet_ = Canvas::load(flareFile(line.substr(4)));
        if (!line.starts_with("tile=")) continue;
        std::istringstream numbers(line.substr(5));
        int n[7] = {};
        char comma;
        for (int& value : n) numbers >> value >> comma;
        tiles_[n[0]] = {{double(n[1]), double(n[2]), double(n[3]), double(n[4])}, double(n[5]), double(n[6])};
    }
    // The package likes it darker than a game for the daylight.
    if (sheet_) sheet_.tone(0.72);
}

void Tileset::draw(Canvas& canvas, int tile, double x, double y) const {
    const auto found = tiles_.find(tile);
    if (found != tiles_.end())
        canvas.put(sheet_, found->second.part, x - found->second.feetX, y - found->second.feetY);
}

} // namespace art
