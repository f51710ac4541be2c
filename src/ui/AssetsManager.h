// Finds the interface's pictures by key: the compiled-in ones, which are available from the first frame, and
// those of the two atlases that are loaded at start-up.
//
//     make<NineSlice>(AssetsManager::getInstane().getEmbedInstance("SubBg3"), embedded::skinGrid("SubBg3"))
#pragma once

#include "platform/core/Callback.h"
#include "platform/display/Bitmap.h"

#include <string>
#include <unordered_map>

namespace ui {

class AssetsManager {
public:
    static AssetsManager& getInstane();

    // The shared picture of a key; callers must not draw into it. Keys of compiled-in pictures are
    // case-sensitive, those of the atlases are not. An unknown key gives a placeholder that shows the key.
    platform::Ref<platform::Bitmap> getEmbedInstance(std::string_view key);
    // A private copy that the caller may draw into.
    platform::Ref<platform::Bitmap> getEmbedResource(std::string_view key);
    // Puts a picture under exactly that key.
    void addEmbedInstance(platform::Ref<platform::Bitmap> picture, std::string key);
    // Drops a compiled-in picture from the cache. Atlas pictures are kept unless GameConfig::isLoginOutR is
    // off.
    void distory(std::string_view key);
    void distory(std::initializer_list<std::string_view> keys) {
        for (const std::string_view key : keys) distory(key);
    }

    // Reads the atlases: the common one, then that of the interface's style, whose pictures replace others
    // of the same key. What is missing or damaged is logged and left out; the callback comes in any case.
    void initUiResource(platform::Callback<> onComplete);

private:
    platform::Ref<platform::Bitmap> find(std::string_view key);

    std::unordered_map<std::string, platform::Ref<platform::Bitmap>> cache_; // atlas keys in lower case
    std::unordered_map<std::string, platform::Ref<platform::Bitmap>> placeholders_;
};

} // namespace ui
