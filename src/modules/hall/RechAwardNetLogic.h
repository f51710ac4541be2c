// The requests for the rewards for top-ups, and the command for their replies.
#pragma once

#include "net/messages/AwardMessages.h"

namespace framework {
class Application;
}

namespace modules::hall::RechAwardNetLogic {

// `page` counts from 1. `action` names the list: one of the REQUEST constants of net::RechAwardSendVo.
void requestRechList(int32_t page, int32_t action);
// The reply raises HallEvents::OPEN_FIRST_RECH_GUIDE with the reward's RechAwardVo, or with null.
void requestGuide();
void getAward(int32_t id);
void requestIntegral();
void addCommands(framework::Application& application);

} // namespace modules::hall::RechAwardNetLogic
