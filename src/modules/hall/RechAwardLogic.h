// The kinds of rewards for top-ups, the items that a reward shows, and the tier of the weekly rebate.
#pragma once

#include "net/messages/AwardMessages.h"

namespace config {
struct IntegralVo;
}

namespace modules::hall {

struct RechAwardType {
    // What stands above the claim button. Kinds with `points` or `count` can be claimed again and again.
    enum Progress { none, total /* the hero's top-ups */, points, count /* a badge with the claims left */ };

    std::string_view text; // "&" stands for the entry's payValue
    Progress progress = none;

    bool repeatable() const { return progress == points || progress == count; }
};

namespace RechAwardLogic {

RechAwardType typeOf(int32_t kind); // without a text for an unknown kind
// Coins, gift money, ingots, then the items.
std::vector<platform::Ref<config::ItemVo>> getShowItems(const net::RechAwardVo& entry);
// "(3月1日-3月7日)", or nothing when the end is a year or more away from now.
std::string periodText(const net::RechAwardVo& entry, int64_t nowSeconds);

size_t getIntegralGrade(const config::IntegralVo& points);
double integralProgress(const config::IntegralVo& points); // 0 to 1

} // namespace RechAwardLogic

} // namespace modules::hall
