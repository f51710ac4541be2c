// Opens a page deep inside a feature's window by the page's id. The ids and their nesting are declared in
// resources/documents/UiTreeConfig.xml.
//
//     TreeStructManager::gotoElement("MainCardBag");
//
// A feature takes part with one line in its controller, and with the id on each tab:
//
//     TreeStructManager::root("BagController").on(this, &BagController::show);   // show(bool keepOpen)
//     tab<PuppetPage>("灵宠").withId("PuppetPage")      // a tab button made by hand: its buttonName
//
// Windows and the pages between two sets of tabs need nothing.
#pragma once

#include "platform/core/Signal.h"

#include <string>
#include <string_view>
#include <vector>

namespace widgets {

struct TreeStructManager {
    TreeStructManager() = delete;

    // Asks the id's root to open its window, then selects each tab on the way down to the id. With
    // `keepOpen` the window survives the closing of all windows. An unknown id does nothing.
    static void gotoElement(std::string_view id, bool keepOpen = false);

    // The listener opens the root's window and sets its `penetrateabled` to the argument. It may decline;
    // navigation then goes on only if the window is open already.
    static platform::Signal<bool>& root(std::string_view rootId);

    // The ids from the root down to the element; empty for an unknown id.
    static std::vector<std::string> getTreeList(std::string_view id);
    // Whether the id is the ancestor itself or lies below it.
    static bool isHasElement(std::string_view ancestor, std::string_view id);
};

} // namespace widgets
