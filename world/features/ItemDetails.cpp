// The details of an item that a client knows only by its id.

#include "world/features/ItemDetails.h"

#include "net/messages/ChatMessages.h"
#include "net/messages/ItemMessages.h"
#include "world/Feature.h"

namespace world {

namespace {

// Answers a client's request for an item's record by id. The request searches the items of the
// players first, then a world-wide table that offerDetails fills for items nobody holds yet; if
// both fail, the client gets a hint instead of a record.
struct OwnerlessItems {
    std::map<int32_t, Ref<config::ItemVo>> byId;
};

Ref<config::ItemVo> findAnywhere(World& world, int32_t id) {
    for (const auto& player : world.game->players())
        if (const auto item = findItem(*player, id)) return item;
    const auto& ownerless = world.state<OwnerlessItems>().byId;
    return ownerless.contains(id) ? ownerless.at(id) : nullptr;
}

void sendDetails(Player& player, const Params& params) {
    const auto item = findAnywhere(player.world, params[0]);
    if (!item) return hint(player, net::GameHintType::ITEM_DETAIL_FAIL);
    player.send<net::ItemDetailReceive>(Protocol::MSG_ITEMINFO, [&](auto& vo) { vo.record = item; });
}

} // namespace

void offerDetails(World& world, const Ref<config::ItemVo>& item) {
    // Keyed by id, so a second offer under the same id replaces the first record.
    world.state<OwnerlessItems>().byId[item->id] = item;
}

void addItemDetails(World& world) {
    world.smallAction(Small::MSG_REQUEST_OTHER_ITEMDETAIL, sendDetails);
}

} // namespace world
