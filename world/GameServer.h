// The game server: accounts with their roles, the login that ends with a hero, and the scene that he walks
// about in. It knows no rules of the game beyond what a scene needs; a test adds the rest with answer().
#pragma once

#include "config/ItemRecords.h"
#include "config/RoleRecords.h"
#include "config/SkillRecords.h"
#include "net/messages/LoginMessages.h"
#include "world/Server.h"

namespace world {

// A role of an account, played now or not.
struct Player : platform::Object {
    explicit Player(Ref<config::PlayerVo> role) : role(std::move(role)) {}

    Ref<config::PlayerVo> role; // with his place: mapId, tileX, tileY, dir
    Ref<Guest> guest;           // null while nobody plays him
    bool inScene = false;       // has entered his map: sees the others and is seen
    std::vector<Ref<config::ItemVo>> items;
    std::vector<Ref<config::PetVo>> pets;
    Ref<config::PetVo> companion; // the one that goes with him, if any
    std::vector<Ref<config::SkillVo>> skills;
    struct Task {
        int32_t status, count;
    };
    std::map<int32_t, Task> tasks; // those that he has accepted, by id
    net::DataSave settings;
    int32_t gathering = 0; // what he gathers now
};

class GameServer : public Server {
public:
    GameServer();

    // What an account needs to come in. An unknown name becomes a new account.
    struct Pass {
        uint32_t account, ticket;
    };
    Pass expect(const std::string& accountName);

    // A role that the account's next login finds. It stands at the place where all roles begin.
    Ref<Player> addRole(const std::string& accountName, const std::string& name, int32_t sex = 0);
    struct Place {
        int32_t map, tileX, tileY;
    };
    Place start{1001, 52, 50};

    // Called with every new role, for what it should begin with.
    std::function<void(Player&)> outfit;

    // All roles of all accounts.
    std::vector<Ref<Player>> players() const;
    // Null while this client plays no role.
    Ref<Player> playerOf(const Guest& guest) const;

    // As answer(), for requests of players.
    template <class Vo, class Answer>
    void reply(uint16_t id, Answer answer) {
        this->answer<Vo>(id, [this, answer = std::move(answer)](Guest& guest, const Vo& request) {
            if (const auto player = playerOf(guest)) answer(*player, request);
        });
    }
    // Answers to the two requests that many share, by their action.
    std::map<int32_t, std::function<void(Player&)>> loginActions;
    std::map<int32_t, std::function<void(Player&, const net::Checked<int32_t>& params)>> smallActions;
    static void tellLoginAction(Player& player, const net::LoginAction& answer);
    static void tellSmallAction(Player& player, int32_t action, std::vector<int32_t> params);

    // Called when nobody plays a role any more.
    std::function<void(Player&)> left;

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

    std::vector<Account> accounts_;           // the first has the id 1
    std::map<const Guest*, uint32_t> logins_; // the account of each client
    int32_t lastRole_ = 1'000'000;            // ids from here on are players
    uint32_t lastTicket_ = 1'000;             // the lower ones are refusals
};

} // namespace world
