// Logs in at any account server, without the gateway and its list: for developers.
#pragma once

#include "modules/login/AccountFields.h"
#include "widgets/Buttons.h"

namespace modules::login {

class LoginDebug final : public ui::UiPage {
public:
    void initUi() override;
    // The way into the game has ended.
    void setEnabled(bool flag) { loginButton_->setEnabled(flag); }

private:
    platform::Ref<ui::UiInput> addRow(const std::string& label, std::string_view text, bool secret = false);
    void login();

    platform::Ref<platform::Container> rows_ = platform::make<platform::Container>();
    platform::Ref<ui::UiInput> account_, password_, line_, host_, port_;
    platform::Ref<TipLabel> tip_;
    platform::Ref<widgets::YellowButton> loginButton_;
};

} // namespace modules::login
