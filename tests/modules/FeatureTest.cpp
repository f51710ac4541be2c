/*
 * Stands in for the game server on both sides of the connection. Requests leave through the real
 * sending code as frames, which the Recorder decodes into objects that sent() and lastSent() look
 * up. Answers are encoded into frames and enter through the same receiver as network data. The
 * connection is global, so the fixture installs it at the start and drops it at the end.
 */
#include "modules/FeatureTest.h"

#include "app/Features.h"
#include "net/Frame.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/ReceiveActionManger.h"
#include "net/Requests.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/ChatCommonData.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"

namespace modules {

using net::PlayerSmallActionType;
using platform::make;

// Holds a reference to the fixture, so it must not stay connected after the fixture is gone.
class FeatureTest::Recorder final : public net::Connection {
public:
    explicit Recorder(FeatureTest& test) : test_(test) {}

    bool connected() const override { return true; }
    void write(std::span<const uint8_t> bytes) override {
        net::Frame frame(bytes);
        frame.takeTail();
        // The id must be in the game table, since the lookup is used unchecked; forum requests
        // cannot be recorded here.
        auto request = net::tables().game.findRequest(frame.id())->make();
        net::Wire wire(frame.payload());
        request->layout(wire);
        test_.requests_.push_back(std::move(request));
    }

private:
    FeatureTest& test_;
};

// The commands are registered and the connection is in place before the hero is set, so whatever
// that sets off finds both.
FeatureTest::FeatureTest() {
    game::addNetActionsController(*app);
    game::addAttributeController(*app);
    reconnect();

    const auto record = make<config::PlayerVo>();
    record->id = HERO;
    record->name = "安";
    record->level = 1;
    record->hp = record->mp = record->maxMp = 100;
    stores::CustomPools::customRoles().setHero(record);
}

FeatureTest::~FeatureTest() {
    // The session is static and would otherwise keep a Recorder that points to a destroyed
    // fixture.
    net::CommonNet::dropSession();
}

// Dropping the session first ends the requests still waiting on it. Those already recorded stay,
// so sent() can still report them.
void FeatureTest::reconnect() {
    net::CommonNet::dropSession();
    net::CommonNet::GAME_SOCKET = make<Recorder>(*this);
}

static std::string describe(const net::SendVo& request) {
    const auto* const small = dynamic_cast<const net::PlayerSmallActionSendVo*>(&request);
    // The protocol is checked as well as the class, because a request of this class could carry
    // another message id.
    if (!small || request.protocol != net::Protocol::PLAYER_SMALL_ACTION)
        return "message " + std::to_string(request.protocol);
    const bool script = small->action == PlayerSmallActionType::MSG_SMALL_ACTION_PROCESSLUAACTION;
    // Only scripts lose their trailing zeros, and the script id in front always stays: 660010, 1,
    // 0, 0, 0 becomes "script 660010 1". A zero before a later value is kept.
    std::vector<int32_t> params = small->params;
    while (script && params.size() > 1 && params.back() == 0) params.pop_back();
    std::string text = script ? "script" : "small " + std::to_string(small->action);
    for (const int32_t param : params) text += " " + std::to_string(param);
    return text;
}

// Moves a mark forward and removes nothing, so lastSent() still finds requests that were reported
// here.
std::vector<std::string> FeatureTest::sent() {
    std::vector<std::string> texts;
    while (reported_ < requests_.size()) texts.push_back(describe(*requests_[reported_++]));
    return texts;
}

void FeatureTest::deliver(uint16_t id, net::ReceiveVo& message) {
    platform::ByteWriter payload;
    // A Wire over a writer makes layout() write the fields; one over received bytes makes it read
    // them.
    net::Wire wire(payload);
    message.layout(wire);
    net::ReceiveActionManger::getInstance().receiveMsg(net::makeFrame(id, payload.data()));
}

void FeatureTest::answerSmallAction(int32_t action, const std::vector<int32_t>& params, int32_t result) {
    receive<net::PlayerSmallActionReceiveVo>(net::Protocol::PLAYER_SMALL_ACTION, [&](auto& answer) {
        answer.action = action;
        answer.result = result;
        answer.params.assign(params.begin(), params.end());
    });
}

// A script answer is a small action whose first parameter is the script id.
void FeatureTest::answerScript(int32_t script, int32_t result) {
    answerSmallAction(PlayerSmallActionType::MSG_SMALL_ACTION_PROCESSLUAACTION, {script}, result);
}

std::vector<std::string> hints() {
    auto& chat = stores::ChatCommonData::getInstance();
    std::vector<std::string> texts;
    // Null when the channel has no lines, which gives an empty result.
    if (const auto* const lines = chat.getChatVoByChannel(net::ChannelType::TXTATR_HINT))
        for (const auto& line : *lines) {
            const std::string& markup = *line->value; // within one <font> element
            // Cuts from behind the first > to the last <, so markup inside the hint itself stays
            // in the text.
            const size_t begin = markup.find('>') + 1;
            texts.push_back(markup.substr(begin, markup.rfind('<') - begin));
        }
    // Clears the chat, so that the next call returns only newer hints.
    chat.dispose();
    return texts;
}

} // namespace modules
