// Records by id that also remember the order in which the ids came: the shape of every store.
#pragma once

#include "platform/core/Object.h"
#include "platform/data/Ids.h"

#include <algorithm>
#include <unordered_map>

namespace config {

template <class Record>
class KeyedList {
public:
    // A record under a known key replaces the old one and keeps its place.
    void add(int32_t key, platform::Ref<Record> record) {
        if (records_.insert_or_assign(key, std::move(record)).second) ids_->push_back(key);
    }
    bool remove(int32_t key) {
        if (!records_.erase(key)) return false;
        ids_->erase(std::find(ids_->begin(), ids_->end(), key));
        return true;
    }
    // Whoever still holds the ids keeps them; new ones go to a new list.
    void clear() {
        records_.clear();
        ids_ = {};
    }

    // The record, or null.
    Record* get(int32_t key) const {
        const auto found = records_.find(key);
        return found == records_.end() ? nullptr : found->second.get();
    }
    bool has(int32_t key) const { return records_.contains(key); }
    // In the order in which they were first added. Who removes entries on the way walks a copy.
    const platform::Ids& ids() const { return ids_; }
    size_t size() const { return ids_->size(); }
    bool empty() const { return ids_->empty(); }

private:
    std::unordered_map<int32_t, platform::Ref<Record>> records_;
    platform::Ids ids_;
};

} // namespace config
