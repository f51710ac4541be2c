// The interface's layer: the main screen, large effects over it, and the windows on top.
#pragma once

#include "widgets/WindowManagers.h"

namespace framework {
class Application;
}

namespace widgets {

class UiContainer final : public platform::Container {
public:
    enum Part {
        MAIN, // main screen, login, notices: the first child
        EFFECTS,
        PANEL, // holds the others, from the ground up:
        ITEM_NOTICES,
        WINDOWS,
        ALERT_PAGES,
    };
    // Null while there is no display, as in tests.
    static platform::Container* get(Part part);

    // Chooses the interface's style and sets the look of message boxes. Called once, after the display layers
    // exist and before any widget is made.
    void initialize();

    void construct() override;

private:
    platform::Ref<platform::Container> parts_[6];
};

// The controllers of the windows, in the order in which they are registered.
void addNormalWindowManager(framework::Application& application);
void addMiniWindowManager(framework::Application& application);
void addPanelManager(framework::Application& application);

} // namespace widgets
