// Asks the gateway which versions are wanted and where they are to be had, until it answers.
#pragma once

#include "modules/update/BaseUpdate.h"
#include "platform/core/Clock.h"
#include "platform/data/Value.h"

namespace modules::update {

class GetVersion final : public BaseUpdate {
public:
    void start() override;

    uint32_t statu = 0; // a new program: 0 none, 1 must be installed, 2 may be

private:
    void ask();
    void onAnswer(const platform::Value& answer);
    void take(const platform::Value& told);

    platform::Clock::Timer again_ = 0;
};

} // namespace modules::update
