#include "platform/ScriptPlayer.h"

#include "platform/core/Log.h"
#include "platform/script/Steps.h"

namespace platform {

using namespace script;

namespace {

// Reads all lines first, so that a mistake in the last one does not wait until the others were played.
std::vector<Step> readSteps(const Scene& scene) {
    std::vector<Step> steps;
    for (const SourceLine& source : scene.lines) {
        try {
            Line line(source.text);
            steps.push_back(readStep(line));
        } catch (const std::exception& error) {
            throw Failure(source.where() + ": " + error.what());
        }
    }
    return steps;
}

void reportFailure(Player& player, const Scene& scene, const SourceLine& source, const std::string& reason) {
    const std::string prefix = scene.name.empty() ? "" : scene.name + "-";
    logInfo(listing(player.stage()));
    guarded("script", [&] { player.takePicture(prefix + "failed-line-" + std::to_string(source.number)); });
    logError(source.where() + ": " + reason);
}

void playLeniently(Player& player, const Step& step, const SourceLine& source) {
    const int uncaught = uncaughtErrors();
    try {
        step(player);
    } catch (const Failure& failure) {
        logInfo("left out: " + source.where() + ": " + failure.what());
    }
    if (uncaughtErrors() > uncaught) throw Failure("a handler has thrown an exception");
    player.errors.forgetUnexpected();
}

bool playSteps(Player& player, const Scene& scene, const std::vector<Step>& steps) {
    for (size_t i = 0; i < steps.size(); ++i) {
        try {
            const bool isLast = i + 1 == steps.size();
            if (player.lenient) {
                playLeniently(player, steps[i], scene.lines[i]);
            } else {
                steps[i](player);
                player.errors.checkUnexpected();
                runChecks();
                if (isLast) player.errors.checkMissing();
            }
            if (isLast && !player.faultsInPictures.empty())
                throw Failure("the pictures show:" + player.faultsInPictures);
        } catch (const std::exception& error) {
            reportFailure(player, scene, scene.lines[i], error.what());
            return false;
        }
    }
    return true;
}

} // namespace

bool playScene(Runtime& runtime, const Scene& scene, const Folder& pictures) try {
    const std::vector<Step> steps = readSteps(scene);
    Player player(runtime, pictures);
    return playSteps(player, scene, steps);
} catch (const Failure& failure) {
    logError(failure.what());
    return false;
}

bool playScript(Runtime& runtime, std::string_view script, std::string_view name,
                const Folder& pictures) try {
    const std::vector<Scene> scenes = readScenes(script, std::string(name));
    if (scenes.size() > 1) throw Failure(std::string(name) + ": each scene needs a new start of the program");
    return playScene(runtime, scenes.front(), pictures);
} catch (const Failure& failure) {
    logError(failure.what());
    return false;
}

} // namespace platform
