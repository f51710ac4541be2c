/*
 * Runs a small game on one map at a time. enter() empties the old map and starts the scene, which
 * calls arrive() when the grid is there and its completed callback at the end. Taps come in
 * through onGround() and onRole() and set the hero moving; whenever he idles, his rest callback
 * leads to onStep(), which passes a gate, follows the target or strikes it. target_ is weak, so
 * each step has to lock it anew.
 */
#include "app/Walkabout.h"

#include "config/Common.h"
#include "config/Layers.h"
#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "engine/AStar.h"
#include "engine/Actions.h"
#include "engine/Bessel.h"
#include "engine/Camera.h"
#include "engine/Canvas.h"
#include "engine/Dir.h"
#include "engine/EffectScene.h"
#include "engine/FrameConfig.h"
#include "engine/GameScene.h"
#include "engine/IsoUtils.h"
#include "engine/MapConfig.h"
#include "engine/StageProxy.h"
#include "platform/animation/Juggler.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "widgets/LoadingView.h"

namespace app {

using namespace platform;
using config::Layers;
using config::PlayerVo;
using config::Pools;
using engine::Cell;
using engine::IsoUtils;
using engine::MapConfig;
using engine::Vector2;

namespace {

// onStep() takes ids from firstMonster up as fit to be fought. The npcs keep the ids of their
// table, so those must stay below it.
constexpr int heroId = 1000001, firstMonster = 400001;
constexpr int gateEffect = 10002, hitEffect = 10003, tapEffect = 10004;
constexpr uint32_t reach = 2; // cells

// The cast isn't checked: the caller must name the type that the layer really has.
template <class T>
T* layer(int32_t index) {
    return static_cast<T*>(Layers::get(index));
}

// This and cellAt() use the offset of the current map, so a point or cell of an earlier map must
// not be carried over.
Point centreOf(Cell cell) {
    return IsoUtils::isoToScreen({double(cell.x), double(cell.y)}, MapConfig::instance->mapOffset);
}
Cell cellAt(Point point) {
    const Point cell = IsoUtils::screenToIso(point, MapConfig::instance->mapOffset);
    return {toInt(cell.x), toInt(cell.y)};
}
Cell cellOf(const engine::Role& role) {
    return cellAt(role.position());
}
uint32_t tilesBetween(Cell a, Cell b) {
    return Vector2::getDistanceTile(a.x, a.y, b.x, b.y);
}

void playOnce(engine::Role& on, int effect) {
    const auto magic = make<engine::SimpleMagic>(effect);
    on.addChild(magic);
    magic->show();
}

} // namespace

// Jumps in an arc, draws the view along, and tells when he has come to rest.
class Walkabout::Hero final : public engine::Role {
public:
    using Role::Role;
    // Called each time he falls idle, also after a jump or an attack that ends so. arrive()
    // connects it to onStep().
    Callback<> rest;

    void construct() override {
        Role::construct();
        // The state must be registered before moveInitilize() can set it for a jump.
        regState(engine::Actions::JUMP, &Hero::jumping);
        // Taps are meant for the ground and the others, not for him.
        setTouchable(false);
        maxAttack = 2;
    }
    void walkTo(Cell cell) {
        clearRoad();
        auto road =
            engine::AStar().find(*MapConfig::instance, cellOf(*this).x, cellOf(*this).y, cell.x, cell.y);
        // When he is already under way, the first entry of the new road is dropped. The check for
        // an empty road is needed, as erasing its begin() would be undefined.
        if (mover().moving() && !road.empty()) road.erase(road.begin());
        setRoads(std::move(road), engine::FrameConfig::MOVESTEP_GROUND);
    }
    // Follows a curve from where he is to the middle of the goal's cell and turns its points into
    // a road of cells. With fewer than two points nothing is touched, and a walk under way goes
    // on. The first point is left out because it is the start: 5 points make a road of 4 cells.
    void jumpTo(Cell cell) {
        std::vector<Cell> arc;
        for (const Cell point : engine::Bessel::getBessel(position(), centreOf(cell), 100))
            arc.push_back(cellAt({double(point.x), double(point.y)}));
        if (arc.size() < 2) return;
        clearRoad();
        mover().stop();
        setRoads({arc.begin() + 1, arc.end()}, engine::FrameConfig::getJumpSpeed(),
                 std::string(engine::Actions::JUMP));
    }

protected:
    void moveInitilize(uint32_t speed, uint32_t dir, Action action, bool hasStep) override {
        // The base sets the movement up first; the jump state then goes on top of it.
        Role::moveInitilize(speed, dir, action, hasStep);
        if (action == engine::Actions::JUMP) setState(action, dir);
    }
    void updatePosition(Action action, uint32_t dir, bool hasStep) override {
        Role::updatePosition(action, dir, hasStep);
        // Runs after the base has moved him, so the view follows his new place and not the last
        // one.
        Pools::camera->updatePosition();
    }
    void idel(uint32_t dir, engine::StateVars vars) override {
        Role::idel(dir, vars);
        // Put off until later because onStep() may call enter(), which clears the canvas that
        // holds him. That must not happen in the middle of his own change of state.
        platform::clock().soon(this, [this] { rest(); });
    }

private:
    void jumping(uint32_t dir, engine::StateVars) {
        body().activate(engine::Actions::JUMP, static_cast<int>(dir), false);
    }
};

Walkabout::Walkabout() : Observer("Walkabout") {}
// Stands here and not in the header, where Hero is only declared: destroying hero_ needs the
// complete class.
Walkabout::~Walkabout() = default;

namespace {
// People only stand.
class Person final : public engine::Role {
public:
    using Role::Role;

protected:
    // Ignores the direction it is given and stands in direction 0.
    void idel(uint32_t, engine::StateVars) override { body().activate(engine::Actions::STAND, 0, true); }
};
} // namespace

framework::EventList Walkabout::localEvents() {
    return {handles(config::Messages::STAGESELECTED, &Walkabout::onGround),
            handles(config::PlayerActionEvents::PLAYER_SELECTED, &Walkabout::onRole)};
}

void Walkabout::construct() {
    Observer::construct();
    Pools::scene = layer<engine::GameScene>(Layers::MAP);
    Pools::effects = layer<engine::EffectScene>(Layers::EFFECTS);
    Pools::roleCanvas = layer<engine::Canvas>(Layers::RENDER);
    Pools::camera->add(Pools::scene);
    Pools::camera->add(Pools::effects);
    Pools::camera->add(Pools::roleCanvas);
    // Both callbacks must be in place before enter() at the end, which starts the loading that
    // calls them.
    Pools::scene->initilized = {this, &Walkabout::arrive};
    Pools::scene->completed = {this, [this] {
                                   // Gates and input come last; enter() has switched the stage off
                                   // until this point.
                                   addGates();
                                   widgets::LoadingView::hide();
                                   config::Common::stageProxy->setEnable(true);
                               }};
    for (const auto type : {events::MOUSE_DOWN, events::TOUCH_BEGIN, events::DOUBLE_CLICK})
        config::Common::stageProxy->addLisntener(type);
    juggler().add(this);
    enter(1001);
}

// Order matters: input goes off first, then the figures and the old scene are cleared, and only
// then does the new map load. The old Hero object stays in hero_ until arrive() replaces it, which
// is why the tap handlers also ask for the scene's lock.
void Walkabout::enter(int map) {
    widgets::LoadingView::show();
    config::Common::stageProxy->setEnable(false);
    Pools::roleCanvas->clearAll();
    Pools::roles->removeAll();
    // On the first call the scene has no id yet, and there is nothing to clear.
    if (Pools::scene->id) {
        Pools::scene->clear();
        Pools::effects->clear();
    }
    // The map just left becomes from_, which entrance() looks up. The first call gives from_ 0;
    // going from 1001 to 1002 gives 1001.
    from_ = std::exchange(map_, map);
    Pools::scene->initlize(map, map);
}

// Beside the gate to the map that he comes from; at first in the middle.
Cell Walkabout::entrance() const {
    const MapConfig& map = *MapConfig::instance;
    const Point middle{map.mapWidth / 2.0, map.mapHeight / 2.0};
    const auto& gates = Pools::staticData().mapConfig.find(map_)->transPointArray;
    const auto gate = gates.find(from_);
    // No gate leads back to where he came from, as with from_ 0 at the start.
    if (gate == gates.end()) return cellAt(middle);
    const Point from = centreOf({toInt(gate->second.x), toInt(gate->second.y)});
    // He is set off from the gate towards the middle. Within reach of it, his first rest would
    // send him straight back through onStep().
    return cellAt(from + Vector2::moveIncrement(from, middle, 150));
}

// The grid is there: everybody takes his place on it.
void Walkabout::arrive() {
    const Cell place = entrance();
    const auto hero = make<PlayerVo>();
    hero->id = heroId;
    hero->name = "小龙虾";
    hero->setSkin(230001);
    hero->hp = hero->maxHp = 100;
    hero->tileX = place.x;
    hero->tileY = place.y;
    hero->dir = engine::Dir::BOTTOM;
    stores::CustomPools::customRoles().setHero(hero);
    hero_ = make<Hero>(heroId);
    // Connected before initilize(), so that an idle state set in there already finds its listener.
    hero_->rest = {this, &Walkabout::onStep};
    Pools::roleCanvas->addChild(hero_);
    hero_->initilize();
    Pools::camera->lookAt(hero_.get());

    const auto& tables = Pools::staticData();
    for (const auto& [id, npc] : tables.npcInfo)
        if (npc->mapid == map_) add<Person>(id, npc->title, npc->model, {npc->cellx, npc->celly});
    int next = firstMonster;
    // Each kind gets up to three figures around its cell: for (10, 10) they are (10, 10), (13, 11)
    // and (8, 13). Blocked cells are left out and use up no id, so the ids run on without gaps.
    for (const auto& [id, monster] : tables.monsterInfo)
        if (monster->mapid == map_)
            for (const Cell place : {Cell{0, 0}, {3, 1}, {-2, 3}}) {
                const Cell cell{monster->cellx + place.x, monster->celly + place.y};
                if (MapConfig::instance->isPass(cell.x, cell.y))
                    add<engine::Role>(next++, monster->title, monster->model, cell);
            }
    // Called when all figures have their places, since the scene's completion opens the map to
    // input.
    Pools::scene->preLoader();
}

// Figure decides the behaviour: Person for those who only stand, engine::Role for monsters. The
// record is in the pool and the figure on the canvas before initilize() runs; keep that order.
template <class Figure>
void Walkabout::add(int id, const std::string& name, int skin, Cell place) {
    const auto record = make<PlayerVo>();
    record->id = id;
    record->name = name;
    record->setSkin(skin);
    record->hp = record->maxHp = 100;
    record->tileX = place.x;
    record->tileY = place.y;
    record->dir = engine::Dir::LBOTTOM;
    Pools::roles->add(record);
    const auto role = make<Figure>(id);
    Pools::roleCanvas->addChild(role);
    role->initilize();
}

void Walkabout::addGates() {
    const auto& maps = Pools::staticData().mapConfig;
    // The key is the map that the gate leads to, the value its cell on this one.
    for (const auto& [to, cell] : maps.find(map_)->transPointArray) {
        const Point place = centreOf({toInt(cell.x), toInt(cell.y)});
        Pools::effects->addEffect(gateEffect, place);
        // A map without a row still has its gate shown, only without a name.
        if (const auto* map = maps.find(to)) Pools::effects->addText(map->name, place, {-10, -100});
    }
}

void Walkabout::advanceTime(double) {
    // The timer is asked only when there are figures, and it keeps the sorting from running on
    // each frame.
    if (!Pools::roleCanvas->numChildren() || !sorting_.hasArrival()) return;
    auto figures = Pools::roleCanvas->children();
    // Those lower on the screen come later and so lie in front. The sort is stable, so figures at
    // the same height keep their order and don't flicker.
    std::ranges::stable_sort(figures, {}, [](const auto& figure) { return figure->y(); });
    Pools::roleCanvas->reorder(std::move(figures));
}

void Walkabout::onGround(const engine::StagePress& press, bool jump) {
    if (!hero_ || Pools::scene->lock()) return;
    const Point point = Pools::scene->fromStage(press.stage);
    // A tap on the ground calls off the pursuit; otherwise the next rest would lead him back to
    // the target.
    target_ = {};
    const auto mark = make<engine::SimpleMagic>(tapEffect, point);
    Pools::effects->addChild(mark);
    mark->show();
    if (jump)
        hero_->jumpTo(cellAt(point));
    else
        hero_->walkTo(cellAt(point));
}

void Walkabout::onRole(const Ref<Container>& object) {
    // Anything that isn't a Role gives null and is ignored below.
    auto* role = dynamic_cast<engine::Role*>(object.get());
    if (!hero_ || !role || Pools::scene->lock()) return;
    if (const auto before = target_.lock()) before->selected(false);
    target_ = role;
    role->selected(true);
    // If he already stands still, no rest is coming that would start him off. If he is walking,
    // the state check in onStep() makes him finish first.
    onStep();
}

// The hero stands still: he passes a gate, or goes on with what he was told to do.
void Walkabout::onStep() {
    const Cell here = cellOf(*hero_);
    // Gates go before the target. The return is needed because enter() has cleared the map that
    // the rest of this method works on.
    for (const auto& [to, cell] : Pools::staticData().mapConfig.find(map_)->transPointArray)
        if (tilesBetween(here, {toInt(cell.x), toInt(cell.y)}) <= reach) {
            enter(to);
            return;
        }
    const Ref<engine::Role> target = target_.lock();
    // Nothing to do if the target is gone, is an npc, or if he is still busy.
    if (!target || target->id() < firstMonster || hero_->state() != engine::Actions::IDEL) return;
    // At a distance of 3 he walks up, at 2 he strikes. After the walk his rest brings him back
    // here, where the target's cell is read again in case it has moved.
    if (tilesBetween(here, cellOf(*target)) > reach) {
        const Cell there = cellOf(*target);
        hero_->walkTo(Vector2::getNextTwoTile(there.x, there.y,
                                              Vector2::getDirectionByTile(here.x, here.y, there.x, there.y)));
    } else if (target->state() != engine::Actions::DEAD) {
        strike();
    }
}

// onStep() has just locked the target, which must still be there: it is used here without a check.
void Walkabout::strike() {
    const Ref<engine::Role> target = target_.lock();
    const Cell from = cellOf(*hero_), to = cellOf(*target);
    hero_->doAttack(
        {this,
         [this] {
             // The blow lands later than the order was given, so the target is looked up again and
             // may be gone.
             const Ref<engine::Role> hit = target_.lock();
             if (!hit) return;
             playOnce(*hit, hitEffect);
             auto* record = static_cast<PlayerVo*>(hit->data());
             // Takes 40 but no more than is left, so hp can't fall below 0: 100, 60, 20, 0, and
             // the third blow kills.
             record->hp -= std::min<decltype(record->hp)>(record->hp, 40);
             if (record->hp) return;
             // Forgotten before it dies, so the next rest doesn't strike it again, and made
             // untouchable so that no tap selects it. The local reference keeps the figure alive
             // through these steps.
             target_ = {};
             hit->selected(false);
             hit->setTouchable(false);
             hit->doDead();
         }},
        Vector2::getDirectionByTile(uint32_t(from.x), uint32_t(from.y), uint32_t(to.x), uint32_t(to.y)));
}

} // namespace app
