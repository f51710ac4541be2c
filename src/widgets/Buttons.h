// The game's ready-made buttons: a feature gives the text and listens for UiButton::CLICKED.
#pragma once

#include "ui/UiButton.h"

namespace widgets {

// Their labels are always white.
class YellowButton : public ui::UiButton {
public:
    explicit YellowButton(std::optional<std::string> label = {}, double size = 24);
};

class RedButton : public ui::UiButton {
public:
    explicit RedButton(std::optional<std::string> label = {}, double size = 24);
};

// The cross in a window's corner. A finger may also land beside it.
class CloseButton : public ui::UiButton {
public:
    CloseButton();
    void construct() override;

    double width() const override { return skin_->width(); }
    double height() const override { return skin_->height(); }
};

} // namespace widgets
