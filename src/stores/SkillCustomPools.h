// The skills of the hero and his pets, his skill books, and the skills of the other roles in view.
#pragma once

#include "config/KeyedList.h"
#include "config/SkillRecords.h"
#include "stores/Store.h"

namespace stores {

using config::CheatsInfoVo;
using config::CheatsSlotVo;
using config::SkillVo;
using platform::Ids;
using platform::Ref;

class SkillCustomPools : public Store {
public:
    static constexpr int32_t SKILLBASE = 1000; // a skill id is SKILLBASE plus a number up to NUM
    static constexpr int32_t NUM = 20;
    static constexpr size_t ACTIVESKILLNUM = 3; // the first of the hero's skills; the others are passive

    // The hero's skills in ascending order, and for each active one the types of the books that belong to it.
    Ids skillsID;
    std::map<int32_t, Ids> staticCheats;
    // The book slots of each skill.
    std::map<int32_t, std::vector<Ref<CheatsSlotVo>>> slots;

    // Lists the skills that the hero can have. Runs when his record arrives after the login.
    void create();
    void setSkill(Ref<SkillVo> skill);
    SkillVo* getSkill(int32_t id) const;
    // Sets a field of the hero's skill or else of the pets' skill of that id.
    void updateSkill(int32_t id, std::string_view field, const config::Value& value);

    void setPetSkill(Ref<SkillVo> skill);
    // Returns a new record for a skill that no pet has yet, and null for an unknown id.
    Ref<SkillVo> getPetSkill(int32_t id) const;
    const Ids& petSkillsID() const { return petSkills_.ids(); }

    // Books, by their type and by their own id.
    void addCheats(Ref<CheatsInfoVo> info);
    void removeCheats(int32_t type);
    CheatsInfoVo* getCheatsByType(int32_t type) const { return cheats_.get(type); }
    CheatsInfoVo* getCheatsById(int32_t id) const;
    const Ids& cheatsTypes() const { return cheats_.ids(); }

    // Skills of other roles in view.
    void addAnimalSkill(int32_t ownerId, Ref<SkillVo> skill);
    void removeAnimalSkill(int32_t ownerId) { animalSkills_.erase(ownerId); }
    void removeAnimalAllSkill(int32_t keptOwnerId);
    // Null when no skill of that role is known.
    const config::KeyedList<SkillVo>* animalSkills(int32_t ownerId) const;

    void dispose() override;

private:
    std::map<int32_t, Ref<SkillVo>> skills_;
    config::KeyedList<SkillVo> petSkills_;
    config::KeyedList<CheatsInfoVo> cheats_;
    std::map<int32_t, config::KeyedList<SkillVo>> animalSkills_;
};

} // namespace stores
