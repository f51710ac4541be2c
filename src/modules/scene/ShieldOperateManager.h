// Decides whether the hero may do something now, given his map, his buffs and what he is busy with.
//
//     if (!ShieldOperateManager::allows(ShieldType::CHALLENGE)) return; // a hint has said why
#pragma once

#include <string_view>

namespace modules::scene {

struct ShieldType {
    static constexpr std::string_view MOVE = "move";
    static constexpr std::string_view JUMP = "jump";
    static constexpr std::string_view ATTACK = "attack";
    static constexpr std::string_view SKILL = "skill";
    static constexpr std::string_view CHALLENGE = "challenge";
    static constexpr std::string_view CAR = "car"; // his escort cart's colour; help for another one
    static constexpr std::string_view MAP = "map";
    static constexpr std::string_view ACTIVE = "active";
    static constexpr std::string_view UNITYLAND = "unityLand";
    static constexpr std::string_view MULT_FB = "mult_Fb";
    static constexpr std::string_view CITY_WAR = "city_war";
    static constexpr std::string_view MARRY = "marry";
    static constexpr std::string_view THREEFB = "threefb";
    static constexpr std::string_view WARFARE_ENTER = "warfare_enter";
    static constexpr std::string_view ENTYPE = "entype";
    static constexpr std::string_view HP = "hp"; // the reservoirs of health and mana
    static constexpr std::string_view MP = "mp";
    static constexpr std::string_view UNITY_LEAGUE = "unity_league";
    static constexpr std::string_view UNITY_ACTIVITY = "unity_activity";
    static constexpr std::string_view KAPLA = "kapla";
};

struct ShieldOperateManager {
    ShieldOperateManager() = delete;

    // True when the hero may. With `tell`, a refusal shows its reason as a hint.
    static bool allows(std::string_view feature, bool tell = true);
};

} // namespace modules::scene
