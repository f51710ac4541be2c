// Reads a map folder's config.xml.
#pragma once

namespace platform {
struct XmlDocument;
}

namespace engine {

struct AnisisyMapData {
    AnisisyMapData() = delete;
    // Makes the document's map the current one and tells the camera its size. One without a sound grid is a
    // DataError.
    static void analysis(const platform::XmlDocument& document);
};

} // namespace engine
