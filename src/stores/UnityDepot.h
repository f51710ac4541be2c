// The guild's depot and the leader's plan for distributing it: he ticks members, and chooses item types with
// an amount that each of them receives. The depot page enforces the limits of a plan.
#pragma once

#include "config/FeatureRecords.h"
#include "config/ItemRecords.h"
#include "stores/PagedList.h"
#include "stores/RecordList.h"

namespace stores {

class UnityDepot {
public:
    using Items = RecordList<config::ItemVo, &config::ItemVo::type>;
    using Member = config::UnityDepotMemberVo;

    bool depotOperating = false; // the page shows the bag for depositing

    // Three views of the stock, all by item type.
    const Items& depotBaseItems() const { return base_; }     // as the server reported it
    const Items& depotItems() const { return available_; }    // what the plan leaves
    const Items& depotSelectItems() const { return chosen_; } // the amount for each ticked member
    void addDepotItem(Ref<config::ItemVo> item);
    void removeAllDepotItems(); // the members stay

    // Adds the item's amount to what each ticked member receives. A type that is used up leaves depotItems.
    void addSelectItem(Ref<config::ItemVo> item);
    void removeSelectItem(int32_t type);
    // Recomputes what is left, after a member was ticked or unticked.
    void updateStockNum();
    void resetDepot(); // no ticks, no plan, the full stock
    // After the plan was sent. The stock stays reduced until the server reports it again.
    void clearSelectItems() { chosen_.clear(); }

    PagedList<Member> depotMembers;
    int32_t depotMemberRow = 0; // members on a page; the grid sets it
    // A member who is known already keeps his tick.
    void addDepotPageMember(int32_t page, const std::vector<Ref<Member>>& members);
    Ids getDepotMemberIds(int32_t page) const { return pageOf(depotMembers.ids(), page, depotMemberRow); }
    std::vector<int32_t> getDepotSelectIds() const; // the ticked members
    int32_t getDepotSelectNum() const { return int32_t(getDepotSelectIds().size()); }

private:
    Items base_, available_, chosen_;
};

} // namespace stores
