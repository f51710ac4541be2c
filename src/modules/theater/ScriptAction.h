// One record of a scene while it plays. Whatever cannot be played for lack of an actor, a road or a file ends
// at once.
#pragma once

#include "config/StaticRecords.h"
#include "modules/theater/Cast.h"
#include "platform/core/Clock.h"

namespace modules::theater {

class ScriptAction final : public platform::Object {
public:
    // When the record's end-time script is sent, relative to whatever follows the action.
    enum class EndScript { before, after, never };

    ScriptAction(Ref<config::ScriptVo> record, Ref<Cast> cast);

    bool isTalk() const;
    void run();
    // False until it has run. Only a talk, which waits for the player, can last longer than a minute.
    bool hasEnded();
    void sendEndScript(EndScript moment) const;
    // Takes away what it shows; nothing more follows from it.
    void dispose(bool flag = false) override;

private:
    struct Kind {
        std::string_view keyword;
        void (ScriptAction::*start)();
        EndScript endScript;
    };
    static const Kind& kindOf(std::string_view keyword);

    void talk();
    void chat();
    void word();
    void movie();
    void appear();
    void disappear();
    void freeze();
    void avator();
    void idel();
    void walk();
    void fastMove();
    void jump();
    void attack();
    void dead();
    void effect();
    void changeMap();
    void shake();
    void jumpAttack();
    void addImage();
    void removeObject();
    void pose();

    // The record's actor, with the camera on it if the record says so.
    Actor* enter();
    Actor* perform(); // an actor that is there already, in the animation that the keyword names
    void fade(Actor* actor, double alpha);
    void endWithMove(Actor& actor, bool turns);
    void endAfter(int64_t milliseconds);
    void endWhen(std::function<bool()> condition);
    platform::Callback<> ending(); // ends the action when it is called
    void cover(Ref<platform::DisplayObject> view);

    Ref<config::ScriptVo> record_;
    Ref<Cast> cast_;
    const Kind& kind_;
    std::function<bool()> condition_; // of its end
    std::optional<int64_t> deadline_;
    std::function<void()> cleanUp_;
};

} // namespace modules::theater
