// What the deployment or the developer decides about one run of the program. The command line and the
// settings file fill it in by name; everything else reads it.
//
//     settings().set("account-port", "8846");
//     connect(settings().accountHost, settings().accountPort);
#pragma once

#include "platform/data/Fields.h"

namespace config {

struct Settings : platform::Described {
    // The device.
    int32_t width = 960;
    int32_t height = 640;
    int32_t density = 259;
    bool touch = true;
    std::string os = "android";
    bool headless = false;
    std::string script;
    std::string show;
    std::string installFolder;
    std::string documentsFolder;

    // The servers.
    std::string gateway = "http://127.0.0.1:8845/qlm_test/Amfphp/";
    std::string accountHost = "127.0.0.1";
    uint32_t accountPort = 8846;
    std::string forumHost = "127.0.0.1";
    int32_t forumPort = 12345;
    std::string debugHost;
    uint32_t debugPort = 12580;
    uint32_t checkMultiplier = 16807;
    uint32_t checkAddend = 11;
    uint32_t checkModulus = 2147483647;
    std::string rolePassword;

    // The channel.
    std::string channel = "kt";
    std::string channelId;
    std::string platformAppId = "31";
    std::string platformAppKey;
    bool accountForm = false;
    bool directLogin = false;
    std::string packageKey;
    std::string partnerUrl;
    std::string partnerKey;
    std::string user;
    std::string password;

    void fields(platform::Fields& f) override;

    // The install folder, also where none was named.
    std::string installPath() const { return installFolder.empty() ? "." : installFolder; }

    // Sets one from text. What a person got wrong, an unknown name or a value that does not fit, is an
    // std::invalid_argument whose text is one clear sentence.
    void set(std::string_view name, std::string_view text);
};

// Those of this run.
Settings& settings();

} // namespace config
