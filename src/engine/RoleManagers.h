// What a role carries beside its body: the icons of its buffs, and effects.
#pragma once

#include "engine/SimpleEffect.h"
#include "platform/utils/DictionaryCollection.h"

namespace engine {

class Role;

// Shows a unit for each buff. What it looks like and where it stands is up to the derived manager.
class BuffManager : public platform::Object {
public:
    static constexpr std::string_view ADD = "add", REMOVE = "remove", HIDEABLE = "hideable";

    explicit BuffManager(Role* role) : role_(role) {}
    void handler(std::string_view op, int argument);
    void dispose(bool flag = false) override;

protected:
    virtual void addHandler(int buffId);
    virtual void removeHandler(int buffId);
    void hideableHandler(bool visible);
    virtual platform::Ref<GameUnit> createBuff(int /*buffId*/) { return nullptr; }
    virtual void sortBuff() {}

    Role* role() const { return role_; }
    const platform::DictionaryCollection<int, platform::Ref<GameUnit>>& buffs() const { return buffs_; }

private:
    Role* role_;
    platform::DictionaryCollection<int, platform::Ref<GameUnit>> buffs_;
};

class EffectManager : public platform::Object {
public:
    static constexpr std::string_view ADD = "add", REMOVE = "remove";
    static constexpr int BEHIND = 2; // position behind the body

    explicit EffectManager(Role* role) : role_(role) {}
    void add(platform::Ref<SimpleEffect> effect, int position);
    // The effect leaves the role and plays to its end, for that may be what others wait for.
    void remove(int effectId);
    void dispose(bool flag = false) override;

private:
    Role* role_;
};

} // namespace engine
