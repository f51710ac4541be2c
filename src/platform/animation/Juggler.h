// Advances everything that changes over time, once a frame and in the order of adding.
#pragma once

#include "platform/animation/IAnimatable.h"

#include <functional>
#include <vector>

namespace platform {

class DelayedCall;

class Juggler final : public Object {
public:
    // One frame: advances by the time since the previous one.
    void nextFrame();

    // Adds an object that is not here yet. It is not kept alive and leaves when it ends; only timed
    // animations (tweens, delayed calls) live on here. Added during a frame, it still takes part in that
    // frame, unless what adds it was itself added during the frame.
    template <class T>
    void add(T* object) {
        if (!object || !insert(object, object, std::is_base_of_v<TimedAnimation, T>)) return;
        if constexpr (std::is_base_of_v<EventDispatcher, T>) listen(object);
    }
    template <class T>
    void add(const Ref<T>& object) {
        add(object.get());
    }
    // Takes an object out, and disposes it when told to. Nothing happens when it is not here.
    void remove(Object* object, bool dispose = false);
    bool contains(const Object* object) const;
    void purge();

    void advanceTime(double seconds);

    // Takes out every tween of the target; they do not complete.
    void removeTweens(const Object* target);
    // Calls after some seconds, unless the owner has ended by then (null: no owner). Null for no function.
    Ref<DelayedCall> delayCall(const Object* owner, std::function<void()> call, double seconds);

private:
    struct Entry {
        Weak<Object> object;
        IAnimatable* item;
        Ref<Object> kept;
        uint32_t walk; // the last one that advanced it
        bool removed;
    };

    bool insert(Object* object, IAnimatable* item, bool keep);
    void listen(EventDispatcher* source);
    void onRemove(Event& event);
    void sweep();

    std::vector<Entry> entries_;
    double previous_ = -1;
    uint32_t walk_ = 0;
    int walking_ = 0;
};

// The program's juggler.
Juggler& juggler();

} // namespace platform
