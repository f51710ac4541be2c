// The hero's master, disciples and fellow disciples, and the pop-up with his pending requests.

#include "modules/social/views/MentorView.h"
#include "stores/Queries.h"
#include "widgets/Alerts.h"
#include "widgets/ItemLooks.h"

namespace modules::social {

using net::MentorShipVo;

namespace {

// One record describes a bond for both sides, so the hero's part in it is found by comparing ids.
// If he is neither teacher nor student, the record is treated as that of a fellow disciple.
bool isMasterOf(const MentorShipVo& bond) {
    return bond.teacherId == stores::heroId();
}

bool isDiscipleOf(const MentorShipVo& bond) {
    return bond.studentId == stores::heroId();
}

// Names the partner as seen by the hero. Fellow disciples must be sorted out first, as the next
// line would call them 师傅. With the hero as teacher, GRADUATED gives 徒弟(已出师); a status not listed
// gives the plain word.
std::string relationText(const MentorShipVo& bond) {
    if (!isMasterOf(bond) && !isDiscipleOf(bond)) return "  同  门  ";
    const std::string partner = isMasterOf(bond) ? "徒弟" : "师傅";
    if (bond.statu == MentorStatus::EXPELLED) return partner + "(已开除)";
    if (bond.statu == MentorStatus::LEFT) return partner + "(已叛师)";
    if (bond.statu == MentorStatus::GRADUATED) return partner + "(已出师)";
    return isMasterOf(bond) ? "  徒  弟  " : "  师  傅  ";
}

std::string expelQuestion(const MentorShipVo& bond) {
    constexpr int32_t pardon = 610016; // the item that spares the master the penalty
    const std::string question = "确定将徒弟" + escapeMarkup(bond.name) + "逐出师门？";
    // The bag is only counted, not changed. With at least one pardon the plain question is enough;
    // with none, the warning of the penalty is added. The disciple's name is escaped because the
    // question is markup.
    if (stores::countInBag(pardon) > 0) return question;
    return question + "(背包中没有" + inItemColour(pardon, itemName(pardon)) + "，此操作将受到惩罚)";
}

// A row of the standing bonds. One button serves both roles, and show() gives it the label that
// suits the hero's side.
class MasterItem final : public MentorRow {
public:
    using MentorRow::MentorRow;

    void construct() override {
        MentorRow::construct();
        part_ = add<RedButton>("逐出师门", smallFont());
        place(part_).centre(cell(actionColumn));
        part_->onClick(this, &MasterItem::askToPart);
    }

    void clicked() override { showBondMenu(bond()); }

private:
    // Fetched by id at each use, because the store may have dropped the bond since the row was
    // drawn; then it is null.
    const MentorShipVo* bond() const { return mentorship().ships.get(int32_t(data())); }

    void show(uint32_t) override {
        const MentorShipVo* const ship = bond();
        showBond(ship, ship ? relationText(*ship) : "");
        // A bond can be ended while it is active and also after graduation. Expelled or departed
        // partners get no button, nor do fellow disciples, for whom both role tests fail.
        const bool lasts =
            ship && (ship->statu == MentorStatus::ACTIVE || ship->statu == MentorStatus::GRADUATED);
        // lasts is false for a null ship, so both this line and the next reach the record only
        // when there is one.
        part_->setVisible(lasts && (isMasterOf(*ship) || isDiscipleOf(*ship)));
        if (lasts) part_->setLabel(isMasterOf(*ship) ? "逐出师门" : "叛离师门");
    }

    // The side is determined again at the tap. A master gets the question with the possible
    // penalty, a disciple the simple one, each with its own operation; a bond that is gone asks
    // nothing.
    void askToPart() {
        if (!bond()) return;
        if (isMasterOf(*bond())) return confirm(expelQuestion(*bond()), Operation::REMOVEDISCIPLE);
        confirm("确定要叛出师门？", Operation::REMOVEMASTER);
    }

    Ref<UiButton> part_;
};

// A row of the pending requests. One the hero received offers agreeing and refusing, one he sent
// offers cancelling.
class InviteItem final : public MentorRow {
public:
    using MentorRow::MentorRow;

    void construct() override {
        MentorRow::construct();
        accept_ = add<YellowButton>("同意", smallFont());
        refuse_ = add<RedButton>("拒绝", smallFont());
        cancel_ = add<BlueButton2>("取消申请", smallFont());
        // The pair and the cancel button occupy the same cell. That works because show() makes the
        // pair visible for received requests and the cancel button for sent ones, never both.
        placeRow({accept_, refuse_}, 3).centre(cell(actionColumn));
        place(cancel_).centre(cell(actionColumn));

        accept_->onClick(this,
                         [this] { answer("确定接受", Operation::ACCEPTAPPLY, Operation::ACCEPTINVITE); });
        refuse_->onClick(this,
                         [this] { answer("确定拒绝", Operation::REFUSEAPPLY, Operation::REFUSEINVITE); });
        cancel_->onClick(this, &InviteItem::withdraw);
    }

    void clicked() override { showBondMenu(request()); }

private:
    const MentorShipVo* request() const { return mentorship().invites.get(int32_t(data())); }

    void show(uint32_t) override {
        const MentorShipVo* const ship = request();
        const bool involved = ship && (isMasterOf(*ship) || isDiscipleOf(*ship));
        const bool applied = involved && ship->statu == MentorStatus::APPLIED;
        const bool pending = applied || (involved && ship->statu == MentorStatus::INVITED);
        // APPLIED comes from a would-be disciple, INVITED from a master, so the hero is the
        // receiver when he is on the other side. As master, APPLIED compares true with true:
        // received. As master, INVITED compares false with true: sent by him. As disciple, INVITED
        // compares false with false: received.
        const bool received = pending && applied == isMasterOf(*ship);
        showBond(ship, !pending ? "" : applied ? "申请入门" : "邀请收徒");
        // The columns before the action column are coloured by direction: pale yellow for received
        // requests, green for the rest.
        for (size_t i = 0; i < actionColumn; ++i)
            label(i).setTextColor(received ? paleYellow : colours::green);
        accept_->setVisible(received);
        refuse_->setVisible(received);
        cancel_->setVisible(pending && !received);
        cancel_->setLabel(applied ? "取消申请" : "取消邀请");
    }

    // The hero's role selects both the wording and the operation: accepting as master sends
    // ACCEPTAPPLY, as disciple ACCEPTINVITE. A request that has vanished since the row was drawn
    // is ignored.
    void answer(const std::string& verb, int32_t asMaster, int32_t asDisciple) {
        if (!request()) return;
        const bool master = isMasterOf(*request());
        confirm(verb + escapeMarkup(request()->name) + (master ? "的入门申请？" : "的收徒邀请？"),
                master ? asMaster : asDisciple);
    }

    // Here the hero is the sender, so the roles are the reverse of answer(): a master takes back
    // an invitation, a disciple an application.
    void withdraw() {
        if (!request()) return;
        if (isMasterOf(*request())) return confirm("确定取消邀请？", Operation::CANCELINVITE);
        confirm("确定取消申请？", Operation::CANCELAPPLY);
    }

    Ref<UiButton> accept_, refuse_, cancel_;
};

class InviteAlertRender final : public FramedAlert {
public:
    static constexpr const char* NAME = "InviteAlertRender";

    InviteAlertRender() : FramedAlert(Layout("social", "mentor").stageShare()) { alertRenderId_ = NAME; }

    void construct() override {
        FramedAlert::construct();
        const auto close = add<CloseButton>();
        close->setName("closeRequests");
        Area rest = area().inset(gap());
        // The close button's strip is cut off first, so the table begins below it.
        place(close).right(rest).top(rest.cutTop(close->height(), gap() / 2));
        add<MentorTable>(rest, MentorList::invites, std::span(bondColumns), cells<InviteItem, Columns>)
            ->setName("mentorRequests");
        close->onClick(this, [this] { closeRender(); });
    }
};

class MasterPage final : public LivePage {
public:
    using LivePage::LivePage;

    void construct() override {
        LivePage::construct();
        Area rest = area();
        // The foot is cut before the table is added, which then takes the whole remainder.
        const Area foot = addFoot(*this, rest, 3 * smallFont());
        morality_ = add<MarkupLabel>("", colours::white, fontSize(13));
        graduated_ = add<MarkupLabel>("", colours::white, fontSize(13));
        placeColumn({morality_, graduated_}, 0).left(foot).centreY(foot);

        const auto requests = add<YellowButton>(" 申 请 ", smallFont());
        const auto report = add<YellowButton>(" 汇 报 ", smallFont());
        const Area buttons = placeRow({requests, report}, gap()).right(foot).centreY(foot);
        const double radius = skin("Circle")->width() / 2.0; // the badge lies on the button's corner
        // With a circle 16 wide, the radius is 8. On a button 80 wide the first argument is 1 -
        // 8/80 = 0.9, or 72 of its 80, one radius short of the right edge; the second lies one
        // radius above the top.
        const auto badge = make<Badge>(1 - radius / requests->width(), -radius);
        requests->addChild(badge);
        badge->setNumId(stores::MsgInfoItems::INFO_MENTOR_INVITE);
        const auto first = add<UiLabel>("1.徒弟70级前每天可汇报1次成绩", paleYellow, fontSize(13));
        const auto second = add<UiLabel>("2.汇报后徒弟得经验,师傅得师德", paleYellow, fontSize(13));
        placeColumn({first, second}, 0).leftOf(buttons, gap()).centreY(foot);
        add<MentorTable>(rest, MentorList::ships, std::span(bondColumns), cells<MasterItem, Columns>);

        requests->onClick(this, [] { showAlert<InviteAlertRender>(); });
        report->onClick(this, [] {
            // Nothing is sent unless canReport() agrees, so its conditions are tested at each tap.
            if (MentorLogic::canReport()) SocialNetAction::mentorOperate(Operation::REPORTGROW);
        });
        follow(MentorShipManager::updateInfo);
    }

private:
    // Draws the two figures in the foot from the current mentorship data.
    void refresh() override {
        morality_->setHtmlText(moralityText());
        graduated_->setHtmlText(captioned("出师弟子：", std::to_string(mentorship().beMasterCount)));
    }

    Ref<MarkupLabel> morality_, graduated_;
};

} // namespace

Ref<UiPage> makeMasterPage(const Area& area) {
    return make<MasterPage>(area);
}

} // namespace modules::social
