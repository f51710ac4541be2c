// Whom the hero may attack now. PkRules tells the rules.
#pragma once

namespace config {
struct BaseVo;
struct SkillCfgVo;
} // namespace config

namespace modules::scene {

struct PkModelState {
    PkModelState() = delete;
    // With `tell` the player is told why he may not. A skill is given where it strikes a whole area.
    static bool canAttack(const config::BaseVo* role, bool tell = true,
                          const config::SkillCfgVo* skill = nullptr);
};

} // namespace modules::scene
