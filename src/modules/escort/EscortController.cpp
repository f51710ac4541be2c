/*
 * Connects the escort's events and server messages with its three windows and with the stored
 * state of the cart. The controller's slots open and close the windows on events. The free
 * functions below take in the messages: they write to unityStore() or to Transporter first and
 * then raise an event or signal, so that whoever listens reads the new state. addController binds
 * all of it to the application, including the check made every minute for an end that is near.
 */
#include "modules/escort/EscortController.h"

#include "config/events/UnityActionEvent.h"
#include "config/events/UnityEventLists.h"
#include "framework/Application.h"
#include "modules/escort/CarSkillPage.h"
#include "modules/escort/views/CarSOSWindow.h"
#include "modules/escort/views/CarWindow.h"
#include "modules/guild/UnityLogic.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/roles/Transporter.h"
#include "net/Handlers.h"
#include "net/Ranges.h"
#include "net/messages/SmallActionType.h"
#include "stores/ActivityMask.h"
#include "stores/CustomRoles.h"
#include "stores/UnityCustonRoles.h"
#include "stores/UnityLinkManage.h"
#include "widgets/Announce.h"

namespace modules::escort {

using Events = config::UnityEventLists;
using Activity = stores::ActivityConstType;
using stores::UnityLinkManage;
using Answer = net::PlayerSmallActionReceiveVo;

namespace {

// The bar shows REPAIR_SKILL and the two ids after it, with their uses taken from the cart and the
// cart's health above them.
constexpr SkillSet cartSkills = {UnityCarLogic::REPAIR_SKILL, UnityCarLogic::cartSkillUses, true};

// Follows the time of both kinds of escort, so one button serves the private cart and the guild's.
struct CarEctypeInfo final : SkillsButton {
    CarEctypeInfo()
        : SkillsButton(Events::OPEN_CARSKILL_WINDOW,
                       {Activity::ACTIVITY_PRIVATE_CAR, Activity::ACTIVITY_UNITY_CAR}) {}

    void construct() override {
        SkillsButton::construct();
        exitBtn_->setName("escortButton");
        setSkins(skin("CarBtnNormal"), skin("CarBtnDown"));
    }
    void updateEctype() override {}
};

// Owns the slots of the three windows. REMOVE_UNITYCAR_ICON closes all of them, whereas
// SHOW_UNITYCAR_ICON closes only the cart window.
class EscortController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(Events::OPEN_UNITYCAR_WINDOW,
                        [this](bool staysOpen) { window_.open()->penetrateabled = staysOpen; }),
                handles(Events::CLOSE_UNITYCAR_WINDOW, [this] { window_.close(); }),
                handles(Events::SHOW_UNITYCAR_ICON, [this] { window_.close(); }),
                handles(Events::REMOVE_UNITYCAR_ICON, &EscortController::closeAll),
                handles(Events::OPEN_CARSKILL_WINDOW,
                        [this](const Rect& button) { CarSkillPage::toggle(skills_, cartSkills, button); }),
                handles(Events::CLOSE_CARSKILL_WINDOW, [this] { skills_.close(); }),
                handles(UiEvent::MSG_CD_RECEIVE, [this] { skills_.ifOpen(&CarSkillPage::showCd); }),
                handles(Events::OPEN_UNITYCAR_SOS_WINDOW, &EscortController::openHelpWindow),
                handles(Events::CHECK_UNITY_HELP, [this] { help_.ifOpen(&CarSOSWindow::refresh); }),
                handles(Events::CLOSE_UNITYCAR_SOS_WINDOW, [this] { help_.close(); })};
    }

    void openHelpWindow(bool staysOpen) {
        // Set before the window opens. A normal close empties the list of calls for help; an
        // interrupted one keeps it, so the window can come back with the same calls.
        help_.closed = {this, [] {
                            if (!isInterrupted()) guild::unityStore().helps.clear();
                        }};
        // staysOpen is copied into the function, which therefore does not depend on this call
        // still running. The refresh fills the window with the calls already in the store.
        const auto open = [=, this] {
            const auto window = help_.open();
            window->penetrateabled = staysOpen;
            window->refresh();
            return window;
        };
        announce(open, {.valid = CarSOSWindow::keepCurrent});
    }

    void closeAll() {
        window_.close();
        help_.close();
        skills_.close();
    }

    WindowSlot<CarWindow> window_;
    WindowSlot<CarSkillPage> skills_;
    WindowSlot<CarSOSWindow> help_;
};

// Stamps the request with the local clock, because the time left is counted from its arrival. It
// must be in the store before the events are raised: the first opens the window, the second
// refreshes one that is already open.
void keepHelpRequest(Ref<net::UnityHelpVo> request) {
    request->startTime = uint32_t(platform::clock().now());
    guild::unityStore().helps.add(request);
    net::raise(Events::OPEN_UNITYCAR_SOS_WINDOW);
    net::raise(Events::CHECK_UNITY_HELP);
}

// The answer is copied into the store before the window is opened, so the award is there when the
// window or a listener of updateUnityCar looks for it.
void keepCartAward(const Answer& answer) {
    guild::unityStore().unityCarAwardVo = net::copyOf(answer);
    net::raise(Events::OPEN_UNITYCAR_WINDOW);
    UnityLinkManage::updateUnityCar();
}

void tellCartGone() {
    announce({.text = "运镖活动时间结束，你的镖车消失了", .buttons = Alert::YES});
}

// Where the hero's cart is, and where it goes.
void placeCart(const Answer& answer) {
    using scene::Transporter;
    // Without a record, or without a figure for it on the canvas, the cart cannot be refreshed
    // directly.
    const config::PlayerVo* const record = stores::CustomPools::customRoles().myTransportor();
    if (auto* const cart = record ? scene::RoleCanvas::figure<Transporter>(record->id) : nullptr)
        return cart->refreshData(answer.params);
    // The position is remembered instead: params 6 and 7 are the tile and params 3 the scene. All
    // of it is set before followHandler is called.
    Transporter::lastTile =
        Transporter::Cell{net::asCoordinate(answer.params[6]), net::asCoordinate(answer.params[7])};
    Transporter::lastSceneID = answer.params[3];
    Transporter::followHandler();
}

// Accepts only the hero's own cart and replaces the stored one as a whole, so no count of an
// earlier cart survives.
void keepCart(const Answer& sync) {
    constexpr int32_t firstSkill = 8000, skills = 3;
    if (sync.params[0] != stores::heroId()) return;
    const auto cart = make<stores::UnityCarTempVo>();
    cart->id = uint32_t(sync.params[0]);
    cart->level = uint32_t(sync.params[2]);
    // Params 5, 6 and 7 become the counts of skills 8000, 8001 and 8002; cartSkillUses looks them
    // up by the same ids.
    for (int32_t i = 0; i < skills; ++i) cart->counts[firstSkill + i] = sync.params[size_t(5 + i)];
    guild::unityStore().unityCarTempVo = cart;
    UnityLinkManage::updateUnityCar();
}

} // namespace

void addController(framework::Application& application) {
    application.addObserver(make<EscortController>());
    application.addCommand(config::UnityActionEvent::UNITY_HELP_COMMAND, keepHelpRequest);
    using Small = net::PlayerSmallActionType;
    net::SmallActions::handlers[Small::MSG_UNITY_CAR_AWARD].on(&application, keepCartAward);
    net::SmallActions::handlers[Small::MSG_SMALL_ACTION_UNITY_CAR_END].on(&application, tellCartGone);
    net::SmallActions::handlers[Small::MSG_TRANSPORTERROAD].on(&application, placeCart);
    net::SyncInfo::handlers[net::SyncInfoType::SYNC_UNITY_CAR].on(&application, keepCart);
    // The warning's time range is made for this rhythm, so another interval could repeat the
    // warning or miss it.
    net::HeartBeat::everyMinute.on(&application, UnityCarLogic::openEnd2Hint);
}

Ref<UiPage> makeCarEctypeInfo() {
    return make<CarEctypeInfo>();
}

} // namespace modules::escort
