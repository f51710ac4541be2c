// Values by key, where an empty value (null, 0, "") counts as absent.
#pragma once

#include <map>

namespace platform {

template <class Key, class T>
class DictionaryCollection {
public:
    void add(const Key& key, T value) { values_.insert_or_assign(key, std::move(value)); }
    bool hasKey(const Key& key) const { return getKey(key) != T{}; }
    T getKey(const Key& key) const {
        const auto found = values_.find(key);
        return found == values_.end() ? T{} : found->second;
    }
    bool remove(const Key& key) { return values_.erase(key) != 0; }
    void clear() { values_.clear(); }
    int length() const { return static_cast<int>(values_.size()); }

    auto begin() const { return values_.begin(); }
    auto end() const { return values_.end(); }

private:
    std::map<Key, T> values_;
};

} // namespace platform
