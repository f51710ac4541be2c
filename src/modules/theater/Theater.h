// Plays the scenes of one plot. Within a scene the talks follow each other, and all other actions run side by
// side; the scene is over when the last of them has ended.
#pragma once

#include "modules/theater/ScriptAction.h"
#include "platform/animation/IAnimatable.h"
#include "stores/Scripts.h"

#include <deque>

namespace modules::theater {

class Theater final : public platform::Object, public platform::IAnimatable {
public:
    // `ended` runs after the last scene, at the earliest in the next frame.
    Theater(const stores::Scripts::Scenes& scenes, Ref<Cast> cast, platform::Callback<> ended)
        : scenes_(scenes.begin(), scenes.end()), cast_(std::move(cast)), ended_(std::move(ended)) {}
    void construct() override;

    void advanceTime(double seconds) override;
    // Breaks the current scene off; its end-time scripts are not sent.
    void dispose(bool flag = false) override;

private:
    void next();
    void endAction(const Ref<ScriptAction>& action);

    std::deque<stores::Scripts::Scene> scenes_;
    Ref<Cast> cast_;
    platform::Callback<> ended_;
    std::vector<Ref<ScriptAction>> actions_; // of the current scene, until they have ended
};

} // namespace modules::theater
