// Begins the tutorial's current steps: walks to a task, presents a gift or announces a feature, and then lets
// the views show their highlights.
#pragma once

namespace modules::game {

void updateGuideCommand();

} // namespace modules::game
