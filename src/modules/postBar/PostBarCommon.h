// The forum's store, and the signals that tell its views of changes.
#pragma once

#include "net/messages/ForumMessages.h"
#include "platform/core/Signal.h"
#include "stores/RecordList.h"
#include "stores/Store.h"

#include <optional>
#include <vector>

namespace modules::postBar {

struct PostBarPageId {
    enum : int32_t {
        MAINPAGE = 1,
        POSTPAGE,
        REPLYPAGE,
        PERSONALPAGE,
        SENDPOSTPAGE,
        SENDREPLYPAGE,
        SENDPRIVATEPAGE
    };
};

// A post's flag, and the filter of a post list.
struct PostStaticType {
    enum : int32_t { POST_ALL, POST_NONE, POST_HOT, POST_FINE, POST_REC, POST_TOP, POST_SYS };
};

// The tabs of the personal page.
struct PersonalTab {
    enum : int32_t { POSTS = 1, TIPS, NOTICES };
};

// The types of a reminder. System notices have others.
struct TipsType {
    enum : int32_t { PRIVATE = 1, REPLY };
};

// Where a list stands among the server's pages.
struct Paging {
    int32_t page = 0, size = 0, total = 0;

    int32_t pages() const { return size > 0 && total > 0 ? (total - 1) / size + 1 : 1; }
};

template <class Record, auto key = &Record::id>
struct ForumList : stores::RecordList<Record, key> {
    Paging paging;
};
using PostList = ForumList<net::PostbarPostVo>;
using TipsList = ForumList<net::PostbarTipsVo>;

// What a composing page will send, and where its back button leads.
struct ComposeTarget {
    int32_t type = 0;     // a PostbarSendMsgType
    int32_t targetId = 0; // the section, the post or the receiver
    std::string targetName = {};
    int32_t targetFloor = 0; // 0 answers the post itself
    std::string subject = {};
    int32_t pageId = 0, pageIndex = 0;
    int32_t pageType = 0; // the filter of the post list
};

// What lasts for one visit of the forum.
struct PostBarVisit {
    enum class Stage { rules, awaitingKey, connecting, loggedIn };
    Stage stage = Stage::rules;

    int32_t level = 0, score = 0, money = 0;
    stores::RecordList<net::PostbarSectionVo> sections;
    PostList sectionPosts, myPosts, hotPosts;
    ForumList<net::PostbarReplyVo, &net::PostbarReplyVo::floor> replies;
    TipsList tips, notices;

    int32_t curSectionId = 0;
    std::string curSectionName;
    int32_t curPostId = 0, curPostHostId = 0, curPostMoney = 0;
    std::string curPostTitle;
    int32_t currentShowPage = PostBarPageId::MAINPAGE;
};

struct PostBarCommon : PostBarVisit {
    static constexpr int32_t PAGE_SIZE = 10; // of every list

    static PostBarCommon& getInstance() { return stores::theStore<PostBarCommon>(); }
    void clearData() { static_cast<PostBarVisit&>(*this) = {}; }

    int32_t userId = 0, tipsNum = 0, noticeNum = 0;
    int32_t sendPostMinMoney = 0, sendReplyMinMoney = 0, dailyNeedMoney = 5;
    bool hasSendPostPower = true, hasReplyPower = true;
    int32_t lastShowPage = PostBarPageId::MAINPAGE;
    std::optional<ComposeTarget> readyToSend;

    // Keys for which the game server has taken gift money and the forum has not answered, oldest first. They
    // outlast the visit, and RechKeys keeps a copy on the device.
    struct RechKey {
        int32_t money, keyTime;
        std::string key;
        bool presentedAgain = false; // at an earlier login
    };
    std::vector<RechKey> unredeemed;
};

inline PostBarCommon& forum() {
    return PostBarCommon::getInstance();
}

struct PostBarManager {
    inline static platform::Signal<> updateInfo, updateSection, updateReply, updateTips, updateNotice;
    inline static platform::Signal<int32_t> updatePost;   // with the PostListType
    inline static platform::Signal<> updatePrivateResult; // a private message was delivered
    inline static platform::Signal<> updateSendMsgResult; // a text or an exchange was answered
    // A request without a waiting overlay has gone out, and one has been answered.
    inline static platform::Signal<> requested, answered;
};

} // namespace modules::postBar
