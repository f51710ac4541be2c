// The local servers as a program of their own. It takes the client's options about servers, as
// --account-port=8846, and the commands of World on its standard input.

#include "config/Settings.h"
#include "platform/Runtime.h"
#include "platform/net/NetworkLoop.h"
#include "world/World.h"

#include <iostream>
#include <poll.h>
#include <unistd.h>

int main(int argc, char** argv) {
    config::Settings& settings = config::settings();
    try {
        for (const std::string_view argument : std::vector<std::string_view>(argv + 1, argv + argc)) {
            const size_t equals = argument.find('=');
            if (!argument.starts_with("--") || equals == argument.npos)
                throw std::invalid_argument(std::string(argument) + " is no option: write --name=value.");
            settings.set(argument.substr(2, equals - 2), argument.substr(equals + 1));
        }
    } catch (const std::invalid_argument& error) {
        std::cerr << error.what() << "\n";
        return 2;
    }
    world::World world;
    world.scene->populate();
    if (!world.listen(static_cast<uint16_t>(settings.accountPort))) return 1;
    std::cout << "account server at port " << world.account->port() << std::endl;

    std::ios::sync_with_stdio(false);
    pollfd input{STDIN_FILENO, POLLIN, 0};
    while (true) {
        platform::waitForNetwork(20);
        platform::runtime().frame();
        if (input.fd < 0 || poll(&input, 1, 0) <= 0) continue;
        do {
            std::string line;
            if (!std::getline(std::cin, line))
                input.fd = -1; // nobody types any more
            else if (!world.command(line))
                std::cout << "unknown: " << line << std::endl;
        } while (std::cin.rdbuf()->in_avail() > 0);
    }
}
