// The root of everything that is shared, listened to or called back: a counted handle, a weak handle and
// the one factory that makes such objects.
#pragma once

#include <boost/smart_ptr/intrusive_ptr.hpp>

#include <cstdint>
#include <type_traits>
#include <utility>

namespace platform {

class Object;

namespace detail {
// Outlives its object as long as somebody holds a weak handle on it.
struct WeakBlock {
    Object* object;
    uint32_t holders; // the object itself is one
};
} // namespace detail

template <class T>
using Ref = boost::intrusive_ptr<T>;

// Base of all counted objects. They live on one thread and are only ever made by make().
class Object {
public:
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;

    // Second step of making: runs when the object is complete, so that overrides of the most derived class
    // are reached and handles on the object may be given away. An override calls its base first.
    virtual void construct() {}

    // Ends the object's part in the program: nothing calls it back any more. The memory stays until the last
    // handle goes. May be called twice; an override returns at once when disposed() is already true.
    virtual void dispose(bool /*flag*/ = false) { disposed_ = true; }
    bool disposed() const { return disposed_; }

protected:
    Object();
    virtual ~Object();

private:
    template <class T>
    friend class Weak;
    friend void intrusive_ptr_add_ref(const Object* o) { ++o->refs_; }
    friend void intrusive_ptr_release(const Object* o) {
        if (--o->refs_ != 0) return;
        // From here on weak handles are empty, and handles taken while it ends do not end it again.
        o->refs_ = 1u << 30;
        if (o->weak_) o->weak_->object = nullptr;
        delete o;
    }

    detail::WeakBlock* weakBlock() const {
        if (!weak_) weak_ = new detail::WeakBlock{const_cast<Object*>(this), 1};
        return weak_;
    }

    mutable uint32_t refs_ = 0;
    bool disposed_ = false;
    mutable detail::WeakBlock* weak_ = nullptr;
};

// A handle that does not keep its object alive. get() is null once the object is gone.
template <class T>
class Weak {
public:
    Weak() = default;
    Weak(T* object) : block_(object ? static_cast<const Object*>(object)->weakBlock() : nullptr) { hold(); }
    Weak(const Ref<T>& object) : Weak(object.get()) {}
    Weak(const Weak& other) : block_(other.block_) { hold(); }
    Weak(Weak&& other) noexcept : block_(std::exchange(other.block_, nullptr)) {}
    Weak& operator=(Weak other) noexcept {
        std::swap(block_, other.block_);
        return *this;
    }
    ~Weak() {
        if (block_ && --block_->holders == 0) delete block_;
    }

    T* get() const { return block_ && block_->object ? static_cast<T*>(block_->object) : nullptr; }
    // The object, or null when it is gone or disposed.
    Ref<T> lock() const {
        T* object = get();
        return Ref<T>(object && !object->disposed() ? object : nullptr);
    }
    bool empty() const { return !block_; }
    explicit operator bool() const { return get() != nullptr; }
    friend bool operator==(const Weak& a, const T* b) { return a.get() == b; }

private:
    void hold() {
        if (block_) ++block_->holders;
    }
    detail::WeakBlock* block_ = nullptr;
};

// Makes an object in its two steps: constructor, then construct().
template <class T, class... Args>
Ref<T> make(Args&&... args) {
    Ref<T> object(new T(std::forward<Args>(args)...));
    // Records learn here of which class they are, so that they can make others like themselves.
    if constexpr (requires { T::template madeAs<T>(*object); }) T::template madeAs<T>(*object);
    object->construct();
    return object;
}

} // namespace platform
