// The state of the login that many features share.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace config {

struct CommonData {
    CommonData() = delete;

    static constexpr int32_t MAX_ROLE_LEVEL = 90;

    // Moments are milliseconds since 1970-01-01 UTC, 0 while unknown.
    inline static int64_t systemDate = 0;     // the server's time
    inline static int64_t createRoleDate = 0; // when the hero was created
    inline static int32_t kickReason = 0;     // code of the server's last kick
    inline static std::vector<int32_t> mask;  // the player's 200 counters, empty until they arrive
    // Forbidden words in names; the same ones are forbidden in chat.
    inline static std::vector<std::string> nameFilter;
    inline static std::vector<std::string>& chatFilter = nameFilter;
    inline static bool isLoginOut = false;      // logged out, until the player enters a server again
    inline static std::string channel = "none"; // code of the distribution channel
    inline static std::string channelId;
    inline static std::string gameType = "gpu"; // "auto" without a GPU; the updater fetches that program
    inline static bool isTransing = false;      // the hero is changing maps
    inline static bool isTaskComplete = false;  // the quest list has arrived
    inline static bool isItemsComplete = false; // the item list has arrived

    // At logout: forgets what belongs to one role. Channel, filters and the other flags stay.
    static void dispose() {
        systemDate = createRoleDate = 0;
        kickReason = 0;
        mask.clear();
        isTaskComplete = isItemsComplete = false;
    }
};

} // namespace config
