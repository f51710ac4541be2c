#include "modules/loginPrize/LoginPrizeController.h"

#include "config/ServerClock.h"
#include "config/events/LoginPrizeEvent.h"
#include "framework/Application.h"
#include "modules/loginPrize/LoginPrizeLogic.h"
#include "modules/loginPrize/views/LoginPrizeWindow.h"

namespace modules::loginPrize {

namespace {

class LoginPrizeController final : public framework::Observer {
public:
    LoginPrizeController() : Observer("LoginPrizeController") {}

    framework::EventList localEvents() override {
        using config::LoginPrizeEvent;
        return {handles(UiEvent::SHOW_LOGIN_PRIZE, &LoginPrizeController::show),
                handles(LoginPrizeEvent::UPDATE_DES, &LoginPrizeController::refresh),
                handles(LoginPrizeEvent::UPDATE_SINGLE_PRIZE_ITEM, &LoginPrizeController::showPrize)};
    }

private:
    // The login brings the draws of its day. Later they are asked for, and their answer opens the window.
    void show() {
        auto& prizes = stores::CustomPools::loginPrizeData();
        if (prizes.day == config::serverDate().day) return void(window_.open());
        prizes.isWanted = true;
        LoginPrizeNetLogic::queryLoginData();
    }
    void refresh() { window_.ifOpen(&LoginPrizeWindow::refresh); }
    void showPrize(Ref<config::ItemVo> item) { window_.ifOpen(&LoginPrizeWindow::openSinglePrizeItem, item); }

    WindowSlot<LoginPrizeWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    application.addObserver(make<LoginPrizeController>());
}

} // namespace modules::loginPrize
