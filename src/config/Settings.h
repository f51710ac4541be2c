// What a deployment decides: where the servers are, what they expect, and how the program was given out. The
// command line and the settings file fill it in at start; everything else reads it.
#pragma once

#include <cstdint>
#include <string>

namespace config {

struct Settings {
    std::string gateway = "http://127.0.0.1/qlm_test/Amfphp/";
    std::string accountHost = "127.0.0.1";
    uint16_t accountPort = 8846;
    std::string forumHost = "127.0.0.1";
    uint16_t forumPort = 12345;
    std::string debugHost;
    uint16_t debugPort = 12580;
    uint32_t checkMultiplier = 20231107;
    uint32_t checkAddend = 77003;
    uint32_t checkModulus = 1000000007;
    std::string rolePassword = "ABC";

    std::string channel = "kt";
    std::string channelId;
    std::string platformAppId;
    std::string platformAppKey;
    bool accountForm = false;
    std::string partnerUrl;
    std::string partnerKey;
    std::string clipUploadUrl;
    std::string user;
    std::string password;

    // Calls options(name, slot, help) for each.
    template <class Options>
    void list(Options& options) {
        options("gateway", gateway, "address of the remoting gateway");
        options("account-host", accountHost, "account server");
        options("account-port", accountPort, "port of the account server");
        options("forum-host", forumHost, "forum server");
        options("forum-port", forumPort, "port of the forum server");
        options("debug-host", debugHost, "developer's debug server; empty: none");
        options("debug-port", debugPort, "port of the debug server");
        options("check-multiplier", checkMultiplier,
                "check value of frames: multiplier, as the servers have it");
        options("check-addend", checkAddend, "check value of frames: addend");
        options("check-modulus", checkModulus, "check value of frames: modulus; 0: no check values");
        options("role-password", rolePassword, "security password that the game server wants for a new role");

        options("channel", channel, "code of the distribution channel; test is the developers' own");
        options("channel-id", channelId, "id that the channel gave this package");
        options("platform-app-id", platformAppId, "the program's id at the channel's login platform");
        options("platform-app-key", platformAppKey, "the program's key at the channel's login platform");
        options("account-form", accountForm,
                "whether one logs in with name and password, not by the platform");
        options("partner-url", partnerUrl, "address of the partner account service");
        options("partner-key", partnerKey, "public key of the partner account service, hexadecimal");
        options("clip-upload-url", clipUploadUrl, "where voice clips are sent");
        options("user", user, "account name filled in at start");
        options("password", password, "password filled in at start; better kept in the settings file");
    }
};

// Those of this run.
inline Settings& settings() {
    static Settings settings;
    return settings;
}

} // namespace config
