// The activity hall: signing in, the lottery for time online, and gift codes.

#include "net/messages/AwardMessages.h"
#include "world/Lists.h"
#include "world/features/CoinsTree.h"

#include <bit>

namespace world {

namespace {

using net::AwardItemVo;

// Keeps the records behind monthly signing in, the draws and weekly money for time online, and
// gift codes, and answers the requests for them. Sign-in days and awards are bit sets that start
// afresh each month. Online time is not counted by a timer: countMinutes adds what has passed
// since its last call, so it must run before the minutes are read. Login sets the starting point
// and logout counts the rest. Used gift codes are shared by the whole world.
constexpr int32_t signInfoScript = 1331, signScript = 1332, weekScript = 1076, drawScript = 1077;

// Signing in

struct SignIn {
    // Matches no real month, so the first use sets up a fresh record.
    int32_t month = -1;
    uint32_t days = 0, awards = 0; // a bit for each
};

// The record is renewed on access when the month has changed, so it must be reached through here
// and not through the player's state directly.
SignIn& signInOf(Player& player) {
    SignIn& state = player.state<SignIn>();
    if (const int32_t month = serverDate(player.world).month; state.month != month) state = {.month = month};
    return state;
}

// Day 1 is bit 0 and day 31 is bit 30, so a month fits into the 32 bits.
uint32_t todayBit(Player& player) {
    return 1u << (serverDate(player.world).day - 1);
}

void sendSignIn(Player& player, const Params& = {}) {
    constexpr int32_t signInData = 10008;
    const SignIn& state = signInOf(player);
    setTempData(player, signInData, {0, int32_t(state.days), int32_t(state.awards)});
}

// A bit for each award that these days have earned.
uint32_t earnedAwards(uint32_t days) {
    uint32_t awards = 0, bit = 1;
    // An award's bit is its row's place in the table, not its day count. If the first two rows
    // asked for 2 and 5 days, four signed days would give 1 and five would give 3. The row with
    // count 99 is never reached by days.
    for (const auto& [count, row] : tables().signInCfg) {
        if (count <= std::popcount(days)) awards |= bit;
        bit <<= 1;
    }
    return awards;
}

void signIn(Player& player, const Params&) {
    constexpr int32_t vipAward = 99;
    SignIn& state = signInOf(player);
    if (state.days & todayBit(player)) return sendScript(player, signScript, {}, 1);
    state.days |= todayBit(player);
    give(player, Money::coins, config::VipConfig::getVipStaticVo(vipLevel(player))->signinmoney);
    // Keeps the old awards, so that only new ones are handed out below: going from 1 to 3 leaves
    // just the bit 2.
    const uint32_t before = std::exchange(state.awards, earnedAwards(state.days));
    uint32_t bit = 1;
    for (const auto& [count, row] : tables().signInCfg) {
        // The row with count 99 has no bit of its own to earn; a VIP gets its items at every
        // signing.
        if ((state.awards & ~before & bit) || (count == vipAward && vipLevel(player) > 0))
            for (const auto& item : row->itemsArr)
                giveItem(player, std::stoi(item.at(0)), std::stoi(item.at(1)));
        // Moves on for skipped rows too, or the bits would no longer match those of earnedAwards.
        bit <<= 1;
    }
    sendSignIn(player);
}

// Time online

struct Opening {
    int32_t time = 0; // of this server
};

constexpr uint32_t drawMinutes[] = {30, 60, 90, 120, 180};
constexpr int32_t hourlyMoney = 10;

struct OnlineWeek {
    int32_t minutes = 0, lastWeekMoney = 0;
    bool claimed = false;
    int32_t countedUntil = 0; // server seconds
};

struct OnlineToday {
    int32_t minutes = 0;
    std::vector<AwardItemVo> drawn;
};

void countMinutes(Player& player) {
    OnlineWeek& week = player.state<OnlineWeek>();
    const platform::LocalDate now = serverDate(player.world);
    const int32_t minutes = (serverTime(player.world) - week.countedUntil) / 60;
    // Advances by whole minutes only, so the rest is not lost: after 150 seconds two minutes are
    // counted and 30 seconds remain for the next call.
    week.countedUntil += minutes * 60;
    week.minutes += std::max(minutes, 0);
    // Today cannot have more minutes than have passed since midnight. If 40 minutes are counted at
    // 00:10, the week gets 40 and today 10.
    player.today<OnlineToday>().minutes += std::clamp(minutes, 0, now.hours * 60 + now.minutes);
}

std::vector<AwardItemVo> possibleAwards(uint32_t level) {
    const auto n = int32_t(level);
    return {{level, 500101, n}, {level, 600001, 2 * n}, {level, 640001, 2 * n},
            {level, 500102, 1}, {level, 620002, n},     {level, level > 3 ? 624202u : 504201u, n}};
}

bool mayDraw(Player& player) {
    countMinutes(player);
    const OnlineToday& today = player.today<OnlineToday>();
    // The number of draws made is the index of the next threshold: after two draws the third needs
    // 90 minutes. The size test comes first, so after five draws nothing is read past the end.
    return today.drawn.size() < std::size(drawMinutes) &&
           uint32_t(today.minutes) >= drawMinutes[today.drawn.size()];
}

void sendBadges(Player& player, const Params& = {}) {
    sendSmallAction(player, Small::SYS_COINS_TREE_TIME_RETURN,
                    {shakesLeft(player), !(signInOf(player).days & todayBit(player)), mayDraw(player)});
}

void sendDrawn(Player& player) {
    player.send<net::SysAwrdReceiveVo>(Protocol::SYS_AWRAD, [&](auto& vo) {
        vo.action = 1;
        vo.awradVec = player.today<OnlineToday>().drawn;
    });
}

void sendOnlineInfo(Player& player, const Params& = {}) {
    constexpr int32_t prizeSlots = 10;
    countMinutes(player);
    player.send<net::OnlineReceiveVo>(Protocol::ONLINE_AWRAD, [&](auto& vo) {
        vo.action = 1;
        for (uint32_t level = 1; level <= std::size(drawMinutes); ++level) {
            vo.awardVec.push_back({int32_t(level), drawMinutes[level - 1], possibleAwards(level)});
            // Fills the six possible awards up with blank entries to ten.
            vo.awardVec.back().itemVec.resize(prizeSlots);
        }
    });
    // With 600 minutes this week, the values below are 0 odd minutes, 36,000 seconds and 100 in
    // money.
    const OnlineWeek& week = player.state<OnlineWeek>();
    sendSmallAction(player, Small::SYS_ONLINE_INFO,
                    {30, 60, 9999, 9999, 9999, hourlyMoney, 15, 20, 20, 20,
                     player.world.state<Opening>().time, week.claimed, week.lastWeekMoney, week.minutes % 60,
                     week.minutes * 60, week.minutes / 60 * hourlyMoney,
                     player.today<OnlineToday>().minutes});
    sendDrawn(player);
}

void draw(Player& player, const Params&) {
    constexpr int64_t reelMilliseconds = 6000;
    if (!mayDraw(player)) return sendScript(player, drawScript, {}, 1);
    auto& drawn = player.today<OnlineToday>().drawn;
    const auto possible = possibleAwards(uint32_t(drawn.size() + 1));
    // The draw is recorded at once, so it cannot be repeated during the six seconds before the
    // item arrives. The timer holds its own copy of the award.
    drawn.push_back(anyOf(possible));
    after(player, reelMilliseconds,
          [award = drawn.back()](Player& winner) { giveItem(winner, int32_t(award.id), award.num); });
    sendDrawn(player);
    sendBadges(player);
}

void claimLastWeek(Player& player, const Params&) {
    OnlineWeek& week = player.state<OnlineWeek>();
    // The flag is set as it is read, so a second claim in the same week ends here.
    if (std::exchange(week.claimed, true)) return sendScript(player, weekScript, {}, 1);
    give(player, Money::gift, week.lastWeekMoney);
    sendOnlineInfo(player);
}

void beginWeekOnMonday(Player& player) {
    if (serverDate(player.world).weekday != 1) return;
    OnlineWeek& week = player.state<OnlineWeek>();
    // Only full hours earn money: 620 minutes give 100. countedUntil is carried over so that a
    // session running past midnight goes on counting, and claimed falls back to false.
    week = {.lastWeekMoney = week.minutes / 60 * hourlyMoney, .countedUntil = week.countedUntil};
}

void setMinutesOnline(Player& player, int32_t minutes) {
    constexpr int32_t earlierThisWeek = 500, lastWeekMoney = 120;
    player.today<OnlineToday>().minutes = minutes;
    player.state<OnlineWeek>() = {earlierThisWeek + minutes, lastWeekMoney, false, serverTime(player.world)};
}

// Gift codes: every code that begins with "GIFT" is good once.

const std::vector<AwardItemVo> cardRewards = {
    {0, 500102, 2}, {0, 640001, 10}, {0, 500101, 5}, {0, 610001, 1}};

struct Codes {
    std::map<std::string, int32_t> users;
};

uint32_t redeem(Player& player, const std::string& code) {
    enum : uint32_t { redeemed = 2000, hasOne = 2002, wrong = 2003, bagFull = 2004, usedByOther = 2006 };
    auto& users = player.world.state<Codes>().users;
    if (!code.starts_with("GIFT")) return wrong;
    // Codes are the keys, so finding a player's earlier one takes a search. It comes before the
    // test for used codes, so entering his own code again answers hasOne.
    for (const auto& [used, user] : users)
        if (user == player.id()) return hasOne;
    Goods goods;
    for (const AwardItemVo& item : cardRewards) goods.emplace_back(int32_t(item.id), item.num);
    // Tested before the code is entered as used, so a full bag does not cost the player his code.
    if (!hasRoom(player, goods)) return bagFull;
    if (!users.emplace(code, player.id()).second) return usedByOther;
    for (const auto& [type, amount] : goods) giveItem(player, type, amount);
    return redeemed;
}

} // namespace

void addHall(World& world) {
    world.script(signInfoScript, sendSignIn);
    world.script(signScript, signIn);
    world.smallAction(Small::SYS_COINS_TREE_TIME, sendBadges);

    world.smallAction(Small::SEARCH_ONLINE_INFO, sendOnlineInfo);
    world.script(drawScript, draw);
    world.script(weekScript, claimLastWeek);
    // Without this, the time since the last logout would count as time online.
    world.onLogin([](Player& player) { player.state<OnlineWeek>().countedUntil = serverTime(player.world); });
    world.onLogout(countMinutes);
    world.onNewDay(beginWeekOnMonday);
    world.heroOption("online", [](Player& player, const Word& value) {
        setMinutesOnline(player, int32_t(value.number()));
    });

    world.smallAction(Small::SEARCH_NEWCARD_AWARD, [](Player& player, const Params&) {
        player.send<net::NewCardAwardReceiveVo>(Protocol::NEW_CARD_AWARD, [](auto& vo) {
            vo.action = 2;
            vo.itemVec = cardRewards;
        });
    });
    world.answer<net::NewCardSendVo>(Protocol::MSG_NEWCARD, [](Player& player,
                                                               const net::NewCardSendVo& request) {
        const uint32_t result = redeem(player, request.codeStr);
        player.send<net::NewCardReceiveVo>(Protocol::MSG_NEWCARD, [&](auto& vo) { vo.wrongType = result; });
    });

    world.onFurnish([&world] {
        constexpr int32_t serverAge = 30 * 24 * 60 * 60;
        world.state<Opening>().time = serverTime(world) - serverAge;
    });
    world.veteran([](Player& player) {
        constexpr uint32_t mostDays = 0x6db6db6d;
        setMinutesOnline(player, 100);
        SignIn& state = signInOf(player);
        // Keeps only the days before today, so today can still be signed. On the 4th the mask is
        // 7, which leaves 5: days 1 and 3.
        state.days = mostDays & (todayBit(player) - 1);
        // Marks the awards for these days as received, so the next signing gives only what it
        // newly earns.
        state.awards = earnedAwards(state.days);
    });
}

} // namespace world
