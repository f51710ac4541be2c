// All servers that a client plays against, in one object:
//
//     World world;
//     world.listen();           // on ports that are free
//     world.invite();           // this program's client goes there
//     world.game->addRole("ann", "安");
#pragma once

#include "world/AccountServer.h"
#include "world/FileServer.h"
#include "world/ForumServer.h"
#include "world/Gateway.h"
#include "world/Talk.h"

namespace world {

class World {
public:
    World();

    // Port 0 takes one that is free. False, with a log line, when a port cannot be had.
    struct Ports {
        uint16_t account = 0, forum = 0, gateway = 0;
    };
    bool listen(Ports ports, const std::string& address = "127.0.0.1");
    bool listen() { return listen(Ports()); }
    // Enters the servers in the settings of this program's client.
    void invite() const;

    // For a play without a test's script: inhabitants on all maps, and some belongings for new roles. Needs
    // the static tables of the sample resources.
    void furnish();

    // Troubles for everybody who is in the game: "kick 7", "hint 5000 3 10", "strike 50", "close",
    // "break off", "drip", "bad length", "bad body"; "role ann 安" gives an account a role; "update 新"
    // offers new resources, which consist of these notes. False for other words.
    bool command(std::string_view line);

    Ref<GameServer> game;
    Ref<Scene> scene;
    Ref<Talk> talk;
    Ref<AccountServer> account;
    Ref<ForumServer> forum;
    Ref<Gateway> gateway;
    Ref<FileServer> files;
};

} // namespace world
