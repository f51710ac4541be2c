// Voice clips in the chat: while the player speaks or listens, the game is silent.
#pragma once

#include "modules/voice/EncorderExtension.h"

namespace modules::voice {

class TalkAneManager final : public platform::Object {
public:
    static TalkAneManager& getInstance();

    // The clip server, as the gateway names it: where clips are sent, and what stands before their names.
    inline static std::string UP_LOAD_URL, DOWN_LOAD_URL;
    // Runs when these are known.
    void init();

    // Records a clip for one of the chat's channels until stopRecord() sends it, or drops it.
    void startRecord(int32_t channel);
    void stopRecord(bool send = true);
    void playerRecord(const std::string& clip);
    void stopPlaying();
    bool checkAudioisOK() const { return !extension_->coding() && !extension_->playing(); }
    const std::string& curMsgId() const { return curMsgId_; }

    // The chat's: a clip is on the server, to be announced with its length in milliseconds.
    std::function<void(const std::string& clip, int32_t channel, uint32_t duration)> recordCompleteFun;

    void construct() override;

private:
    void onPlayed(const std::string& clip);

    platform::Ref<EncorderExtension> extension_ = platform::make<EncorderExtension>();
    std::string curMsgId_;
    int32_t channel_ = 0;
    bool stopped_ = true; // no recording waits for its stop
};

} // namespace modules::voice
