// Numbers that the server keeps of the hero for single features, by their codes in UserAttVo: honour, points
// of the shop, the mentor's score. What belongs to a role is in its record.
#pragma once

#include "stores/Store.h"

#include <cstdint>
#include <map>

namespace stores {

class HeroAttributes : public Store {
public:
    enum Code : uint32_t {
        PROFFER = 8, // contribution to the guild
        VIP_GIFT_STATE = 177,
        VIP_LEVEL_GIFT_STATE = 236,
        HONOUR = 402,
        PRE_SEIZE_UNITY = 415,       // guild that holds the city
        STRENGTHEN_COOL_DOWN = 1008, // its end
        STRENGTHEN_COOL_DOWN_STATUS = 1009,
        CAR_BLOOD = 1011,
        CAR_MAX_BLOOD = 1012,
        UNITY_LEVEL = 1014,
        MENTOR_SCORE = 1015,
        MAX_MENTOR_SCORE = 1016,
        BOTTLE_EXP = 1017,
        MAX_BOTTLE_EXP = 1018,
        MONEY_SCORE = 1019, // points of the shop
    };

    static HeroAttributes& getInstance() { return theStore<HeroAttributes>(); }

    bool has(uint32_t code) const { return values_.contains(code); }
    uint32_t get(uint32_t code) const { // 0 until the server has told it
        const auto found = values_.find(code);
        return found == values_.end() ? 0 : found->second;
    }
    void set(uint32_t code, uint32_t value) { values_[code] = value; }
    void dispose() override { values_.clear(); }

private:
    std::map<uint32_t, uint32_t> values_;
};

} // namespace stores
