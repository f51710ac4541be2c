// A blinking frame around a control with an arrow and a text beside it, and optionally a dimmed screen.
#pragma once

#include "platform/core/Clock.h"
#include "ui/UiPage.h"

namespace platform {
class Tween;
}
namespace widgets {
class Background;
class GuideText;
class RotationArrow;
} // namespace widgets

namespace modules::guide {

class GuidePage : public ui::UiPage {
public:
    GuidePage();
    ~GuidePage() override;
    void construct() override;

    // `dir` is GuideView::LEFT or RIGHT.
    void setText(std::string_view markup, int32_t dir);
    void setFrame(const platform::Rect& area);

    // Starts and stops the blinking.
    void showLine();
    void hideLine();

    // Dims the stage around the frame. After some seconds a tap on the dim raises GuideManager::nextGuide.
    void showBg();
    void hideBg();
    bool isDimmed() const { return dimmed_; }

private:
    void layOut();
    void drawDim();
    void enableTap();
    void onDimTapped();

    platform::Ref<platform::Container> dim_;
    platform::Ref<widgets::Background> frame_;
    platform::Ref<widgets::RotationArrow> arrow_;
    platform::Ref<widgets::GuideText> text_;
    platform::Ref<platform::DisplayObject> tip_;
    platform::Ref<platform::Tween> blink_;
    platform::Clock::Timer enabling_ = 0;
    platform::Rect framed_;
    uint32_t timesDimmed_ = 0;
    bool dimmed_ = false, tapEnabled_ = false;
};

} // namespace modules::guide
