/*
 * Carries out what the message tests ask for, with a recorder in place of all three connections
 * and an observer in place of the program's listeners. A payload in text form becomes bytes, then
 * a frame that is handed to the receiving manager, and the events it raises land in raised. In the
 * other direction a request goes through the sending manager into sent, where its payload is
 * compared. Both ways end in writesBack, and the frames are also kept as seeds.
 */
#include "MessageTest.h"

#include "../Seeds.h"
#include "config/Common.h"

#include <charconv>

namespace net {

namespace {

// Refers to the fixture's vector, so it must be gone from the sockets before the fixture is.
struct Recorder final : Connection {
    std::vector<Bytes>& sent;
    explicit Recorder(std::vector<Bytes>& sent) : sent(sent) {}
    bool connected() const override { return true; }
    void write(std::span<const uint8_t> frame) override { sent.emplace_back(frame.begin(), frame.end()); }
};

constexpr char appName[] = "message test";

// Table 0 stands for game answers, 1 for forum answers and 2 for requests. A request's tail has to
// be taken off first, or it would count as payload.
void keepSeeds(uint8_t table, const Bytes& frame) {
    Frame opened(frame);
    if (table == 2) opened.takeTail();
    Bytes message = {table, frame[2], frame[3]};
    message.insert(message.end(), opened.payload().begin(), opened.payload().end());
    keepSeed("messages", message);
    if (table != 2) keepSeed("stream", frame);
}

} // namespace

// Expects well-formed text: hexadecimal digits in pairs, and before a * at least one byte to
// repeat.
Bytes bytesOf(std::string_view text) {
    Bytes bytes;
    for (size_t i = 0; i < text.size();) {
        if (text[i] == ' ') {
            ++i;
        } else if (text[i] == '\'') {
            for (++i; i < text.size() && text[i] != '\''; ++i) bytes.push_back(static_cast<uint8_t>(text[i]));
            ++i;
        } else if (text[i] == '*') {
            size_t times = 0;
            i = std::from_chars(&text[i + 1], text.data() + text.size(), times).ptr - text.data();
            // One copy is there already, so 00*4 adds three.
            bytes.insert(bytes.end(), times - 1, bytes.back());
        } else if (text[i] == '@') {
            size_t end = 0;
            i = std::from_chars(&text[i + 1], text.data() + text.size(), end).ptr - text.data();
            // Low byte first: offsets 300 and 301 get 2C and 01, as 300 is 0x012C. If the length
            // is already reached, nothing is added.
            for (size_t at = bytes.size(); at < end; ++at)
                bytes.push_back(static_cast<uint8_t>((at & ~3u) >> 8 * (at & 3)));
        } else {
            uint8_t byte = 0;
            std::from_chars(&text[i], &text[i] + 2, byte, 16);
            bytes.push_back(byte);
            i += 2;
        }
    }
    return bytes;
}

std::string hexOf(std::span<const uint8_t> bytes) {
    std::string text;
    for (const uint8_t byte : bytes)
        for (const int digit : {byte >> 4, byte & 15}) text += "0123456789abcdef"[digit];
    return text;
}

MessageTest::MessageTest() {
    config::Common::app = framework::Application::createApplication(appName);
    // One recorder serves all three, so sent keeps the order across connections.
    CommonNet::ACC_SOCKET = CommonNet::GAME_SOCKET = CommonNet::POSTBAR_SOCKET =
        platform::make<Recorder>(sent);
}

MessageTest::~MessageTest() {
    CommonNet::ACC_SOCKET = CommonNet::GAME_SOCKET = CommonNet::POSTBAR_SOCKET = nullptr;
    config::Common::app = nullptr;
    framework::Application::deleteApplication(appName);
}

void MessageTest::listen(std::vector<std::string_view> events) {
    struct Ear final : framework::Observer {
        std::vector<std::string_view> events;
        std::vector<Raised>& raised;
        Ear(std::vector<std::string_view> events, std::vector<Raised>& raised)
            : Observer("ear"), events(std::move(events)), raised(raised) {}
        framework::EventList localEvents() override {
            framework::EventList list;
            for (const auto event : events) {
                list.push_back({std::string(event), [this, event](framework::Arguments values) {
                                    // The values are copied, since they are looked at after the
                                    // event is over.
                                    raised.push_back({std::string(event), {values.begin(), values.end()}});
                                }});
            }
            return list;
        }
    };
    raised.clear();
    // There is one ear at a time; a new one replaces the names of the last.
    if (config::Common::app->hasObserver("ear")) config::Common::app->removeObserver("ear");
    config::Common::app->addObserver(platform::make<Ear>(std::move(events), raised));
}

void MessageTest::arrive(uint16_t id, std::string_view payload, bool forum) {
    const Bytes frame = makeFrame(id, bytesOf(payload));
    // Kept before delivery, so frames that make the manager throw become seeds too.
    keepSeeds(forum ? 1 : 0, frame);
    auto& manager = ReceiveActionManger::getInstance();
    forum ? manager.recePostBarMsg(frame) : manager.receiveMsg(frame);
}

void MessageTest::sends(SendVo&& vo, std::string_view payload, bool readsBack) {
    SCOPED_TRACE(vo.protocol);
    sent.clear();
    // Forum ids start at MSG_LOGIN; this picks the manager and the table.
    const bool forum = vo.protocol >= PostBarProtocol::MSG_LOGIN;
    auto& manager = SendActionManager::getInstance();
    forum ? manager.sendPostBarMsgVo(vo) : manager.sendMsgVo(vo);
    ASSERT_EQ(sent.size(), 1u);
    keepSeeds(2, sent[0]);
    Frame frame(sent[0]);
    frame.takeTail();
    EXPECT_EQ(frame.id(), vo.protocol);
    EXPECT_EQ(hexOf(frame.payload()), hexOf(bytesOf(payload)));

    const auto* request = (forum ? tables().forum : tables().game).findRequest(vo.protocol);
    if (readsBack) writesBack(*request->make(), payload);
}

void MessageTest::writesBack(INetMsg& message, std::string_view payload) {
    const Bytes bytes = bytesOf(payload);
    Wire in(bytes);
    // The same layout reads or writes, depending on what the Wire was made from.
    message.layout(in);
    EXPECT_EQ(in.left(), 0u);
    platform::ByteWriter out;
    Wire w(out);
    message.layout(w);
    Bytes written = out.take();
    // Bytes that nobody reads are written as 0.
    if (payload.find('@') != payload.npos && written.size() == bytes.size()) {
        for (size_t i = 0; i < bytes.size(); ++i)
            if (written[i] == 0) written[i] = bytes[i];
    }
    EXPECT_EQ(hexOf(written), hexOf(bytes));
}

} // namespace net
