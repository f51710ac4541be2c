// Whom the hero may attack: by the place, his PK mode, what the other is, and what ties the two. The server
// judges every blow itself; this keeps the client from asking in vain, and tells the player why.
#pragma once

#include "config/GameConfig.h"
#include "config/RoleTypesConfig.h"

#include <optional>
#include <string_view>

namespace config {
struct SkillCfgVo;
}

namespace modules::scene {

using config::PKModel;

// All that the rules ask about one attack.
struct PkCase {
    using Kind = config::RoleTypesConfig::Kind;

    struct Target {
        Kind kind = Kind::PLAYER;
        int32_t type = 0; // of monsters and carts
        uint32_t hp = 1;
        int32_t level = 1;
        uint32_t power = 0; // camp
        int32_t pk = 0;
        int32_t pkModel = PKModel::PEACE;
        int32_t unityId = 0;
        bool isHero = false;
        bool isSelected = false;
        bool isInView = true;
        bool isInTeam = false;    // in the team that the client knows
        bool isInTeamPk = false;  // and so is the hero
        bool isAllied = false;    // his guild is the hero's or allied with it
        bool isBoss = false;      // of the world
        bool isUnhurt = false;    // buff: nothing hurts him
        bool isProtected = false; // buff: no player may attack him
        bool isFlashing = false;  // buff: has just attacked somebody peaceful
    } target;

    struct Hero {
        int32_t pkModel = PKModel::PEACE;
        int32_t level = 1;
        uint32_t power = 0;
        int32_t unityId = 0;
        std::optional<int32_t> unityLevel{}; // none while nothing is known of his guild
        Kind selectedKind = Kind::NULL_;
        bool isAuto = false;       // fights by himself
        bool sparesBosses = false; // then he leaves world bosses alone
    } hero;

    // The first that fits.
    enum Place { FIELD, ARENA, PRISON, WARFARE, PEACEFUL, MAIN_CITY /* peaceful, too */ } place = FIELD;
    // While guilds fight for their territory: 0 before it opens, 2 while altars are guarded.
    std::optional<int32_t> landWar{};

    const config::SkillCfgVo* skill = nullptr; // null: a plain blow
};

struct PkAnswer {
    bool allowed = false;
    std::string_view reason{}; // why not, where the player is to know
};

// One rule holds only when the player is told: without that, protected players pass.
PkAnswer judge(const PkCase& question, bool tell = false);

} // namespace modules::scene
