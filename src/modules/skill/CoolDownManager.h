// Which skills are cooling down: the hero's own, by skill or sort of potion, and those of creatures in view.
#pragma once

#include "platform/core/Clock.h"
#include "platform/core/Signal.h"

#include <map>
#include <string>

namespace modules::skill {

class CoolDownManager {
public:
    struct CoolDown {
        uint32_t type = 0;                // the skill, or the sort of potion
        uint32_t id = 0;                  // whose; 0 for the hero
        int64_t start = 0, totalTime = 0; // milliseconds
        int64_t time() const { return platform::clock().now() - start; }
        platform::Clock::Timer ending = 0;
    };

    static CoolDownManager& getInstance();

    // Starts anew. As long as it lasts the skill is marked as cooling.
    void addCdItem(uint32_t type, uint32_t milliseconds);
    void delCdByType(uint32_t type);
    const CoolDown* getCdData(uint32_t type) const; // null: ready

    // What a pet's skill takes altogether stands in its table, whatever is told.
    void addAnimalCd(uint32_t skill, uint32_t left, uint32_t total, uint32_t owner);
    void delAnimalCd(uint32_t owner, uint32_t skill);
    const CoolDown* getAnimalCdData(uint32_t owner, uint32_t skill) const;

private:
    void start(uint32_t owner, uint32_t type, int64_t left, int64_t total);
    void end(uint32_t owner, uint32_t type);
    const CoolDown* find(uint32_t owner, uint32_t type) const;

    std::map<std::pair<uint32_t, uint32_t>, CoolDown> running_; // by owner and type
};

// The throttle that keeps a double tap from paying twice for a skill, before its cool-down is known.
inline std::string castPause(int32_t skillId) {
    return "castSkill" + std::to_string(skillId);
}

struct AnimalSkillCdManager {
    // A skill of a role in view has begun to cool down: the id of the role, and of the skill.
    inline static platform::Signal<uint32_t, int32_t> updateAnimalCd;
};

} // namespace modules::skill
