/*
 * Checks the bytes of pet messages and of the appearance messages in MriageReceiveVo. Most of the
 * work is in the answers: payloads filled with @ show from which offset each field is read, and
 * short handwritten ones show what happens to empty places, repeated keys and values of 0. Where
 * an action decides whether and which event is raised, the tests listen to several names at once
 * and count what arrives.
 */
#include "net/messages/PetMessages.h"

#include "MessageTest.h"
#include "config/events/DetailListEvents.h"
#include "config/events/MriageEventList.h"
#include "config/events/PetEventList.h"

namespace net {
namespace {

using config::PetEventList;
using config::PetVo;
using testing::ElementsAre;

TEST_F(MessageTest, PetRequests) {
    // The action is followed by two single bytes, so param1 starts at offset 4. The request takes
    // 40 bytes even though most of it is unset.
    sends(with<PetHoroSendVo>([](auto& vo) {
              vo.action = PetHoroSendVo::MSGEUDEMONHOROSCOPE_ACTION_REQUEST_PICK_GHOST;
              vo.param1 = 3;
              vo.param2 = 7;
          }),
          "0700 00 00 03000000 07000000 00*28");
}

TEST_F(MessageTest, PetAnswers) {
    // An empty place on the board is left out.
    listen({PetEventList::MSG_HORO_SCOPE});
    // After the 40-byte head come two places of four bytes. The first, 00 05 0000, is the empty
    // one; in the second, 01 and 02 make up the id 12 and 0300 is the color.
    arrive(Protocol::MSG_PET_HORO, "0200 01 02 @40 00 05 0000 01 02 0300");
    const auto board = told<PetHoroScopeReceVo>(0);
    const int32_t fields[] = {board->action, board->errorCode, board->param1, board->nEudemonGhostWhite,
                              board->nEudemonGhostGold};
    EXPECT_THAT(fields, ElementsAre(2, 1, 4, 20, 36));
    ASSERT_EQ(board->horoItems.size(), 1u);
    EXPECT_EQ(board->horoItems[0]->id, 12);
    EXPECT_EQ(board->horoItems[0]->color, 3);

    listen({PetEventList::MSG_PET_EDU});
    arrive(Protocol::PET_EUDEMON, "00*4 01000000 00*4 000000FF 09000000 00*28");
    // This event carries a list of pets and not the message. The id FF000000 is read as signed
    // here, which makes it -0x1000000.
    const auto pet = raised.at(0).values.at(0).list().at(0).object<PetVo>();
    EXPECT_EQ(pet->id, -0x1000000);
    EXPECT_EQ(pet->type, 9);

    // One pair follows the count: key 3, which is exp, with the value 5. Unlike in PetVo above,
    // the id is unsigned.
    brings<PetAttVo>(Protocol::MSG_PET_ATT, "000000FF 01000000 03000000 05000000", PetEventList::MSG_PET_ATT,
                     [](auto& vo) {
                         EXPECT_EQ(vo.id, 0xFF000000u);
                         EXPECT_EQ(vo.getValue(PetAttVo::exp), 5u);
                         // A missing attribute reads as 0, so hasValue is needed to tell it from
                         // one that was sent as 0.
                         EXPECT_EQ(vo.getValue(PetAttVo::level), 0u);
                         EXPECT_FALSE(vo.hasValue(PetAttVo::level));
                     });
    // Three pairs: key 3 comes twice, with 5 and then 6, and the later one wins. Key 5 is
    // addPoint, present with the value 0. The ear from brings is still there, so this is the
    // second event.
    arrive(Protocol::MSG_PET_ATT, "00*4 03000000 03000000 05000000 03000000 06000000 05000000 00*4");
    EXPECT_TRUE(told<PetAttVo>(1)->hasValue(PetAttVo::addPoint)) << "it has become 0";
    EXPECT_EQ(told<PetAttVo>(1)->getValue(PetAttVo::exp), 6u);
}

TEST_F(MessageTest, APetsRecord) {
    // The name takes 16 bytes at offset 20; all else up to 632 holds its own offset.
    brings<PetDetailRece>(
        Protocol::MSG_PET_INFO_ALL, "01000000 @20 'Rex' 00*13 @632", PetEventList::MSG_PET_DETAIL,
        [](auto& vo) {
            EXPECT_EQ(vo.name, "Rex");
            const int32_t fields[] = {
                vo.id,        vo.ownerId,  vo.sortType,    vo.level,       vo.exp,       vo.happy,
                vo.habit,     vo.djinni,   vo.djHabit,     vo.firstr,      vo.stradd,    vo.firint,
                vo.firsta,    vo.firspi,   vo.agiadd,      vo.kidnap,      vo.trainTime, vo.dwLookface,
                vo.dwScore,   vo.dwState,  vo.dwfirStrChg, vo.dwfirAgiChg, vo.dwAgiChg,  vo.dwStr,
                vo.dwSta,     vo.dwPhyAtt, vo.dwPhyDef,    vo.dwhit,       vo.dwTough,   vo.trainState,
                vo.sfLookFace};
            // Some words serve twice: 176 is both trainState and the last skill, and 188 is
            // dwLookface, sfLookFace and pokerType. A change to one of these fields therefore
            // touches the others.
            EXPECT_THAT(fields,
                        testing::ElementsAreArray({4,   8,   16,  40,  44,  56,  68,  80,  88,  92,  96,
                                                   104, 116, 128, 144, 180, 184, 188, 228, 232, 236, 252,
                                                   272, 276, 284, 296, 304, 312, 324, 176, 188}));
            EXPECT_THAT(vo.skill, ElementsAre(152, 156, 160, 164, 168, 172, 176));
            const uint32_t card[] = {vo.pokerId, vo.pokerType, vo.pokerLev, vo.pokerExp, vo.pokerDef};
            EXPECT_THAT(card, ElementsAre(328, 188, 332, 336, 352));
            ASSERT_EQ(vo.pokers.size(), 8u);
            // The last of the eight cards starts at 600, 32 bytes before the end, so a wrong
            // record size would show here.
            const config::PetPokerVo& last = *vo.pokers[7];
            const uint32_t other[] = {last.pokerId, last.pokerType, last.pokerLev, last.pokerDef};
            EXPECT_THAT(other, ElementsAre(600, 604, 608, 628));
        });

    listen({PetEventList::MSG_PET_DETAIL, config::DetailListEvents::ANIMAL_DETAILS_COMMAND});
    // The first byte is the action. Four frames arrive but three events are raised, so one of
    // these actions must stay silent.
    for (const char* action : {"02", "03", "04", "05"})
        arrive(Protocol::MSG_PET_INFO_ALL, std::string(action) + " 00*631");
    ASSERT_EQ(raised.size(), 3u);
    EXPECT_EQ(raised[1].event, "animal_details_command");
    EXPECT_EQ(raised[2].event, "msg_pet_detail");
}

TEST_F(MessageTest, Appearances) {
    // The head takes 20 bytes and the one record the 16 after it. The owner is read from offset 4,
    // so it comes from the head and not from the record.
    brings<MriageReceiveVo>(Protocol::MSG_MRIAGE, "0100 0100 @36", config::MriageEventList::MSG_MRIAGE_INFO,
                            [](auto& vo) {
                                const MriageVo& mriage = *vo.mriages.at(0);
                                const uint32_t fields[] = {vo.param3, mriage.owenerId, mriage.type,
                                                           mriage.endTime, mriage.param2};
                                EXPECT_THAT(fields, ElementsAre(16, 4, 20, 24, 32));
                            });
    listen({config::MriageEventList::MSG_MRIAGE_INFO, config::MriageEventList::MSG_MRIAGE_REFRESH});
    // Action 2 with no records raises the refresh event instead, without any value.
    arrive(Protocol::MSG_MRIAGE, "0200 0000 @20");
    ASSERT_EQ(raised.size(), 1u);
    EXPECT_EQ(raised[0].event, config::MriageEventList::MSG_MRIAGE_REFRESH.name);
    EXPECT_TRUE(raised[0].values.empty());
}

} // namespace
} // namespace net
