/*
 * Checks what the state of a role changes on the screen and in what the hero may do: guild lines,
 * mounts, drops on the ground, rising numbers, fireworks and refused features. The tests change
 * records and shared pools, then call the actions or raise the events that a server message would
 * cause. Refusals are read through hints(), which empties the list as it reads, so leftovers have
 * to be taken before the next check. Allies, buffs, tasks and settings outlive a single step and
 * influence the ones after it.
 */
#include "SceneTest.h"
#include "config/ItemRecords.h"
#include "modules/FeatureTest.h"
#include "modules/map/MapNetLogic.h"
#include "modules/scene/RoleEvents.h"
#include "modules/scene/ShieldOperateManager.h"
#include "modules/scene/commands/RoleStateCommands.h"
#include "modules/scene/fight/Hart.h"
#include "modules/scene/fireworks/FireworksManager.h"
#include "modules/scene/roles/GroundItems.h"
#include "net/messages/SceneMessages.h"
#include "stores/BuffRoles.h"
#include "stores/TaskCommonData.h"
#include "stores/UnityCustonRoles.h"
#include "widgets/LinkManagers.h"

#include <gmock/gmock.h>

namespace modules::scene {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr int32_t STRANGER = 1'000'002;

struct RoleStateTest : SceneTest {
    RoleStateTest() {
        addMap(1985);
        createHero();
        enter(1001, {5, 5});
    }
};

TEST_F(RoleStateTest, TheGuildsLineTellsWhoseItIs) {
    CustomPools::unityCustomRoles().myUnityJoinList = {8};
    record().unityId = 7;
    PlayerVo other;
    // The same record is used again for every line, with a job of 90 unless another is given.
    const auto line = [&](int32_t unity, const char* name, int32_t job = 90) {
        other.unityId = unity;
        other.unityName = name;
        other.unityJob = job;
        return getUntiyName(other);
    };
    // The colour tells how the guild stands to the hero's guild 7: green for his own, light blue
    // for the ally 8, red for others. The text after the dot comes from the job.
    EXPECT_EQ(line(7, "青龙"), "<font color='#39E639'>青龙·帮副</font>");
    // The name goes into HTML text, so its angle brackets must be escaped or they would be read as
    // a tag.
    EXPECT_EQ(line(8, "<b>", 1), "<font color='#33CCCC'>&lt;b&gt;·帮派</font>");
    EXPECT_EQ(line(9, "白虎", 100), "<font color='#ef3c7b'>白虎·帮主</font>");
    // Without a guild the line is empty, whatever name the record carries, and so it is without a
    // name.
    EXPECT_EQ(line(0, "#*#"), "");
    EXPECT_EQ(line(9, ""), "");

    meet(STRANGER, {6, 6}, [](PlayerVo& p) { p.unityId = 8, p.unityName = "玄武", p.unityJob = 10; });
    const auto& label = *figure<Player>(STRANGER)->unityLabel();
    EXPECT_EQ(label.text(), "玄武·帮众");
    EXPECT_EQ(label.commonFormat().colour, 0x33cccc);
    // On this map even the ally of guild 8 gets the colour of an opponent.
    enter(1985, {5, 5}); // where guilds fight
    meet(STRANGER, {6, 6}, [](PlayerVo& p) { p.unityId = 8, p.unityName = "玄武", p.unityJob = 10; });
    EXPECT_EQ(figure<Player>(STRANGER)->unityLabel()->commonFormat().colour, 0xef3c7b);
    CustomPools::unityCustomRoles().myUnityJoinList.clear();
    UnityAction::tell(UnityAction::CHANGE, HERO);
    EXPECT_EQ(figure<Player>(STRANGER)->unityLabel()->text(), "玄武·帮众");
}

TEST_F(RoleStateTest, MountsComeAndGo) {
    const auto rider = meet(STRANGER, {6, 6}, [](PlayerVo& p) { p.setMountType(101); });
    const auto& player = *figure<Player>(STRANGER);
    const auto height = [&] { return player.body().y(); };
    const double riding = height();
    EXPECT_EQ(player.mount().state, MountConfig::RIDERING);
    MountAction::hide(STRANGER, true);
    EXPECT_EQ(player.mount().state, MountConfig::HIDE);
    // y grows downwards: on foot the body lies 40 lower than in the saddle.
    EXPECT_EQ(height(), riding + 40);
    MountAction::rider(STRANGER, 102); // only remembered
    EXPECT_EQ(rider->mountType(), 102);
    EXPECT_EQ(player.mount().state, MountConfig::HIDE);
    MountAction::hide(STRANGER, false);
    EXPECT_EQ(player.mount().state, MountConfig::RIDERING);
    // The mount that was set while it was hidden appears now.
    EXPECT_EQ(player.mount().id(), 102);
    // Showing a mount that is shown already must not raise the body a second time.
    MountAction::hide(STRANGER, false); // he rides already
    EXPECT_EQ(height(), riding);
    MountAction::rider(STRANGER, 0);
    EXPECT_EQ(player.mount().state, MountConfig::IDEL);
    EXPECT_EQ(height(), riding + 40);

    const auto buff = make<config::BuffVo>();
    buff->idUser = HERO;
    // This buff keeps the hero on foot: although his record has a mount, showing it leaves him in
    // the idle state.
    buff->nId = 12'099;
    CustomPools::buffRoles().add(buff);
    record().setMountType(101);
    MountAction::hide(HERO, false);
    EXPECT_EQ(hero().mount().state, MountConfig::IDEL) << "he has to walk";
}

TEST_F(RoleStateTest, DropsLieInARing) {
    using Points = std::vector<platform::Point>;
    // Compares the places in order and allows less than one pixel of rounding. Lists of different
    // length are not equal.
    const auto near = [](const Points& points, const Points& expected) {
        return std::ranges::equal(points, expected,
                                  [](auto a, auto b) { return platform::distance(a, b) < 1; });
    };
    EXPECT_TRUE(near(dropPlaces({100, 100}, 1), {{100, 100}}));
    // The first drop lies in the middle and the rest on a ring 50 pixels away, here one above and
    // one below.
    EXPECT_TRUE(near(dropPlaces({100, 100}, 3), {{100, 100}, {100, 50}, {100, 150}}));
    EXPECT_TRUE(dropPlaces({0, 0}, 0).empty());

    const auto package = make<net::MapItemReceiveVo>();
    package->tileX = package->tileY = 9;
    for (const auto& [type, colour] : {std::pair{600'001, 1u}, {0, 1u}, {250, config::PickItemVo::MONEY}}) {
        const auto item = make<config::PickItemVo>();
        // The size is read before the item is added, so the ids are 800001, 801001 and 802001.
        item->id = 800'001 + 1000 * int32_t(package->items.size());
        item->type = type;
        item->color = colour;
        package->items.push_back(item);
    }
    raise(PlayerActionEvents::MAP_ITEM, package);
    raise(PlayerActionEvents::MAP_ITEM, package); // told twice
    // The item of type 0 and colour 1 is left out, and telling the package twice adds nothing
    // twice.
    EXPECT_EQ(CustomPools::customRoles().searchPicks(), (std::vector{800'001, 802'001}));
    frames(30);
    // The money lies 50 below the middle, the third of three places. So the item that was left out
    // still takes up one.
    EXPECT_TRUE(near({figure<MapPickItem>(802'001)->position()}, {pointOf({9, 9}) + platform::Point{0, 50}}));
}

TEST_F(RoleStateTest, GainsRiseOverTheHead) {
    const auto change = [](uint32_t type, uint32_t value) {
        net::raise(PlayerActionEvents::PLAYER_ATT_HANDLER, type, HERO, value);
    };
    const auto numbers = [&] {
        return std::ranges::count_if(hero().children(), [](auto& c) { return dynamic_cast<Hart*>(c.get()); });
    };
    // The starting point for the values below: 40 is a loss and shows no number, while 80 later is
    // a gain.
    record().hp = 50;
    change(112, 40);
    change(114, 900);
    EXPECT_EQ(numbers(), 0);
    change(112, 80);
    change(113, 120);
    EXPECT_EQ(numbers(), 2);
}

TEST_F(RoleStateTest, FireworksBurnOverTheCityAlone) {
    auto& fireworks = FireworksManager::getInstance();
    // Stands for one tick of the clock, so that the test need not wait for real seconds.
    const auto second = [] { widgets::TimeUpdateLinkManager::updateTime(); };
    fireworks.init(config::Layers::get(config::Layers::MASK));
    // The hero is still on map 1001, where the show must not burn.
    fireworks.play(FireworksType::ADVANCE, 10);
    second();
    EXPECT_TRUE(fireworks.bursts().empty());

    addMap(1003);
    enter(1003, {5, 5});
    fireworks.play(FireworksType::NORMAL, 3);
    second();
    // How many bursts a tick starts is left to chance, so a range is checked.
    const size_t first = fireworks.bursts().size();
    EXPECT_GE(first, 6u);
    EXPECT_LE(first, 9u);
    fireworks.play(4, 10); // there is no such show
    second(), second();
    EXPECT_EQ(fireworks.bursts().size(), 16u); // as many as may burn, and one
    // The setting is shared and has no effect on bursts that burn already until testShowEffect()
    // is called. It is switched back for the tests that follow.
    stores::SetupData::isHideSceneAnimation = true;
    fireworks.testShowEffect();
    EXPECT_FALSE(fireworks.bursts()[0]->visible());
    stores::SetupData::isHideSceneAnimation = false;
    fireworks.testShowEffect();
    EXPECT_TRUE(fireworks.bursts()[0]->visible());
    // This ends the running show too: another second brings no new bursts.
    fireworks.removeAll();
    second();
    EXPECT_TRUE(fireworks.bursts().empty());
}

TEST_F(RoleStateTest, WhatTheHerosStateForbids) {
    // Gives the hints of a refusal. An allowed feature and a silent refusal both give an empty
    // list, so where that matters allows() is asked directly.
    const auto refused = [](std::string_view feature) {
        return ShieldOperateManager::allows(feature) ? std::vector<std::string>() : hints();
    };
    EXPECT_TRUE(ShieldOperateManager::allows(ShieldType::MOVE));
    EXPECT_THAT(refused(ShieldType::CHALLENGE), IsEmpty());
    EXPECT_TRUE(ShieldOperateManager::allows("no such feature"));

    hero().setCombatState();
    map::MapNetLogic::flyTo(1985);
    EXPECT_THAT(hints(), ElementsAre("战斗中不能飞图"));

    auto& tasks = stores::TaskCommonData::getInstance();
    // With this task the hero escorts a cart. It has to be removed again below, or its refusal
    // could hide that of the dungeon.
    tasks.addTaskId(60'001);
    for (const auto feature : {ShieldType::CHALLENGE, ShieldType::UNITYLAND, ShieldType::CITY_WAR,
                               ShieldType::MARRY, ShieldType::THREEFB, ShieldType::WARFARE_ENTER,
                               ShieldType::ENTYPE, ShieldType::UNITY_LEAGUE, ShieldType::KAPLA})
        EXPECT_THAT(refused(feature), ElementsAre("正在运镖中，不能使用该功能")) << feature;
    map::MapNetLogic::flyTo(1985);
    EXPECT_THAT(hints(), ElementsAre("运镖中不能飞图"));
    tasks.removeTaskId(60'001);

    // Both are dungeons; which refusal is read depends on the feature.
    addMap(2999);
    enter(2999, {5, 5});
    // Throws away the hints that the change of map may have caused.
    hints();
    EXPECT_THAT(refused(ShieldType::CHALLENGE), ElementsAre("竞技挑战中，不能使用该功能"));
    EXPECT_THAT(refused(ShieldType::CAR), ElementsAre("副本中，不能使用该功能"));
    map::MapNetLogic::flyTo(1985);
    EXPECT_THAT(hints(), ElementsAre("副本中不能飞图"));
    // With false this refusal gives no hint. The one for missing mana below is told even so.
    EXPECT_FALSE(ShieldOperateManager::allows(ShieldType::HP, false));
    EXPECT_THAT(hints(), IsEmpty());

    record().maxMp = 95;
    // The jump is allowed with 9 of 95 and refused with 8, which fits a tenth of the maximum,
    // rounded down.
    record().mp = 9;
    EXPECT_TRUE(ShieldOperateManager::allows(ShieldType::JUMP, false));
    record().mp = 8;
    EXPECT_FALSE(ShieldOperateManager::allows(ShieldType::JUMP, false));
    EXPECT_THAT(hints(), ElementsAre("法力值不够"));
    // Death forbids moving, but an attack is not refused by this check.
    hero().doDead();
    EXPECT_FALSE(ShieldOperateManager::allows(ShieldType::MOVE));
    EXPECT_TRUE(ShieldOperateManager::allows(ShieldType::ATTACK));
}

} // namespace
} // namespace modules::scene
