/*
 * Runs carts along a table of road points. For the hero's cart, construct() asks for the stored
 * road, refreshData() takes the answer, drive() finds a path to the point, and endRoad() reports
 * the arrival and aims at the next one until the table has no more. Other players' carts go to the
 * cells that doRun() gives them. The last known scene and cell are noted as well, so that follow()
 * can lead the hero to a cart that is out of view.
 */
#include "modules/scene/roles/Transporter.h"

#include "config/GameConfig.h"
#include "config/Pools.h"
#include "config/StaticLookups.h"
#include "engine/AStar.h"
#include "engine/Actions.h"
#include "engine/GameScene.h"
#include "engine/MapConfig.h"
#include "modules/guide/GuideView.h"
#include "modules/scene/HeroNetActions.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/Seek.h"
#include "modules/scene/fight/AutoPlay.h"
#include "modules/scene/fight/LockSearch.h"
#include "modules/scene/roles/Hero.h"
#include "net/Ranges.h"
#include "platform/core/Log.h"
#include "platform/text/Markup.h"
#include "stores/BuffTypes.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"

namespace modules::scene {

using config::PlayerVo;
using config::Pools;
using config::TransRoadDataVo;
using engine::Actions;
using stores::CustomPools;

namespace {

// While the hero's own cart is out of view, the tracking panel points at its task.
void tellGuide(bool cartInView) {
    using Step = guide::GuideStepConst;
    // Only ever raised here: a cart that goes out of view does not lower it.
    if (cartInView) guide::GuideData::isHasCar = true;
    widgets::GuideManager::execute({Step::GUIDE_CAR, cartInView ? Step::CAR_HIDE : Step::CAR_SHOW});
}
constexpr int32_t GUILD_ROADS = 1000; // their points come after this number
constexpr uint32_t GREY = 0xCCCCCC;

// True for a buff whose types include MOVE; an unknown id stops nothing.
bool stops(int32_t buffId) {
    const auto* const buff = config::BuffConfig::getBuffCfgVo(buffId);
    return buff && std::ranges::find(buff->buffTypes, stores::DebuffTypes::MOVE) != buff->buffTypes.end();
}

} // namespace

PlayerVo* Transporter::cart() const {
    return dynamic_cast<PlayerVo*>(data());
}

bool Transporter::isOwn() const {
    const PlayerVo* const record = cart();
    return record && int32_t(record->ownerid) == stores::heroId();
}

bool Transporter::isOfGuild() const {
    const PlayerVo* const record = cart();
    return record && record->type == 2;
}

const config::TransporterRoadVo* Transporter::point() const {
    return Pools::staticData().transporterRoad.find(roadId_);
}

void Transporter::construct() {
    Role::construct();
    PlayerVo* const record = cart();
    if (!record) return;
    record->face = isOfGuild() ? 99'999 : 100'000;
    if (isOwn()) {
        // The hero's own cart cannot be clicked; he follows it through a lock instead.
        setTouchable(false);
        quray();
        CustomPools::customRoles().carID = uint32_t(id());
        tellGuide(true);
        lastSceneID = Pools::scene ? Pools::scene->mapResId() : 0;
        lastTile = Cell{record->tileX, record->tileY};
    }
    // A cart can come into view already wrecked.
    if (record->hp == 0) doDead();
}

void Transporter::initilize() {
    Role::initilize();
    // Follows by itself only if nothing else is locked, so a chosen target is kept.
    if (isOwn() && LockSearch::lockID == 0) LockSearch::lock(id(), config::PlayerOperateConfig::FOLLOW);
}

void Transporter::quray() {
    HeroNetActions::doTransportorRoad(TransRoadDataVo::QUARY, road_->decode());
}

void Transporter::refreshData(const std::vector<int32_t>& answer) {
    road_->encode(answer);
    road_->tileX = net::asCoordinate(road_->tileX);
    road_->tileY = net::asCoordinate(road_->tileY);
    roadId_ = net::asCount(road_->roadID);
    // A road not yet begun starts at the next number: a stored 0 becomes 1, or 1001 for a guild's
    // cart. One under way goes on with the point it has.
    if (road_->isStart == 0) {
        roadId_ += 1 + (isOfGuild() ? GUILD_ROADS : 0);
        // With no such point the cart stays where it is and nothing is sent.
        if (!point()) return;
        road_->carID = id();
        road_->isStart = 1;
        aimAtPoint();
    }
    drive();
}

// Writes target and present cell into the road data and sends them. The table row is used
// unchecked, so callers must first make sure that point() finds one.
void Transporter::aimAtPoint() {
    const auto* const row = point();
    const PlayerVo* const record = cart();
    road_->roadID = roadId_;
    road_->scene = row->scene;
    road_->tileX = row->tileX;
    road_->tileY = row->tileY;
    road_->curTileX = record->tileX;
    road_->curTileY = record->tileY;
    HeroNetActions::doTransportorRoad(TransRoadDataVo::SET, road_->decode());
}

// Plans the path afresh from the cell where the cart stands, so it can also resume after a stop.
// It does nothing while the point lies in another scene or no map is loaded.
void Transporter::drive() {
    const auto* const row = point();
    const PlayerVo* const record = cart();
    if (!row || !record || !Pools::scene || row->scene != Pools::scene->mapResRealId() ||
        !engine::MapConfig::instance)
        return;
    auto path = engine::AStar().find(*engine::MapConfig::instance, record->tileX, record->tileY, road_->tileX,
                                     road_->tileY);
    // A path of one cell is kept, so that the road does not become empty.
    if (path.size() > 1) path.erase(path.begin()); // where it stands
    clearRoad();
    setRoads(std::move(path), speed());
}

void Transporter::syncServer(const std::string& action) {
    if (action == Actions::RUN && isOwn()) HeroNetActions::petMove(nextCell(), id());
}

void Transporter::endRoad(const std::string& action) {
    if (action != Actions::RUN || !isOwn()) return;
    // Sent before the number goes up, so that it speaks of the point just reached.
    HeroNetActions::doTransportorRoad(TransRoadDataVo::ARRIVAL, road_->info());
    ++roadId_;
    if (!point()) {
        // At the end of the table a blank road replaces the stored one.
        road_ = platform::make<TransRoadDataVo>();
        HeroNetActions::doTransportorRoad(TransRoadDataVo::SET, road_->decode());
        return platform::logDebug("所有的路径都走完了。");
    }
    aimAtPoint();
    drive();
}

void Transporter::doRun(Cell cell) {
    // The hero's cart plans its own road and takes no orders from here.
    if (isOwn()) return;
    clearRoad();
    setRoads({cell}, speed());
}

void Transporter::buffHandlers(std::string_view op, int argument) {
    Role::buffHandlers(op, argument);
    // Only buffs that bar movement matter: gaining one halts the cart, losing one makes it plan
    // its way again.
    if (!stops(argument)) return;
    if (op == engine::BuffManager::ADD)
        halt();
    else if (op == engine::BuffManager::REMOVE)
        drive();
}

void Transporter::setState(std::string_view, uint32_t, engine::StateVars vars) {
    // Whatever state and direction are asked for, the cart shows its one idle pose.
    Role::setState(Actions::IDEL, 0, vars);
}

void Transporter::doDead() {
    setTouchable(false);
    updateName();
}

void Transporter::updateName() {
    Role::updateName();
    // Done after the base has drawn the name, so that the grey of a wreck has the last word.
    if (const PlayerVo* const record = cart(); record && record->hp == 0) nameLabel()->setColour(GREY);
}

std::string Transporter::showname() const {
    const PlayerVo* const record = cart();
    if (!record) return "";
    // A guild's cart with no hp left reads as the name followed by 帮派的破烂镖车; an ordinary whole one
    // as the name and 的镖车.
    return platform::coloured(config::GameConfig::channelColor(record->unityJob),
                              platform::escapeMarkup(record->name) + (isOfGuild() ? "帮派的" : "的") +
                                  (record->hp == 0 ? "破烂" : "") + "镖车");
}

void Transporter::dispose(bool flag) {
    if (disposed()) return;
    // The record is read before the base call takes the figure apart; the hero's cart leaves its
    // last place for followHandler().
    if (const PlayerVo* const record = cart()) {
        if (isOwn()) {
            tellGuide(false);
            lastSceneID = road_->scene;
            lastTile = Cell{record->tileX, record->tileY};
        }
        road_->curTileX = record->tileX;
        road_->curTileY = record->tileY;
    }
    Role::dispose(flag);
}

void Transporter::follow() {
    // With a known place he can set off at once; otherwise the road has to be asked for first,
    // with blank data.
    if (lastTile) return followHandler();
    // The answer leads on.
    HeroNetActions::doTransportorRoad(TransRoadDataVo::QUARY, platform::make<TransRoadDataVo>()->decode());
}

void Transporter::followHandler() {
    // Automatic play would fight over the hero's steps, so it ends first, and then his present
    // walk.
    AutoPlay::stop();
    Hero* const hero = SceneController::currentHero();
    if (!hero) return;
    hero->halt();
    // A cart in view is locked and followed. Otherwise he walks to where it was last known to be,
    // if there is such a place.
    if (const Transporter* const own = hero->car())
        LockSearch::lock(own->id(), config::PlayerOperateConfig::FOLLOW);
    else if (lastTile)
        Seek::moveTo(lastSceneID, *lastTile, config::PlayerOperateConfig::FOLLOW);
}

void Transporter::endOfActive() {
    // Forgetting the place makes the next follow() ask again instead of walking to an old cell.
    lastTile.reset();
    lastSceneID = 0;
}

} // namespace modules::scene
