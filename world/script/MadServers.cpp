#include "world/script/MadServers.h"

#include "platform/Runtime.h"
#include "platform/core/Log.h"
#include "world/script/MessageFields.h"

namespace world {

using platform::LogLevel;

namespace {

constexpr int messagesInFrame = 6, framesInPicture = 40, framesInPause = 60;
constexpr int64_t pause = 1500; // milliseconds, for countdowns and animations to go on
constexpr int64_t reconnection = 20'000;
constexpr size_t latestAnswers = 12;

// The errors by which the client says that it lacks a map, a model or a picture that it was told to show.
bool tellsOfBadData(std::string_view line) {
    return line.starts_with("there is no map ") ||
           (line.starts_with("ERROR: ") && line.find("resource/") != line.npos);
}

// Such errors are only warnings from now on. The script's own sink, which this one feeds, removes both when
// the scene ends.
void tolerateBadData() {
    const platform::LogSink outer = platform::setLogSink(nullptr);
    platform::setLogSink([outer](LogLevel level, std::string_view line) {
        outer(level == LogLevel::error && tellsOfBadData(line) ? LogLevel::warn : level, line);
    });
}

} // namespace

MadServers::MadServers(World& world) : world_(world) {
    platform::script::addStep("server raves", [this](Line& line) { return readRaves(line); });
    platform::script::addStep("server recovers",
                              [this](Line&) { return [this](Script&) { raving_ = false; }; });
}

MadServers::~MadServers() {
    platform::script::addStep("server raves", nullptr);
    platform::script::addStep("server recovers", nullptr);
    if (!messages_) return;
    for (Server* server : servers()) {
        server->heard = nullptr;
        for (const auto& guest : server->guests()) guest->watcher = nullptr;
    }
}

std::array<Server*, 3> MadServers::servers() const {
    return {world_.account.get(), world_.game.get(), world_.forum.get()};
}

platform::script::Step MadServers::readRaves(Line& line) {
    const int64_t count = line.number("a number of messages");
    const bool aboutSession = line.take("about the session");
    const std::optional<int64_t> seed =
        line.take("seed") ? std::optional(line.number("a seed")) : std::nullopt;
    if (!messages_) startListening();
    return [=, this](Script& script) {
        if (seed) values_.seed(uint32_t(*seed));
        rave(script, count, aboutSession);
    };
}

// A client speaks first, so its connection is known before anything is sent on it.
void MadServers::startListening() {
    messages_.emplace(values_);
    for (Server* server : servers())
        server->heard = [this, server](uint16_t, uint32_t) {
            for (const auto& guest : server->guests())
                if (!guest->watcher)
                    guest->watcher = [this, server](uint16_t id, net::INetMsg& message) {
                        overhear(*server, id, message);
                    };
        };
}

void MadServers::overhear(Server& server, uint16_t id, net::INetMsg& message) {
    const bool passerBy = id == net::Protocol::PLAYER_WALK && values_.chance(90);
    if (sending_ || passerBy) return;
    messages_->overhear(id, &server == world_.forum.get(), message);
    // This one arrives ahead of the honest answer, while the client is still waiting for it.
    if (raving_ && values_.chance(30))
        if (const auto forged = messages_->variation(1); !forged.ofSession()) send(forged);
}

void MadServers::rave(Script& script, int64_t count, bool aboutSession) {
    if (!std::exchange(hasRaved_, true)) tolerateBadData();
    // A client that has been told nonsense asks for nonsense, for the rest of the scene.
    for (Server* server : servers()) server->complains = platform::logDebug;
    raving_ = true;
    for (int64_t frame = 1; count > 0; ++frame) {
        // A client that was made to drop its connection comes back, unless it has given up.
        if (!script.until([this] { return !world_.game->guests().empty(); }, reconnection)) break;
        for (int i = 1 + values_.below(2 * messagesInFrame); i > 0 && count > 0; --i, --count)
            send(nextMessage(aboutSession));
        script.frame();
        if (frame % framesInPicture == 0) script.runtime().picture();
        if (frame % framesInPause == 0) script.pass(pause);
    }
    script.pass(pause);
    script.runtime().picture();
}

MadMessages::Message MadServers::nextMessage(bool aboutSession) {
    if (aboutSession && values_.chance(15)) return messages_->nextTopic(true);
    if (values_.chance(50)) return messages_->nextTopic(false);
    const auto message = messages_->variation(values_.chance(60) ? latestAnswers : SIZE_MAX);
    return message.ofSession() && !aboutSession ? messages_->nextTopic(false) : message;
}

void MadServers::send(const MadMessages::Message& message) {
    const Server& server = message.topic->ofForum ? static_cast<Server&>(*world_.forum) : *world_.game;
    sending_ = true;
    for (const auto& guest : server.guests()) {
        platform::logDebug("raving: " + messageName(message.topic->id));
        guest->send(message.topic->id, *message.content);
    }
    sending_ = false;
}

} // namespace world
