#include "app/script/GameSteps.h"
#include "app/script/WildFinger.h"
#include "platform/script/Steps.h"
#include "stores/CustomPools.h"

namespace app {

using namespace platform::script;

namespace {

// Steps on one line, with "and" between them.
struct Sequence {
    std::string text;
    std::vector<Step> steps;

    explicit Sequence(Line& line) {
        do {
            std::string words;
            while (!line.atEnd() && line.peek()->shown() != "and") words += " " + line.word("a step").shown();
            Line step(words);
            steps.push_back(readStep(step));
            text += words;
        } while (line.take("and"));
    }
    void play(Player& player) const {
        for (const Step& step : steps) step(player);
    }
};

struct Wilderness {
    WildFinger finger;
    std::vector<Sequence> troubles;
};

void gesture(Wilderness& wild, Player& player) {
    wild.finger.gesture(player);
    player.errors.checkUnexpected();
}

// Most can go wrong between a question and its answer, so troubles come more often then.
int gesturesPerTrouble(Player& player) {
    const auto asks = [](platform::DisplayObject& object) {
        return dynamic_cast<ui::IAlertRender*>(&object) || dynamic_cast<ui::Alert*>(&object);
    };
    return findShown(player.stage(), asks).empty() ? 40 : 10;
}

// Troubles befall a hero, so there are none at the login.
void trouble(Wilderness& wild, Player& player) {
    if (wild.troubles.empty() || !stores::hero()) return;
    const Sequence& trouble = wild.troubles[wild.finger.below(int(wild.troubles.size()))];
    platform::logDebug("wild: now" + trouble.text);
    trouble.play(player);
}

Step readGoWild(Wilderness& wild, Line& line) {
    const int64_t count = line.number("a number of gestures");
    line.require("gestures seed");
    return [&wild, count, seed = line.number("a seed")](Player& player) {
        wild.finger.seed(seed);
        for (int64_t i = 0; i < count; ++i) {
            gesture(wild, player);
            if (!wild.finger.below(gesturesPerTrouble(player))) trouble(wild, player);
        }
        wild.finger.liftAll(player);
    };
}

// What has no close button (a question, a cut-scene, a step of the tutorial) is left to more wild gestures.
Step readCalmDown(Wilderness& wild, Line& line) {
    constexpr int attempts = 40, mostWindows = 20, gesturesBetween = 8;
    return [&wild, proof = Sequence(line)](Player& player) {
        for (int attempt = 1;; ++attempt) {
            wild.finger.liftAll(player);
            for (int i = 0; i < mostWindows && wild.finger.closeSomething(player); ++i) {
            }
            try {
                return proof.play(player);
            } catch (const Failure&) {
                if (attempt == attempts) throw;
            }
            for (int i = 0; i < gesturesBetween; ++i) gesture(wild, player);
        }
    };
}

} // namespace

void addWildSteps() {
    // Never destroyed: a gesture that failed leaves views in the finger, which could not end after the game.
    static Wilderness& wild = *new Wilderness;
    addStep("go wild", [](Line& line) { return readGoWild(wild, line); });
    addStep("calm down until", [](Line& line) { return readCalmDown(wild, line); });
    addStep("now and then", [](Line& line) -> Step {
        return [trouble = Sequence(line)](Player&) { wild.troubles.push_back(trouble); };
    });
    addStep("spare", [](Line& line) -> Step {
        return [target = Target::object(line)](Player&) { wild.finger.spare(target); };
    });
}

} // namespace app
