// The record of the player's own role.
//
//     if (const auto* hero = stores::hero()) level = hero->level;
#pragma once

#include "config/RoleRecords.h"

namespace stores {

// Null before the server has sent the record, and after logout.
config::PlayerVo* hero();
int32_t heroId();

} // namespace stores
