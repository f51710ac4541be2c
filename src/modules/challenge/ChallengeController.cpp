// Opens the challenge window, the sweep and score windows, and the pop-ups of a ranking duel.
#include "config/events/ChallengeEventLists.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/ScriptEvent.h"
#include "framework/Application.h"
#include "modules/challenge/MultiplayerNetLogic.h"
#include "modules/challenge/RodeoNetAction.h"
#include "modules/challenge/SimpleFbNetLogic.h"
#include "modules/challenge/StoryFbManage.h"
#include "modules/challenge/StoryFbNetAction.h"
#include "modules/challenge/views/ChallengeWindow.h"
#include "modules/challenge/views/rodeo/RodeoAlerts.h"
#include "modules/challenge/views/rooms/MultiplayerPage.h"
#include "modules/challenge/views/story/StoryFbPage.h"
#include "modules/challenge/views/story/StoryScoreWindow.h"
#include "modules/challenge/views/story/StorySweepWindow.h"
#include "modules/openSystem/ChallengeTab.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/ShieldOperateManager.h"
#include "net/LoginNetActions.h"
#include "stores/ChatCommonData.h"
#include "stores/RodeoCustomRoles.h"
#include "stores/StoryCommon.h"
#include "widgets/Announce.h"
#include "widgets/TreeStructManager.h"

namespace modules::challenge {

using Events = config::ChallengeEventLists;

namespace {

// Keeps one slot for each of the three windows and turns events into calls on them. Events can
// arrive while a window is closed, so the handlers check the slot first: show(), showScore() and
// the sweep's open event create a window, while chat lines, room updates and the close events of a
// sweep stage act only on one that is open.
class ChallengeController final : public framework::Observer {
public:
    void construct() override {
        Observer::construct();
        // Opening from the tree brings no invitation, so show() gets an empty value and leaves the
        // tab alone.
        TreeStructManager::root("ChallengeController").on(this, [this](bool stays) { show(stays, {}); });
    }

    framework::EventList localEvents() override {
        using Self = ChallengeController;
        return {
            handles(UiEvent::CHALLENGE_SHOW_WINDOW, &Self::show),
            handles(Events::OPEN_PAGE_TO_INDEX, &Self::openPage),
            handles(Events::CLOSE_CHALLENGE_WINDOW, [this] { window_.close(); }),
            handles(UiEvent::MSG_CHAT_APP, &Self::showChat),
            handles(Events::CHALLENGE_STORYFB_CHANGE, [] { StoryFbManage::changeFb(); }),
            handles(Events::CHALLENGE_STORY_SCORE_SHOW, &Self::showScore),
            handles(Events::CHALLENGE_STORY_SWEEP_OPEN_WINDOW,
                    [this](int32_t type) { sweep_.open()->setType(type); }),
            handles(Events::CHALLENGE_STORY_SWEEP_CLOSE_READY,
                    [this] { closeSweepAt(StorySweepWindow::READY); }),
            handles(Events::CHALLENGE_STORY_SWEEP_CLOSE_STEP,
                    [this] { closeSweepAt(StorySweepWindow::RUNNING); }),
            handles(Events::CLOSE_STORY_SWEEP_WINDOW, [this] { sweep_.close(); }),
            handles(config::PlayerActionEvents::CHANGE_SCENE_COMPLETE, &Self::onScene),
            handles(Events::CHALLENGE_RODEO_ATTACK_RESULT, &Self::onDuelResult),
            handles(UiEvent::MULTIP_PLAYER_ROOM_LIST_SHOW,
                    [this] { tellRooms(&MultiplayerPage::updateRoomList); }),
            handles(UiEvent::MULTIP_PLAYER_ROOM_INFO_SHOW,
                    [this] { tellRooms(&MultiplayerPage::updateRoomInfo); }),
            handles(UiEvent::MULTIP_PLAYER_REMOVE_PLAYER, [this] { tellRooms(&MultiplayerPage::quitInfo); })};
    }

private:
    // An invitation is a record of `roomId` and `mapId`.
    void show(bool staysOpen, const Value& invitation) {
        // Sent before the check below, so the story data is requested even when the window is then
        // refused.
        StoryFbNetAction::requestLevyDataStroyFb();
        if (!scene::ShieldOperateManager::allows(scene::ShieldType::CHALLENGE)) return;
        // Must be read before open(), after which the slot is open in any case. It limits
        // requestSmallInfo() to a real opening, while a repeated show event only updates the
        // window.
        const bool wasOpen = window_.isOpen();
        const auto window = window_.open();
        window->penetrateabled = staysOpen;
        if (!wasOpen) net::LoginNetActions::requestSmallInfo();
        if (!invitation.isRecord()) return;
        // The rooms tab is selected first, because enterRoom() needs its page. rooms() can still
        // return null, and the invitation is then dropped.
        window->select(openSystem::ChallengeTab::ROOMS);
        if (MultiplayerPage* const page = rooms())
            page->enterRoom(uint32_t(invitation["roomId"].integer()),
                            uint32_t(invitation["mapId"].integer()));
    }

    // The page counts from 1, and 0 is the default one.
    void openPage(int32_t tab, int32_t page, const Value& cell, int32_t mode) {
        // show() may refuse to open the window, which is why the slot is tested again below
        // instead of being relied on.
        if (!window_.isOpen()) show(false, {});
        const auto window = window_.get();
        if (!window) return;
        window->select(tab);
        // Checked after select(), so the page is touched only if the story tab is really the one
        // shown. The page is passed on counting from 0: page 3 becomes 2, and the default 0
        // becomes -1. An absent cell is also passed as -1.
        if (window->isShown(openSystem::ChallengeTab::STORY))
            window->page<StoryFbPage>()->goToPage(page - 1, cell.isNull() ? -1 : cell.integer(), mode);
    }

    void showChat(const stores::ChatOutputVo& line) {
        // The same line goes to both places, since the sweep window and the rooms page each have a
        // chat display and may be open together.
        sweep_.ifOpen(&StorySweepWindow::showChat, line);
        if (MultiplayerPage* const page = rooms()) page->showChat(line);
    }

    void showScore() {
        net::raise(config::ScriptEvent::MSG_SCRIPT_LEAVE); // a cut-scene may have changed the hero's look
        // The window is opened and filled only when announce() calls this, which may be later than
        // the event.
        const auto open = [this] {
            const auto window = score_.open();
            window->showData();
            return window;
        };
        // showData() needs the award, so the announcement counts as valid only while the store
        // still holds one. The test reads the store each time it is called and keeps no copy.
        announce(open, {.valid = [] { return stores::StoryCommon::getInstance().storyPassAward != nullptr; },
                        .inTutorial = true});
    }

    void closeSweepAt(int32_t type) {
        // The type must match, so an event that ends the ready stage cannot close a sweep that is
        // already running, and the other way round.
        if (sweep_.isOpen() && sweep_.get()->sweepType() == type) sweep_.close();
    }

    void onScene() {
        // Runs after every change of scene, and the countdown belongs to the arena alone.
        if (scene::SceneLogic::isInRodeoScene()) showRodeoCountdown();
    }

    void onDuelResult(Ref<net::GameHintVo> result) {
        // Stored first, because showRodeoResult() takes no argument and has to find the result in
        // the store.
        stores::CustomPools::rodeoRoles().resultVo = std::move(result);
        showRodeoResult();
    }

    // Null while the window is closed, so callers must test the result before using it.
    MultiplayerPage* rooms() const {
        return window_.isOpen() ? window_.get()->page<MultiplayerPage>() : nullptr;
    }

    // Takes the update as a pointer to a member, so that the three room events share one null
    // check. An update without a page is dropped, and the page has to read the store when it is
    // opened later.
    void tellRooms(void (MultiplayerPage::*update)()) {
        if (MultiplayerPage* const page = rooms()) (page->*update)();
    }

    WindowSlot<ChallengeWindow> window_;
    WindowSlot<StorySweepWindow> sweep_;
    WindowSlot<StoryScoreWindow> score_;
};

} // namespace

// The commands and the observer work in pairs. For example, the room list command stores a page of
// rooms and raises MULTIP_PLAYER_ROOM_LIST_SHOW, which the observer passes on to updateRoomList().
void addController(framework::Application& application) {
    StoryFbNetAction::addCommands(application);
    SimpleFbNetLogic::addCommands(application);
    RodeoNetAction::addCommands(application);
    MultiplayerNetLogic::addCommands(application);
    application.addObserver(make<ChallengeController>());
}

} // namespace modules::challenge
