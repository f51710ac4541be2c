/*
 * Tracks the open windows in one table per manager and puts their views on the display.
 * WindowManager::open() registers a window and calls showOnTop(), whose event leads to the
 * manager's show(); that adds the view to the layer. When a window closes, its listener takes it
 * out of the table and afterClosing() runs. The normal manager also switches the role canvas off
 * and on.
 */
#include "widgets/WindowManagers.h"

#include "config/Common.h"
#include "config/Pools.h"
#include "engine/Canvas.h"
#include "framework/Application.h"
#include "widgets/Neighbours.h"
#include "widgets/SuspendeBoxVo.h"
#include "widgets/Windows.h"

#include <algorithm>

namespace widgets {

using namespace platform;
using config::UiEvent;
using Window = WindowTable::Window;

// The entry is looked up first, since std::map::erase() takes no string_view before C++23.
void WindowTable::remove(std::string_view name) {
    const auto found = windows_.find(name);
    if (found != windows_.end()) windows_.erase(found);
}

Window WindowTable::find(std::string_view name) const {
    const auto found = windows_.find(name);
    return found == windows_.end() ? nullptr : found->second;
}

bool WindowTable::isOpen(std::string_view name) const {
    const Window window = find(name);
    return window && window->getView().stage();
}

void WindowTable::close(std::string_view name) {
    const Window window = find(name);
    if (!window) return;
    window->close();
    // The window's own CLOSE listener may have removed the entry already. The comparison also
    // spares a new window that a listener has opened under the same name.
    if (find(name) == window) remove(name);
}

void WindowTable::closeAll(Test wanted) {
    // Closing changes the map, which would break a loop over it, so the names are copied first.
    // Each is looked up again, as an earlier window's listeners may have closed it. Windows with
    // an empty name are left alone.
    std::vector<std::string> names;
    for (const auto& [name, window] : windows_)
        if (!name.empty()) names.push_back(name);
    for (const std::string& name : names)
        if (const Window window = find(name); window && (!wanted || wanted(*window))) close(name);
}

bool WindowTable::goes(const ui::IUiWindow& window) {
    const auto* const stays = dynamic_cast<const IPenetrate*>(&window);
    return !stays || !stays->penetrateabled;
}

namespace {

bool isNpcDialog(const ui::IUiWindow& window) {
    return dynamic_cast<const INpcDialog*>(&window);
}

void showNpcDialogs(const WindowTable& table, bool flag) {
    for (const auto& [name, window] : table.windows())
        if (isNpcDialog(*window)) window->getView().setVisible(flag);
}

// A detail box, which would lie above the window, goes.
void showAboveAll(Container& layer, Container& view) {
    layer.addChild(Ref<Container>(&view));
    hideSuspendedBox();
}

void showRoles(bool flag) {
    if (config::Pools::roleCanvas) config::Pools::roleCanvas->setVisible(flag);
    if (flag) Neighbours::testShowFireworks();
}

} // namespace

void Mediator::showOnTop(const framework::Event<std::string>& event, std::string_view name,
                         ui::IUiWindow& window) {
    if (config::Common::app) config::Common::app->localDispatch(event, name);
    Container& view = window.getView();
    // A window that show() has held back has no parent yet. Adding a view to its own parent again
    // raises it; NPC dialogs are left out, because they belong at the bottom.
    if (view.parent() && !isNpcDialog(window)) view.parent()->addChild(Ref<Container>(&view));
}

framework::EventList NormalWindowManager::localEvents() {
    return {handles(UiEvent::NORMAL_WINDOW_SHOW, &NormalWindowManager::show),
            handles(UiEvent::NORMAL_WINDOW_CLOSE, &NormalWindowManager::close),
            handles(UiEvent::CLOSE_WINDOW_NPC, [] { table().closeAll(isNpcDialog); }),
            handles(UiEvent::CLOSE_ALL_WINDOW, &NormalWindowManager::closeAll)};
}

void NormalWindowManager::show(const std::string& name) {
    const Window window = table().find(name);
    if (!window) return;
    Container& view = window->getView();
    if (!view.stage()) {
        if (isNpcDialog(*window)) {
            // Decided when the dialog goes on the stage: one open window with IHidesDialogs is
            // enough to make it invisible.
            view.setVisible(std::ranges::none_of(table().windows(), [](const auto& entry) {
                return isOpen(entry.first) && dynamic_cast<const IHidesDialogs*>(entry.second.get());
            }));
            // The dialog stays registered but off the stage, so isOpen() is false for it and a
            // later show event can try again.
            if (holds(Neighbours::guideForbidsDialog)) return;
            view_->addChildAt(Ref<Container>(&view), 0);
        } else {
            showAboveAll(*view_, view);
        }
    }
    // Dialogs and announcements do not count, so the figures stay visible while only those are
    // open.
    if (getWindowNum() > 0) showRoles(false);
}

void NormalWindowManager::close(const std::string& name) {
    if (!table().find(name)) return;
    table().close(name);
    showRoles(true);
}

// With two counted windows, the first to go leaves 1 and nothing happens here; the second leaves 0
// and brings the figures back.
void NormalWindowManager::afterClosing() {
    if (getWindowNum() == 0) showRoles(true);
}

void NormalWindowManager::closeAllWindowExcNpcPanel() {
    closeThose([](const ui::IUiWindow& window) { return !isNpcDialog(window) && WindowTable::goes(window); });
}

// Counts what is registered, whether on the stage or not. One ordinary window and one NPC dialog
// give 1, since INpcDialog is an IShowsScene.
uint32_t NormalWindowManager::getWindowNum() {
    return uint32_t(std::ranges::count_if(table().windows(), [](const auto& entry) {
        return !dynamic_cast<const IShowsScene*>(entry.second.get());
    }));
}

void NormalWindowManager::hideNpcChatPanel() {
    showNpcDialogs(table(), false);
}

// Makes each registered dialog visible, even one that show() had made invisible.
void NormalWindowManager::showNpcChatPanel() {
    showNpcDialogs(table(), true);
}

framework::EventList MiniWindowManager::localEvents() {
    return {handles(UiEvent::MINI_WINDOW_SHOW, &MiniWindowManager::show),
            handles(UiEvent::MINI_WINDOW_CLOSE, [](const std::string& name) { table().close(name); }),
            handles(UiEvent::CLOSE_ALL_WINDOW, &MiniWindowManager::closeAll)};
}

void MiniWindowManager::show(const std::string& name) {
    const Window window = table().find(name);
    // A window already on the stage needs nothing here, since showOnTop() raises it afterwards.
    if (window && !window->getView().stage()) showAboveAll(*view_, window->getView());
}

} // namespace widgets
