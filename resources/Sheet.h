// A sprite sheet file: the frames of one action of one figure in one picture.
#pragma once

#include "art/Canvas.h"

namespace art {

class Sheet {
public:
    // The names under which the frame table knows the sheet: kind ("player") and action ("run").
    Sheet(std::string kind, std::string action);

    // A frame as large as the sheet's canvas may be; what is invisible is cut off. The figure stands at the
    // point (x, y) of the picture.
    void add(const Canvas& frame, double x, double y);
    std::vector<uint8_t> file() const;

private:
    struct Frame {
        Canvas picture;
        int left, top; // of the picture, seen from the figure's place
    };
    std::string kind_, action_;
    std::vector<Frame> frames_;
};

// Puts pictures beside and below each other; gives their places and the size that they need together.
struct Packed {
    std::vector<std::pair<int, int>> places;
    int width = 0, height = 0;
};
Packed pack(const std::vector<std::pair<int, int>>& sizes, int width);

} // namespace art
