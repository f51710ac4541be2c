// The engine's settings: fixed sizes and folder names, and what start-up learns about the device.
#pragma once

#include "platform/io/Folder.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace config {

struct Config {
    Config() = delete;

    static constexpr std::string_view QUALITY = "high"; // how finely the stage draws
    static constexpr int32_t TILEWIDTH = 60;            // pixels of an isometric map cell
    static constexpr int32_t TILEHEIGHT = 30;
    static constexpr std::string_view IMAGEEXTENSION = ".img";
    static constexpr std::string_view CONTENTROOT = "resource/";    // before every resource path
    static constexpr std::string_view CONTENTNETROOT = "resource/"; // before paths of downloadable data files

    inline static std::string os;      // "ios" or "android"
    inline static bool DEBUG_ = false; // the trace log also goes to a file
    inline static bool DUMP = false;   // uncaught errors go to the dump log
    // The resource folder in the documents folder.
    inline static std::string FILEROOTNAME = "qlm_resource/";
    // The folder that resource paths start from: the install folder, later FILEROOTNAME in the documents
    // folder.
    inline static platform::Folder FILEROOT;
    inline static int32_t STAGEWIDTH = 0; // logical pixels
    inline static int32_t STAGEHEIGHT = 0;
    inline static int32_t dpi = 0; // density by which sizes of the interface are scaled
};

} // namespace config
