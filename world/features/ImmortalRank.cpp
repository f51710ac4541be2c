// The immortal rank: its record, blessing, and the sum of its bonuses.

#include "world/features/ImmortalRank.h"

#include "config/FeatureLookups.h"
#include "config/StaticLookups.h"
#include "net/messages/GrowthMessages.h"
#include "world/Equipment.h"
#include "world/Feature.h"

namespace world {

namespace {

using config::FlyStaticConfig;
using net::FlyLunSendVo;

// Keeps a player's place on the immortal rank, made up of order, level and blessing, and turns it
// into attributes and combat power. bless pays for progress, and openAtLevel starts the rank at
// level 90. Every change goes through setImmortalRank, which stores the record, works out the
// bonuses afresh from the table and sends both to the player. Order 0 means that the rank is not
// open yet.
constexpr int32_t bonusRequest = 81, openingLevel = 90, levelsInOrder = 10, blessItem = 623000;

// By attribute type, from all points behind him.
std::map<int32_t, int32_t> bonusesOf(const ImmortalRank& rank) {
    // Each word holds a type and a value: 15,000,200 means type 15 with 200. The keys are order
    // times 100 plus level, so at order 2, level 3 the points below 203 count, and the current one
    // does not.
    constexpr int32_t valueRange = 1'000'000;
    std::map<int32_t, int32_t> sums;
    for (const auto& [key, point] : tables().flyLevCfg)
        if (key < rank.order * 100 + rank.level)
            for (const int32_t word : {point->baseattr1, point->baseattr2, point->baseattr3})
                sums[word / valueRange] += word % valueRange;
    return sums;
}

// The map is not const because [] adds a zero for a type that is absent. Health 400, attack 50 and
// defence 30 make 100 + 150 + 60 = 310.
int32_t powerOf(std::map<int32_t, int32_t>& bonuses) {
    constexpr int32_t health = 15, attack = 1, defence = 3;
    return bonuses[health] / 4 + bonuses[attack] * 3 + bonuses[defence] * 2;
}

void sendRank(Player& player) {
    const ImmortalRank& rank = player.state<ImmortalRank>();
    if (rank.order == 0) return;
    player.send<net::FlyRoleVo>(Protocol::MSG_FLY_ROLE, [&](auto& vo) {
        vo.userId = uint32_t(player.id());
        vo.order = uint32_t(rank.order);
        // Levels are numbered on through the orders: order 2, level 3 is sent as 13.
        vo.level = uint32_t((rank.order - 1) * levelsInOrder + rank.level);
        vo.bless = uint32_t(rank.bless);
    });
}

bool payExp(Player& player, int32_t amount) {
    if (player.role->exp < amount) return false;
    setAttribute(player, Attribute::EXP, player.role->exp - amount);
    return true;
}

void bless(Player& player, const FlyLunSendVo& request) {
    // A copy, so the stored rank stays as it was unless setImmortalRank is called below.
    ImmortalRank rank = player.state<ImmortalRank>();
    const config::FlyLevCfgVo* const point = rank.point();
    // Payment stands last in the chain, so nothing is taken when the point is missing, is marked
    // isTrouble or needs a higher player level.
    const bool paid = point && !point->isTrouble &&
                      std::cmp_greater_equal(player.role->level, point->need_user_lev) &&
                      (request.sAction == FlyLunSendVo::REQ_FLY_ITEM
                           ? takeItems(player, point->itemType, point->need_exp_item)
                           : payExp(player, point->need_exp));
    if (paid) {
        rank.bless += point->once_add_bless;
        // Reaching bless_max moves on to the next level, and blessing beyond it is not carried
        // over.
        setImmortalRank(player, std::cmp_less(rank.bless, point->bless_max)
                                    ? rank
                                    : ImmortalRank{rank.order, rank.level + 1});
    }
    player.send<net::FlyLunReceVo>(Protocol::MSG_FLY_LUN, [&](auto& vo) {
        vo.sAction = request.sAction + 1;
        vo.sResult = paid ? 0 : 1;
    });
}

void sendBonuses(Player& player) {
    // The attribute type behind each value of the answer; 0 where there is none.
    constexpr int32_t types[] = {15, 16, 1, 3, 5, 6, 7, 8, 41, 42, 33, 0, 0, 0, 0, 32, 17, 18};
    // The place of the power in types, one of those marked 0; it is filled after the loop.
    constexpr size_t combatPower = 14;
    std::map<int32_t, int32_t> sums = bonusesOf(player.state<ImmortalRank>());
    std::vector<int32_t> values;
    for (const int32_t type : types) values.push_back(sums[type]);
    values[combatPower] = powerOf(sums);
    sendSmallAction(player, Small::MSG_DJINNI_PORP, values);
}

void openAtLevel(Player& player) {
    // The test for order 0 keeps a later login or level-up from setting the rank back to the
    // start.
    if (player.role->level >= openingLevel && player.state<ImmortalRank>().order == 0)
        setImmortalRank(player, {1, 1});
}

} // namespace

const config::FlyLevCfgVo* ImmortalRank::point() const {
    return FlyStaticConfig::getLevByOrderLev(uint32_t(order), uint32_t(level));
}

void setImmortalRank(Player& player, ImmortalRank rank) {
    player.state<ImmortalRank>() = rank;
    std::map<int32_t, int32_t> sums = bonusesOf(rank);
    // Starts from the sums of the whole rank, not from the last step, so repeated calls do not add
    // up. Types for which attributeOf gives 0 are left out.
    Bonus bonus{{Attribute::SCORE, powerOf(sums)}};
    for (const auto& [type, value] : sums)
        if (const uint32_t attribute = attributeOf(type)) bonus[attribute] = value;
    setBonus(player, Source::immortalRank, bonus);
    sendRank(player);
    sendBonuses(player);
}

void addImmortalRank(World& world) {
    world.answer<FlyLunSendVo>(Protocol::MSG_FLY_LUN, bless);
    world.smallAction(bonusRequest, [](Player& player, const Params&) { sendBonuses(player); });
    world.onLevelUp(openAtLevel);
    world.onLogin([](Player& player) {
        // Sends nothing while the rank is closed; openAtLevel then opens it for a player who
        // already has the level.
        sendRank(player);
        openAtLevel(player);
    });
    world.veteran([](Player& player) {
        setImmortalRank(player, {1, 8, 20});
        giveItem(player, blessItem, 40);
    });
    world.heroOption("immortal", [](Player& player, const Word& value) {
        const Params numbers = numbersOf(value);
        setImmortalRank(player, {numbers[0], numbers[1], numbers[2]});
    });
}

} // namespace world
