/*
 * Answers the lottery page's questions from the last lottery answer in the card store and the
 * mall's goods table. It keeps no state of its own, so results follow the stored answer and the
 * ten-draw box at the moment of the call.
 */
#include "modules/petCard/LotteryLogic.h"

#include "config/GameConfig.h"
#include "config/StaticLookups.h"
#include "config/TimeHelpers.h"
#include "modules/petCard/PetCardData.h"
#include "stores/PetCardRoles.h"
#include "widgets/Formats.h"

namespace modules::petCard::LotteryLogic {

static const net::PetCardOperateReceVo* info() {
    return stores::CustomPools::petCardsPools().lotteryInfoVo.get();
}

bool hasInfo() {
    return info() != nullptr;
}

uint32_t secondsUntilFree(LotteryTier tier) {
    if (!info()) return 0;
    const int32_t times[] = {info()->data3, info()->data4, info()->data5};
    // Tiers start at 1, so THOUSAND (2) reads times[1], which is data4.
    return config::UtcUtil::getSeconds(uint32_t(times[int32_t(tier) - 1]));
}

bool isFree(LotteryTier tier) {
    if (!info() || petCardData().isCosted || secondsUntilFree(tier) > 0) return false;
    // HUNDRED also needs a free draw left in data1; the other tiers depend on the countdown alone.
    return tier != LotteryTier::HUNDRED || info()->data1 > 0;
}

std::optional<int64_t> price(LotteryTier tier) {
    constexpr int32_t firstTierItem = 610010;
    constexpr int64_t paidOfTen = 9;
    const config::ShopVo* const goods =
        config::GoodsConfig::getShopVoByType(firstTierItem + int32_t(tier) - 1);
    if (!goods) return std::nullopt;
    // Ten draws cost nine: a price of 100 becomes 900.
    return goods->price * (petCardData().isCosted ? paidOfTen : 1);
}

std::string infoText(LotteryTier tier) {
    if (!info()) return "";
    if (const int64_t seconds = secondsUntilFree(tier); seconds > 0)
        return widgets::clockText(seconds) + "后免费";
    const std::string kind = config::GameConfig::isUnlimited ? "免费次数：" : "剩余次数：";
    if (tier != LotteryTier::HUNDRED) return kind + "1";
    return "今日" + kind + widgets::outOf(info()->data1, info()->data2);
}

} // namespace modules::petCard::LotteryLogic
