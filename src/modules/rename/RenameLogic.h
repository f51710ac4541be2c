// The rules for renaming the hero or his guild.
#pragma once

#include "config/RoleRecords.h"

namespace modules::rename {

// The values are those of the rename message.
enum class RenameKind : uint32_t { role = 1, guild = 2 };

// The role or guild that is to be renamed.
struct Named {
    uint32_t id = 0; // 0: the hero has no guild
    std::string name;

    // After a merge of servers, a name that clashed is replaced by the id. Changing such a name is free.
    bool isNumber() const { return id != 0 && name == std::to_string(id); }
};

namespace RenameLogic {

Named current(const config::PlayerVo& hero, RenameKind kind);
// The type of the item that pays for a new name.
int32_t itemType(RenameKind kind);
// The hint that says why the name cannot be taken; empty if it can.
std::string_view refusal(const config::PlayerVo& hero, RenameKind kind, const std::string& name);

} // namespace RenameLogic

} // namespace modules::rename
