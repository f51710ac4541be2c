// What every feature stands on, tried with a small feature that claims a reward.
#include "modules/FeatureTest.h"
#include "modules/game/GameHints.h"
#include "net/Handlers.h"
#include "net/Pending.h"
#include "net/Requests.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/CustomPools.h"
#include "stores/Store.h"

namespace modules {
namespace {

using testing::ElementsAre;

// Just a script id for these tests; CLAIM + 1 serves as a different script whose answer must not
// count.
constexpr int32_t CLAIM = 660010;

// A plain store without a reset of its own, which is what the logout test relies on.
struct RewardData {
    int32_t left = 3;
    net::Pending claiming;
    platform::Signal<> changed;
};

struct FeatureBasicsTest : FeatureTest {
    RewardData& data = stores::theStore<RewardData>();

    FeatureBasicsTest() {
        // The wait ends on any answer, even a refusal, or the player could not try again. Only
        // result 0 uses up a reward, but listeners are told in both cases.
        net::SmallActions::scripts[CLAIM].on(app, [this](int32_t result) {
            data.claiming.end();
            if (result == 0) --data.left;
            data.changed();
        });
    }
    // While an earlier claim is waiting, this one is dropped and not queued.
    void claim(uint32_t day) {
        if (data.claiming.waiting()) return;
        data.claiming.begin();
        net::runScript(CLAIM, {day});
    }
};

// Claim 2 is dropped because 1 is open. The refusal ends that wait and shows a hint, so 3 goes
// out; the lost connection ends the next wait, so 4 goes out without an answer to 3.
TEST_F(FeatureBasicsTest, ARequestIsPendingUntilItsAnswerOrTheEndOfTheConnection) {
    claim(1);
    claim(2);
    EXPECT_THAT(sent(), ElementsAre("script 660010 1"));
    EXPECT_THAT(lastSent<net::PlayerSmallActionSendVo>().params, ElementsAre(CLAIM, 1, 0, 0, 0));

    answerScript(CLAIM, 1);
    EXPECT_THAT(hints(), ElementsAre("领取礼包失败"));
    claim(3);
    reconnect();
    claim(4);
    EXPECT_THAT(sent(), ElementsAre("script 660010 3", "script 660010 4"));
}

// Claim 1 is sent during the new login and still blocks 2. When the login is over that wait no
// longer counts, so 3 goes out unanswered and then blocks 4 as usual.
TEST_F(FeatureBasicsTest, ARequestMadeDuringANewLoginCanBeRepeatedAfterIt) {
    net::CommonNet::isReconnection = true;
    claim(1);
    claim(2);
    net::CommonNet::isReconnection = false;
    claim(3);
    claim(4);
    EXPECT_THAT(sent(), ElementsAre("script 660010 1", "script 660010 3"));
}

// Each request is pressed twice, and again after its answer has come.
TEST_F(FeatureBasicsTest, WhatCostsSomethingGoesOutOnceUntilItIsAnswered) {
    using net::Protocol;
    using Small = net::PlayerSmallActionType;
    const auto answerForge = [](int32_t action) {
        receive<net::BuildEquipReceiveVo>(Protocol::MSG_EQUIP, [&](auto& reply) { reply.action = action; });
    };
    // Runs the hint command directly, without a message from the server.
    const auto tell = [](int32_t code) {
        const auto hint = platform::make<net::GameHintVo>();
        hint->action = code;
        game::gameHintCommand(hint);
    };
    // Learning is answered by a message of another kind, so onceUntil names that message as the
    // one that ends the wait.
    const auto learn = [] {
        net::smallAction(Small::MSG_SMALL_ACTION_REQUESTLEARNMAGIC, {},
                         net::onceUntil(Protocol::MSG_SKILLACTION));
    };
    // press sends the request, other is something similar that must not release it, and answer is
    // what must. Besides matching answers, a wait ends with a SKILL_IS_CDING hint, a new
    // connection, or time: 14,900 ms are not enough, and 100 more make 15,000.
    const struct {
        std::function<void()> press, other, answer;
    } cases[] = {
        {[] { net::runScript(CLAIM, {1}, net::once); }, [] { answerScript(CLAIM + 1); },
         [] { answerScript(CLAIM, 1); }},
        {[] { net::smallAction(Small::PKMODEL, {}, net::once); }, [] { answerScript(CLAIM); },
         [] { answerSmallAction(Small::PKMODEL); }},
        {[] { net::send(net::BuildEquipSendVo(5), net::once); }, [] { answerSmallAction(5); },
         [&] { answerForge(7); }},
        {learn, [] { answerSmallAction(Small::PET_WASH); },
         [] { answerSmallAction(Small::MSG_SMALL_ACTION_REQUESTLEARNMAGIC, {}, 1); }},
        {learn, [] { answerScript(CLAIM); },
         [] { receive<net::SkillActionReceVo>(Protocol::MSG_SKILLACTION, [](auto&) {}); }},
        {[] {
             // The result comes as a small action with another number, so both the message and
             // that action are named.
             net::smallAction(Small::PET_WASH, {},
                              net::onceUntil(Protocol::PLAYER_SMALL_ACTION, Small::GET_DATA_AFTER_WASH));
         },
         [] { answerSmallAction(Small::PKMODEL); }, [] { answerSmallAction(Small::GET_DATA_AFTER_WASH); }},
        {[] { net::runScript(CLAIM, {}, net::once); }, [&] { tell(net::GameHintType::ACTIVITY_START); },
         [&] { tell(net::GameHintType::SKILL_IS_CDING); }},
        {[] { net::runScript(CLAIM, {}, net::once); }, [] { platform::clock().advance(14900); },
         [] { platform::clock().advance(100); }},
        {[] { net::runScript(CLAIM, {}, net::once); }, [] {}, [this] { reconnect(); }},
    };
    // sent() returns only what is new, so each check expects one request: two presses give one
    // before the answer, and one press gives one after it. The closing reconnect drops the wait
    // left by the last press, so that the next case starts free.
    for (const auto& [press, other, answer] : cases) {
        press();
        other();
        press();
        EXPECT_EQ(sent().size(), 1u);
        answer();
        press();
        EXPECT_EQ(sent().size(), 1u);
        reconnect();
    }
}

// The count goes from 3 to 2 to 1, the logout puts it back to 3, and the next answer makes it 2.
// The listener hears that too, and the reference in data still reads the same store, so the reset
// happens in place.
TEST_F(FeatureBasicsTest, LogoutResetsAPlainStoreAndKeepsItsListeners) {
    std::vector<int32_t> shown;
    data.changed.on(app, [&] { shown.push_back(data.left); });
    answerScript(CLAIM);
    answerScript(CLAIM);
    stores::CustomPools::clearResetData();
    EXPECT_FALSE(stores::hero());
    answerScript(CLAIM);
    EXPECT_THAT(shown, ElementsAre(2, 1, 2));
}

} // namespace
} // namespace modules
