/*
 * Plays server replies of the card dream into its commands and checks the lists, badges, replay
 * and outcome texts that follow. The fixture registers the commands, and reply builds a boss
 * message whose rows go to the shared PokerDreamRoles store. Lists arrive in several messages, so
 * the tests look at what is held between the parts as well as at the end. The replay runs on
 * simulated time without any art.
 */
#include "app/Features.h"
#include "config/Pools.h"
#include "engine/AnimationCookies.h"
#include "engine/Resource.h"
#include "modules/FeatureTest.h"
#include "modules/cardDream/DreamLogic.h"
#include "modules/cardDream/DreamPokerCommon.h"
#include "net/messages/PetCardMessages.h"
#include "platform/io/Workers.h"
#include "stores/DreamLinkManage.h"
#include "stores/MsgInfoItems.h"
#include "stores/PokerDreamRoles.h"
#include "support/ExpectedError.h"

namespace modules::cardDream {
namespace {

using Fighter = net::PokerFightReceVo;
using Request = net::PetCardSendVo;
using Step = net::PokerStepVo;
using platform::make;
using stores::MsgInfoItems;
using testing::ElementsAre;

struct CardDreamTest : FeatureTest {
    CardDreamTest() { addCommands(*app); }

    static stores::PokerDreamRoles& dream() { return stores::CustomPools::pokerDreamRoles(); }
    // Each id becomes a row with that discoverer and that award.
    static void reply(int32_t action, uint32_t first, uint32_t second = 0, std::vector<uint32_t> ids = {},
                      uint32_t result = 0) {
        receive<net::PokerBossReceVo>(net::Protocol::MSG_POKER_BOSS, [&](auto& vo) {
            vo.sAction = uint32_t(action), vo.sResult = result;
            vo.nParam1 = first, vo.nParam2 = second;
            for (const uint32_t id : ids) {
                const auto boss = vo.vos.emplace_back(make<net::PokerBossVo>());
                boss->idDiscoverer = boss->idAward = id;
            }
        });
    }
};

TEST_F(CardDreamTest, TellsOfTheFightListAtItsEndWithTheOwnBossFirst) {
    int told = 0;
    // Any object would do here: its address merely identifies the subscriber.
    const auto listener = make<Step>();
    stores::DreamLinkManage::updateDreamFight.on(listener.get(), [&] { ++told; });
    // A first parameter of 1 marks a part of the list and 2 its end. Parts are added up and
    // listeners wait for the end, whose own row 9 is not taken. The hero's boss moves to the front
    // although it came last.
    reply(Request::REQUEST_POKER_FIGHTLIST, 1, 0, {7});
    reply(Request::REQUEST_POKER_FIGHTLIST, 1, 0, {8, HERO});
    EXPECT_EQ(told, 0);
    reply(Request::REQUEST_POKER_FIGHTLIST, 2, 0, {9});
    EXPECT_EQ(told, 1);
    EXPECT_THAT(*dream().fights.ids(), ElementsAre(HERO, 7, 8));
}

TEST_F(CardDreamTest, OnlyASuccessfulClaimAsksForNewAwardsAndKeepsTheOldOnesUntilThen) {
    reply(Request::REQUEST_POKER_AWARDLIST, 1, 0, {3});
    // A result other than 0 is a refusal and changes nothing. Success sends two requests, the
    // badge numbers last, and leaves award 3 in place so that the list is not empty while the
    // answer is under way.
    reply(Request::REQUEST_POKER_AWARD, 0, 0, {}, 1);
    EXPECT_TRUE(dream().awards.has(3));
    EXPECT_THAT(sent(), testing::IsEmpty());
    reply(Request::REQUEST_POKER_AWARD, 0);
    EXPECT_TRUE(dream().awards.has(3));
    EXPECT_EQ(sent().size(), 2u);
    EXPECT_EQ(lastSent<Request>().action, Request::REQUEST_POKER_BUBBLE);
    // The first part after the claim replaces the old awards, and the second is added to it: 3
    // goes, then 4 and 5 are both kept.
    for (const uint32_t id : {4, 5}) reply(Request::REQUEST_POKER_AWARDLIST, 1, 0, {id});
    EXPECT_THAT(*dream().awards.ids(), ElementsAre(4, 5));
}

TEST_F(CardDreamTest, SetsThreeBadges) {
    reply(Request::REQUEST_POKER_BUBBLE, 2, 1);
    auto& badges = MsgInfoItems::getInstance();
    // The challenge badge is the sum of the other two, 2 fights and 1 award.
    EXPECT_EQ(badges.getMsgNum(MsgInfoItems::INFO_CHALLENGE_XMY), 3);
    EXPECT_EQ(badges.getMsgNum(MsgInfoItems::INFO_DREAMBOSS_FIGHT), 2);
    EXPECT_EQ(badges.getMsgNum(MsgInfoItems::INFO_DREAMBOSS_AWARD), 1);
}

TEST_F(CardDreamTest, SellsNothingThatHasNoMallPrice) {
    // There is money enough, so the refusal comes from the missing price.
    hero().cash = 1000;
    EXPECT_FALSE(DreamLogic::canPay(DreamLogic::ITEMTYPE, 1));
    EXPECT_EQ(hints().size(), 1u);
}

TEST_F(CardDreamTest, ReplaysEveryStepAlthoughNoPictureOrEffectLoads) {
    const support::MissingFilesAccepted noArt;
    const auto loader = make<engine::Resource>(); // finds no files
    // The pool keeps a bare pointer, so the loader must live until the pointer is cleared at the
    // end of the test.
    config::Pools::resource = loader.get();
    for (const uint32_t card : {1u, 9u}) {
        const auto side = make<Fighter>();
        side->userId = card == 1 ? HERO : 0;
        side->role = card == 1 ? Fighter::ROLETYPE_ATK : Fighter::ROLETYPE_DEF;
        side->id = card, side->hp = 100;
        // Each side brings a main card and two more, with ids 1 to 3 for the hero and 9 to 11 for
        // the opponent.
        side->subs = {{.id = card + 1}, {.id = card + 2}};
        dream().addFight(side);
    }
    constexpr struct {
        int32_t effect, data2;
    } steps[] = {{0, 0}, {Step::ADDBUFF, 5}, {Step::START, 2}, {Step::START, 3}, {Step::HP_RETURN, 4}};
    // The steps have to be in the store before the play message arrives, since that message
    // carries none itself.
    for (const auto& row : steps) {
        const auto step = make<Step>();
        step->effect = row.effect, step->param = 2;
        step->data1 = 1, step->data2 = row.data2, step->data3 = -10;
        dream().addStep(step);
    }
    receive<net::PokerStepReceive>(net::Protocol::MSG_POKER_STEP, [](auto& vo) { vo.action = Step::PLAY; });
    // 600 frames of 33 ms make about 20 seconds, in which loading, background work and animations
    // are each moved on by hand. A step that waited for a picture would stop the count short of
    // the last one.
    for (int frame = 0; frame < 600; ++frame) {
        wait(33);
        loader->advanceTime(0);
        platform::deliverBackgroundWork();
        engine::AnimationCookies::getInstance().advanceTime(0);
    }
    EXPECT_EQ(dream().step, std::size(steps));
    EXPECT_FALSE(DreamPokerCommon::getInstance().isSteping);
    engine::AnimationCookies::getInstance().removeAll();
    loader->dispose();
    config::Pools::resource = nullptr;
}

TEST_F(CardDreamTest, ReadsTheOutcomeByRole) {
    constexpr uint32_t attacks = Fighter::ROLETYPE_ATK, defends = Fighter::ROLETYPE_DEF;
    constexpr struct {
        uint32_t opponent;
        int32_t attackerHp, defenderHp;
        int64_t damage;
        bool opponentLost;
    } cases[] = {
        {defends, 10, 320, 180, false}, // the rounds ran out
        {defends, 10, 0, 500, true},    {defends, 0, 900, 0, false},   {defends, 10, -40, 500, true},
        {attacks, 320, 10, 180, true},  {attacks, 320, 0, 180, false},
    };
    const auto opponent = make<Fighter>();
    const auto last = make<Step>();
    opponent->hp = 500;
    last->effect = Step::FINISH;
    // An attacker must bring the defender to 0, so when both still stand the defender has won: an
    // attacking opponent with 320 left has lost to a defender with 10.
    for (const auto& row : cases) {
        // The index of the row is added to a failure message.
        SCOPED_TRACE(&row - cases);
        opponent->role = row.opponent;
        last->data1 = row.attackerHp, last->data2 = row.defenderHp;
        EXPECT_EQ(DreamLogic::damageDealt(*opponent, last.get()), row.damage);
        EXPECT_EQ(DreamLogic::hasLost(*opponent, *last), row.opponentLost);
    }
    // With both sides alive the text speaks of the rounds running out and takes their number from
    // data5.
    last->data2 = 1, last->data5 = 30;
    EXPECT_THAT(DreamLogic::consolation(false, last.get()),
                testing::StartsWith("30回合内未击败目标，重要的是"));
    // Only a finishing step carries the remaining health, so another kind counts as no damage. The
    // text must also cope with having no last step at all.
    last->effect = Step::END;
    EXPECT_EQ(DreamLogic::damageDealt(*opponent, last.get()), 0);
    EXPECT_THAT(DreamLogic::consolation(true, nullptr), testing::StartsWith("一次的失败代表不了什么，邀请"));
}

} // namespace
} // namespace modules::cardDream
