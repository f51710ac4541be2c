#include "modules/voice/TalkAneManager.h"

#include "config/CommonData.h"
#include "config/Config.h"
#include "modules/sound/SoundManager.h"
#include "net/Hint.h"
#include "platform/core/Clock.h"
#include "stores/Hero.h"
#include "widgets/LinkManagers.h"
#include "widgets/LoadingView.h"
#include "widgets/Switches.h"

namespace modules::voice {

using namespace platform;
using config::CommonData;
using sound::SoundManager;

TalkAneManager& TalkAneManager::getInstance() {
    static const Ref<TalkAneManager> instance = make<TalkAneManager>();
    return *instance;
}

void TalkAneManager::construct() {
    Object::construct();
    extension_->on(EncorderExtension::RECORDCOMPLETE, this, [this](Event&) {
        if (recordCompleteFun) recordCompleteFun(curMsgId_, channel_, extension_->recordDuration());
    });
    for (const auto type : {EncorderExtension::PLAYCOMPLETE, EncorderExtension::PLAYFAIL})
        extension_->on(type, this, [this](Event& event) { onPlayed(static_cast<ClipEvent&>(event).id); });
    widgets::ChatSoundLoading::stopRecord = [] { getInstance().stopRecord(); };
    widgets::SoundSwitchIconButton::playClip = [](const std::string& clip) {
        getInstance().playerRecord(clip);
    };
    widgets::SoundSwitchIconButton::isPlaying = [](const std::string& clip) {
        const EncorderExtension& extension = *getInstance().extension_;
        return extension.playing() && extension.id() == clip;
    };
}

void TalkAneManager::init() {
    extension_->init({.cache = folders().documents.folder("qlm_resource/sound"),
                      .uploadUrl = UP_LOAD_URL,
                      .downloadUrl = DOWN_LOAD_URL,
                      .cacheLimit = 20,
                      .uploadTimeout = 15'000,
                      .downloadTimeout = 15'000});
}

// Nobody else has this id, and it never comes again.
static std::string newClipId() {
    std::string id = config::Config::os + "_" + CommonData::channel + "_" + CommonData::channelId + "_" +
                     std::to_string(stores::heroId()) + "_" + std::to_string(platform::clock().epoch());
    std::erase_if(id, [](char c) { return !EncorderExtension::isClipId({&c, 1}); });
    return id;
}

void TalkAneManager::startRecord(int32_t channel) {
    channel_ = channel;
    if (extension_->playing()) return net::showHint("正在播放语音");
    if (extension_->coding()) return net::showHint("正在上传语音");
    SoundManager::getInstance().setMuted(true);
    curMsgId_ = newClipId();
    const int result = extension_->startEncorder(curMsgId_);
    stopped_ = result != EncorderExtension::E_SUCCESS;
    if (!stopped_) return;
    net::showHint("录音失败" + std::to_string(result));
    SoundManager::getInstance().setMuted(false);
}

void TalkAneManager::stopRecord(bool send) {
    if (std::exchange(stopped_, true)) return;
    if (!send) recordCompleteFun = nullptr;
    extension_->stopEncorder(send);
    SoundManager::getInstance().setMuted(false);
}

void TalkAneManager::playerRecord(const std::string& clip) {
    if (!checkAudioisOK()) return widgets::ChatSoundLinkManager::refresh(clip);
    SoundManager::getInstance().setMuted(true);
    extension_->play(clip);
}

void TalkAneManager::stopPlaying() {
    if (!extension_->playing()) return;
    const std::string clip = extension_->id();
    extension_->breakPlayer();
    onPlayed(clip);
}

void TalkAneManager::onPlayed(const std::string& clip) {
    widgets::ChatSoundLinkManager::refresh(clip);
    SoundManager::getInstance().setMuted(false);
}

} // namespace modules::voice
