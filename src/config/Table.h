// A static table: shared rows, found by their key in constant time and walked in ascending order of the keys.
//
//     if (const MapConfigVo* map = Pools::staticData().mapConfig.find(id)) ...
//     for (const auto& [id, row] : Pools::staticData().signInCfg) ...
#pragma once

#include "platform/core/Log.h"
#include "platform/data/Fields.h"

#include <charconv>
#include <unordered_map>
#include <vector>

namespace config {

// What does not depend on the rows' class, so that a table can be held where that class is not known.
template <class Key>
class RowsByKey {
public:
    struct Entry {
        Key key;
        platform::Ref<platform::Object> row;
    };

    size_t size() const { return entries_.size(); }
    bool empty() const { return entries_.empty(); }
    void clear() { assign({}); }

protected:
    platform::Object* row(std::string_view key) const requires std::is_same_v<Key, std::string> {
        const auto found = index_.find(std::string(key));
        return found == index_.end() ? nullptr : found->second;
    }
    platform::Object* row(int32_t key) const requires std::is_same_v<Key, int32_t> {
        const auto found = index_.find(key);
        return found == index_.end() ? nullptr : found->second;
    }
    // Of two rows with one key the later one stays.
    void assign(std::vector<Entry> entries) {
        index_.clear();
        index_.reserve(entries.size());
        for (const Entry& entry : entries) index_[entry.key] = entry.row.get();
        std::erase_if(entries, [&](const Entry& entry) { return index_[entry.key] != entry.row.get(); });
        std::sort(entries.begin(), entries.end(),
                  [](const Entry& a, const Entry& b) { return a.key < b.key; });
        entries_ = std::move(entries);
    }
    void set(const Key& key, platform::Ref<platform::Object> row) {
        index_[key] = row.get();
        const auto place = std::lower_bound(entries_.begin(), entries_.end(), key,
                                            [](const Entry& entry, const Key& k) { return entry.key < k; });
        if (place != entries_.end() && place->key == key)
            place->row = std::move(row);
        else
            entries_.insert(place, {key, std::move(row)});
    }

    std::vector<Entry> entries_; // ascending
    std::unordered_map<Key, platform::Object*> index_;
};

template <class Row, class Key = int32_t>
class Table : public RowsByKey<Key> {
    using Base = RowsByKey<Key>;
    using LookupKey = std::conditional_t<std::is_same_v<Key, std::string>, std::string_view, Key>;

public:
    struct Item {
        const Key& key;
        Row* row;
    };
    class Iterator {
    public:
        explicit Iterator(const typename Base::Entry* at) : at_(at) {}
        Item operator*() const { return {at_->key, static_cast<Row*>(at_->row.get())}; }
        Iterator& operator++() {
            ++at_;
            return *this;
        }
        bool operator==(const Iterator&) const = default;

    private:
        const typename Base::Entry* at_;
    };

    // The row, or null. It is the table's own: what is written to it, all readers see.
    Row* find(LookupKey key) const { return static_cast<Row*>(Base::row(key)); }
    void set(LookupKey key, platform::Ref<Row> row) { Base::set(Key(key), std::move(row)); }
    // All rows at once, in any order.
    void replace(std::vector<typename Base::Entry> rows) { Base::assign(std::move(rows)); }
    Iterator begin() const { return Iterator(this->entries_.data()); }
    Iterator end() const { return Iterator(this->entries_.data() + this->entries_.size()); }
};

} // namespace config

namespace platform {

// A table as one value: its rows by the text of their keys.
template <class Row, class Key>
struct FieldType<config::Table<Row, Key>> {
    static Value get(const config::Table<Row, Key>& table) {
        auto rows = make<Record>();
        rows->members.reserve(table.size());
        for (const auto& [key, row] : table) rows->members.emplace_back(text(key), Ref<Row>(row));
        return rows;
    }
    static void set(config::Table<Row, Key>& table, const Value& value) {
        std::vector<typename config::RowsByKey<Key>::Entry> entries;
        if (const Ref<Record> rows = value.record()) {
            entries.reserve(rows->members.size());
            // Tables that are only walked may have any keys.
            int32_t unnumbered = 1 << 30;
            for (const auto& [name, member] : rows->members) {
                Ref<Row> row;
                FieldType<Ref<Row>>::set(row, member);
                if (row) entries.push_back({key(name, unnumbered), std::move(row)});
            }
            if (entries.size() < rows->members.size())
                logWarn("static data: " + std::to_string(rows->members.size() - entries.size()) +
                        " rows of another kind than their table's");
        }
        table.replace(std::move(entries));
    }

private:
    static std::string text(const std::string& key) { return key; }
    static std::string text(int32_t key) { return std::to_string(key); }
    static Key key(const std::string& name, int32_t& unnumbered) {
        if constexpr (std::is_same_v<Key, std::string>) {
            return name;
        } else {
            int32_t number = 0;
            const char* end = name.data() + name.size();
            const auto read = std::from_chars(name.data(), end, number);
            return read.ec == std::errc() && read.ptr == end ? number : unnumbered++;
        }
    }
};

} // namespace platform
