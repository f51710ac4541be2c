// The hero fights in the local servers' world, as the player taps.

#include "GameTest.h"
#include "config/Pools.h"
#include "engine/GameScene.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/roles/Hero.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "world/Scene.h"

namespace {

using modules::scene::AutoPlay;
using modules::scene::SceneController;
using stores::CustomPools;

constexpr int32_t beetle = 400'001, peach = 600'001;

struct FightTest : app::GameTest {
    platform::Ref<world::Player> player;
    int kills = 0;

    FightTest() {
        world.game->start = {1002, 46, 58}; // no peaceful place
        player = world.game->addRole("ann", "安");
        world.scene->done = [this](auto&, auto&) { ++kills; };
        EXPECT_TRUE(chooseServer());
        EXPECT_TRUE(inTheWorld());
    }
    void add(int32_t id, int32_t tileX, int32_t tileY, int32_t strength = 1) {
        world.scene->add({.id = id,
                          .type = 9'011,
                          .place = {player->role->mapId, tileX, tileY},
                          .name = "毒螯虫",
                          .strength = strength,
                          .drops = {peach}});
        EXPECT_TRUE(play("wait 200ms"));
    }
    template <class T = engine::Animal>
    T* figure(int32_t id) {
        return config::Pools::roleCanvas->getObject<T>(id);
    }
    // Somebody's body, a little above the ground.
    testing::AssertionResult tap(int32_t id) {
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
    ASSERT_TRUE(play("wait 20s")); // four blows
    EXPECT_EQ(kills, 1);
    ASSERT_EQ(player->items.size(), 1u);
    EXPECT_EQ(player->items[0]->type, peach);
    EXPECT_FALSE(config::Pools::roles->has(beetle)); // the body is gone, too
    EXPECT_LT(player->role->hp, player->role->maxHp);
}

TEST_F(FightTest, ByHimselfHeClearsAFieldUntilThePlayerTapsTheGround) {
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
    world.scene->strike(beetle, *player, 100'000);
    ASSERT_TRUE(play("wait 1s"));
    const auto& hero = *SceneController::currentHero();
    EXPECT_EQ(hero.state(), "dead");
    EXPECT_FALSE(AutoPlay::isAuto);
    ASSERT_TRUE(tap(beetle));
    EXPECT_FALSE(AutoPlay::isAuto);

    ASSERT_TRUE(play("wait 20s")); // he does not ask, and gets up all the same
    EXPECT_TRUE(AutoPlay::isAuto);
    EXPECT_GT(CustomPools::customRoles().hero()->hp, 0u); // else he would lie dead again on the next map
    ASSERT_TRUE(play("wait 20s"));
    EXPECT_EQ(kills, 1);
}

} // namespace
