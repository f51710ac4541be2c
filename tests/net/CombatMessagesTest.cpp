/*
 * Checks the byte layouts of combat: attacks and skills as requests, and hits, skill effects,
 * skill lists, buffs and cooldowns as answers. Each case gives its fields different numbers, so
 * two fields read in the wrong order or width show up at once. Where a payload uses @, the filler
 * words hold their own offsets, and the expected numbers are those offsets. The last test feeds in
 * a target count that the message cannot back with records.
 */
#include "net/messages/CombatMessages.h"

#include "MessageTest.h"
#include "config/events/BuffEventLists.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/SkillEvent.h"
#include "config/events/UiEvent.h"

namespace net {
namespace {

using config::PlayerActionEvents;
using testing::ElementsAre;

TEST_F(MessageTest, CombatRequests) {
    sends(with<PlayerCombatVo>([](auto& vo) {
              vo.id = 7;
              vo.beAttackId = 8;
              // GATHER is written as 1D00, which is 29 in two bytes with the low byte first. The
              // 22 zeros are fields that were left alone; they are still sent, so the message
              // keeps its 32 bytes.
              vo.action = PlayerCombatVo::GATHER;
          }),
          "07000000 08000000 1D00 00*22");
    sends(with<SkillSendVo>([](auto& vo) {
              vo.id = 7;
              vo.skillPosX = 5;
              vo.skillPosY = 6;
              vo.skillId = 1001;
              // The list goes last, behind a count of its entries written as a full word. Targets
              // are signed, so -1 becomes FFFFFFFF.
              vo.beAttacks = {1, 2, -1};
          }),
          "07000000 00*4 1500 00*6 0500 0600 E903 00*6 03000000 01000000 02000000 FFFFFFFF");
}

TEST_F(MessageTest, CombatAnswers) {
    // The action 14 is what makes this an attack event. Type and hit points are read in the order
    // 3, -1; the targets of a skill effect below have them the other way round.
    brings<PlayerCombatReceiveVo>(Protocol::MSG_INTERACT,
                                  "07000000 08000000 0E00 0300 FFFFFFFF 00*8 09000000",
                                  PlayerActionEvents::PLAYER_ATTACK, [](auto& vo) {
                                      const int32_t fields[] = {vo.id,         vo.beAttackId, vo.action,
                                                                vo.attackType, vo.attackHp,   vo.targetHp};
                                      EXPECT_THAT(fields, ElementsAre(7, 8, 14, 3, -1, 9));
                                  });
    // The head takes 24 bytes and ends with the direction and the number of targets, one byte
    // each. Every target then takes 16 bytes: id, hit points, type and the points it has left.
    brings<UseSkillReceiveVo>(Protocol::MSG_MAGICEFFECT,
                              "07000000 00*4 0500 FFFF 00*4 E9030000 0000 09 02"
                              "01000000 02000000 03000000 04000000 00*16",
                              PlayerActionEvents::PLAYER_ATTACK_SKILL, [](auto& vo) {
                                  const UseSkillAttackVo& attack = *vo.attacks[0];
                                  const int32_t fields[] = {
                                      vo.id,     vo.tileX,        vo.tileY,          vo.skillId,     vo.dir,
                                      attack.id, attack.attackHp, attack.attackType, attack.targetHp};
                                  // The tile is a pair of signed half words, so FFFF is -1 and not
                                  // 65535.
                                  EXPECT_THAT(fields, ElementsAre(7, 5, -1, 1001, 9, 1, 2, 3, 4));
                                  // The second target is all zeros and still counts, because the
                                  // count decides and not the content.
                                  EXPECT_EQ(vo.attacks.size(), 2u);
                              });
    // Each skill in the list begins with its id and level as full words, and the pet's id is its
    // fifth word. The second 0100 in the head is the number of skills.
    brings<UseSkillSyncReceVo>(
        Protocol::PLAYER_SKILL_SYNC, "0100 0100 07000000 00*12 E9030000 02000000 00*4 00*4 09000000",
        config::SkillEvent::MSG_SYNC_SKILLINFO, [](auto& vo) {
            const config::SkillVo& skill = *vo.skills.at(0);
            const int32_t fields[] = {vo.action, vo.ownerid, skill.id, skill.level, skill.bindPetId};
            EXPECT_THAT(fields, ElementsAre(1, 7, 1001, 2, 9));
        });
    // Here id and level share one word: E903 is 1001 and 0300 is 3. Reading the id as a full word,
    // as in the list above, would mix the level into it.
    brings<SkillActionReceVo>(Protocol::MSG_SKILLACTION, "02000000 07000000 00*4 E903 0300 04000000 05000000",
                              config::SkillEvent::MSG_SKILL_ACTION, [](auto& vo) {
                                  const int32_t fields[] = {vo.action, vo.id,    vo.skillID,
                                                            vo.level,  vo.levCd, vo.bindPetId};
                                  EXPECT_THAT(fields, ElementsAre(2, 7, 1001, 3, 4, 5));
                              });
    // The time is unsigned, so all bits set give 4294967295 and not -1. The other words are filler
    // and show that the fields follow each other without a gap from 0 to 40.
    brings<BuffReceive>(
        Protocol::MSG_BUFF, "@12 FFFFFFFF @44", config::BuffEventLists::BUFF_COMMAND, [](auto& vo) {
            const uint32_t fields[] = {vo.nAction,   vo.idUser,  vo.nId,     vo.nTime,   vo.nCount, vo.nPower,
                                       vo.nAttackID, vo.nParam1, vo.nParam2, vo.nParam3, vo.nParam4};
            EXPECT_THAT(fields, ElementsAre(0, 4, 8, 4294967295, 16, 20, 24, 28, 32, 36, 40));
        });
    // Action and type are half words at 4 and 6; the id of the cooldown and the two times follow
    // as words from offset 8.
    brings<CDReceiveVo>(Protocol::MSG_COOLDOWN, "@4 0200 0300 @20", config::UiEvent::MSG_COOLDOWN_RECEIVE,
                        [](auto& vo) {
                            const int32_t fields[] = {vo.id,   vo.action,        vo.cdType,
                                                      vo.cdId, vo.privateCdTime, vo.publicCdTime};
                            EXPECT_THAT(fields, ElementsAre(0, 2, 3, 8, 12, 16));
                        });
}

TEST_F(MessageTest, ASkillEffectThatClaimsTooManyTargetsHasNone) {
    listen({PlayerActionEvents::PLAYER_ATTACK_SKILL});
    // The count is the last of the 24 bytes, and 80 claims at least 128 targets where no record
    // follows. The effect must still be told, with an empty list, so that listeners can loop over
    // it without a check.
    arrive(Protocol::MSG_MAGICEFFECT, "00*23 80");
    EXPECT_TRUE(told<UseSkillReceiveVo>(0)->attacks.empty());
}

} // namespace
} // namespace net
