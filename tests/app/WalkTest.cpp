// The hero goes about in the local servers' world, and somebody else's client watches him.

#include "GameTest.h"
#include "config/Pools.h"
#include "engine/AStar.h"
#include "engine/GameScene.h"
#include "engine/MapConfig.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/Seek.h"
#include "modules/scene/roles/Hero.h"
#include "net/Connections.h"
#include "net/Frame.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "world/Travellers.h"

namespace {

using engine::Cell;
using modules::scene::Hero;
using modules::scene::SceneController;
using modules::scene::Seek;
using net::Protocol;
using platform::Point;

// The least of a client: logs in, and keeps where it saw somebody last.
struct Watcher {
    int32_t watched;
    std::optional<Cell> seen;
    platform::Ref<net::BaseSocket> line =
        platform::make<net::BaseSocket>([this](std::span<const uint8_t> frame) { hear(net::Frame(frame)); });
    uint32_t number = 0;

    void say(net::SendVo&& request) {
        platform::ByteWriter payload;
        net::Wire wire(payload);
        request.layout(wire);
        line->write(net::makeRequest(uint16_t(request.protocol), payload.take(), ++number));
    }
    void login(world::GameServer& server, const std::string& account, const std::string& role) {
        server.addRole(account, role);
        const auto pass = server.expect(account);
        line->connect("127.0.0.1", server.port());
        ASSERT_TRUE(framesUntil([&] { return line->connected(); }));
        say(net::ServerGameLoginVo(pass.account, pass.ticket, "1"));
        say(net::ServerRoleLoginVo(pass.account, role));
        say(net::MsgLoginActionVo(net::MsgLoginActionVo::MSG_LOGIN_ACTION_REQUESTENTERMAP));
    }
    void hear(net::Frame frame) {
        if (frame.id() == Protocol::PLAYER_WALK) {
            const auto step = platform::make<net::PlayerWalkReceiveVo>();
            net::Wire wire(frame.payload());
            step->layout(wire);
            if (int32_t(step->id) != watched) return;
            seen = step->action == net::PlayerWalk::JUMP ? Cell{int(step->tileX), int(step->tileY)}
                                                         : step->getRoad().back();
        } else if (frame.id() == Protocol::PLAYER_WALK_RETURN) {
            seen.reset();
        }
    }
};

struct WalkTest : app::GameTest {
    platform::Ref<world::Player> player;
    Watcher ben{};

    WalkTest() {
        world.game->start = {1001, 72, 39};
        player = world.game->addRole("ann", "安");
        ben.watched = player->role->id;
        ben.login(*world.game, "ben", "本");
        EXPECT_TRUE(framesUntil([&] { return world.game->players()[1]->inScene; }));
        EXPECT_TRUE(chooseServer());
        EXPECT_TRUE(framesUntil([&] { return player->inScene; }));
        world.scene->populate();
        EXPECT_TRUE(play("wait 1s"));
    }
    ~WalkTest() override { ben.line->dispose(); }

    static Hero& hero() { return *SceneController::currentHero(); }
    static Point screen(Cell cell) {
        return config::Pools::scene->toStage(engine::MapConfig::instance->pointOf(cell));
    }
    static std::string on(Cell cell) {
        return std::to_string(int(screen(cell).x)) + "," + std::to_string(int(screen(cell).y));
    }
    // The hero, the server and the other client agree.
    void expectHeroAt(Cell cell) {
        EXPECT_EQ(hero().cell(), cell);
        EXPECT_EQ((Cell{player->role->tileX, player->role->tileY}), cell);
        ASSERT_TRUE(ben.seen);
        EXPECT_EQ(*ben.seen, cell);
    }
    // A free cell of the bare ground on the screen, so many cells away as a bird flies and on foot.
    static Cell ground(const std::function<bool(size_t far, size_t steps)>& fits) {
        const Cell here = hero().cell();
        const auto& stage = platform::runtime().stage();
        for (int x = here.x - 10; x <= here.x + 10; ++x)
            for (int y = here.y - 10; y <= here.y + 10; ++y) {
                const Point at = screen({x, y});
                if (!platform::Rect{100, 100, 760, 440}.contains(at) ||
                    platform::runtime().stage().objectUnder(at) != &stage)
                    continue;
                const auto way = engine::AStar().find(*engine::MapConfig::instance, here.x, here.y, x, y);
                if (!way.empty() &&
                    fits(engine::Vector2::getDistanceTile(here.x, here.y, x, y), way.size() - 1))
                    return {x, y};
            }
        ADD_FAILURE() << "no such place";
        return here;
    }
};

TEST_F(WalkTest, OthersSeeHimWalkJumpAndLeave) {
    const auto* const canvas = modules::scene::RoleCanvas::current();
    EXPECT_TRUE(canvas->getObject<modules::scene::Player>(world.game->players()[1]->role->id));
    EXPECT_GT(canvas->numChildren(), 5); // and the people of the place

    const Cell behind = ground([](size_t far, size_t steps) { return steps > far + 2; });
    ASSERT_TRUE(play("tap " + on(behind) + "\nwait 15s"));
    expectHeroAt(behind);

    const Cell landing = ground([](size_t far, size_t) { return far == 6; });
    ASSERT_TRUE(play("drag " + on(behind) + " to " + on(landing) + "\nwait 3s"));
    expectHeroAt(landing);

    player->guest->close();
    EXPECT_TRUE(framesUntil([&] { return !ben.seen; }));
    ASSERT_TRUE(play("wait 10s")); // he comes back by himself

    EXPECT_EQ(Seek::moveTo(1003, {40, 50}, 0), Seek::ON_THE_WAY);
    ASSERT_TRUE(play("wait 40s"));
    EXPECT_EQ(config::Pools::scene->mapResRealId(), 1003);
    EXPECT_LE(engine::Vector2::getDistanceTile(hero().cell().x, hero().cell().y, 40, 50), 2u);
    EXPECT_EQ(player->role->mapId, 1003);
    EXPECT_FALSE(ben.seen);
    EXPECT_TRUE(world.game->faults().empty());
}

TEST_F(WalkTest, HeMeetsTravellersWithTheirPets) {
    const auto travellers = platform::make<world::Travellers>(*world.game, *world.scene);
    const platform::Ref<world::Player> keeper = world.game->players()[2];
    world.scene->send(*player, {1001, 52, 50});
    ASSERT_TRUE(play("wait 1s"));
    const auto apart = [](const config::PlayerVo& one, const config::PlayerVo& other) {
        return engine::Vector2::getDistanceTile(one.tileX, one.tileY, other.tileX, other.tileY);
    };
    std::set<int32_t> places;
    for (int i = 0; i < 6; ++i) {
        ASSERT_TRUE(play("wait 1s"));
        const auto& roles = stores::CustomPools::customRoles();
        const auto* const shown = roles.getObject<config::PlayerVo>(keeper->role->id);
        const auto* const pet = roles.getObject<config::PlayerVo>(keeper->companion->id);
        ASSERT_TRUE(shown && pet);
        EXPECT_LE(apart(*shown, *keeper->role), 2u);
        EXPECT_LE(apart(*shown, *pet), 4u);
        places.insert(shown->tileX);
    }
    EXPECT_GT(places.size(), 2u);
}

} // namespace
