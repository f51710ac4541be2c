/*
 * Turns the lines of props.txt into pictures with a foot point, grouped by the letter that stands
 * for them. A picture is a drawn building, a group of tiles joined on a scratch canvas, or a plain
 * shape when the package is not installed. These makers leave width and depth at zero; readProps
 * fills them in from the line.
 */
#include "art/Props.h"

#include "art/Brush.h"
#include "art/Buildings.h"
#include "art/Flare.h"
#include "art/Sources.h"

#include <sstream>

namespace art {

namespace {

// "252", or several tiles and their places as "215@0/-1+214".
Prop fromTiles(const Tileset& tiles, const std::string& numbers, double scale) {
    std::istringstream list(numbers);
    Canvas joined(600, 600);
    constexpr double x = 300, y = 400;
    int left = 0, right = 0, back = 0, front = 0;
    for (std::string number; std::getline(list, number, '+');) {
        int tile = 0, column = 0, row = 0;
        // A tile without a place matches only the first number and keeps column and row 0. Reading
        // stops before a '*', so a dye may follow the last tile.
        if (std::sscanf(number.c_str(), "%d@%d/%d", &tile, &column, &row) < 1)
            throw std::runtime_error(number + " is no tile such as 252 or 215@0/-1");
        tiles.draw(joined, tile, x + 32 * (column - row), y + 16 * (column + row));
        left = std::min(left, column), right = std::max(right, column);
        back = std::min(back, row), front = std::max(front, row);
    }
    const Rect seen = joined.visible();
    Prop prop;
    if (const auto dye = numbers.find('*'); dye != numbers.npos)
        joined.tone(0.8, colourOf(numbers.substr(dye + 1)));
    prop.picture = joined.cut(seen).scaled(scale);
    // The foot is the middle of the cells used, counted from the cut edge. For "215@0/-1+214" the
    // tiles stand at 332,384 and 300,400, so the foot is at 316,392 before the cut and the scale.
    prop.footX = (x + 16 * (left + right - back - front) - seen.x) * scale;
    prop.footY = (y + 8 * (left + right + back + front) - seen.y) * scale;
    return prop;
}

// Without the package, a plain shape of the size that is needed.
Prop plain(char letter, double width, double depth) {
    // A 'T' of width 10 and depth 8 becomes 14 wide and 42 high, on a canvas of 18 by 54 with its
    // foot at 9,44.
    const double w = std::max(width, 14.0), h = letter == 'T' || letter == 'P' ? 3 * w : w;
    Prop prop{Canvas(int(w) + 4, int(h + depth) + 4), w / 2 + 2, h + 2, 0, 0};
    setColour(prop.picture.pen(), letter == 'H' ? 0x8a6a48 : letter == 'r' ? 0x8c8478 : 0x3f6b34);
    roundedRect(prop.picture.pen(), {2, 2, w, h + depth / 2}, w / 3);
    cairo_fill(prop.picture.pen());
    return prop;
}

} // namespace

std::map<char, std::vector<Prop>> readProps() {
    std::map<char, std::vector<Prop>> props;
    std::map<std::string, Tileset> tilesets;
    UniqueKeys letters;
    for (const Line& line : featureLines("props.txt", 5)) {
        const std::vector<std::string>& words = line.words;
        letters.add(words[0], line.origin);
        const double width = line.number(1), depth = line.number(2), scale = line.number(3);
        for (size_t i = 4; i < words.size(); ++i) {
            // The word before the colon names the maker or the tileset, which is loaded once and
            // shared by later words. The line's scale applies to tiles only.
            const auto colon = words[i].find(':');
            const std::string from = words[i].substr(0, colon), what = words[i].substr(colon + 1);
            Prop prop;
            if (from == "own") {
                Building building = drawBuilding(what);
                prop = {std::move(building.picture), building.footX, building.footY, 0, 0};
            } else if (flareInstalled())
                prop = fromTiles(tilesets.try_emplace(from, from).first->second, what, scale);
            else
                prop = plain(words[0][0], width, depth);
            prop.width = width, prop.depth = depth;
            props[words[0][0]].push_back(std::move(prop));
        }
    }
    return props;
}

std::string recipeOfProps(std::string_view letters) {
    std::string recipe;
    // The lines keep the order of the file, so the order of the letters does not change the
    // recipe.
    for (const Line& line : featureLines("props.txt", 5))
        if (letters.find(line.words[0]) != letters.npos) recipe += joined(line.words);
    return recipe;
}

} // namespace art
