// Opens the money tree's window and passes the server's answers on to it.
#include "config/events/CoinsTreeActionEvents.h"
#include "framework/Application.h"
#include "modules/coinsTree/CoinsTreeNetLogic.h"
#include "modules/coinsTree/views/CoinsTreeWindow.h"

namespace modules::coinsTree {

namespace {

// COINS_TREE_SHOW opens the window; the other events go through ifOpen and do nothing without an
// open window. The hero's figures are not lost then, since they are written to CoinsTreeData
// before the events are raised.
class CoinsTreeController final : public framework::Observer {
    framework::EventList localEvents() override {
        using Events = config::CoinsTreeActionEvents;
        using Window = CoinsTreeWindow;
        return {handles(UiEvent::COINS_TREE_SHOW, [this] { window_.open(); }),
                handles(Events::UPDATE_EXP_LEVEL, &CoinsTreeController::updateExpLevel),
                handles(Events::UPDATE_SELF_INFO, [this] { window_.ifOpen(&Window::updateSelfInfo); }),
                handles(Events::UPDATE_FRIEND_WATERING,
                        [this] { window_.ifOpen(&Window::updateFriendWatering); }),
                handles(Events::UPDATE_GET_COINS, [this] { window_.ifOpen(&Window::getCoinsSuccess); }),
                handles(Events::UPDATE_RECORD, [this] { window_.ifOpen(&Window::updateRecord); }),
                handles(UiEvent::LOCK_FRIEND_WATERING, [this](bool takesTouches) {
                    // False comes from a friend's water button, true from a failed answer.
                    window_.ifOpen(&Window::lockFriendWatering, takesTouches);
                })};
    }

    // The figures travel as arguments because CoinsTreeData keeps only the hero's experience and
    // level, not a friend's.
    void updateExpLevel(int32_t owner, int32_t exp, int32_t level) {
        window_.ifOpen(&CoinsTreeWindow::updateExpLevel, owner, exp, level);
    }

    WindowSlot<CoinsTreeWindow> window_;
};

} // namespace

// Both registrations are needed: the commands turn the server's answers into the events that the
// observer handles.
void addController(framework::Application& application) {
    addCommands(application);
    application.addObserver(make<CoinsTreeController>());
}

} // namespace modules::coinsTree
