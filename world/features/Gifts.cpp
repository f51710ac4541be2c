// VIP gifts, the newcomer's gift bags, and the prizes for logging in.

#include "config/Settings.h"
#include "platform/utils/StringUtils.h"
#include "world/Feature.h"
#include "world/Lists.h"
#include "world/features/Guide.h"

namespace world {

namespace {

using platform::StringUtils;

constexpr int32_t vipGiftScript = 1205, flipScript = 7001, extraPrizeScript = 7002;
// The order matters for the first one, which addGifts hands out at the end of the tutorial.
constexpr int32_t giftBags[] = {500201, 500202, 500204, 500203};
constexpr int32_t secondDayBag = 500120, seventhDayBag = 500121;

// The codes 1 to 10 claim a level's gift, those above its daily gift. A refusal has no answer.
void claimVipGift(Player& player, const Params& params) {
    constexpr int32_t levels = config::VipConfig::MAX_LEVEL, firstDayBit = 7;
    const bool daily = params[0] > levels;
    const int32_t level = daily ? params[0] - levels : params[0];
    // Stops codes of 0 or less as well as levels that the player hasn't reached. The table lookup
    // below relies on it and on a row for each level that can be reached.
    if (level < 1 || level > vipLevel(player)) return;
    const uint32_t word = daily ? Attribute::DAY_MASK_HI : Attribute::VIP_LEVEL_GIFT;
    // Level 3 has bit 2 in the word for level gifts; its daily gift, code 13, has bit 10 in the
    // other word.
    const int64_t bit = int64_t(1) << (daily ? firstDayBit + level : level - 1);
    if (attribute(player, word) & bit) return;
    const auto& row = *tables().vipConfig.find(level);
    const auto prizes = daily ? std::vector{row.dayPrize1, row.dayPrize2, row.dayPrize3}
                              : std::vector{row.vipPrize1, row.vipPrize2, row.vipPrize3,
                                            row.vipPrize4, row.vipPrize5, row.vipPrize6};
    Goods goods;
    for (const std::string& prize : prizes)
        std::ranges::copy(prizesFor(player, prize), std::back_inserter(goods));
    // All prizes are checked together before the first is given, so a full bag gives nothing and
    // leaves the gift unclaimed, to be asked for again.
    if (!checkRoom(player, goods)) return;
    for (const auto& [type, amount] : goods) giveItem(player, type, amount);
    setAttribute(player, word, attribute(player, word) | bit);
}

void openBag(Player& player, config::ItemVo& item, int32_t) {
    const auto* const row = config::RefreshmanConfig::getVoByType(item.type);
    if (row && int32_t(row->level) > player.role->level) return;
    // A bag without a row in the table has no level limit and holds these fixed prizes.
    const std::string prizes = row ? row->items : "350004*20000_350005*200_500102*2";
    // The opened bag still takes up its place here, since it is removed last.
    if (!checkRoom(player, prizesFor(player, prizes))) return;
    // The next bag arrives before this one goes, so that the client's window stays open.
    givePrizes(player, prizes);
    removeItem(player, item, 1);
}

// Lasts from day to day, unlike LoginsToday, because beginDay counts on from it.
struct Logins {
    int32_t days = 1; // consecutive
    int32_t age = 1;  // of the role, in days
    int32_t flipsAllowed = 0;
    bool hasLoggedIn = false; // today
};

struct LoginsToday {
    int32_t flips = 0;
    bool tookExtra = false;
};

void setLoginDays(Player& player, int32_t days) {
    constexpr int32_t mostFlips = 3;
    Logins& logins = player.state<Logins>();
    logins.days = days;
    // One flip on the first day, two on the second, and three from the third on.
    logins.flipsAllowed = std::min(days, mostFlips);
}

void beginDay(Player& player) {
    Logins& logins = player.state<Logins>();
    ++logins.age;
    // hasLoggedIn still speaks of the day that has just ended, so it must be read before the next
    // line resets it. After four days in a row, a login yesterday makes this the fifth; without
    // one the count starts again at 1.
    setLoginDays(player, logins.hasLoggedIn ? logins.days + 1 : 1);
    // A player who stays connected over midnight has no new login to set this, so being online
    // counts as one.
    logins.hasLoggedIn = player.online();
}

void flip(Player& player, const Params&) {
    constexpr int32_t lastRow = 7;
    const Logins& logins = player.state<Logins>();
    int32_t& flips = player.today<LoginsToday>().flips;
    // Days beyond the seventh use row 7, so day 12 draws from the same prizes as day 7.
    const auto* const row = tables().loginPrizeCfg.find(std::min(logins.days, lastRow));
    if (!row || flips >= logins.flipsAllowed)
        return sendSmallAction(player, Small::RANDOM_LOGIN_PRIZE_ACTION, {}, 1);
    ++flips;
    // Entries are parted by "#", and type and amount by "*": from "5*2#6*1", the first entry gives
    // two of type 5. An entry without an amount or with a word for a number throws, after the flip
    // has been counted.
    const auto prizes = StringUtils::split(row->prizes, "#");
    const auto prize = StringUtils::split(anyOf(prizes), "*");
    const int32_t type = std::stoi(prize.at(0)), amount = std::stoi(prize.at(1));
    giveItem(player, type, amount);
    sendSmallAction(player, Small::RANDOM_LOGIN_PRIZE_ACTION, {type, amount, 0});
}

void takeExtraPrize(Player& player, const Params&) {
    const int32_t age = player.state<Logins>().age;
    // Goes by the age of the role, not by logins in a row. The day of creation is 1, so the first
    // bag is due on the day after it, and a missed day is not made up for.
    const int32_t bag = age == 2 ? secondDayBag : age == 7 ? seventhDayBag : 0;
    if (!bag) return showHint(player, "只能在指定日期当天领取");
    // Reads and sets the mark in one step. It comes after the check of the day, so asking on a
    // wrong day doesn't use it up.
    if (std::exchange(player.today<LoginsToday>().tookExtra, true))
        return showHint(player, "今天已经领取过了");
    giveItem(player, bag);
}

// A role that was created so many days ago, counting today, and has logged in on each.
void makeRegular(Player& player, int32_t days) {
    constexpr int32_t day = 24 * 60 * 60;
    setLoginDays(player, days);
    player.state<Logins>().age = days;
    // Today counts as one of the days, so 12 days put the creation 11 days back, in keeping with
    // an age of 12.
    setAttribute(player, Attribute::CREATE_DATE, serverTime(player.world) - (days - 1) * day);
}

} // namespace

void addGifts(World& world) {
    constexpr int32_t lastTutorialStep = 48, veteranDays = 12;
    world.script(vipGiftScript, claimVipGift);

    for (const int32_t type : giftBags) world.itemUse(type, openBag);
    for (const int32_t type : {secondDayBag, seventhDayBag}) world.itemUse(type, openBag);
    // The listener runs when the player enters the step, not when he completes it. A veteran is
    // put past step 48 and so doesn't get this bag.
    onMainStep(world, lastTutorialStep, [](Player& player) { giveItem(player, giftBags[0]); });

    world.smallAction(Small::LOGIN_PRIZE_ITEM_QUERY_ACTION, [](Player& player, const Params&) {
        const Logins& logins = player.state<Logins>();
        sendSmallAction(player, Small::LOGIN_PRIZE_ITEMS_ACTION,
                        {logins.days, logins.flipsAllowed, player.today<LoginsToday>().flips});
    });
    world.script(flipScript, flip);
    world.script(extraPrizeScript, takeExtraPrize);
    // Read by beginDay at the next change of day, to decide whether the row of days goes on.
    world.onLogin([](Player& player) { player.state<Logins>().hasLoggedIn = true; });
    world.onNewDay(beginDay);
    world.heroOption("loginDays",
                     [](Player& player, const Word& value) { makeRegular(player, int32_t(value.number())); });
    // The cards open by themselves, so a script has to ask for them with the option.
    if (!config::settings().script.empty()) return;
    world.newcomer([](Player& player) { setLoginDays(player, 1); });
    world.veteran([](Player& player) { makeRegular(player, veteranDays); });
}

} // namespace world
