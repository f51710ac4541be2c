/*
 * Builds requests in layers: a script is a small action, a small action is a message, and send()
 * takes them all to the SendActionManager.
 */
#include "net/Requests.h"

#include "net/MessageTable.h"
#include "net/SendActionManager.h"
#include "net/messages/SmallActionType.h"

namespace net {

bool send(SendVo& request, std::optional<Once> once) {
    if (once && !beginWaitingOrHint(answerOf(request.protocol, request), *once)) return false;
    const auto* const forum = tables().forum.findRequest(request.protocol);
    // An id alone does not settle the server, so the class has to match the forum's entry, too.
    if (forum && forum->fits(request))
        SendActionManager::getInstance().sendPostBarMsgVo(request);
    else
        SendActionManager::getInstance().sendMsgVo(request);
    return true;
}

void smallAction(int32_t action, Params params, std::optional<Once> once) {
    send(PlayerSmallActionSendVo(action, std::move(params.values)), once);
}

void runScript(int32_t script, Params params, std::optional<Once> once) {
    // The script's number becomes parameter 0: script 7 with {3} is sent as {7, 3}.
    params.values.insert(params.values.begin(), script);
    smallAction(PlayerSmallActionType::MSG_SMALL_ACTION_PROCESSLUAACTION, std::move(params), once);
}

void flyTo(int32_t map, int32_t tileX, int32_t tileY) {
    smallAction(PlayerSmallActionType::MSG_SMALL_ACTION_FLYMAPBYITEM, {map, tileX, tileY});
}

} // namespace net
