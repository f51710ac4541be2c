/*
 * Checks the way between pixels and map cells, the reading of a map, and the camera that moves its
 * layers against the view. Reading a map publishes it in MapConfig::instance, which is shared, so
 * the test resets it at the end. The camera needs the stage size and a map before it can place
 * anything. Its glides and shakes advance only when the test steps the juggler.
 */
#include "config/Config.h"
#include "engine/AnisisyMapData.h"
#include "engine/Camera.h"
#include "engine/IsoUtils.h"
#include "platform/animation/Juggler.h"
#include "platform/data/Bytes.h"
#include "platform/data/Xml.h"
#include "platform/display/Container.h"

#include <gtest/gtest.h>

using namespace engine;
using platform::Point;

namespace {

TEST(IsoUtilsTest, CellsAndPixels) {
    // Seen from cell 10,20, a step in x goes 30 right and 15 down, a step in y 30 right and 15 up.
    // Both together give 60,0.
    const std::pair<Point, Point> centres[] = {
        {{11, 20}, {30, 15}}, {{10, 21}, {30, -15}}, {{11, 21}, {60, 0}}, {{10, 20}, {0, 0}}};
    for (const auto& [cell, pixel] : centres) {
        EXPECT_EQ(IsoUtils::isoToScreen(cell, {10, 20}), pixel);
        EXPECT_EQ(IsoUtils::screenToIso(pixel, {10, 20}), cell);
    }
    // Pixels go to the nearest cell centre. For 15,8 the x of the cell is (15/30 + 8/15) / 2 =
    // 0.52, which rounds to 1, while 15,7 gives 0.48 and stays at 0. Halves round away from zero,
    // as 0,15 shows, and -1,0 must not slip to cell -1.
    const std::pair<Point, Point> cells[] = {
        {{0, 20}, {1, -1}}, {{0, 15}, {1, -1}}, {{-1, 0}, {0, 0}}, {{15, 7}, {0, 0}}, {{15, 8}, {1, 0}}};
    for (const auto& [pixel, cell] : cells)
        EXPECT_EQ(IsoUtils::screenToIso(pixel, {0, 0}), cell) << pixel.x << ',' << pixel.y;
}

TEST(MapConfigTest, ReadsAMapAndAnswersForItsCells) {
    const auto read = [](std::string_view text) { AnisisyMapData::analysis(*platform::parseXml(text)); };
    read(
        R"(<Map Name="山谷" MapWidth="1500" MapHeight="900"><Floor Row="2" Col="3" OffsetX="0" OffsetY="0">0,1,2,x,0</Floor>)"
        R"(<Effects><effect id="7" x="30" y="40"/></Effects></Map>)");
    const auto map = MapConfig::instance;
    EXPECT_EQ(map->mapName, "山谷");
    EXPECT_EQ(map->mapWidth, 1500);
    EXPECT_EQ(map->effects.at(0).point, (Point{30, 40}));
    // Cells are stored row by row, with x as the row: 0,2 is the third number. The unreadable x
    // and the missing sixth number both count as 0. Outside the map the code is 1, and only 1
    // blocks.
    const struct {
        int x, y;
        uint32_t code;
    } cells[] = {{0, 0, 0}, {0, 1, 1}, {0, 2, 2},  {1, 0, 0}, {1, 2, 0},
                 {0, 3, 1}, {2, 0, 1}, {-1, 0, 1}, {0, -1, 1}};
    for (const auto& c : cells) {
        EXPECT_EQ(map->isBlock(c.x, c.y), c.code) << c.x << ',' << c.y;
        EXPECT_EQ(map->isPass(c.x, c.y), c.code != 1) << c.x << ',' << c.y;
    }
    EXPECT_TRUE(map->checkIsPass(30, 15));
    EXPECT_TRUE(map->isPassAToB(0, 0, 30, 15, 7));
    // The end lies in cell 0,1, which is blocked. In the next check the way is free, but a step of
    // 0 is refused.
    EXPECT_FALSE(map->isPassAToB(30, 15, 30, -15, 7));
    EXPECT_FALSE(map->isPassAToB(0, 0, 30, 15, 0));

    EXPECT_THROW(read("<Map/>"), platform::DataError);
    EXPECT_THROW(read("<Map><Floor Row='2000000000' Col='2000000000'/></Map>"), platform::DataError);
    // A map that cannot be read leaves the one before it in place.
    EXPECT_EQ(MapConfig::instance, map);
    MapConfig::instance = nullptr;
}

struct Layer : platform::Container, IMove {
    void move(int x, int y) override { moveTo(x, y); }
    Point place() const override { return {x(), y()}; }
};

struct CameraTest : testing::Test {
    platform::Ref<Camera> camera = platform::make<Camera>();
    platform::Ref<Layer> layer = platform::make<Layer>(), object = platform::make<Layer>();

    void SetUp() override {
        config::Config::STAGEWIDTH = 960;
        config::Config::STAGEHEIGHT = 540;
        auto map = platform::make<MapConfig>();
        map->mapWidth = 3000;
        map->mapHeight = 2000;
        camera->setMapConfig(map);
        camera->add(layer.get());
    }
    // Returns the corner of the view after the object has moved, and checks on the way that the
    // layer stands at its negative.
    Point view(double x, double y) {
        object->moveTo(x, y);
        camera->updatePosition();
        EXPECT_EQ(layer->place(), (Point{double(-camera->x()), double(-camera->y())}));
        return {double(camera->x()), double(camera->y())};
    }
};

TEST_F(CameraTest, KeepsTheObjectNearTheMiddleAndTheViewOnTheMap) {
    camera->lookAt(object.get());
    // Margins are 413 and 232 pixels.
    const std::pair<Point, Point> cases[] = {
        {{400, 200}, {0, 0}},        {{540, 300}, {0, 0}}, // still in the middle
        {{1000, 300}, {453, 0}},                           // pushes the view to the right
        {{900, 700}, {453, 392}},                          // down
        {{800, 600}, {387, 368}},                          // back to the left and up
        {{2900, 1900}, {2040, 1460}}                       // the far corner
    };
    // The order matters, since each view starts from the one before. At x = 1000 the right margin
    // begins at 960 - 413 = 547, so the corner moves to 453. Coming back to 800 it is 800 - 413 =
    // 387. At 2900 the result would be 2353, but the map ends the view at 3000 - 960 = 2040.
    for (const auto& [at, corner] : cases) EXPECT_EQ(view(at.x, at.y), corner) << at.x;
    // From the far corner of this map to a place near the edge of a smaller one.
    auto smaller = platform::make<MapConfig>();
    smaller->mapWidth = 2000;
    smaller->mapHeight = 1200;
    camera->setMapConfig(smaller);
    // 1500 - 413 = 1087 is beyond the new limit of 2000 - 960 = 1040, so the limit wins; likewise
    // 668 becomes 660.
    EXPECT_EQ(view(1500, 900), (Point{1040, 660}));
    auto late = platform::make<Layer>();
    // A layer added late is put in place at once, without waiting for the next update.
    camera->add(late.get());
    EXPECT_EQ(late->place(), layer->place());
}

TEST_F(CameraTest, GlidesToAPointAndTellsOnce) {
    int arrived = 0;
    camera->moveTo(2900, 1900, {nullptr, [&] { ++arrived; }});
    platform::juggler().advanceTime(0.3);
    // Centring on 2900,1900 is held back to 2040,1460 by the map's edge. Half of that after 0.3
    // seconds means an even glide of 0.6 seconds, and the third step must not tell of the arrival
    // again.
    EXPECT_EQ(layer->place(), (Point{-1020, -730}));
    platform::juggler().advanceTime(0.3);
    platform::juggler().advanceTime(0.3);
    EXPECT_EQ(layer->place(), (Point{-2040, -1460}));
    EXPECT_EQ(arrived, 1);
}

TEST_F(CameraTest, AShakeEndsWhereItBegan) {
    std::string places;
    camera->shack(2);
    camera->shack(1);
    for (int i = 0; i < 10; ++i) {
        platform::juggler().advanceTime(0.033);
        places += std::to_string(int(layer->y())) + ' ';
    }
    // A swing takes four steps: 0, 10, 10, 0. There are two of them, so the second call had no
    // effect while the first shake was running.
    EXPECT_EQ(places, "0 10 10 0 0 10 10 0 0 0 ");
}

} // namespace
