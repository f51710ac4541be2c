#include "modules/guild/views/UnityWindow.h"

#include "modules/guild/views/UnityInfo.h"
#include "modules/guild/views/UnityMemberManagement.h"
#include "modules/guild/views/UnityNo.h"
#include "stores/MsgInfoItems.h"

namespace modules::guild {

namespace {

// A tab with a wide button, which may carry a badge.
template <class Page, class... Args>
Tab guildTab(std::string label, int32_t badge = 0, Args... args) {
    return tab<Page>(label, args...).withButton([label, badge] {
        const auto button = make<BlueTabButton1>(label, fontSize());
        button->setNumId(badge);
        return button;
    });
}

// Events open a tab by its index. `face` is the page that holds the tabs, for panels that cover them.
std::vector<Tab> guildTabs(UiPage* face) {
    return {
        guildTab<UnityInfo>("帮派资料"),
        guildTab<UnityMemberManagement>("成员管理", stores::MsgInfoItems::INFO_UNITY_CY, face),
    };
}

} // namespace

void UnityWindow::construct() {
    NormalWindow::construct();
    updateUnityState();
}

void UnityWindow::setSelectedPage(uint32_t index) {
    if (const auto tabs = tabs_.lock(); tabs && index != 0) tabs->setSelectIndex(index);
}

void UnityWindow::updateUnityState() {
    const int32_t guildId = stores::hero() ? stores::hero()->unityId : 0;
    if (face_ && guildId == guildId_) return;
    guildId_ = guildId;
    ui::drop(face_);
    if (guildId > 0)
        showTabs();
    else
        face_ = add<UnityNo>(area());
}

void UnityWindow::showTabs() {
    face_ = add<UiPage>(area());
    tabs_ = face_->add<TabView>(face_->area(), guildTabs(face_.get()), TabStyle::column);
    UnityNetLogic::getUnityInfo(guildId_);
}

} // namespace modules::guild
