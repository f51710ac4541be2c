/*
 * Answers who ranks where in the arena, what the two logs hold and how many challenges the hero
 * has left. A log that has not been set reads as an empty one. New counters are stored before the
 * badge is set, because its number is computed from them.
 */
#include "stores/RodeoCustomRoles.h"

#include "config/GameConfig.h"
#include "stores/Hero.h"
#include "stores/MsgInfoItems.h"
#include "stores/Store.h"

#include <limits>

namespace stores {

using net::RodeoLogVo;

static const std::vector<Ref<RodeoLogVo>>& entriesOf(const Ref<net::RodeoLogRecVo>& log) {
    // Static, because a reference to it is returned and must outlive the call.
    static const std::vector<Ref<RodeoLogVo>> none;
    return log ? log->rodeoLogs : none;
}

RodeoCustomRoles& CustomPools::rodeoRoles() {
    return theStore<RodeoCustomRoles>();
}

net::RodeoVo* RodeoCustomRoles::getCurRodeo() const {
    return get(heroId());
}

std::vector<int32_t> RodeoCustomRoles::getSortIds() const {
    // Sorts a copy, so the store keeps its own order; equal ranks stay in that order.
    std::vector<int32_t> sorted = *ids();
    std::ranges::stable_sort(sorted, {}, [this](int32_t id) { return get(id)->rank; });
    return sorted;
}

std::vector<int32_t> RodeoCustomRoles::getKingIds() const {
    return keysOf(entriesOf(kingLogVo), &RodeoLogVo::id);
}

std::vector<int32_t> RodeoCustomRoles::getSelfIds() const {
    return keysOf(entriesOf(selfLogVo), &RodeoLogVo::id);
}

RodeoLogVo* RodeoCustomRoles::getKingObject(int32_t id) const {
    return findRecord(entriesOf(kingLogVo), &RodeoLogVo::id, id);
}

RodeoLogVo* RodeoCustomRoles::getSelfObject(int32_t id) const {
    return findRecord(entriesOf(selfLogVo), &RodeoLogVo::id, id);
}

void RodeoCustomRoles::setUserTempVo(Ref<RodeoTempVo> counters) {
    userTempVo_ = std::move(counters);
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_CHALLENGE_TZB, getChallengeTime());
}

int32_t RodeoCustomRoles::getChallengeTime() const {
    if (!userTempVo_) return 0;
    const int64_t allowance = config::GameConfig::configXML()["challenge"]["redeo"].integer("attackMaxCount");
    // Computed in 64 bits, because the unsigned counters could wrap below zero. An allowance of 10
    // with 2 bought and 15 made gives -3, which is clamped to 0.
    const int64_t left = allowance + userTempVo_->addCount - userTempVo_->attackCount;
    return int32_t(std::clamp<int64_t>(left, 0, std::numeric_limits<int32_t>::max()));
}

} // namespace stores
