/*
 * Checks the byte layout of award, gift card and money tree messages in both directions. Requests
 * are written out and compared with expected bytes; answers arrive as bytes and are examined in
 * the event they raise. In a payload, hex pairs are bytes with the low byte first, quoted text
 * stands for itself, *N repeats, and @N fills up to byte N with 32-bit words that hold their own
 * offset. An expected 16 thus means that the field was read at byte 16. The tree's history stays
 * in a static object from one message to the next.
 */
#include "net/messages/AwardMessages.h"

#include "MessageTest.h"
#include "config/events/CoinsTreeActionEvents.h"
#include "config/events/HallEvents.h"
#include "config/events/PlayerActionEvents.h"
#include "net/messages/SmallActionMessages.h"

namespace net {
namespace {

using config::CoinsTreeActionEvents;
using config::HallEvents;
using config::PlayerActionEvents;
using testing::ElementsAre;

TEST_F(MessageTest, Awards) {
    // The three arguments go out in the order given, 4 bytes each.
    sends(RechAwardSendVo(RechAwardSendVo::REQUEST_DAYRECH, 2, 8), "03000000 02000000 08000000");
    sends(NewCardSendVo("abc"), "01000000 00*4 01000000 'abc' 00*29");

    // Only places that hold an item count.
    brings<RechAwardReceiveVo>(
        Protocol::MSG_RECHAWARD, "0400 0000 @12 01000000 @40 0500 0600 @64 0C000000 0700 0100 00*56",
        HallEvents::MSG_RECHAWARD_RECE, [](auto& vo) {
            const RechAwardVo& award = *vo.activityArr.at(0);
            const int32_t fields[] = {vo.page,           vo.totalNum,       award.id,       award.endTime,
                                      award.canGetCount, award.hasGetCount, award.hasPoint, award.exp,
                                      award.payValue,    award.coins,       award.tikets,   award.cash};
            EXPECT_THAT(fields, ElementsAre(4, 8, 16, 36, 5, 6, 44, 60, 24, 48, 52, 56));
            ASSERT_EQ(award.items.size(), 1u);
            EXPECT_EQ(award.items[0]->type, 12);
            EXPECT_EQ(award.items[0]->amount, 7);
            EXPECT_EQ(award.items[0]->isBind, 1u);
        });
    // The award starts at byte 16 and its eight item places, of 8 bytes each, at byte 64. Three
    // places with type 0 and one with type -1 are skipped, so the item of type 9 comes first in
    // the list.
    arrive(Protocol::MSG_RECHAWARD, "0200 0000 @12 01000000 00*48 00*24 FFFFFFFF 00*4 09000000 00*28");
    EXPECT_EQ(told<RechAwardReceiveVo>(1)->activityArr.at(0)->items.at(0)->type, 9);
    // Action 6 carries a single number where the other layout has a page and a list.
    arrive(Protocol::MSG_RECHAWARD, "0600 0100 07000000");
    EXPECT_EQ(told<RechAwardReceiveVo>(2)->param1, 7);
    arrive(Protocol::MSG_RECHAWARD, "0300 0000"); // told like any other
    EXPECT_EQ(raised.size(), 4u);

    brings<NewCardReceiveVo>(Protocol::MSG_NEWCARD, "D0070000 @12 'abc' 00*29", PlayerActionEvents::NEW_CARD,
                             [](auto& vo) { EXPECT_EQ(vo.wrongType, 2000u); });
    brings<NewCardAwardReceiveVo>(Protocol::NEW_CARD_AWARD, "0200 0000 01000000 @16 0300 0100",
                                  PlayerActionEvents::NEW_CARD_AWARD, [](auto& vo) {
                                      EXPECT_EQ(vo.param1, 8u);
                                      EXPECT_EQ(vo.itemVec.at(0).id, 12u);
                                      EXPECT_EQ(vo.itemVec[0].num, 3);
                                  });
    // Unlike the recharge award, this one keeps empty places: one item and 72 zero bytes, or nine
    // places of 8 bytes, give ten entries.
    brings<OnlineReceiveVo>(Protocol::ONLINE_AWRAD, "0100 0100 @24 0300 0100 00*72",
                            PlayerActionEvents::ONLINE_AWARD, [](auto& vo) {
                                const OnlineAwardVo& award = vo.awardVec.at(0);
                                EXPECT_EQ(award.minute, 16u);
                                EXPECT_EQ(award.itemVec.size(), 10u);
                                EXPECT_EQ(award.itemVec[0].id, 20u);
                                EXPECT_EQ(award.itemVec[0].bind, 1);
                            });
    // The number is a signed 16-bit value, so FFFF reads as -1.
    brings<SysAwrdReceiveVo>(Protocol::SYS_AWRAD, "0100 0100 @20 FFFF 0100", PlayerActionEvents::SYS_AWARD,
                             [](auto& vo) {
                                 EXPECT_EQ(vo.awradVec.at(0).level, 12u);
                                 EXPECT_EQ(vo.awradVec[0].num, -1);
                             });
    // A count of FFFF gives an empty list rather than 65535 entries, and the message is still
    // told.
    arrive(Protocol::SYS_AWRAD, "0100 FFFF @12");
    EXPECT_TRUE(told<SysAwrdReceiveVo>(1)->awradVec.empty());
}

TEST_F(MessageTest, TheMoneyTreeSpeaksInSmallActions) {
    PlayerSmallActionSendVo asks(CoinsTreeActionType::GET_GROWTH_HISTORY, {7, 1, 12});
    // The same small action type serves several protocols, so the sender has to set the protocol
    // itself.
    asks.protocol = Protocol::MSG_COINS_TREE;
    sends(std::move(asks), "0700 0000 03000000 07000000 01000000 0C000000");
    // Here the number of params, 2, stands at byte 4, and the params are signed.
    brings<PlayerSmallActionReceiveVo>(Protocol::MSG_COINS_TREE, "0200 0000 02000000 07000000 FFFFFFFF",
                                       CoinsTreeActionEvents::RECEIVE_INFO,
                                       [](auto& vo) { EXPECT_THAT(vo.params, ElementsAre(7, -1)); });
}

TEST_F(MessageTest, PagesOfATreesHistoryAddUp) {
    listen({CoinsTreeActionEvents::UPDATE_RECORD});
    // Builds one page with a single record and returns the ids known after it. The page number
    // stands at byte 40, the record count at 44 and the record's id at 48.
    const auto page = [&](std::string_view number, std::string_view record) {
        arrive(Protocol::MSG_COINS_TREE_RECORD, "07000000 'Ann' 00*29 09000000 " + std::string(number) +
                                                    "000000 01000000 " + std::string(record) +
                                                    "000000 @60 'Bo' 00*30 @96");
        std::vector<uint32_t> ids;
        for (const auto& known : CoinsTreeRecords::recordReceiveVo->record) ids.push_back(known.id);
        // The list holds just the page that came last, while the records add up.
        EXPECT_EQ(CoinsTreeRecords::recordReceiveVo->list.size(), 1);
        return ids;
    };
    EXPECT_THAT(page("02", "05"), ElementsAre(5));
    // Page 1 starts the history over, so record 5 is gone; page 2 is then appended behind record
    // 3.
    EXPECT_THAT(page("01", "03"), ElementsAre(3));
    EXPECT_THAT(page("02", "04"), ElementsAre(3, 4));
    const CoinsTreeRecordReceiveVo& known = *CoinsTreeRecords::recordReceiveVo;
    const uint32_t fields[] = {known.id, known.total, known.currentPage, known.record[1].userId,
                               known.record[1].addExp};
    EXPECT_THAT(fields, ElementsAre(7, 9, 2, 56, 92));
    EXPECT_EQ(known.list[0], 4);
    EXPECT_EQ(known.name + known.record[1].userName, "AnnBo");
    EXPECT_EQ(raised.size(), 3u);
    // The history is static and would otherwise be carried into later tests.
    CoinsTreeRecords::recordReceiveVo = nullptr;
}

} // namespace
} // namespace net
