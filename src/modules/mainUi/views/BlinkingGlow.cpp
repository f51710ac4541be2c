/*
 * Flashes a picture by a repeating timer whose ticks advance one counter through a round and a
 * pause.
 */
#include "modules/mainUi/views/BlinkingGlow.h"

namespace modules::mainUi {

namespace {

constexpr int64_t stepTime = 300; // milliseconds
constexpr int stepsInRound = 15, stepsInPause = 10;
constexpr double reach = 10; // beyond the icon

} // namespace

BlinkingGlow::BlinkingGlow(const Area& icon) : Picture(skin("IconGlow")) {
    const Area glow = icon.inset(-reach);
    setWidth(glow.width);
    setHeight(glow.height);
    moveTo(glow.x, glow.y);
    setVisible(false);
}

void BlinkingGlow::blinkOnce(std::function<void()> done) {
    blinkForever();
    // Set last, because blinkForever() stops the old round and clears the callback.
    done_ = std::move(done);
}

void BlinkingGlow::blinkForever() {
    stop();
    interval_ = platform::clock().every(stepTime, this, [this] { step(); });
}

void BlinkingGlow::stop() {
    platform::clock().cancel(interval_);
    count_ = 0;
    done_ = nullptr;
    setVisible(false);
}

// Even counts from 0 to 14 show the glow. Then ten ticks, from -10 to -1, keep it dark for 3
// seconds.
void BlinkingGlow::step() {
    setVisible(count_ >= 0 && count_ % 2 == 0);
    if (++count_ < stepsInRound) return;
    count_ = -stepsInPause;
    // Copied because stop() clears done_. Stopping first lets the callback start a new round.
    if (const auto done = done_) {
        stop();
        done();
    }
}

} // namespace modules::mainUi
