// A long list that a server sends page by page: ids by position, and records by id.
#pragma once

#include "platform/core/Object.h"
#include "stores/IdLists.h"

#include <algorithm>
#include <functional>
#include <unordered_map>

namespace stores {

using platform::Ref;

// `key` is the member of a record, or a function of it, that gives its id. An id may stand at two positions,
// because rows can move on the server between two pages. The id list stays the same object, so a grid that
// shows it sees later pages.
template <class Record, auto key = &Record::id>
class PagedList {
public:
    int32_t total = 0; // rows of the whole list on the server

    // Replaces the row at a position or appends it. Returns false, and stores nothing, beyond the end.
    bool put(int64_t position, Ref<Record> record) {
        const auto id = int32_t(std::invoke(key, *record));
        if (!putAt(ids_, position, id)) return false;
        records_[id] = std::move(record);
        return true;
    }
    // Stores a page, counted from 1. A short page also removes the stale rows from the rest of that page. A
    // page that starts beyond the end of the list is dropped.
    void setPage(int64_t page, int64_t rows, const std::vector<Ref<Record>>& entries) {
        const int64_t first = pageStart(page, rows);
        if (first < 0 || first > ids_.size()) return;
        const int64_t count = std::min<int64_t>(rows, std::ssize(entries));
        for (int64_t i = 0; i < count; ++i) put(first + i, entries[size_t(i)]);
        erase(first + count, first + rows);
    }

    // Removes the first row with this id.
    void remove(int32_t id) { removeAt(positionOf(id)); }
    void removeAt(int64_t position) {
        if (position >= 0) erase(position, position + 1);
    }
    // Shortens the list to at most this many rows.
    void cut(int64_t length) { erase(std::max<int64_t>(length, 0), ids_.size()); }
    void clear() {
        ids_->clear();
        records_.clear();
        total = 0;
    }

    // The record of a listed id, or null.
    Record* get(int32_t id) const { return contains(ids_, id) ? lastSeen(id) : nullptr; }
    // Also finds a record whose row another one has overwritten.
    Record* lastSeen(int32_t id) const {
        const auto found = records_.find(id);
        return found == records_.end() ? nullptr : found->second.get();
    }
    // The first position of an id, or size() when it is not listed.
    int32_t positionOf(int32_t id) const { return int32_t(std::ranges::find(*ids_, id) - ids_->begin()); }
    const Ids& ids() const { return ids_; }
    int32_t size() const { return ids_.size(); }

private:
    void erase(int64_t first, int64_t end) {
        end = std::min<int64_t>(end, ids_.size());
        if (first >= end) return;
        const Ids::List gone(ids_.begin() + first, ids_.begin() + end);
        ids_->erase(ids_.begin() + first, ids_.begin() + end);
        for (const int32_t id : gone)
            if (!contains(ids_, id)) records_.erase(id);
    }

    Ids ids_;
    std::unordered_map<int32_t, Ref<Record>> records_;
};

} // namespace stores
