/*
 * Lists the fields of role, pet and friend records under their names, so that generic code such as
 * Roles::update can reach them without knowing the class. A derived record first calls its base's
 * fields and then adds its own. The skin and mount of a player pass through LiteHandler on the way
 * in, so what is read back may differ from the id that was set.
 */
#include "config/RoleRecords.h"

#include "config/ItemRecords.h"
#include "config/LiteHandler.h"

namespace config {

// Pets inherit this override through PlayerVo, so their skins are substituted too.
void PlayerVo::setSkin(int32_t skin) {
    RoleVo::setSkin(LiteHandler::roleInstead(skin));
}

void PlayerVo::setMountType(int32_t mountType) {
    mountType_ = LiteHandler::mountInstead(mountType);
}

void PlayerVo::fields(Fields& f) {
    RoleVo::fields(f);
    FIELDS(f, weapon);
    // Goes through the setter, unlike the plain fields around it, so that a mount written by name
    // is also replaced by its substitute.
    f.accessor<int32_t>(
        "mountType", [this] { return mountType(); }, [this](int32_t type) { setMountType(type); });
    FIELDS(f, sex, pk, pkModel, bagLev, bankLev, cash, ticket, coins, unityId, unityJob, vip, rechargeVip,
           dayVip, isShowDress, mateId, mateName, feel, unityName, power, score, jewelryScore, attackPower,
           defensePower, hitPower, dodge, crit, defenseCrit, rebound, addAtttackPower, addDefensePower,
           addSkillPower, addExpPower, curHpBag, curMaxHpBag, curMpBag, curMaxMpBag, teamId, teamLeaderId,
           teamType, survival, idAccount);
}

void PlayerDetailVo::fields(Fields& f) {
    PlayerVo::fields(f);
    FIELDS(f, fly, equips);
}

void PetPokerVo::fields(Fields& f) {
    FIELDS(f, pokerId, pokerType, pokerLev, pokerStar, pokerExp, pokerHp, pokerMp, pokerAtk, pokerDef);
}

// The division drops the rest: 650 / 200 is 3, which gives grade 2. Below 200 the result would be
// -1, and the clamp lifts it to 0.
int32_t petColorGrade(int32_t aptitude) {
    return std::clamp(aptitude / 200 - 1, 0, 5);
}

// One weak aptitude decides: four of 1200 and one of 450 give 450 / 200 - 1, grade 1. The added
// aptitudes do not count.
int32_t PetVo::color() const {
    return petColorGrade(std::min({firstr, firint, firsta, firspi, firagi}));
}

void PetVo::fields(Fields& f) {
    PlayerVo::fields(f);
    // The main card's values stand directly in the pet under the same names that each vice card in
    // pokers uses for its own.
    FIELDS(f, action, ownerId, sortType, happy, understand, bone, habit, curBoneThreshold, maxBone, djinni,
           djBone, djHabit, djBoneThreshold, djMaxBone, firstr, stradd, firint, intadd, firsta, staadd,
           firspi, spiadd, firagi, agiadd, kidnap, trainTime, trainState, dwLookface, sfLookFace, dwScore,
           dwState, dwfirStrChg, dwfirIntChg, dwfirStaChg, dwfirSpiChg, dwfirAgiChg, dwStrChg, dwIntChg,
           dwStaChg, dwSpiChg, dwAgiChg, dwStr, dwInt, dwSta, dwPhyAtt, dwPhyDef, dwhit, dwDoge, dwCrit,
           dwTough, pokerType, pokerLev, pokerStar, pokerId, pokerExp, pokerHp, pokerMp, pokerAtk, pokerDef,
           skill, pokers);
}

void PetChargeVo::fields(Fields& f) {
    PetVo::fields(f);
    FIELDS(f, change, changeType);
}

// Builds on RoleVo, not PlayerVo, so fields that both kinds have, such as sex, feel and mateName,
// are listed here again.
void FriendVo::fields(Fields& f) {
    RoleVo::fields(f);
    FIELDS(f, sex, isOnline, groupID, feel, friendShip, factionName, titleName, mateName, teamName, line);
}

void AvatorVo::fields(Fields& f) {
    FIELDS(f, type, id, ownerID, skin);
}

void PlayerEquipVo::fields(Fields& f) {
    FIELDS(f, action, playerID, data);
}

void DeadVo::fields(Fields& f) {
    FIELDS(f, sAction, sDeadType, sRebornPosX, sRebornPosY, nRebornMapID, idKiller, idBeKILL, nKillerLookface,
           nKillerSex, nParam1, nParam2, szKillerName);
}

} // namespace config
