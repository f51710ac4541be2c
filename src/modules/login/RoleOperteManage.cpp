/*
 * Makes one shared instance on first use and returns it from then on.
 */
#include "modules/login/RoleOperteManage.h"

namespace modules::login {

RoleOperteManage& RoleOperteManage::getInstance() {
    static const platform::Ref<RoleOperteManage> instance = platform::make<RoleOperteManage>();
    return *instance;
}

} // namespace modules::login
