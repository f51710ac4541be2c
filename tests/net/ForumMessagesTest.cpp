/*
 * Pins the payloads of the forum messages byte by byte: requests are filled in and compared with
 * the bytes they are written as, answers are read from bytes and their fields compared. The
 * payload strings hold hex bytes, quoted text and repeats such as 00*30. A mark such as @80 fills
 * up to offset 80 with 32-bit words that each hold their own offset. The number expected of such a
 * field is therefore the place it is read from, and a field that moves in a layout shows up as a
 * wrong number.
 */
#include "net/messages/ForumMessages.h"

#include "MessageTest.h"
#include "config/events/PostBarEventList.h"

namespace net {
namespace {

using config::PostBarEventList;
using testing::ElementsAre;

TEST_F(MessageTest, ForumRequests) {
    // Numbers go out low byte first, so 50 becomes 32000000. Texts sit in fields of fixed width
    // filled up with zeros: 'S1' and 30 zeros make 32 bytes, and the nine characters of
    // 'host:8846' with 23 zeros make 32 as well.
    sends(with<PostBarKeySendVo>([](auto& vo) {
              vo.action = PostBarKeySendVo::RECH_KEY;
              vo.serverName = "S1";
              vo.serverCfg = "host:8846";
              vo.param1 = 50;
          }),
          "0100 0000 'S1' 00*30 'host:8846' 00*23 32000000 00*4");
    // Fields that are left unset still take their room as zeros, here eight bytes between id and
    // level and 96 between accName and key. Leaving them out would shift all that follows.
    sends(with<PostBarLoginSendVo>([](auto& vo) {
              vo.id = 7;
              vo.level = 30;
              vo.accName = "acc";
              vo.key = "key";
          }),
          "07000000 00*8 1E000000 'acc' 00*61 00*96 'key' 00*45");
    sends(SectionSendVo(), "");
    sends(with<PostSendVo>([](auto& vo) {
              vo.sectionId = 1;
              vo.type = 2;
              vo.page = 3;
              vo.pageCount = 10;
          }),
          "00*4 01000000 02000000 00*4 03000000 0A000000");
    sends(with<PostbarReplySendVo>([](auto& vo) {
              vo.action = PostbarReplySendVo::REPLY_FLOOR;
              vo.param1 = 7;
              vo.param2 = 4;
              vo.pageCount = 10;
          }),
          "01000000 07000000 04000000 00*24 0A000000");
    sends(with<PostbarTipsSendVo>([](auto& vo) {
              vo.action = PostbarTipsSendVo::SYSTEMTIPS;
              vo.page = 1;
              vo.pageCount = 10;
          }),
          "01000000 00*8 01000000 0A000000");
    // The wire order is not the order of the assignments: money (50, hex 32) stands ahead of
    // keyTime (8).
    sends(with<PostbarRechSendVo>([](auto& vo) {
              vo.keyTime = 8;
              vo.money = 50;
              vo.key = "key";
          }),
          "00*4 32000000 08000000 'key' 00*45");

    // Each action brings its own texts.
    const auto writes = [](int32_t action) {
        // All three fields are filled in whatever the action is, so the expected bytes show which
        // of them an action leaves out: the title travels with SENDPOST alone, and DELETEREPLY
        // sends no text at all. The 300 characters need a length of two bytes, 2C01 for 0x012C,
        // where a single byte would end at 255.
        return with<PostbarSendMsgSendVo>([&](auto& vo) {
            vo.action = action;
            vo.param1 = 7;
            vo.title = "t";
            vo.content = std::string(300, 'c');
        });
    };
    // What follows the action byte and is the same for all four. Behind it comes a byte with the
    // number of texts, then each text behind its own length. SENDPOST counts three: title, content
    // and an empty one, written as the bare length 0000. DELETEREPLY ends with the head and has
    // not even a count.
    const std::string head = "00 0000 07000000 00*16 ";
    sends(writes(PostbarSendMsgSendVo::SENDPOST), "00" + head + "03 0100't' 2C01'c'*300 0000");
    sends(writes(PostbarSendMsgSendVo::SENDREPLY), "01" + head + "02 2C01'c'*300 0000");
    sends(writes(PostbarSendMsgSendVo::SENDPRIVATE), "02" + head + "01 2C01'c'*300");
    sends(writes(PostbarSendMsgSendVo::DELETEREPLY), "03" + head);
}

TEST_F(MessageTest, ForumAnswers) {
    // The head of 4 bytes and two texts of 32 end at 68, so @80 puts the words 68, 72 and 76
    // there. Names of 32 and 64 bytes and the key of 48 lead on to 224, the place of level. The
    // key fills its field to the last byte, so it has to be read without a closing zero.
    brings<PostBarKeyReceVo>(Protocol::MSG_POSTBAR_KEY,
                             "0000 0000 'S1' 00*30 'cfg' 00*29 @80 'Ann' 00*29 'acc' 00*61 'k'*48 @228",
                             PostBarEventList::MSG_POSTBAR_KEY, [](auto& vo) {
                                 const int32_t fields[] = {vo.keyTime, vo.id, vo.vipLevel, vo.level};
                                 EXPECT_THAT(fields, ElementsAre(68, 72, 76, 224));
                                 EXPECT_EQ(vo.name + vo.accName, "Annacc");
                                 EXPECT_EQ(vo.postBarKey, std::string(48, 'k'));
                             });
    brings<PostBarLoginReceVo>(PostBarProtocol::MSG_LOGINRECE, "@44", PostBarEventList::MSG_POSTBAR_USERINFO,
                               [](auto& vo) {
                                   const int32_t fields[] = {vo.level, vo.money, vo.noticeCount, vo.param4};
                                   EXPECT_THAT(fields, ElementsAre(4, 12, 20, 36));
                               });
    // The number of entries stands at offset 8 and the single section begins at 12. Its name
    // covers 16 to 47, which leaves the words 48 and 52 behind it, the latter being postCount.
    brings<SectionReceVo>(PostBarProtocol::MSG_SECTION, "00*8 01000000 @16 'News' 00*28 @56",
                          PostBarEventList::MSG_SECTIONLIST, [](auto& vo) {
                              EXPECT_EQ(vo.sections.at(0)->name, "News");
                              EXPECT_EQ(vo.sections[0]->postCount, 52);
                          });
    brings<PostReceVo>(
        PostBarProtocol::MSG_POSTLIST, "@28 01000000 'News' 00*28 @112 'Title' 00*43 @172 'Ann' 00*29",
        PostBarEventList::MSG_POSTLIST, [](auto& vo) {
            // The first two numbers come from the head, which ends with the entry count at 28 and
            // the section name up to 64. The post starts there, and its title from 112 to 159
            // parts param1 at 160 from the earlier words.
            const PostbarPostVo& post = *vo.postList.at(0);
            const int32_t fields[] = {vo.param3,      vo.totalCount,      post.id,    post.playerId,
                                      post.leftMoney, post.lastReplyTime, post.param1};
            EXPECT_THAT(fields, ElementsAre(12, 24, 64, 80, 96, 108, 160));
            EXPECT_EQ(vo.sectionName + post.postTitle + post.senderName, "NewsTitleAnn");
        });
    brings<PostbarReplyReceVo>(
        PostBarProtocol::MSG_REPLYLIST,
        "0000 0200 @44 01000000 'News' 00*28 'Title' 00*43 @160 0500 0600 @172 "
        "00*64 'Ann' 00*29 'S1' 00*30 'Bo' 00*30 'text' 00*420",
        PostBarEventList::MSG_REPLYLIST, [](auto& vo) {
            // The level and addMoney of a reply are 16-bit fields that share the four bytes at
            // 160, hence the plain 5 and 6 among the offsets. Read as 32 bits, either would
            // swallow its neighbour and move replyTime away from 164.
            const PostbarReplyVo& reply = *vo.replyList.at(0);
            const int32_t fields[] = {vo.dataFlag,   vo.curMoney,    vo.hasPower,    vo.hostId,
                                      vo.totalCount, reply.postId,   reply.state,    reply.targetFloor,
                                      reply.level,   reply.addMoney, reply.replyTime};
            EXPECT_THAT(fields, ElementsAre(2, 16, 24, 28, 40, 128, 136, 152, 5, 6, 164));
            EXPECT_EQ(reply.name + reply.serverName + reply.targetName + reply.content, "AnnS1Botext");
        });
    brings<PostbarTipsReceVo>(
        PostBarProtocol::MSG_TIPSLIST,
        "0100 0100 @24 01000000 @52 'Ann' 00*29 'S1' 00*30 'Title' 00*43 'text' 00*252 @440",
        PostBarEventList::MSG_TIPSLIT, [](auto& vo) {
            // The tip begins at 28, behind the entry count at 24. Its four texts take 32, 32, 48
            // and 256 bytes from offset 52 on, so the words after them start at 420 with postId.
            const PostbarTipsVo& tip = *vo.tipsList.at(0);
            const int32_t fields[] = {vo.action, vo.totalCount, tip.id, tip.type, tip.postId, tip.param1};
            EXPECT_THAT(fields, ElementsAre(1, 20, 28, 40, 420, 428));
            EXPECT_EQ(tip.title + tip.content, "Titletext");
        });
    brings<PostbarSendMsgReceVo>(PostBarProtocol::MSG_SENDMSG, "0100 0000 @16",
                                 PostBarEventList::MSG_SENDMSGRESULT,
                                 [](auto& vo) { EXPECT_EQ(vo.param2, 8); });
    brings<PostbarRechReceVo>(PostBarProtocol::MSG_RECH, "@8", PostBarEventList::MSG_RECHRESULT,
                              [](auto& vo) { EXPECT_EQ(vo.money, 4); });
}

} // namespace
} // namespace net
