// Reviving a dead hero, and advice on getting stronger.

#include "world/Feature.h"
#include "world/features/Dungeons.h"

namespace world {

namespace {

enum Mode : int32_t { withItem = 1, withIngots };
constexpr int32_t reviveItem = 610005, price = 10, lastFreeLevel = 30;
constexpr int64_t countdown = 14'000; // the client's, less some leeway

// To the revive point. He is revived there, since a change of maps ends what he takes up again.
struct Return {
    bool isOnTheWay = false;
};

void relife(Player& player, const Params& params) {
    if (player.role->hp > 0) return;
    const bool paid = params[0] == withItem     ? takeItems(player, reviveItem)
                      : params[0] == withIngots ? payGiftOrIngots(player, price)
                                                : false;
    const bool waited = platform::clock().now() - player.state<Death>().time >= countdown;
    if (!paid && !waited && player.role->level > lastFreeLevel) return;

    if (!paid && waited) {
        const Dungeon* const run = dungeonOf(player);
        player.state<Return>().isOnTheWay = true;
        return travel(player, run ? run->entrance() : entranceOf(player.role->mapId));
    }
    player.world.scene->revive(player);
    sendSmallAction(player, Small::MSG_SMALL_ACTION_CANCEL_REBORN_PANEL);
}

// Strengthening, gems, pets, mounts and skills, each from the level at which it matters.
void advise(Player& player, const Params&) {
    std::vector<int32_t> flags;
    for (const int32_t level : {1, 30, 1, 20, 1}) flags.push_back(player.role->level >= level);
    sendSmallAction(player, Small::MSG_DEAD_STRONG, flags);
}

void slay(Player& player, Line& line) {
    line.require("by");
    const int64_t type = line.number("a monster's type");
    int32_t id = 400'001;
    while (player.world.scene->find(id) && player.world.scene->find(id)->type != type) ++id;
    player.world.scene->strike(id, player, int32_t(player.role->hp));
}

} // namespace

void addRelife(World& world) {
    world.smallAction(Small::REQUEST_RELIFE, relife);
    world.onEnterMap([](Player& player) {
        if (std::exchange(player.state<Return>().isOnTheWay, false)) player.world.scene->revive(player);
    });
    world.smallAction(Small::MSG_DEAD_STRONG, advise);
    world.addCommand("slain", slay);
    world.veteran([](Player& player) { giveItem(player, reviveItem, 5); });
}

} // namespace world
