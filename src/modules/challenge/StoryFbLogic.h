// The rules of the story dungeons. The `ifCan…` checks show the reason of a refusal as a hint.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace net {
struct SweepVo;
}

namespace modules::challenge::StoryFbLogic {

// The modes of a stage, which are also their bits in its state.
inline constexpr int32_t NIGHTMARE = 1, SWEET_DREAM = 2;

struct Reward {
    int64_t money = 0, exp = 0;
};

// The chapters that the hero has reached and, at most, the next one.
std::vector<int32_t> listedMaps(int32_t level);
// The position among them of the last chapter that he can play.
int32_t getOpenIndex(const std::vector<int32_t>& maps, int32_t level);

int32_t meditationsLeft();
// Seconds until the hero may meditate again.
int32_t getTotalSecond();
// What one meditation yields: the rewards of all cleared modes, and the VIP bonus.
Reward getMeditationData();
bool ifCanMeditation();
// Clearing the cool-down takes a token from the bag, or else this many ingots.
bool ifCanClearTime(int64_t price);

// `mode` is 1 or 2.
bool ifCanEnter(int32_t stageId, int32_t mode);
bool ifCanSweep(int32_t stageId, int32_t mode);
// Whether the sweep is offered at all. Shows no hint.
bool ifOpenSweep(int32_t stageId, int32_t mode);
// Whether further entries can be bought.
bool ifCanAdd();

// How many runs of a sweep have ended while its countdown went from `before` to `now` seconds.
int32_t runsEnded(int32_t before, int32_t now, int32_t runTime);
// Markup for one run of a sweep.
std::string getAwardTxt(const net::SweepVo& run);
// The sum over the runs that are shown.
Reward getMoneyExp();

} // namespace modules::challenge::StoryFbLogic
