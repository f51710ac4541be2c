// A named store of values that outlives the run: one file of the documents folder. Whatever stops the
// program, the file holds the last saved state or the one before it, whole.
#pragma once

#include "platform/io/Folder.h"

namespace platform {

class Store final : public Object {
public:
    Store(Folder folder, std::string name) : folder_(std::move(folder)), name_(std::move(name)) {}
    void construct() override { reload(); }

    // Values of any kind, also lists and records; null for a key that was never written. Lists and records
    // are shared: what is changed in them is saved, too.
    Value get(std::string_view key) const { return (*data_)[key]; }
    bool has(std::string_view key) const { return data_->has(key); }
    void set(std::string_view key, Value value) { data_->set(key, std::move(value)); }
    // Writes everything before it returns. False, with a log line, when that failed.
    bool save();
    // Forgets what was not saved. A damaged file counts as an empty store.
    void reload();

private:
    Folder folder_;
    std::string name_;
    Ref<Record> data_;
};

} // namespace platform
