// What the server tells of others' steps and places.
#pragma once

#include "framework/SimpleCommand.h"

namespace modules::scene {

// Somebody walks or jumps.
class PlayerActiveCommand final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& walk) override; // net::PlayerWalkReceiveVo
};

// Somebody or something is gone, or stands elsewhere.
class PlayerActionWalkCommand final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& action) override; // net::PlayerWalkActionReceiveVo
};

} // namespace modules::scene
