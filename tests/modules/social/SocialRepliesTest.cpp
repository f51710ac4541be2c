#include "app/Features.h"
#include "modules/FeatureTest.h"
#include "modules/social/FriendData.h"
#include "modules/social/MailCodes.h"
#include "modules/social/MailLogic.h"
#include "modules/social/RankLogic.h"
#include "modules/social/SocialLinkManage.h"
#include "net/messages/MailMessages.h"
#include "net/messages/RankMessages.h"
#include "net/messages/SocialMessages.h"
#include "stores/FriendCustomRoles.h"
#include "stores/MailPools.h"
#include "stores/MentorPools.h"
#include "stores/MsgInfoItems.h"
#include "stores/RankItems.h"

namespace modules::social {
namespace {

using net::Protocol;
using platform::make;
using stores::CustomPools;
using stores::MsgInfoItems;
using stores::RankItems;
using testing::ElementsAre;
using testing::IsEmpty;

class SocialReplies : public FeatureTest {
protected:
    SocialReplies() {
        addController(*app);
        hero().level = 35; // just enough for the rankings
    }

    static int32_t badge(int32_t key) { return MsgInfoItems::getInstance().getMsgNum(key); }

    static void mailReply(int32_t action, int32_t kind, int32_t status) {
        receive<net::MailReceiveVo>(Protocol::MSG_MAIL, [&](auto& reply) {
            reply.action = action;
            reply.mail->mailID = 7;
            reply.mail->mailType = kind;
            reply.mail->mailStatus = status;
        });
    }

    static void rankPage(int32_t code, int32_t page, int32_t rows, int32_t ownPosition = 9999) {
        receive<net::RankReceiveVo>(Protocol::MSG_TOPLIST, [&](auto& reply) {
            reply.action = code;
            reply.page = page;
            reply.type = ownPosition;
            reply.param1 = 20;
            for (int32_t i = 0; i < rows; ++i) reply.rankArr.push_back(make<config::RankVo>());
        });
    }
};

TEST_F(SocialReplies, ANewMailIsCheckedInBytes) {
    const auto letters = [](size_t count) { return std::string(count, 'a'); };
    EXPECT_TRUE(MailLogic::checkMail(letters(16), "一二三四五六七", letters(210)));
    const struct {
        std::string recipient, subject, body, refusal;
    } cases[] = {{"", "", "", "收件人不能为空"},
                 {"a", "", "", "主题不能为空"},
                 {"a", "a", "", "正文不能为空"},
                 {letters(17), "a", "a", "收件人名字不合法"},
                 {"a", "一二三四五六七a", "a", "主题过长，不能超过7个字"},
                 {"a", "a", letters(211), "正文过长，不能超过70个字"}};
    for (const auto& mail : cases) {
        EXPECT_FALSE(MailLogic::checkMail(mail.recipient, mail.subject, mail.body));
        EXPECT_THAT(hints(), ElementsAre(mail.refusal));
    }
    EXPECT_EQ(MailLogic::timeLeftText(1501), "剩余时间:1天1时1分");
}

TEST_F(SocialReplies, AMailCountsAsReadOnceAndGoesOnlyOnTheRightAnswer) {
    receive<net::MailListReceiveVo>(Protocol::MSG_MAILLIST, [](auto& list) {
        list.action = 2;
        list.unReadNum = 3;
        const auto& mail = list.mails.emplace_back(make<config::MailVo>());
        mail->mailID = 7;
        mail->mailStatus = MailStatus::MSNEWMAIL;
    });
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_SOCIAL_MAIL, 4); // one has come since
    mailReply(3, 1, 3);
    mailReply(3, 1, 3);
    EXPECT_EQ(badge(MsgInfoItems::INFO_SOCIAL_MAIL), 3);
    EXPECT_EQ(badge(MsgInfoItems::INFO_MAIL_NORMAL), 2);

    mailReply(4, 22, 1);
    mailReply(4, 16, 103);
    EXPECT_TRUE(stores::MailPools::getInstance().getMailById(7));
    mailReply(4, 16, 1);
    EXPECT_FALSE(stores::MailPools::getInstance().getMailById(7));
    EXPECT_THAT(hints(), ElementsAre("操作失败", "删除成功"));
}

TEST_F(SocialReplies, ARankingTakesEachPageOnceAndInOrder) {
    const auto held = [] { return RankItems::getInstance().getNumToType(RankItems::LEVEL); };
    rankPage(2, 2, 9);
    EXPECT_EQ(held(), 0);
    for (const int32_t page : {1, 1, 2, 2}) rankPage(2, page, 9, 4);
    EXPECT_EQ(held(), 18);
    EXPECT_EQ(RankItems::getInstance().getMyRank(RankItems::LEVEL), "5");
    RankLogic::openDataHandler(RankItems::LEVEL);
    RankLogic::askRankInfo(RankItems::LEVEL, 2);
    EXPECT_THAT(sent(), IsEmpty());
    RankLogic::askRankInfo(RankItems::LEVEL, 3);
    EXPECT_EQ(lastSent<net::RankSendVo>().page, 3);
}

TEST_F(SocialReplies, AFirstPageAsksForTheHerosOwnValues) {
    rankPage(23, 1, 9);
    EXPECT_THAT(sent(), IsEmpty());
    rankPage(23, 1, 9, 3);
    EXPECT_EQ(lastSent<net::RankExtendSendVo>().rank, 4u);
    rankPage(25, 1, 8);
    EXPECT_EQ(sent().back(), "small 90");
    rankPage(26, 1, 8, 6);
    EXPECT_EQ(lastSent<net::RankSendVo>().action, 101);
    EXPECT_EQ(lastSent<net::RankSendVo>().param1, 6);
}

TEST_F(SocialReplies, AFriendIsNoInviterAndItsNoticesOnlySetTheFlag) {
    const auto reply = [](int32_t action) {
        receive<net::FriendReceiveVo>(Protocol::FRIEND_ACTION, [&](auto& told) {
            told.action = action;
            told.friend_->id = 5;
            told.friend_->groupID = 1;
            told.friend_->isOnline = 1;
        });
    };
    const auto& contacts = CustomPools::friendCustomRoles();
    for (const int32_t action : {15, 1, 13}) reply(action);
    EXPECT_EQ(contacts.allList(stores::FriendTypes::TEMP).size(), 0);
    EXPECT_EQ(contacts.getFriendById(5)->isOnline, 0);
}

TEST_F(SocialReplies, AMentorshipResultRefreshesItsListsAlsoWhenRefused) {
    std::vector<MentorList> refreshed;
    const auto listener = make<config::RankVo>();
    MentorShipManager::operateList.on(listener.get(), [&](MentorList list) { refreshed.push_back(list); });
    const auto result = [](int32_t action, int32_t code) {
        receive<net::MentorOperateReceVo>(Protocol::MSG_MENTOR_OPERATE_RESULT, [&](auto& reply) {
            reply.action = action;
            reply.result = code;
        });
    };
    result(1, 1);
    result(1, 3);
    result(2, 30);
    result(13, 99);
    EXPECT_EQ(badge(MsgInfoItems::INFO_MENTOR_INVITE), 1);
    EXPECT_THAT(refreshed, ElementsAre(MentorList::invites, MentorList::ships, MentorList::students));
    EXPECT_THAT(hints(), ElementsAre("操作成功", "最多只能同时向5名玩家发出拜师申请", "已经同意邀请"));
}

TEST_F(SocialReplies, AMarriageRefusalChangesNothing) {
    FriendData::getInstance().marryRole.resize(2);
    for (const uint32_t code : {20u, 22u, 23u})
        receive<net::MarryOpertReceVo>(Protocol::MSG_MARRY_OPEART, [&](auto& reply) {
            reply.sAction = 5;
            reply.sResult = code;
        });
    EXPECT_EQ(FriendData::getInstance().marryRole.size(), 2u);
    EXPECT_THAT(hints(), ElementsAre("结婚期间不能离婚", "对方已经结婚"));
}

} // namespace
} // namespace modules::social
