// The requests of a couple, and the commands for proposals and the couple's records.
#pragma once

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::social::MarryNetAction {

// Answers a proposal with the target and the diamond that it named.
void respond(uint32_t targetId, bool accept, uint32_t itemType);
void requestMarryInfo();
void requestDivorce(uint32_t spouseId);
void requestSkillLevUp(uint32_t skillId);
void getSmallMoney(); // collects what the couple's treasury holds

void addCommands(framework::Application& application);

} // namespace modules::social::MarryNetAction
