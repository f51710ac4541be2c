#include "config/TimeHelpers.h"
#include "modules/guild/ContestPanels.h"
#include "modules/guild/UnityLinkManage.h"
#include "modules/guild/UnityNetLogic.h"
#include "modules/mainUi/EctypeInfo.h"

namespace modules::guild {

namespace {

struct OtherEctypeInfo final : mainUi::EctypeInfo {
    void construct() override {
        EctypeInfo::construct();
        UnityLinkManage::updateUnityTimeActivity.on(
            this, [this](uint32_t end) { updateTime(int32_t(config::UtcUtil::getSeconds(end))); });
    }

    void confirmExit() override { UnityNetLogic::LeaveUnityActivity(); }
    void updateEctype() override {}
};

} // namespace

platform::Ref<ui::UiPage> makeOtherEctypeInfo() {
    return platform::make<OtherEctypeInfo>();
}

} // namespace modules::guild
