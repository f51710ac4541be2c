// Logs in with name and password in place of the channel's sign-in. Accounts that logged in before can be
// picked from a list.
#pragma once

#include "modules/login/AccountFields.h"
#include "modules/login/AccountSecurity.h"
#include "modules/login/RegisterCustom.h"
#include "widgets/View.h"

namespace modules::login {

// The names of the saved accounts, below the field whose text is the chosen one.
class CustomArrowComboBox final : public ArrowCombobox {
public:
    explicit CustomArrowComboBox(const std::vector<std::string>& names);
    void construct() override;

    Callback<const std::string&> changeNameFun;
    void setIndex(uint32_t index) override;
    void setShow(bool flag) override;

private:
    Ref<DisplayObject> ground_; // keeps the form from showing through the list
};

class LoginCustom final : public UiPage {
public:
    void construct() override;

    // The lowest y at which a page of this height stays above the notice at the lower edge.
    static double lowest(double height);

private:
    // Shows a page in the middle of the form.
    void showPage(const Ref<UiPage>& page);
    void addLineField();
    void addSavedAccounts();
    void addButtons();
    void changeName(const std::string& name);
    void openRegister();
    void openSecurity();
    void openPanel(std::string_view event);
    void login();
    void failed();
    void onVerified(const std::string& account, const std::string& password, const Value& answer);

    Ref<UiPage> content_ = make<UiPage>();
    Ref<AccountField> account_, password_;
    Ref<UiInput> line_; // for developers
    Ref<CustomArrowComboBox> saved_;
    Ref<LoginButton1> loginButton_;
    Ref<RegisterCustom> register_;
    Ref<AccountSecurityPage> security_;
    Ref<AccountPanel> panel_; // covers security_
};

} // namespace modules::login
