// Calls a function after some seconds, once or several times.
#pragma once

#include "platform/animation/IAnimatable.h"
#include "platform/core/Callback.h"

namespace platform {

class DelayedCall final : public TimedAnimation {
public:
    DelayedCall(const Object* owner, std::function<void()> call, double seconds)
        : call_(owner, std::move(call)), totalTime_(std::max(seconds, 0.0001)) {}

    void advanceTime(double seconds) override;

    bool isComplete() const { return repeatCount_ == 1 && currentTime_ >= totalTime_; }
    double totalTime() const { return totalTime_; }
    double currentTime() const { return currentTime_; }
    int repeatCount() const { return repeatCount_; }
    void setRepeatCount(int count) { repeatCount_ = count; }

private:
    Callback<> call_;
    double totalTime_;
    double currentTime_ = 0;
    int repeatCount_ = 1;
};

} // namespace platform
