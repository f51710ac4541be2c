/*
 * Picks the bag items that may be deposited and guards the steps by which the guild's goods are
 * shared out. The steps work on one draft, unityStore().depot: members are ticked, mostPerMember
 * gives the limit for an item, choose adds it with its share, and give sends the whole draft.
 * Members have to be ticked before an item is chosen, because mostPerMember refuses while nobody
 * is.
 */
#include "modules/guild/DepotLogic.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "stores/BagCustomItems.h"
#include "stores/UnityCustonRoles.h"
#include "stores/UnityLinkManage.h"
#include "widgets/Ask.h"

namespace modules::guild::DepotLogic {

using widgets::hint;

static constexpr std::string_view tooFewItems = "物品不足分配";

std::vector<int32_t> getDepotIds() {
    constexpr int32_t untradable = 2; // a bit of `monopoly`
    const auto& bag = stores::CustomPools::bagCustomItems();
    std::vector<int32_t> ids;
    for (const int32_t id : bag.getIds()) {
        const config::ItemVo* const item = bag.getItemVoById(id);
        if (!item || item->isBind != 0) continue;
        const auto* const row = config::ItemConfig::getItemStaticData(item->type);
        // Only this one bit counts: a `monopoly` of 3 keeps the item out, while 5 lets it through.
        if (row && !(row->monopoly & untradable)) ids.push_back(id);
    }
    return ids;
}

void toggleMember(int32_t memberId) {
    stores::UnityDepot& depot = unityStore().depot;
    auto* const member = depot.depotMembers.get(memberId);
    if (!member || !UnityLogic::canOperateDepot()) return;
    // The limits apply to ticking only, so a member can be unticked even when 20 are ticked or the
    // goods have run short.
    if (!member->isSelect) {
        if (depot.getDepotSelectNum() >= MAX_MEMBERS) return hint("单次分配人数最多为20人");
        if (!UnityLogic::canAddMember()) return hint(tooFewItems);
    }
    member->isSelect = !member->isSelect;
    // The number of receivers has changed, so the stock is worked out again before the pages read
    // it.
    depot.updateStockNum();
    stores::UnityLinkManage::depotRefreshStock();
}

int32_t mostPerMember(int32_t itemType) {
    const stores::UnityDepot& depot = unityStore().depot;
    if (!UnityLogic::canOperateDepot() || !depot.depotItems().has(itemType)) return 0;
    // This is a share for one member, not a total. The checks below run in the order of the steps,
    // so the hint names the first thing that is missing.
    const int32_t most = UnityLogic::getMaxItemCount(itemType);
    if (depot.getDepotSelectNum() == 0)
        hint("请先选择成员");
    else if (int32_t(depot.depotSelectItems().size()) >= MAXDOITEM)
        hint("单次最多只能分配4种物品");
    else if (most == 0)
        hint(tooFewItems);
    else
        return most;
    return 0;
}

void choose(int32_t itemType, int32_t share) {
    // A new stock may have arrived while the number pad was open.
    if (share > UnityLogic::getMaxItemCount(itemType)) return hint(tooFewItems);
    // A new record that carries only type, share and binding; the stock's own item is not touched.
    const auto item = platform::make<config::ItemVo>();
    item->type = itemType;
    item->amount = share;
    item->isBind = 1;
    unityStore().depot.addSelectItem(item);
    stores::UnityLinkManage::depotRefreshStock();
}

void give() {
    stores::UnityDepot& depot = unityStore().depot;
    if (!UnityLogic::canOperateDepot()) return;
    if (depot.depotSelectItems().size() == 0) return hint("请添加要分配的物品");
    if (depot.getDepotSelectNum() == 0) return hint("请在左边成员列表中勾选要分配物品的成员");
    // Must come before the draft is cleared, because the request is built from it.
    UnityNetLogic::giveDepotItems(depot.depotSelectItems().records(), depot.getDepotSelectIds());
    UnityNetLogic::requestDepotStock(); // or a reset would offer the goods again
    depot.clearSelectItems();
    stores::UnityLinkManage::depotRefreshStock();
}

} // namespace modules::guild::DepotLogic
