// The face of a pet card at any scale: its picture, its stars, the red stars beyond its type's limit, and its
// name.
//
//     card->setType(vo.type);
//     card->setStar(vo.star);
//     card->on(CardIcon::CARD_CLICK, this, &Page::showDetails);
#pragma once

#include "platform/core/Clock.h"
#include "ui/UiItem.h"

namespace widgets {
class Image;
class MarkupLabel;
class StarGroup;
} // namespace widgets

namespace modules::petCard {

class CardIcon : public ui::UiItem {
public:
    static constexpr double CARD_WIDTH = 240, CARD_HEIGHT = 360;
    // Raised on the card. A single tap is raised only when no second one has followed.
    static constexpr std::string_view CARD_CLICK = "card_click", CARD_DOUBLECLICK = "card_doubleclick";

    explicit CardIcon(double scale = 1);
    void construct() override;
    ~CardIcon() override;

    // The card has its size before its picture has arrived.
    double width() const override { return CARD_WIDTH * scale_; }
    double height() const override { return CARD_HEIGHT * scale_; }
    ui::Area area() const override { return {0, 0, width(), height()}; }
    double scaleXY() const { return scale_; }
    void setScaleXY(double scale);

    int32_t type() const { return type_; } // 0: none
    // Shows a type with its initial stars. The type already shown, and one without a row, change nothing.
    void setType(int32_t type);
    // The stars of the first column: at most the type's limit.
    int32_t star() const;
    // This and setCardName() need a type.
    void setStar(int32_t star);
    std::string cardName() const;
    void setCardName(std::string markup);

    std::function<void()> callbackFun; // called when a picture has arrived
    // Shows nothing.
    void clear() override;
    // Shows the back of a card, as at the start.
    void reset();

private:
    void showPicture(int32_t id);
    platform::Ref<widgets::StarGroup> addStarColumn(int32_t stars);
    void layOut();
    void tapped();

    double scale_;
    int32_t type_ = 0;
    std::string name_;
    platform::Ref<widgets::Image> picture_;
    platform::Ref<widgets::StarGroup> stars_, flyStars_;
    platform::Ref<widgets::MarkupLabel> label_;
    platform::Clock::Timer pendingTap_ = 0;
};

} // namespace modules::petCard
