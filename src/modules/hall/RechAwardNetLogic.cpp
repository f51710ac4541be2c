/*
 * Sends the requests for top-up rewards and points, and takes in the replies. Lists, claims and
 * the guide come back through one command, while points and badge counts come as small actions.
 * List pages and points are first stored in the shared rechAwardPools, and then a signal of
 * OtherRechManage tells the views to read them. addCommands must have run before a reply can reach
 * these handlers.
 */
#include "modules/hall/RechAwardNetLogic.h"

#include "config/events/HallEvents.h"
#include "framework/Application.h"
#include "modules/hall/HallLinks.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/CustomPools.h"
#include "stores/MsgInfoItems.h"
#include "stores/RechAwardPools.h"
#include "widgets/Ask.h"

namespace modules::hall::RechAwardNetLogic {

using Reply = net::RechAwardReceiveVo;
using Request = net::RechAwardSendVo;
using Answer = net::PlayerSmallActionReceiveVo;
using stores::CustomPools;

namespace {

// Result 0 is success and refreshes the claim count for the reward's type, looked up in the pool
// by the id in param1. Result 1 shows a failure hint; other results change nothing.
void endClaim(const Reply& reply) {
    if (reply.result == 1) widgets::hint("领取失败");
    if (reply.result == 0)
        OtherRechManage::updateGetCount(CustomPools::rechAwardPools().getTypeById(reply.param1));
}

// The guide's entry stays out of the lists, whose pages have another size.
void openGuide(const Reply& reply) {
    constexpr int32_t firstTopUp = 1;
    // Stays null when no entry has the id, and the event is raised all the same.
    platform::Ref<net::RechAwardVo> shown;
    for (const auto& entry : reply.activityArr)
        if (entry->id == firstTopUp) shown = entry;
    net::raise(config::HallEvents::OPEN_FIRST_RECH_GUIDE, shown);
}

void onReply(const Reply& reply) {
    switch (reply.action) {
    case Reply::GETAWARD_RESULT:
        return endClaim(reply);
    case Reply::FIRST_RECH_GUIDE_RECE:
        return openGuide(reply);
    case Reply::FIRST_RECH_RECE:
    case Reply::DAY_RECH_RECE:
    case Reply::TIME_RECH_RECE:
        // Stored before the signal, so that listeners find the new page in the pool.
        CustomPools::rechAwardPools().addPageData(reply);
        return OtherRechManage::updatePageData(reply.page, reply.action - 1);
    }
}

// Reads 13 values: spending, points, valid time, then five ratios from index 3 and their five
// thresholds from index 8. Tier 2, for example, takes params[5] and params[10]. A new record
// replaces the old one whole, so a view that holds the old one does not see it half changed.
void keepPoints(const Answer& answer) {
    constexpr size_t tiers = 5, firstRatio = 3;
    const auto points = platform::make<config::IntegralVo>();
    points->useRmbValue = answer.params[0];
    points->integral = answer.params[1];
    points->validTime = answer.params[2];
    for (size_t tier = 0; tier < tiers; ++tier) {
        points->ratios.push_back(answer.params[firstRatio + tier]);
        points->ratioRmbs.push_back(answer.params[firstRatio + tiers + tier]);
    }
    CustomPools::rechAwardPools().integralVo = points;
    OtherRechManage::updateIntegralInfo();
}

void keepCounters(const Answer& answer) {
    using Badge = stores::MsgInfoItems;
    auto& badges = Badge::getInstance();
    badges.setMsgNum(Badge::INFO_RECHARGE_ONE, answer.params[0]);
    badges.setMsgNum(Badge::INFO_RECHARGE_TWO, answer.params[1]);
    // This badge tells only whether there is something: 5 shows as 1, while the others show their
    // number.
    badges.setMsgNum(Badge::INFO_RECHARGE_THERE, answer.params[2] > 0 ? 1 : 0);
    badges.setMsgNum(Badge::INFO_RECHARGE_FOURE, answer.params[3]);
    OtherRechManage::updateTipsCount(answer.params);
}

} // namespace

void requestRechList(int32_t page, int32_t action) {
    // The page size comes from the pool that will store the reply, so both sides divide the list
    // alike.
    net::send(Request(action, page, CustomPools::rechAwardPools().rowCount));
}

void requestGuide() {
    net::send(Request(Request::REQUEST_FIRSTRECHGUIDE, 1, 1));
}

void getAward(int32_t id) {
    // Other rewards may be claimed meanwhile.
    constexpr uint32_t message = net::Protocol::MSG_RECHAWARD;
    // The wait is keyed by message and id, so a second click on the same reward sends nothing
    // while the first is pending.
    if (net::beginWaitingOrHint({message, id}, net::onceUntil(message)))
        net::send(Request(Request::GETRECHAWARD, id));
}

void requestIntegral() {
    net::smallAction(net::PlayerSmallActionType::MSG_RECH_INTEGRAL_SEND);
}

void addCommands(framework::Application& application) {
    application.addCommand(config::HallEvents::MSG_RECHAWARD_RECE, onReply);
    using net::SmallActions;
    SmallActions::handlers[net::PlayerSmallActionType::MSG_RECH_INTEGRAL_RECE].on(&application, keepPoints);
    SmallActions::handlers[net::PlayerSmallActionType::MSG_RECH_TIPSCOUNT].on(&application, keepCounters);
}

} // namespace modules::hall::RechAwardNetLogic
