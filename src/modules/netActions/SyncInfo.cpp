/*
 * Passes the small action for temporary data on to SyncInfo::handlers, using parameter 1 as the
 * code; a kind that nobody listens to is dropped.
 */
#include "modules/netActions/SyncInfo.h"

#include "framework/Application.h"
#include "modules/netActions/SmallActions.h"
#include "net/messages/SmallActionType.h"

namespace modules::netActions {

void addSyncInfo(framework::Application& application) {
    SmallActions::handlers[net::PlayerSmallActionType::MSG_SYNC_USERTEMPDATA].on(
        &application,
        [](const net::PlayerSmallActionReceiveVo& sync) { SyncInfo::handlers.tell(sync.params[1], sync); });
}

} // namespace modules::netActions
