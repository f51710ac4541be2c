/*
 * Writes the auto-play settings to local storage and sends the remaining settings to the server as
 * messages.
 */
#include "modules/autoPlay/AutoNetAction.h"

#include "modules/storage/LocalStorageManager.h"
#include "net/Requests.h"
#include "net/messages/LoginMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/AutoPlayCustomObj.h"
#include "stores/SetupData.h"

namespace modules::autoPlay::AutoNetAction {

bool saveData() {
    auto& settings = stores::AutoPlayCustomObj::getInstance();
    if (!settings.ifChange) return true;
    // The edit stays open after saving: ifChange is not cleared here, so further changes go on in
    // the same working copy.
    settings.saveVo->copyFieldsFrom(*settings.tmp);
    return storage::LocalStorageManager::getInstance().saveAutoData();
}

void saveSeverData() {
    net::send(net::DataSaveSendVo(stores::SetupData::isAllowAddFriend));
}

void setLowFlow(bool on) {
    net::smallAction(net::PlayerSmallActionType::MSG_SET_LOWFLOW, {on});
}

} // namespace modules::autoPlay::AutoNetAction
