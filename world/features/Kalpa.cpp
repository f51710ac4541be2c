// The kalpa: five statues and the thunder lord, the skills of its owner and his helpers, and invitations.

#include "config/FeatureLookups.h"
#include "config/StaticLookups.h"
#include "net/messages/CardBattleMessages.h"
#include "world/Feature.h"
#include "world/OwnTables.h"
#include "world/features/Dungeons.h"
#include "world/features/ImmortalRank.h"
#include "world/features/Skills.h"

namespace world {

namespace {

using Info = net::KaplaReceiveVo;

constexpr int32_t startScript = 3012, joinScript = 3013, freeUsesKind = 12581, activityType = 2001;
constexpr int32_t kalpaMap = 1602, capital = 1003, statue = 13000, thunderLord = 13001;
constexpr int32_t statues = 5, seconds = 600, helperLimit = 5, gainPerStatue = 2000;
constexpr int32_t firstSkill = 8111, coinSkill = 8113;

struct KalpaSkill {
    int32_t price, attack, defence, health;
};
constexpr KalpaSkill skills[] = {{10, 0, 0, 0},  {20, 150, 100, 0}, {200'000, 0, 0, 2000},
                                 {15, 80, 0, 0}, {15, 0, 60, 0},    {15, 0, 0, 1000}};

// The map holds one at a time.
struct Kalpa {
    Player* owner = nullptr; // null while none runs
    uint32_t state = Info::ETROUBLE_PASS_STATE_CREATE;
    int32_t order = 0, broken = 0, endsAt = 0;
    int32_t attack = 0, defence = 0, health = 0;
    std::set<Player*> present = {};
};

struct FreeUses {
    std::vector<int32_t> left = std::vector<int32_t>(std::size(skills), 1);
};

void sendInfo(const Kalpa& kalpa) {
    std::vector<int32_t> params = {kalpa.owner->id(),
                                   0,
                                   kalpa.order,
                                   0,
                                   kalpa.broken,
                                   statues,
                                   kalpa.attack,
                                   kalpa.defence,
                                   kalpa.health,
                                   helperLimit,
                                   (statues - kalpa.broken) * gainPerStatue};
    for (const KalpaSkill& skill : skills) params.push_back(skill.price);
    for (Player* const player : kalpa.present)
        player->send<Info>(Protocol::MSG_KAPLA_INFO, [&](auto& vo) {
            vo.state = kalpa.state;
            vo.szName = kalpa.owner->role->name;
            for (const int32_t value : params) vo.params.push_back(uint32_t(value));
        });
}

void sendFreeUses(Player& player) {
    std::vector<int32_t> params = {player.id(), freeUsesKind, 0};
    for (const int32_t count : player.state<FreeUses>().left) params.push_back(count);
    sendSmallAction(player, Small::MSG_SYNC_USERTEMPDATA, params);
}

void setState(Kalpa& kalpa, uint32_t state) {
    kalpa.state = state;
    sendInfo(kalpa);
}

void onEnterMap(Player& player) {
    Kalpa& kalpa = player.world.state<Kalpa>();
    kalpa.present.erase(&player);
    if (!kalpa.owner || player.role->mapId != kalpaMap) return;
    kalpa.present.insert(&player);
    player.state<FreeUses>() = {};
    sendFreeUses(player);
    sendInfo(kalpa);
    sendSmallAction(player, Small::MSG_ACTIVITY_TIME,
                    {activityType, 0, 0, kalpa.endsAt - serverTime(player.world)});
}

void onKill(Kalpa& kalpa, Dungeon& run) {
    if (kalpa.state >= Info::ETROUBLE_PASS_STATE_FIGHT) return;
    kalpa.broken = statues - run.alive(statue);
    setState(kalpa,
             kalpa.broken < statues ? Info::ETROUBLE_PASS_STATE_ENTER : Info::ETROUBLE_PASS_STATE_FIGHT);
}

void finish(Kalpa& kalpa, bool passed) {
    if (!kalpa.owner || kalpa.state >= Info::ETROUBLE_PASS_STATE_AWARD) return;
    setState(kalpa, passed ? Info::ETROUBLE_PASS_STATE_AWARD : Info::ETROUBLE_PASS_STATE_FAIL);
    if (passed) setImmortalRank(*kalpa.owner, {kalpa.order + 1, 1});
}

void begin(Kalpa& kalpa, Dungeon& run) {
    constexpr int64_t checkInterval = 200;
    setState(kalpa, Info::ETROUBLE_PASS_STATE_ENTER);
    // The owner's death in the fight with the thunder lord fails the kalpa.
    platform::clock().every(checkInterval, &run, [&kalpa] {
        const OwnTables tables;
        if (kalpa.state == Info::ETROUBLE_PASS_STATE_FIGHT && kalpa.owner->role->hp == 0)
            finish(kalpa, false);
    });
}

// `first` is the owner, or a helper of one who has no client.
bool open(Player& owner, Player& first) {
    Kalpa& kalpa = owner.world.state<Kalpa>();
    if (kalpa.owner || dungeonOf(first)) return false;
    kalpa = {.owner = &owner,
             .order = owner.state<ImmortalRank>().order,
             .endsAt = serverTime(owner.world) + seconds};
    const auto end = [&kalpa](Player& leaver) {
        finish(kalpa, false);
        setBonus(*kalpa.owner, Source::kalpa, {});
        for (Player* const helper : std::exchange(kalpa, {}).present)
            if (helper != &leaver) travel(*helper, capital);
    };
    openDungeon({&first}, {.map = kalpaMap,
                           .seconds = seconds,
                           .waves = {{{statue, statues}}, {{thunderLord}}},
                           .begun = [&kalpa](Dungeon& run) { begin(kalpa, run); },
                           .killed = [&kalpa](Dungeon& run) { onKill(kalpa, run); },
                           .cleared = [&kalpa](Dungeon&) { finish(kalpa, true); },
                           .left = end});
    return true;
}

void start(Player& player, const Params&) {
    const config::FlyLevCfgVo* const point = player.state<ImmortalRank>().point();
    if (!point || !point->isTrouble || std::cmp_less(player.role->exp, point->need_exp) ||
        player.world.state<Kalpa>().owner || dungeonOf(player))
        return sendScript(player, startScript, {}, 1);
    const auto* const goods = config::GoodsConfig::getShopVoByType(point->itemType);
    const bool paid = takeItems(player, point->itemType, point->need_exp_item) ||
                      (goods && pay(player, Money::ingots, int64_t(goods->price) * point->need_exp_item));
    if (!paid) return sendScript(player, startScript, {}, 1);
    setAttribute(player, Attribute::EXP, player.role->exp - point->need_exp);
    open(player, player);
}

bool cast(Player& player, int32_t skillId) {
    Kalpa& kalpa = player.world.state<Kalpa>();
    if (!kalpa.present.contains(&player) || kalpa.state >= Info::ETROUBLE_PASS_STATE_AWARD) return false;
    const auto index = size_t(skillId - firstSkill);
    const KalpaSkill& skill = skills[index];
    int32_t& freeUses = player.state<FreeUses>().left[index];
    if (freeUses > 0)
        --freeUses;
    else if (!pay(player, skillId == coinSkill ? Money::coins : Money::ingots, skill.price))
        return false;
    kalpa.attack += skill.attack;
    kalpa.defence += skill.defence;
    kalpa.health += skill.health;
    setBonus(*kalpa.owner, Source::kalpa,
             {{Attribute::ATTACK_POWER, kalpa.attack},
              {Attribute::DEFENSE_POWER, kalpa.defence},
              {Attribute::MAX_HP, kalpa.health}});
    sendInfo(kalpa);
    sendFreeUses(player);
    return true;
}

// Helpers

struct Invitation {
    Player* from = nullptr;
};

void invite(Player& owner, Player& helper) {
    helper.state<Invitation>().from = &owner;
    helper.send<net::KaplaInviteReceVo>(Protocol::MSG_KAPLA_INVITE, [&](auto& vo) {
        vo.sAction = vo.MSG_INVITE_RECE;
        vo.szName = owner.role->name;
    });
}

void requestHelp(Player& player, const net::KaplaInviteSendVo& request) {
    if (player.world.state<Kalpa>().owner != &player || std::ssize(request.params) > helperLimit) return;
    for (const int32_t id : request.params)
        if (Player* const helper = findPlayer(player.world, id)) invite(player, *helper);
}

void join(Player& player, const Params&) {
    Player* const owner = std::exchange(player.state<Invitation>().from, nullptr);
    if (owner && player.world.state<Kalpa>().owner == owner) return travel(player, kalpaMap);
    if (!owner || owner->guest || !open(*owner, player)) sendScript(player, joinScript, {}, 1);
}

} // namespace

void addKalpa(World& world) {
    world.script(startScript, start);
    world.script(joinScript, join);
    world.onEnterMap(onEnterMap);
    world.onLogout([](Player& player) { player.world.state<Kalpa>().present.erase(&player); });
    for (int32_t id = firstSkill; id < firstSkill + std::ssize(skills); ++id)
        addSpecialSkill(world, id, [id](Player& player) { return cast(player, id); });

    world.answer<net::KaplaInviteSendVo>(Protocol::MSG_KAPLA_INVITE, requestHelp);
    world.addCommand("kalpa-invitation", [](Player& player, Line&) {
        Player& owner = resident(player.world, "云中子", 90);
        setImmortalRank(owner, {1, 10});
        invite(owner, player);
    });
}

} // namespace world
