/*
 * Sends the requests for joining or leaving a timed activity and for reading the ranking
 * activities; no function waits for an answer or returns one.
 */
#include "modules/activity/ActivityNetAction.h"

#include "modules/cityWar/CityWarNetLogic.h"
#include "net/messages/RankMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/ActivityMask.h"

namespace modules::activity::ActivityNetAction {

using Type = net::PlayerSmallActionType;

void joinActivity(int32_t type) {
    net::smallAction(Type::MSG_ENTER_ACTIVITY, {type});
}

void leaveActivity(int32_t type) {
    // This activity is left through the city war's own module, and the general leave request is
    // not sent for it.
    if (type == stores::ActivityConstType::ACTIVITY_CITY_WAR_FB)
        return cityWar::CityWarNetLogic::leaveCityFbActivity();
    net::smallAction(Type::MSG_LEAVE_ACTIVITY, {type});
}

void queryRankActivity() {
    net::send(net::RankActivitySendVo());
}

void queryRankActivityDetail(int32_t id) {
    net::send(net::RankActivityDetailSendVo(id));
}

} // namespace modules::activity::ActivityNetAction
