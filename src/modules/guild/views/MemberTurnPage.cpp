#include "modules/guild/views/MemberTurnPage.h"

#include "modules/guild/DepotLogic.h"

namespace modules::guild {

namespace {

constexpr Column memberColumns[] = {
    {"", 0.11}, {"成员名称", 0.29}, {"职务", 0.14}, {"今日贡献", 0.23}, {"消耗物资", 0.23}};

// The whole row is the tick's button: the box alone is too small for a finger.
class MemberItem : public ColumnRow {
public:
    explicit MemberItem(const Columns& columns) : ColumnRow(columns, ListHeader::usualHeight(), "SubBg9") {}

    void construct() override {
        ColumnRow::construct();
        tick_ = add<AutoCheckBox>();
        tick_->setName("tick");
        tick_->setTouchable(false);
        tick_->setTouchChildren(false);
        place(tick_).centre(cell(0));
    }
    void clicked() override { DepotLogic::toggleMember(int32_t(data())); }

private:
    void show(uint32_t id) override {
        const auto* const member = unityStore().depot.depotMembers.get(int32_t(id));
        if (!member) return setTexts({});
        setTexts({"", member->name, std::string(UnityJobType::getUnityJobDes(member->job)),
                  std::to_string(member->proffer), std::to_string(member->atk)});
        tick_->setChecked(member->isSelect);
    }

    Ref<AutoCheckBox> tick_;
};

} // namespace

Columns MemberTurnPage::columns(double width) {
    return {memberColumns, width};
}

MemberTurnPage::MemberTurnPage(const Area& area)
    : PagedGrid(area, cells<MemberItem>(columns(area.width)), listOf()) {}

void MemberTurnPage::construct() {
    PagedGrid::construct();
    isReAll = true;
    unityStore().depot.depotMemberRow = int32_t(row());
    UnityLinkManage::updateDepotMember.on(this, &MemberTurnPage::updateMember);
    UnityLinkManage::depotRefreshStock.on(this, &MemberTurnPage::redraw);
    UnityNetLogic::requestDepotMember(1);
}

void MemberTurnPage::updateMember(int32_t page) {
    if (!std::exchange(lookedAhead_, true)) UnityNetLogic::requestDepotMember(page + 1);
    redraw();
}

void MemberTurnPage::redraw() {
    setData(unityStore().depot.depotMembers.ids());
}

void MemberTurnPage::prepareDataFront() {
    if (currentPage() > 0) UnityNetLogic::requestDepotMember(currentPage());
}

void MemberTurnPage::prepareDataBehind() {
    const int32_t shown = currentPage() + 1;
    if (int64_t(shown) * row() < unityStore().depot.depotMembers.total) UnityNetLogic::requestDepotMember(shown + 1);
}

} // namespace modules::guild
