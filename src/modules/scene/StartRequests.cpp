/*
 * Sends the requests for the chosen role's own data in one fixed series. Three steps depend on the
 * hero, two on his guild and one on his level; the rest go out for everybody. A new request has to
 * be placed after those whose answers it needs.
 */
#include "modules/scene/StartRequests.h"

#include "config/RoleRecords.h"
#include "modules/equip/EquipNetLogic.h"
#include "modules/guild/UnityCommands.h"
#include "modules/loginPrize/LoginPrizeLogic.h"
#include "modules/petCard/PetCardNetAction.h"
#include "modules/skill/SkillNetLogic.h"
#include "modules/store/StoreNetLogic.h"
#include "modules/warfare/WarfareNetAction.h"
#include "net/LoginNetActions.h"
#include "stores/PetCardRoles.h"

namespace modules::scene {

using net::LoginNetActions;

// Servers answer in this order, and some answers need what an earlier one brought.
void requestFirstContent(const config::PlayerVo& hero) {
    // A unityId of 0 means no guild, and the two guild steps below are then left out.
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
    // Created before the lists are requested, so that the pool is there when their answer comes.
    stores::CustomPools::petCardsPools().create();
    petCard::PetCardNetAction::requestLists();
    LoginNetActions::requestCoinsTreeTime();
    store::StoreNetLogic::getLimitData();
    LoginNetActions::sysUnityJoinList();
    LoginNetActions::requestSmallInfo();
    LoginNetActions::requestBuffList();
    equip::EquipNetLogic::getStrengthenCoolDown();
    if (inGuild) {
        LoginNetActions::requestCityWarTaskState();
        guild::followHero();
    }
    // Level 2 is the first that asks; a hero of level 1 skips this request.
    if (hero.level >= 2) loginPrize::LoginPrizeNetLogic::queryLoginData();
    skill::SkillCheatsNetAction::requestSlots();
    skill::SkillCheatsNetAction::requestCheats();
    warfare::WarfareNetAction::requestWarfareTime();
    LoginNetActions::requestMaxPetBag();
}

} // namespace modules::scene
