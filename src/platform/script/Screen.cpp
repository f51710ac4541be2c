/*
 * Walks the tree of display objects to tell what can be seen. Each walk stops at an object that is
 * not visible, so nothing inside it counts, while an object with an empty shown area is left out
 * but its children are still visited. textOf is built from findShown and inReadingOrder, and
 * Sightings adds up names and texts over repeated calls.
 */
#include "platform/script/Screen.h"

#include "platform/display/Container.h"
#include "platform/script/TextPattern.h"
#include "platform/text/TextField.h"

#include <algorithm>
#include <span>

namespace platform::script {

namespace {

std::span<const Ref<DisplayObject>> childrenOf(const DisplayObject& object) {
    const auto* const container = dynamic_cast<const Container*>(&object);
    if (!container) return {};
    return container->children();
}

void collect(DisplayObject& object, const Test& test, Objects& found) {
    if (!object.visible()) return;
    const auto children = childrenOf(object);
    // The last child comes first and the object after its children, because what is drawn later
    // lies on top.
    for (size_t i = children.size(); i-- > 0;) collect(*children[i], test, found);
    if (test(object) && !object.shownArea().empty()) found.push_back(&object);
}

// A password stays out of the log.
std::string readable(const TextField& field) {
    return field.masked() ? std::string(field.length(), '*') : field.text();
}

void list(DisplayObject& object, std::string indent, std::string& lines) {
    if (!object.visible()) return;
    std::string entry = object.name();
    if (const auto* const field = dynamic_cast<const TextField*>(&object))
        if (const std::string text = plainText(readable(*field)); !text.empty())
            entry += (entry.empty() ? "\"" : " \"") + text + "\"";
    // An object without name or text adds neither a line nor an indent, so its children are listed
    // where it would have stood.
    if (!entry.empty() && !object.shownArea().empty()) {
        lines += "\n" + indent + entry;
        indent += "  ";
    }
    for (const auto& child : childrenOf(object)) list(*child, indent, lines);
}

} // namespace

Objects findShown(DisplayObject& root, const Test& test) {
    Objects found;
    collect(root, test, found);
    return found;
}

Objects inReadingOrder(Objects objects) {
    const auto top = [](const DisplayObject* object) { return object->shownArea().y; };
    const auto left = [](const DisplayObject* object) { return object->shownArea().x; };
    // Sorts by the top, then cuts the result into rows and sorts each by the left. If a row's
    // first object begins at 100 and is 40 high, one that begins at 119 belongs to the row and one
    // at 120 opens the next.
    std::ranges::stable_sort(objects, {}, top);
    for (auto row = objects.begin(); row != objects.end();) {
        // A row holds all that begin above the middle of its first object.
        const Rect first = (*row)->shownArea();
        // The search starts behind the first object, so each row holds at least one and the loop
        // moves on even if the height is tiny.
        const auto end = std::find_if(
            row + 1, objects.end(), [&](auto* object) { return top(object) >= first.y + first.height / 2; });
        std::ranges::stable_sort(row, end, {}, left);
        row = end;
    }
    return objects;
}

std::string textOf(DisplayObject& object) {
    const auto isText = [](DisplayObject& part) { return dynamic_cast<TextField*>(&part) != nullptr; };
    std::string text;
    // The test lets only text fields through, which the static_cast below relies on.
    for (const DisplayObject* field : inReadingOrder(findShown(object, isText)))
        text += (text.empty() ? "" : "\n") + readable(static_cast<const TextField&>(*field));
    return text;
}

std::string listing(DisplayObject& root) {
    std::string lines;
    list(root, "  ", lines);
    return "on the screen:" + lines;
}

void Sightings::note(const DisplayObject& root) {
    if (!root.visible()) return;
    const auto enter = [&](std::unordered_set<std::string>& seen, const std::string& text) {
        // The area is asked last, and only for a text not yet entered, as this runs for the whole
        // screen after each frame.
        if (!text.empty() && !seen.contains(text) && !root.shownArea().empty()) seen.insert(text);
    };
    enter(names, root.name());
    const auto children = childrenOf(root);
    for (const auto& child : children) note(*child);
    if (!children.empty()) return;
    if (const auto* const field = dynamic_cast<const TextField*>(&root)) enter(texts, field->text());
}

} // namespace platform::script
