/*
 * Checks the messages of card collections, card battles, skill books and flying, from bytes to
 * events and back. Numbers that equal a byte offset come from @N filler and show where a field was
 * read. A card battle arrives as one message but is told as two events, one for each side, after
 * the battle store has been emptied; its steps are likewise told one by one. Two tests install a
 * hook or fill a table that outlives a single message, so the order of their lines matters.
 */
#include "MessageTest.h"
#include "config/Pools.h"
#include "config/events/ChallengeEventLists.h"
#include "config/events/CheatsEvents.h"
#include "config/events/PetCardEvents.h"
#include "config/events/UiEvent.h"
#include "net/messages/CardBattleMessages.h"
#include "net/messages/GrowthMessages.h"
#include "net/messages/PetCardMessages.h"

namespace net {
namespace {

using config::ChallengeEventLists;
using config::CheatsEvents;
using config::PetCardEvents;
using config::UiEvent;
using testing::ElementsAre;

TEST_F(MessageTest, CardAndGrowthRequests) {
    // Five data fields are written whether given or not. Two are given here, so the 16 zero bytes
    // are three unused fields and a param count of 0.
    sends(PetCardSendVo(PetCardSendVo::REQUEST_LOTTERY_DRAW, 3, -1), "7900 0000 03000000 FFFFFFFF 00*16");
    sends(PetCardSendVo(PetCardSendVo::REQUEST_CHANGECARD, 7, 12, 11),
          "7500 0000 07000000 0C000000 0B000000 00*12");
    sends(with<PetCardSendVo>([](auto& vo) {
              vo.action = PetCardSendVo::REQUEST_TAKEOUTBEAD;
              vo.data1 = 9;
              vo.params = {400102, 1};
          }),
          "8300 0000 09000000 00*16 02000000 E61A0600 01000000");
    // With no name given, a single space padded to 32 bytes goes out in its place, ahead of the
    // number of ids.
    sends(KaplaInviteSendVo({7, 8}), "0100 00*22 ' ' 00*31 02000000 07000000 08000000");
    // Without params the message ends after 4 bytes. Once params are given, five places are
    // written, so three values are followed by 8 zero bytes.
    sends(CheatsSendVo(CheatsSendVo::QUERY_CHEATSLIST), "0200 0000");
    sends(CheatsSendVo(CheatsSendVo::USE_CHEATS, {700, 1, 9}), "0300 0000 BC020000 01000000 09000000 00*8");
    sends(FlyLunSendVo(FlyLunSendVo::REQ_FLY_ITEM), "0300 00*14");
}

TEST_F(MessageTest, CardAnswers) {
    // FFFF as result is read unsigned and gives 65535, while the data fields are signed and give
    // -1. The param count stands at byte 24.
    brings<PetCardOperateReceVo>(Protocol::MSG_PETCARD_OPERATE, "7A00 FFFF FFFFFFFF @24 02000000 @36",
                                 PetCardEvents::MSG_PET_CARD_OPERATE, [](auto& vo) {
                                     const int32_t fields[] = {vo.action, vo.result, vo.data1, vo.data2,
                                                               vo.data3,  vo.data4,  vo.data5};
                                     EXPECT_THAT(fields, ElementsAre(122, 65535, -1, 8, 12, 16, 20));
                                     EXPECT_THAT(vo.params, ElementsAre(28, 32));
                                 });
    // A card takes 56 bytes from byte 12 on. Position, star, level and skill level are 16-bit
    // values at bytes 20 to 27; the fields around them take 32 bits.
    brings<PetCardListReceVo>(
        Protocol::MSG_PETCARD, "0500 0000 07000000 01000000 @20 1700 0700 1E00 0200 @68",
        PetCardEvents::MSG_PET_CARD_LIST, [](auto& vo) {
            const PetCardVo& card = *vo.cards.at(0);
            const int32_t fields[] = {vo.action,     vo.userId, card.cardId, card.cardType,
                                      card.position, card.star, card.level,  card.skillLevel,
                                      card.exp,      card.def,  card.param1, card.param5};
            EXPECT_THAT(fields, ElementsAre(5, 7, 12, 16, 23, 7, 30, 2, 28, 44, 48, 64));
        });
}

TEST_F(MessageTest, ACardMayOutgrowItsType) {
    auto& types = config::Pools::staticData().pokerTypeCfg;
    const auto type = platform::make<config::PokerTypeCfgVo>();
    type->star_limit = 5;
    types.set(77, type);
    PetCardVo card;
    card.star = 7;
    // The card's type is looked up in the table. Without an entry there is no star limit to
    // compare with, and the answer is 0.
    EXPECT_EQ(card.getImmortalLev(), 0); // of an unknown type
    card.cardType = 77;
    // The result is the number of stars above the limit: 7 stars against 5 give 2. Fewer stars
    // than the limit give 0, not a negative number.
    EXPECT_EQ(card.getImmortalLev(), 2);
    card.star = 4;
    EXPECT_EQ(card.getImmortalLev(), 0);
}

TEST_F(MessageTest, ACardBattleBeginsWithAnEmptyStore) {
    // The value 99 means that the store has not been emptied. The hook overwrites it with the
    // number of events raised up to that moment.
    size_t toldBefore = 99;
    clearPokerDream = {nullptr, [&] { toldBefore = raised.size(); }};
    listen({ChallengeEventLists::CHALLENGE_DREAM_COMMAND_FIGHT});
    // A side's card follows its 32-byte name as seven numbers: id, type, level, star, hp, attack
    // and defence.
    const std::string side = " 'Ann' 00*29 0A000000 0B000000 0C000000 0D000000 0E000000 0F000000 10000000 ";
    const std::string empty = "00*24 ";
    // Eight places of 24 bytes follow the card. The first is empty and left out, the second is
    // filled, and the 144 zero bytes are the other six. The filled place therefore becomes the
    // first sub, with its fourth number, 8, as star.
    const std::string attacker =
        "07000000" + side + empty + "05000000 06000000 07000000 08000000 00*8 00*144";
    // One that breaks off changes nothing.
    EXPECT_ANY_THROW(arrive(Protocol::MSG_POKER_FIGHT, attacker + " 08000000"));
    // The second side is cut off after its id, and the store must not have been emptied by then.
    // Both sides have to be read before anything is changed.
    EXPECT_EQ(toldBefore, 99u);

    arrive(Protocol::MSG_POKER_FIGHT, attacker + " 08000000" + side + "00*192");
    // Zero events at the time of the hook prove that the store is emptied before either side is
    // told. Emptying it later would wipe out what listeners had just put in.
    EXPECT_EQ(toldBefore, 0u);
    ASSERT_EQ(raised.size(), 2u);
    const auto first = told<PokerFightReceVo>(0);
    const uint32_t fields[] = {first->userId, first->role, first->id,  first->type, first->level,
                               first->star,   first->hp,   first->atk, first->def};
    EXPECT_THAT(fields, ElementsAre(7, 1, 10, 11, 12, 13, 14, 15, 16));
    EXPECT_EQ(first->userName, "Ann");
    ASSERT_EQ(first->subs.size(), 1u);
    EXPECT_EQ(first->subs[0].star, 8u);
    // The poker is filled in by this call from the fields read before.
    first->create();
    EXPECT_EQ(first->poker.level, 12u);
    EXPECT_EQ(told<PokerFightReceVo>(1)->role, 2u);
    EXPECT_TRUE(told<PokerFightReceVo>(1)->subs.empty());
    // The hook refers to local variables of this test and must not outlive them.
    clearPokerDream = nullptr;
}

TEST_F(MessageTest, StepsOfACardBattleAreToldOneByOne) {
    listen({ChallengeEventLists::CHALLENGE_DREAM_COMMAND_STEP});
    // After two 16-bit values come five signed 32-bit ones, so F6FFFFFF is -10. The action is not
    // part of a step; it stands in the message head and is passed on to each step.
    const std::string step = " 6900 0200 01000000 02000000 F6FFFFFF 04000000 05000000";
    arrive(Protocol::MSG_POKER_STEP, "0100 0200" + step + step);
    ASSERT_EQ(raised.size(), 2u);
    const auto second = told<PokerStepVo>(1);
    const int32_t fields[] = {second->action, second->effect, second->param, second->data3, second->data5};
    EXPECT_THAT(fields, ElementsAre(1, PokerStepVo::PROP, 2, -10, 5));
    arrive(Protocol::MSG_POKER_STEP, "0200 0300"); // no steps, whatever it says
    ASSERT_EQ(raised.size(), 3u);
    EXPECT_EQ(told<PokerStepVo>(2)->action, PokerStepVo::PLAY);
    // Action 1 without steps and action 3 with a step both raise nothing, so the number of events
    // stays at 3.
    arrive(Protocol::MSG_POKER_STEP, "0100 0000");
    arrive(Protocol::MSG_POKER_STEP, "0300 0100" + step);
    EXPECT_EQ(raised.size(), 3u);
}

TEST_F(MessageTest, BossAndKaplaAnswers) {
    // The name stands between the params and the boss count at byte 48. The boss starts at 52, and
    // his two names follow at 96, behind his numbers.
    brings<PokerBossReceVo>(
        Protocol::MSG_POKER_BOSS, "0500 0000 @16 'Feast' 00*27 01000000 @96 'Ann' 00*29 'Boss' 00*28",
        ChallengeEventLists::CHALLENGE_DREAM_COMMAND_POKERBOSS, [](auto& vo) {
            const PokerBossVo& boss = *vo.vos[0];
            const uint32_t fields[] = {vo.sAction,        vo.nParam3,     boss.idAward, boss.idDiscoverer,
                                       boss.idBossType,   boss.unLeftHP,  boss.unMaxHp, boss.unEscape_Kill,
                                       boss.unAwardMoney, boss.unAwardExp};
            EXPECT_THAT(fields, ElementsAre(5, 12, 52, 56, 60, 68, 72, 80, 88, 92));
            EXPECT_EQ(vo.szName + boss.szMeetName + boss.szBossName, "FeastAnnBoss");
        });
    // The count stands at byte 12. The player's online flag and level share one 32-bit word at 24.
    brings<PokerInviteReceVo>(Protocol::MSG_POKER_INVITE,
                              "0B00 0000 @12 01000000 @24 0100 1E00 09000000 'Ann' 00*29",
                              ChallengeEventLists::CHALLENGE_DREAM_COMMAND_POKERINVITE, [](auto& vo) {
                                  const PokerInviteVo& player = *vo.vos.at(0);
                                  const uint32_t fields[] = {vo.nParam1,    player.idUser, player.nLookface,
                                                             player.onLine, player.nLev,   player.nWarScore};
                                  EXPECT_THAT(fields, ElementsAre(4, 16, 20, 1, 30, 9));
                                  EXPECT_EQ(player.szName, "Ann");
                              });
    // The result is a signed 16-bit value widened to 32 bits, so FFFF becomes 4294967295 here and
    // not 65535 as in the card answer above.
    brings<KaplaInviteReceVo>(Protocol::MSG_KAPLA_INVITE, "E903 FFFF @24 'Ann' 00*29 01000000 07000000",
                              UiEvent::MSG_KAPLAINVITE_COMMAND, [](auto& vo) {
                                  const uint32_t fields[] = {vo.sAction, vo.sResult, vo.nData1, vo.nData5};
                                  EXPECT_THAT(fields, ElementsAre(1001, 4294967295, 4, 20));
                                  EXPECT_EQ(vo.szName, "Ann");
                                  EXPECT_THAT(vo.nParams, ElementsAre(7));
                              });
    // The number of parameters stands before the name.
    brings<KaplaReceiveVo>(Protocol::MSG_KAPLA_INFO, "03000000 02000000 'Ann' 00*29 @48",
                           UiEvent::MSG_KAPLAINFO_COMMAND, [](auto& vo) {
                               EXPECT_EQ(vo.state, KaplaReceiveVo::ETROUBLE_PASS_STATE_FIGHT);
                               EXPECT_EQ(vo.szName, "Ann");
                               EXPECT_THAT(vo.params, ElementsAre(40, 44));
                               // Reading far beyond the two params is allowed and gives 0.
                               EXPECT_EQ(vo.params[16], 0u);
                           });
}

TEST_F(MessageTest, GrowthAnswers) {
    // The five params are unsigned, so FFFFFFFF stays 4294967295.
    brings<CheatsOperateReceVo>(Protocol::MSG_SKILL_CHEATS_OPERATE, "0400 0100 FFFFFFFF 00*16",
                                CheatsEvents::CHEATS_OPERATE_RECE, [](auto& vo) {
                                    EXPECT_EQ(vo.result, 1);
                                    EXPECT_THAT(vo.params, ElementsAre(4294967295, 0, 0, 0, 0));
                                });
    // A skill has eight slots, stored as two runs and not slot by slot: first eight colours, 3 and
    // 2 in front, and then eight book ids, 17 in front. Slot 0 thus takes its colour and its id
    // from places 32 bytes apart.
    brings<CheatsSlotReceVo>(Protocol::MSG_SKILL_CHEATS_SLOT,
                             "0100 0000 01000000 BC020000 03000000 02000000 00*24 11000000 00*28",
                             CheatsEvents::CHEATS_SLOT_RECE, [](auto& vo) {
                                 const auto& [skill, slots] = vo.slots.at(0);
                                 EXPECT_EQ(skill, 700);
                                 ASSERT_EQ(slots.size(), 8u);
                                 EXPECT_EQ(slots[1]->color, 2);
                                 EXPECT_EQ(slots[0]->cheatsId, 17);
                             });
    // The count stands at byte 4, and the first book starts at byte 8.
    brings<CheatsInfoReceVo>(Protocol::MSG_SKILL_CHEATS_INFO, "0100 0000 01000000 @32",
                             CheatsEvents::CHEATS_INFO_RECE, [](auto& vo) {
                                 const config::CheatsInfoVo& book = *vo.infos.at(0);
                                 const int32_t fields[] = {book.id, book.type, book.level, book.param3};
                                 EXPECT_THAT(fields, ElementsAre(8, 12, 16, 28));
                             });
    // The level stands before the order.
    brings<FlyRoleVo>(Protocol::MSG_FLY_ROLE, "01000000 0500 0200 09000000", UiEvent::MSG_FLYROLE_COMMAND,
                      [](auto& vo) {
                          const uint32_t fields[] = {vo.userId, vo.level, vo.order, vo.bless};
                          EXPECT_THAT(fields, ElementsAre(1, 5, 2, 9));
                      });
    // Action and result take two bytes each, and the params follow from byte 4 on.
    brings<FlyLunReceVo>(Protocol::MSG_FLY_LUN, "0400 0100 @16", UiEvent::MSG_FLYLUN_COMMAND, [](auto& vo) {
        const uint32_t fields[] = {vo.sAction, vo.sResult, vo.nParam1, vo.nParam3};
        EXPECT_THAT(fields, ElementsAre(4, 1, 4, 12));
    });
}

} // namespace
} // namespace net
