// The side panel of the battlefield. A tap on its title opens the ranking.

#include "config/events/WarEventLists.h"
#include "modules/war/WarController.h"
#include "net/messages/SmallActionMessages.h"
#include "stores/ActivityLinkManage.h"
#include "stores/ActivityMask.h"
#include "widgets/PanelLines.h"

namespace modules::war {

namespace {

using stores::ActivityConstType;
using stores::ActivityLinkManage;

// Shows both camps' points and the hero's honour. The labels start at zero and are rewritten by
// two signals; the panel itself sends no request.
class WarInfoRender final : public PanelLines {
public:
    void construct() override {
        PanelLines::construct();
        setTouchable(false);
        red_ = addCamp("CampIcon1", 0xff7060);
        blue_ = addCamp("CampIcon2", 0x60b8ff);
        addDivider(*this, addRoom(0.3));
        honour_ = addLine("我的荣誉：0", colours::title);
        // The labels must exist before these subscriptions, because the handlers use them without
        // a null check.
        ActivityLinkManage::updateActivityCamp.on(this, &WarInfoRender::updateActivityCamp);
        ActivityLinkManage::updateActivityIntegral.on(this, &WarInfoRender::updateActivityIntegral);
    }

private:
    // Reserves a strip 1.3 units high for an icon with its label, and returns the label so that a
    // later score can replace its text.
    Ref<UiLabel> addCamp(std::string_view icon, uint32_t colour) {
        const Area room = addRoom(1.3);
        const auto label = add<UiLabel>("积分：0", colour, layout().fontSize());
        placeRow({add<Picture>(skin(icon)), label}, Section::gap()).left(room).centreY(room);
        return label;
    }

    void updateActivityCamp(int32_t type, int32_t redScore, int32_t blueScore) {
        // The signal carries the kind of activity it belongs to, so scores of another activity
        // must not reach these labels.
        if (type != stores::ActivityConstType::ACTIVITY_WAR) return;
        red_->setText("积分：" + std::to_string(redScore));
        blue_->setText("积分：" + std::to_string(blueScore));
    }

    // Filters by activity as the camp scores do.
    void updateActivityIntegral(int32_t type, int32_t honour) {
        if (type == ActivityConstType::ACTIVITY_WAR)
            honour_->setHtmlText("我的荣誉：" + std::to_string(honour));
    }

    Ref<UiLabel> red_, blue_, honour_;
};

struct WarCatapultPage final : CatapultPage {
    void construct() override {
        CatapultPage::construct();
        setTitle(inColour(colours::yellow, "点击查看"));
        render(kind<WarInfoRender, CatapultRender>());
    }

    // Raises an event instead of opening the ranking itself, which keeps this panel independent of
    // the window's class.
    void onClickTitleHandler() override { net::raise(config::WarEventLists::WAR_SEEABOUT_SCORE); }
};

} // namespace

Ref<UiPage> makeWarCatapultPage() {
    return make<WarCatapultPage>();
}

} // namespace modules::war
