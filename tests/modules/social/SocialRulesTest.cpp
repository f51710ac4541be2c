#include "modules/ItemTest.h"
#include "modules/social/FriendLogic.h"
#include "modules/social/MailLogic.h"
#include "modules/social/MentorLogic.h"
#include "modules/social/PlayerActions.h"
#include "modules/social/SocialNetAction.h"
#include "net/messages/MailMessages.h"
#include "stores/FriendCustomRoles.h"
#include "stores/MentorPools.h"
#include "stores/TeamCustomRoles.h"

namespace modules::social {

using platform::make;
using stores::CustomPools;
using ::testing::ElementsAre;
using ::testing::IsEmpty;
using SocialRulesTest = ItemTest;

TEST_F(SocialRulesTest, RefusingAnInvitationForgetsThatTeamAndAcceptingForgetsAll) {
    for (const int32_t id : {7, 8, 9}) {
        const auto member = make<net::TeamVo>();
        member->id = id;
        CustomPools::teamCustomRoles().add(member);
        stores::TeamLogic::addTeam(id, "甲");
    }
    SocialNetAction::requestTeamsMapPos();
    EXPECT_THAT(sent(), ElementsAre("small 70 7 0", "small 70 8 0", "small 70 9 1"));

    SocialNetAction::denyInvite(8);
    EXPECT_EQ(lastSent<net::TeamSendVo>().action, 31);
    EXPECT_EQ(CustomPools::teamCustomRoles().size(), 0);
    EXPECT_THAT(*stores::TeamData::getInstance().requestList, ElementsAre(7, 9));
    SocialNetAction::acceptInvite(7);
    EXPECT_TRUE(stores::TeamData::getInstance().requestList->empty());
}

TEST_F(SocialRulesTest, TheFiftiethFriendIsTheLast) {
    using stores::FriendTypes;
    for (int32_t id = 1; id <= 50; ++id) {
        FriendLogic::addContact(id, FriendTypes::FRIEND);
        const auto contact = make<config::FriendVo>();
        contact->id = id;
        contact->groupID = FriendTypes::FRIEND;
        CustomPools::friendCustomRoles().addRole(contact);
    }
    EXPECT_EQ(sent().size(), 50u);
    FriendLogic::addContact(51, FriendTypes::FRIEND);
    EXPECT_THAT(sent(), IsEmpty());
    EXPECT_THAT(hints(), ElementsAre("好友已满，不能超过50个好友"));
}

TEST_F(SocialRulesTest, AttachmentsMayFillTheBagAndMoneyNeedsNoRoom) {
    rowIn(tables().vipConfig, 0).packageamounts = 2;
    carry(1, 600001);
    config::MailVo mail;
    mail.items = {record(0, ItemVo::ITEM_COINS_TYPE), record(0, ItemVo::ITEM_EXP_TYPE), record(2, 600002)};
    EXPECT_TRUE(MailLogic::fitsIntoBag(mail));
    carry(3, 600003);
    EXPECT_FALSE(MailLogic::fitsIntoBag(mail));
    mail.items.pop_back();
    EXPECT_TRUE(MailLogic::fitsIntoBag(mail));
}

TEST_F(SocialRulesTest, ARequestForOneMailboxLeavesTheOtherAlone) {
    const struct {
        void (*request)(int32_t mailId, Mailbox box);
        int32_t normal, vip;
    } cases[] = {
        {SocialNetAction::requestMailDetail, 3, 31},
        {SocialNetAction::requestGetAttachment, 5, 34},
        {SocialNetAction::deleteMail, 4, 33},
        {[](int32_t, Mailbox box) { SocialNetAction::deleteMailAll(box); }, 20, 32},
    };
    for (const auto& c : cases)
        for (const auto& [box, action] : {std::pair{Mailbox::normal, c.normal}, {Mailbox::vip, c.vip}}) {
            c.request(7, box);
            EXPECT_EQ(lastSent<net::MailSendVo>().action, action);
        }
}

TEST_F(SocialRulesTest, OnlyAnActiveDiscipleReportsAndOnlyOnceADay) {
    const auto ship = make<net::MentorShipVo>();
    ship->teacherId = 7;
    ship->studentId = HERO;
    ship->statu = MentorStatus::GRADUATED;
    CustomPools::mentorPools().addShip(ship);
    EXPECT_FALSE(MentorLogic::canReport());
    ship->statu = MentorStatus::ACTIVE;
    EXPECT_TRUE(MentorLogic::canReport());
    CustomPools::mentorPools().curDayReportCount = 1;
    EXPECT_FALSE(MentorLogic::canReport());
    EXPECT_THAT(hints(), ElementsAre("只有徒弟才能汇报成绩", "每天只能汇报一次"));
}

TEST(PlayerActions, LevelsDecideOnMentorshipAndGuild) {
    const struct {
        int32_t hero, player, request;
    } cases[] = {{20, 70, 1211}, {69, 75, 1211}, {19, 70, 0},  {70, 75, 0},
                 {80, 19, 0},    {80, 20, 1214}, {5, 69, 1214}};
    for (const auto& c : cases) {
        const MentorChoice choice = mentorChoice(c.hero, c.player);
        EXPECT_EQ(choice.request, c.request) << c.hero << " " << c.player;
        EXPECT_EQ(choice.refusal.empty(), c.request != 0);
    }
    EXPECT_TRUE(PlayerActions::canJoinGuild({1, "", 32}));
}

} // namespace modules::social
