// A crowd comes into view at once: 200 figures of 20 kinds, whose sheets have to be loaded, cut and drawn. No
// frame may take longer than its 33 ms. Needs the sample resources: run it in the project's folder after
// make_resources.
#include "app/KT2Gane.h"
#include "config/Config.h"
#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/Settings.h"
#include "config/StaticRecords.h"
#include "engine/Canvas.h"
#include "engine/GameScene.h"
#include "engine/Role.h"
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

} // namespace
