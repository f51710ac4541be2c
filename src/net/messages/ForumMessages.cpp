/*
 * Fixes the wire format of the forum's messages and binds them to events. The key is asked for
 * through the game table; the login and all that follows it are bound in the forum table, which
 * has protocol ids of its own. The key's answer brings the values that the login then presents,
 * after which sections, posts, replies and notices can be listed and texts sent. Requests leave
 * gaps where the answer has further fields, so that the fields they have in common keep their
 * offsets.
 */
#include "net/messages/ForumMessages.h"

#include "config/events/PostBarEventList.h"
#include "net/MessageTable.h"

namespace net {

using config::PostBarEventList;

void PostBarKeySendVo::layout(Wire& w) {
    w.i16(action);
    w.i16(result);
    w.text(serverName, 32);
    w.text(serverCfg, 32);
    w.u32s(param1, param2);
}

// Each value of the login request is found here, with the same text widths: server, key time, id,
// VIP level, both names, key and level.
void PostBarKeyReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.text(serverName, 32);
    w.text(serverCfg, 32);
    w.u32s(keyTime, id, vipLevel);
    w.text(name, 32);
    w.text(accName, 64);
    w.text(postBarKey, 48);
    w.u32(level);
}

// The order differs from that of the key's answer, with the numbers first and accName before name,
// so the values have to be carried over one by one and not as a block.
void PostBarLoginSendVo::layout(Wire& w) {
    w.u32s(id, vipLevel, keyTime, level);
    w.text(accName, 64);
    w.text(name, 32);
    w.text(serverName, 32);
    w.text(serverCfg, 32);
    w.text(key, 48);
}

void PostBarLoginReceVo::layout(Wire& w) {
    w.u32s(action, level, score, money, tipsCount, noticeCount, param1, param2, param3, param4, param5);
}

void SectionReceVo::layout(Wire& w) {
    w.skip(8);
    // The count is 32 bits wide in the forum's lists. It is kept in the message as a signed number
    // and cast back for entries().
    count = static_cast<int32_t>(w.count<uint32_t>(sections));
    w.entries(sections, static_cast<uint32_t>(count), [&](PostbarSectionVo& section) {
        w.u32(section.id);
        w.text(section.name, 32);
        w.u32s(section.replyCount, section.postCount);
    });
}

void PostSendVo::layout(Wire& w) {
    w.u32s(action, sectionId, type);
    // Stands where the answer has param3, so page and pageCount lie at the same offset in both.
    w.skip(4);
    w.u32s(page, pageCount);
}

void PostReceVo::layout(Wire& w) {
    w.u32s(action, param1, param2, param3, page, pageCount, totalCount);
    // The count comes before the section's name and the posts after it, so the two steps can't be
    // joined into one list() call.
    postCount = static_cast<int32_t>(w.count<uint32_t>(postList));
    w.text(sectionName, 32);
    w.entries(postList, static_cast<uint32_t>(postCount), [&](PostbarPostVo& post) {
        w.u32s(post.id, post.sectionId, post.type, post.state, post.playerId, post.power);
        w.u32s(post.replyCount, post.viewCount, post.leftMoney, post.totalMoney, post.createTime,
               post.lastReplyTime);
        w.text(post.postTitle, 48);
        w.u32s(post.param1, post.param2, post.param3);
        w.text(post.senderName, 32);
    });
}

void PostbarReplySendVo::layout(Wire& w) {
    w.i16(action);
    w.skip(2);
    w.u32s(param1, param2);
    // Covers the five 32-bit fields that the answer has between param2 and page: sectionId,
    // curMoney, totalMoney, hasPower and hostId, 5 * 4 = 20. The gap of 2 above stands for
    // dataFlag.
    w.skip(20);
    w.u32s(page, pageCount);
}

void PostbarReplyReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(dataFlag);
    w.u32s(param1, param2, sectionId, curMoney, totalMoney, hasPower, hostId, page, pageCount, totalCount);
    dataCount = static_cast<int32_t>(w.count<uint32_t>(replyList));
    w.text(sectionName, 32);
    w.text(postTitle, 48);
    // By these widths a reply takes 628 bytes: 44 of numbers and 584 of text, of which the content
    // alone has 424. The width of a text is part of the format, so changing one shifts all that
    // follows.
    w.entries(replyList, static_cast<uint32_t>(dataCount), [&](PostbarReplyVo& reply) {
        w.u32s(reply.postId, reply.floor, reply.state, reply.playerId, reply.replyType, reply.targetId,
               reply.targetFloor, reply.score);
        w.u16(reply.level);
        w.u16(reply.addMoney);
        w.u32s(reply.replyTime, reply.appendType);
        w.text(reply.appendStr, 64);
        w.text(reply.name, 32);
        w.text(reply.serverName, 32);
        w.text(reply.targetName, 32);
        w.text(reply.content, 424);
    });
}

void PostbarTipsSendVo::layout(Wire& w) {
    w.i16(action);
    // Stands for the answer's dataFlag.
    w.skip(2);
    w.u32s(param1, param2, page, pageCount);
}

void PostbarTipsReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(dataFlag);
    w.u32s(param1, param2, page, pageCount, totalCount);
    dataCount = static_cast<int32_t>(w.count<uint32_t>(tipsList));
    w.entries(tipsList, static_cast<uint32_t>(dataCount), [&](PostbarTipsVo& tip) {
        w.u32s(tip.id, tip.targetId, tip.senderId, tip.type, tip.state, tip.sendTime);
        w.text(tip.senderName, 32);
        w.text(tip.senderServerName, 32);
        w.text(tip.title, 48);
        w.text(tip.content, 256);
        w.u32s(tip.postId, tip.postFloor, tip.param1, tip.param2, tip.param3);
    });
}

void PostbarSendMsgSendVo::layout(Wire& w) {
    w.i16(action);
    w.i16(result);
    w.u32s(param1, param2, param3, param4, param5);
    // The action decides which texts follow the numbers: a post has title, content and appendStr,
    // a reply lacks the title, and a private message has the content alone. Any other action sends
    // none, so the action has to be set before the message is laid out.
    if (action == SENDPOST) w.texts<uint8_t, uint16_t>(title, content, appendStr);
    if (action == SENDREPLY) w.texts<uint8_t, uint16_t>(content, appendStr);
    if (action == SENDPRIVATE) w.texts<uint8_t, uint16_t>(content);
}

void PostbarSendMsgReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.u32s(param1, param2, param3);
}

void PostbarRechSendVo::layout(Wire& w) {
    // Stands where the answer has its result, so money comes second in both.
    w.skip(4);
    w.u32s(money, keyTime);
    w.text(key, 48);
}

void PostbarRechReceVo::layout(Wire& w) {
    w.u32s(result, money);
}

void forumMessages(Tables& t) {
    t.game.request<PostBarKeySendVo>(Protocol::MSG_POSTBAR_KEY);
    t.game.answer<PostBarKeyReceVo>(Protocol::MSG_POSTBAR_KEY, PostBarEventList::MSG_POSTBAR_KEY);

    // Login is the one exchange here whose answer has a different id from its request; the others
    // use one id for both directions.
    t.forum.request<PostBarLoginSendVo>(PostBarProtocol::MSG_LOGIN);
    t.forum.answer<PostBarLoginReceVo>(PostBarProtocol::MSG_LOGINRECE,
                                       PostBarEventList::MSG_POSTBAR_USERINFO);
    t.forum.request<SectionSendVo>(PostBarProtocol::MSG_SECTION);
    t.forum.answer<SectionReceVo>(PostBarProtocol::MSG_SECTION, PostBarEventList::MSG_SECTIONLIST);
    t.forum.request<PostSendVo>(PostBarProtocol::MSG_POSTLIST);
    t.forum.answer<PostReceVo>(PostBarProtocol::MSG_POSTLIST, PostBarEventList::MSG_POSTLIST);
    t.forum.request<PostbarReplySendVo>(PostBarProtocol::MSG_REPLYLIST);
    t.forum.answer<PostbarReplyReceVo>(PostBarProtocol::MSG_REPLYLIST, PostBarEventList::MSG_REPLYLIST);
    t.forum.request<PostbarTipsSendVo>(PostBarProtocol::MSG_TIPSLIST);
    t.forum.answer<PostbarTipsReceVo>(PostBarProtocol::MSG_TIPSLIST, PostBarEventList::MSG_TIPSLIT);
    t.forum.request<PostbarSendMsgSendVo>(PostBarProtocol::MSG_SENDMSG);
    t.forum.answer<PostbarSendMsgReceVo>(PostBarProtocol::MSG_SENDMSG, PostBarEventList::MSG_SENDMSGRESULT);
    t.forum.request<PostbarRechSendVo>(PostBarProtocol::MSG_RECH);
    t.forum.answer<PostbarRechReceVo>(PostBarProtocol::MSG_RECH, PostBarEventList::MSG_RECHRESULT);
}

} // namespace net
