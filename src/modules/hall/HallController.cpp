// Opens the activity hall and the guide to the first top-up.
#include "config/events/HallEvents.h"
#include "framework/Application.h"
#include "modules/hall/HallLinks.h"
#include "modules/hall/NewCardNetLogic.h"
#include "modules/hall/OnlineLogic.h"
#include "modules/hall/RechAwardNetLogic.h"
#include "modules/hall/SignInData.h"
#include "modules/hall/views/FirstRechargeGuide.h"
#include "modules/hall/views/Pages.h"
#include "net/Handlers.h"
#include "widgets/Announce.h"

namespace modules::hall {

namespace {

// The order of the tabs is part of the interface, because OPEN_HALL_TO_INDEX selects them by
// position. The last one is shown only if GameConfig::isUnlimitedIp allows it.
struct HallWindow final : TabWindow {
    static constexpr std::string_view NAME = "HallWindow";

    HallWindow()
        : TabWindow("活动大厅", {Tab{"每日签到", makeSignInPage}, Tab{"在线奖励", makeOnlinePage},
                                 Tab{"新手礼包", makeNewCardPage},
                                 tab<RechPage>("充值送礼").shownIf(GameConfig::isUnlimitedIp)}) {}

    void openToIndex(int32_t index, int32_t subTab) {
        select(uint32_t(index));
        // Must follow select(), as it looks at the page that is now current. On a page of another
        // type the cast gives null and subTab is ignored.
        if (auto* const rewards = dynamic_cast<RechPage*>(tabs().currentPage())) rewards->openToIndex(subTab);
    }
};

class HallController final : public framework::Observer {
public:
    HallController() : Observer("HollController") {}

    framework::EventList localEvents() override {
        using config::HallEvents;
        // SHOW_FIRST_RECH_GUIDE only sends a request. The guide itself opens on
        // OPEN_FIRST_RECH_GUIDE, which brings the reward to show.
        return {handles(HallEvents::OPEN_HALL, [this] { hall_.open(); }),
                handles(HallEvents::OPEN_HALL_TO_INDEX,
                        [this](int32_t tab, int32_t subTab) { hall_.open()->openToIndex(tab, subTab); }),
                handles(HallEvents::SHOW_FIRST_RECH_GUIDE, [] { RechAwardNetLogic::requestGuide(); }),
                handles(HallEvents::OPEN_FIRST_RECH_GUIDE, &HallController::openGuide)};
    }

private:
    void openGuide(Ref<net::RechAwardVo> reward) {
        // The closure holds its own reference to the reward, which therefore lives until the guide
        // is opened.
        announce([this, reward] { return guide_.open(reward); }, {.once = true});
    }

    WindowSlot<HallWindow> hall_;
    WindowSlot<FirstRechargeGuide> guide_;
};

// Needs at least five parameters in the message. Both values are stored before the signal, so that
// a page that redraws on it reads the new ones.
void keepSignIns(const net::PlayerSmallActionReceiveVo& sync) {
    auto& signIns = SignInData::getInstance();
    signIns.setSignInArr(uint32_t(sync.params[3]));
    signIns.setAwardArr(uint32_t(sync.params[4]));
    SignInManage::updateData();
}

} // namespace

void addController(framework::Application& application) {
    NewCardNetLogic::addCommands(application);
    OnlineNetLogic::addCommands(application);
    RechAwardNetLogic::addCommands(application);
    // Bound to the application and not to a page, so the sign-ins are kept up to date while the
    // hall is closed.
    net::SyncInfo::handlers[net::SyncInfoType::GET_SIGN_IN_INFO].on(&application, keepSignIns);
    application.addObserver(make<HallController>());
}

} // namespace modules::hall
