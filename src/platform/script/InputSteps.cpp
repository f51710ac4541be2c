/*
 * Reads the steps that act on the program from outside: touches, text, keys, a change to the
 * background and commands to servers. Each reader takes its words from the line and returns a
 * closure that acts when the step is played. Targets are read with the line but reached only in
 * the closure, as the screen is then the one that counts. Touches go through player.fingers, which
 * remembers the pressing fingers from one step to the next.
 */
#include "platform/Runtime.h"
#include "platform/ScriptPlayer.h"
#include "platform/script/BasicSteps.h"
#include "platform/script/Steps.h"
#include "platform/script/Target.h"
#include "platform/script/Turn.h"

#include <SDL_keyboard.h>

namespace platform::script {

namespace {

constexpr int64_t tapTime = 70, dragTime = 300;

int readFinger(Line& line) {
    if (!line.take("finger")) return 1;
    const int64_t id = line.number("a finger's number");
    if (id < 1) throw Failure(std::to_string(id) + " is no finger: they count from 1");
    return int(id);
}

Step readTap(Line& line) {
    const Target target(line);
    // The capture reads the finger while the line is read, not when the step is played, so a wrong
    // number fails before anything is touched.
    return [target, id = readFinger(line)](Player& player) {
        player.fingers.press(id, target.reach(player));
        player.pass(tapTime);
        player.fingers.release(id);
    };
}

Step readPress(Line& line) {
    const Target target(line);
    return
        [target, id = readFinger(line)](Player& player) { player.fingers.press(id, target.reach(player)); };
}

Step readMove(Line& line) {
    const Target to(line);
    const int64_t time = line.durationAfter("during", dragTime);
    return [to, time, id = readFinger(line)](Player& player) {
        player.fingers.move(id, to.reach(player), time);
    };
}

Step readRelease(Line& line) {
    return [id = readFinger(line)](Player& player) { player.fingers.release(id); };
}

Step readDrag(Line& line) {
    const Target from(line);
    line.require("to");
    const Target to(line);
    // The order of the words is fixed: in "drag a to b during 1s finger 2" the time has to come
    // before the finger.
    const int64_t time = line.durationAfter("during", dragTime);
    return [from, to, time, id = readFinger(line)](Player& player) {
        // The end is reached before the press, so any frames this takes pass with the finger up,
        // and a failure here does not leave it down.
        const Point end = to.reach(player);
        player.fingers.press(id, from.reach(player));
        player.fingers.move(id, end, time);
        player.fingers.release(id);
    };
}

Step readType(Line& line) {
    return [text = line.word("a text").text](Player& player) {
        if (!player.stage().focus()) throw Failure("nothing takes the text: tap a text field first");
        asGame([&] { player.stage().textInput(text); });
        player.frame();
    };
}

Step readKey(Line& line) {
    const Word name = line.word("a key");
    // SDL gives 0 for a name it does not know, which the next line turns into a failure. "Back"
    // has a code of its own and does not go through SDL.
    const int code = name.text == "Back" ? keys::BACK : SDL_GetKeyFromName(name.text.c_str());
    if (!code) throw Failure("there is no key " + name.shown());
    return [code](Player& player) {
        // A frame follows each event, so the program runs once with the key down before it comes
        // up.
        for (const std::string_view type : {events::KEY_DOWN, events::KEY_UP}) {
            asGame([&] { player.runtime().key(type, code); });
            player.frame();
        }
    };
}

void setActive(Player& player, bool active) {
    // A change to the state that already holds is a mistake in the script: a second "background"
    // in a row fails.
    if (player.runtime().active() == active)
        throw Failure(active ? "the program is not in the background" : "the program is in the background");
    player.runtime().setActive(active);
    player.frame();
}

Step readBackground(Line& line) {
    // Without a time the program stays in the background until a "foreground" step; "background
    // 2s" brings it back by itself.
    if (line.atEnd()) return [](Player& player) { setActive(player, false); };
    return [time = line.duration()](Player& player) {
        setActive(player, false);
        player.pass(time);
        setActive(player, true);
    };
}

Step readForeground(Line&) {
    return [](Player& player) { setActive(player, true); };
}

Step readServer(Line& line) {
    return [command = line.word("a command").text](Player&) {
        if (!tellServers) throw Failure("no servers take commands");
        if (!tellServers(command)) throw Failure("the servers do not know \"" + command + "\"");
    };
}

} // namespace

void addInputSteps() {
    addStep("tap", readTap);
    addStep("press", readPress);
    addStep("move", readMove);
    addStep("release", readRelease);
    addStep("drag", readDrag);
    addStep("type", readType);
    addStep("key", readKey);
    addStep("background", readBackground);
    addStep("foreground", readForeground);
    addStep("server", readServer);
}

} // namespace platform::script
