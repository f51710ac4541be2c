// Opens an NPC's shop when its goods arrive. Purchases go through the goods' detail box.
#include "config/events/BagEventList.h"
#include "framework/Application.h"
#include "modules/npcShop/views/NpcShopWindow.h"
#include "net/messages/ItemMessages.h"

namespace modules::npcShop {

namespace {

// Keeps one shop window and passes events on to it. A price request starts in a tapped cell of
// that window and comes back through here, so the cells need not know their window.
class NpcShopController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::NPC_SHOP_OPEN, &NpcShopController::showGoods),
                handles(UiEvent::NPC_SHOP_ITEM_PRICE, &NpcShopController::showPrice),
                handles(config::BagEventList::BAG_REFRESH,
                        [this] { window_.ifOpen(&NpcShopWindow::refreshBag); })};
    }

    void showGoods(Ref<net::NpcShopReceiveVo> stock) {
        // An open window is refilled whatever the message's action is, even without a message. A
        // closed one opens just for NORMAL_SHOP_OPEN, and fills itself in construct().
        if (window_.isOpen())
            window_.get()->showData();
        else if (stock && stock->action == net::NpcShopReceiveVo::NORMAL_SHOP_OPEN)
            window_.open();
    }
    void showPrice(Ref<config::NpcShopItemVo> goods) {
        if (goods) window_.ifOpen(&NpcShopWindow::showPriceOf, goods->type);
    }

    WindowSlot<NpcShopWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    application.addObserver(make<NpcShopController>());
}

} // namespace modules::npcShop
