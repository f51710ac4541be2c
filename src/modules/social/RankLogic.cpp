/*
 * Fetches rankings page by page into stores::RankItems and signals the open pages when something
 * has arrived. openDataHandler and askRankInfo send the requests; the answers come back as
 * commands to onRanking, which passes rows to keepPage and the hero's own values to
 * analysisMyData. A first page also brings his position and the total, from which pageCount works,
 * and may set off further requests for guild or dream values. Pages have to be taken in order,
 * because requests and answers alike are checked against the number of rows held.
 */
#include "modules/social/RankLogic.h"

#include "config/events/RankEvent.h"
#include "framework/Application.h"
#include "modules/social/SocialLinkManage.h"
#include "net/Requests.h"
#include "net/messages/RankMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/DreamLinkManage.h"
#include "stores/Queries.h"
#include "stores/RankItems.h"

namespace modules::social::RankLogic {

using stores::DreamLinkManage;
using stores::RankItems;
using Code = net::RankReceive;
using Reply = net::RankReceiveVo;

namespace {

// The code of each kind in the messages.
constexpr int32_t TYPEARR[RankItems::KIND_COUNT] = {
    Code::RANK_LEVEL, Code::RANK_SCORE, Code::RANK_PET,        Code::RANK_MOUNT,
    Code::RANK_EQUIP, Code::RANK_UNITY, Code::RANK_THIS_DREAM, Code::RANK_LAST_DREAM};
constexpr int32_t ASK_OWN_DREAM = 101;
constexpr uint32_t EXTEND_UNITY = 1;

// KIND_COUNT for an unknown code.
int32_t kindOf(int32_t code) {
    // The index in TYPEARR is the kind itself, and askRankInfo uses it the other way round, so the
    // table must keep the order of RankItems::Kind.
    return int32_t(std::ranges::find(TYPEARR, code) - std::begin(TYPEARR));
}

bool isDream(int32_t kind) {
    return kind >= RankItems::THIS_DREAM;
}

int32_t rowsOf(int32_t kind) {
    return isDream(kind) ? DREAM_ROWS : ROWS;
}

void askGuildValues(int32_t position) {
    net::RankExtendSendVo request;
    request.action = EXTEND_UNITY;
    request.type = Code::RANK_UNITY;
    // Positions count from 0 here and ranks from 1: position 0 asks for rank 1.
    request.rank = uint32_t(position + 1);
    net::send(request);
}

void askLastDreamScore(int32_t position) {
    net::RankSendVo request(ASK_OWN_DREAM, Code::RANK_LAST_DREAM);
    request.param1 = position;
    net::send(request);
}

void firstPageHandler(int32_t kind, const Reply& reply) {
    if (!ifOpenRank()) return;
    const int32_t position = reply.type;
    RankItems::getInstance().setMyRank(kind, position);
    RankItems::getInstance().setRankNun(kind, reply.param1);
    // As an unsigned number a negative position exceeds the total, so no guild values are
    // requested for it.
    if (kind == RankItems::UNITY && uint32_t(position) <= reply.param1) askGuildValues(position);
    if (kind == RankItems::THIS_DREAM) net::smallAction(net::PlayerSmallActionType::QUERY_DREAM_SCORE, {});
    if (kind == RankItems::LAST_DREAM) askLastDreamScore(position);
}

// The store numbers rows as they arrive, so a page that was requested twice must be taken only once.
void keepPage(int32_t kind, const Reply& reply) {
    auto& store = RankItems::getInstance();
    // A first page starts the list anew, which also makes the check below pass with 0 rows held.
    if (reply.page == 1) store.removeAll(kind);
    // Page 3 of an ordinary ranking is taken only when exactly 18 rows are held, so a page that
    // overtakes its predecessor is dropped.
    if (store.getNumToType(kind) != (reply.page - 1) * rowsOf(kind)) return;
    store.addItems(kind, reply.rankArr);
    // Runs before the signals below, so that their listeners find the new position and total.
    if (reply.page == 1) firstPageHandler(kind, reply);
    if (isDream(kind))
        DreamLinkManage::updateDreamRank(reply.page);
    else
        SocialLinkManage::updateRankInfo(kind);
}

void analysisMyData(const Reply& reply) {
    enum : int32_t { TYPE_LEVEL = 2, TYPE_EXP, TYPE_SCORE };
    constexpr struct {
        int32_t kind, type;
        uint32_t RankItems::*field;
    } values[] = {{RankItems::LEVEL, TYPE_LEVEL, &RankItems::playerLevel},
                  {RankItems::LEVEL, TYPE_EXP, &RankItems::ownExp},
                  {RankItems::SCORE, TYPE_SCORE, &RankItems::playerScore},
                  {RankItems::PET, TYPE_SCORE, &RankItems::petScore},
                  {RankItems::MOUNT, TYPE_SCORE, &RankItems::mountScore},
                  {RankItems::EQUIP, TYPE_SCORE, &RankItems::equitScore}};
    const int32_t kind = kindOf(reply.page);
    // Also drops unknown codes, since KIND_COUNT lies above EQUIP.
    if (kind > RankItems::EQUIP) return;
    auto& store = RankItems::getInstance();
    store.setMyRank(kind, int32_t(reply.param1));
    // The level ranking has two entries, so its level and its experience arrive in separate
    // answers.
    for (const auto& value : values)
        if (value.kind == kind && value.type == reply.type) store.*value.field = reply.param2;
    SocialLinkManage::updateRankInfo(kind);
}

void onRanking(const Reply& reply) {
    if (const int32_t kind = kindOf(reply.action); kind < RankItems::KIND_COUNT) return keepPage(kind, reply);
    if (reply.action == Code::RANK_OWN) return analysisMyData(reply);
    if (reply.action != Code::RANK_OWN_DREAM) return;
    // The score travels in the id of the first row.
    RankItems::getInstance().dreamScore =
        reply.rankArr.empty() ? 0 : uint32_t(reply.rankArr.front()->id); // no row: he was not in that period
    DreamLinkManage::updateDreamRankRoot();
}

void analysisExtendData(const net::RankExtendReceiveVo& reply) {
    if (reply.result != 0 || reply.action != EXTEND_UNITY || reply.type != Code::RANK_UNITY) return;
    RankItems::getInstance().unityLevel = reply.params[0];
    RankItems::getInstance().unityAttack = reply.params[1];
    SocialLinkManage::updateRankInfo(RankItems::UNITY);
}

} // namespace

bool ifOpenRank() {
    constexpr int32_t openingLevel = 35;
    return stores::heroLevel() >= openingLevel;
}

int32_t pageCount(int32_t kind) {
    // Rounds up: 20 rows at 9 a page give (20 + 8) / 9 = 3 pages, and no rows give 0. The sum is
    // formed in 64 bits so that it can't overflow.
    return int32_t((int64_t{RankItems::getInstance().getRankNum(kind)} + rowsOf(kind) - 1) / rowsOf(kind));
}

void openDataHandler(int32_t kind) {
    if (RankItems::getInstance().getNumToType(kind) > 0) return;
    askRankInfo(kind, 1);
    askRankInfo(kind, 2);
}

void askRankInfo(int32_t kind, int32_t page) {
    // One row beyond the earlier pages is enough to count the page as held: page 2 is skipped from
    // 10 rows on, but requested at 9.
    if (!ifOpenRank() || RankItems::getInstance().getNumToType(kind) > (page - 1) * rowsOf(kind)) return;
    net::RankSendVo request(TYPEARR[kind], page);
    request.param2 = rowsOf(kind);
    net::send(request);
}

void addCommands(framework::Application& application) {
    application.addCommand(config::RankEvent::GET_RANK_INFO, onRanking);
    application.addCommand(config::RankEvent::GET_RANK_EXTEND, analysisExtendData);
}

} // namespace modules::social::RankLogic
