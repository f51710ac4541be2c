#include "engine/ResourceFixture.h"
#include "modules/sound/SoundManager.h"
#include "modules/voice/TalkAneManager.h"
#include "platform/Frames.h"
#include "platform/device/VoiceRecorder.h"
#include "widgets/LinkManagers.h"
#include "world/FileServer.h"

namespace modules::voice {

using namespace platform;

// The button with which a clip of the chat is played.
struct Listener final : Object {
    std::string done;
    void construct() override { widgets::ChatSoundLinkManager::refresh.on(this, &Listener::onComplete); }
    void onComplete(std::string_view clip) { done += std::string(clip) + " "; }
};

struct VoiceTest : engine::ResourceFixture {
    static constexpr int32_t team = 2003;
    Ref<world::FileServer> server = make<world::FileServer>();
    Ref<TalkAneManager> talk;
    Folder cache = root.folder("qlm_resource/sound");
    Ref<Listener> listener = make<Listener>();
    std::string sent;
    uint32_t duration = 0;

    VoiceTest() {
        EXPECT_TRUE(server->listen());
        folders().documents = root;
        TalkAneManager::UP_LOAD_URL = server->uploadUrl();
        TalkAneManager::DOWN_LOAD_URL = server->url();
        DeviceService::offer("recordANE", [] { return make<VoiceRecorder>(); });
        talk = make<TalkAneManager>();
        talk->init();
        talk->recordCompleteFun = [this](const std::string& clip, int32_t channel, uint32_t length) {
            EXPECT_EQ(channel, team);
            sent = clip;
            duration = length;
        };
    }
    ~VoiceTest() override { folders() = {}; }
    static void wait(int milliseconds) { ::frames(milliseconds / 33 + 1); }
    void speak(int milliseconds) {
        talk->startRecord(team);
        wait(milliseconds);
        talk->stopRecord();
    }
    // Plays a clip to its end and tells which buttons are free again.
    std::string play(const std::string& clip) {
        listener->done.clear();
        talk->playerRecord(clip);
        EXPECT_TRUE(framesUntil([&] { return !listener->done.empty(); }));
        EXPECT_TRUE(talk->checkAudioisOK());
        EXPECT_FALSE(sound::SoundManager::getInstance().muted());
        return listener->done;
    }
};

TEST_F(VoiceTest, AClipReachesOtherPlayers) {
    talk->startRecord(team);
    EXPECT_TRUE(sound::SoundManager::getInstance().muted());
    EXPECT_FALSE(talk->checkAudioisOK());
    wait(2000);
    talk->stopRecord();
    EXPECT_FALSE(sound::SoundManager::getInstance().muted()) << "heard again while the clip is sent";
    ASSERT_TRUE(framesUntil([&] { return !sent.empty(); }));
    EXPECT_NEAR(duration, 2000, 50);
    EXPECT_TRUE(server->files[sent + ".amr"].starts_with("#!AMR"));

    int asked = 0;
    server->asked = [&](const HttpQuery&, auto&) { return ++asked, false; };
    EXPECT_EQ(play(sent), sent + " ") << "his own clip";
    EXPECT_EQ(asked, 0);
    cache.remove(sent + ".amr");
    EXPECT_EQ(play(sent), sent + " ");
    EXPECT_EQ(play(sent), sent + " ");
    EXPECT_EQ(asked, 1);
}

TEST_F(VoiceTest, WhateverGoesWrongLeavesNothingLocked) {
    server->asked = [](const HttpQuery&, std::optional<HttpAnswer>&) { return true; }; // silent
    speak(500);
    EXPECT_FALSE(talk->checkAudioisOK());
    talk->playerRecord("b"); // not now: its button is free at once
    EXPECT_EQ(listener->done, "b ");
    wait(15'500);
    EXPECT_TRUE(talk->checkAudioisOK());
    EXPECT_EQ(sent, "");
    EXPECT_EQ(play("b"), "b ");

    std::string requested;
    server->asked = [&](const HttpQuery& query, auto&) { return requested += query.path + " ", false; };
    for (const char* clip : {"missing", "../setupShareObj", "a/b", "a?b", ""})
        EXPECT_EQ(play(clip), clip + std::string(" "));
    EXPECT_EQ(requested, "/missing.amr ") << "an invalid clip id never becomes an address";
    EXPECT_EQ(root.list().size(), 1u);

    for (int i = 0; i < 20; ++i) cache.write(std::to_string(i), {});
    speak(100);
    EXPECT_LE(cache.list().size(), 1u);
    cache.remove(talk->curMsgId() + ".amr"); // lost before it is sent
    EXPECT_TRUE(framesUntil([&] { return talk->checkAudioisOK(); }));
    talk->stopRecord(); // released late
}

} // namespace modules::voice
