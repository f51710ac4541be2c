// The wheel at a fork. It spins, slows down, stops on the way that the server has chosen, and closes.
#pragma once

#include "platform/core/Callback.h"
#include "widgets/AlertPage.h"

namespace modules::puzzle {

class PuzzleDirection final : public widgets::AlertRender {
public:
    // `target`: 0 up, 1 right, 2 down, 3 left. `gone` runs however the wheel ends.
    PuzzleDirection(int32_t target, platform::Callback<> gone);
    void initUi() override;
    void dispose(bool flag = false) override;

private:
    void turnOn();
    void turnAfter(int64_t milliseconds);

    int32_t target_, shown_ = 0;
    int32_t steps_ = 0, slowSteps_ = 0;
    bool slowing_ = false;
    platform::Callback<> gone_;
    std::vector<platform::Ref<platform::DisplayObject>> arrows_;
};

} // namespace modules::puzzle
