// What the hero may do in his guild. The server decides everything again; these checks spare a request that
// it would refuse.
#pragma once

#include "modules/guild/UnityData.h"
#include "net/messages/GuildMessages.h"

namespace config {
struct RankPowerVo;
}

namespace stores {
class UnityCustonRoles;
struct UnityInviteVo;
} // namespace stores

namespace modules::guild {

stores::UnityCustonRoles& unityStore();
// The record of the hero's guild; all zeros and blanks until it has arrived.
const net::GetUnityInfoReceiveVo& unityRecord();

} // namespace modules::guild

namespace modules::guild::UnityLogic {

inline constexpr int32_t FOUNDING_LEVEL = 32, FOUNDING_FEE = 500'000;
inline constexpr std::string_view STORE_CLOSED = "帮派商店已经被帮主或帮副暂时关闭";

// The rights of a job; null when the table has no row for it.
const config::RankPowerVo* getUnityJurisdiction(int32_t job);

// The hero's rights. They show no hint.
bool isCanAdd();    // accept applicants and invite players
bool isCanRemove(); // kick members
bool isCanModi();   // promote and demote
bool isBuildUpgrade();
bool isModiPost(); // edit the notice
bool isCanAllyRequest();
bool isCanManageStore();
// Fewer than five of the guild's alliance requests are pending.
bool isCanAllySendRequest();
bool isBuildMaxLevel(Building building);

// These show the reason of a refusal.
bool canFound(const std::string& name, const std::string& notice); // both are trimmed
bool canQuit();
bool canBuy(const config::UnityStoreItemVo& entry);
bool canOperateDepot();
bool isCanKillPerson(); // no activity forbids kicking and leaving
bool isUnityMeritUpLev(const net::UnityMeritVo* merit, bool showHints = true);
bool isCanBuildUpLevel(Building building);
bool isCanEnterLeague(); // also guards the league's schedule

// The depot's stock covers the chosen shares for one more member.
bool canAddMember();
// The largest share of an item type that each chosen member can get.
int32_t getMaxItemCount(int32_t itemType);

std::string getDonateCountStr(Donation kind); // the rate, in words
platform::Ref<config::ItemVo> getDonateItem(Donation kind);
int64_t getMaxDonateNum(Donation kind);

// The hero is escorting a cart.
bool isMoveCaring();
// The type of the escort activity that is running, or 0.
int32_t curCarActivityType();
bool isInLeagueTime();

// Entries of the stored lists by their ids; null when there is none.
net::UnityListItemVo* getUnityInfo(int32_t guildId);
net::UnityListItemVo* getUnityAllyRequest(int32_t guildId);
net::UnityRequestJoinListItemVo* getUnityMemberInfo(int32_t playerId);
net::UnityRequestJoinListItemVo* getUnityRequestListInfo(int32_t playerId);
stores::UnityInviteVo* getInviteJoinUnityData(int32_t guildId);
config::UnityLogsVo* getUnityLog(int32_t index);

} // namespace modules::guild::UnityLogic
