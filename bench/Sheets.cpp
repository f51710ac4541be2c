// Figures on a crowded map: cutting a sheet, and one tick of 200 units that play.
#include "config/Pools.h"
#include "engine/AnimationCookies.h"
#include "engine/AnimationUnit.h"
#include "engine/FileContents.h"

#include <benchmark/benchmark.h>

using namespace engine;
using namespace platform;

namespace {

// A player's sheet: 21 frames of 80 x 100.
Ref<SheetContent> sheet() {
    // The frames lie seven to a row in three rows, which just fills the 560 x 300 bitmap. Frame 9
    // is at x 160, y 100. A change to one of these numbers needs the others changed too.
    auto content = make<SheetContent>();
    std::string atlas = "<TextureAtlas type='player' imagePath='run.png'>";
    for (int i = 0; i < 21; ++i)
        atlas += "<SubTexture x='" + std::to_string(i % 7 * 80) + "' y='" + std::to_string(i / 7 * 100) +
                 "' width='80' height='100' frameX='-285' frameY='-190'/>";
    content->xml = parseXml(atlas + "</TextureAtlas>");
    content->bitmapdata = Bitmap::create(560, 300, 0x80ff0000);
    return content;
}

void cutSheet(benchmark::State& state) {
    // Made once, so that only the cutting is timed.
    const Ref<SheetContent> content = sheet();
    for (auto _ : state) benchmark::DoNotOptimize(buildClips(*content));
}
BENCHMARK(cutSheet)->Unit(benchmark::kMicrosecond);

void tickOf200Units(benchmark::State& state) {
    const auto resource = make<Resource>();
    // A plain pointer, so the local reference has to live as long as the units use it. It is set
    // before the first unit is made.
    config::Pools::resource = resource.get();
    resource->cache.setCache("resource/role/1/run.wk", sheet());
    std::vector<Ref<AnimationUnit>> units;
    for (int i = 0; i < 200; ++i) {
        units.push_back(make<AnimationUnit>(1, "role"));
        units.back()->play();
        // Odd units get 4 and even ones 6, so both are in the mix.
        units.back()->activate("run", i % 2 ? 4 : 6, true);
    }
    // Run before the timed loop, so that work the activations left to AnimationCookies is not
    // measured with the ticks.
    for (int i = 0; i < 300; ++i) AnimationCookies::getInstance().advanceTime(0);
    for (auto _ : state)
        for (const auto& unit : units) unit->update();
    // Without a bitmap the loop would have timed units that show nothing, so the result is
    // refused.
    if (!units.back()->bitmap()) state.SkipWithError("nothing plays");
}
BENCHMARK(tickOf200Units)->Unit(benchmark::kMicrosecond);

} // namespace
