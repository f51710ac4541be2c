// The icons of the main screen's activity panel, and the world bosses.
#pragma once

#include "config/FeatureRecords.h"
#include "stores/CustomPools.h"
#include "stores/Store.h"

#include <map>
#include <set>

namespace stores {

class ActivityData {
public:
    enum Icon : int32_t {
        ACTIVITY_YAOQIAN_INDEX,   // money tree
        ACTIVITY_QUANDAO_INDEX,   // daily sign-in
        ACTIVITY_LINE_INDEX,      // awards for time online
        ACTIVITY_NEWCARD_INDEX,   // gift codes
        ACTIVITY_RECHAWARD_FIRST, // first top-up
        ACTIVITY_RECHAWARD_RECH,  // awards for top-ups
        ACTIVITY_VIPICON_INDEX,
        ACTIVITY_NOTICE_INDEX,
        ACTIVITY_LOGIN_PRIZE,
        ACTIVITY_POSTBAR // forum
    };

    static ActivityData& getInstance() { return theStore<ActivityData>(); }

    bool isShowExpand = false; // the panel is on the screen

    void setShown(Icon icon, bool shown) { shown ? void(hidden_.erase(icon)) : void(hidden_.insert(icon)); }
    // The three icons that sell something are hidden while the version check forbids top-ups.
    bool isShown(Icon icon) const;

private:
    std::set<Icon> hidden_ = {ACTIVITY_LOGIN_PRIZE};
};

struct WorldBossData {
    void addTime(const config::BossTimeVo& boss) { times_[boss.id] = boss.time; }
    // The server second from which a boss can be fought again; 0 when it was never reported.
    uint32_t getTimeById(int32_t id) const { return times_.contains(id) ? times_.at(id) : 0; }
    int32_t curPage = 0; // of the last reply with times

    // The boss whose details arrived last.
    uint32_t curBossId = 0;
    int32_t status = 0;
    std::string firstKillName, preBossName; // who killed it first, and who last
    int32_t sex = 0;                        // of the last killer

private:
    std::map<int32_t, uint32_t> times_;
};

} // namespace stores
