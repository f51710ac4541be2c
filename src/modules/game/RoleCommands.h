// Messages about who somebody is: he comes into view, has another name, is married.
#pragma once

#include "framework/SimpleCommand.h"

namespace modules::game {

struct PlayerInfoCommand final : framework::SimpleCommand {
    void execute(const framework::Value& data) override; // PlayerInfoReceiveVo
};

// A pet's new name, or a role's new guild.
struct RenameCommand final : framework::SimpleCommand {
    void execute(const framework::Value& data) override; // RenameReceVo
};

// A player or a guild was renamed.
struct RenameInfoCommand final : framework::SimpleCommand {
    void execute(const framework::Value& data) override; // RenameInfoReceVo
};

struct RoleExtendCommand final : framework::SimpleCommand {
    void execute(const framework::Value& data) override; // RoleExtendReceVo
};

// A player's immortal rank, which stands before his name.
struct FlyRoleCommand final : framework::SimpleCommand {
    void execute(const framework::Value& data) override; // FlyRoleVo
};

} // namespace modules::game
