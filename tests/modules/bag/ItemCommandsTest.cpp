/*
 * Feeds server messages to the bag's handlers and checks what they leave in the bag, on the hero,
 * in the sale list, in the shop and among the cool-downs. The fixture registers the handlers and
 * an event log, and its tell functions wrap a record or a move into the message a server would
 * send. Results are read from the shared stores, from the hints and events raised, and from the
 * requests sent. Gains and losses are announced only while CommonData::isItemsComplete is set, so
 * the fixture sets it beforehand.
 */
#include "app/Features.h"
#include "config/CommonData.h"
#include "config/events/BagEventList.h"
#include "modules/ItemTest.h"
#include "modules/bag/BagNetAction.h"
#include "modules/bag/BatchSellLogic.h"
#include "modules/skill/CoolDownManager.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/ItemMessages.h"
#include "stores/NpcShopCustomItems.h"
#include "widgets/ItemDetailManager.h"

namespace modules::bag {

using config::BagEventList;
using config::UiEvent;
using net::ItemSendVo;
using net::Protocol;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using widgets::ItemDetailManager;
using Reply = net::ItemOperateReceive;

struct BagItemsTest : ItemTest {
    // The type decides the slot: the sword goes to slot 4 and the ring to slot 11, as the events
    // and requests below show.
    static constexpr int32_t peach = 600'001, sword = 141'001, ring = 210'001;
    Ref<EventLog> events = platform::make<EventLog>(std::vector<std::string_view>{
        BagEventList::ROLE_REFRESH, BagEventList::SHOW_EQUIP_INDEX, UiEvent::ROLE_CLEAR_EQUIP,
        UiEvent::NPC_SHOP_OPEN, UiEvent::MSG_CD_RECEIVE});

    BagItemsTest() {
        addController(*app);
        app->addObserver(events);
        row(peach).name = "仙桃";
        row(peach).amount_limit = 99;
        row(sword).sort = row(ring).sort = 200'001;
        config::CommonData::isItemsComplete = true;
    }
    // The flag and the clock are static, so they would otherwise leak into the next test.
    ~BagItemsTest() override { config::CommonData::dispose(); }

    static void tell(int32_t action, const Ref<ItemVo>& item) {
        receive<net::OperateItemReceiveVo>(Protocol::OPERATE_ITEMS, [&](auto& vo) {
            vo.action = action;
            vo.items = {item};
        });
    }
    // A move names the item by id and carries the slot times 1000, so slot 11 travels as 11000.
    static void tellMove(int32_t action, int32_t itemId, int32_t slot) {
        receive<net::OperateItemReceiveVo>(Protocol::OPERATE_ITEMS, [&](auto& vo) {
            vo.action = action;
            vo.param1 = itemId;
            vo.param3 = slot * 1000;
        });
    }
    static void tellDetails(const Ref<ItemVo>& item) {
        receive<net::ItemDetailReceive>(Protocol::MSG_ITEMINFO, [&](auto& vo) { vo.record = item; });
    }
    // The amounts in the bag and in the sale list.
    static std::pair<int32_t, int32_t> amounts(int32_t id) {
        // An item that is absent from either place counts as 0, so a pair can be compared without
        // null checks.
        const ItemVo *const inBag = bagItems().getItemVoById(id), *const entry =
                                                                      batchSellData().entries.get(id);
        return {inBag ? inBag->amount : 0, entry ? entry->amount : 0};
    }
};

TEST_F(BagItemsTest, GainsAndLossesAreToldOnceTheBagIsLoaded) {
    config::CommonData::isItemsComplete = false;
    // This arrives while the bag is still loading and is stored silently. The same record comes
    // again afterwards with an unchanged total of 5, which is no gain and gives no hint either.
    tell(Reply::ADD, record(1, peach, 5));
    config::CommonData::isItemsComplete = true;
    tell(Reply::ADD, record(1, peach, 5));
    tell(Reply::ADD, record(2, 999, 1));       // a type without a row
    tell(Reply::ADD, record(3, sword, 1, 10)); // no such slot
    tell(Reply::SYNCNUM, record(4, peach, 9)); // not held
    tell(Reply::DROP, record(4, peach));
    EXPECT_THAT(hints(), IsEmpty());
    EXPECT_EQ(bagItems().getItemCount() + wornItems().length(), 2);
    EXPECT_EQ(bagItems().getItemVoById(1)->maxAmount, 99);

    // Messages carry totals and the hints tell differences: from 5 to 8 is a gain of 3, from 8 to
    // 6 a loss. The drop announces the 6 that were held, not the 1 in the message.
    tell(Reply::SYNCNUM, record(1, peach, 8));
    tell(Reply::SYNCNUM, record(1, peach, 6));
    tell(Reply::ADD, record(5, peach, 7));
    tell(Reply::DROP, record(1, peach, 1));
    EXPECT_THAT(hints(), ElementsAre(HasSubstr("获得：<font color=\"#FFFFFF\">[仙桃]×3"), HasSubstr("消耗："),
                                     HasSubstr("]×7"), AllOf(HasSubstr("删除："), HasSubstr("]×6"))));
    EXPECT_EQ(bagItems().getNumByType(peach), 7);
}

TEST_F(BagItemsTest, EquipmentMovesBetweenBagAndHero) {
    const auto item = carry(1, ring);
    // The same object moves from the bag to the hero, as the pointer comparison shows. The move of
    // item 2, which is not held, raises no event.
    tellMove(Reply::EQUIP, 1, 11);
    tellMove(Reply::EQUIP, 2, 4); // not held
    EXPECT_EQ(wornItems().getItemVoByPos(11), item.get());
    EXPECT_FALSE(bagItems().hasInBag(1));
    EXPECT_THAT(events->take(), ElementsAre("role_refresh", "show_equip_index 1"));

    tellMove(Reply::UNEQUIP, 1, 11);
    // The second removal finds slot 11 empty and must raise nothing, so the log below has a single
    // entry for it.
    tellMove(Reply::UNEQUIP, 1, 11);
    EXPECT_EQ(bagItems().getItemVoById(1)->position, 47);
    wear(3, sword);
    tell(Reply::DROPEQUIP, record(3, sword));
    EXPECT_EQ(wornItems().length(), 0);
    EXPECT_THAT(events->take(), ElementsAre("RoleClearEquip 11", "RoleClearEquip 4"));
}

TEST_F(BagItemsTest, TheSaleListFollowsTheServersCounts) {
    carry(1, peach, 20);
    BatchSellLogic::bagToBatch(1, 5);
    EXPECT_EQ(amounts(1), std::pair(15, 5));
    // The server's total covers the bag and the sale list together. The list keeps its share while
    // the total allows: 12 leaves 7 in the bag beside 5 listed. With 3 the bag is empty and the
    // list shrinks to 3, and a later rise to 10 goes to the bag alone. A drop clears both,
    // whatever total it carries.
    const struct {
        int32_t action, total, inBag, listed;
    } steps[] = {{Reply::SYNCNUM, 12, 7, 5},
                 {Reply::SYNCNUM, 3, 0, 3},
                 {Reply::SYNCNUM, 10, 7, 3},
                 {Reply::ADD, 9, 6, 3},
                 {Reply::DROP, 9, 0, 0}};
    for (const auto& step : steps) {
        tell(step.action, record(1, peach, step.total));
        EXPECT_EQ(amounts(1), std::pair(step.inBag, step.listed)) << step.action << " " << step.total;
    }
    EXPECT_EQ(bagItems().getItemCount(), 0);

    carry(2, peach, 4);
    // The request for 7 is cut to the 4 that exist. After the sale is sent the stack is back in
    // the bag, where it stays until the server reports on it.
    BatchSellLogic::bagToBatch(2, 7); // the stack has shrunk since the player was asked
    EXPECT_EQ(amounts(2), std::pair(0, 4));
    BatchSellLogic::sellHandler();
    EXPECT_EQ(lastSent<ItemSendVo>().param3, 4);
    EXPECT_EQ(amounts(2), std::pair(4, 0));
}

TEST_F(BagItemsTest, TheSaleListIsLimitedAndTakesNoPacks) {
    // One row and one column leave room for a single entry. The pack is offered while the list is
    // still empty, so its refusal cannot come from the limit.
    batchSellData().ROW = batchSellData().COL = 1;
    carry(1, peach);
    net::raise(BagEventList::BAG_TO_BATCH, carry(2, 300'001));
    BatchSellLogic::bagToBatch(1, 1);
    net::raise(BagEventList::BAG_TO_BATCH, carry(3, peach));
    EXPECT_THAT(hints(), ElementsAre("不可出售", "出售物品数量达到上限"));
}

TEST_F(BagItemsTest, DetailsReachTheStoreOrThoseWhoWait) {
    const auto own = carry(1, sword, 2);
    const auto details = record(1, sword, 9);
    details->score = 77;
    // Details are merged into the held item: the score is taken over, but the amount stays 2
    // although the details say 9.
    tellDetails(details);
    EXPECT_EQ(std::pair(own->score, own->amount), std::pair(77, 2));

    std::string calls;
    const auto note = [&calls](char letter) {
        return ItemDetailManager::Listener(nullptr, [&calls, letter](auto&) { calls += letter; });
    };
    // The hero's own item is at hand, so its listener is called at once and nothing is sent. Item
    // id 0 neither asks the server nor ever gets an answer.
    ItemDetailManager::addItemListener(HERO, 1, note('h'));
    ItemDetailManager::addItemListener(7, 0, note('0'));
    EXPECT_THAT(sent(), IsEmpty());
    // Without an owner the request is a small action with the item id; with one it is an item
    // message that names the owner in param2.
    ItemDetailManager::addItemListener(ItemDetailManager::NO_OWNER, 5, note('n'));
    ItemDetailManager::addItemListener(7, 5, note('a'));
    ItemDetailManager::addItemListener(7, 6, note('x'));
    EXPECT_THAT(sent(), ElementsAre("small 86 5", "message 1009", "message 1009"));
    EXPECT_EQ(lastSent<ItemSendVo>().param2, 7);

    const auto others = record(5, sword);
    others->ownerid = 7;
    // One answer serves both who wait for item 5, the listener with the owner before the one
    // without. The second answer calls nobody, since listeners are used once. Disposing the stores
    // forgets the one waiting for item 6, so x is missing from the calls.
    tellDetails(others);
    tellDetails(others);
    stores::Store::disposeAll();
    others->id = 6;
    tellDetails(others);
    EXPECT_EQ(calls, "han");
}

TEST_F(BagItemsTest, ShopGoodsAndCoolDownsAreKept) {
    // Action 3 opens the shop and sets its keeper to 103. Action 9 does neither: purchases still
    // go to 103 and a single open event is logged.
    for (const int32_t action : {3, 9})
        receive<net::NpcShopReceiveVo>(Protocol::RAND_NPC_SHOP, [&](auto& vo) {
            vo.action = action;
            vo.npcId = 100 + action;
            vo.items = {platform::make<config::NpcShopItemVo>(), platform::make<config::NpcShopItemVo>()};
        });
    EXPECT_EQ(stores::CustomPools::npcShopCustomItems().size(), 1u) << "both are of one type";
    BagNetAction::buyItem(peach, 2);
    EXPECT_EQ(lastSent<ItemSendVo>().param2, 103);

    // The animal's cool-down is filed under the animal's id and kept apart from the hero's, so
    // 1002 is not found among his. It raises no event.
    for (const int32_t action : {1, net::CDReceiveVo::CD_ANIMAL})
        receive<net::CDReceiveVo>(Protocol::MSG_COOLDOWN, [&](auto& vo) {
            vo.action = action;
            vo.id = 5;
            vo.cdId = 1000 + action;
            vo.privateCdTime = 3000;
        });
    const auto& coolDowns = skill::CoolDownManager::getInstance();
    EXPECT_TRUE(coolDowns.getCdData(1001) && coolDowns.getAnimalCdData(5, 1002) &&
                !coolDowns.getCdData(1002));
    EXPECT_THAT(events->take(), ElementsAre("npc_shop_open", "msg_cd_receive"));
    wait(20'000);
}

TEST_F(BagItemsTest, UsingChecksLevelSexAndExpiry) {
    const auto item = carry(1, sword);
    config::CommonData::systemDate = 5000;
    hero().level = 10;
    hero().sex = 0;
    // All three conditions fail at first, and each attempt names just the first failure, so
    // lifting them one by one shows the order. A required sex of 1 fits the hero's 0. A lifetime
    // of 5 seconds has run out at exactly 5000 milliseconds.
    row(sword).req_userlevel = 11;
    row(sword).req_sex = 2;
    item->lifeTime = 5;
    BagNetAction::useItem(1);
    row(sword).req_userlevel = 10;
    BagNetAction::useItem(1);
    row(sword).req_sex = 1;
    BagNetAction::useItem(1);
    carry(2, 300'001);
    BagNetAction::useItem(2);
    EXPECT_THAT(hints(), ElementsAre("等级不够", "性别不符", "物品已过期", "血量已达上限"));
    EXPECT_THAT(sent(), IsEmpty());

    item->lifeTime = 6;
    carry(3, peach);
    // Equipment is sent with its slot, other items with 0. An id that is not in the bag is still
    // sent, also with 0.
    for (const auto& [id, slot] : {std::pair(1, 4), {3, 0}, {8, 0}}) {
        BagNetAction::useItem(id);
        const auto& request = lastSent<ItemSendVo>();
        EXPECT_EQ(std::tuple(request.action, request.param1, request.itemChildSendVos.at(0).id),
                  std::tuple(4, slot, id));
    }
}

} // namespace modules::bag
