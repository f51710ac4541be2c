// The client and the local servers in one program: what ./run starts. They share the clock, too, so that a
// script meets the same world in every run.

#include "world/Playground.h"

#include "app/Program.h"
#include "config/Settings.h"
#include "modules/update/EnvironmentLog.h"
#include "platform/core/Log.h"
#include "world/script/Holes.h"
#include "world/script/LongTexts.h"
#include "world/script/MadServers.h"
#include "world/script/ServerSteps.h"

#include <SDL_main.h>

// The client plays with the servers' resources: if it has unpacked others earlier, it does so anew.
static void dropOtherResources() {
    const platform::Folder unpacked = modules::update::EnvironmentLog::root();
    const char* const checksum = "resource/checksum.txt";
    if (unpacked.read(checksum) != platform::folders().install.read(checksum)) unpacked.remove("resource");
}

int main(int argc, char** argv) {
    std::unique_ptr<world::Playground> servers;
    std::optional<world::ServerSteps> steps;
    std::optional<world::MadServers> madServers;
    std::optional<world::LongTexts> longTexts;
    const auto prepare = [&] {
        config::Settings& settings = config::settings();
        if (settings.accountHost != "127.0.0.1") return; // the client goes to other servers
        dropOtherResources();
        servers = std::make_unique<world::Playground>();
        // A script has its servers for itself. Who plays may be joined by other clients, or joins them.
        const auto ports =
            settings.script.empty() ? world::Playground::portsOfSettings() : world::World::Ports();
        if (!servers->listen(ports)) {
            platform::logInfo("the client joins the servers that are there already");
            servers = nullptr;
            return;
        }
        if (!settings.gateway.empty()) settings.gateway = servers->gateway->url();
        settings.accountPort = servers->account->port();
        settings.forumPort = servers->forum->port();
        settings.packageKey = servers->files->publicKey();
        if (settings.script.empty()) return;
        steps.emplace(*servers);
        world::addHoleStep();
        madServers.emplace(*servers);
        longTexts.emplace(*servers);
    };
    return app::runProgram({argv + 1, argv + argc}, prepare);
}
