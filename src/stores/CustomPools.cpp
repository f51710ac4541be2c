#include "stores/CustomPools.h"

#include "config/TableFile.h"
#include "platform/utils/StringUtils.h"
#include "stores/BagCustomItems.h"
#include "stores/CustomRoles.h"
#include "stores/FriendCustomRoles.h"
#include "stores/MountCustomRoles.h"
#include "stores/MultiplayerPools.h"
#include "stores/PetCardRoles.h"
#include "stores/Scripts.h"
#include "stores/SetupData.h"
#include "stores/SkillCustomPools.h"
#include "stores/Store.h"
#include "stores/TaskCommonData.h"
#include "stores/UnityCustonRoles.h"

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

void CustomPools::clearBelongings() {
    customRoles().dispose();
    bagCustomItems().dispose();
    roleCustomsItmes().dispose();
    skills().dispose();
    petCustomRoles() = {};
    mountCustomRols() = {};
    petCardsPools() = {};
    FriendCustomRoles& contacts = friendCustomRoles(); // requests of players wait for the hero
    for (const int32_t id : Ids::List(*contacts.allList(FriendTypes::FRIEND))) contacts.removeFriend(id);
    for (const int32_t id : Ids::List(*contacts.allList(FriendTypes::ENEMY))) contacts.removeEnemy(id);
    multiplayerPools().dispose();
    TaskCommonData::getInstance().dispose();
    unityCustomRoles().followHero(); // who is in none until his record comes
}

// A script is a list of scenes, or a flat list in which neighbours with the same step form a scene.
static Scripts::Scenes scenesOf(const platform::Value& table) {
    Scripts::Scenes scenes;
    std::optional<int32_t> step;
    for (const platform::Value& entry : table.list()) {
        const auto record = entry.object<config::ScriptVo>();
        if (!record || record->step != step) scenes.emplace_back();
        step = record ? std::optional(record->step) : std::nullopt;
        if (record)
            scenes.back().push_back(record);
        else
            platform::FieldType<Scripts::Scene>::set(scenes.back(), entry);
    }
    return scenes;
}

Scripts::Scenes Scripts::getScript(int32_t id) const {
    const auto found = scripts.find(id);
    return found == scripts.end() ? Scenes() : found->second;
}

void Scripts::load(std::span<const uint8_t> file) {
    config::readTables(file, [this](const std::string& key, const platform::Value& table) {
        if (key == "scriptmap") {
            platform::FieldType<decltype(scriptmap)>::set(scriptmap, table);
            return;
        }
        const auto parts = platform::StringUtils::split(key, "_");
        if (parts.size() > 1) scripts[platform::Value(parts[1]).integer()] = scenesOf(table);
    });
}

} // namespace stores
