// What members do in their guild.
#pragma once

#include <cstdint>
#include <string_view>

namespace config {

struct UnityJobType {
    // The numbers fall with rank but leave gaps, and the lookup matches exactly: 85 is not an
    // elder.
    enum Job : int32_t { LEADER = 100, SUB_LEADER = 90, ELDER = 81, ELITE = 61, NORMAL = 10 };

    static constexpr std::string_view getUnityJobDes(int32_t job) {
        switch (job) {
        case LEADER:
            return "帮主";
        case SUB_LEADER:
            return "帮副";
        case ELDER:
            return "长老";
        case ELITE:
            return "精英";
        case NORMAL:
            return "帮众";
        // Any number not listed, 0 for instance, gets the word for the guild itself instead of a
        // rank.
        default:
            return "帮派";
        }
    }
};

} // namespace config
