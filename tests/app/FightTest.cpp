// The hero fights in the local servers' world, as the player taps.

#include "GameTest.h"
#include "config/Pools.h"
#include "config/events/PlayerActionEvents.h"
#include "engine/AStar.h"
#include "engine/GameScene.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/RoleEvents.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/roles/Hero.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/SceneMessages.h"
#include "platform/core/Random.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "support/ExpectedError.h"
#include "world/Scene.h"

namespace {

using modules::scene::AutoPlay;
using modules::scene::SceneController;
using platform::make;
using stores::CustomPools;

constexpr int32_t beetle = 400'001, peach = 600'001;

// The constructor ends with the hero standing in the world, so a test only adds monsters and
// plays. The kill handler ignores its arguments and counts every kill it is told of, whoever
// struck.
struct FightTest : app::GameTest {
    platform::Ref<world::Player> player;
    int kills = 0;

    FightTest() {
        world.game->start = {1002, 46, 58}; // no peaceful place
        player = world.game->addRole("ann", "安");
        world.onKill([this](auto&, auto&) { ++kills; });
        // ASSERT_TRUE leaves by a return statement that a constructor does not allow, so
        // EXPECT_TRUE has to do.
        EXPECT_TRUE(chooseServer());
        EXPECT_TRUE(inTheWorld());
    }
    void add(int32_t id, int32_t tileX, int32_t tileY, int32_t strength = 1) {
        world.scene->add({.id = id,
                          .type = 9'011,
                          .place = {player->role->mapId, tileX, tileY},
                          .name = "毒螯虫",
                          .maxHp = 400, // several blows
                          .strength = strength,
                          .drops = {peach}});
        // The monster is added on the server's side; the wait lets the game hear of it, so that
        // figure() can find it afterwards.
        EXPECT_TRUE(play("wait 200ms"));
    }
    template <class T = engine::Animal>
    T* figure(int32_t id) {
        return config::Pools::roleCanvas->getObject<T>(id);
    }
    // Somebody's body, a little above the ground.
    testing::AssertionResult tap(int32_t id) {
        // The figure is dereferenced at once, so it must be on the canvas already. A position of
        // (100, 200) in the scene becomes (100, 192) and is then turned into stage coordinates,
        // cut to whole numbers for the script.
        const platform::Point at =
            config::Pools::scene->toStage(figure(id)->position() - platform::Point{0, 8});
        return play("tap " + std::to_string(int(at.x)) + "," + std::to_string(int(at.y)));
    }
};

TEST_F(FightTest, ATappedMonsterIsKilledAndWhatItDropsIsPickedUp) {
    add(beetle, player->role->tileX + 5, player->role->tileY);
    ASSERT_TRUE(tap(beetle));
    EXPECT_TRUE(AutoPlay::isAuto);
    EXPECT_EQ(config::Pools::roles->selectedID, beetle);
    ASSERT_TRUE(framesUntil([&] { return player->role->hp < player->role->maxHp; })); // it strikes back
    // He gets a second item beside his weapon, and the body goes.
    ASSERT_TRUE(framesUntil([&] { return player->items.size() == 2 && !config::Pools::roles->has(beetle); }));
    EXPECT_EQ(kills, 1);
    EXPECT_EQ(player->items[1]->type, peach);
}

TEST_F(FightTest, ByHimselfHeClearsAFieldUntilThePlayerTapsTheGround) {
    // Five monsters with the ids 400001 to 400005 stand two tiles apart, three rows below him, the
    // first in his own column.
    for (int i = 0; i < 5; ++i) add(beetle + i, player->role->tileX + 2 * i, player->role->tileY + 3);
    AutoPlay::start();
    ASSERT_TRUE(play("wait 2min"));
    EXPECT_GE(kills, 5);
    ASSERT_TRUE(play("tap 600,500"));
    EXPECT_FALSE(AutoPlay::isAuto);
}

TEST_F(FightTest, WhoDiesLiesThereAndFightsOnAfterwards) {
    add(beetle, player->role->tileX + 2, player->role->tileY);
    AutoPlay::start();
    ASSERT_TRUE(play("wait 1s"));
    // The strike comes from the server's world, so he dies at a known moment while auto play is
    // on.
    world.scene->strike(beetle, *player, 100'000);
    ASSERT_TRUE(play("wait 1s"));
    const auto& hero = *SceneController::currentHero();
    EXPECT_EQ(hero.state(), "dead");
    EXPECT_FALSE(AutoPlay::isAuto);
    // Tapping a monster starts auto play in the first test; a dead hero must not respond to it.
    ASSERT_TRUE(tap(beetle));
    EXPECT_FALSE(AutoPlay::isAuto);

    ASSERT_TRUE(play("tap reviveButton\nwait 1s")); // in place, as a newcomer
    EXPECT_TRUE(AutoPlay::isAuto);
    EXPECT_GT(CustomPools::customRoles().hero()->hp, 0u); // else he would lie dead again on the next map
    ASSERT_TRUE(play("wait 15s"));
    EXPECT_EQ(kills, 1);
}

// Whatever the server tells of whomever, in whatever order: the hero goes on afterwards.
TEST_F(FightTest, NoOrderOfEventsStopsTheHero) {
    const support::MissingFilesAccepted noArt; // the made-up roles have no skin
    using platform::randomBelow;
    using Events = config::PlayerActionEvents;
    // A fixed seed gives the same sequence of random numbers each time, so a failure can be
    // repeated.
    platform::seedRandom(1);
    stores::CustomRoles& roles = CustomPools::customRoles();
    const int32_t hero = roles.heroid;
    // One draw in three is the hero; the rest pick from the ids known at that moment, the hero
    // perhaps among them. The ids are read anew because the events change who is there.
    const auto anybody = [&] {
        const auto& ids = *roles.getIds();
        return randomBelow(3) ? ids[size_t(randomBelow(int(ids.size())))] : hero;
    };
    // The draw runs from -100 to 299 and is raised to at least 0, so about a quarter of the
    // results are zero: 60 gives 0, 250 gives 150.
    const auto health = [] { return std::max(randomBelow(400) - 100, 0); };
    const std::function<void()> events[] = {
        [&] { // somebody comes: monsters, players, an opponent, a cart, a pet
            constexpr int32_t kinds[] = {400'101, 1'000'101, 900'101, 1'000'000'101, 2'000'000'101};
            const auto role = make<config::PlayerVo>();
            // Nine ids for each kind, 400101 to 400109 for the first, so over many events a role
            // may enter again while it is still there.
            role->id = kinds[randomBelow(5)] + randomBelow(9);
            role->type = 9'011;
            role->hp = uint32_t(health());
            role->tileX = roles.hero()->tileX + randomBelow(9) - 4;
            role->tileY = roles.hero()->tileY + randomBelow(9) - 4;
            role->ownerid = uint32_t(anybody());
            net::raise(Events::PLAYER_ENTERMAP, role);
        },
        [&] {
            const auto blow = make<net::PlayerCombatReceiveVo>();
            // Attacker and target are drawn apart, so somebody may strike himself.
            blow->id = anybody(), blow->beAttackId = anybody();
            blow->attackType = randomBelow(12), blow->targetHp = health();
            net::raise(Events::PLAYER_ATTACK, blow);
        },
        [&] {
            const auto skill = make<net::UseSkillReceiveVo>();
            skill->id = anybody(), skill->skillId = 1001 + randomBelow(8);
            for (int i = 0; i < 3; ++i) {
                skill->attacks.push_back(make<net::UseSkillAttackVo>());
                skill->attacks[i]->id = anybody(), skill->attacks[i]->targetHp = health();
            }
            net::raise(Events::PLAYER_ATTACK_SKILL, skill);
        },
        [&] {
            const auto walk = make<net::PlayerWalkReceiveVo>();
            walk->id = uint32_t(anybody()), walk->action = randomBelow(2) * net::PlayerWalk::JUMP;
            walk->tileX = uint32_t(roles.hero()->tileX), walk->tileY = uint32_t(roles.hero()->tileY + 2);
            walk->dir1 = 6, walk->dir2 = 2;
            net::raise(Events::PLAYER_WALK, walk);
        },
        [&] { // somebody goes or is put elsewhere
            const auto told = make<net::PlayerWalkActionReceiveVo>();
            // The comma operator settles the id first, so the action can depend on it: the hero
            // gets 4, others 1 to 4.
            told->id = anybody(), told->action = told->id == hero ? 4 : 1 + randomBelow(4);
            told->tileX = uint32_t(roles.hero()->tileX), told->tileY = uint32_t(roles.hero()->tileY);
            net::raise(Events::MSG_PLAYER_WALK_ACTION, told);
        },
        [&] { modules::scene::MountAction::rider(anybody(), randomBelow(2) * 101); },
        [&] {
            // Somebody in the list may have no figure on the canvas, so null is tested for; the
            // Ref keeps the figure alive while the event is raised.
            if (const platform::Ref<engine::GameObject> tapped(figure<engine::GameObject>(anybody())); tapped)
                net::raise(Events::PLAYER_SELECTED, tapped);
        },
        [&] {
            SceneController::currentHero()->doJump(SceneController::currentHero()->position() +
                                                   platform::Point{90, 30});
        },
        [&] { randomBelow(2) ? AutoPlay::start() : AutoPlay::stop(); },
        [&] { SceneController::currentHero()->reborn(); },
    };
    for (int i = 0; i < 1000; ++i) {
        events[randomBelow(std::size(events))]();
        // Between 0 and 3 frames pass, so several events may fall into one frame.
        frames(randomBelow(4));
    }
    AutoPlay::stop();
    modules::scene::LockSearch::clearLock();
    frames(60);
    // From here on this name hides the fixture's figure().
    auto& figure = *SceneController::currentHero();
    figure.reborn();
    // After a revival auto play was on again in the test above, so it is stopped a second time;
    // otherwise it could move him during the check below.
    AutoPlay::stop();
    // The made-up steps may have led him into a wall, out of which a server would put him back.
    if (!engine::MapConfig::instance->isPass(figure.cell().x, figure.cell().y)) {
        const auto back = make<net::PlayerWalkActionReceiveVo>();
        back->id = hero, back->action = net::PlayerWalkActionReceiveVo::MSG_POS_SYNC_ACTION_KICKBACK;
        back->tileX = uint32_t(world.game->start.tileX), back->tileY = uint32_t(world.game->start.tileY);
        net::raise(Events::MSG_PLAYER_WALK_ACTION, back);
        frames(10);
    }
    // Taken after the kick back, so that the last check measures only his own step.
    const engine::Cell before = figure.cell();
    // A jump may have ended in a gap between trees, which only another jump leaves.
    const engine::MapConfig& map = *engine::MapConfig::instance;
    // A blocked cell gives false without moving him. Otherwise he runs if a path exists and jumps
    // if there is none.
    const auto goesTo = [&](engine::Cell cell) {
        const bool hasWay = !engine::AStar().find(map, before.x, before.y, cell.x, cell.y).empty();
        return map.isPass(cell.x, cell.y) && (hasWay ? figure.doRun(cell) : figure.doJump(map.pointOf(cell)));
    };
    EXPECT_TRUE(goesTo({before.x - 2, before.y}) || goesTo({before.x + 2, before.y}));
    frames(60);
    EXPECT_NE(figure.cell(), before);
}

} // namespace
