// The frame of the tournament's pop-ups: a background, a title bar and perhaps a close button.
#pragma once

#include "widgets/Alerts.h"
#include "widgets/View.h"

namespace modules::warfare {

class WarfareAlert : public FramedAlert {
public:
    void construct() override;
    // Below the title bar and inside the frame.
    Area area() const override;

protected:
    // Only the size of the area counts.
    WarfareAlert(std::string title, const Area& size, bool closable = true);
    void setTitle(std::string_view text) { title_->setText(text); }

private:
    std::string firstTitle_;
    bool closable_;
    Ref<UiLabel> title_;
};

} // namespace modules::warfare
