/*
 * Connects the scene to the application. register_ adds the commands for walking, fighting and
 * role state, then attaches a handler to five kinds of small action. Four of these handlers read a
 * bare array of numbers and give its positions their meaning. Depending on the kind, the numbers
 * are repacked into a typed event, written into the role records or applied to the hero's figure.
 */
#include "modules/scene/ScenesCommands.h"

#include "config/RoleTypesConfig.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "modules/scene/roles/Hero.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/Ranges.h"
#include "net/messages/SceneMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "widgets/HintView.h"

namespace modules::scene {

using config::AvatorVo;
using config::PlayerActionEvents;
using config::PlayerVo;
using platform::make;
using stores::CustomPools;
using widgets::HintView;
using Answer = net::PlayerSmallActionReceiveVo;
using Type = net::PlayerSmallActionType;

namespace {

void enterMap(const Answer& answer) {
    const auto place = make<net::EnterMapActionVo>();
    place->playerID = uint32_t(answer.params[0]);
    place->tileX = uint32_t(net::asCoordinate(answer.params[1]));
    place->tileY = uint32_t(net::asCoordinate(answer.params[2]));
    place->dir = uint32_t(answer.params[3]);
    place->id = uint32_t(answer.params[4]);
    place->mapResId = uint32_t(answer.params[5]);
    net::raise(PlayerActionEvents::ENTER_MAP_INFO, place);
}

void revive(const Answer& answer) {
    const int32_t id = answer.params[0], mount = answer.params[6];
    // An id without a figure changes nothing, not even the mount. A figure that is no Role skips
    // just the rebirth.
    if (!RoleCanvas::figure<engine::GameObject>(id)) return;
    if (auto* const role = RoleCanvas::figure<engine::Role>(id)) role->reborn();
    if (mount == 0) return;
    const auto rides = make<AvatorVo>();
    rides->type = AvatorVo::MOUNT;
    rides->ownerID = id;
    rides->skin = uint32_t(AnimalLogic::getMountFace(mount));
    net::raise(PlayerActionEvents::AVATOR, rides);
}

void changePkMode(const Answer& answer) {
    // Result 0 alone changes the stored mode. For result 9 the third parameter holds the seconds
    // still to wait.
    if (answer.result == 0)
        CustomPools::customRoles().update(answer.params[0], "pkModel", answer.params[1]);
    else if (answer.result == 9)
        HintView::hint("还需" + std::to_string(answer.params[2]) + "秒后才能切换到和平模式");
    // Raised for every result, so a listener can't take it as proof that the mode has changed.
    net::raise(config::UiEvent::AUTO_CHANGE_PKMODE);
}

void changeDress(const Answer& answer) {
    auto& roles = CustomPools::customRoles();
    PlayerVo* const record = roles.hero();
    Hero* const hero = SceneController::currentHero();
    // The dress of another role is ignored, and so is an answer that comes before the hero has
    // both a record and a figure.
    if (!hero || !record || answer.params[0] != roles.heroid) return;
    const int32_t dress = answer.params[1];
    // A value above 2 is itself the skin, so 3 sets skin 3. Anything up to 2 gives the plain skin
    // of his sex.
    if (dress > 2) {
        record->setSkin(dress);
        hero->stopMove();
    } else {
        record->setSkin(config::RoleTypesConfig::plainSkin(record->sex));
    }
    // The figure is dressed from the record, so the record has to be changed first.
    hero->avator(record->skin());
    hero->updateName();
}

} // namespace

void ScenesCommands::register_(framework::Application& application) {
    addWalkCommands(application);
    addFightCommands(application);
    addRoleStateCommands(application);

    auto& answers = net::SmallActions::handlers;
    answers[Type::MSG_SMALL_ACTION_FLYMAP].on(&application, enterMap);
    answers[Type::MSG_RELIFE].on(&application, revive);
    answers[Type::UPDATEPKMODEL].on(&application, changePkMode);
    answers[Type::MSG_CHANGE_DRESS].on(&application, changeDress);
    answers[Type::MSG_SMALL_ACTION_CANNOT_BE_ATTACK_NOTIFY].on(
        &application, [] { HintView::hint("不可攻击pk保护的玩家"); });
}

} // namespace modules::scene
