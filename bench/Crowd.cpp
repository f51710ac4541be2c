// A crowd comes into view at once: 200 figures of 20 kinds, whose sheets have to be loaded, cut and drawn. No
// frame may take longer than its 33 ms. Needs the sample resources: run it in the project's folder after
// make_resources.
#include "app/KT2Gane.h"
#include "config/Common.h"
#include "config/Config.h"
#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/Settings.h"
#include "config/StaticRecords.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "engine/Canvas.h"
#include "engine/GameScene.h"
#include "engine/Role.h"
#include "framework/Application.h"
#include "net/messages/SceneMessages.h"
#include "platform/Runtime.h"

#include <benchmark/benchmark.h>

#include <chrono>
#include <thread>

using namespace platform;
using config::Pools;

namespace {

// Milliseconds that the game's thread has worked. Others may use the same processor.
double worked() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return time.tv_sec * 1e3 + time.tv_nsec / 1e6;
}

// What one frame takes; then it waits for the next one, as the program does.
double frame() {
    const auto next = std::chrono::steady_clock::now() + std::chrono::milliseconds(33);
    const double begin = worked();
    runtime().frame();
    const double spent = worked() - begin;
    std::this_thread::sleep_until(next);
    return spent;
}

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

void crowdAppears(benchmark::State& state) {
    runtime().open({.title = "", .width = 960, .height = 640, .density = 259, .headless = true});
    config::Config::FILEROOT = Folder(".", false);
    config::settings().show = "walkabout";
    const auto game = make<app::KT2Gane>();
    runtime().stage().addChild(game);
    for (int i = 0; i < 300 && (!Pools::scene || Pools::scene->lock()); ++i) frame();
    if (!Pools::scene || Pools::scene->lock()) return state.SkipWithError("no map");

    for (int i = 0; i < 10; ++i) frame();

    std::vector<int> skins;
    for (const auto& [id, model] : Pools::staticData().modelInfo)
        if (skins.size() < 20) skins.push_back(id);
    double longest = 0, all = 0;
    int frames = 0;
    for (auto _ : state) {
        const double begin = worked();
        for (int i = 0; i < 200; ++i) comeIntoView(500'000 + i, skins[i % skins.size()], i);
        longest = worked() - begin;
        longest += frame();
        for (; frames < 150; ++frames) {
            const double spent = frame();
            longest = std::max(longest, spent);
            all += spent;
        }
    }
    state.counters["longest_ms"] = longest;
    state.counters["mean_ms"] = all / frames;
    game->dispose();
}
BENCHMARK(crowdAppears)->Iterations(1)->Unit(benchmark::kMillisecond);

// The city with 200 players in view, of whom every tenth rides. All of them walk, two cells at a time.
void crowdWalks(benchmark::State& state) {
    runtime().open({.title = "", .width = 960, .height = 640, .density = 259, .headless = true});
    config::Config::FILEROOT = Folder(".", false);
    config::settings().show = "";
    const auto game = make<app::KT2Gane>();
    runtime().stage().addChild(game);
    framework::Application& app = *config::Common::app;
    for (int i = 0; i < 150; ++i) frame();
    const auto player = [](int id, int place) {
        const auto record = make<config::PlayerVo>();
        record->id = id;
        record->name = "侠客" + std::to_string(place);
        record->sex = place % 2;
        record->hp = record->maxHp = 1;
        record->setSkin(230'001 + place % 2);
        record->tileX = 60 + place % 20;
        record->tileY = 60 + place / 20;
        record->weapon = place % 3 ? 110'001'0 : 0;
        if (place % 10 == 0) record->setMountType(101);
        return record;
    };
    app.localDispatch(config::Messages::CREATEHERO, player(1'000'000, 0));
    const auto place = make<net::EnterMapActionVo>();
    place->id = place->mapResId = 1003;
    place->tileX = 70, place->tileY = 65;
    app.localDispatch(config::PlayerActionEvents::ENTER_MAP_INFO, place);
    for (int i = 0; i < 300 && Pools::scene->lock(); ++i) frame();
    if (Pools::scene->lock()) return state.SkipWithError("no map");
    for (int i = 0; i < 200; ++i)
        app.localDispatch(config::PlayerActionEvents::PLAYER_ENTERMAP, player(1'000'001 + i, i));
    for (int i = 0; i < 150; ++i) frame();

    double longest = 0, all = 0;
    int frames = 0;
    for (auto _ : state)
        for (; frames < 600; ++frames) {
            const double begin = worked();
            for (int i = frames % 10; i < 200; i += 10) {
                const auto step = make<net::PlayerWalkReceiveVo>();
                step->id = uint32_t(1'000'001 + i);
                const int way = frames / 10 % 4;
                step->dir1 = step->dir2 = way == 0 ? 3 : way == 1 ? 9 : way == 2 ? 7 : 1;
                const auto* const record = Pools::roles->getObject<config::RoleVo>(int(step->id));
                step->tileX = uint32_t(record->tileX), step->tileY = uint32_t(record->tileY);
                app.localDispatch(config::PlayerActionEvents::PLAYER_WALK, step);
            }
            const double told = worked() - begin, spent = told + frame();
            longest = std::max(longest, spent);
            all += spent;
        }
    state.counters["longest_ms"] = longest;
    state.counters["mean_ms"] = all / frames;
    game->dispose();
}
BENCHMARK(crowdWalks)->Iterations(1)->Unit(benchmark::kMillisecond);

} // namespace
