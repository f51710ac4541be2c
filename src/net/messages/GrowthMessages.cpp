/*
 * Lays out the messages on skill books and ascension field by field and enters them in the game
 * server's table. The order of the calls on Wire is the order of the fields in the message, so it
 * may not change on one side alone. Answers go on as events; nothing is kept here.
 */
#include "net/messages/GrowthMessages.h"

#include "config/events/CheatsEvents.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"
#include "net/Ranges.h"

namespace net {

using config::CheatsEvents;
using config::UiEvent;

void CheatsSendVo::layout(Wire& w) {
    w.i16(action);
    w.skip(2);
    const bool list = action == QUERY_SLOTS || action == QUERY_CHEATSLIST;
    // Learning a book (7) names one parameter yet still takes five places; a list query (1 or 2)
    // takes none.
    w.entries(params, list ? 0 : 5, [&](int32_t& param) { w.u32(param); });
}

void CheatsOperateReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.entries(params, 5, [&](uint32_t& param) { w.u32(param); });
}

void CheatsSlotReceVo::layout(Wire& w) {
    w.u16(action);
    w.skip(2);
    w.list<uint32_t>(slots, [&](Skill& skill) {
        w.u32(skill.id);
        while (skill.slots.size() < 8) skill.slots.push_back(platform::make<config::CheatsSlotVo>());
        // The colours of all eight slots come before the first book, hence two passes, for which
        // the slots must already exist.
        for (const auto& slot : skill.slots) w.u32(slot->color);
        for (const auto& slot : skill.slots) w.u32(slot->cheatsId);
    });
}

void CheatsInfoReceVo::layout(Wire& w) {
    w.u16(action);
    w.skip(2);
    w.list<uint32_t>(infos, [&](config::CheatsInfoVo& book) {
        w.u32s(book.id, book.type, book.level, book.param1, book.param2, book.param3);
        book.level = asLevel(book.level);
    });
}

// Level comes before order, unlike in the declaration.
void FlyRoleVo::layout(Wire& w) {
    w.u32(userId);
    w.u16(level);
    w.u16(order);
    w.u32(bless);
}

void FlyLun::payload(Wire& w) {
    w.u16(sAction);
    w.u16(sResult);
    w.u32s(nParam1, nParam2, nParam3);
}

void growthMessages(Tables& t) {
    // Request and answer share this number, but their layouts differ.
    t.game.request<CheatsSendVo>(Protocol::MSG_SKILL_CHEATS_OPERATE);
    t.game.answer<CheatsOperateReceVo>(Protocol::MSG_SKILL_CHEATS_OPERATE, CheatsEvents::CHEATS_OPERATE_RECE);
    t.game.answer<CheatsSlotReceVo>(Protocol::MSG_SKILL_CHEATS_SLOT, CheatsEvents::CHEATS_SLOT_RECE);
    t.game.answer<CheatsInfoReceVo>(Protocol::MSG_SKILL_CHEATS_INFO, CheatsEvents::CHEATS_INFO_RECE);
    t.game.answer<FlyRoleVo>(Protocol::MSG_FLY_ROLE, UiEvent::MSG_FLYROLE_COMMAND);
    t.game.request<FlyLunSendVo>(Protocol::MSG_FLY_LUN);
    t.game.answer<FlyLunReceVo>(Protocol::MSG_FLY_LUN, UiEvent::MSG_FLYLUN_COMMAND);
}

} // namespace net
