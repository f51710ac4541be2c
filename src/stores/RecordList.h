// The keyed list that most stores are made of: records by their own id, in the order in which they arrived.
#pragma once

#include "config/KeyedList.h"

#include <string_view>
#include <vector>

namespace stores {

using platform::Ids;
using platform::Ref;

// `key` is the member that identifies a record. get, has, remove, clear, ids and size come from the base.
template <class Record, auto key = &Record::id>
class RecordList : public config::KeyedList<Record> {
public:
    // A record with a known id replaces the old one and keeps its position.
    void add(Ref<Record> record) {
        const auto id = int32_t((*record).*key);
        config::KeyedList<Record>::add(id, std::move(record));
    }
    // Sets a field by its name. Does nothing for an unknown id.
    template <class Value>
    void update(int32_t id, std::string_view field, const Value& value) {
        if (Record* const record = this->get(id)) record->update(field, value);
    }
    // A snapshot in list order, so the list may change while the caller iterates over it.
    std::vector<Ref<Record>> records() const {
        std::vector<Ref<Record>> all;
        all.reserve(this->size());
        for (const int32_t id : this->ids())
            if (Record* const record = this->get(id)) all.emplace_back(record);
        return all;
    }
    // The ids of the records that pass a test, in list order.
    template <class Test>
    std::vector<int32_t> idsWhere(Test test) const {
        std::vector<int32_t> found;
        for (const int32_t id : this->ids())
            if (const Record* const record = this->get(id); record && test(*record)) found.push_back(id);
        return found;
    }
};

// For the plain vectors of records that messages bring: the first record with this key, or null.
template <class Record, class Key>
Record* findRecord(const std::vector<Ref<Record>>& records, Key key, int32_t id) {
    for (const Ref<Record>& record : records)
        if (int32_t((*record).*key) == id) return record.get();
    return nullptr;
}

// The keys of all records of such a vector, in its order.
template <class Record, class Key>
std::vector<int32_t> keysOf(const std::vector<Ref<Record>>& records, Key key) {
    std::vector<int32_t> ids;
    for (const Ref<Record>& record : records) ids.push_back(int32_t((*record).*key));
    return ids;
}

} // namespace stores
