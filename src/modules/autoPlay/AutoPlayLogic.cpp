/*
 * Compares the hero's health and mana with the saved thresholds on a timer and passes what is low
 * to the potion logic.
 */
#include "modules/autoPlay/AutoPlayLogic.h"

#include "config/RoleRecords.h"
#include "config/ServerClock.h"
#include "modules/skill/EatFilterLogic.h"
#include "stores/AutoPlayCustomObj.h"
#include "stores/Hero.h"
#include "widgets/Refuse.h"

namespace modules::autoPlay::AutoPlayLogic {

static bool wantsPotion(double value, double most, double threshold, uint32_t reserve,
                        std::string_view ranOut) {
    // Thresholds are fractions: 300 of 1000 is 30, below 50 for a threshold of 0.5. A maximum of 0
    // counts as not low, which avoids the division.
    const bool isLow = most > 0 && value / most * 100 < threshold * 100;
    // The refusal is reached only when the value is low and the reserve is empty.
    return isLow && (reserve > 0 || widgets::refuse(ranOut));
}

void useDrugOnHeart() {
    constexpr int64_t checkSeconds = 6;
    const config::PlayerVo* const hero = stores::hero();
    // Second 12 passes and second 13 does not. A dead hero drinks nothing.
    if (!hero || hero->hp == 0 || config::serverSeconds() % checkSeconds != 0) return;
    const auto& saved = *stores::AutoPlayCustomObj::getInstance().saveVo;
    const bool health = wantsPotion(hero->hp, hero->maxHp, saved.redNum, hero->curHpBag, "血药储量不足");
    const bool mana = wantsPotion(hero->mp, hero->maxMp, saved.blueNum, hero->curMpBag, "法力储量不足");
    if (health) skill::EatFilterLogic::filterUseHp();
    if (mana) skill::EatFilterLogic::filterUseMp();
}

} // namespace modules::autoPlay::AutoPlayLogic
