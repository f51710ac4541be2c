// The battlefield's score.
#pragma once

#include "framework/Event.h"

#include <string>

namespace net {
struct WarRankReceiveVo;
}

namespace config {

using framework::Event;

struct WarEventLists {
    static constexpr Event<> WAR_SEEABOUT_SCORE{"war_seeabout_score"};
    static constexpr Event<std::string> WAR_SCORE_SHOW_TITLE{"war_score_title"};
    static constexpr Event<net::WarRankReceiveVo> WAR_COMMAND_RANK{"war_command_rank"};
};

} // namespace config
