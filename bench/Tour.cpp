// Plays a script against the local servers, draws every frame, and tells the longest frame on the way to each
// of its pictures. Only the game's work counts: its touch handling, its frames and their drawing. It takes
// the client's start options; README.md tells how to run it.
#include "WorkTime.h"
#include "app/Program.h"
#include "config/Settings.h"
#include "platform/Runtime.h"
#include "platform/script/Steps.h"
#include "platform/script/Turn.h"
#include "world/Playground.h"
#include "world/script/ServerSteps.h"

#include <cstdio>
#include <malloc.h>

using namespace platform::script;

namespace {

constexpr double firstLimit = 100, laterLimit = 33; // milliseconds

// A picture of the script, which may come up several times.
struct Stop {
    std::string name;
    std::vector<double> longestFrames; // one for each visit

    double first() const { return longestFrames.front(); }
    // Other programs can only make a visit slower, so the quickest one is nearest to the truth.
    double later() const {
        return longestFrames.size() > 1 ? *std::min_element(longestFrames.begin() + 1, longestFrames.end())
                                        : 0;
    }
    bool tooSlow() const { return first() > firstLimit || later() > laterLimit; }
};

class Stopwatch {
public:
    // The script's first step, which logs in, is not measured.
    void attach() {
        readStepsOnce();
        addStep("picture", [this](Line& line) -> Step {
            const std::string name = line.word("a name").text;
            while (line.take("except")) line.word("a part of a fault"); // faults are not looked for here
            line.take("unchecked");
            return [this, name](Player&) { reach(name); };
        });
        addCheck("stopwatch", [this] { start(); });
    }

    // False when a stop is over its limit.
    bool report() {
        if (stops_.empty()) return true;
        std::ranges::stable_sort(stops_, std::greater(),
                                 [](const Stop& stop) { return std::pair(stop.later(), stop.first()); });
        std::printf("%-28s %8s %8s   (longest frame, ms)\n", "stop", "first", "later");
        for (const Stop& stop : stops_) {
            std::printf("%-28s %8.1f", stop.name.c_str(), stop.first());
            if (stop.later() > 0) std::printf(" %8.1f", stop.later());
            std::puts(stop.tooSlow() ? "   TOO SLOW" : "");
        }
        return std::ranges::none_of(stops_, &Stop::tooSlow);
    }

private:
    // The language adds its own steps when it reads its first line, and would replace ours.
    static void readStepsOnce() {
        Line line("list");
        readStep(line);
    }

    void start() {
        if (Turn::ended) return;
        platform::runtime().setDrawing(true);
        platform::runtime().picture(); // the textures of the scene are not the first window's cost
        turnBegan_ = worked();
        Turn::ended = [this](Party party) {
            const double now = worked();
            if (party == Party::game) frame_ += now - turnBegan_;
            turnBegan_ = now;
        };
        Turn::frameEnded = [this] { longest_ = std::max(longest_, std::exchange(frame_, 0)); };
    }

    void reach(const std::string& name) {
        auto stop = std::ranges::find(stops_, name, &Stop::name);
        if (stop == stops_.end()) stop = stops_.insert(stop, {name, {}});
        stop->longestFrames.push_back(std::exchange(longest_, 0));
    }

    std::vector<Stop> stops_;
    double turnBegan_ = 0, frame_ = 0, longest_ = 0;
};

Step readMemory(Line&) {
    return [](Player& player) {
        player.sightings = {}; // the script's memory of all texts, which grows with every tick of a clock
        const auto heap = mallinfo2();
        std::printf("memory in use: %zu KB\n", (heap.uordblks + heap.hblkhd) / 1024);
    };
}

} // namespace

int main(int argc, char** argv) {
    std::optional<world::Playground> servers;
    std::optional<world::ServerSteps> steps;
    Stopwatch stopwatch;
    const int status = app::runProgram({argv + 1, argv + argc}, [&] {
        servers.emplace().listen();
        config::Settings& settings = config::settings();
        settings.gateway = servers->gateway->url();
        settings.packageKey = servers->files->publicKey();
        settings.forumPort = servers->forum->port();
        steps.emplace(*servers);
        stopwatch.attach();
        addStep("print memory", readMemory);
    });
    return stopwatch.report() ? status : 1;
}
