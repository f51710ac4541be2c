#include "platform/device/DeviceServices.h"

#include "platform/Runtime.h"
#include "platform/core/Log.h"
#include "platform/device/DeviceInfo.h"
#include "platform/device/VoiceRecorder.h"

#include <SDL.h>
#include <glib.h>

namespace platform {

namespace {

const Value& at(const List& arguments, size_t index) {
    static const Value none;
    return index < arguments.size() ? arguments[index] : none;
}

struct AndroidUtilities : DeviceService {
    explicit AndroidUtilities(std::string folder) : folder(std::move(folder)) {}
    std::string folder;

    bool available() const override { return true; }
    Value call(std::string_view name, const List& arguments) override {
        if (name == "getMac") {
            const std::string address = hardwareAddress();
            return address.empty() ? Value() : Value(address);
        }
        if (name == "getSystemVer") return systemVersion();
        if (name == "getAvailableSdCardSize") return static_cast<uint32_t>(freeStorage(folder) >> 20);
        const bool seen = runtime().isOpen() && !runtime().options().headless;
        if (name == "showAlert") {
            const std::string message = at(arguments, 0).text(), title = at(arguments, 1).text(),
                              button = at(arguments, 2).text();
            const SDL_MessageBoxButtonData close{SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, 0, button.c_str()};
            const SDL_MessageBoxData box{0, nullptr, title.c_str(), message.c_str(), 1, &close, nullptr};
            int pressed = 0;
            if (!seen || SDL_ShowMessageBox(&box, &pressed) != 0) logInfo(title + ": " + message);
            report("alertClosed", "0");
        }
        if (name == "intallApk" && seen) {
            // SDL leaves it to this program, and does not notice when it is missing.
            const std::unique_ptr<char, void (*)(void*)> opener(g_find_program_in_path("xdg-open"), g_free);
            return opener && SDL_OpenURL(("file://" + at(arguments, 0).text()).c_str()) == 0;
        }
        return {};
    }
};

struct ChannelStandIn : DeviceService {
    explicit ChannelStandIn(std::string player) : player(std::move(player)) {}
    std::string player;

    bool available() const override { return true; }
    Value call(std::string_view name, const List& arguments) override {
        if (name == "login") report("loginInfo", player);
        // The first two arguments, the program's id and key, are nobody's business.
        if (name == "pay") {
            logInfo("paid " + at(arguments, 4).text() + " for " + at(arguments, 2).text());
            standInPayment(at(arguments, 4).integer());
        }
        return {};
    }
};

} // namespace

void offerDeviceServices(const DeviceServiceOptions& options) {
    DeviceService::offer("android", [=] { return make<AndroidUtilities>(options.folder); });
    DeviceService::offer("recordANE", [] { return make<VoiceRecorder>(); });
    DeviceService::offer("Nolva8ane", [=] { return make<ChannelStandIn>(options.player); });
}

} // namespace platform
