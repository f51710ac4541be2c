/*
 * Stores one counter per key and signals each accepted change. Setting a counter that belongs to a
 * group also recomputes the group's counter through the same method, so group badges follow their
 * members. Some members are gated by the hero's level, and their numbers are dropped until he
 * reaches it. Zero counters are not kept, because a missing key already reads as 0.
 */
#include "stores/MsgInfoItems.h"

#include "config/OpeningLevels.h"
#include "stores/Hero.h"

#include <algorithm>
#include <vector>

namespace stores {

namespace {

using namespace config::openingLevels;
using Info = MsgInfoItems;

// Which group a number counts in, and from which level of the hero on there is something to count.
struct Member {
    int32_t key, group;
    // 0 means that the number counts at any level, even before there is a hero.
    int32_t level = 0;
};
constexpr Member members[] = {
    {Info::INFO_PRIZE_YQS, Info::INFO_PRIZE, OPEN_COINS_TREE_LEVEL},
    {Info::INFO_PRIZE_QD, Info::INFO_PRIZE},
    {Info::INFO_PRIZE_LINE, Info::INFO_PRIZE},
    {Info::INFO_UNITY_CY, Info::INFO_UNITY_MAIN},
    {Info::INFO_UNITY_LM, Info::INFO_UNITY_MAIN},
    {Info::INFO_CHALLENGE_LRM, Info::INFO_CHALLENGE_MAIN, OPEN_QLM_LEVEL},
    {Info::INFO_CHALLENGE_NTG, Info::INFO_CHALLENGE_MAIN, OPEN_NTG_LEVEL},
    {Info::INFO_CHALLENGE_TZB, Info::INFO_CHALLENGE_MAIN, OPEN_TZB_LEVEL},
    {Info::INFO_CHALLENGE_XML, Info::INFO_CHALLENGE_MAIN, OPEN_XML_LEVEL},
    {Info::INFO_CHALLENGE_DRFB, Info::INFO_CHALLENGE_MAIN},
    {Info::INFO_CHALLENGE_XMY, Info::INFO_CHALLENGE_MAIN},
    {Info::INFO_SOCIAL_TEAM, Info::INFO_SOCIAL_MAIN},
    {Info::INFO_SOCIAL_MAIL, Info::INFO_SOCIAL_MAIN},
    {Info::INFO_ACTIVITY_DAY, Info::INFO_ACTIVITY_MAIN},
    {Info::INFO_ACTIVITY_WORLDBOSS, Info::INFO_ACTIVITY_MAIN},
    {Info::INFO_CHAT_PRI, Info::INFO_CHAT_MAIN},
    {Info::INFO_CHAT_TEAM, Info::INFO_CHAT_MAIN},
    {Info::INFO_CHAT_UNITY, Info::INFO_CHAT_MAIN},
    {Info::INFO_RECHARGE_ONE, Info::INFO_RECHARGE_AWARD},
    {Info::INFO_RECHARGE_TWO, Info::INFO_RECHARGE_AWARD},
    {Info::INFO_RECHARGE_THERE, Info::INFO_RECHARGE_AWARD},
    {Info::INFO_RECHARGE_FOURE, Info::INFO_RECHARGE_AWARD},
};

} // namespace

int32_t MsgInfoItems::getMsgNum(int32_t key) const {
    const auto found = counts_.find(key);
    return found == counts_.end() ? 0 : found->second;
}

void MsgInfoItems::setMsgNum(int32_t key, int32_t count) {
    const auto* const member = std::ranges::find(members, key, &Member::key);
    const bool grouped = member != std::end(members);
    if (grouped && member->level > 0) {
        const config::PlayerVo* const hero = stores::hero();
        // Leaves the old counter and the group untouched, and sends no signal.
        if (!hero || hero->level < member->level) return;
    }
    // Stored before the signal and the recount, since both listeners and the group's count read it
    // through getMsgNum.
    counts_[key] = count;
    changed(key);
    // With 3 unread mails and no team requests the social group gets 1, not 3. No group key is
    // itself a member in the table, so the recursion ends after one step.
    if (grouped)
        setMsgNum(member->group, int32_t(std::ranges::count_if(members, [&](const Member& m) {
                      return m.group == member->group && getMsgNum(m.key) > 0;
                  })));
    if (count == 0) counts_.erase(key);
}

void MsgInfoItems::dispose() {
    // setMsgNum erases entries and can insert group keys, so the loop that calls it runs over a
    // copy of the keys.
    std::vector<int32_t> keys;
    for (const auto& [key, count] : counts_) keys.push_back(key);
    for (const int32_t key : keys) setMsgNum(key, 0);
    counts_.clear();
}

} // namespace stores
