/*
 * Shows one group of the bag's items at a time in a paged grid, chosen by a column of tabs.
 * Selecting a tab or a signal from the bag store leads to refresh, which reads the ids of the
 * group anew, drops those that shows() rejects and hands the rest to the grid. No copy of the
 * items is kept here.
 */
#include "modules/bag/Bag.h"

#include "modules/bag/BagLogic.h"
#include "modules/bag/BagTurnPages.h"
#include "stores/BagCustomItems.h"
#include "stores/BagLinks.h"
#include "widgets/Formats.h"
#include "widgets/View.h"

namespace modules::bag {

// Tab i shows the group i + 1.
static constexpr struct {
    std::string_view name, normal, selected;
} bagTabs[] = {{"propsTab", "BagTabNormal2", "BagTabDown2"},
               {"equipmentTab", "BagTabNormal1", "BagTabDown1"},
               {"materialsTab", "BagTabNormal3", "BagTabDown3"},
               {"gemsTab", "BagTabNormal4", "BagTabDown4"}};

Bag::Bag(const Area& area) : LivePage(area) {}
Bag::~Bag() = default;

void Bag::construct() {
    LivePage::construct();
    const Layout layout("role", "bag");
    const double gap = layout.gap();
    for (const auto& tab : bagTabs) {
        tabButtons_.push_back(make<SkinTabButton>(
            SkinTabButton::Skins{tab.normal, tab.selected, tab.selected}, std::nullopt, 0));
        tabButtons_.back()->setName(std::string(tab.name));
    }
    Area rest = area();
    rest.cutBottom(footer().height, gap);
    // The first button gives the width of the whole column, so the buttons have to exist before
    // the space is divided.
    const Area tabColumn = rest.cutRight(tabButtons_[0]->width(), gap);
    place(add<Background>("SubBg7")).fill(rest);
    tabs_ = add<UiTabButtons>(tabButtons_, layout.number("tabGap"), UiFrameworkConfig::DIR_V);
    place(tabs_).at(tabColumn.x, tabColumn.y);

    Area cells = rest.inset(gap);
    cells.cutBottom(gap); // for the page dots
    grid_ = add<BagTurnPages>(cells);
    grid_->setName("bagGrid");
    const Layout capacity("role", "bagCapacity");
    capacity_ = add<UiLabel>("容量", capacity.colour(), capacity.fontSize());
    capacity_->setName("bagCapacity");
    place(capacity_).left(footer(), gap).centreY(footer());

    // Tabs do not react while the grid is moving, so its data is not exchanged by a tab in the
    // middle of a page turn.
    tabs_->checkCanClick = [this] { return !grid_->isTween(); };
    tabs_->on(UiItem::SELECTED, this, &Bag::refreshNow);
    follow(stores::BagLinkManager::updateBag);
}

Area Bag::footer() const {
    return area().cutBottom(Layout("role", "bag").number("footer"));
}

void Bag::refresh() {
    const stores::BagCustomItems& items = stores::CustomPools::bagCustomItems();
    std::vector<int32_t> ids = BagLogic::idsOfGroup(int32_t(tabs_->selectIndex()) + 1);
    // The ids were read from the same store just above, so each still has its item.
    std::erase_if(ids, [&](int32_t id) { return !shows(*items.getItemVoById(id)); });
    grid_->setData(std::move(ids));
    // Counts the whole bag, whatever the tab or shows() leaves out.
    capacity_->setText("容量:" + outOf(items.getItemCount(), items.getMaxItemCount()));
}

} // namespace modules::bag
