/*
 * Holds a signal's listeners and runs them in list order. They sit behind shared pointers, so
 * emit() can walk a copy while handlers change the list. Removal empties the owner inside the
 * shared listener, which reaches that copy too.
 */
#include "platform/core/Signal.h"

#include "platform/core/Log.h"

#include <algorithm>
#include <string>

namespace platform {

struct SignalBase::Listener {
    Weak<Object> owner; // emptied on removal, which a running emit() sees
    std::string method;
    Handler handler;

    bool active() const { return owner.lock() != nullptr; }
};

SignalBase::~SignalBase() {
    for (const auto& listener : listeners_) listener->owner = {};
}

void SignalBase::add(const Object* owner, std::string_view method, Handler handler) {
    if (!owner) return logError("a signal's listener needs an owner");
    std::erase_if(listeners_, [](const auto& listener) { return !listener->active(); });
    const auto same = [&](const auto& listener) {
        return listener->owner == owner && listener->method == method;
    };
    // A function object comes with an empty method and cannot be compared, so adding it twice
    // makes it run twice.
    if (!method.empty() && std::ranges::any_of(listeners_, same)) return;
    listeners_.push_back(std::make_shared<Listener>(
        Listener{const_cast<Object*>(owner), std::string(method), std::move(handler)}));
}

void SignalBase::off(const Object* owner) {
    for (const auto& listener : listeners_)
        if (listener->owner == owner) listener->owner = {};
    std::erase_if(listeners_, [](const auto& listener) { return listener->owner.empty(); });
}

bool SignalBase::hasListeners() const {
    return std::ranges::any_of(listeners_, &Listener::active);
}

void SignalBase::emit(const void* arguments) const {
    // A copy, because a listener may change the list or destroy the signal.
    const auto listeners = listeners_;
    // Locking just before the call skips owners gone meanwhile, and the strong reference keeps
    // this one alive until its handler returns.
    for (const auto& listener : listeners)
        if (const Ref<Object> owner = listener->owner.lock())
            guarded("signal", [&] { listener->handler(arguments); });
}

} // namespace platform
