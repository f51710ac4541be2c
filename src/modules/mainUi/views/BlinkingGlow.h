// A glow around an icon that flashes to draw the eye.
#pragma once

#include "widgets/View.h"

namespace modules::mainUi {

class BlinkingGlow final : public Picture {
public:
    explicit BlinkingGlow(const Area& icon);

    // Flashes for one round, then calls back. A round that is running starts afresh.
    void blinkOnce(std::function<void()> done);
    // Flashes in rounds, with a pause between them.
    void blinkForever();
    void stop();

private:
    void step();

    int count_ = 0; // negative during a pause
    std::function<void()> done_;
    platform::Clock::Timer interval_ = 0;
};

} // namespace modules::mainUi
