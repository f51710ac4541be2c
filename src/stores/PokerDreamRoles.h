// The card dream: the battle that is being replayed, the bosses to fight, their awards, and who can help.
#pragma once

#include "platform/core/Signal.h"
#include "stores/CustomPools.h"
#include "stores/SupportCandidates.h"

namespace stores {

class PokerDreamRoles : public SupportCandidates {
public:
    Ref<net::PokerFightReceVo> playInfo, bossInfo; // the hero's side and the other one
    uint32_t step = 0;                             // index of the next step to replay
    void addFight(Ref<net::PokerFightReceVo> fighter);
    void addStep(Ref<net::PokerStepVo> next) { steps_.push_back(std::move(next)); }
    net::PokerStepVo* getStepVo(size_t index) const; // null beyond the last step
    uint32_t length() const { return uint32_t(steps_.size()); }

    RecordList<net::PokerBossVo, &net::PokerBossVo::idDiscoverer> fights;
    RecordList<net::PokerBossVo, &net::PokerBossVo::idAward> awards;
    bool fightsOutdated = false, awardsOutdated = false; // until the list that was asked for comes
    void addDreamFight(Ref<net::PokerBossVo> boss);      // the hero's own boss goes to the front

    Ref<net::PokerBossVo> dreamResult;         // the boss of the last fight request
    Ref<net::PokerBossReceVo> dreamBubble;     // how many fights and awards wait
    Ref<net::PokerBossReceVo> dreamActive;     // the activity's name and time
    Ref<net::PokerBossReceVo> dreamFightCount; // attempts left, and the most there are
    Ids explainIds;                            // the boss types of the explanation pages

    void clearDream(); // bosses, awards and the four replies above
    // Empties everything. Each new battle starts with this.
    void clear();
    // Called at the end of clear(), so that the replay can reset its own state. A logout does not call it.
    platform::Signal<> cleared;

private:
    std::vector<Ref<net::PokerStepVo>> steps_;
};

} // namespace stores
