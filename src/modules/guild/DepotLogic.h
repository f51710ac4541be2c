// The rules for putting items into the guild's depot and for the leader's distribution.
#pragma once

#include <cstdint>
#include <vector>

namespace modules::guild::DepotLogic {

// One distribution has at most this many item types and members.
inline constexpr int32_t MAXDOITEM = 4, MAX_MEMBERS = 20;

// The ids of the bag items that may go into the depot, in the bag's order.
std::vector<int32_t> getDepotIds();

// The steps of a distribution. Each shows the reason of a refusal.
void toggleMember(int32_t memberId);
// The largest share of a stock item that may be chosen for each ticked member; 0 when it is refused.
int32_t mostPerMember(int32_t itemType);
void choose(int32_t itemType, int32_t share);
void give();

} // namespace modules::guild::DepotLogic
