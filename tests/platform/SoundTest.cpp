/*
 * Plays sounds through the real mixer and judges them by what reaches the output or by the mixer's
 * own state. Ear keeps the highest sample of each side while frames run until a peak or an event
 * arrives. Without a sound device the tests skip themselves.
 */
#include "platform/sound/Sound.h"

#include "Frames.h"
#include "platform/sound/Music.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <atomic>
#include <fstream>

using namespace platform;

namespace {

// Listens to what goes to the loudspeakers.
struct Ear {
    // Atomic because the mixer calls the hook on its audio thread while the test reads these.
    std::atomic<int> left = 0, right = 0;
    Ear() {
        Mix_SetPostMix(
            [](void* self, uint8_t* stream, int size) {
                const auto* samples = reinterpret_cast<const int16_t*>(stream);
                auto& ear = *static_cast<Ear*>(self);
                // Left and right samples alternate, and size counts bytes, hence half as many
                // samples.
                for (int i = 0; i + 1 < size / 2; i += 2) {
                    ear.left = std::max<int>(ear.left, samples[i]);
                    ear.right = std::max<int>(ear.right, samples[i + 1]);
                }
            },
            this);
    }
    // The hook holds a bare pointer to this object, so it must be taken out before the object is
    // gone.
    ~Ear() { Mix_SetPostMix(nullptr, nullptr); }
};

TEST(SoundTest, EffectsComeFromTheirSideAndOverlap) {
    if (!soundDevice()) GTEST_SKIP() << "no sound device";
    std::vector<int16_t> samples(4000);
    for (size_t i = 0; i < samples.size(); ++i) samples[i] = i / 10 % 2 ? 8000 : -8000;
    auto sound = make<Sound>(samples, 8000);
    {
        Ear ear;
        sound->play(1, 0.95);
        ASSERT_TRUE(framesUntil([&] { return ear.right > 7000; }));
        EXPECT_LT(ear.left, 1000);
        // One playing peaks at 8000, so only two added together can pass 14000.
        sound->play(1, 0.95);
        ASSERT_TRUE(framesUntil([&] { return ear.right > 14000; }));
    }
    sound->stop();
    EXPECT_EQ(Mix_Playing(-1), 0);
    sound->play();
    sound = nullptr; // while it is heard
    const std::string noise = "no sound at all";
    make<Sound>(std::span(reinterpret_cast<const uint8_t*>(noise.data()), noise.size()))->play();
}

TEST(SoundTest, ATrackStartsAnywhereAndTellsItsEnd) {
    const std::string path = testing::TempDir() + "track.mp3";
    {
        std::string frame("\xff\xfb\x90\xc4", 4); // 26 ms of silence
        frame.resize(417);
        std::ofstream file(path, std::ios::binary);
        // 769 frames of 26 ms make 19,994 ms, so starting at 19,500 leaves about half a second to
        // the end.
        for (int i = 0; i < 20 * 1000 / 26; ++i) file << frame;
    }
    auto track = make<Music>(path);
    int ended = 0;
    track->on(events::COMPLETE, nullptr, [&](Event&) { ++ended; });
    if (!track->play(19'500)) GTEST_SKIP() << "no sound device";
    EXPECT_TRUE(track->playing());
    track->setVolume(0.25);
    // A quarter of the mixer's full volume of 128.
    EXPECT_EQ(Mix_VolumeMusic(-1), 32);
    ASSERT_TRUE(framesUntil([&] { return ended == 1; }));
    EXPECT_FALSE(track->playing());

    track->play();
    auto other = make<Music>(path);
    EXPECT_TRUE(other->play());
    EXPECT_FALSE(track->playing());
    track->stop(); // not the other's
    EXPECT_TRUE(Mix_PlayingMusic());
    other = nullptr;
    EXPECT_FALSE(Mix_PlayingMusic());
    EXPECT_FALSE(make<Music>("no such file")->play());
}

} // namespace
