// Stand-by resources for what the lite package, a smaller install, lacks: each call takes the id of a
// resource and answers the id of the one to load. In a full package both are the same.
#pragma once

#include <cstdint>
#include <string_view>

namespace config {

struct LiteHandler {
    LiteHandler() = delete;

    static int32_t roleInstead(int32_t id) { return getInstead(id, "R"); }
    static int32_t effectInstead(int32_t id) { return getInstead(id, "E"); }
    static int32_t weaponInstead(int32_t id) { return getInstead(id, "W"); }
    static int32_t mountInstead(int32_t id) { return getInstead(id, "M"); }
    static int32_t iconInstead(int32_t id) { return getInstead(id, "I"); }
    static int32_t faceInstead(int32_t id) { return getInstead(id, "F"); }
    static int32_t buffInstead(int32_t id) { return getInstead(id, "B"); }
    static int32_t cardInstand(int32_t id) { return getInstead(id, "CARD"); }
    static int32_t storyInstead(int32_t id) { return getInstead(id, "STORY"); }

private:
    static int32_t getInstead(int32_t id, std::string_view kind);
};

} // namespace config
