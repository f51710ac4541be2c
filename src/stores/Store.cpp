#include "stores/Store.h"

#include <algorithm>
#include <vector>

namespace stores {

static std::vector<Store*>& all() {
    static std::vector<Store*> stores;
    return stores;
}

Store::Store() {
    all().push_back(this);
}

Store::~Store() {
    std::erase(all(), this);
}

void Store::disposeAll() {
    // A copy, because resetting one store may create another.
    const std::vector<Store*> stores = all();
    for (Store* store : stores) store->dispose();
}

} // namespace stores
