// The buffs on every role in view, the hero included.
#pragma once

#include "config/SkillRecords.h"
#include "stores/Store.h"

#include <functional>

namespace stores {

using config::BuffVo;
using platform::Ref;

class BuffRoles : public Store {
public:
    using List = std::vector<Ref<BuffVo>>; // one entry for each buff id, in order of arrival

    // Hooks that the buff feature sets: one ends a buff's effect on its role, the other updates the views.
    inline static std::function<void(BuffVo&)> endEffect;
    inline static std::function<void(BuffVo&)> changed;

    void add(Ref<BuffVo> buff); // replaces a buff with the same id, keeping its position
    void remove(const BuffVo& buff);
    // Adds a component's value to the stored buff, or marks the buff as complete.
    void append(const BuffVo& buff);
    void removeAll(int32_t roleId) { roles_.erase(roleId); }
    // Ends the hero's buffs; used when the connection is lost.
    void clearSelfBuff();
    void dispose() override;

    const List* getBuffsById(int32_t roleId) const; // null when the role never had one
    BuffVo* getBuff(int32_t roleId, uint32_t buffId) const;
    bool isHasBuff(int32_t roleId, uint32_t buffId) const { return getBuff(roleId, buffId); }
    static int32_t getBuffIndex(uint32_t buffId, const List& list);
    // The buff that ends first, and the buff ids with the latest first. `shownOnly` leaves out hidden buffs.
    BuffVo* getMinBuffByTime(int32_t roleId, bool shownOnly = true) const;
    std::vector<uint32_t> getBuffIds(int32_t roleId, bool shownOnly = true) const;
    bool hasBuffEffect(int32_t roleId, int32_t effectType) const;

private:
    std::map<int32_t, List> roles_;
};

} // namespace stores
