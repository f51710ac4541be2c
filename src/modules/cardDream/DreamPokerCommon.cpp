/*
 * Gives access to the replay's position and to the player's two settings for it. The cursor itself
 * lies in the card dream store, so clearing or refilling that store affects what these methods
 * return. The settings are read from local storage at each call and not cached.
 */
#include "modules/cardDream/DreamPokerCommon.h"

#include "modules/storage/LocalStorageManager.h"
#include "platform/core/Numbers.h"
#include "stores/PokerDreamRoles.h"

namespace modules::cardDream {

using storage::LocalStorageManager;
using stores::CustomPools;

constexpr std::string_view POKER_ATT_SPEED = "poker_att_speed", POKER_ATT_SIMPLE = "poker_att_simple";

net::PokerStepVo* DreamPokerCommon::stepVo() {
    const auto& dream = CustomPools::pokerDreamRoles();
    return dream.getStepVo(dream.step);
}

net::PokerStepVo* DreamPokerCommon::endStepVo() {
    const auto& dream = CustomPools::pokerDreamRoles();
    // Tested first, so that an empty store does not lead to an index below 0.
    return dream.length() > 0 ? dream.getStepVo(dream.length() - 1) : nullptr;
}

void DreamPokerCommon::stepComplete() {
    // Has no upper limit: after the last step stepVo gives null, which marks the end.
    ++CustomPools::pokerDreamRoles().step;
}

int32_t DreamPokerCommon::speed() {
    const platform::Value stored = LocalStorageManager::getInstance().getClientData(POKER_ATT_SPEED);
    // A stored 0 becomes 1 and a stored 9 becomes 3, so changeSpeed starts from a valid speed too.
    return std::clamp(platform::toInt(stored.number()), 1, MAXSPEED);
}

void DreamPokerCommon::changeSpeed() {
    LocalStorageManager::getInstance().setClientData(POKER_ATT_SPEED, speed() % MAXSPEED + 1);
}

bool DreamPokerCommon::simpleFight() {
    return LocalStorageManager::getInstance().getClientData(POKER_ATT_SIMPLE).truth();
}

void DreamPokerCommon::setSimpleFight(bool simple) {
    LocalStorageManager::getInstance().setClientData(POKER_ATT_SIMPLE, simple);
}

} // namespace modules::cardDream
