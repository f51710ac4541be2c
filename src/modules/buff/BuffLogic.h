// Fills a buff's strengths into the description of its row.
//
// "@2@" stands for a strength, "@3@" for a strength in hundredths, "&1&" for the component with the key 1.
#pragma once

#include <string>

namespace config {
struct BuffVo;
}

namespace modules::buff::BuffLogic {

// A buff with a list of strengths gives one to each marker in turn, and leaves further markers as they are.
std::string describe(const config::BuffVo& buff, std::string text);

} // namespace modules::buff::BuffLogic
