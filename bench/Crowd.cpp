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
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "engine/Canvas.h"
#include "engine/GameScene.h"
#include "engine/Role.h"
#include "framework/Application.h"
#include "net/messages/SceneMessages.h"
#include "platform/Runtime.h"
#include "stores/ChatCommonData.h"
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

// The whole program, with the hero in the middle of the city.
struct City {
    Ref<app::KT2Gane> game;

    City() {
        runtime().open({.title = "", .width = 960, .height = 640, .density = 259, .headless = true});
        config::Config::FILEROOT = Folder(".", false);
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

// 200 players with their names, of whom every tenth rides, and all of whom walk. Ten chat lines a
// second reach the main screen.
void crowdWalks(benchmark::State& state) {
    const City city;
    for (int i = 0; i < 200; ++i) {
        const auto player = make<config::PlayerVo>();
        player->id = 1'000'001 + i;
        player->name = "侠客" + std::to_string(i);
        player->sex = i % 2;
        player->hp = 1;
        player->tileX = 60 + i % 20;
        player->tileY = 60 + i / 20;
        if (i % 10 == 0) player->setMountType(101);
        City::tell(config::PlayerActionEvents::PLAYER_ENTERMAP, player);
    }
    City::frames(100);
    Times times;
    for (auto _ : state)
        while (times.frames < 600) {
            const double begin = worked();
            for (int i = times.frames % 10; i < 200; i += 10) { // two cells a third of a second
                const auto step = make<net::PlayerWalkReceiveVo>();
                const auto* const player = Pools::roles->getObject<config::PlayerVo>(1'000'001 + i);
                step->id = uint32_t(player->id);
                step->tileX = uint32_t(player->tileX), step->tileY = uint32_t(player->tileY);
                constexpr uint32_t round[] = {3, 9, 7, 1};
                step->dir1 = step->dir2 = round[times.frames / 10 % 4];
                City::tell(config::PlayerActionEvents::PLAYER_WALK, step);
            }
            if (times.frames % 3 == 0) {
                const auto line = make<stores::ChatOutputVo>();
                line->value = "<font color='#ffd76a'>[世界]侠客</font>: 一起去打牛魔将{f}" +
                              std::to_string(times.frames);
                line->sprite = {times.frames % 32};
                City::tell(config::UiEvent::MSG_CHAT_APP, line);
            }
            const double told = worked() - begin;
            times.add(told + frame());
        }
    times.tell(state);
}
BENCHMARK(crowdWalks)->Iterations(1)->Unit(benchmark::kMillisecond);

} // namespace
