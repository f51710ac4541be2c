// The one style in which the interface is drawn: dark wood, warm gold edges, light from above.
#pragma once

#include "art/Canvas.h"

#include <string>
#include <vector>

namespace art {

enum class State { normal, down, disabled };

// Which of several pictures of one skin is wanted.
struct Variant {
    State state = State::normal;
    int index = 0;     // among the keys that the skin's line names
    double detail = 1; // thickness of a fine line; more in the large interface style
    double phase = 0;  // of an effect's frame: from 0 up to 1 in one round
};

// Draws looks one above the other: "plate:gold", "icon:sword,60", "text:购买".
void drawLooks(Canvas& canvas, const std::vector<std::string>& looks, const Variant& variant);
// All that these looks depend on, for the cache.
std::string recipeOfLooks(const std::vector<std::string>& looks);

// Pieces that other makers use.
void roundedRect(cairo_t* c, const Rect& area, double radius);
void setColour(cairo_t* c, uint32_t rgb, double alpha = 1);
// Text in the title face, centred in the area, with a gold body and a dark outline unless a colour is given.
void drawTitle(Canvas& canvas, const std::string& text, const Rect& area, double size, uint32_t colour = 0);
// A figure from the symbol fonts, by the name of the Material Design set or as a character.
void drawIcon(Canvas& canvas, const std::string& name, const Rect& area, uint32_t colour = 0,
              double light = 1);

} // namespace art
