// The pop-up beside the main screen's gift icon: the current gift bag's contents, and the button that opens
// it.
#pragma once

#include "widgets/View.h"

namespace modules::giftBag {

class RefreshmanWindow final : public Live<PopUp> {
public:
    static constexpr std::string_view NAME = "RefreshmanWindow";

    RefreshmanWindow();
    void construct() override;

    // Moves to the left of the icon, whose rectangle on the stage is given.
    void attachTo(const Rect& icon);

private:
    void onStageChanged(bool onStage) override;
    void onStageTap(platform::PointerEvent& tap);
    void refresh() override;
    void claim();

    Rect rejectRect_; // a tap on the icon toggles the window by itself
    Ref<ScrollList> rows_;
};

} // namespace modules::giftBag
