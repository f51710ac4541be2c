#include "app/Program.h"

#include "app/KT2Gane.h"
#include "app/StartOptions.h"
#include "app/script/GameSteps.h"
#include "config/Config.h"
#include "config/Settings.h"
#include "modules/update/EnvironmentLog.h"
#include "platform/ScriptPlayer.h"
#include "platform/core/Random.h"
#include "platform/device/DeviceServices.h"

#include <SDL_filesystem.h>

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <iostream>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

namespace app {

using platform::script::Scene;

// What the client plays with its own servers where nobody can.
static constexpr const char* showcase = "scripts/showcase.txt";

// Opens a window, or a picture in memory where there is no display or none is wanted. False when neither can
// be had.
static bool openScreen(config::Settings& settings) {
    platform::ScreenOptions screen{.title = "DiziRuvo",
                                   .width = settings.width,
                                   .height = settings.height,
                                   .density = double(settings.density),
                                   .touch = settings.touch,
                                   .headless = settings.headless};
    if (platform::runtime().open(screen)) return true;
    if (settings.headless) return false;
    settings.headless = screen.headless = true;
    return platform::runtime().open(screen);
}

// Saves a script the unpacking of the install package: hard links put the files where it would. Where only
// the package is there, or links cannot be made, the updater unpacks as on any new device.
static void linkResources() {
    namespace fs = std::filesystem;
    using modules::update::EnvironmentLog;
    const std::string name = "resource";
    const platform::Folder root = EnvironmentLog::root();
    const platform::Folder& install = platform::folders().install;
    if (!install.isFolder(name + "/datas") || !root.makeFolder("")) return;
    std::error_code error;
    fs::copy(install.path(name), root.path(name),
             fs::copy_options::recursive | fs::copy_options::create_hard_links, error);
    if (error)
        root.remove(name);
    else
        EnvironmentLog::log({{"resversion", 1}, {"isFullContent", true}});
}

static void findFolders(const config::Settings& settings, const Scene* scene) {
    using platform::Folder;
    const char* const data = getenv("XDG_DATA_HOME");
    if (data && !*data) unsetenv("XDG_DATA_HOME"); // the same by its rules, but not for SDL
    platform::Folders& folders = platform::folders();
    folders.install = Folder(settings.installPath(), false);
    if (!settings.documentsFolder.empty()) {
        folders.documents = Folder(settings.documentsFolder);
    } else if (scene) {
        const bool newDevice = !scene->keepsDevice;
        if (newDevice) Folder("out").remove("documents");
        folders.documents = Folder("out/documents");
        if (newDevice && !settings.gateway.empty()) linkResources();
    } else if (char* const own = SDL_GetPrefPath(nullptr, "diziruvo")) {
        folders.documents = Folder(own);
        SDL_free(own);
    }
    config::Config::FILEROOT = folders.install;
}

// Whatever time and chance decide is the same in every run of a script.
static void settleChance() {
    setenv("TZ", "CST-8", 1);
    platform::clock().driveByHand();
    platform::seedRandom(1);
}

// Runs the game until it ends: by itself, or through a scene of a script.
static int runGame(const std::function<void()>& prepare, const Scene* scene) {
    config::Settings& settings = config::settings();
    if (scene) settleChance();
    findFolders(settings, scene);
    platform::offerDeviceServices({.player = settings.user.empty() ? "developer" : settings.user});
    if (scene) addScriptSteps();
    if (prepare) prepare();
    const auto game = platform::make<KT2Gane>();
    platform::Runtime& runtime = platform::runtime();
    runtime.stage().addChild(game);
    const int status = scene ? !platform::playScene(runtime, *scene, platform::Folder("out")) : runtime.run();
    game->dispose();
    return status;
}

// Whether a process ended with status 0.
static bool endsWell(pid_t process) {
    int status = 0;
    if (process < 0 || waitpid(process, &status, 0) < 0) return false;
    if (WIFSIGNALED(status)) std::cerr << "The program crashed: " << strsignal(WTERMSIG(status)) << ".\n";
    return WIFEXITED(status) && WEXITSTATUS(status) == 0;
}

// Each of several scenes is played by a process of its own, so that nothing is left of the one before.
static int playScenes(const std::vector<Scene>& scenes, const std::function<int(const Scene&)>& play) {
    if (scenes.size() == 1) return play(scenes.front());
    bool allPassed = true;
    for (const Scene& scene : scenes) {
        const pid_t process = fork();
        if (process == 0) return play(scene);
        const bool passed = endsWell(process);
        std::cout << "Scene " << scene.name << (passed ? " passed." : " FAILED.") << std::endl;
        allPassed = allPassed && passed;
    }
    return allPassed ? 0 : 1;
}

static int runScript(const std::function<void()>& prepare) {
    config::Settings& settings = config::settings();
    std::vector<Scene> scenes;
    try {
        scenes = platform::script::readScenesOfFile(settings.script);
    } catch (const std::runtime_error& error) {
        std::cerr << error.what() << "\n";
        return 1;
    }
    std::cout << "Playing " << settings.script << "; its pictures go to "
              << std::filesystem::absolute("out").string() << "." << std::endl;
    return playScenes(
        scenes, [&](const Scene& scene) { return openScreen(settings) ? runGame(prepare, &scene) : 2; });
}

int runProgram(const std::vector<std::string>& arguments, const std::function<void()>& prepare) {
    umask(077); // what the program keeps is the player's own
    if (std::find(arguments.begin(), arguments.end(), "--help") != arguments.end()) {
        std::cout << helpText();
        return 0;
    }
    config::Settings& settings = config::settings();
    try {
        readStartOptions(arguments);
    } catch (const std::invalid_argument& error) {
        std::cerr << error.what() << "\n";
        return 2;
    }
    if (settings.script.empty()) {
        if (!openScreen(settings)) return 2;
        if (!settings.headless) return runGame(prepare, nullptr);
        if (!prepare) {
            std::cerr << "There is no display.\n";
            return 2;
        }
        settings.script = showcase;
    }
    return runScript(prepare);
}

} // namespace app
