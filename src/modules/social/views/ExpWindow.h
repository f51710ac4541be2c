// The pop-up beside the experience bottle, with its store and its rules. A touch elsewhere closes it.
#pragma once

#include "modules/social/views/SocialView.h"

namespace modules::social {

class ExpWindow final : public IUiWindow {
public:
    static constexpr std::string_view NAME = "ExpWindow";
    using Manager = MiniWindowManager;

    void construct() override;
    // Call it once the window is shown.
    void standBeside(const DisplayObject& bar);

private:
    void updateBottleExp();
    void onStageTouch(platform::PointerEvent& event);

    Ref<MarkupLabel> store_;
    Area bar_; // in the window's parent
};

} // namespace modules::social
