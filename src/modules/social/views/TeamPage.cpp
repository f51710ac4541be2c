// The team tab: the members, the invitations or applications, and the buttons that the hero's state allows.

#include "modules/social/views/Pages.h"
#include "net/messages/ChatMessages.h"
#include "stores/IdLists.h"
#include "stores/TeamCustomRoles.h"
#include "widgets/LinkManagers.h"

namespace modules::social {

using stores::TeamCustomRoles;

namespace {

TeamCustomRoles& team() {
    return CustomPools::teamCustomRoles();
}

class TeamItem final : public FaceRow {
public:
    using FaceRow::FaceRow;

    // The flag goes through placeButtons(), which needs the labels of the base class. Its room
    // stays reserved in rows where show() hides it, so the text ends at the same place for leaders
    // and others.
    void construct() override {
        FaceRow::construct();
        flag_ = add<Picture>(skin("TeamFlag1"));
        flag_->setName("leaderFlag");
        placeButtons({flag_});
    }

private:
    void show(uint32_t id) override {
        const net::TeamVo* const member = team().get(int32_t(id));
        // A member may have left while the row still has the id; the row then keeps what it
        // showed.
        if (!member) return;
        showPlayer(member->name, int32_t(member->face), member->isOnline == net::TeamVo::ONLINE);
        detail_->setText("Lv." + std::to_string(member->level));
        note_->setText(mapName(member->mapId, "未知"));
        flag_->setVisible(member->isLeader == net::TeamVo::TEAM_LEADER);
    }

    Ref<Picture> flag_;
};

// An applicant for a leader, an inviter for anybody else.
class RequestItem final : public ListCell {
public:
    explicit RequestItem(double width) : ListCell(width, Layout("social").number("rowHeight"), "SubBg27") {}

    void construct() override {
        ListCell::construct();
        text_ = add<UiLabel>("", colours::title, fontSize());
        const auto no = add<NoButton>();
        const auto yes = add<YesButton>();
        no->setName("refuse");
        yes->setName("accept");
        Area rest = area().inset(gap(), 0);
        const Area buttons = placeRow({no, yes}, gap()).right(rest).centreY(rest);
        rest.cutRight(buttons.width, gap());
        place(text_).left(rest, gap()).centreY(rest).within(rest);

        using namespace SocialNetAction;
        // Both the hero's role and the row's id are read at the press, not when the button is
        // wired. The same two buttons therefore answer an applicant or an invitation, even if the
        // role changes while the row exists.
        const auto answer = [this](auto asLeader, auto asInvited) {
            return [=, this] { (team().isTeamLeader() ? asLeader : asInvited)(int32_t(data())); };
        };
        yes->onClick(this, answer(acceptTeam, acceptInvite));
        no->onClick(this, answer(seasonTeam, denyInvite));
    }

private:
    void show(uint32_t id) override {
        // The meaning of the id depends on the role: for a leader it is looked up among the
        // applicants, for anybody else it is a team whose name is shown.
        const net::TeamVo* const applicant = team().isTeamLeader() ? team().getObject(int32_t(id)) : nullptr;
        text_->setText(applicant ? applicant->name + "  Lv." + std::to_string(applicant->level)
                                 : stores::TeamLogic::getTeamName(int32_t(id)));
    }

    Ref<UiLabel> text_;
};

void openTeamChat() {
    // The window fills the screen, so it is closed before the chat is asked for.
    net::raise(UiEvent::SOCIAL_CLOSE_WINDOW);
    net::raise(UiEvent::MSG_CHAT_DISPLAY, int32_t(net::ChannelType::TXTATR_TEAM));
}

// refresh() turns the hero's team status into two lists and a set of buttons, and showState() puts
// them on the page. What the buttons act on is the member selected in the left list.
class TeamPage final : public LivePage {
public:
    using LivePage::LivePage;

    void construct() override {
        LivePage::construct();
        // The buttons come first, because the height of one of them sets that of the foot, and the
        // lists share what is left.
        addButtons();
        Area rest = area().inset(gap());
        foot_ = rest.cutBottom(leave_->height(), gap());
        // Half of what remains after the gap: a width of 610 with a gap of 10 gives two columns of
        // 300.
        members_ =
            addList<TeamItem>(rest.cutLeft((rest.width - gap()) / 2, gap()), "队伍成员", "teamMembers");
        requests_ = addList<RequestItem>(rest, "申请列表", "teamRequests");
        // Requests are answered by the buttons in their own rows, so this list needs no selection.
        requests_->isSelectFirst = false;
        requests_->itemSelected = false;

        members_->on(events::CHANGE, this, [this](Event&) { enableButtons(); });
        // Comes after the lists and buttons are made, because refresh() uses them.
        follow(SocialLinkManage::updateTeamInfo, RenameLinkMange::updateRename);
        SocialNetAction::requestTeamsMapPos(); // they have travelled since the list came
    }

private:
    // The column is a copy, so cutting the heading off it leaves the caller's area as it was.
    template <class Row>
    Ref<ScrollList> addList(Area column, std::string title, std::string name) {
        addHeading(*this, column, std::move(title));
        const Area inside = addRecess(*this, column);
        const auto list = add<ScrollList>(inside, cells<Row>(inside.width), uint32_t(gap()));
        list->setName(std::move(name));
        return list;
    }

    template <class Button = YellowButton, class Action>
    Ref<UiButton> addButton(const char* label, Action action) {
        const auto button = add<Button>(label, fontSize());
        button->onClick(this, action);
        return button;
    }

    void addButtons() {
        create_ = addButton(" 自建队伍 ", [] { SocialNetAction::createTeam(); });
        // The lambdas call selected() at the press, so they act on the member chosen then.
        look_ = addButton(" 查 看 ", [this] { net::raise(UiEvent::MSG_SHOW_PLAYERDETAILS, selected()); });
        kick_ = addButton(" 踢 出 ", [this] { SocialNetAction::killoutTeam(selected()); });
        handOver_ = addButton(" 移 交 ", [this] { SocialNetAction::changeLeader(selected()); });
        chat_ = addButton(" 聊 天 ", [] { openTeamChat(); });
        leave_ = addButton<RedButton>(" 离 开 ", [] { SocialNetAction::leaveTeam(); });
    }

    // Empty braces clear a list or hide the buttons. Without a team the hero can only create one;
    // in the second state he sees invitations and no buttons. A status outside these four leaves
    // the page unchanged.
    void refresh() override {
        switch (team().getTeamStatus()) {
        case TeamCustomRoles::STATUS_NO_TEAM:
            return showState({}, {}, {create_});
        case TeamCustomRoles::STATUS_NO_IN_TEAM:
            return showState({}, stores::TeamData::getInstance().requestList, {});
        case TeamCustomRoles::STATUS_NO_LEADER:
            return showState(team().ids(), {}, {look_, chat_, leave_});
        case TeamCustomRoles::STATUS_TEAM_LEADER:
            return showState(team().ids(), team().appIds(), {look_, kick_, handOver_, chat_, leave_});
        }
    }

    // Falling back to the hero's own id disables the buttons that act on others. If the hero is 7,
    // the choice was 12 and the members are now 7 and 9, the choice becomes 7 and enableButtons()
    // turns them off.
    void showState(const Ids& members, const Ids& requests, const std::vector<Ref<UiButton>>& buttons) {
        // When the chosen member has gone, a second press of a button must not meet the next one.
        if (selected() > 0 && !stores::contains(members, selected()))
            members_->selectedData = stores::heroId();
        members_->updateData(members);
        requests_->setData(requests);
        for (const auto& button : {create_, look_, kick_, handOver_, chat_, leave_})
            button->setVisible(std::ranges::count(buttons, button) > 0);
        // Only the visible buttons are placed, so hidden ones leave no holes in the row.
        if (!buttons.empty()) placeRow(buttons, 2 * gap()).centre(foot_);
        enableButtons();
    }

    int32_t selected() const { return members_->selectedData; }

    // The has() test also covers an id of 0 or of somebody who is no longer in the team.
    void enableButtons() {
        const bool isOther = team().has(selected()) && selected() != stores::heroId();
        for (const auto& button : {look_, kick_, handOver_}) button->setEnabled(isOther);
    }

    Ref<ScrollList> members_, requests_;
    Ref<UiButton> create_, look_, kick_, handOver_, chat_, leave_;
    // Kept from construct(), because the row of buttons is laid out anew with each state.
    Area foot_;
};

} // namespace

Ref<UiPage> makeTeamPage(const Area& area) {
    return make<TeamPage>(area);
}

} // namespace modules::social
