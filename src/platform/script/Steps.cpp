#include "platform/script/Steps.h"

#include <map>

namespace platform::script {

namespace {

// In descending order, a verb stands before every shorter one with which it begins.
template <class Function>
using Table = std::map<std::string, Function, std::greater<>>;

Table<StepReader> readers;
Table<std::function<void()>> checks;

template <class Function>
void enter(Table<Function>& table, const std::string& name, Function function) {
    if (function)
        table[name] = std::move(function);
    else
        table.erase(name);
}

} // namespace

void addStep(const std::string& verb, StepReader reader) {
    enter(readers, verb, std::move(reader));
}

void addCheck(const std::string& name, std::function<void()> check) {
    enter(checks, name, std::move(check));
}

Step readStep(Line& line) {
    for (const auto& [verb, reader] : readers) {
        if (!line.take(verb)) continue;
        Step step = reader(line);
        if (!line.atEnd()) throw Failure(line.peek()->shown() + " is one word too many");
        return step;
    }
    throw Failure("there is no step \"" + line.word("a step").text + "\"");
}

void runChecks() {
    for (const auto& [name, check] : checks) check();
}

} // namespace platform::script
