// Picks entries from the lists that features keep.
#pragma once

#include "platform/core/Random.h"

#include <algorithm>
#include <vector>

namespace world {

// The entries of a page, counted from 1. A page outside the list is empty.
template <class List>
std::vector<typename List::value_type> pageOf(const List& all, int64_t page, int64_t rows) {
    const int64_t size = std::ssize(all);
    if (page < 1 || rows < 1 || page - 1 > size / rows) return {};
    const int64_t first = (page - 1) * rows;
    return {all.begin() + first, all.begin() + first + std::min(rows, size - first)};
}

// A random entry of a list that is not empty.
template <class List>
typename List::value_type anyOf(const List& all) {
    return all.at(size_t(platform::randomBelow(int(all.size()))));
}

} // namespace world
