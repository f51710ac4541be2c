// The health pack and the mana pack: stores of points that are bought with coins and poured out in portions.

#include "world/features/Packs.h"

#include "net/messages/ItemMessages.h"
#include "world/Feature.h"

namespace world {

using net::ItemSendVo;

namespace {

// Keeps two stores of points per player, one for health and one for mana, and moves points from
// them into the bars. Each store is described by a constant that names the attributes involved, so
// buying, pouring and drinking potions share one body of code for both. The amounts live in the
// player's attributes and nowhere else. Buying fills a store up to its capacity, using one pours a
// portion that grows with the level, and potions fill the bars directly without touching the
// stores.
struct Pack {
    uint32_t held, capacity; // attributes of the pack
    uint32_t bar, maxBar;    // and of what it restores
    int64_t size, pointsPerCoin;
    int32_t portion, portionPerLevel;
};
constexpr Pack health{
    Attribute::HP_BAG, Attribute::MAX_HP_BAG, Attribute::HP, Attribute::MAX_HP, 100'000, 100, 500, 100};
constexpr Pack mana{
    Attribute::MP_BAG, Attribute::MAX_MP_BAG, Attribute::MP, Attribute::MAX_MP, 50'000, 50, 250, 50};

// At level 10 this is 500 + 10 * 100 = 1500 for health and 250 + 10 * 50 = 750 for mana.
int32_t portionOf(const Player& player, const Pack& pack) {
    return pack.portion + player.role->level * pack.portionPerLevel;
}

void sendPacks(Player& player, const ItemSendVo&) {
    // The values stay as they are: each attribute is set to what it already holds, with the
    // capacity before the contents.
    for (const uint32_t type : {health.capacity, health.held, mana.capacity, mana.held})
        setAttribute(player, type, attribute(player, type));
}

// What does not fit is neither added nor charged.
void buy(Player& player, const ItemSendVo& request) {
    // Each pack is paid for on its own, so a failed payment for health does not stop the purchase
    // of mana.
    for (const auto& [pack, wanted] : {std::pair{health, request.param1}, {mana, request.param2}}) {
        const int64_t held = attribute(player, pack.held);
        const int64_t points = std::min<int64_t>(wanted, attribute(player, pack.capacity) - held);
        // Coins are rounded up: 250 points of health cost (250 + 99) / 100 = 3. A full pack leaves
        // 0 points and costs nothing.
        if (points > 0 && pay(player, Money::coins, (points + pack.pointsPerCoin - 1) / pack.pointsPerCoin))
            setAttribute(player, pack.held, held + points);
    }
}

void pour(Player& player, const Pack& pack) {
    const int64_t held = attribute(player, pack.held), bar = attribute(player, pack.bar);
    // The smallest of portion, store and gap wins. With a portion of 1500, a store of 1200 and
    // 2000 health missing, 1200 are poured and the store is empty.
    const int64_t points =
        std::min({int64_t(portionOf(player, pack)), held, attribute(player, pack.maxBar) - bar});
    // A dead player gets nothing, not even mana.
    if (points <= 0 || player.role->hp == 0) return;
    setAttribute(player, pack.bar, bar + points);
    setAttribute(player, pack.held, held - points);
}

// The parameter has a bit for each pack.
void use(Player& player, const ItemSendVo& request) {
    // A value of 3 uses both packs, health first.
    if (request.param1 & 1) pour(player, health);
    if (request.param1 & 2) pour(player, mana);
}

// A potion from the bag restores so many points of each.
void addPotion(World& world, int32_t type, int64_t hp, int64_t mp) {
    world.itemUse(type, [hp, mp](Player& player, config::ItemVo& potion, int32_t amount) {
        if (player.role->hp == 0) return;
        // How many potions fill the bar, rounded up: 700 missing at 300 each take (700 + 299) /
        // 300 = 3. A potion that gives nothing to this bar needs 0.
        const auto toFill = [&](const Pack& pack, int64_t points) {
            const int64_t missing = attribute(player, pack.maxBar) - attribute(player, pack.bar);
            return points > 0 ? (missing + points - 1) / points : 0;
        };
        // The emptier bar decides, so a potion for both is drunk until both are full. Potions
        // beyond that are not used up.
        amount = int32_t(std::min<int64_t>(amount, std::max(toFill(health, hp), toFill(mana, mp))));
        if (amount <= 0) return showHint(player, hp ? "血量已达上限" : "法力值已达上限");
        for (const auto& [pack, points] : {std::pair{health, hp}, {mana, mp}})
            setAttribute(
                player, pack.bar,
                std::min(attribute(player, pack.bar) + points * amount, attribute(player, pack.maxBar)));
        // Removes the reduced amount, so the surplus stays in the bag.
        removeItem(player, potion, amount);
    });
}

} // namespace

// Takes only the level into account, not what the stores hold or the bars lack.
std::pair<int32_t, int32_t> packPortions(const Player& player) {
    return {portionOf(player, health), portionOf(player, mana)};
}

void addPacks(World& world) {
    world.answer<ItemSendVo>(Protocol::OPERATE_ITEMS, ItemSendVo::REQUEST_BAG, sendPacks);
    world.answer<ItemSendVo>(Protocol::OPERATE_ITEMS, ItemSendVo::BUYHPMPBAG, buy);
    world.answer<ItemSendVo>(Protocol::OPERATE_ITEMS, ItemSendVo::USEHPMPBAG, use);
    world.smallAction(Small::MSG_REQUEST_DRUG_SINGLE, [](Player& player, const Params&) {
        const auto [hp, mp] = packPortions(player);
        sendSmallAction(player, Small::MSG_RECE_DRUG_SINGLE, {hp, mp});
    });
    addPotion(world, 600'001, 300, 300);
    addPotion(world, 504'201, 500, 0);
    addPotion(world, 504'202, 0, 300);
    // So large that one potion fills both bars, as the sum is cut to the maximum.
    addPotion(world, 504'203, INT32_MAX, INT32_MAX);

    world.newcomer([](Player& player) {
        for (const Pack& pack : {health, mana}) {
            setAttribute(player, pack.capacity, pack.size);
            // A new player starts with half full packs: 50,000 points of health and 25,000 of
            // mana.
            setAttribute(player, pack.held, pack.size / 2);
        }
    });
    world.heroOption("packs", [](Player& player, const Word& value) {
        // The first number is for health, the second for mana.
        const Params points = numbersOf(value);
        setAttribute(player, health.held, points[0]);
        setAttribute(player, mana.held, points[1]);
    });
}

} // namespace world
