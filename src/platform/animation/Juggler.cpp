#include "platform/animation/Juggler.h"

#include "platform/animation/DelayedCall.h"
#include "platform/animation/Tween.h"
#include "platform/core/Clock.h"
#include "platform/core/Log.h"

namespace platform {

void Juggler::nextFrame() {
    const double now = static_cast<double>(clock().now()) / 1000;
    const double seconds = previous_ < 0 ? 0 : std::max(now - previous_, 0.0);
    previous_ = now;
    advanceTime(seconds);
}

bool Juggler::insert(Object* object, IAnimatable* item, bool keep) {
    uint32_t walk = 0;
    for (const Entry& e : entries_) {
        if (e.object != object) continue;
        if (!e.removed) return false;
        walk = std::max(walk, e.walk); // left and came back within a frame: one step is enough
    }
    entries_.push_back({object, item, keep ? Ref<Object>(object) : nullptr, walk, false});
    return true;
}

void Juggler::listen(EventDispatcher* source) {
    source->on(JugglerEvent::REMOVE_FROM_JUGGLER, this, &Juggler::onRemove);
}

void Juggler::onRemove(Event& event) {
    remove(event.target);
}

bool Juggler::contains(const Object* object) const {
    return object && std::any_of(entries_.begin(), entries_.end(),
                                 [&](const Entry& e) { return !e.removed && e.object == object; });
}

void Juggler::remove(Object* object, bool dispose) {
    if (!object) return;
    for (Entry& e : entries_) {
        if (e.removed || e.object != object) continue;
        const Ref<Object> alive(object);
        e.removed = true;
        sweep();
        if (dispose) object->dispose(true);
        return;
    }
}

void Juggler::purge() {
    for (Entry& e : entries_) e.removed = true;
    sweep();
}

void Juggler::sweep() {
    if (walking_) return;
    // What is let go here may come back to take other objects out.
    std::vector<Ref<Object>> ended;
    std::erase_if(entries_, [&](Entry& e) {
        if (!e.removed) return false;
        ended.push_back(std::move(e.kept));
        return true;
    });
}

void Juggler::advanceTime(double seconds) {
    ++walk_;
    ++walking_;
    // By index: the list grows while objects are advanced. What they add takes part; what that adds in turn
    // waits, or an animation that begins anew whenever it ends would hold up a long frame forever.
    const size_t before = entries_.size();
    for (size_t i = 0, end = before; i < end; ++i) {
        Entry& e = entries_[i];
        if (e.removed || e.walk == walk_) continue;
        const Ref<Object> alive = e.object.lock();
        if (!alive) {
            e.removed = true;
            continue;
        }
        e.walk = walk_;
        guarded("frame", [item = e.item, seconds] { item->advanceTime(seconds); });
        if (i < before) end = entries_.size();
    }
    --walking_;
    sweep();
}

void Juggler::removeTweens(const Object* target) {
    if (!target) return;
    for (Entry& e : entries_) {
        const auto* tween = dynamic_cast<Tween*>(e.kept.get());
        if (tween && tween->target() == target) e.removed = true;
    }
    sweep();
}

Ref<DelayedCall> Juggler::delayCall(const Object* owner, std::function<void()> call, double seconds) {
    if (!call) return nullptr;
    auto delayed = make<DelayedCall>(owner, std::move(call), seconds);
    add(delayed);
    return delayed;
}

Juggler& juggler() {
    static const Ref<Juggler> instance = make<Juggler>();
    return *instance;
}

} // namespace platform
