// A console on the screen for developers: a window that can be dragged about, with the latest lines.
#pragma once

#include "platform/display/Container.h"
#include "platform/text/TextField.h"

#include <vector>

namespace platform {
struct PointerEvent;
}

namespace engine {

class Debugger final : public platform::Container {
public:
    static constexpr int NORMAL = 0;  // black
    static constexpr int SERVICE = 1; // blue
    static constexpr int NOTICE = 2;  // red

    // The one console. It keeps its lines while it is not shown.
    static Debugger& getInstance();

    // Adds a line, and writes it to the program's log in any case.
    static void log(std::string_view text, int level = NORMAL);
    void clearLog();

    inline static bool useDebug = true; // whether lines are added here
    const std::vector<std::string>& logs() const { return logs_; }

    void construct() override;

private:
    void add(std::string entry);
    void drag(platform::PointerEvent& event);
    void drop();

    std::vector<std::string> logs_; // markup
    platform::Ref<platform::TextField> text_;
    platform::Point grip_; // where the window is held
};

} // namespace engine
