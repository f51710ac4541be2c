/*
 * Checks what can be done with a card's pearl slots and which pearls from the bag suit it. Cards
 * and bag items are placed in the shared stores first, and the logic looks them up by id. Refusals
 * come back as texts, empty when the pearl may go in.
 */
#include "modules/petCard/PearlLogic.h"

#include "modules/CardTest.h"

namespace modules::petCard::PearlLogic {
namespace {

using PearlTest = CardTest;

TEST_F(PearlTest, TellsWhatACardIsGoodFor) {
    const struct {
        int32_t type, level, position, slot2, slot3;
        bool smelts, embeds, takesOut;
    } cases[] = {
        {FOX, 29, 0, 1, 1, false, true, false},         {FOX, 30, 0, 0, 0, true, false, false},
        {FOX, 100, 0, 67000203, 0, true, false, true},  {FOX, 101, 0, 67000203, 1, false, true, true},
        {FOX, 50, 12, 1, 0, false, true, false},        {MAIN, 50, 0, 67000203, 1, false, false, false},
        {999, 50, 0, 67000203, 1, false, false, false},
    };
    // A slot at 1 lets a pearl be embedded and 67000203 is a pearl to take out, except on MAIN and
    // on the unknown type 999. Smelting needs a slot at 0, but the one at level 50 is refused.
    for (int32_t id = 0; const auto& row : cases) {
        SCOPED_TRACE(++id);
        auto& card = own(id, row.type, 1, row.level, row.position);
        card.param3 = row.slot2;
        card.param4 = row.slot3;
        EXPECT_EQ(isCanCardSmelt(id), row.smelts);
        EXPECT_EQ(isCanCardEmble(id), row.embeds);
        EXPECT_EQ(isCanCardTakeOut(id), row.takesOut);
    }
}

TEST_F(PearlTest, OffersThePearlsOfPartnersFirst) {
    auto& fox = own(1, FOX);
    for (int32_t id = 0; const int32_t type : {SCHOLAR, DOG, SCHOLAR, 600001, DOG}) carry(++id, type, 2);
    // The partner's pearls, stacks 3 and 1, come before the dog's 2 and 5; 600001 is no pearl and
    // drops out. Without a card the bag order stays.
    EXPECT_THAT(getPearlArrAddGam(1), testing::ElementsAre(3, 1, 2, 5));
    EXPECT_THAT(getPearlArrAddGam(0), testing::ElementsAre(1, 2, 3, 5));
    EXPECT_EQ(getUpLevBeadItemNum(*bagItems().getItemVoById(1)), 1); // stacks, not amounts

    EXPECT_EQ(embedRefusal(1, FOX), "不能镶嵌同种类灵珠");
    EXPECT_EQ(embedRefusal(1, DOG), "不是该梦灵的组合卡牌的灵珠");
    EXPECT_EQ(embedRefusal(1, SCHOLAR), "");
    // An embedded pearl is stored as its type times 100 plus two more digits, so the type has to
    // be divided out before comparing.
    fox.param2 = SCHOLAR * 100 + 3;
    EXPECT_EQ(embedRefusal(1, SCHOLAR), "已镶嵌了该类型灵珠");
}

} // namespace
} // namespace modules::petCard::PearlLogic
