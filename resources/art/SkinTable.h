// The interface's skins (skins.txt) and the pictures that are files of their own (pictures.txt).
#pragma once

#include "art/Looks.h"
#include "art/Sources.h"

#include <string>
#include <vector>

namespace art {

struct Skin {
    std::string key;
    // In an atlas, or compiled into the program. A picture that is not compiled in is a file of its own.
    enum Atlas { common, small, large, code } atlas = common;
    int width = 0, height = 0;
    Rect grid; // the part that stretches; empty when the skin is shown as it is
    std::vector<std::string> looks;
    Variant variant;
    Origin origin;

    // All that its pixels depend on, for the cache.
    std::string recipe() const;
    Canvas draw() const;
    // As a file: large pictures that hide all behind them as JPEG, the others as PNG.
    std::vector<uint8_t> encoded() const;
};

// Those of all features, one entry for each key. A key that stands twice is an error.
std::vector<Skin> readSkins();
std::vector<Skin> readPictures();

} // namespace art
