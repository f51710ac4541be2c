// The form that registers a new account.
#pragma once

#include "modules/login/AccountFields.h"
#include "widgets/View.h"

namespace modules::login {

class RegisterCustom final : public UiPage {
public:
    void construct() override;

    Callback<> cancelFun;
    Callback<const std::string&, const std::string&> changeFun; // name and password of the account

private:
    // Each shows a banner when it fails.
    bool checkAccount() const;
    bool checkPassword() const;
    bool checkRepeated() const;
    void send();
    void onAnswer(const std::string& name, const std::string& password, const Value& answer);

    Ref<AccountField> account_, password_, repeated_;
    Ref<LoginButton1> confirm_;
};

} // namespace modules::login
