/*
 * Keeps the figures of a cut-scene on one shared canvas and steers the camera among them. Script
 * numbers become negative ids, under which figures are looked up, made, replaced and removed. The
 * actor in focus is held weakly, so the camera can be pointed at it again after a pan or a change
 * of ground, or at nothing once it is gone. A change of ground empties the canvas and makes the
 * hero's actor anew when the load is done.
 */
#include "modules/theater/Cast.h"

#include "engine/Actions.h"
#include "engine/Camera.h"
#include "engine/GameScene.h"
#include "modules/scene/RoleCanvas.h"
#include "platform/animation/Juggler.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"

namespace modules::theater {

using config::PlayerVo;
using config::Pools;
using platform::juggler;
using platform::make;

namespace {

constexpr int32_t keepDirection = -1;

scene::RoleCanvas& canvas() {
    return static_cast<scene::RoleCanvas&>(*stores::CustomPools::theaterCavans);
}

// No role of the world has a negative id.
int32_t idOf(int32_t number) {
    // Setting the sign bit keeps different non-negative numbers apart: 1 becomes -2147483647 and 0
    // becomes -2147483648.
    return number | INT32_MIN;
}

void setCell(PlayerVo& role, platform::Point cell) {
    role.tileX = platform::toInt(cell.x);
    role.tileY = platform::toInt(cell.y);
}

// Without a cell of its own it stands on the hero's.
Ref<PlayerVo> roleOf(const config::ScriptVo& record) {
    const auto role = make<PlayerVo>();
    role->id = idOf(record.playerid);
    role->type = record.playertype;
    role->setSkin(record.playertype);
    // The table may hold the text "null" for a missing name, which must not appear over the
    // figure.
    role->name = record.playername == "null" ? "" : record.playername;
    if (const PlayerVo* const hero = stores::hero())
        setCell(*role, {double(hero->tileX), double(hero->tileY)});
    if (record.appearPoint) setCell(*role, *record.appearPoint);
    if (record.startDir != keepDirection) role->dir = record.startDir;
    return role;
}

// The figures of the real map walk on meanwhile: each stays on its cell, which every ground has elsewhere.
void showGround(int32_t folder, platform::Callback<> done) {
    using engine::MapConfig;
    Pools::scene->distoryMap();
    // The old map's config is captured here, before the load can replace it, because the shift
    // below needs both.
    Pools::scene->changeMapRes(
        folder, {nullptr, [done, before = MapConfig::instance] {
                     // The shift is how far cell (0,0) moves between the maps. If it lies at x =
                     // 500 on the old one and x = 800 on the new one, every figure moves 300 to
                     // the right.
                     const platform::Point way = MapConfig::instance->pointOf({}) - before->pointOf({});
                     for (const auto& child : Pools::roleCanvas->children())
                         if (auto* figure = dynamic_cast<engine::GameObject*>(child.get()))
                             figure->shift(way);
                     done();
                 }});
}

} // namespace

void Cast::construct() {
    juggler().add(&canvas());
    Pools::camera->add(&canvas());
    addHero();
}

void Cast::dispose(bool flag) {
    // The canvas is shared, so a second call must not empty it under a later cast.
    if (disposed()) return;
    Object::dispose(flag);
    canvas().clearAll();
    juggler().remove(&canvas());
    juggler().removeTweens(Pools::camera);
    Pools::camera->remove(&canvas());
}

void Cast::addHero() {
    const PlayerVo* const hero = stores::hero();
    if (!hero) return;
    const auto role = make<PlayerVo>();
    role->id = idOf(HERO);
    role->name = hero->name;
    role->setSkin(hero->avator != 0 ? hero->avator : hero->skin());
    role->weapon = hero->weapon;
    role->dir = hero->dir;
    setCell(*role, {double(hero->tileX), double(hero->tileY)});
    const auto actor = make<Actor>(role);
    // He stays hidden until a record with an appearPoint reaches showActor.
    actor->setVisible(false);
    canvas().addChild(actor);
    followed_ = actor.get();
    restoreFocus();
}

Actor* Cast::find(int32_t number) const {
    return canvas().getObject<Actor>(idOf(number));
}

Actor* Cast::showActor(const config::ScriptVo& record, double firstAlpha) {
    Actor* const actor = find(record.playerid);
    if (actor && record.playerid == HERO) {
        if (record.appearPoint) {
            setCell(actor->record(), *record.appearPoint);
            actor->putOnItsCell();
            actor->setVisible(true);
        }
        if (record.startDir != keepDirection)
            actor->setState(engine::Actions::IDEL, uint32_t(record.startDir));
    }
    // This looks for an object of any type, so a still picture with the number yields null instead
    // of a second object under the same id. The hero's actor, placed above, is returned here too.
    if (canvas().objects().contains(idOf(record.playerid))) return actor;

    const auto made = make<Actor>(roleOf(record));
    // Only a new actor gets this opacity; one that is there already keeps its own.
    made->setAlpha(firstAlpha);
    canvas().addChild(made);
    return made.get();
}

void Cast::addImage(const config::ScriptVo& record) {
    remove(record.playerid);
    const auto image = make<ActorImage>(roleOf(record));
    image->setTouchable(false);
    canvas().addChild(image);
}

void Cast::addEffect(const Ref<platform::DisplayObject>& effect) {
    canvas().addChild(effect);
}

void Cast::remove(int32_t number) {
    // The reference keeps the object alive between leaving the canvas and being disposed.
    const Ref<engine::GameObject> object(canvas().getObject<engine::GameObject>(idOf(number)));
    if (!object) return;
    canvas().removeChild(object.get());
    object->dispose();
}

bool Cast::focus(Actor& actor) {
    if (Pools::camera->lookObj() == &actor) {
        Pools::camera->updatePosition();
        return false;
    }
    // Set before the pan, so that a restoreFocus in the middle of it already goes to the new
    // actor.
    followed_ = &actor;
    juggler().removeTweens(Pools::camera);
    // The camera lets go of the old actor for the pan, and takes up the new one when restoreFocus
    // runs at its end.
    Pools::camera->lookAt(nullptr);
    Pools::camera->moveTo(actor.x(), actor.y(), {this, &Cast::restoreFocus});
    return true;
}

void Cast::restoreFocus() {
    Pools::camera->lookAt(followed_.lock().get());
}

void Cast::changeMap(int32_t folder, platform::Callback<> done) {
    // Loading now would break off the map that the hero is entering.
    if (Pools::scene->lock()) return done();
    canvas().clearAll();
    // Set before the load has finished, so that restoreMap also brings the real ground back when
    // the scene is broken off meanwhile.
    showsOtherMap_ = true;
    showGround(folder, {this, [this, done] {
                            if (!find(HERO)) addHero(); // pointing the camera starts the tiles
                            done();
                        }});
}

void Cast::restoreMap(platform::Callback<> done) {
    // The flag is cleared at once, so a second call loads nothing and goes straight to `done`.
    if (!std::exchange(showsOtherMap_, false)) return done();
    showGround(Pools::scene->mapResId(), std::move(done));
}

} // namespace modules::theater
