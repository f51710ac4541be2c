// The scripts of the cut-scenes. They are loaded once and kept across logouts.
#pragma once

#include "config/StaticRecords.h"
#include "config/Table.h"

#include <span>

namespace stores {

class Scripts {
public:
    using Scene = std::vector<platform::Ref<config::ScriptVo>>; // actions that play together
    using Scenes = std::vector<Scene>;

    config::Table<config::ScriptMapVo> scriptmap; // by plot
    std::map<int32_t, Scenes> scripts;            // by script

    // A copy of a script's list of scenes; empty for an unknown id.
    Scenes getScript(int32_t id) const;

    // Reads the tables of an unpacked data file.
    void load(std::span<const uint8_t> file);
};

} // namespace stores
