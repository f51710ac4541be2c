// Manages what floats over the game besides windows: hides the detail box on a touch elsewhere, and removes
// message boxes and notices when all windows are closed.
#pragma once

#include "widgets/WindowManagers.h"

namespace platform {
struct PointerEvent;
}

namespace widgets {

class PanelManager : public Mediator {
public:
    using Mediator::Mediator; // its view holds all windows and alert pages
    void construct() override;
    framework::EventList localEvents() override;

private:
    void press();
    void closeAll();
};

} // namespace widgets
