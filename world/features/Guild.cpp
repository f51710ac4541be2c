// Which guild a player belongs to, and his job there.

#include "config/UnityJobType.h"
#include "world/Feature.h"

namespace world {

using config::UnityJobType;

namespace {

// The first member of a guild is its leader.
void join(Player& player, const std::string& name) {
    int32_t lastId = 0, id = 0;
    for (const auto& other : player.world.game->players()) {
        lastId = std::max(lastId, other->role->unityId);
        if (other->role->unityName == name) id = other->role->unityId;
    }
    player.role->unityId = id ? id : lastId + 1;
    player.role->unityJob = id ? UnityJobType::NORMAL : UnityJobType::LEADER;
    player.role->unityName = name;
}

} // namespace

void addGuild(World& world) {
    world.heroOption("guild", [](Player& player, const Word& name) { join(player, name.text); });
    world.heroOption("job",
                     [](Player& player, const Word& job) { player.role->unityJob = int32_t(job.number()); });
    world.veteran([](Player& player) { join(player, "青云门"); });
}

} // namespace world
