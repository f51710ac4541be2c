// What the login asks of other features. Each of them fills in its answer when it is registered; as long as
// there is none, the one given here holds.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

namespace modules::login {

struct Neighbours {
    Neighbours() = delete;
    using Text = const std::string&;
    template <class Call>
    using Slot = std::function<Call>;

    // Accounts whose name and password are kept on the device, the latest first.
    struct Account {
        std::string name, password;
    };
    inline static Slot<std::vector<Account>()> accounts = [] { return std::vector<Account>(); };
    inline static Slot<void(Text name, Text password)> saveAccount = [](Text, Text) {};
    // Puts a server that was entered first in LoginData::historyServerIds, and keeps that list.
    inline static Slot<void(int32_t serverId)> saveLoginedServer = [](int32_t) {};

    // Plays music from a path below the resource folder.
    inline static Slot<void(Text track)> openSceneSound = [](Text) {};

    // A map is not in the small package that is installed: the player has to get the whole one.
    inline static Slot<void()> askFullPackage = [] {};
};

} // namespace modules::login
