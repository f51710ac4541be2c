// The rules of tasks: what a task message changes, where following a task leads, and how its texts read.
#pragma once

#include "modules/openSystem/ChallengeTab.h"
#include "platform/core/Signal.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace config {
struct TaskVo;
}
namespace net {
struct TaskInfoReceiveVo;
}

namespace modules::task {

// The parameter of TaskEventList::SHOW_EFFECT.
inline constexpr int32_t ACCEPT_EFFECT = 1, HAND_IN_EFFECT = 2;

using openSystem::ChallengeTab;

struct Reward {
    int64_t amount = 0;
    int32_t kind = 0; // 1 experience, 2 coins, 3 guild contribution, 4 gift money
    bool operator==(const Reward&) const = default;
};

struct TaskLinks {
    // A message about this task has been applied; whether it was handed in or taken away.
    inline static platform::Signal<const config::TaskVo&, bool> changed;
};

namespace TaskLogic {

// Applies one task message to the task's record and the lists, and goes on with the task where that is due.
void processTask(const net::TaskInfoReceiveVo& message);

// Follows a task: walks to the place that its path names, or opens the page that it names. With `direct`, a
// day or target task is accepted or handed in on the spot.
void doTaskProcessPath(int32_t id, bool direct = false);

// Accepts the task or hands it in, as its status asks. In any other status nothing is sent.
void sendDayTaskToServer(const config::TaskVo& task);

// Reads "amount*kind", "f1*a*b*c*kind" (grows with the hero's level) or "f2*k*kind" (with his guild's).
std::optional<Reward> calc(std::string_view reward);
// Markup for up to two rewards.
std::string changePrizeStr(std::string_view first, std::string_view second);
// The task's reward items, each "type*amount".
std::vector<std::string> prizeItems(const config::TaskVo& task);
// Replaces the tokens of a description: @501@ by the hero's name, any other by nothing.
std::string changeTaskDes(std::string_view text);

// What the tracking panel lists: the main tasks in progress, or else the next one, then side and other tasks.
std::vector<int32_t> trackedTasks();

} // namespace TaskLogic

namespace GiveUpTaskLogic {
// Sends the request; the caller has asked the player.
void filter(int32_t id);
} // namespace GiveUpTaskLogic

} // namespace modules::task
