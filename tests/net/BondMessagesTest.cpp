/*
 * Checks the layouts of mentor, marriage and quiz messages by comparing requests with bytes and by
 * decoding answers into events. Fields of one, two and four bytes stand next to texts padded to a
 * fixed width, so a field read in the wrong width shifts what follows it. Where an expected number
 * equals a byte offset, it comes from @N filler, whose 32-bit words hold their own position. Most
 * checks use one message, and the last one reads a whole list from a single event.
 */
#include "net/messages/BondMessages.h"

#include "MessageTest.h"
#include "config/events/MentorEvents.h"
#include "config/events/QuizEvents.h"
#include "config/events/UiEvent.h"
#include "net/messages/QuizMessages.h"

namespace net {
namespace {

using config::MentorEvents;
using config::QuizEvents;
using config::UiEvent;
using testing::ElementsAre;

TEST_F(MessageTest, MastersAndDisciples) {
    // The last two arguments go out in reverse: 2 and 8 are written as 8 and then 2.
    sends(MentorSendVo(MentorSendVo::REQUEST_SHIPINVITE, 2, 8), "05000000 08000000 02000000");
    sends(MentorListSendVo(MentorListSendVo::REQUEST_TEACHERS, 1, 8), "01000000 08000000 01000000");

    // The second 16-bit word is the number of ships. Level takes two bytes at 36, followed by one
    // byte each for status and sex, so that score lies at 40.
    brings<MentorReceVo>(Protocol::MSG_MENTOR_SHIP, "0300 0100 @36 0500 03 01 @44 'Ann' 00*29",
                         MentorEvents::MSG_MENTORSHIP, [](auto& vo) {
                             const MentorShipVo& ship = *vo.ships.at(0);
                             const int32_t fields[] = {vo.count,       vo.fbMaxCount, ship.teacherId,
                                                       ship.studentId, ship.level,    ship.statu,
                                                       ship.sex,       ship.score};
                             EXPECT_THAT(fields, ElementsAre(4, 24, 28, 32, 5, 3, 1, 40));
                             EXPECT_EQ(ship.name, "Ann");
                         });
    // The user starts at byte 28, after 8 bytes that are passed over. His name fills bytes 48 to
    // 79, and the guild's name is appended by each use of this text.
    const std::string list = "0300 0100 @20 00*8 07000000 0500 01 00 @48 'Ann' 00*29 ";
    brings<MentorListReceVo>(
        Protocol::MSG_MENTOR_LIST, list + "'Guild' 00*27", MentorEvents::MSG_MENTORLIST, [](auto& vo) {
            const MentorListVo& user = *vo.users.at(0);
            const int32_t fields[] = {vo.inviteCount, user.id,        user.level,  user.isOnline,
                                      user.data,      user.leaveTime, user.unityId};
            EXPECT_THAT(fields, ElementsAre(16, 7, 5, 1, 36, 40, 44));
            EXPECT_EQ(user.name + user.unityName, "AnnGuild");
        });
    // The text #*# marks a user without a guild and is replaced by the word for none.
    arrive(Protocol::MSG_MENTOR_LIST, list + "'#*#' 00*29");
    EXPECT_EQ(told<MentorListReceVo>(1)->users.at(0)->unityName, "无");
    brings<MentorOperateReceVo>(Protocol::MSG_MENTOR_OPERATE_RESULT, "0100 0300",
                                MentorEvents::MSG_OPERATERESULT, [](auto& vo) { EXPECT_EQ(vo.result, 3); });
}

TEST_F(MessageTest, Couples) {
    sends(with<MarryOpertSendVo>([](auto& vo) {
              vo.sAction = MarryOpertReceVo::ACTION_INVITE_ACK;
              // The largest 32-bit number has to survive unsigned; it fills bytes 8 to 11, and
              // param 5 follows at 28.
              vo.nTargetid = 4294967295;
              vo.nParam5 = 7;
          }),
          "0200 00*6 FFFFFFFF 00*16 07000000");
    // A long text has a length above 127.
    brings<MarryOpertReceVo>(Protocol::MSG_MARRY_OPEART, "0100 0000 @32 02 03'Ann' C8'x'*200",
                             UiEvent::MSG_MARRYOPERT_COMMAND, [](auto& vo) {
                                 const uint32_t fields[] = {vo.sAction, vo.nUserid, vo.nTargetid, vo.nParam5};
                                 EXPECT_THAT(fields, ElementsAre(1, 4, 8, 28));
                                 EXPECT_EQ(vo.nStrs[0], "Ann");
                                 EXPECT_EQ(vo.nStrs[1], std::string(200, 'x'));
                             });
    // The count at byte 12 is 1. The second place can still be read and holds zeros.
    brings<MarryInfoReceVo>(Protocol::MSG_MARRY_INFO, "@12 01000000 @52 'Ann' 00*29",
                            UiEvent::MSG_MARRYINFO_COMMAND, [](auto& vo) {
                                const uint32_t fields[] = {vo.nParam2, vo.unCount, vo.vos[0].nParan1,
                                                           vo.vos[0].nParan9, vo.vos[1].nParan9};
                                EXPECT_THAT(fields, ElementsAre(8, 1, 16, 48, 0));
                                EXPECT_EQ(vo.vos[0].szName, "Ann");
                            });
}

TEST_F(MessageTest, Quiz) {
    QuizMainSendVo answer(QuizMainSendVo::QUESTION_ANSWER);
    answer.param1 = 300; // only the low byte of a key goes out
    answer.param3 = 1;
    sends(std::move(answer), "0300 0000 2C 00 01");

    // The first eight params are unsigned bytes, so FF is 255. Params 9 and 10 take two bytes and
    // param 11 takes four.
    brings<QuizMainReceVo>(Protocol::MSG_QUIZ, "0100 0000 01 02 FF 04 05 06 07 08 0900 0A00 0B000000",
                           QuizEvents::MSG_RECE_MAIN, [](auto& vo) {
                               const int32_t fields[] = {vo.action, vo.param1,  vo.param3, vo.param8,
                                                         vo.param9, vo.param10, vo.param11};
                               EXPECT_THAT(fields, ElementsAre(1, 1, 255, 8, 9, 10, 11));
                           });
    // The title fills 256 bytes. Each answer fills 64 and is followed by its own 4-byte key.
    brings<QuizQuestionReceVo>(Protocol::MSG_QUIZ_QUESTION,
                               "07000000 'Why?' 00*252 'a' 00*63 01000000 'b' 00*63 02000000 "
                               "'c' 00*63 03000000 'd' 00*63 04000000",
                               QuizEvents::MSG_RECE_QUESTION, [](auto& vo) {
                                   EXPECT_EQ(vo.title + vo.answer1 + vo.answer2 + vo.answer3 + vo.answer4,
                                             "Why?abcd");
                                   const int32_t fields[] = {vo.num, vo.key1, vo.key2, vo.key3, vo.key4};
                                   EXPECT_THAT(fields, ElementsAre(7, 1, 2, 3, 4));
                               });
    listen({QuizEvents::MSG_RECE_RANK});
    // A place takes 40 bytes: 4 of id, 32 of name and 4 of score. The 40 zero bytes between the
    // two players are an empty place, and the 680 at the end are 17 more, which makes 20 places.
    arrive(Protocol::MSG_QUIZ_RANK,
           "07000000 'Ann' 00*29 09000000 00*40 08000000 'Bo' 00*30 05000000 00*680");
    const auto& players = raised.at(0).values.at(0).list();
    ASSERT_EQ(players.size(), 2u); // empty places are left out
    EXPECT_EQ(players[0].object<QuizRankPlayerReceVo>()->score, 9);
    EXPECT_EQ(players[1].object<QuizRankPlayerReceVo>()->name, "Bo");
}

} // namespace
} // namespace net
