// The two kinds of messages. Both tell their payload in layout(), which decodes and encodes it.
#pragma once

#include "net/Protocol.h"
#include "net/Wire.h"

namespace net {

class INetMsg {
public:
    virtual ~INetMsg() = default;
    virtual void layout(Wire& w) = 0;
};

// What the client sends. Filled where it is needed, and given to the SendActionManager.
struct SendVo : INetMsg {
    explicit SendVo(uint32_t protocol) : protocol(protocol) {}
    uint32_t protocol; // the message's id
};

// What servers send: decoded whole, then handed on with an event. Who handles the event may keep it.
struct ReceiveVo : platform::Object, INetMsg {};

} // namespace net
