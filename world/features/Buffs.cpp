// Buffs on players. They are shown and run out. Only one changes a number: kills give double experience.

#include "world/features/Buffs.h"

#include "net/messages/CombatMessages.h"
#include "world/Feature.h"

namespace world {

namespace {

using config::BuffVo;

constexpr uint32_t peachPower = 12301, blockedBlows = 3;
constexpr int32_t expPill = 500'102;

struct Buffs {
    std::map<uint32_t, int32_t> ends; // server seconds, by buff id
};

void send(Player& player, uint32_t id, uint32_t action, uint32_t power = 0, uint32_t component = 0) {
    player.send<net::BuffReceive>(net::Protocol::MSG_BUFF, [&](auto& vo) {
        vo.record->nAction = action;
        vo.record->idUser = uint32_t(player.role->id);
        vo.record->nId = id;
        vo.record->nTime = uint32_t(player.state<Buffs>().ends[id]);
        vo.record->nPower = power;
        vo.record->nParam1 = component;
    });
}

void show(Player& player, uint32_t id) {
    send(player, id, BuffVo::ACTION_ADD, id == DOUBLE_EXP ? 200 : 40);
    if (id == peachPower) send(player, id, BuffVo::ACTION_APPEND, blockedBlows, 1);
}

void grant(Player& player, uint32_t id, int32_t seconds) {
    const int32_t end = player.state<Buffs>().ends[id] = serverTime(player.world) + seconds;
    show(player, id);
    after(player, seconds * int64_t(1000), [id, end](Player& carrier) {
        auto& ends = carrier.state<Buffs>().ends;
        if (!ends.contains(id) || ends[id] != end) return; // renewed meanwhile
        send(carrier, id, BuffVo::ACTION_DELETE);
        ends.erase(id);
    });
}

// Those that are taken while one works prolong it.
void takeExpPill(Player& player, config::ItemVo& pill, int32_t amount) {
    constexpr int32_t hour = 3600;
    const int32_t now = serverTime(player.world);
    const int32_t end = hasBuff(player, DOUBLE_EXP) ? player.state<Buffs>().ends[DOUBLE_EXP] : now;
    grant(player, DOUBLE_EXP, end - now + amount * hour);
    removeItem(player, pill, amount);
}

} // namespace

bool hasBuff(Player& player, uint32_t id) {
    return player.state<Buffs>().ends.contains(id);
}

void giveBuff(Player& player, uint32_t id, int32_t seconds) {
    grant(player, id, seconds);
}

void addBuffs(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_QUERYALLBUFF, [](Player& player) {
        for (const auto& [id, end] : player.state<Buffs>().ends) show(player, id);
    });
    world.itemUse(expPill, takeExpPill);
    world.addCommand("buff", [](Player& player, Line& line) {
        const auto id = uint32_t(line.number("a buff's id"));
        grant(player, id, int32_t(line.number("its seconds")));
    });
    world.veteran([](Player& player) {
        grant(player, DOUBLE_EXP, 3 * 3600);
        grant(player, peachPower, 2 * 3600);
    });
}

} // namespace world
