#include "platform/data/Xml.h"

#include "platform/data/Bytes.h"

namespace platform {

Ref<XmlDocument> parseXml(std::string_view text) {
    auto document = make<XmlDocument>();
    const pugi::xml_parse_result result = document->tree.load_buffer(text.data(), text.size());
    if (!result && result.status != pugi::status_no_document_element)
        throw DataError("XML, byte " + std::to_string(result.offset) + ": " + result.description());
    return document;
}

} // namespace platform
