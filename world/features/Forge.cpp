// The forge: every way of making equipment stronger, and the cool-down of strengthening.

#include "config/GameConfig.h"
#include "net/messages/ItemMessages.h"
#include "world/Equipment.h"
#include "world/Feature.h"
#include "world/Lists.h"
#include "world/features/Tasks.h"

#include <algorithm>
#include <cmath>

namespace world {

namespace {

using Code = net::BuildEquipActionType;
using Request = net::BuildEquipSendVo;
using Reply = net::BuildEquipReceiveVo;
using config::ItemConfig;
using config::ItemVo;
using Materials = std::map<int32_t, int32_t>; // counts by item type

// The first slot holds the server time at which the cool-down ends. The second is set to 1 when
// the forge locks.
constexpr uint32_t coolDownEnd = 1008, coolDownLock = Attribute::STRENGTHEN_COOL_DOWN;
// Each use adds 180 seconds, and the lock falls once the sum passes 900. Five uses in a row reach
// exactly 900 and leave the forge open; the sixth makes 1080 and locks it.
constexpr int32_t secondsPerUse = 180, lockAbove = 900, vipWithoutCoolDown = 3, vipDoubling = 6;
// Added to a piece's type to find its row in peifangtype: 124204 looks for 1124204 with the first
// offset and 2124204 with the second. Making a new piece uses the bare type of the product
// instead.
constexpr int32_t upgradeRecipes = 1'000'000, uplevelRecipes = 2'000'000;
constexpr int32_t inheritStone = 610001, washStone = 610015, starEraser = 610032;
// Bounds both the level search in levelFor and the number of gems one request can make.
constexpr int32_t mostAtOnce = 999;

struct Rolls {
    // Keyed by item id, so a piece has at most one waiting pair. Another wash overwrites it, and
    // keepWash takes it out.
    std::map<int32_t, std::pair<int32_t, int32_t>> byItem; // the effects that wait to be kept
};

// Null unless it is a piece of equipment or jewelry of his.
Ref<ItemVo> equipment(const Player& player, int32_t id) {
    const auto item = findItem(player, id);
    // Types 100000 to 299999 pass. The static data is checked here because the callers read it
    // without asking again.
    return item && item->type >= 100'000 && item->type < 300'000 && item->itemStaticVo() ? item : nullptr;
}

// Rates a changed piece and sends it.
void update(Player& player, const Ref<ItemVo>& item) {
    // The rating comes first, so that the piece is not sent with the rating it had before the
    // change.
    rateEquipment(*item);
    sendItem(player, item);
}

// Materials

Materials materialsOf(const config::EquipBuildStaticVo& recipe, int32_t times = 1) {
    Materials materials;
    // Slots that name the same item add up. Unused slots name item 0 and gather under that key,
    // which is erased at the end.
    materials[recipe.spenditem1] += recipe.spendnum1 * times;
    materials[recipe.spenditem2] += recipe.spendnum2 * times;
    materials[recipe.spenditem3] += recipe.spendnum3 * times;
    materials[recipe.spenditem4] += recipe.spendnum4 * times;
    materials.erase(0);
    return materials;
}

// Reads entries such as "620001*3" as three of item 620001. std::stoi stops at the star, so the
// whole entry can be parsed for the type. Entries without a star are skipped.
Materials materialsOf(const std::vector<std::string>& entries) {
    Materials materials;
    for (const std::string& entry : entries)
        if (const size_t star = entry.find('*'); star != std::string::npos)
            materials[std::stoi(entry)] += std::stoi(entry.substr(star + 1));
    return materials;
}

// Takes what the bag has and charges the mall's price for the rest. Takes nothing if that cannot be paid.
bool spend(Player& player, const Materials& materials, int64_t ingots = 0) {
    // This first pass only works out the price, so a refusal further down leaves the bag
    // untouched.
    for (const auto& [type, count] : materials) {
        const int64_t missing = count - countItems(player, type);
        if (missing <= 0) continue;
        const auto* const goods = config::GoodsConfig::getShopVoById(type);
        // One missing material that the mall does not sell refuses the whole purchase.
        if (!goods) return false;
        // The discount is the percentage still to be paid, and 0 means the full price: at a price
        // of 50 and a discount of 80, each missing item costs 40.
        ingots += missing * (goods->discount ? goods->price * goods->discount / 100 : goods->price);
    }
    // The last step that can refuse. It must stay ahead of the taking below.
    if (ingots > 0 && !pay(player, Money::ingots, ingots)) return false;
    // Takes no more than the bag holds, since the rest has just been paid for in ingots.
    for (const auto& [type, count] : materials)
        (void)takeItems(player, type, std::min(count, countItems(player, type)));
    return true;
}

// Strengthening

// The coins for all levels up to this one.
double coinsFor(const ItemVo& item, int32_t level) {
    // The sum of a geometric series, where each level costs the modulus times the one before. With
    // a first level of 100 and a modulus of 2, three levels cost 100 + 200 + 400 = 700. Level 0
    // costs nothing. The modulus must not be exactly 1, which would divide by zero.
    const double growth = config::GameConfig::configXML()["equip"]["strength"].number("modulus");
    return item.itemStaticVo()->itemAddition1 * (1 - std::pow(growth, level)) / (1 - growth);
}

// The reverse of coinsFor: the highest level whose whole cost is covered. With a first level of
// 100 and a modulus of 2, 650 coins give level 2, because level 3 needs 700. The remainder is
// dropped.
int32_t levelFor(const ItemVo& item, double coins) {
    int32_t level = 0;
    while (level < mostAtOnce && coinsFor(item, level + 1) <= coins) ++level;
    return level;
}

int64_t secondsLeft(Player& player) {
    // An end in the past, or the 0 that clearCoolDown stores, counts as no time left.
    return std::max<int64_t>(attribute(player, coolDownEnd) - serverTime(player.world), 0);
}

bool isLocked(Player& player) {
    // Both parts are needed: the flag is not reset when the time runs out, and time may be left
    // without a lock.
    return attribute(player, coolDownLock) == 1 && secondsLeft(player) > 0;
}

// How often the player may strengthen before the cool-down locks the forge.
void sendUses(Player& player) {
    constexpr size_t badge = 3;
    // With no time left this gives 1080 / 180 = 6 uses, with 180 seconds 5, with 900 just 1. A
    // locked forge shows 0 until the whole time has passed, even when the formula would already
    // allow a use.
    const auto uses = int32_t((lockAbove + secondsPerUse - secondsLeft(player)) / secondsPerUse);
    setBadge(player, badge, isLocked(player) ? 0 : uses);
}

// The end, the lock and the badge change together here, so the badge matches what isLocked will
// answer.
void setCoolDown(Player& player, int64_t end, bool locked) {
    setAttribute(player, coolDownEnd, end);
    setAttribute(player, coolDownLock, locked);
    sendUses(player);
}

void tellCoolDown(Player& player, const Params&) {
    // Writes the same end again, but works the lock out afresh, which clears a flag whose time has
    // run out.
    setCoolDown(player, attribute(player, coolDownEnd), isLocked(player));
}

void clearCoolDown(Player& player, const Params&) {
    // The end and the lock are reset only if the payment succeeds.
    if (payToSkipWait(player, secondsLeft(player))) setCoolDown(player, 0, false);
}

bool strengthen(Player& player, const Request& request, Reply&) {
    // The cost is a difference of floating-point sums and is then truncated. Without this,
    // 699.9999999 would be charged as 699 instead of 700.
    constexpr double roundingError = 1e-6;
    const auto item = equipment(player, request.eId);
    if (!item || isLocked(player) || request.param < 1) return false;
    // A piece cannot be stronger than its owner's level. Subtracting avoids the overflow that
    // adding a huge request to the level could cause.
    if (request.param > int32_t(player.role->level) - item->level) return false;
    // The price of the asked levels alone: from level 1 to 3, with totals of 100 and 700, it is
    // 600.
    const double cost = coinsFor(*item, item->level + request.param) - coinsFor(*item, item->level);
    if (!pay(player, Money::coins, int64_t(cost + roundingError))) return false;
    // A single one counts twice; the one-click kind ends at the level that was asked for.
    const bool doubled = request.param == 1 && vipLevel(player) >= vipDoubling;
    // The extra level is free, but still stops at the player's level: at level 39 of 40, a doubled
    // request ends at 40 rather than 41.
    item->level = std::min(item->level + request.param + doubled, int32_t(player.role->level));
    update(player, item);
    countDeed(player, Deed::strengthen);
    if (vipLevel(player) < vipWithoutCoolDown) {
        // The new time is added to what is left, so uses in quick succession pile up.
        const int64_t left = secondsLeft(player) + secondsPerUse;
        setCoolDown(player, serverTime(player.world) + left, left > lockAbove);
        // The delay is in milliseconds. sendUses reads the attributes when it runs, so it stays
        // right if the player strengthened again or cleared the cool-down meanwhile.
        after(player, left * 1000, sendUses); // one of them is free again
    }
    return true;
}

// The piece becomes the product of its recipe, and keeps its gems and the worth of its strengthening.
template <int32_t recipes>
bool transform(Player& player, const Request& request, Reply&) {
    const auto item = equipment(player, request.eId);
    const auto* const recipe = item ? tables().peifangtype.find(recipes + item->type) : nullptr;
    const auto* const product = recipe ? ItemConfig::getItemStaticData(recipe->getitem1) : nullptr;
    if (!product || item->level < recipe->craftlev) return false;
    // Only this kind of recipe checks that the player's level suffices for the product.
    if (recipes == uplevelRecipes && product->req_userlevel > int32_t(player.role->level)) return false;
    // Everything that can refuse comes before this, because the materials are gone afterwards.
    if (!spend(player, materialsOf(*recipe))) return false;

    // Must be worked out before the type changes, since coinsFor prices levels by the static data
    // of the current type.
    const double spent = std::round(coinsFor(*item, item->level) * 100) / 100;
    // A copy, because rollEquipment below works on the piece itself.
    const std::vector<int32_t> sockets = item->stones;
    item->type = recipe->getitem1;
    item->color = uint32_t(product->itemcolor);
    // The old worth is turned into levels at the product's prices. If 700 coins were spent and the
    // product's levels cost 200, 400 and 800, the piece drops from level 3 to level 2.
    item->level = levelFor(*item, spent);
    rollEquipment(*item);
    // Sockets beyond the shorter list are left alone. A socket that was closed keeps what the roll
    // gave it; open ones and gems are carried over.
    for (size_t i = 0; i < std::min(sockets.size(), item->stones.size()); ++i)
        if (sockets[i] != ItemConfig::CLOSE_STONE) item->stones[i] = sockets[i];
    update(player, item);
    return true;
}

bool inherit(Player& player, const Request& request, Reply&) {
    // The worth moves from the piece in param to the piece in eId. They must differ, or the reset
    // of the source would wipe out the result.
    const auto source = equipment(player, request.param), target = equipment(player, request.eId);
    if (!source || !target || source == target || source->isHasStone()) return false;
    // Compares the first two digits of the types: 124204 and 124206 match as 12, while 212606
    // gives 21.
    if (source->type / 10'000 != target->type / 10'000) return false;
    if (target->itemStaticVo()->req_userlevel < source->itemStaticVo()->req_userlevel) return false;
    if (!spend(player, {{inheritStone, 1}})) return false;
    const auto spentOn = [](const ItemVo& item) {
        return std::trunc(coinsFor(item, item.level) * 100) / 100;
    };
    // Both worths are added and turned into levels at the target's prices. What would pass the
    // player's level is lost. The source is reset only after its level was read here.
    target->level =
        std::min(levelFor(*target, spentOn(*source) + spentOn(*target)), int32_t(player.role->level));
    source->level = 0;
    update(player, source);
    update(player, target);
    return true;
}

bool makeEquipment(Player& player, const Request& request, Reply&) {
    const auto* const recipe = tables().peifangtype.find(request.eId);
    if (!recipe || recipe->dcLevel <= 0 || recipe->openLevel > int32_t(player.role->level)) return false;
    // Room is checked before the payment, so that nobody pays for a piece that does not fit.
    if (!hasRoom(player, {{request.eId, 1}})) return false;
    return spend(player, materialsOf(*recipe)) && giveItem(player, request.eId);
}

// Washing

int32_t randomEffect() {
    // Every row is a candidate, so a wash can also bring back the effect the piece already has.
    std::vector<int32_t> ids;
    for (const auto& [id, row] : tables().equipEffect) ids.push_back(id);
    return anyOf(ids);
}

bool wash(Player& player, const Request& request, Reply& reply) {
    const auto item = equipment(player, request.eId);
    if (!item || (item->equipEffect1 == 0 && item->equipEffect2 == 0)) return false;
    if (!spend(player, {{washStone, 1}})) return false;
    // The piece itself stays unchanged until keepWash. The names refer into the stored pair, so
    // the assignments below fill it directly.
    auto& [first, second] = player.state<Rolls>().byItem[item->id];
    // An empty effect slot stays empty: washing replaces effects but does not add any.
    first = item->equipEffect1 ? randomEffect() : 0;
    second = item->equipEffect2 ? randomEffect() : 0;
    reply.items.push_back({first, 0});
    reply.items.push_back({second, 0});
    return true;
}

bool keepWash(Player& player, const Request& request, Reply&) {
    const auto item = equipment(player, request.eId);
    // Extracting removes the pair, so one wash can be kept only once.
    const auto roll = player.state<Rolls>().byItem.extract(request.eId);
    if (!item || !roll) return false;
    std::tie(item->equipEffect1, item->equipEffect2) = roll.mapped();
    update(player, item);
    return true;
}

// Gems

bool isGem(int32_t type) {
    // Types 400000 to 499999. takeGemOut also uses this on socket values, to tell gems from the
    // markers for open and closed sockets.
    return type / 100'000 == 4;
}

bool setGem(Player& player, const Request& request, Reply&) {
    const auto item = equipment(player, request.eId), gem = findItem(player, request.param);
    if (!item || !gem || !isGem(gem->type)) return false;
    const auto socket = std::ranges::find(item->stones, ItemConfig::OPEN_STONE);
    // Drops the last two digits: 400101 and 400102 are both kind 4001, so a piece cannot take
    // both.
    const auto sameKind = [&gem](int32_t other) { return other / 100 == gem->type / 100; };
    if (socket == item->stones.end() || std::ranges::any_of(item->stones, sameKind)) return false;
    *socket = gem->type;
    // A bound gem binds the piece, and taking the gem out later does not undo that.
    if (gem->isBind) item->isBind = 1;
    removeItem(player, *gem, 1);
    update(player, item);
    return true;
}

bool takeGemOut(Player& player, const Request& request, Reply&) {
    const auto item = equipment(player, request.eId);
    // Sockets are counted from 1 in the request.
    if (!item || request.param < 1 || request.param > std::ssize(item->stones)) return false;
    int32_t& socket = item->stones[size_t(request.param - 1)];
    if (!isGem(socket) || !hasRoom(player, {{socket, 1}})) return false;
    // Marks the socket open and hands over the gem that was in it in one step.
    giveItem(player, std::exchange(socket, ItemConfig::OPEN_STONE));
    update(player, item);
    return true;
}

bool assembleGems(Player& player, const Request& request, Reply&) {
    // A gem's recipe is filed under the type just below it: making 400102 reads row 400101.
    const auto* const recipe = isGem(request.eId) ? tables().peifangtype.find(request.eId - 1) : nullptr;
    if (!recipe || request.param < 1 || request.param > mostAtOnce) return false;
    if (!hasRoom(player, {{request.eId, request.param}})) return false;
    return spend(player, materialsOf(*recipe, request.param)) && giveItem(player, request.eId, request.param);
}

// Jewelry

bool tryStar(Player& player, const Request& request, Reply& reply) {
    constexpr int32_t highestOption = 12;
    const auto jewel = equipment(player, request.eId);
    const int32_t option = request.param, tried = jewel ? jewel->getJewelryCurLevel() : 0;
    const auto* const row = jewel ? tables().jewelryCfg.find(jewel->type) : nullptr;
    const auto* const step = tables().jewelryParmCfg.find(tried);
    // Answers a refusal before anything was paid. After a paid attempt the other failure code
    // replaces it, and perform overrides both on success.
    reply.action = Code::MSGCOMPOUND_EQUIP_JEWELRY_STRONG_FAIL2;
    if (!row || !step || tried >= jewel->getJewelryTotalLevel() || option < 0 || option > highestOption)
        return false;
    // The ingots for better odds grow with the square of the option: option 3 after 2 tries at a
    // base of 1.5 costs 9 * 1.4 * 1.5 = 18.9, rounded up to 19. Option 0 is free.
    const double extra =
        std::ceil(option * option * (1 + tried * 0.2) * jewel->itemStaticVo()->itemAddition1);
    // Materials and extra ingots are paid together, whether the try succeeds or not.
    if (!spend(player, materialsOf(row->getItemArr(uint32_t(tried))), int64_t(extra))) return false;

    // The option adds percentage points to the base rate: 10 for option 1, 98 for option 12, none
    // for option 0.
    const bool succeeded =
        platform::randomUnit() * 100 < step->strongBaseRate + (option ? 2 + 8 * option : 0);
    // Bit n records whether try n succeeded, counted from 0. Success, failure, success leaves
    // binary 101, which is 5. The count rises either way, so a failure uses up its place.
    if (succeeded) jewel->dwJewelryStrengthInfo |= 1u << tried;
    ++jewel->dwJewelryStrengthCount;
    update(player, jewel);
    reply.action = Code::MSGCOMPOUND_EQUIP_JEWELRY_STRONG_FAIL1;
    return succeeded;
}

bool clearStars(Player& player, const Request& request, Reply&) {
    const auto jewel = equipment(player, request.eId);
    if (!jewel || jewel->getJewelryCurLevel() == 0 || !spend(player, {{starEraser, 1}})) return false;
    // Subtracts the tries instead of storing 0, which keeps whatever else the number contains. The
    // level is read before the record is cleared.
    jewel->dwJewelryStrengthCount -= uint32_t(jewel->getJewelryCurLevel());
    jewel->dwJewelryStrengthInfo = 0;
    update(player, jewel);
    return true;
}

bool resolveJewel(Player& player, const Request& request, Reply&) {
    const auto jewel = equipment(player, request.eId);
    if (!jewel || jewel->getJewelryTotalLevel() == 0 || jewel->position != IN_BAG || jewel->isHasStone())
        return false;
    // The successes choose the row and the colour chooses the list in it. Without a row there are
    // no parts.
    const auto* const row = tables().jewelryParmCfg.find(jewel->getJewelryStrengthSusLevvel());
    const Materials parts = row ? materialsOf(row->getItemArr(jewel->color)) : Materials();
    // Checked while the jewel is still in the bag, so the place it will free is not counted on.
    if (!hasRoom(player, {parts.begin(), parts.end()})) return false;
    removeItem(player, *jewel, 1);
    for (const auto& [type, count] : parts) giveItem(player, type, count);
    return true;
}

// A request n is answered with n + 1 if its rule returns true; else with n + 2, unless the rule names a code.
constexpr struct Operation {
    int32_t action;
    bool (*rule)(Player&, const Request&, Reply&);
} operations[] = {
    {Code::MSGCOMPOUND_EQUIPCREATE, makeEquipment},
    {Code::MSGCOMPOUND_EQUIP_LEVUP, strengthen},
    {Code::MSGCOMPOUND_EQUIP_EVOLVE, transform<upgradeRecipes>},
    {Code::MSGCOMPOUND_EQUIP_NEEDLEV_UP, transform<uplevelRecipes>},
    {Code::MSGCOMPOUND_EQUIP_BLEND, inherit},
    {Code::MSGCOMPOUND_EQUIP_WASH, wash},
    {Code::MSGCOMPOUND_EQUIP_WASH_SAVE, keepWash},
    {Code::MSGCOMPOUND_EQUIP_EMBED, setGem},
    {Code::MSGCOMPOUND_EMBED_TAKEOUTGEM, takeGemOut},
    {Code::SGCOMPOUND_GEM_LEVUP, assembleGems},
    {Code::MSGCOMPOUND_EQUIP_JEWELRY_STRONG, tryStar},
    {Code::MSGCOMPOUND_EQUIP_JEWELRY_CLEARSTRONG, clearStars},
    {Code::MSGCOMPOUND_EQUIP_JEWELRY_RESOLVE, resolveJewel},
};

void perform(Player& player, const Operation& operation, const Request& request) {
    Reply result;
    // Refusal is the default. A rule may put another code here, but success replaces it, so a rule
    // can name its failure code in advance.
    result.action = operation.action + 2;
    if (operation.rule(player, request, result)) result.action = operation.action + 1;
    player.send<Reply>(Protocol::MSG_EQUIP, [&](auto& vo) {
        vo.action = result.action;
        vo.eId = request.eId;
        vo.items = result.items;
    });
}

// Pieces and materials for every page.
void furnishVeteran(Player& player) {
    // Includes enough for two inheritances, eight washes and one clearing of stars.
    givePrizes(player, "620001*120_620002*40_624201*60_624202*25_640001*30_610001*2_610015*8_610032*1");
    givePrizes(player, "400101*7_410101*4_410202*2_212606*1_124206*1");
    const auto armour = giveItem(player, 124204);
    // The level is set after the piece was given, so it has to be rated and sent again.
    armour->level = 20;
    update(player, armour);
}

} // namespace

void addForge(World& world) {
    // The handlers keep references to the entries, which is sound because the table has static
    // lifetime.
    for (const Operation& operation : operations)
        world.answer<Request>(
            Protocol::MSG_EQUIP, operation.action,
            [&operation](Player& player, const Request& request) { perform(player, operation, request); });
    world.smallAction(Small::GET_STRENGTHEN_COOL_DOWN, tellCoolDown);
    world.smallAction(Small::CLEAR_COOL_DOWN, clearCoolDown);
    world.newcomer(sendUses);
    world.veteran(furnishVeteran);
    // strengthened=144203,10 gives a piece at that level.
    world.heroOption("strengthened", [](Player& player, const Word& value) {
        const Params numbers = numbersOf(value);
        const auto item = giveItem(player, numbers[0]);
        item->level = numbers[1];
        update(player, item);
    });
}

} // namespace world
