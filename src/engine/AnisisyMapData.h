// Reads a map folder's config.xml.
#pragma once

#include <string_view>

namespace engine {

struct AnisisyMapData {
    AnisisyMapData() = delete;
    // Makes the document's map the current one and tells the camera its size. False, with a log line, when
    // the text is no sound document.
    static bool analysis(std::string_view document);
};

} // namespace engine
