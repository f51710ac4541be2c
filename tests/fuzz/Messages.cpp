// Every payload description, in both directions, and what is done with the message. An input names a table
// (game answers, forum answers, requests), an id and a payload.
#include "config/Common.h"
#include "framework/Application.h"
#include "net/MessageTable.h"
#include "platform/core/Log.h"

using namespace net;

namespace {

void readAndWrite(INetMsg& message, std::span<const uint8_t> payload) {
    Wire in(payload);
    message.layout(in);
    platform::ByteWriter out;
    Wire w(out);
    message.layout(w);
}

void enter(uint8_t table, uint16_t id, std::span<const uint8_t> payload) {
    if (table == 2) {
        const auto* request = tables().game.findRequest(id);
        if (!request) request = tables().forum.findRequest(id);
        if (request) readAndWrite(*request->make(), payload);
        return;
    }
    const auto* answer = (table == 0 ? tables().game : tables().forum).findAnswer(id);
    if (!answer) return;
    readAndWrite(*answer->make(), payload);
    const auto vo = answer->make();
    Wire w(payload);
    vo->layout(w);
    answer->deliver(*vo);
}

} // namespace

extern "C" int LLVMFuzzerInitialize(int*, char***) {
    platform::setLogSink([](platform::LogLevel, std::string_view) {});
    config::Common::app = framework::Application::createApplication("fuzz");
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    if (size < 3) return 0;
    try {
        enter(data[0], static_cast<uint16_t>(data[1] | data[2] << 8), {data + 3, size - 3});
    } catch (const platform::DataError&) {
    }
    return 0;
}
