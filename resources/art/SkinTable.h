// The table of the interface's skins (skins.txt), one entry for each key.
#pragma once

#include "art/Looks.h"

#include <string>
#include <vector>

namespace art {

struct Skin {
    std::string key;
    // In an atlas, compiled into the program, or a file of its own.
    enum Atlas { common, small, large, code, file } atlas = common;
    int width = 0, height = 0;
    Rect grid; // the part that stretches; empty when the skin is shown as it is
    std::vector<std::string> looks;
    Variant variant;

    Canvas draw() const;
    // As a file: large pictures that hide all behind them as JPEG, the others as PNG.
    std::vector<uint8_t> encoded() const;
};

std::vector<Skin> readSkins(const std::string& source = "skins.txt");

} // namespace art
