// Claims VIP gifts. The server answers only by sending the changed bits of VipData as attributes.
#pragma once

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::vip {

namespace VipNetLogic {

void getLevelAward(int32_t level);
void getDayAward(int32_t level);

} // namespace VipNetLogic

void addCommands(framework::Application& application);

} // namespace modules::vip
