// The market, where players sell items to each other for ingots.

#include "net/messages/StallMessages.h"
#include "world/Equipment.h"
#include "world/Feature.h"
#include "world/Lists.h"
#include "world/features/ItemDetails.h"
#include "world/features/Social.h"

namespace world {

namespace {

using config::ItemVo;
using config::StallItemVo;
using net::StallReceiveVo;
using net::StallSend;
using net::StallSendVo;

// Times are in seconds, so an offer stays in the search for 72 * 3600 = 259,200 seconds after its
// start.
constexpr int32_t hour = 3600, hoursOnSale = 72, highestPrice = 100'000, feePercent = 15;

// The price is for the whole stack, since buy neither splits an offer nor multiplies by the
// amount. The seller is kept as an id and looked up when needed.
struct Offer {
    Ref<ItemVo> item; // its id is the offer's
    int32_t seller, price, startTime;
};

// One market for the whole world. The id counter is raised before each use, so the first offer
// gets 39,000,001. The order is that of listing: renew changes an offer's time but not its place.
struct Market {
    std::vector<Offer> offers; // the newest first
    int32_t lastId = 39'000'000;
};

std::vector<Offer>& offersOf(World& world) {
    return world.state<Market>().offers;
}

// Both the id and the seller must match, which is how takeOffSale and renew keep a player to his
// own offers. The pointer leads into the market's vector, so any insertion or removal there makes
// it stale.
Offer* findOffer(World& world, int32_t id, int32_t seller) {
    for (Offer& offer : offersOf(world))
        if (offer.item->id == id && offer.seller == seller) return &offer;
    return nullptr;
}

Ref<ItemVo> withdraw(World& world, const Offer& offer) {
    // The item is copied out first because the offer is usually an element of the very vector
    // being erased from. The caller's offer must not be read after this call.
    Ref<ItemVo> item = offer.item;
    std::erase_if(offersOf(world), [&](const Offer& other) { return other.item == item; });
    return item;
}

// Gives the item a new id and clears its owner and position, so callers pass goods that are
// already out of any bag. A positive age sets the start time back, as if the offer had been made
// earlier.
void list(Player& seller, const Ref<ItemVo>& item, int32_t price, int32_t age = 0) {
    Market& market = seller.world.state<Market>();
    item->id = ++market.lastId;
    item->ownerid = 0;
    item->position = 0;
    offerDetails(seller.world, item);
    market.offers.insert(market.offers.begin(), {item, seller.id(), price, serverTime(seller.world) - age});
}

// Puts new items on sale that come from nobody's bag.
void listSample(Player& seller, int32_t type, int32_t amount, int32_t price, int32_t hoursAgo) {
    const auto* const row = tables().itemCfg.find(type);
    // A type missing from the item table puts nothing on sale, and the caller is not told.
    if (!row) return;
    const auto item = make<ItemVo>();
    item->type = type;
    item->amount = amount;
    item->maxAmount = std::max(row->amount_limit, 1);
    item->color = uint32_t(row->itemcolor);
    rollEquipment(*item);
    list(seller, item, price, hoursAgo * hour);
}

Ref<StallItemVo> recordOf(const Offer& offer) {
    const auto record = make<StallItemVo>();
    record->id = offer.item->id;
    record->type = offer.item->type;
    record->count = offer.item->amount;
    record->color = offer.item->color;
    record->nAddLev = offer.item->level;
    record->ownerid = uint32_t(offer.seller);
    record->price = offer.price;
    record->startTime = uint32_t(offer.startTime);
    return record;
}

// Adds one page, from 1, of a list of offers to an answer.
void addPage(StallReceiveVo& answer, const std::vector<Offer>& offers, int64_t page, int64_t rows) {
    for (const Offer& offer : pageOf(offers, page, rows)) answer.msg.push_back(recordOf(offer));
}

bool matches(const ItemVo& item, const StallItemVo& filter) {
    // The class range includes both ends. A filter type of 0 lifts the limit on item types, and an
    // item without a table row never matches.
    const auto* const row = item.itemStaticVo();
    return row && row->classify >= filter.minType && row->classify <= filter.maxType &&
           (filter.type == 0 || (item.type >= filter.type && item.type <= filter.maxItemType));
}

void search(Player& player, const StallSendVo& request) {
    // The comparison is strict, so an offer exactly 259,200 seconds old is already hidden. It is
    // not removed: its seller still sees it among his own and can renew it or take it back.
    const int32_t oldest = serverTime(player.world) - hoursOnSale * hour;
    std::vector<Offer> found;
    for (const Offer& offer : offersOf(player.world))
        if (offer.startTime > oldest && matches(*offer.item, *request.item)) found.push_back(offer);
    player.send<StallReceiveVo>(Protocol::MSG_STALL, [&](auto& vo) {
        vo.action = request.action;
        // This is the number of all matches, not of the rows on this page, so that the client can
        // work out the pages.
        vo.result = int32_t(found.size());
        vo.ownerID = request.item->maxType;
        // In a search the request's ownerID holds the page number and param2 the rows on a page.
        // The page goes back in param1.
        vo.param1 = request.ownerID;
        addPage(vo, found, request.ownerID, request.param2);
    });
}

struct OwnOffers {
    int32_t rowsAPage = 1; // as his client has asked for them
};

void sendOwnOffers(Player& player) {
    // A copy, so that the erasing below leaves the market itself alone.
    std::vector<Offer> own = offersOf(player.world);
    std::erase_if(own, [&](const Offer& offer) { return offer.seller != player.id(); });
    // Widened to 64 bits because the client chooses this number, and a huge one would overflow the
    // sum below.
    const int64_t rows = player.state<OwnOffers>().rowsAPage;
    // Rounds up: 7 offers at 3 rows make (7 + 2) / 3 = 3 pages. With no offers the result is
    // raised to 1, so an empty page still goes out and clears the client's list.
    const auto pages = int32_t(std::max<int64_t>((std::ssize(own) + rows - 1) / rows, 1));
    for (int32_t page = 1; page <= pages; ++page)
        player.send<StallReceiveVo>(Protocol::MSG_STALL, [&](auto& vo) {
            vo.action = StallSend::QUERY_BOOTH_INFO;
            vo.param2 = pages;
            vo.param3 = page;
            addPage(vo, own, page, rows);
        });
}

bool putOnSale(Player& player, const StallSendVo& request) {
    const StallItemVo& wish = *request.item;
    const auto stack = findItem(player, wish.id);
    // Only unbound goods lying in the bag can be sold.
    if (!stack || stack->position != IN_BAG || stack->isBind == 1) return false;
    if (wish.count < 1 || wish.count > stack->amount || wish.price < 1 || wish.price > highestPrice)
        return false;
    // The clone becomes the offer's own item, with its own amount and id, while the rest of the
    // stack stays with the player. It is made before the removal, which may use up the stack.
    const auto goods = stack->clone();
    goods->amount = wish.count;
    removeItem(player, *stack, wish.count);
    list(player, goods, wish.price);
    return true;
}

bool takeOffSale(Player& player, const StallSendVo& request) {
    const Offer* const offer = findOffer(player.world, request.item->id, player.id());
    // Room is checked while the offer still stands, so a full bag leaves the goods on sale.
    if (!offer || !checkRoom(player, {{offer->item->type, offer->item->amount}})) return false;
    addGoods(player, withdraw(player.world, *offer));
    return true;
}

bool renew(Player& player, const StallSendVo& request) {
    // Here ownerID carries the offer's id, not the seller's. Renewing starts the 72 hours anew,
    // even for an offer that has already left the search.
    Offer* const offer = findOffer(player.world, request.ownerID, player.id());
    if (offer) offer->startTime = serverTime(player.world);
    return offer != nullptr;
}

bool buy(Player& buyer, const StallSendVo& request) {
    const Offer* const offer = findOffer(buyer.world, request.item->id, request.ownerID);
    // The count must equal the whole stack, so there are no partial purchases, and nobody can buy
    // from himself.
    if (!offer || offer->seller == buyer.id() || request.item->count != offer->item->amount) return false;
    // Payment is the last check because it takes the ingots. Nothing after it may refuse the
    // purchase.
    if (!pay(buyer, Money::ingots, offer->price)) return false;
    Player* const seller = findPlayer(buyer.world, offer->seller);
    // Worked out before withdraw makes the offer stale. A price of 980 yields 980 * 85 / 100 =
    // 833, and fractions are dropped: 15 yields 12.
    const int32_t proceeds = offer->price * (100 - feePercent) / 100;
    const Ref<ItemVo> goods = withdraw(buyer.world, *offer);
    sendMail(
        buyer,
        {.sender = "寄售行", .subject = "交易成功", .text = "您购买的物品已送达，请查收。", .goods = goods});
    if (!seller) return true;
    give(*seller, Money::ingots, proceeds);
    // Sends the seller his list again so that the sold offer disappears from it.
    sendOwnOffers(*seller);
    sendMail(*seller,
             {.sender = "寄售行",
              .subject = "物品已售出",
              .text = "您寄售的[" + goods->itemStaticVo()->name + "]×" + std::to_string(goods->amount) +
                      "已售出，扣除手续费后得到" + std::to_string(proceeds) + "元宝。"});
    return true;
}

// An operation's answer tells whether it was done, and names the offer, of which nothing is left to buy.
void addOperation(World& world, int32_t action, bool (*operation)(Player&, const StallSendVo&)) {
    // The operation runs before the answer is sent, so whatever it sends itself goes out first.
    // The handler keeps its own copies of the action and the function, since it is called long
    // after this returns.
    world.answer<StallSendVo>(Protocol::MSG_STALL, action, [=](Player& player, const StallSendVo& request) {
        constexpr int32_t success = 1, failure = 2;
        const bool done = operation(player, request);
        player.send<StallReceiveVo>(Protocol::MSG_STALL, [&](auto& vo) {
            vo.action = action;
            vo.result = done ? success : failure;
            vo.msg.push_back(make<StallItemVo>());
            vo.msg[0]->id = request.item->id;
        });
    });
}

void stockMarket(World& world) {
    constexpr struct {
        int32_t type, amount, price;
    } samples[] = {{144204, 1, 980}, {500102, 5, 120}, {400102, 2, 300},  {620002, 30, 90}, {124204, 1, 760},
                   {504203, 10, 40}, {410201, 6, 400}, {624202, 8, 200},  {194204, 1, 520}, {610001, 2, 170},
                   {600001, 20, 15}, {410102, 1, 150}, {640001, 25, 210}, {154204, 1, 1500}};
    constexpr int32_t offers = 40, markUp = 15;
    Player& merchant = resident(world, "钱掌柜", 60);
    // Runs backwards because list puts each offer in front, so the most recent ends up first. For
    // i = 39 it takes sample 39 % 14 = 11 in round 2, at 150 + 2 * 15 = 180 ingots, listed 1 + 58
    // = 59 hours ago. That is the oldest, and still within the 72 hours.
    for (int32_t i = offers - 1; i >= 0; --i) {
        const auto& sample = samples[size_t(i) % std::size(samples)];
        const int32_t round = i / int32_t(std::size(samples));
        listSample(merchant, sample.type, sample.amount, sample.price + round * markUp, 1 + i * 3 / 2);
    }
}

} // namespace

void addMarket(World& world) {
    world.answer<StallSendVo>(Protocol::MSG_STALL, StallSend::SEARCH_LIST, search);
    world.answer<StallSendVo>(Protocol::MSG_STALL, StallSend::QUERY_BOOTH_INFO,
                              [](Player& player, const StallSendVo& request) {
                                  // At least 1, because sendOwnOffers divides by it. It is
                                  // remembered for the times when a sale, not a request, causes
                                  // the list to be sent.
                                  player.state<OwnOffers>().rowsAPage = std::max(request.param1, 1);
                                  sendOwnOffers(player);
                              });
    addOperation(world, StallSend::ADD_GOODS, putOnSale);
    addOperation(world, StallSend::DEL_GOODS, takeOffSale);
    addOperation(world, StallSend::RESELL, renew);
    addOperation(world, StallSend::BUY_GOODS, buy);

    world.onFurnish([&world] { stockMarket(world); });
    world.veteran([](Player& player) {
        // At 73 hours this offer has already left the search, so the veteran starts with one to
        // renew. The next is still on sale.
        listSample(player, 624201, 12, 60, hoursOnSale + 1);
        listSample(player, 504202, 20, 15, 5);
    });
    // offer=TYPE,AMOUNT,PRICE,HOURS_AGO
    world.heroOption("offer", [](Player& player, const Word& value) {
        const Params numbers = numbersOf(value);
        listSample(player, numbers[0], numbers[1], numbers[2], numbers[3]);
    });
}

} // namespace world
