/*
 * Shows the guild's store as a paged grid of goods, two cards to a row, with the funds and the
 * store's state around it. The page requests the goods when it is built and redraws on four
 * signals, which cover the goods, the store's state and the guild's record. A card finds its entry
 * in the store by id, both for drawing and for buying, and a purchase is sent after a question has
 * been confirmed.
 */
#include "modules/guild/views/StorePage.h"

#include "widgets/ItemIcon.h"

namespace modules::guild {

using stores::UnityLinkManage;

namespace {

class StoreItem : public ListCell {
public:
    explicit StoreItem(double width) : ListCell(width, cardHeight(), "SubBg8") {}

    void construct() override {
        ListCell::construct();
        icon_ = add<ItemIcon>();
        name_ = add<MarkupLabel>("", colours::white, fontSize(16));
        price_ = add<MarkupLabel>("", colours::white, fontSize(14));
        supplies_ = add<MarkupLabel>("", colours::white, fontSize(14));
        buy_ = add<YellowButton>("  购 买  ", fontSize());

        place(icon_).left(area(), gap()).centreY(area());
        placeColumn({name_, price_, supplies_}, 0).rightOf(icon_, gap()).centreY(area());
        place(buy_).right(area(), gap()).bottom(area(), gap());

        buy_->onClick(this, &StoreItem::buy);
    }

private:
    void show(uint32_t id) override {
        const config::UnityStoreItemVo* const entry = unityStore().storeItems.get(int32_t(id));
        // An id without an entry leaves the card as it was.
        if (!entry) return;
        const auto item = itemOfType(entry->id, entry->count);
        item->isBind = 1;
        icon_->showGoods(item);
        name_->setHtmlText(inItemColour(entry->id, itemName(entry->id)));

        const bool soldOut = entry->count <= 0;
        // Being sold out comes first: such a card keeps its price but cannot be bought. Otherwise
        // an entry of level 3 in a shop of level 2 is locked and shows the needed level in place
        // of the price, with no supplies.
        const bool locked = !soldOut && entry->limitLevel > int64_t(unityRecord().buildShopLevel);
        price_->setHtmlText(locked ? inColour(colours::red, std::to_string(entry->limitLevel) + "级商店开放")
                                   : captioned("帮贡:", std::to_string(entry->price), colours::green));
        supplies_->setHtmlText(locked ? "" : captioned("物资:", std::to_string(entry->good)));
        buy_->setEnabled(!soldOut && !locked);
    }

    void buy() {
        const config::UnityStoreItemVo* const entry = unityStore().storeItems.get(int32_t(data()));
        // The entry is fetched and tested at the press, since stock and funds may have changed
        // after the card was drawn.
        if (!entry || !UnityLogic::canBuy(*entry)) return;
        // The answer comes later, when the entry may be gone from the store, so the action keeps a
        // copy of the id and not the pointer.
        ask(this,
            "确定消耗" + std::to_string(entry->price) + "帮派贡献和" + std::to_string(entry->good) +
                "帮派物资购买此物品？",
            [id = entry->id] { UnityNetLogic::buyStoreItem(id); });
    }

    Ref<ItemIcon> icon_;
    Ref<MarkupLabel> name_, price_, supplies_;
    Ref<UiButton> buy_;
};

// Serves both the opening and the closing button; the request carries the state the store has at
// the press.
void manage() {
    if (!UnityLogic::isCanManageStore()) return hint("权限不足");
    UnityNetLogic::manageStore(unityStore().isStoreOpen);
}

} // namespace

void StorePage::construct() {
    BuildPage::construct();
    Area rest = area().inset(gap());
    const Area head = addHead(rest, "帮派商店");
    addFoot(rest, "  捐 献  ");
    open_ = add<YellowButton>("开启商店", fontSize());
    close_ = add<RedButton>("关闭商店", fontSize());
    status_ = add<MarkupLabel>();
    // All three stand in the same place, which works because refresh shows one of them at a time.
    for (const auto& control : Widgets{open_, close_, status_}) place(control).right(head).centreY(head);

    // Leaves a strip below the grid for the page icons, as high as their skin and half a gap more.
    rest.cutBottom(skin("PageFirst")->height() + gap() / 2);
    // Two cells and a full gap are reckoned into the width: 410 with a gap of 10 gives cells of
    // 200.
    grid_ = add<PagedGrid>(rest, cells<StoreItem>(std::floor((rest.width - gap()) / 2)),
                           GridOptions{.minGap = gap() / 2, .maxColumns = 2, .showEmptyCells = false});
    grid_->setName("guildGoods");
    grid_->setPageIconSkin(skin("PageFirst"), skin("PageLast"));

    open_->onClick(this, manage);
    close_->onClick(this, manage);
    // The signals are followed after the grid and labels exist, because refresh uses them
    // unchecked, and before the request, so that its answer is noticed.
    follow(UnityLinkManage::updateStore, UnityLinkManage::updateStoreItem, UnityLinkManage::updateStoreStatus,
           UnityLinkManage::updateUnityData);
    UnityNetLogic::getStoreItems();
}

void StorePage::refresh() {
    grid_->setData(unityStore().storeItems.ids());
    showFunds(captioned("帮派物资:", std::to_string(unityRecord().unityMoney)),
              captioned("我的帮贡：", std::to_string(unityRecord().proffer), colours::green));
    // A manager sees the button for the change that is possible, opening a closed store or closing
    // an open one. Everyone else sees the status text instead.
    const bool manages = UnityLogic::isCanManageStore(), isOpen = unityStore().isStoreOpen;
    open_->setVisible(manages && !isOpen);
    close_->setVisible(manages && isOpen);
    status_->setVisible(!manages);
    status_->setHtmlText(isOpen ? inColour(colours::green, "商店正常开启")
                                : inColour(colours::red, "商店已被关闭"));
}

} // namespace modules::guild
