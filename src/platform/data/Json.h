// JSON text, both ways.
#pragma once

#include "platform/data/Value.h"

namespace platform {

// Objects become records, arrays lists. Text that is no JSON, or is nested too deeply, is a DataError.
Value parseJson(std::string_view text);
std::string jsonText(const Value& value);

} // namespace platform
