// The colours in which names are written, and the titles before them.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace modules::scene {

// Colours are six hexadecimal digits.
struct NameColor {
    NameColor() = delete;

    static std::string_view getPlayerColor(int32_t id);     // tells how often he has killed players
    static std::string_view getMonsterColor(int32_t level); // tells how strong it is for the hero
    static std::string_view getPetColor() { return "f5c298"; }
    // The hero has another level: the names of all monsters follow.
    static void refrashMonster();

    // A text in one of those colours, as markup.
    static std::string paint(std::string_view colour, std::string_view markup);
};

struct PrefixLogic {
    PrefixLogic() = delete;

    // The title of a player's ascension with the dot that parts it from his name; "" before the first one.
    static std::string getPrefixById(int32_t id);
    static std::string getFlyNameByOrder(int32_t order);
};

} // namespace modules::scene
