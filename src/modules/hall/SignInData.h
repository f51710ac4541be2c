// The days of this month on which the hero has signed in, and the rewards that he has claimed for them.
#pragma once

#include "stores/Store.h"

#include <cstdint>
#include <optional>

namespace modules::hall {

class SignInData {
public:
    static SignInData& getInstance() { return stores::theStore<SignInData>(); }

    // Bit 0 is the first day of the month by the server's clock. Also sets the badge.
    void setSignInArr(uint32_t mask);
    // Bit 0 is the reward for the fewest sign-ins.
    void setAwardArr(uint32_t mask) { awards_ = mask; }

    bool isSigned(int32_t dayIndex) const { return hasBit(days_, dayIndex); }
    int32_t signNum() const;
    bool ifSignToday() const;
    bool isClaimed(int32_t awardIndex) const { return hasBit(awards_.value_or(0), awardIndex); }
    bool knowsAwards() const { return awards_.has_value(); }

private:
    static bool hasBit(uint32_t mask, int32_t index) { return uint32_t(index) < 32 && (mask >> index & 1); }

    uint32_t days_ = 0;
    std::optional<uint32_t> awards_;
};

} // namespace modules::hall
