// Crowds in the city. No frame may take longer than its 33 ms. Needs the sample resources: run it in the
// project's folder after make_resources.
#include "WorkTime.h"
#include "app/KT2Gane.h"
#include "config/Common.h"
#include "config/Config.h"
#include "config/Layers.h"
#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/Settings.h"
#include "config/StaticRecords.h"
#include "config/events/LoginEvent.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "engine/Canvas.h"
#include "engine/GameScene.h"
#include "engine/Role.h"
#include "framework/Application.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/LoginMessages.h"
#include "net/messages/SceneMessages.h"
#include "platform/Runtime.h"
#include "widgets/UiContainer.h"

#include <benchmark/benchmark.h>

#include <chrono>
#include <thread>

using namespace platform;
using config::Pools;

namespace {

// What one frame takes; then it waits for the next one, as the program does.
double frame() {
    const auto next = std::chrono::steady_clock::now() + std::chrono::milliseconds(33);
    const double begin = worked();
    runtime().frame();
    const double spent = worked() - begin;
    std::this_thread::sleep_until(next);
    return spent;
}

// The whole program, with the main screen and the hero in the middle of the city.
struct City {
    Ref<app::KT2Gane> game;

    City() {
        runtime().open({.title = "", .width = 960, .height = 640, .density = 259, .headless = true});
        config::Config::FILEROOT = Folder(".", false);
        folders().documents = Folder("out/bench/crowd");
        config::settings().gateway = ""; // nothing is brought up to date
        game = make<app::KT2Gane>();
        runtime().stage().addChild(game);
        frames(150);
        widgets::UiContainer::get(widgets::UiContainer::MAIN)->removeChildren(); // the login
        tell(config::UiEvent::MSG_MAINUI_DISPLAY, {});
        const auto hero = make<config::PlayerVo>();
        hero->id = 1'000'000;
        hero->hp = 1;
        hero->setSkin(230'001);
        tell(config::Messages::CREATEHERO, hero);
        const auto answer = make<net::MsgLoginActionReceiveVo>(); // or the login would time out
        answer->action = net::MsgLoginActionVo::MSG_LOGIN_ACTION_REQUESTMAPINFO;
        tell(config::LoginEvent::MSG_LOGIN_ACTION, answer);
        const auto place = make<net::EnterMapActionVo>();
        place->id = place->mapResId = 1003;
        place->tileX = 70, place->tileY = 65;
        tell(config::PlayerActionEvents::ENTER_MAP_INFO, place);
        for (int i = 0; i < 300 && Pools::scene->lock(); ++i) frame();
        frames(10);
    }
    ~City() { game->dispose(); }
    static void tell(std::string_view event, const Value& value) {
        config::Common::app->localDispatch(event, value);
    }
    static void frames(int count) {
        while (count--) frame();
    }
};

// What the frames took.
struct Times {
    double longest = 0, all = 0;
    int frames = 0;

    void add(double spent) {
        longest = std::max(longest, spent);
        all += spent;
        ++frames;
    }
    void tell(benchmark::State& state) const {
        if (Pools::scene->lock()) state.SkipWithError("no map");
        state.counters["longest_ms"] = longest;
        state.counters["mean_ms"] = all / frames;
    }
};

void comeIntoView(int id, int skin, int place) {
    const auto record = make<config::PlayerVo>();
    record->id = id;
    record->name = "侠客" + std::to_string(place);
    record->setSkin(skin);
    record->hp = record->maxHp = 1;
    record->dir = 2;
    Pools::roles->add(record);
    const auto role = make<engine::Role>(id);
    const Point corner{-Pools::scene->x(), -Pools::scene->y()};
    role->moveTo(corner.x + 30 + place % 20 * 47, corner.y + 80 + place / 20 * 58);
    Pools::roleCanvas->addChild(role);
    if (skin / 10000 == 25) // people only stand
        role->body().activate("stand", 0, true);
    else
        role->initilize();
}

// 200 figures of 20 kinds, whose sheets have to be loaded, cut and drawn.
void crowdAppears(benchmark::State& state) {
    const City city;
    std::vector<int> skins;
    for (const auto& [id, model] : Pools::staticData().modelInfo)
        if (skins.size() < 20) skins.push_back(id);
    Times times;
    for (auto _ : state) {
        const double begin = worked();
        for (int i = 0; i < 200; ++i) comeIntoView(500'000 + i, skins[i % skins.size()], i);
        const double made = worked() - begin;
        times.add(made + frame());
        while (times.frames < 150) times.add(frame());
    }
    times.tell(state);
}
BENCHMARK(crowdAppears)->Iterations(1)->Unit(benchmark::kMillisecond);

constexpr int walkers = 200, firstWalker = 1'000'001;

// Players with their names, of whom every tenth rides.
void addWalkers() {
    for (int i = 0; i < walkers; ++i) {
        const auto player = make<config::PlayerVo>();
        player->id = firstWalker + i;
        player->name = "侠客" + std::to_string(i);
        player->sex = i % 2;
        player->hp = 1;
        player->tileX = 60 + i % 20;
        player->tileY = 60 + i / 20;
        if (i % 10 == 0) player->setMountType(101);
        City::tell(config::PlayerActionEvents::PLAYER_ENTERMAP, player);
    }
    City::frames(100);
}

// A tenth of the walkers in each frame: everybody goes two cells in a third of a second.
void walk(int frameNumber) {
    for (int i = frameNumber % 10; i < walkers; i += 10) {
        const auto step = make<net::PlayerWalkReceiveVo>();
        const auto* const player = Pools::roles->getObject<config::PlayerVo>(firstWalker + i);
        step->id = uint32_t(player->id);
        step->tileX = uint32_t(player->tileX), step->tileY = uint32_t(player->tileY);
        constexpr uint32_t round[] = {3, 9, 7, 1};
        step->dir1 = step->dir2 = round[frameNumber / 10 % 4];
        City::tell(config::PlayerActionEvents::PLAYER_WALK, step);
    }
}

// A world line with two faces and an item link.
void talk(int lineNumber) {
    const int speaker = lineNumber % walkers;
    const auto content = make<Record>();
    content->members = {{"name", "侠客" + std::to_string(speaker)},
                        {"id", firstWalker + speaker},
                        {"des", "{f}第" + std::to_string(lineNumber) + "次出售<a href='event:1_青锋剑_" +
                                    std::to_string(firstWalker + speaker) + "_7_141010'>剑</a>，要的来{f}"},
                        {"sprites", List{lineNumber % 32, 5}}};
    const auto line = make<net::ChatReceiveVo>();
    line->channel = net::ChannelType::TXTATR_WORLDSERVER;
    line->content = content;
    City::tell(config::UiEvent::MSG_CHAT_INFO, line);
}

// Twenty seconds in which everybody walks; with `talking`, a line comes in every third frame.
Times play(bool talking) {
    Times times;
    while (times.frames < 600) {
        const double begin = worked();
        walk(times.frames);
        if (talking && times.frames % 3 == 0) talk(times.frames / 3);
        const double told = worked() - begin;
        times.add(told + frame());
    }
    return times;
}

void crowdWalks(benchmark::State& state) {
    const City city;
    addWalkers();
    for (auto _ : state) play(false).tell(state);
}
BENCHMARK(crowdWalks)->Iterations(1)->Unit(benchmark::kMillisecond);

// The same crowd with ten chat lines a second. With the argument 1 the chat window is
// open. The "later" figures are those after a thousand further lines, and must not be higher.
void crowdChats(benchmark::State& state) {
    const City city;
    addWalkers();
    if (state.range(0)) City::tell(config::UiEvent::MSG_CHAT_DISPLAY, net::ChannelType::TXTATR_WORLDSERVER);
    for (auto _ : state) {
        play(true).tell(state);
        for (int line = 0; line < 1000; ++line) {
            talk(line);
            if (line % 3 == 0) frame();
        }
        const Times later = play(true);
        state.counters["later_longest_ms"] = later.longest;
        state.counters["later_mean_ms"] = later.all / later.frames;
    }
}
BENCHMARK(crowdChats)->Arg(0)->Arg(1)->Iterations(1)->Unit(benchmark::kMillisecond);

} // namespace
