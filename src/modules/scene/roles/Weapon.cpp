/*
 * Turns a weapon number into a model id and lets the base class animate it. The constructor and
 * changeWeapon choose the model, activate chooses action and direction. The dead flag, set in
 * activate, holds back update until an activate with another action.
 */
#include "modules/scene/roles/Weapon.h"

#include "config/LiteHandler.h"
#include "config/Pools.h"
#include "config/RoleTypesConfig.h"
#include "config/StaticLookups.h"
#include "engine/Actions.h"
#include "engine/Dir.h"
#include "engine/FrameConfig.h"

namespace modules::scene {

Weapon::Weapon(uint32_t weapon, int32_t playerId)
    : AnimationUnit(modelOf(weapon), "weapon"), playerId_(playerId) {}

int32_t Weapon::modelOf(uint32_t weapon) {
    // The last digit is cut off, so 12345 looks up item 1234. An unknown item gives model 0.
    const auto* const item = config::ItemConfig::getItemStaticData(static_cast<int32_t>(weapon / 10));
    return item ? config::LiteHandler::weaponInstead(item->model) : 0;
}

void Weapon::construct() {
    AnimationUnit::construct();
    play();
}

void Weapon::changeWeapon(uint32_t weapon) {
    const int32_t model = modelOf(weapon);
    // Model 0 passes even when it is already set, so that an empty hand is always hidden below.
    if (model != 0 && model == id()) return;
    changeId(model);
    setVisible(model != 0);
    play();
}

void Weapon::activate(std::string_view action, uint32_t dir, bool reset, int first) {
    dead_ = action == engine::Actions::DEAD;
    if (dead_) return setCurrentBitmapData(nullptr);
    play();
    const uint32_t shown = dir < engine::Dir::DIRMAPPING.size() ? engine::Dir::DIRMAPPING[dir] : dir;
    AnimationUnit::activate(action, static_cast<int>(shown), reset, first);
}

void Weapon::update() {
    if (!dead_) AnimationUnit::update();
}

void Weapon::hideableWeapon(bool visible, int32_t skin) {
    const auto kind = static_cast<int>(config::RoleTypesConfig::playerSkin(skin));
    const bool isHero = config::Pools::roles && config::Pools::roles->heroid == playerId_;
    // Writes the same flag as changeWeapon, so the later of the two calls decides.
    setVisible(engine::FrameConfig::modelInfo(kind).useWeapon && (isHero || visible));
}

} // namespace modules::scene
