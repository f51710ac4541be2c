/*
 * Takes in the two answers about ranking activities: the list of them, and the names that belong
 * to one. Both pass through keep() into the RankActivityData store, and only then is
 * RankActivityLinkManage signalled, so its listeners can read the new records there.
 */
#include "modules/activity/RankActivityCommands.h"

#include "config/events/ActivityEventList.h"
#include "framework/Application.h"
#include "net/messages/RankMessages.h"
#include "stores/RankItems.h"

namespace modules::activity {

using stores::RankActivityData;

namespace {

// The list answer brings no names, so its records are stored with none; a detail answer supplies
// them.
void keep(int32_t id, int32_t startTime, int32_t endTime, std::vector<std::string> names = {}) {
    const auto record = platform::make<config::RankActivityVo>();
    record->id = id;
    record->startTime = startTime;
    record->endTime = endTime;
    record->names = std::move(names);
    RankActivityData::getInstance().add(record);
}

void onList(const net::RankActivityReceVo& reply) {
    if (reply.action != net::RankActivityReceVo::MSG_RECE_LIST) return;
    for (const auto& entry : reply.cell) keep(entry.activityType, entry.startTime, entry.endTime);
    // Sorted once, when the whole list is stored and before the page is told.
    RankActivityData::getInstance().sortByEndTime();
    RankActivityLinkManage::updateList();
}

void onDetail(const net::RankActivityDetailReceVo& reply) {
    if (reply.action != net::RankActivityDetailReceVo::MSG_RECE_DETAIL) return;
    keep(reply.activityType, reply.beginTimeSecond, reply.endTimeSecond, reply.cell);
    RankActivityLinkManage::updateDetail(reply.activityType);
}

} // namespace

void addRankActivityCommands(framework::Application& application) {
    application.addCommand(config::ActivityEventList::MSG_RANK_ACTIVITY, onList);
    application.addCommand(config::ActivityEventList::MSG_RANK_ACTIVITY_DETAIL, onDetail);
}

} // namespace modules::activity
