/*
 * Lays out mail requests and answers field by field on a Wire and enters them in the game table.
 * The layouts are written to serve both directions, so the order and width of the calls are the
 * format itself. The list answer brings a page of mail heads, the other answer one mail with its
 * text and attachments. Both are bound to a MailEvent under the protocol code of their request.
 */
#include "net/messages/MailMessages.h"

#include "config/events/MailEvent.h"
#include "net/MessageTable.h"

#include <array>

namespace net {

using config::ItemVo;
using config::MailEvent;
using config::MailVo;

void MailListSendVo::layout(Wire& w) {
    w.i16(action);
    w.i16(pageNum);
    w.i16(pageCount);
    w.skip(2);
}

void MailListReceiveVo::layout(Wire& w) {
    w.u16(action);
    w.u16(pageNum);
    const auto count = w.count<uint16_t>(mails);
    w.u16(totalCount);
    w.u32(unReadNum);
    w.skip(4);
    w.entries(mails, count, [&](MailVo& mail) {
        w.u32s(mail.mailID, mail.sendUserID);
        w.u16(mail.mailType);
        w.u16(mail.mailStatus);
        w.u32s(mail.moneyAmount, mail.validTime, mail.sendTime);
        w.u16(mail.itemCount);
        w.u16(mail.monetaryType);
        w.u32s(mail.monetaryValue, mail.exp);
        w.text(mail.sendUserName, 32);
        w.text(mail.subject, 32);
    });
    // Emptied first, so that a second run of the layout does not append the ids again.
    ids.clear();
    for (const auto& mail : mails) ids.push_back(mail->mailID);
}

void MailSendVo::layout(Wire& w) {
    w.u32(action);
    const bool sends = action == MAILSEND || action == MAILSEND_VIP;
    w.u32(sends ? targetId : mailId);
    // Any other action ends here, after the action and the mail's id; what follows belongs to a
    // new mail alone.
    if (!sends) return;
    uint16_t type = 1;
    w.skip(4);
    w.u16(type);
    w.skip(90);
    w.texts(targetName, subject, context);
}

void MailReceiveVo::layout(Wire& w) {
    MailVo& vo = *mail;
    w.u32s(action, vo.mailID, vo.sendUserID);
    w.u16(vo.mailType);
    w.u16(vo.mailStatus);
    w.u32s(vo.moneyAmount, vo.payMoney, vo.validTime, vo.sendTime);
    w.u16(vo.itemCount);
    w.u16(vo.monetaryType);
    w.u32(vo.monetaryValue);

    // Five attachments: first all ids, then all types, then all amounts. 0 is nothing.
    constexpr size_t most = 5;
    // The second item (i = 1) takes slots 1, 6 and 11. A sixth item is not written.
    std::array<int32_t, 3 * most> slots{};
    for (size_t i = 0; i < std::min(vo.items.size(), most); ++i) {
        const ItemVo& item = *vo.items[i];
        slots[i] = item.id;
        slots[most + i] = item.type;
        slots[2 * most + i] = item.amount;
    }
    for (int32_t& slot : slots) w.u32(slot);
    if (w.reading()) {
        vo.items.clear();
        for (size_t i = 0; i < most; ++i) {
            // Gaps close up: ids 7, 0, 9 give two items, so an index in `items` need not be the
            // place on the wire.
            if (slots[i] <= 0) continue;
            auto item = platform::make<ItemVo>();
            item->id = slots[i];
            // A type or amount of 0 leaves the value that a new ItemVo starts with.
            if (slots[most + i] > 0) item->type = slots[most + i];
            if (slots[2 * most + i] > 0) item->amount = slots[2 * most + i];
            vo.items.push_back(std::move(item));
        }
    }
    w.u32(vo.exp);
    w.texts(vo.sendUserName, vo.subject, vo.context);
}

void mailMessages(Tables& t) {
    t.game.request<MailListSendVo>(Protocol::MSG_MAILLIST);
    t.game.answer<MailListReceiveVo>(Protocol::MSG_MAILLIST, MailEvent::MAIL_LIST_RECEIVE);
    t.game.request<MailSendVo>(Protocol::MSG_MAIL);
    t.game.answer<MailReceiveVo>(Protocol::MSG_MAIL, MailEvent::MAIL_INFO_ACTION);
}

} // namespace net
