#include "platform/script/Steps.h"

#include "platform/script/BasicSteps.h"
#include "platform/script/Table.h"

namespace platform::script {

static Table<StepReader> readers;
static Table<std::function<void()>> checks;

void addStep(const std::string& verb, StepReader reader) {
    readers.enter(verb, std::move(reader));
}

void addCheck(const std::string& name, std::function<void()> check) {
    checks.enter(name, std::move(check));
}

Step readStep(Line& line) {
    [[maybe_unused]] static const bool added = [] {
        addInputSteps();
        addExpectSteps();
        addPictureSteps();
        return true;
    }();
    const StepReader* const reader = readers.take(line);
    if (!reader) throw Failure("there is no step \"" + line.word("a step").text + "\"");
    Step step = (*reader)(line);
    line.requireEnd();
    return step;
}

void runChecks() {
    for (const auto& [name, check] : checks) check();
}

} // namespace platform::script
