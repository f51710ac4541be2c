// Keep the windows by name and put them on and off the screen. A feature builds its window and says
//
//     NormalWindowManager::addWindow(BagWindow::NAME, window);
//     window->on(events::CLOSE, this, [](Event&) { NormalWindowManager::removeWindow(BagWindow::NAME); });
//     localDispatch(UiEvent::NORMAL_WINDOW_SHOW, BagWindow::NAME);
//
// UiEvent also names the events that close one window or all of them.
#pragma once

#include "framework/Observer.h"
#include "platform/utils/GC.h"
#include "ui/UiWindow.h"

#include <map>

namespace widgets {

// An observer that cares for one container of the display.
class Mediator : public framework::Observer {
public:
    Mediator(platform::Ref<platform::Container> view, std::string_view name)
        : Observer(std::string(name)), view_(std::move(view)) {}

protected:
    platform::Ref<platform::Container> view_;
};

// Windows in which NPCs talk. They stand below all others, and close when the hero walks away.
struct INpcDialog {
    virtual ~INpcDialog() = default;
};

// Windows by their names. The last one that was added under a name counts.
class WindowTable {
public:
    using Window = platform::Ref<ui::IUiWindow>;

    void add(std::string_view name, Window window) { windows_[std::string(name)] = std::move(window); }
    void remove(std::string_view name);
    Window find(std::string_view name) const;
    bool isOpen(std::string_view name) const; // and on the screen
    const std::map<std::string, Window, std::less<>>& windows() const { return windows_; }

    void close(std::string_view name);
    // Closes those that pass the test; without one, all. Their owners may close others on the way.
    using Test = bool (*)(const ui::IUiWindow&);
    void closeAll(Test wanted);
    static bool goes(const ui::IUiWindow& window); // does not stay when all are closed

private:
    std::map<std::string, Window, std::less<>> windows_;
};

// What both managers do. They say themselves what follows when windows have closed.
template <class Manager>
class WindowManager : public Mediator {
public:
    explicit WindowManager(platform::Ref<platform::Container> view)
        : Mediator(std::move(view), Manager::NAME) {}

    static void addWindow(std::string_view name, WindowTable::Window window) {
        table().add(name, std::move(window));
    }
    static void removeWindow(std::string_view name) {
        table().remove(name);
        platform::GC::froce();
        Manager::afterClosing();
    }
    static bool isOpen(std::string_view name) { return table().isOpen(name); }
    // Also those that otherwise stay, as at a logout.
    static void closeEveryWindow() { closeThose(nullptr); }

    void dispose(bool flag = false) override {
        table() = {};
        Mediator::dispose(flag);
    }

protected:
    static WindowTable& table() {
        static WindowTable table;
        return table;
    }
    static void closeThose(WindowTable::Test wanted) {
        table().closeAll(wanted);
        Manager::afterClosing();
    }
    void closeAll() { closeThose(WindowTable::goes); }
};

// Windows that cover the screen. As long as there is one that counts, the figures of the scene are hidden.
class NormalWindowManager : public WindowManager<NormalWindowManager> {
public:
    static constexpr std::string_view NAME = "NormalWindowManager";

    using WindowManager::WindowManager;
    framework::EventList localEvents() override;

    static uint32_t getWindowNum(); // without dialogs and announcements
    static void closeAllWindowExcNpcPanel();
    static void hideNpcChatPanel();
    static void showNpcChatPanel();

private:
    friend WindowManager;
    static void afterClosing();
    void show(const std::string& name);
    void close(const std::string& name);
    void closeNpcDialogs();
};

// Pop-ups, which leave the scene visible.
class MiniWindowManager : public WindowManager<MiniWindowManager> {
public:
    static constexpr std::string_view NAME = "MiniWindowManager";

    using WindowManager::WindowManager;
    framework::EventList localEvents() override;

private:
    friend WindowManager;
    static void afterClosing() {}
    void show(const std::string& name);
    void close(const std::string& name) { table().close(name); }
};

} // namespace widgets
