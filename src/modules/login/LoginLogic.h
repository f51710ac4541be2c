// The rules of logging in.
#pragma once

#include "modules/login/LoginData.h"

namespace net {
struct AccLoginReceiveVo;
}

namespace modules::login {

struct LoginLogic {
    LoginLogic() = delete;

    // What the account server answers in place of a ticket.
    static constexpr uint32_t ERROR_PASSWORD = 1;
    static constexpr uint32_t UNKNOW_SERVER = 10;
    static constexpr uint32_t ERROR_BAN = 12;
    static constexpr uint32_t ERROR_BANPASSWOR = 13;
    static constexpr uint32_t ERROR_BUSY = 20;
    static constexpr uint32_t ERROR_FULL = 21;
    static constexpr uint32_t ERROR_DATABASE = 999;
    // What the player is told; empty for a ticket.
    static std::string_view errorText(uint32_t code);
    // Trying again would not help.
    static bool isFinal(uint32_t code);
    // True for a ticket; else tells the player.
    static bool loginAccountError(uint32_t code);

    // Keeps the ticket, and the game server that it opens. False when the account is not let in.
    static bool anaysisServerAcc(const net::AccLoginReceiveVo& answer);

    // Takes the gateway's list: an array of server entries.
    static void setServerList(const platform::Value& list);
    static const ServerEntry* getServer(int32_t id); // null when it is not in the list

    // The gateway has let the account in to a server: settles where and how it logs in there.
    static void chooseServer(const ServerEntry& server, const std::string& account,
                             const std::string& password);

    // Whether a new role may be called so; else tells the player why not. The name has no blanks around it.
    static bool createNameLimit(std::string_view name);
    // A name made of the words in GameConfig::configXML(); sex 0 is a man's. It is not tested.
    static std::string getRandomName(int32_t sex);
};

// What the switches of the chosen server open.
struct OpenLogic {
    OpenLogic() = delete;
    static void ansisyOpen();
};

} // namespace modules::login
