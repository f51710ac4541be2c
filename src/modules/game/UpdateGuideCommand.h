// Begins the tutorial's current steps: walks to a task, presents a gift or announces a feature, and then lets
// the views show their highlights.
#pragma once

#include "framework/SimpleCommand.h"

namespace modules::game {

struct UpdateGuideCommand final : framework::SimpleCommand {
    void execute(const framework::Value& unused) override;
};

} // namespace modules::game
