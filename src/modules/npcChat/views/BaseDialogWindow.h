// The strip along the bottom of the screen in which NPCs talk: a portrait, and a content page beside it.
#pragma once

#include "widgets/View.h"

namespace modules::npcChat {

class FacePage;

class BaseDialogWindow final : public UiWindow, public INpcDialog {
public:
    static constexpr std::string_view NAME = "NpcDialog";
    using Manager = NormalWindowManager;

    BaseDialogWindow();
    ~BaseDialogWindow() override;
    void construct() override;

    // A window is filled once, by one of these.
    void showNpcChat();
    void showTask(int32_t taskId);

private:
    Area contentArea() const;

    Ref<FacePage> face_;
};

} // namespace modules::npcChat
