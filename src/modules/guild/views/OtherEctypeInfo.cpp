/*
 * An activity panel whose clock follows the end time announced by the guild's signal, and whose
 * confirmed exit asks the server to leave the activity.
 */
#include "config/TimeHelpers.h"
#include "modules/guild/ContestPanels.h"
#include "modules/guild/UnityNetLogic.h"
#include "modules/map/EctypeInfo.h"
#include "stores/UnityLinkManage.h"

namespace modules::guild {

namespace {

struct OtherEctypeInfo final : map::EctypeInfo {
    void construct() override {
        EctypeInfo::construct();
        stores::UnityLinkManage::updateUnityTimeActivity.on(
            this, [this](uint32_t end) { updateTime(int32_t(config::UtcUtil::getSeconds(end))); });
    }

    void confirmExit() override { UnityNetLogic::LeaveUnityActivity(); }
    // The panel takes its changes from the signal, so nothing is done here.
    void updateEctype() override {}
};

} // namespace

platform::Ref<ui::UiPage> makeOtherEctypeInfo() {
    return platform::make<OtherEctypeInfo>();
}

} // namespace modules::guild
