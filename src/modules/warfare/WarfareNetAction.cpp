/*
 * Sends the tournament's requests and files the answers in the shared pools, then signals the
 * views to read them. addCommands ties each answer to its handler and has to run before answers
 * can be handled. Pairings and ranks arrive in pages and are stored by position, which is worked
 * out from the page number and size. A page that would leave a gap after the stored entries is
 * dropped.
 */
#include "modules/warfare/WarfareNetAction.h"

#include "config/events/WarfareEventList.h"
#include "framework/Application.h"
#include "net/Handlers.h"
#include "net/Requests.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/CustomPools.h"
#include "stores/QuizDataPools.h"
#include "stores/WarRoles.h"
#include "stores/WarfareCommon.h"

namespace modules::warfare::WarfareNetAction {

using net::Protocol;
using net::WarfareGroupReceVo;
using net::WarfareGroupSendVo;
using net::WarfareInfoReceVo;
using net::WarfareInfoSendVo;
using stores::CustomPools;
using stores::WarfarePools;
using Type = net::PlayerSmallActionType;
using stores::WarfareCommon;
using stores::WarfareLinkManage;

namespace {

// Pairings and ranks share this message body; the protocol number tells them apart.
void requestPage(uint16_t protocol, int32_t action, int32_t page, int32_t pageCount) {
    WarfareGroupSendVo request(protocol);
    request.action = action;
    request.page = page;
    request.pageCount = pageCount;
    net::send(request);
}

void onInfo(platform::Ref<WarfareInfoReceVo> reply) {
    const bool known = reply->sAction == WarfareInfoReceVo::ACT_ACTIVITETIME ||
                       reply->sAction == WarfareInfoReceVo::ACT_ACTIVITEINFO;
    // An unknown action or a failed result leaves the former schedule in place.
    if (!known || reply->sResult != 0) return;
    // The pool takes over the reply before the signal, so listeners find the new schedule.
    CustomPools::warfarePools().warfareInfoReceVo = std::move(reply);
    WarfareLinkManage::updateWarfareInfo();
}

void fileGroups(const WarfareGroupReceVo& reply) {
    WarfarePools& pools = CustomPools::warfarePools();
    // The page size counts players, but the pool counts pairings. Page 2 with 10 players starts at
    // 1 * 10 / 2 = 5.
    const int64_t first = (int64_t(reply.page) - 1) * reply.pageCount / 2;
    // A start equal to the pool's size is the next page in order and is accepted; a larger one is
    // not.
    if (reply.page < 1 || first < 0 || first > pools.groups.size()) return;
    // Neighbouring players form a pair: with a start of 5, players 0 and 1 go to pairing 5,
    // players 2 and 3 to pairing 6.
    for (size_t i = 0; i < reply.players.size(); ++i)
        pools.addGroup(first + int64_t(i / 2), reply.players[i]);
}

// Takes over the hero's standing and the totals first, even if the page itself is then not filed.
void onGroups(const WarfareGroupReceVo& reply) {
    const bool ownList = reply.action == WarfareGroupReceVo::WARFARE_GROUP_TARGET;
    if (!ownList && reply.action != WarfareGroupReceVo::WARFARE_GROUP_LIST) return;
    WarfareCommon& tournament = WarfareCommon::getInstance();
    WarfarePools::myPoint = reply.myPoint;
    WarfarePools::myRank = reply.myRank;
    WarfarePools::myVoteName = reply.myVoteName;
    WarfarePools::voteStatus = reply.voteStatus;
    tournament.maxGroupCount = reply.totalCount;
    tournament.isGroupShowTarget = ownList;

    // The exchange stores the new round at once. The answer to the reload below thus counts as the
    // same round and is filed, which keeps the reload from repeating itself.
    const bool newRound = std::exchange(WarfarePools::roundCount, reply.fightCount) != reply.fightCount;
    // After a change of round, a later page would be joined to pairings of the old one, so the
    // view is told to start again. The first page of the full list can be filed directly.
    if (newRound && (ownList || reply.page > 1)) return WarfareLinkManage::updateVoteRes();
    fileGroups(reply);
    WarfareLinkManage::updateGroupList(reply.page);
}

void onRanks(const net::WarfareRankReceVo& reply) {
    if (reply.action != net::WarfareRankReceVo::WARFARE_RANK_LIST) return;
    WarfareCommon::getInstance().maxRankCount = reply.totalCount;
    auto& ranks = CustomPools::warfarePools().ranks;
    // One player takes one position here, so nothing is halved: page 2 with 14 rows starts at 14.
    int64_t position = (int64_t(reply.page) - 1) * reply.pageCount;
    if (reply.page < 1 || position < 0 || position > ranks.size()) return;
    for (const auto& player : reply.players) {
        // The index counts from zero; the view adds one for display.
        player->index = int32_t(position);
        ranks.put(position++, player);
    }
    WarfareLinkManage::updateRankList(reply.page);
}

// The parameters are the phase, its remaining seconds and the round. The manager is told after all
// three are stored.
void keepStatus(const net::PlayerSmallActionReceiveVo& answer) {
    WarfareCommon::warfareStatus = answer.params[0];
    WarfareCommon::statusTime = answer.params[1];
    WarfareCommon::roundCount = answer.params[2];
    stores::WarfareStatusManager::updateData();
}

// A vote that failed changes nothing in the lists. An accepted one makes an open view load its
// pairings afresh.
void endVote(int32_t result) {
    if (result == 0) WarfareLinkManage::updateVoteRes();
}

// One hint carries two champions, the tournament's and the quiz's.
void keepChampions(const net::GameHintVo& hint) {
    WarfareCommon::kingId = hint.param1;
    stores::QuizDataPools::kingId = hint.param2;
}

} // namespace

void requestWarfareTime() {
    net::send(WarfareInfoSendVo(WarfareInfoSendVo::REQ_ACTIVITETIME));
}

void requestWarfareInfo() {
    net::send(WarfareInfoSendVo(WarfareInfoSendVo::REQ_ACTIVITEINFO));
}

void signIn() {
    net::runScript(Type::MSG_WARFARE_SIGNIN);
}

void enter() {
    net::runScript(Type::MSG_WARFARE_ENTER);
}

void giveUp() {
    net::runScript(Type::MSG_WARFARE_GIVEUP);
}

void vote(int32_t userId) {
    net::runScript(Type::MSG_WARFARE_VOTE, {userId}, net::once);
}

void leave() {
    net::runScript(Type::MSG_WARFARE_LEAVE);
}

// Goes out as a small action, where signing in, entering, giving up, voting and leaving run
// scripts.
void ready() {
    net::smallAction(Type::MSG_WARFARE_READY);
}

void requestGroup(int32_t page, int32_t pageCount) {
    requestPage(Protocol::MSG_WARFARE_GROUP, WarfareGroupSendVo::REQUEST_LIST, page, pageCount);
}

// Asks for page 1 in each case, as the hero's own pairings fit on one page.
void requestTarget(int32_t pageCount) {
    requestPage(Protocol::MSG_WARFARE_GROUP, WarfareGroupSendVo::REQUEST_TARGETLIST, 1, pageCount);
}

void requestRank(int32_t page, int32_t pageCount) {
    requestPage(Protocol::MSG_WARFARE_RANK, WarfareGroupSendVo::REQUEST_LIST, page, pageCount);
}

// The vote's result comes back through the scripts' table, while the phase comes through the table
// of small actions.
void addCommands(framework::Application& application) {
    application.addCommand(config::WarfareEventList::WARFARE_INFO_COMMAND, onInfo);
    application.addCommand(config::WarfareEventList::MSG_GROUP_RECE, onGroups);
    application.addCommand(config::WarfareEventList::MSG_RANK_RECE, onRanks);
    net::SmallActions::handlers[Type::MSG_WARFARE_STATUS].on(&application, keepStatus);
    net::SmallActions::scripts[Type::MSG_WARFARE_VOTE].on(&application, endVote);
    net::GameHints::handlers[net::GameHintType::WARFARE_KINGID_UPDATE].on(&application, keepChampions);
}

} // namespace modules::warfare::WarfareNetAction
