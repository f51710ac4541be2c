// The players' tasks, for features that hand tasks out or count towards them.
#pragma once

#include "world/World.h"

namespace world {

enum class TaskState { open, accepted, handedIn };
TaskState taskState(Player& player, int32_t id);
bool isReadyToHandIn(Player& player, int32_t id);

// What a task asks for: the kind in its path.
enum class Deed {
    kill = 1,
    talk = 2,
    gather = 4,
    story = 5,
    strengthen,
    coinsTree,
    mall,
    mount = 10,
    ranking = 12
};
// Counts one deed for every task in progress that asks for it. A path whose parameter is 0 takes any.
void countDeed(Player& player, Deed deed, int32_t parameter = 0);

// For the tasks that no NPC offers, such as an escort or a square of the dice board.
void startTask(Player& player, int32_t id);
void finishTask(Player& player, int32_t id); // its target is reached
void removeTask(Player& player, int32_t id);

// Puts a player at one task of its chain: those before it are handed in, those after it open. No rewards.
void setChain(Player& player, int32_t id, TaskState state);

// Whether the client has asked for its tasks since it connected. One that comes back from a lost line does
// not.
bool hasAskedForTasks(Player& player);

// The listener runs after a player has accepted or handed in a task.
void onTaskChange(World& world, std::function<void(Player&, int32_t id)> listener);

} // namespace world
