#include "stores/CustomPools.h"

#include "config/TableFile.h"
#include "platform/utils/StringUtils.h"
#include "stores/Scripts.h"
#include "stores/SetupData.h"
#include "stores/Store.h"
#include "stores/TaskCommonData.h"

namespace stores {

Scripts& CustomPools::scripts() {
    static Scripts scripts; // not a store: it outlives a logout
    return scripts;
}

void CustomPools::clearResetData() {
    // Messages fill the static bases of these three even when nobody has asked for the store yet.
    unityCustomRoles();
    multiplayerPools();
    TaskCommonData::getInstance();
    Store::disposeAll();
    SetupData::dispose();
}

Scripts::Steps Scripts::getScript(int32_t id) const {
    const auto found = scripts.find(id);
    return found == scripts.end() ? Steps() : found->second;
}

void Scripts::load(std::span<const uint8_t> file) {
    config::readTables(file, [this](const std::string& key, const platform::Value& table) {
        if (key == "scriptmap") {
            platform::FieldType<decltype(scriptmap)>::set(scriptmap, table);
            return;
        }
        const auto parts = platform::StringUtils::split(key, "_");
        if (parts.size() > 1)
            platform::FieldType<Steps>::set(scripts[platform::Value(parts[1]).integer()], table);
    });
}

} // namespace stores
