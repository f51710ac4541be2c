#include "modules/logout/LoginOutManager.h"

#include "config/CommonData.h"
#include "config/events/GiftBagEvents.h"
#include "config/events/LoginEvent.h"
#include "config/events/Messages.h"
#include "config/events/UnityEventLists.h"
#include "modules/guide/GuideView.h"
#include "modules/notice/Notices.h"
#include "net/CommonNet.h"
#include "net/MessageTable.h"
#include "stores/ChatCommonData.h"
#include "stores/CustomPools.h"
#include "stores/MsgInfoItems.h"
#include "stores/TeamCustomRoles.h"
#include "widgets/HintView.h"
#include "widgets/WindowManagers.h"

namespace modules::logout {

using config::CommonData;
using net::CommonNet;
using net::raise;

LoginOutManager& LoginOutManager::getInstance() {
    static LoginOutManager manager;
    return manager;
}

void LoginOutManager::disconnectSocket() {
    CommonData::isLoginOut = true;
    CommonNet::dropSession();
}

// The order counts: badges ask for the hero's level, and windows read the stores while they close.
void LoginOutManager::loginOut() {
    disconnectSocket();
    guide::GuideView::dispose();
    stores::MsgInfoItems::getInstance().dispose();
    notice::ScrollView::dispose();
    notice::NoticeView::clearData();
    widgets::HintView::dispose();
    raise(config::UnityEventLists::REMOVE_UNITYCAR_ICON);
    raise(config::GiftBagEvents::REFRESHMAN_GIFT_SHOWICON, false);
    stores::ChatCommonData::getInstance().dispose();
    stores::CustomPools::teamCustomRoles().dispose(); // the main screen rebuilds its team list on this event
    raise(config::Messages::MSG_LOGIN_OUT);
    widgets::NormalWindowManager::closeEveryWindow();
    widgets::MiniWindowManager::closeEveryWindow();
    stores::CustomPools::clearResetData();
    CommonNet::dispose();
    CommonData::dispose();
    raise(config::LoginEvent::LOGOUT);
}

} // namespace modules::logout
