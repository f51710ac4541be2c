/*
 * Shows the guild's stock beside its members, and lets the user plan a distribution or put items
 * in from the bag. Cells raise UnityLinkManage signals, which the page answers by asking for a
 * number. Chosen shares collect in the shared UnityDepot until the give button runs
 * DepotLogic::give(), while a deposit goes to the server at once. An open bag covers the members
 * and sets depotOperating, which blocks changes to the plan.
 */
#include "modules/guild/views/DepotPage.h"

#include "modules/guild/DepotLogic.h"
#include "modules/guild/views/MemberTurnPage.h"
#include "stores/BagCustomItems.h"
#include "stores/BagLinks.h"
#include "widgets/InputNumberRender.h"
#include "widgets/Panels.h"
#include "widgets/Refuse.h"

namespace modules::guild {

using config::ItemVo;
using stores::UnityLinkManage;

namespace {

stores::UnityDepot& depot() {
    return unityStore().depot;
}

// Null when the bag no longer has the item, so callers test the result each time.
ItemVo* bagItem(int32_t id) {
    return stores::CustomPools::bagCustomItems().getItemVoById(id);
}

// A cell of the stock, by item type, or of the bag, by item id. A double tap does what the button of its
// detail box does.
class StockItem : public ItemIcon {
public:
    explicit StockItem(bool ofBag) : ofBag_(ofBag) {}

    void construct() override {
        ItemIcon::construct();
        removeClickEvent();
        itemPosType = ofBag_ ? SuspendeBoxType::UNITY_DEPOTPUTIN : SuspendeBoxType::UNITY_STOCK;
        isNeedDetail = ofBag_;
    }
    void setData(uint32_t id) override {
        setItemVo(Ref<ItemVo>(ofBag_ ? bagItem(int32_t(id)) : depot().depotItems().get(int32_t(id))));
        if (itemVo()) setName((ofBag_ ? "bag" : "stock") + std::to_string(itemVo()->type));
    }
    void clear() override {
        ItemIcon::clear();
        // setData() names a cell only when it finds an item, so the previous name has to be
        // removed here.
        setName("");
    }
    void doubleClicked() override {
        if (!itemVo()) return;
        // The bag passes the item's id, since a deposit concerns that very entry; the stock is
        // keyed by type.
        if (ofBag_)
            UnityLinkManage::addToStock(itemVo()->id, itemVo()->type);
        else
            UnityLinkManage::depotDoGiveList(itemVo()->type);
    }

private:
    bool ofBag_;
};

Ref<PagedGrid> addItemGrid(UiPage& page, Area area, bool ofBag) {
    // Keeps a strip under the cells free for the page icons.
    area.cutBottom(skin("PageFirst")->height() + gap() / 2);
    const auto grid = page.add<PagedGrid>(area, cells<StockItem>(ofBag), GridOptions{.minGap = 2});
    grid->setIsCanDoubleClick(true);
    grid->setPageIconSkin(skin("PageFirst"), skin("PageLast"));
    return grid;
}

// A grid without ids draws no cells at all; an id of 0 gives it a page of empty ones.
Ids shownWhenEmpty(std::vector<int32_t> ids) {
    if (ids.empty()) ids.push_back(0);
    return Ids(std::move(ids));
}

// No distribution is planned while the bag hides the members.
bool isIdle() {
    return !depot().depotOperating || refuse("仓库操作中，请先关闭存入界面");
}

// Clears the plan and then raises depotRefreshStock, which the page follows, so that the views
// catch up with the store.
void reset() {
    depot().resetDepot();
    UnityLinkManage::depotRefreshStock();
}

} // namespace

void DepotPage::construct() {
    BuildPage::construct();
    Area right = area().inset(gap());
    Area foot = right.cutBottom(buttonRowHeight(), gap() / 2);
    const Area left = right.cutLeft(std::round(right.width * Layout("unity").number("depotShare")), gap());
    addMembers(left);
    addStock(right);

    const auto back = addBack();
    count_ = add<MarkupLabel>("", colours::white, fontSize(16));
    const auto putIn = add<BlueButton2>("  存 入  ", fontSize(16));
    const auto resetButton = add<RedButton>("  重 置  ", fontSize(16));
    const auto give = add<YellowButton>("  分 配  ", fontSize(16));
    place(back).left(foot).centreY(foot);
    // On a small screen they need more room than the stock.
    const Widgets buttons{putIn, resetButton, give};
    // The buttons are placed once to measure them and then spread. If the stock is 300 wide and
    // they need 340, the strip is 340, and the count moves left by the difference.
    spread(buttons, foot.cutRight(std::max(right.width, Area(placeRow(buttons, gap())).width), gap()));
    place(count_).right(foot).centreY(foot);

    // The plan is dropped before the bag opens, since shares could not be undone while it is open.
    // Pressing the button again closes the bag.
    putIn->onClick(this, [this] {
        reset();
        setBagOpen(!bag_);
    });
    resetButton->onClick(this, reset);
    give->onClick(this, DepotLogic::give);
    follow(UnityLinkManage::updateDepot, UnityLinkManage::depotRefreshStock);
    UnityLinkManage::depotDoGiveList.on(this, &DepotPage::doGiveList);
    UnityLinkManage::depotUndoGiveList.on(this, &DepotPage::undoGiveList);
    UnityLinkManage::addToStock.on(this, &DepotPage::addToStock);

    depot().removeAllDepotItems(); // the stock of the last visit is out of date
    UnityNetLogic::requestDepotStock();
}

void DepotPage::dispose(bool flag) {
    // The flag is shared by all depot pages and would block planning on the next one if it stayed
    // set. A repeated dispose leaves it alone, because a newer page may have set it since.
    if (!disposed()) depot().depotOperating = false;
    BuildPage::dispose(flag);
}

void DepotPage::addMembers(const Area& column) {
    members_ = add<UiPage>(column);
    Area rest = members_->area();
    MemberTurnPage::addHeader(*members_, rest.cutTop(ListHeader::usualHeight(), gap() / 2));
    members_->add<MemberTurnPage>(rest)->setName("depotMembers");
}

void DepotPage::addStock(Area column) {
    addTitleBar(*this, column.cutTop(ListHeader::usualHeight(), gap() / 2), "帮派仓库",
                {.size = fontSize(20)});

    // The tray is cut off before the grid is built, so the stock's cells fill just the space above
    // it.
    const Area tray = column.cutBottom(itemIconSize() + gap(), gap());
    place(add<Background>("SubBg8")).fill(tray);
    for (int32_t i = 0; i < DepotLogic::MAXDOITEM; ++i) {
        const auto slot = slots_.emplace_back(add<ItemIcon>());
        slot->setName("share" + std::to_string(i + 1));
        slot->itemPosType = SuspendeBoxType::UNITY_STOCK_OPERA;
        slot->isNeedDetail = false;
    }
    spread(slots_, tray.inset(gap(), 0));
    stock_ = addItemGrid(*this, column, false);
}

void DepotPage::refresh() {
    stock_->setData(shownWhenEmpty(*depot().depotItems().ids()));
    const auto shares = depot().depotSelectItems().records();
    // Slots beyond the last share get null, which removes an item left from an earlier plan. With
    // 2 shares, the third slot and those after it are emptied.
    for (size_t i = 0; i < slots_.size(); ++i) slots_[i]->setItemVo(i < shares.size() ? shares[i] : nullptr);
    count_->setHtmlText(
        captioned("已选择人数：", outOf(depot().getDepotSelectNum(), DepotLogic::MAX_MEMBERS) + "人"));
}

void DepotPage::doGiveList(int32_t type) {
    // While the bag is open the limit counts as 0, so no number is asked for. The callback
    // captures the type alone and does not depend on the page.
    const int32_t most = isIdle() ? DepotLogic::mostPerMember(type) : 0;
    if (most == 0) return;
    askNumber(this, {.title = "请输入每人分配数量", .max = uint32_t(most)},
              [type](uint32_t share) { DepotLogic::choose(type, int32_t(share)); });
}

void DepotPage::undoGiveList(int32_t type) {
    // The stock's detail box may name a type that is not in the plan; there is then nothing to
    // remove.
    if (!isIdle() || !depot().depotSelectItems().has(type)) return;
    depot().removeSelectItem(type);
    refresh();
}

void DepotPage::addToStock(int32_t bagItemId) {
    if (!bagItem(bagItemId)) return;
    // At least 1, so the question never gets a maximum of 0.
    const auto held = uint32_t(std::max(bagItem(bagItemId)->amount, 1));
    askNumber(this, {.title = "请输入存入数量", .max = held}, [bagItemId](uint32_t amount) {
        // The item is looked up again, because the bag may have changed while the question was
        // open. If 5 were held and 5 typed but 3 remain, nothing is sent. The comparison is made
        // in 64 bits, so a large unsigned number cannot turn negative and pass.
        const ItemVo* const item = bagItem(bagItemId);
        if (item && item->isBind != 0) return hint("绑定物品不可存入");
        if (item && int64_t(amount) <= item->amount) UnityNetLogic::putinToStock(bagItemId, int32_t(amount));
    });
}

void DepotPage::setBagOpen(bool open) {
    // Flag, members and bag change together here; setting one of them elsewhere would leave
    // planning blocked with no bag in view, or allowed behind one.
    depot().depotOperating = open;
    members_->setVisible(!open);
    drop(bag_);
    if (!open) return;

    // Built afresh at each opening, in exactly the area of the hidden members.
    bag_ = add<UiPage>(Area(members_));
    Area rest = bag_->area();
    const auto bar = bag_->add<Background>("TitleBg");
    const auto close = bag_->add<CloseButton>();
    place(bar).fill(rest.cutTop(ListHeader::usualHeight(), gap() / 2));
    place(bag_->add<UiLabel>("背包", colours::title, fontSize(20))).centre(bar);
    place(close).left(bar).centreY(bar);
    close->setName("closeBag");
    close->onClick(this, [this] { setBagOpen(false); });

    const auto fill = [grid = addItemGrid(*bag_, rest, true).get()] {
        grid->setData(shownWhenEmpty(DepotLogic::getDepotIds()));
    };
    // Registered for the bag page and not for the depot page, since the grid that the callback
    // points to belongs to the bag page.
    stores::BagLinkManager::updateBag.on(bag_.get(), fill);
    fill();
}

} // namespace modules::guild
