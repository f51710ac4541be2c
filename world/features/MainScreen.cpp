// What the main screen asks for: another PK mode, and the way out of a dungeon.

#include "config/GameConfig.h"
#include "world/Feature.h"
#include "world/features/Dungeons.h"

namespace world {

namespace {

using config::PKModel;

constexpr int32_t leaveScript = 1999, city = 1003;
constexpr int32_t peaceDelay = 30; // seconds after a change until the hero may be peaceful again

enum PkResult : int32_t { changed = 0, unknownMode = 1, sameMode = 7, tooEarly = 9, noGuild = 10 };

struct MainScreen {
    int32_t peaceFrom = 0;  // server seconds
    int32_t openMap = city; // the last map that was no dungeon or contest
};

void changePkMode(Player& player, const Params& params) {
    int32_t& peaceFrom = player.state<MainScreen>().peaceFrom;
    const int32_t mode = params.empty() ? -1 : params[0], wait = peaceFrom - serverTime(player.world);
    const auto refuse = [&](PkResult result) {
        sendSmallAction(player, Small::UPDATEPKMODEL, {player.id(), mode, wait}, result);
    };
    if (mode < PKModel::PEACE || mode > PKModel::CAMP) return refuse(unknownMode);
    if (mode == player.role->pkModel) return refuse(sameMode);
    if (mode == PKModel::PEACE && wait > 0) return refuse(tooEarly);
    if (mode >= PKModel::UNITY && player.role->unityId == 0) return refuse(noGuild);
    player.role->pkModel = mode;
    peaceFrom = serverTime(player.world) + peaceDelay;
    sendSmallAction(player, Small::UPDATEPKMODEL, {player.id(), mode}, changed);
    for (const auto& other : player.world.scene->playersOn(placeOf(player)))
        if (other.get() != &player) sendSmallAction(*other, Small::UPDATEPKMODEL, {player.id(), mode});
}

void rememberOpenMap(Player& player) {
    constexpr int32_t firstSpecialMap = 1501;
    if (player.role->mapId < firstSpecialMap) player.state<MainScreen>().openMap = player.role->mapId;
}

} // namespace

void addMainScreen(World& world) {
    world.smallAction(Small::PKMODEL, changePkMode);
    world.onEnterMap(rememberOpenMap);
    world.script(leaveScript, [](Player& player, const Params&) {
        if (!leaveDungeon(player)) travel(player, player.state<MainScreen>().openMap);
    });
}

} // namespace world
