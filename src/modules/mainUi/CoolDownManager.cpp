/*
 * Keeps the running cool-downs in two maps, one by skill type and one by owner and skill. An entry
 * exists just as long as its timer runs: run() starts both, and the timer's end or stop() removes
 * both, so a lookup that returns null means that nothing is cooling. For the first map, the skill
 * store's isCooling flag is kept in step.
 */
#include "modules/mainUi/CoolDownManager.h"

#include "config/StaticRecords.h"
#include "stores/CustomPools.h"
#include "stores/SkillCustomPools.h"

#include <algorithm>

namespace modules::mainUi {

using stores::CustomPools;

namespace {

void mark(uint32_t skill, bool cooling) {
    CustomPools::skills().updateSkill(int32_t(skill), "isCooling", cooling);
}

template <class Running, class Key>
const CoolDownManager::CoolDown* find(const Running& all, const Key& key) {
    const auto found = all.find(key);
    return found == all.end() ? nullptr : &found->second;
}

template <class Running, class Key>
bool stop(Running& all, const Key& key) {
    const auto found = all.find(key);
    if (found == all.end()) return false;
    platform::clock().cancel(found->second.ending);
    all.erase(found);
    return true;
}

template <class Running, class Key, class Ready>
void run(Running& all, const Key& key, CoolDownManager::CoolDown coolDown, Ready ready) {
    // Without this, the timer of an earlier run would erase the new entry too soon.
    stop(all, key);
    coolDown.ending =
        platform::clock().after(coolDown.totalTime - coolDown.time(), nullptr, [&all, key, ready] {
            // Erased before ready() runs, so that a lookup from there no longer finds the
            // cool-down.
            all.erase(key);
            ready();
        });
    all[key] = coolDown;
}

} // namespace

CoolDownManager& CoolDownManager::getInstance() {
    static CoolDownManager manager;
    return manager;
}

void CoolDownManager::addCdItem(uint32_t type, uint32_t milliseconds) {
    run(own_, type, {type, 0, platform::clock().now(), milliseconds}, [type] { mark(type, false); });
    mark(type, true);
}

void CoolDownManager::delCdByType(uint32_t type) {
    if (stop(own_, type)) mark(type, false);
}

const CoolDownManager::CoolDown* CoolDownManager::getCdData(uint32_t type) const {
    return find(own_, type);
}

void CoolDownManager::addAnimalCd(uint32_t skill, uint32_t left, uint32_t total, uint32_t owner) {
    delAnimalCd(owner, skill);
    const auto& skills = CustomPools::skills();
    // The record of a pet skill, if there is one, overrides the total that was passed.
    if (std::ranges::count(skills.petSkillsID(), int32_t(skill)))
        if (const auto* const row = skills.getPetSkill(int32_t(skill))->getInfo())
            total = uint32_t(row->cdTime);
    // A larger left would wrap the unsigned subtraction below. With 3000 left of 10000, the start
    // is set 7000 back and the timer ends in 3000.
    if (total == 0 || left > total) return;
    run(animals_, std::pair{owner, skill}, {skill, owner, platform::clock().now() - (total - left), total},
        [] {});
}

void CoolDownManager::delAnimalCd(uint32_t owner, uint32_t skill) {
    stop(animals_, std::pair{owner, skill});
}

const CoolDownManager::CoolDown* CoolDownManager::getAnimalCdData(uint32_t owner, uint32_t skill) const {
    return find(animals_, std::pair{owner, skill});
}

} // namespace modules::mainUi
