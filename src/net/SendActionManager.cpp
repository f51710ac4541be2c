/*
 * Looks up a request by its id, checks its class, encodes it and writes it to the connection that
 * its table entry names. The steps before the write can each drop the request, and the running
 * number stays as it is then.
 */
#include "net/SendActionManager.h"

#include "net/CommonNet.h"
#include "net/Frame.h"
#include "net/MessageTable.h"
#include "platform/core/Log.h"

namespace net {

namespace {

Ref<Connection> connectionOf(Line line) {
    switch (line) {
    case Line::account:
        return CommonNet::ACC_SOCKET;
    case Line::game:
        return CommonNet::GAME_SOCKET;
    case Line::forum:
        return CommonNet::POSTBAR_SOCKET;
    }
    return nullptr;
}

} // namespace

SendActionManager& SendActionManager::getInstance() {
    static SendActionManager instance;
    return instance;
}

void SendActionManager::sendMsgVo(SendVo& vo) {
    send(tables().game, vo);
}

void SendActionManager::sendPostBarMsgVo(SendVo& vo) {
    send(tables().forum, vo);
}

void SendActionManager::send(const MessageTable& table, SendVo& vo) {
    const auto* request = table.findRequest(vo.protocol);
    if (!request) return;
    if (!request->fits(vo)) {
        platform::logWarn("request " + std::to_string(vo.protocol) + " is not of the kind of its id");
        return;
    }
    // The entry decides, not the table, since account and game requests share one.
    const auto connection = connectionOf(request->line);
    if (!connection || !connection->connected()) return;

    Bytes frame;
    try {
        platform::ByteWriter payload;
        Wire w(payload);
        vo.layout(w);
        // The cast loses nothing: ids are entered in the table as 16 bits, so a larger one was not
        // found above.
        frame = makeRequest(static_cast<uint16_t>(vo.protocol), payload.data(), sendPackageCount_);
    } catch (const platform::DataError&) {
        // Part of it does not fit the wire.
    }
    if (frame.empty()) {
        platform::logWarn("request " + std::to_string(vo.protocol) + " is too long to be sent");
        return;
    }
    // Counted only for a frame that is handed over. If number 5 turns out too long, the next
    // request still carries 5 and the servers see no gap.
    ++sendPackageCount_;
    connection->write(frame);
}

} // namespace net
