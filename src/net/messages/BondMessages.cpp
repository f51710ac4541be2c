/*
 * Lays out the payloads about mentorship and marriage and registers them in bondMessages(). Where
 * other fields stand between a list's count and its entries, count() runs first and entries()
 * later with its result. The list of players passes through a handler that changes guild names;
 * the other answers only name an event.
 */
#include "net/messages/BondMessages.h"

#include "config/TextHelpers.h"
#include "config/events/MentorEvents.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"

namespace net {

using config::MentorEvents;
using config::UiEvent;

void MentorPage::layout(Wire& w) {
    w.i16(action);
    w.skip(2);
    w.u32s(count, page);
}

void MentorReceVo::layout(Wire& w) {
    w.u16(action);
    // The number of ships that follow. The field `count` below is a separate value and does not
    // limit the loop.
    const auto entries = w.count<uint16_t>(ships);
    w.u32s(count, page, totalCount, inviteCount, beMasterCount, fbMaxCount);
    w.entries(ships, entries, [&](MentorShipVo& ship) {
        w.u32s(ship.teacherId, ship.studentId);
        w.u16(ship.level);
        w.u8(ship.statu);
        w.u8(ship.sex);
        w.u32(ship.score);
        w.text(ship.name, 32);
    });
}

void MentorListReceVo::layout(Wire& w) {
    w.u16(action);
    const auto entries = w.count<uint16_t>(users);
    w.u32s(count, page, totalCount, inviteCount);
    // With the two 16-bit fields and four numbers above, this makes 2 + 2 + 16 + 8 = 28 bytes
    // before the entries, as many as in MentorReceVo.
    w.skip(8);
    w.entries(users, entries, [&](MentorListVo& user) {
        w.u32(user.id);
        w.u16(user.level);
        w.u8(user.isOnline);
        w.u8(user.sex);
        w.u32s(user.data, user.leaveTime, user.unityId);
        w.text(user.name, 32);
        w.text(user.unityName, 32);
    });
}

void MentorOperateReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
}

void MarryOpert::payload(Wire& w) {
    w.u16(sAction);
    w.u16(sResult);
    w.u32s(nUserid, nTargetid, nParam1, nParam2, nParam3, nParam4, nParam5);
}

void MarryOpertReceVo::layout(Wire& w) {
    payload(w);
    // The count is signed, so at most 127 texts are written; each is cut to 255 bytes.
    w.list<int8_t>(nStrs, [&](std::string& text) { w.counted(text); });
}

void MarryInfoReceVo::layout(Wire& w) {
    w.u32s(nType, nParam1, nParam2);
    // On reading this is the number announced, on writing the size of vos; what unCount held
    // before is overwritten.
    unCount = static_cast<uint32_t>(w.count<uint32_t>(vos));
    w.entries(vos, unCount, [&](MarryInfoVo& vo) {
        w.u32s(vo.nParan1, vo.nParan2, vo.nParan3, vo.nParan4, vo.nParan5, vo.nParan6, vo.nParan7, vo.nParan8,
               vo.nParan9);
        w.text(vo.szName, 32);
    });
}

void bondMessages(Tables& t) {
    t.game.request<MentorSendVo>(Protocol::MSG_MENTOR_SHIP);
    t.game.answer<MentorReceVo>(Protocol::MSG_MENTOR_SHIP, MentorEvents::MSG_MENTORSHIP);
    t.game.request<MentorListSendVo>(Protocol::MSG_MENTOR_LIST);
    t.game.answer<MentorListReceVo>(Protocol::MSG_MENTOR_LIST, [](MentorListReceVo& vo) {
        for (const auto& user : vo.users)
            user->unityName = config::StringUtil::nullChangeString(user->unityName);
        // A handler stands in place of the event name, so it raises the event itself, once the
        // names are changed.
        raise(MentorEvents::MSG_MENTORLIST, Ref<MentorListReceVo>(&vo));
    });
    t.game.answer<MentorOperateReceVo>(Protocol::MSG_MENTOR_OPERATE_RESULT, MentorEvents::MSG_OPERATERESULT);
    t.game.request<MarryOpertSendVo>(Protocol::MSG_MARRY_OPEART);
    t.game.answer<MarryOpertReceVo>(Protocol::MSG_MARRY_OPEART, UiEvent::MSG_MARRYOPERT_COMMAND);
    t.game.answer<MarryInfoReceVo>(Protocol::MSG_MARRY_INFO, UiEvent::MSG_MARRYINFO_COMMAND);
}

} // namespace net
