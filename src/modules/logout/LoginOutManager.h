// The way from the running game back to the login, without a new start of the program.
#pragma once

namespace modules::logout {

class LoginOutManager {
public:
    static LoginOutManager& getInstance();

    // Leaves the account and game servers. Nobody tries to get back.
    void disconnectSocket();
    // That, then takes down the world and all windows, forgets the account, and shows the login.
    void loginOut();
};

} // namespace modules::logout
