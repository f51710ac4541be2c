/*
 * Holds the decisions of the card dream apart from its views: whether a request may be sent, what
 * it costs and how a finished battle is read. The checks look at the stores and show their reason
 * themselves, so a caller just stops on false. The battle functions work on the records passed in
 * and take the last step of the replay. They trust its health values only if that step is a
 * FINISH.
 */
#include "modules/cardDream/DreamLogic.h"

#include "config/FeatureLookups.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "platform/core/Clock.h"
#include "platform/utils/StringUtils.h"
#include "stores/PetCardRoles.h"
#include "stores/PokerDreamRoles.h"
#include "stores/Queries.h"
#include "widgets/ItemLooks.h"
#include "widgets/Price.h"
#include "widgets/Refuse.h"

#include <cstdio>

namespace modules::cardDream::DreamLogic {

using net::PokerFightReceVo;
using net::PokerStepVo;
using stores::CustomPools;
using widgets::refuse;

namespace {

// Accepts null, so a battle without steps counts as unfinished.
bool isFinish(const PokerStepVo* step) {
    return step && step->effect == PokerStepVo::FINISH;
}

} // namespace

bool mayFight() {
    if (CustomPools::petCardsPools().workMainCard == 0) return refuse("无上阵主卡");
    const auto& count = CustomPools::pokerDreamRoles().dreamFightCount;
    // A count that has not arrived yet does not stop the fight.
    if (count && count->fightsLeft() == 0) return refuse("挑战次数不足");
    return true;
}

std::optional<int64_t> mallPrice(int32_t itemType) {
    const config::ShopVo* const goods = config::GoodsConfig::getShopVoByType(itemType);
    if (!goods) return std::nullopt;
    return goods->price;
}

bool canPay(int32_t itemType, int64_t count) {
    // With 5 needed, 3 in the bag and a price of 10, the hero must afford 2 * 10 = 20 ingots.
    // Nothing is bought here.
    const int64_t shortfall = count - stores::countInBag(itemType);
    if (shortfall <= 0) return true;
    const auto price = mallPrice(itemType);
    // What the mall does not sell cannot be made up with ingots, however many there are.
    if (!price) return refuse(widgets::itemName(itemType) + "数量不足");
    return widgets::affords(widgets::Price::ingots(*price * shortfall));
}

int64_t missingChallenges() {
    const auto& count = CustomPools::pokerDreamRoles().dreamFightCount;
    // Computed in signed 64 bits: 3 left of 10 gives 7, while 12 left of 10 gives -2, which is
    // raised to 0.
    return count ? std::max<int64_t>(int64_t(count->mostFights()) - count->fightsLeft(), 0) : 0;
}

std::string eventTime(uint32_t epochSeconds) {
    const platform::LocalDate date = platform::localDate(int64_t(epochSeconds) * 1000);
    char text[64];
    // The month counts from 0, so March is 2 and is printed as 03.
    std::snprintf(text, sizeof text, "%04d-%02d-%02d-%02d:%02d", date.year, date.month + 1, date.day,
                  date.hours, date.minutes);
    return text;
}

std::vector<Counter> countersOf(int32_t bossType) {
    std::vector<Counter> counters;
    const auto* const boss = config::PokerConfig::getPokerTypeVo(uint32_t(bossType));
    const size_t count = boss ? boss->getPressIds().size() : 0;
    for (size_t i = 0; i < count; ++i) {
        const auto fields = platform::StringUtils::split(boss->getPressById(i), "*");
        // The text "3*2" gives card type 3 and multiple 2. A part that is absent gives 0, and a
        // boss without a row has no counters.
        const auto whole = [&](size_t at) {
            return at < fields.size() ? platform::toInt(platform::Value(fields[at]).number()) : 0;
        };
        counters.push_back({whole(0), whole(1)});
    }
    return counters;
}

int32_t byRole(const PokerFightReceVo& side, PokerStepVo::Both values) {
    return side.role == PokerFightReceVo::ROLETYPE_ATK ? values.attacker : values.defender;
}

bool hasLost(const PokerFightReceVo& side, const PokerStepVo& finish) {
    const bool defenderLost = finish.health().defender <= 0;
    // At a defender's health of 0 the right side is true, which makes the defender the loser. At
    // 12 it is false, which matches the attacker, even if he has health left too.
    return (side.role != PokerFightReceVo::ROLETYPE_ATK) == defenderLost;
}

int64_t damageDealt(const PokerFightReceVo& opponent, const PokerStepVo* lastStep) {
    if (!isFinish(lastStep)) return 0;
    const int64_t start = opponent.hp;
    // From 100 down to 30 is 70. A final health of -5 counts as 100, not 105, and one above the
    // start counts as 0.
    return std::clamp<int64_t>(start - byRole(opponent, lastStep->health()), 0, start);
}

std::string consolation(bool ownBoss, const PokerStepVo* lastStep) {
    // Both sides still standing at the FINISH step means that the rounds ran out; then the text
    // names their number.
    const bool timedOut =
        isFinish(lastStep) && lastStep->health().attacker > 0 && lastStep->health().defender > 0;
    const std::string cause =
        timedOut ? std::to_string(lastStep->bouts()) + "回合内未击败目标，" : "一次的失败代表不了什么，";
    return cause + (ownBoss ? "邀请好友们帮助你大战梦缘吧！<br/>每次可以邀请5名好友"
                            : "重要的是你已经帮助了珍贵的朋友了！<br/>继续努力吧！");
}

} // namespace modules::cardDream::DreamLogic
