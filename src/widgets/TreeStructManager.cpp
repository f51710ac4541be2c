/*
 * Turns an id of the UI tree into a chain of selected tabs. gotoElement() takes the path from the
 * configuration, lets the root's listener open the window, then looks on the UI layer for a tab
 * button for each step. The root signals live in one shared map.
 */
#include "widgets/TreeStructManager.h"

#include "config/Layers.h"
#include "config/UiConfig.h"
#include "platform/core/Log.h"
#include "ui/UiTabs.h"

#include <algorithm>
#include <map>

namespace widgets {

using namespace platform;
using config::Element;

namespace {

// Appends the ids that lead from below `parent` to the id, and tells whether there is such a way.
bool findPath(const Element& parent, std::string_view id, std::vector<std::string>& path) {
    for (const Element& element : parent.children()) {
        path.push_back(element.name());
        if (path.back() == id) return true;
        // An element of type "children" can be found itself, but nothing below it is searched.
        if (element.text("type") != "children" && findPath(element, id, path)) return true;
        // Takes a dead end back, so the path is unchanged after a failed search.
        path.pop_back();
    }
    return false;
}

ui::UiTabButton* findTab(const Container& view, std::string_view id) {
    for (const auto& child : view.children()) {
        auto* found = dynamic_cast<ui::UiTabButton*>(child.get());
        if (found && found->buttonName == id) return found;
        const auto* const inner = dynamic_cast<Container*>(child.get());
        if (inner && (found = findTab(*inner, id))) return found;
    }
    return nullptr;
}

// Returns true even if the tab was selected already, because that ends the walk upwards in
// select().
template <class Tabs>
bool selectIn(Container* view, uint32_t index) {
    const Ref<Tabs> tabs = dynamic_cast<Tabs*>(view);
    if (tabs && tabs->selectIndex() != index) tabs->setSelectIndex(index);
    return tabs != nullptr;
}

// Selects the tab in the nearest set of tabs around it.
void select(const ui::UiTabButton& tab) {
    for (Container* view = tab.parent(); view; view = view->parent())
        if (selectIn<ui::UiTabPages>(view, tab.index) || selectIn<ui::UiTabButtons>(view, tab.index)) return;
}

} // namespace

void TreeStructManager::gotoElement(std::string_view id, bool keepOpen) {
    const std::vector<std::string> path = getTreeList(id);
    if (path.empty() || !root(path.front()).hasListeners()) return;
    // The root has to open its window first, since the tabs are searched on the display. Steps
    // without a tab button, such as the window itself, are skipped.
    root(path.front())(keepOpen);
    // Selecting a tab builds its page, and with it the tabs of the next level.
    for (const std::string& step : path)
        if (const ui::UiTabButton* tab = findTab(*config::Layers::get(config::Layers::UI), step))
            select(*tab);
}

Signal<bool>& TreeStructManager::root(std::string_view rootId) {
    // References into a std::map stay valid while other roots are added, so callers may keep the
    // signal.
    static std::map<std::string, Signal<bool>, std::less<>> roots;
    // A root's path is the root alone, hence size 1. Any other id is logged, but still gets a
    // signal.
    if (getTreeList(rootId).size() != 1) logError("the UI tree has no root " + std::string(rootId));
    return roots[std::string(rootId)];
}

std::vector<std::string> TreeStructManager::getTreeList(std::string_view id) {
    std::vector<std::string> path;
    findPath(config::UiTreeConfig::configXML(), id, path);
    return path;
}

bool TreeStructManager::isHasElement(std::string_view ancestor, std::string_view id) {
    return ancestor == id || std::ranges::count(getTreeList(id), ancestor) > 0;
}

} // namespace widgets
