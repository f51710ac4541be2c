// The window managers keep the open windows by name and put them on and off the screen. Features reach them
// through a WindowSlot. UiEvent names the events that close one window or all of them.
#pragma once

#include "config/events/UiEvent.h"
#include "framework/Observer.h"
#include "platform/utils/GC.h"
#include "ui/UiWindow.h"

#include <map>

namespace widgets {

// An observer that manages one container of the display.
class Mediator : public framework::Observer {
public:
    explicit Mediator(platform::Ref<platform::Container> view) : view_(std::move(view)) {}

protected:
    // Raises a manager's show event for a window, and lifts the window above its siblings.
    static void showOnTop(const framework::Event<std::string>& event, std::string_view name,
                          ui::IUiWindow& window);

    platform::Ref<platform::Container> view_;
};

// Dialogs and announcements among the normal windows, which leave the scene visible.
struct IShowsScene {
    virtual ~IShowsScene() = default;
};

// Windows in which NPCs talk. They stand below all others, and close when the hero walks away.
struct INpcDialog : IShowsScene {};

// An NPC dialog that is shown while such a window is open stays invisible.
struct IHidesDialogs {
    virtual ~IHidesDialogs() = default;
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
    // Closes the windows that pass the test, or all without one. Close listeners may close further windows.
    using Test = bool (*)(const ui::IUiWindow&);
    void closeAll(Test wanted);
    static bool goes(const ui::IUiWindow& window); // false for windows that stay when all are closed

private:
    std::map<std::string, Window, std::less<>> windows_;
};

// The common part of both managers. Each supplies afterClosing().
template <class Manager>
class WindowManager : public Mediator {
public:
    using Mediator::Mediator;

    // Registers a window until it closes, and shows it on top. For one that is registered, only the latter.
    static void open(std::string_view name, const WindowTable::Window& window) {
        if (window->closing()) return;
        if (table().find(name) != window) {
            addWindow(name, window);
            window->on(platform::events::CLOSE, nullptr, [key = std::string(name)](platform::Event& event) {
                if (table().find(key).get() == event.target) removeWindow(key);
            });
        }
        showOnTop(Manager::SHOW_EVENT, name, *window);
    }
    static void addWindow(std::string_view name, WindowTable::Window window) {
        table().add(name, std::move(window));
    }
    static void removeWindow(std::string_view name) {
        table().remove(name);
        platform::GC::froce();
        Manager::afterClosing();
    }
    static bool isOpen(std::string_view name) { return table().isOpen(name); }
    // Closes even the windows that usually stay; used at logout.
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

// Manages full-screen windows. The scene's figures are hidden while getWindowNum() is above 0.
class NormalWindowManager : public WindowManager<NormalWindowManager> {
public:
    static constexpr auto SHOW_EVENT = config::UiEvent::NORMAL_WINDOW_SHOW;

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
};

// Manages pop-ups, which leave the scene visible.
class MiniWindowManager : public WindowManager<MiniWindowManager> {
public:
    static constexpr auto SHOW_EVENT = config::UiEvent::MINI_WINDOW_SHOW;

    using WindowManager::WindowManager;
    framework::EventList localEvents() override;

private:
    friend WindowManager;
    static void afterClosing() {}
    void show(const std::string& name);
};

} // namespace widgets
