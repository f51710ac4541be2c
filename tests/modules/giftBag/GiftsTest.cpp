// Card kinds, the money tree's stages, the newcomer's gift bags, and the extra login prize.

#include "modules/ItemTest.h"
#include "modules/coinsTree/CoinsTreeLogic.h"
#include "modules/giftBag/RefreshmanLogic.h"
#include "modules/guide/GuideData.h"
#include "modules/loginPrize/LoginPrizeLogic.h"
#include "modules/recharge/CardPayment.h"
#include "modules/recharge/RechargeData.h"
#include "stores/RefreshmanCommon.h"

#include <gmock/gmock.h>

namespace modules {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Three amounts pin the choice of kinds: 0 gives kind 3 alone, 468 adds kind 4, and 50 gives
// twelve kinds, with 3 and 4 among them.
TEST(PrepaidCards, AreOfferedByAmountAndChecked) {
    using recharge::RechargeData;
    EXPECT_THAT(RechargeData::getShowCards(0), ElementsAre(3));
    EXPECT_THAT(RechargeData::getShowCards(468), ElementsAre(3, 4));
    EXPECT_THAT(RechargeData::getShowCards(50), ElementsAre(1, 3, 4, 5, 7, 8, 9, 10, 12, 13, 14, 15));
    EXPECT_EQ(RechargeData::statusText(4711), "未知错误");
    using platform::Value;
    // Zero is accepted both as a number and as text, and -1 keeps its sign. A word, a blank or a
    // boolean turns into 10000, so an unreadable answer can't pass for status 0.
    for (const auto& [status, code] : {std::pair{Value(0), 0},
                                       {Value("0"), 0},
                                       {Value("-1"), -1},
                                       {Value("error"), 10000},
                                       {Value(" "), 10000},
                                       {Value(false), 10000}})
        EXPECT_EQ(RechargeData::statusCode(status), code) << status.text();
    // The checks run in order and the first problem wins: with both fields empty the card number
    // is named. An empty text means that no problem was found.
    for (const auto& [number, password, problem] : {std::tuple{"", "", "卡号不能为空"},
                                                    {"卡", "", "密码不能为空"},
                                                    {"12345", "-", "密码不符合规则"},
                                                    {"12345", "a", ""}})
        EXPECT_EQ((recharge::PrepaidCard{3, number, password}.problem()), problem);
}

TEST(MoneyTreeStages, ChangeEveryFifteenLevels) {
    // A stage spans 15 levels: 15 is the last level of stage 1, 16 opens stage 2 and 61 opens
    // stage 5. Level 200 shows that stage 5 is the ceiling, level 0 that stage 1 is the floor.
    for (const auto& [level, stage] : {std::pair{0, 1}, {15, 1}, {16, 2}, {61, 5}, {200, 5}})
        EXPECT_EQ(coinsTree::CoinsTreeLogic::stageOf(level), stage) << level;
}

TEST(ExtraLoginPrize, IsForTheSecondAndTheSeventhDay) {
    // Months count from zero here, so 1 is February, and the expected month 2 below is March. With
    // 28 days in February 2015, the second day falls on 1 March and the seventh on 6 March.
    const int64_t created = platform::epochOf({2015, 1, 28, 0, 10, 0, 0, 0}); // 28 February
    for (const auto& [age, item, day] :
         {std::tuple{1u, 500120, 1}, {2u, 500120, 1}, {3u, 500121, 6}, {7u, 500121, 6}}) {
        const auto prize = loginPrize::extraPrize(created, age).value();
        EXPECT_EQ(std::tuple(prize.itemType, prize.date.month, prize.date.day), std::tuple(item, 2, day));
    }
    EXPECT_FALSE(loginPrize::extraPrize(created, 8));
}

// A gift bag's type, and its item's id, is its level.
struct GiftBagTest : ItemTest {
    // Both bags are put into the backpack as items and into the configuration as rows, because the
    // tests later take the items away one at a time.
    GiftBagTest() {
        for (const int32_t level : {10, 25}) {
            auto& gift = rowIn(tables().freshmanGiftCfg, level);
            gift.type = gift.level = uint32_t(level);
            bagItems().addItem(record(level, level));
        }
        stores::GiftBagManager::updateRefreshman.on(app, [this] { ++updates; });
    }

    // Runs one judgement at the given level and reads back what it left in the shared store. The
    // second argument names the item that changed; the result is 0 when there is no current bag.
    static uint32_t judgeAt(int32_t level, int32_t itemType = 0) {
        hero().level = level;
        giftBag::RefreshmanLogic::judge(itemType);
        const auto* const current = stores::RefreshmanCommon::getInstance().curGiftbag;
        return current ? current->type : 0;
    }

    int updates = 0;
};

TEST_F(GiftBagTest, TheLowestReachedBagIsCurrentAndTheLastBeginsThePetLine) {
    EXPECT_EQ(judgeAt(5), 0u);
    EXPECT_EQ(judgeAt(30), 10u);
    EXPECT_EQ(judgeAt(31), 10u);
    // Three judgements have raised two updates: the views are not told about a call that leaves
    // the current bag as it was.
    EXPECT_EQ(updates, 2);
    bagItems().remove(10);
    // The item of bag 10 is already gone, yet the bag stays current until a judgement names item
    // 10 itself.
    EXPECT_EQ(judgeAt(31, 600001), 10u); // other items change nothing
    EXPECT_EQ(judgeAt(31, 10), 25u);
    EXPECT_THAT(sent(), IsEmpty());
    bagItems().remove(25);
    EXPECT_EQ(judgeAt(31, 25), 0u);
    EXPECT_THAT(sent(), ElementsAre("script 1981"));
}

TEST_F(GiftBagTest, AHighLevelSkipsThePetLineAndStillTellsTheViews) {
    bagItems().remove(10);
    judgeAt(40);
    bagItems().remove(25);
    EXPECT_EQ(judgeAt(40, 25), 0u);
    // At level 31 the loss of the last bag sent a script request; at 40 the step is set to 13
    // locally and nothing is sent.
    EXPECT_EQ(guide::GuideData::secGuideStep, 13);
    EXPECT_EQ(updates, 2);
    EXPECT_THAT(sent(), IsEmpty());
}

} // namespace
} // namespace modules
