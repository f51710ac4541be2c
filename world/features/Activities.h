// Timed activities. One runs while a row of activityCfg with its type says so by the servers' clock, or on
// the command "activity TYPE SECONDS". All players hear of its start and its end, and at their login that it
// runs.
//
//     defineActivity(world, 2100, {.began = [&world] { askFirstQuestion(world); },
//                                  .join = [](Player& player) { player.state<Quiz>().playing = true; }});
#pragma once

#include "world/World.h"

namespace world {

class Dungeon;

struct ActivityRules {
    std::function<void()> began = {}; // after the players were told
    std::function<void()> ended = {};
    World::Handler join = {};  // small action 52; refused while it does not run, or below the row's level
    World::Handler leave = {}; // small action 53; without it the player is taken out of his dungeon
};

// An activity without rules is only announced.
void defineActivity(World& world, int32_t type, ActivityRules rules);

// For one that is running already this only sets a new end.
void startActivity(World& world, int32_t type, int32_t seconds);
void endActivity(World& world, int32_t type);
bool isActivityRunning(World& world, int32_t type);
int32_t activitySecondsLeft(World& world, int32_t type); // 0 while it does not run
// The servers' second at which the table starts it next; 0 if not within a month.
int32_t nextActivityStart(World& world, int32_t type);

// Small action 1002, from which the panels of the main screen count down.
void sendActivityTime(Player& player, int32_t type, int32_t state = 0, int32_t furtherSeconds = 0);
// All foes are beaten: the party hears of it, and goes home soon.
void finishActivity(Dungeon& run, int32_t type);

} // namespace world
