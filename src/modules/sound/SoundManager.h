// Plays the music of the current map and short sounds. The player can switch off each of them
// and set its volume; while the program is in the background all is silent.
#pragma once

#include "modules/sound/AudioEngine.h"
#include "platform/sound/Sound.h"

#include <map>
#include <optional>

namespace modules::sound {

class SoundManager final : public platform::Object {
public:
    static SoundManager& getInstance();

    // The place's music, by its path below the resource folder ("music/1011.mp3"). It begins as soon as
    // something is to be heard, and again from its beginning after every interruption.
    void openSceneSound(std::string_view track);
    void closeSceneSound();
    // Plays a compiled-in sound once, "0001" for a blow: in the middle, or at the side on which pan lies.
    void playSound(std::string_view id, double pan = 0);

    bool enanble() const { return enanble_; } // the program is in the foreground
    void setEnanble(bool flag);
    // Silence while a voice clip is recorded or played. The player's own switches stay as they are.
    bool muted() const { return muted_; }
    void setMuted(bool flag);

    // The player's settings. What is heard also depends on the switches of stores::SetupData.
    bool sceneSoundSwitch() const { return sceneSoundSwitch_.value_or(true); }
    void setSceneSoundSwitch(bool flag);
    double sceneSoundVolume() const { return sceneSoundVolume_; }
    void setSceneSoundVolume(double volume);
    bool skillSoundSwitch = true;
    double skillSoundVolume = 0.6;

    // The track that is loaded now; null in silence.
    const AudioEngine* music() const { return engine_.get(); }

private:
    void restart(bool allowed);

    platform::Ref<AudioEngine> engine_;
    std::string track_; // the last one asked for
    bool enanble_ = true, muted_ = false;
    std::optional<bool> sceneSoundSwitch_; // none until it is set
    double sceneSoundVolume_ = 0.6;
    std::map<std::string, platform::Ref<platform::Sound>, std::less<>> sounds_;
};

} // namespace modules::sound
