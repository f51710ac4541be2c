// The panels in which a player cares for his account at the partner's service: its password, and the phone
// that it is bound to.
#pragma once

#include "widgets/Buttons.h"
#include "widgets/HintInput.h"

namespace modules::login {

using platform::Ref;

// Raises CLOSE when its owner is to take it away.
class AccountPanel : public ui::UiPage {
public:
    static constexpr std::string_view CLOSE = platform::events::CLOSE;

    void construct() override;
    double getWidth() const override { return 500; }
    double getHeight() const override { return 300; }

protected:
    explicit AccountPanel(std::string title) : title_(std::move(title)) {}

    void addCentred(Ref<platform::DisplayObject> object, double y);
    Ref<widgets::YellowButton> addButton(const std::string& label, double y);
    // A row of the form below the title.
    Ref<widgets::HintInput> addRow(const std::string& label, std::string hint, bool secret = false);
    double formEnd() const;

    Ref<ui::UiPage> form_ = platform::make<ui::UiPage>();

private:
    std::string title_;
};

// Offers the others by these events.
class AccountSecurityPage final : public AccountPanel {
public:
    static constexpr std::string_view MODI_PASS = "modiPass", ACCOUNT_BINDING = "accountBinding",
                                      FIND_PASS = "findPass", BREAK_BINDING = "breakBinding";

    AccountSecurityPage() : AccountPanel("帐号安全") {}
    void construct() override;

    // The panel behind one of the events.
    static Ref<AccountPanel> open(std::string_view event);
};

} // namespace modules::login
