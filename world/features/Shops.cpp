// Buying items for coins, at the prices of the item table.

#include "net/messages/ItemMessages.h"
#include "world/Feature.h"

namespace world {

using net::ItemSendVo;

void addShops(World& world) {
    world.answer<ItemSendVo>(Protocol::OPERATE_ITEMS, ItemSendVo::BUY_ITEM,
                             [](Player& player, const auto& request) {
                                 const auto* const row = tables().itemCfg.find(request.param1);
                                 const int32_t amount = std::max(request.param3, 1);
                                 if (row && pay(player, Money::coins, int64_t(row->price) * amount))
                                     giveItem(player, row->id, amount);
                             });
}

} // namespace world
