// Paints the ground of a map from a plan of letters: '.' grass, ',' path, '#' paving, '~' water, '=' planks
// over water. Everything else stands on what is to its left.
#pragma once

#include "art/Canvas.h"

#include <string>
#include <vector>

namespace art {

class Ground {
public:
    static constexpr int cell = 60; // pixels that a letter covers in either direction

    explicit Ground(std::vector<std::string> plan);

    int width() const { return columns_ * cell; }
    int height() const { return rows_ * cell; }
    const std::vector<std::string>& plan() const { return plan_; }

    bool isWater(double x, double y) const { return water(x, y) > 0.5 && cover(planks, x, y) < 0.5; }
    void paint(Canvas& canvas, int fromRow, int toRow) const;

private:
    enum Kind { path, paving, wet, planks, kinds };

    // How much of a kind there is around a point, 0 to 1.
    double cover(Kind kind, double x, double y) const;
    double water(double x, double y) const;
    uint32_t colour(int x, int y) const;

    std::vector<std::string> plan_;
    int columns_, rows_;
    std::vector<float> covers_[kinds];
};

} // namespace art
