/*
 * Checks map jumps, map names and countdown panels by what they send, hint and show. Each test
 * edits the rows it needs, calls the logic directly and compares the recorded requests and hints
 * as whole lists, so an extra one fails too.
 */
#include "../ItemTest.h"
#include "config/TimeHelpers.h"
#include "modules/guide/GuideData.h"
#include "modules/map/CurrentMapLogic.h"
#include "modules/map/EctypeInfo.h"
#include "modules/map/MapNetLogic.h"
#include "support/ExpectedError.h"

namespace modules::map {
namespace {

using testing::ElementsAre;

TEST_F(ItemTest, TeleportsWithinTheMapsLevels) {
    auto& map = rowIn(tables().mapConfig, 1002);
    map.levMin = 5;
    map.levMax = 20;
    // Levels 4 and 21 lie just outside 5 to 20 and bring one hint each; 5 and, further down, 20
    // pass, since both bounds are inclusive. Map 1999 adds neither request nor hint.
    for (const int32_t level : {4, 5, 21}) {
        hero().level = level;
        MapNetLogic::flyTo(1002, 7, 0);
    }
    hero().level = 20;
    MapNetLogic::flyTo(1002, 7, 8);
    MapNetLogic::flyTo(1999);
    EXPECT_THAT(sent(), ElementsAre("script 1079 1002", "small 2 1002 7 8"));
    EXPECT_THAT(hints(), ElementsAre("低于5级不能进入该地图", "高于20级不能进入该地图"));
}

TEST_F(ItemTest, MapNamesStandUpright) {
    rowIn(tables().mapConfig, 1001).name = "五指山1";
    EXPECT_EQ(CurrentMapLogic::getMapName(1001), "五\n指\n山\n1");
    EXPECT_EQ(CurrentMapLogic::getMapName(1999), "地\n图");
}

TEST_F(ItemTest, EachPanelCountsByItselfAndTellsTheTutorialOnce) {
    const support::MissingFilesAccepted noArt;
    guide::GuideData::mainGuideStep = 38;
    const auto dungeon = platform::make<EctypeInfo>(1999), escort = platform::make<EctypeInfo>();
    dungeon->updateTime(4);
    escort->updateTime(60);
    escort->dispose();
    // The pauses make 5 seconds against a count of 4, so a tick falls after zero and must not send
    // the script again.
    for (const int64_t pause : {2000, 2000, 1000}) { // the count skips 1
        wait(pause);
        config::TimerTaskUtil::getInstance().timeUpdate();
    }
    EXPECT_EQ(static_cast<widgets::ExitButton&>(*dungeon->getChildByName("exitButton")).timeLabel().text(),
              "00:00:00");
    EXPECT_THAT(sent(), ElementsAre("script 1980"));
}

} // namespace
} // namespace modules::map
