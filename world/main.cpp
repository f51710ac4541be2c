// The local servers as a program of their own. It takes the client's start options, loads the static tables
// from the client's resources, and takes the commands of World on its standard input. It ends when whoever
// holds the other end of that input does.

#include "app/StartOptions.h"
#include "config/Settings.h"
#include "config/TableFile.h"
#include "platform/Runtime.h"
#include "platform/core/Log.h"
#include "platform/data/Compress.h"
#include "platform/net/NetworkLoop.h"
#include "world/Travellers.h"
#include "world/World.h"

#include <fstream>
#include <iostream>
#include <poll.h>
#include <unistd.h>

static void loadTables(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return platform::logWarn("no tables at " + path + ": the maps stay empty");
    const std::vector<uint8_t> packed((std::istreambuf_iterator<char>(file)), {});
    platform::guarded("tables", [&] {
        const auto tables = platform::lzmaUnpack(packed);
        platform::ByteReader in(tables, std::endian::big);
        in.skip(in.u16()); // the kind of file
        config::loadStaticData(in.bytes(in.left()));
    });
}

// 0 when the address names none.
static uint16_t portOf(const std::string& url) {
    const size_t host = url.find("//"), colon = host == url.npos ? host : url.find(':', host);
    return colon == url.npos ? 0 : static_cast<uint16_t>(std::atoi(url.c_str() + colon + 1));
}

int main(int argc, char** argv) {
    try {
        app::readStartOptions({argv + 1, argv + argc});
    } catch (const std::invalid_argument& error) {
        std::cerr << error.what() << "\n";
        return 2;
    }
    const config::Settings& settings = config::settings();
    if (settings.accountHost != "127.0.0.1") return 0; // the client goes to other servers
    const std::string folder = settings.installFolder.empty() ? "." : settings.installFolder;
    loadTables(folder + "/resource/datas/database.cfg");
    world::World world;
    world.furnish();
    const auto travellers = platform::make<world::Travellers>(*world.game, *world.scene);
    if (!world.listen({.account = static_cast<uint16_t>(settings.accountPort),
                       .forum = static_cast<uint16_t>(settings.forumPort),
                       .gateway = portOf(settings.gateway)}))
        return 1;
    std::cout << "account server at port " << world.account->port() << "\n"
              << "updates are signed with the package-key " << world.files->publicKey() << std::endl;

    std::ios::sync_with_stdio(false);
    pollfd input{STDIN_FILENO, POLLIN, 0};
    while (true) {
        platform::waitForNetwork(20);
        platform::runtime().frame();
        if (input.fd < 0 || poll(&input, 1, 0) <= 0) continue;
        do {
            std::string line;
            if (std::getline(std::cin, line)) {
                if (!line.empty() && !world.command(line)) std::cout << "unknown: " << line << std::endl;
            } else {
                if (input.revents & POLLHUP) return 0; // whoever held the other end is gone
                input.fd = -1;                         // nobody ever types
            }
        } while (std::cin.rdbuf()->in_avail() > 0);
    }
}
