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
    config::StoreSellVo offer;
    StoreLogic::buyLimited(goods, offer);
    offer.num = 1;
    StoreLogic::buyLimited(goods, offer);
    EXPECT_THAT(hints(), testing::ElementsAre("铜币不足", "背包已满", "物品已售完", "背包已满"));
    EXPECT_THAT(sent(), testing::IsEmpty());
}

TEST_F(StoreLogicTest, ADiscountIsRoundedInTheCatalogueDownAndInAnOfferUp) {
    config::ShopVo goods;
    goods.price = 5;
    goods.buycount = 3;
    goods.discount = 75;
    EXPECT_EQ(StoreLogic::cataloguePrice(goods), 11);
    EXPECT_EQ(StoreLogic::limitedPrice(goods), 12);
}

} // namespace
} // namespace modules::store
