/*
 * Keeps one entry per owner and type in a map, and being in the map is what cooling means. A clock
 * timer removes the entry when its time is up, through the same path as an early deletion. The
 * hero is owner 0, and his entries are also mirrored as a flag in the skill store.
 */
#include "modules/skill/CoolDownManager.h"

#include "config/StaticRecords.h"
#include "stores/CustomPools.h"
#include "stores/SkillCustomPools.h"

#include <algorithm>

namespace modules::skill {

using stores::CustomPools;

static constexpr uint32_t hero = 0; // as an owner

static void mark(uint32_t skill, bool cooling) {
    CustomPools::skills().updateSkill(int32_t(skill), "isCooling", cooling);
}

CoolDownManager& CoolDownManager::getInstance() {
    static CoolDownManager manager;
    return manager;
}

// The start is dated back by what has already passed: with 2000 left of 5000 it lies 3000 before
// now, so time() reads 3000 at once.
void CoolDownManager::start(uint32_t owner, uint32_t type, int64_t left, int64_t total) {
    CoolDown& entry = running_[{owner, type}];
    // The timer of an earlier run would otherwise end the new one too soon.
    platform::clock().cancel(entry.ending);
    entry = {type, owner, platform::clock().now() - (total - left), total};
    // The timer captures the key, not the entry, which may be erased before it fires.
    entry.ending = platform::clock().after(left, nullptr, [this, owner, type] { end(owner, type); });
}

void CoolDownManager::end(uint32_t owner, uint32_t type) {
    const auto found = running_.find({owner, type});
    if (found == running_.end()) return;
    platform::clock().cancel(found->second.ending);
    running_.erase(found);
    if (owner == hero) mark(type, false);
}

const CoolDownManager::CoolDown* CoolDownManager::find(uint32_t owner, uint32_t type) const {
    const auto found = running_.find({owner, type});
    return found == running_.end() ? nullptr : &found->second;
}

void CoolDownManager::addCdItem(uint32_t type, uint32_t milliseconds) {
    start(hero, type, milliseconds, milliseconds);
    mark(type, true);
}

void CoolDownManager::delCdByType(uint32_t type) {
    end(hero, type);
}

const CoolDownManager::CoolDown* CoolDownManager::getCdData(uint32_t type) const {
    return find(hero, type);
}

// The old entry goes first, so it is gone even if the new one is turned down. The check uses the
// table's total: 8000 left against 6000 in the table starts nothing.
void CoolDownManager::addAnimalCd(uint32_t skill, uint32_t left, uint32_t total, uint32_t owner) {
    delAnimalCd(owner, skill);
    const auto& skills = CustomPools::skills();
    if (std::ranges::count(skills.petSkillsID(), int32_t(skill)))
        if (const auto* const row = skills.getPetSkill(int32_t(skill))->getInfo())
            total = uint32_t(row->cdTime);
    if (total > 0 && left <= total) start(owner, skill, left, total);
}

void CoolDownManager::delAnimalCd(uint32_t owner, uint32_t skill) {
    end(owner, skill);
}

const CoolDownManager::CoolDown* CoolDownManager::getAnimalCdData(uint32_t owner, uint32_t skill) const {
    return find(owner, skill);
}

} // namespace modules::skill
