/*
 * Checks line-up actions locally and passes them on as requests; the store is not changed here.
 * Slots count within a team, while positions span all teams, and positionOf() converts for the
 * team now selected. The actions that return bool give false after showing a hint through
 * refuse().
 */
#include "modules/petCard/LineupLogic.h"

#include "config/FeatureLookups.h"
#include "modules/petCard/PetCardNetAction.h"
#include "stores/PetCardRoles.h"
#include "widgets/Refuse.h"

namespace modules::petCard::LineupLogic {

using stores::CustomPools;
using stores::PetCardRoles;
using widgets::refuse;

// refuse() shows the hint and returns false, so the negation makes this true while an answer is
// outstanding.
bool mustWait() {
    return PetCardNetAction::isWaiting() && !refuse("请稍候...");
}

// Team index 0 leaves the slot as it is, and each further team adds TEAM_STRIDE. putToWork() takes
// the remainder to get the slot back.
int32_t positionOf(int32_t slot) {
    return int32_t(int64_t(PetCardRoles::currentTeamIndex) * PetCardRoles::TEAM_STRIDE + slot);
}

// Null both for an empty slot and for a card id that the store does not hold.
PetCardVo* cardInSlot(int32_t slot) {
    const auto& working = CustomPools::petCardsPools().workViceCards;
    const auto found = working.find(positionOf(slot));
    return found == working.end() ? nullptr : PetCardLogic::card(found->second);
}

// Runs 0, 1, 2 and back to 0. In unsigned arithmetic an index of -1 gives 0, not a negative team.
int32_t nextTeam() {
    constexpr uint32_t teams = 3;
    return int32_t((uint32_t(PetCardRoles::currentTeamIndex) + 1) % teams);
}

void switchTeam() {
    PetCardNetAction::requestChangeTeamIndex(nextTeam());
}

// A main card needs no slot. For the others position 0 means that no place is free.
bool putToWork(const PetCardVo& card, std::string_view noSlotHint) {
    if (PetCardLogic::checkIsMainCard(card.cardType)) return PetCardNetAction::requestMainWork(card.cardId);
    const int32_t position = CustomPools::petCardsPools().getNullPosition();
    if (position == 0) return refuse(noSlotHint);
    if (!PetCardLogic::isSlotOpen(position % PetCardRoles::TEAM_STRIDE))
        return refuse("剩余上限位未开启，提升角色等级可开启更多上阵位");
    return PetCardNetAction::requestViceWork(card.cardId, position);
}

bool sendToRest(const PetCardVo& card) {
    if (PetCardLogic::checkIsMainCard(card.cardType)) {
        PetCardNetAction::requestMainRest();
        return true;
    }
    if (PetCardLogic::isCardBagFull()) return refuse("梦灵空间已满");
    PetCardNetAction::requestViceRest(card.position);
    return true;
}

bool moveToSlot(const PetCardVo& card, int32_t slot) {
    if (!PetCardLogic::isSlotOpen(slot))
        return refuse("目标位置需要角色等级达到" + std::to_string(PetCardLogic::positionLimit(slot)) +
                      "级开启");
    PetCardNetAction::requestChangeCard(card.cardId, card.position, positionOf(slot));
    return true;
}

// Builds a new card at level 1 from the type's base values, without setting a card id; null if the
// type has no row.
platform::Ref<PetCardVo> previewOf(int32_t type) {
    const auto* const row = config::PokerConfig::getPokerTypeVo(uint32_t(type));
    if (!row) return nullptr;
    const auto card = platform::make<PetCardVo>();
    card->cardType = type;
    card->star = int32_t(row->star_init);
    card->level = 1;
    card->hp = int32_t(row->hp_base);
    card->mp = int32_t(row->mp_base);
    card->att = int32_t(row->atk_base);
    card->def = int32_t(row->def_base);
    return card;
}

} // namespace modules::petCard::LineupLogic
