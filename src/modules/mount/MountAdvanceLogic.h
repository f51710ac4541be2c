// Whether the current mount can be blessed once more, and the automatic loops that go on while it can.
#pragma once

namespace framework {
class Application;
}

namespace modules::mount {

namespace MountAdvanceLogic {

// Missing items are bought: for an advance with gift money and ingots, for a fly-up with ingots only.
bool isCanMountBless(bool showHint = false);
bool isCanMountImmortal(bool showHint = false);

// For leaving a tab: a loop that runs is stopped with a hint, and the mount pages redraw.
void cancelAutoBlessing();
void cancelAutoImmortal();

} // namespace MountAdvanceLogic

// Lets the answers to blesses drive the loops.
void addCommands(framework::Application& application);

} // namespace modules::mount
