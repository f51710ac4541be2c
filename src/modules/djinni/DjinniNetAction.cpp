#include "modules/djinni/DjinniNetAction.h"

#include "config/FeatureLookups.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/djinni/DjinniLogic.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "net/Handlers.h"
#include "net/Requests.h"
#include "net/messages/CardBattleMessages.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/PetCardMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/FlyRoles.h"
#include "stores/Hero.h"
#include "widgets/Ask.h"

namespace modules::djinni {

namespace DjinniNetAction {

constexpr int32_t REQUEST_PROP_ACTION = 81;
constexpr int32_t REQUEST_TROUBLE_ACTION = 3012, REQUEST_RESPOND_KAPLA_ACTION = 3013;

void requestBless() {
    using net::FlyLunSendVo;
    net::send(FlyLunSendVo(djinniData().isCostItem ? FlyLunSendVo::REQ_FLY_ITEM : FlyLunSendVo::REQ_FLY_EXP),
              net::once);
}

void requestProp() {
    net::smallAction(REQUEST_PROP_ACTION);
}

void requestTrouble() {
    net::runScript(REQUEST_TROUBLE_ACTION, {}, net::once);
}

void respondKaplaInvite() {
    net::runScript(REQUEST_RESPOND_KAPLA_ACTION);
}

void getFriendList() {
    net::send(net::PetCardSendVo(net::PetCardSendVo::REQUEST_KAPLA_FRIENDLIST));
}

void getUnityList() {
    net::send(net::PetCardSendVo(net::PetCardSendVo::REQUEST_KAPLA_UNITYLIST));
}

void resquestKaplaHelp(std::vector<int32_t> playerIds) {
    net::send(net::KaplaInviteSendVo(std::move(playerIds)));
}

void sendKaplaSkill(int32_t skillId) {
    net::SkillSendVo request;
    request.id = stores::heroId();
    request.skillId = skillId;
    net::send(request);
}

} // namespace DjinniNetAction

namespace {

void stopAutoBlessing() {
    djinniData().autoBlessing.stop();
    DjinniLinkManager::updateFlyRole(FlyRoleType::BLESS);
}

// A bless that succeeded shows itself in the hero's next record.
void onBlessed(const net::FlyLunReceVo& answer) {
    const bool isBless = answer.sAction == answer.REC_FLY_EXP || answer.sAction == answer.REC_FLY_ITEM;
    if (isBless && answer.sResult != 0 && djinniData().autoBlessing.running()) stopAutoBlessing();
}

void onBonuses(const net::PlayerSmallActionReceiveVo& answer) {
    if (answer.result != 0) return;
    stores::CustomPools::flyRoles().flyPropVo = net::copyOf(answer);
    DjinniLinkManager::updateFlyRole(FlyRoleType::PORP);
}

} // namespace

void heroRankChanged(FlyRoleType change) {
    net::endWaiting({.id = net::Protocol::MSG_FLY_LUN}); // the automatic bless goes on by the record
    net::AutoRepeat& loop = djinniData().autoBlessing;
    if (change == FlyRoleType::BLESS && DjinniLogic::isCanBless())
        loop.repeat(DjinniNetAction::requestBless);
    else
        loop.stop();
    DjinniLinkManager::updateFlyRole(change);
}

void cancelAutoBlessing() {
    if (!djinniData().autoBlessing.running()) return;
    widgets::hint("取消自动提升");
    stopAutoBlessing();
}

void addCommands(framework::Application& application) {
    config::MriageStaticConfig::isOpenDjinni = openSystem::OpenSystemLogic::isOpenDjinni;
    application.addCommand(config::UiEvent::MSG_FLYLUN_COMMAND, onBlessed);
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_DJINNI_PORP].on(&application, onBonuses);
}

} // namespace modules::djinni
