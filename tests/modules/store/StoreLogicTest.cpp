#include "modules/store/StoreLogic.h"

#include "modules/ItemTest.h"

namespace modules::store {
namespace {

using StoreLogicTest = ItemTest;

TEST_F(StoreLogicTest, RefusalsComeInTheirOrderAndSendNothing) {
    config::ShopVo goods;
    goods.price = 1;
    goods.paytype = 2; // coins, which the mall never takes
    hero().coins = 100;
    rowIn(tables().vipConfig, 0).packageamounts = 1;
    StoreLogic::buyFromCatalogue(goods);
    carry(1, 600001);
    StoreLogic::buyFromCatalogue(goods);
    StoreLogic::buyLimited(goods, config::StoreSellVo());
    EXPECT_THAT(hints(), testing::ElementsAre("铜币不足", "背包已满", "物品已售完"));
    EXPECT_THAT(sent(), testing::IsEmpty());
}

} // namespace
} // namespace modules::store
