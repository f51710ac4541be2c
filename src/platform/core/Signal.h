// A typed notification with any number of listeners, each of which ends with its owner.
//
//     inline static platform::Signal<int32_t> taskUpdate;
//
//     taskUpdate.on(this, &TaskPage::refresh);           // refresh(int32_t id), or just refresh()
//     taskUpdate.on(this, [this](int32_t id) { … });
//     taskUpdate(id);                                    // calls the listeners
#pragma once

#include "platform/core/Object.h"

#include <functional>
#include <memory>
#include <string_view>
#include <tuple>
#include <vector>

namespace platform {

// The part of a signal that does not depend on its parameters, so that it is compiled only once.
class SignalBase {
public:
    SignalBase() = default;
    // Listeners are never copied or overwritten: a struct that holds signals can be reset by assignment, and
    // its listeners stay.
    SignalBase(const SignalBase&) {}
    SignalBase& operator=(const SignalBase&) { return *this; }
    ~SignalBase();

    // Removes all listeners of the owner. Needed only to stop listening before the owner ends.
    void off(const Object* owner);
    bool hasListeners() const;

protected:
    using Handler = std::function<void(const void* arguments)>;

    // `method` holds the bytes of a member pointer, and is empty for other functions.
    void add(const Object* owner, std::string_view method, Handler handler);
    void emit(const void* arguments) const;

private:
    struct Listener;
    std::vector<std::shared_ptr<Listener>> listeners_;
};

template <class... Args>
class Signal : public SignalBase {
public:
    // Adds a member function of the owner, or any other function. It may leave out trailing parameters. The
    // same member function of the same owner is added only once.
    template <class Owner, class Function>
    void on(Owner* owner, Function function) {
        if constexpr (std::is_member_function_pointer_v<Function>)
            add(owner, {reinterpret_cast<const char*>(&function), sizeof function},
                [owner, function](const void* arguments) { call(function, unpack(arguments), all, owner); });
        else
            add(owner, {}, [function = std::move(function)](const void* arguments) mutable {
                call(function, unpack(arguments), all);
            });
    }

    // Calls the listeners in the order in which they were added. One that is removed meanwhile is skipped,
    // one that is added meanwhile waits for the next call. An exception is logged, and the others still run.
    void operator()(const Args&... args) const {
        const Arguments arguments(args...);
        emit(&arguments);
    }

private:
    using Arguments = std::tuple<const Args&...>;
    static constexpr std::index_sequence_for<Args...> all{};

    static const Arguments& unpack(const void* arguments) {
        return *static_cast<const Arguments*>(arguments);
    }

    // Passes as many leading arguments as the function takes.
    template <class Function, size_t... I, class... Self>
    static void call(Function& function, const Arguments& arguments, std::index_sequence<I...>,
                     Self... self) {
        if constexpr (std::is_invocable_v<Function&, Self..., std::tuple_element_t<I, Arguments>...>)
            std::invoke(function, self..., std::get<I>(arguments)...);
        else if constexpr (sizeof...(I) > 0)
            call(function, arguments, std::make_index_sequence<sizeof...(I) - 1>(), self...);
        else
            static_assert(sizeof...(I) > 0, "the listener's parameters do not fit the signal");
    }
};

} // namespace platform
