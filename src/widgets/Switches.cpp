/*
 * Builds the game's two-state buttons from skins and keeps the voice button in step with playback.
 * A press leaves the idle state, locks the button and hands the clip to playClip; the shared
 * refresh signal of ChatSoundLinkManager then leads to onComplete(), which unlocks it.
 */
#include "widgets/Switches.h"

#include "config/UiConfig.h"
#include "embedded/Embedded.h"
#include "stores/ChatCommonData.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"

namespace widgets {

using namespace platform;
using ui::halved;

SoundSwitchIconButton::SoundSwitchIconButton(std::string clip)
    : UiSwitchIconButton(nullptr, nullptr, skin("SoundButtonUp"), skin("SoundButtonDown"), {}, true),
      clip_(std::move(clip)) {}

void SoundSwitchIconButton::construct() {
    UiSwitchIconButton::construct();
    constexpr double fontSize = 30;
    const uint64_t milliseconds = stores::ChatCommonData::getInstance().getSoundTime(clip_);
    // Rounds up to whole seconds, so a clip of 1 ms shows 1'' and one of 1001 ms shows 2''.
    const auto length =
        make<ui::UiLabel>(std::to_string((milliseconds + 999) / 1000) + "''", 0xffffff, fontSize);
    length->moveTo(halved(width()), halved(height() - length->height()));
    addChild(length);

    on(ui::UiSwitchButton::FIRST_CLICKED, this, &SoundSwitchIconButton::play);
    ChatSoundLinkManager::refresh.on(this, &SoundSwitchIconButton::onComplete);
    // A new line of chat replaces all buttons of the older ones.
    const bool playing = isPlaying && isPlaying(clip_);
    // False is the idle state here, as in onComplete(). A button made while its clip plays thus
    // starts in the other state, locked until the clip ends.
    setIsFirst(playing);
    setTouchable(!playing);
}

// Without a player nobody would report the end of the clip, so the button resets itself at once.
void SoundSwitchIconButton::play() {
    setTouchable(false);
    if (playClip)
        playClip(clip_);
    else
        onComplete(clip_);
}

// The signal is not tied to one button, so the clip's name decides whether it is meant for this
// one.
void SoundSwitchIconButton::onComplete(std::string_view clip) {
    if (clip != clip_) return;
    setIsFirst(false); // back to the first icon
    setTouchable(true);
}

ChatSwitchIconButton::ChatSwitchIconButton()
    : UiSwitchIconButton(skin("BlueBtnNormal2"), skin("BlueBtnDown2"), skin("ChatSound"), skin("ChatWord"),
                         embedded::skinGrid("BlueBtnNormal2")) {}

void ChatSwitchIconButton::construct() {
    UiSwitchIconButton::construct();
    constexpr double marginsX = 32, marginsY = 16;
    const double scale = config::UiConfig::isLarge() ? 1 : 0.8;
    Picture& icon = getIcon();
    icon.setScaleX(scale);
    icon.setScaleY(scale);
    // The margins shrink with the icon: 32 by 16 on a large screen, 25.6 by 12.8 otherwise.
    setBgSize(icon.width() + marginsX * scale, icon.height() + marginsY * scale);
    moveIconToCenter();
}

// A new icon may differ in size from the last, so it is centred again; the background keeps its
// size.
void ChatSwitchIconButton::setIcon(Ref<Bitmap> icon) {
    UiSwitchIconButton::setIcon(std::move(icon));
    moveIconToCenter();
}

CurrentTask::CurrentTask()
    : UiSwitchButton(skin("CurrentTaskNormal"), skin("CurrentTaskDown"), skin("CurrentTaskNormal1"),
                     skin("CurrentTaskDown1")) {}

} // namespace widgets
