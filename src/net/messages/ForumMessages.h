// The forum, on a connection of its own.
#pragma once

#include "net/Message.h"

namespace net {

// Who enters the forum, with the key that the game server has given him. Goes out as soon as the connection
// stands.
struct PostBarLoginSendVo : SendVo {
    PostBarLoginSendVo() : SendVo(PostBarProtocol::MSG_LOGIN) {}
    int32_t id = 0;
    int32_t serverId = 0; // not sent
    int32_t vipLevel = 0;
    int32_t keyTime = 0;
    int32_t level = 0;
    std::string accName, name;
    std::string serverName;
    std::string serverCfg; // host and port of the account server, joined by ":"
    std::string key;       // never logged

    void layout(Wire& w) override;
};

} // namespace net
