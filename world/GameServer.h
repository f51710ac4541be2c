// The game server's accounts with their roles, and the login that ends with a hero. The rules of the game are
// in the features.
#pragma once

#include "net/messages/LoginMessages.h"
#include "world/Player.h"

#include <deque>

namespace world {

class GameServer : public Server {
public:
    // This account finds the veteran at its first login.
    static constexpr std::string_view VETERAN = "veteran";

    explicit GameServer(World& world);

    // What an account needs to log in. An unknown name becomes a new account.
    struct Pass {
        uint32_t account, ticket;
    };
    Pass expect(const std::string& accountName);

    // Creates a role at `start`, which the account finds at its next login.
    Ref<Player> addRole(const std::string& accountName, const std::string& name, int32_t sex = 0);
    Place start{1001, 52, 50};

    // All roles of all accounts.
    std::vector<Ref<Player>> players() const;
    // Null while this client plays no role.
    Ref<Player> playerOf(const Guest& guest) const;
    // Logs a player in without a client. Nothing happens to one who is online.
    void bringOnline(Player& player);
    void takeOffline(Player& player);

protected:
    void onLeave(Guest& guest) override;

private:
    struct Account {
        std::string name;
        uint32_t id = 0;
        uint32_t ticket = 0; // 0: none is out
        std::vector<Ref<Player>> roles;
    };

    Account& accountNamed(const std::string& name);
    Account* accountOf(const Guest& guest); // null before the login
    void onLogin(Guest& guest, const net::GameServerLogin& login);
    void onCreate(Guest& guest, const net::CreateRoleSendVo& wish);
    void onOperate(Guest& guest, const net::RoleOperteSendVo& wish);
    void enter(Guest& guest, Player& player);

    World& world_;
    std::deque<Account> accounts_; // the first has the id 1; each stays in place when others are added
    std::map<const Guest*, uint32_t> logins_; // the account of each client
    int32_t lastRole_ = 1'000'000;            // ids from here on are players
    uint32_t lastTicket_ = 1'000;             // the lower ones are refusals
};

} // namespace world
