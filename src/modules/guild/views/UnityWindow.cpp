#include "modules/guild/views/UnityWindow.h"

#include "modules/cityWar/CityWarViews.h"
#include "modules/guild/views/UnityActivityWindow.h"
#include "modules/guild/views/UnityInfo.h"
#include "modules/guild/views/UnityLandgrave.h"
#include "modules/guild/views/UnityLeaguePage.h"
#include "modules/guild/views/UnityMemberManagement.h"
#include "modules/guild/views/UnityNo.h"
#include "stores/MsgInfoItems.h"
#include "widgets/SuspendeBoxVo.h"

namespace modules::guild {

namespace {

// A tab with a wide button, which may carry a badge.
Tab wide(Tab tab, int32_t badge = 0) {
    const std::string label = tab.label;
    return std::move(tab).withButton([label, badge] {
        const auto button = make<BlueTabButton1>(label, fontSize());
        button->setNumId(badge);
        return button;
    });
}

// Events open a tab by its index. `face` is the page that holds the tabs, for panels that cover them.
std::vector<Tab> guildTabs(UiPage* face) {
    return {
        wide(tab<UnityInfo>("帮派资料")),
        wide(tab<UnityMemberManagement>("成员管理", face), stores::MsgInfoItems::INFO_UNITY_CY),
        wide(tab<UnityActivityWindow>("帮派活动")),
        wide(tab<UnityLandgrave>("帮派领地")),
        wide({"长安争夺", cityWar::makeCityWarWindow}),
        wide(tab<UnityLeaguePage>("帮派联赛")),
    };
}

} // namespace

void UnityWindow::construct() {
    NormalWindow::construct();
    updateUnityState();
    if (guildId_ > 0) UnityNetLogic::getUnityInfo(guildId_);
}

void UnityWindow::setSelectedPage(uint32_t index) {
    if (const auto tabs = tabs_.lock(); tabs && index != 0) tabs->setSelectIndex(index);
}

void UnityWindow::updateUnityState() {
    const int32_t guildId = stores::hero() ? stores::hero()->unityId : 0;
    if (face_ && guildId == guildId_) return;
    guildId_ = guildId;
    if (face_) hideSuspendedBox(); // the buttons of a member's menu would do nothing
    drop(face_);
    if (guildId > 0)
        showTabs();
    else
        face_ = add<UnityNo>(area());
}

void UnityWindow::showTabs() {
    face_ = add<UiPage>(area());
    tabs_ = face_->add<TabView>(face_->area(), guildTabs(face_.get()), TabStyle::column);
}

} // namespace modules::guild
