/*
 * Reads the hero's record and id from the role pool at each call.
 */
#include "stores/Hero.h"

#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"

namespace stores {

config::PlayerVo* hero() {
    return CustomPools::customRoles().hero();
}

int32_t heroId() {
    return CustomPools::customRoles().heroid;
}

} // namespace stores
