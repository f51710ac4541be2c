// A page or window that shows what the stores hold whenever it is seen. It is meant above all for tabs, which
// keep their pages while another one is selected: an answer may come meanwhile.
//
//     struct MyCardsPage final : LivePage {       // a window derives from Live<PopUp>
//         using LivePage::LivePage;
//         void construct() override { LivePage::construct(); …; follow(PetCardLinkManager::updateCardList); }
//         void refresh() override { list_->setData(…); }
//     };
#pragma once

#include "platform/core/Clock.h"
#include "platform/core/Signal.h"
#include "ui/UiPage.h"

namespace widgets {

template <class Base>
class Live : public Base {
public:
    using Base::Base;

    void refreshNow() {
        platform::clock().cancel(refresh_);
        refresh();
    }

protected:
    // Shows the state of the stores. It runs each time that the page comes to the display.
    virtual void refresh() = 0;
    // While the page is shown, these signals refresh it: before the next frame, once for all that one answer
    // changes.
    template <class... Signals>
    void follow(Signals&... signals) {
        (signals.on(this, &Live::refreshSoon), ...);
    }
    void refreshSoon() {
        if (!this->stage() || platform::clock().pending(refresh_)) return;
        refresh_ = platform::clock().soon(this, [this] {
            if (this->stage()) refresh();
        });
    }
    void onStageChanged(bool onStage) override {
        Base::onStageChanged(onStage);
        if (onStage) refreshNow();
    }

private:
    platform::Clock::Timer refresh_ = 0;
};

using LivePage = Live<ui::UiPage>;

} // namespace widgets
