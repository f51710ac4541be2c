/*
 * Leads the player back to a login after a lost connection or a kick. Both ways pass through
 * begin(), which refuses or counts the attempt, drops the session and lets listeners of began
 * clear the scene. A kick because of another login asks for the login at once, while a lost
 * connection first runs a countdown. The count of attempts starts again when the hero is created.
 */
#include "modules/login/ReconnectController.h"

#include "config/Common.h"
#include "config/CommonData.h"
#include "config/events/LoginEvent.h"
#include "config/events/Messages.h"
#include "config/events/UiEvent.h"
#include "config/events/UnityEventLists.h"
#include "engine/StageProxy.h"
#include "modules/device/NativeApplictionExtensions.h"
#include "net/CommonNet.h"
#include "net/Hint.h"
#include "net/MessageTable.h"
#include "stores/BuffRoles.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/MsgInfoItems.h"
#include "ui/Alert.h"

namespace modules::login {

using config::Common;
using config::CommonData;
using config::LoginEvent;
using config::UiEvent;
using net::CommonNet;
using net::KickPlayerReceVo;
using ui::Alert;

framework::EventList ReconnectController::localEvents() {
    return {handles(UiEvent::RECONECTION, &ReconnectController::onReconnectionHandler),
            handles(UiEvent::KICK_PLAYER_EVENT, &ReconnectController::onKickPlayerHandler),
            handles(config::Messages::CREATEHERO, [this] { attempts_ = 0; })};
}

// Why the server ends the session, where that is more than a cause of another login.
static std::string kickText(int32_t reason) {
    if (reason == KickPlayerReceVo::KICK_REASON_TYPE_BE_KICK_ANOTHER) return "账号重复登录，你被别人踢下线了";
    return "系统错误：" + std::string(KickPlayerReceVo::KICK_DES(reason));
}

void ReconnectController::onKickPlayerHandler(platform::Ref<KickPlayerReceVo> kick) {
    // Stored before anything else, because begin() reads it back through thrownOut().
    const int32_t reason = CommonData::kickReason = kick->reason;
    if (reason == KickPlayerReceVo::KICK_REASON_TYPE_ANOTHER_LOGIN) {
        if (!begin()) return;
        // Follows begin(), so nothing is forgotten when the attempt is refused.
        forgetBelongings();
        localDispatch(LoginEvent::MSG_LOGIN_TO_SERVER);
    } else if (reason == KickPlayerReceVo::KICK_REASON_RESEX) {
        device::showLast("提 示", "性别转换成功，需要退出重登后新性别生效！", Alert::OK);
    } else if (reason > 0) {
        device::showLast("提示", kickText(reason), Alert::YES, "退出重登");
    }
}

void ReconnectController::forgetBelongings() {
    stores::MsgInfoItems::getInstance().dispose(); // first, as at a logout
    net::raise(config::UnityEventLists::REMOVE_UNITYCAR_ICON);
    net::raise(UiEvent::CLOSE_ALL_WINDOW);
    stores::CustomPools::clearBelongings();
    CommonData::isItemsComplete = CommonData::isTaskComplete = CommonNet::isGameCreated = false;
}

bool ReconnectController::thrownOut() {
    // Another login is left out, or begin() would refuse the very attempt which that kick asks
    // for.
    const int32_t reason = CommonData::kickReason;
    return reason > 0 && reason != KickPlayerReceVo::KICK_REASON_TYPE_ANOTHER_LOGIN;
}

bool ReconnectController::begin() {
    if (CommonData::isLoginOut || thrownOut()) return false;
    // Stops a countdown that is still running, so that a second loss does not leave two of them
    // side by side.
    platform::clock().cancel(countdown_);
    CommonNet::dropSession();
    // Attempts 1 to 60 go on; the 61st shows the exit message and returns false, with the session
    // already dropped.
    if (++attempts_ > MAX_RECONNECT_TIME) {
        if (Common::nativeAppExtentions) Common::nativeAppExtentions->alertExit("重连超时，请退出重登录");
        return false;
    }
    if (Common::stageProxy) Common::stageProxy->lockScene();
    // Holds the hero while the figures are cleared, so that he can be put back afterwards.
    const platform::Ref<config::PlayerVo> hero(stores::hero());
    began();
    stores::CustomPools::buffRoles().clearSelfBuff();
    if (hero) stores::CustomPools::customRoles().setHero(hero); // only his figure is gone
    return true;
}

void ReconnectController::onReconnectionHandler() {
    if (!begin()) return;
    CommonNet::isReconnection = true;
    ticks_ = 0;
    countdown_ = platform::clock().every(1000, this, [this] { countDown(); });
}

void ReconnectController::countDown() {
    // A logout during the countdown ends it without a login.
    if (CommonData::isLoginOut) return platform::clock().cancel(countdown_);
    ++ticks_;
    // The first tick shows 4 and the fifth shows 0, which is also the one that asks for the login.
    net::showHint("重连倒计时" + std::to_string(TIME_INTERVAL - ticks_));
    if (ticks_ < TIME_INTERVAL) return;
    platform::clock().cancel(countdown_);
    localDispatch(LoginEvent::MSG_LOGIN_TO_SERVER);
}

} // namespace modules::login
