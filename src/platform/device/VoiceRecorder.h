// Records voice clips and plays them. A clip is the file <id>.amr in the folder given at the start. Where
// there is no sound at all, and in scripts, a clip holds a tone as long as the recording took.
//   "recorderInitilize" folder   "encorder" id -> a result code   "generate"   "player" id   "breakPlayer"
// reports "generateComplete", "playComplete", "recordFail" and "playFail" as codes; the level tells why.
#pragma once

#include "platform/core/Clock.h"
#include "platform/device/DeviceService.h"
#include "platform/sound/Amr.h"
#include "platform/sound/Sound.h"

namespace platform {

class VoiceRecorder : public DeviceService {
public:
    // What "encorder" gives.
    static constexpr int RECORDING = 1000, NO_STORAGE = 1001, BUSY = 1002, UNKNOWN = 1003;

    bool available() const override { return true; }
    Value call(std::string_view name, const List& arguments) override;
    void dispose(bool flag = false) override;

protected:
    ~VoiceRecorder() override;

private:
    int record(const std::string& id);
    // Encodes what has been heard since the last time.
    void listen();
    void finish();
    void play(const std::string& id);
    void stopPlaying();
    void closeMicrophone();
    // Empty for ids that are no plain file name: they come from other players.
    std::string pathOf(const std::string& id) const;

    std::string folder_;
    std::string recording_; // the path of the clip; empty while nothing is recorded
    std::unique_ptr<AmrEncoder> encoder_;
    Clock::Timer listening_ = 0;
    int64_t start_ = 0;
    size_t heard_ = 0; // samples of the clip so far
    uint32_t microphone_ = 0;
    Ref<Sound> playing_;
    Clock::Timer playEnd_ = 0;
};

} // namespace platform
