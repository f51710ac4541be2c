/*
 * Holds one battle as two fighters and a list of steps, next to the bosses and awards of the
 * dream.
 */
#include "stores/PokerDreamRoles.h"

#include "stores/Hero.h"
#include "stores/Store.h"

namespace stores {

PokerDreamRoles& CustomPools::pokerDreamRoles() {
    return theStore<PokerDreamRoles>();
}

void PokerDreamRoles::addFight(Ref<net::PokerFightReceVo> fighter) {
    fighter->create();
    Ref<net::PokerFightReceVo>& side = int32_t(fighter->userId) == heroId() ? playInfo : bossInfo;
    side = std::move(fighter);
}

net::PokerStepVo* PokerDreamRoles::getStepVo(size_t index) const {
    return index < steps_.size() ? steps_[index].get() : nullptr;
}

void PokerDreamRoles::addDreamFight(Ref<net::PokerBossVo> boss) {
    // Tested before the add, since afterwards his id would be present in either case. A boss of
    // his that is already listed keeps its place.
    const bool toFront = int32_t(boss->idDiscoverer) == heroId() && !fights.has(heroId());
    fights.add(std::move(boss));
    // The new id is last, so this turns 5, 8, 3 into 3, 5, 8.
    if (toFront) std::rotate(fights.ids()->begin(), fights.ids()->end() - 1, fights.ids()->end());
}

void PokerDreamRoles::clearDream() {
    fights.clear();
    awards.clear();
    dreamResult = nullptr;
    dreamBubble = dreamActive = dreamFightCount = nullptr;
}

void PokerDreamRoles::clear() {
    *this = {};
    cleared();
}

} // namespace stores
