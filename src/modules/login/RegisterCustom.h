// Makes an account with a name and a password.
#pragma once

#include "modules/login/AccountFields.h"
#include "platform/data/Value.h"
#include "widgets/Buttons.h"

namespace modules::login {

class RegisterCustom final : public ui::UiPage {
public:
    void initUi() override;

    platform::Callback<> cancelFun;
    platform::Callback<const std::string&, const std::string&> changeFun; // name and password of the account

private:
    // Each tells what is wrong.
    bool checkAccount() const;
    bool checkPassword() const;
    bool checkRepeated() const;
    void send();
    void onAnswer(const std::string& name, const std::string& password, const platform::Value& answer);

    platform::Ref<AccountField> account_, password_, repeated_;
    platform::Ref<widgets::LoginButton1> confirm_;
};

} // namespace modules::login
