/*
 * Reads the steps that wait and the steps that check the screen. Reading a line builds a closure,
 * so a mistake in its wording fails before the step does anything. When played, most of these
 * closures ask a complaint about the stage between frames until it is empty or the time is over.
 * Readers of further states come from the table that addExpectation fills, which has to happen
 * before a line uses them.
 */
#include "platform/display/Stage.h"
#include "platform/script/BasicSteps.h"
#include "platform/script/Checks.h"
#include "platform/script/Steps.h"
#include "platform/script/Table.h"
#include "platform/script/Target.h"

namespace platform::script {

namespace {

// An object counts as absent when it stays away this long: an answer that brings it may be on its way.
constexpr int64_t absentTime = 300;

Table<std::function<Expectation(Line&)>> expectations;

// Returns an empty text when the screen is as expected, else what is wrong.
using Complaint = std::function<std::string(Stage&)>;

// Looks for the object anew at each call, so the complaint can be asked frame after frame while
// objects come and go. Without an expectation it is enough that the object is found.
Complaint about(const Target& target, Expectation expectation = nullptr) {
    return [target, expectation](Stage& stage) {
        DisplayObject* const object = target.find(stage);
        const std::string state = !object ? "is not on the screen" : expectation ? expectation(*object) : "";
        return state.empty() ? "" : target.shown() + " " + state;
    };
}

Complaint counted(const Target& target, int64_t wanted) {
    return [target, wanted, holder = target.holder()](Stage& stage) -> std::string {
        // Without this, a wanted count of 0 would be met merely because the holder is not on the
        // screen.
        if (holder && !holder->find(stage)) return holder->shown() + " is not on the screen";
        const int64_t count = std::ssize(target.findAll(stage));
        if (count == wanted) return "";
        // The number is told only if some were wanted: with 2 wanted and 3 found it adds "3
        // times", with 0 wanted the bare sentence says enough.
        return target.shown() + " is on the screen" + (wanted ? " " + std::to_string(count) + " times" : "");
    };
}

Expectation showing(const TextPattern& pattern) {
    return [pattern](DisplayObject& object) {
        const std::string text = textOf(object);
        return pattern.fits(text) ? "" : "shows \"" + plainText(text) + "\"";
    };
}

Complaint readState(const Target& target, Line& line) {
    // Entered states are asked first, before "appears" or "is" can be taken from the line.
    if (const auto* const reader = expectations.take(line)) return about(target, (*reader)(line));
    if (line.take("appears")) {
        const int64_t count = line.number("a number");
        if (!line.take("time")) line.require("times");
        return counted(target, count);
    }
    // A line that names just the object expects it to be there. The words "within" and "during"
    // stay in the line for readExpect.
    if (!line.take("is")) return about(target);
    if (!TextPattern::comesNext(line)) throw Failure("there is no state " + line.word("a state").shown());
    return about(target, showing(TextPattern(line)));
}

Step readExpect(Line& line) {
    const Target target = Target::object(line);
    // Has to be taken before readState runs, which would take the "is" alone and then look for a
    // text or a state behind it.
    const bool absent = line.take("is absent");
    const Complaint complaint = absent ? counted(target, 0) : readState(target, line);
    const int64_t within = line.durationAfter("within", patience);
    const int64_t during = line.durationAfter("during", absent ? absentTime : 0);
    return [=](Player& player) {
        const auto now = [&] { return complaint(player.stage()); };
        // The state has up to `within` to come about, then it must hold for `during`, and the
        // first frame that breaks it fails the step. Without "during" that time is 0 and the state
        // is checked once more with no further frame; an absence is watched for 300 ms instead.
        player.require(now, within);
        if (player.until([&] { return !now().empty(); }, during)) throw Failure(now());
    };
}

Step readExpectError(Line& line) {
    const Word part = line.word("a part of the error's text");
    // An empty part is contained in every error and would allow them all.
    if (!part.quoted || part.text.empty()) throw Failure("a part of the error's text is needed, in quotes");
    return [text = part.text](Player& player) { player.errors.expect(text); };
}

Step readWait(Line& line) {
    return [time = line.duration()](Player& player) { player.pass(time); };
}

Step readWaitFor(Line& line) {
    const Complaint complaint = about(Target::object(line));
    return [complaint, time = line.durationAfter("within", patience)](Player& player) {
        player.require([&] { return complaint(player.stage()); }, time);
    };
}

Step readWaitWithout(Line& line) {
    const Target target = Target::object(line);
    return [target, time = line.durationAfter("within", patience)](Player& player) {
        bool seen = false;
        // An object that was never seen is a complaint too, so a misspelt name does not pass as
        // one that has gone. Earlier sightings count as well: if the object came and went before
        // this step, the step passes at once.
        const auto complaint = [&] {
            const bool there = target.find(player.stage());
            seen = seen || there || target.wasSeen(player.sightings);
            if (!seen) return target.shown() + " has never been on the screen";
            return there ? target.shown() + " is still on the screen" : "";
        };
        player.require(complaint, time);
    };
}

} // namespace

void addExpectation(const std::string& keywords, std::function<Expectation(Line&)> reader) {
    expectations.enter(keywords, std::move(reader));
}

void addExpectSteps() {
    addStep("wait", readWait);
    addStep("real time", [](Line&) -> Step { return &Player::keepRealTime; });
    addStep("lenient", [](Line&) -> Step { return [](Player& player) { player.lenient = true; }; });
    addStep("strict", [](Line&) -> Step { return [](Player& player) { player.lenient = false; }; });
    addStep("wait for", readWaitFor);
    addStep("wait without", readWaitWithout);
    addStep("expect", readExpect);
    addStep("expect error", readExpectError);
}

} // namespace platform::script
