// Loads a picture from the resource tree. Pictures are shared, and stay cached for a while after their last
// use.
#pragma once

#include "platform/core/Callback.h"
#include "platform/display/Bitmap.h"

#include <cstdint>
#include <string>

namespace widgets {

// The path of a picture file: "icon/1001" gives "resource/icon/1001.img".
std::string imageUrl(std::string_view name);

// A widget's hold on at most one picture, released with the widget.
class LoadedPicture {
public:
    LoadedPicture() = default;
    LoadedPicture(const LoadedPicture&) = delete;
    LoadedPicture& operator=(const LoadedPicture&) = delete;
    ~LoadedPicture() { drop(); }

    // Releases the previous picture. If the new one is cached, `arrived` runs before this returns. It does
    // not run if the owner has ended or has asked for another picture meanwhile.
    using Arrived = std::function<void(const platform::Ref<platform::Bitmap>&)>;
    void load(const platform::Object* owner, const std::string& url, Arrived arrived,
              std::function<void()> failed = {});
    void drop();
    const std::string& url() const { return url_; }

private:
    std::string url_; // as long as it is held
    uint64_t request_ = 0;
};

} // namespace widgets
