/*
 * Carries the ranking challenge between server and store. Most requests run a script by its id,
 * while the log and the start-up call use messages of their own. Each of the three receivers
 * writes to the rodeo store first and then fires a signal, so the views can simply read the store
 * again.
 */
#include "modules/challenge/RodeoNetAction.h"

#include "config/events/ChallengeEventLists.h"
#include "framework/Application.h"
#include "modules/map/EctypeInfo.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "net/messages/SmallActionType.h"
#include "stores/ChallengeLinks.h"
#include "stores/RodeoCustomRoles.h"

namespace modules::challenge::RodeoNetAction {

using stores::CustomPools;

namespace {

void rodeoCommand(const net::RodeoReceiveVo& reply) {
    // The reply replaces the whole ladder. Without clear(), the rows of the previous reply would
    // remain beside the new ones.
    CustomPools::rodeoRoles().clear();
    for (const auto& entry : reply.rodeos) CustomPools::rodeoRoles().add(entry);
    stores::RodeoLinkManage::updateRedeo();
}

void rodeoLogCommand(platform::Ref<net::RodeoLogRecVo> log) {
    // The action in the log selects its slot: KING_LOG fills kingLogVo, and any other value fills
    // selfLogVo. The other log is left as it was.
    stores::RodeoCustomRoles& store = CustomPools::rodeoRoles();
    (log->action == net::RodeoLogRecVo::KING_LOG ? store.kingLogVo : store.selfLogVo) = log;
    stores::RodeoLinkManage::updateRedeoLog();
}

void keepCounters(const net::PlayerSmallActionReceiveVo& sync) {
    // Reads params 2 to 7, so the message must hold at least eight values. A new record is built
    // and set as a whole, and the views are told only after that.
    const auto counters = platform::make<stores::RodeoTempVo>();
    counters->point = uint32_t(sync.params[2]);
    counters->cdTime = uint32_t(sync.params[3]);
    counters->maskType = uint32_t(sync.params[4]);
    counters->cdAwardTime = uint32_t(sync.params[5]);
    counters->attackCount = uint32_t(sync.params[6]);
    counters->addCount = uint32_t(sync.params[7]);
    CustomPools::rodeoRoles().setUserTempVo(counters);
    stores::RodeoLinkManage::updateRedeo();
}

} // namespace

void requestEodeoInfo() {
    net::runScript(RODEO_INFO, {LADDER_ROWS});
}

void requestAttackUser(int32_t playerId) {
    net::runScript(ATTACK_USER, {playerId}, net::once);
}

void addAttackCount() {
    net::runScript(ADD_ATTACKCOUNT, {}, net::once);
}

void clearAttackCd(int32_t playerId) {
    constexpr int32_t onlyClear = 1, alsoAttack = 2;
    // One script serves two uses. Player 0 sends 1 and 0 and only clears the waiting time; player
    // 77 sends 2 and 77, which clears it and attacks him in the same request.
    net::runScript(CLEAR_ATTACKCD, {playerId == 0 ? onlyClear : alsoAttack, playerId}, net::once);
}

void getAttackAward() {
    net::runScript(GET_ATTACKAWARD);
}

void lookAttackLog() {
    net::send(net::RodeoLogSendVo());
}

void callRodeoStartUp() {
    constexpr int32_t CALL_RODEO_STARTUP = 1;
    net::smallAction(net::PlayerSmallActionType::MSG_ACTION_STARTUP, {CALL_RODEO_STARTUP});
}

void levelRodeoEctype() {
    net::runScript(map::EctypeInfo::LEAVE_DUNGEON);
}

void addCommands(framework::Application& application) {
    application.addCommand(config::ChallengeEventLists::CHALLENGE_RODEO_COMMAND_INFO, rodeoCommand);
    application.addCommand(config::ChallengeEventLists::CHALLENGE_RODEO_COMMAND_LOG, rodeoLogCommand);
    // The counters arrive as a sync message and not as a command, so they are registered with the
    // handler table, with the application as the owner.
    net::SyncInfo::handlers[net::SyncInfoType::SYNC_RODEO_INFO].on(&application, keepCounters);
}

} // namespace modules::challenge::RodeoNetAction
