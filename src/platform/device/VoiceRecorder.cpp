#include "platform/device/VoiceRecorder.h"

#include "platform/core/Log.h"
#include "platform/sound/Amr.h"

#include <SDL.h>

#include <cmath>
#include <filesystem>
#include <fstream>
#include <numbers>

namespace platform {

static constexpr int64_t longest = 60'000; // milliseconds of one clip
static constexpr int64_t listenInterval = 100;

static int16_t tone(size_t sample) {
    return static_cast<int16_t>(8000 * std::sin(2 * std::numbers::pi * 440 * double(sample) / amrRate));
}

// Only real time and a real device make a real recording.
static bool canListen() {
    const char* const driver = soundDevice() ? SDL_GetCurrentAudioDriver() : nullptr;
    return driver && std::string_view(driver) != "dummy" && !clock().drivenByHand();
}

// 0 when there is none, or the player does not allow it. An iPhone records silence then.
static uint32_t openMicrophone() {
    SDL_AudioSpec wanted{};
    wanted.freq = amrRate;
    wanted.format = AUDIO_S16SYS;
    wanted.channels = 1;
    wanted.samples = 512;
    // An iPhone has to be told. SDL does it when a device is opened or closed.
    SDL_SetHint(SDL_HINT_AUDIO_CATEGORY, "AVAudioSessionCategoryPlayAndRecord");
    const uint32_t device = SDL_OpenAudioDevice(nullptr, 1, &wanted, nullptr, 0);
    SDL_SetHint(SDL_HINT_AUDIO_CATEGORY, "AVAudioSessionCategoryAmbient");
    if (device) SDL_PauseAudioDevice(device, 0);
    return device;
}

VoiceRecorder::~VoiceRecorder() {
    closeMicrophone();
}

void VoiceRecorder::dispose(bool flag) {
    if (disposed()) return;
    DeviceService::dispose(flag);
    closeMicrophone();
    stopPlaying();
}

Value VoiceRecorder::call(std::string_view name, const List& arguments) {
    const std::string text = arguments.empty() ? std::string() : arguments[0].text();
    if (name == "recorderInitilize") folder_ = text;
    if (name == "encorder") return record(text);
    if (name == "generate") finish();
    if (name == "player") play(text);
    if (name == "breakPlayer") stopPlaying();
    return {};
}

std::string VoiceRecorder::pathOf(const std::string& id) const {
    const bool plain = !id.empty() && id.find_first_of("/\\") == id.npos && id.find('\0') == id.npos;
    return plain ? folder_ + id + ".amr" : std::string();
}

int VoiceRecorder::record(const std::string& id) {
    if (!recording_.empty()) return BUSY;
    const std::string path = pathOf(id);
    if (path.empty()) return UNKNOWN;
    std::error_code error;
    if (!std::filesystem::is_directory(folder_, error)) return NO_STORAGE;
    if (canListen() && !(microphone_ = openMicrophone())) return UNKNOWN;
    recording_ = path;
    encoder_ = std::make_unique<AmrEncoder>();
    start_ = clock().now();
    heard_ = 0;
    listening_ = clock().every(listenInterval, this, [this] { listen(); });
    return RECORDING;
}

void VoiceRecorder::listen() {
    const int64_t time = std::min(clock().now() - start_, longest);
    std::vector<int16_t> samples(static_cast<size_t>(time * amrRate / 1000) - heard_);
    if (microphone_)
        samples.resize(SDL_DequeueAudio(microphone_, samples.data(), uint32_t(samples.size() * 2)) / 2);
    else
        for (size_t i = 0; i < samples.size(); ++i) samples[i] = tone(heard_ + i);
    heard_ += samples.size();
    encoder_->add(samples);
}

void VoiceRecorder::finish() {
    if (recording_.empty()) return;
    const std::string path = std::exchange(recording_, {});
    listen();
    clock().cancel(listening_);
    closeMicrophone();
    const auto clip = encoder_->finish();
    std::ofstream file(path, std::ios::binary);
    file.write(reinterpret_cast<const char*>(clip.data()), static_cast<std::streamsize>(clip.size()));
    file.close();
    if (file)
        report("", "generateComplete");
    else
        report("cannot write the clip", "recordFail");
}

void VoiceRecorder::closeMicrophone() {
    if (microphone_) SDL_CloseAudioDevice(std::exchange(microphone_, 0));
}

void VoiceRecorder::play(const std::string& id) {
    stopPlaying();
    std::ifstream file(pathOf(id), std::ios::binary);
    const std::vector<uint8_t> clip((std::istreambuf_iterator<char>(file)), {});
    const auto samples = decodeAmr(clip);
    if (samples.empty()) return report("no such clip", "playFail");
    playing_ = make<Sound>(samples, amrRate);
    playing_->play();
    playEnd_ = clock().after(static_cast<int64_t>(samples.size() * 1000 / amrRate), this, [this] {
        stopPlaying();
        report("", "playComplete");
    });
}

void VoiceRecorder::stopPlaying() {
    clock().cancel(playEnd_);
    playing_ = nullptr;
}

} // namespace platform
