// Takes the game server's answers to the requests with which a session begins, and to the heartbeat.
#include "config/Common.h"
#include "config/CommonData.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/events/GiftBagEvents.h"
#include "config/events/LoginEvent.h"
#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "modules/update/LitePackage.h"
#include "net/messages/LoginMessages.h"
#include "net/messages/SceneMessages.h"
#include "platform/core/Log.h"

namespace modules::game {

using config::CommonData;
using config::LoginEvent;
using config::Pools;
using net::MsgLoginActionVo;
using platform::make;

namespace {

// One message type serves several answers, so the action decides how the rest is read. The results
// leave as local events or as flags in CommonData; the class itself keeps nothing, and an action
// without a case is dropped.
class LoginActionCommandController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(LoginEvent::MSG_LOGIN_ACTION, &LoginActionCommandController::onLoginActionHandler)};
    }

    void onLoginActionHandler(platform::Ref<net::MsgLoginActionReceiveVo> answer);
    void enterMap(const net::LoginAction& answer);
};

void LoginActionCommandController::onLoginActionHandler(platform::Ref<net::MsgLoginActionReceiveVo> answer) {
    if (!answer) return;
    switch (answer->action) {
    case MsgLoginActionVo::MSG_LOGIN_ACTION_REQUESTMAPINFO:
        return enterMap(*answer);
    // The heartbeat's answer comes inside the login message. It is decoded into a record of its
    // own and sent on as MSG_HEARTBEAT, the event with which HeartBeatController sets the clock
    // and restarts its ticks.
    case MsgLoginActionVo::MSG_LOGIN_ACTION_FEEPOINT: {
        const auto beat = make<net::HeartBeatReceiveVo>();
        beat->decode(*answer);
        return localDispatch(LoginEvent::MSG_HEARTBEAT, beat);
    }
    case MsgLoginActionVo::MSG_LOGIN_ACTION_QUERYMISSIONLIST:
        CommonData::isTaskComplete = true;
        return;
    case MsgLoginActionVo::MSG_LOGIN_ACTION_QUERYITEMLIST:
        // The flag is set before the event goes out, so a listener that asks whether the items are
        // complete gets the new answer.
        CommonData::isItemsComplete = true;
        return localDispatch(config::GiftBagEvents::REFRESHMAN_GIFT_JUDGE, 0);
    }
}

// ENTER_MAP_INFO goes out only after two checks: the map must have a record in the static data,
// and the lite package must not lack its scene. If either fails, the player is not led onto the
// map.
void LoginActionCommandController::enterMap(const net::LoginAction& answer) {
    const auto place = make<net::EnterMapActionVo>();
    place->decode(answer);
    const auto* const map = Pools::staticData().mapConfig.find(static_cast<int32_t>(place->mapResId));
    // This has to come before the check of the scene, which reads the record. The log names the
    // missing id; the alert depends on the native extensions, which may be null.
    if (!map) {
        platform::logWarn("mapConfig has no map " + std::to_string(place->mapResId));
        if (config::Common::nativeAppExtentions)
            config::Common::nativeAppExtentions->alertExit("客户端缺少该地图，请更新后重新登录");
        return;
    }
    // The map is known here but its scene is not in the package, so the package's fix takes the
    // place of entering.
    if (update::LitePackage::lacksScene(map->scene)) return update::LitePackage::fix({}, true);
    localDispatch(config::PlayerActionEvents::ENTER_MAP_INFO, place);
}

} // namespace

void addLoginActionCommandController(framework::Application& application) {
    application.addObserver(platform::make<LoginActionCommandController>());
}

} // namespace modules::game
