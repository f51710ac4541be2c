// The steps of a script that concern the local servers: hero, sent, server and other (scripts/README.md).
// They exist as long as this object does.
#pragma once

#include "platform/script/Steps.h"
#include "world/World.h"
#include "world/script/Pattern.h"

#include <deque>

namespace world {

class ServerSteps {
public:
    explicit ServerSteps(World& world);
    ~ServerSteps();
    ServerSteps(const ServerSteps&) = delete;

private:
    using Step = platform::script::Step;
    using Script = platform::script::Player;
    using Transcripts = std::deque<Transcript>; // messages that no step has consumed yet

    // What happens to the next request that matches, in place of its answer.
    struct Trap {
        Pattern pattern;
        std::function<void(Guest&, std::shared_ptr<net::SendVo>)> spring;
    };
    struct Held {
        Server* server;
        Ref<Guest> guest;
        std::shared_ptr<net::SendVo> request;
    };

    Step readHero(Line& line);
    Step readHeroReturns(Line& line);
    Step readSent(Line& line);
    Step readForget(Line& line);
    Step readSends(Line& line);
    Step readHolds(Line& line);
    Step readReleases(Line& line);
    Step readStalls(Line& line);
    Step readIgnores(Line& line);
    Step readRefuses(Line& line);
    Step readOther(Line& line);

    // Reads "nothing", "no MESSAGE" or "MESSAGE", to be looked for in the list that `messages` gives.
    Step readCheck(Line& line, Pattern::Direction direction, std::function<Transcripts&()> messages);
    bool intercept(Server& server, Guest& guest, std::shared_ptr<net::SendVo> request);
    static void answer(const std::vector<Held>& requests);
    void logIn(Script& script);
    void bringIn(const std::string& name, const std::vector<Word>& options);
    Player& other(const std::string& name);
    Server& serverOf(const Pattern& pattern);
    int32_t heroId() const;

    World& world_;
    std::vector<std::string> verbs_;
    std::string account_; // of the last hero
    int heroes_ = 0;
    Transcripts sent_;
    std::map<std::string, Transcripts> received_; // by the name of the other player
    std::vector<Trap> traps_;
    std::vector<Held> held_;
    std::optional<std::vector<Held>> stalled_; // set while the servers stall
};

} // namespace world
