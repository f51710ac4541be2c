// The two pictures of an order: the figure of its meridian points, and the orb that fills as they are lit.
#pragma once

#include "modules/mount/PageParts.h"
#include "widgets/FittedImage.h"

namespace modules::djinni {

inline constexpr int32_t skyPicture = 10005; // behind the figures; in "loadImage"

class ActiveSkillButton;

class Artery final : public UiPage {
public:
    enum Direction { lying, upright };

    Artery(const Area& area, Direction direction);
    ~Artery() override;

    // Shows an order, lit up to a point. The points are made anew only for another order.
    void active(uint32_t order, uint32_t lev);
    // Points are numbered from 1; any other number selects none.
    void setSelectIndex(uint32_t lev);

    double width() const override { return getWidth(); }
    double height() const override { return getHeight(); }

    platform::Signal<uint32_t> tapped; // the point's number; only within a paged grid

private:
    void addPoints();
    void addLine(Point from, Point to);

    Direction direction_;
    uint32_t order_ = 0;
    std::vector<Ref<ActiveSkillButton>> points_;
    std::vector<Ref<LineGlow>> lines_; // line i ends at point i + 1
};

class BalluteProgress final : public UiPage {
public:
    // It stands in the top left corner of the area.
    explicit BalluteProgress(const Area& within);
    void construct() override;

    // The order's picture, uncovered from below as far as the hero has come in it.
    void show(uint32_t order);

private:
    Ref<FittedImage> picture_;
    Ref<platform::Shape> cover_;
};

} // namespace modules::djinni
