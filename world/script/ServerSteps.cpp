/*
 * Adds the script steps that create and log in the hero, check what the client sent, interfere
 * with the servers' answers and play other players. The read functions parse a line at once and
 * return a step that does the work when the script runs. Requests to the game and forum servers
 * pass through intercept(), which records them in sent_ and then lets a trap or a stall take them
 * over. Messages to the other players are collected by watchers in received_. The steps and hooks
 * point to this object, so the destructor takes them away again.
 */
#include "world/script/ServerSteps.h"

#include "config/CommonData.h"
#include "config/events/LoginEvent.h"
#include "modules/login/LoginLogic.h"
#include "platform/ScriptPlayer.h"
#include "platform/core/Log.h"
#include "world/OwnTables.h"
#include "world/Services.h"
#include "world/script/MessageFields.h"

namespace world {

using net::Protocol;
using platform::Value;
using platform::script::Failure;

namespace {

// Milliseconds that a message may need to arrive.
constexpr int64_t settling = 300;

// Other kinds of request fail the cast and count as no heartbeat.
bool isHeartbeat(const net::SendVo& request) {
    const auto* const action = dynamic_cast<const Login*>(&request);
    return action && action->action == Login::MSG_LOGIN_ACTION_FEEPOINT;
}

// Removes an option from the list and returns it.
std::optional<Word> takeOption(std::vector<Word>& options, std::string_view name) {
    const auto found = std::ranges::find(options, name, &Word::key);
    if (found == options.end()) return {};
    // Copied before the erase, which invalidates the iterator.
    const Word option = *found;
    options.erase(found);
    return option;
}

// The tutorial would get in the way of every script that is not about it.
Word pastTutorial() {
    return Line("guide=done").word("an option");
}

// The sex is removed from the options because it is passed on when a role is created, not through
// applyOption().
int32_t takeSex(std::vector<Word>& options) {
    const auto sex = takeOption(options, "sex");
    return sex ? int32_t(sex->number()) : 0;
}

std::string listOf(const std::deque<Transcript>& messages) {
    constexpr size_t most = 12;
    std::string text = messages.empty() ? " nothing" : "";
    // Shows the last 12 messages: with 20 in the list it starts at 8. Taking the minimum first
    // keeps the unsigned subtraction from wrapping when there are fewer.
    for (size_t i = messages.size() - std::min(messages.size(), most); i < messages.size(); ++i)
        text += "\n    " + messages[i].text();
    return text;
}

// Gives an answer the request's values in the fields that both have, and the result 1. False when the answer
// has no field for a result.
bool makeRefusal(net::INetMsg& answer, net::SendVo& request) {
    // blank is read before anything is set, so the kinds of the fields are those of the empty
    // answer.
    const Value asked = fieldsOf(request), blank = fieldsOf(answer);
    for (const auto& [name, value] : asked.record()->members) {
        const Value& field = blank[name];
        if ((value.isNumber() && field.isNumber()) || (value.isText() && field.isText()) ||
            (value.isList() && field.isList() && value[size_t(0)].isNumber()))
            setField(answer, name, value);
    }
    // The first of these names that is a number in the answer gets the 1. This comes after the
    // copying, so it replaces a value that the request had under the same name.
    for (const char* name : {"result", "sResult", "error"}) {
        if (!blank[name].isNumber()) continue;
        setField(answer, name, 1);
        return true;
    }
    return false;
}

} // namespace

ServerSteps::ServerSteps(World& world) : world_(world) {
    const std::pair<const char*, Step (ServerSteps::*)(Line&)> readers[] = {
        {"hero", &ServerSteps::readHero},
        {"hero returns", &ServerSteps::readHeroReturns},
        {"sent", &ServerSteps::readSent},
        {"forget sent", &ServerSteps::readForget},
        {"server sends", &ServerSteps::readSends},
        {"server holds", &ServerSteps::readHolds},
        {"server releases", &ServerSteps::readReleases},
        {"server stalls", &ServerSteps::readStalls},
        {"server ignores", &ServerSteps::readIgnores},
        {"server refuses", &ServerSteps::readRefuses},
        {"other", &ServerSteps::readOther},
    };
    for (const auto& [verb, reader] : readers) {
        // Remembered so that the destructor can remove the same steps.
        verbs_.push_back(verb);
        platform::script::addStep(verb,
                                  [this, reader = reader](Line& line) { return (this->*reader)(line); });
    }
    platform::tellServers = [&world](const std::string& command) { return world.command(command); };
    // The account server is not hooked, so requests to it do not show up in sent_.
    for (Server* server : std::initializer_list<Server*>{world.game.get(), world.forum.get()})
        server->intercepts = [this, server](Guest& guest, auto request) {
            return intercept(*server, guest, request);
        };
    // An error in the log fails the step, unless the script expects it.
    for (Server* server :
         std::initializer_list<Server*>{world.account.get(), world.game.get(), world.forum.get()})
        server->complains = platform::logError;
}

ServerSteps::~ServerSteps() {
    for (const std::string& verb : verbs_) platform::script::addStep(verb, nullptr);
    platform::tellServers = nullptr;
    world_.game->intercepts = world_.forum->intercepts = nullptr;
    // The watchers set by bringIn() write to received_ and must not outlive it. Players who are
    // offline may have no guest.
    for (const auto& player : world_.game->players())
        if (player->guest) player->guest->watcher = nullptr;
}

// Takes the first guest of the game server who has a player. It is looked up anew for each use,
// since the connection changes when the hero returns; 0 means that nobody is in the game.
int32_t ServerSteps::heroId() const {
    for (const auto& guest : world_.game->guests())
        if (const auto player = world_.game->playerOf(*guest)) return player->id();
    return 0;
}

Server& ServerSteps::serverOf(const Pattern& pattern) {
    return pattern.ofForum() ? static_cast<Server&>(*world_.forum) : *world_.game;
}

// The hero

ServerSteps::Step ServerSteps::readHero(Line& line) {
    // These words have to come in this order, before the options.
    const bool offline = line.take("offline");
    const bool veteran = line.take("veteran");
    std::vector<Word> options = line.fields();
    const int32_t sex = takeSex(options);
    const auto name = takeOption(options, "name");
    // Goes to the front, so that a guide option written in the script is applied after it.
    options.insert(options.begin(), pastTutorial());
    return [this, offline, veteran, options, sex, name](Script& script) {
        // The first hero gets no number, so the accounts are hero, hero2, hero3. account_ keeps
        // the latest for "hero returns".
        const std::string number = ++heroes_ > 1 ? std::to_string(heroes_) : "";
        account_ = "hero" + number;
        {
            // The block ends the life of tables before logIn() lets the client run.
            const OwnTables tables;
            const auto hero = world_.game->addRole(account_, name ? name->text : "少侠" + number, sex);
            // Comes before the options, so that they can still change what a veteran starts with.
            if (veteran) world_.makeVeteran(*hero);
            for (const Word& option : options) world_.applyOption(*hero, option);
        }
        if (!offline) logIn(script);
    };
}

ServerSteps::Step ServerSteps::readHeroReturns(Line&) {
    return [this](Script& script) {
        if (account_.empty()) throw Failure("there was no hero before");
        logIn(script);
    };
}

// Does what the pages of the login would, without showing them.
void ServerSteps::logIn(Script& script) {
    script.play("wait for loginButton within 1min");
    modules::login::ServerEntry server(world_.gateway->serverList()[size_t(0)]);
    modules::login::LoginLogic::chooseServer(server, account_, "password of " + account_);
    config::CommonData::isLoginOut = false;
    net::raise(config::LoginEvent::MSG_LOGIN_TO_SERVER);
    // A connection alone is not enough: the hero must also stand in a scene. Before he has a
    // player, heroId() gives 0.
    const auto entered = [this] {
        const Player* const hero = findPlayer(world_, heroId());
        return hero && hero->inScene;
    };
    if (!script.until(entered, 60'000)) throw Failure("the hero has not entered the world");
    // Waits for the requests that follow the entry and drops them with those of the login, so that
    // later checks see just what the script causes.
    script.pass(settling);
    sent_.clear();
}

// What the client sends

bool ServerSteps::intercept(Server& server, Guest& guest, std::shared_ptr<net::SendVo> request) {
    // Recorded before the traps are tried, so a request that is held, ignored or refused still
    // counts as sent. Heartbeats stay out of the list, or "sent nothing" would fail at random.
    const Transcript transcript(uint16_t(request->protocol), *request);
    if (!isHeartbeat(*request)) sent_.push_back(transcript);
    // Traps are tried in the order in which they were set, and the first that matches wins.
    const auto trap = std::ranges::find_if(traps_, [&](const Trap& candidate) {
        return candidate.pattern.matches(transcript, world_, heroId());
    });
    if (trap == traps_.end()) {
        // Traps go before a stall. The Ref and the shared pointer keep the guest and the request
        // until answer() needs them. Returning true tells the server that the request was taken
        // over here.
        if (stalled_) stalled_->push_back({&server, Ref<Guest>(&guest), request});
        return stalled_.has_value();
    }
    // Copied because the erase destroys the trap. It is removed before it springs, so a trap works
    // for one request.
    const auto spring = trap->spring;
    traps_.erase(trap);
    spring(guest, request);
    return true;
}

// Serves both "sent" and "received". The list comes from a function because it is fetched when the
// step runs, which for another player also checks that he was brought in.
ServerSteps::Step ServerSteps::readCheck(Line& line, Pattern::Direction direction,
                                         std::function<Transcripts&()> messages) {
    if (line.take("nothing"))
        return [messages, direction](Script& script) {
            // Gives a message that is still on its way the time to arrive and fail the step.
            script.pass(settling);
            if (direction == Pattern::answer) // travellers pass by all the time
                std::erase_if(messages(),
                              [](const Transcript& one) { return one.id == Protocol::PLAYER_WALK; });
            if (!messages().empty()) throw Failure("something was sent:" + listOf(messages()));
        };
    const bool absent = line.take("no");
    const Pattern pattern(line, direction);
    // Without "within", a check for absence waits 300 ms, and one for presence waits up to the
    // usual patience.
    const int64_t time = line.durationAfter("within", absent ? settling : platform::script::patience);
    return [this, messages, absent, pattern, time](Script& script) {
        Transcripts& list = messages();
        // Searches afresh each time, since the list may grow while the step waits and values such
        // as now+60 move on.
        const auto find = [&] {
            return std::ranges::find_if(
                list, [&](const auto& one) { return pattern.matches(one, world_, heroId()); });
        };
        const bool found = script.until([&] { return find() != list.end(); }, time);
        if (absent && found) throw Failure("this was sent: " + find()->text());
        if (!absent && !found) throw Failure(pattern.text() + " was not sent, but" + listOf(list));
        // Drops the match and everything before it, so consecutive checks must follow the order of
        // sending. With A, B, C in the list, a check for B leaves C, and a later check for A
        // fails.
        if (found) list.erase(list.begin(), find() + 1);
    };
}

ServerSteps::Step ServerSteps::readSent(Line& line) {
    return readCheck(line, Pattern::request, [this]() -> Transcripts& { return sent_; });
}

ServerSteps::Step ServerSteps::readForget(Line&) {
    return [this](Script& script) {
        // Waits first, so that requests still under way are forgotten too.
        script.pass(settling);
        sent_.clear();
    };
}

// What the servers send

ServerSteps::Step ServerSteps::readSends(Line& line) {
    // The pattern is built while the line is read, so a mistyped field is reported then. It also
    // ensures that newAnswer() below is not null.
    return [this, pattern = Pattern(line, Pattern::answer)](Script& script) {
        const auto message = pattern.newAnswer();
        pattern.fill(*message, world_, heroId());
        // The message goes to all guests of the server that the id belongs to, not just to the
        // hero.
        const auto& guests = serverOf(pattern).guests();
        if (guests.empty()) throw Failure("no client is connected");
        for (const auto& guest : guests) guest->send(pattern.id(), *message);
        script.pass(settling);
    };
}

ServerSteps::Step ServerSteps::readHolds(Line& line) {
    return [this, pattern = Pattern(line, Pattern::request)](Script&) {
        Server* const server = &serverOf(pattern);
        // The request stays in held_ unanswered until "server releases". A second matching request
        // passes unless the step was given twice.
        traps_.push_back({pattern, [this, server](Guest& guest, std::shared_ptr<net::SendVo> request) {
                              held_.push_back({server, Ref<Guest>(&guest), request});
                          }});
    };
}

ServerSteps::Step ServerSteps::readReleases(Line&) {
    return [this](Script& script) {
        if (!script.until([this] { return !held_.empty(); })) throw Failure("no request is held");
        // Releases all held requests in the order of arrival. held_ is emptied first, so one that
        // is held meanwhile waits for the next release.
        answer(std::exchange(held_, {}));
        script.pass(settling);
    };
}

ServerSteps::Step ServerSteps::readStalls(Line& line) {
    return [this, time = line.duration()](Script&) {
        // A stall that is already running keeps its end; a second one does not prolong it.
        if (stalled_) return;
        stalled_.emplace();
        // stalled_ is reset before the requests are answered, which ends the stall for those that
        // come later.
        after(world_, time, [this] { answer(*std::exchange(stalled_, std::nullopt)); });
    };
}

void ServerSteps::answer(const std::vector<Held>& requests) {
    // A guest may have disconnected while his request waited; then it is dropped.
    for (const Held& held : requests)
        if (held.guest->connected()) held.server->handle(*held.guest, *held.request);
}

ServerSteps::Step ServerSteps::readIgnores(Line& line) {
    return [this, pattern = Pattern(line, Pattern::request)](Script&) {
        // The empty function takes the request and does nothing, so the client gets no answer.
        traps_.push_back({pattern, [](Guest&, std::shared_ptr<net::SendVo>) {}});
    };
}

ServerSteps::Step ServerSteps::readRefuses(Line& line) {
    const Pattern pattern(line, Pattern::request);
    const std::vector<Word> changes = line.take("with") ? line.fields() : std::vector<Word>();
    const auto trial = pattern.newAnswer();
    // Tried while the line is read, so that an impossible refusal fails there and not when the
    // request comes. An answer without a result field will do if "with" names the fields to set.
    if (!trial || (!makeRefusal(*trial, *pattern.newRequest()) && changes.empty()))
        throw Failure("no answer with a result has this id: use \"server ignores\" and \"server sends\"");
    const auto refuse = [this, pattern, changes](Guest& guest, std::shared_ptr<net::SendVo> request) {
        const auto answer = pattern.newAnswer();
        // Comes before the changes, so that they win: "with result=3" replaces the 1 set here.
        makeRefusal(*answer, *request);
        Pattern::fill(*answer, changes, world_, heroId());
        guest.send(pattern.id(), *answer);
    };
    return [this, pattern, refuse](Script&) { traps_.push_back({pattern, refuse}); };
}

// Other players

Player& ServerSteps::other(const std::string& name) {
    // The watcher is the mark of a player whom bringIn() has prepared. Without it nothing would be
    // received for him.
    Player* const player = findPlayer(world_, name);
    if (!player || !player->guest || !player->guest->watcher)
        throw Failure("the step other \"" + name + "\" has to bring this player in first");
    return *player;
}

// He stands beside the hero, unless an option names a place.
void ServerSteps::bringIn(const std::string& name, const std::vector<Word>& given) {
    std::vector<Word> options = given;
    // A player who exists already keeps his progress in the tutorial.
    if (!findPlayer(world_, name)) options.insert(options.begin(), pastTutorial());
    Player& player = resident(world_, name, 1, takeSex(options));
    if (player.id() == heroId()) throw Failure(name + " is the hero");
    // With the hero at tile 10,20 he is put at 12,20 in the same copy of the map. A player who is
    // already in a scene stays where he is.
    if (const Player* const hero = findPlayer(world_, heroId()); hero && !player.inScene)
        travel(player, {hero->role->mapId, hero->role->tileX + 2, hero->role->tileY, hero->mapCopy});
    for (const Word& option : options) world_.applyOption(player, option);
    world_.game->bringOnline(player);
    if (!player.inScene) world_.scene->enter(player);
    // Comes after bringOnline(), since the player needs a guest to carry the watcher. Messages are
    // filed by name, so they can still be checked after later steps.
    player.guest->watcher = [this, name](uint16_t id, net::INetMsg& message) {
        received_[name].emplace_back(id, message);
    };
}

ServerSteps::Step ServerSteps::readOther(Line& line) {
    const std::string name = line.word("a player's name").text;
    if (line.take("received"))
        return readCheck(line, Pattern::answer, [this, name]() -> Transcripts& {
            other(name);
            return received_[name];
        });
    std::function<void()> act;
    if (line.take("leaves"))
        act = [this, name] { world_.game->takeOffline(other(name)); };
    else if (line.take("sends"))
        act = [this, name, pattern = Pattern(line, Pattern::request)] {
            // The request is handed to the game server below, which does not handle those of the
            // forum.
            if (pattern.ofForum()) throw Failure("other players do not visit the forum");
            const auto request = pattern.newRequest();
            // The word hero means the hero here too, not the player who sends.
            pattern.fill(*request, world_, heroId());
            world_.game->handle(*Ref<Guest>(other(name).guest), *request);
        };
    else
        act = [this, name, options = line.fields()] { bringIn(name, options); };
    // Just the action is wrapped by OwnTables; the wait after it runs outside.
    return [act = OwnTables::around(act)](Script& script) {
        act();
        script.pass(settling);
    };
}

} // namespace world
