#include "modules/FeatureTest.h"
#include "modules/social/MentorLogic.h"
#include "modules/social/PlayerActions.h"
#include "modules/social/SocialNetAction.h"
#include "stores/MentorPools.h"
#include "stores/TeamCustomRoles.h"

namespace modules::social {

using platform::make;
using stores::CustomPools;
using ::testing::ElementsAre;
using SocialRulesTest = FeatureTest;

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

TEST(PlayerActions, MentorshipFollowsBothLevels) {
    const struct {
        int32_t hero, player, request;
    } cases[] = {{20, 70, 1211}, {69, 75, 1211}, {19, 70, 0},  {70, 75, 0},
                 {80, 19, 0},    {80, 20, 1214}, {5, 69, 1214}};
    for (const auto& c : cases) {
        const MentorChoice choice = mentorChoice(c.hero, c.player);
        EXPECT_EQ(choice.request, c.request) << c.hero << " " << c.player;
        EXPECT_EQ(choice.refusal.empty(), c.request != 0);
    }
}

} // namespace modules::social
