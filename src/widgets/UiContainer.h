// The interface's layer: the main screen, large effects over it, and the windows on top.
#pragma once

#include "platform/display/Container.h"

namespace widgets {

class UiContainer final : public platform::Container {
public:
    // Settles the interface's style and the looks of message boxes. Called once, when the display layers are
    // there and before any widget is made.
    void initialize();
};

} // namespace widgets
