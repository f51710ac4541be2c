// The maps of the game server: the figures on them, walking, fighting and drops. Monsters lose as much health
// as the player's attack says, strike back against his defence, and respawn after a while.
#pragma once

#include "net/messages/CombatMessages.h"
#include "net/messages/SceneMessages.h"
#include "platform/core/Clock.h"
#include "world/GameServer.h"

namespace world {

// An NPC (ids below 300'000), a monster or something to gather (ids from 400'001).
struct Figure {
    int32_t id = 0;
    int32_t type = 0; // row of its static table
    Place place{};
    std::string name = {};
    int32_t level = 1;
    int32_t maxHp = 100;
    int32_t strength = 0;            // its attack; 0: it does not strike back
    bool gathered = false;           // not fought
    std::vector<int32_t> drops = {}; // item types that it leaves, or gives when it is gathered
    bool respawns = true;
    int32_t face = 0, sex = 0; // of the likeness of a player
    int32_t hp = 0;            // set when it appears
};

// A player's latest death.
struct Death {
    int64_t time = 0;                    // by the program's clock
    platform::Clock::Timer recovery = 0; // revives him if he does not ask for it
    int32_t mountType = 0;               // what he rode
};

class Scene : public platform::Object {
public:
    explicit Scene(World& world);

    void add(Figure figure);
    // Adds the NPCs and monsters of the static tables.
    void populate();
    Figure* find(int32_t id); // null when there is none
    // Takes a figure off its map for good.
    void remove(int32_t id);

    // Shows a role and its pet on their map, also without a client. walk() moves either of them.
    void enter(Player& player);
    void walk(Player& player, const net::PlayerWalk& step);
    // Takes him off his map.
    void leave(Player& player);
    // One blow, which a monster returns. False when the target cannot be hurt by him, now or at all.
    bool attack(Player& player, int32_t target);
    // Takes a player to another place.
    void send(Player& player, Place place);
    // Damages a player. A dead one is revived on request, or after a while.
    void strike(int32_t attacker, Player& player, int32_t damage);
    void revive(Player& player);

    // Those who see each other on the map of this place.
    std::vector<Ref<Player>> playersOn(const Place& place) const;
    // Tells them that a role is gone.
    void vanish(const Place& place, int32_t id);
    // Sends them a message.
    template <class Vo, class Fill>
    void tell(const Place& place, uint16_t id, Fill fill, const Player* except = nullptr) {
        const auto message = platform::make<Vo>();
        fill(*message);
        for (const auto& player : playersOn(place))
            if (player->guest && player.get() != except) player->guest->send(id, *message);
    }

private:
    struct Package {
        int32_t id;
        Place place;
        std::vector<int32_t> items; // 0: picked up
    };
    struct Hit {
        int32_t damage, healthLeft;
    };

    void passGate(Player& player);
    void onInteract(Player& player, const net::Interact& deed);
    void cast(Player& player, const net::Interact& skill);
    // Strikes a target again and again, until he does something else or has nothing to hurt.
    void fight(Player& player, int32_t target);
    // Applies one hit to a monster, a player or a cart. Nothing if he may not hurt it.
    std::optional<Hit> hit(int32_t target, Player& by, int64_t attack);
    int32_t hurt(Figure& figure, Player& by, int32_t damage);
    int32_t hurt(Player& player, int32_t by, int32_t damage);
    void fall(Player& player, int32_t attacker);
    void strikeBack(int32_t figure, Player& player);
    void gather(Player& player, Figure& figure);
    void defeat(Figure& figure, Player& by, int64_t vanishAfter);
    void die(Figure& figure, int64_t after);
    void onPick(Player& player, const net::MapItemSendVo& request);

    World& world_;
    GameServer& server_;
    std::vector<Figure> figures_;
    std::vector<Package> packages_;
    int32_t lastPackage_ = 800'000; // ids from here on lie on the ground
};

} // namespace world
