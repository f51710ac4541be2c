#include "modules/challenge/ChallengeController.h"

#include "config/events/ChallengeEventLists.h"
#include "framework/Application.h"
#include "modules/challenge/ChallengeLinks.h"
#include "modules/challenge/StoryFbNetAction.h"
#include "modules/challenge/views/ChallengeWindow.h"
#include "modules/mainUi/ShieldOperateManager.h"
#include "net/LoginNetActions.h"
#include "widgets/TreeStructManager.h"

namespace modules::challenge {

using Events = config::ChallengeEventLists;

namespace {

class ChallengeController final : public framework::Observer {
public:
    static constexpr std::string_view NAME = "ChallengeController";

    ChallengeController() : Observer(std::string(NAME)) {}

    void construct() override {
        Observer::construct();
        TreeStructManager::root(NAME).on(this, [this](bool staysOpen) { show(staysOpen); });
    }

    framework::EventList localEvents() override {
        using Self = ChallengeController;
        return {handles(UiEvent::CHALLENGE_SHOW_WINDOW, &Self::show),
                handles(Events::OPEN_PAGE_TO_INDEX, &Self::openPage),
                handles(Events::CLOSE_CHALLENGE_WINDOW, &Self::closeWindow)};
    }

private:
    void show(bool staysOpen) {
        StoryFbNetAction::requestLevyDataStroyFb();
        if (!mainUi::ShieldOperateManager::allows(mainUi::ShieldType::CHALLENGE)) return;
        const bool wasOpen = window_.isOpen();
        window_.open()->penetrateabled = staysOpen;
        if (!wasOpen) net::LoginNetActions::requestSmallInfo();
    }

    void openPage(int32_t tab) {
        if (!window_.isOpen()) show(false);
        window_.ifOpen(&ChallengeWindow::select, tab);
    }

    void closeWindow() { window_.close(); }

    WindowSlot<ChallengeWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    StoryFbNetAction::addCommands(application);
    application.addObserver(make<ChallengeController>());
}

} // namespace modules::challenge
