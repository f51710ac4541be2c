/*
 * Starts the program and turns its outcome into an exit code: 0 after the help text, 2 for options
 * that cannot be read, otherwise what the runtime's run() returns. The options are read before the
 * settings are used to describe the screen. The stage gets its TestCard only once the runtime has
 * been opened.
 */
#include "app/StartOptions.h"
#include "app/TestCard.h"
#include "config/Settings.h"
#include "platform/Runtime.h"

#include <SDL_main.h>

#include <iostream>
#include <stdexcept>

int main(int argc, char** argv) {
    const std::vector<std::string> arguments(argv + 1, argv + argc);
    if (std::find(arguments.begin(), arguments.end(), "--help") != arguments.end()) {
        std::cout << app::helpText();
        return 0;
    }
    try {
        app::readStartOptions(arguments);
    } catch (const std::invalid_argument& error) {
        std::cerr << error.what() << "\n";
        return 2;
    }
    const config::Settings& settings = config::settings();
    platform::Runtime& runtime = platform::runtime();
    platform::ScreenOptions screen{.title = "DiziRuvo",
                                   .width = settings.width,
                                   .height = settings.height,
                                   .density = double(settings.density),
                                   .touch = settings.touch,
                                   .headless = settings.headless};
    if (!runtime.open(screen)) {
        std::cerr << "Playing without a window; pictures go to the folder out.\n";
        // Only headless changes for the second attempt, so size and density stay as the settings
        // ask.
        screen.headless = true;
        runtime.open(screen);
    }
    runtime.stage().addChild(platform::make<app::TestCard>());
    return runtime.run();
}
