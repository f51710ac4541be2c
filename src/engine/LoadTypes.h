// The types of files, and what their names tell.
#pragma once

#include <map>
#include <string>
#include <string_view>

namespace engine {

struct LoadTypes {
    static constexpr std::string_view TYPE_CFG = "cfg";     // static data
    static constexpr std::string_view TYPE_WK = "wk";       // sprite sheet
    static constexpr std::string_view TYPE_DATA = "data";   // plain bytes
    static constexpr std::string_view TYPE_IMAGE = "image"; // PNG, JPEG, GIF
    static constexpr std::string_view TYPE_SWF = "swf";     // clip
    static constexpr std::string_view TYPE_SOUND = "sound";
    static constexpr std::string_view TYPE_VIDEO = "video";
    static constexpr std::string_view TYPE_XML = "xml";

    // By the extension, whatever its case; empty when no type has it. What follows a "?" does not count.
    static std::string_view guessType(std::string_view url);
};

// The parts of an address.
struct SmartURL {
    explicit SmartURL(std::string url);
    std::string toString() const;

    std::string url, protocol = "http", host;
    int port = 80;
    std::string path, queryString;
    std::map<std::string, std::string> queryObject;
    int queryLength = 0; // pieces between "&", empty ones included
};

} // namespace engine
