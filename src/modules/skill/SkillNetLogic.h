// The requests about skills and skill books. SkillCommands.h applies the answers.
#pragma once

#include <cstdint>

namespace modules::skill {

namespace SkillNetLogic {
void skillLearnAndUpLevel(int32_t skillId, int32_t level);
void requestSkillScore();
} // namespace SkillNetLogic

// Slots count from 1. The server decides how a level of a book is paid.
namespace SkillCheatsNetAction {
void requestSlots();
void requestCheats();
void useCheats(int32_t skillId, int32_t slot, int32_t bookId);
void unUseCheats(int32_t skillId, int32_t slot);
void learnCheats(int32_t type);
void uplevelCheats(int32_t type);
} // namespace SkillCheatsNetAction

} // namespace modules::skill
