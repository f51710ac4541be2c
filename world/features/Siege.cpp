// The siege of the city. "activity 1500 SECONDS" begins it with the preparation, and "siege PHASE" moves it
// to a phase. The generals and the gate have to fall before the palace opens; the guild that guards the seal
// for ten minutes, or has it at the end, holds the city.

#include "net/messages/ContestMessages.h"
#include "stores/CityWarCustomData.h"
#include "world/Feature.h"
#include "world/features/Activities.h"
#include "world/features/Buffs.h"
#include "world/features/Contests.h"
#include "world/features/Guild.h"
#include "world/features/Tasks.h"

namespace world {

namespace {

using War = stores::CityWarCustomData;
using Reply = net::CityWarReceiveVo;

// Moves one shared state through the phases of the war. The phase changes in setPhase alone, which
// clears the figures of the last phase, places those of the next and tells the players. Kills, a
// one-minute timer, the time the seal is held and the start and end of the activity all lead
// there. During the war defenders is the guild that would win, and it becomes holder when the war
// ends. The panels, the vault and the bar on the palace read the same state.
constexpr int32_t siege = 1500, dungeonActivity = 1501, outerCity = 1501, palace = 1502, vault = 1503;
constexpr int32_t openScript = 1109, enterScript = 1110, leaveScript = 1115, taskFlags = 12001;
constexpr int32_t firstSkill = 8100, firstId = 690'000, preparation = 60, sealHours = 3600, guard = 13702,
                  general = 13703;
const std::string nobody = "#*#";

// The order matters: a figure's id is firstId plus its post, and ranges are walked by number.
// Posts 3 to 5 are guards, 6 to 8 altars, and posts is the count, 10. The seal is figure 690009.
enum Post : int32_t { leftGeneral, rightGeneral, gate, firstGuard, firstAltar = 6, seal = 9, posts };

struct Siege {
    int32_t phase = War::CLOSE, since = 0;
    // holder and defenders are guild ids, sealCarrier is a player's id, and 0 means nobody in all
    // three.
    int32_t holder = 0, defenders = 0, sealCarrier = 0, heldSince = 0;
    // The guild that last felled each altar, indexed by post minus firstAltar.
    std::array<int32_t, 3> altars{};
    std::map<int32_t, int32_t> scores; // by guild
    bool vaultOpen = false;
};

// An unknown guild keeps its id in the cell but has the placeholder for both names. A known one is
// shown with the first player that membersOf returns.
net::CityWarCellReceVo cellOf(World& world, int32_t guildId) {
    const guild::Guild* const known = guild::findGuild(world, guildId);
    const auto members = known ? guild::membersOf(world, *known) : std::vector<Player*>();
    return {.unityId = guildId,
            .userName = members.empty() ? nobody : members.front()->role->name,
            .unityName = known ? known->name : nobody};
}

void sendPanel(Player& player, const Params&) {
    constexpr int32_t friday = 15, eightPm = 200'000;
    const Siege& state = player.world.state<Siege>();
    player.send<Reply>(Protocol::MSG_CONTEST, [&](Reply& vo) {
        vo.action = 1;
        vo.cityWarStatus = state.phase;
        vo.param2 = friday;
        vo.param3 = eightPm;
        vo.param4 = state.vaultOpen ? 2 : 1;
        vo.cells.push_back(cellOf(player.world, state.holder));
    });
}

// Reuses the fields of the first cell for health: unityId, param2 and param3 take the current
// health of the left general, the right general and the gate, and param4 to param6 the maximum.
// The defenders' guild id is overwritten, while their names stay.
void describeOuterCity(World& world, Reply& vo) {
    const auto health = [&](int32_t post, int32_t& left, int32_t& most) {
        const Figure* const figure = world.scene->find(firstId + post);
        left = figure ? figure->hp : 0;
        // The test on left also covers a missing figure, for which left is 0, so the pointer is
        // not followed when null.
        most = left > 0 ? figure->maxHp : 0;
    };
    vo.action = 2;
    auto& cell = vo.cells.front();
    health(leftGeneral, cell.unityId, cell.param4);
    health(rightGeneral, cell.param2, cell.param5);
    health(gate, cell.param3, cell.param6);
    // Replaces the time the seal was held, set by sendFigures, with the number of guards still
    // standing, out of the 3 in param4.
    vo.param3 = 0;
    vo.param4 = firstAltar - firstGuard;
    for (int32_t post = firstGuard; post < firstAltar; ++post)
        if (const Figure* const figure = world.scene->find(firstId + post)) vo.param3 += figure->hp > 0;
}

void sendFigures(Player& player, const Params&) {
    World& world = player.world;
    Siege& state = world.state<Siege>();
    player.send<Reply>(Protocol::MSG_CONTEST, [&](Reply& vo) {
        vo.cityWarStatus = state.phase;
        vo.param2 = state.scores[player.role->unityId];
        vo.param3 = state.sealCarrier ? serverTime(world) - state.heldSince : 0;
        // This cell has to be added before describeOuterCity runs, because that function writes
        // into the first cell.
        vo.cells.push_back(cellOf(world, state.defenders));
        // Any phase but the fight for the palace gets the view of the outer city.
        if (state.phase != War::CITY_IN_WAR) return describeOuterCity(world, vo);
        vo.action = player.role->mapId == palace ? 3 : 4;
        // The carrier's name takes the place of the member's name in the defenders' cell. With no
        // carrier found, param5 gives the id of the seal's figure instead.
        if (const Player* const carrier = findPlayer(world, state.sealCarrier))
            vo.cells.front().userName = carrier->role->name;
        else
            vo.param5 = firstId + seal;
        for (const int32_t holder : state.altars) vo.cells.push_back(cellOf(world, holder));
    });
}

// Players on other maps are told nothing. The time left is sent for the preparation alone: 20
// seconds into it, 60 - 20 = 40 remain.
void sendPhase(Player& player) {
    if (player.role->mapId != outerCity && player.role->mapId != palace) return;
    const Siege& state = player.world.state<Siege>();
    const int32_t passed = serverTime(player.world) - state.since;
    sendActivityTime(player, siege, state.phase, state.phase == War::READY ? preparation - passed : 0);
}

void post(World& world, int32_t post, int32_t type, const std::string& name) {
    constexpr std::pair<int32_t, int32_t> places[] = {{0, 4}, {4, 0}, {4, 6}, {1, 6}, {4, 3}, {7, 0}};
    // Posts 0 to 5 each have their own offset. Altars 6 to 8 take those of posts 0 to 2, which
    // setPhase has removed by then: post 7 gives 7 % 6 = 1, so 4 tiles across and 0 down.
    const auto [dx, dy] = places[size_t(post) % std::size(places)]; // none hides another
    Place place = entranceOf(post == seal ? palace : outerCity);
    place.tileX += dx;
    place.tileY += dy;
    // Without respawning, a general or gate that has fallen stays down, which hasOuterCityFallen
    // counts on.
    world.scene->add({.id = firstId + post,
                      .type = type,
                      .place = place,
                      .name = name,
                      .level = 60,
                      .maxHp = 40'000,
                      .strength = type == general || type == guard ? 300 : 0, // stones do not strike
                      .respawns = false});
}

void sendSkill(Player& player, int32_t skill) {
    const SkillCount& count = skillCount(player, skill);
    sendSmallAction(player, Small::MSG_CITY_SKILL_INFO, {skill, count.freeUses, count.paidUses});
}

// Hands the seal to a player, or takes it from its carrier when given null. Taking it away leaves
// defenders as it was, so the last carrier's guild can still win when setPhase clears the seal.
void setSeal(World& world, Player* carrier) {
    constexpr uint32_t sealBuff = 1'020'211'000;
    Siege& state = world.state<Siege>();
    // Has to come before sealCarrier is overwritten, as nothing else records who had the buff.
    if (Player* const before = findPlayer(world, state.sealCarrier)) giveBuff(*before, sealBuff, 0);
    state.sealCarrier = carrier ? carrier->id() : 0;
    if (!carrier) return;
    state.defenders = carrier->role->unityId;
    // The guard time starts anew with each carrier, even within one guild.
    state.heldSince = serverTime(world);
    giveBuff(*carrier, sealBuff, sealHours);
    sendPhase(*carrier);
    for (int32_t skill = firstSkill; skill < firstSkill + 3; ++skill) {
        // Replaces the whole count, so paid uses go back to their default along with the one free
        // use.
        skillCount(*carrier, skill) = {.freeUses = 1};
        sendSkill(*carrier, skill);
    }
}

// The client reads this attribute at its login only.
void noteHolder(Player& player) {
    const int32_t holder = player.world.state<Siege>().holder;
    if (attribute(player, Attribute::CITY_HOLDER) != holder)
        setAttribute(player, Attribute::CITY_HOLDER, holder);
}

// The order of steps matters: the old figures and the seal go first, then the new phase is set up,
// and players are told once the state is complete.
void setPhase(World& world, int32_t phase) {
    constexpr int32_t gateType = 13704, altarType = 13705, sealType = 13706;
    Siege& state = world.state<Siege>();
    state.phase = phase;
    state.since = state.heldSince = serverTime(world);
    for (int32_t i = 0; i < posts; ++i) world.scene->remove(firstId + i);
    setSeal(world, nullptr);
    if (phase == War::READY) {
        // If nobody takes the seal, the present holder is still the defender at the end and keeps
        // the city.
        state.defenders = state.holder;
        state.altars = {};
        state.scores = {};
    } else if (phase == War::CITY_OUT_WAR) {
        post(world, leftGeneral, general, "左将军");
        post(world, rightGeneral, general, "右将军");
        post(world, gate, gateType, "皇宫大门");
        for (int32_t i = firstGuard; i < firstAltar; ++i) post(world, i, guard, "禁卫");
    } else if (phase == War::CITY_IN_WAR) {
        for (int32_t i = firstAltar; i < seal; ++i) post(world, i, altarType, "祭坛");
        post(world, seal, sealType, "帝王玉玺");
    } else if (phase == War::CITY_WAR_END) {
        // setSeal above has cleared the carrier but not defenders, so the winner is still known
        // here.
        state.holder = state.defenders;
        // Players online get the new holder now; those away get it from the login handler.
        for (const auto& player : world.game->players()) noteHolder(*player);
    }
    for (const auto& player : world.game->players()) sendPhase(*player);
    // The two waiting phases move on by themselves after 60 seconds. The others wait for a kill,
    // the guard time, the activity or a command.
    if (phase != War::READY && phase != War::CITY_IN_WAR_READY) return;
    after(world, preparation * 1000, [&world, phase] {
        // The timer is not cancelled, so it first checks that the siege has not moved to another
        // phase. Adding 1 relies on the War phases being numbered in the order they are played.
        if (world.state<Siege>().phase == phase) setPhase(world, phase + 1);
    });
}

// Runs once a second. A seal taken at second 1000 wins at 1600; at 1599 the difference is 599 and
// nothing happens yet.
void checkGuardTime(World& world) {
    constexpr int32_t secondsToWin = 600;
    const Siege& state = world.state<Siege>();
    if (!state.sealCarrier || serverTime(world) - state.heldSince < secondsToWin) return;
    // A running activity is ended as such, with setPhase as its ended callback. A siege begun by
    // the phase command may have no activity, so the phase is then set directly.
    isActivityRunning(world, siege) ? endActivity(world, siege) : setPhase(world, War::CITY_WAR_END);
}

// A figure that is no longer in the scene counts as fallen. The guards need not be killed.
bool hasOuterCityFallen(World& world) {
    return std::ranges::none_of(std::array{leftGeneral, rightGeneral, gate}, [&](int32_t post) {
        const Figure* const figure = world.scene->find(firstId + post);
        return figure && figure->hp > 0;
    });
}

void onKill(Player& player, const Figure& figure) {
    constexpr int32_t score = 50, honour = 10;
    // Copied out first, because setPhase below may remove the figures from the scene; figure is
    // not read after this line.
    const int32_t fallen = figure.id - firstId;
    if (fallen < 0 || fallen >= posts) return;
    Siege& state = player.world.state<Siege>();
    state.scores[player.role->unityId] += score;
    give(player, Money::honour, honour);
    // The phase test keeps later kills, such as those of altars, from starting the wait for the
    // palace again.
    if (state.phase == War::CITY_OUT_WAR && hasOuterCityFallen(player.world))
        setPhase(player.world, War::CITY_IN_WAR_READY);
    // Figure 690007 is post 7, so its killer's guild goes into altars[1].
    if (fallen >= firstAltar && fallen < seal)
        state.altars[size_t(fallen - firstAltar)] = player.role->unityId;
    if (fallen == seal) setSeal(player.world, &player);
}

void grantCity(Player& player) {
    player.world.state<Siege>().holder = player.role->unityId;
}

bool holdsCity(Player& player) {
    // The test for 0 is needed because a city without a holder also has 0, and players without a
    // guild would otherwise match it.
    return player.role->unityId != 0 && player.role->unityId == player.world.state<Siege>().holder;
}

void openVault(Player& player, const Params&) {
    // Relies on guild jobs being numbered upwards by rank, so SUB_LEADER and those above may open
    // the vault.
    const bool allowed = holdsCity(player) && player.role->unityJob >= guild::Job::SUB_LEADER;
    if (allowed) player.world.state<Siege>().vaultOpen = true;
    sendScript(player, openScript, {}, !allowed);
}

void enterVault(Player& player, const Params&) {
    constexpr int32_t seconds = 600;
    if (!holdsCity(player) || !player.world.state<Siege>().vaultOpen)
        return sendScript(player, enterScript, {}, 1);
    openBossRaid(player, {dungeonActivity, vault, seconds, {general, general, general}});
}

// Runs on task changes and ignores tasks that are not the siege's. The fourth place is always 0
// and the fourth task goes into the fifth: with the first and last handed in, the flags are 1, 0,
// 0, 0, 1.
void sendTaskFlags(Player& player, int32_t changed) {
    if (std::ranges::count(War::TASKS, changed) == 0) return;
    const auto done = [&](size_t index) {
        return int32_t(taskState(player, War::TASKS[index]) == TaskState::handedIn);
    };
    setTempData(player, taskFlags, {done(0), done(1), done(2), 0, done(3)});
}

} // namespace

// The palace opens once the outer city has fallen and closes when the war ends. Other maps are not
// barred here.
bool isBarred(World& world, int32_t map) {
    const int32_t phase = world.state<Siege>().phase;
    return map == palace && phase != War::CITY_IN_WAR_READY && phase != War::CITY_IN_WAR;
}

void addSiege(World& world) {
    world.onFurnish([&world] { every(world, 1000, [&world] { checkGuardTime(world); }); });
    defineActivity(world, siege,
                   {.began = [&world] { setPhase(world, War::READY); },
                    .ended = [&world] { setPhase(world, War::CITY_WAR_END); },
                    .join =
                        [](Player& player) {
                            if (player.role->unityId == 0) return showHint(player, "请先加入帮派");
                            travel(player, outerCity);
                        },
                    .leave = leaveContest});
    world.addServerCommand("siege",
                           [&world](const std::string& phase) { setPhase(world, std::atoi(phase.c_str())); });
    world.addCommand("seal", [](Player& player, Line&) { setSeal(player.world, &player); });
    world.veteran(grantCity);
    world.heroOption("city", [](Player& player, const Word&) { grantCity(player); });
    world.smallAction(Small::MSG_CITY_WAR_OPEN, sendPanel);
    world.smallAction(Small::MSG_QUERY_CITY_WAR_INFO, sendFigures);
    world.script(openScript, openVault);
    world.script(enterScript, enterVault);
    world.script(leaveScript, [](Player& player, const Params&) { leaveContest(player); });
    world.onLogin(noteHolder);
    world.onEnterMap(sendPhase);
    world.onKill(onKill);
    onTaskChange(world, sendTaskFlags);
    // These skills work for the carrier of the seal alone. They restore full health and then send
    // the client the skill's count.
    for (int32_t skill = firstSkill; skill < firstSkill + 3; ++skill)
        defineContestSkill(
            world, skill,
            [](Player& player) { return player.world.state<Siege>().sealCarrier == player.id(); },
            [skill](Player& player) {
                setAttribute(player, Attribute::HP, player.role->maxHp);
                sendSkill(player, skill);
            });
}

} // namespace world
