// The card lottery, and the cards that the pet line of the tutorial presents.

#include "config/StaticLookups.h"
#include "world/features/Guide.h"
#include "world/features/PetCards.h"

namespace world {

using Answer = net::PetCardOperateReceVo;

namespace {

// The count is kept per day, and once it is reached takeFreeDraw closes the first tier until
// midnight.
constexpr int32_t dailyDraws = 5; // free ones of the first tier

constexpr struct Tier {
    int32_t goods, pauseSeconds;
    uint32_t fewestStars, mostStars;
} tiers[] = {{610010, 10 * 60, 1, 3}, {610011, 24 * 3600, 2, 4}, {610012, 72 * 3600, 3, 5}};

// Server times, one for each entry of tiers and in the same order, from which a single draw is
// free again. They start at 0, so the first draw of each tier is free at once.
struct FreeDraws {
    int32_t nextAt[std::size(tiers)] = {};
};
struct DrawnToday {
    int32_t count = 0;
};

void sendInfo(Player& player) {
    const auto& nextAt = player.state<FreeDraws>().nextAt;
    sendCardAnswer(
        player, Answer::MSG_LOTTERY_INFO,
        {dailyDraws - player.today<DrawnToday>().count, dailyDraws, nextAt[0], nextAt[1], nextAt[2]});
}

// By the types' weights. A main type is drawn only once, and never in the first tier.
int32_t pickType(Player& player, const Tier& tier) {
    // One pass picks by weight: each fitting type replaces the pick with the chance of its weight
    // among the weights summed so far. With weights 10 and 30, the first is picked for certain,
    // then the second takes over in 30 of 40 cases, which leaves the first its 10 of 40.
    int32_t picked = 0, weights = 0;
    for (const auto& [type, row] : tables().pokerTypeCfg) {
        if (row->unOpen > 0 || row->star_init < tier.fewestStars || row->star_init > tier.mostStars) continue;
        const bool main = row->camp == net::PetCardType::PET_CARD_CAMP_MAGIC;
        // The first tier is known by its address, so callers must pass an element of tiers and not
        // a copy. everOwned is asked instead of cards, so a main type stays barred after its card
        // is gone.
        if (main && (&tier == tiers || player.state<PetCards>().everOwned.contains(type))) continue;
        weights += row->lotteryrand;
        if (platform::randomBelow(weights) < row->lotteryrand) picked = type;
    }
    return picked;
}

// Adds a whole day and takes off the seconds of today that have passed. At 23:10:30 these are
// 83,430, so the result lies 2,970 seconds ahead.
int32_t nextMidnight(World& world) {
    constexpr int32_t day = 86'400;
    const platform::LocalDate now = serverDate(world);
    return serverTime(world) + day - (now.hours * 60 + now.minutes) * 60 - now.seconds;
}

// Tests and books in one step: true means that the free draw is used up, so call it only when the
// draw will follow.
bool takeFreeDraw(Player& player, size_t tier) {
    int32_t& nextAt = player.state<FreeDraws>().nextAt[tier];
    int32_t& today = player.today<DrawnToday>().count;
    if (nextAt > serverTime(player.world) || (tier == 0 && today >= dailyDraws)) return false;
    nextAt = serverTime(player.world) + tiers[tier].pauseSeconds;
    // The tier is tested first, so draws of the other tiers leave the daily count alone. The fifth
    // draw replaces the ten-minute pause just set with the wait until midnight.
    if (tier == 0 && ++today == dailyDraws) nextAt = nextMidnight(player.world);
    return true;
}

// A single draw uses a free one if it can. Ten at once cost the price of nine and leave the free
// draw untouched.
bool payDraw(Player& player, size_t tier, bool ten) {
    constexpr int64_t paidOfTen = 9;
    if (!ten && takeFreeDraw(player, tier)) return true;
    const config::ShopVo* const goods = config::GoodsConfig::getShopVoByType(tiers[tier].goods);
    return goods && pay(player, Money::ingots, goods->price * (ten ? paidOfTen : 1));
}

void draw(Player& player, const CardRequest& request) {
    // The client counts tiers from 1. A 0 wraps around to a huge size_t, so the one comparison
    // with the size of tiers turns away both ends.
    const auto tier = size_t(request.data1) - 1;
    const int32_t count = request.data2 == 1 ? 10 : 1;
    // The whole batch must fit: with 71 resting cards a single draw passes, but ten would make 81
    // and are refused before anything is paid.
    const bool full = restingViceCards(player) + count > CARD_SPACE;
    if (full) showHint(player, "梦灵空间已满");
    // payDraw comes last because it spends the free draw or the ingots; the tests before it must
    // have passed by then, also because it uses the tier as an index.
    if (full || tier >= std::size(tiers) || !payDraw(player, tier, count > 1))
        return sendCardAnswer(player, Answer::MSG_LOTTERY_DRAW, {}, {}, 1);
    std::vector<int32_t> drawn;
    for (int32_t i = 0; i < count; ++i)
        drawn.push_back(giveCard(player, pickType(player, tiers[tier]))->cardId);
    sendCardAnswer(player, Answer::MSG_LOTTERY_DRAW, {request.data1, request.data2}, drawn);
    sendInfo(player);
}

// It is presented like a draw.
void giveFirstCard(Player& player) {
    constexpr int32_t flowerSpirit = 602701;
    sendCardAnswer(player, Answer::MSG_LOTTERY_DRAW, {}, {giveCard(player, flowerSpirit)->cardId});
}

} // namespace

void addPetLottery(World& world) {
    constexpr int32_t firstCardStep = 1;
    world.answer<CardRequest>(Protocol::MSG_PETCARD_OPERATE, CardRequest::REQUEST_LOTTERY_INFO,
                              [](Player& player, const CardRequest&) { sendInfo(player); });
    world.answer<CardRequest>(Protocol::MSG_PETCARD_OPERATE, CardRequest::REQUEST_LOTTERY_DRAW, draw);
    onPetStep(world, firstCardStep, giveFirstCard);
}

} // namespace world
