// The story dungeons: the hero's standing in each, his entries for the day, and the running sweep, in which
// the server clears a dungeon for him.
#pragma once

#include "net/messages/DungeonMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "stores/CustomPools.h"
#include "stores/RecordList.h"

namespace stores {

// One sweep. Times are server seconds.
struct SweepTempVo : platform::Object {
    int32_t id = 0, type = 0;              // the dungeon and its mode
    uint32_t curTimes = 0, totalTimes = 0; // clearings done and ordered
    uint32_t nextDoTime = 0, startTime = 0;
};

class StoryFbRoles {
public:
    RecordList<net::StoryFbVo> stories;
    bool isUnEnterStory() const; // no dungeon has been cleared in any mode

    int32_t canTimes() const { return canTimes_; } // entries left today
    void setCanTimes(int32_t entries);             // also sets the badge
    int32_t totalTimes = 0, addTimes = 0;          // entries granted each day, and bought today
    int32_t nextRecoverTime = 0;                   // when the next spent entry comes back; 0 for none

    // The choice in the window; 0 or null for none.
    int32_t selectedID = 0, selectedMode = 0;
    // The dungeon that the sweep window is about, and its mode.
    const config::StoryStaticVo* curStoryStaticVo = nullptr;
    int32_t sweepMode = 0;

    // Sweeps are numbered from 1. A new record for the same dungeon replaces the old one.
    void addSweep(Ref<SweepTempVo> sweep) { sweeps_.add(std::move(sweep)); }
    SweepTempVo* getSweep(int32_t number) const;
    void removeSweep(int32_t number);
    void removeAllSweep();                                // and their awards
    const Ids& sweepIds() const { return sweeps_.ids(); } // their dungeons
    uint32_t sweepCount = 0, sweepTotal = 0;              // clearings done and ordered
    uint32_t countdownTime = 0;                           // when the next clearing is due

    // The award of each clearing. The two lists hold indexes into it: the awards that the view shows, and
    // those that it has yet to reveal one by one.
    std::vector<Ref<net::SweepVo>> sweepAward;
    Ids sweepAwardIds, AccelerateIds;
    void addSweepAward(Ref<net::SweepVo> award) { sweepAward.push_back(std::move(award)); }
    void addSweepAwardId() { markLastAward(sweepAwardIds); }
    void addAccelerate() { markLastAward(AccelerateIds); }
    net::SweepVo* getSweepAwardById(int32_t index) const;
    void removeAllSweepAward(); // keeps AccelerateIds

    // The meditation. Parameter 2 is its end time, parameter 4 the meditations used today.
    Ref<net::PlayerSmallActionReceiveVo> levySmallVo;

private:
    void markLastAward(Ids& indexes) const;

    int32_t canTimes_ = 0;
    RecordList<SweepTempVo> sweeps_;
};

} // namespace stores
