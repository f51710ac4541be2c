// Dungeons while the hero is in them: the time left on each map, and the stages of the demon record.
#pragma once

#include "net/messages/DungeonMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "stores/CustomPools.h"
#include "stores/RecordList.h"

namespace stores {

// By map id.
struct EctypeRoles : config::KeyedList<net::PlayerSmallActionReceiveVo> {
    enum Parameter : size_t { MAP, SECONDS_LEFT, MAP_TYPE }; // of a record

    void add(Ref<net::PlayerSmallActionReceiveVo> reply);
    net::PlayerSmallActionReceiveVo* getCurEctype() const; // of the map that the hero is on, or null
};

// The demon record: dungeons that are fought stage by stage.
class SimpleFbCustom {
public:
    // The first dungeon's resets left are also the badge's number.
    void add(Ref<config::SimpleFbVo> dungeon);
    config::SimpleFbVo* getVo(int32_t id) const { return dungeons_.get(id); }
    void removeAll() { dungeons_.clear(); } // the two below stay

    RecordList<config::SimpleFbVo> monsters; // the kill progress of the running stage, by monster type
    Ref<net::SimpleFbReceVo> curStepVo;      // the last stage that was cleared

private:
    RecordList<config::SimpleFbVo> dungeons_;
};

} // namespace stores
