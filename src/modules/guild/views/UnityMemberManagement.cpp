/*
 * Shows the guild's members in a grid and offers the ways to leave, to the applicants, to the
 * alliances and to the rights. Rows find their member by id, both when drawn and when clicked.
 * refresh() ties the applicants' button, its number and its panel to the hero's right to accept
 * players, and follows both the list of requests and the guild's data. The panels are laid over
 * face_, not over this page.
 */
#include "modules/guild/views/UnityMemberManagement.h"

#include "config/events/UnityEventLists.h"
#include "modules/guild/views/MemberMenu.h"
#include "modules/guild/views/ServerGrid.h"
#include "platform/utils/TimerUtils.h"

namespace modules::guild {

namespace {

constexpr Column memberColumns[] = {{"职位", 0.15}, {"名字", 0.25}, {"等级", 0.1},
                                    {"战力", 0.15}, {"贡献", 0.15}, {"在线", 0.2}};
// Positions in memberColumns, which have to move with its entries.
constexpr size_t jobColumn = 0, nameColumn = 1, onlineColumn = 5;
constexpr uint32_t mostRows = 16;

// From 1,000,000 on, the value is counted in units of 10,000 and the rest is cut off: 1,239,999
// becomes 123万, while 999,999 is written in full.
std::string shortened(uint32_t contribution) {
    return contribution >= 1'000'000 ? std::to_string(contribution / 10'000) + "万"
                                     : std::to_string(contribution);
}

class UnityMemberListItem : public GuildRow {
public:
    explicit UnityMemberListItem(const Columns& columns)
        : GuildRow(columns, ListHeader::usualHeight(), "SubBg9") {}

    void construct() override {
        GuildRow::construct();
        job_ = add<Picture>();
        setTextSize(onlineColumn, 14);
    }
    void clicked() override {
        // Looks the member up again, since he may have gone from the store after the row was
        // drawn. The hero's own row opens no menu.
        const auto* const member = UnityLogic::getUnityMemberInfo(int32_t(data()));
        if (member && int32_t(member->id) != stores::heroId()) showMemberMenu(*member, label(nameColumn));
    }

private:
    void show(uint32_t id) override {
        const auto* const member = UnityLogic::getUnityMemberInfo(int32_t(id));
        // Set before the early return, so that a row without a member does not keep a badge. Ranks
        // that are not in UnityData::JOB have none either.
        job_->setVisible(member && std::ranges::count(UnityData::JOB, int32_t(member->rank)) > 0);
        if (!member) return setTexts({});
        // The first text is empty because the job column holds the picture. The factor 1000.0
        // makes the product a double, so that milliseconds do not overflow a 32-bit integer.
        setTexts({"", member->name, std::to_string(member->level), std::to_string(member->power),
                  shortened(member->maxProfValue),
                  member->isOnline > 0 ? "在线" : platform::TimerUtils::getDateTime(member->time * 1000.0)});
        // Both colours are set on each drawing, because the row may have shown another member
        // before.
        label(nameColumn).setTextColor(int32_t(id) == stores::heroId() ? colours::yellow : colours::white);
        label(onlineColumn).setTextColor(member->isOnline > 0 ? colours::green : colours::grey);
        if (!job_->visible()) return;
        // The name is also the key of the skin, so it has to be set first: rank 3 gives "Job3".
        job_->setName("Job" + std::to_string(member->rank));
        job_->setBitmap(skin(job_->name()));
        place(job_).centre(cell(jobColumn));
    }

    Ref<Picture> job_;
};

// A total that is not yet known counts as 0, so until then the badge gets 0 and showApplicants()
// only gives its hint.
uint32_t applicantCount() {
    return UnityPages::joinRequests.totalCount().value_or(0);
}

} // namespace

void UnityMemberManagement::construct() {
    LivePage::construct();
    Area rest = area().inset(gap());
    const auto leave = add<RedButton>("离开帮派", fontSize());
    requests_ = add<BlueButton2>("申请列表", fontSize());
    const auto allies = add<YellowButton>("帮派联盟", fontSize());
    const auto rights = add<YellowButton>("职位权力", fontSize());
    spread({leave, requests_, allies, rights}, rest.cutBottom(buttonRowHeight(), gap()));

    const Columns columns(memberColumns, rest.width);
    add<ListHeader>(rest.cutTop(ListHeader::usualHeight(), gap() / 2), columns);
    add<ServerGrid>(rest, UnityPages::members, cells<UnityMemberListItem>(columns),
                    ServerGridOptions{.maxRows = mostRows, .reloadsAround = true})
        ->setName("memberList");
    requestCount_ = add<TipsNumber>();
    requestCount_->setName("applicantCount");
    // Puts the number at the button's upper right corner. It reads the button's position, so it
    // must come after spread().
    requestCount_->moveTo(Area(requests_).right(), requests_->y());

    leave->onClick(this, &UnityMemberManagement::quit);
    requests_->onClick(this, &UnityMemberManagement::showApplicants);
    allies->onClick(this, [] { net::raise(config::UnityEventLists::OPEN_ALLY_WINDOW); });
    rights->onClick(this, [this] { Overlay::show(face_, rights_); });
    follow(UnityPages::joinRequests.changed, stores::UnityLinkManage::updateUnityData);
}

void UnityMemberManagement::onStageChanged(bool onStage) {
    if (onStage) requests_->setVisible(false); // so that refresh() asks for their number
    LivePage::onStageChanged(onStage);
}

// The hero's job can change while the page is open.
void UnityMemberManagement::refresh() {
    const bool accepts = UnityLogic::isCanAdd();
    // Asks only when the button is about to turn from hidden to visible, so the test must stand
    // before setVisible() below. Without it every refresh would send a request, even one caused by
    // a change in the list of requests.
    if (accepts && !requests_->visible()) UnityPages::joinRequests.requestCount();
    // A hero who loses the right while the panel is open must not keep it. The reference is null
    // until the panel is first shown.
    if (!accepts && applicants_) applicants_->setVisible(false);
    requests_->setVisible(accepts);
    requestCount_->setNum(accepts ? applicantCount() : 0);
}

void UnityMemberManagement::quit() {
    // The request to quit is handed to the question and is not sent from here.
    if (UnityLogic::canQuit()) ask(this, "你确定要退出帮派吗?", UnityNetLogic::quitUnity);
}

void UnityMemberManagement::showApplicants() {
    if (applicantCount() == 0) return hint("当前没有申请");
    Overlay::show(face_, applicants_);
}

} // namespace modules::guild
