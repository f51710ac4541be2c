// Turns the server's replies to the forge into hints, and tells the forge's pages to redraw.
#pragma once

namespace net {
struct BuildEquipReceiveVo;
}

namespace modules::equip {

void onForgeReply(const net::BuildEquipReceiveVo& reply);

} // namespace modules::equip
