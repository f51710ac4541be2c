/*
 * Builds the ranking window and keeps it in step with the shared store of battlefield roles.
 * Choosing a tab writes its kind to the store's curType and requests that ranking. When updateWar
 * is signalled, the window reads the ids and the player counts for curType again. The list holds
 * just ids, and each row looks up its own texts under the same curType, so that value must be
 * right before the list is filled.
 */
#include "modules/war/views/WarWindow.h"

#include "modules/war/WarController.h"
#include "modules/war/WarNetAction.h"
#include "stores/CustomPools.h"
#include "stores/WarRoles.h"
#include "widgets/Sections.h"

namespace modules::war {

using std::to_string;
using stores::CustomPools;
using Ranking = net::WarRankReceiveVo;

namespace {

// The widths are shares of the list's width. The order must match the texts that ScoreItem::show
// sets.
constexpr Column scoreColumns[] = {{"名字", 0.2},    {"杀死", 0.12},     {"死亡", 0.18},
                                   {"伤害量", 0.18}, {"摧毁建筑", 0.15}, {"获得荣誉", 0.15}};

// A tab's position here is also its index in the strip, and chooseTab uses it unchecked. Label,
// title and kind therefore have to stay together in one entry.
constexpr struct {
    const char *label, *icon, *title;
    uint32_t kind;
} rankTabs[] = {{"全　　　部", "", "全部状态", Ranking::RANKTYPE_ALL},
                {"　红色军团", "CampIcon1", "红军状态", Ranking::RANKTYPE_RED},
                {"　蓝色军团", "CampIcon2", "蓝军状态", Ranking::RANKTYPE_BLUE}};

struct ScoreItem final : ColumnRow {
    explicit ScoreItem(const Columns& columns)
        : ColumnRow(columns, ListHeader::usualHeight(), "SubBg9", "") {}

    void show(uint32_t id) override {
        const auto& store = CustomPools::warRoles();
        // An id is looked up together with the chosen kind.
        if (const auto* const row = store.getRankVo(int32_t(store.curType), int32_t(id)))
            setTexts({row->szName, to_string(row->sKillCount), to_string(row->sBeKillCount),
                      to_string(row->unDamage), to_string(row->cDestroyTower), to_string(row->nScore)});
    }
};

} // namespace

void WarWindow::construct() {
    NormalWindow::construct();
    const double gap = Section::gap();
    // Each cut shrinks the remaining area, so the order sets the layout: header on top, tabs at
    // the bottom, the record line above them, and the list in what is left.
    Area rest = area().inset(gap);
    const Columns columns(scoreColumns, rest.width);
    add<ListHeader>(rest.cutTop(ListHeader::usualHeight(), 2), columns);
    addTabs(rest.cutBottom(Section::buttonRow(), gap));
    const Area record = rest.cutBottom(Section::buttonRow() + gap, gap);
    list_ = addPlainList(*this, rest, cells<ScoreItem>(columns));
    list_->setName("warRanks");

    place(add<Background>("SubBg8")).fill(record);
    counts_ = add<UiLabel>(" ", colours::title, fontSize());
    const auto leave = add<YellowButton>("离开战场", fontSize());
    place(counts_).left(record, 2 * gap).centreY(record);
    place(leave).right(record, gap).centreY(record);

    leave->onClick(this, [this] { ask(this, "是否确定离开战场?", WarNetAction::levWarScene); });
    // Subscribed before the first tab is chosen, since that choice already sends a request.
    WarLinkManage::updateWar.on(this, &WarWindow::updateWar);
    chooseTab(0);
}

void WarWindow::addTabs(const Area& row) {
    std::vector<Ref<UiTabButton>> buttons;
    for (const auto& tab : rankTabs)
        buttons.push_back(make<YellowIconTabButton>(skin(tab.icon), tab.label, fontSize()));
    const auto tabs = add<UiTabButtons>(buttons, Section::gap());
    tabs->setName("warTabs");
    place(tabs).centre(row);
    // The listener sits on the strip itself, so it captures a plain pointer and not a Ref to its
    // own owner.
    tabs->on(UiItem::SELECTED, this, [this, strip = tabs.get()](Event&) { chooseTab(strip->selectIndex()); });
}

void WarWindow::chooseTab(uint32_t index) {
    // Set before the request goes out, so that the answer is read under the new kind.
    CustomPools::warRoles().curType = rankTabs[index].kind;
    WarNetAction::requestWarRank(rankTabs[index].kind);
    setTitle(rankTabs[index].title);
}

void WarWindow::updateWar() {
    const auto& store = CustomPools::warRoles();
    const Ranking* const ranking = store.get(int32_t(store.curType));
    list_->setData(store.getRankIds(int32_t(store.curType)));
    // Without a stored ranking for this kind there are no counts to show, so the line is emptied.
    if (!ranking) return counts_->setText("");
    // These two parameters hold the legions' player counts: 12 and 9 give "12红色军团玩家/9蓝色军团玩家".
    const uint32_t red = ranking->param3, blue = ranking->param4;
    counts_->setText(to_string(red) + "红色军团玩家/" + to_string(blue) + "蓝色军团玩家");
}

} // namespace modules::war
