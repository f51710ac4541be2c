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

// Runs a timed trial in a shared dungeon. start checks the rank and takes the price, enter opens
// the dungeon, and its callbacks drive the state kept on the owner: begin resets it, onKill counts
// broken statues, and finish settles the outcome and raises the rank on a win. Owner and helpers
// alike may cast skills that strengthen the owner, and the new totals go to the whole party.
// Helpers come in through an invitation that join uses up.
constexpr int32_t startScript = 3012, joinScript = 3013, freeUsesKind = 12581, activityType = 2001;
constexpr int32_t kalpaMap = 1602, statue = 13000, thunderLord = 13001;
constexpr int32_t statues = 5, seconds = 600, helperLimit = 5, gainPerStatue = 2000;
constexpr int32_t firstSkill = 8111, coinSkill = 8113;

struct KalpaSkill {
    int32_t price, attack, defence, health;
};
// Indexed by skill id minus firstSkill, so the order of the rows is fixed: 8113 is row 2, which
// costs 200,000 coins and adds 2000 health. The other rows are priced in ingots.
constexpr KalpaSkill skills[] = {{10, 0, 0, 0},  {20, 150, 100, 0}, {200'000, 0, 0, 2000},
                                 {15, 80, 0, 0}, {15, 0, 60, 0},    {15, 0, 0, 1000}};

// That of its owner. He and his helpers share the map.
struct Kalpa {
    uint32_t state = Info::ETROUBLE_PASS_STATE_CREATE;
    int32_t order = 0, broken = 0, endsAt = 0;
    int32_t attack = 0, defence = 0, health = 0;
};

struct FreeUses {
    std::vector<int32_t> left = std::vector<int32_t>(std::size(skills), 1);
};

// The kalpa in which a player is, as owner or helper; null outside.
Dungeon* runOf(Player& player) {
    Dungeon* const run = dungeonOf(player);
    return run && run->plan().map == kalpaMap ? run : nullptr;
}

Player& ownerOf(World& world, const Dungeon& run) {
    return *findPlayer(world, run.plan().sharedBy);
}

void sendInfo(Player& owner, const Dungeon& run) {
    const Kalpa& kalpa = owner.state<Kalpa>();
    // Values are told apart by position alone, and the skill prices follow at the end. With two
    // statues broken the last fixed value is (5 - 2) * 2000 = 6000.
    std::vector<int32_t> params = {owner.id(),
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
    for (Player* const player : run.party())
        player->send<Info>(Protocol::MSG_KAPLA_INFO, [&](auto& vo) {
            vo.state = kalpa.state;
            vo.szName = owner.role->name;
            for (const int32_t value : params) vo.params.push_back(uint32_t(value));
        });
}

void sendFreeUses(Player& player) {
    std::vector<int32_t> params = {player.id(), freeUsesKind, 0};
    for (const int32_t count : player.state<FreeUses>().left) params.push_back(count);
    sendSmallAction(player, Small::MSG_SYNC_USERTEMPDATA, params);
}

void setState(Player& owner, const Dungeon& run, uint32_t state) {
    owner.state<Kalpa>().state = state;
    sendInfo(owner, run);
}

void onEnterMap(Player& player) {
    const Dungeon* const run = runOf(player);
    if (!run) return;
    Player& owner = ownerOf(player.world, *run);
    // Entering restores one free use of each skill, and this must come before the counts are sent.
    player.state<FreeUses>() = {};
    sendFreeUses(player);
    sendInfo(owner, *run);
    // The client gets the seconds left, not the end time: a helper who enters 100 seconds after
    // begin is sent 500.
    sendSmallAction(player, Small::MSG_ACTIVITY_TIME,
                    {activityType, 0, 0, owner.state<Kalpa>().endsAt - serverTime(player.world)});
}

void onKill(Player& owner, const Dungeon& run) {
    Kalpa& kalpa = owner.state<Kalpa>();
    // Relies on the numeric order of the states: from FIGHT on, a kill, such as that of the
    // thunder lord, must not set the state back.
    if (kalpa.state >= Info::ETROUBLE_PASS_STATE_FIGHT) return;
    kalpa.broken = statues - run.alive(statue);
    setState(owner, run,
             kalpa.broken < statues ? Info::ETROUBLE_PASS_STATE_ENTER : Info::ETROUBLE_PASS_STATE_FIGHT);
}

void finish(Player& owner, const Dungeon& run, bool passed) {
    const Kalpa& kalpa = owner.state<Kalpa>();
    // Several callbacks can report an end. After a win the state is AWARD, so the owner's later
    // leaving cannot turn it into a failure.
    if (kalpa.state >= Info::ETROUBLE_PASS_STATE_AWARD) return;
    setState(owner, run, passed ? Info::ETROUBLE_PASS_STATE_AWARD : Info::ETROUBLE_PASS_STATE_FAIL);
    if (passed) return setImmortalRank(owner, {kalpa.order + 1, 1});
    const char* const words = "很遗憾渡劫失败！";
    showHint(owner, words);
    for (Player* const helper : run.party())
        if (helper != &owner) showHint(*helper, words);
}

void begin(Player& owner, Dungeon& run) {
    constexpr int64_t checkInterval = 200;
    // Assigning a whole new Kalpa also clears the broken statues and skill totals of an earlier
    // run.
    owner.state<Kalpa>() = {.order = owner.state<ImmortalRank>().order,
                            .endsAt = serverTime(owner.world) + seconds};
    setState(owner, run, Info::ETROUBLE_PASS_STATE_ENTER);
    // The owner's death in the fight with the thunder lord fails the kalpa.
    platform::clock().every(checkInterval, &run, [&owner, &run] {
        const OwnTables tables;
        if (owner.state<Kalpa>().state == Info::ETROUBLE_PASS_STATE_FIGHT && owner.role->hp == 0)
            finish(owner, run, false);
    });
}

// The first to come is the owner, or a helper of one who has no client.
void enter(Player& owner, Player& player) {
    const auto left = [&owner](Dungeon& run, Player& leaver) {
        // A helper may leave without ending the run; the owner's departure settles it, removes the
        // skill bonus and closes the dungeon.
        if (&leaver != &owner) return;
        finish(owner, run, false);
        setBonus(owner, Source::kalpa, {});
        run.close();
    };
    const auto timedOut = [&owner](Dungeon& run) {
        finish(owner, run, false);
        run.close();
    };
    // The callbacks capture the owner, not the entering player, because the two differ when a
    // helper joins. Five statues form the first wave and the thunder lord the second; clearing
    // them passes the kalpa.
    openDungeon({&player}, {.map = kalpaMap,
                            .sharedBy = owner.id(),
                            .seconds = seconds,
                            .waves = {{{statue, statues}}, {{thunderLord}}},
                            .begun = [&owner](Dungeon& run) { begin(owner, run); },
                            .killed = [&owner](Dungeon& run) { onKill(owner, run); },
                            .cleared = [&owner](Dungeon& run) { finish(owner, run, true); },
                            .timedOut = timedOut,
                            .left = left});
}

void start(Player& player, const Params&) {
    const config::FlyLevCfgVo* const point = player.state<ImmortalRank>().point();
    if (!point || !point->isTrouble || std::cmp_less(player.role->exp, point->need_exp))
        return sendScript(player, startScript, {}, 1);
    const auto* const goods = config::GoodsConfig::getShopVoByType(point->itemType);
    // The required items are tried first; ingots are a fallback, and only if the shop table has
    // the item. At a price of 20 and 5 needed, that is 100 ingots. Experience is taken after this
    // succeeds, so a refusal costs none.
    const bool paid = takeItems(player, point->itemType, point->need_exp_item) ||
                      (goods && pay(player, Money::ingots, int64_t(goods->price) * point->need_exp_item));
    if (!paid) return sendScript(player, startScript, {}, 1);
    setAttribute(player, Attribute::EXP, player.role->exp - point->need_exp);
    enter(player, player);
}

bool cast(Player& player, int32_t skillId) {
    const Dungeon* const run = runOf(player);
    if (!run) return false;
    Player& owner = ownerOf(player.world, *run);
    Kalpa& kalpa = owner.state<Kalpa>();
    if (kalpa.state >= Info::ETROUBLE_PASS_STATE_AWARD) return false;
    const auto index = size_t(skillId - firstSkill);
    const KalpaSkill& skill = skills[index];
    // The counter belongs to the caster, though the bonus goes to the owner. The first cast of
    // 8112 in a visit is free and the second costs 20 ingots; together they raise kalpa.attack by
    // 300.
    int32_t& freeUses = player.state<FreeUses>().left[index];
    if (freeUses > 0)
        --freeUses;
    else if (!pay(player, skillId == coinSkill ? Money::coins : Money::ingots, skill.price))
        return false;
    kalpa.attack += skill.attack;
    kalpa.defence += skill.defence;
    kalpa.health += skill.health;
    // Passes the running totals of all casts, not this one's share; the owner's leaving later
    // clears them under the same source.
    setBonus(owner, Source::kalpa,
             {{Attribute::ATTACK_POWER, kalpa.attack},
              {Attribute::DEFENSE_POWER, kalpa.defence},
              {Attribute::MAX_HP, kalpa.health}});
    sendInfo(owner, *run);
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
    const Dungeon* const run = runOf(player);
    // Only the owner may invite. More than five ids reject the whole request, while an id that
    // matches no player is skipped.
    if (!run || run->plan().sharedBy != player.id() || std::ssize(request.params) > helperLimit) return;
    for (const int32_t id : request.params)
        if (Player* const helper = findPlayer(player.world, id)) invite(player, *helper);
}

void join(Player& player, const Params&) {
    // Taken out before the check, so an invitation serves for one attempt, even when the run has
    // ended.
    Player* const owner = std::exchange(player.state<Invitation>().from, nullptr);
    // An owner who is not online need not have a run yet: the helper's arrival then opens it for
    // him.
    if (owner && (runOf(*owner) || !owner->online())) return enter(*owner, player);
    showHint(player, "这场雷劫已经结束");
    sendScript(player, joinScript, {}, 1);
}

} // namespace

void addKalpa(World& world) {
    world.script(startScript, start);
    world.script(joinScript, join);
    world.onEnterMap(onEnterMap);
    for (int32_t id = firstSkill; id < firstSkill + std::ssize(skills); ++id)
        addSpecialSkill(world, id, [id](Player& player) { return cast(player, id); });

    world.answer<net::KaplaInviteSendVo>(Protocol::MSG_KAPLA_INVITE, requestHelp);
    world.addCommand("kalpa-invitation", [](Player& player, Line&) {
        Player& owner = resident(player.world, "云中子", 90);
        // Sets the rank anew each time, because a won kalpa would have raised it; begin then
        // copies order 1.
        setImmortalRank(owner, {1, 10});
        invite(owner, player);
    });
}

} // namespace world
