// The tournament's requests, and the commands for their answers.
#pragma once

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::warfare::WarfareNetAction {

void requestWarfareTime();
void requestWarfareInfo();

void signIn();
void enter();
void giveUp();
void vote(int32_t userId);
void leave();
void ready();

// Pages count from 1, and `pageCount` counts players: two for each pairing.
void requestGroup(int32_t page, int32_t pageCount);
void requestTarget(int32_t pageCount); // the hero's own pairings
void requestRank(int32_t page, int32_t pageCount);

void addCommands(framework::Application& application);

} // namespace modules::warfare::WarfareNetAction
