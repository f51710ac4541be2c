/*
 * Drives a player's figure, made of body, weapon, mount and name plate, through standing, running,
 * jumping, fighting and death. A state change starts body and weapon on the same action, while a
 * rider stays idle and his mount carries him. doJump() either lays an arc as a road of cells or
 * makes a dash; takeOff() and land() hide and restore the plate around an arc. Two flags keep
 * track: jumping_ holds from doJump() until he next stands idle, inAir_ for as long as the plate
 * is hidden. construct() must have made the parts before most methods may run.
 */
#include "modules/scene/roles/Player.h"

#include "config/GameConfig.h"
#include "config/LiteHandler.h"
#include "config/Pools.h"
#include "config/RoleRecords.h"
#include "config/RoleTypesConfig.h"
#include "config/StaticRecords.h"
#include "engine/Actions.h"
#include "engine/Bessel.h"
#include "engine/FrameConfig.h"
#include "engine/MapConfig.h"
#include "engine/Tail.h"
#include "modules/scene/Hideable.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/RoleEvents.h"
#include "modules/scene/roles/AnimalLogic.h"
#include "modules/scene/roles/NameColor.h"
#include "modules/sound/SoundManager.h"
#include "platform/text/Markup.h"
#include "ui/AssetsManager.h"

namespace modules::scene {

using config::PlayerVo;
using engine::Actions;
using engine::Cell;
using engine::FrameConfig;
using engine::MapConfig;
using engine::StateVars;
using platform::make;

static constexpr int DASH_SPEED = 20; // pixels in a tick

static const FrameConfig::ModelInfo& modelOf(int32_t skin) {
    return FrameConfig::modelInfo(static_cast<int>(config::RoleTypesConfig::playerSkin(skin)));
}

PlayerVo* Player::player() const {
    return dynamic_cast<PlayerVo*>(data());
}

void Player::construct() {
    Role::construct();
    maxAttack = 2;
    nameLabel()->refreshArea.assign(config::GameConfig::NAMEREFLASHAREA.begin(),
                                    config::GameConfig::NAMEREFLASHAREA.end());
    // JUMP is a state of this class, so its handler has to be registered before setState() can use
    // it.
    regState(Actions::JUMP, &Player::jump);

    const PlayerVo* const record = player();
    weapon_ = make<Weapon>(record ? record->weapon : 0, id());
    addElement(weapon_);
    // Both sheets report to the same handler, since either may be the later one.
    weapon_->initlized = {this, &Player::onSheet};
    body().initlized = {this, &Player::onSheet};

    unityLabel_ = make<engine::TitleField>();
    unityLabel_->setY(nameLabel()->y() - UNITY_LINE);
    addElement(unityLabel_);

    const int32_t look = AnimalLogic::getMountFace(record ? record->mountType() : 0);
    mount_ = make<Mount>(config::LiteHandler::mountInstead(look));
    // Inserted at the body's own index, the mount lies behind the body.
    addElementAt(mount_, getChildIndex(&body()));
}

Ref<engine::Move> Player::setMove() {
    // Kept under its own type as well, because doJump() needs countJumpDir(), which the base move
    // does not have.
    return jumpMove_ = make<AdvanceMove>(this);
}

Ref<engine::BuffManager> Player::setBuffManager() {
    return buffIcons_ = make<AdvanceBuffManager>(this);
}

// Body and weapon are two sheets that arrive at different times: from the later one on they go in step.
void Player::onSheet() {
    // Other states are left to run on: restarting a strike or a jump because a sheet came in late
    // would break it.
    if (!body().isReady() || !weapon_->isReady() || (state() != Actions::IDEL && state() != Actions::RUN))
        return;
    const uint32_t shown = mappingDir(dir());
    body().activate(state(), static_cast<int>(shown), true);
    weapon_->activate(state(), shown, true);
}

void Player::initilize() {
    Role::initilize();
    const PlayerVo* const record = player();
    if (!record) return;
    weapon_->hideableWeapon(Hideable::getHideablePet(id()), record->skin());
    MountAction::init(id());
    UnityAction::tell(UnityAction::INIT, id());
    updateName();
    // The record may ask for another look than the body was built with; 0 means none is asked for.
    if (record->avator != 0 && record->avator != body().id()) avator(record->avator);
}

std::string Player::showname() const {
    const PlayerVo* const record = player();
    if (!record) return "";
    return NameColor::paint(NameColor::getPlayerColor(id()),
                            PrefixLogic::getPrefixById(id()) + platform::escapeMarkup(record->name));
}

void Player::updateName() {
    const PlayerVo* const record = player();
    if (!record || disposed()) return;
    Role::updateName();
    if (const auto* model = config::Pools::staticData().modelInfo.find(body().id()))
        nameLabel()->setY((riding() ? MountConfig::getDepth(record->mountType()) : 0) - model->tall);
    unityLabel_->setY(nameLabel()->y() - UNITY_LINE);
    showTeam(record->teamType);
    // The icons hang on the same height, so they are laid out again whenever the name moves.
    buffIcons_->sortBuff();
}

void Player::showTeam(int32_t teamType) {
    updateData("teamType", teamType);
    if (!teamFlag_) {
        teamFlag_ = make<platform::Picture>();
        addElement(teamFlag_);
    }
    // A value outside 1 to 3, such as 0, clears the picture but keeps the flag object for the next
    // call.
    const bool known = teamType >= 1 && teamType <= 3;
    teamFlag_->setBitmap(
        known ? ui::AssetsManager::getInstane().getEmbedInstance("TeamFlag" + std::to_string(teamType))
              : nullptr);
    // Placed after the picture is set, as its width decides how far left of the name it starts.
    teamFlag_->moveTo(nameLabel()->x() - teamFlag_->width(), nameLabel()->y());
}

// Turns the curve from here to the landing point into cells, sets the direction, then starts an
// arc or a dash. It returns false only for a disposed figure or when there is no map.
bool Player::doJump(Point landing, uint32_t height) {
    const auto map = MapConfig::instance;
    if (disposed() || !map) return false;
    const Point start = position();
    std::vector<Cell> road;
    for (const Cell& point : engine::Bessel::getBessel(start, landing, height))
        road.push_back(map->cellAt({double(point.x), double(point.y)}));
    // The first cell is the one he stands on.
    road.erase(road.begin());
    const Cell end = road.back() = map->cellAt(landing); // the arc may end a pixel short of it
    // Must come before the road is set, so that the move already has its direction at the first
    // step.
    jumpMove_->countJumpDir(start, landing);
    clearRoad();
    if (state() == Actions::ATTACK) setState(Actions::IDEL, dir()); // its end would stop him on the way
    // Set only after the state change above, because idel() clears it. From here doAttack()
    // refuses to strike.
    jumping_ = true;
    if (riding())
        mount_->jump(start, map->pointOf(end),
                     engine::Vector2::directionByTan(start.x, start.y, landing.x, landing.y));
    if (jumpsInArc()) {
        Role::setRoads(std::move(road), FrameConfig::getJumpSpeed(), std::string(Actions::JUMP));
    } else {
        // A dash passes no cells on the way: only the last one is queued, and the figure slides to
        // the exact point.
        queueCell(end);
        fastMove(landing, DASH_SPEED);
    }
    return true;
}

bool Player::jumpsInArc() const {
    // The model must allow it, and he must be riding or just getting on; in any other case he
    // dashes.
    return modelOf(body().id()).useJump && (riding() || mount_->state == MountConfig::READING);
}

void Player::moveInitilize(uint32_t speed, uint32_t dir, const std::string& action, bool hasStep) {
    if (action == Actions::JUMP) {
        takeOff();
        // The state is set before the base starts the move, so the first step already shows the
        // jump.
        setState(Actions::JUMP, dir);
    }
    Role::moveInitilize(speed, dir, action, hasStep);
}

void Player::updatePosition(const std::string& action, uint32_t dir, bool hasStep) {
    if (disposed()) return;
    if (action == Actions::JUMP && parent() && Hideable::getHideablePet(id())) {
        // The trail picture takes his own index in the parent and so lies behind him.
        if (body().bitmap())
            parent()->addChildAt(engine::Tail::create(body(), position()), parent()->getChildIndex(this));
        if (riding()) mount_->getTail(*parent());
    }
    Role::updatePosition(action, dir, hasStep);
}

// While he gets on he stays where he is for everybody else.
void Player::updatePostionData(uint32_t dir) {
    if (mount_->state != MountConfig::READING) Role::updatePostionData(dir);
}

void Player::endRoad(const std::string& action) {
    Role::endRoad(action);
    // Asked after the base call, so a figure that was disposed of during it is not touched again.
    if (action != Actions::JUMP || disposed()) return;
    // The plate comes back first; showMount() then sets the mount right and refreshes the team
    // flag.
    land();
    showMount();
}

void Player::takeOff() {
    // A second call during the same jump does nothing, so the mark and plate are taken off just
    // once.
    if (std::exchange(inAir_, true)) return;
    if (isSelected()) selected(false);
    showPlate(false);
}

void Player::land() {
    if (!std::exchange(inAir_, false)) return;
    const RoleCanvas* const canvas = RoleCanvas::current();
    // The selection may have changed during the jump: the mark returns only if the canvas still
    // names him.
    if (canvas && canvas->isSelectedObj(id())) selected(true);
    showPlate(true);
}

void Player::showPlate(bool visible) {
    shadow()->setVisible(visible);
    nameLabel()->setVisible(visible);
    unityLabel_->setVisible(visible);
    if (teamFlag_) teamFlag_->setVisible(visible);
    buffHandlers(engine::BuffManager::HIDEABLE, visible);
}

// Every jump ends here at the latest, so both flags are cleared. Mount and weapon are tested
// because this state can be entered before construct() has made them.
void Player::idel(uint32_t dir, StateVars vars) {
    jumping_ = false;
    land(); // also from a jump that was broken off
    if (mount_ && mount_->state == MountConfig::IDEL) {
        clearRoad();
        mover().stop();
    }
    if (riding()) {
        mount_->destoryTail();
        mount_->setVisible(true);
    }
    if (weapon_) weapon_->activate(Actions::IDEL, dir, true);
    Role::idel(dir, vars);
}

void Player::run(uint32_t dir, StateVars vars) {
    if (riding()) { // he sits, and is carried
        // The direction passed in is not used for a rider: he and his mount keep the present
        // facing.
        const uint32_t facing = this->dir();
        mount_->activate(Actions::IDEL, facing, false);
        return setState(Actions::IDEL, facing);
    }
    weapon_->activate(Actions::RUN, dir, vars.reset);
    Role::run(dir, vars);
}

void Player::jump(uint32_t dir, StateVars) {
    body().activate(Actions::JUMP, static_cast<int>(dir), false);
    weapon_->activate(Actions::JUMP, dir, false);
}

void Player::dead(uint32_t dir, StateVars vars) {
    // Someone who dies in mid-jump would otherwise lie there without shadow and name.
    land();
    weapon_->activate(Actions::DEAD, dir, true);
    Role::dead(dir, vars);
}

void Player::doAttack(platform::Callback<> callback, uint32_t dir, int motion) {
    if (disposed() || jumping_ || state() == Actions::DEAD || state() == Actions::ATTACK) return;
    // A rider is first turned towards the blow while idle, then any walk is stopped before the
    // attack begins.
    if (riding()) setState(Actions::IDEL, mappingDir(dir));
    halt();
    Role::doAttack(std::move(callback), dir, motion);
}

void Player::attack(uint32_t dir, StateVars vars) {
    Role::attack(dir, vars);
    // Read after the base call, so the weapon plays the same strike as the body; the second one is
    // the attack name followed by 2.
    weapon_->activate(std::string(Actions::ATTACK) + std::to_string(attackCount()), dir, true);
    sound::SoundManager::getInstance().playSound("0001");
}

void Player::stopMove(bool reset) {
    // Only the movement ends here. The base version is skipped so that the dead state stays.
    if (state() == Actions::DEAD) return mover().stop();
    Role::stopMove(reset);
}

void Player::updateWeapon(uint32_t weapon) {
    weapon_->changeWeapon(weapon);
    const bool strikes = state() == Actions::ATTACK;
    // A new weapon has to join the pose the body is in, and a strike needs its number in the name.
    weapon_->activate(strikes ? state() + std::to_string(attackCount()) : state(), mappingDir(dir()), true);
    if (weapon != 0) weapon_->hideableWeapon(Hideable::getHideablePet(id()), body().id());
}

void Player::avator(int skin) {
    Role::avator(skin);
    const FrameConfig::ModelInfo& model = modelOf(skin);
    maxAttack = model.maxAttack;
    weapon_->hideableWeapon(Hideable::getHideablePet(id()), skin);
    // A look that cannot ride hides the mount. One that can brings it back only if it was hidden
    // and Hideable lets this player's extras show.
    if (!model.useMount)
        MountAction::hide(id(), true);
    else if (mount_->state == MountConfig::HIDE && Hideable::getHideablePet(id()))
        MountAction::hide(id(), false);
}

void Player::hideable(bool visible) {
    weapon_->hideableWeapon(visible, body().id());
    Role::hideable(visible);
}

bool Player::isMounted() const {
    const PlayerVo* const record = player();
    return record && record->mountType() != 0 && mount_->state != MountConfig::HIDE;
}

// Riding, he gets the mount shown again and its trail removed. Still getting on, he is stopped and
// the mounting is completed. In any other state nothing happens, not even to the flag.
void Player::showMount() {
    const PlayerVo* const record = player();
    if (riding()) {
        mount_->setVisible(true);
        mount_->destoryTail();
    } else if (mount_->state == MountConfig::READING) {
        stopMove();
        mount_->riderComplete();
    } else {
        return;
    }
    if (record) showTeam(record->teamType);
}

} // namespace modules::scene
