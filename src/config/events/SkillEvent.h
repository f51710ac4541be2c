// Using and learning skills.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct SkillEvent {
    static constexpr std::string_view MSG_USE_ACTIVESKILL = "msg_use_activeskill"; // skill id
    static constexpr std::string_view MSG_SYNC_SKILLINFO = "msg_sync_skillinfo";   // UseSkillSyncReceVo
    static constexpr std::string_view MSG_SKILL_ACTION = "msg_skill_action";       // SkillActionReceVo
    static constexpr std::string_view SKILL_LIST_REFRESH = "skill_list_refresh";
    static constexpr std::string_view USER_SKILL_UPDATE = "user_skill_update"; // skill id
};

} // namespace config
