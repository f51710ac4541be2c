#include "net/messages/SocialMessages.h"

#include "MessageTest.h"
#include "config/events/ConsignEvent.h"
#include "config/events/MailEvent.h"
#include "config/events/TeamEventList.h"
#include "config/events/UiEvent.h"
#include "net/messages/MailMessages.h"
#include "net/messages/StallMessages.h"

namespace net {
namespace {

using config::MailEvent;
using config::TeamEventList;
using testing::ElementsAre;

TEST_F(MessageTest, SocialRequests) {
    sends(with<TeamSendVo>([](auto& vo) {
              vo.action = TeamSendVo::MSGTEAM_INVITE;
              vo.playerId = 7;
              vo.targetId = 9;
              vo.palyerName = "Ann";
          }),
          "0400 00*6 07000000 00*4 09000000 'Ann' 00*125");
    // The trailing number is the frame's length up to itself.
    const auto asks = [](std::string name) {
        return with<FriendSendVo>([&](auto& vo) {
            vo.action = FriendSendVo::ADD_FRIEND;
            vo.friendId = 7;
            vo.param2 = 1;
            vo.paramStr = name;
        });
    };
    sends(asks(""), "07000000 01000000 0100 00*18 01000000 00*16 3400");
    sends(asks(std::string(20, 'n')), "07000000 01000000 0100 00*18 01000000 'n'*20 3800");
}

TEST_F(MessageTest, SocialAnswers) {
    brings<TeamActionReceiveVo>(
        Protocol::TEAM_ACTION, "0A00 0200 0300 0400 @20 'Ann' 00*61 'Bo' 00*62",
        TeamEventList::MSG_TEAM_ACTION, [](auto& vo) {
            const int32_t fields[] = {vo.action, vo.todoParam, vo.playerid, vo.mapid, vo.id};
            EXPECT_THAT(fields, ElementsAre(10, 4, 8, 12, 16));
            EXPECT_EQ(vo.playerName + vo.targetName, "AnnBo");
        });
    brings<TeamInfoReceiveVo>(Protocol::TEAM_INFO, "@16 0100 0100 'Ann' 00*61 @120 'Bo' 00*62 @220",
                              TeamEventList::MSG_MEMBERS_INFO, [](auto& vo) {
                                  EXPECT_EQ(vo.teamId, 8);
                                  const TeamVo& member = *vo.members.at(0);
                                  const int32_t fields[] = {member.id,  member.face,     member.level,
                                                            member.job, member.isOnline, member.isLeader,
                                                            member.vip};
                                  EXPECT_THAT(fields, ElementsAre(84, 88, 92, 96, 100, 108, 116));
                                  EXPECT_EQ(member.score, 112u);
                                  EXPECT_EQ(vo.appmembers.at(0)->name, "Bo");
                              });
    brings<TeamChangeSceneReceiveVo>(
        Protocol::TEAM_CHANGE_SCENE, "@36", TeamEventList::TEAM_SCENE_CHANGE, [](auto& vo) {
            const int32_t fields[] = {vo.id,        vo.teamId, vo.leaderId, vo.teamHp,
                                      vo.teamMaxHp, vo.teamMp, vo.teamMaxMp};
            EXPECT_THAT(fields, ElementsAre(0, 4, 8, 12, 16, 20, 24));
        });

    listen({TeamEventList::TEAM_POS_MAP_INFO});
    arrive(Protocol::TEAM_POSITION, "00*8 01000000 07000000 08000000 0900 0A00 'Ann' 00*29");
    const auto position = raised.at(0).values.at(0).list().at(0).object<TeamPositionVo>();
    const int32_t fields[] = {position->memberId, position->mapId, position->memberPositionX,
                              position->memberPositionY};
    EXPECT_THAT(fields, ElementsAre(7, 8, 9, 10));
}

TEST_F(MessageTest, AContactMayComeWithoutItsNames) {
    listen({config::UiEvent::MSG_SOCIAL_FRIEND_LIST});
    const std::string record = "@8 1800 FFFF FFFF 0000 @32 'Ann' 00*13";
    arrive(Protocol::FRIEND_ACTION, record + " 00"); // one byte is no tail
    const config::FriendVo& contact = *told<FriendReceiveVo>(0)->friend_;
    const int32_t fields[] = {told<FriendReceiveVo>(0)->action,
                              contact.face,
                              contact.isOnline,
                              contact.level,
                              contact.friendShip,
                              contact.job,
                              contact.mapId,
                              contact.groupID};
    EXPECT_THAT(fields, ElementsAre(24, 4, -1, -1, 16, 20, 24, 28));
    EXPECT_EQ(contact.factionName, "");
    arrive(Protocol::FRIEND_ACTION, record + " 05 03'#*#' 01't' 00 01'm' 01'x'");
    const config::FriendVo& named = *told<FriendReceiveVo>(1)->friend_;
    EXPECT_EQ(named.factionName, "无");
    EXPECT_EQ(named.titleName + "," + named.mateName + "," + named.teamName, "t,,m");
}

TEST_F(MessageTest, Mail) {
    sends(MailListSendVo(MailListSendVo::MSGMAILLIST_ACTION_QUERY_LIST_VIP, 2, 8), "0300 0200 0800 0000");
    sends(MailSendVo(MailSendVo::MAILDETAIL, 7), "03000000 07000000");
    sends(with<MailSendVo>([](auto& vo) {
              vo.action = MailSendVo::MAILSEND;
              vo.mailId = 7;
              vo.targetName = "Ann";
              vo.subject = "哥";
              vo.context =
                  std::string(254, 'x') + "哥"; // the length has room for 255 bytes, and no half character
          }),
          "01000000 00*8 0100 00*90 03 03'Ann' 03'哥' FE 'x'*254");

    brings<MailListReceiveVo>(Protocol::MSG_MAILLIST, "0200 0300 0100 0500 @52 'Ann' 00*29 'hi' 00*30",
                              MailEvent::MAIL_LIST_RECEIVE, [](auto& vo) {
                                  const config::MailVo& mail = *vo.mails.at(0);
                                  const int32_t fields[] = {vo.pageNum,    vo.totalCount,  vo.unReadNum,
                                                            mail.mailID,   mail.mailType,  mail.moneyAmount,
                                                            mail.sendTime, mail.itemCount, mail.monetaryValue,
                                                            mail.exp};
                                  EXPECT_THAT(fields, ElementsAre(3, 5, 8, 16, 24, 28, 36, 40, 44, 48));
                                  EXPECT_EQ(mail.sendUserName + mail.subject, "Annhi");
                                  EXPECT_THAT(vo.ids, ElementsAre(16));
                              });
    const auto mail = [](std::string_view slots) {
        return "03000000 @12 0E00 6500 @32 0100 0500 @40 " + std::string(slots) +
               " @104 03 03'Ann' 02'hi' 04'text'";
    };
    brings<MailReceiveVo>(Protocol::MSG_MAIL, mail("0C000000 00*16 2D010000 00*16 05000000 00*16"),
                          MailEvent::MAIL_INFO_ACTION, [](auto& vo) {
                              const config::MailVo& mail = *vo.mail;
                              const int32_t fields[] = {
                                  mail.mailID,       mail.mailType,      mail.mailStatus,
                                  mail.moneyAmount,  mail.validTime,     mail.itemCount,
                                  mail.monetaryType, mail.monetaryValue, mail.exp};
                              EXPECT_THAT(fields, ElementsAre(4, 14, 101, 16, 24, 1, 5, 36, 100));
                              EXPECT_EQ(mail.sendUserName + mail.subject + mail.context, "Annhitext");
                              EXPECT_EQ(vo.mail->items.size(), 1u);
                          });
    // What was attached first is gone; the second attachment keeps its own type and amount.
    arrive(Protocol::MSG_MAIL, mail("00*4 0C000000 00*16 2D010000 00*16 05000000 00*12"));
    const auto items = told<MailReceiveVo>(1)->mail->items;
    ASSERT_EQ(items.size(), 1u);
    const int32_t fields[] = {items[0]->id, items[0]->type, items[0]->amount};
    EXPECT_THAT(fields, ElementsAre(12, 301, 5));
}

TEST_F(MessageTest, Market) {
    const auto asks = [](int32_t action) {
        return with<StallSendVo>([&](auto& vo) {
            vo.action = action;
            vo.ownerID = 7;
            vo.param1 = 8;
            vo.item = platform::make<config::StallItemVo>();
            vo.item->id = 9;
            vo.item->type = 10;
            vo.item->price = 11;
            vo.item->count = 12;
            vo.item->goodsType = 1;
            vo.item->moneyType = 5;
            vo.item->stallType = 1;
            int32_t limit = 20;
            for (auto field :
                 {&config::StallItemVo::minLev, &config::StallItemVo::maxLev, &config::StallItemVo::minColor,
                  &config::StallItemVo::maxColor, &config::StallItemVo::minJob, &config::StallItemVo::maxJob,
                  &config::StallItemVo::minType, &config::StallItemVo::maxType})
                (*vo.item).*field = ++limit;
            vo.item->maxItemType = 4;
            vo.item->name = "x";
        });
    };
    const std::string head = "00 0000 07000000 00*4 08000000 00*12 ";
    sends(asks(StallSend::ADD_GOODS),
          "01" + head + "01000000 09000000 0B000000 0C00 00*6 05000000 01000000 00*12");
    sends(asks(StallSend::DEL_GOODS), "02" + head + "09000000 01000000 00*12");
    sends(asks(StallSend::BUY_GOODS), "05" + head + "0A000000 09000000 0C000000 0B000000 'x'");
    sends(asks(StallSend::SEARCH_LIST), "0C" + head +
                                            "0100 0100 15000000 16000000 17000000 18000000 19000000 1A000000 "
                                            "1B000000 1C000000 00*4 0A000000 04000000");
    sends(with<StallSendVo>([](auto& vo) { vo.action = StallSend::RESELL; }), "0D00 00*26");

    listen({config::ConsignEvent::CONSIGN_DATA_RECEIVE});
    const auto goods = [&] { return told<StallReceiveVo>(raised.size() - 1)->msg[0]; };
    ConsignRows::buyRows = 8;
    arrive(Protocol::MSG_STALL, "0100 0000 @12 03000000 @40 0C00 00*5 @67"); // moneyType begins at 47
    EXPECT_EQ(goods()->price, 36);
    EXPECT_EQ(goods()->count, 12);
    EXPECT_EQ(goods()->moneyType, 0x3000);
    EXPECT_EQ(goods()->index, 16);
    arrive(Protocol::MSG_STALL, "0200 0000 @48");
    EXPECT_EQ(goods()->deposit, 44);
    arrive(Protocol::MSG_STALL, "0500 0000 @88");
    EXPECT_EQ(goods()->id, 36);
    EXPECT_EQ(goods()->count, 84);
    arrive(Protocol::MSG_STALL, "0C00 0200 @12 03000000 @24 02000000 @68 'Ann' 00*13 00*56");
    const int32_t offer[] = {
        int32_t(goods()->ownerid), goods()->id, goods()->type, goods()->price, goods()->count,
        goods()->moneyType};
    EXPECT_THAT(offer, ElementsAre(32, 36, 40, 44, 48, 64));
    EXPECT_EQ(goods()->name, "Ann");
    EXPECT_EQ(told<StallReceiveVo>(3)->msg[1]->index, 17);
    arrive(Protocol::MSG_STALL, "0D00 0000 @28");
    EXPECT_FALSE(goods());
    ConsignRows::buyRows = 0;
}

} // namespace
} // namespace net
