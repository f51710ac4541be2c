/*
 * Opens a frame, decodes it into the message bound to its id and delivers that. Both entrances
 * share one path and differ in the table alone.
 */
#include "net/ReceiveActionManger.h"

#include "net/Frame.h"
#include "net/MessageTable.h"
#include "net/messages/SmallActionMessages.h"

namespace net {

ReceiveActionManger& ReceiveActionManger::getInstance() {
    static ReceiveActionManger instance;
    return instance;
}

void ReceiveActionManger::receiveMsg(std::span<const uint8_t> frame) {
    receive(tables().game, frame);
}

void ReceiveActionManger::recePostBarMsg(std::span<const uint8_t> frame) {
    receive(tables().forum, frame);
}

void ReceiveActionManger::receive(const MessageTable& table, std::span<const uint8_t> bytes) {
    Frame frame(bytes);
    const auto* answer = table.findAnswer(frame.id());
    if (!answer) return;
    const Ref<ReceiveVo> vo = answer->make();
    Wire w(frame.payload());
    vo->layout(w);
    // Waits end before delivery, so that a handler may send the same request again at once. It
    // needs the decoded message, which tells the subject.
    endWaiting(answerOf(frame.id(), *vo));
    answer->deliver(*vo);
}

} // namespace net
