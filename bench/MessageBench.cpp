// A burst of roles coming into view, as on entering a crowded map: what the client makes of the frames,
// beside what unpacking them costs alone.
#include "config/Common.h"
#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "net/Frame.h"
#include "net/ReceiveActionManger.h"
#include "net/messages/CharacterMessages.h"

#include <benchmark/benchmark.h>

namespace {

using namespace net;

// Both benchmarks divide by this count, so their items per second are roles per second.
constexpr int roles = 10'000;

// Encodes every role once, on the first call, and hands the same frames to both benchmarks.
const std::vector<Bytes>& frames() {
    static const std::vector<Bytes> all = [] {
        std::vector<Bytes> frames;
        for (int i = 0; i < roles; ++i) {
            PlayerInfoReceiveVo vo;
            vo.id = 1'000'000 + i;
            vo.level = 30 + i % 60;
            vo.mapId = 101;
            // Rows of 200 cells, so no two roles share one: role 450 stands at 50, 2.
            vo.tileX = i % 200;
            vo.tileY = i / 200;
            vo.hp = vo.maxHp = 5000 + i * 7;
            vo.mp = vo.maxMp = 900 + i * 3;
            vo.weapon = 410'001 + i % 9;
            vo.name = "侠客" + std::to_string(i);
            vo.unityName = "青云" + std::to_string(i % 40);
            platform::ByteWriter payload;
            // The wire writes into payload, which has to outlive it. layout() puts the fields
            // there, and makeFrame() wraps the bytes as a PLAYER_INFO message.
            Wire w(payload);
            vo.layout(w);
            frames.push_back(makeFrame(Protocol::PLAYER_INFO, payload.data()));
        }
        return frames;
    }();
    return all;
}

void inflateOnly(benchmark::State& state) {
    // Builds the frames before the clock starts.
    frames();
    for (auto _ : state)
        for (const Bytes& frame : frames()) benchmark::DoNotOptimize(Frame(frame).payload().data());
    state.SetItemsProcessed(state.iterations() * roles);
}
BENCHMARK(inflateOnly)->Unit(benchmark::kMillisecond);

void decodeAndDispatch(benchmark::State& state) {
    config::Common::app = framework::Application::createApplication("bench");
    // The handler only reads one number, so the time is that of decoding and dispatching. The plus
    // sign turns the lambda into a plain function pointer, whose type names the message it takes.
    config::Common::app->addCommand(
        config::PlayerActionEvents::PLAYER_ENTERMAP_COMMAND,
        +[](const PlayerInfoReceiveVo& told) { benchmark::DoNotOptimize(told.hp); });
    for (auto _ : state)
        for (const Bytes& frame : frames()) ReceiveActionManger::getInstance().receiveMsg(frame);
    state.SetItemsProcessed(state.iterations() * roles);
    // Cleared before the application is deleted, so that the global does not point to a dead one.
    // The next call of this function makes a new one under the same name.
    config::Common::app = nullptr;
    framework::Application::deleteApplication("bench");
}
BENCHMARK(decodeAndDispatch)->Unit(benchmark::kMillisecond);

} // namespace
