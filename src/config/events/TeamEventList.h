// Teams: members, invitations, where the members are.
#pragma once

#include "framework/Event.h"
#include "platform/core/Object.h"

#include <string>
#include <vector>

namespace net {
struct TeamActionReceiveVo;
struct TeamChangeSceneReceiveVo;
struct TeamInfoReceiveVo;
struct TeamPositionVo;
} // namespace net

namespace config {

using framework::Event;

struct TeamEventList {
    static constexpr Event<net::TeamInfoReceiveVo> MSG_MEMBERS_INFO{"msg_members_info"};
    static constexpr Event<net::TeamActionReceiveVo> MSG_TEAM_ACTION{"msg_team_action"};
    // The name comes before the id, the reverse of the id-first order used by
    // UiEvent::ROLE_ATT_HP.
    static constexpr Event<std::string, int32_t> ADD_TEAM{"add_team"}; // player name; player id
    static constexpr Event<net::TeamChangeSceneReceiveVo> TEAM_SCENE_CHANGE{"team_scene_change"};
    // Names one member, so a listener can redraw a single entry and leave the rest of the team
    // alone.
    static constexpr Event<int32_t> TEAM_MAIN_INFO_REFRESH{"team_main_info_refresh"}; // member id
    // One Ref for each position, so TeamPositionVo needs no definition here; a listener that reads
    // the positions has to include it.
    static constexpr Event<std::vector<platform::Ref<net::TeamPositionVo>>> TEAM_POS_MAP_INFO{
        "team_pos_map_info"};
};

} // namespace config
