// Short lines that tell the player what became of what he did. Up to three are seen at a time; the hints tab
// of the chat keeps them.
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
    // Forgets the lines that still wait.
    static void dispose();
};

// A line on its way through the framework: HintEventList::GAME_HINT_SHOW.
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

// Shows lines that come as events, and a red one at the upper edge for those of
// HintEventList::GLOBAL_HINT_SHOW.
void addHintController(framework::Application& application);

} // namespace widgets
