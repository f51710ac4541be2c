// The card dream: players meet bosses, share them with helpers, fight them with their cards and claim awards.

#include "world/features/CardDream.h"

#include "world/CardBattle.h"
#include "world/features/PetCards.h"

namespace world {

namespace {

using Reply = net::PokerBossReceVo;
using Rows = std::vector<Ref<net::PokerBossVo>>;

constexpr int32_t challengeItem = 610009, summonItem = 500094, mostChallenges = 10;
constexpr int32_t hour = 3600, day = 24 * hour, escapeSeconds = 2 * hour, claimSeconds = day;
constexpr int32_t hpPerLevel = 500, coinsPerLevel = 200, expPerLevel = 120;
constexpr uint32_t refused = 1;

constexpr struct BossKind {
    int32_t type;
    std::array<uint32_t, 3> vices;
} bossKinds[] = {
    {673401, {672720, 672708, 672719}},
    {673402, {672719, 672709, 672721}},
    {673403, {672718, 672716, 672704}},
};

struct Boss {
    int32_t discoverer = 0, type = 0, level = 0, hp = 0;
    int32_t endsAt = 0; // when it escapes; of an award, when it expires
    std::set<int32_t> invited = {};
    std::map<int32_t, int32_t> damage = {}; // by player
};
struct Bosses {
    std::map<int32_t, Boss> byDiscoverer;
};
struct Awards {
    std::map<int32_t, Boss> byId;
    int32_t lastId = 0;
};
struct Challenges {
    int32_t left = mostChallenges / 2;
};

// Those that have not escaped.
std::map<int32_t, Boss>& bossesOf(World& world) {
    auto& bosses = world.state<Bosses>().byDiscoverer;
    std::erase_if(bosses, [&](const auto& entry) { return entry.second.endsAt <= serverTime(world); });
    return bosses;
}

std::map<int32_t, Boss>& awardsOf(Player& player) {
    auto& awards = player.state<Awards>().byId;
    std::erase_if(awards, [&](const auto& entry) { return entry.second.endsAt <= serverTime(player.world); });
    return awards;
}

bool mayFight(const Player& player, const Boss& boss) {
    return boss.discoverer == player.id() || boss.invited.contains(player.id());
}

Ref<net::PokerBossVo> rowOf(Player& player, const Boss& boss) {
    const auto row = make<net::PokerBossVo>();
    row->idDiscoverer = uint32_t(boss.discoverer);
    row->idBossType = uint32_t(boss.type);
    row->unLev = uint32_t(boss.level);
    row->unLeftHP = uint32_t(boss.hp);
    row->unMaxHp = uint32_t(boss.level * hpPerLevel);
    row->unUserCount = uint32_t(boss.damage.size());
    row->unEscape_Kill = uint32_t(boss.endsAt - serverTime(player.world));
    row->unAward_DAMAGE = boss.damage.contains(player.id()) ? uint32_t(boss.damage.at(player.id())) : 0;
    row->unAwardMoney = uint32_t(boss.level * coinsPerLevel);
    row->unAwardExp = uint32_t(boss.level * expPerLevel);
    if (const Player* const finder = findPlayer(player.world, boss.discoverer))
        row->szMeetName = finder->role->name;
    if (const auto* const type = tables().pokerTypeCfg.find(boss.type)) row->szBossName = type->name;
    return row;
}

Rows fightRows(Player& player) {
    Rows rows;
    for (const auto& [discoverer, boss] : bossesOf(player.world))
        if (mayFight(player, boss)) rows.push_back(rowOf(player, boss));
    return rows;
}

struct Answer {
    uint32_t first = 0, second = 0;
    Rows rows = {};
    std::string name = {};
    uint32_t result = 0;
};
void reply(Player& player, int32_t action, const Answer& answer) {
    player.send<Reply>(Protocol::MSG_POKER_BOSS, [&](Reply& vo) {
        vo.sAction = uint32_t(action), vo.sResult = answer.result;
        vo.nParam1 = answer.first, vo.nParam2 = answer.second;
        vo.szName = answer.name;
        vo.vos.assign(answer.rows.begin(), answer.rows.end());
    });
}

void refuse(Player& player, const CardRequest& request) {
    reply(player, request.action, {.result = refused});
}

void sendList(Player& player, int32_t action, const Rows& rows) {
    constexpr uint32_t batch = 1, complete = 2;
    reply(player, action, {.first = batch, .rows = rows});
    reply(player, action, {.first = complete});
}

void sendFights(Player& player) {
    sendList(player, CardRequest::REQUEST_POKER_FIGHTLIST, fightRows(player));
}

void sendAwards(Player& player) {
    Rows rows;
    for (const auto& [id, boss] : awardsOf(player)) {
        const auto row = rows.emplace_back(rowOf(player, boss));
        row->idAward = uint32_t(id);
        row->unAward_DAMAGE = std::exchange(row->unEscape_Kill, 0); // it no longer escapes
    }
    sendList(player, CardRequest::REQUEST_POKER_AWARDLIST, rows);
}

void sendBubble(Player& player) {
    reply(player, CardRequest::REQUEST_POKER_BUBBLE,
          {uint32_t(fightRows(player).size()), uint32_t(awardsOf(player).size())});
}

void sendChallenges(Player& player) {
    reply(player, CardRequest::REQUSET_POKER_FIGHTCOUNT,
          {uint32_t(player.today<Challenges>().left), mostChallenges});
}

void sendPeriod(Player& player) {
    constexpr int32_t period = 7 * day;
    const auto start = uint32_t(serverTime(player.world) / period * period);
    reply(player, CardRequest::REQUEST_POKER_ACTIVE,
          {.first = start, .second = start + period, .name = "三尊试炼"});
}

Boss newBoss(Player& finder, int32_t type, int32_t level) {
    return {finder.id(), type, level, level * hpPerLevel, serverTime(finder.world) + escapeSeconds};
}

Boss& meet(Player& finder, int32_t type, int32_t level) {
    return bossesOf(finder.world)[finder.id()] = newBoss(finder, type, level);
}

void giveAward(Player& player, Boss boss) {
    boss.hp = 0;
    boss.endsAt = serverTime(player.world) + claimSeconds;
    Awards& awards = player.state<Awards>();
    awards.byId[++awards.lastId] = std::move(boss);
    sendBubble(player);
}

// Takes items first, and their mall price for the rest.
bool payWithItems(Player& player, int32_t type, int32_t count) {
    const int32_t items = std::min(count, countItems(player, type));
    const int64_t ingots = int64_t(count - items) * config::GoodsConfig::getShopVoByType(type)->price;
    return pay(player, Money::ingots, ingots) && (items == 0 || takeItems(player, type, items));
}

void buyChallenges(Player& player, const CardRequest& request) {
    int32_t& left = player.today<Challenges>().left;
    const int32_t count = request.data1;
    if (count < 1 || count > mostChallenges - left || !payWithItems(player, challengeItem, count))
        return refuse(player, request);
    left += count;
    sendChallenges(player);
}

void summon(Player& player, const CardRequest& request) {
    if (bossesOf(player.world).contains(player.id())) {
        showHint(player, "你遇到的尊者还没有被击败");
        return refuse(player, request);
    }
    if (!payWithItems(player, summonItem, 1)) return refuse(player, request);
    meet(player, bossKinds[platform::randomBelow(std::size(bossKinds))].type, player.role->level);
    sendFights(player);
    sendBubble(player);
}

void invite(Player& player, const CardRequest& request) {
    constexpr size_t mostHelpers = 5;
    auto& bosses = bossesOf(player.world);
    const auto own = bosses.find(player.id());
    if (own == bosses.end() || own->second.type != request.data1 || request.params.size() > mostHelpers)
        return refuse(player, request);
    for (const int32_t id : request.params)
        if (Player* const helper = findPlayer(player.world, id)) {
            own->second.invited.insert(id);
            sendBubble(*helper);
        }
    showHint(player, "求援已发出");
}

void claim(Player& player, const CardRequest& request) {
    const auto award = awardsOf(player).extract(request.data1);
    if (!award) return refuse(player, request);
    give(player, Money::coins, award.mapped().level * coinsPerLevel);
    giveExp(player, award.mapped().level * expPerLevel);
    reply(player, request.action, {});
}

// Null without a main card.
Ref<net::PokerFightReceVo> sideOf(Player& player) {
    constexpr int32_t hpFactor = 2;
    const auto pet = ratedPet(player);
    if (!pet || pet->pokerId == 0) return nullptr;
    const auto side = make<net::PokerFightReceVo>();
    side->userId = uint32_t(player.id()), side->userName = player.role->name;
    side->id = uint32_t(pet->pokerId), side->type = uint32_t(pet->pokerType);
    side->level = uint32_t(pet->pokerLev), side->star = uint32_t(pet->pokerStar);
    side->hp = uint32_t(hpFactor * pet->dwStrChg);
    side->atk = uint32_t(pet->dwStaChg), side->def = uint32_t(pet->dwSpiChg);
    for (const auto& vice : pet->pokers)
        if (vice->pokerId != 0)
            side->subs.push_back({uint32_t(vice->pokerId), uint32_t(vice->pokerType),
                                  uint32_t(vice->pokerLev), uint32_t(vice->pokerStar)});
    return side;
}

Ref<net::PokerFightReceVo> sideOf(const Boss& boss) {
    constexpr uint32_t firstCardId = 900'000, attackPerLevel = 20, defencePerLevel = 3;
    const auto starsOf = [](uint32_t type) { return tables().pokerTypeCfg.find(int32_t(type))->star_init; };
    const auto side = make<net::PokerFightReceVo>();
    side->id = firstCardId, side->type = uint32_t(boss.type);
    side->level = uint32_t(boss.level), side->star = starsOf(side->type);
    side->hp = uint32_t(boss.hp);
    side->atk = side->level * attackPerLevel, side->def = side->level * defencePerLevel;
    for (const BossKind& kind : bossKinds)
        for (const uint32_t type : kind.vices)
            if (kind.type == boss.type)
                side->subs.push_back(
                    {firstCardId + 1 + uint32_t(side->subs.size()), type, side->level, starsOf(type)});
    return side;
}

void sendBattle(Player& player, Ref<net::PokerFightReceVo> attacker, Ref<net::PokerFightReceVo> defender,
                const dream::BattleReport& report) {
    player.send<net::PokerFightReceive>(Protocol::MSG_POKER_FIGHT, [&](auto& vo) {
        vo.attacker = attacker;
        vo.defender = defender;
        vo.attacker->subs.resize(8), vo.defender->subs.resize(8); // the message has room for all places
    });
    player.send<net::PokerStepReceive>(Protocol::MSG_POKER_STEP, [&](auto& vo) { vo.steps = report.steps; });
    player.send<net::PokerStepReceive>(Protocol::MSG_POKER_STEP,
                                       [](auto& vo) { vo.action = net::PokerStepVo::PLAY; });
}

void fight(Player& player, const CardRequest& request) {
    constexpr int32_t damagePerPoint = 10;
    auto& bosses = bossesOf(player.world);
    const auto found = bosses.find(request.data2);
    const auto attacker = sideOf(player);
    int32_t& challenges = player.today<Challenges>().left;
    if (found == bosses.end() || found->second.type != request.data1 || !mayFight(player, found->second) ||
        !attacker || challenges == 0)
        return refuse(player, request);
    --challenges;
    Boss& boss = found->second;
    const auto defender = sideOf(boss);
    const dream::BattleReport report = dream::playBattle(*attacker, *defender);
    const int32_t damage = boss.hp - report.defenderHp;
    boss.hp = report.defenderHp;
    boss.damage[player.id()] += damage;
    auto& record = player.state<dream::Record>();
    ++record.fights;
    record.highestLevel = std::max(record.highestLevel, boss.level);
    record.score += damage / damagePerPoint;

    sendBattle(player, attacker, defender, report);
    reply(player, request.action, {.rows = {rowOf(player, boss)}});
    sendChallenges(player);
    if (boss.hp > 0) return;
    const Boss slain = std::move(bosses.extract(found).mapped());
    for (const auto& [id, dealt] : slain.damage)
        if (Player* const fighter = findPlayer(player.world, id)) giveAward(*fighter, slain);
}

// A boss that another player has found, weakened and shared with this one.
void shareBoss(Player& player, int32_t type, int32_t level) {
    Player& finder = resident(player.world, "寻梦人", level);
    Boss& boss = meet(finder, type, level);
    boss.hp -= boss.damage[finder.id()] = boss.hp / 3;
    boss.endsAt -= hour / 2;
    boss.invited.insert(player.id());
}

void giveSlainBoss(Player& player, int32_t type, int32_t level) {
    Boss boss = newBoss(player, type, level);
    boss.damage[player.id()] = boss.hp;
    giveAward(player, boss);
}

void furnishVeteran(Player& player) {
    meet(player, bossKinds[2].type, 280);
    shareBoss(player, bossKinds[0].type, 80);
    giveSlainBoss(player, bossKinds[1].type, 85);
    giveItem(player, challengeItem, 3);
    giveItem(player, summonItem, 2);
    player.state<dream::Record>() = {.fights = 31, .highestLevel = 120, .score = 15200};
}

} // namespace

void addCardDream(World& world) {
    const auto answer = [&](int32_t action, auto handler) {
        world.answer<CardRequest>(Protocol::MSG_PETCARD_OPERATE, action, handler);
    };
    const auto query = [&](int32_t action, void (*send)(Player&)) {
        answer(action, [send](Player& player, const CardRequest&) { send(player); });
    };
    query(CardRequest::REQUEST_POKER_FIGHTLIST, sendFights);
    query(CardRequest::REQUEST_POKER_AWARDLIST, sendAwards);
    query(CardRequest::REQUEST_POKER_BUBBLE, sendBubble);
    query(CardRequest::REQUEST_POKER_ACTIVE, sendPeriod);
    query(CardRequest::REQUSET_POKER_FIGHTCOUNT, sendChallenges);
    query(CardRequest::REQUEST_POKER_EXPLAIN, [](Player& player) {
        std::vector<int32_t> types;
        for (const BossKind& kind : bossKinds) types.push_back(kind.type);
        sendCardAnswer(player, net::PetCardOperateReceVo::MSG_DREAM_EXPLAIN, {}, types);
    });
    answer(CardRequest::REQUEST_POKER_FIGHT, fight);
    answer(CardRequest::REQUEST_POKER_AWARD, claim);
    answer(CardRequest::REQUEST_POKER_ADDFIGHT, invite);
    answer(CardRequest::REQUEST_POKER_FIGHTCOUNTADD, buyChallenges);
    answer(CardRequest::REQUEST_GIVEBOSS, summon);

    // These options take TYPE,LEVEL.
    const auto bossOption = [&](const char* name, std::function<void(Player&, int32_t, int32_t)> apply) {
        world.heroOption(name, [apply](Player& player, const Word& value) {
            apply(player, numbersOf(value)[0], numbersOf(value)[1]);
        });
    };
    bossOption("dreamboss", meet);
    bossOption("sharedboss", shareBoss);
    bossOption("dreamaward", giveSlainBoss);
    world.heroOption("dreamfights", [](Player& player, const Word& value) {
        player.today<Challenges>().left = int32_t(value.number());
    });
    world.veteran(furnishVeteran);
}

} // namespace world
