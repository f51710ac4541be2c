/*
 * Finds objects that outlive their use by comparing the number alive in each class at two points
 * of a script. The first step remembers the counts and the second fails if a class has grown
 * since. Both closures hold the same Tally, which carries the remembered counts from one to the
 * other.
 */
#include "app/script/GameSteps.h"
#include "platform/core/Census.h"
#include "platform/core/Log.h"
#include "platform/script/Steps.h"

namespace app {

using namespace platform;
using namespace platform::script;

namespace {

// It is made when the script is read, and so knows the objects of all its steps.
struct Tally {
    Census census;
    std::optional<Census::Counts> remembered;

    Census::Counts count() const {
        Census::Counts counts = census.count();
        int total = 0;
        for (const auto& [name, number] : counts) total += number;
        logInfo(std::to_string(total) + " objects are alive");
        return counts;
    }
};

// The one that all steps of the script share.
std::shared_ptr<Tally> sharedTally() {
    // Only the steps own the tally. Once the last of them is gone, the lock fails and the next
    // script starts with a new one.
    static std::weak_ptr<Tally> known;
    std::shared_ptr<Tally> tally = known.lock();
    if (!tally) known = tally = std::make_shared<Tally>();
    return tally;
}

Step readCount(Line&) {
    return [tally = sharedTally()](Player&) { tally->remembered = tally->count(); };
}

Step readNoMore(Line& line) {
    const std::string excepted = line.take("but") ? line.word("a class").text : "";
    return [excepted, tally = sharedTally()](Player&) {
        if (!tally->remembered) throw Failure("\"count objects\" has to come first");
        std::string more;
        // A class missing from the remembered counts is entered there with 0, so its first object
        // is reported as well. Going from 2 to 3 is reported, from 3 to 2 is not.
        for (const auto& [name, number] : tally->count())
            if (const int before = (*tally->remembered)[name]; number > before && name != excepted)
                more += "\n    " + name + ": " + std::to_string(before) + ", now " + std::to_string(number);
        if (!more.empty()) throw Failure("there are more objects of these classes:" + more);
    };
}

} // namespace

void addLeakSteps() {
    addStep("count objects", readCount);
    addStep("expect no more objects", readNoMore);
}

} // namespace app
