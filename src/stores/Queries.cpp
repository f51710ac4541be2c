/*
 * Passes short questions on to the hero, the bag and the roles in view, so that a caller needs
 * only this small interface and not those stores' headers.
 */
#include "stores/Queries.h"

#include "stores/BagCustomItems.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"

namespace stores {

int32_t heroLevel() {
    return hero() ? hero()->level : 0;
}

int32_t countInBag(int32_t itemType) {
    return CustomPools::bagCustomItems().getNumByType(itemType);
}

config::ItemVo* ownItem(int32_t id) {
    return CustomPools::bagCustomItems().getAllItemVoById(id);
}

config::PlayerVo* roleInView(int32_t id) {
    return CustomPools::customRoles().getObject<config::PlayerVo>(id);
}

} // namespace stores
