// The table of the steps that a script may use, to which every room and the local servers can add their own.
//
//     script::addStep("sent", [&](script::Line& line) -> script::Step {
//         const std::string name = line.word("a message's name").text;
//         return [&, name](script::Player& player) {
//             if (player.until([&] { return wasSent(name); })) return;
//             throw script::Failure(name + " was not sent");
//         };
//     });
#pragma once

#include "platform/script/Line.h"
#include "platform/script/Player.h"

#include <functional>

namespace platform::script {

using Step = std::function<void(Player&)>;
// Takes the words behind the verb from the line. All lines are read before the first step is played.
using StepReader = std::function<Step(Line&)>;

// A verb is one word or several ("expect fault"); the longest one that begins a line reads it. A later reader
// takes the place of an earlier one with the same verb, and a null reader removes the verb.
void addStep(const std::string& verb, StepReader reader);

// A check runs after every step and throws a Failure when something happened that the script did not expect.
// Its name replaces and removes it, as a verb does.
void addCheck(const std::string& name, std::function<void()> check);

// The step that a line describes.
Step readStep(Line& line);
void runChecks();

} // namespace platform::script
