// The observers of one application and, for each event, their handlers in the order of registration.
#pragma once

#include "framework/Observer.h"

#include <map>
#include <unordered_map>

namespace framework {

// One registration: a handler of an observer.
struct Dispatcher : platform::Object {
    Dispatcher(Observer* context, Handler handler) : context(context), handler(std::move(handler)) {}
    platform::Weak<Observer> context;
    Handler handler;
};

class ObserverContainer {
public:
    using Observers = std::map<std::string, Ref<Observer>, std::less<>>;

    explicit ObserverContainer(Application* owner) : owner_(owner) {}

    const Observers& allObservers() const { return observers_; }
    void addObserver(Ref<Observer> observer);
    void removeObserver(std::string_view id);
    bool hasObserver(std::string_view id) const { return observers_.contains(id); }
    Observer* getObserver(std::string_view id) const;

    void dispatchLocal(std::string_view event, Arguments values) const { dispatch(local_, event, values); }
    void dispatchGlobal(std::string_view event, Arguments values) const { dispatch(global_, event, values); }
    void dispose();

private:
    struct TextHash : std::hash<std::string_view> {
        using is_transparent = void;
    };
    using Table = std::unordered_map<std::string, std::vector<Ref<Dispatcher>>, TextHash, std::equal_to<>>;

    static void enter(Table& table, Observer* observer, EventList events);
    static void leave(Table& table, const Observer* observer);
    static void dispatch(const Table& table, std::string_view event, Arguments values);

    Application* owner_;
    Observers observers_;
    Table local_;
    Table global_;
};

} // namespace framework
