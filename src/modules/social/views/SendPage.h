// The page for writing a mail: to a player, or from the VIP mailbox to the game's consultant.
#pragma once

#include "config/FeatureRecords.h"
#include "modules/social/views/SocialView.h"

namespace modules::social {

class SendPage final : public UiPage {
public:
    SendPage(const Area& area, Mailbox box) : UiPage(area), box_(box) {}
    void construct() override;

    // Call this and doReply() only after construct(), which creates the inputs they write to.
    void selectMailFriend(const std::string& name) { recipient_->setText(name); }
    void doReply(const config::MailVo& mail);

private:
    struct Draft {
        std::string recipient, subject, body;
        // Compares all three texts, which lets sendMailResult() tell an untouched form from one
        // the player has begun to fill.
        bool operator==(const Draft&) const = default;
    };

    bool isVip() const { return box_ == Mailbox::vip; }
    Ref<UiInput> addField(Area line, const char* caption, std::string name);
    void addFriendList(const Area& side, UiButton& toggle);
    void addVipNotice(Area side);

    // The starting state of the form, which differs by mailbox. It serves both to clear the fields
    // and to test whether they are untouched.
    Draft blank() const { return {isVip() ? "VIP游戏顾问" : "", "", ""}; }
    Draft written() const { return {recipient_->text(), subject_->text(), body_->text()}; }
    void write(const Draft& draft);

    bool maySendVipMail() const;
    void send();
    void sendMailResult(Mailbox box, bool delivered);

    Mailbox box_;
    Ref<UiInput> recipient_, subject_, body_;
    Ref<UiButton> send_;
    std::optional<Draft> lastSent_; // until its answer arrives
    // The timer that enables the send button again when no answer comes; an answer cancels it.
    platform::Clock::Timer patience_ = 0;
};

} // namespace modules::social
