// What a guild's buildings offer: donations, new levels, skills, the store and the depot.

#include "net/messages/GuildServiceMessages.h"
#include "world/Equipment.h"
#include "world/Lists.h"
#include "world/features/Guild.h"
#include "world/features/Skills.h"

namespace world {

namespace guild {

namespace {

using net::UnityDepotReceiveVo;
using net::UnityDepotSendVo;
using net::UnityStoreReceVo;
using net::UnityStoreSendVo;

// Donations and levels

constexpr uint32_t topGuildLevel = 20;

// One large donation can bring several levels, and what is left over counts towards the next. If
// two levels needed 100 and 200, then 350 construction would pass both and leave 50. At the top
// level construction just adds up.
void grow(World& world, Guild& guild) {
    const auto needed = [&] {
        return uint32_t(config::LevelExpConfig::getUnityLevelUp(int32_t(guild.level)));
    };
    while (guild.level < topGuildLevel && guild.construction >= needed()) {
        // The price must be taken before the level rises in the next line, since needed() reads
        // the current level.
        guild.construction -= needed();
        writeLog(world, guild, Logged::built, "帮派升到了" + std::to_string(++guild.level) + "级");
        for (Player* const member : membersOf(world, guild))
            sendAction(*member, Action::UNITY_UPGRADE, guild.id,
                       {int32_t(guild.level), int32_t(guild.construction), int32_t(guild.supplies)});
    }
}

// The new values are worked out first and stored only after the payment has succeeded, so a
// refused donation changes nothing, not even the spare coins.
Outcome donate(Player& player, Guild& guild, const Request& request) {
    enum Kind : uint32_t { COINS = 1, INGOTS, ITEM };
    constexpr uint32_t coinsPerPoint = 5000, pointsPerIngot = 5, firstItem = 600001;
    const uint32_t kind = request.param1, amount = request.param2;
    Member& member = player.state<Member>();
    // Coins too few for a point are carried over. With 3000 spare, a gift of 8000 makes 11000,
    // which gives 2 points and leaves 1000 spare. Four ingots give 20 points, and each item gives
    // one.
    const uint32_t coins = member.spareCoins + amount;
    const uint32_t points = kind == COINS    ? coins / coinsPerPoint
                            : kind == INGOTS ? amount * pointsPerIngot
                                             : amount;
    if (amount == 0) return FAILED;
    // An unknown kind falls through to the last branch and is refused there. The item must fit the
    // guild's level: 600001 for levels 1 to 9, 600002 for 10 to 19 and 600003 at 20. Items are
    // taken only after that test.
    const bool paid = kind == COINS    ? pay(player, Money::coins, amount)
                      : kind == INGOTS ? pay(player, Money::ingots, amount)
                                       : kind == ITEM && request.param3 == firstItem + guild.level / 10 &&
                                             takeItems(player, int32_t(request.param3), int32_t(amount));
    if (!paid) return FAILED;

    if (kind == COINS) member.spareCoins = coins % coinsPerPoint;
    // Coins add to construction, items to supplies, and ingots to both.
    if (kind != ITEM) guild.construction += points;
    if (kind != COINS) guild.supplies += points;
    member.earnedToday += points;
    addContribution(player, points);
    // A gift of coins below one point is kept as spare coins but not logged.
    if (points > 0)
        writeLog(player.world, guild, Logged::donated,
                 player.role->name + "捐献获得" + std::to_string(points) + "帮贡");
    // Growing comes before the announcement and the answer, so both carry the level reached and
    // the construction left over. The donor is left out of the announcement because the answer
    // gives him his numbers.
    grow(player.world, guild);
    announce(player.world, guild, &player);
    return {
        {int32_t(balance(player, Money::contribution)), int32_t(guild.construction), int32_t(guild.supplies)},
        {}};
}

// The table has 21 entries, so the level must lie between 0 and 20, which the top level of the
// storage in raiseBuilding respects. Level 9 gives 100,000.
uint32_t storageCapacity(uint32_t level) {
    constexpr uint32_t tenThousands[] = {0,  1,  2,  3,  4,  5,  6,  7,  8,  10, 12,
                                         15, 18, 21, 25, 30, 34, 39, 43, 46, 50};
    return tenThousands[level] * 10'000;
}

// The level is the present one, before the rise. The hall at 3 costs 6000, the store at 1 costs
// 20,000, and the storage costs a fifth of what it holds now: 2000 at level 1.
uint32_t costOfNextLevel(size_t building, uint32_t level) {
    switch (building) {
    case HALL:
        return level * 2000;
    case LIBRARY:
        return uint32_t(config::LevelExpConfig::getUnityLevelUp(int32_t(level)));
    case STORE:
        return 10'000u << level;
    default:
        return storageCapacity(level) / 5;
    }
}

Outcome raiseBuilding(Player& player, Guild& guild, const Request& request) {
    constexpr uint32_t firstType = 9, topLevels[] = {30, topGuildLevel, 5, 20};
    constexpr const char* names[] = {"主殿", "藏经阁", "帮派商店", "帮派仓库"};
    // Types 9 to 12 become the indexes 0 to 3 of Building, and the two tables above must keep that
    // order. A smaller type wraps round to a huge number, so the one test below refuses both ends.
    const size_t building = request.param1 - firstType;
    if (building >= guild.buildings.size()) return UNKNOWN_BUILDING;
    if (!rightsOf(player).building_uplev) return NO_RIGHT_TO_BUILD;
    uint32_t& level = guild.buildings[building];
    if (level >= topLevels[building]) return TOP_LEVEL;
    // The library may not pass the guild's level: in a guild of level 5 it can go from 4 to 5 and
    // no further. For guild levels 1 to 9 the store can go from 1 to 2, but not beyond.
    if ((building == LIBRARY && level >= guild.level) || (building == STORE && level > guild.level / 10 + 1))
        return GUILD_LEVEL_TOO_LOW;
    if (guild.supplies < costOfNextLevel(building, level)) return NO_SUPPLIES;

    // The postfix increment hands over the old level, so the price is the one just checked. As
    // level is a reference, this also raises the building itself.
    guild.supplies -= costOfNextLevel(building, level++);
    // The brackets make a std::string first; without them two plain character pointers would be
    // added, which does not compile.
    writeLog(player.world, guild, Logged::built, names[building] + ("升到了" + std::to_string(level) + "级"));
    announce(player.world, guild, &player);
    return {{int32_t(request.param1), int32_t(level), int32_t(guild.supplies)}, {}};
}

// Takes the member's contribution and the guild's supplies, or neither.
bool spend(Player& player, Guild& guild, uint32_t contribution, uint32_t supplies) {
    // Both balances are tested before either is touched, so a refusal leaves nothing to undo.
    if (balance(player, Money::contribution) < contribution || guild.supplies < supplies) return false;
    guild.supplies -= supplies;
    player.state<Member>().suppliesUsed += supplies;
    // The negative amount lowers the balance but not the lifetime total. The buyer is left out of
    // the announcement below, since the caller answers him.
    addContribution(player, -int64_t(contribution));
    announce(player.world, guild, &player);
    return true;
}

// Skills

constexpr uint32_t firstSkill = 13600, skillCount = 6;

// Gives the price of the next level: at level 3 it is 200 contribution and 800 supplies. Looking
// up a skill not yet learned stores it at level 0.
Ref<net::UnityMeritVo> meritOf(Player& player, uint32_t skill) {
    const auto merit = make<net::UnityMeritVo>();
    merit->type = skill;
    merit->level = player.state<Member>().skills[skill];
    merit->unNeedProff = (merit->level + 1) * 50;
    merit->unNeedGood = (merit->level + 1) * 200;
    return merit;
}

bool learn(Player& player, Guild& guild, uint32_t skill) {
    // Only 13600 to 13605 pass. The subtraction is unsigned, so a smaller id wraps round and fails
    // the same test.
    if (skill - firstSkill >= skillCount) return false;
    const auto merit = meritOf(player, skill);
    // spend must stay last, because it takes the payment as soon as it succeeds; the library's
    // limit has to be settled by then.
    if (merit->level >= guild.buildings[LIBRARY] ||
        !spend(player, guild, merit->unNeedProff, merit->unNeedGood))
        return false;
    ++player.state<Member>().skills[skill];
    applySkills(player);
    return true;
}

void answerSkills(Player& player, const net::UnityMeritSendVo& request) {
    Guild* const guild = guildOf(player);
    const bool raises = request.action == Action::REQUEST_UNITY_MEIRT_UPLEV;
    // Learning happens before the message is built, so the supplies, the level and the next price
    // in it are the new ones. Any action other than raising is treated as a request for the list.
    const bool done = guild && (!raises || learn(player, *guild, request.type));
    player.send<net::UnityMeritReceiveVo>(Protocol::MSG_UINTY_MERIT, [&](auto& vo) {
        vo.action = request.action + 1;
        vo.result = done ? DONE : FAILED;
        vo.param1 = guild ? guild->supplies : 0;
        // A listing carries all six skills, a successful raise only the one that changed, and a
        // failure none.
        for (uint32_t skill = firstSkill; done && skill < firstSkill + skillCount; ++skill)
            if (!raises || skill == request.type) vo.unityMeritVos.push_back(meritOf(player, skill));
    });
}

// The store

struct Goods {
    // Each unit costs the buyer contribution and the guild supplies. The stock is shared by the
    // whole guild, and storeLevel is the store's level from which the goods can be bought.
    int32_t type, contribution, supplies, stock, storeLevel;
};
constexpr Goods goods[] = {
    {500101, 10, 20, 50, 1},    {620001, 20, 50, 30, 1},   {500102, 80, 200, 1, 1},
    {400101, 120, 300, 10, 2},  {410101, 120, 300, 10, 2}, {640001, 60, 150, 20, 2},
    {620002, 150, 400, 10, 3},  {500113, 300, 800, 5, 3},  {610001, 500, 1500, 3, 4},
    {610013, 2000, 5000, 1, 5},
};

Ref<config::UnityStoreItemVo> entryOf(Guild& guild, const Goods& offer) {
    const auto entry = make<config::UnityStoreItemVo>();
    entry->id = offer.type;
    entry->price = offer.contribution;
    entry->good = offer.supplies;
    // Shows what is left: of a stock of 50 with 3 sold, 47. The lookup adds a zero for goods not
    // sold yet.
    entry->count = offer.stock - guild.sold[offer.type];
    entry->limitLevel = offer.storeLevel;
    return entry;
}

void sell(Player& player, Guild& guild, int32_t type, UnityStoreReceVo& answer) {
    constexpr int32_t closed = 2;
    const Goods* const offer = std::ranges::find(goods, type, &Goods::type);
    // The refusal is set beforehand, so each early return below already carries the right result;
    // only a finished sale replaces it with DONE.
    answer.result = guild.storeClosed ? closed : int32_t(FAILED);
    // The test for the end must come before stock is read through the pointer. It also keeps
    // unknown types out of sold.
    if (guild.storeClosed || offer == std::end(goods) || guild.sold[type] >= offer->stock) return;
    // Room is checked before paying, so that nobody pays for an item that he cannot hold.
    if (uint32_t(offer->storeLevel) > guild.buildings[STORE] || !checkRoom(player, {{type, 1}})) return;
    if (!spend(player, guild, uint32_t(offer->contribution), uint32_t(offer->supplies))) return;
    ++guild.sold[type];
    giveItem(player, type);
    answer.result = DONE;
    answer.param1 = uint32_t(balance(player, Money::contribution));
    answer.param2 = guild.supplies;
    answer.items.push_back(entryOf(guild, *offer));
}

void answerStore(Player& player, const UnityStoreSendVo& request) {
    Guild* const guild = guildOf(player);
    const bool manages = request.action == UnityStoreSendVo::UNITY_STORE_MANAGE;
    player.send<UnityStoreReceVo>(Protocol::MSG_UNITY_STORE, [&](UnityStoreReceVo& vo) {
        // Managing is answered under its own number, other actions under the next one.
        vo.action = manages ? request.action : request.action + 1;
        if (!guild || (manages && !rightsOf(player).store_manage)) return void(vo.result = FAILED);
        // For a purchase, sell fills in the whole answer, so param1 is then the buyer's
        // contribution and not the closed flag set below.
        if (request.action == UnityStoreSendVo::UNITY_STORE_BUYITEM)
            return sell(player, *guild, request.itemType, vo);
        // A closed store still lists its goods; the flag tells the client that it is closed. The
        // answer to managing lists none.
        if (manages)
            guild->storeClosed = request.param1 != 0;
        else
            for (const Goods& offer : goods) vo.items.push_back(entryOf(*guild, offer));
        vo.param1 = guild->storeClosed;
    });
}

// The depot

void sendStock(Player& player, int32_t action, const std::map<int32_t, int32_t>& stock,
               int32_t result = DONE) {
    player.send<UnityDepotReceiveVo>(Protocol::MSG_UNITY_DEPOT_RECE, [&](auto& vo) {
        vo.action = action;
        vo.result = result;
        // The map can be the whole depot, an empty one for a refusal, or a single type with its
        // new total.
        for (const auto& [type, amount] : stock) {
            const auto& item = vo.items.emplace_back(make<config::ItemVo>());
            item->type = type;
            item->amount = amount;
        }
    });
}

// Whether it has been strengthened, washed or set with gems or stars. The depot keeps only types and amounts.
bool isImproved(const config::ItemVo& item) {
    // The comparison works on a clone, so the member's own item is not changed by the roll.
    const auto plain = item.clone();
    rollEquipment(*plain);
    return item.level > 0 || item.getJewelryCurLevel() > 0 || item.stones != plain->stones ||
           item.equipEffect1 != plain->equipEffect1 || item.equipEffect2 != plain->equipEffect2;
}

void putIn(Player& player, Guild& guild, const config::ItemVo& wanted) {
    constexpr int32_t action = UnityDepotReceiveVo::UNITY_DEPOT_ADDTOSTOCK, full = 22;
    constexpr size_t typesPerLevel = 4;
    const auto item = findItem(player, wanted.type); // the field holds the item's id
    // Covers a missing or bound item and an amount below 1 or above what he holds, so nothing has
    // been taken when it refuses.
    if (!item || item->isBind || wanted.amount < 1 || wanted.amount > item->amount)
        return sendStock(player, action, {}, FAILED);
    if (isImproved(*item)) return showHint(player, "强化过的装备不可存入");
    const int32_t type = item->type;
    // The limit counts types, not pieces: 4 at storage level 1 and 12 at level 3. A type already
    // in the depot can still grow when no place is left.
    if (!guild.depot.contains(type) && guild.depot.size() >= typesPerLevel * guild.buildings[STORAGE])
        return sendStock(player, action, {}, full);
    removeItem(player, *item, wanted.amount);
    writeLog(player.world, guild, Logged::depot, player.role->name + "向仓库存入了物品");
    // The assignment yields the new total of that type, and that is what the client gets, not the
    // amount just added.
    sendStock(player, action, {{type, guild.depot[type] += wanted.amount}});
}

void shareOut(Player& player, Guild& guild, const UnityDepotSendVo& request) {
    if (player.role->unityJob != Job::LEADER) return;
    for (Player* const member : membersOf(player.world, guild)) {
        // Walking the members and not the requested ids ignores strangers, and an id sent twice
        // still counts once. Members with higher jobs are served first when stock runs short.
        if (std::ranges::count(request.userIds, member->id()) == 0) continue;
        for (const auto& share : request.items) {
            const auto stock = guild.depot.find(share->type);
            // Each chosen member is due the full amount, never a part. With 5 in stock and a share
            // of 2, two members are served and a third gets none, as only 1 is left.
            if (stock == guild.depot.end() || share->amount < 1 || share->amount > stock->second) continue;
            if (!hasRoom(*member, {{share->type, share->amount}})) {
                showHint(player, member->role->name + "的背包已满");
                // Ends the handout for this member only. He keeps what he already got, and the
                // loop goes on with the next member.
                break;
            }
            giveItem(*member, share->type, share->amount);
            // An emptied type is erased so that it no longer takes up one of the depot's places.
            // The iterator must not be used after that.
            if ((stock->second -= share->amount) == 0) guild.depot.erase(stock);
        }
    }
    writeLog(player.world, guild, Logged::depot, player.role->name + "分配了仓库物品");
}

void answerDepot(Player& player, const UnityDepotSendVo& request) {
    Guild* const guild = guildOf(player);
    if (!guild) return;
    if (request.action == UnityDepotSendVo::UNITY_DEPOT_ADDTOSTOCK) {
        // Each item is judged and answered on its own, so one refusal does not stop the rest.
        for (const auto& wanted : request.items) putIn(player, *guild, *wanted);
        return;
    }
    if (request.action == UnityDepotSendVo::UNITY_DEPOT_GIVE) shareOut(player, *guild, request);
    // Sent after a handout too, so the client sees what is left; a player who may not share out
    // gets the unchanged stock.
    sendStock(player, UnityDepotReceiveVo::UNITY_DEPOT_STOCK, guild->depot);
}

void listDepotMembers(Player& player, const net::UnityDepotMemberSendVo& request) {
    const Guild* const guild = guildOf(player);
    if (!guild) return;
    const auto members = membersOf(player.world, *guild);
    player.send<net::UnityDepotMemberReceVo>(Protocol::MSG_UNITY_DEPOT_MEMBER, [&](auto& vo) {
        vo.action = request.action;
        vo.pageNum = request.pageNum;
        vo.totalCount = int32_t(members.size());
        // The order is that of membersOf, by job, so a promotion can move a member to another
        // page.
        for (Player* const member : pageOf(members, request.pageNum, request.count)) {
            const auto& entry = vo.members.emplace_back(make<config::UnityDepotMemberVo>());
            entry->id = uint32_t(member->id());
            entry->name = member->role->name;
            entry->job = member->role->unityJob;
            entry->proffer = member->state<Member>().earnedToday;
            // The atk field carries the guild supplies that the member has used up through spend.
            entry->atk = member->state<Member>().suppliesUsed;
        }
    });
}

} // namespace

// The bonus is summed afresh from all the learned skills, not raised by the latest step, so
// calling this again does not count a level twice.
void applySkills(Player& player) {
    Bonus bonus;
    for (const auto& [skill, level] : player.state<Member>().skills)
        addSkillBonus(bonus, int32_t(skill), int32_t(level));
    setBonus(player, Source::guildSkills, bonus);
}

} // namespace guild

void addGuildBuildings(World& world) {
    using namespace guild;
    // These two are actions of MSG_UNITY and get the guild check and the result from answerMember.
    // The handlers below have messages of their own and look up the guild themselves.
    answerMember(world, Action::MSG_SYNDICATE_CLIENT_ACTION_REQUEST_USER_DONATE, donate);
    answerMember(world, Action::MSG_SYNDICATE_CLIENT_ACTION_REQUEST_BUILDING_UPLEV, raiseBuilding);
    world.answer<net::UnityMeritSendVo>(Protocol::MSG_UINTY_MERIT, answerSkills);
    world.answer<UnityStoreSendVo>(Protocol::MSG_UNITY_STORE, answerStore);
    world.answer<UnityDepotSendVo>(Protocol::MSG_UNITY_DEPOT_REQUEST, answerDepot);
    world.answer<net::UnityDepotMemberSendVo>(Protocol::MSG_UNITY_DEPOT_MEMBER, listDepotMembers);
    world.onNewDay([](Player& player) {
        Guild* const guild = guildOf(player);
        if (!guild) return;
        guild->sold.clear();
        // Supplies may pass the storage's capacity during the day; the surplus is lost here. At
        // storage level 1, 12,500 drops to 10,000. A second run for another member of the guild
        // cuts nothing more.
        guild->supplies = std::min(guild->supplies, storageCapacity(guild->buildings[STORAGE]));
    });
}

} // namespace world
