// What the way from the start into the world knows: the account, the servers to choose from and the account's
// roles. It outlives a logout.
#pragma once

#include "config/RoleRecords.h"
#include "platform/data/Ids.h"

#include <array>

namespace modules::login {

using platform::Ref;

// A game server, as the gateway lists it.
struct ServerEntry {
    ServerEntry() = default;
    explicit ServerEntry(const platform::Value& entry);

    int32_t id = 0;
    std::string name;          // markup
    std::string status;        // its load, in words
    bool isSuggestion = false; // by the operator
    std::string domain;        // its account server
    uint32_t port = 0;
    int32_t voiceSwitch = 0;    // feature switches
    std::string forumHost = {}; // empty: the forum stays where it was
    int32_t forumPort = 0;

    bool closed() const { return status == "维护中"; }
};

struct LoginData {
    LoginData() = delete;

    // The account: how the channel signed it in, and how it logs in at the servers. Never logged.
    inline static std::string ucSid;
    inline static std::string ucId, password;
    inline static uint32_t loginIdAccount = 0, loginTicket = 0;

    // The servers, in the gateway's order.
    inline static std::vector<ServerEntry> serverList;
    inline static std::vector<int32_t> ids, suggestionIds;
    inline static uint32_t serverId = 0; // the one that was entered

    inline static std::vector<Ref<config::PlayerVo>> roles;
    inline static std::string serverSelectLoginName; // the role that logged in last
    // Widths of the columns face, name, level and operation in the list of roles.
    static constexpr std::array<double, 4> selectRoleRects = {0.25, 0.25, 0.18, 0.27};

    // The ids from one to another, both included, highest first.
    static platform::Ids idsBetween(int64_t first, int64_t last);
    // One page of the server list: page 1 holds the highest ids.
    static platform::Ids getServerListByIndex(int32_t page, int32_t pageSize);
    static int32_t getMaxNum(const std::vector<int32_t>& list); // 0 for an empty one

    static int32_t getHadSurvivalNum();
    static int32_t getHadSurvivalIndex(); // of the first role that is not deleted; 0 when all are
    static config::PlayerVo* getRoleVoById(int32_t id);
    static config::PlayerVo* getRoleVoByName(std::string_view name);
};

} // namespace modules::login
