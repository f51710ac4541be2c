/*
 * Steps through a plot's scenes by polling the running actions once a frame. An action that has
 * ended is dropped, a finished talk starts the next one, and an empty list loads the next scene.
 * When nothing is left, the owner is told.
 */
#include "modules/theater/Theater.h"

#include "platform/animation/Juggler.h"

namespace modules::theater {

using EndScript = ScriptAction::EndScript;

static ScriptAction* firstTalk(const std::vector<Ref<ScriptAction>>& actions) {
    const auto found = std::ranges::find_if(actions, [](const auto& action) { return action->isTalk(); });
    return found == actions.end() ? nullptr : found->get();
}

void Theater::construct() {
    platform::juggler().add(this);
    next();
}

// Actions are asked rather than reporting, so that none is disposed while its own code runs.
void Theater::advanceTime(double) {
    if (actions_.empty()) return ended_();
    // A copy is walked, since endAction changes the list. Actions that it adds are first asked in
    // the next frame.
    for (const auto& action : std::vector(actions_))
        if (action->hasEnded()) endAction(action);
}

void Theater::endAction(const Ref<ScriptAction>& action) {
    action->sendEndScript(EndScript::before);
    std::erase(actions_, action);
    action->dispose();
    if (ScriptAction* const talk = action->isTalk() ? firstTalk(actions_) : nullptr) talk->run();
    if (actions_.empty()) next();
    action->sendEndScript(EndScript::after);
}

void Theater::next() {
    // Scenes without records are passed over: of an empty scene, A and B, the first two are popped
    // and A's actions are loaded.
    for (; actions_.empty() && !scenes_.empty(); scenes_.pop_front())
        for (const auto& record : scenes_.front())
            if (record) actions_.push_back(platform::make<ScriptAction>(record, cast_));
    if (ScriptAction* const talk = firstTalk(actions_)) talk->run();
    for (const auto& action : actions_)
        if (!action->isTalk()) action->run();
}

void Theater::dispose(bool flag) {
    Object::dispose(flag);
    for (const auto& action : std::exchange(actions_, {})) action->dispose();
}

} // namespace modules::theater
