// The demon record: dungeons that are fought wave after wave, with one reset a day.

#include "net/messages/DungeonMessages.h"
#include "platform/utils/StringUtils.h"
#include "world/Feature.h"
#include "world/features/Dungeons.h"

namespace world {

namespace {

using config::SimpleFbVo;

// Sent as the message's action, so the values 2 to 5 are part of the protocol.
enum Action : int32_t { list = 2, enter, waveResult, progress };
constexpr int32_t resetScript = 1034, firstMap = 2000; // plus the dungeon's id
constexpr int32_t waveSeconds = 180, firstMonster = 9011, monsterKinds = 8;

// A `wave` above the dungeon's totalPass marks a finished run, which stays so until reset() sets
// it to 0.
struct Standing {
    int32_t best = 0, wave = 0; // `wave` is the next of a run under way, or 0
};
struct DemonRecord {
    std::map<int32_t, Standing> dungeons;
    int32_t arriving = 0; // the dungeon whose wave appears when he has loaded its map
};
struct Resets {
    std::map<int32_t, int32_t> used;
};

// The fields change their meaning with the reply. In the list they are resets used today, best
// wave and next wave; in the progress, `id` is a monster's type, `time` its full count and
// `passNum` those still alive.
Ref<SimpleFbVo> entry(int32_t id, int32_t time, int32_t passNum, int32_t nowPassNum = 0) {
    const auto made = make<SimpleFbVo>();
    made->id = id;
    made->time = time;
    made->passNum = passNum;
    made->nowPassNum = nowPassNum;
    return made;
}

void reply(Player& player, Action action, const std::vector<Ref<SimpleFbVo>>& entries) {
    player.send<net::SimpleFbReceVo>(Protocol::SIMPLE_FB, [&](auto& vo) {
        vo.action = action;
        vo.infos.assign(entries.begin(), entries.end());
    });
}

Standing& standing(Player& player, int32_t id) {
    return player.state<DemonRecord>().dungeons[id];
}

void sendList(Player& player) {
    std::vector<Ref<SimpleFbVo>> entries;
    for (const auto& [id, row] : tables().simpleFbCfg)
        entries.push_back(
            entry(id, player.today<Resets>().used[id], standing(player, id).best, standing(player, id).wave));
    reply(player, list, entries);
}

const config::SimpleFbPrizesVo* prizesOf(int32_t id, int32_t wave) {
    // Dungeon 2, wave 5 has the key 2005, which is unique as long as waves stay below 1000.
    return tables().simpleFbPrizesCfg.find(id * 1000 + wave);
}

Wave monstersOf(int32_t id, int32_t wave) {
    // Dungeon 2, wave 5 gives kind 7: three monsters of type 9018 and, as the next kind wraps
    // round, one of type 9011. The two types always differ, so sendProgress can count them
    // separately.
    const int32_t kind = wave - 1 + 3 * (id - 1);
    return {{firstMonster + kind % monsterKinds, 2 + wave / 4},
            {firstMonster + (kind + 1) % monsterKinds, 1}};
}

void sendProgress(Dungeon& run, int32_t id) {
    Player& player = *run.party().front();
    std::vector<Ref<SimpleFbVo>> entries;
    for (const Foes& foes : monstersOf(id, standing(player, id).wave))
        entries.push_back(entry(foes.type, foes.count, run.alive(foes.type)));
    reply(player, progress, entries);
}

void endWave(Dungeon& run, int32_t id) {
    Player& player = *run.party().front();
    Standing& own = standing(player, id);
    // A wave without a row of prizes pays nothing but still counts as beaten.
    if (const auto* const row = prizesOf(id, own.wave)) {
        for (const std::string& prize : platform::StringUtils::split(row->prizes, "#"))
            givePrizes(player, prize);
        giveExp(player, atoi(row->p1.c_str()));
        give(player, Money::coins, atoi(row->p2.c_str()));
    }
    // The old value of `wave` is compared and then raised: with best 3 and wave 4, best becomes 4
    // and wave 5. The reply's `time` is 1 once the new wave exceeds totalPass.
    own.best = std::max(own.best, own.wave++);
    reply(player, waveResult, {entry(id, own.wave > tables().simpleFbCfg.find(id)->totalPass, own.wave)});
}

// Every wave begins with a change of the map, which also takes the prompt off the client's screen.
void onEnter(Player& player, const net::SimpleFbSendVo& request) {
    if (request.params.empty()) return;
    const int32_t id = request.params.front()->id;
    const auto* const row = tables().simpleFbCfg.find(id);
    if (!row || row->totalPass == 0) return sendList(player);
    Standing& own = standing(player, id);
    if (own.wave > row->totalPass)
        return showHint(player,
                        player.today<Resets>().used[id] ? "已通关，明天可以重置" : "已通关，请先重置");
    // The client's choice counts just when no run is under way, and is held between 1 and the best
    // wave: with best 7, a request for 9 starts at 7. The inner max keeps the upper bound from
    // falling below 1, which std::clamp requires.
    if (own.wave == 0) own.wave = std::clamp(request.params.front()->passNum, 1, std::max(own.best, 1));

    // In the right dungeon, a request during a fight is ignored. Otherwise the player is sent to
    // its entrance, and that map change starts the next wave in the same run.
    if (const Dungeon* const run = dungeonOf(player); run && run->plan().map == firstMap + id) {
        if (run->alive() > 0) return;
        travel(player, run->entrance());
    } else {
        // The plan names no waves, because beginWave spawns them after the map has been entered.
        openDungeon({&player}, {.map = firstMap + id,
                                .seconds = waveSeconds,
                                .level = row->level,
                                .killed = [id](Dungeon& run) { sendProgress(run, id); },
                                .cleared = [id](Dungeon& run) { endWave(run, id); }});
    }
    player.state<DemonRecord>().arriving = id;
}

void beginWave(Player& player) {
    // Taking the id and clearing it at once keeps later map changes from spawning the wave again.
    // If he has left the dungeon by then, nothing happens.
    const int32_t id = std::exchange(player.state<DemonRecord>().arriving, 0);
    Dungeon* const run = id ? dungeonOf(player) : nullptr;
    if (!run) return;
    run->setCountdown(waveSeconds);
    run->spawn(monstersOf(id, standing(player, id).wave));
    sendProgress(*run, id);
}

void reset(Player& player, const Params& params) {
    const int32_t id = params[0];
    // An unknown dungeon is refused before `used` is touched, so no entry is made for it. A reset
    // clears the run but keeps the best wave, from which the next run may start.
    if (!tables().simpleFbCfg.find(id) || player.today<Resets>().used[id] > 0)
        return sendScript(player, resetScript, {}, 1);
    ++player.today<Resets>().used[id];
    standing(player, id).wave = 0;
    sendList(player);
}

} // namespace

void addDemonRecord(World& world) {
    world.answer<net::SimpleFbSendVo>(
        Protocol::SIMPLE_FB, [](Player& player, const net::SimpleFbSendVo& request) {
            request.action == enter ? onEnter(player, request) : sendList(player);
        });
    world.script(resetScript, reset);
    world.onEnterMap(beginWave);
    world.veteran([](Player& player) { standing(player, 1).best = 7; });
    // The best wave in the first dungeon, and the next one of a run under way.
    world.heroOption("demons", [](Player& player, const Word& value) {
        standing(player, 1) = {numbersOf(value)[0], numbersOf(value)[1]};
    });
}

} // namespace world
