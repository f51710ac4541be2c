// The selected stage's story, the choice between its two dreams, and the buttons that sweep or enter it.
#pragma once

#include "widgets/View.h"

namespace config {
struct StoryStaticVo;
}
namespace widgets {
class UiVScrollTextArea;
}

namespace modules::challenge {

class DreamCheckBtns;

class RightInfo final : public UiPage {
public:
    static constexpr std::string_view GUIDENAME = "StoryRightInfo";

    explicit RightInfo(const Area& area);
    ~RightInfo() override;
    void construct() override;

    static double usualWidth();

    // Ignores a number that is no mode.
    void setModeChange(int32_t mode);
    // Shows the tutorial's highlight.
    void pointAtEnter();

private:
    void refresh();
    void sweep();
    void enter();

    Ref<UiLabel> title_;
    Ref<UiVScrollTextArea> story_;
    Ref<DreamCheckBtns> modes_;
    Ref<UiButton> sweep_, enter_;
};

} // namespace modules::challenge
