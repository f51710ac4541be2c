// The shops of NPCs.

#include "net/messages/ItemMessages.h"
#include "world/Feature.h"
#include "world/features/Dialogs.h"

namespace world {

namespace {

using net::ItemSendVo;
using net::NpcShopReceiveVo;

// Sells the rows of one fixed table through NPC dialogs. A dialog choice sends the NPC's goods, a
// buy request is checked against stock and paid for, and the list is then sent again. What a
// player has bought today is counted by table row, so one player's purchases leave another's stock
// alone.
constexpr int32_t apothecary = 304, trader = 305;
constexpr int32_t coins = 2, gift = 4, iron = 620001; // what is paid with
constexpr int32_t endless = UINT16_MAX;

// The money column holds a currency code or the item type iron, so 620002 costs 5 iron. A row with
// stock 0 is listed, but buying even 1 brings the hint.
constexpr struct Goods {
    int32_t npc, label, type, money, price, stock;
} assortment[] = {
    {apothecary, 1, 504201, coins, 100, endless},
    {apothecary, 1, 504202, coins, 400, endless},
    {apothecary, 2, 500102, gift, 60, 0},
    {apothecary, 1, 504203, coins, 2500, 7},
    {apothecary, 2, 500101, coins, 200, endless},
    {trader, 1, 400101, coins, 20'000, 5},
    {trader, 1, 410101, coins, 20'000, 5},
    {trader, 1, 410201, coins, 30'000, 5},
    {trader, 2, iron, coins, 500, endless},
    {trader, 2, 620002, iron, 5, endless},
    {trader, 2, 640001, gift, 40, 20},
    {trader, 2, 600001, gift, 3, 20},
};

// Each player has his own stock, which is renewed every day.
struct Bought {
    std::map<const Goods*, int32_t> amounts;
};

// With a stock of 7 and 3 bought today, 4 are left. Endless goods skip the count and stay at
// 65535.
int32_t stockOf(Player& player, const Goods& goods) {
    return goods.stock == endless ? endless : goods.stock - player.today<Bought>().amounts[&goods];
}

void sendGoods(Player& player, int32_t npc, int32_t action) {
    player.send<NpcShopReceiveVo>(Protocol::RAND_NPC_SHOP, [&](auto& vo) {
        vo.action = action;
        vo.npcId = vo.npcType = npc;
        for (const Goods& goods : assortment) {
            if (goods.npc != npc) continue;
            const auto& entry = vo.items.emplace_back(make<config::NpcShopItemVo>());
            entry->type = goods.type;
            entry->labelType = goods.label;
            entry->moneyType = goods.money;
            entry->buyPrice = goods.price;
            entry->leftAmount = stockOf(player, goods);
        }
    });
}

// The caller has held amount to the stock, so iron comes to at most 5 * 65535 = 327675 and fits an
// int32_t.
bool payFor(Player& player, const Goods& goods, int32_t amount) {
    if (goods.money == iron) return takeItems(player, iron, goods.price * amount);
    return pay(player, goods.money == gift ? Money::gift : Money::coins, int64_t(goods.price) * amount);
}

void buy(Player& player, const ItemSendVo& request) {
    const int32_t type = request.param1, npc = request.param2, amount = request.param3;
    for (const Goods& goods : assortment) {
        if (goods.npc != npc || goods.type != type) continue;
        // This also limits endless goods to 65535 at a time. Zero or less passes here but buys
        // nothing.
        if (amount > stockOf(player, goods)) {
            showHint(player, "库存不足");
        } else if (amount > 0 && payFor(player, goods, amount)) {
            // Counted after payment has succeeded, so a refused purchase uses up no stock.
            player.today<Bought>().amounts[&goods] += amount;
            giveItem(player, type, amount);
        }
        sendGoods(player, npc, NpcShopReceiveVo::UPDATE_SHOP);
    }
}

} // namespace

void addShops(World& world) {
    world.answer<ItemSendVo>(Protocol::OPERATE_ITEMS, ItemSendVo::BUY_ITEM, buy);
    for (const int32_t npc : {apothecary, trader})
        addChoice(world, npc, {Choice::shop, npc == trader ? "看看货物" : "购买药品", [npc](Player& player) {
                                   sendGoods(player, npc, NpcShopReceiveVo::NORMAL_SHOP_OPEN);
                               }});
}

} // namespace world
