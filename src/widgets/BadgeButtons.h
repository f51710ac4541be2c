// Buttons with a red badge that follows a counter of MsgInfoItems: button->setNumId(INFO_TASK).
#pragma once

#include "ui/UiSwitch.h"
#include "widgets/Badge.h"
#include "widgets/Buttons.h"

namespace widgets {

// With skins of its own. The badge stays in the corner when the label or the size changes.
class UiNumButton : public Badged<ui::UiButton> {
public:
    explicit UiNumButton(Skin normal = nullptr, Skin down = nullptr, Skin disabled = nullptr,
                         std::optional<std::string> label = {}, uint32_t colour = 0xffffff, double size = 24,
                         const platform::Rect& grid = {});

protected:
    void updateSize() override;
};

struct ChatButton : Badged<SkinButton> {
    ChatButton();
};

// The title of a panel at the side of the main screen.
struct TaskDetailBtn : Badged<SkinButton> {
    TaskDetailBtn();
};

struct UiSwitchIconButtonNum : Badged<ui::UiSwitchIconButton> {
    using Skin = ui::UiButton::Skin;
    UiSwitchIconButtonNum(Skin normal, Skin down, Skin firstIcon, Skin lastIcon,
                          const platform::Rect& grid = {});
};

} // namespace widgets
