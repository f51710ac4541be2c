// The picture that stands for a key without one: striped, so that it cannot be overlooked, with the key on
// it.
#pragma once

#include "platform/display/Bitmap.h"

#include <optional>
#include <string>

namespace ui {

platform::Ref<platform::Bitmap> placeholder(std::string_view key);
// The key for which a picture stands; nothing when it is no placeholder.
std::optional<std::string> placeholderKey(const platform::Bitmap& picture);

} // namespace ui
