// Finds objects and texts in the display tree, for checks that a script cannot make.
#pragma once

#include "platform/display/Container.h"
#include "platform/text/TextField.h"

namespace app {

// Every object of a class in the tree below `root`, in drawing order.
template <class T>
std::vector<T*> allIn(platform::DisplayObject& root) {
    std::vector<T*> found;
    if (auto* const object = dynamic_cast<T*>(&root)) found.push_back(object);
    if (auto* const container = dynamic_cast<platform::Container*>(&root))
        for (const auto& child : container->children())
            for (T* const object : allIn<T>(*child)) found.push_back(object);
    return found;
}

inline std::vector<std::string> textsIn(platform::DisplayObject& root) {
    std::vector<std::string> texts;
    for (const auto* field : allIn<platform::TextField>(root)) texts.emplace_back(field->text());
    return texts;
}

} // namespace app
