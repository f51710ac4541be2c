/*
 * Keeps the skills of the hero, his pets and other roles apart, along with the hero's books.
 * create() lists the hero's possible skills from his sex and the skill table, so his record has to
 * be there first. setSkill() then replaces the blank records, without adding to skillsID.
 */
#include "stores/SkillCustomPools.h"

#include "config/RoleTypesConfig.h"
#include "config/StaticRecords.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"

namespace stores {

SkillCustomPools& CustomPools::skills() {
    return theStore<SkillCustomPools>();
}

static Ref<SkillVo> blankSkill(int32_t id) {
    auto skill = platform::make<SkillVo>();
    skill->id = id;
    return skill;
}

void SkillCustomPools::create() {
    const config::PlayerVo* hero = stores::hero();
    // Without a hero record this is false, and the skills of the other sex are listed.
    const bool woman = hero && hero->sex == config::RoleTypesConfig::WOMAN;

    skillsID = {};
    // A woman skips 1 to 3 and gets 4 to 6, so her first id is 1004 if the table has it; a man
    // gets 1 to 3. Both share the numbers from 7 on.
    for (int32_t n = 1; n <= NUM; ++n) {
        // The first six are the active ones, three for each sex.
        if (n <= 6 && (n > 3) != woman) continue;
        const int32_t id = SKILLBASE + n;
        if (!CustomPools::staticData().skillCfg.find(id)) continue;
        // Overwrites a record already stored under this id, so setSkill() has to come after
        // create().
        skills_[id] = blankSkill(id);
        skillsID->push_back(id);
    }
    petSkills_.clear();

    staticCheats.clear();
    // Indexing alone creates the entry, so an active skill without books still has an empty list.
    for (size_t i = 0; i < std::min(ACTIVESKILLNUM, skillsID->size()); ++i) staticCheats[skillsID[i]];
    for (const auto& [id, book] : CustomPools::staticData().skillCheats) {
        // Type 2 gives place 1, the second active skill. Type 0 wraps to a huge number, so the
        // single test against the size rejects it too.
        const size_t place = static_cast<size_t>(book->skillType) - 1;
        if (id <= 1000 && place < staticCheats.size())
            staticCheats[skillsID[static_cast<int>(place)]]->push_back(id);
    }
}

void SkillCustomPools::setSkill(Ref<SkillVo> skill) {
    const int32_t id = skill->id;
    skills_[id] = std::move(skill);
}

SkillVo* SkillCustomPools::getSkill(int32_t id) const {
    const auto found = skills_.find(id);
    return found == skills_.end() ? nullptr : found->second.get();
}

void SkillCustomPools::updateSkill(int32_t id, std::string_view field, const config::Value& value) {
    // The hero's skill comes first; a pet skill with the same id is then left unchanged.
    SkillVo* skill = getSkill(id);
    if (!skill) skill = petSkills_.get(id);
    if (skill) skill->update(field, value);
}

void SkillCustomPools::setPetSkill(Ref<SkillVo> skill) {
    // Read before the call, because the same argument list moves the record away.
    const int32_t id = skill->id;
    petSkills_.add(id, std::move(skill));
}

Ref<SkillVo> SkillCustomPools::getPetSkill(int32_t id) const {
    if (SkillVo* skill = petSkills_.get(id)) return skill;
    // The blank record is not stored here, so changes to it are kept only if it is passed to
    // setPetSkill().
    return CustomPools::staticData().skillCfg.find(id) ? blankSkill(id) : nullptr;
}

void SkillCustomPools::addCheats(Ref<CheatsInfoVo> info) {
    const int32_t type = info->type;
    cheats_.add(type, std::move(info));
}

void SkillCustomPools::removeCheats(int32_t type) {
    cheats_.remove(type);
}

CheatsInfoVo* SkillCustomPools::getCheatsById(int32_t id) const {
    // Books are keyed by type, so finding one by its own id takes a walk through the list.
    for (const int32_t type : cheats_.ids())
        if (CheatsInfoVo* book = cheats_.get(type); book->id == id) return book;
    return nullptr;
}

void SkillCustomPools::addAnimalSkill(int32_t ownerId, Ref<SkillVo> skill) {
    const int32_t id = skill->id;
    // The first skill of an owner creates his list.
    animalSkills_[ownerId].add(id, std::move(skill));
}

void SkillCustomPools::removeAnimalAllSkill(int32_t keptOwnerId) {
    // Drops the lists of all owners but this one.
    std::erase_if(animalSkills_, [keptOwnerId](const auto& owner) { return owner.first != keptOwnerId; });
}

const config::KeyedList<SkillVo>* SkillCustomPools::animalSkills(int32_t ownerId) const {
    const auto found = animalSkills_.find(ownerId);
    // Points into the map, so it is valid only until that owner's list is removed.
    return found == animalSkills_.end() ? nullptr : &found->second;
}

// staticCheats stays filled here; create() empties it before building it again.
void SkillCustomPools::dispose() {
    skillsID = {};
    slots.clear();
    skills_.clear();
    petSkills_.clear();
    cheats_.clear();
    animalSkills_.clear();
}

} // namespace stores
