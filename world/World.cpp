/*
 * Ties the servers together and keeps the tables through which features take part in the game. The
 * constructor builds the servers and then lets the features register answers, commands, hero
 * options, item uses and listeners. After that listen() opens the ports, invite() passes the
 * addresses to the client in this process, and furnish() fills the maps, in that order. Requests
 * reach a feature through the game server's table of answers, typed lines through command(), and
 * events through the signals, whose listeners are registered under the game server.
 */
#include "world/World.h"

#include "config/GameConfig.h"
#include "config/Settings.h"
#include "net/messages/SmallActionMessages.h"
#include "world/OwnTables.h"

namespace world {

using net::PlayerSmallActionSendVo;
using net::Protocol;
using platform::script::Failure;

void addServices(World& world);
void addFallbacks(World& world);
void addFeatures(World& world); // written by the build: calls addNAME for each features/NAME.cpp

// emplace leaves an existing entry as it is and reports false, so a second registration throws
// instead of quietly replacing the first handler.
template <class Table>
static void addOnce(Table& table, const typename Table::key_type& key, typename Table::mapped_type handler,
                    const std::string& what) {
    if (!table.emplace(key, std::move(handler)).second) throw std::logic_error(what + " exists already");
}

// Members are built in the order of their declaration, not of this list: `game` must stay declared
// before `account`, and `account` before `gateway`, because each is passed to the next. The
// private tables exist too by the time the body runs, so features can register in it.
World::World()
    : game(platform::make<GameServer>(*this)),
      scene(platform::make<Scene>(*this)),
      account(platform::make<AccountServer>(game)),
      forum(platform::make<ForumServer>()),
      gateway(platform::make<Gateway>(account)),
      files(platform::make<FileServer>()) {
    addServices(*this);
    addFallbacks(*this);
    addFeatures(*this);
}

// The game server owns the features' timers and listeners, which refer to this object.
World::~World() {
    // This runs before the members are destroyed, so the tables and feature states still exist
    // while the servers shut down.
    game->dispose();
    scene->dispose();
}

// Starts the servers in turn and stops at the first that fails, so the gateway learns the file
// server's addresses only when the whole row is listening.
bool World::listen(Ports ports, const std::string& address) {
    // The game and file servers are not in Ports and get port 0, a free one.
    if (!game->listen(0, address) || !account->listen(ports.account, address) ||
        !forum->listen(ports.forum, address) || !gateway->listen(ports.gateway, address) ||
        !files->listen(0, address))
        return false;
    // The file server's port is settled by listening, so its URL can't be asked for earlier.
    for (const char* use : {"clientUrl", "resourceUrl", "download_url"})
        gateway->versions->set(use, files->url());
    gateway->versions->set("upload_url", files->uploadUrl());
    return true;
}

// Call it after listen(), which settles the ports. The settings belong to the whole process, so
// with two worlds the last to invite wins.
void World::invite() const {
    config::GameConfig::httpUrl = gateway->url();
    config::settings().packageKey = files->publicKey();
    config::GameConfig::accSocketIp = account->address();
    config::GameConfig::accSocketPort = account->port();
    config::GameConfig::postBarIp = forum->address();
    config::GameConfig::postBarPort = forum->port();
}

void World::furnish() {
    // Set before the maps are filled and the listeners run, so that both already see a furnished
    // world. The listeners come last and find the maps populated.
    furnished = true;
    scene->populate();
    signals.furnish();
}

bool World::command(std::string_view line) {
    // Without a space find() gives npos, and the whole line is the name.
    const std::string name(line.substr(0, line.find(' ')));
    const auto found = commands_.find(name);
    if (found == commands_.end()) return false;
    const OwnTables tables;
    // For "kick 7" the text starts at 5 and is "7". For a bare "kick", min() holds the start at 4,
    // the end of the line, which gives an empty text; 5 would make substr throw.
    found->second(std::string(line.substr(std::min(name.size() + 1, line.size()))));
    return true;
}

void World::applyOption(Player& player, const Word& option) {
    const auto found = options_.find(option.key);
    if (found != options_.end()) return found->second(player, option);
    // The message lists the registered names, in the map's alphabetical order, so that a mistyped
    // script can be corrected.
    std::string names;
    for (const auto& [name, handler] : options_) names += " " + name;
    throw Failure(option.shown() + " is no option of a hero; there are:" + names);
}

void World::loginAction(int32_t action, Handler handler) {
    answer<net::MsgLoginActionVo>(Protocol::MSG_LOGIN_ACTION, action,
                                  [handler](Player& player, const auto&) { handler(player); });
}

// Both forms of smallAction end here and differ just in the key: two numbers, or three when the
// first parameter selects the handler as well. forPlayer drops requests from a guest who has no
// player yet.
static void addSmallAction(World& world, const RequestKey& key, World::ActionHandler handler) {
    const auto answer = [handler](Player& player, const PlayerSmallActionSendVo& request) {
        handler(player, request.params);
    };
    world.game->answers.add<PlayerSmallActionSendVo>(key, world.forPlayer<PlayerSmallActionSendVo>(answer));
}

void World::smallAction(int32_t action, ActionHandler handler) {
    addSmallAction(*this, {Protocol::PLAYER_SMALL_ACTION, action}, std::move(handler));
}

void World::smallAction(int32_t action, int32_t first, ActionHandler handler) {
    addSmallAction(*this, {Protocol::PLAYER_SMALL_ACTION, action, first}, std::move(handler));
}

void World::itemUse(int32_t type, ItemHandler handler) {
    addOnce(itemUses_, type, std::move(handler), "a use of item " + std::to_string(type));
}

// The pointer leads into a std::map, so it stays valid when more item uses are added. Null means
// that no feature handles the type.
const World::ItemHandler* World::findItemUse(int32_t type) const {
    const auto found = itemUses_.find(type);
    return found == itemUses_.end() ? nullptr : &found->second;
}

// Wraps the handler in a server command, so both kinds share one table of names.
void World::addCommand(const std::string& name, std::function<void(Player&, Line&)> handler) {
    addServerCommand(name, [this, handler](const std::string& text) {
        // Loops over a copy, since a handler may disconnect a guest and so change the list.
        for (const auto& guest : std::vector(game->guests())) {
            const auto player = game->playerOf(*guest);
            if (!player) continue;
            // Reading uses up the words, so each player gets a fresh Line.
            Line arguments(text);
            handler(*player, arguments);
            // Only the handler knows how many words it takes, so the check for leftovers has to
            // follow it.
            if (!arguments.atEnd()) throw Failure(arguments.peek()->shown() + " is one word too many");
        }
    });
}

void World::addServerCommand(const std::string& name, std::function<void(const std::string&)> handler) {
    addOnce(commands_, name, std::move(handler), "the command " + name);
}

void World::heroOption(const std::string& name, std::function<void(Player&, const Word&)> handler) {
    addOnce(options_, name, std::move(handler), "the option " + name);
}

void World::onFurnish(std::function<void()> listener) {
    signals.furnish.on(game.get(), std::move(listener));
}

void World::newcomer(Handler listener) {
    signals.newcomer.on(game.get(), std::move(listener));
}

void World::veteran(Handler listener) {
    signals.veteran.on(game.get(), std::move(listener));
}

void World::onLogin(Handler listener) {
    signals.login.on(game.get(), std::move(listener));
}

void World::onLogout(Handler listener) {
    signals.logout.on(game.get(), std::move(listener));
}

void World::onEnterMap(Handler listener) {
    signals.enterMap.on(game.get(), std::move(listener));
}

void World::onLevelUp(Handler listener) {
    signals.levelUp.on(game.get(), std::move(listener));
}

void World::onNewDay(Handler listener) {
    signals.newDay.on(game.get(), std::move(listener));
}

void World::onKill(std::function<void(Player&, const Figure&)> listener) {
    signals.kill.on(game.get(), std::move(listener));
}

// The Dialog comes by reference, so a listener sees and can change what earlier ones put into it.
void World::onTalk(std::function<void(Player&, const Figure&, Dialog&)> listener) {
    signals.talk.on(game.get(), std::move(listener));
}

} // namespace world
