// Tells the rows of the role list that a role was deleted or restored.
#pragma once

#include "platform/core/EventDispatcher.h"

namespace modules::login {

class RoleOperteManage final : public platform::EventDispatcher {
public:
    static RoleOperteManage& getInstance();

    // A row is told by its updateRoleOperte(), as long as it lives.
    template <class Row>
    void addLink(Row* row) {
        on(UPDATE, row, &Row::updateRoleOperte);
    }
    void updateRoleOperte() { dispatch(UPDATE); }

private:
    static constexpr std::string_view UPDATE = "update";
};

} // namespace modules::login
