// Keeps track of whether the hero is alive, and shows the revive window while he is not.
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/RelifeEventList.h"
#include "framework/Application.h"
#include "modules/mount/MountData.h"
#include "modules/playerRelife/RelifeCommon.h"
#include "modules/playerRelife/RelifeNetLogic.h"
#include "modules/playerRelife/views/RelifeWindow.h"
#include "modules/scene/SceneLogic.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/messages/SmallActionType.h"
#include "stores/BagLinks.h"
#include "stores/Hero.h"

namespace modules::playerRelife {

using config::RelifeEventList;
using Answer = net::PlayerSmallActionReceiveVo;

namespace {

// Deaths of others are ignored. The record and the flag are stored before the signals go out,
// because the window opened by RELIFE_EVENT_SHOW reads both.
void RelifeDeadCommand(platform::Ref<config::DeadVo> death) {
    if (!death || int32_t(death->idBeKILL) != stores::heroId()) return;
    RelifeCommon::getInstance().deadVo = death;
    RelifeCommon::getInstance().isLife = false;
    ReliveManage::updateData();
    net::raise(RelifeEventList::RELIFE_EVENT_SHOW);
}

// Counts also while the hero has no figure, between two maps.
void onRevived(const Answer& answer) {
    if (answer.params[0] == stores::heroId()) RelifeCommon::getInstance().isLife = true;
}

// The flags are stored before the event, since updateStrongInfo() reads them from there. If no
// window is open they are merely kept.
void onAdvice(const Answer& answer) {
    RelifeCommon::getInstance().strongVo.emplace(answer.params.begin(), answer.params.end());
    net::raise(RelifeEventList::RELIFE_EVENT_STRONG);
}

// Opens the window by two routes. A death during play arrives as RELIFE_EVENT_SHOW and opens it at
// once. A hero who is already dead when his record arrives is only noted by onHeroRecord(), and
// onMapEntered() opens the window later.
class RelifeController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(RelifeEventList::RELIFE_EVENT_SHOW, &RelifeController::open),
                handles(RelifeEventList::RELIFE_EVENT_CLOSE, [this] { window_.close(); }),
                handles(RelifeEventList::RELIFE_EVENT_STRONG,
                        [this] { window_.ifOpen(&RelifeWindow::updateStrongInfo); }),
                handles(config::Messages::CREATEHERO, &RelifeController::onHeroRecord),
                handles(config::PlayerActionEvents::CHANGE_SCENE_COMPLETE, &RelifeController::onMapEntered)};
    }

    void open() {
        if (scene::SceneLogic::isInRodeoScene() || scene::SceneLogic::isWarfareScene()) return;
        // Closing first lets a second death start with its own countdown and texts instead of
        // those of the earlier window.
        window_.close();
        window_.open();
        // The answer comes back through onAdvice(), which passes it on to the window opened above.
        RelifeNetLogic::requestDeadStrong();
        mount::mountData().autoBlessing.stop();
        stores::AnimalLinkManage::updateMount();
    }

    // A request to revive, or its answer, may have been lost with the connection. Who killed him while he was
    // away is not told.
    void onHeroRecord(Ref<config::PlayerVo> hero) {
        if (!hero) return;
        RelifeCommon& state = RelifeCommon::getInstance();
        const bool livedBefore = std::exchange(state.isLife, hero->hp > 0);
        // A hero believed alive until now died unseen, so the stored record is of an earlier death
        // and is dropped. If he was already known to be dead, the record still fits and is kept.
        if (!state.isLife && livedBefore) state.deadVo = nullptr;
        comesDead_ = !state.isLife;
        // A window from before the new record is closed even if the hero is still dead;
        // onMapEntered() brings it back.
        window_.close();
    }
    void onMapEntered() {
        if (stores::hero() && stores::hero()->hp > 0) RelifeCommon::getInstance().isLife = true;
        // The exchange stands first so that the mark is cleared even when he turns out to be
        // alive. One hero record thus opens the window at most once.
        if (std::exchange(comesDead_, false) && !RelifeCommon::getInstance().isLife) open();
    }

    WindowSlot<RelifeWindow> window_;
    bool comesDead_ = false; // until he is on his map, which tells whether the window may open
};

} // namespace

// Connects the three server messages, the death command and the observer to the application.
void addController(framework::Application& application) {
    using net::SmallActions;
    SmallActions::handlers[net::PlayerSmallActionType::MSG_RELIFE].on(&application, onRevived);
    // The request in requestDeadStrong() and its answer share this type.
    SmallActions::handlers[net::PlayerSmallActionType::MSG_DEAD_STRONG].on(&application, onAdvice);
    SmallActions::handlers[net::PlayerSmallActionType::MSG_SMALL_ACTION_CANCEL_REBORN_PANEL].on(
        &application, [] { net::raise(RelifeEventList::RELIFE_EVENT_CLOSE); });
    application.addCommand(RelifeEventList::RELIFE_DEAD_COMMAND, RelifeDeadCommand);
    application.addObserver(platform::make<RelifeController>());
}

} // namespace modules::playerRelife
