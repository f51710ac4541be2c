// Opens the window of the daily login prize and passes the drawn prizes on to it.
#include "config/ItemRecords.h"
#include "config/ServerClock.h"
#include "config/events/LoginPrizeEvent.h"
#include "framework/Application.h"
#include "modules/loginPrize/LoginPrizeLogic.h"
#include "modules/loginPrize/views/LoginPrizeWindow.h"
#include "net/Handlers.h"
#include "net/Ranges.h"
#include "net/messages/SmallActionType.h"
#include "stores/ActivityData.h"
#include "stores/CustomPools.h"
#include "widgets/Announce.h"

namespace modules::loginPrize {

using config::LoginPrizeEvent;
using net::raise;
using stores::CustomPools;
using Answer = net::PlayerSmallActionReceiveVo;

namespace {

bool mayDraw() {
    const auto& prizes = CustomPools::loginPrizeData();
    return prizes.prizeCount > prizes.prizedCount;
}

class LoginPrizeController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::SHOW_LOGIN_PRIZE, &LoginPrizeController::show),
                handles(LoginPrizeEvent::UPDATE_DES, [this] { window_.ifOpen(&LoginPrizeWindow::refresh); }),
                handles(LoginPrizeEvent::UPDATE_SINGLE_PRIZE_ITEM, &LoginPrizeController::showPrize)};
    }

    // After a login the window opens by itself, when its turn comes. The login brings the draws of its day;
    // later they are asked for when the player wants the window, and their answer opens it.
    void show(bool byItself) {
        auto& prizes = CustomPools::loginPrizeData();
        if (byItself) return announce([this] { return window_.open(); }, {.valid = mayDraw, .once = true});
        if (prizes.day == config::serverDate().day) return void(window_.open());
        prizes.isWanted = true;
        LoginPrizeNetLogic::queryLoginData();
    }
    void showPrize(Ref<config::ItemVo> item) { window_.ifOpen(&LoginPrizeWindow::openSinglePrizeItem, item); }

    WindowSlot<LoginPrizeWindow> window_;
};

void keepPrizes(const Answer& answer) {
    using stores::ActivityData;
    constexpr uint32_t daysWithIcon = 7;
    auto& prizes = CustomPools::loginPrizeData();
    prizes.loginContinueDays = answer.params[0];
    prizes.prizeCount = net::asCount(answer.params[1]);
    prizes.prizedCount = net::asCount(answer.params[2]);
    prizes.day = config::serverDate().day;
    ActivityData::getInstance().setShown(ActivityData::ACTIVITY_LOGIN_PRIZE,
                                         mayDraw() || prizes.getCreateRoleDay() <= daysWithIcon);
    const bool isWanted = std::exchange(prizes.isWanted, false);
    if (!isWanted && !mayDraw()) return;
    raise(UiEvent::SHOW_LOGIN_PRIZE, !isWanted);
    if (mayDraw()) raise(LoginPrizeEvent::UPDATE_DES); // without draws it would end what has just opened
}

void keepDrawnPrize(const Answer& answer) {
    if (answer.result != 0) return raise(LoginPrizeEvent::UPDATE_DES); // unlocks the cards
    const auto item = make<config::ItemVo>();
    item->type = answer.params[0];
    item->amount = answer.params[1];
    item->isBind = answer.params[2];
    ++CustomPools::loginPrizeData().prizedCount;
    raise(LoginPrizeEvent::UPDATE_SINGLE_PRIZE_ITEM, item);
}

} // namespace

void addController(framework::Application& application) {
    using Small = net::PlayerSmallActionType;
    net::SmallActions::handlers[Small::LOGIN_PRIZE_ITEMS_ACTION].on(&application, keepPrizes);
    net::SmallActions::handlers[Small::RANDOM_LOGIN_PRIZE_ACTION].on(&application, keepDrawnPrize);
    application.addObserver(make<LoginPrizeController>());
}

} // namespace modules::loginPrize
