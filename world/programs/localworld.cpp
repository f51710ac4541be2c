// The local servers as a program of their own, for several clients. It takes the client's start options, and
// the commands of World on its standard input. It ends when whoever holds the other end of that input does.

#include "app/StartOptions.h"
#include "platform/Runtime.h"
#include "platform/net/NetworkLoop.h"
#include "world/Playground.h"

#include <iostream>
#include <poll.h>
#include <unistd.h>

static void run(world::World& world, const std::string& line) {
    try {
        if (!world.command(line)) std::cout << "unknown: " << line << std::endl;
    } catch (const platform::script::Failure& failure) {
        std::cout << failure.what() << std::endl;
    }
}

int main(int argc, char** argv) {
    try {
        app::readStartOptions({argv + 1, argv + argc});
    } catch (const std::invalid_argument& error) {
        std::cerr << error.what() << "\n";
        return 2;
    }
    world::Playground world;
    if (!world.listen(world::Playground::portsOfSettings())) {
        std::cerr << "A port of the servers is taken.\n";
        return 1;
    }
    std::cout << "Updates are signed with the package-key " << world.files->publicKey() << "\n"
              << "Clients join with --gateway=" << world.gateway->url() << " --account-port "
              << world.account->port() << " --forum-port " << world.forum->port() << std::endl;

    pollfd input{STDIN_FILENO, POLLIN, 0};
    std::string typed;
    while (true) {
        platform::waitForNetwork(20);
        platform::runtime().frame();
        if (input.fd < 0 || poll(&input, 1, 0) <= 0) continue;
        char more[4096];
        const ssize_t size = read(input.fd, more, sizeof more);
        typed += size > 0 ? std::string_view(more, size) : "\n"; // the last line may lack its end
        for (size_t end; (end = typed.find('\n')) != std::string::npos; typed.erase(0, end + 1))
            if (end) run(world, typed.substr(0, end));
        if (size > 0) continue;
        if (input.revents & POLLHUP) return 0; // whoever held the other end is gone
        input.fd = -1;                         // nobody ever types
    }
}
