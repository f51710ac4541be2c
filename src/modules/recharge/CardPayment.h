// One payment with a prepaid card: submits it to the gateway and asks for its result until that is settled.
// The waiting overlay is up for as long as it runs. It disposes itself at its end, so later answers are lost.
#pragma once

#include "platform/core/Clock.h"
#include "platform/data/Value.h"

namespace modules::recharge {

// Never logged.
struct PrepaidCard {
    int32_t kind = 0;
    std::string number, password;

    // The hint for what is wrong with the two texts; empty when they may be submitted.
    std::string_view problem() const;
};

class CardPayment final : public platform::Object {
public:
    void submit(const PrepaidCard& card);
    void dispose(bool flag = false) override;

private:
    void onSubmitted(const platform::Value& answer);
    void query();
    void onStatus(const platform::Value& status);
    void giveUpLater(std::string hint);
    void finish(const std::string& hint);

    std::string payId_;
    int64_t pollingSince_ = 0;
    platform::Clock::Timer limit_ = 0;
    bool waiting_ = false;
};

} // namespace modules::recharge
