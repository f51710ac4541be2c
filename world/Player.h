// A role as the game server keeps it, whether or not somebody plays it now.
#pragma once

#include "config/ItemRecords.h"
#include "config/RoleRecords.h"
#include "config/SkillRecords.h"
#include "world/Server.h"

#include <array>

namespace world {

class World;

// A cell of a map.
struct Place {
    int32_t map, tileX, tileY;
};

// Holds one object of each type that is asked for, created on first use.
class States {
public:
    template <class T>
    T& get() {
        // Not typeid: with clang, two files' private types of the same name compare equal.
        static char key;
        std::shared_ptr<void>& state = states_[&key];
        if (!state) state = std::make_shared<T>();
        return *static_cast<T*>(state.get());
    }
    void clear() { states_.clear(); }

private:
    std::map<const void*, std::shared_ptr<void>> states_;
};

class Player : public platform::Object {
public:
    Player(World& world, Ref<config::PlayerVo> role) : world(world), role(std::move(role)) {}

    int32_t id() const { return role->id; }
    bool online() const { return guest != nullptr; }

    // A feature's own data about this player: any struct with default values.
    template <class T>
    T& state() {
        return states_.get<T>();
    }
    // The same for data that starts afresh at the servers' midnight.
    template <class T>
    T& today() {
        return today_.get<T>();
    }
    void forgetToday() { today_.clear(); }

    // Creates a message, lets `fill` set its fields, and sends it. An offline player misses it.
    template <class Vo, class Fill>
    void send(uint16_t id, Fill fill) {
        if (guest) guest->send<Vo>(id, fill);
    }

    World& world;
    Ref<config::PlayerVo> role; // includes the place: mapId, tileX, tileY, dir
    Ref<Guest> guest;           // the connection; null while offline
    bool inScene = false;       // has entered the map: sees the others and is seen

    // What many features read.
    std::vector<Ref<config::ItemVo>> items; // in the bag and worn
    std::vector<Ref<config::SkillVo>> skills;
    std::vector<Ref<config::PetVo>> pets; // mounts too
    Ref<config::PetVo> companion;         // the pet that follows on the map, if any

private:
    States states_, today_;
};

} // namespace world
