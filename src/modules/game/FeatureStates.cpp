/*
 * Handles four kinds of small-action answers: two carry counters for the badge store, one names a
 * window to open, and one leads to the offer of the full package. addFeatureStates binds each kind
 * to its handler. The handlers keep nothing of their own and read the answer's params by position,
 * so the order of the numbers in a message must match the order in which they are read here.
 */
#include "modules/game/FeatureStates.h"

#include "config/GameConfig.h"
#include "config/events/HallEvents.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/update/LitePackage.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/MsgInfoItems.h"

namespace modules::game {

using config::UiEvent;
using net::raise;
using Answer = net::PlayerSmallActionReceiveVo;
using Badge = stores::MsgInfoItems;
using Type = net::PlayerSmallActionType;

namespace {

void setBadge(int32_t key, int32_t count) {
    Badge::getInstance().setMsgNum(key, count);
}

void keepCounters(const Answer& answer) {
    // Only the equipment counter is treated this way: 901 is stored as 6, while 900 is still
    // stored as 900.
    constexpr int32_t unlimitedAbove = 900, unlimitedShownAs = 6;
    setBadge(Badge::INFO_CHALLENGE_LRM, answer.params[0]);
    setBadge(Badge::INFO_CHALLENGE_NTG, answer.params[1]);
    setBadge(Badge::INFO_CHALLENGE_TZB, answer.params[2]);
    setBadge(Badge::INFO_EQUIP, answer.params[3] > unlimitedAbove ? unlimitedShownAs : answer.params[3]);
    setBadge(Badge::INFO_SOCIAL_MAIL, answer.params[4]);
    setBadge(Badge::INFO_CHALLENGE_DRFB, answer.params[5]);
}

void keepPrizeCounters(const Answer& answer) {
    setBadge(Badge::INFO_PRIZE_YQS, answer.params[0]);
    setBadge(Badge::INFO_PRIZE_QD, answer.params[1]);
    setBadge(Badge::INFO_PRIZE_LINE, answer.params[2]);
}

void openWindow(const Answer& answer) {
    enum : int32_t { tasks = 5, guild = 6, firstTopUp = 9, offeredExp = 10 };
    constexpr int32_t taskPage = 2, guildPage = 3;
    // The first number picks the window, and a number without a case opens nothing. So 5 leads to
    // page 2 of the tasks and 6 to page 3 of the guild. Only the offered experience also needs the
    // second number, which goes along with the event.
    switch (answer.params[0]) {
    case tasks:
        return raise(UiEvent::MSG_TASK_DETAILS_DISPLAY, taskPage);
    case guild:
        return raise(UiEvent::UNITY_WINDOW_DISPLAY, guildPage);
    case firstTopUp:
        return raise(config::HallEvents::SHOW_FIRST_RECH_GUIDE);
    case offeredExp:
        return raise(UiEvent::MENTOR_GIVEEXP_DISPLAY, answer.params[1]);
    }
}

void offerFullPackage() {
    // The answer's numbers are not needed, so the handler takes no argument; in a build of another
    // GAMETYPE the answer has no effect.
    if (config::GameConfig::GAMETYPE == "lite") update::LitePackage::fix();
}

} // namespace

void addFeatureStates(framework::Application& application) {
    net::SmallActions::handlers[Type::MSG_SMALL_ACTION_RETURNUSERSOMECOUNT].on(&application, keepCounters);
    net::SmallActions::handlers[Type::SYS_COINS_TREE_TIME_RETURN].on(&application, keepPrizeCounters);
    net::SmallActions::handlers[Type::MSG_OPEN_CUSTOM_DIY_NOTICE].on(&application, openWindow);
    net::SmallActions::handlers[Type::MSG_CLIENTTYPE_RECEVICE].on(&application, offerFullPackage);
}

} // namespace modules::game
