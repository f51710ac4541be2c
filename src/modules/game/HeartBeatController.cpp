// The server's clock, as the client keeps it: set by each heartbeat, moved on by the device's own clock in
// between. From it comes the tick of a second on which everything hangs that counts down.
#include "config/CommonData.h"
#include "config/events/LoginEvent.h"
#include "config/events/Messages.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/activity/ActivityLogic.h"
#include "modules/login/IdFilter.h"
#include "net/CommonNet.h"
#include "net/Handlers.h"
#include "net/LoginNetActions.h"
#include "net/messages/LoginMessages.h"
#include "platform/core/Clock.h"
#include "stores/CityWarCustomData.h"
#include "stores/MsgInfoItems.h"
#include "widgets/LinkManagers.h"

namespace modules::game {

using config::CommonData;
using net::LoginNetActions;

namespace {

// The timer and the heartbeat keep each other going: an answer starts the ticks, and the 60th tick
// asks for the next answer. If none comes, the ticks run on and the request is repeated at 120.
// Logging out ends the cycle.
class HeartBeatController final : public framework::Observer {
    static constexpr int32_t INTERVAL_TIME = 1000, TICKS_TO_HEARTBEAT = 60;

    framework::EventList localEvents() override {
        return {handles(config::LoginEvent::MSG_HEARTBEAT, &HeartBeatController::beat),
                handles(config::Messages::MSG_LOGIN_OUT, &HeartBeatController::stop)};
    }

    void beat(platform::Ref<net::HeartBeatReceiveVo> answer) {
        if (!answer) return;
        // The old timer must go first, or two would run and each would move the clock on. This
        // also starts the count from 0 again.
        stop();
        // The value is read as unsigned and widened before the multiplication, since milliseconds
        // do not fit into 32 bits: 1700000000 becomes 1700000000000.
        CommonData::systemDate = int64_t(uint32_t(answer->second)) * 1000;
        // Needed before the first tick, which would otherwise subtract the 0 left by stop and add
        // the whole clock reading to the date.
        last_ = platform::clock().now();
        ticking_ = platform::clock().every(INTERVAL_TIME, this, [this] { tick(); });

        // From here on the work hangs on the answer and not on the timer, so it runs once for each
        // heartbeat, with systemDate already set.
        stores::MsgInfoItems::getInstance().setMsgNum(stores::MsgInfoItems::INFO_ACTIVITY_DAY,
                                                      activity::ActivityLogic::getActivityNum());
        LoginNetActions::requestCoinsTreeTime();
        login::IdFilter::getInstance().testIdFilter();
        net::HeartBeat::everyMinute();
    }

    void tick() {
        ++count_;
        // The time is measured and not taken to be INTERVAL_TIME: a tick that comes 1300 ms after
        // last_ moves the date by 1300.
        const int64_t passed = platform::clock().now() - last_;
        CommonData::systemDate += passed;
        auto& siege = stores::CityWarCustomData::getInstance();
        // The end moves along with the date, so the ticks do not shorten the span between the two
        // while the city is at war.
        if (siege.warState == stores::CityWarCustomData::CITY_IN_WAR) siege.endTime += passed;
        tellSecond();
        last_ = platform::clock().now();
    }

    void tellSecond() {
        // During a reconnection the date still moves on in tick, but no request goes out and no
        // listener hears of the second.
        if (net::CommonNet::isReconnection) return;
        if (count_ % TICKS_TO_HEARTBEAT == 0) return LoginNetActions::requestHeartBeat();
        localDispatch(config::UiEvent::SECOND_HEART);
        widgets::TimeUpdateLinkManager::updateTime();
    }

    void stop() {
        platform::clock().cancel(ticking_);
        count_ = 0;
        last_ = 0;
    }

    platform::Clock::Timer ticking_ = 0;
    int32_t count_ = 0; // ticks since the last heartbeat
    int64_t last_ = 0;  // when time was counted last
};

} // namespace

void addHeartBeatController(framework::Application& application) {
    application.addObserver(platform::make<HeartBeatController>());
}

} // namespace modules::game
