// The side panel of the battlefield. A tap on its title opens the ranking.

#include "config/events/WarEventLists.h"
#include "modules/activity/ActivityLinkManage.h"
#include "modules/activity/ActivityMask.h"
#include "modules/war/WarController.h"
#include "net/messages/SmallActionMessages.h"
#include "widgets/PanelLines.h"

namespace modules::war {

namespace {

using activity::ActivityLinkManage;
using Report = net::PlayerSmallActionReceiveVo;

class WarInfoRender final : public PanelLines {
public:
    void construct() override {
        PanelLines::construct();
        setTouchable(false);
        red_ = addCamp("CampIcon1", 0xff7060);
        blue_ = addCamp("CampIcon2", 0x60b8ff);
        addDivider(*this, addRoom(0.3));
        honour_ = addLine("我的荣誉：0", colours::title);
        ActivityLinkManage::updateActivityCamp.on(this, &WarInfoRender::updateActivityCamp);
        ActivityLinkManage::updateActivityIntegral.on(this, &WarInfoRender::updateActivityIntegral);
    }

private:
    Ref<UiLabel> addCamp(std::string_view icon, uint32_t colour) {
        const Area room = addRoom(1.3);
        const auto label = add<UiLabel>("积分：0", colour, layout().fontSize());
        placeRow({add<Picture>(skin(icon)), label}, Section::gap()).left(room).centreY(room);
        return label;
    }

    static bool isOfLeague(const Report& report) {
        return report.params[0] == activity::ActivityConstType::ACTIVITY_WAR;
    }

    void updateActivityCamp(const Report& report) {
        if (!isOfLeague(report)) return;
        red_->setText("积分：" + std::to_string(report.params[1]));
        blue_->setText("积分：" + std::to_string(report.params[2]));
    }

    void updateActivityIntegral(const Report& report) {
        if (isOfLeague(report)) honour_->setHtmlText("我的荣誉：" + std::to_string(report.params[1]));
    }

    Ref<UiLabel> red_, blue_, honour_;
};

struct WarCatapultPage final : CatapultPage {
    void construct() override {
        CatapultPage::construct();
        setTitle(inColour(colours::yellow, "点击查看"));
        render(kind<WarInfoRender, CatapultRender>());
    }

    void onClickTitleHandler() override { net::raise(config::WarEventLists::WAR_SEEABOUT_SCORE); }
};

} // namespace

Ref<UiPage> makeWarCatapultPage() {
    return make<WarCatapultPage>();
}

} // namespace modules::war
