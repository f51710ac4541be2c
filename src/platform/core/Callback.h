// A function that belongs to an owner and ends with it, like a listener: for the single thing that is told
// when something is done.
#pragma once

#include "platform/core/Object.h"

#include <functional>
#include <memory>

namespace platform {

template <class... Args>
class Callback {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}
    // Any function; without an owner it never ends.
    Callback(const Object* owner, std::function<void(Args...)> call)
        : owner_(const_cast<Object*>(owner)),
          call_(std::make_shared<const std::function<void(Args...)>>(std::move(call))) {}
    template <class Owner, class Class>
    Callback(Owner* owner, void (Class::*method)(Args...))
        : Callback(owner, std::function<void(Args...)>([owner, method](Args... args) {
                       (owner->*method)(std::forward<Args>(args)...);
                   })) {}

    // Calls the function unless there is none or its owner has ended. It may replace or clear this callback.
    void operator()(Args... args) const {
        const Ref<Object> owner = owner_.lock();
        if (!*this || (!owner && !owner_.empty())) return;
        const auto call = call_;
        (*call)(std::forward<Args>(args)...);
    }
    explicit operator bool() const { return call_ && *call_; }

private:
    Weak<Object> owner_;
    std::shared_ptr<const std::function<void(Args...)>> call_;
};

} // namespace platform
