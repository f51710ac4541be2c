/*
 * Draws an order in two ways: as a chain of points joined by lines, and as a round picture
 * uncovered in step with progress. Artery builds its points from the order's configuration,
 * rebuilds them only when the order changes, and otherwise just switches their lights. Taps on
 * points leave through the tapped signal, and the owner decides what is selected. BalluteProgress
 * moves a dark cover over its picture.
 */
#include "modules/djinni/views/Artery.h"

#include "config/FeatureLookups.h"
#include "modules/djinni/DjinniLogic.h"
#include "modules/djinni/DjinniOrders.h"
#include "widgets/Panels.h"

#include <algorithm>
#include <numbers>

namespace modules::djinni {

using config::FlyStaticConfig;

// One meridian point. One that grants skills has a mark on it.
class ActiveSkillButton final : public UiPage {
public:
    ActiveSkillButton(const Area& area, const config::FlyOrderCfgVo& order, bool grantsSkills)
        : UiPage(area), order_(order), grantsSkills_(grantsSkills) {}

    // The order of adding is the order of stacking: the lit picture covers the normal one, the
    // marks lie above both, and the selection is on top.
    void construct() override {
        UiPage::construct();
        addPanel(*this, area(), "LinkButtonNormal"); // takes the taps
        addPicture(order_.normalIcon);
        lit_ = addPicture(order_.activeIcon);
        // With id 0 the picture stays empty but exists, so setState() can treat all points alike.
        darkMark_ = addPicture(grantsSkills_ ? order_.normalSkillIcon : 0);
        litMark_ = addPicture(grantsSkills_ ? order_.activeSkillIcon : 0);
        selection_ = addPicture(order_.selectIcon);
        setSelected(false);
    }

    // A lit point shows its lit mark and a dark one its dark mark, never both. The point being
    // blessed has its lit and selection pictures at half opacity.
    void setState(bool lit, bool beingBlessed) {
        lit_->setVisible(lit);
        litMark_->setVisible(lit);
        darkMark_->setVisible(!lit);
        for (const auto& picture : {lit_, litMark_, selection_}) picture->setAlpha(beingBlessed ? 0.5 : 1);
    }

    void setSelected(bool flag) { selection_->setVisible(flag); }

private:
    Ref<FittedImage> addPicture(int32_t id) {
        const auto picture = add<FittedImage>(area());
        if (id != 0) picture->show("loadImage", id);
        return picture;
    }

    const config::FlyOrderCfgVo& order_;
    bool grantsSkills_;
    Ref<FittedImage> lit_, darkMark_, litMark_, selection_;
};

Artery::Artery(const Area& area, Direction direction) : UiPage(area), direction_(direction) {
    setTouchable(false); // so that a paged grid hands its taps on to the points
}

// Defined here, where ActiveSkillButton is complete; the header only declares it, and points_
// holds references to it.
Artery::~Artery() = default;

void Artery::active(uint32_t order, uint32_t lev) {
    // A hero past the last order is shown the last figure.
    order = std::min(order, FlyStaticConfig::getMaxOrder());
    // Stores the new order and compares the old one in a single step. It starts at 0, so the first
    // real order builds the points.
    if (std::exchange(order_, order) != order) addPoints();
    for (uint32_t index = 0; index < points_.size(); ++index) {
        points_[index]->setState(index < lev, DjinniLogic::isCurBlessPoint(order_, index + 1));
        // A line lights with the point at its end. Level 3 lights points 1 to 3 and the two lines
        // between them.
        if (index > 0) lines_[index - 1]->setGlowEnabled(index < lev);
    }
}

void Artery::setSelectIndex(uint32_t lev) {
    for (uint32_t index = 0; index < points_.size(); ++index) points_[index]->setSelected(index + 1 == lev);
}

void Artery::addPoints() {
    // The children go first, then the references to them. If the order has no row, the figure
    // stays empty.
    disposeChildren();
    points_.clear();
    lines_.clear();
    const config::FlyOrderCfgVo* const order = FlyStaticConfig::getOrderById(order_);
    if (!order) return;
    const double size = Layout("djinni").number("pointSize");
    // The entries are separated by underscores, so a text such as a_b_c has two of them and three
    // points.
    const auto count = uint32_t(std::ranges::count(order->levels, '_')) + 1;
    Point previous;
    for (uint32_t lev = 1; lev <= count; ++lev) {
        const auto* const position = FlyStaticConfig::getPosByIndex(uint32_t(order->getPosByLev(lev)));
        // Ends the chain instead of leaving a gap, since points_[i] must be point i + 1 and line i
        // must end there.
        if (!position) break;
        // Positions are fractions of the figure's size: 0.5 in a width of 200 puts the point's
        // left edge, not its centre, at 100.
        const Point corner{getWidth() * (direction_ == upright ? position->vx : position->hx),
                           getHeight() * (direction_ == upright ? position->vy : position->hy)};
        const auto point = add<ActiveSkillButton>(Area(corner.x, corner.y, size, size), *order,
                                                  FlyStaticConfig::isSkilled(order_, lev));
        point->setName("point" + std::to_string(lev));
        point->on(UiItem::CANCEL_SELECTED, this, [this, lev](Event&) { tapped(lev); });
        points_.push_back(point);

        const Point centre{corner.x + size / 2, corner.y + size / 2};
        if (lev > 1) addLine(previous, centre);
        previous = centre;
    }
}

void Artery::addLine(Point from, Point to) {
    const double dx = to.x - from.x, dy = to.y - from.y;
    const auto line = make<LineGlow>();
    // Index 0 puts the line beneath the buttons, though it is added after them.
    addChildAt(line, 0);
    line->setLength(std::hypot(dx, dy));
    line->moveTo(from.x, from.y);
    // The angle is in radians and is turned into degrees: a line straight down, with dx 0 and dy
    // 10, gets 90.
    line->setRotation(std::atan2(dy, dx) * 180 / std::numbers::pi);
    lines_.push_back(line);
}

static Area orbArea(const Area& within) {
    const Layout layout("djinni");
    const double size = layout.number("orbSize");
    return {within.x + layout.gap(), within.y + layout.gap(), size, size};
}

BalluteProgress::BalluteProgress(const Area& within) : UiPage(orbArea(within)) {}

void BalluteProgress::construct() {
    UiPage::construct();
    constexpr double coverOpacity = 0.8;
    const double size = getWidth();
    picture_ = add<FittedImage>(area());
    cover_ = add<platform::Shape>();
    cover_->graphics().beginFill(colours::black, coverOpacity);
    cover_->graphics().drawRect(0, 0, size, size);
    const auto circle = add<platform::Shape>();
    circle->graphics().beginFill(colours::black);
    circle->graphics().drawCircle(size / 2, size / 2, size / 2);
    // The mask clips the square picture to a circle, and also hides the part of the cover that has
    // moved out above it.
    setMask(circle);
}

void BalluteProgress::show(uint32_t order) {
    const config::FlyOrderCfgVo* const row = FlyStaticConfig::getOrderById(order);
    setVisible(row != nullptr);
    if (!row) return;
    picture_->show("loadImage", row->icon);
    // The cover moves up by the share done. At size 80 and progress 0.25 it stands at -20, which
    // leaves the lowest 20 units clear; at 1 it is wholly out of the circle.
    cover_->setY(-getOrderProgress(order) * getHeight());
}

} // namespace modules::djinni
