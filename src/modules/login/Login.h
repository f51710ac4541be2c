// The first screen: the sign-in with the channel, then the choice of a server.
#pragma once

#include "modules/login/LoginCustom.h"
#include "modules/login/LoginDebug.h"
#include "modules/login/SelectServer.h"
#include "ui/AnimatedBitmap.h"

namespace modules::login {

// The game's name, in letters that gleam. Who shows it builds it.
class Logo final : public ui::UiPage {
public:
    void initUi() override;
    double getWidth() const override { return 500; }
    double getHeight() const override { return 270; }
};

class Login final : public ui::UiPage {
public:
    void construct() override;

    Logo& mainLogo() const { return *logo_; }
    SelectServer* selectServer() const { return selectServer_.get(); } // null before the first server list

    // A server list has come: shows it, or its news.
    void selectServerShow();
    void loginBtnHide();
    // The player is to choose anew, after a way into the game that led nowhere.
    void createBack();

private:
    void addEntrance();
    void addNotice();

    Ref<Logo> logo_;
    // What the player signs in with: one of these.
    Ref<ui::UiButton> loginButton_;
    Ref<LoginCustom> accountForm_;
    Ref<LoginDebug> debugForm_;
    Ref<ui::UiLabel> notice_;
    Ref<SelectServer> selectServer_;
};

} // namespace modules::login
