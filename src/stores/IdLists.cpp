/*
 * Searches and edits shared id lists in place, and copies single pages out of them. pageOf()
 * relies on pageStart() to turn an impossible page into a negative position.
 */
#include "stores/IdLists.h"

#include <algorithm>
#include <limits>

namespace stores {

bool contains(const Ids& ids, int32_t id) {
    return std::ranges::find(*ids, id) != ids->end();
}

bool appendOnce(Ids& ids, int32_t id) {
    if (contains(ids, id)) return false;
    ids->push_back(id);
    return true;
}

bool removeFirst(Ids& ids, int32_t id) {
    const auto found = std::ranges::find(*ids, id);
    if (found == ids->end()) return false;
    ids->erase(found);
    return true;
}

bool putAt(Ids& ids, int64_t position, int32_t id) {
    // With three ids, position 3 appends and 4 is refused, so no gap can arise.
    if (position < 0 || position > ids.size()) return false;
    if (position == ids.size())
        ids->push_back(id);
    else
        (*ids)[size_t(position)] = id;
    return true;
}

int64_t pageStart(int64_t page, int64_t rows) {
    constexpr int64_t most = std::numeric_limits<int32_t>::max();
    // Far enough below zero that adding the index of a row cannot reach the list.
    if (page < 1 || page > most || rows < 0 || rows > most) return -most;
    // Page 3 of 10 rows starts at 20. The limits above keep the product within 64 bits.
    return (page - 1) * rows;
}

Ids pageOf(const Ids& ids, int32_t page, int32_t rows) {
    if (page < 0) return ids;
    const int64_t first = pageStart(page, rows);
    if (first < 0 || first >= ids.size()) return {};
    // Of 25 ids, page 3 of 10 rows copies positions 20 to 24.
    return Ids::List(ids.begin() + first, ids.begin() + std::min<int64_t>(first + rows, ids.size()));
}

} // namespace stores
