#include "modules/postBar/RechKeys.h"

#include "modules/login/LoginLogic.h"
#include "modules/storage/LocalStorageManager.h"
#include "stores/Hero.h"

namespace modules::postBar::RechKeys {

namespace {

storage::LocalStorageManager& device() {
    return storage::LocalStorageManager::getInstance();
}

std::string entryName() {
    return "forumKeys_" + std::to_string(login::LoginData::serverId) + "_" + std::to_string(stores::heroId());
}

void save() {
    platform::List kept;
    for (const auto& key : forum().unredeemed) {
        const auto record = platform::make<platform::Record>();
        record->set("money", key.money);
        record->set("keyTime", key.keyTime);
        record->set("key", device().deviceKey().protect(key.key));
        kept.push_back(record);
    }
    device().setClientData(entryName(), std::move(kept));
}

} // namespace

void add(PostBarCommon::RechKey key) {
    forum().unredeemed.push_back(std::move(key));
    save();
}

void dropOldest() {
    if (forum().unredeemed.empty()) return;
    forum().unredeemed.pop_front();
    save();
}

void restore() {
    if (!forum().unredeemed.empty()) return; // the device has no others
    const platform::Value kept = device().getClientData(entryName());
    for (const platform::Value& record : kept.list())
        if (const auto key = device().deviceKey().reveal(record["key"].bytes()))
            forum().unredeemed.push_back({record["money"].integer(), record["keyTime"].integer(), *key});
}

} // namespace modules::postBar::RechKeys
