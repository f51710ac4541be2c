// A picture that is a file of the resource tree. Everybody who shows it shares it; it stays loaded for a
// while after the last one let go.
#pragma once

#include "platform/core/Callback.h"
#include "platform/display/Bitmap.h"

#include <cstdint>
#include <string>

namespace widgets {

// Loads for one widget, which holds at most one picture at a time and lets go of it with its own end.
class LoadedPicture {
public:
    LoadedPicture() = default;
    LoadedPicture(const LoadedPicture&) = delete;
    LoadedPicture& operator=(const LoadedPicture&) = delete;
    ~LoadedPicture() { drop(); }

    // Lets go of the picture before. A loaded one is given to `arrived` before this returns. A widget that is
    // gone or that asked for something else meanwhile is not told.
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
