// Tells the rows of the role list that a role was deleted or restored.
#pragma once

#include "platform/core/Signal.h"

namespace modules::login {

struct RoleOperteManage {
    inline static platform::Signal<> updateRoleOperte;
};

} // namespace modules::login
