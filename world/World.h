// All servers that a client plays against, in one object, and the functions with which a feature joins them
// (README.md).
//
//     World world;
//     world.listen();           // on free ports
//     world.invite();           // points this program's client at them
//     world.game->addRole("ann", "安");
#pragma once

#include "platform/core/Signal.h"
#include "platform/script/Line.h"
#include "world/AccountServer.h"
#include "world/FileServer.h"
#include "world/ForumServer.h"
#include "world/Gateway.h"
#include "world/Scene.h"

namespace world {

using platform::script::Line;
using platform::script::Word;

// The parameters of a small action or a script. One that was not sent reads as 0.
using Params = net::Checked<int32_t>;

// What an NPC says to a player. Every feature may add to it before it is sent.
struct Dialog {
    struct Option {
        int32_t id;
        std::string label; // "[14]…" has colour 1 and kind 4
        std::function<void(Player&)> chosen;
    };
    std::vector<std::string> texts;
    std::vector<Option> options;
    bool shown = true; // false when a feature opens a window of its own instead
};

class World {
public:
    using Handler = std::function<void(Player&)>;
    using ActionHandler = std::function<void(Player&, const Params&)>;

    World(); // adds all features
    ~World();
    World(const World&) = delete;

    // Running the servers

    // Port 0 takes a free one. False when a port is taken.
    struct Ports {
        uint16_t account = 0, forum = 0, gateway = 0;
    };
    bool listen(Ports ports, const std::string& address = "127.0.0.1");
    bool listen() { return listen(Ports()); }
    // Writes the servers' addresses into the settings of this program's client.
    void invite() const;
    // Fills the maps, and gives new roles their belongings from now on. Needs the static tables.
    void furnish();
    // Runs a command such as "kick 7". False for an unknown one; bad arguments throw a script::Failure.
    bool command(std::string_view line);
    // Applies an option such as level=40 to a player. An unknown one throws a script::Failure.
    void applyOption(Player& player, const Word& option);
    // Turns a new role into the veteran.
    void makeVeteran(Player& player) { signals.veteran(player); }

    // Answers. A second answer to the same request throws std::logic_error.

    // handler(Player&, const Vo&) gets all requests with an id, or those with one value of the action field.
    template <class Vo, class Function>
    void answer(uint16_t id, Function handler) {
        game->answers.add<Vo>({id}, forPlayer<Vo>(std::move(handler)));
    }
    template <class Vo, class Function>
    void answer(uint16_t id, int32_t action, Function handler) {
        game->answers.add<Vo>({id, action}, forPlayer<Vo>(std::move(handler)));
    }
    void loginAction(int32_t action, Handler handler);
    void smallAction(int32_t action, ActionHandler handler);
    // For a small action that features share by its first parameter; `params` still begins with that.
    void smallAction(int32_t action, int32_t first, ActionHandler handler);
    // `params` holds what follows the script's number. The answer tells success unless the handler sends one:
    // where the client reads the result, a refusal is sendScript(player, number, {}, 1).
    void script(int32_t number, ActionHandler handler);
    // What using an item of that type does; others are refused. The handler takes the item away itself.
    using ItemHandler = std::function<void(Player&, config::ItemVo&, int32_t amount)>;
    void itemUse(int32_t type, ItemHandler handler);
    const ItemHandler* findItemUse(int32_t type) const;

    // Commands and options. A name that exists already throws std::logic_error.

    // Runs once for each player whose client is connected, with the words that follow the name.
    void addCommand(const std::string& name, std::function<void(Player&, Line&)> handler);
    // Runs once, with the text that follows the name.
    void addServerCommand(const std::string& name, std::function<void(const std::string&)> handler);
    // An option NAME=VALUE of a script's `hero` and of the command "set".
    void heroOption(const std::string& name, std::function<void(Player&, const Word& value)> handler);

    // Listeners, called in the order of the features' file names.

    void onFurnish(std::function<void()> listener); // once, when the tables are loaded
    void newcomer(Handler listener);                // for every new role
    void veteran(Handler listener);                 // after that, for the veteran
    void onLogin(Handler listener);                 // the hero's record has been sent
    void onLogout(Handler listener);
    void onEnterMap(Handler listener);
    void onLevelUp(Handler listener);
    void onNewDay(Handler listener);                                   // at midnight, for every player
    void onKill(std::function<void(Player&, const Figure&)> listener); // also for what is gathered
    void onTalk(std::function<void(Player&, const Figure& npc, Dialog&)> listener);

    // A feature's data that belongs to no single player, such as the guilds.
    template <class T>
    T& state() {
        return states_.get<T>();
    }

    // Wraps handler(Player&, const Vo&) for the table of answers.
    template <class Vo, class Function>
    Answers::Answer forPlayer(Function handler) {
        return [this, handler = std::move(handler)](Guest& guest, const net::SendVo& request) {
            if (const auto player = game->playerOf(guest)) handler(*player, dynamic_cast<const Vo&>(request));
        };
    }

    // The servers raise these for the listeners above.
    struct {
        platform::Signal<> furnish;
        platform::Signal<Player&> newcomer, veteran, login, logout, enterMap, levelUp, newDay;
        platform::Signal<Player&, const Figure&> kill;
        platform::Signal<Player&, const Figure&, Dialog&> talk;
    } signals;
    bool furnished = false;

    Ref<GameServer> game;
    Ref<Scene> scene;
    Ref<AccountServer> account;
    Ref<ForumServer> forum;
    Ref<Gateway> gateway;
    Ref<FileServer> files;

private:
    States states_;
    std::map<std::string, std::function<void(const std::string&)>> commands_;
    std::map<std::string, std::function<void(Player&, const Word&)>> options_;
    std::map<int32_t, ItemHandler> itemUses_;
};

} // namespace world
