/*
 * Reads the tables of skins and pictures and draws their entries. A line gives a key pattern, a
 * place, a size, a grid and the looks; it is spread into one Skin for each key, or two where the
 * small and large styles differ. Drawing goes through a cache whose key is the recipe, and encoded
 * picks the file format from the finished pixels. Errors in a line or a drawing are reported with
 * the line's origin.
 */
#include "art/SkinTable.h"

#include "art/Cache.h"

#include <algorithm>
#include <set>
#include <sstream>
#include <stdexcept>

namespace art {

namespace {

// "Blue{Normal|Down}Skin" as its keys.
std::vector<std::string> spread(const std::string& key) {
    // "Blue{Normal|Down}Skin" gives "BlueNormalSkin" and "BlueDownSkin", in this order, which sets
    // their index. "{|Down}Skin" gives "Skin" and "DownSkin", but an empty name at the end is
    // dropped.
    const auto open = key.find('{'), close = key.find('}');
    if (open == key.npos) return {key};
    std::vector<std::string> keys;
    std::istringstream names(key.substr(open + 1, close - open - 1));
    for (std::string name; std::getline(names, name, '|');)
        keys.push_back(key.substr(0, open) + name + key.substr(close + 1));
    return keys;
}

// The words count anywhere in the key, and "Disabled" wins over "Down".
State stateOf(const std::string& key) {
    if (key.find("Disabled") != key.npos) return State::disabled;
    return key.find("Down") != key.npos ? State::down : State::normal;
}

Rect gridOf(const std::string& text, int width, int height) {
    if (text == "-") return {};
    Rect grid;
    int end = 0;
    // %n is reached only after four numbers, so end stays 0 for a broken text and falls short if
    // something follows. In a picture 32 wide, "8,8,30,16" is refused because its right edge would
    // be 38.
    std::sscanf(text.c_str(), "%lf,%lf,%lf,%lf%n", &grid.x, &grid.y, &grid.width, &grid.height, &end);
    if (size_t(end) != text.size() || grid.right() > width || grid.bottom() > height)
        throw std::runtime_error(text + " is no part x,y,width,height of the picture");
    return grid;
}

// One style's half of "small/large", or the whole where both are the same.
std::string partOf(const std::string& text, bool isLarge) {
    // Without a slash npos + 1 wraps round to 0, so the large style gets the whole text too.
    const auto slash = text.find('/');
    return isLarge ? text.substr(slash + 1) : text.substr(0, slash);
}

// The skin of one key of a line, in one interface style.
Skin skinOf(const Line& line, const std::string& key, int index, bool isLarge) {
    const std::string &place = line.words[1], &size = line.words[2], &grid = line.words[3];
    Skin skin;
    skin.key = key;
    // "same" is missing here on purpose of the rule that both styles share one key and differ only
    // in the atlas.
    if (place == "both" || place.ends_with("style")) skin.key += isLarge ? "Large" : "Small";
    if (place.starts_with("code")) skin.atlas = Skin::code;
    if (place == "style" || place == "same") skin.atlas = isLarge ? Skin::large : Skin::small;
    std::tie(skin.width, skin.height) = sizeOf(partOf(size, isLarge));
    // A single size is meant for the small style and grows by half: 24 becomes 36. The grid does
    // not grow with it; it is checked against the size of its own style.
    if (isLarge && size.find('/') == size.npos)
        skin.width = skin.width * 3 / 2, skin.height = skin.height * 3 / 2;
    skin.grid = gridOf(partOf(grid, isLarge), skin.width, skin.height);
    skin.looks.assign(line.words.begin() + 4, line.words.end());
    skin.variant = {stateOf(key), index, isLarge ? 1.5 : 1};
    skin.origin = line.origin;
    return skin;
}

std::vector<Skin> skinsOf(const Line& line) try {
    const std::string& place = line.words[1];
    const bool perStyle = place != "common" && place != "code" && place != "file";
    std::vector<Skin> skins;
    int index = 0;
    for (const std::string& key : spread(line.words[0])) {
        skins.push_back(skinOf(line, key, index, false));
        // Both styles of a key share the index, so looks that choose by index pick the same
        // picture in each.
        if (perStyle) skins.push_back(skinOf(line, key, index, true));
        ++index;
    }
    return skins;
} catch (const std::exception& error) {
    throw line.origin.error(error.what());
}

std::vector<Skin> read(const std::string& file, const std::set<std::string>& places) {
    std::vector<Skin> skins;
    UniqueKeys keys;
    for (const Line& line : featureLines(file, 4)) {
        const std::string& place = line.words[1];
        // Checked before the line is spread, because skinsOf takes an unknown place for one with
        // two styles.
        if (!places.contains(place)) throw line.origin.error("there is no place " + place);
        for (Skin& skin : skinsOf(line)) {
            // The two skins of a "same" line have one key, so only the small one is entered;
            // otherwise the line would clash with itself.
            if (place != "same" || skin.atlas == Skin::small) keys.add(skin.key, line.origin);
            skins.push_back(std::move(skin));
        }
    }
    return skins;
}

} // namespace

// Whatever changes the pixels has to be in here, or the cache would return an old drawing. Key,
// grid and atlas are left out, so skins that look alike share one entry.
std::string Skin::recipe() const {
    std::ostringstream text;
    text << width << 'x' << height << ' ' << int(variant.state) << ' ' << variant.index << ' '
         << variant.detail << ' ' << recipeOfLooks(looks) << '\n';
    return text.str();
}

Canvas Skin::draw() const try {
    Canvas canvas(width, height);
    const auto pixels = [&] { return reinterpret_cast<uint8_t*>(canvas.row(0)); };
    const Bytes drawn = cached("pixels " + recipe(), [&] {
        drawLooks(canvas, looks, variant);
        return Bytes(pixels(), pixels() + sizeof(uint32_t) * width * height);
    });
    // When the bytes come from the cache nothing has been drawn on the canvas yet. The recipe
    // contains the size, so they fill it exactly.
    std::ranges::copy(drawn, pixels());
    return canvas;
} catch (const std::exception& error) {
    throw origin.error(error.what());
}

std::vector<uint8_t> Skin::encoded() const {
    const Canvas picture = draw();
    // JPEG has no transparency, so it is used only above 200,000 pixels and if no pixel is even
    // partly clear. A picture of 500 by 400 is still a PNG.
    bool covers = width * height > 200'000;
    for (int y = 0; covers && y < height; ++y)
        covers =
            std::all_of(picture.row(y), picture.row(y) + width, [](uint32_t p) { return p >> 24 == 255; });
    return covers ? picture.jpeg() : picture.png();
}

std::vector<Skin> readSkins() {
    return read("skins.txt", {"common", "style", "same", "both", "code", "code-style"});
}

std::vector<Skin> readPictures() {
    return read("pictures.txt", {"file", "file-style", "code"});
}

} // namespace art
