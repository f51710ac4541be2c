// How the program behaves on a device: it keeps the screen awake, and the back key asks before it ends
// everything.
#pragma once

#include "config/Common.h"
#include "platform/core/Object.h"

namespace platform {
struct Event;
}

namespace modules::update {

class NativeApplictionExtensions final : public platform::Object, public config::NativeApplication {
public:
    void construct() override;

    void exit() override;
    void alertExit(std::string_view text) override;
    bool isWifi() const override;

private:
    void onKey(platform::Event& event);
};

} // namespace modules::update
