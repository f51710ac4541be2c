// Shows the main screen from the entry into the world until the logout, and passes the game's events to it.
#include "config/events/ATTEventList.h"
#include "config/events/AutoPlayEvent.h"
#include "config/events/BagEventList.h"
#include "config/events/ChallengeEventLists.h"
#include "config/events/GiftBagEvents.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/TeamEventList.h"
#include "config/events/UnityEventLists.h"
#include "framework/Application.h"
#include "modules/mainUi/views/MainUi.h"
#include "widgets/UiContainer.h"

namespace modules::mainUi {

using config::ATTEventList;
using config::PlayerActionEvents;
using framework::EventEntry;

namespace {

// The view exists only between the display event and the logout, while this observer stays
// registered and keeps its handlers. That is why each passed event looks up view_ when it arrives,
// and why an early or late event does no harm. State that must outlive a logout does not belong in
// the view.
class MainUiController final : public framework::Observer {
    // Each row ties one event to one method. The display and logout events act on the controller
    // itself. The short form of pass() calls a method of the view, and the long form first picks
    // one of the view's pieces, so USER_ATT_COINS ends in selfInfo's refresh(). Several events may
    // share a method, as the changes of health, mana and level do with updateRole().
    framework::EventList localEvents() override {
        return {
            handles(UiEvent::MSG_MAINUI_DISPLAY, &MainUiController::display),
            // Each login gets a new view, so that nothing of the last role can remain.
            handles(config::Messages::MSG_LOGIN_OUT, [this] { drop(view_); }),
            pass(UiEvent::ROLE_SELF_INIT, &MainUi::initHeroInfo),
            pass(UiEvent::MSG_UI_VISIBLE, &MainUi::show),
            pass(PlayerActionEvents::CHANGE_SCENE_COMPLETE, &MainUi::enterScene),
            pass(config::AutoPlayEvent::CHANGE_LOWFLOW, &MainUi::updateLowFlow),
            // Roles
            pass(UiEvent::ROLE_ATT_HP, &MainUi::updateRole),
            pass(ATTEventList::ROLE_ATT_MAXHP, &MainUi::updateRole),
            pass(ATTEventList::ROLE_ATT_MP, &MainUi::updateRole),
            pass(ATTEventList::ROLE_ATT_MAXMP, &MainUi::updateRole),
            pass(ATTEventList::ROLE_ATT_LEVEL, &MainUi::updateRole),
            pass(ATTEventList::USER_ATT_CASH, &MainUi::selfInfo, &SelfPlayerInfo::refresh),
            pass(ATTEventList::USER_ATT_TICKET, &MainUi::selfInfo, &SelfPlayerInfo::refresh),
            pass(ATTEventList::USER_ATT_COINS, &MainUi::selfInfo, &SelfPlayerInfo::refresh),
            pass(UiEvent::AUTO_CHANGE_PKMODE, &MainUi::selfInfo, &SelfPlayerInfo::setPkMode),
            pass(config::BagEventList::ROLE_REFRESH, &MainUi::selfInfo, &SelfPlayerInfo::setPkMode),
            pass(UiEvent::ROLE_SELECTED, &MainUi::otherInfo, &OtherPlayerInfo::select),
            pass(UiEvent::SOCIAL_UPDATE_TEAM_INFO, &MainUi::teamList, &TeamMainList::refresh),
            pass(config::TeamEventList::TEAM_MAIN_INFO_REFRESH, &MainUi::teamList, &TeamMainList::refreshFor),
            // Controls
            pass(UiEvent::MSG_CLICK_JOYSTICK, &MainUi::joystick, &Joystick::onTouchBegin),
            pass(PlayerActionEvents::PLAYER_WALK_TOBECONTINUE, &MainUi::joystick, &Joystick::toBeContinue),
            pass(UiEvent::MSG_CD_RECEIVE, &MainUi::skillButtons, &SkillButtons::showCD),
            pass(UiEvent::MAIN_UI_SKILL_REFRESH, &MainUi::skillButtons, &SkillButtons::setSkillStatu),
            pass(UiEvent::HIDE_SHOW_PLAYER, &MainUi::skillButtons, &SkillButtons::refreshShowBtn),
            pass(ATTEventList::USER_ATT_DRUG_UPDATE, &MainUi::skillButtons, &SkillButtons::updateDrugs),
            pass(UiEvent::MSG_CHAT_APP, &MainUi::bottomBar, &BottomBar::appendChatInfo),
            pass(UiEvent::OPEN_MAIN_BUTTON, &MainUi::bottomBar, &BottomBar::openMainButton),
            // Panels
            pass(UiEvent::MSG_TASK_FOLLOW_REFRESH, &MainUi::panels, &SidePanels::taskRefresh),
            pass(UiEvent::SHOW_TASKFLOOWLIST, &MainUi::panels, &SidePanels::showTaskFollow),
            pass(config::UnityEventLists::SHOW_UNITYCAR_ICON, &MainUi::panels, &SidePanels::showEscort),
            pass(config::UnityEventLists::REMOVE_UNITYCAR_ICON, &MainUi::panels,
                 &SidePanels::removeAlwaysShown),
            pass(UiEvent::SHOW_HIDE_CITY_WAR_SKILL, &MainUi::panels, &SidePanels::cityWarShow),
            pass(config::GiftBagEvents::REFRESHMAN_GIFT_SHOWICON, &MainUi::panels,
                 &SidePanels::refreshmanShow),
            pass(UiEvent::CHALLENGE_SHOW, &MainUi::challengeShow),
            pass(config::ChallengeEventLists::SEARCH_TARGET_ID, &MainUi::searchTarget),
            // Tutorial
            pass(UiEvent::ADD_SKILL_TO_MAIN, &MainUi::addSkillToMain),
            pass(UiEvent::ADD_ITEM_TO_MAIN_BUTTON, &MainUi::addItemToMainButton),
            pass(UiEvent::SHOW_AUTOPLAY_GUIDE, &MainUi::mapFrame, &MapFrame::showAutoPlayGuide),
            pass(UiEvent::SHOW_CHALLANGE_QUIT_GUIDE, &MainUi::panels, &SidePanels::showChallangeQuitGuide),
            pass(UiEvent::JUMP_GUIDE, &MainUi::showJumpGuide),
            pass(UiEvent::JUMP_GUIDE_HIDE, &MainUi::hideJumpGuide),
        };
    }

    // Passes an event to the view, or to one of its pieces. Without a view the event is ignored.
    template <class Event, class... Parameters>
    EventEntry pass(const Event& event, void (MainUi::*method)(Parameters...)) {
        // The parameter types are deduced from the method, so its signature has to match what the
        // event carries. The local copy of the reference keeps the view's memory alive until the
        // call returns, even if the method sets off a logout that drops view_.
        return handles(event, [=, this](Parameters... values) {
            if (const auto view = view_) std::invoke(method, *view, std::forward<Parameters>(values)...);
        });
    }
    // The piece is given as a pointer to a member of MainUi and is looked up anew for each event,
    // so the view may replace a piece at any time. Only the view is tested for null: a piece named
    // in the table must exist before its first event arrives.
    template <class Event, class Piece, class... Parameters>
    EventEntry pass(const Event& event, Ref<Piece> MainUi::*piece, void (Piece::*method)(Parameters...)) {
        return handles(event, [=, this](Parameters... values) {
            if (const auto view = view_)
                std::invoke(method, *((*view).*piece), std::forward<Parameters>(values)...);
        });
    }

    void display() {
        Container* const layer = UiContainer::get(UiContainer::MAIN);
        // A repeated display event keeps the view that is already there. Without a layer nothing
        // is made, and view_ stays null, so that a later event can try again.
        if (view_ || !layer) return;
        // This concerns the layer itself; touches for children have a switch of their own,
        // setTouchChildren().
        layer->setTouchable(false);
        // Stored before it joins the layer, so that events raised while it is being added already
        // reach it.
        view_ = make<MainUi>();
        layer->addChildAt(view_, 0); // below the notices, which share the layer
    }

    // Null before the first display and again after each logout.
    Ref<MainUi> view_;
};

} // namespace

// To be called once for an application. Each controller knows only its own view, so a second one
// would put a second main screen into the same layer.
void addController(framework::Application& application) {
    application.addObserver(make<MainUiController>());
}

} // namespace modules::mainUi
