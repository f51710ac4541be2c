/*
 * Works out the rewards, the right to challenge and the log texts of a ranking duel from the
 * arguments, the hero's level and id, and the VIP table. Results are given from the attacker's
 * side throughout, so the texts for a defender have to turn them round.
 */
#include "modules/challenge/ChallengeMathLogic.h"

#include "config/StaticLookups.h"
#include "net/messages/RodeoMessages.h"
#include "stores/Hero.h"
#include "stores/Queries.h"
#include "widgets/Formats.h"
#include "widgets/Texts.h"

namespace modules::challenge::ChallengeMathLogic {

using widgets::inColour;
namespace colours = widgets::colours;

namespace {

// A loss brings half.
int64_t reward(int32_t result, int64_t perLevel) {
    // At level 50 and 300 per level, a win brings 15000 and a loss 7500. Any other result brings
    // 0.
    const int64_t full = perLevel * stores::heroLevel();
    return result == WON ? full : result == LOST ? full / 2 : 0;
}

bool isHero(uint32_t id) {
    return int32_t(id) == stores::heroId();
}

std::string nameOf(uint32_t id, const std::string& name) {
    return isHero(id) ? "你" : inColour(colours::yellow, "[" + name + "]");
}

} // namespace

int64_t getRodeoAttackMoney(int32_t result) {
    return reward(result, 300);
}

int64_t getRodeoAttackExp(int32_t result) {
    return reward(result, 1200);
}

int32_t getRodeoAttackVipLevel() {
    return config::VipConfig::getNoneCdVipLevel("arinacanbuytimes");
}

bool mayChallenge(uint32_t ownRank, uint32_t otherRank) {
    constexpr uint32_t lastOfTop = 6;
    // Rank 4 may challenge rank 3 but not rank 5, while rank 7 may challenge rank 9, because it
    // lies beyond the top six.
    return ownRank == 1 || ownRank > lastOfTop || otherRank <= ownRank;
}

std::string kingLogText(const net::RodeoLogVo& fight) {
    if (fight.nResult == LOST) return "";
    return nameOf(fight.idUser, fight.szName) + "战胜" + nameOf(fight.idTarget, fight.szTargetName) +
           "，夺取了竞技榜第一！";
}

std::string selfLogText(const net::RodeoLogVo& fight) {
    constexpr uint32_t winColour = 0x00ffff;
    const bool attacked = isHero(fight.idUser), byKing = fight.sOldRank == 1;
    // The defender wins when the attacker has lost, so the expected result depends on the hero's
    // role.
    const bool won = fight.nResult == uint32_t(attacked ? WON : LOST);
    std::string rank = "排名不变";
    // The new rank is the attacker's, and the beaten defender is shown one place below it: for a
    // new rank of 4, the attacker reads 4 and the defender 5. An attack by the first place moves
    // nobody.
    if (!byKing && fight.nResult == WON)
        rank = (attacked ? "排名升至" : "排名降至") + inColour(colours::yellow, fight.sNewRank + !attacked);
    return nameOf(fight.idUser, byKing ? "第一名" : fight.szName) + "挑战了" +
           nameOf(fight.idTarget, fight.szTargetName) + "，" +
           (won ? inColour(winColour, "你胜利了") : inColour(colours::red, "你失败了")) + "，" + rank + "。";
}

} // namespace modules::challenge::ChallengeMathLogic
