/*
 * Turns the server's records of top-up rewards into what views show, without state of its own. One
 * part maps an entry's kind to its text and progress, and builds its item list and period. The
 * other reads a points record: integralProgress takes its tier from getIntegralGrade, so label and
 * bar agree.
 */
#include "modules/hall/RechAwardLogic.h"

#include "config/FeatureRecords.h"
#include "net/messages/ItemMessages.h"
#include "platform/core/Clock.h"
#include "stores/ItemHelpers.h"

namespace modules::hall::RechAwardLogic {

RechAwardType typeOf(int32_t kind) {
    using Type = RechAwardType;
    constexpr std::string_view sum = "累计充值满&元宝即可领取！", spend = "充值获得等额点数，消耗点数领取",
                               single = "单笔充值每&元宝领取一次";
    static const std::map<int32_t, Type> types = {
        {1, {"只要充值任意金额即可领取价值2888元宝的超值奖励"}},
        {2, {sum, Type::total}},
        {3, {spend, Type::points}},
        {4, {"当日累计充值满&元宝即可领取！"}},
        {5, {"当日充值获得等额点数，消耗点数领取", Type::points}},
        {6, {"本周累计充值满&元宝即可领取！"}},
        {7, {"本周内充值获得等额点数，消耗点数领取", Type::points}},
        {8, {"本月累计充值满&元宝即可领取！"}},
        {9, {"本月内充值获得等额点数，消耗点数领取", Type::points}},
        // Events between two dates, then events that count from the server's opening.
        {100, {single, Type::count}},
        {101, {sum}},
        {102, {spend, Type::points}},
        {103, {single, Type::count}},
        {104, {sum}},
        {105, {spend, Type::points}},
    };
    // An unknown kind gives an empty text and no progress, so it is not repeatable.
    return types.contains(kind) ? types.at(kind) : Type{};
}

std::vector<platform::Ref<config::ItemVo>> getShowItems(const net::RechAwardVo& entry) {
    using net::MoneyType;
    std::vector<platform::Ref<config::ItemVo>> items;
    const auto addMoney = [&](int32_t amount, int32_t type) {
        if (amount > 0) items.push_back(stores::ItemUtil::moneyToItem(amount, type));
    };
    addMoney(entry.coins, MoneyType::COINS_TYPE);
    addMoney(entry.tikets, MoneyType::TIKETS_TYPE);
    addMoney(entry.cash, MoneyType::CASH_TYPE);
    items.insert(items.end(), entry.items.begin(), entry.items.end());
    return items;
}

std::string periodText(const net::RechAwardVo& entry, int64_t nowSeconds) {
    constexpr int64_t year = 365 * 24 * 60 * 60;
    // The distance counts both ways, so an end long past, such as 0, also gives no text.
    if (std::abs(entry.endTime - nowSeconds) >= year) return "";
    const auto day = [](int64_t seconds) {
        // localDate takes milliseconds, and its month counts from 0.
        const platform::LocalDate date = platform::localDate(seconds * 1000);
        return std::to_string(date.month + 1) + "月" + std::to_string(date.day) + "日";
    };
    return "(" + day(entry.startTime) + "-" + day(entry.endTime) + ")";
}

// Thresholds must ascend, since the search stops at the first one not reached. With {0, 100, 500},
// a value of 100 gives tier 1. The first threshold is not compared, so a lower value, or an empty
// list, gives 0.
size_t getIntegralGrade(const config::IntegralVo& points) {
    size_t tier = 0;
    while (tier + 1 < points.ratioRmbs.size() && points.ratioRmbs[tier + 1] <= points.useRmbValue) ++tier;
    return tier;
}

// A tier fills a quarter of the bar whatever its span. With {0, 100, 500, 1000, 2000}, 300 is
// halfway through tier 1: 0.25 * (1 + 0.5) = 0.375.
double integralProgress(const config::IntegralVo& points) {
    constexpr double step = 0.25;
    const size_t tier = getIntegralGrade(points);
    if (tier + 1 >= points.ratioRmbs.size()) return 1;
    const double lower = points.ratioRmbs[tier], span = points.ratioRmbs[tier + 1] - lower;
    if (span <= 0) return 0;
    return std::clamp(step * (double(tier) + (points.useRmbValue - lower) / span), 0.0, 1.0);
}

} // namespace modules::hall::RechAwardLogic
