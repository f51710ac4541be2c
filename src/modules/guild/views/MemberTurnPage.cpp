/*
 * Lists the depot's members page by page, each row with a tick that a press on the row toggles.
 * The page asks for page 1 when it is built, and the answer arrives through a signal that redraws
 * the rows from the store. The first answer also fetches the following page ahead of time.
 */
#include "modules/guild/views/MemberTurnPage.h"

#include "modules/guild/DepotLogic.h"
#include "widgets/NewDay.h"
#include "widgets/ServerPages.h"

namespace modules::guild {

namespace {

// The shares add up to 1. The first column has no title because it holds the tick.
constexpr Column memberColumns[] = {
    {"", 0.11}, {"成员名称", 0.335}, {"职务", 0.125}, {"今日贡献", 0.215}, {"消耗物资", 0.215}};
constexpr uint32_t textSize = 14; // the usual size leaves no room for five columns beside the stock

// The whole row is the tick's button: the box alone is too small for a finger.
class MemberItem : public GuildRow {
public:
    explicit MemberItem(const Columns& columns) : GuildRow(columns, buttonRowHeight(), "SubBg9") {}

    void construct() override {
        GuildRow::construct();
        tick_ = add<AutoCheckBox>();
        tick_->setName("tick");
        // The tick takes no touches itself, so a press on it counts as a press on the row and
        // toggles the member once.
        tick_->setTouchable(false);
        tick_->setTouchChildren(false);
        place(tick_).centre(cell(0));
        for (size_t column = 1; column < std::size(memberColumns); ++column) setTextSize(column, textSize);
    }
    void clicked() override { DepotLogic::toggleMember(int32_t(data())); }

private:
    void show(uint32_t id) override {
        const auto* const member = unityStore().depot.depotMembers.get(int32_t(id));
        // An id that the store does not know leaves the row without texts.
        if (!member) return setTexts({});
        setTexts({"", member->name, std::string(UnityJobType::getUnityJobDes(member->job)),
                  std::to_string(member->proffer), std::to_string(member->atk)});
        tick_->setChecked(member->isSelect);
    }

    Ref<AutoCheckBox> tick_;
};

} // namespace

// The bar should be as wide as the list, since the columns here are worked out from its width and
// those of the rows from the list's.
void MemberTurnPage::addHeader(UiPage& page, const Area& bar) {
    place(page.add<Background>("TitleBg")).fill(bar);
    const Columns columns(memberColumns, bar.width);
    for (size_t i = 0; i < columns.count(); ++i)
        place(page.add<UiLabel>(std::string(columns.title(i)), colours::title, fontSize(textSize)))
            .centre(columns.cell(i, bar.height))
            .shift(bar.x, bar.y);
}

MemberTurnPage::MemberTurnPage(const Area& area)
    : ServerPages(area, cells<MemberItem>(Columns(memberColumns, area.width)), spacedList()) {}

void MemberTurnPage::construct() {
    ServerPages::construct();
    isReAll = true;
    // The store learns the number of rows before the first request, which itself names just a
    // page.
    unityStore().depot.depotMemberRow = int32_t(row());
    stores::UnityLinkManage::updateDepotMember.on(this, &MemberTurnPage::updateMember);
    stores::UnityLinkManage::depotRefreshStock.on(this, &MemberTurnPage::redraw);
    requestPage(1);
    onNewDay(this, [this] { requestPage(shownPage()); }); // brings the new day's contributions
}

void MemberTurnPage::updateMember(int32_t page) {
    // The flag is set by the first answer: page 1 brings a request for page 2, but the answer for
    // page 2 asks for nothing more. Without it each answer would set off the next request.
    if (!std::exchange(lookedAhead_, true)) requestPage(page + 1);
    redraw();
}

void MemberTurnPage::redraw() {
    setData(unityStore().depot.depotMembers.ids());
}

void MemberTurnPage::requestPage(int32_t page) {
    UnityNetLogic::requestDepotMember(page);
}

bool MemberTurnPage::hasPageAfter(int32_t page) const {
    // With 8 rows, page 2 ends at member 16: a total of 17 has a page after it, a total of 16 has
    // none. The product is taken in 64 bits so that it cannot overflow.
    return int64_t(page) * row() < unityStore().depot.depotMembers.total;
}

} // namespace modules::guild
