// What the server tells of blows and skills, and what a tap on somebody leads to.
#pragma once

#include "framework/SimpleCommand.h"

namespace modules::scene {

// A blow, a kill, or the hero's gathering.
class PlayerAttackCommand final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& blow) override; // net::PlayerCombatReceiveVo
};

// A skill, with everybody whom it has hit.
class UserSkillCommand final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& skill) override; // net::UseSkillReceiveVo
};

// The player has tapped somebody: the hero attacks, talks, gathers or picks up.
class SelectedRoleCommand final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& figure) override; // engine::GameObject
};

} // namespace modules::scene
