// A page that shows what the stores hold whenever it is seen. It is meant for tabs, which keep their pages
// while another one is selected: an answer may come meanwhile.
//
//     struct MyCardsPage final : LivePage {
//         using LivePage::LivePage;
//         void construct() override { LivePage::construct(); …; follow(PetCardLinkManager::updateCardList); }
//         void refresh() override { list_->setData(…); }
//     };
#pragma once

#include "platform/core/Clock.h"
#include "platform/core/Signal.h"
#include "ui/UiPage.h"

namespace widgets {

class LivePage : public ui::UiPage {
public:
    using UiPage::UiPage;

    void refreshNow();

protected:
    // Shows the state of the stores. It runs each time that the page comes to the display.
    virtual void refresh() = 0;
    // While the page is shown, these signals refresh it: before the next frame, once for all that one answer
    // changes.
    template <class... Signals>
    void follow(Signals&... signals) {
        (signals.on(this, &LivePage::refreshSoon), ...);
    }
    void refreshSoon();
    void onStageChanged(bool onStage) override;

private:
    platform::Clock::Timer refresh_ = 0;
};

} // namespace widgets
