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
    using List = std::vector<Ref<BuffVo>>; // one entry for each buff id, in the order in which they came

    // The feature of the buffs fills these in: the end of a buff's effect on its role, and the news for the
    // views.
    inline static std::function<void(BuffVo&)> endEffect;
    inline static std::function<void(BuffVo&)> changed;

    void add(Ref<BuffVo> buff); // replaces one with its id in its place
    void remove(const BuffVo& buff);
    // Completes the buff that is there: a component's value, or that all have come.
    void append(const BuffVo& buff);
    void removeAll(int32_t roleId) { roles_.erase(roleId); }
    // Ends the hero's buffs, as at a lost connection.
    void clearSelfBuff();
    void dispose() override;

    const List* getBuffsById(int32_t roleId) const; // null when the role never had one
    BuffVo* getBuff(int32_t roleId, uint32_t buffId) const;
    bool isHasBuff(int32_t roleId, uint32_t buffId) const { return getBuff(roleId, buffId); }
    static int32_t getBuffIndex(uint32_t buffId, const List& list);
    // Of those that are to be shown, or of all: the one that ends first, and the ids with the latest first.
    BuffVo* getMinBuffByTime(int32_t roleId, bool shownOnly = true) const;
    std::vector<uint32_t> getBuffIds(int32_t roleId, bool shownOnly = true) const;
    bool hasBuffEffect(int32_t roleId, int32_t effectType) const;

private:
    std::map<int32_t, List> roles_;
};

} // namespace stores
