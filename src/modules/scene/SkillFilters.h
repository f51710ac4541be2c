// Whether the hero can cast a skill now, and how far its books let it reach.
#pragma once

#include <cstdint>

namespace config {
struct SkillCfgVo;
struct SkillVo;
} // namespace config

namespace modules::scene::SkillFilters {

enum Result : uint32_t {
    READY = 0,
    UNABLE = 1, // not learned
    COOLING = 2,
    NOTARGET = 3,    // a skill for one target, and nobody is selected
    TOOFEARTHER = 4, // the selected role is out of reach
    POOLMAGIC = 5,   // too little mana
};

// Takes null for an unknown skill. Changes nothing and shows no hint.
Result filter(const config::SkillVo* skill);

struct Reach {
    int32_t targets = 0;
    int32_t radius = 0; // tiles
    bool operator==(const Reach&) const = default;
};
// The values of the skill's row, changed by the books in its slots. Either can fall below 1.
Reach reachOf(const config::SkillCfgVo& row);

constexpr bool isPetSkill(int32_t skillId) {
    return skillId / 1000 == 7;
}

} // namespace modules::scene::SkillFilters
