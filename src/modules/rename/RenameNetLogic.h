// The rename request. Its answer concerns every player in view and is handled in modules/game.
#pragma once

#include "modules/rename/RenameLogic.h"

namespace modules::rename::RenameNetLogic {

// `id` is the role's or the guild's.
void rename(RenameKind kind, uint32_t id, const std::string& name);

} // namespace modules::rename::RenameNetLogic
