// How the picture effect/102 is cut: the digits that float over whoever is hit, in three colours, and marks.
#pragma once

#include <array>
#include <cstdint>

namespace engine {

struct NumberSheet {
    NumberSheet() = delete;

    static constexpr int ID = 102;
    static constexpr int WIDTH = 250, HEIGHT = 264;

    struct Glyph {
        uint8_t x, y, width, height;
    };
    struct Digits {
        Glyph add, sub;
        std::array<Glyph, 10> digits;
    };

    static constexpr Glyph Crit{2, 2, 90, 49}, Dodge{94, 2, 91, 46}, Rebound{64, 213, 40, 48},
        Toxic{106, 213, 42, 49};
    static constexpr Digits mana{{187, 2, 32, 33},
                                 {221, 2, 22, 13},
                                 {{{2, 53, 30, 35},
                                   {34, 53, 20, 37},
                                   {56, 53, 30, 35},
                                   {88, 53, 34, 37},
                                   {124, 53, 30, 37},
                                   {156, 53, 32, 35},
                                   {190, 53, 28, 35},
                                   {220, 53, 28, 37},
                                   {2, 92, 30, 37},
                                   {34, 92, 28, 39}}}};
    static constexpr Digits damage{{64, 92, 32, 33},
                                   {98, 92, 22, 13},
                                   {{{122, 92, 30, 35},
                                     {154, 92, 20, 37},
                                     {176, 92, 30, 35},
                                     {208, 92, 34, 37},
                                     {2, 133, 30, 37},
                                     {34, 133, 32, 35},
                                     {68, 133, 28, 35},
                                     {98, 133, 28, 37},
                                     {128, 133, 30, 37},
                                     {160, 133, 28, 39}}}};
    static constexpr Digits healing{{190, 133, 32, 33},
                                    {224, 133, 22, 13},
                                    {{{2, 174, 30, 35},
                                      {34, 174, 20, 37},
                                      {56, 174, 30, 35},
                                      {88, 174, 34, 37},
                                      {124, 174, 30, 37},
                                      {156, 174, 32, 35},
                                      {190, 174, 28, 35},
                                      {220, 174, 28, 37},
                                      {2, 213, 30, 37},
                                      {34, 213, 28, 39}}}};
};

} // namespace engine
