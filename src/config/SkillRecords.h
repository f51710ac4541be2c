// What the client keeps of skills and buffs.
#pragma once

#include "config/BaseVo.h"

namespace config {

struct BuffConfigVo;
struct SkillCfgVo;

struct SkillVo : BaseVo {
    enum Statu : int32_t { UNANBLE = 0, ENABLE = 1, LOCKED = 2 /* its next level needs a higher hero */ };

    int32_t level = 0;      // 0: not learned
    bool isCooling = false; // after use
    int32_t bindPetId = 0;  // the pet that it belongs to

    // Server time in seconds at which the cool-down of levelling ends; 0 once that has passed.
    int32_t levCD() const;
    void setLevCD(int32_t time) { levCD_ = time; }
    Statu statu() const;
    // The hero's level that the next level needs.
    int32_t getSkillLevel() const;

    // The skill's row, or null.
    SkillCfgVo* getInfo() const;
    std::string getSkillName() const;
    int32_t getNeedMp() const;
    // The description with the values of this level; with those that the next one adds, and the mana cost.
    std::string getEffectDes() const;
    std::string getAllDes() const;

    void fields(Fields& f) override;

private:
    mutable int32_t levCD_ = 0;
};

// Value of one property of a skill at a level, as its description counts them.
double skillProperty(const SkillCfgVo& skill, int32_t property, int32_t level);

// One message about a buff, and the buff that it tells of.
struct BuffVo : platform::Described {
    enum Action : uint32_t {
        ACTION_ADD = 1,
        ACTION_DELETE = 2,
        ACTION_UPDATE = 3,
        ACTION_CLEAR = 4,
        ACTION_APPEND = 5
    };

    uint32_t nAction = 0;
    uint32_t idUser = 0; // who carries it
    uint32_t nId = 0;
    uint32_t nTime = 0;
    uint32_t nCount = 0;
    uint32_t nPower = 0;
    uint32_t nAttackID = 0; // who cast it
    uint32_t nParam1 = 0, nParam2 = 0, nParam3 = 0, nParam4 = 0;
    std::map<uint32_t, uint32_t> comps; // components
    bool isComped = false;
    std::vector<int32_t> powers;

    void setCompValue(uint32_t key, uint32_t value) { comps[key] = value; }
    uint32_t getCompValue(uint32_t key) const {
        const auto found = comps.find(key);
        return found == comps.end() ? 0 : found->second;
    }
    // The buff's row, or null.
    BuffConfigVo* getInfo() const;

    void fields(Fields& f) override;
};

// A skill book that the player owns.
struct CheatsInfoVo : platform::Described {
    int32_t id = 0;
    int32_t type = 0; // key of its row in skillCheats
    int32_t level = 0;
    int32_t param1 = 0, param2 = 0, param3 = 0;

    void fields(Fields& f) override;
};

// A place for a book in a skill.
struct CheatsSlotVo : platform::Described {
    int32_t skillId = 0;
    int32_t color = 0;    // grade, 0 while it is closed
    int32_t cheatsId = 0; // the book that lies in it, 0 for none

    void fields(Fields& f) override;
};

} // namespace config
