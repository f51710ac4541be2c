/*
 * Opens detail boxes on a simulated stage and checks where they stand, which buttons and texts
 * they carry and what a tap on a button sets off. The fixture keeps one icon on the stage as the
 * anchor; a request ties a source and an item to it, and taps find their target by name or visible
 * text. Outcomes are read back as the number of tooltip children, sent messages, hints and
 * recorded events. The checks of wording call the text builders directly, without a box.
 */
#include "app/Features.h"
#include "config/CommonData.h"
#include "config/events/BagEventList.h"
#include "modules/ItemTest.h"
#include "modules/bag/BatchSellLogic.h"
#include "modules/detailBox/BoxActions.h"
#include "modules/detailBox/BoxTexts.h"
#include "net/messages/ItemMessages.h"
#include "stores/ConsignData.h"
#include "stores/DetailsCommon.h"
#include "stores/NpcShopCustomItems.h"
#include "stores/RankItems.h"
#include "stores/UnityCustonRoles.h"
#include "stores/UnityLinkManage.h"
#include "widgets/ItemDetailManager.h"
#include "widgets/ItemIcon.h"
#include "widgets/SuspendedBox.h"
#include "widgets/View.h"

namespace modules::detailBox {

using config::BagEventList;
using config::Layers;
using net::ItemSendVo;
using stores::CustomPools;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using Source = SuspendeBoxType;

struct DetailBoxTest : ItemTest {
    static constexpr int32_t sword = 141'001, ring = 210'001, peach = 600'001, hpPack = 300'001;
    Ref<ItemIcon> icon = make<ItemIcon>();
    Ref<EventLog> events = make<EventLog>(std::vector<std::string_view>{
        BagEventList::BAG_TO_BATCH, BagEventList::BAG_TO_CONSIGN, BagEventList::BAG_COLSE,
        UiEvent::EQUIP_SHOW_WINDOW, UiEvent::EQUIP_ADD, UiEvent::EQUIP_STONE_ADD});

    DetailBoxTest() {
        addController(*app);
        app->addObserver(events);
        UiContainer::get(UiContainer::WINDOWS)->addChild(icon);
        row(sword);
        row(peach).useSort = 999;
    }
    // CommonData is static and outlives the fixture, and the ranking test moves its systemDate, so
    // every test ends by disposing of it.
    ~DetailBoxTest() override { config::CommonData::dispose(); }

    Ref<SuspendeBoxVo> request(uint32_t source, Ref<ItemVo> item) {
        return make<SuspendeBoxVo>(source, icon.get(), std::move(item));
    }
    static size_t boxes() { return Layers::get(Layers::TOOL_TIP)->children().size(); }

    // Searches depth first, an object before its children, and returns the first hit in child
    // order or nullptr. Spaces are dropped from a field's text before comparing, so a label drawn
    // as "出 售" is found as "出售". Where two objects share a text, the earlier one in the tree wins.
    static DisplayObject* find(DisplayObject& object, std::string_view nameOrText) {
        const auto* const field = dynamic_cast<platform::TextField*>(&object);
        std::string text = field ? field->text() : "";
        std::erase(text, ' ');
        if (object.name() == nameOrText || text == nameOrText) return &object;
        if (auto* const container = dynamic_cast<Container*>(&object))
            for (const auto& child : container->children())
                if (DisplayObject* const found = find(*child, nameOrText)) return found;
        return nullptr;
    }
    void tapOn(std::string_view nameOrText) {
        wait(300); // or the tap is taken for the second of two
        const DisplayObject* const target = find(stage, nameOrText);
        // A missing target ends only this helper. The calling test runs on, so failures after this
        // one may be mere consequences.
        ASSERT_TRUE(target) << nameOrText;
        const Rect area = target->shownArea();
        tap(area.x + area.width / 2, area.y + area.height / 2);
    }
    void choose(uint32_t source, Ref<ItemVo> item, std::string_view button) {
        showSuspendedBox(request(source, std::move(item)));
        tapOn(button);
    }
};

// On a stage of 960 by 640 a box stands right of an anchor in the left half, 100 + 48 = 148, and
// left of one in the right half, 900 - 300 = 600. The exact middle differs by axis: x 480 already
// opens leftwards, to 180, while y 320 still opens downwards. A box that would cross an edge is
// pushed back: 470 + 48 + 500 exceeds 960 and gives 460, and 490 - 500 is negative and gives 0.
TEST(BoxPositionTest, ABoxOpensTowardsTheMiddleAndStaysOnTheStage) {
    const struct {
        Rect anchor;
        Point size, corner;
    } cases[] = {{{100, 50, 48, 0}, {300, 200}, {148, 50}},
                 {{480, 320, 48, 0}, {300, 200}, {180, 320}},
                 {{900, 600, 48, 0}, {300, 200}, {600, 400}},
                 {{470, 300, 48, 0}, {500, 480}, {460, 160}},
                 {{490, 330, 48, 0}, {500, 480}, {0, 0}}};
    for (const auto& one : cases) {
        const Point corner = widgets::boxPosition(one.anchor, one.size, {960, 640});
        EXPECT_EQ(std::pair(corner.x, corner.y), std::pair(one.corner.x, one.corner.y)) << one.anchor.x;
    }
}

TEST_F(DetailBoxTest, OneBoxAtATimeUntilATouchBesideIt) {
    icon->setItemVo(carry(1, sword));
    tap(10, 10);
    EXPECT_EQ(boxes(), 1u);
    showSuspendedBox(request(Source::STORE_ITEM, record(0, 199'999))); // a type without a row
    tap(200, 30);
    EXPECT_EQ(boxes(), 1u) << "the box keeps its own touches";
    // The next tap hits the icon again. With its click handler still in place it could open a new
    // box and hide that the touch closed the old one.
    icon->removeClickEvent();
    tap(10, 10);
    EXPECT_EQ(boxes(), 0u);

    icon->clicked();
    // The refused request also takes away the box that the click has just opened, so the count
    // falls to 0 instead of staying at 1.
    showSuspendedBox(request(Source::SKILL, record(2, peach)));
    EXPECT_EQ(boxes(), 0u) << "there is nothing to describe";
    icon->clicked();
    icon->removeFromParent();
    icon->clicked();
    EXPECT_EQ(boxes(), 0u) << "there is nothing to stand beside";
}

TEST_F(DetailBoxTest, DetailsThatComeLateOpenABoxOnlyBesideTheirItem) {
    const auto offer = record(7, sword);
    offer->ownerid = 5;
    // Hides the former box, asks for the details by a click, lets something happen to the icon and
    // only then delivers the reply. The count therefore belongs to this round alone.
    const auto boxesAfter = [&](auto meanwhile) {
        hideSuspendedBox();
        icon->setItemVo(offer);
        icon->clicked();
        meanwhile();
        widgets::ItemDetailManager::onScuessProcess(offer);
        return boxes();
    };
    EXPECT_EQ(boxesAfter([] {}), 1u);
    EXPECT_EQ(boxesAfter([this] { icon->setItemVo(record(8, peach)); }), 0u);
    // The move is not undone, so this case has to come last.
    EXPECT_EQ(boxesAfter([this] { icon->setX(-500); }), 0u) << "its page was turned away";
}

TEST_F(DetailBoxTest, AMenuEntryMayOpenAnotherBox) {
    const auto menu = request(Source::SHOW_MENU, nullptr);
    std::string chosen;
    // The entry opens a box from inside the menu's own tap handling. The new box must survive the
    // closing of the menu, which leaves one box and no trace of the other entry.
    const config::DetailVo::Call open(nullptr, [&](const Value& data) {
        chosen += data.text();
        showSuspendedBox(request(Source::STORE_ITEM, record(0, peach)));
    });
    menu->details = {make<config::DetailVo>("甲", 1, open), make<config::DetailVo>("乙", 2, open)};
    showSuspendedBox(menu);
    tapOn("乙");
    // Each entry appends its own data, so "2" shows that only the second one ran, and ran once.
    EXPECT_EQ(chosen, "2");
    EXPECT_EQ(boxes(), 1u);
    EXPECT_FALSE(find(stage, "甲"));
}

// Each label is followed by a space, so one string checks both the choice and the order of the
// buttons. The same peach offers batch use as a stack of 2 and plain use as a single piece; an
// empty string stands for a box without buttons.
TEST_F(DetailBoxTest, TheButtonsFollowSourceAndItem) {
    const struct {
        uint32_t source;
        int32_t type, amount;
        std::string labels;
    } cases[] = {{Source::BAG, sword, 1, "出售 强化 装备 "},  {Source::BAG, hpPack, 1, "使用 补充 "},
                 {Source::BAG, peach, 2, "出售 批量使用 "},   {Source::BAG, peach, 1, "出售 使用 "},
                 {Source::ROLE_EQUIP, ring, 1, "强化 卸下 "}, {Source::PEARL_XQ, 670'001, 1, "使用 "},
                 {Source::CHAT_ITEM, sword, 1, ""},           {Source::ITEM_MAIL, peach, 2, ""}};
    for (const auto& one : cases) {
        std::string labels;
        for (const BoxButton& button : buttonsFor(*request(one.source, record(1, one.type, one.amount))))
            labels += std::string(button.label) + " ";
        EXPECT_EQ(labels, one.labels);
    }
    // A disabled icon takes the button away altogether, whereas goods that are not for sale keep
    // theirs in a disabled state.
    icon->setEnabled(false);
    EXPECT_THAT(buttonsFor(*request(Source::EQUIP_STRONG, record(1, sword))), IsEmpty());
    const auto soldOut = request(Source::NPC_SHOP, record(0, peach));
    soldOut->isSell = false;
    EXPECT_FALSE(buttonsFor(*soldOut).at(0).enabled);
}

TEST_F(DetailBoxTest, SellingAsksForEquipmentAndYieldsToOpenForms) {
    const auto weapon = carry(1, sword);
    choose(Source::BAG, weapon, "出售");
    EXPECT_EQ(boxes(), 1u);
    // Equipment is not sold by the first tap: nothing goes out until 确定 is tapped. The peach below
    // goes out without that question.
    EXPECT_THAT(sent(), IsEmpty());
    tapOn("确定");
    EXPECT_EQ(lastSent<ItemSendVo>().param1, 1);
    EXPECT_EQ(boxes(), 0u);
    choose(Source::BAG, carry(2, peach, 5), "出售");
    // param1 is the id of the item in the bag, and param3 is 1 although the stack holds 5.
    EXPECT_EQ(std::pair(lastSent<ItemSendVo>().param1, lastSent<ItemSendVo>().param3), std::pair(2, 1));
    // Reading the messages empties the list, so the check at the end covers only what follows.
    sent();

    stores::consignData().ifConsign = true;
    choose(Source::BAG, weapon, "出售");
    // ifConsign is still set here, so this also fixes the precedence: with both forms open the
    // item goes to the batch list.
    bag::batchSellData().ifBatchSell = true;
    choose(Source::BAG, weapon, "出售");
    weapon->stones = {400'101};
    // A socketed gem blocks the sale whether the forms are open or not, with the same two hints in
    // the same order. The event list below holds nothing from these rounds.
    for (const bool listOpen : {true, false}) {
        bag::batchSellData().ifBatchSell = stores::consignData().ifConsign = listOpen;
        choose(Source::BAG, weapon, "出售");
        EXPECT_THAT(hints(), ElementsAre("镶嵌了宝石的装备不能出售", "此物品不可出售"));
    }
    EXPECT_THAT(events->take(), ElementsAre("bag_to_consign", "bag_to_batch"));
    EXPECT_THAT(sent(), IsEmpty());
}

TEST_F(DetailBoxTest, APurchaseChecksTheBagAndTheMoney) {
    const auto goods = make<config::NpcShopItemVo>();
    goods->type = peach;
    goods->moneyType = net::MoneyType::COINS_TYPE;
    goods->buyPrice = 400'000'000;
    CustomPools::npcShopCustomItems().add(goods);
    // One slot is enough for the last purchase, since both peaches fit into it, but it makes the
    // two swords below overfill the bag.
    rowIn(tables().vipConfig, 0).packageamounts = 1;
    hero().coins = 800'000'000;
    EXPECT_EQ(BoxTexts::price(*goods, Source::NPC_SHOP), "400000000铜币");
    // Runs the whole dialogue: the box, the number pad, then the question. Even a purchase that is
    // refused gets as far as 确定, so each call needs all three taps.
    const auto buy = [&](std::string_view digit) {
        choose(Source::NPC_SHOP, goods, "购买");
        tapOn(digit);
        tapOn("confirm");
        tapOn("确定");
    };
    // 6 × 400,000,000 is 2,400,000,000. Cut to a signed 32-bit number it would be negative, and
    // 800,000,000 coins would seem to cover it.
    buy("num_6"); // the price is beyond 32 bits
    carry(1, sword);
    carry(2, sword); // more than the bag holds
    buy("num_2");
    EXPECT_THAT(hints(), ElementsAre("铜币不足", "您的背包已满！"));
    EXPECT_THAT(sent(), IsEmpty());
    bagItems().removeAll();
    // Two pieces cost exactly the 800,000,000 coins at hand, so an equal amount must pass.
    buy("num_2");
    EXPECT_EQ(std::pair(lastSent<ItemSendVo>().param1, lastSent<ItemSendVo>().param3), std::pair(peach, 2));
}

TEST_F(DetailBoxTest, BatchUseTakesNoMoreThanIsLeft) {
    const auto stack = carry(1, peach, 9);
    choose(Source::BAG, stack, "批量使用");
    tapOn("confirm");
    // The stack shrinks between choosing the number and confirming it. The request shares the same
    // item object, so the amount sent must be limited at the moment of confirmation.
    stack->amount = 4;
    tapOn("确定");
    EXPECT_EQ(lastSent<ItemSendVo>().itemChildSendVos.at(0).amont, 4);
}

TEST_F(DetailBoxTest, ButtonsLeadIntoOtherFeatures) {
    const auto worn = wear(1, sword);
    hero().level = 12;
    choose(Source::ROLE_EQUIP, worn, "强化");
    // 15 lies between the two limits: enough for equipment, which opens at 13, but not for
    // jewellery, which opens at 75.
    hero().level = 15;
    choose(Source::BAG, carry(2, ring), "强化");
    EXPECT_THAT(hints(), ElementsAre("装备强化13级之后开放", "饰品强化75级之后开放"));
    choose(Source::ROLE_EQUIP, worn, "强化");
    choose(Source::EQUIP_STRONG, carry(3, 400'101), "使用");
    EXPECT_THAT(events->take(),
                ElementsAre("bag_colse", "equip_show_window", "equip_add", "equip_stone_add"));

    std::vector<int32_t> shared;
    stores::UnityLinkManage::depotDoGiveList.on(icon.get(), [&](int32_t type) { shared.push_back(type); });
    choose(Source::UNITY_STOCK, record(0, peach), "分配");
    // While the depot is busy the same button gives a hint and no signal, so the peach is reported
    // once for two taps.
    CustomPools::unityCustomRoles().depot.depotOperating = true;
    choose(Source::UNITY_STOCK, record(0, peach), "分配");
    EXPECT_THAT(shared, ElementsAre(peach));
    EXPECT_THAT(hints(), ElementsAre("仓库操作中，请先关闭存入界面"));
    EXPECT_EQ(boxes(), 0u);
}

TEST_F(DetailBoxTest, TheHeadComparesWithTheHero) {
    row(sword).name = "剑";
    // The part above the millions is the attribute, here 1, and the rest its value, 1500. At 0.08
    // points each that makes 120.
    row(sword).itemBase1 = 1'001'500; // a score of 120
    row(sword).req_userlevel = 20;
    row(sword).req_sex = 2;
    hero().level = 20;
    const auto goods = itemOfType(sword);
    goods->level = 3;
    const auto head = BoxTexts::head(*goods, Source::NPC_SHOP);
    // Level 20 meets the requirement exactly and stays uncoloured, while the unmet sex is shown in
    // red. No sword is worn yet, so the score has no comparison.
    EXPECT_EQ(std::tuple(head.title, head.level, head.sex, head.score),
              std::tuple("剑  +3", "Lv20", inColour(colours::red, "女"), "评分:120"));

    const auto worn = wear(1, sword);
    // The arrow tells how the goods stand against the worn sword: 120 against 150 is ↓30, against
    // 100 ↑20. The colour is green in both directions, and an equal score still shows ↓0.
    for (const auto& [score, change] : {std::pair(150, "↓30"), {100, "↑20"}, {120, "↓0"}}) {
        worn->score = score;
        EXPECT_EQ(BoxTexts::head(*goods, Source::NPC_SHOP).score,
                  "评分:120" + inColour(colours::green, change));
    }
    // A worn item is not compared with itself.
    EXPECT_EQ(BoxTexts::head(*worn, Source::ROLE_EQUIP).score, "评分:120");
    EXPECT_EQ(BoxTexts::head(*worn, Source::ROLE_EQUIP).bind, "非绑定");
    worn->isBind = 1;
    EXPECT_EQ(BoxTexts::head(*worn, Source::ROLE_EQUIP).bind, "绑定");

    const auto jewel = record(2, ring);
    jewel->level = 3;
    jewel->dwJewelryStrengthCount = 1003;
    // Two bits are set, and the title shows +2 rather than the item's level 3. The row has no name
    // here, so only the spaces precede it.
    jewel->dwJewelryStrengthInfo = 0b101;
    EXPECT_EQ(BoxTexts::head(*jewel, Source::BAG).title, "  +2");
    EXPECT_EQ(BoxTexts::head(*record(3, hpPack), Source::BAG).level, "生命 +2500/次");
}

TEST_F(DetailBoxTest, GoodsAndTheGuildsStockAreDescribedByTheirRow) {
    row(sword).itemBase1 = 1'001'500;
    const auto item = itemOfType(sword);
    for (const auto source : {Source::STORE_ITEM, Source::ITEM_MAIL, Source::UNITY_STOCK})
        EXPECT_THAT(BoxTexts::attributeLines(*item, source), ElementsAre("攻击: +1500")) << source;
    // With this source the row does not step in, and the same item gets no lines.
    EXPECT_THAT(BoxTexts::attributeLines(*item, Source::CONSIGN_ITEM), IsEmpty());
}

// checkStone rewrites the list in place, so every case needs a fresh item. Quality 2 adds nothing
// and quality 6 fills up to six open sockets. At quality 3 the closed first socket opens, the gem
// behind it stays and the third remains closed; gems are never overwritten in these cases.
TEST_F(DetailBoxTest, GoodsShowTheSocketsOfTheirQuality) {
    constexpr int32_t open = 88'888, closed = 99'999, gem = 400'101;
    const struct {
        int32_t quality;
        std::vector<int32_t> before, after;
    } cases[] = {{2, {}, {}},
                 {6, {}, {open, open, open, open, open, open}},
                 {3, {closed, gem, closed}, {open, gem, closed}},
                 {4, {gem, closed}, {gem, open, open, open}},
                 {3, {gem, gem, gem}, {gem, gem, gem}}};
    for (const auto& one : cases) {
        const auto item = itemOfType(sword);
        item->stones = one.before;
        BoxTexts::checkStone(*item, one.quality);
        EXPECT_EQ(item->stones, one.after);
    }
}

TEST_F(DetailBoxTest, SuitsPearlsAndRankingsAreDescribed) {
    row(sword).suit_id = row(ring).suit_id = 5;
    wear(1, sword);
    wear(2, ring);
    stores::detailsCommon().player = make<config::PlayerDetailVo>();
    // The ring has id 0 and does not count as worn, which leaves one piece for the other player
    // against two for the hero.
    stores::detailsCommon().player->equips = {record(3, sword), record(0, ring)};
    EXPECT_EQ(BoxTexts::wornPieces(5, Source::BAG), 2);
    EXPECT_EQ(BoxTexts::wornPieces(5, Source::PLAYERDETAIL), 1);

    row(670'001).des = "攻击@a@，防御@2@@";
    // Without a levPearl row the text comes back untouched, marks included.
    EXPECT_EQ(BoxTexts::getRealDes(*itemOfType(670'001)), row(670'001).des);
    // 250 is in hundredths of a percent, so 2.5%. Every pair of @ signs is replaced together with
    // what it encloses; the single one at the end has no partner and stays.
    rowIn(tables().levPearl, 0).pearl = 250;
    const std::string rate = inColour(0x06b3fb, "+2.5%");
    EXPECT_EQ(BoxTexts::getRealDes(*itemOfType(670'001)), "攻击" + rate + "，防御" + rate + "@");

    const auto ranking = make<config::RankActivityVo>();
    ranking->id = 1;
    ranking->endTime = 100;
    ranking->names = {"甲", "<b>", "丙"};
    stores::RankActivityData::getInstance().add(ranking);
    // Prize 7 gets no row below and must be skipped without leaving an empty entry.
    rowIn(tables().rank, 1).prize = "2_7_11";
    for (const auto& [first, last] : {std::pair(2, 10), {11, 50}}) {
        rowIn(tables().rankPrize, first).rankNumMin = first;
        rowIn(tables().rankPrize, first).rankNumMax = last;
    }
    EXPECT_THAT(BoxTexts::rankingPrizes(1), HasSubstr("获奖者：尚未截止"));
    // endTime is in seconds and systemDate in milliseconds: 100 × 1000 equals 100,000, and the
    // very moment of the end counts as ended. Places 2 to 10 take the names from the second on,
    // escaped for markup; nobody reached 11 to 50, so no winners' line follows.
    config::CommonData::systemDate = 100'000;
    EXPECT_THAT(BoxTexts::rankingPrizes(1),
                testing::EndsWith("第2 - 10名奖励：<br>获奖者：&lt;b&gt;，丙<br><br>第11 - 50名奖励："));
}

} // namespace modules::detailBox
