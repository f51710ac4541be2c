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

// Hands out escort carts, follows them along the road and pays for their delivery. take() makes
// the cart and starts the task; the client then reports its road to setRoad() and each point to
// arrive(), which springs an ambush, lets the cart pass or, at the last point, removes it and
// finishes the task. onTask() pays once the task is handed in and then resets the Escort state.
// The cart is kept apart from that state, so colour and arrivedBroken outlast it until the award
// is paid.
constexpr int32_t personal = 1400, ofGuild = 1401, master = 308, task = 60001, firstCartId = 1'000'000'000;
constexpr int32_t takeScript = 1343, refreshScript = 1349, refreshItem = 610007, refreshPrice = 5;
constexpr int32_t repair = 8000, shield = 8001, thunder = 8002, cartData = 11039, topColour = 5;

// The colour runs from 1 to topColour and decides both the cart's health and the award.
// shieldedUntil is in server time.
struct Escort {
    int32_t colour = 1, shieldedUntil = 0;
    bool forGuild = false, arrivedBroken = false;
    std::vector<int32_t> road; // as the client has stored it
    std::vector<int32_t> bandits;
};

// Guilds that have had their cart; endEscorts() empties the set for the next period.
struct GuildCarts {
    std::set<int32_t> taken; // guild ids
};

// Null when the player has no cart. Functions that use the result unchecked rely on their callers
// to have made sure of one.
config::PlayerVo* cartOf(Player& player) {
    return player.state<Escorted>().cart.get();
}

// From 5000 for colour 1 to 9000 for colour 5.
int32_t healthOf(int32_t colour) {
    return 4000 + colour * 1000;
}

// A cart that was broken on the road earns its owner a quarter.
int32_t awardOf(Player& player, int32_t forEachColour) {
    const Escort& escort = player.state<Escort>();
    // Multiplied before it is divided: colour 3 at 2000 earns 6000, or 1500 if the cart arrived
    // broken. Fractions are dropped.
    return escort.colour * forEachColour / (escort.arrivedBroken ? 4 : 1);
}

void sendAward(Player& player) {
    const int32_t colour = player.state<Escort>().colour;
    // 2 only while the guild activity runs alone; 1 when both run.
    const int32_t kind =
        isActivityRunning(player.world, ofGuild) && !isActivityRunning(player.world, personal) ? 2 : 1;
    sendSmallAction(player, Small::MSG_UNITY_CAR_AWARD,
                    {colour, awardOf(player, 2000), awardOf(player, 1500), awardOf(player, 20),
                     awardOf(player, 50), awardOf(player, 10), kind, healthOf(colour)});
}

void sendCounts(Player& player) {
    const auto left = [&](int32_t skill) { return skillCount(player, skill).freeUses; };
    setTempData(player, cartData,
                {player.state<Escort>().colour, 0, 0, left(repair), left(shield), left(thunder)});
}

void setHealth(Player& player, int64_t health) {
    config::PlayerVo& cart = *cartOf(player);
    // Takes any 64-bit value and keeps it between 0 and the maximum, so callers can add or
    // subtract freely. A cart at 0 is not removed; it drives on and counts as broken when it
    // arrives.
    cart.hp = uint32_t(std::clamp<int64_t>(health, 0, cart.maxHp));
    setAttribute(player, Attribute::MAX_CAR_BLOOD, cart.maxHp);
    setAttribute(player, Attribute::CAR_BLOOD, cart.hp);
}

// Presents the cart as a player's record, with the level and guild taken from its owner. Needs a
// cart.
void describe(net::PlayerInfoReceiveVo& vo, Player& player) {
    const config::PlayerVo& cart = *cartOf(player);
    vo.id = cart.id;
    vo.ownerid = player.id();
    vo.type = cart.type;
    vo.name = cart.name;
    vo.level = player.role->level;
    vo.param3 = player.role->unityId;
    vo.param5 = player.state<Escort>().colour;
    vo.hp = int32_t(cart.hp);
    vo.maxHp = int32_t(cart.maxHp);
    vo.mapId = cart.mapId;
    vo.tileX = cart.tileX;
    vo.tileY = cart.tileY;
}

void showCart(Player& player) {
    if (const auto* const cart = cartOf(player))
        player.world.scene->tell<net::PlayerInfoReceiveVo>({cart->mapId}, Protocol::PLAYER_INFO,
                                                           [&](auto& vo) { describe(vo, player); });
}

// Works both ways: the map is shown the player's cart, and he is shown the carts of others that
// are there. His own is left out of the loop, as showCart() has dealt with it.
void onEnterMap(Player& player) {
    showCart(player);
    for (const auto& other : player.world.game->players())
        if (const auto* const cart = cartOf(*other);
            cart && other.get() != &player && placeOf(player).isWith({cart->mapId}))
            player.send<net::PlayerInfoReceiveVo>(Protocol::PLAYER_INFO,
                                                  [&](auto& vo) { describe(vo, *other); });
}

void dismissBandits(Player& player) {
    for (const int32_t id : std::exchange(player.state<Escort>().bandits, {})) player.world.scene->remove(id);
}

// Uses the map stored in the cart, so it has to run before that is changed.
void hideCart(Player& player) {
    const config::PlayerVo& cart = *cartOf(player);
    player.world.scene->vanish({cart.mapId}, cart.id);
}

void removeCart(Player& player) {
    dismissBandits(player);
    // May be called again without a cart, as happens when onTask() follows arrive().
    if (!cartOf(player)) return;
    hideCart(player);
    player.state<Escorted>().cart = nullptr;
}

// Why a player may not take a cart; null when he may. A guild has one in each period.
const char* refusal(Player& player, int32_t activity) {
    if (!isActivityRunning(player.world, activity)) return "现在不是运镖时间";
    if (taskState(player, task) == TaskState::accepted) return "你已经领取了镖车";
    if (activity != ofGuild) return nullptr;
    // Relies on the job numbers rising with rank.
    if (player.role->unityJob < config::UnityJobType::ELDER) return "长老以上职位才能领取帮派镖车";
    const bool taken = player.world.state<GuildCarts>().taken.contains(player.role->unityId);
    return taken ? "本帮的镖车已被领取" : nullptr;
}

void makeCart(Player& player, int32_t activity, Place place) {
    const auto cart = player.state<Escorted>().cart = make<config::PlayerVo>();
    // The owner's id can be worked out again from this: player 42 has cart 1000000042.
    cart->id = firstCartId + player.id();
    cart->type = activity == personal ? 1 : 2;
    cart->name = activity == personal ? player.role->name : player.role->unityName;
    cart->mapId = place.map;
    cart->tileX = place.tileX;
    cart->tileY = place.tileY;
    // The maximum has to be set before setHealth(), which limits the health to it.
    cart->maxHp = uint32_t(healthOf(player.state<Escort>().colour));
    player.state<Escort>().road = {};
    setHealth(player, cart->maxHp);
}

// The cart of a stranger, so that there is one to rob. It stands where the road leads through the field.
void strandCart(World& world) {
    Player& carter = resident(world, "周老大", 80);
    makeCart(carter, personal, {1002, 45, 50});
    showCart(carter);
}

void take(Player& player, const Params& params) {
    if (const char* const reason = refusal(player, params[0])) return showHint(player, reason);
    // Marked only after refusal() has passed, so a refused player does not use up his guild's
    // cart.
    if (params[0] == ofGuild) player.world.state<GuildCarts>().taken.insert(player.role->unityId);
    player.state<Escort>().forGuild = params[0] == ofGuild;
    const auto* const start = tables().npcInfo.find(master);
    makeCart(player, params[0], {start->mapid, start->cellx, start->celly});
    // Each cart starts with one free use of every skill; what was left from the last cart is
    // replaced.
    for (const int32_t skill : {repair, shield, thunder}) skillCount(player, skill) = {.freeUses = 1};
    startTask(player, task);
    showCart(player);
}

void refresh(Player& player, const Params&) {
    int32_t& colour = player.state<Escort>().colour;
    // The order matters: nothing is taken while a cart exists or the colour is at its top, and
    // money is asked for only when there is no item. A cart's health is fixed when it is made, so
    // the colour may not change afterwards.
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
            // A helper's client can send this id back to travel to the cart.
            vo.carId = uint32_t(cartOf(player)->id);
            vo.strArray.push_back(player.role->name);
        });
    }
}

void damage(Player& player, int32_t amount) {
    // The shield ends at the very second it names: shielded until 110, a blow at 110 counts. The
    // subtraction is done in 64 bits, so 200 - 300 gives -100, which setHealth() turns into 0.
    if (serverTime(player.world) >= player.state<Escort>().shieldedUntil)
        setHealth(player, int64_t(cartOf(player)->hp) - amount);
}

void ambush(Player& player) {
    constexpr int32_t bandit = 13701, firstId = 680'000, blow = 300;
    constexpr int64_t delay = 500;
    // The ids below depend only on the player and the side, so the last ambush has to be cleared
    // before they are used again.
    dismissBandits(player);
    callForHelp(player);
    const config::PlayerVo& cart = *cartOf(player);
    for (const int32_t side : {0, 1}) {
        // Player 1234 gets 680468 and 680469.
        const int32_t id = firstId + player.id() % 1000 * 2 + side;
        player.state<Escort>().bandits.push_back(id);
        player.world.scene->add({.id = id,
                                 .type = bandit,
                                 .place = {cart.mapId, cart.tileX + 2 * side - 1, cart.tileY + 1},
                                 .name = "劫镖山贼",
                                 .level = 30,
                                 .maxHp = 3000,
                                 .respawns = false});
        // The blows fall after 500 and 1000 milliseconds. Cart and bandit are looked up again by
        // then, since either may be gone; if both bandits stand and no shield holds, the ambush
        // costs 600 health.
        after(player, delay * (side + 1), [id](Player& owner) {
            const Figure* const robber = owner.world.scene->find(id);
            if (cartOf(owner) && robber && robber->hp > 0) damage(owner, blow);
        });
    }
}

// Where the road goes on in another map, the cart takes its owner along.
void setRoad(Player& player, const Params& road) {
    std::vector<int32_t>& kept = player.state<Escort>().road = road;
    // The road must have at least six numbers; the fourth to sixth are the next map and the tile
    // there. Map 0 means that it does not go on elsewhere.
    const Place next{road[3], road[4], road[5]};
    config::PlayerVo* const cart = cartOf(player);
    if (!cart || next.map == 0 || next.map == cart->mapId) return;
    dismissBandits(player);
    // Taken from the old map while the cart still names it.
    hideCart(player);
    cart->mapId = next.map;
    cart->tileX = next.tileX;
    cart->tileY = next.tileY;
    // Keeps the first six numbers and puts the cart's new tile seventh and eighth, for when the
    // client asks for its road.
    kept.resize(6);
    kept.insert(kept.end(), {next.tileX, next.tileY}); // where the cart is
    // Last, so that onEnterMap() shows the cart at its new place.
    travel(player, next);
}

void arrive(Player& player, const Params& params) {
    if (!cartOf(player)) return;
    // The road goes on if the table has a point numbered one higher. Then point 4 brings an ambush
    // and point 5 nothing. Without a next point the cart has arrived.
    if (tables().transporterRoad.find(int32_t(uint32_t(params[1]) + 1)))
        return params[1] % 2 == 0 ? ambush(player) : void();
    // Noted before the cart is removed, because its health goes with it.
    player.state<Escort>().arrivedBroken = cartOf(player)->hp == 0;
    removeCart(player);
    finishTask(player, task);
}

void payAward(Player& player) {
    give(player, Money::coins, awardOf(player, 2000));
    giveExp(player, awardOf(player, 1500));
    guild::addContribution(player, awardOf(player, 20));
    if (guild::Guild* const home = guild::guildOf(player)) {
        // At colour 3 a guild's cart brings 180 supplies and a personal one 150, or a quarter of
        // that if it arrived broken.
        home->supplies += uint32_t(awardOf(player, player.state<Escort>().forGuild ? 60 : 50));
        guild::announce(player.world, *home);
    }
}

void onTask(Player& player, int32_t id) {
    if (id != task) return;
    removeCart(player);
    // Paid before the reset below, since awardOf() reads the colour and arrivedBroken from that
    // state.
    if (taskState(player, task) == TaskState::handedIn) payAward(player);
    player.state<Escort>() = {};
}

void endEscorts(World& world) {
    world.state<GuildCarts>() = {};
    for (const auto& player : world.game->players()) {
        // Whoever has already delivered has no cart any more, so he keeps his task and can still
        // hand it in.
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

// The owner must have a cart. The robber gets his coins even if a shield holds off the blow.
// Returns the health that is left.
int32_t robCart(Player& owner, Player& robber, int32_t amount) {
    constexpr int32_t loot = 200;
    damage(owner, amount);
    give(robber, Money::coins, loot);
    return int32_t(cartOf(owner)->hp);
}

void addEscort(World& world) {
    for (const int32_t type : {personal, ofGuild})
        defineActivity(world, type,
                       {.began = [&world] { strandCart(world); },
                        .ended = [&world] { endEscorts(world); },
                        .join = [](Player& player) { showHint(player, "请到长安找秦镖头领取镖车"); }});
    world.onTalk([](Player& player, const Figure& npc, Dialog& dialog) {
        const bool offered =
            isActivityRunning(player.world, personal) || isActivityRunning(player.world, ofGuild);
        // Someone with an accepted task is still served after the activities have ended.
        if (npc.type != master || (!offered && taskState(player, task) != TaskState::accepted)) return;
        if (!player.role->unityId) {
            dialog.texts = {"镖车只托付给有帮派的侠士，先去加入一个帮派吧。"};
            return;
        }
        // Replaces the dialog with the client's award panel, filled by sendAward().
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
    world.smallAction(Road::SET, setRoad);
    world.smallAction(Road::ARRIVAL, arrive);
    world.smallAction(Small::MSG_UNITY_CAR_HLEP, [](Player& helper, const Params& params) {
        // Reverses the numbering of makeCart(): 1000000042 gives player 42. Unsigned arithmetic
        // lets a wrong number wrap round, and if no such player is found nothing happens.
        Player* const owner = findPlayer(helper.world, int32_t(uint32_t(params[0]) - firstCartId));
        if (const auto* const cart = owner ? cartOf(*owner) : nullptr)
            travel(helper, Place{cart->mapId, cart->tileX, cart->tileY});
    });
    world.onEnterMap(onEnterMap);
    onTaskChange(world, onTask);

    constexpr int32_t shieldSeconds = 10;
    // Adds a quarter of the maximum, 1250 for a cart of 5000; setHealth() stops it at the full
    // amount.
    defineSkill(world, repair,
                [](Player& player) { setHealth(player, cartOf(player)->hp + cartOf(player)->maxHp / 4); });
    defineSkill(world, shield, [](Player& player) {
        player.state<Escort>().shieldedUntil = serverTime(player.world) + shieldSeconds;
    });
    // Blows still on their way find no bandit and do no damage.
    defineSkill(world, thunder, dismissBandits);
}

} // namespace world
