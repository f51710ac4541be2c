/*
 * Ties each paged guild list to its row count, the request that fetches a page, the ids of its
 * entries and a reader for its total. Guilds and allies share the request, the ids and the total,
 * and differ in their row count alone, so the two cannot hold separate pages at the same time.
 */
#include "modules/guild/UnityPages.h"

#include "modules/guild/UnityNetLogic.h"
#include "net/messages/GuildMessages.h"

namespace modules::guild {

using net::UnityList;
using net::UnityRows;
using Lists = net::UnityLists;

// The page is a template argument, so each instance is a plain function that fits the pointer in
// ServerList.
template <auto& page>
static std::optional<uint32_t> totalOf() {
    // An unknown total stays distinct from a total of 0.
    return page ? std::optional(page->totalCount) : std::nullopt;
}

ServerList UnityPages::guilds = {UnityRows<UnityList::guilds>::ROW, UnityNetLogic::getUnityList,
                                 Lists::unityListData, totalOf<Lists::unityListReceiveVo>};
ServerList UnityPages::allies = {UnityRows<UnityList::allies>::ROW, UnityNetLogic::getUnityList,
                                 Lists::unityListData, totalOf<Lists::unityListReceiveVo>};
ServerList UnityPages::allyRequests = {UnityRows<UnityList::allyRequests>::ROW,
                                       UnityNetLogic::getUnityAllRequestJoinList,
                                       Lists::unityAllyRequestListData, totalOf<Lists::unityAllyRequestVo>};
ServerList UnityPages::members = {UnityRows<UnityList::members>::ROW, UnityNetLogic::getUnityMemberList,
                                  Lists::unityMemberListData, totalOf<Lists::unityMemberReceiveVo>};
ServerList UnityPages::joinRequests = {
    UnityRows<UnityList::joinRequests>::ROW, UnityNetLogic::getUnityRequestJoinList,
    Lists::unityRequestJoinListData, totalOf<Lists::unityRequestJoinReceiveVo>};
ServerList UnityPages::logs = {UnityRows<UnityList::logs>::ROW, UnityNetLogic::getLogsList, Lists::logsData,
                               totalOf<Lists::logs>};

} // namespace modules::guild
