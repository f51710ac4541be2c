// Applies the server's buff records: to the store, and to the figure that carries the buff.
#pragma once

#include "config/SkillRecords.h"

namespace modules::buff {

// The command for BuffEventLists::BUFF_COMMAND.
void BuffCommand(platform::Ref<config::BuffVo> buff);

namespace BuffActionManage {

// Shows or ends a buff on its carrier, as its action code says. The store is left alone.
void doAction(const config::BuffVo& buff);
// Shows the stored buffs of a role again, for a figure that was made anew.
void doAllActions(int32_t roleId);

} // namespace BuffActionManage

} // namespace modules::buff
