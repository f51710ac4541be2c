/*
 * Builds the form for writing a mail, sends it and deals with the answer. The mailbox decides the
 * variant: an ordinary mail takes a typed recipient or one from the friend list, while a VIP mail
 * has a fixed recipient, a notice beside it and a limit on how often it may be sent. send() checks
 * the fields, keeps a copy in lastSent_ and clears the form; sendMailResult() then drops that copy
 * or puts it back. Between the two the send button is disabled, with a timer as a fallback.
 */
#include "modules/social/views/SendPage.h"

#include "config/StaticLookups.h"
#include "config/events/MailEvent.h"
#include "modules/social/MailLogic.h"
#include "platform/text/Utf8.h"
#include "stores/FriendCustomRoles.h"
#include "stores/VipLevel.h"
#include "widgets/Panels.h"
#include "widgets/Refuse.h"
#include "widgets/Throttle.h"

namespace modules::social {

namespace {

// The key of the VIP limit: startThrottle() and isThrottled() must be given the same one.
constexpr const char* VIPSENDCD = "vipSendMailcd";

class MailFriendItem final : public FaceRow {
public:
    using FaceRow::FaceRow;

    void clicked() override {
        // A friend removed since the list was filled is no longer found, and the click does
        // nothing.
        if (auto* const contact = CustomPools::friendCustomRoles().getFriendById(int32_t(data())))
            net::raise(config::MailEvent::SELECTED_SENDFRIEND, Ref<config::FriendVo>(contact));
    }

private:
    void show(uint32_t id) override {
        if (const auto* const contact = CustomPools::friendCustomRoles().getFriendById(int32_t(id)))
            showContact(*contact);
    }
};

} // namespace

void SendPage::construct() {
    UiPage::construct();
    const auto rewrite = add<RedButton>("重新撰写", fontSize());
    send_ = add<YellowButton>("发 送", fontSize());
    const auto friends = add<YellowButton>("好 友", fontSize());
    friends->setVisible(!isVip());

    Area rest = area();
    const double lineHeight = send_->height();
    const Area side = rest.cutRight(rest.width * Layout("social", "mail").number("sideScale"), gap());
    spread({rewrite, send_}, rest.cutBottom(lineHeight, gap()));
    Area firstLine = rest.cutTop(lineHeight, gap());
    // The button's width is cut off before the recipient field is made, so the field takes what
    // remains, or the whole line in the VIP form.
    if (!isVip()) place(friends).centre(firstLine.cutRight(friends->width(), gap()));
    recipient_ = addField(firstLine, "收件人：", "mailRecipient");
    recipient_->setEditable(!isVip());
    subject_ = addField(rest.cutTop(lineHeight, gap()), "主题：", "mailSubject");
    const Area sheet = addRecess(*this, rest);
    body_ = add<UiInput>(sheet.width, colours::white, fontSize());
    body_->setName("mailBody");
    body_->setWordWrap(true);
    body_->setMultiline(true);
    place(body_).fill(sheet);
    if (isVip())
        addVipNotice(side);
    else
        addFriendList(side, *friends);
    // All three inputs must exist by now, as write() sets each of them.
    write(blank());

    rewrite->onClick(this, [this] { ask(this, "确认要重新撰写邮件内容吗？", [this] { write(blank()); }); });
    send_->onClick(this, &SendPage::send);
    MailLinks::sendMailResult.on(this, &SendPage::sendMailResult);
}

Ref<UiInput> SendPage::addField(Area line, const char* caption, std::string name) {
    constexpr double captionLength = 4.2; // in characters
    place(add<UiLabel>(caption, orange, fontSize())).left(line).centreY(line);
    // Each caption gets the same width, so the boxes line up: at a font size of 15 it is 63.
    line.cutLeft(captionLength * fontSize());
    const Area box = addRecess(*this, line);
    const auto input = add<UiInput>(box.width, colours::white, fontSize());
    input->setName(std::move(name));
    place(input).centre(box);
    return input;
}

void SendPage::addFriendList(const Area& side, UiButton& toggle) {
    const auto panel = add<UiPage>(side);
    Area rest = panel->area();
    addHeading(*panel, rest, "好友列表");
    const Area inside = addRecess(*panel, rest);
    const auto list = panel->add<PagedGrid>(inside, cells<MailFriendItem>(inside.width), spacedList());
    list->setName("mailFriends");
    list->setSelectable(true);
    panel->setVisible(false);

    const auto fill = [grid = list.get()] {
        grid->setData(CustomPools::friendCustomRoles().allList(stores::FriendTypes::FRIEND));
    };
    SocialLinkManage::updateFriendList.on(this, [fill, shown = panel.get()] {
        // A hidden list skips updates; the toggle below fills it again when it is opened.
        if (shown->visible()) fill();
    });
    toggle.onClick(this, [fill, shown = panel.get()] {
        shown->setVisible(!shown->visible());
        fill();
    });
}

void SendPage::addVipNotice(Area side) {
    constexpr int32_t minute = 60'000;
    addHeading(*this, side, "温馨提示");
    const Area inside = addRecess(*this, side);
    addScrollText(*this, inside, 16)
        ->setText(config::TextConfig::getTextById(config::TextCfgType::MAIL_VIPINFO));

    startThrottle(VIPSENDCD, minute);
    // Each return to the stage resets the VIP form, so an unfinished VIP mail is not kept.
    on(events::ADDED_TO_STAGE, this, [this](Event&) { write(blank()); });
}

void SendPage::doReply(const config::MailVo& mail) {
    const std::string subject = "回复:" + mail.subject;
    // The limit is in bytes, not characters, and the prefix counts towards it: in UTF-8 it takes 7
    // bytes, two characters of 3 and a colon.
    write({mail.sendUserName, std::string(platform::cutToBytes(subject, MailLogic::subjectBytes)), ""});
}

void SendPage::write(const Draft& draft) {
    recipient_->setText(draft.recipient);
    subject_->setText(draft.subject);
    body_->setText(draft.body);
}

bool SendPage::maySendVipMail() const {
    const int32_t needed = MailLogic::vipMailLevel();
    // The level is checked first, so a player below it is told about the level and not about the
    // waiting time.
    if (stores::vipLevel() < needed) return refuse("VIP等级不足" + std::to_string(needed) + "级");
    return !isThrottled(VIPSENDCD, "每分钟只能发送一封邮件，请稍后再试");
}

void SendPage::send() {
    constexpr int64_t longestWait = 10'000;
    // Copied before the form is cleared, so that a refused mail can be restored.
    const Draft draft = written();
    if (!MailLogic::checkMail(draft.recipient, draft.subject, draft.body)) return;
    if (isVip() && !maySendVipMail()) return;
    SocialNetAction::sendNewMail(draft.recipient, draft.subject, draft.body, box_);
    lastSent_ = draft;
    write(blank());
    send_->setEnabled(false);
    // If no answer comes within ten seconds the button works again. lastSent_ stays, so a late
    // refusal can still restore the text.
    patience_ = platform::clock().after(longestWait, this, [this] { send_->setEnabled(true); });
}

// A refused mail comes back into the fields, unless the player has begun another.
void SendPage::sendMailResult(Mailbox box, bool delivered) {
    if (box != box_) return;
    // Compared with blank() rather than with empty texts, because an untouched VIP form already
    // holds its recipient.
    if (!delivered && lastSent_ && written() == blank()) write(*lastSent_);
    lastSent_.reset();
    // Without this the old timer could enable the button during the next mail: sent at 0 and
    // answered after 2 seconds, it would still fire at 10, though a second mail went out at 5.
    platform::clock().cancel(patience_);
    send_->setEnabled(true);
}

} // namespace modules::social
