/*
 * Holds the unanswered exchange keys in the forum's store and mirrors them to the device. A change
 * in memory is followed by a write of the whole list, and the stored list is read back when a
 * login finds none in memory. The key itself is written in the form that the device key protects.
 */
#include "modules/postBar/RechKeys.h"

#include "modules/login/LoginLogic.h"
#include "modules/postBar/PostBarNetAction.h"
#include "modules/storage/LocalStorageManager.h"
#include "stores/Hero.h"

namespace modules::postBar::RechKeys {

namespace {

storage::LocalStorageManager& device() {
    return storage::LocalStorageManager::getInstance();
}

// Server and hero are both part of the name, so hero 1001 on server 3 keeps its keys under
// forumKeys_3_1001, apart from other characters.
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
        record->set("presentedAgain", key.presentedAgain);
        kept.push_back(record);
    }
    device().setClientData(entryName(), std::move(kept));
}

void restore() {
    const platform::Value kept = device().getClientData(entryName());
    for (const platform::Value& record : kept.list())
        if (const auto key = device().deviceKey().reveal(record["key"].bytes()))
            forum().unredeemed.push_back({record["money"].integer(), record["keyTime"].integer(), *key,
                                          record["presentedAgain"].truth()});
}

} // namespace

void add(PostBarCommon::RechKey key) {
    forum().unredeemed.push_back(std::move(key));
    save();
}

// An answer does not name its key. Most likely it is about the last one with that amount.
void answered(int32_t money) {
    auto& keys = forum().unredeemed;
    if (keys.empty()) return;
    // Searches from the end: with amounts 50, 20, 50 an answer of 50 takes the third key. An
    // answer of 30 matches none and takes the last one.
    const auto found = std::ranges::find(keys.rbegin(), keys.rend(), money, &PostBarCommon::RechKey::money);
    keys.erase(found == keys.rend() ? keys.end() - 1 : found.base() - 1);
    save();
}

void presentAgain() {
    auto& keys = forum().unredeemed;
    if (keys.empty()) restore(); // else the device has no others
    if (keys.empty()) return;
    // The mark set below is saved, so a key presented at this login is dropped here at the next
    // one, before anything is sent.
    std::erase_if(keys, [](const auto& key) { return key.presentedAgain; });
    for (auto& key : keys) {
        key.presentedAgain = true;
        PostBarNetAction::rech(key);
    }
    save();
}

} // namespace modules::postBar::RechKeys
