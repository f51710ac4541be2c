/*
 * Lays out card fights, their steps, bosses and invitations, and registers them in
 * cardBattleMessages(). Most answers go out whole as one event. A fight is split into one event
 * for each side, and a step message into one for each step, so their handlers prepare the parts
 * before raising them.
 */
#include "net/messages/CardBattleMessages.h"

#include "config/events/ChallengeEventLists.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"

namespace net {

using config::ChallengeEventLists;
using config::UiEvent;

namespace {

void side(Wire& w, PokerFightReceVo& side) {
    w.u32(side.userId);
    w.text(side.userName, 32);
    w.u32s(side.id, side.type, side.level, side.star, side.hp, side.atk, side.def);
    // Eight places are always on the wire, and a shorter list is filled up when written.
    w.entries(side.subs, 8, [&](PokerFightVo& card) {
        w.u32s(card.id, card.type, card.level, card.star, card.magicType, card.magicLevel);
    });
    // The cards behind an empty place move up, so an index in subs is no longer the place on the
    // wire. This happens after writing as well.
    std::erase_if(side.subs, [](const PokerFightVo& card) { return card.id == 0; }); // an empty place
}

} // namespace

// Copies the side's own card into poker. The fields must be filled by then, as later changes to
// them do not reach poker.
void PokerFightReceVo::create() {
    poker.id = id;
    poker.type = type;
    poker.star = star;
    poker.level = level;
}

void PokerFightReceive::layout(Wire& w) {
    // Nothing on the wire tells the sides apart but their order: the attacker comes first.
    side(w, *attacker);
    side(w, *defender);
}

void PokerStepReceive::layout(Wire& w) {
    w.u16(action);
    const auto count = w.count<uint16_t>(steps);
    // The count is on the wire for every action, but entries follow for STEP alone. For another
    // action it is read and steps stays as it was.
    if (action != PokerStepVo::STEP) return;
    // The step's own action is not on the wire, so each entry keeps its default.
    w.entries(steps, count, [&](PokerStepVo& step) {
        w.u16(step.effect);
        w.u16(step.param);
        w.i32s(step.data1, step.data2, step.data3, step.data4, step.data5);
    });
}

void PokerBossReceVo::layout(Wire& w) {
    w.u16(sAction);
    w.u16(sResult);
    w.u32s(nParam1, nParam2, nParam3);
    w.text(szName, 32);
    w.list<uint32_t>(vos, [&](PokerBossVo& boss) {
        w.u32s(boss.idAward, boss.idDiscoverer, boss.idBossType, boss.unLev, boss.unLeftHP, boss.unMaxHp,
               boss.unUserCount, boss.unEscape_Kill, boss.unAward_DAMAGE, boss.unAwardMoney, boss.unAwardExp);
        w.text(boss.szMeetName, 32);
        w.text(boss.szBossName, 32);
    });
}

void PokerInviteReceVo::layout(Wire& w) {
    w.u16(sAction);
    w.u16(sResult);
    w.u32s(nParam1, nParam2);
    w.list<uint32_t>(vos, [&](PokerInviteVo& player) {
        w.u32s(player.idUser, player.nLookface);
        w.u16(player.onLine);
        w.u16(player.nLev);
        w.u32(player.nWarScore);
        w.text(player.szName, 32);
    });
}

void KaplaInviteSendVo::layout(Wire& w) {
    w.i16(action);
    w.i16(result);
    w.u32s(data1, data2, data3, data4, data5);
    std::string name = " "; // servers know who invites
    // Goes out as one space and 31 zeros. On reading, the 32 bytes are consumed and the name is
    // dropped with the local variable.
    w.text(name, 32);
    w.list<uint32_t>(params, [&](int32_t& player) { w.u32(player); });
}

void KaplaInviteReceVo::layout(Wire& w) {
    w.i16(sAction);
    w.i16(sResult);
    w.i32s(nData1, nData2, nData3, nData4, nData5);
    w.text(szName, 32);
    w.list<uint32_t>(nParams, [&](uint32_t& param) { w.u32(param); });
}

void KaplaReceiveVo::layout(Wire& w) {
    w.u32(state);
    // The name stands between the count and the entries, so list() does not fit here.
    const auto count = w.count<uint32_t>(params);
    w.text(szName, 32);
    w.entries(params, count, [&](uint32_t& param) { w.u32(param); });
}

void cardBattleMessages(Tables& t) {
    t.game.answer<PokerFightReceive>(Protocol::MSG_POKER_FIGHT, [](PokerFightReceive& vo) {
        clearPokerDream();
        // Both sides are raised with the same event, so each gets its role first, to let listeners
        // tell them apart.
        vo.attacker->role = PokerFightReceVo::ROLETYPE_ATK;
        raise(ChallengeEventLists::CHALLENGE_DREAM_COMMAND_FIGHT, vo.attacker);
        vo.defender->role = PokerFightReceVo::ROLETYPE_DEF;
        raise(ChallengeEventLists::CHALLENGE_DREAM_COMMAND_FIGHT, vo.defender);
    });
    t.game.answer<PokerStepReceive>(Protocol::MSG_POKER_STEP, [](PokerStepReceive& vo) {
        // PLAY comes without entries, and the loop below would raise nothing. One step is made up
        // here, so that listeners get exactly one event for it.
        if (vo.action == PokerStepVo::PLAY) {
            vo.steps = {platform::make<PokerStepVo>()};
            vo.steps[0]->action = PokerStepVo::PLAY;
        }
        // One event for each step, in wire order; an empty list raises none.
        for (const auto& step : vo.steps) raise(ChallengeEventLists::CHALLENGE_DREAM_COMMAND_STEP, step);
    });
    t.game.answer<PokerBossReceVo>(Protocol::MSG_POKER_BOSS,
                                   ChallengeEventLists::CHALLENGE_DREAM_COMMAND_POKERBOSS);
    t.game.answer<PokerInviteReceVo>(Protocol::MSG_POKER_INVITE,
                                     ChallengeEventLists::CHALLENGE_DREAM_COMMAND_POKERINVITE);
    t.game.request<KaplaInviteSendVo>(Protocol::MSG_KAPLA_INVITE);
    t.game.answer<KaplaInviteReceVo>(Protocol::MSG_KAPLA_INVITE, UiEvent::MSG_KAPLAINVITE_COMMAND);
    t.game.answer<KaplaReceiveVo>(Protocol::MSG_KAPLA_INFO, UiEvent::MSG_KAPLAINFO_COMMAND);
}

} // namespace net
