#include "net/Requests.h"

#include "net/MessageTable.h"
#include "net/SendActionManager.h"

namespace net {

void send(SendVo& request) {
    const auto* const forum = tables().forum.findRequest(request.protocol);
    if (forum && forum->fits(request))
        SendActionManager::getInstance().sendPostBarMsgVo(request);
    else
        SendActionManager::getInstance().sendMsgVo(request);
}

void smallAction(int32_t action, Params params) {
    send(PlayerSmallActionSendVo(action, std::move(params.values)));
}

void runScript(int32_t script, Params params) {
    params.values.insert(params.values.begin(), script);
    smallAction(PlayerSmallActionType::MSG_SMALL_ACTION_PROCESSLUAACTION, std::move(params));
}

void flyTo(int32_t map, int32_t tileX, int32_t tileY) {
    smallAction(PlayerSmallActionType::MSG_SMALL_ACTION_FLYMAPBYITEM, {map, tileX, tileY});
}

} // namespace net
