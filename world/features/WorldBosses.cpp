// World bosses: each stands where its row says, and returns a while after it was killed.

#include "net/messages/RoomMessages.h"
#include "world/Feature.h"

namespace world {

namespace {

constexpr int32_t firstFigure = 632'000, secondsToReturn = 2 * 3600;

struct Boss {
    int32_t time = 0;   // from which it can be fought
    int32_t figure = 0; // 0 while it is away
    std::string firstKiller, lastKiller;
    int32_t lastSex = 0;
};

struct Bosses {
    std::map<int32_t, Boss> byId;
    int32_t lastFigure = firstFigure;
};

void placeDueBosses(World& world) {
    Bosses& all = world.state<Bosses>();
    for (const auto& [id, row] : tables().worldBoss) {
        Boss& boss = all.byId[int32_t(id)];
        if (boss.figure != 0 || boss.time > serverTime(world)) continue;
        boss.figure = ++all.lastFigure;
        Figure figure{.id = boss.figure,
                      .type = int32_t(id),
                      .place = {row->mapid, row->x, row->y},
                      .name = row->name,
                      .level = row->level,
                      .maxHp = 1000 * row->level,
                      .strength = 20 * row->level,
                      .respawns = false};
        for (const std::string& drop : {row->equip1, row->equip2, row->equip3})
            if (const int32_t type = std::atoi(drop.c_str())) figure.drops.push_back(type);
        world.scene->add(std::move(figure));
    }
}

// Every third boss has been killed lately.
void furnish(World& world) {
    int32_t count = 0;
    for (const auto& [id, row] : tables().worldBoss)
        if (++count % 3 == 0)
            world.state<Bosses>().byId[int32_t(id)] = {.time = serverTime(world) + count * 600,
                                                       .firstKiller = "剑啸九天",
                                                       .lastKiller = "月下独酌",
                                                       .lastSex = 1};
    placeDueBosses(world);
    every(world, 1000, [&world] { placeDueBosses(world); });
}

void onKill(Player& player, const Figure& figure) {
    for (auto& [id, boss] : player.world.state<Bosses>().byId) {
        if (boss.figure != figure.id) continue;
        boss.figure = 0;
        boss.time = serverTime(player.world) + secondsToReturn;
        if (boss.firstKiller.empty()) boss.firstKiller = player.role->name;
        boss.lastKiller = player.role->name;
        boss.lastSex = player.role->sex;
    }
}

void sendTimes(Player& player, const net::BossTimeSendVo& request) {
    const auto& bosses = player.world.state<Bosses>().byId;
    player.send<net::BossTimeReceiveVo>(Protocol::BOSS_UPDATE_TIME, [&](auto& vo) {
        vo.page = request.page;
        for (const auto& [id, boss] : bosses) vo.aliveBossNum += boss.figure != 0;
        vo.vec = request.vec;
        for (const auto& entry : vo.vec)
            if (bosses.contains(entry->id)) entry->time = uint32_t(bosses.at(entry->id).time);
    });
}

void sendDetail(Player& player, const Params& params) {
    const auto& bosses = player.world.state<Bosses>().byId;
    if (!bosses.contains(params[0])) return;
    const Boss& boss = bosses.at(params[0]);
    player.send<net::BossDetailReceiveVo>(Protocol::BOSS_DETAIL, [&](auto& vo) {
        vo.action = net::BossDetailReceiveVo::GET_BOSS_DETAIL;
        vo.id = params[0];
        vo.status = boss.figure != 0;
        vo.name = boss.lastKiller;
        vo.sex = boss.lastSex;
        vo.firstKillName = boss.firstKiller;
    });
}

} // namespace

void addWorldBosses(World& world) {
    world.onFurnish([&world] { furnish(world); });
    world.onKill(onKill);
    world.answer<net::BossTimeSendVo>(Protocol::BOSS_UPDATE_TIME, sendTimes);
    world.smallAction(Small::SEARCH_BOSS_DETAIL, sendDetail);
}

} // namespace world
