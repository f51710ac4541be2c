/*
 * Keeps the dungeon records, the sweeps and the awards of the clearings. Awards are addressed by
 * their position in sweepAward, so the index lists are only valid as long as that vector is not
 * emptied.
 */
#include "stores/StoryFbRoles.h"

#include "stores/IdLists.h"
#include "stores/MsgInfoItems.h"
#include "stores/Store.h"

namespace stores {

StoryFbRoles& CustomPools::storyFbRoles() {
    return theStore<StoryFbRoles>();
}

bool StoryFbRoles::isUnEnterStory() const {
    return stories.idsWhere([](const net::StoryFbVo& story) { return story.state != 0; }).empty();
}

void StoryFbRoles::setCanTimes(int32_t entries) {
    canTimes_ = entries;
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_CHALLENGE_LRM, entries);
}

SweepTempVo* StoryFbRoles::getSweep(int32_t number) const {
    // The range is tested before the subtraction is used as an index: with two sweeps, 1 and 2 are
    // valid, while 0 and 3 give null.
    return number >= 1 && number <= sweepIds().size() ? sweeps_.get(sweepIds()[number - 1]) : nullptr;
}

void StoryFbRoles::removeSweep(int32_t number) {
    if (const SweepTempVo* const sweep = getSweep(number)) sweeps_.remove(sweep->id);
}

void StoryFbRoles::removeAllSweep() {
    sweeps_.clear();
    // removeAllSweepAward leaves this list alone, and its indexes would outlive their awards.
    AccelerateIds->clear();
    removeAllSweepAward();
}

void StoryFbRoles::markLastAward(Ids& indexes) const {
    // Marks the newest award, index 2 of three, so the award must be added first.
    if (!sweepAward.empty()) appendOnce(indexes, int32_t(sweepAward.size() - 1));
}

net::SweepVo* StoryFbRoles::getSweepAwardById(int32_t index) const {
    return index >= 0 && index < std::ssize(sweepAward) ? sweepAward[size_t(index)].get() : nullptr;
}

void StoryFbRoles::removeAllSweepAward() {
    sweepAward.clear();
    sweepAwardIds->clear();
}

} // namespace stores
