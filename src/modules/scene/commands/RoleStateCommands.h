// Changes of what somebody in view looks like: guild line, mount, weapon, body; drops, healing and taps.
#pragma once

#include "framework/SimpleCommand.h"

namespace config {
struct PlayerVo;
}

namespace modules::scene {

class UntiyLabelCommand final : public framework::SimpleCommand {
public:
    // The guild's line of a record, as markup; "" without a guild.
    static std::string getUntiyName(const config::PlayerVo& player);
};

} // namespace modules::scene
