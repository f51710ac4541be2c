// A named countdown of TimerTaskUtil that ends with the page to which it is added. It shows nothing itself.
//
//     add<Ticker>(SysTimeType::STORY_LEVY_TIME)->start(90, [this](int32_t left) { … }, [this] { … });
#pragma once

#include "ui/UiPage.h"

namespace config {
struct TimeVo;
}

namespace widgets {

class Ticker final : public ui::UiPage {
public:
    explicit Ticker(std::string name);
    ~Ticker() override;

    // `tick` gets the seconds left: at once, then every second, and 0 last. `finished` runs after that,
    // unless the countdown was stopped or started anew.
    void start(int32_t seconds, std::function<void(int32_t)> tick, std::function<void()> finished = {});
    void stop();
    int32_t secondsLeft() const;

    void dispose(bool flag = false) override;

private:
    std::string name_;
    platform::Ref<config::TimeVo> task_; // null while it is not running
};

} // namespace widgets
