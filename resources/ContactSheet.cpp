// Chosen skins and pictures side by side, each over its key, for looking at them without starting the game.
#include "Makers.h"
#include "art/Brush.h"
#include "art/SkinTable.h"

#include <regex>

namespace art {

namespace {

// letterWidth is a rough width for a letter of the caption, used to keep long keys from running
// into their neighbours.
constexpr int sheetWidth = 1400, gap = 12, captionHeight = 16, letterWidth = 7;
constexpr double largest = 420; // anything larger is shown smaller
constexpr uint32_t ground = 0x46505a;

// x and y are the picture's upper left corner; the caption goes below the picture.
struct Entry {
    std::string key;
    Canvas picture;
    int x, y;
};

// A pattern must match the whole name of a feature, but may match any part of a key. With no
// patterns at all nothing is chosen, and that throws, too.
std::vector<Skin> chosenSkins(const std::vector<std::string>& patterns) {
    std::vector<Skin> skins = readSkins();
    std::ranges::copy(readPictures(), std::back_inserter(skins));
    const std::vector<std::regex> expressions(patterns.begin(), patterns.end());
    std::erase_if(skins, [&](const Skin& skin) {
        return std::ranges::none_of(expressions, [&](const std::regex& expression) {
            return std::regex_match(skin.origin.feature, expression) ||
                   std::regex_search(skin.key, expression);
        });
    });
    if (skins.empty()) throw std::runtime_error("no feature and no key matches");
    return skins;
}

} // namespace

// Places everything first and paints afterwards, because the sheet's height is known only when the
// last row is full.
Bytes contactSheet(const std::vector<std::string>& patterns) {
    std::vector<Entry> entries;
    int x = gap, y = gap, bottom = 0;
    for (const Skin& skin : chosenSkins(patterns)) {
        Canvas picture = skin.draw();
        // A side of 840 is scaled by 0.5; smaller pictures are never enlarged.
        if (const int side = std::max(skin.width, skin.height); side > largest)
            picture = picture.scaled(largest / side);
        const int width = std::max(picture.width(), int(skin.key.size()) * letterWidth);
        if (x + width + gap > sheetWidth) x = gap, y = bottom;
        // The lowest edge so far is where the next row begins: pictures 100 and 50 high in the
        // first row give 12 + 100 + 16 + 12 = 140.
        bottom = std::max(bottom, y + picture.height() + captionHeight + gap);
        entries.push_back({skin.key, std::move(picture), x, y});
        x += width + gap;
    }
    Canvas sheet(sheetWidth, bottom);
    cairo_t* c = sheet.pen();
    setColour(c, ground);
    cairo_paint(c);
    cairo_set_font_size(c, 11);
    for (const Entry& entry : entries) {
        sheet.put(entry.picture, entry.x, entry.y);
        setColour(c, 0xffffff);
        cairo_move_to(c, entry.x, entry.y + entry.picture.height() + captionHeight - 3);
        cairo_show_text(c, entry.key.c_str());
        // cairo_show_text leaves a current point behind, which is dropped here so that no later
        // path starts from it.
        cairo_new_path(c);
    }
    return sheet.png();
}

} // namespace art
