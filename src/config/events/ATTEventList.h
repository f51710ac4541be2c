// Changes of a role's attributes.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct ATTEventList {
    static constexpr std::string_view ROLE_ATT_LEVEL = "role_att_level";  // role id
    static constexpr std::string_view ROLE_ATT_MAXHP = "role_att_maxhp";  // role id; new value
    static constexpr std::string_view ROLE_ATT_MP = "role_att_mp";        // role id; new value
    static constexpr std::string_view ROLE_ATT_MAXMP = "role_att_maxmp";  // role id; new value
    static constexpr std::string_view USER_ATT = "user_att";              // UserAttVo
    static constexpr std::string_view USER_ATT_CASH = "user_att_cash";    // role id; new value
    static constexpr std::string_view USER_ATT_TICKET = "user_att_tiket"; // role id; new value
    static constexpr std::string_view USER_ATT_COINS = "user_att_coins";  // role id; new value
    static constexpr std::string_view USER_ATT_ATTACKPOWER = "user_att_attackpower";
    static constexpr std::string_view USER_ATT_DEFENSEPOWER = "user_att_defensePower";
    static constexpr std::string_view USER_ATT_HITPOWER = "user_att_hitPower";
    static constexpr std::string_view USER_ATT_DODGE = "user_att_dodge";
    static constexpr std::string_view USER_ATT_CRIT = "user_att_crit";
    static constexpr std::string_view USER_ATT_DEFENSECRIT = "user_att_defenseCrit";
    static constexpr std::string_view USER_ATT_REBOUND = "user_att_rebound"; // role id; new value
    // Role id; new value.
    static constexpr std::string_view USER_ATT_ADDATTTACKPOWER = "user_att_addAtttackPower";
    // Role id; new value.
    static constexpr std::string_view USER_ATT_ADDDEFENSEPOWER = "user_att_addDefensePower";
    static constexpr std::string_view USER_ATT_ADDSKILLPOWER = "user_att_addSkillPower"; // role id; new value
    static constexpr std::string_view USER_ATT_ADDEXPPOWER = "user_att_addExpPower";     // role id; new value
    static constexpr std::string_view USER_ATT_SCORE = "user_att_score";
    static constexpr std::string_view USER_ATT_DRUG_UPDATE = "user_att_drug_update";
    static constexpr std::string_view USER_ATT_HPMPBAG = "user_att_hpmpbag";
};

} // namespace config
