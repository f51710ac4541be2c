// The envelope in which a remoting gateway takes calls and gives answers: AMF messages, each with the name of
// a service or of the call that it answers.
#pragma once

#include "platform/data/Value.h"

#include <span>

namespace platform {

struct RemotingMessage {
    std::string target;   // "Service.method", or the caller's response name with "/onResult" or "/onStatus"
    std::string response; // where the answer goes, as "/1"
    Value body;           // of a call the list of its arguments
};

Bytes encodeRemoting(const std::vector<RemotingMessage>& messages);
// Damaged data is a DataError.
std::vector<RemotingMessage> decodeRemoting(std::span<const uint8_t> data);

} // namespace platform
