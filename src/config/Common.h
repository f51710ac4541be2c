// The program's own objects, for whoever needs to reach them from below. Start-up fills the slots.
#pragma once

#include <string_view>

namespace engine {
class CustomStageProxy;
} // namespace engine
namespace framework {
class Application;
}
namespace platform {
class Container;
}

namespace config {

// What every room may ask of the program as a whole; the room of the features fills it in.
class NativeApplication {
public:
    virtual ~NativeApplication() = default;
    virtual void exit() = 0;
    // Shows a fatal message and ends the program when it is closed.
    virtual void alertExit(std::string_view text) = 0;
    virtual bool isWifi() const = 0;

    bool needAlert = false; // a fatal message is up
};

struct Common {
    Common() = delete;

    inline static platform::Container* game = nullptr; // the root of the display; see Layers
    inline static framework::Application* app = nullptr;
    inline static engine::CustomStageProxy* stageProxy = nullptr;
    inline static NativeApplication* nativeAppExtentions = nullptr;
};

} // namespace config
