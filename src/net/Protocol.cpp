/*
 * Answers from one sorted table whether an id is among the packed ones. The table is fixed at
 * compile time and its order is checked there, so a lookup is a binary search that needs no setup
 * and changes nothing. Game and forum ids stand in the same table, and the connection plays no
 * part in the answer.
 */
#include "net/Protocol.h"

#include <algorithm>
#include <iterator>

namespace net {

namespace {

// A new entry goes where its number belongs, not where its name would, and the forum's ids follow
// the same order as the others. An id that does not fit into 16 bits fails to compile here,
// because braces allow no narrowing of a constant.
constexpr uint16_t packed[] = {Protocol::PLAYER_INFO,
                               Protocol::MSG_PET_INFO_ALL,
                               Protocol::MSG_CHAT_EXTEND,
                               Protocol::MSG_RECHAWARD,
                               Protocol::MSG_SKILL_CHEATS_INFO,
                               Protocol::MSG_QUIZ_QUESTION,
                               Protocol::MSG_QUIZ_RANK,
                               Protocol::MSG_UNITY_LOGS,
                               Protocol::MSG_UNITY_REQUEST_JOIN_LIST,
                               Protocol::MSG_UNITY_LIST,
                               Protocol::MSG_UNITY_INFO,
                               Protocol::MSG_UINTY_MERIT,
                               Protocol::MSG_UNITY_LAND,
                               Protocol::MSG_UNITY_STORE,
                               Protocol::MSG_UNITY_DEPOT_REQUEST,
                               Protocol::MSG_UNITY_DEPOT_MEMBER,
                               Protocol::MSG_UNITY_DEPOT_RECE,
                               Protocol::MSG_PETCARD,
                               Protocol::MSG_POKER_FIGHT,
                               Protocol::MSG_POKER_STEP,
                               Protocol::MSG_POKER_BOSS,
                               Protocol::MSG_POKER_INVITE,
                               Protocol::MSG_TOPLIST,
                               Protocol::MSG_MAIL,
                               Protocol::MSG_CLIQUE_RANK,
                               Protocol::MSG_WARFARE_GROUP,
                               Protocol::MSG_WARFARE_INFO,
                               Protocol::MSG_WARFARE_RANK,
                               Protocol::PLAYER_SKILL_SYNC,
                               Protocol::MSG_MRIAGE,
                               Protocol::MSG_MAILLIST,
                               Protocol::MSG_RODEO_LOG,
                               Protocol::MSG_COINS_TREE_RECORD,
                               Protocol::PUZZLE_LOG,
                               Protocol::MSG_UNITY_HELP,
                               Protocol::MSG_UNITY_LEAGUE_SIGNINFO,
                               Protocol::MSG_UNITY_LEAGUE_PROCESS,
                               Protocol::MSG_POSTBAR_KEY,
                               PostBarProtocol::MSG_LOGIN,
                               PostBarProtocol::MSG_SENDMSG,
                               PostBarProtocol::MSG_REPLYLIST,
                               PostBarProtocol::MSG_POSTLIST,
                               PostBarProtocol::MSG_SECTION,
                               PostBarProtocol::MSG_TIPSLIST};
// The binary search relies on this order: in an unsorted table it could miss an id that is
// present. A misplaced entry therefore stops the build. Two equal ids side by side would pass, and
// do no harm to the search.
static_assert(std::ranges::is_sorted(packed));

} // namespace

// An id that is not in the table gives false, so a new packed message has to be entered above.
bool ZlibProtocol::packs(uint16_t id) {
    return std::ranges::binary_search(packed, id);
}

} // namespace net
