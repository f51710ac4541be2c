/*
 * Turns item events into changes of the bag store, the worn-equipment store, the sale list and the
 * NPC shop store, and then tells the views through BagLinkManager and raised events.
 * addItemCommands() ties each event to one handler. Amounts from the server are totals for a
 * stack, so gains and losses are found by comparing them with what the bag and the sale list hold
 * together. Stores are changed before the views are told, since listeners may read them at once.
 * The bag store is keyed by item id, the worn store by slot.
 */
#include "modules/bag/ItemCommands.h"

#include "config/CommonData.h"
#include "config/StaticLookups.h"
#include "config/events/BagEventList.h"
#include "config/events/GiftBagEvents.h"
#include "config/events/RoleEventList.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/bag/BagGetManager.h"
#include "modules/bag/BatchSellLogic.h"
#include "modules/skill/CoolDownManager.h"
#include "net/MessageTable.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/ItemMessages.h"
#include "stores/BagCustomItems.h"
#include "stores/BagLinks.h"
#include "stores/Hero.h"
#include "stores/ItemHelpers.h"
#include "stores/NpcShopCustomItems.h"
#include "stores/Queries.h"
#include "stores/RefreshmanCommon.h"
#include "widgets/Ask.h"
#include "widgets/ItemDetailManager.h"
#include "widgets/ItemLooks.h"

namespace modules::bag {

using config::BagEventList;
using config::GiftBagEvents;
using config::ItemVo;
using config::UiEvent;
using net::raise;
using platform::Ref;
using stores::CustomPools;
using stores::RoleEquipType;
using Reply = net::ItemOperateReceive;
using stores::BagLinkManager;

namespace {

// Whether the item is in the bag, or has moved from there to the sale list.
bool isOwned(int32_t itemId) {
    return CustomPools::bagCustomItems().hasInBag(itemId) || batchSellData().isInBatchSell(itemId);
}

void toast(const std::string& prefix, int32_t itemType, int32_t count) {
    const auto* const row = config::ItemConfig::getItemStaticData(itemType);
    if (!row) return;
    widgets::hint(prefix + widgets::inItemColour(itemType, "[" + row->name + "]×" + std::to_string(count)));
}

void announceGain(const ItemVo& item, int32_t count) {
    toast("获得：", item.type, count);
    BagGetManager::addItem(item.type);
}

void addItem(Ref<ItemVo> item) {
    if (!item) return;
    // The limit comes from the item's static row, not from the message. Without a row the record
    // keeps the limit it came with.
    if (const auto* const row = item->itemStaticVo()) item->maxAmount = row->amount_limit;
    // Worn pieces are stored without a toast. Below, a record that is neither worn nor in the bag
    // is ignored.
    if (RoleEquipType::isWorn(item->position)) {
        CustomPools::roleCustomsItmes().addItem(item);
        return BagLinkManager::updateItem(item->id);
    }
    if (item->position != RoleEquipType::BAG_POS) return;
    // This has to be asked before the item is stored, because afterwards isOwned() would be true
    // for every item. A record that replaces a known one, in the bag or on the sale list, is not
    // announced as a gain.
    if (config::CommonData::isItemsComplete && !isOwned(item->id)) announceGain(*item, item->amount);
    CustomPools::bagCustomItems().addItem(item);
    // The record brings the whole total, so the listed part has to come off again. For a stack of
    // 10 with 3 listed, the bag ends with 7.
    if (batchSellData().isInBatchSell(item->id)) BatchSellLogic::setOwnedAmount(item->id, item->amount);
    BagLinkManager::updateBag();
    BagLinkManager::updateItem(item->id);
    if (config::CommonData::isItemsComplete && !stores::RefreshmanCommon::getInstance().curGiftbag)
        raise(GiftBagEvents::REFRESHMAN_GIFT_JUDGE, item->type);
}

void dropItem(const ItemVo& item) {
    // The count is taken first because the next line empties both the bag and the list, and the
    // toast still needs it.
    const int32_t count = BatchSellLogic::ownedAmount(item.id);
    BatchSellLogic::setOwnedAmount(item.id, 0);
    BagLinkManager::updateBag();
    raise(GiftBagEvents::REFRESHMAN_GIFT_JUDGE, item.type);
    toast("删除：", item.type, count);
}

void syncAmount(const ItemVo& item) {
    // With 7 in the bag and 3 listed, `before` is 10. If the server now says 6, the toast tells of
    // 4 used, the list keeps its 3 and the bag gets 3. An equal amount shows no toast but still
    // raises the gift event.
    const int32_t before = BatchSellLogic::ownedAmount(item.id);
    if (item.amount > before) announceGain(item, item.amount - before);
    if (item.amount < before) toast("消耗：", item.type, before - item.amount);
    BatchSellLogic::setOwnedAmount(item.id, item.amount);
    BagLinkManager::updateBag();
    if (item.amount >= before) raise(GiftBagEvents::REFRESHMAN_GIFT_JUDGE, item.type);
}

void operateItem(const net::OperateItemReceiveVo& reply) {
    if (reply.items.empty()) return;
    // Only the first item of a reply is handled. An unlock is passed on whether or not the item is
    // owned; dropping and counting need an item that is in the bag or on the sale list.
    const Ref<ItemVo> item = reply.items[0];
    if (reply.action == Reply::SYNCHRO_UNLOCK) return raise(BagEventList::ITEM_UNLOCK, item);
    if (!isOwned(item->id)) return;
    if (reply.action == Reply::DROP) dropItem(*item);
    if (reply.action == Reply::SYNCNUM) syncAmount(*item);
}

void putOn(int32_t itemId, int32_t slot) {
    // The item is looked up in the bag store alone, so a listed one has to go back there first.
    if (batchSellData().isInBatchSell(itemId)) BatchSellLogic::batchToBag(itemId);
    const Ref<ItemVo> item{CustomPools::bagCustomItems().getItemVoById(itemId)};
    if (!item) return;
    // The slot must be set before the piece is stored, because worn pieces are found by their
    // position.
    item->position = slot;
    CustomPools::roleCustomsItmes().addItem(item);
    raise(BagEventList::ROLE_REFRESH);
    // Index 1 stands for jewelry, 0 for other equipment.
    raise(BagEventList::SHOW_EQUIP_INDEX, stores::ItemSortUtil::isItemJewelry(item->type) ? 1 : 0);
    CustomPools::bagCustomItems().removeItem(*item);
    BagLinkManager::updateBag();
}

void emptySlot(int32_t slot) {
    CustomPools::roleCustomsItmes().remove(slot);
    raise(UiEvent::ROLE_CLEAR_EQUIP, slot);
}

void takeOff(int32_t slot) {
    // The Ref keeps the record alive between leaving the worn store and entering the bag. An empty
    // slot changes nothing.
    const Ref<ItemVo> item{CustomPools::roleCustomsItmes().getItemVoByPos(slot)};
    if (!item) return;
    emptySlot(slot);
    item->position = RoleEquipType::BAG_POS;
    CustomPools::bagCustomItems().addItem(item);
    BagLinkManager::updateBag();
}

void changeEquipment(const net::OperateItemReceiveVo& reply) {
    // Putting on uses both parameters, the item's id and the slot. Taking off needs the slot only.
    if (reply.action == Reply::EQUIP) putOn(reply.param1, reply.param2);
    if (reply.action == Reply::UNEQUIP) takeOff(reply.param2);
}

void dropWornItem(const ItemVo& item) {
    // The slot is read from the hero's own record, not from the message. An item he does not have
    // is ignored.
    if (const ItemVo* const held = stores::ownItem(item.id)) emptySlot(held->position);
}

// The stored record keeps its own amount, lifetime and second attribute.
void mergeDetails(stores::HeroItems& store, int32_t key, const ItemVo& details) {
    // The key is the item's id for the bag and its slot for worn pieces. Details without a stored
    // record are dropped, since they alone don't tell the amount.
    const Ref<ItemVo> item{store.getItem<ItemVo>(key)};
    if (!item) return;
    item->score = details.score;
    item->maxAmount = details.maxAmount;
    item->level = details.level;
    item->quality = details.quality;
    item->isBind = details.isBind;
    item->position = details.position;
    item->color = details.color;
    item->stones = details.stones;
    item->baseAttType = details.baseAttType;
    item->baseAttValue = details.baseAttValue;
    item->ownerid = details.ownerid;
    item->type = details.type;
    item->equipEffect1 = details.equipEffect1;
    item->equipEffect2 = details.equipEffect2;
    item->dwJewelryStrengthInfo = details.dwJewelryStrengthInfo;
    item->dwJewelryStrengthCount = details.dwJewelryStrengthCount;
    store.addDetailsItemVo(key, item);
    BagLinkManager::updateItem(item->id);
}

void receiveDetails(Ref<ItemVo> details) {
    if (!details) return;
    // The hero's items in the bag or on his body update their stored records. Everything else,
    // such as another player's piece, goes to the detail manager and leaves the stores alone.
    const bool isHeros = int32_t(details->ownerid) == stores::heroId();
    if (isHeros && details->position == RoleEquipType::BAG_POS)
        mergeDetails(CustomPools::bagCustomItems(), details->id, *details);
    else if (isHeros && RoleEquipType::isWorn(details->position))
        mergeDetails(CustomPools::roleCustomsItmes(), details->position, *details);
    else
        widgets::ItemDetailManager::onScuessProcess(details);
}

void stockNpcShop(Ref<net::NpcShopReceiveVo> stock) {
    if (!stock || (stock->action != stock->NORMAL_SHOP_OPEN && stock->action != stock->UPDATE_SHOP)) return;
    auto& shop = CustomPools::npcShopCustomItems();
    // Old goods are cleared first, so that those the new list lacks disappear. The event follows
    // the filling, so its listeners find the new goods. An update raises the same event as an
    // opening.
    shop.clear();
    shop.npcId = stock->npcId;
    for (const auto& goods : stock->items) shop.add(goods);
    raise(UiEvent::NPC_SHOP_OPEN, stock);
}

void startCoolDown(Ref<net::CDReceiveVo> coolDown) {
    constexpr uint32_t usualPetCoolDown = 20'000; // for a skill whose row tells none
    if (!coolDown) return;
    auto& manager = skill::CoolDownManager::getInstance();
    const auto skill = uint32_t(coolDown->cdId), time = uint32_t(coolDown->privateCdTime);
    // A pet's cool-down is recorded in two managers, in both cases with the pet's id, and raises
    // no event. Any other one goes into the general manager and is announced by an event.
    if (coolDown->action == net::CDReceiveVo::CD_ANIMAL) {
        manager.addAnimalCd(skill, time, usualPetCoolDown, uint32_t(coolDown->id));
        skill::AnimalSkillCdManager::updateAnimalCd(uint32_t(coolDown->id), coolDown->cdId);
    } else {
        manager.addCdItem(skill, time);
        raise(UiEvent::MSG_CD_RECEIVE, coolDown);
    }
}

} // namespace

// The handlers above are private to this unit, so none of them reacts to an event until this has
// run.
void addItemCommands(framework::Application& application) {
    application.addCommand(BagEventList::OPRATE_ITEM_ADD, addItem);
    application.addCommand(BagEventList::OPRATE_ITEM_DO, operateItem);
    application.addCommand(BagEventList::OPRATE_ITEM_EQUIP, changeEquipment);
    application.addCommand(config::RoleEventList::ROLE_DROP_EQUIP, dropWornItem);
    application.addCommand(BagEventList::MSG_EQUIP_DETAILS, receiveDetails);
    application.addCommand(UiEvent::MSG_NPC_SHOP_ITEMS, stockNpcShop);
    application.addCommand(UiEvent::MSG_COOLDOWN_RECEIVE, startCoolDown);
}

} // namespace modules::bag
