/*
 * Works out prices, scores and positions from the static tables and from what the hero owns,
 * without changing either. For books the level from levelOf is the common base: it decides the top
 * level, the score and the next item, and that item's price in turn gives the substitute in pages
 * and ingots.
 */
#include "modules/skill/SkillLogic.h"

#include "config/StaticLookups.h"
#include "config/TextHelpers.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "stores/CustomPools.h"
#include "stores/Queries.h"
#include "stores/SkillCustomPools.h"

#include <cmath>
#include <numbers>

namespace modules::skill {

using config::CheatsCfgVo;
using stores::CustomPools;

std::optional<int64_t> SkillLogic::getMoney(const config::SkillVo& skill) {
    // The price row is that of the level to be reached: a skill at level 4 reads row 5. A base of
    // 200 and a factor of 3 make 600 coins.
    const int64_t base = config::LevelExpConfig::getSkillBaseMoney(skill.level + 1);
    if (base <= 0 || !skill.getInfo()) return {};
    return base * skill.getInfo()->need_cose_money;
}

std::string SkillLogic::levelText(int32_t level) {
    return level > 0 ? "第" + config::StringUtil::getNumString(level) + "重" : "未学习";
}

std::vector<platform::Point> SkillLogic::getPoints(int32_t count, double radius) {
    std::vector<platform::Point> points;
    for (int32_t i = 0; i < count; ++i) {
        // Whole degrees: seven points stand at 0, 51, 102 and so on. For a count of 0 the loop
        // never divides.
        const int32_t degrees = i * 360 / count;
        const double angle = degrees * std::numbers::pi / 180;
        points.push_back({radius * std::sin(angle), -radius * std::cos(angle)});
    }
    return points;
}

int32_t CheatsLogic::levelOf(int32_t type) {
    const config::CheatsInfoVo* const owned = CustomPools::skills().getCheatsByType(type);
    return owned ? owned->level : 0;
}

bool CheatsLogic::isAtTopLevel(const CheatsCfgVo& book) {
    const int32_t level = levelOf(book.id);
    // An opened djinni raises the limit by one. An unlearned book is never at the top, even if its
    // limit is 0.
    return level > 0 && level >= book.maxLevel + (openSystem::OpenSystemLogic::isOpenDjinni() ? 1 : 0);
}

int32_t CheatsLogic::scoreOf(const CheatsCfgVo& book) {
    // Levels 0 and 1 both give the plain score; level 3 adds score_add twice.
    return book.score + book.score_add * std::max(levelOf(book.id) - 1, 0);
}

int32_t CheatsLogic::nextItem(const CheatsCfgVo& book) {
    return book.useBase + levelOf(book.id) + 1;
}

// Pages are rounded up, ingots are not: for an item at 250 and pages at 100 it takes 3 pages. With
// 2 in the bag 50 ingots remain, with 3 the difference is negative and becomes 0.
std::optional<CheatsLogic::Substitute> CheatsLogic::substituteFor(const CheatsCfgVo& book) {
    const config::ShopVo* const item = config::GoodsConfig::getShopVoByType(nextItem(book));
    const config::ShopVo* const page = config::GoodsConfig::getShopVoByType(PAGETYPE);
    if (!item || !page || page->price <= 0) return {};
    const int64_t held = stores::countInBag(PAGETYPE);
    return Substitute{(int64_t(item->price) + page->price - 1) / page->price,
                      std::max<int64_t>(item->price - page->price * held, 0)};
}

} // namespace modules::skill
