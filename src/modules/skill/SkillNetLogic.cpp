/*
 * Packs requests about skills and books into messages and sends them off; nothing is returned or
 * stored here. Queries and slot changes go out plainly, while learning and raising a level carry a
 * guard against repeats.
 */
#include "modules/skill/SkillNetLogic.h"

#include "net/Requests.h"
#include "net/messages/GrowthMessages.h"
#include "net/messages/SmallActionType.h"

namespace modules::skill {

using net::CheatsSendVo;
using net::PlayerSmallActionType;

void SkillNetLogic::skillLearnAndUpLevel(int32_t skillId, int32_t level) {
    // One request serves both learning and raising a level. Its guard is tied to the skill action
    // message, not to a plain once.
    net::smallAction(PlayerSmallActionType::MSG_SMALL_ACTION_REQUESTLEARNMAGIC, {skillId, level},
                     net::onceUntil(net::Protocol::MSG_SKILLACTION));
}

void SkillNetLogic::requestSkillScore() {
    net::smallAction(PlayerSmallActionType::MSG_SKILL_SCORE_REQUEST);
}

void SkillCheatsNetAction::requestSlots() {
    net::send(CheatsSendVo(CheatsSendVo::QUERY_SLOTS));
}

void SkillCheatsNetAction::requestCheats() {
    net::send(CheatsSendVo(CheatsSendVo::QUERY_CHEATSLIST));
}

void SkillCheatsNetAction::useCheats(int32_t skillId, int32_t slot, int32_t bookId) {
    // The server gets bare numbers, so their order is their meaning: skill, slot, book.
    net::send(CheatsSendVo(CheatsSendVo::USE_CHEATS, {skillId, slot, bookId}));
}

void SkillCheatsNetAction::unUseCheats(int32_t skillId, int32_t slot) {
    net::send(CheatsSendVo(CheatsSendVo::UNUSE_CHEATS, {skillId, slot}));
}

void SkillCheatsNetAction::learnCheats(int32_t type) {
    // Sent with net::once, as is uplevelCheats, unlike the queries and slot changes above.
    net::send(CheatsSendVo(CheatsSendVo::LEARN_CHEATS, {type}), net::once);
}

void SkillCheatsNetAction::uplevelCheats(int32_t type) {
    net::send(CheatsSendVo(CheatsSendVo::UPLEVEL_CHEATS, {type}), net::once);
}

} // namespace modules::skill
