// Who and what stands on the theater canvas during one cut-scene, and the camera that follows them.
#pragma once

#include "config/StaticRecords.h"
#include "modules/theater/Actor.h"

namespace modules::theater {

// Makes the hero's actor, hidden, and lets the camera look at it. Disposing empties the canvas.
class Cast final : public platform::Object {
public:
    static constexpr int32_t HERO = 1; // the actor number of the hero's actor

    void construct() override;
    void dispose(bool flag = false) override;

    Actor* find(int32_t number) const; // null when it is not there
    // The record's actor. A script actor is made if it is not there; the hero's is placed as the record says.
    // Null when a still picture has that number.
    Actor* showActor(const config::ScriptVo& record, double firstAlpha = 1);
    void addImage(const config::ScriptVo& record);
    void addEffect(const Ref<platform::DisplayObject>& effect);
    void remove(int32_t number);

    // Pans to an actor and then follows it. False when the camera follows it already.
    bool focus(Actor& actor);
    // Points the camera at the actor in focus again, after a change of maps has taken it away.
    void restoreFocus();

    // Removes everybody, and shows the ground of another map folder.
    void changeMap(int32_t folder, platform::Callback<> done);
    // Brings the real map's ground back if another one is shown. `done` runs in any case.
    void restoreMap(platform::Callback<> done);
    // The real hero enters another map, which replaces whatever ground is shown.
    void forgetMap() { showsOtherMap_ = false; }

private:
    void addHero();

    platform::Weak<Actor> followed_;
    bool showsOtherMap_ = false;
};

} // namespace modules::theater
