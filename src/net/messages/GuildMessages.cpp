/*
 * Reads what the server tells about guilds and keeps it in the static fields of UnityLists. The
 * table at the end ties each message to its layout: the answer to an action goes on as an event,
 * while the guild's record and the pages go to a keep function, which stores them and raises
 * events for the views. Pages are merged into the known list by keepPage, which holds the list and
 * its ids in step.
 */
#include "net/messages/GuildMessages.h"

#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/events/UiEvent.h"
#include "config/events/UnityActionEvent.h"
#include "net/MessageTable.h"
#include "net/Ranges.h"

namespace net {

using config::UiEvent;
using config::UnityActionEvent;

namespace {

// Puts the entries of a page at their places in the list, as far as it reaches; further ones go to its end,
// wherever they belong. `key(entry, place)` is the entry's id.
template <class Page, class Key>
void keepPage(Ref<Page>& known, platform::Ids& ids, const Page& page, uint32_t rows, Key key) {
    // The first page, also the first after clearLists, starts list and ids empty together. From
    // then on the same index in both must mean the same entry.
    if (!known) {
        known = platform::make<Page>();
        ids = platform::Ids();
    }
    known->totalCount = page.totalCount;
    known->currentPage = page.currentPage;
    const size_t length = known->list.size();
    // With 10 rows, page 2 starts at place 10; if 15 entries are known, places 10 to 14 are
    // replaced and 15 to 19 appended. The rows must be set by then: at 0 each page would start at
    // place 0.
    uint32_t place = (page.currentPage - 1) * rows;
    for (const auto& entry : page.list) {
        // Needed for appended entries too: for the log, this call also writes the place into the
        // entry.
        const auto id = static_cast<int32_t>(key(*entry, place));
        if (place < length) {
            known->list[place] = entry;
            (*ids)[place] = id;
        } else {
            known->list.push_back(entry);
            ids->push_back(id);
        }
        ++place;
    }
    // The whole list may have become shorter: with 20 entries known and a total of 18, the last
    // two go from both lists. Even a page without entries does this.
    if (known->list.size() > page.totalCount) {
        known->list.resize(page.totalCount);
        ids->resize(page.totalCount);
    }
}
template <class Page>
void keepPage(Ref<Page>& known, platform::Ids& ids, const Page& page, uint32_t rows) {
    keepPage(known, ids, page, rows, [](const auto& entry, uint32_t) { return entry.id; });
}

void keepInfo(GetUnityInfoReceiveVo& vo) {
    vo.unityLevel = uint32_t(asLevel(vo.unityLevel));
    const auto& known = UnityLists::unityInfo;
    // True for the first record after clearLists and when the shop's level differs. The test must
    // stand before the assignment below: known is a reference to unityInfo and would by then be
    // the new record itself.
    if (!UnityLists::idGetUnityInfoed || !known || known->buildShopLevel != vo.buildShopLevel)
        raise(UnityActionEvent::MSG_STORE_LEVEL_CHANGE);
    UnityLists::idGetUnityInfoed = true;
    UnityLists::unityInfo = Ref<GetUnityInfoReceiveVo>(&vo);
    raise(UiEvent::UPDATE_UNITY_INFO, UnityLists::unityInfo);
}

void keepGuilds(GetUnityListReceive& vo) {
    if (vo.kind >= GetUnityListReceive::ALLY_REQUESTS) {
        keepPage(UnityLists::unityAllyRequestVo, UnityLists::unityAllyRequestListData, *vo.record,
                 UnityRows<UnityList::allyRequests>::ROW);
        // A kind above 3 has been merged as well, but raises no event and leaves the badge alone.
        if (vo.kind != GetUnityListReceive::ALLY_REQUESTS) return;
        raise(UiEvent::UPDATE_UNITY_ALLY_REQUEST_LIST_INFO);
        countAllyRequests(vo.record->totalCount);
        return;
    }
    const bool guilds = vo.kind == GetUnityListReceive::GUILDS;
    // Guilds and allies share one list; the rows, which decide where a page starts, and the event
    // depend on the kind.
    keepPage(UnityLists::unityListReceiveVo, UnityLists::unityListData, *vo.record,
             guilds ? UnityRows<UnityList::guilds>::ROW : UnityRows<UnityList::allies>::ROW);
    if (guilds) raise(UiEvent::UPDATE_UNITY_LIST_INFO);
    if (vo.kind == GetUnityListReceive::ALLIES) raise(UiEvent::UPDATE_UNITY_ALLY_LIST_INFO);
}

// Kinds other than these two change nothing, as layout reads no entries for them.
void keepPlayers(GetUnityRequestJoinListReceive& vo) {
    if (vo.kind == GetUnityRequestJoinListReceive::MEMBERS) {
        keepPage(UnityLists::unityMemberReceiveVo, UnityLists::unityMemberListData, *vo.record,
                 UnityRows<UnityList::members>::ROW);
        raise(UiEvent::UPDATE_UNITY_MEMEBER_LIST_INFO);
    } else if (vo.kind == GetUnityRequestJoinListReceive::JOIN_REQUESTS) {
        keepPage(UnityLists::unityRequestJoinReceiveVo, UnityLists::unityRequestJoinListData, *vo.record,
                 UnityRows<UnityList::joinRequests>::ROW);
        raise(UiEvent::UPDATE_UNITY_REQUEST_LIST_INFO);
        countJoinRequests(vo.record->totalCount);
    }
}

void keepLogs(UnityLogsReceive& vo) {
    const config::Roles* roles = config::Pools::roles;
    const auto* hero = roles ? roles->getObject<config::PlayerVo>(roles->heroid) : nullptr;
    // A log is dropped while the hero is not known, or when it belongs to a guild other than his
    // present one.
    if (!hero || static_cast<uint32_t>(hero->unityId) != vo.unityId) return;
    // A log entry comes without an id, so its place in the whole log serves as one: with 10 rows,
    // the first entry of page 3 gets 20.
    keepPage(UnityLists::logs, UnityLists::logsData, *vo.record, UnityRows<UnityList::logs>::ROW,
             [](config::UnityLogsVo& entry, uint32_t place) { return entry.index = place; });
    raise(UiEvent::UPDATE_UNITY_LOGS);
}

} // namespace

void UnityAction::payload(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.u32s(userId, targetId, param1, param2, param3, param4, param5);
    w.list<uint8_t>(stringArray, [&](std::string& text) { w.counted(text); });
}

// Lowering the flag makes the next record raise the shop event again. The two badge numbers are
// not touched.
void UnityLists::clearLists() {
    unityInfo = nullptr;
    idGetUnityInfoed = false;
    unityListReceiveVo = unityAllyRequestVo = nullptr;
    unityMemberReceiveVo = unityRequestJoinReceiveVo = nullptr;
    logs = nullptr;
    for (platform::Ids* const ids : {&unityListData, &unityAllyRequestListData, &unityMemberListData,
                                     &unityRequestJoinListData, &logsData})
        *ids = {};
}

void GetUnityInfoReceiveVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.u32s(unityId, leaderId, unityLevel, unityGrow, unityMoney, memberAmount, warScore);
    w.u32s(buildBaseLevel, buildBookstoreLevel, buildShopLevel, buildStorageLevel);
    w.u32s(proffer, historyProffer, rank);
    w.texts(unityName, leaderName, unityPost);
}

void GetUnityListReceive::layout(Wire& w) {
    w.u32s(kind, record->totalCount, record->currentPage);
    w.list<uint32_t>(record->list, [&](UnityListItemVo& guild) {
        w.u32s(guild.id, guild.level, guild.num, guild.power);
        w.text(guild.leaderName, 16);
        w.text(guild.unityName, 16);
        w.i8(guild.isRequest);
        w.i8(guild.isAlly);
        w.i8(guild.isRequestAlly);
        // Fills up the three flags of one byte to four.
        w.skip(1);
    });
}

void GetUnityRequestJoinListReceive::layout(Wire& w) {
    w.u16(kind);
    w.skip(6);
    if (kind != MEMBERS && kind != JOIN_REQUESTS) return;
    // The total stands after 8 bytes for members and after 12 for join requests; the page number
    // follows after 16 in both.
    if (kind == JOIN_REQUESTS) w.skip(4);
    w.u32(record->totalCount);
    if (kind == MEMBERS) w.skip(4);
    w.u32(record->currentPage);
    w.list<uint32_t>(record->list, [&](UnityRequestJoinListItemVo& player) {
        w.u32s(player.id, player.level, player.job, player.sex, player.rank, player.time, player.isOnline);
        w.u32s(player.power, player.profValue, player.maxProfValue);
        w.skip(4);
        w.text(player.name, 16);
    });
}

void UnityLogsReceive::layout(Wire& w) {
    w.u32s(unityId, record->totalCount, record->currentPage);
    w.list<uint32_t>(record->list, [&](config::UnityLogsVo& entry) {
        w.u32(entry.time);
        w.skip(4);
        w.u32(entry.type);
        w.skip(4);
        w.text(entry.context, 64);
    });
}

void guildMessages(Tables& t) {
    t.game.request<UnitySendVo>(Protocol::MSG_UNITY);
    t.game.answer<UnityReceiveVo>(Protocol::MSG_UNITY, UnityActionEvent::ACTION_RECEIVE);
    // From here on the answers go to functions instead of events, since they must be stored before
    // the views hear of them.
    t.game.answer<GetUnityInfoReceiveVo>(Protocol::MSG_UNITY_INFO, keepInfo);
    t.game.answer<GetUnityListReceive>(Protocol::MSG_UNITY_LIST, keepGuilds);
    t.game.answer<GetUnityRequestJoinListReceive>(Protocol::MSG_UNITY_REQUEST_JOIN_LIST, keepPlayers);
    t.game.answer<UnityLogsReceive>(Protocol::MSG_UNITY_LOGS, keepLogs);
}

} // namespace net
