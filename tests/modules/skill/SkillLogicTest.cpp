#include "modules/skill/SkillLogic.h"

#include "modules/ItemTest.h"
#include "stores/SkillCustomPools.h"

#include <numbers>

namespace modules::skill {
namespace {

using SkillLogicTest = ItemTest;

TEST_F(SkillLogicTest, TheTopLevelOfASkillHasNoPrice) {
    rowIn(tables().skillCfg, 1001).need_cose_money = 100'000;
    rowIn(tables().levexp, 2001).exp = 60'000;
    config::SkillVo skill;
    skill.id = 1001;
    EXPECT_EQ(SkillLogic::getMoney(skill), 6'000'000'000);
    skill.level = 1;
    EXPECT_EQ(SkillLogic::getMoney(skill), std::nullopt);
}

TEST_F(SkillLogicTest, SlotsStandClockwiseAtWholeDegrees) {
    std::vector<long> degrees;
    for (const platform::Point point : SkillLogic::getPoints(7, 100))
        degrees.push_back((std::lround(std::atan2(point.x, -point.y) * 180 / std::numbers::pi) + 360) % 360);
    EXPECT_THAT(degrees, testing::ElementsAre(0, 51, 102, 154, 205, 257, 308));
}

TEST_F(SkillLogicTest, PagesAndIngotsStandInForABook) {
    using Substitute = CheatsLogic::Substitute;
    config::CheatsCfgVo& book = rowIn(tables().skillCheats, 101);
    book.id = 101, book.useBase = 622'500;
    auto& item = rowIn(tables().goods, 1);
    item.itemtype = 622'501, item.price = 100;
    EXPECT_EQ(CheatsLogic::substituteFor(book), std::nullopt);
    rowIn(tables().goods, 2).itemtype = CheatsLogic::PAGETYPE;
    EXPECT_EQ(CheatsLogic::substituteFor(book), std::nullopt); // a price of 0
    rowIn(tables().goods, 2).price = 30;
    for (const auto& [pages, ingots] : {std::pair{2, 40}, {3, 10}, {4, 0}}) {
        carry(1, CheatsLogic::PAGETYPE, pages);
        EXPECT_EQ(CheatsLogic::substituteFor(book), (Substitute{4, ingots}));
    }
}

} // namespace
} // namespace modules::skill
