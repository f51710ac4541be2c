/*
 * Asks the server for the hero's data when the scene controller signals his arrival. A first
 * arrival sends the whole series, while a reconnection into a game that already exists sends three
 * requests for what may have changed in between. The order of the calls in the series is the order
 * of the requests, so a new one belongs behind whatever its answer relies on.
 */
#include "modules/game/StartRequests.h"

#include "config/RoleRecords.h"
#include "framework/Application.h"
#include "modules/equip/EquipNetLogic.h"
#include "modules/guild/UnityCommands.h"
#include "modules/loginPrize/LoginPrizeLogic.h"
#include "modules/petCard/PetCardNetAction.h"
#include "modules/scene/SceneController.h"
#include "modules/skill/SkillNetLogic.h"
#include "modules/store/StoreNetLogic.h"
#include "modules/warfare/WarfareNetAction.h"
#include "net/CommonNet.h"
#include "net/LoginNetActions.h"
#include "stores/PetCardRoles.h"

namespace modules::game {

using net::LoginNetActions;

namespace {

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
    // The pools are created before the lists are requested, so that they exist when the answer
    // comes.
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
    // A hero of level 1 sends no such query; level 2 is the first that does.
    if (hero.level >= 2) loginPrize::LoginPrizeNetLogic::queryLoginData();
    skill::SkillCheatsNetAction::requestSlots();
    skill::SkillCheatsNetAction::requestCheats();
    warfare::WarfareNetAction::requestWarfareTime();
    LoginNetActions::requestMaxPetBag();
}

void request(const config::PlayerVo& hero) {
    using net::CommonNet;
    // Both flags are needed for the short way. If the connection broke before the game was
    // created, the first content may not have come, and the whole series is sent again.
    if (!CommonNet::isReconnection || !CommonNet::isGameCreated) return requestFirstContent(hero);
    LoginNetActions::requestTeamInfo(); // he may have been put out of his team
    // There is no test of unityId here, unlike in the full series: a hero who has lost his guild
    // has to get this far too.
    guild::followHero();                // or of his guild
    LoginNetActions::requestStoryFbSweepInfo();
}

} // namespace

void addStartRequests(framework::Application& application) {
    scene::SceneController::arrived.on(&application, request);
}

} // namespace modules::game
