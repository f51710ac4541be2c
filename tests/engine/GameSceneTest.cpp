/*
 * Drives map scenes, an effect layer and the canvas with small files written under root and rows
 * put into the static tables. A scene reports through three callbacks that append to log, and the
 * first of them calls preLoader to carry the load on. Time passes only through frames, so waits
 * are counted in frames and the order of events is fixed. The stage size set in SetUp decides
 * which tiles and effects are in view.
 */
#include "engine/GameScene.h"

#include "ResourceFixture.h"
#include "config/BaseVo.h"
#include "config/StaticRecords.h"
#include "engine/Canvas.h"
#include "engine/EffectScene.h"
#include "engine/MapConfig.h"
#include "platform/animation/Juggler.h"
#include "support/ExpectedError.h"

using namespace engine;
using namespace platform;
using config::Config;

namespace {

struct GameSceneTest : ResourceFixture {
    Ref<GameScene> scene = make<GameScene>();
    std::string log;

    void SetUp() override {
        Config::STAGEWIDTH = 960;
        Config::STAGEHEIGHT = 640;
        addMap(1, 1001, true);
        addMap(2, 1002, false);
        scene->initilized = {nullptr, [&] {
                                 log += "initilized ";
                                 scene->preLoader();
                             }};
        // The lock must still be held while this callback runs; the tests see it released
        // afterwards.
        scene->completed = {nullptr, [&] { log += scene->lock() ? "completed " : "too early "; }};
        scene->failed = {nullptr, [&] { log += "failed "; }};
    }
    // The table is static and outlives the fixture, so rows left here would be seen by later
    // tests.
    void TearDown() override {
        scene->clear();
        config::Pools::staticData().mapConfig.clear();
    }
    void addMap(int id, int folder, bool tiles) {
        for (int key : {id, folder}) { // a folder is itself a row of the table
            auto row = make<config::MapConfigVo>();
            row->scene = folder;
            row->useTile = tiles;
            row->offset = 100 + id;
            config::Pools::staticData().mapConfig.set(key, row);
        }
    }
    // With tiles of 300 pixels, 1500 by 900 makes five columns and three rows.
    void writeMap(int folder) {
        root.write("resource/scene/" + std::to_string(folder) + "/config.xml",
                   bytes(R"(<Map MapWidth="1500" MapHeight="900"><Floor Row="1" Col="1">0</Floor></Map>)"));
    }
    void writePicture(const std::string& name) { root.write("resource/scene/" + name, png(2, 2)); }
    // A frame is 33 ms, so 30 of them are about a second. The clock moves first, so that timers
    // due in this frame run before the juggler steps.
    void frames(int count) {
        while (count--) {
            platform::clock().advance(33);
            platform::clock().runTimers();
            juggler().nextFrame();
        }
    }
    // Names of the tiles that are shown.
    std::string tiles() const {
        std::string names;
        for (const auto& child : scene->children()) names += child->name() + ' ';
        return names;
    }
};

// The view is 960 wide and covers columns 0 to 3; column 4 is read ahead. Column 1 has no files,
// which neither stops the load nor counts as a failure.
TEST_F(GameSceneTest, ReadsTilesAheadAndLetsThemGoLater) {
    writeMap(1001);
    for (int column = 0; column < 5; ++column)
        for (int row = 0; row < 3; ++row)
            if (column != 1)
                writePicture("1001/tiles/" + std::to_string(column) + '-' + std::to_string(row) + ".img");
    scene->initlize(7, 1);
    frames(40);
    EXPECT_EQ(log, "initilized completed ");
    EXPECT_FALSE(scene->lock());
    EXPECT_EQ(scene->getOffset(), 101u);
    EXPECT_EQ(tiles(), "0-0 0-1 0-2 2-0 2-1 2-2 3-0 3-1 3-2 4-0 4-1 4-2 ");

    scene->move(-1200, 0); // columns 3 to 5
    // Written after the move, so it can only be found by a read that happens in the frames that
    // follow.
    writePicture("1001/tiles/5-0.img");
    frames(15 * 30);
    // 901 / 300 gives column 3, and the one ahead of it is 2. Its tiles still come first in the
    // child order below, which shows that they were kept for 15 seconds and not read again. Column
    // 0 is gone after about 25.
    scene->move(-901, 0); // column 2 comes back in time
    frames(10 * 30);
    EXPECT_EQ(tiles(), "2-0 2-1 2-2 3-0 3-1 3-2 4-0 4-1 4-2 5-0 ");
    // Column 0 has to be read once more, so its tiles join at the end of the children. Column 5 is
    // out of view now but has not been gone long enough to be dropped.
    scene->move(0, 0);
    frames(30);
    EXPECT_EQ(tiles(), "2-0 2-1 2-2 3-0 3-1 3-2 4-0 4-1 4-2 5-0 0-0 0-1 0-2 ");
    scene->clear();
    EXPECT_EQ(scene->numChildren(), 0);
    EXPECT_FALSE(MapConfig::instance);
}

TEST_F(GameSceneTest, AWholePictureAndWhatCanGoWrong) {
    const support::ExpectedError unknownMap("there is no map 3"), emptyFolder("map 2, scene 1002");
    scene->initlize(7, 3); // no such map
    // An unknown map fails inside the call itself, before any frame has run.
    EXPECT_EQ(log, "failed ");
    log.clear();
    scene->initlize(7, 2); // its folder is empty
    frames(5);
    EXPECT_EQ(log, "failed ");
    log.clear();
    writeMap(1002);
    // A map with a config but no picture is still complete.
    scene->initlize(7, 2); // bare ground
    frames(5);
    EXPECT_EQ(log, "initilized completed ");
    log.clear();
    scene->clear();
    root.write("resource/scene/1002/map.img", png(302, 2));
    // Folder 1001 has no config in this test, so reading it to the end would add "failed" to the
    // log. The second call must silence the first, yet the folder that was left is still
    // remembered as the previous one.
    scene->initlize(7, 1); // left again before it was read
    scene->initlize(7, 2);
    frames(5);
    EXPECT_EQ(log, "initilized completed ");
    ASSERT_EQ(scene->numChildren(), 2); // cut into tiles
    EXPECT_EQ(scene->getChildAt(1)->bounds(), (platform::Rect{300, 0, 2, 2}));
    EXPECT_EQ(scene->prvMapResId(), 1001);
}

TEST_F(GameSceneTest, ACutSceneShowsAnotherFolder) {
    writeMap(1001);
    writeMap(1002);
    writePicture("1002/map.img");
    writePicture("1001/tiles/0-0.img");
    scene->initlize(7, 1);
    frames(10);
    scene->distoryMap();
    scene->changeMapRes(1002, {nullptr, [&] { log += "there "; }});
    frames(10);
    // The single picture is one child with an empty name, so only the separator is left.
    EXPECT_EQ(tiles(), " ");
    scene->distoryMap();
    scene->changeMapRes(1001, {nullptr, [&] { log += "back "; }});
    frames(10);
    scene->move(0, 0);
    frames(10);
    EXPECT_EQ(tiles(), "0-0 ");
    // A change of folder tells its own callback alone; initilized and completed are not called
    // again.
    EXPECT_EQ(log, "initilized completed there back ");
}

TEST_F(GameSceneTest, EffectsPlayOnlyInView) {
    auto row = make<config::EffectVo>();
    row->rate = 1;
    config::Pools::staticData().effect.set(3, row);
    root.write("resource/effect/3/run.wk", sheet("effect", "run.png", 4));
    auto layer = make<EffectScene>();
    layer->addEffect(3, {1000, 100});
    const auto effect = layer->effects().at(0);
    // Playing takes both a picture that has been read and a place in the juggler.
    const auto plays = [&] { return effect->bitmap() && juggler().contains(effect.get()); };
    layer->move(0, 0);
    frames(10);
    EXPECT_FALSE(plays());
    layer->move(-300, 0);
    frames(10);
    EXPECT_TRUE(plays());
    EXPECT_EQ(effect->boundsIn(*layer), (Rect{990, 80, 4, 6})); // around its place
    // The view now begins at 1001, one pixel past the effect. It stops within the call, with no
    // frame needed.
    layer->move(-1001, 0);
    EXPECT_FALSE(plays());
    layer->clear();
    EXPECT_EQ(layer->numChildren(), 0);
}

// The smallest display object that carries a record, whose id a test can change after it was
// added.
struct Thing : Container, IObject {
    Ref<config::BaseVo> vo = make<config::BaseVo>();
    explicit Thing(int id) { vo->id = id; }
    config::BaseVo* data() const override { return vo.get(); }
};

// The canvas files an object under the id it had when added. A child that is no IObject is
// accepted without an entry.
TEST(CanvasTest, KnowsItsObjectsByTheIdTheyCameWith) {
    auto canvas = make<Canvas>();
    auto old = make<Thing>(5), fresh = make<Thing>(5);
    canvas->addChild(old);
    canvas->addChild(make<Container>());
    EXPECT_EQ(canvas->getObject<Thing>(5), old.get());
    canvas->addChild(fresh);
    // Both objects came with id 5, and the later one took over the entry. Removing the older must
    // leave that entry alone.
    canvas->removeChild(old.get()); // its id belongs to another one now
    EXPECT_EQ(canvas->getObject<Thing>(5), fresh.get());
    // Looking the entry up by the current id 6 would miss it, and objects would not be empty after
    // clearAll.
    fresh->vo->id = 6; // the record went its own way
    canvas->clearAll();
    EXPECT_TRUE(fresh->disposed());
    EXPECT_TRUE(canvas->objects().empty());
    EXPECT_EQ(canvas->numChildren(), 0);
}

} // namespace
