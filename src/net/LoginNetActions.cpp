/*
 * Turns queries into messages and sends them without a wait, so nothing here holds back a second
 * call. Most bodies come from two macros: one sends a bare login action, the other a small action
 * with a single number. The methods written out below them need an argument, a condition or
 * another message class.
 */
#include "net/LoginNetActions.h"

#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "net/Handlers.h"
#include "net/Requests.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/LoginMessages.h"
#include "net/messages/SmallActionType.h"

namespace net {

using Login = MsgLoginActionVo;
using Small = PlayerSmallActionType;

static void ask(int32_t loginAction) {
    send(Login(loginAction));
}

// The action is pasted behind Login::, so it has to be a constant of that class. The name has to
// be declared in LoginNetActions, or the definition does not compile.
#define LOGIN_QUERY(name, action)                                                                            \
    void LoginNetActions::name() {                                                                           \
        ask(Login::action);                                                                                  \
    }
// The braces make a parameter list of one, so requestGuideStep() sends {9999}, the kind of
// temporary data that it asks for. A parameter of 0 is still sent as a value, not left out.
#define SMALL_QUERY(name, action, parameter)                                                                 \
    void LoginNetActions::name() {                                                                           \
        smallAction(Small::action, {parameter});                                                             \
    }

LOGIN_QUERY(requestEnterMapInfo, MSG_LOGIN_ACTION_REQUESTMAPINFO)
LOGIN_QUERY(clientIsReady, MSG_LOGIN_ACTION_REQUESTENTERMAP)
LOGIN_QUERY(clientInitComplete, MSG_LOGIN_ACTION_CLIENTINITCOMPLETED)
LOGIN_QUERY(requestHeartBeat, MSG_LOGIN_ACTION_FEEPOINT)
LOGIN_QUERY(requestBagItems, MSG_LOGIN_ACTION_QUERYITEMLIST)
LOGIN_QUERY(requestPetAndMount, MSG_LOGIN_ACTION_QUERYEUDEMONLIST)
LOGIN_QUERY(requestSkillData, MSG_LOGIN_ACTION_QUERYSKILLLIST)
LOGIN_QUERY(requestDataSave, MSG_LOGIN_ACTION_QUERYUSERKEYLIST)
LOGIN_QUERY(requestCoolDown, MSG_LOGIN_ACTION_QUERYCDLIST)
LOGIN_QUERY(requestTask, MSG_LOGIN_ACTION_QUERYMISSIONLIST)
LOGIN_QUERY(requestActivity, MSG_LOGIN_ACTION_QUERYACTIVITYCONFIG)
LOGIN_QUERY(requestFriendList, MSG_LOGIN_ACTION_QUERYFRIENDLIST)
LOGIN_QUERY(requestVipInfo, MSG_LOGIN_ACTION_QUERYUSERATTRIBUTE)
LOGIN_QUERY(requestVipDayInfo, MSG_LOGIN_ACTION_QUERYDAYMASK3)
LOGIN_QUERY(requestBuffList, MSG_LOGIN_ACTION_QUERYALLBUFF)
LOGIN_QUERY(requestTeamInfo, MSG_LOGIN_ACTION_UPDATETEAMINFO)
LOGIN_QUERY(requestMountMirageData, MSG_LOGIN_ACTION_QUERYMOUNTMIRAGEINFO)
LOGIN_QUERY(requestStoryFbSweepInfo, MSG_LOGIN_ACTION_QUERYSTORYFBINFO)

SMALL_QUERY(requestGuideStep, MSG_SMALL_ACTION_QueryUserTmpData, SyncInfoType::GUIDE)
SMALL_QUERY(requestCityWarTaskState, MSG_SMALL_ACTION_QueryUserTmpData, SyncInfoType::CITY_WAR_TASK)
SMALL_QUERY(requestUnityLandState, UNITY_LAND_STATE, 1300) // the contest for guild land
SMALL_QUERY(requestSmallInfo, MSG_SMALL_ACTION_QUERYUSERSOMECOUNT, 0)
SMALL_QUERY(requestMaxPetBag, MSG_REQUEST_PETCARD_MAXBAG, 0)
SMALL_QUERY(requestCoinsTreeTime, SYS_COINS_TREE_TIME, 9999)
SMALL_QUERY(requestTeamMapPos, MSG_REQUEST_MAP_POS, 0)

#undef LOGIN_QUERY
#undef SMALL_QUERY

void LoginNetActions::changeClientType(int32_t kind) {
    smallAction(Small::MSG_CLIENTTYPE_CHANGE, {kind});
}

void LoginNetActions::sysUnityJoinList() {
    const config::Roles* const roles = config::Pools::roles;
    // The pool and the hero may both be null, and a unityId of 0 counts as no guild; in each case
    // nothing is sent. Otherwise the same query as that of requestActivity() goes out.
    const auto* const hero = roles ? roles->getObject<config::PlayerVo>(roles->heroid) : nullptr;
    if (hero && hero->unityId > 0) requestActivity();
}

void LoginNetActions::requestHpMpBag() {
    send(ItemSendVo(ItemSendVo::REQUEST_BAG));
}

} // namespace net
