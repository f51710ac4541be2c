/*
 * Checks the logic behind the role window: grouping of bag items, the cell grid, refill prices,
 * double taps, navigation, jewelry bonuses and the wording of attributes. Most scenarios fill
 * static rows and the hero's stores first and then call a logic function directly. The tap and
 * navigation scenarios go through real widgets, so they accept missing art and listen to events.
 */
#include "app/Features.h"
#include "config/events/BagEventList.h"
#include "modules/ItemTest.h"
#include "modules/bag/BagItem.h"
#include "modules/bag/BagLogic.h"
#include "modules/bag/JewelryLogic.h"
#include "modules/bag/RoleLogic.h"
#include "stores/CityWarCustomData.h"
#include "stores/ConsignData.h"
#include "stores/DetailsCommon.h"
#include "support/ExpectedError.h"
#include "widgets/TreeStructManager.h"

namespace modules::bag {
namespace {

using platform::make;
using testing::ElementsAre;
using RoleWindowTest = ItemTest;

TEST_F(RoleWindowTest, ItemsAreGroupedAndOrderedByTheirSortValue) {
    int32_t id = 0;
    // Ids run from 1 to 6 in this order. The hundred thousands of the sort value give the group,
    // so group 1 holds 100001 and 100002, ids 4 and 1. Id 3 with sort 0 and id 7 without a row do
    // not appear in the chat list.
    for (const int32_t sort : {100'002, 500'001, 0, 100'001, 900'000, 200'000}) {
        row(++id).sort = sort;
        carry(id, id);
    }
    carry(7, 77); // without a row
    EXPECT_THAT(BagLogic::idsOfGroup(1), ElementsAre(4, 1));
    EXPECT_THAT(BagLogic::getChatBagDatas(), ElementsAre(4, 1, 6, 2, 5));
}

TEST_F(RoleWindowTest, TheGridKeepsAGapAndAtLeastOneCell) {
    using Grid = BagLogic::Grid;
    // The results are columns, rows and gap. Three cells of 70 leave 90 of 300, split into two
    // gaps of 45; a fourth would leave gaps below 7. A width of 141 could hold two cells, but with
    // a gap of 1, so it gets one.
    EXPECT_EQ(BagLogic::gridFor(300, 240, 70), (Grid{3, 2, 45}));
    EXPECT_EQ(BagLogic::gridFor(400, 246, 70), (Grid{5, 3, 12}));
    EXPECT_EQ(BagLogic::gridFor(141, 70, 70), (Grid{1, 1, 0}));
    EXPECT_EQ(BagLogic::gridFor(0, 0, 70), (Grid{1, 1, 0}));
}

TEST_F(RoleWindowTest, TheHoldersOfTheCityRefillForLess) {
    EXPECT_EQ(QuickBuyHPMPLogic::getMoney(250, 120), 6);
    // A holder alone is not enough: the full price stays until the hero belongs to that unity.
    // Half the price is rounded up, so 7 becomes 4.
    stores::CityWarCustomData::getInstance().preSeizeUnityId = 5;
    EXPECT_EQ(QuickBuyHPMPLogic::getMoney(655, 0), 7);
    hero().unityId = 5;
    EXPECT_EQ(QuickBuyHPMPLogic::getMoney(250, 120), 3);
    EXPECT_EQ(QuickBuyHPMPLogic::getMoney(655, 0), 4);
}

TEST_F(RoleWindowTest, ADoubleTapDependsOnThePlaceAndSparesTheConsignedItem) {
    const support::MissingFilesAccepted noArt;
    const auto log = make<EventLog>(std::vector<std::string_view>{config::UiEvent::CHAT_INSERT_ITEM,
                                                                  config::BagEventList::BAG_TO_CONSIGN});
    app->addObserver(log);
    row(600'001).icon = 1;
    // Item 1 is already on consignment, so tapping it again must raise nothing. The same tap on
    // item 2 consigns it or puts it into the chat, depending on displayPos, and in neither case
    // uses it.
    stores::consignData() = {true, carry(1, 600'001)};
    carry(2, 600'001);
    const auto cell = make<BagItem>();
    cell->setData(1);
    cell->doubleClicked();
    EXPECT_THAT(log->take(), ElementsAre());
    cell->setData(2);
    cell->doubleClicked();
    cell->displayPos = ItemPosType::CHAT;
    cell->doubleClicked();
    EXPECT_THAT(log->take(), ElementsAre("bag_to_consign", "chatInsertItem 2"));
    EXPECT_THAT(sent(), ElementsAre());
}

TEST_F(RoleWindowTest, NavigationOpensTheWindowAndCanKeepItOpen) {
    const support::MissingFilesAccepted noArt;
    addController(*app);
    // The true flag lets the window outlast the close event that follows. Once the display message
    // has arrived, the next close event shuts it.
    widgets::TreeStructManager::gotoElement("SkillPage", true);
    EXPECT_THAT(sent(), ElementsAre("small 88")); // the skill page has been built
    app->localDispatch(config::UiEvent::CLOSE_ALL_WINDOW);
    EXPECT_TRUE(widgets::NormalWindowManager::isOpen("RoleWindow"));
    app->localDispatch(config::UiEvent::MSG_ROLE_WINDOW_DISPLAY);
    app->localDispatch(config::UiEvent::CLOSE_ALL_WINDOW);
    EXPECT_FALSE(widgets::NormalWindowManager::isOpen("RoleWindow"));
}

TEST_F(RoleWindowTest, JewelryBonusesCountTheWeakPieces) {
    using namespace JewelryLogic;
    auto& strength = rowIn(tables().jewelryAddAttCfg, STRENGTH_GROUP);
    strength.data1 = 3, strength.data2 = 5;
    auto& colour = rowIn(tables().jewelryAddAttCfg, COLOUR_GROUP);
    colour.data1 = 5, colour.des = "全部&，&";
    for (const int32_t position : equipType) {
        // The bonus needs the whole set, so something is missing before each piece is put on.
        EXPECT_GT(missingPieces(1701, Wearer::hero), 0);
        const auto piece = wear(position, (position + 10) * 10'000);
        piece->dwJewelryStrengthCount = 1005;
        piece->dwJewelryStrengthInfo = position == 5 ? 0b10101 : 0b11111; // five made, three succeeded
        piece->color = position == 6 ? 4 : 6;
    }
    // The piece at position 5 has three successes, enough for the step that asks 3 but not for the
    // one that asks 5. The piece at position 6 has colour 4 and fails the demand for 5.
    EXPECT_EQ(skinOf(1701, Wearer::hero), "Jewelry3");
    EXPECT_EQ(skinOf(1702, Wearer::hero), "Jewelry5Disabile");
    EXPECT_EQ(missingPieces(1702, Wearer::hero), 1);
    EXPECT_EQ(missingPieces(1601, Wearer::hero), 1);
    // Only the first marker is replaced by the colour's name.
    EXPECT_EQ(conditionText(1601), "全部橙色，&");

    const auto other = stores::detailsCommon().player = make<config::PlayerDetailVo>();
    other->equips.emplace_back(record(1, 150'001))->level = 3;
    // The inspected player's pieces are counted from his own equipment, so the hero's set does not
    // help him.
    EXPECT_EQ(missingPieces(1701, Wearer::inspectedPlayer), 5);
}

TEST_F(RoleWindowTest, AttributesAreWorded) {
    const auto lines = [](const std::vector<RoleLogic::Attribute>& attributes) {
        std::vector<std::string> texts;
        for (const auto& attribute : attributes) texts.push_back(attribute.title + attribute.value);
        return texts;
    };
    // Rates are in hundredths of a percent: 1000 raised by 2550, or 25.5%, gives 1255, and 1550
    // reads 15.5%.
    hero().attackPower = 1000, hero().addAtttackPower = 2550, hero().crit = 1550, hero().dodge = 1000;
    EXPECT_THAT(lines(RoleLogic::basicAttributes(hero())),
                testing::IsSupersetOf({"攻击1255", "暴击15.5%", "闪避10%"}));

    net::PlayerSmallActionReceiveVo reply;
    // The reply may be shorter than the list of attributes. A value that is absent must not be
    // read past the end, and the VIP line then falls back to its text for non-members.
    reply.params.assign({HERO, 1250, 0, 0, 0, 0, 0, 77, 0, 0, 0, 0, 0, 0, 0, 15, 40, 300}); // two short
    EXPECT_THAT(lines(RoleLogic::advancedAttributes(reply)),
                testing::IsSupersetOf(
                    {"攻击强化12.5%", "坐骑特效", "抗抽蓝0.15%", "帮派贡献40/300", "VIP等级非VIP用户"}));
}

} // namespace
} // namespace modules::bag
