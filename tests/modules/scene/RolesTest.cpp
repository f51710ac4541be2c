/*
 * Checks how figures on the map look and behave once their records are known: name colours,
 * visibility under the settings, the hero's pet and cart, marks over NPCs, buff icons, drops and
 * chat bubbles. The fixture builds on SceneTest and has a hero standing on map 1001 before a test
 * begins. A test then brings in others with meet(), changes records or settings, lets time pass
 * with frames(), and compares the figures or the text from said() with fixed values. Static
 * tables, pools and settings are shared, so a change there outlives the test unless it is undone.
 */
#include "SceneTest.h"
#include "config/GameConfig.h"
#include "config/ItemRecords.h"
#include "config/events/ATTEventList.h"
#include "modules/scene/Hideable.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "modules/scene/roles/GroundItems.h"
#include "modules/scene/roles/Monster.h"
#include "modules/scene/roles/NameColor.h"
#include "modules/scene/roles/Npc.h"
#include "modules/scene/roles/Pet.h"
#include "modules/scene/roles/Transporter.h"
#include "stores/PetCustomRoles.h"
#include "stores/UnityCustonRoles.h"

#include <gmock/gmock.h>

namespace modules::scene {
namespace {

using config::PKModel;
using stores::SetupData;

// The base constructor has already started the application and written map 1001, so the monster
// rows only need to be there before the first meet().
struct RolesTest : SceneTest {
    RolesTest() {
        addMonster(9001, 0);
        addMonster(9008, 1);
        addMonster(9118, 0);
        createHero();
        enter(1001, {5, 5});
        // Throws away the requests of the login and the map entry, so that the first said() of a
        // test holds only what that test caused.
        said();
    }
    ~RolesTest() override {
        // He leaves while the tables are still filled. The base destructor calls leave() again, so
        // a second call has to be harmless.
        leave();
        Pools::staticData().monsterInfo.clear();
        Pools::staticData().transporterRoad.clear();
        Transporter::endOfActive();
    }
    // The title is what a monster shows when its own record has an empty name. The kind goes into
    // monsterType, which decides below whether a hidden monster stays in view.
    void addMonster(int32_t type, int32_t kind) {
        const auto info = make<config::MonsterInfoVo>();
        info->title = "怪";
        info->monsterType = kind;
        Pools::staticData().monsterInfo.set(type, info);
    }
};

TEST_F(RolesTest, NamesTellHowDangerousSomebodyIs) {
    // The values sit at the borders of the steps: 4 and 5 differ, 11 and 16 are alike, 17 starts
    // the full red, and a negative count gets that same red.
    const std::pair<int32_t, std::string_view> killers[] = {{0, "FFFFFF"},  {4, "FF99FF"},  {5, "FF65FF"},
                                                            {11, "FF3265"}, {16, "FF3265"}, {17, "FF0000"},
                                                            {-1, "FF0000"}};
    for (const auto& [pk, colour] : killers) {
        record().pk = pk;
        EXPECT_EQ(NameColor::getPlayerColor(HERO), colour) << pk;
    }
    record().level = 40;
    // The colour follows the monster's level minus the hero's, which is 40 here: -20 is grey, -10
    // orange, -9 to 9 yellow, 10 to 19 dark orange and 20 red.
    const std::pair<int32_t, std::string_view> monsters[] = {{20, "bcbcbb"}, {30, "ffcc33"}, {31, "ffe940"},
                                                             {49, "ffe940"}, {50, "ff7400"}, {59, "ff7400"},
                                                             {60, "fb2306"}};
    for (const auto& [level, colour] : monsters)
        EXPECT_EQ(NameColor::getMonsterColor(level), colour) << level;

    const auto colourOf = [&](int32_t id) { return figure<Monster>(id)->nameLabel()->commonFormat().colour; };
    // Names holding markup must come out as plain text, so "<b>" is expected letter by letter on
    // the label.
    meet(400'001, {9, 9}, [](PlayerVo& m) { m.type = 9001, m.level = 40, m.name = "<b>"; });
    meet(400'002, {9, 9}, [](PlayerVo& m) { m.type = 9001, m.level = 40, m.name = ""; });
    meet(HERO + 1, {9, 9}, [](PlayerVo& p) { p.name = "<i>安"; });
    EXPECT_EQ(figure<Player>(HERO + 1)->nameLabel()->text(), "<i>安");
    EXPECT_EQ(figure<Monster>(400'001)->nameLabel()->text(), "<b>");
    EXPECT_EQ(figure<Monster>(400'002)->nameLabel()->text(), "怪");
    EXPECT_EQ(colourOf(400'001), 0xffe940u);
    // Against level 30 the monster of level 40 is 10 above the hero, which moves it from ffe940 to
    // ff7400. The record is written directly, so the event has to be raised by hand for the labels
    // to follow. The monster that shows its title stays white.
    record().level = 30;
    raise(config::ATTEventList::ROLE_ATT_LEVEL, HERO);
    EXPECT_EQ(colourOf(400'001), 0xff7400u);
    EXPECT_EQ(colourOf(400'002), 0xffffffu);

    PlayerVo statue;
    statue.id = 398, statue.sex = 1, statue.name = "安";
    EXPECT_EQ(AnimalLogic::getPortraitName(statue),
              "<font color='#FF00F0'>【武皇至尊】·</font><font color='#DE0052'>安</font>");
}

// Who is seen under which settings, and in which PK mode of the hero.
TEST_F(RolesTest, TheSettingsHideOthers) {
    // Guild 8 counts as joined to the hero's guild 7. This matters in CAMP mode below, where
    // members of both are hidden.
    CustomPools::unityCustomRoles().myUnityJoinList = {8};
    record().unityId = 7;
    const auto member = [](int32_t unity, int32_t mode) {
        return [=](PlayerVo& p) { p.unityId = unity, p.pkModel = mode; };
    };
    meet(1'000'002, {6, 6}, member(7, PKModel::PEACE));
    meet(1'000'003, {6, 7}, member(8, PKModel::FREEDOM));
    meet(1'000'004, {6, 8}, member(0, PKModel::UNITY));
    meet(400'001, {7, 7}, [](PlayerVo& m) { m.type = 9001; });
    meet(400'002, {7, 7}, [](PlayerVo& m) { m.type = 9008; });                // a boss
    meet(400'003, {7, 7}, [](PlayerVo& m) { m.type = 9118, m.unityId = 7; }); // a tower of his guild
    // Gives the last digit of each visible figure in a fixed order: the hero, three players, three
    // monsters. With everybody in view that is "1234123", where the first 123 4 are people and the
    // last 123 monsters.
    const auto seen = [&] {
        std::string ids;
        for (const int32_t id : {HERO, 1'000'002, 1'000'003, 1'000'004, 400'001, 400'002, 400'003})
            if (figure<engine::Animal>(id)->body().visible()) ids += std::to_string(id % 10);
        return ids;
    };
    EXPECT_EQ(seen(), "1234123");
    // The assignment stores the setting and passes the same value on, so the flag and the figures
    // change together. The plain monster and the guild tower go, while the boss stays: "1234" and
    // then "2".
    Hideable::hideMonster(SetupData::isHideMonster = true);
    EXPECT_EQ(seen(), "12342");
    Hideable::hideMonster(SetupData::isHideMonster = false);
    // What is hidden depends on the hero's mode, and the guild tower goes in each of the four.
    // PEACE also hides players 2 and 4 but keeps 3, who is in FREEDOM mode. FREEDOM hides no
    // player, UNITY hides 2 of his own guild, and CAMP hides 2 and 3, since guild 8 is joined.
    const std::pair<int32_t, std::string_view> friendly[] = {{PKModel::PEACE, "1312"},
                                                             {PKModel::FREEDOM, "123412"},
                                                             {PKModel::UNITY, "13412"},
                                                             {PKModel::CAMP, "1412"}};
    for (const auto& [mode, left] : friendly) {
        record().pkModel = mode;
        Hideable::hidePet(SetupData::isHidePet = true);
        EXPECT_EQ(seen(), left) << mode;
        Hideable::hidePet(SetupData::isHidePet = false);
        EXPECT_EQ(seen(), "1234123");
    }
    events.clear();
    Hideable::hidePlayer(SetupData::isHideRole = true);
    EXPECT_EQ(seen(), "1123");
    // Hiding a player takes his body and mount from view and stops touches, but his name stays to
    // show where he stands.
    EXPECT_EQ(figure<Player>(1'000'002)->mount().state, MountConfig::HIDE);
    EXPECT_FALSE(figure<Player>(1'000'002)->touchable());
    EXPECT_TRUE(figure<Player>(1'000'002)->nameLabel()->visible());
    // Somebody who arrives while the setting is on must be hidden as well, without another call of
    // hidePlayer().
    meet(1'000'005, {6, 6});
    EXPECT_FALSE(figure<Player>(1'000'005)->body().visible());
    CustomPools::unityCustomRoles().myUnityJoinList.clear();
}

TEST_F(RolesTest, TheHerosPetKeepsNearAndSaysWhere) {
    constexpr int32_t pet = 2'000'000'001;
    // A reference into the shared pool, which is why it is set back to null at the end of the
    // test.
    auto& out = CustomPools::petCustomRoles().curPet;
    out = platform::make<config::PetVo>();
    out->id = pet;
    meet(pet, {5, 6}, [](PlayerVo& p) { p.ownerid = HERO, p.face = 260'001; });
    EXPECT_EQ(figure<Pet>(pet)->body().id(), 260'001);
    hero().doRun(Cell{14, 5});
    frames(200);
    // The pet's record, not just its picture, has to follow: after the run it is at most two tiles
    // from the hero's goal.
    const auto* const record = CustomPools::customRoles().getObject<PlayerVo>(pet);
    EXPECT_LE(engine::Vector2::getDistanceTile(record->tileX, record->tileY, 14, 5), 2u);
    EXPECT_EQ(figure<Pet>(pet)->state(), "idel");
    EXPECT_THAT(said(), testing::HasSubstr(" of 2000000001"));
    // The pet's jump is sent before the hero's own. The text tells them apart by " of " and the
    // id, which is left out for the hero.
    hero().doJump(pointOf({14, 11}));
    EXPECT_THAT(said(), testing::HasSubstr("jump 14,11 of 2000000001; jump 14,11"));
    frames(100);
    EXPECT_EQ(figure<Pet>(pet)->state(), "idel");
    out = nullptr;
}

TEST_F(RolesTest, ACartGoesItsRouteAndTheHeroFindsIt) {
    // Two points of the route on map 1001, at 8,8 and 10,8. Their ids 1001 and 1002 are keys of
    // the route table and not maps; the map is in scene.
    for (const auto& [id, x] : {std::pair{1001, 8}, {1002, 10}}) {
        const auto point = make<config::TransporterRoadVo>();
        point->scene = 1001;
        point->tileX = x, point->tileY = 8;
        Pools::staticData().transporterRoad.set(id, point);
    }
    constexpr int32_t id = 1'000'000'001;
    meet(id, {7, 8}, [](PlayerVo& p) { p.type = 2, p.ownerid = HERO, p.name = "甲", p.unityJob = 2; });
    EXPECT_EQ(said(), "small 37 0 0 0 0 0 0 0 0; walk 5,5 6 6"); // he follows it
    EXPECT_EQ(LockSearch::lockID, id);
    auto& cart = *figure<Transporter>(id);
    EXPECT_EQ(cart.nameLabel()->text(), "甲帮派的镖车");
    // The request names the cart, the point 1001, the map, the goal 8,8 and the tile 7,8 where the
    // cart stands. The jump towards the goal follows at once.
    cart.refreshData({0, 0, 0, 0, 0, 0, 0, 0});
    EXPECT_EQ(said(), "small 39 1000000001 1001 1 1001 8 8 7 8; jump 8,8 of 1000000001");
    frames(100);
    // Reaching point 1001 is told with 40, and the next 39 gives goal 10,8 from 8,8. That stretch
    // takes two jumps, by way of 9,8, while the hero walks after the cart. At the last point a 39
    // filled with zeros ends the route.
    EXPECT_EQ(said(), "small 40 1000000001 1001; small 39 1000000001 1002 1 1001 10 8 8 8; "
                      "jump 9,8 of 1000000001; walk 7,7 9; jump 10,8 of 1000000001; "
                      "small 40 1000000001 1002; small 39 0 0 0 0 0 0 0 0");
    // The hit points are set to zero in the record first, and doDead() then gives the cart its
    // wrecked name in grey.
    CustomPools::customRoles().getObject<PlayerVo>(id)->hp = 0;
    cart.doDead();
    EXPECT_EQ(cart.nameLabel()->text(), "甲帮派的破烂镖车");
    EXPECT_EQ(cart.nameLabel()->commonFormat().colour, 0xccccccu);

    // The tile where the cart was last seen has to survive a change of map, so that he can go back
    // for it, but not the end of the hero's session.
    addMap(1002, {{1001, {3, 3}}});
    enter(1002, {5, 5});
    EXPECT_EQ(*Transporter::lastTile, (Cell{10, 8}));
    leave();
    EXPECT_FALSE(Transporter::lastTile) << "the next hero has no cart";
}

TEST_F(RolesTest, SmallThings) {
    // Marks over NPCs only rise.
    meet(201, {6, 6});
    auto& npc = *figure<NPC>(201);
    const int parts = npc.numChildren();
    // Each pair is the mark asked for and the mark then shown. After 3 a 1 changes nothing, 0
    // takes the mark away, and from there 1 and 2 rise again. The count of children shows that a
    // new mark replaces the old one instead of joining it.
    for (const auto& [mark, shown] : {std::pair{3u, 3u}, {1u, 3u}, {0u, 0u}, {1u, 1u}, {2u, 2u}}) {
        npc.showTask(mark);
        EXPECT_EQ(npc.task(), shown);
        EXPECT_EQ(npc.numChildren(), parts + (shown != 0));
    }
    // Icons of buffs stand in a row.
    std::vector<int> row;
    // Three icons lie 19 apart around -8, so the row is centred as a whole and an icon's place
    // depends on how many there are.
    for (const int32_t buff : {11, 12, 13}) hero().buffHandlers("add", buff);
    for (const auto& unit : hero().gameUnits())
        if (unit->type() == "buffIcon") row.push_back(int(unit->x()));
    EXPECT_EQ(row, (std::vector{-27, -8, 11}));
    // What falls flies to its place before it can be picked up.
    const auto drop = make<config::PickItemVo>();
    drop->id = 800'001;
    drop->type = 500;
    drop->setSkin(int32_t(config::PickItemVo::MONEY));
    drop->posX = 300, drop->posY = 200;
    // The record goes into the pool before the figure is made, because the figure is given only
    // the id and a starting point.
    CustomPools::customRoles().add(drop);
    Pools::roleCanvas->addChild(make<MapPickItem>(drop->id, platform::Point{250, 200}));
    // The lock holds while the item is on its way from 250,200 to 300,200, and ten frames are
    // enough for it to land.
    EXPECT_TRUE(drop->lock);
    frames(10);
    EXPECT_FALSE(drop->lock);
    EXPECT_EQ(figure<MapPickItem>(drop->id)->position(), (platform::Point{300, 200}));
    // Words disappear by themselves.
    const auto bubble = make<ChatBubble>();
    // An empty text must not open a bubble at all. A long one has to stay under 230 wide, and once
    // its time is up the bubble drops its children too.
    bubble->showText("");
    EXPECT_FALSE(bubble->showing());
    bubble->showText("大王叫我来巡山！大王叫我来巡山！大王叫我来巡山！");
    EXPECT_TRUE(bubble->showing());
    EXPECT_LT(bubble->width(), 230);
    frames(100);
    EXPECT_FALSE(bubble->showing());
    EXPECT_EQ(bubble->numChildren(), 0);
}

} // namespace
} // namespace modules::scene
