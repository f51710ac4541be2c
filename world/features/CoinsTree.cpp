// The money tree: shaking it, watering one's own and those of friends, its fruit and its record.

#include "world/features/CoinsTree.h"

#include "net/messages/AwardMessages.h"
#include "world/Lists.h"
#include "world/features/Social.h"
#include "world/features/Tasks.h"

namespace world {

namespace {

using Action = net::CoinsTreeActionType;

constexpr int32_t wateringsADay = 3, wateringPause = 30 * 60, wateringExp = 40;

struct Tree {
    int32_t exp = 0, fruitLevel = 0, wateringCd = 0;
    std::vector<net::CoinsTreeRecordVo> records; // the latest first

    int32_t level() const {
        int32_t reached = 1;
        while (config::LevelExpConfig::getCoinsTreeLevelExp(reached + 1) > 0 &&
               exp >= config::LevelExpConfig::getCoinsTreeLevelExp(reached))
            ++reached;
        return reached;
    }
};

struct Today {
    int32_t shakes = 0, waterings = 0;
    std::vector<int32_t> friends; // whose trees were watered
};

void reply(Player& player, uint32_t action, std::vector<int32_t> params = {}, int32_t result = 0) {
    player.send<net::PlayerSmallActionReceiveVo>(Protocol::MSG_COINS_TREE, [&](auto& vo) {
        vo.action = int32_t(action);
        vo.result = result;
        vo.params.assign(params.begin(), params.end());
    });
}

void refuse(Player& player, uint32_t action) {
    reply(player, action, {}, 1);
}

void sendSelfInfo(Player& player, const Params& = {}) {
    const Tree& tree = player.state<Tree>();
    const Today& today = player.today<Today>();
    reply(player, Action::GET_SELF_INFO_RESULT,
          {today.waterings, today.shakes, tree.fruitLevel, tree.wateringCd});
}

void sendTree(Player& player, const Params& params) {
    Player* const owner = findPlayer(player.world, params[0]);
    if (!owner) return refuse(player, Action::GET_EXP_LEVEL_RESULT);
    const Tree& tree = owner->state<Tree>();
    reply(player, Action::GET_EXP_LEVEL_RESULT, {owner->id(), tree.exp, tree.level()});
}

void sendRecords(Player& player, const Params& params) {
    Player* const owner = findPlayer(player.world, params[0]);
    const int64_t page = params[1], rows = params[2];
    if (!owner || page < 1) return refuse(player, Action::GET_GROWTH_HISTORY);
    const auto& records = owner->state<Tree>().records;
    player.send<net::CoinsTreeRecordReceive>(Protocol::MSG_COINS_TREE_RECORD, [&](auto& vo) {
        vo.record->id = uint32_t(owner->id());
        vo.record->name = owner->role->name;
        vo.record->total = uint32_t(records.size());
        vo.record->currentPage = uint32_t(page);
        for (const auto& record : pageOf(records, page, rows)) vo.record->record.push_back(record);
    });
}

void shake(Player& player, const Params& params) {
    constexpr int32_t ten = 10, bonusForTen = 5000, highestPrice = 20;
    const int32_t times = params[0] == ten ? ten : 1;
    int32_t& done = player.today<Today>().shakes;
    int64_t price = 0, coins = times == ten ? bonusForTen : 0;
    for (int32_t n = done; n < done + times; ++n) {
        price += std::min(2 * (n + 1), highestPrice);
        coins += 20'000 + 1000 * (player.state<Tree>().level() + n);
    }
    if (times > shakesLeft(player) || !payGiftOrIngots(player, price))
        return refuse(player, Action::GET_COINS_RESULT);
    done += times;
    give(player, Money::coins, coins);
    for (int32_t i = 0; i < times; ++i) countDeed(player, Deed::coinsTree);
    reply(player, Action::GET_COINS_RESULT);
    sendSelfInfo(player);
}

void grow(Player& owner, const Player& gardener) {
    Tree& tree = owner.state<Tree>();
    tree.exp += wateringExp;
    tree.records.insert(tree.records.begin(),
                        {uint32_t(tree.records.size() + 1), uint32_t(serverTime(owner.world)),
                         uint32_t(gardener.id()), gardener.role->name, wateringExp});
}

bool waterOwnTree(Player& player) {
    int32_t& pauseEnd = player.state<Tree>().wateringCd;
    int32_t& waterings = player.today<Today>().waterings;
    if (waterings >= wateringsADay || serverTime(player.world) < pauseEnd) return false;
    ++waterings;
    pauseEnd = serverTime(player.world) + wateringPause;
    grow(player, player);
    return true;
}

// One friend's tree, or with 0 those of all.
bool waterFriends(Player& player, int32_t target) {
    auto& watered = player.today<Today>().friends;
    const size_t before = watered.size();
    for (Player* const other : friendsOf(player)) {
        if ((target != 0 && other->id() != target) || std::ranges::count(watered, other->id())) continue;
        watered.push_back(other->id());
        grow(*other, player);
    }
    return watered.size() > before;
}

void water(Player& player, const Params& params) {
    if (!(params[0] == player.id() ? waterOwnTree(player) : waterFriends(player, params[0])))
        return refuse(player, Action::WATERING_RESULT);
    reply(player, Action::WATERING_RESULT, {params[0]});
    sendSelfInfo(player);
}

void pickFruit(Player& player, const Params&) {
    Tree& tree = player.state<Tree>();
    if (tree.fruitLevel >= tree.level()) return refuse(player, Action::GET_FRUIT_RESULT);
    ++tree.fruitLevel;
    give(player, Money::coins, 50'000 + 22'000 * tree.fruitLevel);
    giveExp(player, 50'000 + 28'000 * tree.fruitLevel);
    reply(player, Action::GET_FRUIT_RESULT);
    sendSelfInfo(player);
}

// A tree of that level with one fruit to pick, and more than a page of records.
void plant(Player& player, int32_t level) {
    constexpr int32_t records = 27;
    const std::vector<Player*> folk = townsfolk(player.world);
    for (int32_t i = 0; i < records; ++i) grow(player, i % 3 == 1 ? *folk[size_t(i) / 3] : player);
    Tree& tree = player.state<Tree>();
    tree.exp = (config::LevelExpConfig::getCoinsTreeLevelExp(level - 1) +
                config::LevelExpConfig::getCoinsTreeLevelExp(level)) /
               2;
    tree.fruitLevel = level - 1;
}

} // namespace

int32_t shakesLeft(Player& player) {
    const auto* const row = config::VipConfig::getVipStaticVo(vipLevel(player));
    return std::max(0, (row ? row->wavemoneytimes : 0) - player.today<Today>().shakes);
}

void addCoinsTree(World& world) {
    const auto answer = [&](uint32_t action, World::ActionHandler handler) {
        world.answer<net::PlayerSmallActionSendVo>(
            Protocol::MSG_COINS_TREE, int32_t(action),
            [handler](Player& player, const net::PlayerSmallActionSendVo& request) {
                handler(player, Params(request.params.begin(), request.params.end()));
            });
    };
    answer(Action::GET_EXP_LEVEL, sendTree);
    answer(Action::GET_SELF_INFO, sendSelfInfo);
    answer(Action::GET_FRIEND_WATERING_INFO, [](Player& player, const Params&) {
        reply(player, Action::GET_FRIEND_WATERING_INFO_RESULT, player.today<Today>().friends);
    });
    answer(Action::GET_GROWTH_HISTORY, sendRecords);
    answer(Action::GET_COINS, shake);
    answer(Action::WATERING, water);
    answer(Action::GET_FRUIT, pickFruit);
    world.heroOption("tree",
                     [](Player& player, const Word& value) { plant(player, int32_t(value.number())); });
    world.veteran([](Player& player) { plant(player, 48); });
}

} // namespace world
