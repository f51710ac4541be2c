/*
 * Gives the wire form of attacks, skills, buffs and cooldowns, and ties each message that arrives
 * to one event. No function adjusts them in between, so handlers see what the layouts leave; the
 * one value converted on the way is the level in the list of skills. Field order, widths and
 * skipped bytes have to match the wire exactly.
 */
#include "net/messages/CombatMessages.h"

#include "config/events/BuffEventLists.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/SkillEvent.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"
#include "net/Ranges.h"

namespace net {

using config::PlayerActionEvents;
using config::SkillEvent;

void Interact::layout(Wire& w) {
    w.u32s(id, beAttackId);
    w.i16(action);
    w.i16(param);
    w.skip(4);
    w.i16(skillPosX);
    w.i16(skillPosY);
    w.i16(skillId);
    w.skip(6);
    w.list<uint32_t>(beAttacks, [&](int32_t& target) { w.u32(target); });
}

void PlayerCombatReceiveVo::layout(Wire& w) {
    w.u32s(id, beAttackId);
    w.u16(action);
    w.u16(attackType);
    w.u32(attackHp);
    w.skip(8);
    w.u32(targetHp);
}

void UseSkillReceiveVo::layout(Wire& w) {
    w.u32(id);
    w.skip(4);
    w.i16(tileX);
    w.i16(tileY);
    w.skip(4);
    w.u32(skillId);
    w.skip(2);
    w.i8(dir);
    w.list<int8_t>(attacks, [&](UseSkillAttackVo& attack) {
        w.u32s(attack.id, attack.attackHp, attack.attackType, attack.targetHp);
    });
}

void UseSkillSyncReceVo::layout(Wire& w) {
    w.u16(action);
    // The count is taken apart from the entries because the owner and twelve skipped bytes lie
    // between them.
    const auto count = w.count<uint16_t>(skills);
    w.u32(ownerid);
    w.skip(12);
    w.entries(skills, count, [&](config::SkillVo& skill) {
        w.u32s(skill.id, skill.level);
        // The raw level is replaced at once, so handlers of the skill list never see it
        // unconverted.
        skill.level = asLevel(skill.level);
        w.skip(4);
        skill.setLevCD(w.pass<uint32_t>(skill.levCD()));
        w.u32(skill.bindPetId);
    });
}

// Unlike in the list of skills, the level takes two bytes here and is passed on as read.
void SkillActionReceVo::layout(Wire& w) {
    w.u32s(action, id);
    w.skip(4);
    w.u16(skillID);
    w.u16(level);
    w.u32s(levCd, bindPetId);
}

void BuffReceive::layout(Wire& w) {
    config::BuffVo& buff = *record;
    w.i32s(buff.nAction, buff.idUser, buff.nId, buff.nTime, buff.nCount, buff.nPower, buff.nAttackID);
    w.i32s(buff.nParam1, buff.nParam2, buff.nParam3, buff.nParam4);
}

void CDReceiveVo::layout(Wire& w) {
    w.u32(id);
    w.u16(action);
    w.u16(cdType);
    w.u32s(cdId, privateCdTime, publicCdTime);
}

void combatMessages(Tables& t) {
    // The request and the answer share this number but not their layout: Interact goes out with a
    // position and a list of targets, PlayerCombatReceiveVo comes in with one target and its
    // health.
    t.game.request<Interact>(Protocol::MSG_INTERACT);
    t.game.answer<PlayerCombatReceiveVo>(Protocol::MSG_INTERACT, PlayerActionEvents::PLAYER_ATTACK);
    t.game.answer<UseSkillReceiveVo>(Protocol::MSG_MAGICEFFECT, PlayerActionEvents::PLAYER_ATTACK_SKILL);
    t.game.answer<UseSkillSyncReceVo>(Protocol::PLAYER_SKILL_SYNC, SkillEvent::MSG_SYNC_SKILLINFO);
    t.game.answer<SkillActionReceVo>(Protocol::MSG_SKILLACTION, SkillEvent::MSG_SKILL_ACTION);
    t.game.answer<BuffReceive>(Protocol::MSG_BUFF, config::BuffEventLists::BUFF_COMMAND);
    t.game.answer<CDReceiveVo>(Protocol::MSG_COOLDOWN, config::UiEvent::MSG_COOLDOWN_RECEIVE);
}

} // namespace net
