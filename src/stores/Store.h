// Data that belongs to the logged-in account, and is reset at logout. Most stores are plain structs:
//
//     struct SignInData {
//         uint32_t days = 0;
//         bool today = false;
//         platform::Signal<> changed; // keeps its listeners through a reset
//     };
//     inline SignInData& signInData() { return stores::theStore<SignInData>(); }
//
// A class that has more to do at logout than to forget its values derives from Store.
#pragma once

#include <type_traits>

namespace stores {

class Store {
public:
    Store(const Store&) = delete;
    Store& operator=(const Store&) = delete;

    // Restores the initial state. May be called on a store that is already empty.
    virtual void dispose() = 0;

    // Resets every store that has been used.
    static void disposeAll();

protected:
    Store();
    virtual ~Store();
};

namespace detail {
template <class T>
struct PlainStore final : Store {
    T value = T();
    void dispose() override { value = T(); }
};
} // namespace detail

// The one store of a type. It is made on first use and never moves, so references to it stay valid.
template <class T>
T& theStore() {
    if constexpr (std::is_base_of_v<Store, T>) {
        static T store;
        return store;
    } else {
        return theStore<detail::PlainStore<T>>().value;
    }
}

} // namespace stores
