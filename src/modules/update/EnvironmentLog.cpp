/*
 * Keeps the updater's notes in one file that is opened anew for each call, so nothing is held in
 * memory between calls.
 */
#include "modules/update/EnvironmentLog.h"

#include "config/Config.h"

namespace modules::update {

using namespace platform;

static constexpr const char* fileName = "savadata.wk";

Folder EnvironmentLog::root() {
    return folders().documents.folder(config::Config::FILEROOTNAME);
}

bool EnvironmentLog::create() {
    // An existing file is left as it is; otherwise the result is whether an empty store could be
    // saved.
    return root().exists(fileName) || make<Store>(root(), fileName)->save();
}

void EnvironmentLog::log(std::initializer_list<std::pair<std::string_view, Value>> entries) {
    const auto store = make<Store>(root(), fileName);
    for (const auto& [key, value] : entries) store->set(key, value);
    store->save();
}

Value EnvironmentLog::getLog(std::string_view key) {
    const Value value = make<Store>(root(), fileName)->get(key);
    return value.truth() ? value : Value();
}

} // namespace modules::update
