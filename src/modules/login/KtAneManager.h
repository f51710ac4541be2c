// The distribution channel's platform, which signs players in and takes their payments.
#pragma once

#include "platform/core/Callback.h"
#include "platform/device/DeviceService.h"

#include <string>

namespace modules::login {

class KtAneManager final : public platform::Object {
public:
    static KtAneManager& getInstance();

    // Gets the text with which the player is signed in at the gateway, once.
    using LoginCallback = platform::Callback<const std::string&>;
    void init(LoginCallback callback);
    void login();
    // Whole yuan, and the server whose account gets them. The server learns how it ended.
    void pay(uint32_t amount, const std::string& serverId);

    void construct() override;

private:
    void onStatus(platform::StatusEvent& report);

    platform::Ref<platform::DeviceService> platform_;
    LoginCallback callback_;
};

} // namespace modules::login
