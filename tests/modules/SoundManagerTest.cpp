#include "modules/sound/SoundManager.h"

#include "engine/ResourceFixture.h"
#include "stores/SetupData.h"

#include <SDL_mixer.h>

namespace modules::sound {

using platform::clock;
using stores::SetupData;

struct SoundManagerTest : engine::ResourceFixture {
    platform::Ref<SoundManager> sound = platform::make<SoundManager>();

    SoundManagerTest() {
        if (!platform::soundDevice()) return;
        std::string frame("\xff\xfb\x90\xc4", 4); // 26 ms of silence
        frame.resize(417);
        std::string track;
        for (int i = 0; i < 40; ++i) track += frame;
        root.write("resource/music/1.mp3", bytes(track));
        SetupData::isBgSound = SetupData::isSound = true;
    }
    ~SoundManagerTest() override {
        sound->closeSceneSound();
        SetupData::dispose();
    }
    bool playing() const { return sound->music() && sound->music()->isPlaying(); }
    void wait(int milliseconds) {
        for (; milliseconds > 0; milliseconds -= 50) {
            clock().advance(50);
            clock().runTimers();
        }
    }
};

TEST_F(SoundManagerTest, ATrackComesBackAfterAPauseAtTheVolumeLastSet) {
    if (!platform::soundDevice()) GTEST_SKIP() << "no sound device";
    sound->openSceneSound("music/1.mp3");
    EXPECT_TRUE(playing());
    sound->setSceneSoundVolume(0.3);
    wait(1500);
    EXPECT_FALSE(playing());
    wait(4000);
    EXPECT_FALSE(playing());
    wait(1000);
    EXPECT_TRUE(playing());
    EXPECT_EQ(sound->music()->volume(), 0.3);
    sound->openSceneSound("music/none.mp3");
    EXPECT_FALSE(playing());
}

// Every way in which music may begin, against everything that may keep it silent.
TEST_F(SoundManagerTest, SilenceHolds) {
    if (!platform::soundDevice()) GTEST_SKIP() << "no sound device";
    sound->setEnanble(false); // in the background a map has loaded
    sound->openSceneSound("music/1.mp3");
    sound->setSceneSoundSwitch(true);
    EXPECT_FALSE(playing());
    sound->setEnanble(true);
    EXPECT_TRUE(playing());

    sound->setMuted(true);
    sound->openSceneSound("music/1.mp3");
    sound->setEnanble(true);
    EXPECT_FALSE(playing());
    sound->setMuted(false);
    EXPECT_TRUE(playing());
    EXPECT_TRUE(SetupData::isBgSound && SetupData::isSound && sound->sceneSoundSwitch());

    SetupData::isBgSound = false;
    sound->setSceneSoundSwitch(false);
    sound->openSceneSound("music/1.mp3");
    sound->setMuted(true);
    sound->setMuted(false);
    sound->setEnanble(true); // back from the background
    EXPECT_FALSE(playing());
    SetupData::isBgSound = true;
    sound->setSceneSoundSwitch(true);
    EXPECT_TRUE(playing());
}

TEST_F(SoundManagerTest, EffectsHaveASwitchAndAVolumeOfTheirOwn) {
    if (!platform::soundDevice()) GTEST_SKIP() << "no sound device";
    Mix_HaltChannel(-1);
    SetupData::isSound = false;
    sound->playSound("0001");
    EXPECT_EQ(Mix_Playing(-1), 0);
    SetupData::isSound = true;
    sound->skillSoundVolume = 0.25;
    sound->playSound("0001");
    EXPECT_EQ(Mix_Playing(-1), 1);
    EXPECT_EQ(Mix_Volume(0, -1), 32);
    Mix_HaltChannel(-1);
}

} // namespace modules::sound
