/*
 * Builds a small running game around the scene for the tests, with a stage, layers, pools and a
 * connection that sends nowhere. The constructor fills the globals and starts the application, and
 * the destructor empties them again so that the next test starts afresh. createHero(), enter() and
 * meet() raise the same events as the game does, and frames() moves time on. What comes out is
 * written down in two logs: requests by Line, read through said(), and a few events by Ear,
 * collected in events.
 */
#include "SceneTest.h"

#include "app/Features.h"
#include "config/Config.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/LoginMessages.h"
#include "net/messages/SceneMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "widgets/HintView.h"

namespace modules::scene {

using config::Common;
using platform::Container;

// A connection that turns each request back into an object and notes it as short text, so tests
// compare words instead of bytes.
class SceneTest::Line final : public net::Connection {
public:
    std::string said;
    bool connected() const override { return true; }
    void write(std::span<const uint8_t> bytes) override {
        // The bytes are read as a frame, its id picks the request type, and layout() fills a new
        // object from the payload. A mistake in the written form thus shows in the text.
        net::Frame frame(bytes);
        frame.takeTail();
        const auto request = net::tables().game.findRequest(frame.id())->make();
        net::Wire wire(frame.payload());
        request->layout(wire);
        if (!said.empty()) said += "; ";
        const auto tell = [this](auto... words) { ((said += words), ...); };
        const auto n = [](auto number) { return std::to_string(number); };
        if (const auto* walk = dynamic_cast<net::PlayerWalkVo*>(request.get())) {
            tell(walk->action == net::PlayerWalk::JUMP ? "jump " : "walk ", n(walk->tileX), ",",
                 n(walk->tileY));
            // Directions of 0 are left out, so a walk of one step ends after a single number.
            for (const uint32_t dir : {walk->dir1, walk->dir2})
                if (dir) tell(" ", n(dir));
            // Only others are named, such as the hero's pet or cart, for which his client also
            // sends moves.
            if (walk->id != uint32_t(HERO)) tell(" of ", n(walk->id));
        } else if (const auto* login = dynamic_cast<net::MsgLoginActionVo*>(request.get())) {
            tell("login ", n(login->action));
        } else if (const auto* small = dynamic_cast<net::PlayerSmallActionSendVo*>(request.get())) {
            tell("small ", n(small->action));
            for (const int32_t param : small->params) tell(" ", n(param));
        } else if (const auto* deed = dynamic_cast<net::Interact*>(request.get())) {
            tell(deed->action == net::PlayerCombatVo::GATHER ? "gather " : "strike ", n(deed->beAttackId));
        } else if (const auto* pick = dynamic_cast<net::MapItemSendVo*>(request.get())) {
            tell("pick ", n(pick->id), " ", n(pick->index));
        } else {
            // A request of another type leaves just its id.
            tell(n(frame.id()));
        }
    }
};

// Notes the listed events with their arguments. It writes into a string it does not own, which has
// to live as long as the observer.
struct SceneTest::Ear final : framework::Observer {
    explicit Ear(std::string& log) : Observer("ear"), log(log) {}
    std::string& log;
    framework::EventList localEvents() override {
        framework::EventList list;
        for (const std::string_view name : std::initializer_list<std::string_view>{
                 config::UiEvent::ROLE_SELF_INIT, config::UiEvent::ROLE_SELECTED,
                 PlayerActionEvents::CHANGE_SCENE_COMPLETE, PlayerActionEvents::PLAYER_SELF_WALK,
                 PlayerActionEvents::PLAYER_WALK_TOBECONTINUE})
            list.push_back({std::string(name), [this, name](framework::Arguments values) {
                                log += name;
                                for (const auto& value : values) (log += " ") += value.text();
                                // The mark ends each event, unlike in Line, where it only stands
                                // between two requests. A log with one event is therefore
                                // "role_self_init; ".
                                log += "; ";
                            }});
        return list;
    }
};

SceneTest::SceneTest() {
    config::Config::STAGEWIDTH = 960;
    config::Config::STAGEHEIGHT = 640;
    Common::app = framework::Application::createApplication("scene test");
    addController(*Common::app);
    Common::app->addObserver(make<Ear>(events));
    // The globals hold plain pointers to members of the fixture, so the destructor has to set them
    // back to null.
    Common::game = game_.get();
    Pools::camera = camera_.get();
    Pools::roles = &CustomPools::customRoles();
    // The order in which the layers are added is their drawing order, from back to front.
    const Ref<Container> layers[] = {make<engine::GameScene>(), make<engine::EffectScene>(),
                                     make<RoleCanvas>(),        make<RoleCanvas>(),
                                     make<Container>(),         make<Container>()};
    for (const auto& layer : layers) game_->addChild(layer);
    stage_->addChild(game_);
    // The socket and the fixture share one line, which lets said() read what the game sends.
    net::CommonNet::GAME_SOCKET = line_ = make<Line>();
    addMap(1001);
    // Sent last, when the controller, the layers, the line and map 1001 are in place for whoever
    // listens.
    Common::app->localDispatch(config::Messages::APPSTART);
    widgets::HintView::dispose(); // the lines of earlier tests would come into view
}

SceneTest::~SceneTest() {
    // Must come first, while the application, the pools and the socket it may need are still
    // there.
    leave();
    net::CommonNet::GAME_SOCKET = nullptr;
    platform::juggler().purge();
    Pools::scene = nullptr;
    Pools::effects = nullptr;
    Pools::roleCanvas = nullptr;
    Pools::camera = nullptr;
    Pools::roles = nullptr;
    Pools::staticData().mapConfig.clear();
    Common::game = nullptr;
    Common::app = nullptr;
    framework::Application::deleteApplication("scene test");
}

void SceneTest::addMap(int32_t id, std::map<int32_t, platform::Point> gates, uint32_t offset) {
    const auto row = make<config::MapConfigVo>();
    row->id = row->scene = id;
    row->offset = offset;
    // The keys are copied before the gates are moved away in the next line, after which the map
    // can no longer be relied on.
    for (const auto& gate : gates) row->connectsArray.push_back(gate.first);
    row->transPointArray = std::move(gates);
    Pools::staticData().mapConfig.set(id, row);
    std::string cells; // a wall at x = 20 from y = 0 to 30
    // Cells are written column by column, so cell x, y is entry x * 40 + y. The wall ends with
    // entry 830 at 20,30, and the cells from 20,31 to 20,39 leave a way round it.
    for (int x = 0; x < 40; ++x)
        for (int y = 0; y < 40; ++y) cells += x == 20 && y <= 30 ? "1," : "0,";
    root.write(
        "resource/scene/" + std::to_string(id) + "/config.xml",
        bytes(R"(<Map MapWidth="2400" MapHeight="1200"><Floor Row="40" Col="40" OffsetX="0" OffsetY="20">)" +
              cells + "</Floor></Map>"));
}

// Each call makes a new record of level 1 without a guild and announces it as a login does. No
// figure stands on a map until enter() is called.
void SceneTest::createHero() {
    const auto record = make<PlayerVo>();
    record->id = HERO;
    record->name = "安";
    record->level = 1;
    record->hp = record->mp = record->maxMp = 100;
    record->setSkin(230'001);
    Common::app->localDispatch(config::Messages::CREATEHERO, record);
}

void SceneTest::enter(int32_t map, Cell cell) {
    const auto place = make<net::EnterMapActionVo>();
    place->id = place->mapResId = uint32_t(map);
    place->tileX = uint32_t(cell.x);
    place->tileY = uint32_t(cell.y);
    place->dir = 2;
    Common::app->localDispatch(PlayerActionEvents::ENTER_MAP_INFO, place);
    // Gives the map time to load. The check below ends only this function when it fails, and the
    // calling test goes on.
    frames(5);
    ASSERT_TRUE(SceneController::currentHero());
}

Ref<PlayerVo> SceneTest::meet(int32_t id, Cell cell, const std::function<void(PlayerVo&)>& fill) {
    const auto other = make<PlayerVo>();
    other->id = id;
    other->name = "本";
    other->hp = 100;
    other->tileX = cell.x;
    other->tileY = cell.y;
    // Runs after the defaults, so a test can overwrite any of them, and before the event, so that
    // listeners see the finished record.
    fill(*other);
    Common::app->localDispatch(PlayerActionEvents::PLAYER_ENTERMAP, other);
    return other;
}

// One frame is 33 on the clock, so 30 frames make 990. Timers and finished background work come
// before the juggler, which thus already sees their results. The count must not be negative, as
// the loop stops only at zero.
void SceneTest::frames(int count) {
    while (count--) {
        platform::clock().advance(33);
        platform::clock().runTimers();
        platform::deliverBackgroundWork();
        platform::juggler().nextFrame();
    }
}

// Needs a loaded map, because the current map's configuration does the conversion.
platform::Point SceneTest::pointOf(Cell cell) {
    return engine::MapConfig::instance->pointOf(cell);
}

// Hands the log over and leaves it empty, so two calls in a row never give the same request twice.
std::string SceneTest::said() {
    return std::exchange(line_->said, "");
}

} // namespace modules::scene
