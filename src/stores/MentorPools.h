// The hero's masters and disciples.
#pragma once

#include "stores/Store.h"

#include <cstdint>

namespace stores {

class MentorPools : public Store {
public:
    int32_t curMentorScore = 0, maxMentorScore = 0; // points, a kind of money
    int32_t curBottleExp = 0, maxBottleExp = 0;     // what the bottle of experience holds, and can hold

    void dispose() override { curMentorScore = maxMentorScore = curBottleExp = maxBottleExp = 0; }
};

} // namespace stores
