// An input field that shows a placeholder until the player types.
#pragma once

#include "platform/core/Callback.h"
#include "ui/UiText.h"

namespace widgets {

class HintInput : public ui::UiInput {
public:
    // A secret field masks its input.
    HintInput(double width, std::string hint, double size, bool secret = false);
    void construct() override;

    // An empty text brings the hint back.
    void setText(std::string_view text) override;
    void setHint(std::string hint);
    // What the player typed; text() may return the placeholder.
    std::string written() const;

    platform::Callback<> left; // called when the field loses the focus, before the placeholder returns

private:
    void enter();
    void leave();

    std::string hint_;
    bool secret_;
};

} // namespace widgets
