// A map that a party has to itself, with waves of monsters and a countdown on the main screen's panel.
//
//     openDungeon({&player}, {.map = 2101,
//                             .seconds = 300,
//                             .waves = {{{goblin, 3}}, {{goblin, 2}, {general, 1}}},
//                             .cleared = [](Dungeon& run) { giveExp(*run.party().front(), 500); }});
//
// Other parties have the same map for themselves, unless the plan names who shares it. A player is in it
// until he leaves by script 1999, travels elsewhere or logs out; it ends with the last one who has a client.
#pragma once

#include "platform/core/Clock.h"
#include "world/World.h"

namespace world {

class Dungeon;

struct Foes {
    int32_t type; // row of monsterInfo
    int32_t count = 1;
};
using Wave = std::vector<Foes>;

struct DungeonPlan {
    using Listener = std::function<void(Dungeon&)>;

    int32_t map = 0;
    int32_t sharedBy = 0; // the guild, player or activity whose people meet there; 0: only the party
    int32_t seconds = 600;
    int32_t mapType = 0;          // the third number of the panel's record
    int32_t level = 0;            // of the monsters; 0: that of their rows
    std::vector<Wave> waves = {}; // each appears when the one before is beaten

    Listener begun = {};    // the first player has arrived, and the first wave stands
    Listener killed = {};   // after every kill
    Listener cleared = {};  // no monster and no wave is left; again after every further spawn()
    Listener timedOut = {}; // without it the party is sent back
    std::function<void(Dungeon&, Player&)> left = {};
};

class Dungeon : public platform::Object {
public:
    Dungeon(World& world, DungeonPlan plan, int32_t copy)
        : world_(world), plan_(std::move(plan)), copy_(copy) {}

    const DungeonPlan& plan() const { return plan_; }
    Place entrance() const;
    std::vector<Player*> party() const;
    int32_t secondsPlayed() const;
    // Monsters of a type that are alive; 0 counts all.
    int32_t alive(int32_t type = 0) const;
    // The first that is alive; 0 when there is none.
    int32_t nextFoe() const;

    // Puts monsters in a ring around the entrance.
    void spawn(const Wave& wave);
    // Adds any figure that has to be beaten, and returns its id. The id and the place are chosen here.
    int32_t spawn(Figure figure);
    // Starts the countdown anew, for example for the next wave or for the time to pick up the loot.
    void setCountdown(int32_t seconds);
    // Sends everybody back to where he came from.
    void close();

private:
    friend struct Dungeons;

    struct Member {
        Player* player;
        Place home;
    };

    void arrive(Player& player);
    void depart(Player& player);
    void onKill(int32_t id);
    void spawnNextWave();
    void sendCountdown(Player& player) const;

    World& world_;
    DungeonPlan plan_;
    int32_t copy_; // of the map
    std::vector<Member> members_;
    std::vector<int32_t> figures_; // all that were spawned
    size_t nextWave_ = 0, kills_ = 0;
    int64_t begunAt_ = -1, endsAt_ = 0; // milliseconds of the program's clock
    platform::Clock::Timer timer_ = 0;
};

// Takes the party to the map, also out of another dungeon.
void openDungeon(const std::vector<Player*>& party, DungeonPlan plan);
// Null outside of dungeons.
Dungeon* dungeonOf(Player& player);
// Takes a player back to where he came from. False if he is in no dungeon.
bool leaveDungeon(Player& player);

// A duel's opponent strikes again and again while `undecided` holds, the harder the higher his level is. The
// blow that would fell the player is not dealt; `beaten` is called instead.
void strikeUntilDecided(Player& player, bool (*undecided)(Player&), void (*beaten)(Player&));

} // namespace world
