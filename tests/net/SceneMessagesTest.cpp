/*
 * Checks the bytes of messages about walking, items on the ground, revival and the map mask.
 * Besides plain fields it looks at what is worked out from them: the cells of a walk, the ids of
 * items in a package, and coordinates that are widened from 16 bits. The last test covers answers
 * that do not raise the event listened to, one of which leaves its result in CommonData.
 */
#include "net/messages/SceneMessages.h"

#include "MessageTest.h"
#include "config/CommonData.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/RelifeEventList.h"

namespace net {
namespace {

using config::PlayerActionEvents;
using engine::Cell;
using testing::ElementsAre;

TEST_F(MessageTest, SceneRequests) {
    // Just the low 16 bits of a coordinate are sent, so 0x10002 goes out as 0200.
    sends(with<PlayerWalkVo>([](auto& vo) {
              vo.id = 7;
              vo.tileX = 0x10002;
              vo.tileY = 3;
              vo.dir1 = 9;
              vo.dir2 = 6;
              vo.action = PlayerWalkVo::JUMP;
          }),
          "07000000 0200 0300 0400 09 06 00*4");
    sends(MapItemSendVo(7, 2), "04000000 07000000 00*4 02000000 00*8");
}

TEST_F(MessageTest, SceneAnswers) {
    brings<PlayerWalkReceiveVo>(Protocol::PLAYER_WALK, "07000000 0500 0600 0000 03 09 00*4",
                                PlayerActionEvents::PLAYER_WALK, [](auto& vo) {
                                    // The walk starts at 5, 6, which is not part of the road.
                                    // Direction 3 adds one to x and gives 6, 6; direction 9 then
                                    // adds one to y and gives 6, 7.
                                    EXPECT_THAT(vo.getRoad(), ElementsAre(Cell{6, 6}, Cell{6, 7}));
                                    // A second direction of 0 means a single step. Changing the
                                    // message is harmless to brings, which writes back a new one.
                                    vo.dir2 = 0;
                                    EXPECT_THAT(vo.getRoad(), ElementsAre(Cell{6, 6}));
                                });
    brings<PlayerWalkActionReceiveVo>(Protocol::PLAYER_WALK_RETURN, "0300 8010 FFFFFFFF FFFF 0200",
                                      PlayerActionEvents::MSG_PLAYER_WALK_ACTION, [](auto& vo) {
                                          EXPECT_EQ(vo.action, 3);
                                          EXPECT_EQ(vo.prarm, PlayerWalkActionReceiveVo::PICK_ITEM);
                                          EXPECT_EQ(vo.id, -1);
                                          // The coordinate FFFF is widened with its sign and then
                                          // kept as unsigned, so it becomes 4294967295 and not
                                          // 65535.
                                          EXPECT_EQ(vo.tileX, 4294967295u);
                                          EXPECT_EQ(vo.tileY, 2u);
                                      });
    brings<MapItemReceiveVo>(
        Protocol::PLAYER_MAPITEM,
        "01000000 07000000 0500 0600 09000000 02000000 00*4"
        " 0B000000 01000000 0C000000 64000000",
        PlayerActionEvents::MAP_ITEM, [](auto& vo) {
            ASSERT_EQ(vo.items.size(), 2u);
            const config::PickItemVo& item = *vo.items[1];
            const int32_t fields[] = {vo.tileX, vo.tileY, vo.time, item.packageID, item.id};
            // The package id 7 comes from the head. The item's own id is made from it and the
            // index: 1000 * 1 + 7 = 1007.
            EXPECT_THAT(fields, ElementsAre(5, 6, 9, 7, 1007));
            EXPECT_EQ(item.index, 1u);
            EXPECT_EQ(item.type, 12);
            EXPECT_EQ(item.skin(), 12);
            EXPECT_EQ(item.color, config::PickItemVo::MONEY);
        });
    // Four 16-bit numbers come first, then words up to offset 36, then a name of 32 bytes.
    // sRebornPosX is FFFF and widened as above.
    brings<RelifeReceive>(Protocol::MSG_RELIFE, "0100 0200 FFFF 0400 @36 'Ann' 00*29",
                          config::RelifeEventList::RELIFE_DEAD_COMMAND, [](auto& vo) {
                              const uint32_t fields[] = {vo.sDeadType,    vo.sRebornPosX, vo.sRebornPosY,
                                                         vo.nRebornMapID, vo.idKiller,    vo.idBeKILL,
                                                         vo.nKillerSex,   vo.nParam2};
                              EXPECT_THAT(fields, ElementsAre(2, 4294967295, 4, 8, 12, 16, 24, 32));
                              EXPECT_EQ(vo.szKillerName, "Ann");
                          });
}

TEST_F(MessageTest, SceneAnswersWithoutEvent) {
    listen({config::RelifeEventList::RELIFE_DEAD_COMMAND});
    // The same length as above, but action 2 does not raise this event.
    arrive(Protocol::MSG_RELIFE, "0200 00*66");
    EXPECT_TRUE(raised.empty());

    // The mask is what follows the first four bytes, 200 bytes in all, so FF is its second one.
    arrive(Protocol::MSG_MASKS3, "00*4 07 FF 00*198");
    ASSERT_EQ(config::CommonData::mask.size(), 200u);
    EXPECT_EQ(config::CommonData::mask[1], 255);
    // The mask is global, so it is emptied for the tests that follow.
    config::CommonData::mask.clear();
}

} // namespace
} // namespace net
