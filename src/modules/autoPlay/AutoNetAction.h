// Saves the settings: those of auto-play on the device, the others on the server.
#pragma once

namespace modules::autoPlay::AutoNetAction {

// Makes the edited auto-play settings the saved ones. Does nothing unless an edit is under way.
// False when the device could not keep them.
bool saveData();
// Tells the server whether others may add the hero as a friend.
void saveSeverData();
void setLowFlow(bool on);

} // namespace modules::autoPlay::AutoNetAction
