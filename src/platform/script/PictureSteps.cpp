/*
 * Reads the steps that concern what is drawn: taking pictures, listing the screen, and telling
 * whether frames are drawn. A picture is checked with the functions in pictureChecks, and its
 * faults either fail the step or, while the player is lenient, are gathered in faultsInPictures.
 * The steps about drawing share drawnBeforeWatch, so "watch drawing" has to be played before
 * "expect drawing" or "expect no drawing".
 */
#include "platform/Runtime.h"
#include "platform/display/Stage.h"
#include "platform/script/BasicSteps.h"
#include "platform/script/Checks.h"
#include "platform/script/Steps.h"
#include "platform/script/Table.h"
#include "platform/script/Target.h"

namespace platform::script {

namespace {

Table<PictureCheck> pictureChecks;
uint64_t drawnBeforeWatch = 0;

// Texts that belong to a fault that is none.
using Exceptions = std::vector<std::string>;

// One matching exception is enough to drop a fault. Each of the others gets an indented line, to
// stand below the picture's name in the message.
std::string faultsOn(Stage& stage, const Exceptions& exceptions) {
    std::string faults;
    for (const auto& [name, check] : pictureChecks)
        for (const std::string& fault : check(stage))
            if (std::ranges::none_of(exceptions,
                                     [&](const auto& part) { return fault.find(part) != fault.npos; }))
                faults += "\n    " + fault;
    return faults;
}

Step readPicture(Line& line) {
    const std::string name = line.word("a name").text;
    Exceptions exceptions;
    while (line.take("except")) exceptions.push_back(line.word("a part of a fault").text);
    // The word "unchecked" is taken here, while the line is read, and so has to come after all
    // exceptions.
    return [name, exceptions, checked = !line.take("unchecked")](Player& player) {
        if (player.insteadOfPicture) return player.insteadOfPicture(player, name);
        // Written before the checks, so the file is there to look at when a fault fails the step.
        player.takePicture(name);
        const std::string faults = checked ? faultsOn(player.stage(), exceptions) : "";
        if (!faults.empty() && !player.lenient) throw Failure("the picture " + name + " shows:" + faults);
        if (!faults.empty()) player.faultsInPictures += "\n  " + name + ":" + faults;
    };
}

Step readList(Line& line) {
    if (line.atEnd()) return [](Player& player) { logInfo(listing(player.stage())); };
    return [target = Target::object(line)](Player& player) { logInfo(listing(target.await(player))); };
}

// Without a window, frames are usually not drawn at all.
void watchDrawing(Player& player) {
    player.settledPicture();
    player.runtime().setDrawing(true);
    // Read last, so frames drawn up to here do not count: with 120 now and 123 later, 3 were
    // drawn.
    drawnBeforeWatch = player.runtime().framesDrawn();
}

Step expectDrawing(bool wanted) {
    return [wanted](Player& player) {
        const uint64_t drawn = player.runtime().framesDrawn() - drawnBeforeWatch;
        if ((drawn > 0) != wanted) throw Failure(std::to_string(drawn) + " frames were drawn");
    };
}

} // namespace

void addPictureCheck(const std::string& name, PictureCheck check) {
    pictureChecks.enter(name, std::move(check));
}

void addPictureSteps() {
    addStep("picture", readPicture);
    addStep("list", readList);
    addStep("watch drawing", [](Line&) -> Step { return watchDrawing; });
    addStep("expect drawing", [](Line&) { return expectDrawing(true); });
    addStep("expect no drawing", [](Line&) { return expectDrawing(false); });
}

} // namespace platform::script
