/*
 * Adds the steps that raise game events and log out, and has the other groups of steps add theirs.
 * Reading and playing are separate: a read function takes the words from its line once and returns
 * a closure, which does the work when the script is played and so keeps its own copies of what was
 * read.
 */
#include "app/script/GameSteps.h"

#include "config/Common.h"
#include "framework/Application.h"
#include "modules/logout/LoginOutManager.h"
#include "platform/script/Steps.h"
#include "platform/script/Turn.h"

#include <algorithm>

namespace app {

using namespace platform::script;
using config::Common;
using platform::Value;

namespace {

Value valueOf(const Word& word) {
    // Has to come first, so that a quoted "true" or "12" stays text.
    if (word.quoted) return word.text;
    if (word.text == "true" || word.text == "false") return word.text == "true";
    const int64_t number = word.number();
    // A number that survives the cast unchanged stays an integer; 3000000000 does not fit into 32
    // bits and becomes a double.
    return number == int32_t(number) ? Value(int32_t(number)) : Value(double(number));
}

bool isHandled(const std::string& event) {
    if (!Common::app) return false;
    return std::ranges::any_of(Common::app->allObservers(), [&](const auto& entry) {
        return std::ranges::count(entry.second->localEvents(), event, &framework::EventEntry::event) > 0;
    });
}

Step readRaise(Line& line) {
    const std::string event = line.word("an event").text;
    std::vector<Value> values;
    while (!line.atEnd()) values.push_back(valueOf(line.word("a value")));
    return [event, values](Player& player) {
        // The observer may appear only while the script plays, so the step waits for it before it
        // fails.
        if (!player.until([&] { return isHandled(event); })) throw Failure("no observer handles " + event);
        asGame([&] { Common::app->raise(event, framework::Arguments(values.data(), values.size())); });
        player.frame();
    };
}

Step readLogout(Line&) {
    return [](Player& player) {
        modules::logout::LoginOutManager::getInstance().loginOut();
        player.frame();
    };
}

} // namespace

void addScriptSteps() {
    addStep("raise", readRaise);
    addStep("logout", readLogout);
    addWidgetSteps();
    addToastSteps();
    addWorldSteps();
    addScreenSteps();
    addLeakSteps();
    addPictureChecks();
    addWildSteps();
}

} // namespace app
