// How the program behaves on a device. In the background it is silent and its settings are safe; the back key
// asks before it ends everything.
#pragma once

#include "config/Common.h"
#include "platform/core/Object.h"

namespace platform {
struct Event;
}
namespace ui {
class Alert;
}

namespace modules::device {

// A message box with which the program ends: however it is answered, and whatever else wants to be shown.
void showLast(const std::string& title, const std::string& text, uint32_t button,
              const std::string& label = "");

class NativeApplictionExtensions final : public platform::Object, public config::NativeApplication {
public:
    void construct() override;

    void exit() override;
    void alertExit(std::string_view text) override;
    bool isWifi() const override;

private:
    void onKey(platform::Event& event);

    platform::Weak<ui::Alert> question_; // whether to end the program
};

} // namespace modules::device
