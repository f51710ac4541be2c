// What the client keeps of one feature, as the servers told it. A store is made on first use and lives as
// long as the program; a reset empties it, so that references to it stay good.
#pragma once

namespace stores {

class Store {
public:
    Store(const Store&) = delete;
    Store& operator=(const Store&) = delete;

    // Back to how it was made. An empty store may be emptied again.
    virtual void dispose() = 0;

    // Empties all stores that were ever used.
    static void disposeAll();

protected:
    Store();
    virtual ~Store();
};

// The program's one store of a class.
template <class T>
T& theStore() {
    static T store;
    return store;
}

} // namespace stores
