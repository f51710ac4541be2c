/*
 * Checks browsing, buying and selling on the consignment market. Server replies update the shared
 * list of goods and may trigger a new request, while a sale is checked locally and sent only if it
 * passes.
 */
#include "app/Features.h"
#include "modules/ItemTest.h"
#include "modules/consign/ConsignLogic.h"
#include "stores/ConsignData.h"
#include "stores/ConsignItems.h"

namespace modules::consign {
namespace {

using net::StallSend;
using testing::ElementsAre;
using testing::IsEmpty;

struct ConsignTest : ItemTest {
    ConsignTest() {
        addController(*app);
        // Pages of two keep the page counts in these tests small.
        net::ConsignRows::buyRows = 2;
    }

    static void answer(int32_t action, int32_t result, const std::vector<int32_t>& ids, int32_t page = 1) {
        receive<net::StallReceiveVo>(net::Protocol::MSG_STALL, [&](auto& vo) {
            vo.action = action;
            // For a search this is the number of matches, for a purchase it is 0 on success.
            vo.result = result;
            vo.ownerID = stores::ConsignData::END;
            vo.param1 = page;
            for (const int32_t id : ids) vo.msg.emplace_back(platform::make<config::StallItemVo>())->id = id;
        });
    }
    static std::vector<int32_t> listed() { return *stores::CustomPools::consignItems().browseIds(0); }
};

TEST_F(ConsignTest, APurchaseRefetchesTheNextPageOnlyIfThereIsOne) {
    answer(StallSend::SEARCH_LIST, 4, {1, 2});
    answer(StallSend::SEARCH_LIST, 4, {3, 4}, 2);
    // Four matches less one leave three, which still need a second page, so page 2 is fetched
    // again. After the next purchase two are left and fit on one page. The failed purchase leaves
    // item 3 listed.
    answer(StallSend::BUY_GOODS, 0, {1});
    EXPECT_EQ(sent().size(), 1u);
    EXPECT_EQ(lastSent<net::StallSendVo>().ownerID, 2);
    answer(StallSend::BUY_GOODS, 0, {2});
    answer(StallSend::BUY_GOODS, 2, {3});
    EXPECT_THAT(sent(), IsEmpty());
    EXPECT_THAT(listed(), ElementsAre(3, 4));
}

TEST_F(ConsignTest, OnlyAnEmptyFirstPageOfASearchIsReported) {
    // Empty as well, but no search is under way, so no hint appears.
    answer(StallSend::SEARCH_LIST, 0, {});
    stores::buyData().ifSearch = true;
    answer(StallSend::SEARCH_LIST, 2, {1, 2}); // two matches, not the code of failure
    answer(StallSend::SEARCH_LIST, 2, {}, 2);
    EXPECT_THAT(hints(), IsEmpty());
    answer(StallSend::SEARCH_LIST, 0, {});
    EXPECT_THAT(hints(), ElementsAre("没有找到符合条件的物品"));
}

TEST_F(ConsignTest, ASaleKeepsWithinThePriceLimits) {
    // Refused before any price is looked at, because no item has been put in.
    DoSellLogic::sell(10, 1);
    row(620002).price_out = 30;
    DoSellLogic::bagToConsign(carry(7, 620002, 4).get());
    // The price is for the whole stack: 119 for four is 29.75 apiece, just under 30. The upper
    // limit of 100000 is itself allowed.
    DoSellLogic::sell(119, 4);
    DoSellLogic::sell(100'001, 4);
    EXPECT_THAT(hints(),
                ElementsAre("请先放入物品", "该物品单价最少不能低于30元宝", "商品总价不能超过10万元宝"));
    EXPECT_THAT(sent(), IsEmpty());
    DoSellLogic::sell(100'000, 4);
    EXPECT_EQ(lastSent<net::StallSendVo>().item->price, 100'000);
    row(620002).price_out = 1;
    EXPECT_EQ(DoSellLogic::lowestTotal(4), 2);
}

} // namespace
} // namespace modules::consign
