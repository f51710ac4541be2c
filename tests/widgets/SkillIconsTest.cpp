/*
 * Checks icons whose state runs with time: the sweep over a cooling skill, the cell that refuses
 * taps meanwhile, and the remaining time of a buff. The sweep knows its skill only by cdID, so the
 * fixture puts the skill into the pool, already cooling. The buff reads its time from
 * CommonData::systemDate, which the test sets by hand.
 */
#include "widgets/SkillIcons.h"

#include "WidgetsTest.h"
#include "config/CommonData.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "stores/CustomPools.h"
#include "stores/SkillCustomPools.h"
#include "widgets/BuffIcon.h"
#include "widgets/LinkManagers.h"

namespace widgets {

using config::SkillVo;

struct SkillIconsTest : WidgetsTest {
    Ref<SkillVo> skill = make<SkillVo>(); // the tables have no row for it

    SkillIconsTest() {
        skill->id = 1001;
        skill->isCooling = true;
        stores::CustomPools::skills().setSkill(skill);
    }
};

TEST_F(SkillIconsTest, TheSweepClearsClockwiseAndThenFreesTheSkill) {
    const auto sweep = make<CoolTimerRect>(20);
    const auto ground = make<Container>();
    ground->addChild(sweep);
    sweep->moveTo(30, 30);
    sweep->cdID = skill->id;
    sweep->play(3600, 900);
    // 900 of 3600 ms have passed, so 2700 / 3600 * 360 = 270 degrees are left.
    EXPECT_EQ(sweep->angle(), 270);
    const uint32_t clear = pixel(*ground, 1, 1);
    // The sweep is centred at 30, 30 and reaches 20 to each side, so it covers 10 to 50 and this
    // point lies in its upper right quarter.
    EXPECT_EQ(pixel(*ground, 40, 20), clear) << "the first quarter has passed";
    EXPECT_NE(pixel(*ground, 11, 11), clear) << "the corners are covered";
    EXPECT_EQ(pixel(*ground, 5, 30), clear) << "nothing shows outside the square";

    wait(2700);
    EXPECT_TRUE(sweep->playing() && skill->isCooling);
    wait(10);
    EXPECT_FALSE(sweep->playing() || skill->isCooling);
    sweep->play(0);
    EXPECT_EQ(sweep->angle(), 0);
}

TEST_F(SkillIconsTest, ACoolingSkillCannotBeUsed) {
    const auto cell = make<SkillRectCDIcon>();
    stage.addChild(cell);
    int used = 0;
    cell->callBackFun = {cell.get(), [&] { ++used; }};
    cell->setSkillVo(skill);
    cell->showCd(skill->id + 1, 1000);
    tap(10, 10);
    EXPECT_EQ(used, 1);

    cell->showCd(skill->id, 1000);
    wait(600);
    cell->showCd(skill->id, 1000); // does not start again
    tap(10, 10);
    EXPECT_EQ(used, 1);
    // 1100 ms after the first call the cell is free; a restart at 600 would have lasted until
    // 1600.
    wait(500);
    tap(10, 10);
    EXPECT_EQ(used, 2);
}

TEST_F(SkillIconsTest, ABuffCountsDownWithTheServersClock) {
    constexpr uint32_t end = 1'600'000'000;
    const auto buff = make<config::BuffVo>();
    buff->nId = 3;
    buff->nTime = end;
    const auto icon = make<BuffIcon>();
    icon->setBuffVo(buff);
    const auto& time = dynamic_cast<ui::UiLabel&>(*icon->children().back());

    // Hours run on past a day, 30 * 24 = 720, they are left out below 3600 seconds, and a time
    // already past reads as zero.
    const std::pair<int64_t, const char*> cases[] = {
        {30 * 86400, "720:00:00"}, {3600, "01:00:00"}, {3599, "59:59"}, {-5, "00:00"}};
    for (const auto& [secondsLeft, text] : cases) {
        config::CommonData::systemDate = (end - secondsLeft) * 1000;
        TimeUpdateLinkManager::updateTime();
        EXPECT_EQ(time.text(), text);
    }
    config::CommonData::systemDate = {};

    const auto row = make<config::BuffConfigVo>();
    row->isShowed = 2;
    config::Pools::staticData().buffCfg.set(3, row);
    icon->setBuffVo(buff);
    EXPECT_FALSE(time.visible());
}

} // namespace widgets
