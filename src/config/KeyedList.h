// Records by id that also remember the order in which the ids came: the shape of every store.
#pragma once

#include "platform/core/Object.h"

#include <algorithm>
#include <cstdint>
#include <unordered_map>
#include <vector>

namespace config {

template <class Record, class Key = int32_t>
class KeyedList {
public:
    // A record under a known key replaces the old one and keeps its place.
    void add(Key key, platform::Ref<Record> record) {
        if (records_.insert_or_assign(key, std::move(record)).second) ids_.push_back(key);
    }
    bool remove(Key key) {
        if (!records_.erase(key)) return false;
        ids_.erase(std::find(ids_.begin(), ids_.end(), key));
        return true;
    }
    void clear() {
        records_.clear();
        ids_.clear();
    }

    // The record, or null.
    Record* get(Key key) const {
        const auto found = records_.find(key);
        return found == records_.end() ? nullptr : found->second.get();
    }
    bool has(Key key) const { return records_.contains(key); }
    // In the order in which they were first added. Who removes entries on the way walks a copy.
    const std::vector<Key>& ids() const { return ids_; }
    size_t size() const { return ids_.size(); }
    bool empty() const { return ids_.empty(); }

private:
    std::unordered_map<Key, platform::Ref<Record>> records_;
    std::vector<Key> ids_;
};

} // namespace config
