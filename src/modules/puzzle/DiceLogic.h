// The rules of the dice board, and the texts of its page.
#pragma once

#include <cstdint>
#include <string>

namespace config {
struct PullzeVo;
struct TaskVo;
} // namespace config

namespace modules::puzzle::DiceLogic {

// Null for a cell that the table lacks.
const config::PullzeVo* cellOf(int32_t id);
// False at a fork, where the wheel shows the way.
bool ifWalkDir(int32_t cell);
// Where the next cell lies: 0 up, 1 right, 2 down, 3 left. One that is no neighbour counts as up.
int32_t getDirNum(int32_t cell, int32_t next);
// The same as a direction of the engine.
uint32_t getActionDir(int32_t cell, int32_t next);

// Whether the die may be rolled. A refusal shows its reason, unless that is the task.
bool ifCanDice();
// Milliseconds until the next roll is granted; 0 or less when that is due.
int64_t untilRefill();
std::string getTimeTxt();

const config::TaskVo* getCurTaskVo(); // null without one
// Markup.
std::string getTaskTxt(const config::TaskVo& task);
std::string getTaskAward(const config::TaskVo& task);

} // namespace modules::puzzle::DiceLogic
