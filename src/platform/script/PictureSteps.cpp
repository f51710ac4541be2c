#include "platform/Runtime.h"
#include "platform/display/Stage.h"
#include "platform/script/BasicSteps.h"
#include "platform/script/Checks.h"
#include "platform/script/Steps.h"
#include "platform/script/Table.h"
#include "platform/script/Target.h"

namespace platform::script {

namespace {

Table<Expectation> pictureChecks;
uint64_t drawnBeforeWatch = 0;

void checkScreen(Stage& stage) {
    std::string faults;
    for (DisplayObject* object : findShown(stage, [](DisplayObject&) { return true; }))
        for (const auto& [name, check] : pictureChecks)
            if (const std::string fault = check(*object); !fault.empty())
                faults += (faults.empty() ? "" : "; ") + fault;
    if (!faults.empty()) throw Failure(faults);
}

Step readPicture(Line& line) {
    const std::string name = line.word("a name").text;
    return [name, checked = !line.take("unchecked")](Player& player) {
        if (player.insteadOfPicture) return player.insteadOfPicture(player, name);
        player.takePicture(name);
        if (checked) checkScreen(player.stage());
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
    drawnBeforeWatch = player.runtime().framesDrawn();
}

Step expectDrawing(bool wanted) {
    return [wanted](Player& player) {
        const uint64_t drawn = player.runtime().framesDrawn() - drawnBeforeWatch;
        if ((drawn > 0) != wanted) throw Failure(std::to_string(drawn) + " frames were drawn");
    };
}

} // namespace

void addPictureCheck(const std::string& name, Expectation check) {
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
