// The interface's pictures by key, as widgets ask for them. The store of bitmaps fills the hook; a key
// without a picture shows a placeholder that names it.
#pragma once

#include "platform/display/Bitmap.h"

#include <functional>
#include <string_view>

namespace ui {

struct Skins {
    Skins() = delete;

    // Finds a picture, or null. Until the store sets its own, the pictures that are compiled in are found.
    using Source = std::function<platform::Ref<platform::Bitmap>(std::string_view key)>;
    static void setSource(Source source);

    // Never null.
    static platform::Ref<platform::Bitmap> get(std::string_view key);
    // A striped picture with the key on it.
    static platform::Ref<platform::Bitmap> placeholder(std::string_view key, int width = 96, int height = 40);
};

} // namespace ui
