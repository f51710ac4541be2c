/*
 * Moves complete frames one at a time from the socket's received bytes to the handler, until none
 * is left, the connection closes or the object is disposed.
 */
#include "net/SocketCode.h"

#include "net/Frame.h"
#include "platform/core/Log.h"

namespace net {

bool SocketCode::decode() {
    const platform::Ref<SocketCode> self(this);
    const platform::Ref<platform::Socket> socket = socket_;
    while (socket && socket->connected() && !disposed()) {
        Bytes frame;
        try {
            const auto whole = socket->received().first(nextFrame(socket->received()));
            frame.assign(whole.begin(), whole.end());
        } catch (const platform::DataError& error) {
            platform::logError(error.what());
            return false;
        }
        if (frame.empty()) break;
        // Taken before the handler runs, so that a failing handler or a nested decode() does not
        // meet the same frame again.
        socket->take(frame.size());
        platform::guarded("frame", [&] {
            if (decodePackageFun_) decodePackageFun_(frame);
        });
    }
    return true;
}

} // namespace net
