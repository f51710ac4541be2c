// What a connection brings: cut into frames, unpacked, decoded and handed on.
#include "net/Frame.h"
#include "net/ReceiveActionManger.h"

using namespace net;

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    std::span<const uint8_t> stream(data, size);
    try {
        // A length of 0 ends the loop; otherwise the stream shrinks by that length.
        while (const size_t length = nextFrame(stream)) {
            const auto frame = stream.first(length);
            stream = stream.subspan(length);
            // Caught per frame, so that one undecodable frame does not stop the frames behind it.
            // A throw from receiveMsg skips recePostBarMsg for that frame.
            try {
                ReceiveActionManger::getInstance().receiveMsg(frame);
                ReceiveActionManger::getInstance().recePostBarMsg(frame);
            } catch (const platform::DataError&) {
            }
        }
    } catch (const platform::DataError&) {
    }
    return 0;
}
