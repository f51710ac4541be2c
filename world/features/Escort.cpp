// Escort carts. The client drives its cart along the road; bandits wait at every second point of it.

#include "config/FeatureRecords.h"
#include "config/UnityJobType.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/GuildServiceMessages.h"
#include "net/messages/SceneMessages.h"
#include "world/Feature.h"
#include "world/features/Activities.h"
#include "world/features/Contests.h"
#include "world/features/Guild.h"
#include "world/features/Tasks.h"

#include <set>

namespace world {

namespace {

using Road = config::TransRoadDataVo;

constexpr int32_t personal = 1400, ofGuild = 1401, master = 308, task = 60001, firstCartId = 1'000'000'000;
constexpr int32_t takeScript = 1343, refreshScript = 1349, refreshItem = 610007, refreshPrice = 5;
constexpr int32_t repair = 8000, shield = 8001, thunder = 8002, cartData = 11039, topColour = 5;

struct Escort {
    int32_t colour = 1, shieldedUntil = 0;
    bool forGuild = false;
    std::vector<int32_t> road; // as the client has stored it
    std::vector<int32_t> bandits;
};

struct GuildCarts {
    std::set<int32_t> taken; // guild ids
};

config::PlayerVo* cartOf(Player& player) {
    return player.state<Escorted>().cart.get();
}

int32_t healthOf(int32_t colour) {
    return 4000 + colour * 1000;
}

void sendAward(Player& player) {
    const int32_t colour = player.state<Escort>().colour;
    const int32_t kind =
        isActivityRunning(player.world, ofGuild) && !isActivityRunning(player.world, personal) ? 2 : 1;
    sendSmallAction(player, Small::MSG_UNITY_CAR_AWARD,
                    {colour, colour * 2000, colour * 1500, colour * 20, colour * 50, colour * 10, kind,
                     healthOf(colour)});
}

void sendCounts(Player& player) {
    const auto left = [&](int32_t skill) { return skillCount(player, skill).freeUses; };
    setTempData(player, cartData,
                {player.state<Escort>().colour, 0, 0, left(repair), left(shield), left(thunder)});
}

void setHealth(Player& player, int64_t health) {
    config::PlayerVo& cart = *cartOf(player);
    cart.hp = uint32_t(std::clamp<int64_t>(health, 0, cart.maxHp));
    setAttribute(player, Attribute::MAX_CAR_BLOOD, cart.maxHp);
    setAttribute(player, Attribute::CAR_BLOOD, cart.hp);
}

void showCart(Player& player) {
    const config::PlayerVo* const cart = cartOf(player);
    if (!cart) return;
    player.world.scene->tell<net::PlayerInfoReceiveVo>(cart->mapId, Protocol::PLAYER_INFO, [&](auto& vo) {
        vo.id = cart->id;
        vo.ownerid = player.id();
        vo.type = cart->type;
        vo.name = cart->name;
        vo.level = player.role->level;
        vo.param5 = player.state<Escort>().colour;
        vo.hp = int32_t(cart->hp);
        vo.maxHp = int32_t(cart->maxHp);
        vo.mapId = cart->mapId;
        vo.tileX = cart->tileX;
        vo.tileY = cart->tileY;
    });
}

void dismissBandits(Player& player) {
    for (const int32_t id : std::exchange(player.state<Escort>().bandits, {})) player.world.scene->remove(id);
}

void removeCart(Player& player) {
    dismissBandits(player);
    const auto cart = std::exchange(player.state<Escorted>().cart, nullptr);
    if (!cart) return;
    player.world.scene->tell<net::PlayerWalkActionReceiveVo>(
        cart->mapId, Protocol::PLAYER_WALK_RETURN, [&](auto& vo) {
            vo.action = net::PlayerWalkActionReceiveVo::MSG_POS_SYNC_ACTION_DISAPPEAR;
            vo.id = cart->id;
        });
}

// A guild has one cart in each period, which only an elder or a higher rank may take.
bool mayTake(Player& player, int32_t activity) {
    if (!isActivityRunning(player.world, activity) || taskState(player, task) == TaskState::accepted)
        return false;
    if (activity != ofGuild) return activity == personal;
    return player.role->unityJob >= config::UnityJobType::ELDER &&
           !player.world.state<GuildCarts>().taken.contains(player.role->unityId);
}

void take(Player& player, const Params& params) {
    if (!mayTake(player, params[0])) return sendScript(player, takeScript, {}, 1);
    if (params[0] == ofGuild) player.world.state<GuildCarts>().taken.insert(player.role->unityId);
    player.state<Escort>().forGuild = params[0] == ofGuild;
    const auto cart = player.state<Escorted>().cart = make<config::PlayerVo>();
    const auto* const start = tables().npcInfo.find(master);
    cart->id = firstCartId + player.id();
    cart->type = params[0] == personal ? 1 : 2;
    cart->name = params[0] == personal ? player.role->name : player.role->unityName;
    cart->mapId = start->mapid;
    cart->tileX = start->cellx;
    cart->tileY = start->celly;
    cart->maxHp = uint32_t(healthOf(player.state<Escort>().colour));
    player.state<Escort>().road = {};
    for (const int32_t skill : {repair, shield, thunder}) skillCount(player, skill) = {.freeUses = 1};
    setHealth(player, cart->maxHp);
    startTask(player, task);
    showCart(player);
}

void refresh(Player& player, const Params&) {
    int32_t& colour = player.state<Escort>().colour;
    if (cartOf(player) || colour == topColour ||
        !(takeItems(player, refreshItem) || payGiftOrIngots(player, refreshPrice)))
        return sendScript(player, refreshScript, {}, 1);
    ++colour;
    sendAward(player);
}

void callForHelp(Player& player) {
    for (const auto& mate : player.world.game->players()) {
        if (mate.get() == &player || mate->role->unityId != player.role->unityId) continue;
        mate->send<net::UnityHelpVo>(Protocol::MSG_UNITY_HELP, [&](auto& vo) {
            vo.idUser = uint32_t(player.id());
            vo.nLev = uint32_t(player.role->level);
            vo.nLookface = uint32_t(player.role->face);
            vo.carId = uint32_t(cartOf(player)->id);
            vo.strArray.push_back(player.role->name);
        });
    }
}

void ambush(Player& player) {
    constexpr int32_t bandit = 13701, firstId = 680'000, blow = 300;
    constexpr int64_t delay = 500;
    dismissBandits(player);
    callForHelp(player);
    const config::PlayerVo& cart = *cartOf(player);
    for (const int32_t side : {0, 1}) {
        const int32_t id = firstId + player.id() % 1000 * 2 + side;
        player.state<Escort>().bandits.push_back(id);
        player.world.scene->add({.id = id,
                                 .type = bandit,
                                 .place = {cart.mapId, cart.tileX + 2 * side - 1, cart.tileY + 1},
                                 .name = "劫镖山贼",
                                 .level = 30,
                                 .maxHp = 3000,
                                 .respawns = false});
        after(player, delay * (side + 1), [id](Player& owner) {
            const Figure* const robber = owner.world.scene->find(id);
            if (cartOf(owner) && robber && robber->hp > 0 &&
                serverTime(owner.world) >= owner.state<Escort>().shieldedUntil)
                setHealth(owner, int64_t(cartOf(owner)->hp) - blow);
        });
    }
}

void arrive(Player& player, const Params& params) {
    if (!cartOf(player)) return;
    if (tables().transporterRoad.find(int32_t(uint32_t(params[1]) + 1)))
        return params[1] % 2 == 0 ? ambush(player) : void();
    removeCart(player);
    finishTask(player, task);
}

void onTask(Player& player, int32_t id) {
    if (id != task) return;
    removeCart(player);
    const int32_t colour = std::exchange(player.state<Escort>().colour, 1);
    if (taskState(player, task) != TaskState::handedIn) return;
    give(player, Money::coins, colour * 2000);
    giveExp(player, colour * 1500);
    guild::addContribution(player, colour * 20);
    if (guild::Guild* const home = guild::guildOf(player)) {
        home->supplies += uint32_t(colour * (player.state<Escort>().forGuild ? 60 : 50));
        guild::announce(player.world, *home);
    }
}

void endEscorts(World& world) {
    world.state<GuildCarts>() = {};
    for (const auto& player : world.game->players()) {
        if (!cartOf(*player)) continue;
        removeCart(*player);
        removeTask(*player, task);
        sendSmallAction(*player, Small::MSG_SMALL_ACTION_UNITY_CAR_END);
    }
}

void defineSkill(World& world, int32_t id, World::Handler effect) {
    defineContestSkill(
        world, id, [](Player& player) { return cartOf(player) != nullptr; },
        [effect](Player& player) {
            effect(player);
            sendCounts(player);
        });
}

} // namespace

void addEscort(World& world) {
    for (const int32_t type : {personal, ofGuild})
        defineActivity(world, type,
                       {.ended = [&world] { endEscorts(world); },
                        .join = [](Player& player) { showHint(player, "请到长安找秦镖头领取镖车"); }});
    world.onTalk([](Player& player, const Figure& npc, Dialog& dialog) {
        const bool offered =
            isActivityRunning(player.world, personal) || isActivityRunning(player.world, ofGuild);
        if (npc.type != master || !player.role->unityId ||
            (!offered && taskState(player, task) != TaskState::accepted))
            return;
        dialog.shown = false;
        sendAward(player);
    });
    world.script(takeScript, take);
    world.script(refreshScript, refresh);
    world.smallAction(Small::MSG_REQUEST_CAR_SYNCINFO,
                      [](Player& player, const Params&) { sendCounts(player); });
    world.smallAction(Road::QUARY, [](Player& player, const Params&) {
        sendSmallAction(player, Road::RESULT, player.state<Escort>().road);
    });
    world.smallAction(Road::SET,
                      [](Player& player, const Params& road) { player.state<Escort>().road = road; });
    world.smallAction(Road::ARRIVAL, arrive);
    world.smallAction(Small::MSG_UNITY_CAR_HLEP, [](Player& helper, const Params& params) {
        Player* const owner = findPlayer(helper.world, int32_t(uint32_t(params[0]) - firstCartId));
        if (const auto* const cart = owner ? cartOf(*owner) : nullptr)
            travel(helper, Place{cart->mapId, cart->tileX, cart->tileY});
    });
    world.onEnterMap(showCart);
    onTaskChange(world, onTask);

    constexpr int32_t shieldSeconds = 10;
    defineSkill(world, repair,
                [](Player& player) { setHealth(player, cartOf(player)->hp + cartOf(player)->maxHp / 4); });
    defineSkill(world, shield, [](Player& player) {
        player.state<Escort>().shieldedUntil = serverTime(player.world) + shieldSeconds;
    });
    defineSkill(world, thunder, dismissBandits);
}

} // namespace world
