// What the next level of a skill or a skill book costs, and where the slots of a skill stand.
#pragma once

#include "platform/display/Geometry.h"

#include <array>
#include <optional>
#include <string>
#include <vector>

namespace config {
struct CheatsCfgVo;
struct SkillVo;
} // namespace config

namespace modules::skill {

namespace SkillLogic {

// The hero's three active skills, by sex.
inline constexpr std::array<std::array<int32_t, 3>, 2> SKILLMAP{{{1001, 1002, 1003}, {1004, 1005, 1006}}};

// The coins for the skill's next level. None if the tables have no such level.
std::optional<int64_t> getMoney(const config::SkillVo& skill);
// "第三重"; "未学习" for level 0.
std::string levelText(int32_t level);
// Offsets from a centre at equal angles, clockwise from the top.
std::vector<platform::Point> getPoints(int32_t count, double radius);

} // namespace SkillLogic

namespace CheatsLogic {

inline constexpr int32_t PAGETYPE = 610'017; // the item type of the scripture page

int32_t levelOf(int32_t type); // 0 while the hero has not learned it
bool isAtTopLevel(const config::CheatsCfgVo& book);
int32_t scoreOf(const config::CheatsCfgVo& book);
// The type of the item that brings the book to its next level.
int32_t nextItem(const config::CheatsCfgVo& book);

// What stands in for that item: scripture pages, and ingots for those that the bag lacks.
struct Substitute {
    int64_t pages = 0, ingots = 0;
    bool operator==(const Substitute&) const = default;
};
// None if the mall has no price for the item or for the page.
std::optional<Substitute> substituteFor(const config::CheatsCfgVo& book);

} // namespace CheatsLogic

} // namespace modules::skill
