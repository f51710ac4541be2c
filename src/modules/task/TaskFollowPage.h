// The main screen's panel that lists the tasks in progress, and slides out of view on request.
#pragma once

#include "ui/UiPage.h"

namespace modules::task {

// The list of followed quests.
struct TaskFollowPanel : ui::UiPage {
    virtual void refresh() = 0;
    // Brings the panel back without sliding, if the player has slid it away.
    virtual void showAtOnce() = 0;
    // With many quests its rows get lower, so that all of them fit into this height.
    virtual void setRoom(double height) = 0;
};

platform::Ref<ui::UiPage> makeTaskFollowPage();

} // namespace modules::task
