// Brings the player back after a lost connection, and tells him why a server threw him out.
#pragma once

#include "framework/Observer.h"
#include "net/messages/LoginMessages.h"
#include "platform/core/Clock.h"
#include "platform/core/Signal.h"

namespace modules::login {

class ReconnectController final : public framework::Observer {
public:
    static constexpr std::string_view NAME = "ReconnectController";
    static constexpr uint32_t TIME_INTERVAL = 5;       // seconds before each attempt
    static constexpr uint32_t MAX_RECONNECT_TIME = 60; // attempts

    ReconnectController() : Observer(std::string(NAME)) {}
    framework::EventList localEvents() override;

    // An attempt begins: the figures in view have to go.
    inline static platform::Signal<> began;

    // A server has thrown the player out for good: a message tells him why.
    static bool thrownOut();
    // The hero was played elsewhere, where he may have lost anything, or another one takes his place. The
    // login asks for everything as the first one did.
    static void forgetBelongings();

    // How many attempts count as made.
    void setReconentTime(uint32_t attempts) { attempts_ = attempts; }

private:
    void onReconnectionHandler();
    void onKickPlayerHandler(platform::Ref<net::KickPlayerReceVo> kick);
    // False when there is nothing to come back to, or no attempt is left.
    bool begin();
    void countDown();

    uint32_t attempts_ = 0;
    uint32_t ticks_ = 0;
    platform::Clock::Timer countdown_ = 0;
};

} // namespace modules::login
