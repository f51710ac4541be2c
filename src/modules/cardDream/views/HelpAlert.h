// The pop-up in which the hero asks friends and guild members to help against the boss of his last fight.
#pragma once

namespace modules::cardDream {

void showHelpAlert();

} // namespace modules::cardDream
