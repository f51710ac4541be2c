/*
 * Runs a countdown as a named task of TimerTaskUtil and reports the seconds left through
 * callbacks.
 */
#include "widgets/Ticker.h"

#include "config/FeatureRecords.h"
#include "config/TimeHelpers.h"

namespace widgets {

using config::TimerTaskUtil;

Ticker::Ticker(std::string name) : name_(std::move(name)) {}
Ticker::~Ticker() = default;

void Ticker::start(int32_t seconds, std::function<void(int32_t)> tick, std::function<void()> finished) {
    stop();
    task_ = platform::make<config::TimeVo>();
    task_->time = std::max(seconds, 0);
    task_->updateFun = {this, [this, tick] { tick(secondsLeft()); }};
    task_->finishFun = {this, [this, finished] {
                            // Cleared before the callback, so that `finished` may call start()
                            // again without its stop() touching the ended task.
                            task_ = nullptr;
                            if (finished) finished();
                        }};
    TimerTaskUtil::getInstance().addTask(name_, task_);
    tick(secondsLeft());
}

void Ticker::stop() {
    if (!task_) return;
    // task_ is already null when the task is removed, and with finishFun empty no removal can
    // report a finish.
    std::exchange(task_, nullptr)->finishFun = {};
    TimerTaskUtil::getInstance().removeTask(name_);
}

int32_t Ticker::secondsLeft() const {
    return task_ ? task_->time : 0;
}

void Ticker::dispose(bool flag) {
    stop();
    UiPage::dispose(flag);
}

} // namespace widgets
