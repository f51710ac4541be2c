// A controller's handle on one of its windows, of which at most one is open.
//
//     WindowSlot<HallWindow> window_;               // a member; the window need only be declared
//
//     window_.open()->select(tab);                  // makes and shows it, or brings it to the front
//     window_.ifOpen(&HallWindow::showAward, id);   // does nothing while it is closed
//
// The window's class has a NAME, and inherits from its frame the Manager that shows it.
#pragma once

#include "platform/core/Callback.h"
#include "widgets/WindowManagers.h"

namespace widgets {

template <class Window>
class WindowSlot {
public:
    // The arguments are for the window's constructor; an open window does not get them.
    template <class... Args>
    platform::Ref<Window> open(Args&&... args) {
        platform::Ref<Window> window = get();
        if (!window) {
            window = platform::make<Window>(std::forward<Args>(args)...);
            window_ = window.get();
            window->on(platform::events::CLOSE, nullptr, [call = closed](platform::Event&) { call(); });
        }
        Window::Manager::open(Window::NAME, window);
        return window;
    }

    // Calls a member function of the window, or a function that takes the window.
    template <class Function, class... Args>
    void ifOpen(Function function, Args&&... args) const {
        if (const platform::Ref<Window> window = get())
            std::invoke(function, *window, std::forward<Args>(args)...);
    }

    // Null while it is closed.
    platform::Ref<Window> get() const { return isOpen() ? static_cast<Window*>(window_.get()) : nullptr; }
    bool isOpen() const {
        const auto window = window_.lock();
        return window && !window->closing();
    }
    void close() {
        if (isOpen()) window_.lock()->close();
    }

    // Runs when the window has been closed, in whatever way. Set it before opening.
    platform::Callback<> closed;

private:
    platform::Weak<ui::IUiWindow> window_; // the manager owns it
};

} // namespace widgets
