// The requests of the immortal rank and its kalpa, and the answers that drive the automatic bless.
#pragma once

#include "modules/djinni/DjinniData.h"

namespace framework {
class Application;
}

namespace modules::djinni {

namespace DjinniNetAction {

void requestBless(); // paid as DjinniData::isCostItem says
void requestProp();  // the accumulated bonuses

void requestTrouble();     // starts the kalpa of the hero's order
void respondKaplaInvite(); // accepts an invitation to another player's kalpa
// Who can be invited.
void getFriendList();
void getUnityList();
void resquestKaplaHelp(std::vector<int32_t> playerIds);
void sendKaplaSkill(int32_t skillId);

} // namespace DjinniNetAction

// To be called when a new record of the hero has been stored: continues or ends the automatic bless, then
// tells the pages.
void heroRankChanged(FlyRoleType change);
// For leaving a tab: an automatic bless that runs is stopped with a hint, and the pages redraw.
void cancelAutoBlessing();

void addCommands(framework::Application& application);

} // namespace modules::djinni
