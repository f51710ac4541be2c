// The mall: its catalogue, limited offers of which each player may buy one a day, and the rebate in points.

#include "net/messages/ItemMessages.h"
#include "world/Feature.h"
#include "world/features/Tasks.h"

#include <set>

namespace world {

namespace {

using config::ShopVo;
using net::StoreActionType;
using net::StoreLimitReceiveVo;
using net::StoreLimitSendVo;

// Sells goods from the shop table and returns part of the ingots spent as mall points. buy checks
// the request and passes it to sell, which takes the money, records limited offers and hands over
// the item. Stock is counted for the world and reset on a new day, while purchases of offers,
// weekly spending and points are kept for each player; the last two start again on Monday.
constexpr int32_t flashSale = 4, treasure = 5; // shop types

struct Sold {
    std::map<int32_t, uint32_t> today; // by goods id, to all players
};
struct BoughtOffers {
    std::set<int32_t> ids;
};

struct Spending {
    int32_t thisWeek = 0; // ingots
};
// In hundredths of a percent, each from so many ingots a week on.
constexpr std::pair<int32_t, int32_t> rebates[] = {
    {0, 1000}, {1000, 1500}, {5000, 2000}, {20'000, 2550}, {50'000, 3000}};

void sendRebates(Player& player, const Params&) {
    // The order is fixed: spending, points, a zero, the five rates, then the five thresholds.
    std::vector<int32_t> values = {player.state<Spending>().thisWeek,
                                   int32_t(balance(player, Money::mallScore)), 0};
    for (const auto& rebate : rebates) values.push_back(rebate.second);
    for (const auto& rebate : rebates) values.push_back(rebate.first);
    sendSmallAction(player, Small::MSG_RECH_INTEGRAL_RECE, values);
}

void addRebate(Player& player, int64_t price) {
    int32_t& spent = player.state<Spending>().thisWeek;
    int64_t rate = 0;
    // Thresholds ascend, so the last match wins. The rate goes by spending before this purchase:
    // at 900 spent, a price of 200 earns 200 * 1000 / 10,000 = 20 points, and the same again, at
    // 1100, earns 30.
    for (const auto& [threshold, percentage] : rebates)
        if (spent >= threshold) rate = percentage;
    spent += int32_t(price);
    give(player, Money::mallScore, price * rate / 10'000);
}

void beginWeekOnMonday(Player& player) {
    if (serverDate(player.world).weekday != 1) return;
    player.state<Spending>() = {};
    give(player, Money::mallScore, -balance(player, Money::mallScore));
}

bool isLimited(const ShopVo& goods) {
    return goods.shoptype == flashSale || goods.shoptype == treasure;
}

Ref<config::StoreSellVo> entryOf(Player& player, const ShopVo& goods) {
    constexpr uint32_t flashStock = 50, treasureStock = 3;
    const auto entry = make<config::StoreSellVo>();
    entry->id = goods.id;
    entry->type = goods.shoptype;
    if (!isLimited(goods)) return entry;
    // A treasure sold twice today has 3 - 2 = 1 left. The subtraction is unsigned and relies on
    // sell refusing at zero.
    entry->num = (goods.shoptype == treasure ? treasureStock : flashStock) -
                 player.world.state<Sold>().today[goods.id];
    entry->isBuy = player.today<BoughtOffers>().ids.contains(goods.id);
    return entry;
}

void sendOffers(Player& player, const StoreLimitSendVo&) {
    player.send<StoreLimitReceiveVo>(Protocol::MSG_GET_LIMIT_DATA, [&](auto& vo) {
        vo.action = StoreActionType::GET_LIMIT_INFO;
        for (const auto& [id, goods] : tables().goods)
            if (isLimited(*goods)) vo.items.push_back(entryOf(player, *goods));
    });
}

// The discount of a limited offer is rounded up, that of the catalogue down.
int64_t priceOf(const ShopVo& goods) {
    // A discount is the percentage still to pay, and zero means full price. For 15 at 85, the
    // product 1275 gives 12 in the catalogue and 13 as a limited offer.
    const int64_t full = int64_t(goods.price) * std::max(goods.buycount, 1);
    return goods.discount > 0 ? (full * goods.discount + (isLimited(goods) ? 99 : 0)) / 100 : full;
}

bool sell(Player& player, const ShopVo& goods) {
    constexpr int32_t giftType = 4, scoreType = 8;
    const auto entry = entryOf(player, goods);
    if (isLimited(goods) && (entry->isBuy || entry->num == 0)) return false;
    const Money money = goods.paytype == giftType    ? Money::gift
                        : goods.paytype == scoreType ? Money::mallScore
                                                     : Money::ingots;
    // Stock and purchase are recorded only after payment, so a refused payment leaves the offer
    // open.
    if (!pay(player, money, priceOf(goods))) return false;
    if (money == Money::ingots) addRebate(player, priceOf(goods));
    if (isLimited(goods)) {
        ++player.world.state<Sold>().today[goods.id];
        player.today<BoughtOffers>().ids.insert(goods.id);
    }
    giveItem(player, goods.itemtype, std::max(goods.buycount, 1));
    countDeed(player, Deed::mall, goods.itemtype);
    return true;
}

void buy(Player& player, const StoreLimitSendVo& request) {
    const ShopVo* const goods = tables().goods.find(int32_t(request.id));
    // The client must ask for one unit and name the matching item type; the price comes from the
    // table alone.
    const bool sold =
        goods && request.num == 1 && int32_t(request.type) == goods->itemtype && sell(player, *goods);
    player.send<StoreLimitReceiveVo>(Protocol::MSG_GET_LIMIT_DATA, [&](auto& vo) {
        vo.action = uint32_t(request.action);
        vo.error = sold ? 0 : 1;
        // Built after the sale, so a limited offer already shows the lower stock and the mark as
        // bought.
        if (sold) vo.items = {entryOf(player, *goods)};
    });
}

} // namespace

void addMall(World& world) {
    world.answer<StoreLimitSendVo>(Protocol::MSG_GET_LIMIT_DATA, StoreActionType::GET_LIMIT_INFO, sendOffers);
    world.answer<StoreLimitSendVo>(Protocol::MSG_GET_LIMIT_DATA, StoreActionType::BUY_SHOP, buy);
    // Both buying actions share one handler because the currency follows the paytype of the goods,
    // not the action.
    world.answer<StoreLimitSendVo>(Protocol::MSG_GET_LIMIT_DATA, StoreActionType::BUY_SHOP_MONEY_SCORE, buy);
    world.smallAction(Small::MSG_RECH_INTEGRAL_SEND, sendRebates);
    world.onNewDay([](Player& player) { player.world.state<Sold>() = {}; });
    world.onNewDay(beginWeekOnMonday);
    world.veteran([](Player& player) {
        give(player, Money::mallScore, 2000);
        player.state<Spending>().thisWeek = 1700;
    });
}

} // namespace world
