/*
 * Counts calendar days since a date and draws the cards of the daily prize. The day count starts
 * at local midnight, not at the hour of the date, and the draw reads its prizes from the static
 * table's row for the day.
 */
#include "stores/LoginPrizeData.h"

#include "config/CommonData.h"
#include "config/StaticRecords.h"
#include "platform/core/Clock.h"
#include "platform/core/Random.h"
#include "platform/utils/StringUtils.h"

namespace stores {

using config::CommonData;
using config::ItemVo;
using platform::StringUtils;

LoginPrizeData& CustomPools::loginPrizeData() {
    return theStore<LoginPrizeData>();
}

uint32_t getDayTillNow(int64_t date) {
    constexpr int64_t day = 24 * 60 * 60 * 1000;
    if (date == 0) return 0;
    platform::LocalDate midnight = platform::localDate(date);
    midnight.hours = midnight.minutes = midnight.seconds = midnight.milliseconds = 0;
    const int64_t elapsed = CommonData::systemDate - platform::epochOf(midnight);
    // Rounds up to whole days: for a date at 15:00, 10:00 the next morning is 34 hours after
    // midnight and gives 2. A clock that is still behind the date gives 0.
    return elapsed > 0 ? uint32_t((elapsed + day - 1) / day) : 0;
}

uint32_t LoginPrizeData::getCreateRoleDay() {
    return getDayTillNow(CommonData::createRoleDate);
}

std::vector<platform::Ref<ItemVo>> LoginPrizeData::getRandomItems(int32_t day) {
    constexpr size_t cards = 9;
    const config::LoginPrizeVo* const row = CustomPools::staticData().loginPrizeCfg.find(day);
    std::vector<std::vector<std::string>> prizes; // each an item type and an amount
    // A row reads type*amount#type*amount. Entries without an amount are dropped, so both parts
    // can be read below.
    for (const std::string& entry : StringUtils::split(row ? row->prizes : "", "#"))
        if (auto parts = StringUtils::split(entry, "*"); parts.size() >= 2)
            prizes.push_back(std::move(parts));

    std::vector<platform::Ref<ItemVo>> items;
    // Prizes are not taken out, so one may fill several cards. The check for an empty list
    // prevents a draw from nothing.
    while (!prizes.empty() && items.size() < cards) {
        const auto& prize = prizes[size_t(platform::randomBelow(int(prizes.size())))];
        const auto item = platform::make<ItemVo>();
        item->type = platform::Value(prize[0]).integer();
        item->amount = platform::Value(prize[1]).integer();
        items.push_back(item);
    }
    return items;
}

} // namespace stores
