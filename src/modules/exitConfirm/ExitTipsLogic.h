// The texts of the exit reminder's rows, and where they lead.
#pragma once

#include <cstdint>
#include <string>

namespace modules::exitConfirm::ExitTipsLogic {

// Puts the count in place of the first "&" of a row's description.
std::string withCount(std::string description, int32_t count);
// Opens the feature of a reminder. An unknown id does nothing.
void gotoPage(int32_t reminderId);

} // namespace modules::exitConfirm::ExitTipsLogic
