// The scripts of the cut-scenes. They are loaded once and serve every account.
#pragma once

#include "config/StaticRecords.h"
#include "config/Table.h"

#include <span>

namespace stores {

class Scripts {
public:
    using Steps = std::vector<platform::Ref<config::ScriptVo>>;

    config::Table<config::ScriptMapVo> scriptmap; // by plot
    std::map<int32_t, Steps> scripts;             // by script

    // The steps of a script in a list of the caller's own; empty when there is none.
    Steps getScript(int32_t id) const;

    // Takes over what an unpacked data file holds.
    void load(std::span<const uint8_t> file);
};

} // namespace stores
