// Everybody whom the client knows in the scene: the hero, players, NPCs, monsters, pets, carts and what lies
// on the ground. It is the engine's role pool.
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

// What a role must fulfil to be found. The scene judges whether it can be seen and attacked there.
struct SearchCondition {
    std::optional<size_t> max{};                    // the first ones of the list, before they are sorted
    std::optional<uint32_t> hp{};                   // only roles with more
    double radiusX = 0, radiusY = 0;                // pixels on the screen
    const config::SkillCfgVo* skillCfgVo = nullptr; // with which it is to be attacked
};

class CustomRoles : public config::Roles, public Store {
public:
    using Kind = config::RoleTypesConfig::Kind;
    static constexpr int32_t farAway = 2147483647;

    uint32_t carID = 0; // the hero's own escort cart

    // The scene answers these: whether a role fulfils a condition; and from which tile distances count while
    // the hero fights by himself, none where they count from him.
    inline static std::function<bool(int32_t id, const SearchCondition&)> fulfils;
    inline static std::function<std::optional<platform::Point>()> searchOrigin;

    CustomRoles();

    void setHero(Ref<PlayerVo> hero);
    PlayerVo* hero() const { return getObject<PlayerVo>(heroid); } // null until the record arrives
    void remove(int32_t id) override;
    void removeAll(int32_t keep = -1) override;
    void dispose() override;

    // Ids of the roles of some kinds, nearest first.
    std::vector<int32_t> search(std::initializer_list<Kind> kinds, const SearchCondition* condition = nullptr,
                                bool withoutHero = true) const;
    // The first role of a template type and a kind, which may be any; -1 when there is none.
    int32_t searchByType(int32_t type, int32_t kind = -1) const;
    std::vector<int32_t> searchPicks() const; // what lies on the ground
    // Tiles between the hero and a role, farAway when it is not here.
    int32_t distaneByHero(int32_t id) const;
    PlayerVo* myTransportor() const; // the hero's escort cart in view
};

} // namespace stores
