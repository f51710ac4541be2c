// The rooms in which up to three players gather for a dungeon. Sample rooms are led by people who
// wait for one more.

#include "net/messages/RoomMessages.h"
#include "world/Feature.h"
#include "world/OwnTables.h"
#include "world/features/Dungeons.h"

namespace world {

namespace {

using Action = net::MultiplayerActionType;
using Request = net::MultiplayerSendVo;
using Seat = net::MultipPlayerRoomInfoVo;

// done must stay 0: callers test a Result as a condition and take anything else as a refusal. The
// numbers go to the client as they are, and those after noSuchRoom run on from 6, so full is 7 and
// noneFound 9.
enum Result : int32_t { done, failed, inARoom, noSuchRoom = 6, full, inNoRoom, noneFound };
constexpr size_t seatCount = 3, badge = 5;
constexpr int32_t entriesADay = 3, firstSample = 9'100'001, sampleLeaderWaits = 2000;

constexpr const char* sampleLeaders[] = {"云中鹤", "醉青衫", "小桃红", "铁算盘", "风四娘", "不戒僧",
                                         "渡江人", "月如钩", "赛华佗", "一剑霜", "阿紫儿", "老顽石"};

// A room in the lobby must have at least one seat, as the leader is read from the front without a
// check. unseat therefore erases a room with its last seat.
struct Room {
    uint32_t id;
    // Points at a row of the dungeon table. Rooms are matched to a dungeon by comparing this
    // address.
    const config::FbStaticVo* dungeon;
    std::vector<Ref<Seat>> seats; // the leader's first
};
// The map keeps references to a room valid while others come and go. Ids start at 1 and are not
// used again, and a lastId above 0 also shows that the sample rooms have been made.
struct Lobby {
    std::map<uint32_t, Room> rooms;
    uint32_t lastId = 0;
};
struct RoomEntries {
    int32_t used = 0;
};

void sendEntries(Player& player) {
    constexpr int32_t openingLevel = 42;
    const int32_t left = entriesADay - player.today<RoomEntries>().used;
    // Below level 42 the badge shows 0, however many entries are left.
    setBadge(player, badge, player.role->level >= openingLevel ? left : 0);
}

Ref<Seat> seatFor(int32_t id, std::string name, int32_t level, int32_t face, int32_t map) {
    const auto seat = make<Seat>();
    seat->id = uint32_t(id);
    seat->userName = std::move(name);
    seat->level = uint32_t(level);
    seat->lookFace = uint32_t(face);
    if (const auto* const row = tables().mapConfig.find(map)) seat->mapName = row->name;
    return seat;
}

// The new room has no seats yet, so the caller must fill one before anything reads its leader.
Room& addRoom(Lobby& lobby, const config::FbStaticVo& dungeon) {
    const uint32_t id = ++lobby.lastId;
    return lobby.rooms[id] = {id, &dungeon, {}};
}

Lobby& lobbyOf(World& world) {
    Lobby& lobby = world.state<Lobby>();
    if (lobby.lastId > 0 || tables().fbConfig.begin() == tables().fbConfig.end()) return lobby;
    constexpr int32_t city = 1003, firstFace = 2001, faces = 11;
    const auto [key, first] = *tables().fbConfig.begin();
    const config::FbStaticVo& dungeon = *first;
    int32_t id = firstSample;
    for (const char* const leader : sampleLeaders) {
        Room& room = addRoom(lobby, dungeon);
        const char* const names[] = {leader, "随行书童", "带刀护卫"};
        // The number of seats goes round with the room's id: rooms 1, 2 and 3 get one, two and
        // three seats, room 4 one again. The seat id runs on through all rooms, so no two samples
        // share one.
        for (size_t i = 0; i <= (room.id - 1) % seatCount; ++i, ++id) {
            room.seats.push_back(
                seatFor(id, names[i], dungeon.startLevel + id % 9, firstFace + id % faces, city));
            // The companions are ready from the start and the leader is not, since start does not
            // ask him.
            room.seats.back()->isReady = i > 0;
        }
    }
    return lobby;
}

// The first two parameters are the dungeon's type and sort. Null means that no row has both.
const config::FbStaticVo* dungeonFor(const Params& params) {
    for (const auto& [id, row] : tables().fbConfig)
        if (row->type == params[0] && row->sort == params[1]) return row;
    return nullptr;
}

Seat* seatOf(const Room& room, int32_t id) {
    for (const auto& seat : room.seats)
        if (int32_t(seat->id) == id) return seat.get();
    return nullptr;
}

// Reads the lobby's state directly, so it does not create the sample rooms. There is at most one
// match, because admits turns away anyone who already has a seat.
Room* roomOf(Player& player) {
    for (auto& [id, room] : player.world.state<Lobby>().rooms)
        if (seatOf(room, player.id())) return &room;
    return nullptr;
}

// Seats whose id belongs to no player that findPlayer knows, such as the samples, are left out, so
// messages go to real players only.
std::vector<Player*> playersIn(World& world, const Room& room) {
    std::vector<Player*> players;
    for (const auto& seat : room.seats)
        if (Player* const player = findPlayer(world, int32_t(seat->id))) players.push_back(player);
    return players;
}

void reply(Player& player, int32_t action, Result result) {
    player.send<net::MultipPlayerReceive>(Protocol::MSG_MULTIP_PLAYER, [&](auto& vo) {
        vo.action = action;
        vo.result = result;
    });
}

void sendRoom(World& world, const Room& room) {
    for (Player* const player : playersIn(world, room))
        player->send<net::MultipPlayerRoomInfoReceive>(Protocol::MSG_MULTIP_PLAYER_ROOM_INFO, [&](auto& vo) {
            vo.roomId = room.id;
            vo.maxPlayerNum = seatCount;
            vo.leaderName = room.seats.front()->userName;
            vo.players = room.seats;
            // Pads the message to three places with a blank seat. Only the copy grows; the room's
            // own list still shows how many are there.
            vo.players.resize(seatCount, make<Seat>());
        });
}

void sendList(Player& player, const Params& params) {
    const config::FbStaticVo* const dungeon = dungeonFor(params);
    // Pages count from 1: page 2 with 6 rows covers positions 6 to 11. The product is taken in 64
    // bits, so large numbers from a request can't overflow it.
    const int64_t size = params[3], first = (int64_t(params[2]) - 1) * size;
    player.send<net::MultipPlayerRoomListReceiveVo>(Protocol::MSG_MULTIP_PLAYEER_ROOM_LIST, [&](auto& vo) {
        vo.mapType = uint32_t(params[0]);
        vo.mapMode = uint32_t(params[1]);
        vo.currentPage = uint32_t(params[2]);
        vo.pageNum = uint32_t(size);
        vo.enterCount = uint32_t(player.today<RoomEntries>().used);
        vo.enterMax = entriesADay;
        for (const auto& [id, room] : lobbyOf(player.world).rooms) {
            if (room.dungeon != dungeon) continue;
            // Each matching room is counted even when it is not on the page, so the field ends up
            // as the total of rooms for this dungeon.
            if (const int64_t position = vo.totlePage++; position < first || position >= first + size)
                continue;
            const auto& row = vo.list.emplace_back(make<net::MultipPlayerRoomListInfoVo>());
            row->roomId = id;
            row->currentNum = uint32_t(room.seats.size());
            row->totalNum = seatCount;
            row->loaderName = room.seats.front()->userName;
        }
    });
}

// Checks whether the player may take a seat at all: he has none yet, his level fits the dungeon,
// and an entry is left today. A missing dungeon is refused as failed.
Result admits(Player& player, const config::FbStaticVo* dungeon) {
    if (roomOf(player)) return inARoom;
    const auto level = int32_t(player.role->level);
    const bool fits = dungeon && level >= dungeon->startLevel && level <= dungeon->endLevel;
    return fits && player.today<RoomEntries>().used < entriesADay ? done : failed;
}

// Repeats the checks of admits, since a player who joins by room id has not passed them yet.
// Everyone in the room then gets its new state.
Result seat(Player& player, Room& room) {
    if (const Result refusal = admits(player, room.dungeon)) return refusal;
    if (room.seats.size() == seatCount) return full;
    const config::PlayerVo& role = *player.role;
    room.seats.push_back(seatFor(role.id, role.name, int32_t(role.level), role.face, role.mapId));
    sendRoom(player.world, room);
    return done;
}

void unseat(World& world, Room& room, int32_t id) {
    std::erase_if(room.seats, [id](const auto& seat) { return int32_t(seat->id) == id; });
    // Erasing destroys the room behind the reference, so neither this method nor its caller may
    // touch it afterwards.
    if (room.seats.empty()) return void(world.state<Lobby>().rooms.erase(uint32_t(room.id)));
    // If the leader left, the next seat moves to the front and leads. Its ready mark is dropped,
    // as a leader has none to give.
    room.seats.front()->isReady = 0;
    sendRoom(world, room);
}

void reward(Dungeon& run) {
    constexpr int32_t whetstone = 640001, expALevel = 400, secondsToLeave = 15;
    for (Player* const player : run.party()) {
        // In a dungeon of level 50 each member gets 20,000 experience.
        giveExp(*player, run.plan().level * expALevel);
        giveItem(*player, whetstone, 5);
    }
    run.setCountdown(secondsToLeave);
}

// The sample players of a room come along.
std::vector<Player*> partyOf(World& world, const Room& room) {
    // Real players come first, then a resident for each seat without one, so the party's order can
    // differ from that of the seats.
    std::vector<Player*> party = playersIn(world, room);
    for (const auto& seat : room.seats)
        if (!findPlayer(world, int32_t(seat->id)))
            party.push_back(&resident(world, seat->userName, int32_t(seat->level)));
    return party;
}

void fightAlong(Dungeon& run) {
    constexpr int64_t blowInterval = 1500;
    // Worked out anew for each blow, so it follows changes in the party. Members who are not
    // online count as companions.
    const auto companions = [&run] {
        std::vector<Player*> party = run.party();
        std::erase_if(party, [](Player* member) { return member->online(); });
        return party;
    };
    for (Player* const companion : companions()) companion->world.scene->enter(*companion);
    // The callback holds the run by reference and is registered under its address, so it must not
    // fire once the run is gone.
    platform::clock().every(blowInterval, &run, [&run, companions] {
        const OwnTables tables;
        for (Player* const companion : companions())
            if (companion->role->hp > 0) companion->world.scene->attack(*companion, run.nextFoe());
    });
}

Result start(World& world, Room& room) {
    // Skips the leader, who shows he is ready by starting. A leader on his own passes, as there is
    // nobody left to ask.
    if (!std::all_of(room.seats.begin() + 1, room.seats.end(),
                     [](const auto& seat) { return seat->isReady; }))
        return failed;
    constexpr int32_t skeleton = 9014, mage = 9016, bull = 9018;
    // The party is collected while the room still exists; the room is erased only after everyone
    // has been told.
    const std::vector<Player*> party = partyOf(world, room);
    openDungeon(party, {.map = room.dungeon->mapId,
                        .level = room.dungeon->startLevel,
                        .waves = {{{skeleton, 4}}, {{mage, 2}, {bull, 1}}},
                        .begun = fightAlong,
                        .cleared = reward});
    for (Player* const player : party) {
        // An entry is spent when the dungeon starts, not when a seat is taken, so leaving a room
        // beforehand costs nothing.
        ++player->today<RoomEntries>().used;
        sendEntries(*player);
        reply(*player, Action::START, done);
    }
    world.state<Lobby>().rooms.erase(uint32_t(room.id));
    return done;
}

// Runs some time after the player's ready mark changed, so it looks his room up again: he may have
// left or started meanwhile. Rooms led by a real player are left to that player, and start still
// refuses if anyone is not ready.
void startSampleRoom(Player& player) {
    Room* const room = roomOf(player);
    if (room && !findPlayer(player.world, int32_t(room->seats.front()->id))) start(player.world, *room);
}

Result inLobby(Player& player, int32_t action, const Params& params) {
    Lobby& lobby = lobbyOf(player.world);
    if (action == Action::JOIN_ROOM) {
        const auto found = lobby.rooms.find(uint32_t(params[0]));
        return found == lobby.rooms.end() ? noSuchRoom : seat(player, found->second);
    }
    const config::FbStaticVo* const dungeon = dungeonFor(params);
    // Checked before a room is created, so a refused player leaves no empty room behind.
    if (const Result refusal = admits(player, dungeon)) return refusal;
    if (action == Action::CREATE_ROOM) return seat(player, addRoom(lobby, *dungeon));
    // Takes the first room with a free seat, in the order of ids, which favours the oldest.
    for (auto& [id, room] : lobby.rooms)
        if (room.dungeon == dungeon && room.seats.size() < seatCount) return seat(player, room);
    return noneFound;
}

void inRoom(Player& player, int32_t action, const Params& params) {
    World& world = player.world;
    Room* const room = roomOf(player);
    // A client also quits the room from which its dungeon has just started.
    if (!room)
        return reply(player, action, action == Action::QUIT_ROOM && dungeonOf(player) ? done : inNoRoom);
    const bool leads = int32_t(room->seats.front()->id) == player.id();
    switch (action) {
    case Action::QUIT_ROOM:
        // The room may be gone after this call, so the answer uses only the player and the action.
        unseat(world, *room, player.id());
        return reply(player, action, done);
    case Action::REMOVE_PLAYER:
        // Only the leader may remove someone, and neither himself nor a person without a seat
        // here.
        if (!leads || params[0] == player.id() || !seatOf(*room, params[0]))
            return reply(player, action, failed);
        unseat(world, *room, params[0]);
        // He is told after losing his seat, so the room's new state goes only to those who stay. A
        // sample has no player to tell.
        if (Player* const removed = findPlayer(world, params[0])) {
            reply(*removed, action, done);
            showHint(*removed, "你已被踢出房间");
        }
        return;
    case Action::START:
        // On success start has already answered every member and erased the room, so only a
        // failure is answered here.
        if (!leads || start(world, *room) != done) reply(player, action, failed);
        return;
    case Action::READY:
    case Action::CANCEL_READY:
        seatOf(*room, player.id())->isReady = action == Action::READY;
        // Set off by both actions; whether everyone is ready is decided only when the wait is
        // over. The fall through then shows the changed mark to the whole room.
        after(player, sampleLeaderWaits, startSampleRoom);
        [[fallthrough]];
    default:
        return sendRoom(world, *room);
    }
}

void onRequest(Player& player, const Request& request) {
    const Params params(request.params.begin(), request.params.end());
    // Requests made from the lobby get their Result as an answer. Any other action goes to inRoom,
    // which requires a seat.
    switch (request.action) {
    case Action::GET_ROOM_LIST:
        return sendList(player, params);
    case Action::CREATE_ROOM:
    case Action::JOIN_ROOM:
    case Action::FAST_JOIN_ROOM:
        return reply(player, request.action, inLobby(player, request.action, params));
    default:
        return inRoom(player, request.action, params);
    }
}

} // namespace

void addRooms(World& world) {
    world.answer<Request>(Protocol::MSG_MULTIP_PLAYER, onRequest);
    world.onLogout([](Player& player) {
        // Frees the seat on logout, so the others do not wait for someone absent; if he led, the
        // next seat takes over.
        if (Room* const room = roomOf(player)) unseat(player.world, *room, player.id());
    });
    // The badge depends on both the level and the entries used today, so it is sent again when
    // either changes this way.
    world.onLevelUp(sendEntries);
    world.onNewDay(sendEntries);
}

} // namespace world
