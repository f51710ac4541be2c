// Blows, skills, buffs and cool-downs.
#pragma once

#include "config/SkillRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

// An attack, or gathering: what the hero does to somebody or something.
struct Interact : SendVo {
    Interact() : SendVo(Protocol::MSG_INTERACT) {}
    int32_t id = 0; // the hero
    int32_t beAttackId = 0;
    int32_t action = 0;
    int32_t param = 0;
    int32_t skillPosX = 0, skillPosY = 0; // the tile where a skill is cast
    int32_t skillId = 0;
    std::vector<int32_t> beAttacks; // its targets

    void layout(Wire& w) override;
};
struct PlayerCombatVo : Interact {
    static constexpr int32_t NONAL_ATTAK = 2;
    static constexpr int32_t KILL = 14;
    static constexpr int32_t SKILL_ATTACK = 21;
    static constexpr int32_t GATHER = 29;
};
struct SkillSendVo : Interact {
    SkillSendVo() { action = PlayerCombatVo::SKILL_ATTACK; }
};

// A blow that everybody in view hears of.
struct PlayerCombatReceiveVo : ReceiveVo {
    // Kinds of damage, wherever a damage number is shown.
    static constexpr int32_t NOMAL_ATTACK = 0;
    static constexpr int32_t MISS_ATTACK = 1;
    static constexpr int32_t DOUBLE_ATTACK = 2;
    static constexpr int32_t MP_ATTACK = 3;
    static constexpr int32_t TOXIC_HURT = 5;
    static constexpr int32_t REBOUND_HURT = 6;
    static constexpr int32_t MP_RETURN = 10;
    static constexpr int32_t HP_RETURN = 11;
    // In `action`.
    static constexpr int32_t ROLE_KILL = 14;

    int32_t id = 0; // the attacker
    int32_t beAttackId = 0;
    int32_t action = 0;
    int32_t attackHp = 0;   // the amount; of gathering, the time in milliseconds
    int32_t attackType = 0; // the kind
    int32_t targetHp = 0;   // what the target has left

    // Whether a kind makes its target flinch.
    static bool showBeAttackEffect(int32_t kind) {
        return kind == NOMAL_ATTACK || kind == DOUBLE_ATTACK || kind == MP_ATTACK;
    }
    // 1: the numbers are health, 2: mana.
    static int32_t getAttType(int32_t kind) { return kind == MP_ATTACK || kind == MP_RETURN ? 2 : 1; }

    void layout(Wire& w) override;
};

// What a skill did to one target.
struct UseSkillAttackVo : platform::Object {
    int32_t id = 0;
    int32_t attackHp = 0, attackType = 0, targetHp = 0; // as of a blow
    int32_t oldValue = 0;                               // health or mana before; the handler notes it here
};
struct UseSkillReceiveVo : ReceiveVo {
    int32_t id = 0;      // the caster
    int32_t skillId = 0; // key of the effect in its static table
    int32_t tileX = 0, tileY = 0;
    int32_t dir = 0;
    Checked<platform::Ref<UseSkillAttackVo>> attacks;

    void layout(Wire& w) override;
};

// Skills of the hero or of another role. They come in several messages, the last with the end flag.
struct UseSkillSyncReceVo : ReceiveVo {
    static constexpr int32_t MSGMAGICLIST_ACTION_SEND_USER_ALL_MAGIC = 1;
    static constexpr int32_t MSGMAGICLIST_ACTION_END_FLAG = 99;

    int32_t action = 0;
    int32_t ownerid = 0;
    std::vector<platform::Ref<config::SkillVo>> skills;

    void layout(Wire& w) override;
};

// One skill has changed.
struct SkillActionReceVo : ReceiveVo {
    static constexpr int32_t MAGICINFO_NORMAL = 1;
    static constexpr int32_t MAGICINFO_LEARNNEW = 2;
    static constexpr int32_t MAGICINFO_CHANGELEV = 3;
    static constexpr int32_t MAGICINFO_AWARDEXP = 4;
    static constexpr int32_t MAGICINFO_DROPMAGIC = 5;
    static constexpr int32_t PET_SKILL_INFO = 6;
    static constexpr int32_t MAGICINFO_TRAIN = 7;
    static constexpr int32_t PET_SKILL_LEARN = 8;
    static constexpr int32_t PET_BIND_CHANGE = 9;

    int32_t action = 0;
    int32_t id = 0; // the owner
    int32_t skillID = 0, level = 0;
    int32_t levCd = 0;
    int32_t bindPetId = 0;

    void layout(Wire& w) override;
};

struct BuffReceive : RecordVo<config::BuffVo> {
    void layout(Wire& w) override;
};

// A cool-down starts. Times are milliseconds.
struct CDReceiveVo : ReceiveVo {
    static constexpr int32_t CD_ANIMAL = 2; // of another role's skill

    int32_t id = 0; // the role
    int32_t action = 0;
    int32_t cdType = 0;
    int32_t cdId = 0; // the skill or item
    int32_t privateCdTime = 0;
    int32_t publicCdTime = 0; // of all skill buttons

    void layout(Wire& w) override;
};

} // namespace net
