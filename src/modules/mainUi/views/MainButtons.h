// The row of buttons that open the main features.
#pragma once

#include "modules/mainUi/views/Helpers.h"

namespace modules::mainUi {

class MainButtons final : public SlidingRow {
public:
    void construct() override;
    void show() override;

    // Shows the buttons of the features that are unlocked, without gaps.
    void checkShowButton();
    // Where a button stands on the stage while the row is in view; none for an index beyond the row.
    std::optional<Rect> buttonRect(size_t index) const;
    // The size of the row with all its buttons.
    double getWidth() const override { return buttons_[0]->width() * double(buttons_.size()); }
    double getHeight() const override { return buttons_[0]->height(); }

private:
    void executeGuide();
    void pointAt(size_t index, std::string_view text);

    std::vector<Ref<UiButton>> buttons_;
};

} // namespace modules::mainUi
