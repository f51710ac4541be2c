/*
 * Opens the helper picker with the store's dream roles as candidates, and turns the chosen ids
 * into a request that adds them to the fight.
 */
#include "modules/cardDream/views/HelpAlert.h"

#include "modules/cardDream/DreamPokerCommon.h"
#include "modules/cardDream/PokerNetAction.h"
#include "modules/djinni/HelperPicker.h"
#include "stores/PokerDreamRoles.h"

namespace modules::cardDream {

using stores::CustomPools;

namespace {

bool requestHelp(const std::vector<int32_t>& helperIds) {
    // The boss is read when the helpers are confirmed, so without a last result nothing is sent,
    // yet true is returned.
    if (const auto& boss = CustomPools::pokerDreamRoles().dreamResult)
        PokerNetAction::addFight(int32_t(boss->idBossType), helperIds);
    return true;
}

} // namespace

void showHelpAlert() {
    djinni::showHelperPicker({.renderId = "HelpAlertRender",
                              .candidates = &CustomPools::pokerDreamRoles(),
                              .limit = DreamPokerCommon::MAXHELPER,
                              .request = requestHelp});
    PokerNetAction::getFriendList();
    PokerNetAction::getUnityList();
}

} // namespace modules::cardDream
