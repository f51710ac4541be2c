// Applies the server's messages about skills, skill books and their slots to the skill store, and tells the
// views.
#pragma once

#include "platform/core/Object.h"
#include "platform/core/Signal.h"

namespace config {
struct SkillVo;
}
namespace framework {
class Application;
}

namespace modules::skill {

struct SkillCheatsManager {
    inline static platform::Signal<> updateSkills;            // a level, or the bonus on all levels
    inline static platform::Signal<int32_t> updateSlot;       // the slots of the skill with this id
    inline static platform::Signal<> updateInfo;              // the owned books
    inline static platform::Signal<int32_t> updateSkillScore; // the combat power of all skills
};

// The hero's skill, or else a pet's. Null for an id that the table does not have.
platform::Ref<config::SkillVo> findSkill(int32_t id);

void addSkillCommands(framework::Application& application);

} // namespace modules::skill
