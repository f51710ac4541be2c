// The first screen: the sign-in with the channel, then the choice of a server.
#pragma once

#include "modules/login/LoginCustom.h"
#include "modules/login/LoginDebug.h"
#include "modules/login/SelectServer.h"
#include "ui/AnimatedBitmap.h"
#include "widgets/View.h"

namespace modules::login {

// The game's name, in gleaming letters. It is empty until initUi() is called.
class Logo final : public UiPage {
public:
    void initUi() override;
    double getWidth() const override { return 500; }
    double getHeight() const override { return 270; }
};

class Login final : public UiPage {
public:
    void construct() override;

    Logo& mainLogo() const { return *logo_; }
    SelectServer* selectServer() const { return selectServer_.get(); } // null before the first server list

    // Shows the server list that has arrived, or updates the loads in the one that is shown.
    void selectServerShow();
    void loginBtnHide();
    // Lets the player choose again after a failed attempt to enter the game.
    void createBack();

private:
    void addEntrance();
    void addNotice();

    Ref<Logo> logo_;
    // What the player signs in with: one of these.
    Ref<UiButton> loginButton_;
    Ref<LoginCustom> accountForm_;
    Ref<LoginDebug> debugForm_;
    Ref<UiLabel> notice_;
    Ref<SelectServer> selectServer_;
};

} // namespace modules::login
