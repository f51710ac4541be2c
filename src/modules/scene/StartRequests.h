// The requests with which a role that has just been chosen learns everything about itself.
#pragma once

namespace config {
struct PlayerVo;
}

namespace modules::scene {

void requestFirstContent(const config::PlayerVo& hero);

} // namespace modules::scene
