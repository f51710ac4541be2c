// The hero's masters and disciples.
#pragma once

#include "stores/Store.h"

#include <cstdint>

namespace stores {

class MentorPools : public Store {
public:
    int32_t curMentorScore = 0; // points, a kind of money

    void dispose() override { curMentorScore = 0; }
};

} // namespace stores
