#include "platform/core/EventDispatcher.h"

#include "platform/core/Log.h"

#include <boost/container/small_vector.hpp>

#include <algorithm>

namespace platform {

namespace {

EventDispatcher::Token lastToken = 0;

// A listener without an owner never ends.
bool hasEnded(const Weak<Object>& owner) {
    return !owner.empty() && (!owner || owner.get()->disposed());
}

} // namespace

EventDispatcher::Token EventDispatcher::add(std::string_view type, const Object* owner, const Key& key,
                                            Handler handler) {
    // Or the listeners of closed windows would pile up for an event that is seldom raised.
    for (const auto& l : listeners_)
        if (hasEnded(l->owner)) unlisten(*l);
    sweep();
    if (key != Key{}) {
        for (const auto& l : listeners_)
            if (l->token && l->key == key && l->type == type && l->owner == owner) return l->token;
    }
    listeners_.push_back(std::make_unique<Listener>(Listener{
        std::string(type), Weak<Object>(const_cast<Object*>(owner)), key, ++lastToken, std::move(handler)}));
    return lastToken;
}

void EventDispatcher::remove(std::string_view type, const Object* owner, const Key& key) {
    for (auto& l : listeners_)
        if (l->token && l->key == key && l->type == type && l->owner == owner) unlisten(*l);
    sweep();
}

void EventDispatcher::off(Token token) {
    if (!token) return;
    for (auto& l : listeners_)
        if (l->token == token) unlisten(*l);
    sweep();
}

void EventDispatcher::offAll(const Object* owner) {
    for (auto& l : listeners_)
        if (l->owner == owner) unlisten(*l);
    sweep();
}

void EventDispatcher::unlisten(Listener& listener) {
    listener.token = 0;
    dirty_ = true;
}

void EventDispatcher::sweep() {
    if (walking_ || !dirty_) return;
    dirty_ = false;
    // What a handler holds may end other objects, and their ends may come back here.
    std::vector<std::unique_ptr<Listener>> ended;
    auto gone =
        std::stable_partition(listeners_.begin(), listeners_.end(), [](auto& l) { return l->token != 0; });
    std::move(gone, listeners_.end(), std::back_inserter(ended));
    listeners_.erase(gone, listeners_.end());
}

bool EventDispatcher::hasListener(std::string_view type) const {
    return std::ranges::any_of(
        listeners_, [&](const auto& l) { return l->token && l->type == type && !hasEnded(l->owner); });
}

void EventDispatcher::tell(Event& event) {
    event.currentTarget = this;
    ++walking_;
    // Listeners that come during the walk wait for the next event.
    const size_t count = listeners_.size();
    for (size_t i = 0; i < count; ++i) {
        Listener& l = *listeners_[i];
        if (!l.token || l.type != event.type) continue;
        Ref<Object> owner = l.owner.lock();
        if (!owner && !l.owner.empty()) {
            unlisten(l);
            continue;
        }
        guarded(event.type, [&] { l.handler(event); });
    }
    --walking_;
    sweep();
}

void EventDispatcher::dispatch(Event& event) {
    event.target = this;
    if (!event.bubbles) {
        if (listeners_.empty()) return;
        Ref<EventDispatcher> alive(this);
        tell(event);
        return;
    }
    // The way up is settled before the first listener runs: handlers may move or end objects on it.
    boost::container::small_vector<Ref<EventDispatcher>, 24> way;
    for (EventDispatcher* d = this; d; d = d->eventParent()) way.emplace_back(d);
    for (const auto& d : way) {
        if (!d->listeners_.empty()) d->tell(event);
        if (event.stopped) break;
    }
}

} // namespace platform
