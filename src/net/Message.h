// The two kinds of messages. Both tell their payload in layout(), which decodes and encodes it, and do
// nothing else there.
//
// What an answer does beside raising its event is declared beside the message, in two forms. Data that a
// store of an upper room needs is a bare struct of static members (`TaskMasks`); the store derives from it,
// so that the members are the store's own. A call that an upper room answers is an inline Callback
// (`initLocalStorage`), which that room fills at start and which does nothing before.
#pragma once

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

// An answer that fills one of the program's records; the event carries the record.
template <class Record>
struct RecordVo : ReceiveVo {
    platform::Ref<Record> record = platform::make<Record>();
};

} // namespace net
