// The records of all roles in the scene: the hero, players, NPCs, monsters, pets, carts and dropped items. It
// is also the engine's role pool.
#pragma once

#include "config/RoleRecords.h"
#include "config/RoleTypesConfig.h"
#include "config/Roles.h"
#include "stores/Store.h"

#include <functional>

namespace config {
struct SkillCfgVo;
}

namespace stores {

using config::BaseVo;
using config::PlayerVo;
using platform::Ref;

// A filter for search(). The scene decides whether a role is visible and can be attacked.
struct SearchCondition {
    std::optional<size_t> max{};                    // limit on the number of roles, applied before sorting
    std::optional<uint32_t> hp{};                   // only roles with more health than this
    double radiusX = 0, radiusY = 0;                // pixels on the screen
    const config::SkillCfgVo* skillCfgVo = nullptr; // the skill to attack with
};

class CustomRoles : public config::Roles, public Store {
public:
    using Kind = config::RoleTypesConfig::Kind;
    static constexpr int32_t farAway = 2147483647;

    uint32_t carID = 0; // the hero's own escort cart

    // Hooks that the scene sets: whether a role meets a condition, and the tile from which distances are
    // measured during automatic fighting (empty: from the hero).
    inline static std::function<bool(int32_t id, const SearchCondition&)> fulfils;
    inline static std::function<std::optional<platform::Point>()> searchOrigin;

    CustomRoles();

    // A new record of the same hero takes over what only comes as attributes.
    void setHero(Ref<PlayerVo> hero);
    PlayerVo* hero() const { return getObject<PlayerVo>(heroid); } // null until the record arrives
    void remove(int32_t id) override;
    void removeAll(int32_t keep = -1) override;
    void dispose() override;

    // Ids of the roles of some kinds, nearest first.
    std::vector<int32_t> search(std::initializer_list<Kind> kinds, const SearchCondition* condition = nullptr,
                                bool withoutHero = true) const;
    // The first role of a template type and a kind (-1: any kind); -1 when there is none.
    int32_t searchByType(int32_t type, int32_t kind = -1) const;
    std::vector<int32_t> searchPicks() const; // ids of the dropped items
    // Tiles between the hero and a role, farAway when it is not in view.
    int32_t distaneByHero(int32_t id) const;
    PlayerVo* myTransportor() const; // the hero's escort cart in view
};

} // namespace stores
