/*
 * Checks mails before they are sent and turns the server's answers into stored mails, badges and
 * calls to the mail page. onList handles whole lists, onReply the single answers, which it sorts
 * by action into a mailbox and an expected kind. Mails are changed in MailPools before MailLinks
 * is called, so the page finds the new state. The unread counts live twice, in the store and in
 * the badges, and setUnread writes both.
 */
#include "modules/social/MailLogic.h"

#include "config/GameConfig.h"
#include "config/StaticLookups.h"
#include "config/events/MailEvent.h"
#include "framework/Application.h"
#include "modules/social/MailCodes.h"
#include "modules/social/SocialLinkManage.h"
#include "net/messages/MailMessages.h"
#include "stores/BagCustomItems.h"
#include "stores/CustomPools.h"
#include "stores/MailPools.h"
#include "stores/MsgInfoItems.h"
#include "stores/VipLevel.h"
#include "widgets/Refuse.h"

namespace modules::social::MailLogic {

using config::ItemVo;
using config::MailVo;
using stores::MailPools;
using stores::MsgInfoItems;
using widgets::hint;
using widgets::refuse;
using Reply = net::MailReceiveVo;

namespace {

// Keeps a box's count in the store equal to its badge. The badge for the total is separate and is
// left to the caller.
void setUnread(Mailbox box, int32_t count) {
    const bool vip = box == Mailbox::vip;
    auto& store = MailPools::getInstance();
    (vip ? store.vipNum : store.simpleNum) = count;
    MsgInfoItems::getInstance().setMsgNum(vip ? MsgInfoItems::INFO_MAIL_VIP : MsgInfoItems::INFO_MAIL_NORMAL,
                                          count);
}

void onList(const net::MailListReceiveVo& list) {
    const bool vip = list.action == list.SGMAILLIST_ACTION_RETURN_VIPLIST;
    if (!vip && list.action != list.SGMAILLIST_ACTION_RETURN_LIST) return;
    auto& store = MailPools::getInstance();
    // Each mail goes into the box that boxOf finds for it; the box of the list itself serves only
    // the page and the counts.
    for (const auto& mail : list.mails) store.addSimpleMail(mail, MailPools::boxOf(*mail));
    const Mailbox box = vip ? Mailbox::vip : Mailbox::normal;
    MailLinks::updateMailList(box, list);

    setUnread(box, list.unReadNum);
    // Comes after setUnread, which has just put this list's count into the store: 3 normal and 2
    // VIP mails give 5. Adding in 64 bits keeps two large counts from overflowing in the addition.
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_SOCIAL_MAIL,
                                          int32_t(int64_t{store.simpleNum} + store.vipNum));
}

// An answer of the wrong kind shows nothing, but still ends the page's wait.
void onSent(const MailVo& result, Mailbox box, int32_t kind) {
    constexpr std::pair<int32_t, std::string_view> toasts[] = {
        {MailStatus::MSRESULTOK, "邮件发送成功"},
        {MailStatus::MSRESULTFAIL, "操作失败"},
        {MailStatus::MSNOTFOUNDRECEIVER, "找不到收件人"},
        {MailStatus::MSRECEIVERMAILBOXFULL, "收件人邮箱已满"},
        {MailStatus::MSINSUFFICIENTMONEY, "铜币不足"},
        {MailStatus::MSBLACKLIST, "你在该玩家的黑名单中，无法发送邮件"},
    };
    for (const auto& [status, text] : toasts)
        if (result.mailType == kind && result.mailStatus == status) hint(text);
    // Only the status decides: 101 reports success, 103 and every code above it failure.
    MailLinks::sendMailResult(box, result.mailStatus < MailStatus::MSRESULTFAIL);
}

void keepWhole(const Reply& reply, Mailbox box) {
    MailPools::getInstance().addMail(reply.mail, MailPools::boxOf(*reply.mail));
    MailLinks::receMailDetail(box);
}

void onRead(const Reply& reply, Mailbox box) {
    const auto& store = MailPools::getInstance();
    const MailVo* const held = store.getMailById(reply.mail->mailID);
    // Read before keepWhole stores the new copy. Only the change from new to another state lowers
    // the counts, so a mail already read is not counted twice, and one that the store does not
    // hold changes no count.
    const bool wasNew = held && held->mailStatus == MailStatus::MSNEWMAIL;
    if (wasNew && reply.mail->mailStatus != MailStatus::MSNEWMAIL) {
        setUnread(box, std::max((box == Mailbox::vip ? store.vipNum : store.simpleNum) - 1, 0));
        // The total may count mails that have come since the lists did.
        auto& badges = MsgInfoItems::getInstance();
        const int32_t total = badges.getMsgNum(MsgInfoItems::INFO_SOCIAL_MAIL);
        badges.setMsgNum(MsgInfoItems::INFO_SOCIAL_MAIL, std::max(total - 1, 0));
    }
    keepWhole(reply, box);
}

// Tells the player how a deletion ended. An answer of another kind is ignored.
bool reportDeletion(const MailVo& result, int32_t kind, int32_t success) {
    if (result.mailType != kind) return false;
    hint(result.mailStatus == success ? "删除成功" : "操作失败");
    return result.mailStatus == success;
}

void onDeleted(const MailVo& result, Mailbox box, int32_t kind) {
    if (!reportDeletion(result, kind, MailStatus::MSDELETED)) return;
    MailPools::getInstance().removeMailById(result.mailID);
    MailLinks::delMailResult(box, result.mailID);
}

void onEmptied(const MailVo& result, Mailbox box, int32_t kind) {
    // Emptying a box reports success with 101, while a single deletion reports it with 1.
    if (!reportDeletion(result, kind, MailStatus::MSRESULTOK)) return;
    MailPools::getInstance().removeAll(box == Mailbox::vip ? MailPools::VIP : MailPools::INBOX);
    MailLinks::delAllMail(box);
}

void onReply(const Reply& reply) {
    const MailVo& mail = *reply.mail;
    switch (reply.action) {
    case Reply::MAILSEND:
        return onSent(mail, Mailbox::normal, MailTypes::SENDRESULT);
    case Reply::MAILSEND_VIP:
        return onSent(mail, Mailbox::vip, MailTypes::SENDRESULT_VIP);
    case Reply::MAILDETAIL:
        return onRead(reply, Mailbox::normal);
    case Reply::MAILDETAIL_VIP:
        return onRead(reply, Mailbox::vip);
    case Reply::MAILGETATTACHMENT:
        return keepWhole(reply, Mailbox::normal);
    case Reply::MAILGETATTACHMENT_VIP:
        return keepWhole(reply, Mailbox::vip);
    case Reply::MAILDELETE:
        return onDeleted(mail, Mailbox::normal, MailTypes::DELETERESULT);
    case Reply::MAILDELETE_VIP:
        return onDeleted(mail, Mailbox::vip, MailTypes::DELETERESULT_VIP);
    case Reply::MAILDELETEALL:
        return onEmptied(mail, Mailbox::normal, MailTypes::DELETEALLRESULT);
    case Reply::MAILDELETEALL_VIP:
        return onEmptied(mail, Mailbox::vip, MailTypes::DELETEALLRESULT_VIP);
    case Reply::MAILNOTIFYNEW:
        // The notice stores no mail and changes no count here.
        return MailLinks::newMail(Mailbox::normal);
    case Reply::MAILNOTIFYNEW_VIP:
        return MailLinks::newMail(Mailbox::vip);
    }
}

bool needsSlot(const ItemVo& item) {
    return item.type != ItemVo::ITEM_CASH_TYPE && item.type != ItemVo::ITEM_COINS_TYPE &&
           item.type != ItemVo::ITEM_EXP_TYPE && item.type != ItemVo::ITEM_TIKETS_TYPE;
}

} // namespace

// Stops at the first broken rule, so the player sees one reason at a time.
bool checkMail(const std::string& recipient, const std::string& subject, const std::string& body) {
    // Lengths are counted in bytes. A common Chinese character takes three in UTF-8, so 210 bytes
    // hold the 70 characters named in the hint, and the 21 of the subject hold 7; plain Latin
    // letters take one each.
    constexpr size_t bodyBytes = 210;
    if (recipient.empty()) return refuse("收件人不能为空");
    if (subject.empty()) return refuse("主题不能为空");
    if (body.empty()) return refuse("正文不能为空");
    if (std::ssize(recipient) > config::GameConfig::PLAYERNAMELENLIMIT) return refuse("收件人名字不合法");
    if (subject.size() > subjectBytes) return refuse("主题过长，不能超过7个字");
    return body.size() <= bodyBytes || refuse("正文过长，不能超过70个字");
}

int32_t vipMailLevel() {
    return config::VipConfig::getNoneCdVipLevel(config::VipConfig::TYPE_VIPMAILLEV);
}

bool isOpenVipMail() {
    // Version 2.0 keeps the VIP mailbox shut at any level.
    return config::GameConfig::GAMEVERSION != "2.0" && stores::vipLevel() >= vipMailLevel();
}

bool isAmount(const ItemVo& attachment) {
    return !needsSlot(attachment) || attachment.type == ItemVo::ITEM_MENTOR_SCORE;
}

bool fitsIntoBag(const MailVo& mail) {
    const auto& bag = stores::CustomPools::bagCustomItems();
    const auto slots = std::ranges::count_if(mail.items, [](const auto& item) { return needsSlot(*item); });
    // A mail without such items passes even when the bag is full. Otherwise 48 used slots of 50
    // leave room for 2 items but not for 3; each item counts as one slot, whatever its amount.
    return slots == 0 || bag.getItemCount() + slots <= bag.getMaxItemCount();
}

std::string timeLeftText(int32_t minutes) {
    constexpr int32_t hour = 60, day = 24 * hour;
    if (minutes <= 0) return "此邮件即将删除";
    // For 3005 minutes: 3005 / 1440 gives 2 days, the remaining 125 / 60 gives 2 hours, and 3005 %
    // 60 gives 5 minutes. A day is a whole number of hours, so the minutes need no day taken off
    // first.
    return "剩余时间:" + std::to_string(minutes / day) + "天" + std::to_string(minutes % day / hour) + "时" +
           std::to_string(minutes % hour) + "分";
}

void addCommands(framework::Application& application) {
    application.addCommand(config::MailEvent::MAIL_LIST_RECEIVE, onList);
    application.addCommand(config::MailEvent::MAIL_INFO_ACTION, onReply);
}

} // namespace modules::social::MailLogic
