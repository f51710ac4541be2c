/*
 * Drives the device services through the same string calls the program uses, and the speech coder
 * on its own. A service answers a call at once with a value, while its reports come later as
 * STATUS events, so the tests run frames until one arrives. The fixture gathers these reports as
 * text in the form "level:code ". The recording test is one chain, in which each step needs the
 * state left by the one before.
 */
#include "Frames.h"
#include "platform/device/DeviceServices.h"
#include "platform/device/VoiceRecorder.h"
#include "platform/sound/Amr.h"

#include <gtest/gtest.h>

#include <cmath>
#include <filesystem>
#include <numeric>

using namespace platform;

namespace {

struct DeviceTest : testing::Test {
    Ref<DeviceService> service;
    std::string told;
    void open(const std::string& id) {
        service = DeviceService::open(id);
        service->on(events::STATUS, nullptr, [this](Event& e) {
            auto& status = dynamic_cast<StatusEvent&>(e);
            told += status.level + ":" + status.code + " ";
        });
    }
    std::string report() {
        // Clearing first means that only reports arriving from here on count. Call this right
        // after the call that causes the report, with no frames run in between.
        told.clear();
        EXPECT_TRUE(framesUntil([&] { return !told.empty(); }));
        return told;
    }
};

TEST_F(DeviceTest, AMissingServiceDoesNothing) {
    open("nobody's");
    EXPECT_FALSE(service->available());
    EXPECT_TRUE(service->call("login", {"31"}).isNull());
}

TEST_F(DeviceTest, ReportsComeAfterTheCall) {
    offerDeviceServices({.player = "ann"});
    open("Nolva8ane");
    service->call("login", {"31", "key", "agent"});
    // Nothing may be told from within the call itself; the caller has to get its return value
    // first.
    EXPECT_EQ(told, "");
    EXPECT_EQ(report(), "loginInfo:ann ");
    open("android");
    EXPECT_GT(service->call("getAvailableSdCardSize").number(), 0);
    service->call("showAlert", {"text", "title", "OK"});
    EXPECT_EQ(report(), "alertClosed:0 ");
}

TEST_F(DeviceTest, RecordsAndPlaysClips) {
    offerDeviceServices();
    open("recordANE");
    const std::string folder = testing::TempDir() + "clips/";
    // A folder left by an earlier run would hide the NO_STORAGE case, which needs the folder to be
    // missing.
    std::filesystem::remove_all(folder);
    service->call("recorderInitilize", {folder});
    EXPECT_EQ(service->call("encorder", {"a_1"}).integer(), VoiceRecorder::NO_STORAGE);
    std::filesystem::create_directory(folder);
    // A clip name must not lead out of the folder, so this is refused before any recording starts.
    EXPECT_EQ(service->call("encorder", {"../a_1"}).integer(), VoiceRecorder::UNKNOWN);
    EXPECT_EQ(service->call("encorder", {"a_1"}).integer(), VoiceRecorder::RECORDING);
    EXPECT_EQ(service->call("encorder", {"a_2"}).integer(), VoiceRecorder::BUSY);
    const int64_t start = platform::clock().now();
    // A frame of speech lasts 20 ms and takes 32 bytes. After 100 ms there should be five of them,
    // and the file header makes the file larger than 160 bytes.
    ASSERT_TRUE(framesUntil([&] { return platform::clock().now() >= start + 100; }));
    service->call("generate");
    EXPECT_EQ(report(), ":generateComplete ");
    EXPECT_GT(std::filesystem::file_size(folder + "a_1.amr"), 5 * 32u);

    service->call("player", {"a_1"});
    EXPECT_EQ(report(), ":playComplete ");
    // This clip was refused as BUSY above, so no file exists for it.
    service->call("player", {"a_2"});
    EXPECT_EQ(report(), "no such clip:playFail ");
}

TEST(AmrTest, SpeechSurvivesAndDamageIsCutOff) {
    std::vector<int16_t> tone(8000);
    for (size_t i = 0; i < tone.size(); ++i)
        tone[i] = static_cast<int16_t>(8000 * std::sin(double(i) * 0.35));
    AmrEncoder encoder;
    // 1000 samples are six frames of 160 and 40 samples over, so the encoder has to carry a
    // remainder from one call to the next.
    for (size_t i = 0; i < tone.size(); i += 1000) encoder.add(std::span(tone).subspan(i, 1000));
    auto file = encoder.finish();
    EXPECT_EQ(file.size(), 6 + 50 * 32u);
    // The coder is lossy and samples cannot be compared one by one, so the sum of their squares
    // is.
    const auto energy = [](const std::vector<int16_t>& v) {
        return std::accumulate(v.begin(), v.end(), 0.0,
                               [](double sum, int16_t s) { return sum + s * double(s); });
    };
    const auto heard = decodeAmr(file);
    EXPECT_EQ(heard.size(), tone.size());
    EXPECT_NEAR(energy(heard) / energy(tone), 1, 0.3);
    // The last frame loses 5 of its 32 bytes and is dropped whole, which leaves 49.
    file.resize(file.size() - 5);
    EXPECT_EQ(decodeAmr(file).size(), 49 * 160u);
    // Byte 6 is the first behind the file header, so decoding stops before any sample.
    file[6] = 0x54; // a kind of frame that does not exist
    EXPECT_TRUE(decodeAmr(file).empty());
    EXPECT_TRUE(decodeAmr({}).empty());
    file.resize(6);
    // 99,994 frames of 160 samples would be more than half an hour of sound from a small file. The
    // decoder stops at one minute.
    file.resize(100'000, 0x7C); // frames of one byte each
    EXPECT_EQ(decodeAmr(file).size(), 60u * amrRate);
}

} // namespace
