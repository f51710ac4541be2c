// Opens the money tree's window and passes the server's answers on to it.
#include "config/events/CoinsTreeActionEvents.h"
#include "framework/Application.h"
#include "modules/coinsTree/CoinsTreeNetLogic.h"
#include "modules/coinsTree/views/CoinsTreeWindow.h"

namespace modules::coinsTree {

namespace {

class CoinsTreeController final : public framework::Observer {
public:
    CoinsTreeController() : Observer("CoinsTreeController") {}

    framework::EventList localEvents() override {
        using Events = config::CoinsTreeActionEvents;
        using Self = CoinsTreeController;
        return {handles(UiEvent::COINS_TREE_SHOW, &Self::show),
                handles(Events::UPDATE_EXP_LEVEL, &Self::updateExpLevel),
                handles(Events::UPDATE_SELF_INFO, &Self::tell<&CoinsTreeWindow::updateSelfInfo>),
                handles(Events::UPDATE_FRIEND_WATERING, &Self::tell<&CoinsTreeWindow::updateFriendWatering>),
                handles(Events::UPDATE_GET_COINS, &Self::tell<&CoinsTreeWindow::getCoinsSuccess>),
                handles(Events::UPDATE_RECORD, &Self::tell<&CoinsTreeWindow::updateRecord>),
                handles(UiEvent::LOCK_FRIEND_WATERING, &Self::lockFriendWatering)};
    }

private:
    void show() { window_.open(); }
    void updateExpLevel(int32_t owner, int32_t exp, int32_t level) {
        window_.ifOpen(&CoinsTreeWindow::updateExpLevel, owner, exp, level);
    }
    void lockFriendWatering(bool takesTouches) {
        window_.ifOpen(&CoinsTreeWindow::lockFriendWatering, takesTouches);
    }
    template <auto update>
    void tell() {
        window_.ifOpen(update);
    }

    WindowSlot<CoinsTreeWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    addCommands(application);
    application.addObserver(make<CoinsTreeController>());
}

} // namespace modules::coinsTree
