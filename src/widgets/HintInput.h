// A field that says in itself what belongs into it, until the player writes.
#pragma once

#include "platform/core/Callback.h"
#include "ui/UiText.h"

namespace widgets {

class HintInput : public ui::UiInput {
public:
    // What is written into a secret one is masked.
    HintInput(double width, std::string hint, double size, bool secret = false);
    void construct() override;

    // An empty text brings the hint back.
    void setText(std::string_view text) override;
    void setHint(std::string hint);
    // text() may be the hint; this one is what the player wrote.
    std::string written() const;

    platform::Callback<> left; // the player has finished; an empty field is still empty

private:
    void enter();
    void leave();

    std::string hint_;
    bool secret_;
};

} // namespace widgets
