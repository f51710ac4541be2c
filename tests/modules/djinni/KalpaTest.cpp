/*
 * Feeds kalpa state to the logic as the server would and checks that skills are paid in the right
 * money or used free, and that a short message does not wipe earlier values.
 */
#include "modules/FeatureTest.h"
#include "modules/djinni/KalpaLogic.h"
#include "stores/FlyRoles.h"

namespace modules::djinni {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class KalpaTest : public FeatureTest {
protected:
    static void tell(uint32_t state, std::initializer_list<uint32_t> params) {
        const auto info = platform::make<net::KaplaReceiveVo>();
        info->state = state;
        for (const uint32_t value : params) info->params.push_back(value);
        KalpaLogic::onInfo(info);
    }

    // Only skill 8114 has a free use.
    static void begin(uint32_t state) {
        tell(state, {HERO, 0, 1, 0, 0, 5, 0, 0, 0, 3, 0, 10, 20, 2'500'000, 15, 15, 15});
        const auto sync = platform::make<net::PlayerSmallActionReceiveVo>();
        for (const int32_t value : {HERO, 12581, 0, 0, 0, 0, 1, 0, 0}) sync->params.push_back(value);
        stores::CustomPools::kaplaCustomPools().kaplaSkillFreeVo = sync;
    }
};

TEST_F(KalpaTest, SkillsAreFreeOrPaidInTheirOwnMoney) {
    // Must pass without a hint or a message; the lists checked below would show either.
    KalpaLogic::useSkill(8114); // nothing is known yet
    begin(2);
    hero().cash = 19;
    // 8112 costs 20 cash and 8113 2,500,000 coins, so each is one short. The tickets would cover
    // the first many times over but are not accepted for it.
    hero().ticket = 1000;
    hero().coins = 2'499'999;
    EXPECT_EQ(KalpaLogic::costText(8113), "消耗：250万铜币");
    KalpaLogic::useSkill(8112);
    KalpaLogic::useSkill(8113);
    EXPECT_THAT(hints(), ElementsAre("元宝不足", "铜币不足"));
    EXPECT_THAT(sent(), IsEmpty());

    hero().cash = 0;
    KalpaLogic::useSkill(8114);
    EXPECT_THAT(sent(), ElementsAre("message 1022"));
}

TEST_F(KalpaTest, ShortInfoKeepsTheHelperLimit) {
    begin(2);
    // Only the user id arrives this time. The limit of 3 from the longer message has to stay, not
    // drop to 0.
    tell(3, {HERO});
    EXPECT_EQ(stores::theStore<KaplaCommon>().MAXHELPER, 3u);
}

} // namespace
} // namespace modules::djinni
