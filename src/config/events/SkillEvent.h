// Using and learning skills.
#pragma once

#include "framework/Event.h"

namespace net {
struct SkillActionReceVo;
struct UseSkillSyncReceVo;
} // namespace net

namespace config {

using framework::Event;

struct SkillEvent {
    static constexpr Event<int32_t> MSG_USE_ACTIVESKILL{"msg_use_activeskill"}; // skill id
    static constexpr Event<net::UseSkillSyncReceVo> MSG_SYNC_SKILLINFO{"msg_sync_skillinfo"};
    static constexpr Event<net::SkillActionReceVo> MSG_SKILL_ACTION{"msg_skill_action"};
    // Names no skill, so a listener has to treat the whole list as changed; USER_SKILL_UPDATE
    // limits the change to one id.
    static constexpr Event<> SKILL_LIST_REFRESH{"skill_list_refresh"};
    static constexpr Event<int32_t> USER_SKILL_UPDATE{"user_skill_update"}; // skill id
};

} // namespace config
