/*
 * Takes eight kinds of server answer, stores what they bring in forum(), raises the PostBarManager
 * signals the views wait for, and sends follow-up requests. A visit runs through the handlers in
 * order: onConnectKey opens the connection, onLogin marks the player as logged in and asks for the
 * sections, and onSections asks for the hot posts. Exchange keys come by the same message as the
 * login key and are told apart by their action. Answers can come late, so several handlers check
 * the stage or the shown page before they act.
 */
#include "modules/postBar/PostBarCommands.h"

#include "config/events/PostBarEventList.h"
#include "framework/Application.h"
#include "modules/postBar/PostBarLogic.h"
#include "modules/postBar/PostBarNetAction.h"
#include "modules/postBar/RechKeys.h"
#include "net/Connections.h"
#include "net/MessageTable.h"
#include "stores/MsgInfoItems.h"
#include "widgets/Ask.h"

namespace modules::postBar {

namespace {

using config::PostBarEventList;
using net::PostbarPart;
using widgets::hint;
using Result = net::PostbarSendMsgReceVo;
using Stage = PostBarVisit::Stage;

template <class List, class Answer, class Records>
void addPage(List& list, const Answer& answer, const Records& records) {
    // The answer's pageCount is the number of records on a page, not the number of pages. With
    // pageCount 10 and totalCount 21, Paging::pages() gives 3.
    list.paging = {answer.page, answer.pageCount, answer.totalCount};
    for (const auto& record : records) list.add(record);
}

void onConnectKey(const net::PostBarKeyReceVo& answer) {
    if (forum().stage != Stage::awaitingKey) return; // the window that asked for it has been closed
    if (answer.result == 0) return PostBarNetAction::connect(answer);
    hint("帖吧服务器连接失败");
    // The controller listens for this event and closes the window.
    net::raise(PostBarEventList::POSTBAR_CLOSE);
}

void onKey(const net::PostBarKeyReceVo& answer) {
    if (answer.action == answer.CONNECT_KEY) return onConnectKey(answer);
    if (answer.result != 0) {
        hint("充值失败");
        // Raised on failure as well, so a view waiting for the exchange learns that it is over.
        return PostBarManager::updateSendMsgResult();
    }
    if (answer.action != answer.RECH_KEY) return;
    // The key is recorded before anything is sent, because the gift money is already taken. If the
    // forum is not logged in, the key waits for presentAgain in onLogin.
    RechKeys::add({answer.id, answer.keyTime, answer.postBarKey});
    if (!PostBarNetAction::isLoggedIn()) return hint("金币将在下次进入帖吧时到账");
    // The list runs from oldest to newest, so the last entry is the latest key.
    PostBarNetAction::rech(forum().unredeemed.back());
}

void onLogin(const net::PostBarLoginReceVo& answer) {
    PostBarCommon& data = forum();
    data.level = answer.level;
    data.score = answer.score;
    data.money = answer.money;
    data.tipsNum = answer.tipsCount;
    data.noticeNum = answer.noticeCount;
    data.sendPostMinMoney = answer.param1;
    data.sendReplyMinMoney = answer.param2;
    data.dailyNeedMoney = answer.param3;
    data.userId = answer.param4;
    // The two counts are added in 64 bits because a sum of two int32_t values could overflow.
    stores::MsgInfoItems::getInstance().setMsgNum(stores::MsgInfoItems::INFO_POSTBAR_PERSONAL,
                                                  int32_t(int64_t(answer.tipsCount) + answer.noticeCount));
    // Answers with another action refresh the figures above but do not start the visit again.
    if (answer.action == answer.LOGIN) {
        // The stage must be set before requestSection, since sendToForum drops requests until the
        // stage is loggedIn.
        data.stage = Stage::loggedIn;
        PostBarManager::answered();
        PostBarNetAction::requestSection();
        RechKeys::presentAgain();
    }
    PostBarManager::updateInfo();
}

void onSections(const net::SectionReceVo& answer) {
    PostBarManager::answered();
    forum().sections.clear();
    for (const auto& section : answer.sections) forum().sections.add(section);
    PostBarManager::updateSection();
    PostBarNetAction::requestHotPost();
}

void onPosts(const net::PostReceVo& answer) {
    // An action without a list is ignored before any signal is raised.
    PostList* const list = PostBarLogic::postsOf(answer.action);
    if (!list) return;
    PostBarManager::answered();
    // Just the section list changes the current section. The player's own posts and the hot posts
    // leave it as it was.
    if (answer.action == answer.POSTLIST) {
        forum().curSectionId = answer.param1;
        forum().curSectionName = answer.sectionName;
        forum().hasSendPostPower = answer.param3 == 1;
    }
    list->clear();
    addPage(*list, answer, answer.postList);
    PostBarManager::updatePost(answer.action);
}

// A page of replies comes in parts. FIRST empties the list, FURTHER adds to it, and END tells the
// views. The views are therefore told once, when the list is complete, and records in an END part
// would not be stored.
void onReplies(const net::PostbarReplyReceVo& answer) {
    PostBarCommon& data = forum();
    if (answer.dataFlag == PostbarPart::END) {
        PostBarManager::answered();
        return PostBarManager::updateReply();
    }
    if (answer.dataFlag == PostbarPart::FIRST) {
        data.replies.clear();
        data.hasReplyPower = answer.hasPower == 1;
    } else if (answer.dataFlag != PostbarPart::FURTHER) {
        return;
    }
    data.curSectionId = answer.sectionId;
    data.curSectionName = answer.sectionName;
    data.curPostId = answer.param1;
    data.curPostTitle = answer.postTitle;
    data.curPostMoney = answer.curMoney;
    data.curPostHostId = answer.hostId;
    addPage(data.replies, answer, answer.replyList);
}

void onTips(const net::PostbarTipsReceVo& answer) {
    // Private reminders and system notices share one message and the same scheme of parts as
    // onReplies, but fill separate lists and raise separate signals.
    const bool notices = answer.action == answer.SYSTEMTIPS;
    if (!notices && answer.action != answer.PRIVATETIPS) return;
    if (answer.dataFlag == PostbarPart::END) {
        PostBarManager::answered();
        return notices ? PostBarManager::updateNotice() : PostBarManager::updateTips();
    }
    TipsList& list = notices ? forum().notices : forum().tips;
    if (answer.dataFlag == PostbarPart::FIRST) list.clear();
    addPage(list, answer, answer.tipsList);
}

void onPublished(const Result& answer) {
    // Raised before the result is checked, so the composing page hears of a failure too.
    PostBarManager::updateSendMsgResult();
    if (answer.result != 0) return hint("发表失败");
    hint("发表成功");
    // After the timeout the player may have gone on, and be writing something else.
    const bool isPost = answer.action == Result::SENDPOST;
    // Returning here also keeps readyToSend, which compose may have filled for a new text in the
    // meantime.
    if (forum().currentShowPage != (isPost ? PostBarPageId::SENDPOSTPAGE : PostBarPageId::SENDREPLYPAGE))
        return;
    PostBarLogic::openThread(answer.param1, answer.param2);
    forum().readyToSend.reset();
}

void onPrivateSent(const Result& answer) {
    PostBarManager::updateSendMsgResult();
    if (answer.result != 0) return hint("发送失败");
    hint("发送成功");
    PostBarManager::updatePrivateResult();
}

void onFloorDeleted(const Result& answer) {
    if (answer.result != 0) return hint("删除失败");
    hint("删除成功");
    const int32_t post = answer.param1, floor = answer.param2, section = answer.param3;
    // The player may have gone on, and be writing on another page.
    if (forum().currentShowPage != PostBarPageId::REPLYPAGE || forum().curPostId != post) return;
    // When floor 1 is deleted the section is opened instead of the thread. For floor 7 the thread
    // stays, and its replies are asked for again by that floor.
    if (floor == 1) return PostBarLogic::openSection(section);
    PostBarNetAction::requestReplyByFloor(post, floor);
}

// The page the player is on is requested again instead of taking the record out here, so the list
// and its paging come from the server.
void onTipsDeleted(int32_t type) {
    if (type == TipsType::PRIVATE || type == TipsType::REPLY)
        PostBarNetAction::requestTips(forum().tips.paging.page);
    else
        PostBarNetAction::requestNotice(forum().notices.paging.page);
}

void onSendResult(const Result& answer) {
    PostBarManager::answered();
    switch (answer.action) {
    case Result::SENDPOST:
    case Result::SENDREPLY:
        return onPublished(answer);
    case Result::SENDPRIVATE:
        return onPrivateSent(answer);
    case Result::DELETEREPLY:
        return onFloorDeleted(answer);
    case Result::REPORTREPLY:
        return hint(answer.result == 0 ? "举报成功" : "举报失败");
    case Result::DELETETIPS:
        return onTipsDeleted(answer.param2);
    }
}

void onRech(const net::PostbarRechReceVo& answer) {
    // This is called for a refusal too, since unredeemed holds keys the forum has not answered
    // yet.
    RechKeys::answered(answer.money);
    hint(answer.result == 0 ? "充值成功，金币+" + std::to_string(answer.money) : "充值失败");
    PostBarManager::updateSendMsgResult();
}

} // namespace

void addCommands(framework::Application& application) {
    // Gives the net layer a way to end the visit's data. clearData resets the PostBarVisit part,
    // so unredeemed and readyToSend stay.
    net::clearPostBarData = {&application, [] { forum().clearData(); }};
    application.addCommand(PostBarEventList::MSG_POSTBAR_KEY, onKey);
    application.addCommand(PostBarEventList::MSG_POSTBAR_USERINFO, onLogin);
    application.addCommand(PostBarEventList::MSG_SECTIONLIST, onSections);
    application.addCommand(PostBarEventList::MSG_POSTLIST, onPosts);
    application.addCommand(PostBarEventList::MSG_REPLYLIST, onReplies);
    application.addCommand(PostBarEventList::MSG_TIPSLIT, onTips);
    application.addCommand(PostBarEventList::MSG_SENDMSGRESULT, onSendResult);
    application.addCommand(PostBarEventList::MSG_RECHRESULT, onRech);
}

} // namespace modules::postBar
