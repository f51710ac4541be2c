// The way from the running game back to the login, without a new start of the program.
#pragma once

#include <functional>

namespace modules::logout {

class LoginOutManager {
public:
    static LoginOutManager& getInstance();

    // Leaves the account and game servers. Nobody tries to get back.
    void disconnectSocket();
    // That, then takes down the world and all windows, forgets the account, and shows the login.
    void loginOut();

    // What features take down before the figures and records go: pointers of the tutorial, running notices.
    inline static std::function<void()> disposeNotices = [] {};
};

// Lets others leave the game, too: whoever fetches the full package.
void offerLogout();

} // namespace modules::logout
