// A role as the game server keeps it, whether or not somebody plays it now.
#pragma once

#include "config/ItemRecords.h"
#include "config/RoleRecords.h"
#include "config/SkillRecords.h"
#include "world/Server.h"

#include <array>

namespace world {

class World;

// A cell of a map. Every dungeon has a copy of its map for itself; those who are in the same copy see each
// other.
struct Place {
    int32_t map = 0, tileX = 0, tileY = 0;
    int32_t copy = 0; // 0: outside of dungeons

    bool isWith(const Place& other) const { return map == other.map && copy == other.copy; }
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
    int32_t mapCopy = 0;        // Place::copy of where he is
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
