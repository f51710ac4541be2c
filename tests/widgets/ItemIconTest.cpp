/*
 * Checks the count and the lock that an icon shows for its item, and how a prize row turns texts
 * into icons. One icon takes several items in turn, because what the item before has left on it
 * must go, while what the owner has set must stay.
 */
#include "widgets/ItemIcon.h"

#include "WidgetsTest.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "ui/UiText.h"
#include "widgets/PrizeItems.h"

namespace widgets {

using config::ItemVo;

struct ItemIconTest : WidgetsTest {
    Ref<ItemIcon> icon = make<ItemIcon>();

    std::string shownCount() const {
        for (const auto& child : icon->children())
            if (const auto* const label = dynamic_cast<ui::UiLabel*>(child.get())) return label->text();
        return "";
    }
};

TEST_F(ItemIconTest, TheCountBelongsToItsItem) {
    // Coins, an amount of 1 and an amount of 65'535 show no count, while experience shows its own.
    // The order matters, since an empty count after a filled one proves that the old label is
    // gone.
    const std::tuple<int32_t, int32_t, const char*> cases[] = {{600'001, 20, "20"},
                                                               {ItemVo::ITEM_COINS_TYPE, 500, ""},
                                                               {ItemVo::ITEM_EXP_TYPE, 500, "500"},
                                                               {600'001, 65'535, ""},
                                                               {600'001, 2, "2"},
                                                               {600'001, 1, ""}};
    for (const auto& [type, amount, count] : cases) {
        icon->setItemVo(itemOfType(type, amount));
        EXPECT_EQ(shownCount(), count) << type << " × " << amount;
    }

    icon->setNum(7);
    // 65'535 is not taken as a number to set, so the amount stays 7.
    icon->setNum(65'535);
    EXPECT_EQ(icon->itemVo()->amount, 7);
    icon->setItemVo(itemOfType(ItemVo::ITEM_CASH_TYPE, 500));
    EXPECT_EQ(shownCount(), "7") << "what the owner set stays";

    icon->setIndex(3);
    icon->setItemVo(nullptr);
    EXPECT_EQ(shownCount(), "");
    EXPECT_EQ(icon->getIndex(), 3u);
}

TEST_F(ItemIconTest, ABoundItemIsLocked) {
    for (const uint32_t bound : {0, 1, 0}) {
        const auto item = itemOfType(600'001, 1);
        item->isBind = bound;
        icon->setItemVo(item);
        EXPECT_EQ(icon->lock(), bound == 1);
    }
}

TEST_F(ItemIconTest, APrizeRowLeavesBadEntriesOut) {
    config::Pools::staticData().itemCfg.set(600'001, make<config::ItemStaticVo>());
    const auto row = make<PrizeItems>();
    row->showData({"600001*1"});
    // Only the last two entries count: the others have no amount, are empty or name type 5, for
    // which no row was set. The icon of the first call is replaced.
    row->showData({"600001", "", "5*5", "600001*3*1", "600001*4"});
    ASSERT_EQ(row->children().size(), 2u);
    EXPECT_EQ(static_cast<ItemIcon&>(*row->children()[0]).itemVo()->amount, 3);
    EXPECT_EQ(row->children()[1]->x(), itemIconSize() + 10);
}

} // namespace widgets
