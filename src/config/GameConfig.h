// The client's settings of the running game: what start-up, the version check and the login decide, and the
// document of the game's constants.
#pragma once

#include "config/Element.h"

#include <array>

namespace config {

// A player's PK mode: whom he may attack.
struct PKModel {
    enum : int32_t { PEACE = 0, FREEDOM = 1 /* anyone */, UNITY = 2 /* other guilds */, CAMP = 3 };
};

// What the hero does when he reaches the chosen target.
struct PlayerOperateConfig {
    enum : uint32_t { ATTACK = 1, TALK = 2, FOLLOW = 3, PICK = 4 };
};

struct GameConfig {
    GameConfig() = delete;

    static constexpr std::string_view APPID = "DiziRuvo"; // of the one framework application
    static constexpr std::string_view CODEMODE = "utf-8"; // of every text on the wire
    static constexpr int32_t PLAYERNAMELENLIMIT = 16;     // longest name of a player in bytes

    inline static std::string GAMEVERSION = "2.6";
    inline static int32_t RESVARSION = 0; // newest version of the resources
    inline static std::string GAMETYPE;   // installed package: "full", "lite" or "smiFull"

    // The account: how it logs in, and its name as it was typed.
    inline static std::string userName, passWord, userNameSource;

    // The servers. Login replaces the account and forum servers by those of the chosen game server.
    inline static std::string httpUrl; // remoting gateway
    inline static std::string accSocketIp;
    inline static uint32_t accSocketPort = 8846;
    inline static std::string debugSocketIp;
    inline static uint32_t debugSocketPort = 12580;
    inline static std::string postBarIp; // forum
    inline static int32_t postBarPort = 12345;
    inline static std::string gameSocketIP;
    inline static int32_t gameSocketPort = 0;
    inline static std::string gameSocketLine = "1";
    inline static int32_t gameSocketPlayers = 0; // its load

    // The server's feature switches: bits 0 to 5 let voice clips into the tabs of the chat, 6 shows the
    // forum, 7 limits the goods.
    inline static uint32_t CHANNELMASK = 14;
    inline static bool isLoginOutR = true;   // quest table and pictures of the interface survive a logout
    inline static bool isUnlimitedIp = true; // false hides what is for sale
    inline static bool isUnlimited = false;  // false lists the limited goods and refuses paid draws
    inline static int32_t UI_RES_DISPOSE_TIME = 5; // seconds that an unused icon stays loaded

    // Text colours by colour code: item quality, card stars, notices, guild jobs. The second list is for
    // markup.
    static constexpr std::array<uint32_t, 37> NOTICE_COLORS = {
        0xffffff, 0xffffff, 0x00ff00, 0x0098ff, 0xcc00ff, 0xff7800, 0xff0000, 0xffff00, 0xff0000, 0xe0d293,
        0xcb8c67, 0x678df7, 0x85c8c2, 0xff3300, 0x00ff00, 0xff33cc, 0x00ffff, 0xf3d634, 0xff0000, 0xfcfac0,
        0x0098ff, 0xcc00ff, 0xff7800, 0xf3d634, 0xffffff, 0xfe1ca6, 0xf3d634, 0x00ffc6, 0xfea1ee, 0x86b950,
        0x00fff0, 0x0098ff, 0xf47e81, 0x5aff3a, 0x2bff8a, 0x00cbff, 0xfbd4f9};
    static constexpr std::array<std::string_view, 11> CHANNEL_COLORS = {
        "#FFFFFF", "#FFFFFF", "#00FF00", "#0098FF", "#cc00ff", "#ff7800",
        "#ff0000", "#FFFF00", "#FF0000", "#0098ff", "#f47e81"};
    // The same for codes that servers and tables gave: white for one that is not in the list.
    static constexpr uint32_t noticeColor(int32_t code) {
        return NOTICE_COLORS[static_cast<uint32_t>(code) < NOTICE_COLORS.size() ? code : 0];
    }
    static constexpr std::string_view channelColor(int32_t code) {
        return CHANNEL_COLORS[static_cast<uint32_t>(code) < CHANNEL_COLORS.size() ? code : 0];
    }
    static constexpr std::array<uint32_t, 2> NAMEREFLASHAREA = {0xffffff, 0xff99ff}; // of a flashing name

    // The game's constants.
    static Element configXML();

    // Takes over the servers, the account and the settings of the channel (Channels) that this run was
    // started with.
    static void takeSettings();
};

} // namespace config
