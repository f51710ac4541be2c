/*
 * Drives the scene through the events a server message or a tap would raise, and checks what comes
 * back: requests sent, events passed on, and figures on the canvas. It covers login and return,
 * changes of map, taps, selection and drawing order, the moves of others and journeys over several
 * maps. A hero's record comes first through createHero(), then enter() loads a map and puts him on
 * it, and only then can others be met and moved. Requests are compared as the text from said(),
 * which empties itself on reading, while events keeps growing until a test clears it.
 */
#include "SceneTest.h"
#include "config/GameConfig.h"
#include "config/ItemRecords.h"
#include "engine/StageProxy.h"
#include "modules/game/StartRequests.h"
#include "modules/scene/CreateRole.h"
#include "modules/scene/HeroNetActions.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/roles/Monster.h"
#include "modules/scene/roles/Pet.h"
#include "modules/scene/roles/Transporter.h"
#include "net/messages/SceneMessages.h"
#include "stores/SetupData.h"
#include "support/ExpectedError.h"

#include <gmock/gmock.h>

namespace modules::scene {
namespace {

using config::Messages;
using net::CommonNet;
using testing::HasSubstr;
using testing::Not;

TEST_F(SceneTest, AFirstLoginAsksForEverythingAndAReturnForWhatChanged) {
    // The start requests hang on the application, so they have to be added before createHero()
    // raises the login event.
    game::addStartRequests(*config::Common::app);
    createHero();
    EXPECT_EQ(events, "role_self_init; ");
    const std::string first = said();
    // The order is part of the check. A bare number such as 1009 is a request of which only the id
    // is written down.
    EXPECT_EQ(first,
              "login 4; login 1; 1009; login 6; login 8; login 9; login 7; login 21; login 13; login 23; "
              "login 14; login 15; login 24; login 10; login 12; 1800; 1800; 1800; 1800; small 1009 9999; "
              "3013; small 35 0; login 18; small 54; 1553; 1553; 2113; small 77 0; login 3");
    EXPECT_THAT(first, Not(HasSubstr("small 33 12001"))); // he has no guild
    EXPECT_THAT(first, Not(HasSubstr("small 1032")));     // and is new
    enter(1001, {5, 5});

    // With this flag the same login event sends a short list and no role_self_init. The login also
    // uses the flag up, as the last check shows.
    CommonNet::isReconnection = true;
    events.clear();
    said();
    createHero();
    EXPECT_EQ(said(), "login 4; login 1; 1009; small 45 0; login 18; login 21; login 24; login 3");
    EXPECT_EQ(events, "");
    EXPECT_FALSE(CommonNet::isReconnection);

    CommonNet::dispose(); // as at a logout, which leaves the low flow on
    stores::SetupData::isLowFlow = true;
    createHero();
    // The full list is asked for again after dispose(), and this time it is preceded by small 45
    // with 1 for the low flow.
    EXPECT_THAT(said(), HasSubstr("small 45 1; login 6"));
    stores::SetupData::isLowFlow = false;

    CommonNet::dispose();
    // The existing record is sent again, because createHero() would make a fresh one of level 1
    // without a guild and lose both changes.
    record().unityId = 7;
    record().level = 2;
    raise(config::Messages::CREATEHERO, Ref<PlayerVo>(&record()));
    EXPECT_THAT(said(), HasSubstr("small 54; small 33 12001; 1602; small 1032"));
}

TEST_F(SceneTest, GoesFromMapToMapAndLeavesNothingBehind) {
    addMap(2001);
    createHero();
    said();
    // The event is raised by hand instead of through enter(), which would run the frames in which
    // the map loads. The player met next therefore arrives before the map and must be kept until
    // it is there.
    const auto place = make<net::EnterMapActionVo>();
    place->id = place->mapResId = 2001;
    raise(PlayerActionEvents::ENTER_MAP_INFO, place);
    meet(1'000'003, {8, 8}); // before the map is there
    frames(5);
    EXPECT_EQ(figure<Player>(1'000'003)->position(), pointOf({8, 8}));
    EXPECT_EQ(said(), "small 33 9999; login 11; login 2");
    EXPECT_THAT(events, HasSubstr("change_scene_complete 2001 0; "));
    // Holds on to the first hero, so that his disposed state can still be read after the change of
    // map.
    const Ref<Hero> before(&hero());
    meet(400'001, {7, 5}, [](PlayerVo& m) { m.type = 9001; }); // nobody knows that monster
    meet(1'000'002, {7, 7});
    meet(1'000'002, {9, 9}); // told twice
    // Three children are the hero and the two players. The monster without a row in the table is
    // not drawn, and the second news of 1'000'002 neither adds a figure nor moves him from 7,7.
    EXPECT_EQ(Pools::roleCanvas->numChildren(), 3);
    EXPECT_EQ(figure<Player>(1'000'002)->position(), pointOf({7, 7}));

    config::CommonData::isTaskComplete = true;
    enter(1001, {3, 3});
    EXPECT_TRUE(before->disposed());
    EXPECT_EQ(hero().position(), pointOf({3, 3}));
    // Only the new hero is left in the pool, as figures and records of the old map go with it.
    EXPECT_EQ(CustomPools::customRoles().length(), 1);
    EXPECT_THAT(events, HasSubstr("change_scene_complete 1001 2001; "));
    // The requests small 33 9999 and login 11 went out with the first map and are not repeated on
    // the second.
    EXPECT_EQ(said(), "login 2; small 1016 1300"); // he left a dungeon

    // A lock is set so that leave() has one to drop along with the hero, the records and the map.
    LockSearch::lock(1'000'002, 1);
    leave();
    EXPECT_FALSE(SceneController::currentHero());
    EXPECT_EQ(CustomPools::customRoles().length(), 0);
    EXPECT_EQ(LockSearch::lockID, 0);
    EXPECT_FALSE(engine::MapConfig::instance);
}

TEST_F(SceneTest, AMapThatIsLoadedWhileTheLineIsLostIsEnteredAnew) {
    createHero();
    const auto place = make<net::EnterMapActionVo>();
    place->id = place->mapResId = 1001;
    // Both flags are played through in one loop: each is turned over after the map was asked for
    // and before it is loaded. The load then ends without a single request, and a new login
    // followed by enter() has to send the three requests of a first map again.
    for (bool* const flag : {&CommonNet::isReconnection, &CommonNet::isGameCreated}) {
        raise(PlayerActionEvents::ENTER_MAP_INFO, place);
        *flag = !*flag; // a lost connection, a login elsewhere
        said();
        frames(5);
        EXPECT_EQ(said(), "");
        createHero();
        said();
        enter(1001, {5, 5});
        EXPECT_EQ(said(), "small 33 9999; login 11; login 2");
    }
}

TEST_F(SceneTest, AMapThatIsMissingEndsInAMessage) {
    // Announces the error, so that the message about the missing map is expected and does not
    // count against the test.
    const support::ExpectedError error("there is no map 1234");
    // Stands in for the device: it keeps the text of the alert instead of showing it and ending
    // the program.
    struct Device final : config::NativeApplication {
        std::string alert;
        void exit() override {}
        void alertExit(std::string_view text) override { alert = text; }
        bool isWifi() const override { return true; }
    } device;
    config::Common::nativeAppExtentions = &device;
    createHero();
    const auto place = make<net::EnterMapActionVo>();
    place->id = place->mapResId = 1234;
    // No frames are run after this, so the alert has to come while the event is being handled.
    raise(PlayerActionEvents::ENTER_MAP_INFO, place);
    EXPECT_NE(device.alert, "");
    // The device lives on the stack of this test, so the global pointer must be dropped before it
    // ends.
    config::Common::nativeAppExtentions = nullptr;
}

TEST_F(SceneTest, TapsOnTheGroundMoveTheHeroAndEndWhatHeDid) {
    createHero();
    // Turns a tile into the point on the stage where a finger would hit it. Without a map there is
    // nothing to convert with, so a zero point is sent, and the handler has to cope with a tap at
    // that time.
    const auto tap = [](Cell cell, bool jump) {
        const platform::Point at =
            engine::MapConfig::instance ? Pools::scene->toStage(pointOf(cell)) : platform::Point{};
        config::Common::app->localDispatch(Messages::STAGESELECTED, engine::StagePress{0, at}, jump);
    };
    tap({5, 5}, false); // no map yet
    enter(1001, {5, 5});
    said();
    LockSearch::lock(1'000'002, 1);
    AutoPlay::start();
    // A tap both moves him and drops the target and the automatic play. The way is three tiles
    // long, but one request carries at most two directions, hence "3 3".
    tap({8, 5}, false);
    EXPECT_EQ(said(), "walk 5,5 3 3");
    EXPECT_EQ(LockSearch::lockID, 0);
    EXPECT_FALSE(AutoPlay::isAuto);
    tap({8, 8}, true);
    EXPECT_EQ(said(), "jump 8,8");
}

TEST_F(SceneTest, SelectsOneFigureAndDrawsWhoIsNearerInFront) {
    createHero();
    enter(1001, {5, 5});
    meet(1'000'002, {5, 9}); // further up
    meet(1'000'003, {9, 5});
    auto& canvas = *RoleCanvas::current();
    // The order on the canvas is given a few frames to settle before it is read. A higher index is
    // drawn later and so lies in front.
    frames(12);
    const auto index = [&](int32_t id) { return canvas.getChildIndex(figure<Player>(id)); };
    EXPECT_LT(index(1'000'002), index(HERO));
    EXPECT_LT(index(HERO), index(1'000'003));
    // Riders are above everybody.
    CustomPools::customRoles().getObject<PlayerVo>(1'000'002)->setMountType(101);
    figure<Player>(1'000'002)->mount().riderComplete();
    frames(12);
    // Index 2 is the top of three figures, although by his tile alone he was the rearmost.
    EXPECT_EQ(index(1'000'002), 2);

    events.clear();
    // He is selected twice, then removed, then the selection is emptied, yet just two events come:
    // one for picking him and one for losing him. Repeating a selection that already stands is
    // silent.
    raise(PlayerActionEvents::PLAYER_SELECTED, Ref<engine::GameObject>(figure<Player>(1'000'002)));
    canvas.setSelectRole(figure<Player>(1'000'002));
    ClearRole::removeRole(1'000'002);
    canvas.setSelectRole(nullptr);
    EXPECT_EQ(events, "role_selected 1000002; role_selected 0; ");
    EXPECT_EQ(CustomPools::customRoles().selectedID, 0);
    // Passing false takes the figure out of view.
    figure<Player>(1'000'003)->hideable(false);
    raise(PlayerActionEvents::PLAYER_SELECTED, Ref<engine::GameObject>(figure<Player>(1'000'003)));
    EXPECT_EQ(CustomPools::customRoles().selectedID, 0); // who is not seen is not picked
}

TEST_F(SceneTest, OthersWalkAsTheServerTells) {
    const auto info = make<config::MonsterInfoVo>();
    info->speed = 4;
    Pools::staticData().monsterInfo.set(9001, info);
    createHero();
    enter(1001, {5, 5});
    meet(1'000'002, {8, 8});
    meet(400'001, {10, 8}, [](PlayerVo& m) { m.type = 9001; });
    // A direction of 0 means no step, so dir1 alone walks one tile and both walk two.
    const auto walk = [](int32_t id, Cell cell, int32_t action, uint32_t dir1 = 0, uint32_t dir2 = 0) {
        const auto told = make<net::PlayerWalkReceiveVo>();
        told->id = uint32_t(id);
        told->tileX = uint32_t(cell.x), told->tileY = uint32_t(cell.y);
        told->dir1 = dir1, told->dir2 = dir2;
        told->action = action;
        raise(PlayerActionEvents::PLAYER_WALK, told);
    };
    walk(1'000'002, {8, 8}, net::PlayerWalk::WALK, 3, 3);
    walk(400'001, {10, 8}, net::PlayerWalk::WALK, 3);
    // Taken before a frame has run, so that the distance after one frame can be compared with the
    // speed of 4 from the monster's row.
    const platform::Point from = figure<Monster>(400'001)->position();
    frames();
    EXPECT_NEAR(platform::distance(from, figure<Monster>(400'001)->position()), 4, 1.5);
    frames(30);
    // Direction 3 adds one to x. The player goes two steps from 8,8 to 10,8 and the monster one
    // step from 10,8 to 11,8.
    EXPECT_EQ(figure<Player>(1'000'002)->position(), pointOf({10, 8}));
    EXPECT_EQ(figure<Monster>(400'001)->position(), pointOf({11, 8}));
    // For a jump the tile is the goal and not the start, and the directions play no part.
    walk(1'000'002, {12, 12}, net::PlayerWalk::JUMP);
    frames(30);
    EXPECT_EQ(figure<Player>(1'000'002)->position(), pointOf({12, 12}));

    using Told = net::PlayerWalkActionReceiveVo;
    const auto act = [](int32_t action, int32_t id, uint32_t x = 0, uint32_t y = 0, int32_t param = 2) {
        const auto told = make<Told>();
        told->action = action, told->id = id, told->tileX = x, told->tileY = y, told->prarm = param;
        raise(PlayerActionEvents::MSG_PLAYER_WALK_ACTION, told);
    };
    // The dead are not moved any more, except for the hero.
    for (engine::Role* role :
         {static_cast<engine::Role*>(figure<Monster>(400'001)), static_cast<engine::Role*>(&hero())}) {
        role->doDead();
        // Both are told to go to 3,3 when dead: the monster stays on 11,8 while the hero is moved.
        act(Told::MSG_POS_SYNC_ACTION_KICKBACK, role->id(), 3, 3);
    }
    EXPECT_EQ(figure<Monster>(400'001)->position(), pointOf({11, 8}));
    EXPECT_EQ(hero().position(), pointOf({3, 3}));

    // Three drops of one package, with ids 800'001, 801'001 and 802'001.
    for (int32_t i = 0; i < 3; ++i) {
        const auto drop = make<config::PickItemVo>();
        drop->id = 800'001 + i * 1000;
        drop->packageID = 800'001;
        CustomPools::customRoles().add(drop);
        Pools::roleCanvas->addChild(make<engine::GameObject>(drop->id));
    }
    // The number after the package id is the index of the item. Index 1 is 800'001 + 1 * 1000, so
    // 801'001 goes and the others stay.
    act(Told::MSG_POS_SYNC_ACTION_DISAPPEAR, 800'001, 1, 0, Told::PICK_ITEM);
    EXPECT_EQ(CustomPools::customRoles().searchPicks(), (std::vector<int32_t>{800'001, 802'001}));
    // In place of an index this value clears the whole package.
    act(Told::MSG_POS_SYNC_ACTION_DISAPPEAR, 800'001, Told::WHOLE_PACKAGE);
    EXPECT_TRUE(CustomPools::customRoles().searchPicks().empty());
    act(Told::MSG_POS_SYNC_ACTION_LEAVEMAP, 1'000'002);
    EXPECT_FALSE(figure<Player>(1'000'002));
    // The base fixture clears only the map table, so this row has to be taken out here.
    Pools::staticData().monsterInfo.clear();
}

TEST_F(SceneTest, AJourneyLeadsThroughTheGates) {
    // Replaces the map 1001 of the fixture, which has no gates. Each pair is the map a gate leads
    // to and the tile it stands on.
    addMap(1001, {{1002, {9, 5}}, {1009, {1, 1}}}); // 1009 is not there
    addMap(1002, {{1001, {3, 3}}, {1003, {12, 3}}});
    addMap(1003, {{1002, {3, 9}}});
    addMap(1004);
    createHero();
    enter(1001, {5, 5});
    said();
    // From 5,5 the goal 6,7 already counts as reached, so he is not sent off.
    EXPECT_EQ(Seek::moveTo(1001, {6, 7}, 0), Seek::ARRIVED);
    EXPECT_EQ(Seek::moveTo(1004, {6, 6}, 0), Seek::NO_ROAD);
    // The way to 1003 leads through 1002. On each map his road ends at the gate to the next, 9,5
    // and then 12,3, and on the last map at the goal itself.
    EXPECT_EQ(Seek::moveTo(1003, {8, 9}, 0), Seek::ON_THE_WAY);
    EXPECT_EQ(hero().roads().back(), (Cell{9, 5}));
    enter(1002, {3, 3});
    EXPECT_EQ(hero().roads().back(), (Cell{12, 3}));
    enter(1003, {3, 9});
    EXPECT_EQ(hero().roads().back(), (Cell{8, 9}));
    for (int i = 0; i < 100; ++i) frames();
    EXPECT_FALSE(Seek::hasArrival({8, 9})); // it is over

    EXPECT_EQ(Seek::moveTo(1001, {8, 9}, 0), Seek::ON_THE_WAY);
    // Map 1004 has no gates, so the journey to 1001 cannot go on from there and is given up.
    enter(1004, {3, 9}); // somebody has taken him elsewhere
    EXPECT_TRUE(hero().roads().empty());

    enter(1002, {3, 3});
    Seek::moveTo(1001, {8, 9}, 0);
    // A journey belongs to the hero who began it: the next one arrives on its goal map and must
    // not start walking.
    leave();
    createHero(); // another one
    enter(1001, {3, 9});
    EXPECT_TRUE(hero().roads().empty());
    enter(1004, {3, 9});

    // Whom he goes to see comes into view after him.
    said();
    // He reaches the place before the NPC is known, so nothing can be selected yet. The wish to
    // talk is kept, and the arrival of 304 fulfils it.
    Seek::moveTo(1004, {4, 9}, config::PlayerOperateConfig::TALK, 304);
    frames(30);
    EXPECT_EQ(CustomPools::customRoles().selectedID, 0);
    meet(304, {4, 9}, [](PlayerVo& npc) { npc.type = 304; });
    EXPECT_EQ(CustomPools::customRoles().selectedID, 304);

    // He waits no longer when he is led away.
    Seek::moveTo(1004, {4, 9}, config::PlayerOperateConfig::TALK, 305);
    hero().setRoads({{5, 9}, {6, 9}, {7, 9}, {8, 9}}, 60);
    frames(30);
    // The second road brings him back to 5,9, next to where 305 then appears. Being near must not
    // be enough, so the selection stays at 304 from before.
    hero().setRoads({{7, 9}, {6, 9}, {5, 9}}, 60);
    frames(30);
    meet(305, {4, 9}, [](PlayerVo& npc) { npc.type = 305; });
    EXPECT_EQ(CustomPools::customRoles().selectedID, 304);
}

} // namespace
} // namespace modules::scene
