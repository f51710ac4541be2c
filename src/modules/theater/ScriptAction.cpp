/*
 * Turns one script record into something that happens on stage and knows when it is over. The
 * keyword picks a table row with the method that starts the action and the moment for its end-time
 * script. Each start method may set a condition, a deadline or both, and the action has ended as
 * soon as either is met. Nothing here announces the end: the owner polls hasEnded, then sends the
 * scripts and disposes. What must be undone is left in one clean-up function.
 */
#include "modules/theater/ScriptAction.h"

#include "config/Layers.h"
#include "config/Pools.h"
#include "config/RoleTypesConfig.h"
#include "config/StaticData.h"
#include "engine/Actions.h"
#include "engine/Camera.h"
#include "engine/GameScene.h"
#include "engine/LoaderEvent.h"
#include "engine/MapConfig.h"
#include "engine/Resource.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/roles/Hero.h"
#include "modules/theater/TheaterDatas.h"
#include "modules/theater/views/PlotNoTileWindow.h"
#include "modules/theater/views/WordPage.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "platform/display/Clip.h"

namespace modules::theater {

namespace words = engine::mutiactions;
using config::Pools;
using engine::Actions;
using platform::clock;
using platform::juggler;

namespace {

// Milliseconds.
constexpr int64_t instant = 10, moment = 300, cameraPan = 600, longestAnimation = 5'000,
                  longestAction = 60'000;

constexpr int32_t keepDirection = -1, onTheStage = -1;
constexpr int32_t atStart = 1, atEnd = 2; // values of `scripTiming`

engine::Cell cellOf(Point cell) {
    return {toInt(cell.x), toInt(cell.y)};
}

// Empty when the record names no cell or no map is loaded; callers then leave out the move.
std::optional<Point> pixelOf(const std::optional<Point>& cell) {
    if (!cell || !engine::MapConfig::instance) return {};
    return engine::MapConfig::instance->pointOf(cellOf(*cell));
}

// For type 1 the record's playertype is looked up in the skill table, and an unknown skill gives
// null. For other types playertype goes to the effect directly, with (0,0) when the record has no
// point.
Ref<engine::SimpleEffect> effectOf(const config::ScriptVo& record) {
    constexpr int32_t ofSkill = 1;
    if (record.effectType != ofSkill)
        return make<engine::SimpleEffect>(record.playertype, record.appearPoint.value_or(Point{}));
    const auto* const skill = Pools::staticData().skillEffect.find(record.playertype);
    return skill ? make<engine::SimpleEffect>(skill->id) : nullptr;
}

} // namespace

const ScriptAction::Kind& ScriptAction::kindOf(std::string_view keyword) {
    using enum EndScript;
    // The last column must name a moment that Theater asks for, or the end-time script is not
    // sent: with `never`, a record whose scripTiming is 2 sends nothing. The table is static
    // because each action keeps a reference to its row.
    static constexpr Kind kinds[] = {
        {words::TALK, &ScriptAction::talk, before},
        {words::CHAT, &ScriptAction::chat, never},
        {words::WORD, &ScriptAction::word, never},
        {words::MOVIE, &ScriptAction::movie, before},
        {words::APPEAR, &ScriptAction::appear, before},
        {words::DISAPPEAR, &ScriptAction::disappear, before},
        {words::FREEZE, &ScriptAction::freeze, after},
        {words::AVATOR, &ScriptAction::avator, after},
        {Actions::IDEL, &ScriptAction::idel, after},
        {Actions::RUN, &ScriptAction::walk, before},
        {Actions::FASTMOVE, &ScriptAction::fastMove, before},
        {Actions::JUMP, &ScriptAction::jump, before},
        {Actions::ATTACK, &ScriptAction::attack, before},
        {Actions::DEAD, &ScriptAction::dead, before},
        {Actions::EFFECT, &ScriptAction::effect, before},
        {"changemap", &ScriptAction::changeMap, never},
        {"shack", &ScriptAction::shake, never},
        {"jumpAttack", &ScriptAction::jumpAttack, before},
        {"addImage", &ScriptAction::addImage, never},
        {"removeImage", &ScriptAction::removeObject, never},
        {"removeObject", &ScriptAction::removeObject, never},
    };
    // Keywords without a row, such as "kneel" or "dance", are tried as animations of an actor.
    // This row's own keyword is empty, so pose has to work from the record's action.
    static constexpr Kind other{"", &ScriptAction::pose, never};
    const auto* const found = std::ranges::find(kinds, keyword, &Kind::keyword);
    return found == std::end(kinds) ? other : *found;
}

// The keyword is read from record_, since the parameter has been moved from by then. That needs
// record_ to be declared before kind_.
ScriptAction::ScriptAction(Ref<config::ScriptVo> record, Ref<Cast> cast)
    : record_(std::move(record)), cast_(std::move(cast)), kind_(kindOf(record_->action)) {}

bool ScriptAction::isTalk() const {
    return kind_.keyword == words::TALK;
}

void ScriptAction::run() {
    if (record_->scripTiming == atStart) net::runScript(record_->scripAction);
    // A deadline of now means that a start method which returns early, for lack of an actor or a
    // target, ends the action at the next poll.
    endAfter(0); // unless the action names something to wait for
    platform::guarded("the cut-scene action " + record_->action, [this] { (this->*kind_.start)(); });
}

bool ScriptAction::hasEnded() {
    // Before run both are empty and the answer is false, which is what keeps later talks waiting
    // in the list. The condition may act as well as test: that of a walk turns the actor when he
    // arrives.
    return (condition_ && condition_()) || (deadline_ && clock().now() >= *deadline_);
}

void ScriptAction::sendEndScript(EndScript moment) const {
    if (moment == kind_.endScript && record_->scripTiming == atEnd) net::runScript(record_->scripAction);
}

void ScriptAction::dispose(bool flag) {
    Object::dispose(flag);
    condition_ = nullptr;
    // The function is taken out before it is called, so a second dispose does not run it again.
    if (const auto cleanUp = std::exchange(cleanUp_, nullptr)) cleanUp();
}

void ScriptAction::endAfter(int64_t milliseconds) {
    // Longer times are cut to a minute: a timer of 90,000 gives 60,000.
    deadline_ = clock().now() + std::min(milliseconds, longestAction);
}

// Sets the longest deadline as a fallback. A method that wants a shorter one, or none, must change
// it after this call.
void ScriptAction::endWhen(std::function<bool()> condition) {
    condition_ = std::move(condition);
    endAfter(longestAction);
}

Callback<> ScriptAction::ending() {
    // The long deadline holds from now on, even if the callback is never called. The callback
    // merely moves the deadline to the present, so the action is disposed at a later poll and not
    // inside the caller. A condition set earlier stays in force.
    endAfter(longestAction);
    return {this, [this] { endAfter(0); }};
}

Actor* ScriptAction::enter() {
    Actor* const actor = cast_->showActor(*record_);
    if (actor && record_->foucs) cast_->focus(*actor);
    return actor;
}

void ScriptAction::cover(Ref<DisplayObject> view) {
    config::Layers::get(config::Layers::UI)->addChild(view);
    cleanUp_ = [view]() mutable { drop(view); };
}

// Words

void ScriptAction::talk() {
    Actor* const actor = cast_->showActor(*record_);
    // True only if a pan really starts, so a talk by the actor already in focus has no pan to wait
    // for.
    const bool pans = actor && record_->foucs && cast_->focus(*actor);
    const auto window = make<PlotNoTileWindow>(*record_, record_->playerid == Cast::HERO);
    PlotNoTileWindow::Manager::open(PlotNoTileWindow::NAME, window);
    cleanUp_ = [window] { window->close(); };
    // Closing the window is not enough while the camera pans: a talk closed after 200 ms still
    // lasts until 600 ms, so the next one does not cut the pan short.
    endWhen([window, panned = clock().now() + (pans ? cameraPan : 0)] {
        return window->closing() && clock().now() >= panned;
    });
    // Undoes the fallback of endWhen, since the player may take any time to read.
    deadline_.reset();
}

void ScriptAction::chat() {
    constexpr int32_t usualTime = 2000;
    const int32_t time = record_->timer == 0 ? usualTime : record_->timer;
    if (Actor* const actor = enter()) {
        actor->showChat(record_->talk, time);
        endAfter(time);
    }
}

void ScriptAction::word() {
    constexpr int64_t readingTime = 1000;
    // The long deadline below holds until the page calls back, and then one more second is left
    // for reading.
    const auto page = make<WordPage>(record_->talk, Callback<>(this, [this] { endAfter(readingTime); }));
    cover(page);
    endAfter(longestAction);
}

void ScriptAction::movie() {
    constexpr double leftMargin = 40;
    const std::string url =
        std::string(Config::CONTENTROOT) + "movie/" + std::to_string(record_->playerid) + ".swf";
    // The clip is fetched before its url is released, and the reference keeps it. Loading and
    // playing have a minute each, because endWhen starts the time afresh.
    const auto play = [this, url](engine::LoaderEvent&) {
        const auto clip = Pools::resource->cache.getCache<platform::Clip>(url);
        Pools::resource->gc(url);
        if (!clip) return endAfter(0);
        place(clip).left(stageArea(), leftMargin).centreY(stageArea());
        cover(clip);
        endWhen([clip] { return clip->currentFrame() == clip->totalFrames(); });
    };
    // Calling ending here starts the time limit for the load. It comes before the listener is
    // added, so it cannot overwrite a deadline that the listener sets.
    const auto fail = [end = ending()](engine::LoaderEvent&) { end(); };
    Pools::resource->addResListener(url, {this, play}, {this, fail});
}

// Looks

void ScriptAction::appear() {
    // A new actor starts transparent; one that is there already fades on from its present opacity.
    fade(cast_->showActor(*record_, 0), 1);
}

void ScriptAction::disappear() {
    // The actor is only made transparent and stays on the canvas, where later records can still
    // find it.
    fade(cast_->showActor(*record_), 0);
}

void ScriptAction::fade(Actor* actor, double alpha) {
    if (!actor) return;
    const auto tween = make<platform::Tween>(actor, record_->timer);
    tween->fadeTo(alpha);
    juggler().add(tween);
    cleanUp_ = [tween] { juggler().remove(tween.get()); };
    // The second test ends the action when the tween has lost its target and would not complete.
    endWhen([tween] { return tween->isComplete() || !tween->target(); });
}

void ScriptAction::freeze() {
    endAfter(record_->timer);
}

void ScriptAction::avator() {
    constexpr int32_t alsoRealHero = 1;
    Actor* const actor = cast_->showActor(*record_);
    if (!actor) return;
    int32_t skin = record_->playertype;
    // Skin 0 on the hero's actor means the plain look for his sex.
    if (skin == 0 && record_->playerid == Cast::HERO && stores::hero())
        skin = config::RoleTypesConfig::plainSkin(stores::hero()->sex);
    cast_->focus(*actor);
    actor->avator(skin);
    // Here the timer is a switch and not a time: 1 changes the real hero too. The flag set with it
    // tells TheaterController to undo that later.
    if (scene::Hero* const hero = scene::SceneController::currentHero();
        hero && record_->timer == alsoRealHero) {
        hero->avator(skin);
        TheaterDatas::getInstance().useAvator = true;
    }
    endAfter(instant);
}

void ScriptAction::idel() {
    Actor* const actor = cast_->showActor(*record_);
    if (!actor) return;
    // showActor places new actors and the hero's; this also moves a script actor that was there
    // before.
    if (const auto at = pixelOf(record_->appearPoint)) actor->moveTo(at->x, at->y);
    if (record_->foucs) cast_->focus(*actor);
    if (record_->startDir != keepDirection) actor->setState(Actions::IDEL, uint32_t(record_->startDir));
    // Here the timer is an opacity in percent: 40 gives 0.4, while 0 or anything from 100 up
    // changes nothing.
    if (record_->timer > 0 && record_->timer < 100) actor->body().setAlpha(record_->timer / 100.0);
    endAfter(instant);
}

// Moves

void ScriptAction::walk() {
    constexpr int32_t usualSpeed = 6;
    Actor* const actor = enter();
    if (!actor || !record_->targetPoint) return;
    // Here the timer is the speed, and 0 stands for the usual 6 pixels a frame.
    actor->doRun(cellOf(*record_->targetPoint), uint32_t(record_->timer > 0 ? record_->timer : usualSpeed));
    endWithMove(*actor, true);
}

void ScriptAction::fastMove() {
    Actor* const actor = enter();
    const auto target = pixelOf(record_->targetPoint);
    if (!actor || !target || record_->timer <= 0) return;
    actor->fastMove(*target, record_->timer);
    endWithMove(*actor, true);
}

void ScriptAction::jump() {
    constexpr uint32_t height = 500;
    Actor* const actor = enter();
    const auto target = pixelOf(record_->targetPoint);
    if (actor && target && actor->doJump(*target, height)) endWithMove(*actor, false);
}

// The move may also be broken off by another action.
void ScriptAction::endWithMove(Actor& actor, bool turns) {
    // The reference lets the condition still ask an actor that has been taken off the stage. A
    // jump passes keepDirection, so its endDir is ignored.
    endWhen([mover = Ref<Actor>(&actor), direction = turns ? record_->endDir : keepDirection] {
        if (mover->disposed()) return true;
        if (mover->isMoving()) return false;
        if (direction != keepDirection) mover->setState(std::string(mover->state()), uint32_t(direction));
        return true;
    });
}

// Fighting

void ScriptAction::attack() {
    const Ref<Actor> actor(enter());
    if (!actor || actor->jumping() || actor->state() == Actions::DEAD || actor->state() == Actions::ATTACK)
        return;
    // Set before the attack begins, but not polled until this method has returned. The action ends
    // through the callback, or when the actor leaves the attack state for another reason, such as
    // dying.
    endWhen([actor] { return actor->disposed() || actor->state() != Actions::ATTACK; });
    actor->doAttack(ending(), uint32_t(actor->record().dir));
}

void ScriptAction::dead() {
    constexpr int64_t fall = 200;
    if (Actor* const actor = enter()) {
        actor->doDead();
        endAfter(fall);
    }
}

void ScriptAction::effect() {
    Actor* const actor = record_->playerid == onTheStage ? nullptr : cast_->showActor(*record_);
    const Ref<engine::SimpleEffect> effect = effectOf(*record_);
    if (!effect) return;
    if (actor)
        actor->addChild(effect);
    else
        cast_->addEffect(effect);
    // An endless effect has no end to wait for. It gets no clean-up, so it stays on the actor or
    // the canvas after the action is over.
    if (effect->endless()) {
        endAfter(moment);
    } else {
        endWhen([effect] { return effect->disposed() || !effect->stage(); });
        effect->effectMovieComplete = ending();
        cleanUp_ = [shown = effect]() mutable { drop(shown); };
    }
    juggler().add(effect);
    effect->show();
}

// The stage

void ScriptAction::changeMap() {
    // Set first, because ending below only renews the deadline and keeps this condition. The
    // record's playerid is the map folder here.
    endWhen([] { return Pools::scene->lock(); }); // the hero's own change of maps drops the load
    cast_->changeMap(record_->playerid, ending());
}

void ScriptAction::shake() {
    Pools::camera->shack();
    endAfter(moment);
}

void ScriptAction::addImage() {
    cast_->addImage(*record_);
    endAfter(moment);
}

void ScriptAction::removeObject() {
    cast_->remove(record_->playerid);
    endAfter(moment);
}

// Special animations

Actor* ScriptAction::perform() {
    // Unlike enter, this does not make an actor: without one the action ends at once.
    Actor* const actor = cast_->find(record_->playerid);
    if (!actor) return nullptr;
    if (record_->foucs) cast_->focus(*actor);
    const int32_t direction = record_->startDir == keepDirection ? actor->record().dir : record_->startDir;
    return actor->doSpecialAction(record_->action, uint32_t(direction)) ? actor : nullptr;
}

void ScriptAction::jumpAttack() {
    const Ref<Actor> actor(perform());
    if (!actor) return;
    endWhen([actor, keyword = kind_.keyword] { return actor->disposed() || actor->state() != keyword; });
    // Shortens the minute that endWhen has just set to five seconds, so it must stay below it.
    endAfter(longestAnimation);
}

void ScriptAction::pose() {
    // The scene waits 300 ms for the pose, and the animation may run on after that.
    if (perform()) endAfter(moment);
}

} // namespace modules::theater
