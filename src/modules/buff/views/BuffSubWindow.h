// The hero's buffs and the description of the selected one, beside the main screen's buff icon.
#pragma once

#include "widgets/TextAreas.h"
#include "widgets/View.h"

namespace modules::buff {

class BuffSubWindow final : public Live<NoTileWindow> {
public:
    static constexpr std::string_view NAME = "BuffSubWindow";

    BuffSubWindow();
    void construct() override;

    // `icon` is the buff icon's rectangle on the stage.
    void anchorTo(const Rect& icon);

private:
    void refresh() override;
    void describeSelected();
    void onStageClick(platform::PointerEvent& event);

    Rect icon_;
    Area listArea_; // at the window's full height
    Ref<UiVScrollTextArea> description_;
    Ref<UiVList> list_;
};

} // namespace modules::buff
