/*
 * Embedded XML documents are parsed on first use and read through Element, a thin handle on a
 * pugixml node. Lookups go by child or attribute name, with the style's name added where a measure
 * depends on it, and the texts found are converted to numbers, colours or font sizes. The style
 * and the font sizes follow from the stage width and dpi in Config, so chooseStyle has to run
 * after those are set and before styled keys are read.
 */
#include "config/UiConfig.h"

#include "config/Config.h"
#include "config/GameConfig.h"
#include "embedded/Embedded.h"
#include "platform/core/Numbers.h"
#include "platform/data/Xml.h"

namespace config {

namespace {

// Read once, kept to the end.
template <class Config>
Element document(std::string_view name) {
    // Config serves only to give each caller its own static; a later call with the same Config
    // ignores its name. The tree must outlive the Elements, which merely point into it.
    static const auto xml = platform::parseXml(embedded::text(name));
    return Element(xml->root().internal_object());
}

} // namespace

Element GameConfig::configXML() {
    return document<GameConfig>("GameConfig");
}

Element WindowsConfig::configXML() {
    return document<WindowsConfig>("WindowsConfig");
}

Element UiTreeConfig::configXML() {
    return document<UiTreeConfig>("UiTreeConfig");
}

int32_t WindowsConfig::byStyle(int32_t small, int32_t large) {
    const std::string& style = UiConfig::getStyle();
    return style == UiConfig::MAIN_UI_SMALL ? small : style == UiConfig::MAIN_UI_LARGE ? large : 0;
}

void UiConfig::chooseStyle() {
    // Both conditions must hold, and a stage of exactly 960 stays small.
    MAIN_UI_SYTLE = Config::STAGEWIDTH > 960 && Config::dpi >= 260 ? MAIN_UI_LARGE : MAIN_UI_SMALL;
}

uint32_t UiConfig::getFontSize(uint32_t size) {
    const uint32_t pixels = size * static_cast<uint32_t>(Config::dpi) / BASE_DPI;
    // Odd sizes go up by one: 18 at 240 dpi gives 21, then 22. A result below 12 becomes 12.
    return std::max(12u, pixels + pixels % 2);
}

double UiConfig::getScale() {
    return Config::dpi / 150.0;
}

static pugi::xml_node at(pugi::xml_node_struct* node) {
    return pugi::xml_node(node);
}

Element Element::operator[](std::string_view name) const {
    // A missing child yields an Element on a null node, which pugixml answers with null nodes and
    // empty texts, so lookups can be chained without checks.
    return Element(at(node_).child(std::string(name).c_str()).internal_object());
}

Element Element::styled(std::string_view name) const {
    // Under the large style, "icon" looks up "iconLarge"; there is no fallback to the bare name.
    return (*this)[std::string(name) + UiConfig::getStyle()];
}

std::vector<Element> Element::children() const {
    std::vector<Element> all;
    for (const pugi::xml_node child : at(node_).children())
        if (child.type() == pugi::node_element) all.emplace_back(child.internal_object());
    return all;
}

std::string Element::name() const {
    return at(node_).name();
}

std::string Element::text(std::string_view name) const {
    if (name.empty()) return at(node_).child_value();
    const std::string key(name);
    // An attribute wins over a child element of the same name, even when its value is empty.
    if (const pugi::xml_attribute attribute = at(node_).attribute(key.c_str())) return attribute.value();
    return at(node_).child_value(key.c_str());
}

double Element::number(std::string_view name) const {
    return platform::parseNumber(text(name));
}

int32_t Element::integer(std::string_view name) const {
    return platform::toInt(number(name));
}

uint32_t Element::colour(std::string_view name) const {
    // Only the low 24 bits are kept, so bits above red, green and blue are dropped.
    return platform::parseColour(text(name)) & 0xffffff;
}

uint32_t Element::fontSize(std::string_view name) const {
    return UiConfig::getFontSize(static_cast<uint32_t>(integer(name)));
}

} // namespace config
