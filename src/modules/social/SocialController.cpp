// Opens the social window, the friend invitations and the experience bottle's pop-up, and takes other
// features' requests to add a friend or to invite a player to the team.
#include "config/events/FriendEventList.h"
#include "config/events/MailEvent.h"
#include "config/events/MentorEvents.h"
#include "config/events/TeamEventList.h"
#include "framework/Application.h"
#include "modules/social/FriendLogic.h"
#include "modules/social/MailLogic.h"
#include "modules/social/MarryNetAction.h"
#include "modules/social/MentorCommands.h"
#include "modules/social/RankLogic.h"
#include "modules/social/views/ExpWindow.h"
#include "modules/social/views/InviteWindow.h"
#include "modules/social/views/SocialWindow.h"
#include "stores/FriendCustomRoles.h"
#include "stores/TeamCustomRoles.h"
#include "widgets/Announce.h"

namespace modules::social {

namespace {

// Holds the three window slots and nothing else. Events that only concern open pages are passed on
// to the signals of SocialLinkManage, so their senders need not know the pages.
class SocialController final : public framework::Observer {
    framework::EventList localEvents() override {
        using config::FriendEventList;
        return {handles(UiEvent::MSG_SOCIAL_WINDOW_DISPLAY, &SocialController::openWindow),
                handles(FriendEventList::FRIEND_OPEN_FINDPLAYER,
                        [this] { window_.ifOpen(&SocialWindow::showFindPlayer); }),
                handles(UiEvent::SOCIAL_UPDATE_TEAM_INFO, [] { SocialLinkManage::updateTeamInfo(); }),
                handles(UiEvent::SOCIAL_CLOSE_WINDOW, &SocialController::closeWindows),
                handles(UiEvent::SOCIAL_UPDATE_FRIEND_LIST,
                        [](int32_t group) { SocialLinkManage::updateFriendList(group); }),
                handles(UiEvent::SOCIAL_RECE_INVITED_FRIEND, &SocialController::announceInvites),
                handles(UiEvent::SOCIAL_FIND_PLAYER_RES, [] { SocialLinkManage::findPlayerRes(); }),
                handles(FriendEventList::FRIEND_OPEN_INVITES, &SocialController::showInvites),
                handles(FriendEventList::FRIEND_ADD_ROLE, &SocialController::addFriend),
                handles(config::TeamEventList::ADD_TEAM, &SocialController::inviteToTeam),
                handles(config::MailEvent::SELECTED_SENDFRIEND, &SocialController::selectMailFriend),
                handles(config::MentorEvents::MENTOR_OPEN_EXPPAGE, &SocialController::toggleExpWindow)};
    }

    void openWindow() {
        // A repeated event for an open window ends here, so the mails and friends are not
        // requested again.
        if (window_.isOpen()) return;
        window_.open();
        // The shortest pages suffice to learn the numbers of unread mails.
        SocialNetAction::getMailsList(1, 1, Mailbox::normal);
        SocialNetAction::getMailsList(1, 1, Mailbox::vip);
        SocialNetAction::getFriendData();
    }

    void closeWindows() {
        window_.close();
        invites_.close();
    }

    void showInvites() { invites_.open()->showInvites(); }
    void announceInvites() {
        // The window is not opened directly here: announce gets a function that opens it, shows
        // the invitations and returns the window.
        const auto open = [this] {
            showInvites();
            return invites_.get();
        };
        announce(open, {.once = true});
    }

    void addFriend(int32_t playerId, int32_t group) {
        // Group 0 means that the sender chose none, and becomes FRIEND; another group is passed on
        // unchanged.
        FriendLogic::addContact(playerId, group != 0 ? group : stores::FriendTypes::FRIEND);
    }

    void inviteToTeam(const std::string& name, int32_t playerId) {
        // The store may hold the team of somebody who has invited the hero.
        if (CustomPools::teamCustomRoles().isInTeamPk(playerId)) return hint("已经在队伍中");
        // The event brings the name first and the id second, while addTeam takes them the other
        // way round.
        SocialNetAction::addTeam(playerId, name);
    }

    void selectMailFriend(const config::FriendVo& addressee) {
        // The name alone is enough, because sendNewMail addresses a mail by name.
        window_.ifOpen(&SocialWindow::selectMailFriend, addressee.name);
    }

    void toggleExpWindow(const DisplayObject& opener) {
        // Relies on ExpWindow leaving a touch on the opener alone. If the window closed itself on
        // that touch, this would find it closed and open it again.
        expWindow_.isOpen() ? expWindow_.close() : expWindow_.open()->standBeside(opener);
    }

    WindowSlot<SocialWindow> window_;
    WindowSlot<InviteWindow> invites_;
    WindowSlot<ExpWindow> expWindow_;
};

} // namespace

void addController(framework::Application& application) {
    // Each feature registers the commands for its own answers. Without its call here, RankLogic
    // for one would send requests whose answers never reach onRanking.
    FriendLogic::addCommands(application);
    MailLogic::addCommands(application);
    MarryNetAction::addCommands(application);
    addMentorCommands(application);
    RankLogic::addCommands(application);
    // No reference is kept here, so the controller and its window slots live on through the
    // application alone.
    application.addObserver(make<SocialController>());
}

} // namespace modules::social
