#include "app/Program.h"

#include "app/KT2Gane.h"
#include "app/StartOptions.h"
#include "config/Config.h"
#include "config/Settings.h"
#include "platform/ScriptPlayer.h"
#include "platform/core/Random.h"
#include "platform/device/DeviceServices.h"

#include <SDL_filesystem.h>

#include <algorithm>
#include <fstream>
#include <iostream>

namespace app {

// What is played where nobody can.
static constexpr const char* firstSteps = "scripts/first-steps.txt";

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

static void findFolders(const config::Settings& settings) {
    using platform::Folder;
    platform::Folders& folders = platform::folders();
    folders.install = Folder(settings.installPath(), false);
    if (!settings.documentsFolder.empty()) {
        folders.documents = Folder(settings.documentsFolder);
    } else if (!settings.script.empty()) {
        // Every run of a script begins as on a new device.
        Folder("out").remove("documents");
        folders.documents = Folder("out/documents");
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

static int play(const std::string& path) {
    std::ifstream file(path);
    const std::string script(std::istreambuf_iterator<char>(file), {});
    const platform::Folder pictures("out");
    std::cout << "Playing " << path << "; its pictures go to the folder out." << std::endl;
    return platform::playScript(platform::runtime(), script, path, pictures) ? 0 : 1;
}

int runProgram(const std::vector<std::string>& arguments, const std::function<void()>& prepare) {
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
    if (!openScreen(settings)) return 2;
    if (settings.headless && settings.script.empty()) settings.script = firstSteps;
    if (!settings.script.empty()) settleChance();
    findFolders(settings);
    platform::offerDeviceServices({.player = settings.user.empty() ? "developer" : settings.user});
    if (prepare) prepare();
    const auto game = platform::make<KT2Gane>();
    platform::runtime().stage().addChild(game);
    const int status = settings.script.empty() ? platform::runtime().run() : play(settings.script);
    game->dispose();
    return status;
}

} // namespace app
