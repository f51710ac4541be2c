// Logs in at any account server, without the gateway and its list: for developers.
#pragma once

#include "modules/login/AccountFields.h"
#include "widgets/View.h"

namespace modules::login {

class LoginDebug final : public UiPage {
public:
    void construct() override;
    // The button is disabled while a login is under way.
    void setEnabled(bool flag) { loginButton_->setEnabled(flag); }

private:
    Ref<UiInput> addRow(const std::string& label, std::string_view text, bool secret = false);
    void login();

    Ref<UiPage> rows_ = make<UiPage>();
    Ref<UiInput> account_, password_, line_, host_, port_;
    Ref<TipLabel> tip_;
    Ref<YellowButton> loginButton_;
};

} // namespace modules::login
