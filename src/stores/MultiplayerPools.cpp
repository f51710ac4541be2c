/*
 * Keeps the choice of dungeon, the paged room list and the state of the hero's room. init() fills
 * the dungeon ids once from the static table, setRoomPage() merges each reply into the list, and
 * dispose() resets only the hero's room.
 */
#include "stores/MultiplayerPools.h"

#include "config/StaticRecords.h"
#include "stores/Hero.h"
#include "stores/RecordList.h"

namespace stores {

MultiplayerPools& CustomPools::multiplayerPools() {
    return theStore<MultiplayerPools>();
}

void MultiplayerPools::init() {
    // A second call must not append the ids again or reset the chosen dungeon.
    if (!ids->empty()) return;
    for (const auto& [id, row] : CustomPools::staticData().fbConfig) ids->push_back(id);
    currentId = ids->empty() ? 0 : uint32_t(ids[0]);
}

config::FbStaticVo* MultiplayerPools::getCurrentVo() const {
    // Null when nothing is chosen or the table lacks the dungeon.
    return currentId > 0 ? CustomPools::staticData().fbConfig.find(int32_t(currentId)) : nullptr;
}

void MultiplayerPools::setRoomPage(const net::MultipPlayerRoomListReceiveVo& reply) {
    // Rows of another map or mode belong to a different list, so they must not mix with this page.
    if (roomMapType != reply.mapType || roomMapMode != reply.mapMode) rooms.clear();
    roomMapType = reply.mapType;
    roomMapMode = reply.mapMode;
    roomEnterCount = reply.enterCount;
    roomEnterMax = reply.enterMax;
    roomCurrentPage = reply.currentPage;
    roomTotlePage = reply.totlePage;
    int64_t position = pageStart(reply.currentPage, reply.pageNum);
    for (const auto& room : reply.list) rooms.put(position++, room);
    // Drops rows left over from when the list on the server was longer.
    rooms.cut(roomTotlePage);
}

net::MultipPlayerRoomInfoVo* MultiplayerPools::getRoomInfoItem(int32_t playerId) const {
    return findRecord(roomInfoPlayerData, &net::MultipPlayerRoomInfoVo::id, playerId);
}

bool MultiplayerPools::isAllReady() const {
    // An empty list of seats also counts as ready.
    return std::ranges::all_of(roomInfoPlayerData, [](const auto& seat) {
        return seat->id == 0 || int32_t(seat->id) == heroId() || seat->isReady != 0;
    });
}

int32_t MultiplayerPools::getPlayerNum() const {
    return int32_t(std::ranges::count_if(*roomInfoPlayerIds, [](int32_t id) { return id > 0; }));
}

void MultiplayerPools::dispose() {
    roomInfoId = quitRoomId = roomMaxPlayerNum = roomDungeonId = 0;
    roomLeaderName.clear();
    roomInfoPlayerIds = {};
    roomInfoPlayerData.clear();
}

} // namespace stores
