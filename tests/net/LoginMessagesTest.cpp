/*
 * Checks the bytes of login, role, rename, settings and small-action messages, and then how the
 * two managers treat requests and frames they refuse. Layouts are compared through the fixture's
 * sends and brings; where an answer raises a list, or a second answer follows the first, the tests
 * call arrive and read raised directly. The last two tests leave layouts aside: one follows the
 * running number in the tail of sent frames, the other feeds in frames that must be ignored.
 */
#include "net/messages/LoginMessages.h"

#include "MessageTest.h"
#include "config/events/LoginEvent.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"

namespace net {
namespace {

using config::LoginEvent;
using config::PlayerActionEvents;
using config::UiEvent;
using testing::ElementsAre;
using Small = PlayerSmallActionType;

TEST_F(MessageTest, LoginRequests) {
    sends(with<AccLoginVo>([](auto& vo) {
              vo.userName = std::string(40, 'n');
              vo.passWord = "pw";
              vo.gameSocketLine = "1";
          }),
          "'n'*36 'pw' 00*62 '1' 00*15 00*16");
    // The text fills 320 bytes from offset 12: one letter and 319 zeros.
    sends(ServerGameLoginVo(7, 9, "1"), "07000000 09000000 00*4 '1' 00*319");
    // The width counts bytes, not characters: two characters of three UTF-8 bytes each leave 320 -
    // 6 = 314 zeros.
    sends(ServerRoleLoginVo(7, "哥哥"), "07000000 00*8 '哥哥' 00*314");
    // Name and password fill 16 bytes each, three letters and 13 zeros.
    sends(with<CreateRoleSendVo>([](auto& vo) {
              vo.name = "Ann";
              vo.sex = 1;
              vo.accountId = 7;
              vo.rolePassword = "ABC";
          }),
          "'Ann' 00*13 'ABC' 00*13 07000000 0200 0100");
    // The status goes out before the id, whatever the order in which they are set. The answer to
    // this message has the same order.
    sends(with<RoleOperteSendVo>([](auto& vo) {
              vo.nAccount = 7;
              vo.nId = 9;
              vo.nStatus = 1;
          }),
          "07000000 01000000 09000000");
    sends(MsgLoginActionVo(MsgLoginActionVo::MSG_LOGIN_ACTION_FEEPOINT), "0400 00*18");
    // This name is not padded: the payload ends with its three bytes, so the length of the frame
    // depends on the name.
    sends(with<RenameInfoSendVo>([](auto& vo) {
              vo.sAction = RenameInfoReceVo::UNITY;
              vo.nId = 5;
              vo.szNewName = "哥";
          }),
          "0200 0000 05000000 00*4 '哥'");
    sends(DataSaveSendVo(false), "00*136");
    // Of the 34 words of this request, the flag changes just the last one, from 0 to 2.
    sends(DataSaveSendVo(true), "00*132 02000000");
}

TEST_F(MessageTest, LoginAnswers) {
    // The text field takes 320 bytes, 8 letters and 312 zeros, and the zeros must not end up in
    // the string.
    brings<AccLoginReceiveVo>(Protocol::LOGIN_ACCSERVER_REVEIVE,
                              "07000000 08000000 01000000 'a:b:1:2;' 00*312", LoginEvent::MSG_LOGIN_ACC,
                              [](auto& vo) {
                                  EXPECT_EQ(vo.idAccount, 7u);
                                  EXPECT_EQ(vo.serverTicket, 8u);
                                  EXPECT_EQ(vo.gsIndex, 1u);
                                  EXPECT_EQ(vo.gameListStr, "a:b:1:2;");
                              });
    // The account id is text in this answer, 16 bytes wide, and not a number as in the request.
    brings<CreateRoleReceVo>(Protocol::MSG_CREATEROLE, "'Ann' 00*13 '7' 00*15 01000000",
                             LoginEvent::MSG_CREATE_ROLE_RES, [](auto& vo) {
                                 EXPECT_EQ(vo.name, "Ann");
                                 EXPECT_EQ(vo.idAccount, "7");
                                 EXPECT_EQ(vo.result, 1);
                             });
    brings<RoleOperteReceiveVo>(Protocol::MSG_ROLEOPERTE, "07000000 01000000 09000000",
                                UiEvent::MSG_ROLEOPERT_INFO, [](auto& vo) {
                                    EXPECT_EQ(vo.nStatus, 1u);
                                    EXPECT_EQ(vo.nId, 9u);
                                });
    // Six 16-bit numbers are followed by two of 32 bits, and both sizes keep their sign: FFFF
    // becomes -1 in param4 and FEFFFFFF becomes -2 in param6.
    brings<MsgLoginActionReceiveVo>(Protocol::MSG_LOGIN_ACTION,
                                    "0100 0200 0300 0400 0500 FFFF 07000000 FEFFFFFF",
                                    LoginEvent::MSG_LOGIN_ACTION, [](auto& vo) {
                                        const int32_t all[] = {vo.action, vo.result, vo.param1, vo.param2,
                                                               vo.param3, vo.param4, vo.param5, vo.param6};
                                        EXPECT_THAT(all, ElementsAre(1, 2, 3, 4, 5, -1, 7, -2));
                                    });
    brings<KickPlayerReceVo>(Protocol::MSG_KICK_PLAYER, "0A000000", UiEvent::KICK_PLAYER_EVENT, [](auto& vo) {
        EXPECT_EQ(vo.KICK_DES(vo.reason), " 账号服务器指示, 被别人踢");
        // A reason without a text gives an empty string and no error.
        EXPECT_EQ(vo.KICK_DES(99), "");
    });
    // The 32 letters run to the end of the payload without a closing zero, and none of them may be
    // lost.
    brings<RenameInfoReceVo>(Protocol::MSG_RENAME, "0100 0300 05000000 06000000 'n'*32",
                             UiEvent::MSG_RENAMEINFO_COMMAND, [](auto& vo) {
                                 EXPECT_EQ(vo.sResult, 3u);
                                 EXPECT_EQ(vo.nParam1, 6u);
                                 EXPECT_EQ(vo.szNewName, std::string(32, 'n'));
                             });
    // Here the text is not padded; the byte 02 before it is its length. The action 0x31 is 49.
    brings<RenameReceVo>(Protocol::MSG_NAME, "31000000 01000000 02000000 03000000 00*8 01 02 'ab'",
                         UiEvent::MSG_RENAME, [](auto& vo) {
                             EXPECT_EQ(vo.action, RenameReceVo::MSG_ANIMAL_RENAME);
                             EXPECT_EQ(vo.param2, 3);
                             EXPECT_EQ(vo.newName, "ab");
                         });
    brings<DataSaveReceiveVo>(Protocol::MSG_DATASAVA, "01 FF 00*130 03000000", UiEvent::DATA_SAVE,
                              [](auto& vo) {
                                  EXPECT_EQ(vo.action, DataSaveReceiveVo::INIT);
                                  EXPECT_TRUE(vo.isAllowAddFriend());
                              });
}

TEST_F(MessageTest, TheRoleListIsRaisedAsAList) {
    listen({LoginEvent::MSG_LOGIN_SERVER});
    // The head takes 332 bytes and is followed by the number of roles. With 0 roles the event must
    // still be raised, with an empty list as its value.
    arrive(Protocol::GAMESERVER_INFO, "07000000 00*328 00000000");
    ASSERT_EQ(raised.size(), 1u);
    EXPECT_TRUE(raised[0].values[0].isList());
    EXPECT_TRUE(raised[0].values[0].list().empty());

    arrive(Protocol::GAMESERVER_INFO,
           "07000000 00*328 01000000"
           "09000000 FFFF 0200 0300 00*4 0100 04000000 05000000 06000000 01000000 00*8 'Ann' 00*13");
    // This is raised[1] because listen was not called again. The account id 7 stands in the head
    // and not in the role's record, so decoding has to carry it over to the role. The level FFFF
    // is a signed 16-bit number, -1.
    const auto role = raised[1].values[0].list()[0].object<config::PlayerVo>();
    EXPECT_EQ(role->idAccount, 7u);
    EXPECT_EQ(role->id, 9);
    EXPECT_EQ(role->level, -1);
    EXPECT_EQ(role->survival, 1);
    EXPECT_EQ(role->mountType(), 6);
    EXPECT_EQ(role->name, "Ann");
}

TEST_F(MessageTest, SmallActions) {
    // The word at offset 4 counts the arguments, which follow with 32 bits each: 101 is 0x65 and
    // -1 is FFFFFFFF.
    sends(PlayerSmallActionSendVo(Small::MSG_SMALL_ACTION_FLYMAPBYITEM, {101, -1}),
          "0200 0000 02000000 65000000 FFFFFFFF");
    sends(PlayerSmallActionSendVo(Small::MSG_SET_LOWFLOW), "2D00 0000 00000000");
    // Scripts have at least four arguments.
    sends(PlayerSmallActionSendVo(Small::MSG_SMALL_ACTION_MOUNTTRAINACTION, {1152}),
          "0900 0000 05000000 80040000 00*16");
    // Action 9 again, now with enough arguments: all six go out as they are. The single argument
    // above was followed by four zeros, which made the count 5.
    sends(PlayerSmallActionSendVo(9, {1, 2, 3, 4, 5, 6}),
          "0900 0000 06000000 01000000 02000000 03000000 04000000 05000000 06000000");

    brings<PlayerSmallActionReceiveVo>(Protocol::PLAYER_SMALL_ACTION, "1900 0700 02000000 05000000 FFFFFFFF",
                                       PlayerActionEvents::MSG_PLAYER_SMALL_ACTION, [](auto& vo) {
                                           EXPECT_EQ(vo.action, Small::UPDATEPKMODEL);
                                           EXPECT_EQ(vo.result, 7);
                                           EXPECT_THAT(vo.params, ElementsAre(5, -1));
                                           // Two arguments came; reading a third gives 0 and no
                                           // error.
                                           EXPECT_EQ(vo.params[2], 0);
                                       });
    // The count FFFFFFFF has nothing behind it. It must be taken as no arguments, not as a huge
    // number or as a broken message.
    arrive(Protocol::PLAYER_SMALL_ACTION, "1900 0000 FFFFFFFF");
    EXPECT_TRUE(raised[1].values[0].object<PlayerSmallActionReceiveVo>()->params.empty());
}

TEST_F(MessageTest, RequestsAreNumberedOnlyWhenTheyLeave) {
    auto& manager = SendActionManager::getInstance();
    // The manager is shared by all tests of the program, so its count may have any value here. The
    // numbers below are compared with this one and not with 0.
    const uint32_t first = manager.sendPackageCount();
    const auto numberOf = [&](size_t i) { return Frame(sent.at(i)).takeTail().number; };
    manager.sendMsgVo(MsgLoginActionVo(1));

    // The connection is missing for one request and then put back, so that the requests after it
    // are refused for reasons of their own.
    const auto game = std::exchange(CommonNet::GAME_SOCKET, nullptr);
    manager.sendMsgVo(MsgLoginActionVo(1)); // no connection
    CommonNet::GAME_SOCKET = game;
    manager.sendPostBarMsgVo(MsgLoginActionVo(1)); // not of the forum
    // These two carry ids that do not belong to their class, and neither may leave.
    manager.sendMsgVo(with<MsgLoginActionVo>([](auto& vo) { vo.protocol = Protocol::PLAYER_CHAT; }));
    manager.sendMsgVo(with<MsgLoginActionVo>([](auto& vo) { vo.protocol = Protocol::MSG_RENAME; }));
    // At four bytes each, the arguments alone take 80,000 bytes.
    manager.sendMsgVo(PlayerSmallActionSendVo(1, std::vector<int32_t>(20'000))); // too long for a frame

    manager.sendMsgVo(AccLoginVo()); // one count for all connections
    // The first and the last request got through. Had a refused one used up a number, the second
    // frame would be further on than first + 1.
    ASSERT_EQ(sent.size(), 2u);
    EXPECT_EQ(numberOf(0), first);
    EXPECT_EQ(numberOf(1), first + 1);
}

TEST_F(MessageTest, UnknownIdsAreDroppedUnopened) {
    auto& manager = ReceiveActionManger::getInstance();
    Bytes broken = makeFrame(Protocol::MSG_UNITY_DEPOT_REQUEST, {});
    // Without its last three bytes the frame is no longer whole, so an attempt to open it would
    // show. Nothing is asserted afterwards: an exception that escapes from receiveMsg fails the
    // test.
    broken.resize(broken.size() - 3);
    manager.receiveMsg(broken);
    // This frame is whole, but its id belongs to the forum and it is handed to the game's side.
    manager.receiveMsg(makeFrame(PostBarProtocol::MSG_LOGINRECE, {}));
}

} // namespace
} // namespace net
