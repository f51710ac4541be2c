/*
 * Shares out the guild's stock among ticked members. base_ holds the full stock, chosen_ the
 * amount of each type that one member gets, and available_ clones of the stock that show what is
 * left. Ticks change the number of receivers, after which updateStockNum has to work out the
 * remainders again.
 */
#include "stores/UnityDepot.h"

#include <limits>

namespace stores {

using config::ItemVo;

static int32_t clamped(int64_t amount) {
    // Computing in 64 bits and clamping here keeps a large share from overflowing, and an
    // overdrawn stock shows as 0.
    return int32_t(std::clamp<int64_t>(amount, 0, std::numeric_limits<int32_t>::max()));
}

void UnityDepot::addDepotItem(Ref<ItemVo> item) {
    // A clone, because the listed amount is lowered while base_ must keep the full one. It is made
    // before the item is moved.
    available_.add(item->clone());
    base_.add(std::move(item));
}

void UnityDepot::removeAllDepotItems() {
    base_.clear();
    available_.clear();
    chosen_.clear();
}

void UnityDepot::addSelectItem(Ref<ItemVo> item) {
    if (ItemVo* const left = available_.get(item->type)) {
        // With 100 left, a share of 5 and 3 ticked members, 85 remain.
        left->amount = clamped(left->amount - int64_t(item->amount) * getDepotSelectNum());
        if (left->amount == 0) available_.remove(item->type);
    }
    // Choosing a type again adds to its share: 5 and then 3 make 8. Only the new 3 were subtracted
    // above, as the 5 had been before.
    if (const ItemVo* const earlier = chosen_.get(item->type))
        item->amount = clamped(int64_t(earlier->amount) + item->amount);
    chosen_.add(std::move(item));
}

void UnityDepot::removeSelectItem(int32_t type) {
    chosen_.remove(type);
    // The whole share is withdrawn, so the full stock is listed again.
    if (const ItemVo* const stock = base_.get(type)) available_.add(stock->clone());
}

void UnityDepot::updateStockNum() {
    const int64_t receivers = getDepotSelectNum();
    for (const auto& share : chosen_.records()) {
        const ItemVo* const stock = base_.get(share->type);
        if (!stock) continue;
        // Starts from the full stock and not from the listed remainder, so repeated calls do not
        // subtract twice.
        const int32_t left = clamped(stock->amount - share->amount * receivers);
        // A type that is used up comes back when unticking a member frees some of it.
        if (left == 0)
            available_.remove(share->type);
        else if (!available_.has(share->type))
            available_.add(stock->clone());
        if (ItemVo* const listed = available_.get(share->type)) listed->amount = left;
    }
}

void UnityDepot::resetDepot() {
    for (const int32_t id : depotMembers.ids()) depotMembers.get(id)->isSelect = false;
    chosen_.clear();
    available_.clear();
    for (const auto& stock : base_.records()) available_.add(stock->clone());
}

void UnityDepot::addDepotPageMember(int32_t page, const std::vector<Ref<Member>>& members) {
    int64_t position = pageStart(page, depotMemberRow);
    for (const Ref<Member>& member : members) {
        // A page that arrives again brings new records, so the tick is carried over before put
        // stores them.
        if (const Member* const known = depotMembers.lastSeen(int32_t(member->id)))
            member->isSelect = known->isSelect;
        depotMembers.put(position++, member);
    }
}

std::vector<int32_t> UnityDepot::getDepotSelectIds() const {
    Ids ticked;
    // A member who is listed twice counts as one receiver.
    for (const int32_t id : depotMembers.ids())
        if (depotMembers.get(id)->isSelect) appendOnce(ticked, id);
    return *ticked;
}

} // namespace stores
