// The war for territory. Each territory has an altar, which passes to the guild that breaks it. In the war's
// last minutes raiders attack the altars that are held, and those that they break have no owner any more.

#include "config/FeatureRecords.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/GuildServiceMessages.h"
#include "world/Feature.h"
#include "world/features/Activities.h"
#include "world/features/Contests.h"
#include "world/features/Guild.h"

namespace world {

namespace {

// The guarded stage covers the last 300 seconds of the war. Two raiders at 200 a second each need
// 100 seconds for an altar's 40,000 health if nobody stops them.
constexpr int32_t war = 1300, guardSeconds = 300, altarType = 9218, raiderType = 13701;
// Both rewards are guild contribution: the first for the player who takes an altar, the second for
// members of a guild that holds one at the end.
constexpr int32_t altarHealth = 40'000, raiderBlow = 200, breakReward = 50, holdReward = 200;

// The number itself is sent to the client as the activity's state, so the order matters.
enum Stage : int32_t { closed, contested, guarded };

// The figure's id changes whenever the altar is erected anew, so don't keep it elsewhere. The
// holder is a guild's id, or 0 for nobody.
struct Altar {
    Place place{};
    int32_t figure = 0, holder = 0;
    std::vector<int32_t> raiders = {};
};

struct Territories {
    std::vector<Altar> altars;
    Stage stage = closed;
    bool settled = false;
    int32_t lastFigure = 691'000;
};

// The id is saved before the figure is moved into the scene. Respawning is off because erect and
// sendRaiders decide when figures appear.
int32_t addFigure(World& world, Figure figure) {
    const int32_t id = figure.id = ++world.state<Territories>().lastFigure;
    figure.respawns = false;
    world.scene->add(std::move(figure));
    return id;
}

// Nobody can attack an altar when there is no war.
void sendShields(Player& player) {
    constexpr uint32_t invincible = 14'004;
    const Territories& all = player.world.state<Territories>();
    for (const Altar& altar : all.altars)
        if (altar.place.map == player.role->mapId)
            player.send<net::BuffReceive>(Protocol::MSG_BUFF, [&](auto& vo) {
                using config::BuffVo;
                // The shield is a buff on the altar's figure, added while the war is closed and
                // deleted in both other stages. Only altars on the player's own map are sent.
                vo.record->nAction = all.stage == closed ? BuffVo::ACTION_ADD : BuffVo::ACTION_DELETE;
                vo.record->idUser = uint32_t(altar.figure);
                vo.record->nId = invincible;
            });
}

// A new altar with full health takes the place of the old one.
void erect(World& world, Altar& altar, int32_t holder) {
    // The stage has to be right before this is called, because the shields sent at the end depend
    // on it.
    world.scene->remove(altar.figure);
    altar.holder = holder;
    // Must be the very id that addFigure draws next, so no other figure may be added between these
    // two steps.
    altar.figure = world.state<Territories>().lastFigure + 1; // altarHolder() is asked while it is added
    addFigure(
        world,
        {.type = altarType, .place = altar.place, .name = "领地祭坛", .level = 60, .maxHp = altarHealth});
    // The new figure has a new id, which no client has a shield for yet.
    for (const auto& player : world.game->players()) sendShields(*player);
}

void furnish(World& world) {
    for (const auto& [map, row] : tables().unityLandCfg) {
        // The reference is good only until the next emplace_back, so each altar is finished within
        // its own round.
        Altar& altar = world.state<Territories>().altars.emplace_back();
        altar.place = {map, row->flyX + 3, row->flyY + 1};
        erect(world, altar, 0);
    }
}

// Sample guilds hold all altars but the last. They are founded only when somebody takes an interest.
void settle(World& world) {
    Territories& all = world.state<Territories>();
    if (std::exchange(all.settled, true)) return;
    size_t next = 0;
    // With five altars the first four guilds get one each and the fifth stays free. Adding to next
    // instead of subtracting from size() keeps this right when there are no altars.
    for (const auto& [id, holder] : guild::guilds(world))
        if (next + 1 < all.altars.size()) erect(world, all.altars[next++], id);
}

void sendLands(Player& player, const guild::Request&) {
    World& world = player.world;
    settle(world);
    player.send<net::UnityLandReceVo>(Protocol::MSG_UNITY_LAND, [&](auto& vo) {
        for (const Altar& altar : world.state<Territories>().altars) {
            const guild::Guild* const holder = guild::findGuild(world, altar.holder);
            const Figure* const figure = world.scene->find(altar.figure);
            const auto land = vo.lands.emplace_back(make<net::UnityLandVo>());
            land->mapId = altar.place.map;
            // A percentage: 30,000 of 40,000 health gives 75. A figure that is not in the scene
            // counts as 0.
            land->landLife = figure ? figure->hp * 100 / altarHealth : 0;
            land->unityId = holder ? holder->id : 0;
            land->unityName = holder ? holder->name : "#*#";
            land->unityLevel = holder ? int32_t(holder->level) : 0;
        }
    });
}

void sendStage(Player& player) {
    sendActivityTime(player, war, player.world.state<Territories>().stage);
    sendShields(player);
}

void sendRaiders(World& world, Altar& altar) {
    // Places one raider on either side: for an altar at tile 10, 20 they stand at 9, 22 and 11,
    // 22.
    for (const int32_t side : {-1, 1}) {
        const Place place{altar.place.map, altar.place.tileX + side, altar.place.tileY + 2};
        altar.raiders.push_back(addFigure(world, {.type = raiderType,
                                                  .place = place,
                                                  .name = "毁坛山贼",
                                                  .level = 30,
                                                  .maxHp = 3000,
                                                  .strength = 300}));
    }
}

void dismissRaiders(World& world, Altar& altar) {
    // Empties the list while the ids are being removed, so a second call finds nothing to do.
    for (const int32_t id : std::exchange(altar.raiders, {})) world.scene->remove(id);
}

void setStage(World& world, Stage stage) {
    Territories& all = world.state<Territories>();
    // everySecond calls this each second; without the early return the raiders would be replaced
    // and all players told every time.
    if (std::exchange(all.stage, stage) == stage) return;
    settle(world);
    for (Altar& altar : all.altars) {
        dismissRaiders(world, altar);
        // Altars without a holder have nothing to lose, so they get no raiders.
        if (stage == guarded && altar.holder) sendRaiders(world, altar);
    }
    for (const auto& player : world.game->players()) sendStage(*player);
}

// Called for every altar in each second of the war. Outside the guarded stage the raider lists are
// empty, so nothing happens.
void raid(World& world, Altar& altar) {
    // Only living raiders strike, so killing one halves the damage and killing both ends it.
    const auto blows = int32_t(std::ranges::count_if(altar.raiders, [&](int32_t id) {
        const Figure* const raider = world.scene->find(id);
        return raider && raider->hp > 0;
    }));
    Figure* const figure = world.scene->find(altar.figure);
    if (!figure || blows == 0) return;
    figure->hp -= blows * raiderBlow;
    if (figure->hp > 0) return;
    dismissRaiders(world, altar);
    erect(world, altar, 0);
}

void everySecond(World& world) {
    // The timer runs from the start of the world, also between wars.
    if (!isActivityRunning(world, war)) return;
    // Exactly 300 seconds left already counts as guarded.
    setStage(world, activitySecondsLeft(world, war) > guardSeconds ? contested : guarded);
    for (Altar& altar : world.state<Territories>().altars) raid(world, altar);
}

void endWar(World& world) {
    // Closing comes first: it dismisses the raiders and makes the shields that erect sends go up
    // again.
    setStage(world, closed);
    for (Altar& altar : world.state<Territories>().altars) {
        // Same holder, but full health for the next war.
        erect(world, altar, altar.holder);
        if (const guild::Guild* const holder = guild::findGuild(world, altar.holder))
            for (Player* const member : guild::membersOf(world, *holder))
                guild::addContribution(*member, holdReward);
    }
}

void onKill(Player& player, const Figure& figure) {
    Territories& all = player.world.state<Territories>();
    // Other kills, raiders among them, match no altar's figure and end here.
    const auto altar = std::ranges::find(all.altars, figure.id, &Altar::figure);
    if (altar == all.altars.end()) return;
    // Only a player with a guild can take an altar, and only in the contested stage. In any other
    // case it is erected again for its old holder.
    const bool taken = all.stage == contested && player.role->unityId != 0;
    erect(player.world, *altar, taken ? player.role->unityId : altar->holder);
    if (taken) guild::addContribution(player, breakReward);
}

} // namespace

// Returns 0 both for an altar that nobody holds and for a figure that is no altar.
int32_t altarHolder(World& world, int32_t figure) {
    const auto& altars = world.state<Territories>().altars;
    const auto altar = std::ranges::find(altars, figure, &Altar::figure);
    return altar == altars.end() ? 0 : altar->holder;
}

void addTerritory(World& world) {
    world.onFurnish([&world] {
        furnish(world);
        every(world, 1000, [&world] { everySecond(world); });
    });
    defineActivity(world, war,
                   {.began = [&world] { everySecond(world); }, .ended = [&world] { endWar(world); }});
    world.answer<guild::Request>(
        Protocol::MSG_UNITY, guild::Action::MSG_SYNDICATE_CLIENT_ACTION_REQUEST_QUERY_AREAINFO, sendLands);
    world.smallAction(Small::UNITY_LAND_STATE, [](Player& player, const Params&) { sendStage(player); });
    world.onEnterMap(sendShields);
    world.onKill(onKill);
}

} // namespace world
