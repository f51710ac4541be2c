// The menu of what the hero may do with another member of his guild.
#pragma once

#include "modules/guild/views/UnityView.h"

namespace modules::guild {

void showMemberMenu(const net::UnityRequestJoinListItemVo& member, DisplayObject& anchor);

} // namespace modules::guild
