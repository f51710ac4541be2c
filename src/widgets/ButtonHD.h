// A button whose label has a black outline, so that it can be read on any skin.
#pragma once

#include "ui/UiButton.h"
#include "ui/UiUtils.h"

namespace widgets {

class ButtonHD : public ui::UiButton {
public:
    using UiButton::UiButton;

protected:
    platform::Ref<ui::UiLabel> makeLabel(const std::string& text) override {
        const auto label = UiButton::makeLabel(text);
        label->setFilters(ui::UiUtils::stroke());
        return label;
    }
};

} // namespace widgets
