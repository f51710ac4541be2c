#include "net/messages/ForumMessages.h"

#include "net/MessageTable.h"

namespace net {

void PostBarLoginSendVo::layout(Wire& w) {
    w.u32s(id, vipLevel, keyTime, level);
    w.text(accName, 64);
    w.text(name, 32);
    w.text(serverName, 32);
    w.text(serverCfg, 32);
    w.text(key, 48);
}

void forumMessages(Tables& t) {
    t.forum.request<PostBarLoginSendVo>(PostBarProtocol::MSG_LOGIN);
}

} // namespace net
