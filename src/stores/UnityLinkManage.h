// The signals through which changes of the guild's data reach the open views.
#pragma once

#include "platform/core/Signal.h"

namespace stores {

struct UnityLinkManage {
    template <class... Args>
    using Signal = platform::Signal<Args...>;

    inline static Signal<> updateUnityInfo;  // the guild's record has arrived, or the guild has grown
    inline static Signal<> updateUnityData;  // so it has, or one of its values or the hero's job
    inline static Signal<> updateUnityMerit; // the guild skills

    inline static Signal<> updateStore;            // the store's list was replaced
    inline static Signal<int32_t> updateStoreItem; // the entry with this id was bought
    inline static Signal<> updateStoreStatus;      // the store was opened or closed

    inline static Signal<> updateDepot;                // the stock was replaced or added to
    inline static Signal<int32_t> updateDepotMember;   // this page of members has arrived
    inline static Signal<int32_t> depotDoGiveList;     // an item type was picked for distribution
    inline static Signal<int32_t> depotUndoGiveList;   // an item type was taken off the distribution
    inline static Signal<> depotRefreshStock;          // a member was ticked or unticked
    inline static Signal<int32_t, int32_t> addToStock; // a bag item (id, type) was picked for the depot

    inline static Signal<> updateUnityCar;      // the escort cart's health, record or skills
    inline static Signal<> updateUnityLeague;   // the league's sign-ups
    inline static Signal<> updateUnityActivity; // the guild activities, or the result of starting one
    inline static Signal<uint32_t> updateUnityTimeActivity; // the server second at which the running one ends
};

} // namespace stores
