// Opens the guild's windows and passes the guild's events on to them.
#include "config/TimeHelpers.h"
#include "config/events/UnityEventLists.h"
#include "framework/Application.h"
#include "modules/guild/ContestLogic.h"
#include "modules/guild/UnityCommands.h"
#include "modules/guild/UnityNetLogic.h"
#include "modules/guild/UnityPages.h"
#include "modules/guild/views/DonateWindow.h"
#include "modules/guild/views/UnityAlly.h"
#include "modules/guild/views/UnityInviteWindow.h"
#include "modules/guild/views/UnityLogWindow.h"
#include "modules/guild/views/UnityWindow.h"
#include "modules/scene/roles/Transporter.h"
#include "stores/ActivityLinkManage.h"
#include "stores/ActivityMask.h"
#include "widgets/Announce.h"

namespace modules::guild {

using config::UnityEventLists;

namespace {

// Listens for the guild's UI events and owns the five window slots. An event either opens, closes
// or updates a window, or marks one of the shared UnityPages as changed, so that the views which
// show that page need not be known here.
class UnityController final : public framework::Observer {
public:
    UnityController() : Observer("FactionController") {}

    // The handlers are member functions of this object or lambdas that capture it, so the
    // controller has to outlive its registration.
    framework::EventList localEvents() override {
        using Self = UnityController;
        return {
            handles(UiEvent::UNITY_WINDOW_DISPLAY, &Self::unityWindowDisplay),
            handles(UiEvent::UPDATE_UNITY_STATE, &Self::updateUnityState),
            handles(UiEvent::UPDATE_UNITY_INFO, &Self::updateUnityInfo),
            handles(UiEvent::UPDATE_UNITY_LIST_INFO, [] { UnityPages::guilds.changed(); }),
            handles(UiEvent::UPDATE_UNITY_LIST_REQUEST_INFO, [] { UnityPages::guilds.changed(); }),
            handles(UiEvent::UPDATE_UNITY_MEMEBER_LIST_INFO, [] { UnityPages::members.changed(); }),
            handles(UiEvent::UPDATE_UNITY_REQUEST_LIST_INFO, [] { UnityPages::joinRequests.changed(); }),
            handles(UiEvent::UPDATE_UNITY_ALLY_LIST_INFO, [] { UnityPages::allies.changed(); }),
            handles(UiEvent::UPDATE_UNITY_ALLY_REQUEST_LIST_INFO, [] { UnityPages::allyRequests.changed(); }),
            handles(UiEvent::UPDATE_UNITY_LOGS, [] { UnityPages::logs.changed(); }),
            handles(UiEvent::UNITY_DONATE_WINDOW_DISPLAY, [this] { donate_.open(); }),
            handles(UiEvent::UNITY_INVITE_SHOW, &Self::unityInviteShow),
            handles(UnityEventLists::OPEN_LOG_WINDOW, [this] { log_.open(); }),
            handles(UnityEventLists::OPEN_ALLY_WINDOW, [this] { ally_.open(); }),
            handles(UnityEventLists::SHOW_UNITYCAR_ICON, &Self::showUnityCarIcon),
            handles(UnityEventLists::REMOVE_UNITYCAR_ICON, [] { scene::Transporter::endOfActive(); })};
    }

private:
    // Does nothing while the window is open, so a second request does not switch the tab the
    // player is on. Before the hero's record exists there is nothing to show, and the request is
    // dropped.
    void unityWindowDisplay(int32_t tab) {
        if (!window_.isOpen() && stores::hero()) window_.open()->setSelectedPage(uint32_t(tab));
    }

    // Runs both when a guild is gained and when it is lost. Donations, logs and allies mean
    // nothing without a guild, so those windows close, while the main window stays and is told to
    // update itself.
    void updateUnityState() {
        if (!unityStore().isHasUnity()) {
            donate_.close();
            log_.close();
            ally_.close();
        }
        window_.ifOpen(&UnityWindow::updateUnityState);
    }

    void updateUnityInfo() {
        stores::UnityLinkManage::updateUnityInfo();
        stores::UnityLinkManage::updateUnityData();
    }

    // Serves a new invitation as well as the removal of the last one: an empty list closes the
    // window instead of opening it.
    void unityInviteShow() {
        if (unityStore().inviteJoinUnity.empty()) return invite_.close();
        const auto open = [this] {
            const auto window = invite_.open();
            window->updateData();
            return window;
        };
        // The player may react to the announcement late, when the invitations have already been
        // answered or dropped, so the condition reads the list anew instead of keeping the result
        // from above.
        announce(open, {.valid = [] { return !unityStore().inviteJoinUnity.empty(); }});
    }

    // The main screen has put up its escort button by now, and gets the time that is left.
    void showUnityCarIcon() {
        UnityNetLogic::requestCarSyncInfo();
        const int32_t type = UnityLogic::curCarActivityType();
        // With no escort activity running there is no end time to look up, and the button's time
        // is left as it is.
        if (type == 0) return;
        const uint32_t end = stores::ActivityMask::getInstance().getActivityEndTime(type);
        // The end time is an absolute moment; getSeconds turns it into the seconds that remain,
        // which is what the button counts down.
        stores::ActivityLinkManage::updateActivityTime(type, int32_t(config::UtcUtil::getSeconds(end)));
    }

    WindowSlot<UnityWindow> window_;
    WindowSlot<DonateWindow> donate_;
    WindowSlot<UnityInviteWindow> invite_;
    WindowSlot<UnityLogWindow> log_;
    WindowSlot<UnityAlly> ally_;
};

} // namespace

// Registers the handlers of the server's messages first, then the controller that reacts to the
// events about the store.
void addController(framework::Application& application) {
    addActionCommand(application);
    addServiceCommands(application);
    addContestCommands(application);
    application.addObserver(make<UnityController>());
}

} // namespace modules::guild
