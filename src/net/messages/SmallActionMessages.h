// The message that about a hundred small requests and notices share: an action code, a result and a list of
// numbers whose meaning the action gives. Action 9 runs a numbered script on the server.
#pragma once

#include "net/Message.h"
#include "net/Once.h"

namespace net {

struct SmallAction {
    int32_t action = 0;
    Checked<int32_t> params;
};

// The parameters of a script are filled up with zeros to five.
struct PlayerSmallActionSendVo : SendVo, SmallAction {
    PlayerSmallActionSendVo(int32_t action = 0, std::vector<int32_t> params = {});

    void layout(Wire& w) override;
};

struct PlayerSmallActionReceiveVo : ReceiveVo, SmallAction {
    int32_t result = 0; // 0 is success, where an action has a result

    void layout(Wire& w) override;
};

// For a listener that was only lent the answer.
platform::Ref<PlayerSmallActionReceiveVo> copyOf(const PlayerSmallActionReceiveVo& answer);

// What a message answers, or the answer that it asks for.
Answer answerOf(uint32_t id, const INetMsg& message);

} // namespace net
