/*
 * Checks the rules for choosing, strengthening and placing cards. Most tests put cards into the
 * shared store with own, set the current upgrade in data() and then ask the logic, which answers
 * with a hint, a refusal text or a list of ids. Materials and target are kept as ids, so a card
 * can vanish while it is still chosen. Tests with server answers add the command handlers first,
 * because answer and update reach the stores through them.
 */
#include "app/Features.h"
#include "modules/CardTest.h"
#include "modules/petCard/CardTexts.h"
#include "modules/petCard/LineupLogic.h"
#include "modules/petCard/StrengthenLogic.h"

namespace modules::petCard {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct PetCardTest : CardTest {
    static void answer(int32_t action, int32_t result) {
        receive<net::PetCardOperateReceVo>(net::Protocol::MSG_PETCARD_OPERATE, [&](auto& vo) {
            vo.action = action;
            vo.result = result;
        });
    }
    // Replaces the details of the given cards in one message, so several cards can change slots at
    // once.
    static void update(std::vector<Ref<PetCardVo>> changed) {
        receive<net::PetCardListReceVo>(net::Protocol::MSG_PETCARD, [&](auto& vo) {
            vo.action = net::PetCardListReceVo::MSG_UPDATECARD;
            vo.cards = changed;
        });
    }
};

TEST_F(PetCardTest, SaysWhyACardCannotBeChosen) {
    // own takes id, type, star and level. Ten levels belong to each star here, so level 20 with 2
    // stars is the highest, and 149 experience fills it where 148 does not.
    own(1, FOX, 2, 20).exp = 149; // full
    own(2, FOX, 2, 20).exp = 148;
    own(3, DOG, 2, 5);
    // A pearl in param3 bars the card as a material, but not as a target.
    own(4, DOG, 2).param3 = 67000101;
    own(5, FOX, 5, 50);
    own(6, DOG, 5);
    own(7, FOX, 6, 60);
    own(8, DOG, 6);
    own(9, MAIN, 2, 20);
    // All ten entries name the same card, since only their number matters to the limit.
    const std::vector<int32_t> ten(10, 3);
    const struct {
        UpType type;
        int32_t target;
        std::vector<int32_t> materials;
        int32_t card;
        std::string hint;
    } cases[] = {
        {UpType::level, 0, {}, 1, "该梦灵等级已达上限，提升星级可提升等级上限"},
        {UpType::level, 0, {}, 2, ""},
        {UpType::level, 99, {}, 4, ""}, // a target that is gone is none
        {UpType::level, 2, {}, 4, "升级不能消耗镶嵌了灵珠的梦灵"},
        {UpType::level, 2, ten, 1, "单次放入数量已达上限"},
        {UpType::star, 0, {}, 5, "星级已达上限"},
        {UpType::star, 0, {}, 3, "梦灵等级达到当前最高等级才能升星"},
        {UpType::star, 1, {}, 4, "升星不能消耗镶嵌了灵珠的梦灵"},
        {UpType::star, 1, {}, 6, "升星需消耗同星级梦灵"},
        {UpType::star, 1, {2, 99}, 3, ""}, // a material that is gone does not count
        {UpType::star, 1, {2, 3}, 3, "升至3星只需2张同星梦灵"},
        {UpType::star, 9, {2, 3}, 1, "升至3星只需2张同星梦灵"},
        {UpType::star, 5, {}, 6, "飞升需要同星级的[狐仙]梦灵"},
        {UpType::star, 7, {}, 8, "飞升需要同星级的[真·狐仙]梦灵"},
    };
    // Going from 2 to 3 stars takes two materials; with {2, 99} the vanished 99 leaves one place
    // free. From 5 stars on, materials must match the target's type too, which is why a dog is
    // turned away.
    for (const auto& [type, target, materials, card, hint] : cases) {
        SCOPED_TRACE("card " + std::to_string(card) + " for " + std::to_string(target));
        data().upType = type;
        data().strengCardId = target;
        data().materialIds = materials;
        // A refusal and its hint belong together: canPutin is true exactly in the rows without a
        // hint.
        EXPECT_EQ(PetCardLogic::canPutin(*cards().getCardById(card)), hint.empty());
        EXPECT_EQ(hints(), hint.empty() ? std::vector<std::string>() : std::vector{hint});
    }
}

TEST_F(PetCardTest, TheImmortalRankRaisesTheStarCap) {
    // The cap is 5 stars until openDjinni is called and 8 afterwards, so 7 stars can still rise
    // while 8 cannot.
    EXPECT_FALSE(PetCardLogic::canUpStar(own(1, FOX, 5, 50)));
    openDjinni();
    EXPECT_EQ(CardTexts::starTag(own(1, FOX, 7, 70)), "<font color='#ff00ff'>【可飞升】</font>");
    EXPECT_FALSE(PetCardLogic::canUpStar(own(1, FOX, 8, 80)));
}

TEST_F(PetCardTest, OrdersTheStrengthenBag) {
    own(1, DOG, 3);
    own(2, FOX, 1, 10);
    own(3, DOG, 1, 1, 21);
    own(4, MAIN, 1);
    own(5, PEACH, 3);
    own(6, SCHOLAR, 1);
    // Without a target the card in slot 21 and the main card lead, followed by those with 3 stars;
    // among the rest, level 10 comes before level 1.
    EXPECT_THAT(PetCardLogic::getCanPutStrengIds(), ElementsAre(3, 4, 1, 5, 2, 6));
    data().strengCardId = 2;
    // With a target, the target itself, the card in slot 21 and the main card are left out, as
    // none of them may be eaten.
    EXPECT_THAT(PetCardLogic::getCanPutStrengIds(), ElementsAre(5, 6, 1));
    data().upType = UpType::star;
    EXPECT_THAT(PetCardLogic::getCanPutStrengIds(), ElementsAre(6, 5, 1));
    data().clearData();
    // Card 2, which has the highest level for its single star, moves from fifth place to the
    // front.
    EXPECT_THAT(PetCardLogic::getCanPutStrengIds(), ElementsAre(2, 3, 4, 1, 5, 6));
    // An id without a card is kept and sorted to the end.
    EXPECT_THAT(PetCardLogic::sortViceCards({99, 6, 1, 2, 5}), ElementsAre(5, 1, 2, 6, 99));
}

TEST_F(PetCardTest, LevelsUpWithTheMaterialsThatAreLeft) {
    addCommands(*app);
    for (const PetCardVo* card :
         {&own(1, FOX, 3, 20), &own(2, DOG, 2, 10), &own(3, DOG, 1, 10), &own(4, DOG)})
        StrengthenLogic::choose(*card);
    cards().removeCard(4);
    // Level 10 is the highest for card 3 with its 1 star, but not for card 2 with 2 stars. The
    // removed card 4 adds nothing.
    EXPECT_EQ(PetCardLogic::getCurEatExp(), 45 + 90); // doubled at the highest level
    hero().coins = 39'999;
    EXPECT_EQ(StrengthenLogic::levelUpRefusal(), "铜币不足");
    hero().coins = 40'000;
    EXPECT_TRUE(StrengthenLogic::levelUp());
    EXPECT_THAT(lastSent<net::PetCardSendVo>().params, ElementsAre(2, 3));
    // One request at a time: until its answer or a reconnect arrives, a further one is refused.
    EXPECT_EQ(StrengthenLogic::levelUpRefusal(), "请稍候...");
    reconnect(); // the answer will never come
    EXPECT_TRUE(StrengthenLogic::levelUp());
    answer(net::PetCardOperateReceVo::MSG_UPLEVBYCARD, 0);
    // A result of 0 means success and empties the materials, so the next refusal asks for new
    // ones.
    EXPECT_EQ(StrengthenLogic::levelUpRefusal(), "请双击放入要吞食的梦灵");

    PetCardVo& dog = *cards().getCardById(2);
    StrengthenLogic::choose(dog);
    StrengthenLogic::replaceTarget(dog);
    EXPECT_THAT(data().materialIds, IsEmpty()) << "it would eat itself";
}

TEST_F(PetCardTest, MissingStarPillsNeedAPriceAndIngots) {
    StrengthenLogic::reset(UpType::star);
    StrengthenLogic::choose(own(1, FOX, 2, 20));
    data().useItem = true;
    carry(1, StrengthenLogic::USEITEM, 2);
    // With no price for the pill the shortage cannot be bought off, so the refusal names the
    // pills, not the ingots.
    EXPECT_EQ(StrengthenLogic::starUpRefusal(), "升星丹不足");
    for (auto* table : {&tables().goods, &tables().goodsLimit}) {
        rowIn(*table, 1).itemtype = StrengthenLogic::USEITEM;
        rowIn(*table, 1).price = 10;
    }
    // Three pills are missing at 10 each. Only cash counts: 29 is refused in spite of 100 tickets,
    // and 30 passes.
    hero().cash = 29;
    hero().ticket = 100;
    EXPECT_EQ(StrengthenLogic::starUpRefusal(), "元宝不足");
    hero().cash = 30;
    EXPECT_EQ(StrengthenLogic::starUpRefusal(), "");
}

TEST_F(PetCardTest, RefusesALineupChangeWithoutRoom) {
    hero().level = 24;
    own(1, FOX, 1, 1, 1);
    own(2, FOX, 1, 1, 2);
    // At level 24 no third place is open, so the hint concerns the level and not the text passed
    // in.
    LineupLogic::putToWork(own(3, DOG), "满");
    // Card 3 alone already fills a bag of one, so card 1 cannot come back to it.
    data().CARDBAGMAX = 1;
    LineupLogic::sendToRest(*cards().getCardById(1));
    // With slots 1 to 8 all taken there is nothing left to unlock, and the caller's own text is
    // shown.
    for (int32_t slot = 3; slot <= 8; ++slot) own(10 + slot, DOG, 1, 1, slot);
    LineupLogic::putToWork(*cards().getCardById(3), "满");
    EXPECT_THAT(hints(), ElementsAre("剩余上限位未开启，提升角色等级可开启更多上阵位", "梦灵空间已满", "满"));
    EXPECT_THAT(sent(), IsEmpty());
}

TEST_F(PetCardTest, AnUpdateKeepsTheSlotsInStep) {
    addCommands(*app);
    own(1, FOX, 1, 1, 13);
    own(2, DOG, 1, 1, 14);
    // Cards 1 and 2 trade slots within one message. Clearing a card's old slot after the other has
    // moved in would lose an entry, so the map must end up with both.
    update({cardRecord(1, FOX, 1, 1, 14), cardRecord(2, DOG, 1, 1, 13), cardRecord(3, FOX, 1, 1, 21)});
    // An empty update changes nothing.
    update({});
    EXPECT_EQ(cards().workViceCards, (std::map<int32_t, int32_t>{{13, 2}, {14, 1}, {21, 3}}));
    EXPECT_EQ(PetCardLogic::getHasWork(1), 1); // the other fox is in another team
}

TEST_F(PetCardTest, ShowsOnlyKnownPearlErrors) {
    addCommands(*app);
    for (const int32_t result : {1, 2, 26, 27, -1})
        answer(net::PetCardOperateReceVo::MSG_RETURN_EMBEDBEAD, result);
    // Five results bring just two hints; the others pass in silence.
    EXPECT_THAT(hints(), ElementsAre("玩家不在线", "该类型的卡牌不能进行熔炼"));
}

TEST_F(PetCardTest, DescribesACardWithInventedNumbers) {
    for (const int32_t wild : {INT32_MAX, INT32_MIN}) {
        const auto card = cardRecord(0, FOX, wild, wild, 0);
        // At both ends of int32_t the highest level cannot be worked out, so a dash takes its
        // place and the experience bar stays at 0.
        EXPECT_EQ(CardTexts::levelLine(*card), "等级：" + std::to_string(wild) + "/-");
        EXPECT_EQ(CardTexts::expFraction(*card), 0);
    }
    EXPECT_EQ(PetCardLogic::cardName(FOX, INT32_MAX), "神·狐仙");
}

} // namespace
} // namespace modules::petCard
