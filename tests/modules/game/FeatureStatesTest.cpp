/*
 * Feeds server messages to the feature controllers and checks the stored state, badges, events and
 * requests that follow. The fixture registers the controllers, fixes the date and logs three
 * chosen events, while sync, teamEvent and teamOf build the messages. State lives in shared
 * stores, so later steps of a test build on earlier ones. Reading the log with take, or the output
 * with sent, empties it, which is why some calls ignore the result.
 */
#include "app/Features.h"
#include "config/CommonData.h"
#include "config/events/ChallengeEventLists.h"
#include "config/events/FlyIconEventList.h"
#include "config/events/UnityEventLists.h"
#include "modules/ItemTest.h"
#include "modules/activity/ActivityNumCommon.h"
#include "modules/djinni/DjinniData.h"
#include "modules/hall/SignInData.h"
#include "net/Handlers.h"
#include "net/messages/GrowthMessages.h"
#include "net/messages/SmallActionType.h"
#include "platform/core/Clock.h"
#include "stores/ActivityData.h"
#include "stores/ActivityLinkManage.h"
#include "stores/CityWarCustomData.h"
#include "stores/FlyRoles.h"
#include "stores/MsgInfoItems.h"
#include "stores/SetupData.h"
#include "stores/StoryCommon.h"
#include "stores/StoryFbRoles.h"
#include "stores/TeamCustomRoles.h"

namespace modules::game {
namespace {

using config::CommonData;
using net::Protocol;
using stores::CustomPools;
using stores::MsgInfoItems;
using testing::ElementsAre;
using testing::IsEmpty;
using Action = net::TeamActionType;
using Type = net::PlayerSmallActionType;

struct FeatureStatesTest : FeatureTest {
    FeatureStatesTest() {
        for (const auto add : {activity::addController, challenge::addController, cityWar::addController,
                               exitConfirm::addController, hall::addController, loginPrize::addController})
            add(*app);
        app->addObserver(events);
        hero().level = 60;
        CommonData::systemDate = platform::epochOf({2021, 1, 9, 0, 12, 0, 0, 0}); // 9 February
    }
    // CommonData and SetupData hold static state, so a date or an isAutoAgreeTeam set by one test
    // would otherwise carry over into the next.
    ~FeatureStatesTest() override {
        CommonData::dispose();
        stores::SetupData::dispose();
    }

    // The player and the kind go in front of the given values. {0, 20210209, 3} thus arrives with
    // 3 at params[4], the index the tests read back.
    static void sync(int32_t kind, std::vector<int32_t> values, int32_t player = HERO) {
        values.insert(values.begin(), {player, kind});
        answerSmallAction(Type::MSG_SYNC_USERTEMPDATA, values);
    }
    static int32_t badge(int32_t key) { return MsgInfoItems::getInstance().getMsgNum(key); }

    static void teamEvent(int32_t action, int32_t player) {
        receive<net::TeamActionReceiveVo>(Protocol::TEAM_ACTION, [&](auto& event) {
            event.action = action;
            event.playerid = player;
            event.playerName = "本";
        });
    }
    // The last id becomes the leader. The list needs at least one id, because back() is called on
    // the members afterwards.
    static void teamOf(std::vector<int32_t> ids) {
        receive<net::TeamInfoReceiveVo>(Protocol::TEAM_INFO, [&](auto& list) {
            list.action = net::TeamInfoReceiveVo::MSG_TEAMMEMBER_ANSWERINFO;
            list.teamId = 5;
            for (const int32_t id : ids) {
                list.members.push_back(platform::make<net::TeamVo>());
                list.members.back()->id = id;
            }
            list.members.back()->isLeader = net::TeamVo::TEAM_LEADER;
        });
    }

    // Members are initialized before the constructor's body, so the log exists by the time it is
    // added as observer. Only the events named here are recorded.
    platform::Ref<EventLog> events = platform::make<EventLog>(std::vector<std::string_view>{
        config::UnityEventLists::SHOW_ENTER_IN_CITY_WAR_TIP, config::FlyIconEventList::SHOW_TEAM_APP,
        config::ChallengeEventLists::CHALLENGE_STORY_SWEEP_OPEN_WINDOW});
};

TEST_F(FeatureStatesTest, TemporaryDataIsJudgedByTheServersDate) {
    // A reference to the pointer itself, so the checks follow along if a message puts another
    // object in its place.
    const auto& meditation = CustomPools::storyFbRoles().levySmallVo;
    sync(net::SyncInfoType::SYNC_STORYFB_LEVY, {0, 20210209, 3});
    EXPECT_EQ(meditation->params[4], 3);
    // The date sent is the day before the fixture's, so the count of 3 is outdated and reads as 0.
    sync(net::SyncInfoType::SYNC_STORYFB_LEVY, {0, 20210208, 3});
    EXPECT_EQ(meditation->params[4], 0);
    sync(net::SyncInfoType::SYNC_STORYFB_LEVY, {}); // too short to have a count

    // Bit 0 stands for the 1st and bit 28 for the 29th, so only one of the two counts in this
    // month. Today's bit 8 is unset, and the badge asks for a sign-in.
    sync(net::SyncInfoType::GET_SIGN_IN_INFO, {0, 1 | 1 << 28});
    EXPECT_EQ(hall::SignInData::getInstance().signNum(), 1) << "February has no 29th day";
    EXPECT_EQ(badge(MsgInfoItems::INFO_PRIZE_QD), 1);
    // Bit 8 is the 9th, today, which clears the badge.
    sync(net::SyncInfoType::GET_SIGN_IN_INFO, {0, 1 << 8});
    EXPECT_EQ(badge(MsgInfoItems::INFO_PRIZE_QD), 0);
}

TEST_F(FeatureStatesTest, ASweepOfNoStageOrAnUnknownOneOpensNoWindow) {
    const auto& countdown = stores::StoryCommon::getInstance().sweepTimeVo;
    // Starts above zero so that the reset by the next message can be seen.
    countdown->time = 90;
    sync(net::SyncInfoType::SYNC_STORYFB_SWEEP, {0, 0, 7, 5, 0});
    EXPECT_EQ(countdown->time, 0) << "no sweep runs";
    EXPECT_EQ(CustomPools::storyFbRoles().sweepCount, 5u);
    EXPECT_THAT(events->take(), IsEmpty());
    // The fifth value names the stage: 0 in the first message means none, and 404 has no known
    // stage behind it.
    sync(net::SyncInfoType::SYNC_STORYFB_SWEEP, {0, 0, 1, 5, 404, 1});
    EXPECT_THAT(events->take(), IsEmpty());
}

TEST_F(FeatureStatesTest, TheCityWarKeepsItsTasksAndOffersThePalaceOnce) {
    const auto& war = stores::CityWarCustomData::getInstance();
    sync(net::SyncInfoType::CITY_WAR_TASK, {1, 2, 3, 4, 5});
    // Another player's tasks must not overwrite the hero's. Of his own five values the fourth is
    // not kept, hence 1, 2, 3, 5.
    sync(net::SyncInfoType::CITY_WAR_TASK, {9, 9, 9, 9, 9}, HERO + 1);
    EXPECT_THAT(war.taskFlag, ElementsAre(1, 2, 3, 5));

    // Three messages raise the tip just once, while each of them sends its own request. The last
    // value is in seconds: 60 moves the end date 60'000 ms past the current date.
    for (const int32_t phase : {3, 4, 4}) answerSmallAction(Type::MSG_ACTIVITY_TIME, {1500, 0, phase, 60});
    EXPECT_THAT(events->take(), ElementsAre("show_enter_in_city_war_tip"));
    EXPECT_THAT(sent(), ElementsAre("small 1026", "small 1026", "small 1026"));
    EXPECT_EQ(war.endDate, CommonData::systemDate + 60'000);

    std::vector<int32_t> passedOn;
    stores::ActivityLinkManage::updateActivityTime.on(events.get(), [&](int32_t type, int32_t secondsLeft) {
        passedOn = {type, secondsLeft};
    });
    // For type 1501 the link passes on the type and the fourth value, the seconds left; 7 and 2
    // are not handed over.
    answerSmallAction(Type::MSG_ACTIVITY_TIME, {1501, 7, 2, 300});
    EXPECT_THAT(passedOn, ElementsAre(1501, 300));
}

TEST_F(FeatureStatesTest, CountersReachTheirBadges) {
    // The position of a value decides its badge: action 36 feeds INFO_EQUIP from the fourth and
    // INFO_CHALLENGE_DRFB from the sixth. INFO_RECHARGE_THERE shows 1 for a count of 7, so it
    // marks presence only.
    const struct {
        int32_t action;
        std::vector<int32_t> params;
        int32_t key, shown;
    } cases[] = {
        {36, {0, 0, 0, 900}, MsgInfoItems::INFO_EQUIP, 900},
        {36, {0, 0, 0, 901}, MsgInfoItems::INFO_EQUIP, 6},
        {36, {1, 2, 3, 4, 5, 8}, MsgInfoItems::INFO_CHALLENGE_DRFB, 8},
        {1006, {9, 4, 1}, MsgInfoItems::INFO_CHALLENGE_LRM, 4},
        {1010, {1, 2, 3}, MsgInfoItems::INFO_PRIZE_LINE, 3},
        {1037, {0, 0, 7}, MsgInfoItems::INFO_RECHARGE_THERE, 1},
    };
    for (const auto& c : cases) {
        answerSmallAction(c.action, c.params);
        EXPECT_EQ(badge(c.key), c.shown) << c.action;
    }
    answerSmallAction(Type::MSG_RECE_EXIT_TIPS, {0, 4, 0, 2});
    // Each key is the position plus 2: the 4 at index 1 goes to key 3, the 2 at index 3 to key 5.
    // Zeros leave no entry.
    EXPECT_EQ(activity::ActivityNumCommon::getInstance().nums, (std::map<int32_t, int32_t>{{3, 4}, {5, 2}}));
}

TEST_F(FeatureStatesTest, TheLoginPrizeIconGoesAfterTheFirstWeek) {
    constexpr int64_t day = 86'400'000;
    // On day 4 the icon stays even with 3 taken. On day 8 it goes with 3 taken but stays with 2.
    for (const auto& [age, taken, shown] : {std::tuple(4, 3, true), {8, 3, false}, {8, 2, true}}) {
        CommonData::createRoleDate = CommonData::systemDate - age * day;
        answerSmallAction(Type::LOGIN_PRIZE_ITEMS_ACTION, {1, 3, taken});
        EXPECT_EQ(stores::ActivityData::getInstance().isShown(stores::ActivityData::ACTIVITY_LOGIN_PRIZE),
                  shown);
    }
}

TEST_F(FeatureStatesTest, TheTeamIsAskedForAgainUnlessTheHeroLeavesIt) {
    const auto& team = CustomPools::teamCustomRoles();
    // HERO + 1 comes last and so leads the team, which lets the hero leave later as an ordinary
    // member.
    teamOf({HERO, HERO + 1});
    EXPECT_EQ(team.leaderId, HERO + 1);
    EXPECT_THAT(sent(),
                ElementsAre("message 1023", "message 1023", "small 70 1000001 0", "small 70 1000002 1"));
    answerSmallAction(Type::QUERY_PLAYER_POS_RECEIVE, {HERO + 1, 1, 1003});
    EXPECT_EQ(team.get(HERO + 1)->mapId, 1003);

    // When another member leaves, the list is requested anew. When the hero himself leaves, the
    // team is cleared and nothing is requested.
    teamEvent(Action::MSGTEAM_LEAVE, HERO + 1);
    EXPECT_THAT(sent(), ElementsAre("message 1023"));
    EXPECT_TRUE(team.isInTeam());
    teamEvent(Action::MSGTEAM_LEAVE, HERO);
    EXPECT_THAT(sent(), IsEmpty());
    EXPECT_FALSE(team.isInTeam());
    teamEvent(Action::MSGTEAM_DENY_APPLY, HERO + 1);
    EXPECT_THAT(hints(), ElementsAre("你的申请加入本的队伍被拒绝"));
}

TEST_F(FeatureStatesTest, AnInvitationIsShownAcceptedOrDropped) {
    teamEvent(Action::MSGTEAM_INVITE, HERO + 1);
    EXPECT_THAT(events->take(), ElementsAre("show_team_app"));

    stores::SetupData::isAutoAgreeTeam = true;
    teamEvent(Action::MSGTEAM_INVITE, HERO + 1);
    EXPECT_EQ(lastSent<net::TeamSendVo>().action, Action::MSGTEAM_ACCEPTINVITE);
    teamEvent(Action::MSGTEAM_APPLYJOIN, HERO + 1);
    EXPECT_EQ(lastSent<net::TeamSendVo>().action, Action::MSGTEAM_AGREEJOIN);

    // Discards the two automatic answers, so the empty check below speaks only for the invitation
    // during a sweep.
    sent();
    stores::StoryCommon::getInstance().ifSweeping = true;
    teamEvent(Action::MSGTEAM_INVITE, HERO + 1);
    EXPECT_THAT(sent(), IsEmpty());
    // The log was last emptied before auto-agree was switched on, so this also shows that the
    // accepted invitation opened no window.
    EXPECT_THAT(events->take(), IsEmpty());
}

TEST_F(FeatureStatesTest, AnImmortalRankTellsWhatHasChanged) {
    using enum djinni::FlyRoleType;
    std::vector<djinni::FlyRoleType> changes;
    djinni::DjinniLinkManager::updateFlyRole.on(events.get(),
                                                [&](djinni::FlyRoleType kind) { changes.push_back(kind); });
    // Each entry is id, order and level. The first tells INIT, an unchanged repeat BLESS, and
    // another player's rank tells nothing.
    for (const auto& rank :
         {std::array{HERO, 2, 12}, {HERO, 2, 12}, {HERO + 1, 1, 1}, {HERO, 2, 13}, {HERO, 3, 30}})
        receive<net::FlyRoleVo>(Protocol::MSG_FLY_ROLE, [&](auto& vo) {
            vo.userId = uint32_t(rank[0]);
            vo.order = uint32_t(rank[1]);
            vo.level = uint32_t(rank[2]);
        });
    EXPECT_THAT(changes, ElementsAre(INIT, BLESS, LEVEL, ORDER));
    // The level is not stored as sent: the last message carries 30 and leaves 10.
    EXPECT_EQ(CustomPools::flyRoles().getVoById(HERO)->level, 10u);
}

} // namespace
} // namespace modules::game
