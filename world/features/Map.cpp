// The map window: teleports, and the places of the team.

#include "net/messages/SocialMessages.h"
#include "world/Feature.h"

namespace world {

// Serves the map window: it lists the places of a player's team and lets him travel by scroll or
// by teleport script. The team list is gathered from the players whose teamId equals his, himself
// included; an id of 0 means no team, so without one the list stays empty.
static void sendTeamPlaces(Player& player, const Params&) {
    player.send<net::TeamPosition>(net::Protocol::TEAM_POSITION, [&](auto& vo) {
        for (const auto& other : player.world.game->players()) {
            const config::PlayerVo& role = *other->role;
            if (role.teamId == 0 || role.teamId != player.role->teamId) continue;
            const auto member = vo.members.emplace_back(make<net::TeamPositionVo>());
            member->memberId = role.id;
            member->memberName = role.name;
            member->mapId = role.mapId;
            member->memberPositionX = role.tileX;
            member->memberPositionY = role.tileY;
        }
    });
}

void addMap(World& world) {
    world.smallAction(Small::MSG_REQUEST_MAP_POS, sendTeamPlaces);
    constexpr int32_t returnScroll = 500'101, city = 1003;
    world.itemUse(returnScroll, [](Player& player, config::ItemVo& scroll, int32_t) {
        removeItem(player, scroll, 1);
        travel(player, city);
    });
    constexpr int32_t teleport = 1079;
    world.script(teleport, [](Player& player, const Params& params) {
        const auto* const map = config::Pools::staticData().mapConfig.find(params[0]);
        const int32_t level = player.role->level;
        // Both level limits are inclusive: with levMin 20 and levMax 40, levels 20 and 40 may go.
        // An unknown map is refused the same way.
        if (!map || level < map->levMin || level > map->levMax) return sendScript(player, teleport, {}, 1);
        travel(player, map->id);
    });
}

} // namespace world
