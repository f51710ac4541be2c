// What Android devices offer beyond the program. Where it is missing, everything does nothing and gives an
// empty answer.
#pragma once

#include "platform/core/Callback.h"
#include "platform/device/DeviceService.h"

#include <deque>
#include <optional>

namespace modules::device {

class AndroidAneManager final : public platform::Object {
public:
    static AndroidAneManager& getInstance();

    std::optional<std::string> getMac(); // the hardware address; none when the device hides it
    uint32_t getSystemVer();
    uint32_t getAvailableSdCardSize();

    // The device's own message box. They come one after the other; each tells how it was closed.
    using Closed = platform::Callback<const std::string&>;
    void showAlert(std::string message, std::string title, std::string button, Closed closed = {});

    // Hands a program package to the system, which asks the player and installs it. False when it cannot.
    bool insallApk(const std::string& path);
    // Ids that the device shall filter.
    void idFilter(const platform::List& ids);

    void construct() override;

private:
    struct NativeAlert {
        std::string message, title, button;
        Closed closed;
    };
    void showFirst();
    void onStatus(platform::StatusEvent& event);

    platform::Ref<platform::DeviceService> device_;
    std::deque<NativeAlert> alerts_; // only the first one is seen
};

} // namespace modules::device
