// The game's two-state buttons. Leaving the first state raises FIRST_CLICKED, returning to it LAST_CLICKED.
#pragma once

#include "ui/UiSwitch.h"
#include "widgets/LinkManagers.h"

namespace widgets {

// Plays the voice clip of a chat line and shows its length. The scroller that holds the line delivers its
// presses.
class SoundSwitchIconButton : public ui::UiSwitchIconButton {
public:
    explicit SoundSwitchIconButton(std::string clip);
    void construct() override;

    // Filled by the voice feature, which answers through ChatSoundLinkManager.
    inline static std::function<void(const std::string& clip)> playClip;
    inline static std::function<bool(const std::string& clip)> isPlaying;

private:
    void play();
    void onComplete(std::string_view clip);

    std::string clip_;
};

// Switches the chat between text input (the first state) and voice input.
class ChatSwitchIconButton : public ui::UiSwitchIconButton {
public:
    ChatSwitchIconButton();
    void construct() override;
    void setIcon(platform::Ref<platform::Bitmap> icon) override;
};

// The tab at the side of a panel of the main screen, which slides the panel out of view and back.
struct CurrentTask : ui::UiSwitchButton {
    CurrentTask();
};

} // namespace widgets
