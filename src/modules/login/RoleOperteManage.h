// Tells the rows of the role list that a role was deleted or restored.
#pragma once

#include "widgets/LinkManagers.h"

namespace modules::login {

struct IRoleOperte {
    virtual void updateRoleOperte() = 0;
};

struct RoleOperteManage : widgets::LinkManager<RoleOperteManage, IRoleOperte> {
    void addLink(auto* row) { add(row); }
    void removeLink(const IRoleOperte* row) { remove(row); }
    void updateRoleOperte() { tell(&IRoleOperte::updateRoleOperte); }
    void dispose() { clear(); }
};

} // namespace modules::login
