// An element of one of the documents that are compiled in. Whatever is absent reads as 0, "" or an element
// without anything in it.
//
//     const Element chat = WindowsConfig::configXML()["chat"];
//     label->setSize(chat["output"].fontSize());
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace pugi {
struct xml_node_struct;
}

namespace config {

class Element {
public:
    explicit Element(pugi::xml_node_struct* node = nullptr) : node_(node) {}

    // The first child of that name; the one for the interface's style: "bar1" is "bar1Large" or "bar1Small".
    Element operator[](std::string_view name) const;
    Element styled(std::string_view name) const;
    std::vector<Element> children() const;
    std::string name() const;
    explicit operator bool() const { return node_; }

    // What an attribute holds or else the text of a child; without a name the element's own text.
    std::string text(std::string_view name = {}) const;
    double number(std::string_view name = {}) const;
    int32_t integer(std::string_view name = {}) const;
    uint32_t colour(std::string_view name = "fontColor") const;
    // A nominal font size in pixels of this screen.
    uint32_t fontSize(std::string_view name = "fontSize") const;

private:
    pugi::xml_node_struct* node_;
};

} // namespace config
