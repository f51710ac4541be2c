// Changes of what somebody in view looks like: guild line, mount, weapon, body; drops, healing and taps. The
// events that they answer, and what those carry, stand in PlayerActionEvents.
#pragma once

#include "framework/SimpleCommand.h"
#include "platform/display/Geometry.h"

namespace config {
struct PlayerVo;
}

namespace modules::scene {

class UntiyLabelCommand final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& change) override; // UnityAction

    // The guild's line of a record, as markup; "" without a guild.
    static std::string getUntiyName(const config::PlayerVo& player);

    // Whose guild it is, which gives the line its colour.
    enum Type { OWN = 1, ALLIED = 2, FOREIGN = 3, RIVAL = 4 /* allied, where guilds fight each other */ };
    static Type getUntiyType(int32_t unityId);
    static std::string getStr(const std::string& text, Type type);
    static std::string getJob(const config::PlayerVo& player); // "·" and the title, or ""
};

class MountCommand final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& change) override; // MountAction
};

class PlayerEquipedAction final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& change) override; // config::PlayerEquipVo
};

class PlayerAvatorCommand final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& change) override; // config::AvatorVo
};

class MapItemCommand final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& package) override; // net::MapItemReceiveVo

    // Where the items of a package come to lie: the first in the middle, the others around it.
    static std::vector<platform::Point> places(platform::Point middle, size_t count);
};

// Somebody gains health or mana. What he loses, the hits have shown.
class RoleAttCommand final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& change) override; // {type, id, value}
};

class ClickSceneEffectCommand final : public framework::SimpleCommand {
public:
    void execute(const framework::Value& point) override;
};

} // namespace modules::scene
