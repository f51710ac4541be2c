// Reads a map folder's config.xml.
#pragma once

namespace platform {
struct XmlDocument;
}

namespace engine {

struct AnisisyMapData {
    AnisisyMapData() = delete;
    // Makes the document's map the current one and tells the camera its size. False, with a log line, when it
    // holds no sound grid.
    static bool analysis(const platform::XmlDocument& document);
};

} // namespace engine
