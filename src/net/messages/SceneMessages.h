// What moves and lies in the world: steps and jumps, corrections and removals, drops on the ground, deaths.
#pragma once

#include "config/ItemRecords.h"
#include "config/RoleRecords.h"
#include "engine/Vector2.h"
#include "net/messages/LoginMessages.h"

namespace net {

// A step over one or two tiles: the tile where it starts and the directions to the next ones (0: none). A
// jump: the tile where it ends.
struct PlayerWalk {
    static constexpr int32_t WALK = 0;
    static constexpr int32_t JUMP = 4;
    static constexpr int32_t MOVEMODE_FASTRUN = 40;

    uint32_t id = 0; // who moves
    uint32_t tileX = 0, tileY = 0;
    uint32_t dir1 = 0, dir2 = 0;
    int32_t action = WALK;

protected:
    void payload(Wire& w);
};
struct PlayerWalkVo : SendVo, PlayerWalk {
    PlayerWalkVo() : SendVo(Protocol::PLAYER_WALK) {}
    // For senders that use one object again and again.
    void initilize() { static_cast<PlayerWalk&>(*this) = {}; }
    void layout(Wire& w) override { payload(w); }
};
struct PlayerWalkReceiveVo : ReceiveVo, PlayerWalk {
    // The one or two tiles that the step leads over.
    std::vector<engine::Cell> getRoad() const;
    void layout(Wire& w) override { payload(w); }
};

// The server takes a role out of sight, or puts it somewhere.
struct PlayerWalkActionReceiveVo : ReceiveVo {
    static constexpr int32_t MSG_POS_SYNC_ACTION_DISAPPEAR = 1;
    static constexpr int32_t MSG_POS_SYNC_ACTION_LEAVEMAP = 2;
    static constexpr int32_t MSG_POS_SYNC_ACTION_SYNCHROPOS = 3;
    static constexpr int32_t MSG_POS_SYNC_ACTION_KICKBACK = 4;
    // In `prarm`: `id` is a package on the ground, `tileX` the item's index in it.
    static constexpr int32_t PICK_ITEM = 4224;
    // In `tileX`: the whole package.
    static constexpr uint32_t WHOLE_PACKAGE = 999;

    int32_t action = 0;
    int32_t prarm = 0; // direction
    int32_t id = 0;
    uint32_t tileX = 0, tileY = 0;

    void layout(Wire& w) override;
};

// Asks for an item on the ground.
struct MapItemSendVo : SendVo {
    static constexpr int32_t MSGMAPITEM_PICK_IN_RANGE = 4;

    MapItemSendVo(int32_t id = 0, int32_t index = 0)
        : SendVo(Protocol::PLAYER_MAPITEM), id(id), index(index) {}
    int32_t action = MSGMAPITEM_PICK_IN_RANGE;
    int32_t id;    // the package
    int32_t index; // the item in it

    void layout(Wire& w) override;
};

// A package of items lies on the ground.
struct MapItemReceiveVo : ReceiveVo {
    uint32_t action = 0;
    uint32_t id = 0;
    int32_t tileX = 0, tileY = 0;
    int32_t time = 0;
    std::vector<platform::Ref<config::PickItemVo>> items;

    void layout(Wire& w) override;
};

// Where the hero goes. Made from a login action or a small action.
struct EnterMapActionVo : platform::Object {
    uint32_t playerID = 0;
    uint32_t id = 0; // the map's instance
    uint32_t tileX = 0, tileY = 0;
    uint32_t dir = 0;
    uint32_t mapResId = 0; // key of the map in its static table
    uint32_t param = 0;

    void decode(const LoginAction& answer);
};

// The player's 200 counters of today go to CommonData::mask.
struct ReceMask : ReceiveVo {
    std::vector<int32_t> mask;
    void layout(Wire& w) override;
};

struct RelifeReceive : RecordVo<config::DeadVo> {
    void layout(Wire& w) override;
};

} // namespace net
