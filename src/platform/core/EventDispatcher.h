// Something that can be listened to. A listener belongs to an owner and ends with it: when the owner is gone
// or disposed it is never called again, so nobody has to unsubscribe by hand.
#pragma once

#include "platform/core/Event.h"
#include "platform/core/Object.h"

#include <array>
#include <cstring>
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace platform {

class EventDispatcher : public Object {
public:
    // Names one listener, for taking it back. 0 is none.
    using Token = uint64_t;
    using Handler = std::function<void(Event&)>;

    // Listens with a member function of the owner: void f(), void f(Event&) or void f(SomeEvent&).
    // The same function of the same owner listens only once to a type, however often it is added.
    template <class Owner, class Class, class Arg>
    void on(std::string_view type, Owner* owner, void (Class::*method)(Arg&)) {
        add(type, owner, keyOf(method), [owner, method](Event& e) {
            if constexpr (std::is_same_v<Arg, Event>)
                (owner->*method)(e);
            else
                (owner->*method)(dynamic_cast<Arg&>(e));
        });
    }
    template <class Owner, class Class>
    void on(std::string_view type, Owner* owner, void (Class::*method)()) {
        add(type, owner, keyOf(method), [owner, method](Event&) { (owner->*method)(); });
    }
    // Listens with any function. The token takes it back.
    Token on(std::string_view type, const Object* owner, Handler handler) {
        return add(type, owner, Key{}, std::move(handler));
    }

    template <class Method>
    void off(std::string_view type, const Object* owner, Method method) {
        remove(type, owner, keyOf(method));
    }
    void off(Token token);
    // Ends everything that the owner listens to here.
    void offAll(const Object* owner);

    bool hasListener(std::string_view type) const;

    // Tells the listeners of this object and, when the event bubbles, of its parents. An error in one
    // listener is reported and the others still run.
    void dispatch(Event& event);
    void dispatch(std::string_view type) {
        Event event(type);
        dispatch(event);
    }

protected:
    // Next object on an event's way up.
    virtual EventDispatcher* eventParent() const { return nullptr; }

private:
    using Key = std::array<char, 2 * sizeof(void*)>;

    struct Listener {
        std::string type;
        Weak<Object> owner;
        Key key;
        Token token; // 0: taken back, swept when no walk is on
        Handler handler;
    };

    template <class Method>
    static Key keyOf(Method method) {
        static_assert(sizeof(Method) <= sizeof(Key));
        Key key{};
        std::memcpy(key.data(), &method, sizeof(Method));
        return key;
    }

    Token add(std::string_view type, const Object* owner, const Key& key, Handler handler);
    void remove(std::string_view type, const Object* owner, const Key& key);
    void unlisten(Listener& listener);
    void sweep();
    void tell(Event& event);

    // By pointer, so that a listener stays where it is while it runs and others come.
    std::vector<std::unique_ptr<Listener>> listeners_;
    int walking_ = 0;
    bool dirty_ = false;
};

} // namespace platform
