// Casts a skill for whoever raises SkillEvent::MSG_USE_ACTIVESKILL: the buttons of the main screen, automatic
// fighting, and the hero who has reached his target. Cool-downs are started by the server.
#pragma once

#include <cstdint>

namespace modules::skill {

// Takes the id of a skill of the hero or of a pet, or the item type of the health or the mana pack.
void useSkill(int32_t id);

} // namespace modules::skill
