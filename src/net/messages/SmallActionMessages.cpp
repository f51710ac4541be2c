#include "net/messages/SmallActionMessages.h"

#include "config/events/PlayerActionEvents.h"
#include "net/MessageTable.h"
#include "net/Protocol.h"
#include "net/messages/SmallActionType.h"

namespace net {

namespace {

void smallAction(Wire& w, int32_t& action, int32_t& result, std::vector<int32_t>& params) {
    w.i16(action);
    w.i16(result);
    w.list<int32_t>(params, [&](int32_t& param) { w.i32(param); });
}

} // namespace

PlayerSmallActionSendVo::PlayerSmallActionSendVo(int32_t action, std::vector<int32_t> params)
    : SendVo(Protocol::PLAYER_SMALL_ACTION), SmallAction{action, {params.begin(), params.end()}} {}

void PlayerSmallActionSendVo::layout(Wire& w) {
    if (action == PlayerSmallActionType::MSG_SMALL_ACTION_PROCESSLUAACTION && params.size() < 5)
        params.resize(5);
    int32_t result = 0;
    smallAction(w, action, result, params);
}

void PlayerSmallActionReceiveVo::layout(Wire& w) {
    smallAction(w, action, result, params);
}

platform::Ref<PlayerSmallActionReceiveVo> copyOf(const PlayerSmallActionReceiveVo& answer) {
    const auto copy = platform::make<PlayerSmallActionReceiveVo>();
    copy->action = answer.action;
    copy->result = answer.result;
    copy->params = answer.params;
    return copy;
}

Answer answerOf(uint32_t id, const INetMsg& message) {
    const auto* const small = dynamic_cast<const SmallAction*>(&message);
    if (!small || id != Protocol::PLAYER_SMALL_ACTION) return {.id = id};
    const bool ofScript = small->action == PlayerSmallActionType::MSG_SMALL_ACTION_PROCESSLUAACTION;
    return {id, small->action, ofScript ? small->params[0] : 0};
}

void smallActionMessages(Tables& t) {
    t.game.request<PlayerSmallActionSendVo>(Protocol::PLAYER_SMALL_ACTION);
    t.game.answer<PlayerSmallActionReceiveVo>(Protocol::PLAYER_SMALL_ACTION,
                                              config::PlayerActionEvents::MSG_PLAYER_SMALL_ACTION);
}

} // namespace net
