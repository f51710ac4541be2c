// What all sockets and transfers hang on: one loop that the runtime turns once a frame.
#pragma once

#include <cstdint>

namespace asio {
class io_context;
}

namespace platform {

asio::io_context& networkLoop();

// Sleeps until something arrives from the network, at most so long. For programs without a screen, which have
// nothing else to wait for between their frames.
void waitForNetwork(int64_t milliseconds);

} // namespace platform
