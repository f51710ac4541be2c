/*
 * Walks the display tree below the stage and lists the visible objects that take touches, each
 * with texts by which it can be known again. The path of view and object names grows on the way
 * down, and a label, a data name or a coarse place completes it.
 */
#include "app/script/Touchables.h"

#include "config/BaseVo.h"
#include "engine/GameObject.h"
#include "platform/script/Screen.h"
#include "platform/script/TextPattern.h"
#include "ui/Alert.h"

#include <boost/core/demangle.hpp>

#include <typeindex>

namespace app {

using namespace platform;

namespace {

std::string viewNameOf(const std::string& type) {
    constexpr std::string_view prefix = "modules::";
    if (!type.starts_with(prefix)) return "";
    // Template arguments are cut off first, so that the last colon is not sought within them. From
    // "modules::bag::BagWindow" this leaves "bag::BagWindow", which becomes "bag/BagWindow".
    const std::string name = type.substr(prefix.size(), type.find('<') - prefix.size());
    return name.substr(0, name.find(':')) + "/" + name.substr(name.rfind(':') + 1);
}

bool takesTouches(const DisplayObject& object) {
    using namespace events;
    // The stage listens for figures, and a list for its cells.
    if (dynamic_cast<const engine::GameObject*>(&object) || dynamic_cast<const ui::UiItem*>(&object))
        return true;
    return std::ranges::any_of(std::array{TOUCH_BEGIN, TOUCH_END, MOUSE_DOWN, MOUSE_UP, CLICK},
                               [&](std::string_view type) { return object.hasListener(type); });
}

std::string withoutDigits(std::string text) {
    std::erase_if(text, [](char c) { return c >= '0' && c <= '9'; });
    return text;
}

// Coarse, so that the cells of a scrolling list have few places.
std::string placeOf(const DisplayObject& object) {
    constexpr int grid = 48;
    const Point place = object.toStage({});
    // Integer division rounds towards zero: 100 / 48 * 48 is 96, as it is for 96 to 143.
    return std::to_string(toInt(place.x) / grid * grid) + "," + std::to_string(toInt(place.y) / grid * grid);
}

Touchable describe(DisplayObject& object, const std::string& path) {
    // The name of a figure's data changes only the key and leaves the family to path and class. A
    // label changes both, so that buttons "Buy 10" and "Buy 20" under one path share a family.
    Touchable touchable{Ref<DisplayObject>(&object), path + " at " + placeOf(object),
                        withoutDigits(path) + typeid(object).name(), object.name().starts_with("close")};
    if (const auto* const figure = dynamic_cast<engine::GameObject*>(&object); figure && figure->data())
        touchable.key = path + " " + figure->data()->name;
    if (const auto* const button = dynamic_cast<ui::UiButton*>(&object); button && !button->label().empty()) {
        touchable.key = path + " " + script::plainText(button->label());
        touchable.family = withoutDigits(touchable.key);
    }
    return touchable;
}

// The path is passed by value, so each branch extends a copy of its own. An invisible object hides
// its children too, but one that merely has no shown area still has them searched.
void collect(DisplayObject& object, std::string path, std::vector<Touchable>& found) {
    if (!object.visible()) return;
    for (const std::string& part : {viewName(object), object.name()})
        if (!part.empty()) path += " " + part;
    // Each question has buttons of its own, whatever price it names.
    if (dynamic_cast<ui::Alert*>(&object))
        path += " \"" + withoutDigits(script::plainText(script::textOf(object))) + "\"";
    if (takesTouches(object) && !object.shownArea().empty()) found.push_back(describe(object, path));
    if (const auto* const container = dynamic_cast<Container*>(&object))
        for (const auto& child : container->children()) collect(*child, path, found);
}

} // namespace

std::vector<Touchable> findTouchables(Stage& stage) {
    std::vector<Touchable> found;
    for (const auto& child : stage.children()) collect(*child, "", found);
    return found;
}

const std::string& viewName(const DisplayObject& object) {
    // References into an unordered_map survive its growth, so names returned earlier stay valid.
    static std::unordered_map<std::type_index, std::string> names;
    const auto [entry, isNew] = names.try_emplace(typeid(object));
    if (isNew) entry->second = viewNameOf(boost::core::demangle(typeid(object).name()));
    return entry->second;
}

} // namespace app
