#include "modules/loginPrize/LoginPrizeController.h"

#include "config/events/LoginPrizeEvent.h"
#include "framework/Application.h"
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
    void show() { window_.open(); }
    void refresh() { window_.ifOpen(&LoginPrizeWindow::refresh); }
    void showPrize(Ref<config::ItemVo> item) { window_.ifOpen(&LoginPrizeWindow::openSinglePrizeItem, item); }

    WindowSlot<LoginPrizeWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    application.addObserver(make<LoginPrizeController>());
}

} // namespace modules::loginPrize
