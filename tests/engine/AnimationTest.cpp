/*
 * Follows a sheet from its file to the screen: buildClips() cuts it into clips by direction,
 * AnimationCookies loads it and hands it to those waiting, and AnimationUnit plays a clip. frame()
 * and frames() let loading go on, while unit->update() advances the picture, so a test first waits
 * for the sheet and then counts updates. Later tests free sheets, dispose units or change an id
 * halfway through.
 */
#include "ResourceFixture.h"
#include "engine/AnimationUnit.h"
#include "engine/AutoRelease.h"
#include "engine/FileContents.h"
#include "platform/display/Painter.h"
#include "support/ExpectedError.h"

#include <gmock/gmock.h>

using namespace engine;
using namespace platform;
using testing::ElementsAre;

namespace {

const std::string run = "resource/role/12/run.wk", idel = "resource/role/12/idel.wk";

struct Unit : AnimationUnit {
    Unit(int id = 12) : AnimationUnit(id, "role") {}
    using AnimationUnit::changeId;
};

struct AnimationTest : ResourceFixture {
    AnimationTest() {
        root.write(run, sheet("player", "run.png", 21));
        root.write(idel, sheet("player", "idel.png", 12));
    }
    AnimationCookies& sheets = AnimationCookies::getInstance();
};

TEST_F(AnimationTest, ClipsAreCutAsTheFrameTableSays) {
    const auto names = [](std::string_view type, std::string_view image, int count) {
        std::string text;
        for (const auto& [name, clip] : buildClips(*readSheet(sheet(type, image, count))).animation)
            text += name + ":" + std::to_string(clip->length()) + " ";
        return text;
    };
    // 21 frames make three drawn directions of 7, and the fourth clip is a mirrored one. Likewise
    // 5 frames give mount1 eight clips.
    EXPECT_EQ(names("player", "run.png", 21), "run2:7 run4:7 run6:7 run8:7 ");
    EXPECT_EQ(names("mount0", "idel.png", 3), "idel:3 ");
    EXPECT_EQ(names("mount1", "idel.png", 5),
              "idel1:1 idel2:1 idel3:1 idel4:1 idel6:1 idel7:1 idel8:1 idel9:1 ");
    EXPECT_EQ(names("npc1", "stand", 2), "stand:2 stand1:2 ");
    EXPECT_EQ(names("effect", "run.png", 2), "run:2 ");
    // 20 frames can't be shared out among three directions, and the type and the action must be
    // known.
    for (auto [type, image, count] :
         {std::tuple("player", "run.png", 20), {"nobody", "run.png", 21}, {"player", "x", 21}})
        EXPECT_THROW(names(type, image, count), DataError) << type << image << count;

    const AnimationCacheVo clips = buildClips(*readSheet(sheet("player", "run.png", 21)));
    // Mirroring turns x into -(x + width): -(-335 + 4) = 331. The clip run4 begins at the eighth
    // picture of width 4, 7 * 4 = 28.
    EXPECT_EQ(clips.animation.at("run6")->frames[0].rect, (Rect{-335, -305, 4, 6}));
    EXPECT_EQ(clips.animation.at("run4")->frames[0].rect, (Rect{331, -305, 4, 6}));
    EXPECT_EQ(clips.animation.at("run4")->frames[0].bitmapData->storeX(), 28);

    // A frame that lies wholly right of the anchor is mirrored to its left.
    const auto weapon = readSheet(sheet("player", "run.png", 21));
    for (pugi::xml_node frame : weapon->xml->root().children()) frame.attribute("frameX") = -354;
    const AnimationCacheVo held = buildClips(*weapon);
    EXPECT_EQ(held.animation.at("run6")->frames[0].rect.x, 29);
    EXPECT_EQ(held.animation.at("run4")->frames[0].rect.x, -33);
}

TEST_F(AnimationTest, ASheetIsLoadedOnceAndHandedOutOneAFrame) {
    std::vector<int> told;
    const auto note = [&](int number) {
        return AnimationCookies::Complete(nullptr,
                                          [&, number](const std::string&) { told.push_back(number); });
    };
    for (int i = 0; i < 3; ++i) sheets.getContent(run, note(i));
    sheets.getContent(idel, note(10));
    frame();
    // One waiter is served a frame. Number 5 then finds the clips ready and is told at once, ahead
    // of 1 and 2; idel comes after those waiting for run.
    EXPECT_THAT(told, ElementsAre(0));
    sheets.getContent(run, note(5)); // there already
    frames(2);
    EXPECT_THAT(told, ElementsAre(0, 5, 1, 2));
    EXPECT_TRUE(resource->cache.hasCache(run));
    frames(2);
    EXPECT_THAT(told, ElementsAre(0, 5, 1, 2, 10));
    EXPECT_FALSE(resource->cache.hasCache(run)); // the raw sheet is gone, its clips are not
    EXPECT_TRUE(sheets.getCache(run));
}

TEST_F(AnimationTest, DamagedSheetsAreToldAndHoldNobodyUp) {
    // Named objects, so that they last until the frames below have run.
    const support::ExpectedError missingSheet("missing.wk"), badSheet("bad.wk");
    root.write("bad.wk", sheet("player", "run.png", 20)); // a frame is missing
    std::vector<std::string> told;
    const auto note = [&](std::string text) {
        return Resource::Listener(nullptr, [&, text](LoaderEvent&) { told.push_back(text); });
    };
    sheets.getContent("missing.wk", {}, note("missing"));
    sheets.getContent("bad.wk", {}, note("bad"));
    sheets.getContent("bad.wk", {}, note("bad, too"));
    sheets.getContent(run, {nullptr, [&](const std::string&) { told.push_back("run"); }});
    frames(5);
    EXPECT_THAT(told, ElementsAre("missing", "bad", "bad, too", "run"));
}

TEST_F(AnimationTest, TheNextGameLoadsWhatTheLastOneWaitedFor) {
    bool told = false;
    sheets.getContent(run, {});
    // The first request is still open here. If it stayed on record, the next one would join it and
    // wait for a load that belonged to the old Resource.
    sheets.removeAll();
    resource = make<Resource>();
    config::Pools::resource = resource.get();
    sheets.getContent(run, {nullptr, [&](const std::string&) { told = true; }});
    frames(3);
    EXPECT_TRUE(told);
}

TEST_F(AnimationTest, AUnitPlaysItsClip) {
    auto unit = make<Unit>();
    std::vector<int> drawn;
    int ended = 0, scripted = 0;
    unit->onUpdate = {nullptr, [&] { drawn.push_back(unit->bitmap()->storeX() / 4); }};
    unit->movieComplete = {nullptr, [&] { ++ended; }};
    unit->activate("run", 4, true);
    frames(3);
    EXPECT_FALSE(unit->isReady()); // not playing: nothing was asked for
    unit->play();
    // The earlier call asked for nothing because the unit was not playing, so it is repeated after
    // play().
    unit->activate("run", 4, true);
    frames(2);
    EXPECT_TRUE(unit->isReady());
    unit->addFrameScript(3, {nullptr, [&] { ++scripted; }});
    // 24 ticks make 8 pictures. Picture 7 was there before the first tick, so drawing starts with
    // 8 and returns to 7 after 13.
    for (int i = 0; i < 3 * 8; ++i) unit->update();
    EXPECT_THAT(drawn, ElementsAre(8, 9, 10, 11, 12, 13, 7, 8)); // one frame every three ticks, for ever
    EXPECT_EQ(scripted, 1);
    EXPECT_EQ(ended, 0);
    EXPECT_EQ(unit->x(), 331);
    EXPECT_EQ(unit->y(), -305);
    // The depth is set, not added up: -305 - 40 = -345.
    unit->addDepth(-40), unit->addDepth(-40);
    EXPECT_EQ(unit->y(), -345);

    // An action that is played once: its last frame is drawn twice, then it has ended.
    root.write("resource/role/12/dead.wk", sheet("player", "dead.png", 12));
    unit->activate("dead", 2, true);
    EXPECT_FALSE(unit->bitmap());
    // Adding a script does not run it, even if its frame is showing. The script on frame 3 went
    // with the run clip: dead passes frame 3 too, yet the count ends at 2.
    unit->addFrameScript(1, {nullptr, [&] { ++scripted; }}); // the clip before stands on that frame
    EXPECT_EQ(scripted, 1);
    frames(4);
    drawn.clear();
    for (int i = 0; i < 30; ++i) unit->update();
    EXPECT_EQ(scripted, 2);
    EXPECT_THAT(drawn, ElementsAre(1, 2, 3, 3));
    EXPECT_EQ(ended, 1);
    // From the third frame on: it lies already.
    drawn.clear();
    unit->activate("dead", 2, true, 3);
    for (int i = 0; i < 30; ++i) unit->update();
    EXPECT_THAT(drawn, ElementsAre(3));
}

TEST_F(AnimationTest, ASheetFreedWhileItIsHandedOutComesAgain) {
    const auto show = [](Unit& unit) {
        unit.play();
        unit.activate("idel", 2, true);
    };
    std::vector<Ref<Unit>> crowd(30);
    for (auto& unit : crowd) show(*(unit = make<Unit>()));
    // Four frames serve a few of the 30, so stays is still waiting when the sheet is freed. The
    // sheet must be loaded again, and 40 frames leave time to serve both stays and comes.
    frames(4);
    const auto stays = crowd.back(), comes = make<Unit>();
    crowd.pop_back();
    for (auto& unit : crowd) unit->dispose();
    AutoRelease::getInstance().clear(true);
    frames(2);
    show(*comes);
    frames(40);
    EXPECT_TRUE(stays->isReady());
    EXPECT_TRUE(comes->isReady());
}

TEST_F(AnimationTest, MirroredFramesLieWhereTheTableSays) {
    Bytes file = sheet("npc1", "stand.png", 1);
    auto unit = make<Unit>();
    root.write("resource/role/12/stand.wk", file);
    unit->play(), unit->activate("stand", 1, true);
    frames(2);
    unit->update();
    EXPECT_EQ(unit->bounds(), unit->DisplayObject::bounds());
    // Direction 1 shows the mirrored clip. The frame is 4 wide, so pixels 0 and 3 are its ends and
    // 4 lies outside; a flip without the matching shift would miss them.
    const PixelData shown = Painter::snapshot(*unit, {}, 8, 8);
    EXPECT_EQ(shown.pixels[0], 0xffff0000);
    EXPECT_EQ(shown.pixels[3], 0xffff0000);
    EXPECT_EQ(shown.pixels[4], 0u);
}

TEST_F(AnimationTest, UnitsAskAgainForWhatWasFreedAndDropWhatIsStale) {
    auto unit = make<Unit>();
    unit->play();
    unit->activate("run", 6, true);
    frames(2);
    unit->update();
    const Ref<Bitmap> shown(unit->bitmap());
    AutoRelease::getInstance().clear(true);
    EXPECT_FALSE(sheets.getCache(run));
    for (int i = 0; i < 3; ++i) unit->update();
    EXPECT_NE(unit->bitmap(), nullptr); // goes on
    // Turning asks for the freed sheet again. Direction 8 begins at picture 14, and one step later
    // 15 shows.
    unit->activate("run", 8, true);
    frames(3);
    unit->update();
    EXPECT_EQ(unit->bitmap()->storeX(), 15 * 4);
    AutoRelease::getInstance().clear(true);
    EXPECT_FALSE(sheets.getCache(run)) << "it is not counted again";

    // Its skin changes while a sheet loads; the id is part of the other one's address.
    root.write("resource/role/1/run.wk", sheet("player", "run.png", 21));
    root.write("resource/role/1/idel.wk", sheet("player", "idel.png", 12));
    unit->activate("idel", 2, true);
    // The sheet under way belongs to role 12. When it arrives it must be passed over, and the unit
    // becomes ready with that of role 1.
    unit->changeId(1);
    EXPECT_EQ(unit->uName(), "role1");
    frames(8);
    for (int i = 0; i < 20; ++i) unit->update();
    EXPECT_TRUE(unit->isReady());
    EXPECT_EQ(unit->bitmap()->storeX(), 4);

    // The sheet must be loaded anew, so the unit is disposed of while it waits. A second dispose()
    // and a late update() must do no harm.
    sheets.removeAll();
    int calls = 0;
    auto gone = make<Unit>();
    gone->initlized = {nullptr, [&] { ++calls; }};
    gone->play(), gone->activate("run", 2, true);
    gone->dispose(), gone->dispose();
    frames(4);
    gone->update();
    EXPECT_EQ(calls, 0);
}

} // namespace
