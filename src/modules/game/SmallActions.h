// The answers and notices that share one message, told apart by an action code. Features listen to their own
// codes; what is left are the texts of refusals, and the results of scripts.
#pragma once

namespace net {
struct PlayerSmallActionReceiveVo;
}

namespace modules::game {

void playerSmallActionCommand(const net::PlayerSmallActionReceiveVo& answer);

} // namespace modules::game
