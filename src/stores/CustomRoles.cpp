/*
 * Holds the hero and the others in view, and answers searches among them by kind, condition and
 * distance. The constructor registers the store as config::Pools::roles, through which the code
 * below the stores reaches it. Skills and buffs live in stores of their own, so removal here also
 * has to clear what those hold for the roles that go.
 */
#include "stores/CustomRoles.h"

#include "config/ItemRecords.h"
#include "engine/Vector2.h"
#include "stores/BuffRoles.h"
#include "stores/CustomPools.h"
#include "stores/SkillCustomPools.h"

#include <tuple>

namespace stores {

using config::PickItemVo;
using config::RoleTypesConfig;
using config::RoleVo;

CustomRoles& CustomPools::customRoles() {
    return theStore<CustomRoles>();
}

// An entry without a role record is classified by its id alone, with -1 as its job.
static RoleTypesConfig::Kind kindOf(int32_t id, const RoleVo* role) {
    return RoleTypesConfig::anislsy(id, role ? role->job : -1);
}

// What reaches the hero's record as attributes and events, and never with the record itself.
static auto toldLater(PlayerVo& hero) {
    // A tuple of references, so setHero() can assign one record's fields to another's in a single
    // statement. A field added here is carried over with the rest.
    return std::tie(hero.attackPower, hero.defensePower, hero.hitPower, hero.dodge, hero.crit,
                    hero.defenseCrit, hero.score, hero.jewelryScore, hero.power, hero.rebound,
                    hero.addAtttackPower, hero.addDefensePower, hero.addSkillPower, hero.addExpPower,
                    hero.mateId);
}

CustomRoles::CustomRoles() {
    config::Pools::roles = this;
}

void CustomRoles::setHero(Ref<PlayerVo> hero) {
    // Must come before add(), which puts the new record in the old one's place; after that the old
    // values could no longer be read from the pool.
    if (PlayerVo* const before = getObject<PlayerVo>(hero->id)) toldLater(*hero) = toldLater(*before);
    heroid = hero->id;
    add(std::move(hero));
}

void CustomRoles::remove(int32_t id) {
    CustomPools::skills().removeAnimalSkill(id);
    Roles::remove(id);
}

void CustomRoles::removeAll(int32_t keep) {
    // Runs while the pool still lists the ids; after Roles::removeAll() the buffs of the departed
    // could not be found.
    for (const int32_t id : getIds())
        if (id != keep) CustomPools::buffRoles().removeAll(id);
    Roles::removeAll(keep);
    CustomPools::skills().removeAnimalAllSkill(keep);
}

void CustomRoles::dispose() {
    removeAll(-1);
    carID = 0;
    selectedID = 0;
}

// Collects the matches in the pool's order, then sorts them by distance from searchOrigin's point
// or, without one, from the hero's tile.
std::vector<int32_t> CustomRoles::search(std::initializer_list<Kind> kinds, const SearchCondition* condition,
                                         bool withoutHero) const {
    std::vector<int32_t> found;
    for (const int32_t id : getIds()) {
        const RoleVo* role = getObject<RoleVo>(id);
        if (withoutHero && id == heroid) continue;
        if (std::find(kinds.begin(), kinds.end(), kindOf(id, role)) == kinds.end()) continue;
        if (condition) {
            // The limit applies before the sort, so it keeps the first matches in the pool's
            // order, which need not be the nearest.
            if (condition->max && found.size() >= *condition->max) break;
            if (fulfils && !fulfils(id, *condition)) continue;
            // A limit of 0 leaves out roles with no hit points, and entries that have no role
            // record.
            if (condition->hp && (!role || role->hp <= *condition->hp)) continue;
        }
        found.push_back(id);
    }

    const PlayerVo* hero = this->hero();
    // Without a hero there is no sort, and the matches stay in the pool's order.
    if (!hero) return found;
    const auto origin = searchOrigin ? searchOrigin() : std::nullopt;
    const platform::Point from = origin.value_or(platform::Point{double(hero->tileX), double(hero->tileY)});
    std::vector<std::pair<int32_t, int32_t>> byDistance;
    for (const int32_t id : found) {
        const RoleVo* role = getObject<RoleVo>(id);
        // An entry without a role record gets distance 0 and so sorts to the front.
        const platform::Point tile = role ? platform::Point{double(role->tileX), double(role->tileY)} : from;
        // The cast drops the fraction: 3.2 and 3.9 both count as 3, and the stable sort then keeps
        // their order.
        byDistance.emplace_back(static_cast<int32_t>(platform::distance(from, tile)), id);
    }
    std::stable_sort(byDistance.begin(), byDistance.end(),
                     [](const auto& a, const auto& b) { return a.first < b.first; });
    std::transform(byDistance.begin(), byDistance.end(), found.begin(),
                   [](const auto& e) { return e.second; });
    return found;
}

// Gives the first match in the pool's order, or -1; a kind of -1 accepts any kind.
int32_t CustomRoles::searchByType(int32_t type, int32_t kind) const {
    for (const int32_t id : getIds())
        if (getObject(id)->type == type &&
            (kind == -1 || kindOf(id, getObject<RoleVo>(id)) == static_cast<uint32_t>(kind)))
            return id;
    return -1;
}

std::vector<int32_t> CustomRoles::searchPicks() const {
    std::vector<int32_t> found;
    for (const int32_t id : getIds())
        if (getObject<PickItemVo>(id)) found.push_back(id);
    return found;
}

int32_t CustomRoles::distaneByHero(int32_t id) const {
    const PlayerVo* hero = this->hero();
    const RoleVo* role = getObject<RoleVo>(id);
    // A missing hero or role gives farAway, so a caller needs no separate check.
    if (!hero || !role) return farAway;
    return engine::Vector2::getDistanceTile(hero->tileX, hero->tileY, role->tileX, role->tileY);
}

PlayerVo* CustomRoles::myTransportor() const {
    for (const int32_t id : getIds()) {
        PlayerVo* role = getObject<PlayerVo>(id);
        // Compares the owner as unsigned, since ownerid is stored that way and heroid is signed.
        if (role && kindOf(id, role) == RoleTypesConfig::TRANSPORTER &&
            role->ownerid == static_cast<uint32_t>(heroid))
            return role;
    }
    return nullptr;
}

} // namespace stores
