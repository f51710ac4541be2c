#include "modules/djinni/DjinniPages.h"

#include "config/events/BagEventList.h"
#include "modules/djinni/DjinniNetAction.h"
#include "modules/djinni/views/AbuttalView.h"
#include "modules/djinni/views/AdvanceView.h"
#include "modules/djinni/views/KalpaView.h"
#include "modules/map/EctypeInfo.h"
#include "stores/ActivityLinkManage.h"
#include "stores/ActivityMask.h"
#include "widgets/Panels.h"

namespace modules::djinni {

namespace {

struct DjinniPage final : UiPage {
    using UiPage::UiPage;

    void construct() override {
        UiPage::construct();
        const auto tabs =
            mount::addSideTabs(*this, {tab<AbuttalView>("")
                                           .withId("AbuttalView")
                                           .withButton(pictureButton("AbuttalTabNormal", "AbuttalTabDown")),
                                       tab<AdvanceView>("")
                                           .withId("AdvanceView")
                                           .withButton(pictureButton("UpgradeBtnNormal", "UpgradeBtnDown")),
                                       tab<KalpaView>("")
                                           .withId("KalpaView")
                                           .withButton(pictureButton("KaplaTabNormal", "KaplaTabDown"))});
        tabs->on(events::CHANGE, this, [view = tabs.get()](Event&) {
            if (view->button(view->selectIndex()).buttonName != "AdvanceView") cancelAutoBlessing();
        });
    }
};

class KalpaEctypeInfo final : public map::EctypeInfo {
public:
    void construct() override {
        EctypeInfo::construct();
        exitBtn_->setName("kalpaButton");
        exitBtn_->setStyle(UiButton::NORMAL_SKIN, skin("KaplaEctypeBtnNormal"));
        exitBtn_->setStyle(UiButton::DOWN_SKIN, skin("KaplaEctypeBtnDown"));
        exitBtn_->normal();
        stores::ActivityLinkManage::updateActivityTime.on(this, &KalpaEctypeInfo::updateActivityTime);
    }

    void dispose(bool flag = false) override {
        net::raise(config::BagEventList::REMOVE_KAPLA_WINDOW);
        EctypeInfo::dispose(flag);
    }

private:
    void onExitHandler() override {
        net::raise(config::BagEventList::SHOW_KAPLA_WINDOW, Ref<DisplayObject>(this));
    }

    void updateActivityTime(int32_t type, int32_t secondsLeft) {
        if (type == stores::ActivityConstType::ACTIVITY_KALPA) updateTime(secondsLeft);
    }
};

} // namespace

Ref<UiPage> makeDjinniPage(const Area& area) {
    return make<DjinniPage>(area);
}

Ref<UiPage> makeKalpaPanel() {
    return make<KalpaEctypeInfo>();
}

} // namespace modules::djinni
