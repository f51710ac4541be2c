// Opens the market's window and passes the market's events on to it.
#include "config/events/BagEventList.h"
#include "config/events/ConsignEvent.h"
#include "framework/Application.h"
#include "modules/consign/ConsignNetLogic.h"
#include "modules/consign/views/ConsignWindow.h"
#include "stores/ConsignData.h"
#include "stores/ConsignItems.h"

namespace modules::consign {

namespace {

using config::ConsignEvent;

void forgetOffers() {
    stores::CustomPools::consignItems().removeAll();
    stores::consignData().typeIndex = 0;
}

class ConsignController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {
            handles(UiEvent::MSG_CONSIGN_WINDOW_DISPLAY, &ConsignController::show),
            handles(config::BagEventList::BAG_TO_CONSIGN, &ConsignController::bagToConsign),
            handles(ConsignEvent::DO_SELL_SUCCESS, [this] { window_.ifOpen(&ConsignWindow::doSellSuccess); }),
            handles(ConsignEvent::CONSIGN_REFRESH, [this] { window_.ifOpen(&ConsignWindow::showData); }),
            handles(ConsignEvent::BUY_SEARCH, [this] { window_.ifOpen(&ConsignWindow::buySearch); }),
            handles(ConsignEvent::SELECT_SEARCH_NAME, &ConsignController::selectItemName)};
    }

    void show() {
        window_.closed = {this, forgetOffers};
        if (!window_.isOpen()) window_.open();
    }
    void bagToConsign(Ref<config::ItemVo> item) {
        if (item) window_.ifOpen(&ConsignWindow::bagToConsign, *item);
    }
    void selectItemName(const std::string& name) { window_.ifOpen(&ConsignWindow::selectItemName, name); }

    WindowSlot<ConsignWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    application.addCommand(ConsignEvent::CONSIGN_DATA_RECEIVE, consignCommond);
    application.addObserver(make<ConsignController>());
}

} // namespace modules::consign
