// The message that about a hundred small requests and notices share: an action code, a result and a list of
// numbers whose meaning the action gives. Action 9 runs a numbered script on the server.
#pragma once

#include "net/Message.h"
#include "net/Once.h"

namespace net {

struct PlayerSmallActionSendVo : SendVo {
    PlayerSmallActionSendVo(int32_t action = 0, std::vector<int32_t> params = {});

    int32_t action;
    std::vector<int32_t> params; // those of a script are filled up with zeros to five

    void layout(Wire& w) override;
};

struct PlayerSmallActionReceiveVo : ReceiveVo {
    int32_t action = 0;
    int32_t result = 0; // 0 is success, where an action has a result
    Checked<int32_t> params;

    void layout(Wire& w) override;
};

// What a message answers, or the answer that it asks for.
template <class SmallAction>
Answer answerOf(uint32_t id, const INetMsg& message);

} // namespace net
