#include "framework/ObserverContainer.h"

#include <stdexcept>

namespace framework {

void ObserverContainer::enter(Table& table, Observer* observer, EventList events) {
    for (auto& [event, handler] : events)
        table[event].push_back(platform::make<Dispatcher>(observer, std::move(handler)));
}

void ObserverContainer::leave(Table& table, const Observer* observer) {
    for (auto it = table.begin(); it != table.end();) {
        std::erase_if(it->second, [&](const auto& d) { return d->context == observer; });
        it = it->second.empty() ? table.erase(it) : std::next(it);
    }
}

void ObserverContainer::dispatch(const Table& table, std::string_view event, Arguments values) {
    const auto found = table.find(event);
    if (found == table.end()) return;
    // A copy: handlers may add and remove observers.
    const auto dispatchers = found->second;
    for (const auto& d : dispatchers) {
        const Ref<Observer> observer = d->context.lock();
        if (observer && observer->application()) d->handler(values);
    }
}

void ObserverContainer::addObserver(Ref<Observer> observer) {
    const std::string id = observer->observerID();
    if (hasObserver(id)) throw std::runtime_error("Observer " + id + " Existing");
    observers_.emplace(id, observer);
    enter(local_, observer.get(), observer->localEvents());
    enter(global_, observer.get(), observer->globalEvents());
    observer->application_ = owner_;
}

Observer* ObserverContainer::getObserver(std::string_view id) const {
    const auto found = observers_.find(id);
    if (found == observers_.end()) throw std::runtime_error("Observer " + std::string(id) + " Undefined");
    return found->second.get();
}

void ObserverContainer::removeObserver(std::string_view id) {
    const Ref<Observer> observer(getObserver(id));
    observers_.erase(observers_.find(id));
    leave(local_, observer.get());
    leave(global_, observer.get());
    observer->dispose();
    observer->application_ = nullptr;
}

void ObserverContainer::dispose() {
    while (!observers_.empty()) removeObserver(std::string(observers_.begin()->first));
    owner_ = nullptr;
}

} // namespace framework
