#include "art/SkinTable.h"

#include "art/Tree.h"

#include <algorithm>
#include <sstream>
#include <stdexcept>

namespace art {

namespace {

// "Blue{Normal|Down}Skin" as its keys.
std::vector<std::string> spread(const std::string& key) {
    const auto open = key.find('{'), close = key.find('}');
    if (open == key.npos) return {key};
    std::vector<std::string> keys;
    std::istringstream names(key.substr(open + 1, close - open - 1));
    for (std::string name; std::getline(names, name, '|');)
        keys.push_back(key.substr(0, open) + name + key.substr(close + 1));
    return keys;
}

State stateOf(const std::string& key) {
    if (key.find("Disabled") != key.npos) return State::disabled;
    return key.find("Down") != key.npos ? State::down : State::normal;
}

std::pair<int, int> sizeOf(const std::string& text) {
    return {std::stoi(text), std::stoi(text.substr(text.find('x') + 1))};
}

Rect gridOf(const std::string& text) {
    if (text == "-") return {};
    std::istringstream numbers(text);
    Rect grid;
    char comma;
    numbers >> grid.x >> comma >> grid.y >> comma >> grid.width >> comma >> grid.height;
    return grid;
}

} // namespace

Canvas Skin::draw() const {
    Canvas canvas(width, height);
    drawLooks(canvas, looks, variant);
    return canvas;
}

std::vector<uint8_t> Skin::encoded() const {
    const Canvas picture = draw();
    bool covers = width * height > 200'000;
    for (int y = 0; covers && y < height; ++y)
        covers =
            std::all_of(picture.row(y), picture.row(y) + width, [](uint32_t p) { return p >> 24 == 255; });
    return covers ? picture.jpeg() : picture.png();
}

std::vector<Skin> readSkins(const std::string& source) {
    std::vector<Skin> skins;
    for (const auto& line : sourceLines(source)) {
        if (line.size() < 4) throw std::runtime_error(source + ": " + line[0]);
        const std::string& place = line[1];
        const bool bothStyles = place != "common" && place != "code" && place != "file";
        const auto slash = line[2].find('/');
        const auto smallSize = sizeOf(line[2]);
        const auto largeSize = slash == line[2].npos
                                   ? std::pair{smallSize.first * 3 / 2, smallSize.second * 3 / 2}
                                   : sizeOf(line[2].substr(slash + 1));
        int index = 0;
        for (const std::string& key : spread(line[0])) {
            for (const bool isLarge : {false, true}) {
                if (isLarge && !bothStyles) continue;
                Skin skin;
                skin.key = key + (!bothStyles || place == "same" ? "" : isLarge ? "Large" : "Small");
                skin.atlas = place.starts_with("code")              ? Skin::code
                             : place == "common" || place == "both" ? Skin::common
                             : isLarge                              ? Skin::large
                                                                    : Skin::small;
                std::tie(skin.width, skin.height) = isLarge ? largeSize : smallSize;
                const auto second = line[3].find('/');
                skin.grid = gridOf(isLarge && second != line[3].npos ? line[3].substr(second + 1) : line[3]);
                skin.looks.assign(line.begin() + 4, line.end());
                skin.variant = {stateOf(key), index, isLarge ? 1.5 : 1};
                skins.push_back(std::move(skin));
            }
            ++index;
        }
    }
    return skins;
}

} // namespace art
