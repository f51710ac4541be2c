/*
 * Keeps one engine for the scene's music and a store of short sounds that are loaded at first use.
 * A new track or a changed switch goes through restart(), which drops the engine and makes another
 * only if nothing forbids it. The track's name is remembered in silence, so the music can return
 * later.
 */
#include "modules/sound/SoundManager.h"

#include "config/Config.h"
#include "embedded/Embedded.h"
#include "stores/SetupData.h"

namespace modules::sound {

using namespace platform;
using config::Config;
using stores::SetupData;

SoundManager& SoundManager::getInstance() {
    static const Ref<SoundManager> instance = make<SoundManager>();
    return *instance;
}

void SoundManager::openSceneSound(std::string_view track) {
    track_ = track;
    restart(SetupData::isBgSound);
}

void SoundManager::closeSceneSound() {
    // The member is emptied before stop() runs, so nothing called from there finds the old engine.
    if (engine_) std::exchange(engine_, nullptr)->stop();
}

void SoundManager::restart(bool allowed) {
    closeSceneSound();
    if (!allowed || !enanble_ || muted_ || track_.empty()) return;
    engine_ = make<AudioEngine>(Config::FILEROOT.path(std::string(Config::CONTENTROOT) + track_));
    engine_->play(0, sceneSoundVolume_);
}

void SoundManager::playSound(std::string_view id, double pan) {
    if (!enanble_ || muted_ || !SetupData::isSound) return;
    auto known = sounds_.find(id);
    if (known == sounds_.end())
        known = sounds_.emplace(id, make<Sound>(embedded::file("s" + std::string(id)))).first;
    constexpr double side = 0.95;
    // Only the sign of pan counts: -0.2 and -300 both give -0.95.
    known->second->play(skillSoundVolume, pan < 0 ? -side : pan > 0 ? side : 0);
}

void SoundManager::setEnanble(bool flag) {
    enanble_ = flag;
    restart(SetupData::isBgSound);
}

void SoundManager::setMuted(bool flag) {
    if (muted_ == flag) return;
    muted_ = flag;
    restart(SetupData::isBgSound);
}

void SoundManager::setSceneSoundSwitch(bool flag) {
    // An unset switch equals neither value, so the first call gets through even with true.
    if (sceneSoundSwitch_ == flag) return;
    sceneSoundSwitch_ = flag;
    restart(flag);
}

void SoundManager::setSceneSoundVolume(double volume) {
    sceneSoundVolume_ = volume;
    if (engine_) engine_->setVolume(volume);
}

} // namespace modules::sound
