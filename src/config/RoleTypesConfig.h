// What kind of object an id stands for. The servers send only ids; the kind follows from the range that an id
// falls in.
#pragma once

#include <cstdint>

namespace config {

struct RoleTypesConfig {
    RoleTypesConfig() = delete;

    enum Sex : int32_t { MAN = 0, WOMAN = 1 };

    enum Kind : uint32_t {
        PLAYER = 1, // also every id that no other rule claims
        MOUNST = 2, // a monster
        PET = 3,
        NPC = 4,
        COLLECTIONITEM = 5, // gathered, not fought
        PICKITEM = 6,       // lies on the ground
        PK_PLAYER = 7,      // opponent in the ranking challenge
        PK_PLAYER_PET = 8,  // his pet
        UNITY_LAND_FLAG = 9,
        TRANSPORTER = 10, // escort cart
        NULL_ = 11,       // no object
        PORTRAIT = 12,    // an NPC's model that only stands and shows a name and a guild
        DRESS = 13        // costume body; only a skin has this kind
    };

    // The kind of an object. Monster ids are told apart by the record's job; with -1 it is looked up in the
    // role pool.
    static Kind anislsy(int32_t id, int32_t job = -1);
    // The template type of a player record in the role pool, 0 when there is none.
    static int32_t getTypeById(int32_t id);
    static bool isTower(int32_t id);
    // The family of a body's model: PLAYER, DRESS or MOUNST.
    static Kind playerSkin(int32_t skin);
    // The body of a player who wears nothing special.
    static constexpr int32_t plainSkin(int32_t sex) { return sex == MAN ? 230001 : 230002; }
};

} // namespace config
