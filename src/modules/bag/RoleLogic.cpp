/*
 * Turns the hero's record and the server's list of advanced values into titled texts, in the order
 * in which they are returned. Basic attributes come from the record alone, advanced ones from
 * fixed places in the reply plus one value from the city war store. Experience and the mount's
 * effect also depend on whether the djinni system is open.
 */
#include "modules/bag/RoleLogic.h"

#include "config/FeatureLookups.h"
#include "config/RoleRecords.h"
#include "config/StaticLookups.h"
#include "modules/djinni/DjinniLogic.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "stores/CityWarCustomData.h"
#include "widgets/Formats.h"

namespace modules::bag::RoleLogic {

using openSystem::OpenSystemLogic::isOpenDjinni;
using std::to_string;

namespace {

// The bonus is in ten-thousandths of the value.
std::string withBonus(int64_t value, int64_t bonus) {
    // A value of 2000 with a bonus of 1500 gives 2300. The division drops fractions, so 333 with
    // 150 gains 4. The 64-bit parameters keep the product from overflowing for ordinary 32-bit
    // values.
    return to_string(value + value * bonus / 10'000);
}

std::string experience(const config::PlayerVo& hero) {
    const int32_t needed = config::LevelExpConfig::getRoleUpLevelExp(hero.level);
    // The switch comes one point before the full amount: with 1000 needed, at 999. The sum is
    // widened first so that adding 1 cannot overflow a 32-bit value.
    if (int64_t(hero.exp) + 1 >= needed && isOpenDjinni()) return djinni::DjinniLogic::getFlyExpStr(hero);
    return widgets::outOf(hero.exp, needed);
}

std::string mountEffect(int32_t lookId) {
    // An id of 0 or less gives an empty text. The check comes before the cast, which would turn a
    // negative id into a huge one.
    return lookId > 0 ? config::MriageStaticConfig::getModeById(uint32_t(lookId), isOpenDjinni()) : "";
}

} // namespace

std::vector<Attribute> basicAttributes(const config::PlayerVo& hero) {
    return {{"经验", experience(hero)},
            {"生命", widgets::outOf(hero.hp, hero.maxHp)},
            {"法力", widgets::outOf(hero.mp, hero.maxMp)},
            {"攻击", withBonus(hero.attackPower, hero.addAtttackPower)},
            {"防御", withBonus(hero.defensePower, hero.addDefensePower)},
            {"暴击", widgets::percentText(hero.crit)},
            {"防暴", widgets::percentText(hero.defenseCrit)},
            {"命中", widgets::percentText(hero.hitPower)},
            {"闪避", widgets::percentText(hero.dodge)}};
}

std::vector<Attribute> advancedAttributes(const net::PlayerSmallActionReceiveVo& reply) {
    const auto& values = reply.params; // the first is the role's id
    // The values are known by their place alone, so the order here must match the server's. Places
    // up to 19 are read, which means that the reply has to hold at least 20 values. 帮派贡献 uses two
    // of them, 16 and 17.
    return {{"攻击强化", widgets::percentText(values[1])},
            {"防御强化", widgets::percentText(values[2])},
            {"反弹伤害", widgets::percentText(values[3])},
            {"减免伤害", widgets::percentText(values[4])},
            {"生命药瓶治疗量", to_string(values[5]) + "/6秒"},
            {"法力药瓶治疗量", to_string(values[6]) + "/6秒"},
            {"坐骑特效", mountEffect(values[7])},
            {"抗眩晕", widgets::percentText(values[8])},
            {"抗冰冻", widgets::percentText(values[9])},
            {"抗沉默", widgets::percentText(values[10])},
            {"抗麻痹", widgets::percentText(values[11])},
            {"抗毒伤", widgets::percentText(values[12])},
            {"抗反伤", widgets::percentText(values[13])},
            {"抗吸血", widgets::percentText(values[14])},
            {"抗抽蓝", widgets::percentText(values[15])},
            {"帮派贡献", widgets::outOf(values[16], values[17])},
            {"PK恶名值", to_string(values[18]) + "/10（野外地图在线20分钟降低一点）"},
            {"VIP等级", values[19] > 0 ? to_string(values[19]) + "级VIP" : "非VIP用户"},
            {"荣誉值", to_string(stores::CityWarCustomData::getInstance().cityWarValue)}};
}

} // namespace modules::bag::RoleLogic
