/*
 * Leads a client from a pass to a hero. expect() hands out a ticket, the login message redeems it
 * and lists the account's roles, and a second login message with ticket 0 picks one; creating a
 * role enters the game directly. enter() ties the guest to the player and raises the login signal,
 * and onLeave() undoes both and raises the logout signal.
 */
#include "world/GameServer.h"

#include "config/Settings.h"
#include "net/messages/CharacterMessages.h"
#include "world/Services.h"

namespace world {

using config::PlayerVo;
using net::KickPlayerReceVo;
using net::Protocol;

static constexpr int32_t roleIsDeleted = 13; // a kick reason without a name

GameServer::GameServer(World& world)
    : Server(net::tables().game,
             {Protocol::GAMESERVER_INFO, Protocol::MSG_CREATEROLE, Protocol::MSG_ROLEOPERTE}),
      world_(world) {
    answer(Protocol::GAMESERVER_INFO, this, &GameServer::onLogin);
    answer(Protocol::MSG_CREATEROLE, this, &GameServer::onCreate);
    answer(Protocol::MSG_ROLEOPERTE, this, &GameServer::onOperate);
}

GameServer::Account& GameServer::accountNamed(const std::string& name) {
    for (Account& account : accounts_)
        if (account.name == name) return account;
    // The id is the position plus one. accountOf() and onLogin() index by it, so accounts must not
    // be removed or reordered.
    accounts_.push_back({name, static_cast<uint32_t>(accounts_.size() + 1), 0, {}});
    return accounts_.back();
}

GameServer::Account* GameServer::accountOf(const Guest& guest) {
    const auto login = logins_.find(&guest);
    return login == logins_.end() ? nullptr : &accounts_.at(login->second - 1);
}

GameServer::Pass GameServer::expect(const std::string& accountName) {
    Account& account = accountNamed(accountName);
    if (accountName == VETERAN && account.roles.empty()) world_.makeVeteran(*addRole(accountName, "老江湖"));
    // A new pass replaces the ticket of an earlier one that was not used yet.
    account.ticket = ++lastTicket_;
    return {account.id, account.ticket};
}

Ref<Player> GameServer::addRole(const std::string& accountName, const std::string& name, int32_t sex) {
    Account& account = accountNamed(accountName);
    const auto player = platform::make<Player>(world_, platform::make<PlayerVo>());
    PlayerVo& role = *player->role;
    role.id = ++lastRole_;
    role.idAccount = account.id;
    role.name = name;
    role.sex = sex;
    role.face = sex + 1;
    role.level = 1;
    role.survival = 1;
    role.hp = role.maxHp = role.mp = role.maxMp = 1000;
    role.attackPower = 50;
    role.defensePower = 30;
    role.score = 400;
    role.coins = 10'000;
    role.mapId = start.map;
    role.tileX = start.tileX;
    role.tileY = start.tileY;
    // The role joins its account before the signal, so that listeners already find it through
    // players(). Roles made before the world is furnished raise no signal.
    account.roles.push_back(player);
    setAttribute(*player, Attribute::CREATE_DATE, serverTime(world_));
    if (world_.furnished) world_.signals.newcomer(*player);
    return player;
}

std::vector<Ref<Player>> GameServer::players() const {
    std::vector<Ref<Player>> all;
    for (const Account& account : accounts_)
        all.insert(all.end(), account.roles.begin(), account.roles.end());
    return all;
}

Ref<Player> GameServer::playerOf(const Guest& guest) const {
    for (const auto& player : players())
        if (player->guest == &guest) return player;
    return nullptr;
}

void GameServer::onLogin(Guest& guest, const net::GameServerLogin& login) {
    // One message serves two steps: a ticket logs the account in, and ticket 0 picks a role by its
    // name.
    if (login.serverTicket == 0) { // the pick of a role
        const Account* const account = accountOf(guest);
        if (!account) return fault(guest, "a role's pick before the login");
        for (const auto& player : account->roles)
            if (player->role->name == login.paramStr1)
                return player->role->survival ? enter(guest, *player) : guest.kick(roleIsDeleted);
        return fault(guest, "a role that the account does not have");
    }
    const uint32_t id = login.idAccount;
    // The id is checked before it is used as an index. A spent ticket is 0 and cannot match, as
    // requests with 0 have taken the branch above.
    if (id == 0 || id > accounts_.size() || accounts_[id - 1].ticket != login.serverTicket)
        return guest.kick(KickPlayerReceVo::KICK_REASON_TYPE_KEY_TIMEOUT);
    Account& account = accounts_[id - 1];
    account.ticket = 0; // it opens once
    logins_[&guest] = id;
    guest.send<net::ServerLoginReceiveVo>(Protocol::GAMESERVER_INFO, [&](auto& vo) {
        for (const auto& player : account.roles) vo.roles.push_back(player->role);
    });
}

void GameServer::onCreate(Guest& guest, const net::CreateRoleSendVo& request) {
    const Account* const account = accountOf(guest);
    if (!account) return fault(guest, "a new role before the login");
    // Names are unique across all accounts. A role whose survival is 0 still holds its name, since
    // it stays in the list.
    bool taken = false;
    for (const Account& other : accounts_)
        for (const auto& player : other.roles) taken |= player->role->name == request.name;
    const bool allowed = request.rolePassword == config::settings().rolePassword;
    guest.send<net::CreateRoleReceVo>(Protocol::MSG_CREATEROLE, [&](auto& vo) {
        vo.name = request.name;
        vo.idAccount = std::to_string(account->id);
        // 3 is a wrong role password, 0 a name in use, 1 success. The password comes first when
        // both are wrong.
        vo.result = !allowed ? 3 : taken ? 0 : 1;
    });
    // Comes after the reply, so the client learns the result before the messages of entering.
    if (allowed && !taken) enter(guest, *addRole(account->name, request.name, request.sex));
}

void GameServer::onOperate(Guest& guest, const net::RoleOperteSendVo& request) {
    const Account* const account = accountOf(guest);
    if (!account) return fault(guest, "a role's change before the login");
    // Only the account's own roles are searched. The role is marked, not removed, so a later
    // request can set another status.
    for (const auto& player : account->roles)
        if (player->role->id == static_cast<int32_t>(request.nId))
            player->role->survival = int32_t(request.nStatus);
    guest.send<net::RoleOperteReceiveVo>(Protocol::MSG_ROLEOPERTE,
                                         [&](auto& vo) { static_cast<net::RoleOperte&>(vo) = request; });
}

void GameServer::enter(Guest& guest, Player& player) {
    if (player.guest) { // the earlier login has to go
        // The kick has to precede takeOffline(), which closes the connection.
        player.guest->kick(KickPlayerReceVo::KICK_REASON_TYPE_BE_KICK_ANOTHER);
        takeOffline(player);
    }
    // Set before the signal below, so that its listeners find the player online and can send to
    // him.
    player.guest = Ref<Guest>(&guest);
    welcome(guest);
    guest.send<net::UserInfoReceive>(Protocol::USER_INFO, [&](auto& vo) {
        vo.record = player.role;
        vo.taskMaskLow = uint32_t(attribute(player, Attribute::TASK_MASK_LOW));
        vo.taskMaskHi = uint32_t(attribute(player, Attribute::TASK_MASK_HI));
        vo.dayMaskLow = uint32_t(attribute(player, Attribute::DAY_MASK_LOW));
        vo.dayMaskHi = uint32_t(attribute(player, Attribute::DAY_MASK_HI));
    });
    world_.signals.login(player);
}

void GameServer::bringOnline(Player& player) {
    // The guest has no other owner; the reference that enter() stores in the player keeps it
    // alive.
    if (!player.online()) enter(*platform::make<Guest>(), player);
}

void GameServer::takeOffline(Player& player) {
    // Holds the guest while onLeave() clears the player's own reference. Should the connection
    // report its end as well, the second call finds no player and raises no second logout.
    const Ref<Guest> guest = player.guest;
    if (!guest) return;
    guest->close();
    onLeave(*guest); // a connection without a client does not report its end
}

void GameServer::onLeave(Guest& guest) {
    logins_.erase(&guest);
    const auto player = playerOf(guest);
    if (!player) return;
    // Cleared before the signal, so listeners see the player as offline.
    player->guest = nullptr;
    world_.signals.logout(*player);
}

} // namespace world
