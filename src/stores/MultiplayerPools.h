// The dungeons for three players: the list of rooms, and the room that the hero is in (net::MultiplayerRoom).
#pragma once

#include "net/messages/RoomMessages.h"
#include "stores/CustomPools.h"
#include "stores/PagedList.h"
#include "stores/Store.h"

namespace stores {

class MultiplayerPools : public net::MultiplayerRoom, public Store {
public:
    Ids ids;                // the dungeons, ascending
    uint32_t currentId = 0; // the one chosen in the room page, 0 for none
    void init();            // fills both from the table, once
    config::FbStaticVo* getCurrentVo() const;

    // From the last page of the room list.
    uint32_t roomMapType = 0, roomMapMode = 0;
    uint32_t roomEnterCount = 0, roomEnterMax = 0; // entries used and allowed
    uint32_t roomCurrentPage = 0;                  // from 1
    uint32_t roomTotlePage = 0;                    // rooms in the whole list
    PagedList<net::MultipPlayerRoomListInfoVo, &net::MultipPlayerRoomListInfoVo::roomId> rooms;
    void setRoomPage(const net::MultipPlayerRoomListReceiveVo& reply);
    net::MultipPlayerRoomListInfoVo* getRoomItem(int32_t roomId) const { return rooms.get(roomId); }

    uint32_t roomDungeonId = 0; // that of the room that the hero last asked for
    net::MultipPlayerRoomInfoVo* getRoomInfoItem(int32_t playerId) const;
    bool isAllReady() const;      // empty seats and the hero's own do not count
    int32_t getPlayerNum() const; // seats taken

    // Forgets the hero's room. The dungeons and the room list survive a logout.
    void dispose() override;
};

} // namespace stores
