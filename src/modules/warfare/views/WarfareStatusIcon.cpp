// The main screen's icon with the tournament's phase and the time left in it.

#include "modules/warfare/WarfareLogic.h"
#include "modules/warfare/WarfarePages.h"
#include "stores/ChallengeLinks.h"
#include "stores/WarfareCommon.h"
#include "ui/Input.h"
#include "widgets/Formats.h"
#include "widgets/ItemLooks.h"
#include "widgets/Ticker.h"
#include "widgets/TreeStructManager.h"
#include "widgets/View.h"

namespace modules::warfare {

namespace {

// Shows the phase in a square and the clock in a strip below it. The store's update signal drives
// both texts through showData(), and the ticker moves the clock between updates.
class WarfareStatusIcon final : public UiPage {
public:
    void construct() override {
        UiPage::construct();
        setName("warfareStatus");
        const Layout layout("warfare", "status");
        const double side = itemIconSize();
        square_ = {0, 0, side, side};
        const Area strip(0, side + layout.gap(), side, layout.number("timeHeight"));
        place(add<Background>("BagItemBgNormal")).fill(square_);
        place(add<Background>("SubBg21")).fill(strip);
        phase_ = add<UiLabel>("", colours::title, layout.fontSize(), platform::TextAlign::center);
        time_ = add<UiLabel>("00:00", colours::white, layout.fontSize());
        place(time_).centre(strip).within(strip);
        ticker_ = add<Ticker>(stores::SysTimeType::WARFARE_STATUS_TIME);

        on(Input::press(), this, [](Event&) { TreeStructManager::gotoElement("ActivityWarfarePage"); });
        // Updates only bring later changes, so the present state is drawn by the direct call that
        // follows.
        stores::WarfareStatusManager::updateData.on(this, &WarfareStatusIcon::showData);
        showData();
    }

private:
    void showData() {
        phase_->setText(WarfareLogic::getStatusStr(stores::WarfareCommon::warfareStatus));
        // The phase texts differ in width, so the label is centred anew after each change.
        place(phase_).centre(square_).within(square_);
        const auto tick = [this](int64_t left) { time_->setText(shortClockText(left)); };
        // At the end of the time the icon does not remove itself; it dispatches CLOSE and leaves
        // the rest to whoever listens. A new update starts the same ticker again with the new
        // time.
        ticker_->start(stores::WarfareCommon::statusTime, tick, [this] { dispatch(events::CLOSE); });
    }

    Area square_;
    Ref<UiLabel> phase_, time_;
    Ref<Ticker> ticker_;
};

} // namespace

Ref<UiPage> makeStatusIcon() {
    return make<WarfareStatusIcon>();
}

} // namespace modules::warfare
