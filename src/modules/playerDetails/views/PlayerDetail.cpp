/*
 * Shows the inspected player's figure between two columns of item cells, with a table of
 * attributes below. The same six cells serve both tabs: showItems() refills them from the player's
 * equips whenever the tab or the player changes. Pressing a filled cell asks for the item's
 * record, and showTip() receives it. All data is read from stores::detailsCommon(), whose player
 * may be null.
 */
#include "modules/playerDetails/views/PlayerDetail.h"

#include "stores/DetailsCommon.h"
#include "stores/ItemHelpers.h"
#include "widgets/ItemDetailManager.h"

namespace modules::playerDetails {

using Slot = stores::RoleEquipType;
using std::to_string;

// The selected tab is the first index into positions and the cell number the second, so the order
// of the tab buttons in addFigure() must match the rows here.
static constexpr uint32_t jewelryTab = 1, cellCount = 6;
// For each tab, row by row.
static constexpr std::array<int32_t, cellCount> positions[] = {
    {Slot::WEAPON_POS, Slot::HELMET_POS, Slot::ARMOR_POS, Slot::GAUNTLETS_POS, Slot::SHOSE_POS,
     Slot::TROUSERS_POS},
    {Slot::NECKLACE_POS, Slot::JADE_POS, Slot::STAMP_LEFT_POS, Slot::STAMP_RIGHT_POS, Slot::RING_LEFT_POS,
     Slot::RING_RIGHT_POS}};

void PlayerDetail::construct() {
    constexpr double attributeShare = 0.32;
    LivePage::construct();
    Area rest = area();
    attributes_ = add<PropTable>(
        rest.cutBottom(std::floor(rest.height * attributeShare), Layout("playerDetails").gap()),
        std::vector<std::string>{"经验", "生命", "法力", "攻击", "防御", "暴击", "防暴", "命中", "闪避"});
    addFigure(rest);
    tabs_->on(UiItem::SELECTED, this, &PlayerDetail::showItems);
    // Comes last, when the widgets that refresh() writes to exist.
    follow(stores::DetailsLinkManage::updateDetail);
}

void PlayerDetail::addFigure(Area stage) {
    const double gap = Layout("playerDetails").gap();
    place(add<Background>("RoleStage")).fill(stage);
    stage = stage.inset(gap);
    tabs_ = add<UiTabButtons>(std::vector<Ref<UiTabButton>>{make<BlueTabBtnH>("装 备", fontSize(16)),
                                                            make<BlueTabBtnH>("饰 品", fontSize(16))},
                              gap / 2);
    const Area strip = stage.cutBottom(tabs_->height(), gap);
    place(tabs_).left(strip).centreY(strip);
    jewelryScore_ = add<UiLabel>("饰品战斗力:", colours::title, fontSize(16));
    place(jewelryScore_).right(strip).centreY(strip);

    // Leaves a strip as wide as one icon and a gap free on both sides, where addCells() puts its
    // two columns.
    const Area middle = stage.inset(itemIconSize() + gap, 0);
    figure_ = add<bag::RoleAnimation>(middle);
    bonuses_ = add<bag::JewelryBonuses>(middle, bag::JewelryLogic::Wearer::inspectedPlayer);
    addCells(stage);
}

// Pushes the two columns to the outer edges and spreads three rows over the height. In an area of
// 300 by 200 with icons of 50, the columns are 200 apart and the rows 25.
void PlayerDetail::addCells(const Area& around) {
    constexpr uint32_t columns = 2, rows = cellCount / columns;
    for (uint32_t i = 0; i < cellCount; ++i) {
        const auto cell = cells_.emplace_back(add<ItemIcon>());
        cell->setName("detailSlot" + to_string(i));
        cell->isShowSuspendeBox = false; // showTip() checks that the cell still holds the item
        cell->on(UiItem::CANCEL_SELECTED, this, [this, i](Event&) {
            // The item is looked up when the cell is pressed, since showItems() keeps replacing
            // it; an empty cell does nothing.
            if (const auto& item = cells_[i]->itemVo())
                ItemDetailManager::addItemListener(int32_t(item->ownerid), item->id,
                                                   {this, &PlayerDetail::showTip});
        });
    }
    const double size = itemIconSize();
    placeGrid(cells_, columns, around.width - columns * size,
              std::floor((around.height - rows * size) / (rows - 1)))
        .centre(around);
}

void PlayerDetail::refresh() {
    showItems();
    const auto& player = stores::detailsCommon().player;
    // An empty list blanks every attribute, so no numbers of an earlier player remain.
    if (!player) return attributes_->setValues({});
    figure_->showData(player->sex);
    jewelryScore_->setText("饰品战斗力:" + to_string(player->jewelryScore));
    attributes_->setValues({to_string(player->exp), to_string(player->maxHp), to_string(player->maxMp),
                            PropTable::attack(player->attackPower), to_string(player->defensePower),
                            PropTable::rate(player->crit), PropTable::rate(player->defenseCrit),
                            PropTable::rate(player->hitPower), PropTable::rate(player->dodge)});
}

void PlayerDetail::showItems() {
    const uint32_t tab = tabs_->selectIndex();
    jewelryScore_->setVisible(tab == jewelryTab);
    bonuses_->setVisible(tab == jewelryTab);
    bonuses_->refresh();
    // Cells are cleared before the check for a player, so items of the previous tab or player
    // never linger, and a slot without an item stays empty.
    for (const auto& cell : cells_) cell->setItemVo(nullptr);
    if (!stores::detailsCommon().player) return;
    for (const auto& item : stores::detailsCommon().player->equips)
        for (uint32_t i = 0; i < cellCount; ++i)
            if (item->id > 0 && positions[tab][i] == stores::ItemSortUtil::getEquipPos(item->type))
                cells_[i]->setItemVo(item);
}

// The tab or the player may have changed since the record was asked for.
void PlayerDetail::showTip(const Ref<config::ItemVo>& record) {
    for (const auto& cell : cells_)
        if (cell->itemVo() && cell->itemVo()->id == record->id)
            showSuspendedBox(make<SuspendeBoxVo>(SuspendeBoxType::PLAYERDETAIL, cell.get(), record));
}

} // namespace modules::playerDetails
