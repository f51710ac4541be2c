// What the device keeps for the player between two runs: his settings, the accounts and servers that he
// used, and small values of single features. Everything is written at once, and nothing is lost however the
// program ends.
#pragma once

#include "platform/io/DeviceKey.h"
#include "platform/io/Store.h"
#include "stores/Store.h"

namespace modules::storage {

class LocalStorageManager final : public stores::Store {
public:
    // That of the running game, in its documents folder.
    static LocalStorageManager& getInstance();
    static void close(); // the next use opens it anew

    explicit LocalStorageManager(const platform::Folder& folder);

    // Loads the settings into stores::SetupData, the saved auto-play settings and the sounds. Runs at the
    // start, after a logout and whenever a hero arrives; roles that were hidden are shown again then.
    void init();
    // Writes them back. Does nothing between a logout, which clears them, and the next init().
    void savaData();
    bool saveAutoData(); // those of auto-play alone; false when they could not be written

    // Accounts that logged in by name, at most five, the latest first. Their passwords are kept encrypted
    // with the device's own key.
    struct Account {
        std::string name, password;
    };
    std::vector<Account> accounts();
    void saveAccount(const std::string& name, const std::string& password);

    // Ids of the servers entered, at most ten, the latest first.
    std::vector<int32_t> historyServerIds() const;
    void saveLoginedServer(int32_t serverId);
    inline static uint32_t lastServerId = 0; // kept with the settings

    // Values of features under keys of their own; null for one that was never set.
    void setClientData(std::string_view key, platform::Value value);
    platform::Value getClientData(std::string_view key) const { return client_->get(key); }
    // Encrypts those of them that are secrets.
    platform::DeviceKey& deviceKey() { return key_; }

    void dispose() override { loaded_ = false; }

private:
    platform::DeviceKey key_;
    platform::Ref<platform::Store> setup_, names_, servers_, client_;
    bool loaded_ = false; // the settings in memory are the player's
};

} // namespace modules::storage
