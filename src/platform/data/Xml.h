// XML documents that can be shared and carried by events.
#pragma once

#include "platform/core/Object.h"

#include <pugixml.hpp>

#include <string_view>

namespace platform {

struct XmlDocument final : Object {
    pugi::xml_document tree;
    // The outermost element; an empty node when the document is empty.
    pugi::xml_node root() const { return tree.document_element(); }
};

// An empty text gives an empty document; one that is no XML is a DataError.
Ref<XmlDocument> parseXml(std::string_view text);

} // namespace platform
