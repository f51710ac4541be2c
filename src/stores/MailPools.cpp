/*
 * Stores mails by box and counts their experience and money as attachments. A mail may come first
 * as a summary and later in full; removing summaries leaves the full ones.
 */
#include "stores/MailPools.h"

#include "stores/ItemHelpers.h"

namespace stores {

static void dressAttachments(MailVo& mail) {
    constexpr int32_t coins = 2; // a money type
    for (const Ref<ItemVo>& extra :
         {ItemUtil::expToItem(mail.exp), ItemUtil::moneyToItem(mail.moneyAmount, coins),
          ItemUtil::moneyToItem(mail.monetaryValue, mail.monetaryType)}) {
        // Skips empty amounts and types that the mail already lists, so that nothing is shown
        // twice.
        if (extra->amount <= 0 || findRecord(mail.items, &ItemVo::type, extra->type)) continue;
        // A summary only raises its count, as its items are not filled in here.
        if (mail.isDetail) mail.items.insert(mail.items.begin(), extra);
        ++mail.itemCount;
    }
}

void MailPools::addMail(Ref<MailVo> mail, int32_t box) {
    // Must come before dressAttachments(), which adds items only to a detailed mail.
    mail->isDetail = true;
    dressAttachments(*mail);
    mailsOf(box).add(std::move(mail));
}

void MailPools::addSimpleMail(Ref<MailVo> mail, int32_t box) {
    // A summary must not replace a mail that was already read in full.
    if (mailsOf(box).has(mail->mailID)) return;
    dressAttachments(*mail);
    mailsOf(box).add(std::move(mail));
}

void MailPools::removeMailById(int32_t id) {
    inbox_.remove(id);
    vip_.remove(id);
}

void MailPools::removeSimpleMail(int32_t box) {
    Mails& mails = mailsOf(box);
    for (const int32_t id : mails.idsWhere([](const MailVo& mail) { return !mail.isDetail; }))
        mails.remove(id);
    curSelectedId = curSelectedIdVip = 0;
}

void MailPools::clear() {
    inbox_.clear();
    vip_.clear();
    curSelectedId = curSelectedIdVip = 0;
}

} // namespace stores
