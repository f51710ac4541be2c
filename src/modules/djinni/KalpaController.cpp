// Takes the kalpa's messages, and opens its window.
#include "config/events/BagEventList.h"
#include "config/events/ChallengeEventLists.h"
#include "framework/Application.h"
#include "framework/Observer.h"
#include "modules/djinni/DjinniData.h"
#include "modules/djinni/DjinniNetAction.h"
#include "modules/djinni/KalpaLogic.h"
#include "modules/djinni/views/KaplaInfoWindow.h"
#include "net/Handlers.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/PetCardMessages.h"
#include "stores/DreamLinkManage.h"
#include "stores/FlyRoles.h"
#include "stores/PokerDreamRoles.h"
#include "widgets/Announce.h"

namespace modules::djinni {

using stores::CustomPools;

namespace {

// The invitation is stored before its result is looked at, so one with a result other than 0 also
// replaces the last, but asks the player nothing.
void onInvitation(Ref<net::KaplaInviteReceVo> invitation) {
    if (!invitation) return;
    CustomPools::kaplaCustomPools().kaplaInviteVo = invitation;
    if (invitation->sResult != 0) return;
    // An acceptance names nobody: it is for the last invitation.
    announce({.text = inColour(colours::yellow, "[" + invitation->szName + "]") +
                      "邀请你参加他的渡劫，是否确定支援？"},
             DjinniNetAction::respondKaplaInvite, {}, {.name = "kalpaInvitation"});
}

// The same message lists the possible helpers for a kalpa and for a card battle.
void onCandidates(const net::PokerInviteReceVo& answer) {
    using Request = net::PetCardSendVo;
    // Players come in batches, and a separate message ends the list. Two batches and an end make
    // three messages but a single redraw.
    constexpr uint32_t batch = 1, complete = 2;
    // Only the end message signals the views; the check below then leaves, so players are taken
    // from batches alone.
    if (answer.nParam1 == complete) stores::DreamLinkManage::updateInvite();
    if (answer.nParam1 != batch) return;
    for (const auto& player : answer.vos) {
        // The action tells which request is being answered, and so both the store (kalpa or card
        // battle) and the list in it. Unknown actions are ignored.
        switch (int32_t(answer.sAction)) {
        case Request::REQUEST_KAPLA_FRIENDLIST:
            CustomPools::kaplaCustomPools().friends.add(player);
            break;
        case Request::REQUEST_KAPLA_UNITYLIST:
            CustomPools::kaplaCustomPools().unityMembers.add(player);
            break;
        case Request::REQUEST_POKER_FRIENDLIST:
            CustomPools::pokerDreamRoles().friends.add(player);
            break;
        case Request::REQUEST_POKER_UNITYLIST:
            CustomPools::pokerDreamRoles().unityMembers.add(player);
            break;
        default:
            break;
        }
    }
}

// Holds the kalpa window and links it to the interface events that toggle it, close it or bring a
// cooldown.
class KalpaController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(config::BagEventList::SHOW_KAPLA_WINDOW, &KalpaController::toggleWindow),
                handles(config::BagEventList::REMOVE_KAPLA_WINDOW, [this] { window_.close(); }),
                handles(UiEvent::MSG_CD_RECEIVE, &KalpaController::showCd)};
    }

    // An existing window is hidden or shown again, not closed. A new one needs a panel to stand
    // beside and a kalpa info that has already arrived; without either, nothing opens.
    void toggleWindow(Ref<DisplayObject> panel) {
        if (const auto window = window_.get()) return window->setVisible(!window->visible());
        if (panel && KalpaLogic::info()) window_.open()->standBeside(*panel);
    }

    // A cooldown reaches the window only while there is one; it is not kept here for a window
    // opened later.
    void showCd(const net::CDReceiveVo& coolDown) {
        window_.ifOpen(&KaplaInfoWindow::showCd, coolDown.cdId, coolDown.privateCdTime);
    }

    WindowSlot<KaplaInfoWindow> window_;
};

// Stores the free uses from which KalpaLogic works out costs, then signals the views. The store is
// filled first, because the signal carries no data and listeners have to read it there.
void keepFreeSkills(const net::PlayerSmallActionReceiveVo& sync) {
    CustomPools::kaplaCustomPools().kaplaSkillFreeVo = net::copyOf(sync);
    DjinniLinkManager::updateKapla();
}

} // namespace

// Registers the handlers of messages as commands and the window's events through an observer. The
// free skill counts come by another way, the table of sync handlers, and need their own entry.
void addController(framework::Application& application) {
    addCommands(application);
    application.addCommand(UiEvent::MSG_KAPLAINFO_COMMAND, KalpaLogic::onInfo);
    application.addCommand(UiEvent::MSG_KAPLAINVITE_COMMAND, onInvitation);
    application.addCommand(config::ChallengeEventLists::CHALLENGE_DREAM_COMMAND_POKERINVITE, onCandidates);
    net::SyncInfo::handlers[net::SyncInfoType::SYNC_KAPLA_SKILL_FREE].on(&application, keepFreeSkills);
    application.addObserver(make<KalpaController>());
}

} // namespace modules::djinni
