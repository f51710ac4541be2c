/*
 * Asks the server about world bosses and files the answers in the shared worldBossData store. The
 * requests return nothing: an answer arrives later at a command that updates the store and then
 * raises an event. The commands are registered by addCommands(), which therefore has to run before
 * an answer can be taken in.
 */
#include "modules/activity/BossNetLogic.h"

#include "config/StaticLookups.h"
#include "config/events/ActivityEventList.h"
#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "net/messages/RoomMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/ActivityData.h"
#include "stores/CustomPools.h"
#include "stores/MsgInfoItems.h"

namespace modules::activity::BossNetLogic {

using config::ActivityEventList;
using stores::MsgInfoItems;

namespace {

void onTimes(const net::BossTimeReceiveVo& reply) {
    if (reply.action != net::BossTimes::BOSS_TIME) return;
    auto& bosses = stores::CustomPools::worldBossData();
    bosses.curPage = reply.page;
    for (const auto& boss : reply.vec) bosses.addTime(*boss);
    // Raised once the times are stored, so that a listener that reads the store finds the new
    // page.
    net::raise(ActivityEventList::GET_BOSS_TIME);
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_ACTIVITY_WORLDBOSS, reply.aliveBossNum);
}

void onDetail(const net::BossDetailReceiveVo& reply) {
    if (reply.action != net::BossDetailReceiveVo::GET_BOSS_DETAIL) return;
    auto& boss = stores::CustomPools::worldBossData();
    // There is one set of detail fields, so each answer replaces the boss that was described
    // before.
    boss.curBossId = uint32_t(reply.id);
    boss.preBossName = reply.name;
    boss.status = reply.status;
    boss.sex = reply.sex;
    boss.firstKillName = reply.firstKillName;
    net::raise(ActivityEventList::GET_BOSS_DETAIL);
}

} // namespace

void getBossTime(int32_t page, int32_t count) {
    const auto ids = config::WorldBossConfig::getBossIds();
    net::BossTimeSendVo request(page);
    // Page 2 with a count of 5 covers the indexes 10 to 14; with 12 bosses it stops after index
    // 11. A page past the last boss leaves the request empty.
    for (int32_t i = std::max(page * count, 0); i < (page + 1) * count && i < std::ssize(ids); ++i) {
        request.vec.push_back(platform::make<config::BossTimeVo>());
        request.vec.back()->id = ids[size_t(i)];
    }
    if (!request.vec.empty()) net::send(request);
}

void getBossDetail(int32_t bossId) {
    net::smallAction(net::PlayerSmallActionType::SEARCH_BOSS_DETAIL, {bossId});
}

void addCommands(framework::Application& application) {
    application.addCommand(config::PlayerActionEvents::WORLD_BOSS_UPDATE_TIME, onTimes);
    application.addCommand(config::PlayerActionEvents::WORLD_BOSS_DETAIL, onDetail);
}

} // namespace modules::activity::BossNetLogic
