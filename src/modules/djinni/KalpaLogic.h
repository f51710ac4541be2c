// What the server tells of a running kalpa, and the rules of its skills.
#pragma once

#include "platform/core/Object.h"

#include <array>
#include <string>

namespace net {
struct KaplaReceiveVo;
}

namespace modules::djinni {

// Indexes into the parameters of the kalpa info.
struct KalpaParam {
    enum : size_t {
        owner = 0,
        order = 2,
        statuesBroken = 4,
        statues = 5,
        firstBonus = 6, // attack, defence, health
        helperLimit = 9,
        bossGain = 10, // in hundredths of a percent
        firstPrice = 11,
    };
};

struct KaplaCommon {
    uint32_t MAXHELPER = 5; // in one request
};

namespace KalpaLogic {

inline constexpr int32_t CALL_HELPERS = 8111;
inline constexpr std::array<int32_t, 3> OWNER_SKILLS = {8111, 8112, 8113}, HELPER_SKILLS = {8114, 8115, 8116};

// Null until the first has arrived.
const net::KaplaReceiveVo* info();

// The free uses that are left, or the price. Empty until the server has told both.
std::string costText(int32_t skillId);
// Casts a skill, or tells why not. Calling helpers opens the picker instead.
void useSkill(int32_t skillId);

void onInfo(platform::Ref<net::KaplaReceiveVo> info);

} // namespace KalpaLogic

} // namespace modules::djinni
