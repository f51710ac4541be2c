/*
 * Puts a role on a small map with generated sheets and lets it walk, fight, die, slide and carry
 * effects under a hand-driven clock. SetUp fills the global tables and the map before it builds
 * the role, and TearDown empties them again. Figure logs the role's hooks as words, and tick()
 * runs timers, background work and animation in that order, so a test can compare log, position or
 * state after a known number of 33 ms frames.
 */
#include "engine/Role.h"

#include "ResourceFixture.h"
#include "config/BaseVo.h"
#include "config/StaticRecords.h"
#include "engine/Canvas.h"
#include "engine/MapConfig.h"
#include "engine/Tail.h"
#include "platform/animation/Juggler.h"
#include "platform/display/Stage.h"
#include "support/ExpectedError.h"

using namespace engine;
using namespace platform;
using config::Pools;

namespace {

// Writes down what happens to it.
struct Figure : Role {
    std::string log;
    int strikes = 0;
    std::vector<Cell> more; // the road that follows the first one
    using Role::maxAttack;
    using Role::Role;

    // Logs action and direction as one word, such as "run3 ", even if the state stays the same,
    // then lets the role act on it.
    void setState(std::string_view action, uint32_t dir, StateVars vars = {}) override {
        (log += action) += std::to_string(dir) + ' ';
        Role::setState(action, dir, vars);
    }
    // Counts strikes apart from the callbacks of the tests, since an attack may come without one.
    void attackScrpit() override {
        ++strikes;
        Role::attackScrpit();
    }
    void syncServer(const std::string&) override { log += "sync "; }
    void endTile(const std::string&) override { log += "tile "; }
    // Starts the next road from within the end of the last. The exchange empties more first, so
    // the second road ends in an empty one and the role comes to rest instead of walking the same
    // cells again.
    void endRoad(const std::string&) override {
        log += "road ";
        setRoads(std::exchange(more, {}), 7);
    }
    Ref<BuffManager> setBuffManager() override {
        // Makes a bare unit for each buff, which can be counted among the role's units without an
        // icon file.
        struct Icons : BuffManager {
            using BuffManager::BuffManager;
            Ref<GameUnit> createBuff(int) override { return make<GameUnit>(); }
        };
        return make<Icons>(this);
    }
};

struct RoleTest : ResourceFixture {
    config::Roles roles;
    // Shared between the table and the roles made from it: tests read the walked cell and
    // direction here and change hp or skin before they add another role.
    Ref<config::RoleVo> record = make<config::RoleVo>();
    Ref<Stage> stage = make<Stage>();
    Ref<Canvas> layer = make<Canvas>();
    Ref<Figure> role;

    void SetUp() override {
        Pools::roles = &roles;
        auto& tables = Pools::staticData();
        for (int id : {GameObject::SELECTED_EFFECT, 7, 8}) {
            auto effect = make<config::EffectVo>();
            effect->rate = 1;
            // Effect 7 plays once and ends by itself. The others, with 0, run until they are taken
            // off.
            effect->loop = id == 7 ? 1 : 0;
            tables.effect.set(id, effect);
            write("effect/" + std::to_string(id) + "/run.wk", sheet("effect", "run.png", 3));
        }
        // There is no sheet for "attack2" on purpose: the attack test needs a clip that fails to
        // load.
        for (auto [action, count] : {std::pair("idel", 12), {"run", 21}, {"attack1", 21}, {"dead", 12}})
            write("role/230001/" + std::string(action) + ".wk",
                  sheet("player", std::string(action) + ".png", count));

        auto map = make<MapConfig>();
        map->row = map->col = 30;
        map->mapOffset = {0, 0};
        map->mapDataArray.resize(900);
        // The index is x * 30 + y, so entry 90 is cell {3, 0}, where the first walk ends and the
        // role turns half transparent.
        map->mapDataArray[3 * 30 + 0] = MapConfig::PATH_TRANSLUCENCE;
        MapConfig::instance = map;

        record->id = 5;
        record->hp = 1;
        record->setSkin(230001);
        roles.add(record);
        stage->addChild(layer);
        // Comes last, as the new role goes with the record of id 5 and stands on the map, both set
        // up above.
        role = add();
    }
    // The layer lets go of its roles while the tables still exist. The global pointer must be
    // reset as well, since it points to a member of this fixture.
    void TearDown() override {
        layer->clearAll();
        Pools::roles = nullptr;
        Pools::staticData().effect.clear();
        MapConfig::instance = nullptr;
    }
    void write(const std::string& name, const Bytes& data) { root.write("resource/" + name, data); }
    // Ten frames give the sheets time to arrive. Clearing the log afterwards lets a test start
    // from a role at rest with nothing written down.
    Ref<Figure> add() {
        auto figure = make<Figure>(5);
        layer->addChild(figure);
        figure->initilize();
        tick(10);
        figure->log.clear();
        return figure;
    }
    void tick(int count = 1) {
        while (count--) {
            platform::clock().advance(33);
            platform::clock().runTimers();
            deliverBackgroundWork();
            juggler().nextFrame();
        }
    }
};

TEST_F(RoleTest, WalksFromCellToCell) {
    role->setRoads({{1, 0}, {2, 0}, {3, 0}}, 7);
    role->setRoads({{0, 9}}, 7); // not while it walks
    tick(20);
    // Three cells give three syncs. At cells 1 and 2 the next step begins before "tile" is told;
    // the last cell tells "road" instead, and then the role rests.
    EXPECT_EQ(role->log, "sync run3 sync run3 tile sync run3 tile road idel3 ");
    // One cell along x is 30 to the right and 15 down, so cell {3, 0} lies at 3 * 30 = 90 and 3 *
    // 15 = 45.
    EXPECT_EQ(role->position(), (Point{90, 45}));
    EXPECT_EQ(std::tuple(record->tileX, record->tileY, record->dir), std::tuple(3, 0, 3));
    EXPECT_EQ(role->alpha(), 0.5); // a translucent cell

    role->log.clear();
    role->more = {{2, 0}};
    role->setRoads({{4, 0}}, 7);
    tick(8);
    EXPECT_EQ(role->log, "sync run3 road sync run7 "); // no rest between the two
    // Sets the role back to the first cell and drops the rest of its road: twenty more frames log
    // nothing.
    role->kickBack(0, 0);
    role->log.clear();
    tick(20);
    EXPECT_EQ(role->log, "");
    EXPECT_EQ(role->position(), Point{});
}

TEST_F(RoleTest, WalksOnWhereAnotherGroundHasItsCells) {
    role->setRoads({{1, 0}, {2, 0}}, 7);
    tick(3);
    // Swaps the map in the middle of a step. The old one is kept because shift() needs the
    // distance between the two origins; the role then ends on the new map's point for {2, 0},
    // while its cell numbers stay as they were.
    const auto before = std::exchange(MapConfig::instance, make<MapConfig>());
    MapConfig::instance->mapOffset = {-20, -10};
    role->shift(MapConfig::instance->pointOf({}) - before->pointOf({}));
    tick(20);
    EXPECT_EQ(role->position(), MapConfig::instance->pointOf({2, 0}));
    EXPECT_EQ(record->tileX, 2);
    EXPECT_EQ(record->tileY, 0);
}

TEST_F(RoleTest, AttacksStrikeOnceEvenWithoutTheirClip) {
    const support::ExpectedError error("attack2.wk");
    role->maxAttack = 2;
    int hits = 0;
    const Callback<> hit{nullptr, [&] { ++hits; }};
    role->doAttack(hit, 6);
    // The blow falls some way into the clip: after 5 frames there is none yet, after 45 there is
    // exactly one and the role is idle again.
    tick(5);
    EXPECT_EQ(hits, 0);
    EXPECT_EQ(role->state(), "attack");
    tick(40);
    EXPECT_EQ(hits, 1);
    EXPECT_EQ(role->log, "attack6 idel6 ");
    // With maxAttack at 2 the clips take turns. The first round gets "attack2", whose failed load
    // brings the hit within 5 frames; the second plays "attack1" and gets the time for a whole
    // clip.
    for (int i = 0; i < 2; ++i) {
        role->log.clear();
        role->doAttack(hit, 4); // "attack2" has no sheet, then "attack1" again
        tick(i ? 40 : 5);
        EXPECT_EQ(hits, 2 + i);
        EXPECT_EQ(role->log, "attack4 idel4 ");
    }
    // The hit now comes inside the call, without a frame, as there is no load to wait for.
    role->doAttack(hit, 4); // known to be missing by now
    EXPECT_EQ(hits, 4);
    role->doAttack({}, 4); // a skill shows its hits by itself
    tick(40);
    // Five attacks so far, one strike each, while hits stays at 4 because the last had no
    // callback.
    EXPECT_EQ(role->strikes, 5);
    record->setSkin(0); // a kind that the tables do not know
    const auto unknown = add();
    unknown->doAttack(hit, 4);
    EXPECT_EQ(hits, 5);
    EXPECT_EQ(unknown->state(), "idel");
}

TEST_F(RoleTest, FightsUntilFiveSecondsAfterTheLastBlow) {
    role->setCombatState();
    tick(100);
    role->setCombatState();
    // The second blow starts the count anew: the state still holds 249 frames after the first blow
    // and ends on the 150th frame after the second.
    tick(149);
    EXPECT_TRUE(role->attackStatu);
    tick(1);
    EXPECT_FALSE(role->attackStatu);
}

TEST_F(RoleTest, DiesAndRises) {
    role->setRoads({{5, 0}}, 7);
    // Death ends the walk within its first step: the road is emptied and the role stays at its
    // starting point.
    role->doDead();
    tick(20);
    EXPECT_EQ(role->state(), "dead");
    EXPECT_TRUE(role->roads().empty());
    EXPECT_EQ(role->position(), Point{}) << "the dead walk no further";
    role->reborn();
    EXPECT_EQ(record->dir, 2);
    // A new role reads hp from the shared record, so with 0 it begins dead.
    record->hp = 0;
    EXPECT_EQ(add()->state(), "dead");
}

TEST_F(RoleTest, SlidesWithAfterImages) {
    std::string ended;
    role->moveCompleteScript = {nullptr, [&](const std::string& action) { ended = action; }};
    // At 20 a frame the distance of 200 takes ten frames. Nine leave the role just short of its
    // end; the tenth brings it there and tells the handler the action's name.
    role->fastMove({200, 0}, 20);
    tick(9);
    // After-images lie beside the role on the layer, not inside it, so they are counted there by
    // type.
    const auto tails = [&] {
        return std::ranges::count_if(layer->children(),
                                     [](const auto& c) { return dynamic_cast<Tail*>(c.get()); });
    };
    EXPECT_EQ(tails(), 7); // nine, of which the first two have faded
    tick();
    EXPECT_EQ(ended, "fastMove");
    EXPECT_EQ(role->position(), (Point{200, 0}));
    tick(8);
    EXPECT_EQ(tails(), 0);
}

TEST_F(RoleTest, CarriesBuffsAndEffects) {
    // Counts are compared with this one, since a role has units of its own. Adding buff 12 twice
    // gives one unit more, and removing it a second time changes nothing.
    const auto units = role->gameUnits().size();
    role->buffHandlers("add", 12);
    role->buffHandlers("add", 12);
    EXPECT_EQ(role->gameUnits().size(), units + 1);
    role->buffHandlers("remove", 12);
    role->buffHandlers("remove", 12);
    EXPECT_EQ(role->gameUnits().size(), units);

    bool ended = false;
    auto first = make<SimpleMagic>(7);
    first->effectMovieComplete = {nullptr, [&] { ended = true; }};
    first->show();
    role->effectHandler("add", first);
    role->effectHandler("add", make<SimpleMagic>(7), EffectManager::BEHIND); // takes the place of the first
    EXPECT_FALSE(first->parent());
    EXPECT_FALSE(first->disposed());
    // Gives up the test's own hold. The replaced effect was taken off the role but not disposed,
    // so its single loop still runs out and calls the handler.
    first = nullptr;
    EXPECT_TRUE(role->hasEffect(7));
    // The effect placed BEHIND goes below the body and so raises the body's index.
    EXPECT_GT(role->getChildIndex(&role->body()), 2);
    tick(20);
    EXPECT_TRUE(ended); // nobody held it any more
    role->effectHandler("remove", 7);
    EXPECT_FALSE(role->hasEffect(7));

    const auto endless = make<SimpleMagic>(8);
    endless->show();
    role->effectHandler("add", endless);
    role->effectHandler("remove", 8);
    // Removing an effect disposes it, unlike replacing it. This one would not end by itself.
    EXPECT_TRUE(endless->disposed());
}

TEST_F(RoleTest, HidesItsBodyAndRidesHigher) {
    role->hideable(false);
    EXPECT_FALSE(role->body().visible() || role->touchable());
    EXPECT_TRUE(role->visible() && role->nameLabel()->visible());
    const double body = role->body().y(), name = role->nameLabel()->y();
    // The amount is added to the present height, so -40 followed by 40 brings body and name back
    // to where they were.
    role->sort(-40);
    EXPECT_EQ(role->body().y(), body - 40);
    EXPECT_EQ(role->nameLabel()->y(), name - 40);
    role->sort(40);
    EXPECT_EQ(role->body().y(), body);
    EXPECT_EQ(role->nameLabel()->y(), name);
    role->removeChildren(3, 3); // only the name
    EXPECT_FALSE(role->body().disposed());
}

TEST_F(RoleTest, AHandlerMayEndTheRole) {
    // Runs in the middle of the role's own step and gives up both the layer's hold and the
    // fixture's. The captured references stay valid, since they lead to the fixture and not to the
    // role.
    role->moveCompleteScript = {nullptr, [&](const std::string&) {
                                    layer->removeChild(role.get());
                                    role->dispose();
                                    role = nullptr;
                                }};
    role->setRoads({{1, 0}}, 7);
    tick(20);
    EXPECT_FALSE(role);
    EXPECT_EQ(layer->numChildren(), 0);
}

} // namespace
