// Hints: short messages that tell the player the result of an action. Up to three are shown at a time, and
// the chat's hints tab keeps them.
//
//     HintView::hint("铜币不足");
#pragma once

#include "framework/Observer.h"

#include <string_view>

namespace framework {
class Application;
}

namespace widgets {

struct HintView {
    HintView() = delete;

    static void hint(std::string_view markup);
    // Drops the hints that are still queued.
    static void dispose();
};

// The argument of HintEventList::GAME_HINT_SHOW.
struct HintVo : platform::Object {
    explicit HintVo(std::string_view markup = "") : des(markup) {}
    std::string des;
};

struct HintLogic {
    HintLogic() = delete;

    static constexpr std::string_view HINT_COLOR_YELLOW = "FFFF00";
    static constexpr std::string_view HINT_COLOR_RED = "FF0000";
    static constexpr std::string_view HINT_COLOR_GREEN = "00FF00";
    static constexpr std::string_view HINT_COLOR_WHITE = "FFFFFF";

    // Shows a line in a colour.
    static void showHint(std::string_view text, std::string_view colour = HINT_COLOR_YELLOW);
};

// Registers the controller that shows hints raised as events, and the red banner for
// HintEventList::GLOBAL_HINT_SHOW.
void addHintController(framework::Application& application);

} // namespace widgets
