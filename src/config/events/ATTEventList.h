// Changes of a role's attributes. Numbers are the role's id and the new value.
#pragma once

#include "framework/Event.h"

namespace net {
// Declared by name only, which is enough for a template argument; code that reads its fields must
// include the definition.
struct UserAttVo;
}

namespace config {

using framework::Event;

// The types in angle brackets are part of each constant's type, so a changed payload affects the
// code that uses the constant. Being static constexpr members, the constants need no definition in
// a source file.
struct ATTEventList {
    // Has room for one number only, unlike the other role events, which carry two.
    static constexpr Event<int32_t> ROLE_ATT_LEVEL{"role_att_level"};
    static constexpr Event<int32_t, int32_t> ROLE_ATT_MAXHP{"role_att_maxhp"};
    static constexpr Event<int32_t, int32_t> ROLE_ATT_MP{"role_att_mp"};
    static constexpr Event<int32_t, int32_t> ROLE_ATT_MAXMP{"role_att_maxmp"};
    // Carries a whole structure instead of an id and a value.
    static constexpr Event<net::UserAttVo> USER_ATT{"user_att"};
    static constexpr Event<int32_t, int32_t> USER_ATT_CASH{"user_att_cash"};
    static constexpr Event<int32_t, int32_t> USER_ATT_TICKET{"user_att_tiket"};
    static constexpr Event<int32_t, int32_t> USER_ATT_COINS{"user_att_coins"};
    // From here to USER_ATT_DEFENSECRIT no value is carried, so a listener must fetch the new
    // figure elsewhere.
    static constexpr Event<> USER_ATT_ATTACKPOWER{"user_att_attackpower"};
    static constexpr Event<> USER_ATT_DEFENSEPOWER{"user_att_defensePower"};
    static constexpr Event<> USER_ATT_HITPOWER{"user_att_hitPower"};
    static constexpr Event<> USER_ATT_DODGE{"user_att_dodge"};
    static constexpr Event<> USER_ATT_CRIT{"user_att_crit"};
    static constexpr Event<> USER_ATT_DEFENSECRIT{"user_att_defenseCrit"};
    static constexpr Event<int32_t, int32_t> USER_ATT_REBOUND{"user_att_rebound"};
    static constexpr Event<int32_t, int32_t> USER_ATT_ADDATTTACKPOWER{"user_att_addAtttackPower"};
    static constexpr Event<int32_t, int32_t> USER_ATT_ADDDEFENSEPOWER{"user_att_addDefensePower"};
    static constexpr Event<int32_t, int32_t> USER_ATT_ADDSKILLPOWER{"user_att_addSkillPower"};
    static constexpr Event<int32_t, int32_t> USER_ATT_ADDEXPPOWER{"user_att_addExpPower"};
    // This and the two after it are bare signals as well.
    static constexpr Event<> USER_ATT_SCORE{"user_att_score"};
    static constexpr Event<> USER_ATT_DRUG_UPDATE{"user_att_drug_update"};
    static constexpr Event<> USER_ATT_HPMPBAG{"user_att_hpmpbag"};
};

} // namespace config
