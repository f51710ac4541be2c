#include "modules/scene/SceneController.h"

#include "config/Common.h"
#include "config/CommonData.h"
#include "config/Layers.h"
#include "config/LiteHandler.h"
#include "config/Pools.h"
#include "config/ServerClock.h"
#include "config/StaticRecords.h"
#include "config/events/ATTEventList.h"
#include "config/events/BuffEventLists.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/ScriptEvent.h"
#include "config/events/TeamEventList.h"
#include "config/events/UiEvent.h"
#include "engine/Actions.h"
#include "engine/AutoRelease.h"
#include "engine/Camera.h"
#include "engine/EffectScene.h"
#include "engine/GameScene.h"
#include "engine/IsoUtils.h"
#include "engine/MapConfig.h"
#include "framework/Application.h"
#include "modules/announcement/UpdateTips.h"
#include "modules/guide/GuideView.h"
#include "modules/login/ReconnectController.h"
#include "modules/scene/CreateRole.h"
#include "modules/scene/HeroNetActions.h"
#include "modules/scene/Hideable.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/SceneLogic.h"
#include "modules/scene/ScenesCommands.h"
#include "modules/scene/Seek.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/fight/PickHandler.h"
#include "modules/scene/fireworks/FireworksManager.h"
#include "modules/scene/roles/Hero.h"
#include "modules/scene/roles/NameColor.h"
#include "modules/scene/roles/Transporter.h"
#include "modules/sound/SoundManager.h"
#include "modules/update/BaseUpdate.h"
#include "modules/voice/TalkAneManager.h"
#include "net/CommonNet.h"
#include "net/LoginNetActions.h"
#include "net/Requests.h"
#include "net/messages/SmallActionType.h"
#include "net/messages/SocialMessages.h"
#include "platform/Runtime.h"
#include "platform/animation/Juggler.h"
#include "platform/core/Log.h"
#include "stores/ActivityMask.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/SetupData.h"
#include "widgets/LoadingView.h"
#include "widgets/UiContainer.h"

namespace modules::scene {

using config::CommonData;
using config::Layers;
using config::Messages;
using config::PlayerActionEvents;
using config::PlayerVo;
using config::Pools;
using config::UiEvent;
using net::CommonNet;
using net::LoginNetActions;
using platform::make;
using stores::CustomPools;

SceneController::SceneController() : Observer(std::string(NAME)) {}

SceneController::~SceneController() = default;

framework::EventList SceneController::localEvents() {
    return {handles(Messages::APPSTART, &SceneController::appStart),
            handles(Messages::CREATEHERO, &SceneController::createHero),
            handles(Messages::STAGESELECTED, &SceneController::stageSelected),
            handles(Messages::MSG_LOGIN_OUT, &SceneController::onLoginOutHandler),
            handles(PlayerActionEvents::PLAYER_SELECTED, &SceneController::playerSelected),
            handles(PlayerActionEvents::ENTER_MAP_INFO, &SceneController::enterMap),
            handles(PlayerActionEvents::PLAYER_ENTERMAP, &SceneController::playerEnterMap),
            handles(config::ATTEventList::ROLE_ATT_LEVEL, &SceneController::roleLevelup)};
}

Hero* SceneController::currentHero() {
    const framework::Application* const app = config::Common::app;
    if (!app || !app->hasObserver(NAME)) return nullptr;
    const auto* const controller = app->getObserver<SceneController>(NAME);
    Hero* const hero = controller ? controller->hero_.get() : nullptr;
    return hero && !hero->disposed() ? hero : nullptr;
}

void SceneController::appStart() {
    auto* const scene = dynamic_cast<engine::GameScene*>(Layers::get(Layers::MAP));
    auto* const roles = dynamic_cast<RoleCanvas*>(Layers::get(Layers::RENDER));
    auto* const effects = dynamic_cast<engine::EffectScene*>(Layers::get(Layers::EFFECTS));
    if (!scene || !roles || !effects) return platform::logError("the world has no layers");
    scene->initilized = {this, &SceneController::initilzed};
    scene->completed = {this, &SceneController::completed};
    scene->failed = {this, &SceneController::failed};
    Pools::scene = scene;
    Pools::roleCanvas = roles;
    Pools::effects = effects;
    Pools::camera->add(scene); // the first one tells where the view is
    Pools::camera->add(roles);
    Pools::camera->add(effects);
    platform::juggler().add(roles);
    AutoPlay::initilize();
    FireworksManager::getInstance().init(widgets::UiContainer::get(widgets::UiContainer::EFFECTS));
}

void SceneController::createHero(Ref<PlayerVo> record) {
    if (!record) return;
    CustomPools::customRoles().setHero(record);
    if (!CommonNet::isGameCreated) localDispatch(UiEvent::ROLE_SELF_INIT);
    LoginNetActions::requestHeartBeat();
    LoginNetActions::requestEnterMapInfo();
    LoginNetActions::requestHpMpBag();
    // The setting outlives a logout, too; a session begins without it.
    const bool isLowFlow = stores::SetupData::isLowFlow;
    if (CommonNet::isReconnection || isLowFlow)
        net::smallAction(net::PlayerSmallActionType::MSG_SET_LOWFLOW, {isLowFlow});
    if (CommonNet::isReconnection) {
        AutoPlay::isReconnectioned = true;
        LoginNetActions::requestBuffList();
        stores::ActivityMask::getInstance().dropEnded(config::serverSeconds());
        guide::GuideView::dispose();
        localDispatch(config::ScriptEvent::MSG_SCRIPT_SKIP);
    }
    arrived(*record);
    CommonNet::isReconnection = false;
    CommonData::kickReason = 0;
    CommonNet::isGameCreated = true;
    LoginNetActions::clientInitComplete();
}

// Of the records one may stay; -1 keeps none.
static void leaveMap(int32_t keep = -1) {
    PickHandler::breakPick();
    // Figures go before their records, through which they are known.
    RoleCanvas* const canvas = RoleCanvas::current();
    canvas->setSelectRole(nullptr);
    canvas->clearAll();
    CustomPools::customRoles().removeAll(keep);
    HeroNetActions::setLastRoad({});
    if (Pools::scene->id == 0) return;
    Pools::scene->clear();
    Pools::effects->clear();
    sound::SoundManager::getInstance().closeSceneSound();
}

void SceneController::enterMap(Ref<net::EnterMapActionVo> place) {
    PlayerVo* const record = stores::hero();
    if (!place || !record || !Pools::scene) return;
    CommonData::isTransing = true;
    StageHandlers::setEnable(false);
    widgets::LoadingView::show();
    leaveMap(record->id);
    localDispatch(UiEvent::CLOSE_ALL_WINDOW);
    localDispatch(PlayerActionEvents::CHANGE_SCENE);
    record->dir = int32_t(place->dir);
    record->tileX = int32_t(place->tileX);
    record->tileY = int32_t(place->tileY);
    const bool goesOn = std::exchange(AutoPlay::isReconnectioned, false) && AutoPlay::isAuto;
    AutoPlay::stop();
    if (goesOn && record->hp == 0)
        AutoPlay::isPreAutoState = true; // he died meanwhile
    else if (goesOn)
        AutoPlay::start();
    Pools::scene->initlize(int32_t(place->id), int32_t(place->mapResId));
}

void SceneController::initilzed() {
    const PlayerVo* const record = stores::hero();
    if (!record) return; // logged out meanwhile
    // Who came before there was a map gets his place on it.
    for (const auto& child : Pools::roleCanvas->children())
        if (auto* const figure = dynamic_cast<engine::GameObject*>(child.get())) figure->putOnItsCell();
    hero_ = make<Hero>(record->id);
    hero_->setState(engine::Actions::IDEL, uint32_t(record->dir));
    Pools::roleCanvas->addChild(hero_);
    hero_->initilize();
    Pools::scene->preLoader();
}

void SceneController::completed() {
    // On a new line the hero's record comes first, and then he enters the map anew.
    if (CommonNet::isReconnection || !CommonNet::isGameCreated) return;
    const int32_t map = Pools::scene->mapResRealId(), before = Pools::scene->prvMapResId();
    showGates();
    if (stores::SetupData::isHideSceneAnimation) Hideable::hideEffect(true);
    if (!CommonData::isTaskComplete) {
        LoginNetActions::requestGuideStep();
        LoginNetActions::requestTask();
    }
    widgets::LoadingView::hide();
    StageHandlers::setEnable(true);
    CommonData::isTransing = false;
    if (const auto* const row = Pools::staticData().mapConfig.find(map))
        sound::SoundManager::getInstance().openSceneSound("music/" + std::to_string(row->sceneMusic) +
                                                          ".mp3");
    localDispatch(UiEvent::CHALLENGE_SHOW, SceneLogic::isTransformScene());
    localDispatch(PlayerActionEvents::PLAYER_ENTER_INIT);
    platform::guarded("update notes", announcement::UpdateTipLogic::showNews);
    localDispatch(PlayerActionEvents::CHANGE_SCENE_COMPLETE, map, before);
    localDispatch(config::BuffEventLists::BUFF_CHANGE_SCENE_RESET);
    LoginNetActions::clientIsReady();
    Seek::changeMap(Pools::scene->prvRealMapResId());
    if (before != 0 && SceneLogic::isInFbScene(before)) LoginNetActions::requestUnityLandState();
}

void SceneController::showGates() {
    const auto& maps = Pools::staticData().mapConfig;
    const auto* const row = maps.find(Pools::scene->mapResRealId());
    if (!row) return;
    for (const auto& [beyond, cell] : row->transPointArray) {
        const auto place = engine::IsoUtils::isoToScreen(cell, engine::MapConfig::instance->mapOffset);
        Pools::effects->addEffect(config::LiteHandler::effectInstead(GATE_EFFECT), place);
        if (const auto* const map = maps.find(beyond)) Pools::effects->addText(map->name, place, {-10, -100});
    }
}

// The server has the hero on a map that is not there. Nothing can go on from here.
void SceneController::failed() {
    widgets::LoadingView::hide();
    update::resourcesDamaged("地图资源缺失");
}

void SceneController::playerEnterMap(Ref<PlayerVo> record) {
    auto& roles = CustomPools::customRoles();
    if (!record || roles.has(record->id)) return;
    roles.add(record);
    CreateRole::create(record->id);
    if (const Hero* const hero = currentHero()) Seek::hasArrival(hero->cell());
    if (config::RoleTypesConfig::anislsy(record->id) != config::RoleTypesConfig::PLAYER) return;
    const auto team = make<net::TeamChangeSceneReceiveVo>();
    team->id = record->id;
    team->teamId = record->teamId;
    team->leaderId = record->teamLeaderId;
    team->teamHp = int32_t(record->hp);
    team->teamMaxHp = int32_t(record->maxHp);
    team->teamMp = int32_t(record->mp);
    team->teamMaxMp = int32_t(record->maxMp);
    localDispatch(config::TeamEventList::TEAM_SCENE_CHANGE, team);
}

void SceneController::roleLevelup(int32_t id) {
    if (id == stores::heroId()) NameColor::refrashMonster();
}

void SceneController::stageSelected(engine::StagePress press, bool jump) {
    if (!Pools::scene || Pools::scene->lock() || !currentHero()) return;
    // While one thumb holds the joystick, the other one may miss a button.
    const auto* const canvas = RoleCanvas::current();
    if (!jump && canvas && !canvas->touchChildren()) return;
    const platform::Point point = Pools::scene->fromStage(press.stage);
    localDispatch(PlayerActionEvents::PLAYER_CLICK_SCENEN, point);
    Seek::clearTarget();
    LockSearch::clearLock();
    AutoPlay::stop();
    if (Hero* const hero = currentHero()) jump ? hero->doJump(point) : hero->doRun(point);
}

void SceneController::playerSelected(Ref<platform::Container> picked) {
    const Ref<engine::GameObject> object(dynamic_cast<engine::GameObject*>(picked.get()));
    if (!object || !Pools::scene || Pools::scene->lock()) return;
    const auto* const animal = dynamic_cast<engine::Animal*>(object.get());
    if (animal && !animal->body().visible()) return;
    RoleCanvas::current()->setSelectRole(object.get());
    localDispatch(PlayerActionEvents::PLAYER_SELECTED_HANDLER, object);
}

void SceneController::onLoginOutHandler() {
    if (!Pools::scene) return;
    if (Hero* const hero = currentHero()) hero->halt();
    voice::TalkAneManager::getInstance().stopPlaying();
    AutoPlay::stop();
    AutoPlay::isPreAutoState = false;
    CommonData::isTransing = false;
    StageHandlers::setEnable(false);
    leaveMap();
    Pools::scene->id = 0;
    // The next role must not go on with this one's journey.
    Seek::clearTarget();
    LockSearch::clearLock();
    Transporter::endOfActive();
    engine::AutoRelease::getInstance().clear(true);
    localDispatch(UiEvent::CLOSE_ALL_WINDOW);
    hero_ = nullptr;
}

void addController(framework::Application& application) {
    login::ReconnectController::began.on(&application, ClearRole::removeAll);
    ScenesCommands::register_(application);
    application.addObserver(make<SceneController>());
}

void StageHandlers::setEnable(bool on) {
    engine::CustomStageProxy* const proxy = config::Common::stageProxy;
    if (!proxy) return;
    namespace events = platform::events;
    const bool touch = platform::runtime().stage().touchSupported;
    proxy->setEnable(on);
    for (const auto type :
         {events::MOUSE_DOWN, events::KEY_DOWN, touch ? events::TOUCH_BEGIN : events::DOUBLE_CLICK})
        on ? proxy->addLisntener(type) : proxy->removeListener(type);
}

} // namespace modules::scene
