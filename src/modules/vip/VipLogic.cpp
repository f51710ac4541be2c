#include "modules/vip/VipLogic.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/vip/VipData.h"
#include "platform/core/Numbers.h"
#include "platform/utils/StringUtils.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"
#include "stores/VipLevel.h"

namespace modules::vip::VipLogic {

using config::VipConfig;
using stores::CustomPools;

namespace {

// Each text is an item type, "*" and a count.
std::vector<Prize> prizes(std::initializer_list<std::string_view> texts) {
    const auto number = [](const std::string& text) { return platform::toInt(platform::parseNumber(text)); };
    std::vector<Prize> found;
    for (const std::string_view text : texts) {
        if (text.empty()) continue;
        const auto pieces = platform::StringUtils::split(text, "*");
        found.push_back({number(pieces[0]), pieces.size() > 1 ? number(pieces[1]) : 0});
    }
    return found;
}

bool hasBit(uint32_t bits, int64_t index) {
    return index >= 0 && index < 32 && (bits >> index & 1);
}

} // namespace

int32_t vip() {
    return stores::vipLevel();
}

int32_t getLevelMaxExp(int32_t level) {
    const auto* const next = VipConfig::getVipStaticVo(level + 1);
    return next ? next->maxexp : 0;
}

uint32_t getNextLevelSub(int32_t level) {
    return uint32_t(getLevelMaxExp(level)) - uint32_t(stores::hero() ? stores::hero()->vip : 0);
}

std::vector<Prize> getVipLevelAward(int32_t level) {
    const auto* const row = VipConfig::getVipStaticVo(level);
    if (!row) return {};
    return prizes(
        {row->vipPrize1, row->vipPrize2, row->vipPrize3, row->vipPrize4, row->vipPrize5, row->vipPrize6});
}

std::vector<Prize> getVipDayAward(int32_t level) {
    const auto* const row = VipConfig::getVipStaticVo(level);
    if (!row) return {};
    return prizes({row->dayPrize1, row->dayPrize2, row->dayPrize3});
}

std::vector<int32_t> getVipDayAwardList() {
    std::vector<int32_t> levels;
    for (const auto& [level, row] : CustomPools::staticData().vipConfig)
        if (row->dayPrize1 != "0" || row->dayPrize2 != "0" || row->dayPrize3 != "0") levels.push_back(level);
    return levels;
}

bool vipLevelGiftIsGet(int32_t level) {
    return hasBit(vipData().vipLevelGiftState, int64_t(level) - 1);
}

bool vipDayGiftIsGet(int32_t level) {
    constexpr int64_t firstBit = 7; // the lower ones belong to daily tasks
    return hasBit(vipData().vipGiftState, firstBit + level);
}

std::vector<const config::VipDesVo*> vipConfigData() {
    std::vector<const config::VipDesVo*> rows;
    for (const auto& [key, row] : CustomPools::staticData().vipDesConfig) rows.push_back(row);
    std::ranges::stable_sort(rows, {}, &config::VipDesVo::sort);
    return rows;
}

int32_t getQHNoCdVip() {
    for (const auto& [level, row] : CustomPools::staticData().vipConfig)
        if (row->enhancequipnocd == 1) return row->level;
    return 0;
}

bool isQHNoCD() {
    return vip() >= getQHNoCdVip();
}

} // namespace modules::vip::VipLogic
