#include "modules/scene/StartRequests.h"

#include "config/RoleRecords.h"
#include "modules/equip/EquipNetLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "modules/petCard/PetCardNetAction.h"
#include "net/LoginNetActions.h"
#include "net/Requests.h"
#include "net/messages/ContestMessages.h"
#include "net/messages/GrowthMessages.h"
#include "net/messages/ItemMessages.h"
#include "stores/PetCardRoles.h"

namespace modules::scene {

using net::LoginNetActions;
using net::PlayerSmallActionType;

// Servers answer in this order, and some answers need what an earlier one brought.
void requestFirstContent(const config::PlayerVo& hero) {
    const bool inGuild = hero.unityId > 0;
    LoginNetActions::requestBagItems();
    LoginNetActions::requestSkillData();
    LoginNetActions::requestDataSave();
    LoginNetActions::requestPetAndMount();
    LoginNetActions::requestTeamInfo();
    LoginNetActions::requestFriendList();
    LoginNetActions::requestMountMirageData();
    LoginNetActions::requestVipInfo();
    LoginNetActions::requestVipDayInfo();
    LoginNetActions::requestStoryFbSweepInfo();
    LoginNetActions::requestCoolDown();
    LoginNetActions::requestActivity();
    stores::CustomPools::petCardsPools().create();
    petCard::PetCardNetAction::requestLists();
    LoginNetActions::requestCoinsTreeTime();
    net::send(net::StoreLimitSendVo(1)); // what the mall sells for a short time
    LoginNetActions::sysUnityJoinList();
    LoginNetActions::requestSmallInfo();
    LoginNetActions::requestBuffList();
    equip::EquipNetLogic::getStrengthenCoolDown();
    if (inGuild) {
        LoginNetActions::requestCityWarTaskState();
        guild::UnityNetLogic::getUnityInfo(hero.unityId);
    }
    if (hero.level >= 2)
        net::smallAction(PlayerSmallActionType::LOGIN_PRIZE_ITEM_QUERY_ACTION, {0, 0, 0, 0, 0});
    net::send(net::CheatsSendVo(net::CheatsSendVo::QUERY_SLOTS));
    net::send(net::CheatsSendVo(net::CheatsSendVo::QUERY_CHEATSLIST));
    net::send(net::WarfareInfoSendVo(net::WarfareInfoSendVo::REQ_ACTIVITETIME));
    LoginNetActions::requestMaxPetBag();
}

} // namespace modules::scene
