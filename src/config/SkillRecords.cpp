/*
 * Works out what a skill costs, needs and does at its level from its row in the static tables, and
 * turns that into the texts shown to the player. Values grow in a straight line from level 1.
 * skillProperty supplies the numbers, and the two description methods put them into the row's
 * placeholders. The methods look the row up anew at each call and have a neutral answer when there
 * is none.
 */
#include "config/SkillRecords.h"

#include "config/CommonData.h"
#include "config/Descriptions.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "platform/text/Markup.h"

#include <cmath>

namespace config {

// The end time is cleared when it is read, which is why levCD_ is mutable. The product needs 64
// bits: 1700000000 seconds are 1700000000000 milliseconds. While the clock still stands at 0,
// nothing expires.
int32_t SkillVo::levCD() const {
    if (levCD_ > 0 && levCD_ * int64_t(1000) < CommonData::systemDate) levCD_ = 0;
    return levCD_;
}

SkillCfgVo* SkillVo::getInfo() const {
    return Pools::staticData().skillCfg.find(id);
}

// With needLevel 10 and needLevelAdd 5, a skill at level 3 gives (3 + 1) * 5 + 10 = 30. One that
// is not learned, or has no row, gives 1.
int32_t SkillVo::getSkillLevel() const {
    const SkillCfgVo* info = getInfo();
    return level <= 0 || !info ? 1 : (level + 1) * info->needLevelAdd + info->needLevel;
}

// If getSkillLevel gives 30, a hero of level 29 finds the skill LOCKED and one of level 30 ENABLE.
// Without a hero in the pool a learned skill counts as ENABLE.
SkillVo::Statu SkillVo::statu() const {
    if (level == 0) return UNANBLE;
    const RoleVo* hero = Pools::roles ? Pools::roles->getObject<RoleVo>(Pools::roles->heroid) : nullptr;
    return hero && getSkillLevel() > hero->level ? LOCKED : ENABLE;
}

std::string SkillVo::getSkillName() const {
    const SkillCfgVo* info = getInfo();
    return info ? info->skillName : "";
}

// Level 1 costs useMp alone, and each further level adds useMpAdd.
int32_t SkillVo::getNeedMp() const {
    const SkillCfgVo* info = getInfo();
    return info ? info->useMp + info->useMpAdd * (level - 1) : 0;
}

double skillProperty(const SkillCfgVo& skill, int32_t property, int32_t level) {
    if (level == 0) return 0;
    // The base is the value at level 1: base 100 and step 20 give 140 at level 3.
    const auto at = [level](double base, double step) { return base + step * (level - 1); };
    const auto value = [&]() -> double {
        switch (property) {
        case 1:
            return at(skill.power, skill.power_add);
        case 2:
            // Rounds to a whole number before dividing, so 1234.5 becomes 1235 and then 12.35.
            // Property 6 divides without rounding.
            return std::floor(at(skill.power, skill.power_add) + 0.5) / 100;
        case 3:
            return at(skill.power1, skill.power1_add);
        case 4:
            return at(skill.status_power, skill.status_add);
        case 5:
            return at(skill.stay_sec, skill.stay_sec_add);
        case 6:
            return at(skill.status_power, skill.status_add) / 100;
        case 7:
            // Drops the fraction after dividing by 1000: 2500 gives 2.
            return std::trunc(at(skill.cdTime, skill.cdTimeAdd) / 1000);
        default:
            return 0;
        }
    };
    // A negative step can carry a value below zero at high levels: base 100 and step -30 give -20
    // at level 5, which becomes 0.
    return std::max(0.0, value());
}

std::string SkillVo::getEffectDes() const {
    const SkillCfgVo* info = getInfo();
    if (!info) return "";
    return fillPlaceholders(info->skillEffectDes, [&](int32_t property, int32_t) {
        return shownValue(skillProperty(*info, property, level));
    });
}

std::string SkillVo::getAllDes() const {
    const SkillCfgVo* info = getInfo();
    if (!info) return "";
    std::string text = fillPlaceholders(info->skillEffectDes, [&](int32_t property, int32_t) {
        const double now = skillProperty(*info, property, level);
        // For a skill at level 0 the present value is 0, so the step is the whole value of level
        // 1.
        const double more = skillProperty(*info, property, level + 1) - now;
        // Takes the sign of the step so that it pushes away from zero both ways. A step of
        // 0.0999999999 becomes 9.99999999 + 0.000001, is cut to 10 and shows as 0.1.
        const double tolerance = std::copysign(1e-6, more); // 0.6 - 0.5 is slightly less than 0.1
        return shownValue(now) + "(" + shownStep(std::trunc(more * 100 + tolerance) / 100) + ")";
    });
    if (getNeedMp() > 0) text += "    法力消耗:" + platform::coloured("#00fff0", std::to_string(getNeedMp()));
    return text;
}

void SkillVo::fields(Fields& f) {
    BaseVo::fields(f);
    // Reading by name goes through levCD as well, so a time that has passed reads as 0 there too.
    f.accessor<int32_t>(
        "levCD", [this] { return levCD(); }, [this](int32_t time) { setLevCD(time); });
    FIELDS(f, level, isCooling, bindPetId);
}

BuffConfigVo* BuffVo::getInfo() const {
    return Pools::staticData().buffCfg.find(nId);
}

void BuffVo::fields(Fields& f) {
    FIELDS(f, nAction, idUser, nId, nTime, nCount, nPower, nAttackID, nParam1, nParam2, nParam3, nParam4,
           comps, isComped, powers);
}

void CheatsInfoVo::fields(Fields& f) {
    FIELDS(f, id, type, level, param1, param2, param3);
}

void CheatsSlotVo::fields(Fields& f) {
    FIELDS(f, skillId, color, cheatsId);
}

} // namespace config
