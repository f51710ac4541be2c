/*
 * Checks the bytes of item, equipment and shop messages in both directions. Requests go through
 * the fixture's sends, which compares them with a payload; answers go through brings, which hands
 * the decoded object to a check and then writes it back. Where one id raises different events or
 * records depending on its action, the tests call listen and arrive themselves and look into
 * raised. Several payloads are filled with @, so the expected value of such a field is its own
 * byte offset.
 */
#include "net/messages/ItemMessages.h"

#include "MessageTest.h"
#include "config/Pools.h"
#include "config/events/BagEventList.h"
#include "config/events/EquipEventList.h"
#include "config/events/RoleEventList.h"
#include "config/events/StoreEvent.h"
#include "config/events/UiEvent.h"

namespace net {
namespace {

using config::BagEventList;
using config::ItemVo;
using config::UiEvent;
using testing::ElementsAre;

TEST_F(MessageTest, ItemRequests) {
    // The four bytes between param1 and param3 are sent as 0 although the test leaves them unset,
    // so param3 stays at offset 12.
    sends(with<ItemSendVo>([](auto& vo) {
              vo.action = ItemSendVo::SALE_ITEM;
              vo.param1 = 7;
              vo.param3 = 1;
          }),
          "0200 0000 07000000 00*4 0100 00*6");
    // The single child puts a 1 into the second 16-bit number. Its record of 28 bytes follows the
    // 16-byte head, with 7 at offset 16 and 3 at offset 24.
    sends(with<ItemSendVo>([](auto& vo) {
              vo.action = ItemSendVo::USE;
              vo.itemChildSendVos = {{7, 3}};
          }),
          "0400 0100 00*12 07000000 00*4 03000000 00*16");
    sends(BuildEquipSendVo(BuildEquipActionType::MSGCOMPOUND_EQUIP_LEVUP, 7, 2),
          "3E000000 07000000 00*4 02000000");
    sends(StoreLimitSendVo(StoreActionType::GET_LIMIT_INFO), "0100 00*6");
    // A purchase takes 32 bytes, with id, num and type at offsets 16, 20 and 24, while the request
    // for information above ends after 8.
    sends(with<StoreLimitSendVo>([](auto& vo) {
              vo.action = StoreActionType::BUY_SHOP_MONEY_SCORE;
              vo.id = 7;
              vo.num = 1;
              vo.type = 9;
          }),
          "0400 00*10 01000000 07000000 01000000 09000000 00*4");
}

TEST_F(MessageTest, ItemAnswers) {
    // Offsets 28 to 31 are spelled out because they hold smaller fields: isBind 1, position 0x2F =
    // 47 and color 3. At 56, 19D16A00 is 7000345 in little-endian order, which splits into type 7
    // and value 345; the 5 at offset 60 gives type 0 and value 5.
    brings<ItemDetailReceive>(
        Protocol::MSG_ITEMINFO, "@28 01 2F 0300 @56 19D16A00 05000000 @120", BagEventList::MSG_EQUIP_DETAILS,
        [](auto& vo) {
            // The casts bring signed and unsigned fields to one type, so that one array can be
            // compared. Its order must match the list of offsets below.
            const uint32_t fields[] = {uint32_t(vo.id),
                                       uint32_t(vo.type),
                                       uint32_t(vo.amount),
                                       uint32_t(vo.maxAmount),
                                       uint32_t(vo.level),
                                       vo.lifeTime,
                                       uint32_t(vo.quality),
                                       vo.isBind,
                                       uint32_t(vo.position),
                                       vo.color,
                                       uint32_t(vo.baseAttType),
                                       uint32_t(vo.baseAttValue),
                                       uint32_t(vo.baseAttType1),
                                       uint32_t(vo.baseAttValue1),
                                       uint32_t(vo.equipEffect1),
                                       uint32_t(vo.equipEffect2),
                                       vo.dwJewelryStrengthInfo,
                                       vo.dwJewelryStrengthCount,
                                       vo.ownerid,
                                       uint32_t(vo.score)};
            EXPECT_THAT(fields, testing::ElementsAreArray({0, 4,   8, 12, 16, 20, 24, 1,  47,  3,
                                                           7, 345, 0, 5,  68, 72, 80, 84, 112, 116}));
            EXPECT_THAT(vo.stones, ElementsAre(32, 36, 40, 44, 48, 52));
        });
    // After param 2 comes one pair, id 8 and amount 9.
    brings<BuildEquipReceiveVo>(Protocol::MSG_EQUIP, "86000000 07000000 01000000 02000000 08000000 09000000",
                                config::EquipEventList::MSG_EQUIP_BUILD, [](auto& vo) {
                                    const int32_t fields[] = {vo.action,          vo.eId,
                                                              vo.param,           vo.items[0].id,
                                                              vo.items[0].amount, vo.items[1].id};
                                    // No second pair arrives, yet items[1] must be readable and
                                    // have the id 0. The action 0x86 is 134.
                                    EXPECT_THAT(fields, ElementsAre(134, 7, 2, 8, 9, 0));
                                });
    // The count 2 stands at offset 12, followed by two records of 12 bytes. The second is all
    // zeros, so its isBuy must be false.
    brings<StoreLimitReceiveVo>(Protocol::MSG_GET_LIMIT_DATA,
                                "0200 0200 00*8 02000000 07000000 08000000 0400 0100 00*12",
                                config::StoreEvent::STORE_LIMIT_INFO, [](auto& vo) {
                                    EXPECT_EQ(vo.error, 2u);
                                    EXPECT_EQ(vo.items.at(0)->num, 8u);
                                    EXPECT_EQ(vo.items[0]->type, 4);
                                    EXPECT_TRUE(vo.items[0]->isBuy);
                                    EXPECT_FALSE(vo.items.at(1)->isBuy);
                                });
    // The name fills 32 bytes from offset 12, which puts the count at 44 and the one record at 48
    // to 76. The word at 60 is split into leftAmount 9 and isBind 1, so the offsets expected
    // around it jump from 56 to 64.
    brings<NpcShopReceiveVo>(Protocol::RAND_NPC_SHOP, "@12 'Bo' 00*30 01000000 @60 0900 0100 @76",
                             UiEvent::MSG_NPC_SHOP_ITEMS, [](auto& vo) {
                                 EXPECT_EQ(vo.npcName, "Bo");
                                 const config::NpcShopItemVo& item = *vo.items.at(0);
                                 const int32_t fields[] = {vo.npcId,       vo.npcType,      item.type,
                                                           item.labelType, item.moneyType,  item.leftAmount,
                                                           item.buyPrice,  item.money2Type, item.buyPrice2};
                                 EXPECT_THAT(fields, ElementsAre(4, 8, 48, 52, 56, 9, 64, 68, 72));
                                 EXPECT_EQ(item.isBind, 1u);
                             });

    // The same id with a first number of 1 instead of 2, and just four bytes, raises the other
    // event. Listening to both names shows that STORE_LIMIT_INFO stays silent.
    listen({config::StoreEvent::STORE_LIMIT_INFO, UiEvent::STORE_LIMIT_SHOW});
    arrive(Protocol::MSG_GET_LIMIT_DATA, "0100 0200");
    ASSERT_EQ(raised.size(), 1u);
    EXPECT_EQ(raised[0].event, UiEvent::STORE_LIMIT_SHOW.name);
}

TEST_F(MessageTest, ItemOperations) {
    config::Roles roles;
    roles.heroid = 77;
    // The owner of new items comes from this global, so it must be set before the first frame
    // arrives.
    config::Pools::roles = &roles;
    listen({BagEventList::OPRATE_ITEM_ADD, BagEventList::OPRATE_ITEM_DO, BagEventList::OPRATE_ITEM_EQUIP,
            config::RoleEventList::ROLE_DROP_EQUIP});
    // Together with action and count these zeros make a head of 16 bytes, so the first record
    // starts at offset 16.
    const std::string head = " 00*12";
    // New items come one by one, as the hero's own.
    arrive(Protocol::OPERATE_ITEMS, "6400 0200" + head + "@32 2F 01 0300 @100 FFFFFFFF 00*80");
    ASSERT_EQ(raised.size(), 2u);
    const auto item = told<ItemVo>(0);
    // A record takes 84 bytes here: the first runs from 16 to 100, and the second starts there
    // with the id FFFFFFFF, which is -1. At offset 32 the position 2F comes before the byte 01,
    // the reverse of the order in ItemDetailReceive.
    const int32_t fields[] = {item->id,    item->maxAmount, item->position,  item->price,
                              item->level, item->score,     item->stones[5], item->equipEffect2};
    EXPECT_THAT(fields, ElementsAre(16, 28, 47, 36, 40, 44, 80, 88));
    // The payload holds no 77; it is the heroid set above.
    EXPECT_EQ(item->ownerid, 77u);
    EXPECT_EQ(item->color, 3u);
    EXPECT_EQ(item->dwJewelryStrengthCount, 96u);
    EXPECT_EQ(told<ItemVo>(1)->id, -1);
    // The cases below need no hero, and the global must not outlive the local object it points to.
    config::Pools::roles = nullptr;

    // The others bring one record, shorter and whatever was counted, or none.
    struct Case {
        const char* action;
        // The least number of bytes that this action needs after the head.
        int body;
        std::string_view event;
    };
    for (const Case& c :
         {Case{"0300", 24, BagEventList::OPRATE_ITEM_DO}, Case{"1900", 32, BagEventList::OPRATE_ITEM_DO},
          Case{"2F00", 17, BagEventList::OPRATE_ITEM_DO},
          Case{"1200", 17, config::RoleEventList::ROLE_DROP_EQUIP}}) {
        raised.clear();
        arrive(Protocol::OPERATE_ITEMS,
               std::string(c.action) + "0000" + head + "@" + std::to_string(16 + c.body));
        ASSERT_EQ(raised.size(), 1u) << c.action;
        EXPECT_EQ(raised[0].event, c.event);
        // A dropped piece of equipment is raised as the ItemVo itself, the other actions as the
        // whole message with the record in items. Two cases share the body 17, so the event has to
        // tell them apart.
        const auto record = c.body == 17 && c.event == config::RoleEventList::ROLE_DROP_EQUIP
                                ? told<ItemVo>(0)
                                : told<OperateItemReceiveVo>(0)->items[0];
        // The amount is the word at offset 24 and the position the byte at offset 32. With a body
        // of 17 that byte is the last one, since 16 + 17 = 33.
        EXPECT_EQ(record->amount, 24);
        EXPECT_EQ(record->position, 32);
        // Not one byte less is enough.
        EXPECT_THROW(arrive(Protocol::OPERATE_ITEMS,
                            std::string(c.action) + "0000" + head + "@" + std::to_string(15 + c.body)),
                     platform::DataError);
    }

    raised.clear();
    // The 7 that becomes param1 lies at offset 16, just after the head.
    arrive(Protocol::OPERATE_ITEMS, "0500 0000 09000000 00*4 6F17 0000 07000000"); // slot 5999
    EXPECT_EQ(told<OperateItemReceiveVo>(0)->param1, 7);
    EXPECT_EQ(told<OperateItemReceiveVo>(0)->param2, 5);
    // Action 0x63 raises none of the events listened to, so the one from the previous frame is
    // still alone.
    arrive(Protocol::OPERATE_ITEMS, "6300 0000 00*12");
    EXPECT_EQ(raised.size(), 1u);
}

} // namespace
} // namespace net
