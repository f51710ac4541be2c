// What a mad server has to know about a message in order to get past its handler's first checks.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace world {

// A message with one value of the field that tells its meanings apart.
struct Topic {
    uint16_t id = 0;
    // Paths and values that make it this topic: {"action", 9}, {"params.0", 1077}.
    std::vector<std::pair<std::string, int32_t>> codes;
    std::vector<std::string_view> tables; // the static tables to which its numbers refer

    bool ofForum = false;
    // It may end the session, begin another or change the map, and so closes all windows.
    bool ofSession = false;
};

// Every message that the client has bound, with each of its codes and some that it does not know.
std::vector<Topic> allTopics();

} // namespace world
