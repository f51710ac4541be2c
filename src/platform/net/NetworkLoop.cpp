#include "platform/net/NetworkLoop.h"

#include "platform/Runtime.h"

#include <asio/io_context.hpp>

#include <chrono>

namespace platform {

// So much is handled in one frame; the rest waits for the next, or a fast sender would hold the picture up.
static constexpr int mostTurns = 1000;

asio::io_context& networkLoop() {
    // Never destroyed: sockets in other statics may outlive any order of ending.
    static asio::io_context& loop = [&]() -> asio::io_context& {
        auto& made = *new asio::io_context(1);
        runtime().addPoller(nullptr, [&made] {
            made.restart();
            for (int turn = 0; turn < mostTurns && made.poll_one(); ++turn) {
            }
        });
        return made;
    }();
    return loop;
}

void waitForNetwork(int64_t milliseconds) {
    networkLoop().restart();
    networkLoop().run_one_for(std::chrono::milliseconds(milliseconds));
}

} // namespace platform
