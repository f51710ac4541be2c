/*
 * Takes the server's answers about the guild's store, depot and skills into the guild store and
 * then raises the UnityLinkManage signal for them. The data is written first, because the signals
 * carry at most an id or a page number and listeners read the rest from the store.
 * addServiceCommands() ties the handlers to their events.
 */
#include "config/events/UnityActionEvent.h"
#include "framework/Application.h"
#include "modules/guild/UnityCommands.h"
#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "stores/UnityCustonRoles.h"
#include "stores/UnityLinkManage.h"
#include "widgets/Ask.h"

namespace modules::guild {

using config::UnityActionEvent;
using net::UnityDepotReceiveVo;
using net::UnityStoreReceVo;
using stores::UnityLinkManage;
using widgets::hint;

namespace {

void onPurchase(const UnityStoreReceVo& answer) {
    constexpr int32_t closed = 2;
    if (answer.result != 0) return hint(answer.result == closed ? UnityLogic::STORE_CLOSED : "购买失败");
    // The guild's record may be absent, and then the new balances are dropped while the bought
    // item is still stored below.
    if (const auto& guild = unityStore().unityInfo) {
        guild->proffer = answer.param1;
        guild->unityMoney = answer.param2;
        UnityLinkManage::updateUnityData();
    }
    // Stored before the signal, which passes just the id.
    if (const auto bought = answer.items[0]) {
        unityStore().storeItems.add(bought);
        UnityLinkManage::updateStoreItem(bought->id);
    }
}

void onStore(const UnityStoreReceVo& answer) {
    switch (answer.action) {
    case UnityStoreReceVo::UNITY_STORE_ITEMLIST:
        if (answer.result != 0) return;
        // param1 of 0 means open, both here and in the answer to UNITY_STORE_MANAGE.
        unityStore().isStoreOpen = answer.param1 == 0;
        unityStore().storeItems.clear();
        for (const auto& entry : answer.items) unityStore().storeItems.add(entry);
        return UnityLinkManage::updateStore();
    case UnityStoreReceVo::UNITY_STORE_BUYITEM:
        return onPurchase(answer);
    case UnityStoreReceVo::UNITY_STORE_MANAGE:
        if (answer.result != 0) return hint("操作失败");
        unityStore().isStoreOpen = answer.param1 == 0;
        return UnityLinkManage::updateStoreStatus();
    }
}

void onDepot(const UnityDepotReceiveVo& answer) {
    constexpr int32_t full = 22;
    // A stock answer is the whole depot, so the old items go first; an answer to a deposit adds
    // its items to those present. Of the failed deposits, just code 22 gets a hint.
    if (answer.action == UnityDepotReceiveVo::UNITY_DEPOT_STOCK)
        unityStore().depot.removeAllDepotItems();
    else if (answer.action != UnityDepotReceiveVo::UNITY_DEPOT_ADDTOSTOCK)
        return;
    else if (answer.result != 0)
        return answer.result == full ? hint("仓库空间不足") : void();
    for (const auto& item : answer.items) unityStore().depot.addDepotItem(item);
    unityStore().depot.updateStockNum(); // a part may be promised already
    UnityLinkManage::updateDepot();
}

void onDepotMembers(const net::UnityDepotMemberReceVo& answer) {
    stores::UnityDepot& depot = unityStore().depot;
    depot.addDepotPageMember(answer.pageNum, answer.members);
    depot.depotMembers.total = answer.totalCount;
    depot.depotMembers.cut(answer.totalCount); // members who have left must not get a share
    UnityLinkManage::updateDepotMember(answer.pageNum);
}

void onMerits(const net::UnityMeritReceiveVo& answer) {
    // An answer's action is the number of its request plus 1.
    const bool list = answer.action == net::UnityActionType::REQUEST_UNITY_MEIRT_INFO + 1;
    const bool levelUp = answer.action == net::UnityActionType::REQUEST_UNITY_MEIRT_UPLEV + 1;
    // This must stay above the check of the result, or a refused upgrade would leave the old
    // supplies on show.
    if (const auto& guild = unityStore().unityInfo; guild && levelUp) {
        guild->unityMoney = answer.param1; // a refusal brings it too
        UnityLinkManage::updateUnityData();
    }
    // A failed request for the list ends silently, as the user pressed nothing that needs a reply.
    if (answer.result != 0) return levelUp ? hint("帮派物资不足") : void();
    if (list || levelUp)
        for (const auto& merit : answer.unityMeritVos) unityStore().merits.add(merit);
    UnityLinkManage::updateUnityMerit();
}

} // namespace

void addServiceCommands(framework::Application& application) {
    // The entries are fetched again when the store's level changes.
    application.addCommand(UnityActionEvent::MSG_STORE_LEVEL_CHANGE, UnityNetLogic::getStoreItems);
    application.addCommand(UnityActionEvent::MSG_STORE_DATA, onStore);
    application.addCommand(UnityActionEvent::MSG_DEPOT, onDepot);
    application.addCommand(UnityActionEvent::MSG_DEPOT_MEMBER, onDepotMembers);
    application.addCommand(UnityActionEvent::UNITY_MERIT_COMMAND, onMerits);
}

} // namespace modules::guild
