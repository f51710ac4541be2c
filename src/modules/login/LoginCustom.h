// Logs in with name and password in place of the channel's sign-in. Accounts that logged in before can be
// picked from a list.
#pragma once

#include "modules/login/AccountFields.h"
#include "modules/login/AccountSecurity.h"
#include "modules/login/RegisterCustom.h"
#include "widgets/Buttons.h"

namespace modules::login {

using platform::Ref;

// The names of the saved accounts, below the field whose text is the chosen one.
class CustomArrowComboBox final : public widgets::ArrowCombobox {
public:
    explicit CustomArrowComboBox(const std::vector<std::string>& names);
    void construct() override;

    platform::Callback<const std::string&> changeNameFun;
    void setIndex(uint32_t index) override;
    void setShow(bool flag) override;

private:
    Ref<platform::DisplayObject> ground_; // what lies below the list does not shine through
};

class LoginCustom final : public ui::UiPage {
public:
    void construct() override;

    // Where something can begin at most that is to end above the notice at the lower edge.
    static double lowest(double height);

private:
    // Shows a page in the middle of the form.
    void place(ui::UiPage& page, double width, double height);
    void addSavedAccounts();
    void addButtons();
    void changeName(const std::string& name);
    void openRegister();
    void openSecurity();
    void openPanel(std::string_view event);
    void login();
    void failed();
    void onVerified(const std::string& account, const std::string& password, const platform::Value& answer);

    Ref<ui::UiPage> content_ = platform::make<ui::UiPage>();
    Ref<AccountField> account_, password_;
    Ref<ui::UiInput> line_; // for developers
    Ref<CustomArrowComboBox> saved_;
    Ref<widgets::LoginButton1> loginButton_;
    Ref<RegisterCustom> register_;
    Ref<AccountSecurityPage> security_;
    Ref<AccountPanel> panel_; // hides that one
};

} // namespace modules::login
