// The interface's pictures by their keys: those compiled into the program, there from the first frame on, and
// those of the two atlases that start-up reads.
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

    // The picture of a key: everybody shows the same one, so nobody draws into it. Keys of compiled-in
    // pictures are matched exactly, those of the atlases in any letter case. A key without a picture gives
    // one that tells the key.
    platform::Ref<platform::Bitmap> getEmbedInstance(std::string_view key);
    // A copy for who wants to draw into it.
    platform::Ref<platform::Bitmap> getEmbedResource(std::string_view key);
    // Puts a picture under exactly that key.
    void addEmbedInstance(platform::Ref<platform::Bitmap> picture, std::string key);
    // Lets go of a compiled-in picture until it is asked for again. Those of the atlases stay, unless
    // GameConfig::isLoginOutR is off.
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
