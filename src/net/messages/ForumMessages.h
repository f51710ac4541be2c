// The forum, on a connection of its own: its sections, posts, floors (a post is the first, each reply a
// further one) and tips (private messages and notices). Moments are seconds since 1970.
#pragma once

#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

// Asks the game server for a key: to enter the forum, or to change gift money into the forum's coins.
struct PostBarKeyType {
    static constexpr int32_t CONNECT_KEY = 0;
    static constexpr int32_t SENDPOST_KEY = 1;
    static constexpr int32_t SENDREPLY_KEY = 2;
    static constexpr int32_t RECH_KEY = 1; // param1: how much
};
struct PostBarKeySendVo : SendVo, PostBarKeyType {
    explicit PostBarKeySendVo(int32_t action = 0) : SendVo(Protocol::MSG_POSTBAR_KEY), action(action) {}
    int32_t action, result = 0;
    std::string serverName; // the game server's
    std::string serverCfg;  // host and port of the account server, joined by ":"
    int32_t param1 = 0, param2 = 0;

    void layout(Wire& w) override;
};
struct PostBarKeyReceVo : ReceiveVo, PostBarKeyType {
    int32_t action = 0;
    int32_t result = 0; // 0: granted
    std::string serverName, serverCfg;
    int32_t keyTime = 0;
    int32_t id = 0; // the role; of RECH_KEY: how much
    int32_t vipLevel = 0, level = 0;
    std::string name, accName;
    std::string postBarKey; // never logged

    void layout(Wire& w) override;
};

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

struct PostBarLoginReceVo : ReceiveVo {
    static constexpr int32_t LOGIN = 0;
    static constexpr int32_t UPDATE = 1; // the same figures once more

    int32_t action = 0;
    int32_t level = 0, score = 0, money = 0;
    int32_t tipsCount = 0, noticeCount = 0;
    int32_t param1 = 0, param2 = 0; // what a new post and a reply have to pay at least
    int32_t param3 = 0;             // what a post costs each day
    int32_t param4 = 0;             // the player's id in the forum
    int32_t param5 = 0;

    void layout(Wire& w) override;
};

struct SectionSendVo : SendVo {
    SectionSendVo() : SendVo(PostBarProtocol::MSG_SECTION) {}
    void layout(Wire&) override {}
};
struct PostbarSectionVo : platform::Object {
    int32_t id = 0;
    std::string name;
    int32_t replyCount = 0, postCount = 0;
};
struct SectionReceVo : ReceiveVo {
    int32_t count = 0;
    std::vector<platform::Ref<PostbarSectionVo>> sections;

    void layout(Wire& w) override;
};

struct PostListType {
    static constexpr int32_t POSTLIST = 0;
    static constexpr int32_t MYPOSTLIST = 1;
    static constexpr int32_t DAILYHOTPOSTLIST = 2;
};
struct PostSendVo : SendVo, PostListType {
    explicit PostSendVo(int32_t action = 0) : SendVo(PostBarProtocol::MSG_POSTLIST), action(action) {}
    int32_t action;
    int32_t sectionId = 0;
    int32_t type = 0;                // the kind of posts, 0 for all
    int32_t page = 0, pageCount = 0; // from 1, and how many are on it

    void layout(Wire& w) override;
};
struct PostbarPostVo : platform::Object {
    int32_t id = 0, sectionId = 0;
    int32_t type = 0; // 1 plain, 2 hot, 3 fine, 4 recommended, 5 pinned, 6 official
    int32_t state = 0;
    int32_t playerId = 0; // the author
    int32_t power = 0;
    int32_t replyCount = 0, viewCount = 0;
    int32_t leftMoney = 0, totalMoney = 0; // upkeep, left and in all
    int32_t createTime = 0, lastReplyTime = 0;
    std::string postTitle;
    int32_t param1 = 0, param2 = 0, param3 = 0;
    std::string senderName;
};
struct PostReceVo : ReceiveVo, PostListType {
    int32_t action = 0;
    int32_t param1 = 0; // the section
    int32_t param2 = 0;
    int32_t param3 = 0; // 1: the player may post there
    int32_t page = 0, pageCount = 0;
    int32_t totalCount = 0, postCount = 0; // posts in all, and in this message
    std::string sectionName;
    std::vector<platform::Ref<PostbarPostVo>> postList;

    void layout(Wire& w) override;
};

// The long lists come in parts.
struct PostbarPart {
    static constexpr int32_t FIRST = 0;
    static constexpr int32_t FURTHER = 1;
    static constexpr int32_t END = 2; // brings nothing to show
};

struct PostbarReplySendVo : SendVo {
    static constexpr int32_t REPLY_PAGE = 0;
    static constexpr int32_t REPLY_FLOOR = 1; // the page with the floor param2

    explicit PostbarReplySendVo(int32_t action = 0)
        : SendVo(PostBarProtocol::MSG_REPLYLIST), action(action) {}
    int32_t action;
    int32_t param1 = 0; // the post
    int32_t param2 = 0;
    int32_t page = 0, pageCount = 0;

    void layout(Wire& w) override;
};
struct PostbarReplyVo : platform::Object {
    int32_t postId = 0;
    int32_t floor = 0;                     // from 1
    int32_t state = 0;                     // with the bit 2 it is deleted
    int32_t playerId = 0;                  // the author
    int32_t replyType = 0;                 // 1 can be neither reported nor deleted
    int32_t targetId = 0, targetFloor = 0; // the floor that it answers
    int32_t score = 0, level = 0;          // the author's
    int32_t addMoney = 0;                  // upkeep that it has added
    int32_t replyTime = 0;
    int32_t appendType = 0;
    std::string appendStr;
    std::string name, serverName; // the author's
    std::string targetName;
    std::string content;
};
struct PostbarReplyReceVo : ReceiveVo {
    int32_t action = 0;
    int32_t dataFlag = 0; // a PostbarPart
    int32_t param1 = 0;   // the post
    int32_t param2 = 0;
    int32_t sectionId = 0;
    int32_t curMoney = 0, totalMoney = 0; // upkeep, left and in all
    int32_t hasPower = 0;                 // 1: the player may reply
    int32_t hostId = 0;                   // the post's author
    int32_t page = 0, pageCount = 0;
    int32_t totalCount = 0, dataCount = 0; // floors in all, and in this message
    std::string sectionName, postTitle;
    std::vector<platform::Ref<PostbarReplyVo>> replyList;

    void layout(Wire& w) override;
};

struct PostbarTipsType {
    static constexpr int32_t PRIVATETIPS = 0;
    static constexpr int32_t SYSTEMTIPS = 1;
};
struct PostbarTipsSendVo : SendVo, PostbarTipsType {
    explicit PostbarTipsSendVo(int32_t action = 0) : SendVo(PostBarProtocol::MSG_TIPSLIST), action(action) {}
    int32_t action;
    int32_t param1 = 0, param2 = 0;
    int32_t page = 0, pageCount = 0;

    void layout(Wire& w) override;
};
struct PostbarTipsVo : platform::Object {
    int32_t id = 0, targetId = 0, senderId = 0;
    int32_t type = 0; // 2: somebody has replied to the player; else a private message
    int32_t state = 0;
    int32_t sendTime = 0;
    std::string senderName, senderServerName;
    std::string title, content;
    int32_t postId = 0, postFloor = 0; // where the reply stands
    int32_t param1 = 0;                // the player's own floor that it answers, or 0
    int32_t param2 = 0, param3 = 0;
};
struct PostbarTipsReceVo : ReceiveVo, PostbarTipsType {
    int32_t action = 0;
    int32_t dataFlag = 0; // a PostbarPart
    int32_t param1 = 0, param2 = 0;
    int32_t page = 0, pageCount = 0;
    int32_t totalCount = 0, dataCount = 0;
    std::vector<platform::Ref<PostbarTipsVo>> tipsList;

    void layout(Wire& w) override;
};

// Writing and deleting.
struct PostbarSendMsgType {
    static constexpr int32_t SENDPOST = 0;    // param1: the section, param2: upkeep
    static constexpr int32_t SENDREPLY = 1;   // param1: the post, param2: upkeep, param3: the floor or 0
    static constexpr int32_t SENDPRIVATE = 2; // param1: to whom
    static constexpr int32_t DELETEREPLY = 3; // param1: the post, param3: the floor
    static constexpr int32_t REPORTREPLY = 4; // the same
    static constexpr int32_t DELETETIPS = 5;  // param1: the tip, param2: its type
};
struct PostbarSendMsgSendVo : SendVo, PostbarSendMsgType {
    explicit PostbarSendMsgSendVo(int32_t action = 0)
        : SendVo(PostBarProtocol::MSG_SENDMSG), action(action) {}
    int32_t action, result = 0;
    int32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0, param5 = 0;
    std::string title, content, appendStr;

    void layout(Wire& w) override;
};
struct PostbarSendMsgReceVo : ReceiveVo, PostbarSendMsgType {
    int32_t action = 0;
    int32_t result = 0; // 0: done
    // Written: the post and its new floor. Deleted: the post, the floor, the section; of a tip param2: its
    // type.
    int32_t param1 = 0, param2 = 0, param3 = 0;

    void layout(Wire& w) override;
};

// Changes gift money into coins with the key that was given for it.
struct PostbarRechSendVo : SendVo {
    PostbarRechSendVo() : SendVo(PostBarProtocol::MSG_RECH) {}
    int32_t keyTime = 0;
    int32_t money = 0;
    std::string key; // never logged

    void layout(Wire& w) override;
};
struct PostbarRechReceVo : ReceiveVo {
    int32_t result = 0; // 0: done
    int32_t money = 0;  // coins added

    void layout(Wire& w) override;
};

} // namespace net
