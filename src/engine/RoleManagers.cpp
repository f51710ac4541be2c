/*
 * Keeps the buff units and effects on a role's display list. Buffs are found by id in a
 * dictionary, effects by searching the role's children. Both managers hold the role by a plain
 * pointer that dispose empties, so their entry points ask disposed() before using it.
 */
#include "engine/RoleManagers.h"

#include "engine/Role.h"

namespace engine {

using platform::Ref;

void BuffManager::handler(std::string_view op, int argument) {
    if (disposed()) return;
    if (op == ADD) addHandler(argument);
    if (op == REMOVE) removeHandler(argument);
    if (op == HIDEABLE) hideableHandler(argument != 0);
}

void BuffManager::addHandler(int buffId) {
    if (buffs_.hasKey(buffId)) return;
    const Ref<GameUnit> unit = createBuff(buffId);
    // Without a unit the id is not entered, so a later add tries again.
    if (!unit) return;
    buffs_.add(buffId, unit);
    role_->addElement(unit);
    sortBuff();
}

void BuffManager::removeHandler(int buffId) {
    const Ref<GameUnit> unit = buffs_.getKey(buffId);
    if (!unit) return;
    buffs_.remove(buffId);
    role_->removeChild(unit.get());
    sortBuff();
}

void BuffManager::hideableHandler(bool visible) {
    for (const auto& [id, unit] : buffs_) unit->setVisible(visible);
}

void BuffManager::dispose(bool flag) {
    Object::dispose(flag);
    buffs_.clear();
    role_ = nullptr;
}

void EffectManager::add(Ref<SimpleEffect> effect, int position) {
    if (disposed() || !effect) return;
    remove(effect->id());
    role_->addChild(effect);
    effect->setVisible(role_->body().visible());
    // The two trade places in the child order: the effect gets the body's, the body the one just
    // added.
    if (position == BEHIND) role_->swapChildren(effect.get(), &role_->body());
}

void EffectManager::remove(int effectId) {
    if (disposed()) return;
    for (const auto& child : role_->children()) {
        const Ref<SimpleEffect> effect(dynamic_cast<SimpleEffect*>(child.get()));
        if (!effect || effect->id() != effectId) continue;
        role_->removeChild(effect.get());
        // An endless effect would never finish by itself, so it is disposed here. The loop must
        // end after the removal, because the list it walks has changed.
        if (effect->endless()) effect->dispose();
        return;
    }
}

void EffectManager::dispose(bool flag) {
    Object::dispose(flag);
    role_ = nullptr;
}

} // namespace engine
