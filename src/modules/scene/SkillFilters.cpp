/*
 * Judges a skill from its records. filter goes through the obstacles to a cast in a fixed order
 * and returns the first, with mana as the last. reachOf starts from the skill's row and adds a
 * signed change for each usable book in its slots; changeOf works out the size of that change from
 * the book's level and description.
 */
#include "modules/scene/SkillFilters.h"

#include "config/Descriptions.h"
#include "config/StaticRecords.h"
#include "platform/core/Numbers.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/SkillCustomPools.h"

namespace modules::scene::SkillFilters {

using config::CheatsCfgVo;
using stores::CustomPools;

namespace {

// The cost of a pet's skill is a share of the hero's maximum, in hundredths of a percent.
double manaNeeded(const config::SkillVo& skill, const config::PlayerVo& hero) {
    // With useMp 500 and maxMp 2000 this is 500 * 2000 / 10000 = 100 mana. Multiplying as double
    // avoids integer overflow.
    if (std::to_string(skill.id).starts_with('7'))
        return double(skill.getInfo()->useMp) * hero.maxMp / 10'000;
    return skill.getNeedMp();
}

// The units digit of `aboutTarget` names the book's first or second property, or its fixed value. Unlike the
// description, a cast counts the first level as a step.
int32_t changeOf(const CheatsCfgVo& book, int32_t level) {
    constexpr int32_t fixedValue = 3, falls = 1, grows = 2;
    const int32_t source = book.aboutTarget % 10;
    if (source == fixedValue) return book.aboutTargetValue;
    if (source != 1 && source != 2) return 0;

    int32_t kind = 0;
    // Used for reading alone: the callback notes the number in the placeholder whose index
    // matches, and the resulting text is thrown away.
    config::fillPlaceholders(book.des, [&](int32_t number, int32_t index) {
        if (index == source) kind = number;
        return std::string();
    });
    const double base = source == 1 ? book.baseProp1 : book.baseProp2;
    const double steps = level * (source == 1 ? book.addValue1 : book.addValue2);
    // With base 2 and 1 per level, level 3 gives 5 when growing and -1 when falling. Any other
    // kind gives 0.
    return platform::toInt(kind == falls ? base - steps : kind == grows ? base + steps : 0);
}

} // namespace

Result filter(const config::SkillVo* skill) {
    const stores::CustomRoles& roles = CustomPools::customRoles();
    const config::SkillCfgVo* const row = skill ? skill->getInfo() : nullptr;
    // The rest reads the row and the hero's record, so this test has to stay first.
    if (!row || skill->level == 0 || !roles.hero()) return UNABLE;
    if (skill->isCooling) return COOLING;
    // Skills with another target count need no selection, so neither test applies to them.
    if (row->target == 1) {
        if (roles.selectedID == 0) return NOTARGET;
        if (roles.distaneByHero(roles.selectedID) > row->distance) return TOOFEARTHER;
    }
    return roles.hero()->mp < manaNeeded(*skill, *roles.hero()) ? POOLMAGIC : READY;
}

Reach reachOf(const config::SkillCfgVo& row) {
    constexpr int32_t changesTargets = 1, changesRadius = 2, adds = 1, subtracts = 2;
    Reach reach{row.target, row.distance};
    const stores::SkillCustomPools& skills = CustomPools::skills();
    const auto slots = skills.slots.find(row.skillid);
    if (slots == skills.slots.end()) return reach;

    for (const auto& slot : slots->second) {
        // A slot without a book, or whose book lacks a record, is skipped.
        const auto* const owned = slot->cheatsId > 0 ? skills.getCheatsById(slot->cheatsId) : nullptr;
        const CheatsCfgVo* const book =
            owned ? CustomPools::staticData().skillCheats.find(owned->type) : nullptr;
        if (!book) continue;
        const int32_t sign = book->aboutTargetType == adds ? 1 : book->aboutTargetType == subtracts ? -1 : 0;
        // An aboutTarget of 13 with aboutTargetType 2 and a fixed value of 2 takes 2 from the
        // targets.
        const int32_t change = sign * changeOf(*book, owned->level);
        if (book->aboutTarget / 10 == changesTargets) reach.targets += change;
        if (book->aboutTarget / 10 == changesRadius) reach.radius += change;
    }
    return reach;
}

} // namespace modules::scene::SkillFilters
