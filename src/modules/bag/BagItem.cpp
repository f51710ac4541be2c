/*
 * Shows an owned item in a cell and turns taps into actions. A tap opens a box of details whose
 * type follows from displayPos; a double tap inserts, stores, sells, consigns or uses the item,
 * depending on displayPos and on whether a batch sale or a consignment is under way. Both work by
 * the item's id, so an empty cell does nothing.
 */
#include "modules/bag/BagItem.h"

#include "config/events/BagEventList.h"
#include "modules/bag/BatchSellLogic.h"
#include "stores/BagCustomItems.h"
#include "stores/ConsignData.h"
#include "stores/Queries.h"
#include "stores/UnityLinkManage.h"
#include "widgets/View.h"

namespace modules::bag {

using config::BagEventList;
using config::ItemVo;

BagItem::BagItem() : ItemIcon(4, skin("BagItemBgNormal"), skin("BagItemBgDown")) {}

void BagItem::setData(uint32_t itemId) {
    ItemIcon::setData(itemId);
    setItemVo(stores::ownItem(int32_t(itemId)));
    // After the item, whose picture enables the cell.
    const auto& consigned = stores::consignData().item;
    setEnabled(!consigned || consigned->id != id());
}

void BagItem::setInRoleEquip(bool flag) {
    constexpr double margin = 2;
    worn_ = flag;
    // The old mark goes first, so repeated calls never stack marks. Without a picture only the
    // wish is remembered in worn_, and onComplete calls again to draw it.
    drop(wornMark_);
    if (!worn_ || !getIcon().bitmap()) return;
    wornMark_ = add<Background>("RoleEquipSkin");
    place(wornMark_).fill(area().inset(margin));
}

void BagItem::onComplete() {
    ItemIcon::onComplete();
    setInRoleEquip(worn_);
}

void BagItem::clear() {
    ItemIcon::clear();
    setInRoleEquip(false);
}

void BagItem::clicked() {
    constexpr std::pair<uint32_t, uint32_t> boxTypes[] = {
        {ItemPosType::BAG, SuspendeBoxType::BAG},
        {ItemPosType::CHAT, SuspendeBoxType::CHAT},
        {ItemPosType::DEPOTPUTIN, SuspendeBoxType::UNITY_DEPOTPUTIN}};
    const Ref<ItemVo> item{stores::CustomPools::bagCustomItems().getItemVoById(id())};
    // The item is looked up in the bag's store and not taken from the cell, so a tap opens no box
    // once the store has lost it.
    for (const auto& [position, type] : boxTypes)
        if (item && position == displayPos) return showSuspendedBox(make<SuspendeBoxVo>(type, this, item));
}

void BagItem::doubleClicked() {
    const Ref<ItemVo> item = itemVo();
    if (!item || !enabled()) return;
    if (displayPos == ItemPosType::CHAT) return net::raise(UiEvent::CHAT_INSERT_ITEM, uint32_t(item->id));
    if (displayPos == ItemPosType::DEPOTPUTIN)
        return stores::UnityLinkManage::addToStock(item->id, item->type);
    // Chat and depot are dealt with above, without this test. Below it, a batch sale goes before a
    // consignment, and the item is used only if neither is under way.
    if (!stores::CustomPools::bagCustomItems().hasInBag(item->id)) return;
    if (batchSellData().ifBatchSell) {
        if (!BatchSellLogic::isCanSell(item->type, item->id)) return hint("此物品不可出售");
        return net::raise(BagEventList::BAG_TO_BATCH, item);
    }
    if (stores::consignData().ifConsign) return net::raise(BagEventList::BAG_TO_CONSIGN, item);
    BagNetAction::useItem(item->id);
}

} // namespace modules::bag
