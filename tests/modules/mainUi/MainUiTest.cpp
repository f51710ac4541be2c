// The main screen without a world: what its buttons raise, and how it follows cool-downs and the tutorial.

#include "app/Features.h"
#include "app/Shown.h"
#include "config/events/AutoPlayEvent.h"
#include "config/events/Messages.h"
#include "modules/ItemTest.h"
#include "modules/guide/GuideData.h"
#include "modules/mainUi/MainUiLogic.h"
#include "modules/playerRelife/RelifeCommon.h"
#include "net/messages/CombatMessages.h"
#include "stores/ChatCommonData.h"
#include "stores/SetupData.h"
#include "support/ExpectedError.h"
#include "widgets/CoolTimer.h"

namespace modules::mainUi {
namespace {

using config::UiEvent;
using guide::GuideData;
using platform::DisplayObject;
using platform::make;
using testing::ElementsAre;
using testing::IsEmpty;

struct MainUiTest : FeatureTest {
    const support::MissingFilesAccepted noArt;
    const platform::Ref<EventLog> log = make<EventLog>(std::vector<std::string_view>{
        "MSG_role_window_display", "equip_show_window", "challenge_show_window", "unityWindowDisplay",
        "msg_social_window_display", "msg_consign_window_display", "store_show", "open_map", "open_autoplay",
        "msg_activity_display", "msg_chat_display", "msg_use_activeskill", "quick_buy_hpmp"});

    // The controller must be registered before the display event, which builds the screen; the
    // hero's data is announced only when there are widgets to show it.
    MainUiTest() {
        hero().level = 40;
        addController(*app);
        app->addObserver(log);
        app->localDispatch(UiEvent::MSG_MAINUI_DISPLAY);
        app->localDispatch(UiEvent::ROLE_SELF_INIT);
    }
    // The screen lives in shared layers, so it has to be taken down before the next test builds
    // its own.
    ~MainUiTest() override { app->localDispatch(config::Messages::MSG_LOGIN_OUT); }

    // Searches the whole display tree and throws if nothing fits, so a renamed widget fails the
    // test with its name instead of a null access.
    DisplayObject& named(std::string_view name) {
        for (DisplayObject* const object : ::app::allIn<DisplayObject>(*game))
            if (object->name() == name) return *object;
        throw std::runtime_error("nothing is named " + std::string(name));
    }
    // Without skins the widgets have no proper sizes, so the events go straight to them.
    void touch(std::string_view name) {
        DisplayObject& widget = named(name);
        widget.dispatch(platform::events::TOUCH_BEGIN);
        widget.dispatch(platform::events::TOUCH_END);
    }
    // Both times are in milliseconds: the first for the skill or potion itself, the second for
    // those that share a cool-down with it.
    void coolDown(int32_t id, int32_t own, int32_t shared) {
        const auto notice = make<net::CDReceiveVo>();
        notice->cdId = id;
        notice->privateCdTime = own;
        notice->publicCdTime = shared;
        app->localDispatch(UiEvent::MSG_CD_RECEIVE, notice);
    }
    // A sweep has no name of its own and is reported by the button it covers, in the order of the
    // display tree.
    std::vector<std::string> sweeping() {
        std::vector<std::string> names;
        for (const auto* const sweep : ::app::allIn<widgets::CoolTimer>(*game))
            if (sweep->playing()) names.push_back(sweep->parent()->name());
        return names;
    }
};

TEST_F(MainUiTest, EachButtonOpensItsFeature) {
    const std::pair<const char*, const char*> buttons[] = {{"backpackButton", "MSG_role_window_display"},
                                                           {"selfPanel", "MSG_role_window_display"},
                                                           {"strengthenButton", "equip_show_window"},
                                                           {"challengeButton", "challenge_show_window"},
                                                           {"guildButton", "unityWindowDisplay"},
                                                           {"socialButton", "msg_social_window_display"},
                                                           {"marketButton", "msg_consign_window_display"},
                                                           {"storeButton", "store_show"},
                                                           {"mapButton", "open_map"},
                                                           {"settingsButton", "open_autoplay"},
                                                           {"activityButton", "msg_activity_display"},
                                                           {"chatButton", "msg_chat_display"}};
    for (const auto& [name, event] : buttons) {
        // Taking the log after each touch proves that the button raised its one event and no other
        // recorded one.
        touch(name);
        EXPECT_THAT(log->take(), ElementsAre(event)) << name;
    }
}

TEST_F(MainUiTest, AtItsStepsTheTutorialAdvancesInsteadOfAWindowOpening) {
    GuideData::mainGuideStep = 11;
    touch("backpackButton");
    GuideData::mainGuideStep = 30;
    touch("challengeButton");
    // The main step is still 30, which means nothing to the backpack button, so the second line's
    // step decides and the other script is called.
    GuideData::secGuideStep = 2;
    touch("backpackButton");
    EXPECT_THAT(sent(), ElementsAre("script 1980", "script 1980", "script 1981"));
    EXPECT_THAT(log->take(), IsEmpty());
}

TEST_F(MainUiTest, ALearnedSkillFiresOnceInOneAndAHalfSeconds) {
    // Nothing has been learned yet, so the button is empty and raises no event.
    touch("skill1");
    EXPECT_THAT(log->take(), IsEmpty());
    for (const int32_t skill : {1001, 1002}) app->localDispatch(UiEvent::MAIN_UI_SKILL_REFRESH, skill);
    touch("skill1");
    // After 1200 ms the first skill is still held back, but the second fires, so the pause belongs
    // to a single skill. The third button has no skill. Another 400 ms make 1600, past the limit
    // of 1500.
    wait(1200);
    touch("skill1");
    touch("skill2");
    touch("skill3");
    wait(400);
    touch("skill1");
    EXPECT_THAT(log->take(), ElementsAre("msg_use_activeskill 1001", "msg_use_activeskill 1002",
                                         "msg_use_activeskill 1001"));
}

TEST_F(MainUiTest, TheSharedCoolDownLeavesARunningSweepAlone) {
    coolDown(1001, 3000, 0);
    // The shared second covers the third skill and the pet's, which were idle; the first keeps its
    // own three seconds.
    coolDown(1002, 5000, 1000);
    // This id has no button, so its nine shared seconds must not count either: after 1500 ms the
    // third skill and the pet's are free again.
    coolDown(4711, 9000, 9000);
    EXPECT_THAT(sweeping(), ElementsAre("skill1", "skill2", "skill3", "petSkill"));
    wait(1500);
    EXPECT_THAT(sweeping(), ElementsAre("skill1", "skill2"));
    // At 3500 ms the first skill's 3000 are over, while the second runs until 5000.
    wait(2000);
    EXPECT_THAT(sweeping(), ElementsAre("skill2"));
}

TEST_F(MainUiTest, PotionsNeedAReserveAndALivingHero) {
    // An empty reserve opens the window and the quick purchase instead of using the potion.
    touch("hpDrug");
    EXPECT_THAT(log->take(), ElementsAre("MSG_role_window_display", "quick_buy_hpmp"));
    EXPECT_THAT(hints(), ElementsAre("血药储量不足"));
    // A reserve of 1 is enough to use it.
    hero().curHpBag = 1;
    touch("hpDrug");
    EXPECT_THAT(log->take(), ElementsAre("msg_use_activeskill 300001"));

    coolDown(300001, 6000, 1000);
    // The shared time of a potion reaches no skill button.
    EXPECT_THAT(sweeping(), ElementsAre("hpDrug"));
    playerRelife::RelifeCommon::getInstance().isLife = false;
    // The flag alone tells nobody; this call passes it on. The running sweep ends with the hero's
    // death, and the cool-down that arrives afterwards starts none.
    playerRelife::ReliveManage::updateData();
    coolDown(310001, 6000, 0);
    EXPECT_THAT(sweeping(), IsEmpty());
}

TEST_F(MainUiTest, TheLowFlowButtonTakesThePlaceOfTheOneThatHidesRoles) {
    stores::SetupData::isLowFlow = true;
    app->localDispatch(config::AutoPlayEvent::CHANGE_LOWFLOW);
    EXPECT_FALSE(named("showHideButton").visible());
    touch("lowFlowButton");
    // The buttons change back at once, without waiting for an answer to the request.
    EXPECT_THAT(sent(), ElementsAre("small 45 0"));
    EXPECT_TRUE(named("showHideButton").visible());
    EXPECT_FALSE(named("lowFlowBadge").visible());
}

TEST_F(MainUiTest, TheChatLineKeepsThreeLinesAndComesBackForANewOne) {
    // An idle chat line disappears after some ten seconds.
    wait(10'100);
    EXPECT_FALSE(named("chatLine").visible());
    for (const char* const text : {"一", "二", "三", "四"}) {
        const auto line = make<stores::ChatOutputVo>();
        line->value = text;
        app->localDispatch(UiEvent::MSG_CHAT_APP, line);
    }
    EXPECT_TRUE(named("chatLine").visible());
    // The fourth line pushes out the first. The pattern leaves the separators open, since only the
    // texts and their order matter.
    EXPECT_THAT(::app::textsIn(named("chatLine")), ElementsAre(testing::MatchesRegex("二.三.四.?")));
}

TEST_F(MainUiTest, ANewSkillFliesToItsButtonBeforeTheTutorialGoesOn) {
    GuideData::mainGuideStep = 17;
    // A skill without a button must neither fly nor move the tutorial on; otherwise two requests
    // would appear below.
    app->localDispatch(UiEvent::ADD_SKILL_TO_MAIN, skin(64, 64), 300, 200, 1007); // has no button
    app->localDispatch(UiEvent::ADD_SKILL_TO_MAIN, skin(64, 64), 300, 200, 1005);
    // The flight is still under way after 600 ms and over by 900, and only its landing sends the
    // request.
    wait(600);
    EXPECT_THAT(sent(), IsEmpty());
    wait(300);
    EXPECT_THAT(sent(), ElementsAre("script 1980"));
}

TEST_F(MainUiTest, OnlyAJumpEndsTheJumpHintWithARequest) {
    // Showing or hiding twice must count once, so the four events lead to a single request.
    for (const auto event :
         {UiEvent::JUMP_GUIDE, UiEvent::JUMP_GUIDE, UiEvent::JUMP_GUIDE_HIDE, UiEvent::JUMP_GUIDE_HIDE})
        app->localDispatch(event);
    EXPECT_THAT(sent(), ElementsAre("script 1980"));
    app->localDispatch(UiEvent::JUMP_GUIDE);
    // Logging out takes the hint down too, but as this is no jump, nothing may be sent, not even
    // by a timer that was still running.
    app->localDispatch(config::Messages::MSG_LOGIN_OUT);
    wait(3000);
    EXPECT_THAT(sent(), IsEmpty());
    EXPECT_EQ(widgets::UiContainer::get(widgets::UiContainer::MAIN)->numChildren(), 0);
}

} // namespace
} // namespace modules::mainUi
