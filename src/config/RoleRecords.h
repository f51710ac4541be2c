// What the servers tell about roles, pets and mounts.
#pragma once

#include "config/BaseVo.h"

namespace config {

struct ItemVo;

// A player, the hero included; also the base of pets and of what else looks like a player.
struct PlayerVo : RoleVo {
    uint32_t weapon = 0; // model
    int32_t sex = 0;
    int32_t pk = 0;      // drives the name's colour
    int32_t pkModel = 0; // a PKModel code
    int32_t bagLev = 100;
    int32_t bankLev = 0;
    int32_t cash = 0;
    int32_t ticket = 0; // gift money
    int32_t coins = 0;
    int32_t unityId = 0; // guild, 0 for none
    int32_t unityJob = 0;
    int32_t vip = 0; // the sum of the next two
    int32_t rechargeVip = 0;
    int32_t dayVip = 0;
    int32_t isShowDress = 0; // costume switch; above 2 it is itself the costume's skin
    int32_t mateId = 0;
    std::string mateName;
    std::string feel; // mood
    std::string unityName;
    uint32_t power = 0;
    uint32_t score = 0; // combat power
    int32_t jewelryScore = 0;
    int32_t attackPower = 0;
    int32_t defensePower = 0;
    int32_t hitPower = 0;
    int32_t dodge = 0;
    int32_t crit = 0;
    int32_t defenseCrit = 0;
    int32_t rebound = 0;
    int32_t addAtttackPower = 0;
    int32_t addDefensePower = 0;
    int32_t addSkillPower = 0;
    int32_t addExpPower = 0;
    // Reservoirs that refill health and mana: what is left, and how much they hold.
    uint32_t curHpBag = 0;
    int32_t curMaxHpBag = 0;
    uint32_t curMpBag = 0;
    uint32_t curMaxMpBag = 0;
    int32_t teamId = 0;
    int32_t teamLeaderId = 0;
    int32_t teamType = 0;
    int32_t survival = 0;   // in the account's list of roles: 0 for a deleted one
    uint32_t idAccount = 0; // in that list: the owning account

    // Models that a lite package lacks are kept as their substitutes.
    void setSkin(int32_t skin) override;
    int32_t mountType() const { return mountType_; }
    void setMountType(int32_t mountType);

    void fields(Fields& f) override;
    Ref<PlayerVo> clone() const { return copyOf(*this); }

private:
    int32_t mountType_ = 0;
};

// Another player as the details view shows him.
struct PlayerDetailVo : PlayerVo {
    uint32_t fly = 0; // ascension level
    std::vector<Ref<ItemVo>> equips;

    void fields(Fields& f) override;
};

// A pet card that another card holds.
struct PetPokerVo : platform::Described {
    uint32_t pokerId = 0;
    uint32_t pokerType = 0;
    uint32_t pokerLev = 0;
    uint32_t pokerStar = 0;
    uint32_t pokerExp = 0;
    uint32_t pokerHp = 0;
    uint32_t pokerMp = 0;
    uint32_t pokerAtk = 0;
    uint32_t pokerDef = 0;

    void fields(Fields& f) override;
};

// A pet or a mount with the data of its card.
struct PetVo : PlayerVo {
    enum SortType : int32_t { PET_SORT_TYPE = 1, MOUNT_SORT_TYPE = 2 };
    // Why the detail was sent: one's own animal, another player's pet or mount, the result of a wash.
    enum Action : int32_t { ACTION_NORMAL = 1, ACTION_PET = 2, ACTION_MOUNT = 3, ACTION_WASH_RES = 4 };

    int32_t action = 0;
    int32_t ownerId = 0; // not RoleVo's ownerid
    int32_t sortType = 0;
    int32_t happy = 0;
    int32_t understand = 0; // caps the djinni level
    int32_t bone = 0;
    int32_t habit = 0;
    int32_t curBoneThreshold = 0;
    int32_t maxBone = 0;
    int32_t djinni = 0;
    int32_t djBone = 0;
    int32_t djHabit = 0;
    int32_t djBoneThreshold = 0;
    int32_t djMaxBone = 0;
    // Aptitudes, first and added: strength, intelligence, stamina, spirit, agility.
    int32_t firstr = 0, stradd = 0;
    int32_t firint = 0, intadd = 0;
    int32_t firsta = 0, staadd = 0;
    int32_t firspi = 0, spiadd = 0;
    int32_t firagi = 0, agiadd = 0;
    int32_t kidnap = 0;
    int32_t trainTime = 0; // seconds left
    int32_t trainState = 0;
    int32_t dwLookface = 0;
    int32_t sfLookFace = 0; // the model shown now
    int32_t dwScore = 0;
    int32_t dwState = 0; // 2 while it is out in the world
    // Changes of the first aptitudes, then of the attributes.
    int32_t dwfirStrChg = 0, dwfirIntChg = 0, dwfirStaChg = 0, dwfirSpiChg = 0, dwfirAgiChg = 0;
    int32_t dwStrChg = 0, dwIntChg = 0, dwStaChg = 0, dwSpiChg = 0, dwAgiChg = 0;
    int32_t dwStr = 0, dwInt = 0, dwSta = 0;
    int32_t dwPhyAtt = 0, dwPhyDef = 0, dwhit = 0, dwDoge = 0, dwCrit = 0, dwTough = 0;
    // The main card.
    uint32_t pokerType = 0, pokerLev = 0, pokerStar = 0, pokerId = 0, pokerExp = 0;
    uint32_t pokerHp = 0, pokerMp = 0, pokerAtk = 0, pokerDef = 0;
    std::vector<int32_t> skill;
    std::vector<Ref<PetPokerVo>> pokers; // the vice cards

    // Grade 0 to 5, that of the lowest first aptitude.
    int32_t color() const;

    void fields(Fields& f) override;
};

// Grade of one aptitude: 0 below 400, then one more for each 200, 5 from 1200 up.
int32_t petColorGrade(int32_t aptitude);

// A pet offered in exchange.
struct PetChargeVo : PetVo {
    int32_t change = 0;     // price
    int32_t changeType = 0; // item type that pays it

    void fields(Fields& f) override;
};

// An entry of the friend, team, mentor or guild lists.
struct FriendVo : RoleVo {
    int32_t sex = 0;
    int32_t isOnline = -1; // until the server reports it
    int32_t groupID = -1;
    std::string feel;
    int32_t friendShip = 0;
    std::string factionName; // guild
    std::string titleName;
    std::string mateName;
    std::string teamName;
    std::string line; // server line

    void fields(Fields& f) override;
};

// A change of look of one part of a role.
struct AvatorVo : platform::Described {
    enum Part : uint32_t { PLAYER = 1, MOUNT = 2, PET = 3, WEAPON = 4 };

    uint32_t type = 0;   // a Part
    uint32_t id = 0;     // role
    int32_t ownerID = 0; // rider of a mount
    uint32_t skin = 0;

    void fields(Fields& f) override;
};

// A change of a player's worn look.
struct PlayerEquipVo : platform::Described {
    static constexpr std::string_view WEAPON = "weapon";
    static constexpr std::string_view MOUNT = "mount";
    static constexpr std::string_view DRESS = "dress";

    PlayerEquipVo() = default;
    PlayerEquipVo(std::string_view action, int32_t playerID, int32_t data)
        : action(action), playerID(playerID), data(data) {}

    std::string action;
    int32_t playerID = 0;
    int32_t data = 0; // the new model

    void fields(Fields& f) override;
};

struct DeadVo : platform::Described {
    static constexpr uint32_t DeadAction_1 = 1;

    uint32_t sAction = 0;
    uint32_t sDeadType = 0;
    uint32_t sRebornPosX = 0;
    uint32_t sRebornPosY = 0;
    uint32_t nRebornMapID = 0;
    uint32_t idKiller = 0;
    uint32_t idBeKILL = 0;
    uint32_t nKillerLookface = 0;
    uint32_t nKillerSex = 0;
    uint32_t nParam1 = 0;
    uint32_t nParam2 = 0;
    std::string szKillerName;

    void fields(Fields& f) override;
};

} // namespace config
