// The rules of the escort: taking a cart, refreshing its colour, casting its skills, and the end warning.
#pragma once

#include <cstdint>
#include <optional>
#include <string>

namespace modules::escort {

// What casting a skill of the cart, or of the city's seal, costs.
struct SkillUses {
    int32_t freeUses = 0;
    int32_t price = 0;    // ingots; 0: it cannot be bought
    int32_t paidUses = 0; // each raises the price that is shown
};

namespace UnityCarLogic {

inline constexpr int32_t REFRESH_ITEM = 610007, REPAIR_SKILL = 8000;
inline constexpr char REFRESH_COOL_DOWN[] = "carRefresk_cd";

// Each sends its request, or shows why not.
void takeCart();
void refreshColour();
void claimReward();
void castSkill(int32_t skillId, const SkillUses& uses);

// In ingots; none while the mall does not sell the refresh item.
std::optional<int32_t> refreshPrice();
// None until the server has sent the counts.
std::optional<SkillUses> cartSkillUses(int32_t skillId);
int32_t skillPrice(int32_t skillId);
std::string priceLine(const SkillUses& uses);

// Warns in the third minute before the end. It is asked at every heartbeat.
void openEnd2Hint();
bool isAboutToEnd(int32_t activityType, int64_t secondsLeft);

// Of a call for help; below 0 when it has run out.
int32_t helpSecondsLeft(uint32_t millisecondsSinceArrival);

} // namespace UnityCarLogic

} // namespace modules::escort
