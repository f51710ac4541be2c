// The panels in which a player manages his account at the partner's service: its password, and the phone
// that it is bound to.
#pragma once

#include "widgets/View.h"

namespace modules::login {

// Raises CLOSE when it is done; its owner removes it.
class AccountPanel : public UiPage {
public:
    static constexpr std::string_view CLOSE = platform::events::CLOSE;

    void construct() override;

protected:
    explicit AccountPanel(std::string title) : UiPage(Area(0, 0, 500, 300)), title_(std::move(title)) {}

    // Texts and buttons are centred in the panel.
    Ref<UiLabel> addText(std::string text, uint32_t colour, double size, double y);
    Ref<YellowButton> addButton(const std::string& label, double y);
    // A row of the form below the title.
    Ref<HintInput> addRow(const std::string& label, std::string hint, bool secret = false);
    double formEnd() const;

    Ref<UiPage> form_ = make<UiPage>();

private:
    std::string title_;
};

// The menu. Each button raises one of these events.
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
