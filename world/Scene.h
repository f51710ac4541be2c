// The maps of the game server: who and what stands there, and what becomes of steps, blows and drops. A
// monster takes a quarter of its health from every blow and comes back after a while.
#pragma once

#include "net/messages/CombatMessages.h"
#include "net/messages/SceneMessages.h"
#include "world/GameServer.h"

namespace world {

// An NPC (ids below 300'000), a monster or something to gather (ids from 400'001).
struct Figure {
    int32_t id = 0;
    int32_t type = 0; // row of its static table
    GameServer::Place place{};
    std::string name = {};
    int32_t level = 1;
    int32_t maxHp = 100;
    int32_t strength = 0;            // of the blows with which it answers
    bool gathered = false;           // not fought
    std::vector<int32_t> drops = {}; // item types that it leaves, or gives when it is gathered
    int32_t hp = 0;                  // set when it appears
};

class Scene : public platform::Object {
public:
    explicit Scene(GameServer& server);

    void add(Figure figure);
    // Puts everybody on the maps whom the static tables name.
    void populate();
    Figure* find(int32_t id); // null when there is none
    // Called when a player has killed or gathered something.
    std::function<void(Player&, const Figure&)> done;

    // A role appears on its map with its pet; it needs nobody who plays it. walk() moves either of them as
    // its player would.
    void enter(Player& player);
    void walk(Player& player, const net::PlayerWalk& step);
    // Takes a player to another place.
    void send(Player& player, GameServer::Place place);
    // Somebody gives a player a blow; the last one kills. He gets up when he asks for it, or after a while.
    void strike(int32_t attacker, Player& player, int32_t damage);

    // Tells everybody who sees that map.
    template <class Vo, class Fill>
    void tell(int32_t map, uint16_t id, Fill fill, const Player* except = nullptr) {
        const auto message = platform::make<Vo>();
        fill(*message);
        for (const auto& player : server_.players())
            if (player->guest && player->inScene && player->role->mapId == map && player.get() != except)
                player->guest->send(id, *message);
    }

private:
    struct Package {
        int32_t id, map;
        std::vector<int32_t> items; // 0: picked up
    };

    void leave(Player& player);
    void revive(Player& player);
    void passGate(Player& player, int32_t fromX, int32_t fromY);
    void onInteract(Player& player, const net::Interact& deed);
    // Takes a blow's part of a figure's health and gives what is left.
    int32_t hurt(Figure& figure, Player& by);
    void gather(Player& player, Figure& figure);
    void die(Figure& figure, int64_t after);
    void onPick(Player& player, const net::MapItemSendVo& wish);
    void vanish(int32_t map, int32_t id);

    GameServer& server_;
    std::vector<Figure> figures_;
    std::vector<Package> packages_;
    int32_t lastPackage_ = 800'000; // ids from here on lie on the ground
};

} // namespace world
