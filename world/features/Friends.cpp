// Friends and enemies. Adding somebody is one-sided; he is told, and may add the other in return.

#include "net/messages/LoginMessages.h"
#include "net/messages/SocialMessages.h"
#include "world/features/Social.h"

namespace world {

namespace {

using Request = net::FriendSendVo;
using Reply = net::FriendReceiveVo;

// The group asking goes out in messages but is not stored: hasRoom gives it no places, so add
// refuses it.
constexpr int32_t friends = 1, asking = 3, enemies = 4; // groups

struct Contacts {
    // One entry for each other player, so nobody can be both friend and enemy of the same player.
    std::map<int32_t, int32_t> groups; // by player id
};

std::map<int32_t, int32_t>& groupsOf(Player& player) {
    return player.state<Contacts>().groups;
}

// Without a contact the record stays empty.
void sendContact(Player& player, int32_t action, Player* contact, int32_t group) {
    player.send<Reply>(Protocol::FRIEND_ACTION, [&](Reply& reply) {
        config::FriendVo& record = *reply.friend_;
        reply.action = action;
        record.groupID = group;
        // Action and group are filled in before the check for a contact, so a failure or an empty
        // search still tells the client what it answers, with id 0 for nobody.
        record.id = 0;
        if (!contact) return;
        const config::PlayerVo& role = *contact->role;
        record.id = role.id;
        record.name = role.name;
        record.face = role.face;
        record.sex = role.sex;
        record.level = role.level;
        // The logout notice is sent about a player who is just leaving, so the action itself marks
        // him offline, whatever isPresent still says. The map below follows from this and becomes
        // 0.
        record.isOnline = isPresent(*contact) && action != Reply::FRIEND_DOWNLINE;
        record.mapId = record.isOnline ? role.mapId : 0;
        record.factionName = role.unityName.empty() ? "#*#" : role.unityName;
    });
}

void sendAll(Player& player) {
    for (const auto& [id, group] : groupsOf(player))
        sendContact(player, Reply::INIT_FRIEND_LIST, findPlayer(player.world, id), group);
}

bool hasRoom(Player& player, int32_t group) {
    constexpr int32_t mostFriends = 50, mostEnemies = 10;
    const auto count =
        std::ranges::count_if(groupsOf(player), [=](const auto& entry) { return entry.second == group; });
    // The 50th friend still fits, the 51st does not. Other groups have a limit of 0, which also
    // turns down a group number that the client made up.
    return count < (group == friends ? mostFriends : group == enemies ? mostEnemies : 0);
}

bool allowsFriends(Player& player) {
    return player.state<net::DataSave>().params[35] & net::DataSave::ALLOW_ADD_FRIEND;
}

void add(Player& player, const Request& request) {
    Player* const other = findPlayer(player.world, request.friendId);
    const int32_t group = request.param2;
    // He is asked only if he doesn't have the player on his list yet. Adding somebody back
    // therefore needs no permission and sends no new request, which ends the exchange after one
    // round.
    const bool asks = other && group == friends && !groupsOf(*other).contains(player.id());
    // The null check has to come first, as the later ones use other. Somebody already listed in
    // either group is refused, so an enemy must be deleted before he can become a friend.
    if (!other || other == &player || groupsOf(player).contains(other->id()) || !hasRoom(player, group) ||
        (asks && !allowsFriends(*other)))
        return sendContact(player, Reply::ADD_FRIEND_FAIL, other, group);
    groupsOf(player)[other->id()] = group;
    sendContact(player, Reply::ADD_FRIEND_SUCCESS, other, group);
    if (asks) sendContact(*other, Reply::ADD_FRIEND, &player, asking);
}

void remove(Player& player, const Request& request) {
    // Extracting keeps the group at hand for the answer after the entry is gone. The other
    // player's list stays as it is.
    const auto entry = groupsOf(player).extract(request.friendId);
    sendContact(player, entry ? Reply::DELETE_FRIEND : Reply::DELETE_FRIEND_FAIL,
                findPlayer(player.world, request.friendId), entry ? entry.mapped() : friends);
}

void search(Player& player, const Request& request) {
    sendContact(player, Reply::FRIEND_QUERYPLAYER, findPlayer(player.world, request.paramStr), 0);
}

// Goes through the lists of the others, not the player's own, because contacts are one-sided:
// those who hold him are told, each with the group in which they hold him.
void tellContacts(Player& player, int32_t action) {
    for (const auto& other : player.world.game->players())
        if (const auto entry = groupsOf(*other).find(player.id()); entry != groupsOf(*other).end())
            sendContact(*other, action, &player, entry->second);
}

void acquaint(Player& player) {
    // Folk 0 to 19 become friends and 20 and 21 enemies, so townsfolk() has to return at least 22.
    // Both counts stay below the limits in hasRoom, which is not asked here.
    constexpr size_t friendCount = 20, enemyCount = 2;
    const auto folk = townsfolk(player.world);
    for (size_t i = 0; i < friendCount + enemyCount; ++i)
        groupsOf(player)[folk[i]->id()] = i < friendCount ? friends : enemies;
}

} // namespace

// Those whom the player has added, in order of id; somebody who has added him without being added
// back is not among them.
std::vector<Player*> friendsOf(Player& player) {
    std::vector<Player*> found;
    for (const auto& [id, group] : groupsOf(player))
        if (group == friends) found.push_back(findPlayer(player.world, id));
    return found;
}

void addEnemy(Player& player, Player& killer) {
    // emplace leaves an existing entry alone, so a friend who kills the player stays a friend, and
    // a known enemy is not announced again. With ten enemies already listed, nothing changes.
    if (!hasRoom(player, enemies) || !groupsOf(player).emplace(killer.id(), enemies).second) return;
    sendContact(player, Reply::ADD_FRIEND_SUCCESS, &killer, enemies);
}

void addFriends(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYFRIENDLIST, sendAll);
    world.answer<Request>(Protocol::FRIEND_ACTION, Request::ADD_FRIEND, add);
    world.answer<Request>(Protocol::FRIEND_ACTION, Request::DELETE_FRIEND, remove);
    world.answer<Request>(Protocol::FRIEND_ACTION, Request::FRIEND_QUERYPLAYER, search);
    // Both notices rest on tellContacts, while the player's own list goes out separately when the
    // client asks for it through sendAll.
    world.onLogin([](Player& player) { tellContacts(player, Reply::FRIEND_ONLINE); });
    world.onLogout([](Player& player) { tellContacts(player, Reply::FRIEND_DOWNLINE); });
    world.veteran(acquaint);
}

} // namespace world
